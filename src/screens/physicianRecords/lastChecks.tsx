/*
 * Lists, enters, changes and deletes the checks made before a surgery. A list row passes just an
 * id, and the form screen loads the record by it; without an id the same screen starts a new
 * check. The start function turns a record into inputs, disabled holds back the submit button
 * until the required choices are made, and body builds what is sent. Reading again before a change
 * or a deletion goes through getLastCheck, as does the first load.
 */
import { label, pick, picks, search, text, value } from '@/components/engines/form/fields';
import { holds, type Inputs, idsOf, type WriteRule } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { returnToList } from '@/components/engines/records/returnToList';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime, withoutSeconds } from '@/core/records/dates';
import { type EnumItem, type Staff, staffName, userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { deleteAsSeen } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { confirmDelete } from '@/core/service/save';

/** What a physician checks last before a patient's surgery. */
interface LastCheck extends PatientRecord {
  /**
   * A code, where 0 means none. Codes 4, 5 and 6 each have a text of their own among the Aciklama
   * fields below.
   */
  operasyonBilgileri?: number;
  hizmetMakro?: EnumItem;
  operasyonBilgileriDigerAciklama?: string;
  operasyonBilgileriCokParcaliAciklama?: string;
  operasyonBilgileriSeviyeAciklama?: string;
  anesteziTuru?: number;
  anesteziTuruDigerAciklama?: string;
  doktor?: Staff;
  /**
   * The ids refer to the fixed sources below.
   */
  hastaCerrahiBolgeList?: { id: number }[];
}

/**
 * Both lists read the same path and differ only in the form they open. That form is opened by a
 * row with an id and by the add button without one, which is how it tells a stored check from a
 * new one.
 */
const checksOpening = (form: RouteName): RecordListDef<LastCheck> => ({
  path: 'surgery/list/lastCheckBeforeSurgery',
  ofUnit: { criterion: { isEnum: false }, unpaged: true },
  limit: 100,
  columns: {
    // The default gives withoutSeconds a string when the creation time is absent.
    Tarih: ({ etar = '' }) => withoutSeconds(etar),
    'Ekleyen Kullanıcı': ({ ekul }) => userName(ekul),
  },
  onRow: ({ id }, { patientData }) => [form, { id, patientData }],
  add: { text: 'Yeni Ekle', opens: [form] },
});

const ofStay = checksOpening('NewPhysicianPreoperativeForm');
const ofVisit = checksOpening('NewPhysicianPreoperativeFormPolyclinic');

export const PhysicianPreoperativeFormList = () => <RecordTabView list={ofStay} />;
export const PhysicianPreoperativeFormListPolyclinic = () => <RecordTabView list={ofVisit} />;

/**
 * The ids are what a check stores in hastaCerrahiBolgeList, so changing one would alter the
 * meaning of stored checks.
 */
const sources = [
  { id: 1, adi: 'FİZİK MUAYENE' },
  { id: 2, adi: 'RADYOLOJİK' },
  { id: 3, adi: 'BİLGİLENDİRİLMİŞ ONAM' },
  { id: 4, adi: 'HASTA ve veya YAKININA CERRAHİ GİRİŞİM ' },
];

/** Codes of the operation information that need words, with the input for them. */
const explained = {
  4: 'operasyonBilgileriDigerAciklama',
  5: 'operasyonBilgileriCokParcaliAciklama',
  6: 'operasyonBilgileriSeviyeAciklama',
};

/** Only what needs words can be taken back. */
const chosen: WriteRule = (held, picked) => (held === picked && Number(picked) in explained ? null : picked);

/**
 * Shared settings of the two search fields; the name serves as the header and, with a word added,
 * as the placeholder.
 */
const searched = (name: string) =>
  ({
    header: name,
    placeholder: `${name} Arayın`,
    height: '70%',
    takesBack: true,
  }) as const;

/**
 * Kept outside the form builder because the entries do not depend on the record. The rule chosen
 * works on repeated taps: 4 tapped while 4 is held becomes null, 2 tapped while 2 is held stays 2,
 * and 5 tapped while 4 is held becomes 5. The anesthesia text shows while anesteziTuru is 4.
 */
const entries = [
  label('Ameliyat Öncesi Değerlendirme Formu'),
  search(
    'hizmetMakro',
    'Uygulanacak Cerrahi İşlem :',
    'cerrahi_islem',
    'islemExclude',
    searched('Uygulanacak Cerrahi İşlem'),
  ),
  label(
    'Aşağıdakileri gözden geçirerek cerrahi girişimin uygulanacağı bölge ve tarafı doğruladım ve silinmez mürekkeple hastanın cerrahi bölgesini işaretledim. ',
    'small',
  ),
  picks('hastaCerrahiBolgeList', '', sources, { cards: 'wide' }),
  pick('operasyonBilgileri', '', 'AmeliyatOncesiSonKontrolOperasyonBilgileri', {
    heading: 'Operasyon Bilgileri',
    cards: 'wide',
    boxes: true,
    explained,
    rule: chosen,
  }),
  pick('anesteziTuru', '', 'AmeliyatOncesiSonKontrolAnesteziTuru', {
    heading: 'Anestezi Türü',
    cards: 'wide',
  }),
  text('anesteziTuruDigerAciklama', 'Description', { visible: holds('anesteziTuru', 4) }),
  value('tarih', 'Tarih :'),
  search('doktor', 'Cerrah :', 'cerrah', 'cerrahExclude', searched('Cerrah')),
];

/**
 * Cuts a record down to its id. A missing record or id gives null, which formCheck then counts as
 * not chosen.
 */
const reference = (record?: { id?: number }) => (record?.id === undefined ? null : { id: record.id });

/**
 * The codes use || so that 0 turns into null, whereas the texts use ?? and keep an empty string.
 * The search fields need two inputs each: the reference that is chosen and its name to show, in
 * islemExclude and cerrahExclude. A check that has an id starts marked as unchanged.
 */
const start = (check: Partial<LastCheck>) => ({
  unchangedExclude: check.id !== undefined,
  operasyonBilgileri: check.operasyonBilgileri || null,
  hizmetMakro: reference(check.hizmetMakro),
  islemExclude: check.hizmetMakro?.adi,
  operasyonBilgileriDigerAciklama: check.operasyonBilgileriDigerAciklama ?? '',
  operasyonBilgileriCokParcaliAciklama: check.operasyonBilgileriCokParcaliAciklama ?? '',
  operasyonBilgileriSeviyeAciklama: check.operasyonBilgileriSeviyeAciklama ?? '',
  anesteziTuru: check.anesteziTuru || null,
  anesteziTuruDigerAciklama: check.anesteziTuruDigerAciklama ?? '',
  tarih: check.tarih ?? formatDateTime(),
  doktor: reference(check.doktor),
  cerrahExclude: staffName(check.doktor),
  hastaCerrahiBolgeList: idsOf(check.hastaCerrahiBolgeList),
});

/** In both code lists 0 stands for none. */
const formCheck = ({ doktor, hizmetMakro, anesteziTuru, operasyonBilgileri }: Inputs) =>
  [doktor, hizmetMakro, anesteziTuru, operasyonBilgileri].every(Boolean);

const toList = () => returnToList('PhysicianPreoperativeFormList');

const getLastCheck = (id?: number | null) =>
  HttpClient.Get<StartingRecord>(servicePath`surgery/get/lastCheckBeforeSurgery/${id}`);

/**
 * Used for new and stored checks alike, since the record's id is read when it is needed and just
 * the button text differs.
 */
const lastCheckForm = (submitText: string): RecordFormDef => ({
  entries,
  submitText,
  keep: 'never',
  start,
  // Clears the mark that start sets on a stored check, and with it the second condition of
  // disabled.
  brings: () => ({ unchangedExclude: false }),
  // A new check is held back until doctor, procedure, anesthesia and operation information are all
  // chosen. A stored one with all four is still held back while it counts as unchanged.
  disabled: (inputs) => !formCheck(inputs) || Boolean(inputs.unchangedExclude),
  newest: ({ id }) => recordOf(getLastCheck(id)),
  // A new check gets no id key at all. The time of sending stands after the inputs and so replaces
  // the tarih shown in the form.
  body: async (sent, { sureId, record: { id } }) => ({
    ...(id && { id }),
    ...sent,
    tarih: formatDateTime(),
    birimSevk: { id: await sureId('referralId') },
  }),
  paths: {
    create: 'surgery/create/lastCheckBeforeSurgery',
    update: 'surgery/update/lastCheckBeforeSurgery',
  },
  done: toList,
  quiet: true,
});

/**
 * Both definitions are built once at load, so they keep their identity across renders without any
 * state.
 */
const newCheck = lastCheckForm('Kaydet');
const storedCheck = lastCheckForm('Düzenle');

/**
 * The fresh read starts as soon as this is called, because it is passed as a promise. The deletion
 * is wrapped in a function, so it runs only if deleteAsSeen calls it.
 */
const erase = (opened: StartingRecord) =>
  deleteAsSeen(
    opened,
    recordOf(getLastCheck(opened.id)),
    () => HttpClient.Post(servicePath`surgery/delete/lastCheckBeforeSurgery/${opened.id}`),
    toList,
  );
const askToErase = (opened: StartingRecord) =>
  confirmDelete(() => erase(opened), {
    question: 'Seçilen kaydı silmek istediğinizden emin misiniz? ',
    noFirst: true,
    message: false,
    done: toList,
  });

/** The list of the stack that the form lies in is the one it returns to. */
export function NewPhysicianPreoperativeForm() {
  const { id } = useParams<{ id: number }>();
  // Tested against undefined, so any id that was passed leads to loading. The return stands after
  // the hook, which has to run in every render. The delete option comes with a loaded check; a new
  // one has nothing to delete.
  if (id === undefined) return <RecordForm form={newCheck} />;
  return (
    <OpenedRecord id={id} load={getLastCheck}>
      {(check) => <RecordForm form={storedCheck} record={check} onDelete={() => askToErase(check)} />}
    </OpenedRecord>
  );
}
