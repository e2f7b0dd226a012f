/*
 * Defines the form for a patient's restraint, both for a new one and for a change. Its five pages
 * are built from the entry lists below, and `instead` holds a save back until the start and the
 * deciding physician are there. `start` derives the physicians' names from the record, while
 * `later` fetches the diagnoses once the stay is known. On saving, a new restraint sends its
 * inputs with the stay, whereas a change goes through `changedRestraint`, which merges it into a
 * fresh copy of the record.
 */
import { pick, search, text, value } from '@/components/engines/form/fields';
import type { RecordFormDef, StartingRecord } from '@/components/engines/form/RecordForm';
import { type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { changedRestraint, demands, keptLists, moment, UPDATE_RESTRAINT } from './restraint';

const questions = (choices: string, captions: Record<string, string>) =>
  Object.entries(captions).map(([key, caption]) => pick(key, caption, choices));

/**
 * `name` is the input that holds the physician's name next to the record under `key`; `start`
 * fills it when the form opens. The header goes without the "* " that marks a required field, and
 * a caption that lacks the mark stays as it is.
 */
const physician = (key: string, caption: string, name: string) =>
  search(key, caption, 'dialysis_doctor2', name, {
    header: caption.replace('* ', ''),
    placeholder: t('SearchDoctor'),
  });

/**
 * The "* " in a caption is text and enforces nothing. The two fields that carry it are the ones
 * listed under `instead`, so a change to one place needs the other as well.
 */
const decision = [
  pick('aileBilgilendirmesi', 'Aile Bilgilendirmesi', 'VarYok'),
  moment('uygBaslamaTarihi', '* Uygulama Başlama Tarihi'),
  moment('uygKontrolAraligi', 'Uygulama Kontrol Aralığı'),
  moment('uygSonlandirmaTarih', 'Uygulama Sonlandırma Tarihi'),
  pick('davranis', 'Davranış', 'HastaKisitlamaDavranis'),
  physician('kstKararVerenPersonel', '* Kısıtlamaya Karar Veren Hekim', 'kararVerenExclude'),
  physician('kstSonlandiranPersonel', 'Kısıtlamaya Sonlandıran Hekim', 'sonlandiranExclude'),
];

const alternatives = [
  ...questions('EvetHayir', {
    agKonusarakSakinlesme: 'Konuşarak Sakinleştirme',
    agDikkatiBaskaYereCekme: 'Dikkatini Başka Yere Çekme',
    agMobilizasyon: 'Mobilizasyon',
    agPsikolojikDestek: 'Psikolojik Destek',
    agHastaIletisimArttirma: 'Hasta ile İletişimi Arttırma',
    agKonsultasyon: 'Konsültasyon',
    agIlaclaTedavi: 'İlaçla Tedavi',
  }),
  text('alternatifGirisimDiger', 'Diğer Girişimler'),
];

const reasons = [
  ...questions('EvetHayir', {
    knKendineZararVerme: 'Kendine Zarar Veriyor',
    knCevresineZararVerme: 'Çevresine Zarar Veriyor',
    knAsiriAjitasyon: 'Aşırı Ajıtasyon',
    knOryantasyonBozuklugu: 'Oryantasyon Bozukluğu',
    knTibbiTedaviUyumsuzluk: 'Tıbbı Tedavi Uyumsuzluk',
    knDusmeTehlikesiMevcut: 'Düşme Tehlikesi Mevcut',
    knTibbiEkipmanCekebilir: 'Tıbbi Ekipman Çekebilir',
    knKonfuzyon: 'Konfüzyon',
    knDelirium: 'Delirium',
  }),
  text('kisitlamaNedeniDiger', 'Diğer'),
];

/**
 * Two calls, because `questions` gives one code list to all its captions: these are answered by
 * side, the last two by yes or no.
 */
const kinds = [
  ...questions('SagSol', {
    kstSekliUstEkstremite: 'Üst Ekstremite',
    kstSekliAltEkstremite: 'Alt Ekstremite',
    kstSekliKolTespitTahtasi: 'Kol Tespit Tahtası',
    kstSekliParmaksizEldiven: 'Parmaksız Eldiven',
    kstSekliGogusBolgesi: 'Göğüs Bölgesi',
    kstKolAyakBilekligi: 'Kol/Ayak Bilekliği',
    kstKisitlamaKemeri: 'Kısıtlama Kemeri',
  }),
  ...questions('EvetHayir', {
    kstTecritOdasi: 'Tecrit Odası',
    kstFarmokolojikTedavi: 'Farmakolojik Tedavi',
  }),
  text('kstSekliDiger', 'Diğer'),
];

/**
 * `taniExclude` doesn't come from the restraint: it is empty until `later` has delivered it.
 */
const ending = [
  value('taniExclude', 'Hastanın Tanıları'),
  text('kstSonlandirmaNot', 'Kısıtlama Sonlandırma Notu'),
];

const title = 'AddPatientLimit';

/** What a new restraint needs stands on its first page and can't be complete there: it is saved from the others. */
export const restraintForm = (editing: boolean): RecordFormDef => ({
  pages: () => [
    { title, entries: decision, saves: editing },
    ...[alternatives, reasons, kinds, ending].map((entries) => ({ title, entries })),
  ],
  numbered: true,
  keep: 'ever',
  listLoading: {
    also: [
      'HastaKisitlamaBeslenmeDurumu',
      'HastaKisitlamaDolasimDurumu',
      'HastaKisitlamaKomplikasyonuDurumu',
      ...keptLists,
    ],
  },
  // The names are set after the record is spread, so they win over members of the same key.
  start: (record: StartingRecord & { kstKararVerenPersonel?: Staff; kstSonlandiranPersonel?: Staff }) => ({
    ...record,
    kararVerenExclude: staffName(record.kstKararVerenPersonel),
    sonlandiranExclude: staffName(record.kstSonlandiranPersonel),
  }),
  // Without a referral id there is nothing to ask for, and the form goes on without diagnoses.
  async later(findId) {
    const referralId = await findId('referralId');
    if (referralId === undefined) return undefined;
    const warning = await dataOf(
      HttpClient.Get<{ hastaTani?: string } | undefined>(
        servicePath`medical/get/dispatchWarning/${referralId}`,
      ),
    );
    return { inputs: { taniExclude: warning?.hastaTani } };
  },
  instead: demands({
    uygBaslamaTarihi: 'Lütfen Uygulama Başlama Tarihini giriniz',
    kstKararVerenPersonel: 'Lütfen Kısıtlamaya karar veren Hekim giriniz',
  }),
  // For a change, `sent` is left aside and only `changes` are laid over the stored restraint. If
  // `davranis` was 1 on opening, someone else has since stored 2 and the user edits just the note,
  // 2 is kept; laying `sent` over it would bring back the 1. Entries and drugs aren't returned
  // here, so `changedRestraint` takes them from the stored record.
  body: async (sent, { sureId, record, changes }) =>
    editing
      ? changedRestraint(loadedId(record.id), sureId, ({ hastaKisitlama }) => ({
          hastaKisitlama: { ...hastaKisitlama, ...changes },
        }))
      : { hastaKisitlama: { ...sent, birimSevk: { id: await sureId('referralId') } } },
  paths: { create: 'patient/create/hastaKisitlama', update: UPDATE_RESTRAINT },
  doneWhen: 200,
});
