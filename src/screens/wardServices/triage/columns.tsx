import type { TableDef } from '@/components/records/columns';
import { datePart } from '@/core/records/dates';
import { TriageMark } from './TriageMark';
import type { Triage } from './triage';

/** The headline of a triage record, in the list and above its detail. */
export const triageTable: TableDef<Triage> = {
  columns: {
    Date: ({ tarih }) => datePart(tarih),
    Name: ({ adi }) => adi,
    Surname: ({ soyadi }) => soyadi,
    Triage: ({ triaj }) => <TriageMark code={triaj} size={12} type="LabelLabel2" />,
  },
  widths: [1.35, 1.1, 1.2, 1.5],
};
