import { useState } from 'react';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { today } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { useLoad } from '@/core/service/useLoad';
import { dashedDay } from '../dates';
import type { OrderDays } from './useOrderDays';

/** The day that the user has in mind; it is a reminder on this screen and goes nowhere else. */
export function PlanningDate({ days }: { days: OrderDays }) {
  const [day = today(), setDay] = useState<string>();
  return (
    <DateTimeField
      label="Planlama Tarih"
      mode="date"
      value={day}
      show={dashedDay}
      onChange={setDay}
      minimum={days.minimum}
      maximum={days.maximum}
    />
  );
}

/** Only for those who may plan. */
export function PermittedPlanningDate({ days, overlay }: { days: OrderDays; overlay?: boolean }) {
  const { data: permitted } = useLoad(
    async () => (await HttpClient.Get('stock/get/checkPermission')).data.success === true,
    [],
    { overlay },
  );
  return permitted ? <PlanningDate days={days} /> : null;
}
