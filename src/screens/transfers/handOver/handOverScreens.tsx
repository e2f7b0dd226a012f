/*
 * Holds the screens that create, read, change and delete a hand-over, all built from the same
 * `handOverForm`. The summary turns the form's pages into read-only ones, and its submit button
 * leads to the detail screen. The detail screen opens the stored record in an editable form and,
 * before deleting, compares a fresh reading with the one it opened.
 */
import { type FormPage, FormPages } from '@/components/engines/form/FormPages';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import { useClosesWithForm } from '@/components/engines/records/returnToList';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { filterMembers } from '@/core/service/nulls';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { confirmDelete, loadedId } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { GIVING, TAKING } from './devices';
import { getHandOver, type PatientTransferTraceEnvelope, readHandOver } from './handOver';
import { handOverDone, handOverForm } from './handOverForm';
import { NewHandOver } from './NewHandOver';
import { useSetting } from './useSetting';

export const AddPatientTransferTraceNew = () => <NewHandOver form={handOverForm} />;

/**
 * Other members of the page are dropped, so no condition of the editable form on who may write or
 * save carries over. With `saves` set on each page, the submit button, here "Edit", doesn't depend
 * on the page the reader is on.
 */
const toRead = ({ title, entries }: FormPage): FormPage => ({ title, entries, readOnly: true, saves: true });

/** The pages of the form, to read only, each with the way to change them. */
export function PatientTransferTraceNewSummary() {
  const { id } = useParams<{ id: number }>();
  const setting = useSetting();
  useClosesWithForm();
  // The callback is async so that an error thrown by `loadedId` rejects the load instead of
  // breaking the render.
  const { data, failure, reload } = useLoad(async () => readHandOver(loadedId(id)), [id], { overlay: true });
  useFresh(reload);
  // The failure takes the whole screen only while there is no data. Once a record is there, a
  // failed reload is shown above it.
  if (!data) return <Container>{failure ? <LoadFailure onRetry={reload} /> : null}</Container>;

  const record = data.hastaTransferTakipYeni;
  // The inputs are made in the order that a form needs: `start` turns the record into inputs, then
  // `derive` adds the values worked out from them. `pages` gets both, since it may choose pages by
  // either.
  const { start, derive, pages, ...look } = handOverForm(setting, record);
  const stored = start?.(record) ?? record;
  const inputs = { ...stored, ...derive?.(stored) };
  return (
    <>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <FormPages
        // A `RecordForm` would keep what it started with, and begin anew with each newer record: on the first page.
        form={{ inputs, stored: inputs, change: () => undefined, fill: () => false }}
        pages={pages?.(inputs).map(toRead) ?? []}
        stepwise={look.stepwise}
        numbered={look.numbered}
        withoutProgress={look.withoutProgress}
        submitText={t('Edit')}
        onSubmit={() => navigate('PatientTransferTraceNewDetail', { id })}
      />
    </>
  );
}

/** What both sides have noted, and the drains. The service may send more, and some of that changes by itself. */
const hasSameNotes = sameBy(({ hastaTransferTakipYeni: record, drenList }: PatientTransferTraceEnvelope) => ({
  noted: filterMembers(record, (key) => key.endsWith(GIVING) || key.endsWith(TAKING)),
  drains: drenList?.map(({ id, tarih, drenSayisi, drenajMiktari, aciklama }) => ({
    id,
    tarih,
    drenSayisi,
    drenajMiktari,
    aciklama,
  })),
}));

export function PatientTransferTraceNewDetail() {
  const { id } = useParams<{ id: number }>();
  const setting = useSetting();
  /** The record goes as a whole, and with it what the other side may have noted since the form was opened. */
  const erase = async (opened: PatientTransferTraceEnvelope) => {
    // The record is read again at the moment of erasing, not when the form opens. If the receiving
    // side ticked a device in between, a key ending in `TAKING` differs and the deletion is
    // refused.
    if (!hasSameNotes(await readHandOver(loadedId(id)), opened)) refuseOvertaken(handOverDone);
    return HttpClient.Post(servicePath`nurse/delete/new/patientTransferTrace/${id}`);
  };
  // `opened` is the envelope that the form was built from, and thus what the nurse had in view.
  // Passing a newer one would make the comparison in `erase` meaningless.
  const askToErase = (opened: PatientTransferTraceEnvelope) =>
    confirmDelete(() => erase(opened), { doneWhen: 'success', done: handOverDone, message: false });
  return (
    <OpenedRecord id={id} load={getHandOver} part="hastaTransferTakipYeni">
      {(opened) => (
        <RecordForm
          form={handOverForm(setting, opened.hastaTransferTakipYeni)}
          record={opened.hastaTransferTakipYeni}
          onDelete={() => askToErase(opened)}
        />
      )}
    </OpenedRecord>
  );
}
