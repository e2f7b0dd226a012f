import type { UnitReferral } from './patient';
import type { AuditFields, EnumItem } from './person';

/** What every row of a record list carries. A screen that reads more of a kind of record extends its type. */
export interface PatientRecord extends AuditFields {
  id: number;
  tarih?: string;
  birimSevk?: UnitReferral;
}

// Results and requests

/** The laboratory's acceptance of a patient's samples; the results of its tests are loaded by its id. */
export interface LabAcceptanceRow {
  lisKabulId?: number;
  lisKabulTarihi?: string;
  durum?: string;
  /** How far the tubes are, in words. */
  tupDurum?: string;
  testAdet?: number;
  tamamlananTestAdet?: number;
}

export interface RadiologyResultRow {
  risOrderId?: number;
  sftOrderId?: number | null;
  ekgOrderId?: number;
  ekoOrderId?: number;
  accessionNumber?: string;
  risEntegrasyonTipi?: number | string;
  istemTarihi?: string;
  risOrderKodAdi?: string;
  /** 1 when there is an image. */
  pacsGoruntu?: number;
  /** Set on accepted EKG and echocardiography requests. */
  ekgOrderKabul?: unknown;
  ekoOrderKabul?: unknown;
}

export interface PathologyReportRow extends PatientRecord {
  onayTarihi?: string;
  raporTuru?: EnumItem;
}

export interface ConsultationRow {
  id?: number;
  istemSebebi?: string;
  sonucAciklama?: string;
  birimSevk?: UnitReferral & {
    poliklinik?: { kabulTarihi?: string };
    birim?: { bransGrup?: EnumItem };
    /** The referral that asks. */
    ustBirimSevk?: UnitReferral;
  };
}

// Nursing records

export interface Observation extends PatientRecord {
  /** "Hemşire Gözlem" or "Vital Bulgular". */
  tur?: string;
}

export interface CarePlan extends PatientRecord {
  tani?: EnumItem;
}

export interface Pain extends PatientRecord {
  agriSiddeti?: number | string;
}

export interface FallRisk extends PatientRecord {
  olcek?: number;
  /** The scale's name, at which the record's own kind stands as the last word. */
  olcekAdi?: string;
  riskDurumu?: string;
}

export interface Fall extends PatientRecord {
  dusmeTarihi?: string;
  aciklama?: string;
}

export interface Nutrition extends PatientRecord {
  gostergePuani?: number;
  sonuc?: string;
  /** Only children's records carry height and weight. */
  boy?: number | string;
  kilo?: number | string;
}

export interface PressureUlcer extends PatientRecord {
  basiTarihi?: string;
  vucutBolge?: EnumItem;
}

export interface PressureUlcerRisk extends PatientRecord {
  riskTarihi?: string;
  olcekTipi?: number;
  toplamPuan?: number;
}

export interface MouthCare extends PatientRecord {
  olcekDurumu?: number | string;
  agizToplam?: number;
}

export interface Catheter extends PatientRecord {
  takilmaTarihi?: string;
  cikarilmaTarihi?: string;
}

export interface Antibiotic extends PatientRecord {
  stok?: EnumItem;
  baslangicTarihi?: string;
  bitisTarihi?: string;
}

export interface Glucose extends PatientRecord {
  istemTarihi?: string;
  istemAciklama?: string;
}

export interface Education extends PatientRecord {
  hastaEgitimleri?: string;
}

/** A blood product issued to a patient. */
export interface BloodProduct {
  id?: number;
  kanMerkeziTalepDetay?: { kanMerkeziTalep?: { tarihi?: string } };
  kanMerkeziStok?: { kanMerkeziUrun?: EnumItem };
}
