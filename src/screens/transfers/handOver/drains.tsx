/*
 * Lists the drains of one hand-over, shows a single one, and adds, changes or deletes it. Drains
 * have no request of their own here: they are read with their hand-over and written through
 * `changedHandOver`, which reads the record again before each save. The list hands the whole
 * envelope and a drain's id to the other screens as parameters, and `useDrain` finds the entry
 * there. After a save or deletion the form's `done` leads back to the list.
 */
import { entryOf } from '@/components/clinical/assessment/whole';
import { date, number, text } from '@/components/engines/form/fields';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { Detail } from '@/components/engines/records/Detail';
import { RecordTable, type RecordTableDef } from '@/components/engines/records/RecordList';
import { returnToList } from '@/components/engines/records/returnToList';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { parseDate } from '@/core/records/dates';
import { numberText } from '@/core/records/numbers';
import { HttpClient } from '@/core/service/client';
import { confirmDelete } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import {
  changedHandOver,
  type PatientTransferTraceEnvelope,
  readHandOver,
  type TransferDrainEntry,
  UPDATE_HAND_OVER,
} from './handOver';

/**
 * A missing or unreadable date counts as 0, the start of 1970, so such a drain sorts below the
 * dated ones in the newest-first list.
 */
const momentOf = ({ tarih }: TransferDrainEntry) => parseDate(tarih)?.getTime() ?? 0;

const drainTable = (item: PatientTransferTraceEnvelope): RecordTableDef<TransferDrainEntry> => ({
  columns: {
    Date: ({ tarih }) => tarih,
    'Dren Sayısı': ({ drenSayisi }) => drenSayisi ?? 0,
    'Drenaj Miktarı': ({ drenajMiktari }) => numberText(drenajMiktari),
  },
  widths: [1, 0.6, 0.6],
  empty: 'Kayıtlı dren bilgisi bulunamadı',
  // The row passes the envelope along with the id, so the detail can show the entry before its own
  // request has finished. The add button passes no id, which makes `AddDren` start a new entry.
  onRow: ({ id }) => ['DrenDetail', { item, drenId: id }],
  add: { text: 'Yeni Dren Bilgisi Ekle', opens: ['AddDren', { item, drenId: undefined }] },
});

export function DrenList() {
  const { id = 0 } = useParams<{ id: number }>();
  const { data, ...state } = useLoad(() => readHandOver(id), [id]);
  useFresh(state.reload);
  const item = data ?? { hastaTransferTakipYeni: { id } };
  // `drains` stays undefined until something is loaded, which differs from a loaded record with no
  // drains. The list is copied because `sort` would reorder the loaded data itself.
  const drains = data && [...(data.drenList ?? [])].sort((a, b) => momentOf(b) - momentOf(a));
  return (
    <Container useScrollView>
      <RecordTable list={drainTable(item)} scope={{}} records={{ ...state, data: drains }} />
    </Container>
  );
}

/** The hand-over as its list of drains holds it, and which of them is meant. */
function useDrain() {
  const { item, drenId } = useParams<{ item: PatientTransferTraceEnvelope; drenId: number }>();
  const drain = item?.drenList?.find(({ id }) => id === drenId);
  return { item, drenId, drain, handOverId: item?.hastaTransferTakipYeni.id ?? 0 };
}

const drainForm = (handOverId: number): RecordFormDef => ({
  entries: [
    date('tarih', '*Tarih', { mode: 'datetime', picker: { title: t('Date') } }),
    number('drenSayisi', 'Dren Sayısı', { whole: true }),
    number('drenajMiktari', 'Drenaj Miktarı', { whole: true }),
    text('aciklama', 'Açıklama', { height: 100 }),
  ],
  // With a date this is false; without one it yields the action that shows the notice.
  instead: ({ tarih }) => !tarih && (() => notice('Uyarı', 'Tarih Alanı Zorunludur!')),
  // A new drain has no record and therefore gets the id null, which the body sends along.
  body: (sent, { record: { id = null }, editing, over }) =>
    changedHandOver(handOverId, {
      // Only the one drain is sent, not the whole list. When editing, the changes are laid over
      // the entry as just read from the service, so that fields changed elsewhere since the form
      // was opened are kept.
      drains: ({ drenList }) => ({
        drenList: [{ ...(editing ? over({ ...entryOf(drenList, id) }) : sent), id }],
      }),
    }),
  paths: { create: UPDATE_HAND_OVER, update: UPDATE_HAND_OVER },
  done: () => returnToList('DrenList', { id: handOverId }),
  quiet: true,
});

export function AddDren() {
  const { drain, handOverId } = useDrain();
  const form = drainForm(handOverId);
  // The body names only the id to delete and has no `drenList`, but the hand-over still travels
  // with it, freshly read.
  const erase = async () =>
    HttpClient.Post(
      UPDATE_HAND_OVER,
      await changedHandOver(handOverId, { drains: () => ({ silinecekDrenIdList: [drain?.id] }) }),
    );
  return (
    <RecordForm
      form={{ ...form, submitText: drain ? 'Güncelle' : 'Kaydet' }}
      record={drain && { ...drain }}
      onDelete={drain && (() => confirmDelete(erase, { done: () => form.done?.(true), message: false }))}
    />
  );
}

/** Shows the entry as it was listed, until it has been changed, or may have been. */
export function DrenDetail() {
  const { item: listedOver, drain: listed, drenId, handOverId } = useDrain();
  // The listed entry is handed over only when both envelope and drain were found in the
  // parameters; otherwise there is nothing to show before the first load.
  const { data, failure, reload } = useLoad(
    async () => {
      const item = await readHandOver(handOverId);
      return { item, drain: entryOf(item.drenList, drenId) };
    },
    [handOverId, drenId],
    { onDemand: true, overlay: true, listed: listedOver && listed && { item: listedOver, drain: listed } },
  );
  useFresh(reload, 'changed');
  // Without data the failure fills the screen. Once there is an entry, a failed reload only adds
  // its message above, and the entry stays readable.
  if (!data)
    return (
      <Container>
        <LoadFailure onRetry={reload} />
      </Container>
    );
  // Editing starts from this envelope, which may be newer than the one the list passed on.
  const { item, drain } = data;
  return (
    <Detail onEditPress={() => navigate('AddDren', { item, drenId })}>
      {failure !== undefined && <LoadFailure onRetry={reload} above />}
      <DetailRow label="Tarih" value={drain?.tarih} />
      <DetailRow label="Dren Sayısı" value={drain?.drenSayisi} />
      <DetailRow label="Drenaj Miktarı" value={numberText(drain?.drenajMiktari)} />
      <DetailRow label="Açıklama" value={drain?.aciklama} />
    </Detail>
  );
}
