import { DAY, datePart, formatDateTime, today } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useDay } from '@/core/state/clock';

export const loadOrderDays = () =>
  dataOf(HttpClient.Get<{ orderMaxGun?: number } | undefined>('stock/get/orderGun'));

/** The first and the last day that orders can be entered for; today alone until the service names the limit. */
export function useOrderDays() {
  const { data, failure, reload } = useLoad(loadOrderDays, []);
  useDay();
  return {
    /** Where the limit couldn't be had. */
    retry: failure ? reload : undefined,
    minimum: today(),
    maximum: datePart(formatDateTime(Date.now() + (data?.orderMaxGun ?? 0) * DAY)),
  };
}

export type OrderDays = ReturnType<typeof useOrderDays>;
