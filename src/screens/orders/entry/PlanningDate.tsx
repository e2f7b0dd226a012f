/*
 * Lets the user pick the planned day, which `OrderDays` holds together with its limits; the field
 * keeps no state of its own. One variant shows it to everyone, the other asks the service for
 * permission first.
 */
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { HttpClient } from '@/core/service/client';
import { useLoad } from '@/core/service/useLoad';
import { dashedDay } from '../dates';
import type { OrderDays } from './useOrderDays';

/** The day that the details of the next orders begin with. */
export function PlanningDate({ days }: { days: OrderDays }) {
  return (
    <DateTimeField
      label="Planlama Tarih"
      mode="date"
      value={days.planned}
      show={dashedDay}
      onChange={days.plan}
      minimum={days.minimum}
      maximum={days.maximum}
    />
  );
}

/** Only for those who may plan. */
export function PermittedPlanningDate({ days, overlay }: { days: OrderDays; overlay?: boolean }) {
  // Only a `success` of exactly `true` permits; the check runs once per mount, as it depends on
  // nothing.
  const { data: permitted } = useLoad(
    async () => (await HttpClient.Get('stock/get/checkPermission')).data.success === true,
    [],
    { overlay },
  );
  // Without permission, or before the answer is there, nothing is drawn and `days.planned` stays
  // as it was.
  return permitted ? <PlanningDate days={days} /> : null;
}
