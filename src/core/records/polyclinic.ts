import { parseDate, timePart } from './dates';
import type { Admission, PatientDiagnosis, UnitReferral } from './patient';
import type { Staff, Unit } from './person';

interface PolyclinicReferral extends Omit<UnitReferral, 'birim' | 'hastaGelis'> {
  /** 1 once the polyclinic has accepted the patient. */
  kabul?: number;
  kabulTarihi?: string;
  takipNo?: string;
  birim?: Unit & { grubu?: number; bransGrup?: { id?: number } };
  hastaGelis?: Admission & {
    kabulSekli?: number;
    /** The ambulance service's number for the case. */
    atnProtokol?: string | number;
    acilGelisSekli?: number;
  };
}

/** Lists name the room itself, records hold it whole. */
export interface ObservationBed {
  id?: number;
  yatakNo?: string;
  odaNo?: string;
  oda?: { odaNo?: string };
  birimAdi?: string;
}

/** The id of every record in an observation unit: it names no single patient. */
export const OBSERVATION = -1;

/** The examination itself; it has an id from the acceptance on. */
export interface Examination {
  id?: number;
  kabulTarihi?: string;
  muayeneBitisTarihi?: string;
  asistan?: Staff;
  alkol?: string;
  boy?: number | string;
  kilo?: number | string;
  muayeneGecBaslamaNeden?: number;
  yatisTarihi?: string;
  yatisSuresi?: number | string;
  yatisNedeni?: number;
  yatisAciliyeti?: number;
  musahadeyeAlindi?: number;
  musahadeGirisTarihi?: string;
  musahadeCikisTarihi?: string;
  musahadeBirim?: Unit;
  musahadeDoktor?: Staff;
  musahadeYatak?: ObservationBed;
  musahadeEdenKullanici?: { id?: number; kullaniciAdi?: string };
  musahadeSebebi?: number;
  musadeAlinmaSebeb?: string;
  musahadeUzunKalisSebebi?: string;
  acilSevk?: number;
  acilSevkSebebi?: string;
  /** The form that wrote the record last. */
  zuvikForm?: string | number;
}

interface Placement {
  birim?: Unit;
  personel?: Staff;
}

/** The record of one referral to a polyclinic or to the emergency unit, as the service sends it. */
export interface PolyclinicRecordEnvelope {
  poliklinik?: Examination;
  birimSevk?: PolyclinicReferral;
  hastaTaniInfoList?: { hastaTani?: PatientDiagnosis }[];
  /** A code of `TriageTypeEnum`. */
  triaj?: number | string;
  zorHavayolu?: number;
  gunubirlikInfo?: Placement & { gunubirlik?: number };
  yatisInfo?: Placement & { yatis?: number };
  konsultasyon?: object;
  poliklinikCozger?: object;
  yenidoganGozMuayene?: object;
  poliklinikAcilNakil?: { id?: number };
  varsayilanDoktorId?: number;
}

/** The row of the polyclinic or consultation list that the record was opened from. */
export interface PolyclinicRow {
  id?: number;
  /** The acceptance as it was when the list was loaded. */
  kabul?: number | string;
  /** How long the patient has been under observation. */
  musahadeKalisSuresi?: string;
}

/** How long an observation lasted, as the service's lists write it. */
export function stayLength(entry: string | undefined, exit: string): string {
  const [from, until] = [entry, exit].map((moment) => timePart(moment) && parseDate(moment));
  if (!from || !until || until < from) return '';
  const minutes = Math.floor((until.getTime() - from.getTime()) / 60_000);
  return `${Math.floor(minutes / 60)} saat ${minutes % 60} dakika`;
}

const EMERGENCY_SPECIALITIES = ['4400', '1596'];

export const isEmergencyUnit = (unit: Unit | undefined) =>
  EMERGENCY_SPECIALITIES.includes(String(unit?.uzmanlikKodu));

/** Units whose patients are triaged. */
const TRIAGE_GROUPS = [1, 9, 23];

export const hasTriage = (unit: PolyclinicReferral['birim']) => TRIAGE_GROUPS.includes(Number(unit?.grubu));
