/*
 * Builds the form with which one observation of a transfusion is entered or changed and hands it
 * to RecordForm. The fixed parts stand in form; the component adds what depends on the route and
 * the signed-in user. With a selectedMonitor the form edits that row, without one it starts from a
 * record that names only the observer. After a save it goes to the monitoring list of the same
 * product.
 */
import { date, guide, number, pick, text, value } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { staffName } from '@/core/records/person';
import { loadedId } from '@/core/service/save';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { newestOf, type ProductParams, type TransfusionMonitorRecord } from './transfusion';

/** How far the transfusion is; shown and sent in the same words. */
const TransfusionTimePoint = [
  '0.dk',
  '15.dk',
  '45.dk',
  '1.saat 15.dk',
  '1.saat 45.dk',
  '2.saat 15.dk',
  '2.saat 45.dk',
  '3.saat 15.dk',
  '3.saat 45.dk',
  'Trans.Bitis',
  'T. 60.dk sonra',
].map((point) => ({ id: point, adi: point }));

/**
 * Creating and changing share one path; the id in izlemList, null for a new row, tells them apart.
 */
const SAVE = 'bloodcenter/transfusion/create/transfusionMonitor';

const narrow = { clearIcon: false, oneLine: true };

/**
 * The field labelled Solunum is kept under saturasyon, and the list reads it back from there, so
 * the key can't be renamed on one side alone.
 */
const form: Pick<RecordFormDef, 'entries' | 'start' | 'stamped' | 'stampedBy' | 'paths'> = {
  paths: { create: SAVE, update: SAVE },
  entries: [
    date('izlemZamani', 'İzlem Zamanı', {
      mode: 'datetime',
      separator: '.',
      seconds: false,
      picker: { title: 'Tarih Seç' },
    }),
    pick('sure', 'Süre', TransfusionTimePoint, { dropdown: 'withSearch' }),
    [text('tansiyon', 'Kan Basıncı', narrow), number('nabiz', 'Nabız', { clearIcon: false })],
    [
      number('ates', 'Beden Isısı', { clearIcon: false }),
      number('saturasyon', 'Solunum', { clearIcon: false }),
    ],
    text('mudahale', 'Müdahale', { oneLine: true }),
    text('mean', 'Mean (Ortalama Basınç)', { oneLine: true }),
    value('izleyen', 'İzleyen Sağlık Çalışanı'),
    text('aciklama', 'Açıklama'),
    guide('NOT: Transfüzyon izlemi', [
      [
        '0.DK, ilk 15 dakikasi hasta basindan ayrilmamak kaydi   ile ve transfüzyon boyunca her 30 dakikada bir hastanin vital bulgulari takip edilerek yapilmalidir.  Transfüzyon bitiminde ve bitiminden 1 saat sonra hastanin vital bulgulari mutlak takip edilmelidir.',
      ],
    ]),
  ],
  stamped: ['izlemZamani'],
  // As the start and the end of the transfusion.
  stampedBy: 'device',
  // The service keeps 0 for what wasn't measured.
  start: ({ nabiz, ates, saturasyon, ...record }) => ({
    ...record,
    nabiz: nabiz || '',
    ates: ates || '',
    saturasyon: saturasyon || '',
  }),
};

/** Enters or changes one observation of a running transfusion. */
export function NewTransfusionMonitor() {
  // The list sends no selectedMonitor for a new observation, and the checks on it below rely on
  // that.
  const { item, selectedMonitor } = useParams<
    ProductParams & { selectedMonitor: TransfusionMonitorRecord }
  >();
  const user = useAppSelector((state) => state.appState.user);
  const observer = staffName(user.kullanici);
  const record = selectedMonitor ?? { id: null, izleyen: observer };

  // Number turns an empty field into 0 and start turns that 0 back into an empty field: a pulse of
  // '80' goes out as 80, one left blank as 0. The transfusion is named by the transfuzyonId that
  // TransfusionEnd puts into the item.
  const body = (sent: Inputs, editing: boolean) => {
    // A missing text goes out as '' and not as the word undefined.
    const written = (key: string) => String(sent[key] ?? '');
    return {
      kanMerkeziTransfuzyon: { id: loadedId(item?.transfuzyonId) },
      izlemList: [
        {
          id: editing ? selectedMonitor?.id : null,
          izlemZamani: sent.izlemZamani,
          sure: written('sure'),
          tansiyon: written('tansiyon'),
          nabiz: Number(sent.nabiz),
          ates: Number(sent.ates),
          saturasyon: Number(sent.saturasyon),
          mudahale: written('mudahale'),
          mean: written('mean'),
          izleyen: observer,
          aciklama: written('aciklama'),
        },
      ],
    };
  };

  return (
    <RecordForm
      record={record as StartingRecord}
      form={{
        ...form,
        doneWhen: 'success',
        // A row is found through its product: the newest transfusion is searched for the
        // observation with the same id.
        newest: ({ id }) =>
          newestOf(item?.id, ({ transfuzyonIzlemlist }) =>
            transfuzyonIzlemlist?.find((row) => row.id === id),
          ) as Promise<StartingRecord>,
        submitText: selectedMonitor ? 'Güncelle' : t('Save'),
        body: (sent, { editing }) => body(sent, editing),
        done: () => navigate('TransfusionMonitoringList', { item }),
      }}
    />
  );
}
