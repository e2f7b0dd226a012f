import type { EnumItem, Staff, Unit } from '@/core/records/person';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { sentBack } from '@/core/service/nulls';
import { type DayAndTimeValue, dayAndTimeOf, momentText, presentMoment } from './DayAndTime';
import { wholeNumber } from './examination';

/** An entry of a list; it counts as chosen when it has a name. */
type Choice = Partial<EnumItem>;

/** What the service is sent for a pick that is empty. */
export const NONE = { id: 0 };

/** Where a polyclinic patient goes on to, as the form holds it. */
export interface Admission {
  dayCase: boolean;
  inpatient: boolean;
  moment: DayAndTimeValue;
  /** Days, as they were typed. */
  stay: string | number;
  dayCaseUnit?: Unit;
  dayCaseDoctor?: Staff;
  unit?: Unit;
  /** While there is none, the day case's counts. */
  doctor?: Staff;
  urgency: Choice;
  reason: Choice;
  /** These two are only shown: the service has no key for them. */
  vteRisk?: Choice;
  bed?: Choice;
}

interface AdmissionLists {
  YatisinAciliyeti?: readonly EnumItem[];
  YatisNedeni?: readonly EnumItem[];
  doctors?: readonly Staff[];
}

/** A code that its list doesn't have is dropped; without the list it goes back as it came. */
const entryOf = (list: readonly EnumItem[] = [], id?: number): Choice =>
  list.length > 0 ? (list.find((entry) => entry.id === id) ?? {}) : { id: id };

/** What the form starts with. */
export function admissionOf(
  { poliklinik, birimSevk, gunubirlikInfo, yatisInfo }: PolyclinicRecordEnvelope,
  { YatisinAciliyeti, YatisNedeni, doctors }: AdmissionLists = {},
): Admission {
  const inpatient = yatisInfo?.yatis === 1;
  const decided = inpatient && poliklinik?.yatisTarihi?.trim();
  const stored = yatisInfo?.personel;
  const doctor = stored?.id ? (doctors?.find(({ id }) => id === stored.id) ?? stored) : undefined;
  const dayCaseDoctor = gunubirlikInfo?.personel?.id ? gunubirlikInfo.personel : birimSevk?.personel;
  const dayCaseUnit = gunubirlikInfo?.birim;
  const isElsewhere = dayCaseUnit?.id && dayCaseUnit.id !== birimSevk?.birim?.id;
  return {
    dayCase: gunubirlikInfo?.gunubirlik === 1,
    inpatient,
    moment: decided ? dayAndTimeOf(decided) : presentMoment(),
    stay: inpatient ? wholeNumber(poliklinik?.yatisSuresi) : '',
    dayCaseUnit: isElsewhere ? dayCaseUnit : birimSevk?.birim,
    dayCaseDoctor: (inpatient && doctor) || dayCaseDoctor,
    unit: yatisInfo?.birim,
    doctor,
    urgency: inpatient ? entryOf(YatisinAciliyeti, poliklinik?.yatisAciliyeti) : NONE,
    reason: inpatient ? entryOf(YatisNedeni, poliklinik?.yatisNedeni) : NONE,
  };
}

const LONGEST_STAY = 99;

export const typedStay = (text: string) => (Number.parseInt(text, 10) > LONGEST_STAY ? '' : text);

/**
 * A day case that is on the record stays one when the patient is admitted as well. The time is that of the decision, unless
 * the record has one.
 */
export function admitted(record: PolyclinicRecordEnvelope, inpatient: boolean): Partial<Admission> {
  const { dayCase, moment, dayCaseUnit, ...was } = admissionOf(record);
  if (inpatient) return { inpatient, moment, dayCaseUnit, ...(!dayCase && { dayCase }) };
  // With an admission, the day case has gone to its ward.
  const isOfWard = was.inpatient && was.unit?.id === dayCaseUnit?.id;
  return { inpatient, dayCaseUnit: isOfWard ? record.birimSevk?.birim : dayCaseUnit };
}

const isAnother = (one: Admission, before: Admission) =>
  one.inpatient && (!before.inpatient || one.unit?.id !== before.unit?.id);

