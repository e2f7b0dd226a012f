import { RecordView } from '@/components/clinical/assessment/RecordView';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm, type StartingRecord } from '@/components/engines/form/RecordForm';
import { RecordDetail, type RecordDetailDef } from '@/components/engines/records/RecordDetail';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { useParams } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { readTransfer, surgeryForm } from './surgeryForm';
import { readable, surgeryLines, transferCodes } from './surgeryLines';

const transfers: RecordListDef<PatientRecord> = {
  path: 'medical/list/ameliyatHastaTransfer',
  limit: 1000,
  columns: {
    Date: ({ tarih }) => tarih,
    // A row of the patient's card brings the name as `ekul`.
    'Adı Soyadı': ({ ekul, birimSevk }) =>
      typeof ekul === 'string' ? ekul : birimSevk?.hastaGelis?.hasta?.kimlik?.adiSoyadi,
  },
  alwaysTable: true,
  keepsRows: true,
  onRow: (item) => ['SurgeryTransferDetail', { item }],
};

const transfer: RecordDetailDef<PatientRecord> = {
  load: async ({ id }) => (await readTransfer<PatientRecord>(id)).hastaTransfer,
  headline: transfers,
  edit: (item) => ['NewSurgeryTransferForm', { item }],
  remove: 'medical/delete/KayitAmeliyatHastaTransfer',
  removeQuestion: 'Seçilen kaydı silmek istediğinizden emin misiniz?',
  shared: true,
  list: 'SurgeryTransferTabView',
};

export const SurgeryTransferTabView = () => (
  <RecordTabView
    list={transfers}
    buttons={[{ text: 'SurgeryTransferNewForm', opens: 'NewSurgeryTransferForm' }]}
  />
);

export function SurgeryTransferDetail() {
  const lists = useCodeLists(Object.values(transferCodes), { keep: 'never' });
  return (
    <RecordDetail detail={transfer}>
      {(record) => (
        <>
          <RecordView lines={surgeryLines} record={readable(record as PatientRecord & Inputs, lists)} />
          <MissingNames lists={Object.values(lists)} />
        </>
      )}
    </RecordDetail>
  );
}

export function NewSurgeryTransferForm() {
  const { item } = useParams<{ item: StartingRecord }>();
  return <RecordForm form={surgeryForm} record={item} />;
}
