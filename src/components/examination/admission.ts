/*
 * Turns a polyclinic record into the state of the admission form, and that state back into the
 * change a save sends. Edits in between are narrowed to what the form may hold, and a save is
 * first checked for gaps. Both the check and the change need the record beside the form, because
 * what is allowed and sent depends on what was stored before.
 */
import { formatDateTime, withoutSeconds } from '@/core/records/dates';
import type { Staff, Unit } from '@/core/records/person';
import type { PolyclinicRecord } from '@/core/records/polyclinic';
import { type DayAndTimeValue, dayAndTimeOf, momentText } from './DayAndTime';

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
  urgency: number;
  reason: number;
  vteRisk?: number;
}

export function admissionOf({
  poliklinik,
  birimSevk,
  gunubirlikInfo,
  yatisInfo,
}: PolyclinicRecord): Admission {
  // Stored date, stay, urgency and reason count only for an inpatient; otherwise the form starts
  // with the current time, an empty stay and zeros.
  const inpatient = yatisInfo?.yatis === 1;
  return {
    dayCase: gunubirlikInfo?.gunubirlik === 1,
    inpatient,
    moment: dayAndTimeOf((inpatient && poliklinik?.yatisTarihi) || withoutSeconds(formatDateTime())),
    stay: (inpatient && poliklinik?.yatisSuresi) || '',
    dayCaseUnit: birimSevk?.birim,
    dayCaseDoctor: gunubirlikInfo?.personel?.id ? gunubirlikInfo.personel : birimSevk?.personel,
    unit: yatisInfo?.birim ?? undefined,
    doctor: yatisInfo?.personel?.id ? yatisInfo.personel : undefined,
    urgency: (inpatient && poliklinik?.yatisAciliyeti) || 0,
    reason: (inpatient && poliklinik?.yatisNedeni) || 0,
    vteRisk: poliklinik?.vteRiskDurumu ?? undefined,
  };
}

const LONGEST_STAY = 99;

/**
 * A number above 99 is wiped, not cut: "100" gives '' and "99" stays. Text that doesn't start with
 * a number parses to NaN, which is not greater, so it passes unchanged.
 */
export const typedStay = (text: string) => (Number.parseInt(text, 10) > LONGEST_STAY ? '' : text);

/** A day case that is on the record stays one when the patient is admitted as well. */
export const admitted = (record: PolyclinicRecord, inpatient: boolean): Partial<Admission> =>
  inpatient && record.gunubirlikInfo?.gunubirlik !== 1 ? { inpatient, dayCase: false } : { inpatient };

/** What the organisation asks for with an admission. */
interface AdmissionRules {
  asksReason?: boolean;
  asksStay?: boolean;
}

/** What is missing for a save, one thing at a time. */
export function missingOf(
  { birimSevk }: PolyclinicRecord,
  { inpatient, reason, stay, unit }: Admission,
  { asksReason, asksStay }: AdmissionRules,
): string | undefined {
  if (!inpatient) return undefined;
  if (asksReason && !reason) return 'Lütfen tahmini yatış nedenini giriniz.';
  // Only the empty string counts as missing, so a typed "0" passes, though `admissionOf` turns a
  // stored 0 into ''.
  if (asksStay && stay === '') return 'Lütfen tahmini yatış süresini giriniz.';
  // The unit the patient is already in is refused like no unit at all: with 7 as the id in
  // `birimSevk`, picking 7 brings the message and 8 passes.
  return !unit?.id || unit.id === birimSevk?.birim?.id ? 'Lütfen Yatış verilen birim seçiniz ' : undefined;
}

const idOf = (record: { id?: number } | undefined) => ({ id: record?.id });

/** What a save sends, for `updatePolyclinicRecord`. */
export function admissionChange(record: PolyclinicRecord, admission: Admission) {
  const { dayCase, inpatient, stay, urgency, reason, vteRisk } = admission;
  const { unit, doctor, dayCaseUnit, dayCaseDoctor } = admission;
  const wasDayCase = record.gunubirlikInfo?.gunubirlik === 1;
  const { musahadeGirisTarihi, musahadeCikisTarihi } = record.poliklinik ?? {};
  // The first two moments go back as recorded; `yatisTarihi` comes from the form, and the day case
  // branches below replace it.
  const base = { musahadeGirisTarihi, musahadeCikisTarihi, yatisTarihi: momentText(admission.moment) };
  const gunubirlikInfo = dayCase
    ? { gunubirlik: 1, birim: idOf(dayCaseUnit), personel: idOf(dayCaseDoctor) }
    : { gunubirlik: 0, birim: null, personel: null };
  const transfer = { id: record.poliklinikAcilNakil?.id ?? null };

  // Tested first, since an admission can stand beside a day case. The day case part is sent empty
  // unless the record already had one.
  if (inpatient)
    return {
      poliklinik: {
        ...base,
        yatisSuresi: stay,
        yatisNedeni: reason,
        yatisAciliyeti: urgency,
        vteRiskDurumu: vteRisk,
      },
      gunubirlikInfo: wasDayCase ? gunubirlikInfo : {},
      yatisInfo: { yatis: 1, birim: idOf(unit), personel: idOf(doctor ?? dayCaseDoctor) },
      poliklinikAcilNakil: wasDayCase ? { id: null } : { id: null, ustPoliklinikAcilNakilId: 0 },
    };
  // A day case already on the record keeps its recorded `yatisTarihi`; the form's moment steps in
  // only where there is none.
  if (dayCase && wasDayCase)
    return {
      poliklinik: {
        ...base,
        yatisTarihi: record.poliklinik?.yatisTarihi || base.yatisTarihi,
        yatisSuresi: 0,
        yatisNedeni: 0,
        yatisAciliyeti: urgency,
      },
      gunubirlikInfo,
      yatisInfo: { yatis: 0, birim: { id: null }, personel: { id: null } },
      poliklinikAcilNakil: { id: null },
    };
  // For a new day case, `yatisTarihi: undefined` takes the form's moment out again, which works
  // only because it follows the spread of `base`.
  if (dayCase)
    return {
      poliklinik: { ...base, yatisTarihi: undefined, yatisSuresi: '' },
      gunubirlikInfo,
      yatisInfo: {},
      poliklinikAcilNakil: transfer,
    };
  return {
    poliklinik: { ...base, yatisSuresi: '' },
    gunubirlikInfo,
    yatisInfo: { yatis: 0, birim: null, personel: null },
    poliklinikAcilNakil: transfer,
  };
}
