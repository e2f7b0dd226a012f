import type { PlannedDose } from '@/core/records/plannedDose';
import { criterion } from '@/core/service/query';
import { wholeList } from '@/core/service/wholeList';
import type { Bag } from '@/core/treatment/bagCode';

/** The planned doses in a medication bag. */
export const loadDoses = ({ process, group }: Bag, sevkId: number | undefined) =>
  wholeList<PlannedDose>('clinic/list/orderMedicineConfirmations', {
    filter: [
      criterion('orderGrupNo', group, { index: 1 }),
      criterion('islemKodu', process, { index: 2 }),
      criterion('eorderPlan.eorder.birimSevk.id', sevkId),
    ],
    limit: 20,
  });
