import { useState } from 'react';
import { DAY, datePart, formatDateTime, parseDate, today } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useDay } from '@/core/state/clock';

export const loadOrderDays = () =>
  dataOf(HttpClient.Get<{ orderMaxGun?: number } | undefined>('stock/get/orderGun'));

/** The first and the last day that orders can be entered for; today alone until the service names the limit. */
export function useOrderDays(plannedBefore?: string) {
  const { data, failure, reload } = useLoad(loadOrderDays, []);
  useDay();
  const [picked, plan] = useState(plannedBefore);
  const isOver = Number(parseDate(picked)) < Number(parseDate(today()));
  return {
    /** The day that new orders begin on. */
    planned: picked && !isOver ? picked : today(),
    plan,
    /** Where the limit couldn't be had. */
    retry: failure ? reload : undefined,
    minimum: today(),
    maximum: datePart(formatDateTime(Date.now() + (data?.orderMaxGun ?? 0) * DAY)),
  };
}

export type OrderDays = ReturnType<typeof useOrderDays>;
