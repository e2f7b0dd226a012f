import type { PlannedDose } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { criterion } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { Bag } from '@/core/treatment/bagCode';

/** The planned doses in a medication bag. */
export const loadDoses = ({ process, group }: Bag, sevkId: number | undefined) =>
  dataOf(
    HttpClient.Post<PlannedDose[]>('clinic/list/orderMedicineConfirmations', {
      filter: [
        criterion('orderGrupNo', group, { index: 1 }),
        criterion('islemKodu', process, { index: 2 }),
        criterion('eorderPlan.eorder.birimSevk.id', sevkId),
      ],
      page: 1,
      start: 0,
      limit: 20,
    }),
  );
