import type { TableDef } from '@/components/records/columns';
import { datePart } from '@/core/records/dates';
import { TriageColor } from './TriageMark';
import type { Triage } from './triage';

/** The headline of a triage record, in the list and above its detail. Both name the code beside it. */
export const triageTable: TableDef<Triage> = {
  columns: {
    Date: ({ tarih }) => datePart(tarih),
    Name: ({ adi }) => adi,
    Surname: ({ soyadi }) => soyadi,
    Triage: ({ triaj }) => <TriageColor code={triaj} />,
  },
  widths: [1.5, 1.25, 2, 0.7],
};
