import type { UnitReferral } from './patient';
import type { AuditFields, Unit } from './person';

/** A related record that a kind of order may lack: it is then absent, null or empty. */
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
  stok?: (Related & { turu?: number; ilacAntibiyotikTuru?: number }) | null;
  stokAdi?: string | null;
  depo?: Related | null;
  birim?: Unit | null;
  eorderTakipDirektif?: (Related & { takipDirektifForm?: number }) | null;
  eorderKendiIlaclari?: Related | null;
  hizmetMakro?: Related | null;
  /** Two numbers joined by "x". */
  doz?: string | null;
  miktar?: number | string | null;
  ilacKullanimSekli?: number | '' | null;
  tedaviTuru?: number | '' | null;
  baslangicTarihi?: string | null;
  bitisTarihi?: string | null;
  luzumHalinde?: number | null;
  sozelOrder?: number | null;
  acilOrder?: number | null;
  konturVisit?: number | null;
  karisimOrder?: number | '' | null;
  /** Written with one t in a new order. */
  dozArttirimi?: number | null;
  damlaMiktari?: number | '' | null;
  ehuOnay?: number | null;
  ehuAciklama?: number | null;
  aciklama?: string | null;
  redAciklama?: string | null;
  birimSevk?: UnitReferral;
  /** Doses of a running order that nobody has given or asked for yet. */
  uygulamaYapilmamisTedaviSayisi?: number | null;
  orderIstemiYapilmamisTedaviSayisi?: number | null;
}

/** What was ordered. */
export const orderName = ({ eorderTakipDirektif, stok, eorderKendiIlaclari, stokAdi }: Order): string =>
  eorderTakipDirektif?.adi || stok?.adi || eorderKendiIlaclari?.adi || stokAdi || '';
