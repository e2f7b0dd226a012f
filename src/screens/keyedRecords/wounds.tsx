import type { RecordListDef } from '@/components/records/RecordList';
import { RecordTabView } from '@/components/records/RecordTabView';
import { datePart } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';

interface WoundEvaluation extends PatientRecord {
  aciklama?: string;
}

/** An evaluation is short enough to be read, changed and deleted in its form. */
const evaluations: RecordListDef<WoundEvaluation> = {
  path: 'medical/list/yaraDegerlendirme',
  limit: 100,
  criterion: { isEnum: false },
  columns: {
    Date: ({ etar }) => datePart(etar),
    AddedUser: ({ ekul }) => userName(ekul),
  },
  onRow: ({ id, tarih, aciklama }) => [
    'AddNewForm',
    { formKey: 'YARADEGERLENDIRME', item: { id, tarih, aciklama }, showDelete: true },
  ],
  add: { text: 'NewForm', opens: ['AddNewForm', { formKey: 'YARADEGERLENDIRME' }] },
};

export const YaraDegerlendirmeTabView = () => <RecordTabView list={evaluations} />;