/**
 * Whether a colleague has admitted the patient since the record was as `before`, and the user, who has `agreed` to it, decides
 * `now`, too.
 */
export const isDecidedTwice = (
  newest: Admission,
  before: Admission,
  now: Admission,
  agreed?: Partial<Admission>,
) =>
  isAnother(newest, before) && (isAnother(now, { ...before, ...agreed }) || (now.dayCase && !before.dayCase));

/** What the organisation asks for with an admission. */
interface AdmissionRules {
  asksReason?: boolean;
  asksStay?: boolean;
  /** A consultation wants the reason of every decision, and no unit. */
  ofConsultation?: boolean;
}

/** What is missing for a save, one thing at a time. */
export function missingOf(
  { birimSevk }: PolyclinicRecordEnvelope,
  { inpatient, reason, stay, moment, unit }: Admission,
  { asksReason, asksStay, ofConsultation }: AdmissionRules,
): string | undefined {
  if (asksReason && (inpatient || ofConsultation) && !reason.adi)
    return 'Lütfen tahmini yatış nedenini giriniz.';
  if (inpatient && (stay === '' ? asksStay : !/^\d+$/.test(String(stay))))
    return 'Lütfen tahmini yatış süresini giriniz.';
  if (!moment.day || !moment.time)
    return 'Yatış İşlemin de Tarih veya Saat bilgisi boş olamaz, Lütfen Yatış Tarih / Saat bilgisini Kontrol Ediniz..!';
  if (!inpatient || ofConsultation) return undefined;
  return !unit?.id || unit.id === birimSevk?.birim?.id ? 'Lütfen Yatış verilen birim seçiniz ' : undefined;
}

const idOf = (record: { id?: number } | undefined) => ({ id: record?.id });

/** What a save sends, for `updatePolyclinicRecord`. */
export function admissionChange(record: PolyclinicRecordEnvelope, admission: Admission) {
  const { dayCase, inpatient, stay, urgency, reason } = admission;
  const { unit, doctor, dayCaseUnit, dayCaseDoctor } = admission;
  const wasDayCase = record.gunubirlikInfo?.gunubirlik === 1;
  const base = {
    ...sentBack(record.poliklinik, 'musahadeGirisTarihi', 'musahadeCikisTarihi'),
    yatisTarihi: momentText(admission.moment),
  };
  const gunubirlikInfo = { gunubirlik: 1, birim: idOf(dayCaseUnit), personel: idOf(dayCaseDoctor) };
  const transfer = { id: record.poliklinikAcilNakil?.id ?? null };

  if (inpatient)
    return {
      poliklinik: {
        ...base,
        yatisSuresi: stay,
        yatisNedeni: reason.id,
        yatisAciliyeti: urgency.id,
      },
      gunubirlikInfo: wasDayCase ? gunubirlikInfo : {},
      yatisInfo: { yatis: 1, birim: idOf(unit), personel: idOf(doctor ?? dayCaseDoctor) },
      poliklinikAcilNakil: wasDayCase ? { id: null } : { id: null, ustPoliklinikAcilNakilId: 0 },
    };
  // Where an admission is on the record, the day case takes its place.
  if (dayCase && (wasDayCase || record.yatisInfo?.yatis === 1))
    return {
      poliklinik: {
        ...base,
        yatisTarihi: record.poliklinik?.yatisTarihi || base.yatisTarihi,
        yatisSuresi: 0,
        yatisNedeni: 0,
        yatisAciliyeti: urgency.id,
      },
      gunubirlikInfo,
      yatisInfo: { yatis: 0, birim: { id: null }, personel: { id: null } },
      poliklinikAcilNakil: { id: null },
    };
  if (dayCase)
    return {
      poliklinik: { ...base, yatisTarihi: undefined, yatisSuresi: '' },
      gunubirlikInfo,
      yatisInfo: {},
      poliklinikAcilNakil: transfer,
    };
  return {
    poliklinik: { ...base, yatisSuresi: '' },
    gunubirlikInfo: { gunubirlik: 0, birim: null, personel: null },
    yatisInfo: { yatis: 0, birim: null, personel: null },
    poliklinikAcilNakil: transfer,
  };
}
