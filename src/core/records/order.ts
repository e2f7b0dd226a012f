import type { UnitReferral } from './patient';
import type { AuditFields, Unit } from './person';

/** A related record that a kind of order may lack: it is then absent or empty. */
export interface Related {
  id?: number;
  adi?: string;
}

/** An electronic order. Codes can also arrive as "" where nothing was chosen. */
export interface Order extends AuditFields {
  id: number;
  /** 1 drug or consumable, 2 follow-up directive, 3 service, 4 the patient's own medicine, 5 breast milk. */
  turu?: number;
  /** 0 entered, 1 planned, 2 stopped. */
  durum?: number;
  orderOnayDurum?: number;
  /** 1 polyclinic, 2 clinic, 3 before admission. */
  yeri?: number;
  stok?: Related & { turu?: number; ilacAntibiyotikTuru?: number };
  stokAdi?: string;
  depo?: Related;
  birim?: Unit;
  eorderTakipDirektif?: Related & { takipDirektifForm?: number };
  eorderKendiIlaclari?: Related;
  hizmetMakro?: Related;
  /** Two numbers joined by "x". */
  doz?: string;
  miktar?: number | string;
  ilacKullanimSekli?: number | '';
  tedaviTuru?: number | '';
  baslangicTarihi?: string;
  bitisTarihi?: string;
  /** Hour of the first dose, and hours between doses, "HH:mm". */
  uygulamaBaslangicSaati?: string;
  uygulamaSaatAraligi?: string;
  luzumHalinde?: number;
  sozelOrder?: number;
  acilOrder?: number;
  konturVisit?: number;
  karisimOrder?: number | '';
  /** Written with one t in a new order. */
  dozArttirimi?: number;
  damlaMiktari?: number | '';
  ehuOnay?: number;
  ehuAciklama?: number;
  aciklama?: string;
  redAciklama?: string;
  birimSevk?: UnitReferral;
  /** Doses of a running order that nobody has given or asked for yet. */
  uygulamaYapilmamisTedaviSayisi?: number;
  orderIstemiYapilmamisTedaviSayisi?: number;
}

/** What was ordered. */
export const orderName = ({ eorderTakipDirektif, stok, eorderKendiIlaclari, stokAdi }: Order): string =>
  eorderTakipDirektif?.adi || stok?.adi || eorderKendiIlaclari?.adi || stokAdi || '';
