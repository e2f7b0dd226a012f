/*
 * Builds the lines that are sent to save orders or to check them, out of each entry's order form.
 * The common part is line, medicineLine adds what drugs need, and drugLine, directiveLine and
 * ownMedicineLine finish one kind each, with turu 1, 2 and 4. The shared part is spread first, so
 * a field written after it replaces the shared value. The place comes from useAddedList, which
 * also sends the orders.
 */
import { today } from '@/core/records/dates';
import { readNumber } from '@/core/records/numbers';
import { codeName } from '@/core/records/person';
import { loadedId } from '@/core/service/save';
import { doseUnits } from '../codes';
import type { EquipmentRow } from '../entry/drugChecks';
import type { OwnMedicine } from '../entry/KendiIlaclariListesi';
import { type AddedOrderItem, doseText, lastMoment, type OrderDetail } from '../entry/orderDetail';
import type { Directive } from '../entry/TakipDirektifList';

/** What all orders of one save share. */
export interface OrderPlace {
  referralId: number;
  /**
   * Drugs use it when the caller gives no unit, own medicines pass it through loadedId, and
   * directives don't send it.
   */
  unitId: number | undefined;
  /** 1 polyclinic, 2 clinic. */
  yeri: number;
}

/**
 * A duration goes out as a time on today's date: 00:30 becomes today, a space and 00:30:00, and no
 * duration gives an empty text. The end is the result of lastMoment, while checkLine sends
 * bitisTarihi as it stands.
 */
const line = (detail: OrderDetail, { referralId, yeri }: OrderPlace) => ({
  id: '',
  yeri,
  birimSevk: { id: referralId },
  baslangicTarihi: detail.basTarih,
  bitisTarihi: lastMoment(detail),
  doz: doseText(detail),
  tedaviTuru: detail.tedaviTuru,
  luzumHalinde: detail.luzumHalinde,
  konturVisit: detail.konturVisit,
  sozelOrder: detail.sozelOrder,
  acilOrder: detail.acilOrder,
  uygulamaBaslangicSaati: detail.baslangicSaati ?? '',
  uygulamaSaatAraligi: detail.saatAraligi ?? '',
  uygulamaSuresi: detail.uygulamaVerilisSuresi ? `${today()} ${detail.uygulamaVerilisSuresi}:00` : '',
  geciciKarisimId: '',
  karisimOrder: '',
  eimzaReferans: null,
  eImzaTarihi: null,
});

/** Nurses read the note: no list of theirs shows urgency, serum, over which time a dose runs, or its unit. */
function noteOf(
  { acilOrder, serumCC, uygulamaVerilisSuresi, dozBirimi, aciklama }: OrderDetail,
  /** That of the directive or the patient's medicine itself. */
  ownNote?: string,
): string {
  // A serum amount that is blank or reads as 0 stays out of the note.
  const serum = String(serumCC).trim();
  const isDiluted = serum !== '' && readNumber(serum) !== 0;
  const unit = codeName(doseUnits, dozBirimi);
  // Empty parts are dropped before joining, so no stray commas remain. An urgent order with 100 cc
  // of serum and nothing else gives "Acil, Serum: 100 cc".
  return [
    acilOrder && 'Acil',
    ownNote,
    isDiluted && `Serum: ${serum} cc`,
    uygulamaVerilisSuresi && `Süre: ${uygulamaVerilisSuresi}`,
    unit && `Doz birimi: ${unit}`,
    aciklama,
  ]
    .filter(Boolean)
    .join(', ');
}

/** What orders of drugs have and those of directives don't. */
const medicineLine = (detail: OrderDetail, place: OrderPlace) => ({
  ...line(detail, place),
  durum: 0,
  ilacKullanimSekli: detail.ilacKullanimSekli ?? '',
  birimCarpani: 1,
  dozArtirimi: detail.dozArtirimi,
  raporTakipNo: detail.raporTakipNo,
  damlaMiktari: detail.damlaMiktari ?? 0,
});

/**
 * The reason's id sits on the entry itself, beside detayForm, and is undefined until one is
 * applied.
 */
export type AddedDrug = AddedOrderItem<EquipmentRow> & { dozAsimiNedeni?: number };

/**
 * The default unit steps in only for undefined. Without a reason the key dozAsimiNedeni is left
 * out altogether, not sent with an empty value.
 */
export const drugLine = (drug: AddedDrug, place: OrderPlace, unitId = place.unitId) => ({
  ...medicineLine(drug.detayForm, place),
  aciklama: noteOf(drug.detayForm),
  turu: 1,
  miktar: 1,
  dozBirim: drug.detayForm.dozBirimi,
  depo: { id: drug.depoId },
  stok: { id: drug.stokId },
  birim: { id: unitId },
  ...(drug.dozAsimiNedeni !== undefined && { dozAsimiNedeni: { id: drug.dozAsimiNedeni } }),
});

/**
 * The directive's own durum is sent, where medicines send 0. The entry's id is at the same time
 * the id of the directive that the order refers to.
 */
export const directiveLine = (
  { id, durum, aciklama, detayForm }: AddedOrderItem<Directive>,
  place: OrderPlace,
) => ({
  ...line(detayForm, place),
  aciklama: noteOf(detayForm, aciklama),
  turu: 2,
  durum,
  miktar: '',
  ilacKullanimSekli: '',
  dozBirim: '',
  birimCarpani: '',
  dozArtirimi: 0,
  raporTakipNo: '',
  damlaMiktari: null,
  etkenMaddeAlerjiAciklama: '',
  eorderTakipDirektif: { id },
});

/**
 * The dose increase is read from dozArttırımı and has to stand after the spread, which brings the
 * value of dozArtirimi under the same key.
 */
export const ownMedicineLine = (
  { id, aciklama, detayForm }: AddedOrderItem<OwnMedicine>,
  place: OrderPlace,
) => ({
  ...medicineLine(detayForm, place),
  aciklama: noteOf(detayForm, aciklama),
  turu: 4,
  dozArtirimi: Number(detayForm.dozArttırımı),
  miktar: '',
  dozBirim: '',
  etkenMaddeAlerjiAciklama: '',
  eorderKendiIlaclari: { id },
  birim: { id: loadedId(place.unitId) },
});

/** One new order. */
export type EorderSaveLine = ReturnType<typeof drugLine | typeof directiveLine | typeof ownMedicineLine>;

/** One line of the check that looks at all entries together. */
export const checkLine = ({ basTarih, bitisTarih }: OrderDetail, referralId: number) => ({
  miktar: '' as number | '',
  tarih: '',
  index: 1,
  listeTipi: 8,
  baslangicTarihi: basTarih,
  bitisTarihi: bitisTarih,
  birimSevk: { id: referralId },
});

/** A drug's line also names the drug and its store. */
export type StockInputCheckLine = ReturnType<typeof checkLine> & {
  /**
   * Optional because own medicines send the bare check line, without a drug or store.
   */
  stok?: { id: number };
  depo?: { id?: number };
};
