import type { TableDef } from '@/components/engines/records/columns';
import { withoutSeconds } from '@/core/records/dates';
import { TriageColor } from './TriageMark';
import type { Triage } from './triage';

/** The headline of a triage record, in the list and above its detail. Both name the code beside it. */
export const triageTable: TableDef<Triage> = {
  columns: {
    Date: ({ tarih = '' }) => withoutSeconds(tarih),
    Name: ({ adi }) => adi,
    Surname: ({ soyadi }) => soyadi,
    Triage: ({ triaj }) => <TriageColor code={triaj} />,
  },
  widths: [62, 60, 92, 41],
};

/** Four columns leave a narrow phone no room for long surnames in the usual type. */
export const triageText = { fontSize: 11 };
