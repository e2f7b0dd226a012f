/*
 * Defines the stepwise form with which a ward hands a patient over to the operating room, and the
 * read of a stored transfer. `start` lays the record over `newTransfer`, so that the inputs hold
 * each field named there, shown or not. For a new transfer `later` adds the diagnoses of the stay,
 * and `body` asks for them again if they are still absent. `body` then replaces vital signs that
 * were typed as plain numbers and attaches the stay. The ids of the choices built here are what
 * gets stored, so their order matters.
 */
import { check, type Entry, label, number, pick, picks, text, value } from '@/components/engines/form/fields';
import { type Choice, holds, type Inputs, isSet, textOf } from '@/components/engines/form/inputs';
import type { RecordFormDef, StartingRecord } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { basincEvre } from '@/core/codes';
import { readNumber, withPoint } from '@/core/records/numbers';
import { type Staff, staffName } from '@/core/records/person';
import { withIdLists } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { mapMembers } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';

/**
 * Ids follow the position, starting at 1: in `isolation`, 'Solunum' is 1 and 'Bağışıklık Durumu'
 * is 4. A new name belongs at the end, since one put in between would shift the ids after it and
 * give stored records another meaning.
 */
const named = (...names: string[]): Choice[] => names.map((adi, index) => ({ id: index + 1, adi }));

const yesNo = (yes: string, no: string): Choice[] => [
  { id: 1, adi: yes },
  { id: 0, adi: no },
];

const isolation = named('Solunum', 'Damlacık', 'Temas', 'Bağışıklık Durumu');
const drains = named('1. Diren', '2. Diren', 'Göğüs Tüpü', 'Diğer ');
const invasiveLines = named(
  'Damar Yolu',
  'Arter Katateri',
  'Nazogastrik Sonda',
  'İdrar Katateri',
  'CVP Katateri',
  'Diyaliz Katateri',
  'Port ',
  'Diğer ',
);
/**
 * The id of 'Diğer ' in `invasiveLines`, where it is the eighth name. It must move along if that
 * list changes, or the text field for other lines appears for the wrong choice.
 */
const OTHER_LINE = 8;
/**
 * An id from the code list 'HastaTransferAmeliyatGerceklesmemeNedeni', which isn't built here:
 * unlike `OTHER_LINE`, it can't be counted off from a list above.
 */
const OTHER_REASON = 7;

/**
 * 'Yok' is stored as 0 and is an answer, whereas a question that nobody has answered starts as
 * null.
 */
const aid = (key: string, caption: string) => pick(key, caption, yesNo('Var', 'Yok'));
const tall = (key: string, caption: string) => text(key, caption, { height: 100 });

const patient: Entry[] = [
  number('kilo', 'Kilo'),
  number('boy', 'Boy'),
  text('alerjiBilgsi', 'Alerji'),
  value('taniBilgileri', 'Tanı'),
  label('Sürekli Kullandığı'),
  [aid('gozluk', 'Gözlük'), aid('isitmeCihaz', 'İşitme Cihazı')],
  [aid('disProtez', 'Diş Protezi'), aid('lens', 'Kontakt Lens')],
  [aid('kalpPili', 'Kalp Pili'), aid('disTeli', 'Diş Teli')],
  aid('diger', 'Diğer'),
  text('surekliKulDiger', 'Diğer'),
  pick('kolbandi', 'Kol Bandı', 'HastaTransferKolBandi'),
  tall('sistemikHastaliklar', 'Sistemik Hastalıklar'),
  tall('surekliKullanilanIlaclar', 'Sürekli Kullanılan İlaçlar'),
  picks('izolasyonList', 'İzolasyon', isolation),
];

/**
 * A text field, so that a sign can hold more than a number. `typedNumbers` walks `vitalSigns` by
 * key, so a sign added there is converted on saving without further work, but it also needs a
 * start value in `newTransfer`.
 */
const sign = (key: string, caption: string, whole = false) => text(key, caption, { oneLine: true, whole });

/** Nurses also write "120/80", "%98" and "8-10". */
const vitalSigns = [
  [sign('ta2', 'Ta(mmhg)'), sign('nabiz2', 'Nabız(dk)')],
  [sign('ates2', 'Ateş(C)'), sign('spo22', 'SPO2')],
  [sign('solunum2', 'Solunum'), sign('kanSekeri2', 'Kan Şekeri')],
  [sign('cvp2', 'CVP'), sign('idrarMiktari2', 'Son İdrar Miktarı', true)],
];

/** Those of them that were typed as a plain number, as the service reads one. */
const typedNumbers = (changes: Inputs): Inputs =>
  Object.fromEntries(
    vitalSigns
      .flat()
      .map(({ key }) => [key, textOf(changes[key])] as const)
      .filter(([, typed]) => typeof readNumber(typed) === 'number')
      .map(([key, typed]) => [key, withPoint(typed)]),
  );

