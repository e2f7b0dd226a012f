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
    atnProtokol?: string | number | null;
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

/** The examination itself; it has an id from the acceptance on. */
export interface Examination {
  id?: number | null;
  kabulTarihi?: string | null;
  muayeneBitisTarihi?: string | null;
  asistan?: Staff | null;
  alkol?: string | null;
  boy?: number | string | null;
  kilo?: number | string | null;
  muayeneGecBaslamaNeden?: number | null;
  yatisTarihi?: string | null;
  yatisSuresi?: number | string | null;
  yatisNedeni?: number | null;
  yatisAciliyeti?: number | null;
  musahadeyeAlindi?: number | null;
  musahadeGirisTarihi?: string | null;
  musahadeCikisTarihi?: string | null;
  musahadeBirim?: Unit | null;
  musahadeDoktor?: Staff | null;
  musahadeYatak?: ObservationBed | null;
  musahadeEdenKullanici?: { id?: number; kullaniciAdi?: string } | null;
  musahadeSebebi?: number | null;
  musadeAlinmaSebeb?: string | null;
  musahadeUzunKalisSebebi?: string | null;
  acilSevk?: number | null;
  acilSevkSebebi?: string | null;
  /** The form that wrote the record last. */
  zuvikForm?: string | number | null;
}

interface Placement {
  birim?: Unit | null;
  personel?: Staff | null;
}

/** The record of one referral to a polyclinic or to the emergency unit, as the service sends it. */
export interface PolyclinicRecordEnvelope {
  poliklinik?: Examination;
  birimSevk?: PolyclinicReferral;
  hastaTaniInfoList?: { hastaTani?: PatientDiagnosis }[] | null;
  /** A code of `TriageTypeEnum`. */
  triaj?: number | string | null;
  zorHavayolu?: number | null;
  gunubirlikInfo?: (Placement & { gunubirlik?: number | null }) | null;
  yatisInfo?: (Placement & { yatis?: number | null }) | null;
  konsultasyon?: object | null;
  poliklinikCozger?: object | null;
  yenidoganGozMuayene?: object | null;
  poliklinikAcilNakil?: { id?: number | null } | null;
  varsayilanDoktorId?: number | null;
}

/** The row of the polyclinic or consultation list that the record was opened from. */
export interface PolyclinicRow {
  id?: number;
  /** The acceptance as it was when the list was loaded. */
  kabul?: number | string;
  /** How long the patient has been under observation. */
  musahadeKalisSuresi?: string;
}

const EMERGENCY_SPECIALITIES = ['4400', '1596'];

export const isEmergencyUnit = (unit: Unit | undefined) =>
  EMERGENCY_SPECIALITIES.includes(String(unit?.uzmanlikKodu));

/** Units whose patients are triaged. */
const TRIAGE_GROUPS = [1, 9, 23];

export const hasTriage = (unit: PolyclinicReferral['birim']) => TRIAGE_GROUPS.includes(Number(unit?.grubu));
