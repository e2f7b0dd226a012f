import type { FormPage } from '@/components/form/FormPages';
import { RecordForm } from '@/components/form/RecordForm';
import { OpenedRecord } from '@/components/records/OpenedRecord';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete } from '@/core/service/save';
import { t } from '@/core/texts';
import { getHandOver } from './handOver';
import { handOverDone, handOverForm } from './handOverForm';
import { NewHandOver } from './NewHandOver';
import { useSetting } from './useSetting';

export const AddPatientTransferTraceNew = () => <NewHandOver form={handOverForm} />;

const toRead = ({ title, entries }: FormPage): FormPage => ({ title, entries, readOnly: true, saves: true });

/** The pages of the form, to read only, each with the way to change them. */
export function PatientTransferTraceNewSummary() {
  const { id } = useParams<{ id: number }>();
  const setting = useSetting();
  return (
    <OpenedRecord id={id} load={getHandOver} part="hastaTransferTakipYeni">
      {({ hastaTransferTakipYeni: record }) => {
        const form = handOverForm(setting, record);
        return (
          <RecordForm
            form={{
              ...form,
              pages: (inputs) => form.pages?.(inputs).map(toRead) ?? [],
              submitText: t('Edit'),
              instead: () => () => navigate('PatientTransferTraceNewDetail', { id }),
            }}
            record={record}
          />
        );
      }}
    </OpenedRecord>
  );
}

export function PatientTransferTraceNewDetail() {
  const { id } = useParams<{ id: number }>();
  const setting = useSetting();
  const erase = () =>
    confirmDelete(() => HttpClient.Post(servicePath`nurse/delete/new/patientTransferTrace/${id}`), {
      done: () => handOverDone(),
      message: false,
    });
  return (
    <OpenedRecord id={id} load={getHandOver} part="hastaTransferTakipYeni">
      {({ hastaTransferTakipYeni: record }) => (
        <RecordForm form={handOverForm(setting, record)} record={record} onDelete={erase} />
      )}
    </OpenedRecord>
  );
}
