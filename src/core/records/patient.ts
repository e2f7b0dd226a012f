import type { AuditFields, EnumItem, Identity, Staff, Unit } from './person';

export interface Admission {
  id?: number;
  kodu?: number | string;
  yas?: string | number;
  muracaatTarihi?: string;
  /** A note for whoever sees the patient. */
  aciklama?: string;
  vakaTuru?: EnumItem;
  hastaTuru?: EnumItem;
  sinif?: EnumItem;
  kurum?: EnumItem;
  hasta?: { id?: number; kodu?: number | string; kimlik?: Identity };
}

/** The six notes of a physician on one referral. */
export interface DoctorNotes extends AuditFields {
  id?: number;
  sikayet?: string;
  hikaye?: string;
  ozgecmis?: string;
  soygecmis?: string;
  fizikiMuayene?: string;
  kararTedavi?: string;
}

/** A patient's stay in one unit: what most records are tied to. */
export interface UnitReferral {
  id?: number;
  sevkTarihi?: string;
  birim?: Unit;
  personel?: Staff;
  hastaGelis?: Admission;
  birimSevkDoktorNotlar?: DoctorNotes;
}

/** A baby's age may come in days, weeks or months. */
const NO_YEAR_YET = /^\s*\d+\s*(gün|hafta|ay)/i;

/** Leading digits of the age, which comes as a number or as a text; NaN makes every comparison false. */
export function yearsOf(admission: Admission | undefined): number {
  const age = String(admission?.yas);
  return NO_YEAR_YET.test(age) ? 0 : Number.parseInt(age, 10);
}

/** The patient panel: who the open patient is. */
export interface PatientPanel {
  hastaGelis?: Admission;
  hastaBirimSevk?: UnitReferral;
  hastaUyari?: { id?: number; uyariMesaji?: string }[] | null;
}

export interface Inpatient {
  id?: number;
  yatisTarihi?: string;
  cikisTarihi?: string;
  kontrolTarihi?: string;
  yatak?: { id?: number; yatakNo?: string; oda?: { id?: number; odaNo?: string } };
  diyet?: EnumItem;
  diyetOzellik?: number | string;
  sabahDiyetMenu?: EnumItem | null;
  ogleDiyetMenu?: EnumItem | null;
  aksamDiyetMenu?: EnumItem | null;
  ara1DiyetMenu?: EnumItem | null;
  ara2DiyetMenu?: EnumItem | null;
  ara3DiyetMenu?: EnumItem | null;
  klinikKabul?: { id?: number };
  birimSevk?: UnitReferral;
}

/** What a physician notes during a stay. */
interface StayNote {
  id: number;
  tarih?: string;
  personel?: Staff;
}

export interface VisitNote extends StayNote {
  /** HTML. */
  vizitNotu?: string;
}

/** The three conditions are 1 where the patient has them. */
export interface MonitoringNote extends StayNote {
  klinikIzlem?: string;
  ventilasyonDurumu?: number;
  septikSok?: number;
  sepsisDurumu?: number;
}

export interface PatientDiagnosis {
  id?: number;
  taniTipi?: number;
  tani?: EnumItem & { kodu?: string };
}

/** The in-patient record of the open referral. */
export interface ClinicRecord {
  klinik?: Inpatient;
  ilkTani?: { kodu?: string; adi?: string };
  figur1?: unknown;
  figur2?: unknown;
  figur3?: unknown;
  figur4?: unknown;
  hastaTaniInfoList?: { hastaTani?: PatientDiagnosis }[];
  klinikVizitList?: VisitNote[];
  klinikIzlemList?: MonitoringNote[];
}

export interface Companion {
  id?: number;
  kimlik?: Identity;
}