const beforeSurgery: Entry[] = [
  label('Ameliyat Öncesi Bilgileri'),
  ...vitalSigns,
  text('ameliyatOncesiDiger', 'Diğer'),
  picks('invazivGirisimler2List', 'İnvaziv Girişimler', invasiveLines),
  text('invaziv2Diger', 'İnvaziv Girişimler Diğer', { visible: holds('invazivGirisimler2List', OTHER_LINE) }),
  picks('direnTupler2List', 'Diren ve Tüpler', drains),
  label('Diren ve Tüp Miktar'),
  number('diren12', '1. Diren Miktari(ml):', { whole: true }),
  number('diren22', '2. Diren Miktari(ml)', { whole: true }),
  number('gogusTupu2', 'Gögüs Tüpü Miktari(ml)', { whole: true }),
  number('direnTupDiger2', 'Diğer(ml)', { whole: true }),
  pick('basincYarasi1', 'Bası Yarası', yesNo('Evet', 'Hayır')),
  pick('vucutBolgesi1', 'Vucut Bölgesi', 'IndikatorBasiVucutBolgesi'),
  pick('basincEvre1', 'Evre', basincEvre),
];

/** What the nurse has seen to before the operation. */
export const preparations = {
  hfAmeliyatOncesiEgitim: 'Ameliyat öncesi/ ameliyat sonrası hakkında eğitim verildi',
  hfCrossKartKontrolu: 'Kan Bankası ile kanların hazırlığı hakkında görüşüldü.',
  hfAnesteziRızaBelgesi: 'Anestezi Hasta Bilgilendirme ve rıza belgesi kontrolü sağlandı',
  hfPreopAnezteziKontrolu: 'Preoperatif Anestezi Formu kontrolü sağlandı',
  hfIslemBilgiRizaKontrolu: 'Yapılacak işleme özgü hasta bilgilendirme ve  rıza belgesi kontrolü sağlandı',
  hfKanTransfuzyonRizaKontolu:
    'Kan ve kan ürünleri transfüzyonu için hasta bilgilendirme ve rıza belgesi kontrolü sağlandı',
};

const isRefused = isSet('hastaAmeliyathaneyeTeslim');
const hasOtherReason = holds('hastaAmeliyathaneyeTeslimSecimList', OTHER_REASON);

/**
 * The checkboxes come from `preparations`, which also supplies their start value 0 in
 * `newTransfer` and their lines in the view of a stored transfer. A key added there reaches all
 * three.
 */
const handOver: Entry[] = [
  label('Hemşirelik Faaliyetleri'),
  ...Object.entries(preparations).map(([key, caption]) => check(key, caption)),
  label('Hasta Ameliyathane Teslim'),
  check('hastaAmeliyathaneyeTeslim', 'Hasta Ameliyathaneye Teslim edilemedi.'),
  picks(
    'hastaAmeliyathaneyeTeslimSecimList',
    'Hasta Ameliyathane Teslim Edilememe Nedenleri',
    'HastaTransferAmeliyatGerceklesmemeNedeni',
    { hiddenWhenEmpty: true, visible: isRefused },
  ),
  text('ameliyatTeslimSecimDiger', 'Diğer', {
    // Both conditions are needed: the reasons are shown only while the handover is marked as
    // refused, and a reason 7 still held after unticking that would otherwise leave this field
    // standing without its list.
    visible: (inputs) => isRefused(inputs) && hasOtherReason(inputs),
  }),
  tall('teslimEdilenIlaclar', 'Teslim Edilen İlaçlar'),
  tall('premedikasyon', 'Premedikasyon'),
  tall('transferNotu', 'Transfer Notu'),
  pick('trasnferEkipmani', 'Transfer Ekipmanı', 'HastaTransferEkipman', { hiddenWhenEmpty: true }),
  label('Teslim Bilgileri'),
  value('teslimEdenExclude', 'Teslim Eden Personel'),
  value('teslimEdenTarihExclude', 'Date'),
  value('teslimAlanExclude', 'Teslim Alan Personel'),
  value('teslimAlanTarihExclude', 'Date'),
];

/**
 * `all(null, 'kilo', 'boy')` gives `{ kilo: null, boy: null }`. The keys share the one start
 * value, which is harmless for null, 0 and ''; an array would be the same object under each key,
 * and the lists in `newTransfer` are therefore written out one by one.
 */
const all = (start: unknown, ...keys: string[]) => Object.fromEntries(keys.map((key) => [key, start]));

