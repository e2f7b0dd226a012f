import type { AuditFields, EnumItem, Identity, Staff, Unit } from './person';

export interface Admission {
  id?: number;
  kodu?: number | string;
  yas?: string;
  muracaatTarihi?: string;
  vakaTuru?: EnumItem;
  hastaTuru?: EnumItem;
  sinif?: EnumItem;
  kurum?: EnumItem;
  hasta?: { id?: number; kodu?: number | string; kimlik?: Identity };
}

/** A patient's stay in one unit: what most records are tied to. */
export interface UnitReferral {
  id?: number;
  sevkTarihi?: string;
  birim?: Unit;
  personel?: Staff;
  hastaGelis?: Admission;
  birimSevkDoktorNotlar?: AuditFields & { id?: number };
}

/** The patient panel: who the open patient is. */
export interface PatientPanel {
  hastaGelis?: Admission;
  hastaBirimSevk?: UnitReferral;
  hastaUyari?: { id?: number; uyariMesaji?: string }[];
}

export interface Inpatient {
  id?: number;
  yatisTarihi?: string;
  cikisTarihi?: string;
  yatak?: { id?: number; yatakNo?: string; oda?: { id?: number; odaNo?: string } };
  diyet?: EnumItem;
  diyetOzellik?: EnumItem;
  birimSevk?: UnitReferral;
}

/** The in-patient record of the open referral. */
export interface ClinicRecord {
  klinik?: Inpatient;
  ilkTani?: { kodu?: string; adi?: string };
  figur1?: unknown;
  figur2?: unknown;
  figur3?: unknown;
  figur4?: unknown;
}

export interface Companion {
  id?: number;
  kimlik?: Identity;
}
