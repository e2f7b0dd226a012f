/*
 * Builds the captions and values of a patient header from the open patient's state and, if a
 * screen brought one, its panel. The panel first has to pass `ownPanel`; what is left decides
 * whose admission and person are shown. Clinic and polyclinic records come from the open state and
 * are used only while the shown admission is the open one. Whether a polyclinic record remains
 * then switches between the ward rows and the visit rows. Nothing is loaded or written here.
 */
import { datePart, formatDateTime } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem, type Identity, staffName } from '@/core/records/person';
import { hasTriage, OBSERVATION, stayLength } from '@/core/records/polyclinic';
import type { PatientState } from '@/core/state/patientState';
import { t } from '@/core/texts';
import type { Fact } from './PatientTag';

interface SummarySources {
  /** The panel that a screen was opened with; without it the open patient shows. */
  data?: PatientPanel;
  open: PatientState;
  /**
   * Puts the personal details where a ward patient's room would stand, and leaves out the
   * diagnosis row.
   */
  isConsultation?: boolean;
  arrivalKinds?: readonly EnumItem[];
}

/**
 * Used when a code comes without a name of its own: 2, '2' and { id: 2 } all give 'Kadın', while 3
 * gives undefined.
 */
const sexes: Readonly<Record<number, string>> = { 1: 'Erkek', 2: 'Kadın' };

/** Nothing for a code that names neither. */
export const sexOf = (cinsiyet: Identity['cinsiyet']) =>
  typeof cinsiyet === 'object' ? (cinsiyet?.adi ?? sexes[cinsiyet?.id]) : sexes[Number(cinsiyet)];

/**
 * Two missing ids would be equal under `===`, so a missing one counts as no match. The comparison
 * is strict: 5 and '5' differ.
 */
const known = (left: unknown, right: unknown) => left !== undefined && left !== null && left === right;

/** The rows below a header are the open patient's, so a panel of somebody else is dropped. */
function ownPanel(given: PatientPanel | undefined, open: PatientState) {
  const admission = open.patient.hastaGelis;
  // The id alone may be there before the admission itself, and it is enough to judge a panel.
  const admissionId = admission?.id ?? open.hastaGelisId;
  // A panel stays if no patient is open, if its admission is the open one, or if its person is.
  // With admission 7 open, a panel of admission 9 stays only when both name the same person id.
  const isOwn =
    (admissionId === undefined && open.birimSevkId === 0) ||
    known(given?.hastaGelis?.id, admissionId) ||
    known(given?.hastaGelis?.hasta?.id, admission?.hasta?.id);
  return isOwn ? given : undefined;
}