/** Everything that the service expects of a transfer. What no page shows belongs to the time after the operation. */
const newTransfer: Inputs = {
  ...all(null, 'kilo', 'boy'),
  alerjiBilgsi: '',
  hastaTani: undefined,
  ...all(null, 'gozluk', 'isitmeCihaz', 'disProtez', 'lens', 'diger'),
  surekliKulDiger: '',
  ...all(null, 'kalpPili', 'disTeli', 'kolbandi'),
  ...all('', 'sistemikHastaliklar', 'surekliKullanilanIlaclar'),
  izolasyonList: [],
  ...all(null, 'ta2', 'nabiz2', 'ates2', 'spo22', 'solunum2', 'kanSekeri2', 'cvp2', 'idrarMiktari2'),
  ameliyatOncesiDiger: '',
  invazivGirisimler2List: [],
  invaziv2Diger: '',
  ...all(null, 'diren12', 'diren22', 'gogusTupu2', 'direnTupDiger2'),
  direnTupler2List: [],
  ...all(null, 'basincYarasi1', 'vucutBolgesi1', 'basincEvre1'),
  ...all(0, ...Object.keys(preparations), 'hastaAmeliyathaneyeTeslim'),
  ...all('', 'ameliyatTeslimSecimDiger', 'postOpKanUrunleri'),
  ...all(null, 'postOpTeslimAlanPersonel', 'postOpTeslimEdenPersonel', 'postOpTeslimEdenSecilenPersonel'),
  ...all('', 'postOpTeslimEdilenIlaclar', 'postOptransferNotu', 'postOpUygulananTedaviler'),
  yogunBakimTransferDiger: '',
  yogunBakimTranssfer: 0,
  invazivGirisimlerList: [],
  cvp1: '',
  direnTuplerList: [],
  ...all(null, 'ameliyatIstek', 'ameliyatOncesiTeslimAlanPersonel', 'ameliyatOncesiTeslimEdenPersonel'),
  ...all(null, 'birimSevk', 'hastaBilgiTeslimAlanPersonel', 'hastaBilgiTeslimEdenPersonel', 'id'),
  ...all('', 'idrarMiktari1', 'invaziv1Diger', 'kanSekeri1', 'premedikasyon', 'teslimEdilenIlaclar'),
  transferNotu: '',
  trasnferEkipmani: 0,
  hastaAmeliyathaneyeTeslimSecimList: [],
  taniBilgileri: '',
};

/**
 * The person may be a staff record or plain text. As `typeof null` is 'object', null goes to
 * `staffName` too, while undefined goes to `textOf`.
 */
const personOf = (staff: unknown) => (typeof staff === 'object' ? staffName(staff as Staff) : textOf(staff));

/** The service keeps a transfer as a part of its answer. */
export const readTransfer = <Transfer = StartingRecord>(id: number) =>
  recordOf(
    HttpClient.Get<{ hastaTransfer: Transfer }>(servicePath`medical/get/ameliyatHastaTransfer/${id}`),
    'hastaTransfer',
  );

/** Those of the stay go along with a new transfer. */
const loadDiagnoses = async (referralId: number) =>
  (await dataOf(
    HttpClient.Get<unknown>(servicePath`medical/get/AmeliyatHastaTransfer/HastaTaniList/${referralId}`),
  )) ?? '';

/** How a ward hands a patient over to the operating room. */
export const surgeryForm: RecordFormDef = {
  stepwise: true,
  listLoading: { overlay: true },
  pages: () => [
    { title: '', entries: patient, saves: true },
    { title: '', entries: beforeSurgery },
    { title: '', entries: handOver },
  ],
  // The walk goes over the keys of `newTransfer`, so a stored field has to be named there to be
  // taken up; `id` is one of them. `??` falls back for null and undefined alone: a stored `gozluk`
  // of 0 stays 0, while a stored `alerjiBilgsi` of null becomes ''.
  start: (record) => ({
    ...mapMembers(newTransfer, (start, key) => withIdLists(record)[key] ?? start),
    teslimEdenExclude: personOf(record.ameliyatOncesiTeslimEdenPersonel),
    teslimAlanExclude: personOf(record.ameliyatOncesiTeslimAlanPersonel),
  }),
  async later(findId, editing) {
    // A change skips the request, as the diagnoses are loaded for new transfers only.
    // `loadDiagnoses` turns an absent answer into '', which tells "none" apart from "not loaded"
    // (undefined); `body` relies on that difference.
    const referralId = editing ? undefined : await findId('referralId');
    return referralId === undefined ? undefined : { inputs: { hastaTani: await loadDiagnoses(referralId) } };
  },
  waitsForLater: true,
  // `readTransfer` resolves to the whole answer, hence the step into `hastaTransfer`.
  newest: async ({ id }) => (await readTransfer(loadedId(id))).hastaTransfer,
  async body(sent, { sureId, editing, changes }) {
    // Comes first because both the second request for diagnoses and `birimSevk` need it. If that
    // request fails, '' is sent in place of the diagnoses, so it doesn't stop the save; a failure
    // to find the stay does.
    const referralId = await sureId('referralId');
    // Where they were refused when the form opened, they are asked for once more.
    const hastaTani = sent.hastaTani ?? (editing ? '' : await loadDiagnoses(referralId).catch(() => ''));
    // The order of the spreads counts: `typedNumbers` has to follow `sent` to replace the text as
    // typed, and the diagnoses and the stay override whatever `sent` holds under their keys. Only
    // signs among `changes` are converted; one that doesn't read as a number keeps its text from
    // `sent`.
    return {
      hastaTransfer: {
        ...sent,
        ...typedNumbers(changes),
        hastaTani,
        birimSevk: { id: referralId },
      },
    };
  },
  paths: {
    create: 'medical/create/KayitAmeliyatHastaTransfer',
    update: 'medical/update/KayitAmeliyatHastaTransfer',
  },
  doneWhen: 200,
  done: () => returnToList('SurgeryTransferTabView'),
};
