/*
 * Lists wound evaluations and opens them directly in a form, without a detail screen between. From
 * the list, both a row and the add button lead to AddNewForm with the wound form key.
 * AddYaraDegerlendirme is a separate way in that renders KeyedRecordForm itself, with a variant of
 * the wound form that swaps its entries and unsets stamped after the spread.
 */
import { date, text } from '@/components/engines/form/fields';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { useParams } from '@/core/navigation/screen';
import { withoutSeconds } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { t } from '@/core/texts';
import { type AddNewFormParams, KeyedRecordForm } from './AddNewForm';
import { wound, woundItem } from './forms/wound';
import type { KeyedForm } from './keyedForm';

interface WoundEvaluation extends PatientRecord {
  aciklama?: string;
}

/** An evaluation is short enough to be read, changed and deleted in its form. */
const evaluations: RecordListDef<WoundEvaluation> = {
  path: 'medical/list/yaraDegerlendirme',
  limit: 100,
  keepsRows: true,
  criterion: { isEnum: false },
  columns: {
    // The default keeps withoutSeconds supplied with a string when a record has no etar.
    Date: ({ etar = '' }) => withoutSeconds(etar),
    AddedUser: ({ ekul }) => userName(ekul),
  },
  // woundItem works on a shallow copy, so setting fields on it can't alter the row that the list
  // still shows.
  onRow: (item) => [
    'AddNewForm',
    { formKey: 'YARADEGERLENDIRME', item: woundItem({ ...item }), showDelete: true },
  ],
  add: { text: 'NewForm', opens: ['AddNewForm', { formKey: 'YARADEGERLENDIRME' }] },
};

/** Without a time until one is picked, and with nothing that has to be filled in. */
const freeEvaluation: KeyedForm = {
  ...wound,
  entries: [
    date('tarih', 'Tarih', {
      mode: 'datetime',
      separator: '-',
      placeholder: t('SelectDate'),
      picker: { title: 'Tarih' },
    }),
    text('aciklama', 'Açıklama'),
  ],
  stamped: undefined,
};

export const YaraDegerlendirmeTabView = () => <RecordTabView list={evaluations} />;
/**
 * showDelete stands after the spread, so it holds whatever the route's own parameters say.
 */
export const AddYaraDegerlendirme = () => (
  <KeyedRecordForm
    changesItem
    form={freeEvaluation}
    params={{ ...useParams<AddNewFormParams>(), showDelete: true }}
  />
);