/** What the patient header says. A value that belongs to another patient than the shown one never gets in. */
export function patientSummary({ data: given, open, isConsultation = false, arrivalKinds }: SummarySources) {
  const data = ownPanel(given, open);
  const openPerson = open.patient.hastaGelis?.hasta?.kimlik;
  const openName = openPerson?.adiSoyadi;
  const isNameless = !openName || openName === '-';
  // The default steps in for an undefined admission, not for null.
  const { hastaGelis = open.listed, hastaBirimSevk } = data ?? open.patient;
  const person = hastaGelis?.hasta?.kimlik;
  // False for a panel kept without an open patient, or kept for the person's sake though it shows
  // another admission. Clinic, attendance and surgery data must then stay out.
  const isOpenPatient = !data || known(hastaGelis?.id, open.patient.hastaGelis?.id);
  const clinic = isOpenPatient ? open.clinicRecord : {};
  const { klinik, ilkTani } = clinic;

  const record = isOpenPatient ? open.polyclinicRecord : undefined;
  // Also true when the polyclinic record was held back above, so a panel of another stay gets the
  // ward rows.
  const inWard = !record;
  // A record whose open patient has no name yet, or just '-', gives no visit rows; the unit row
  // shows instead. As a constant, this test also lets TypeScript treat `record` as present
  // wherever `visit` holds.
  const visit = record && !isNameless;
  const observation = visit && record.poliklinik?.id === OBSERVATION ? record.poliklinik : undefined;

  const sex = sexOf(person?.cinsiyet);
  const bloodGroup = openPerson?.kanGrubuAdi || person?.kanGrubuAdi;
  // Age 64, sex code 2 and no blood group give '64/Kadın/-'. An empty blood group becomes
  // undefined first, because `??` would let it through.
  const personInfo = [hastaGelis?.yas, sex, bloodGroup || undefined].map((part) => part ?? '-').join('/');
  // Here `||` turns empty texts into dashes too: room 204 with an empty bed number ends in
  // '204/-'.
  const roomInfo = [datePart(klinik?.yatisTarihi), klinik?.yatak?.oda?.odaNo, klinik?.yatak?.yatakNo]
    .map((part) => part || '-')
    .join('/');

  // Gives a list of one fact or none, ready to be spread. The condition alone decides, so a
  // caption can show with an undefined value. Values are worked out even for hidden rows, which is
  // why they need `?.` throughout.
  const when = (shown: unknown, ...fact: [caption: string, value: Fact['value']]): Fact[] =>
    shown ? [{ caption: fact[0], value: fact[1] }] : [];

  return {
    person,
    name: person?.adiSoyadi ?? [person?.adi, person?.soyadi].filter(Boolean).join(' '),
    facts: [
      ...when(true, t('ProcessNo'), hastaGelis?.kodu),
      ...when(true, t('Tckn'), person?.tcKimlikNo),
      ...when(inWard || isConsultation, t('PersonInfo'), personInfo),
      ...when(!inWard && !isConsultation, 'Yaş/Cinsiyet/Kan Grubu', personInfo),
      ...when(inWard && !isConsultation, t('RoomInfo'), roomInfo),
    ],
    figures: inWard ? [clinic.figur1, clinic.figur2, clinic.figur3, clinic.figur4] : [],
    more: [
      ...when(
        !isConsultation && (ilkTani || !isOpenPatient),
        t('ClinicAcceptanceDiagnosisCode'),
        [ilkTani?.kodu, ilkTani?.adi].filter(Boolean).join(' '),
      ),
      ...when(
        inWard || isNameless,
        t('Unit'),
        (data && hastaBirimSevk?.birim?.adi) || (klinik?.birimSevk?.birim?.adi ?? hastaBirimSevk?.birim?.adi),
      ),
      ...when(
        inWard,
        t('DoctorName'),
        (data && staffName(hastaBirimSevk?.personel)) ||
          staffName(klinik?.birimSevk?.personel ?? hastaBirimSevk?.personel),
      ),
      ...when(visit, 'Vaka Türü ', hastaGelis?.vakaTuru?.adi),
      ...when(visit, 'Hasta Sınıf ', hastaGelis?.sinif?.adi),
      ...when(visit, 'Hasta Kurum ', hastaGelis?.kurum?.adi),
      ...when(visit && record.birimSevk?.takipNo, 'Takip No: ', record?.birimSevk?.takipNo),
      ...when(
        visit && hasTriage(record.birimSevk?.birim),
        'Acil Geliş Şekli ',
        codeName(arrivalKinds, record?.birimSevk?.hastaGelis?.acilGelisSekli),
      ),
      ...when(
        observation,
        'Müşehede Birim',
        observation?.musahadeBirim?.adi ?? record?.birimSevk?.birim?.adi,
      ),
      ...when(observation, 'Müşahede Tarihi', observation?.musahadeGirisTarihi),
      ...when(
        observation,
        'Müşahede Kalış Süresi',
        stayLength(
          observation?.musahadeGirisTarihi,
          observation?.musahadeCikisTarihi?.trim() || formatDateTime(),
        ),
      ),
      ...when(observation, 'Müşahede Doktor', staffName(observation?.musahadeDoktor)),
      ...when(
        inWard,
        `${t('Companion')}: `,
        isOpenPatient ? open.attendance[0]?.kimlik?.adiSoyadi : undefined,
      ),
      ...when(inWard, `${t('Diet')}: `, klinik?.diyet?.adi),
      ...when(
        isOpenPatient && Number(open.surgeryInfo.postOp),
        `${t('PostOp')}: `,
        `${open.surgeryInfo.postOp} ${t('Day')}`,
      ),
    ],
  };
}
