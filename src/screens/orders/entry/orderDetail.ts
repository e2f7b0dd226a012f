import { datePart, formatDateTime, parseDate, today } from '@/core/records/dates';
import { readNumber, thousandsFlaw, withPoint, writtenDose } from '@/core/records/numbers';
import { codeName, type EnumItem } from '@/core/records/person';

/** How something is ordered. Moments are "DD.MM.YYYY HH:mm:ss", times of day "HH:mm", marks 0 or 1. */
export type OrderDetail = {
  basTarih: string;
  bitisTarih: string;
  /** The end that the user has picked; without one the order ends on the day on which it starts. */
  pickedEnd?: string;
  aciklama: string;
  baslangicSaati: string | null;
  saatAraligi: string | null;
  /** As typed; the period, where a drug is ordered in partial doses. */
  doz1: string | number;
  doz2: string;
  dozBirimi: number | '';
  tedaviTuru: number | null;
  /** As typed, or a time; a time once the row has been added. */
  uygulamaVerilisSuresi: string | null;
  /** What the typed duration counts: an entry of the code list "SaatDakika". */
  uygulamaVerilisSuresiVeri: number;
  ilacKullanimSekli: number | null;
  serumCC: string | number;
  damlaMiktari: number | null;
  raporTakipNo: string;
  luzumHalinde: number;
  sozelOrder: number;
  acilOrder: number;
  konturVisit: number;
  dozArtirimi: number;
  /** The dose increase of an own medicine; its sheet keeps it apart from that of a drug. */
  dozArttırımı: boolean | number;
};

export type AddedOrderItem<Row> = Row & { detayForm: OrderDetail };

/** From the present time of the given day on. */
export function startDetail(day = today()): OrderDetail {
  const start = `${day}${formatDateTime().slice(10)}`;
  return {
    basTarih: start,
    bitisTarih: start,
    aciklama: '',
    baslangicSaati: null,
    saatAraligi: null,
    doz1: '',
    doz2: '',
    dozBirimi: '',
    tedaviTuru: null,
    uygulamaVerilisSuresi: null,
    uygulamaVerilisSuresiVeri: 1,
    ilacKullanimSekli: null,
    serumCC: 0,
    damlaMiktari: null,
    raporTakipNo: '',
    luzumHalinde: 0,
    sozelOrder: 0,
    acilOrder: 0,
    konturVisit: 0,
    dozArtirimi: 0,
    dozArttırımı: false,
  };
}

/** The end never lies before the start: an order without a day would never be given. */
export function changed(detail: OrderDetail, patch: Partial<OrderDetail>): OrderDetail {
  const { basTarih = detail.basTarih, bitisTarih: pickedEnd = detail.pickedEnd } = patch;
  const isAfter = Number(parseDate(pickedEnd)) >= Number(parseDate(basTarih));
  return { ...detail, ...patch, pickedEnd, bitisTarih: pickedEnd && isAfter ? pickedEnd : basTarih };
}

/** Orders run to the end of their last day. */
export const lastMoment = ({ bitisTarih }: OrderDetail) => `${datePart(bitisTarih)} 23:59:59`;

/** An order that has ended before it is sent would never be given. */
export const isOver = (detail: OrderDetail) => Number(parseDate(lastMoment(detail))) < Date.now();

/** An order, listed or to be sent, as far as its doses follow from it. */
interface DosePlan {
  doz?: string;
  baslangicTarihi?: string;
  bitisTarihi?: string;
  uygulamaBaslangicSaati?: string | null;
  uygulamaSaatAraligi?: string | null;
}

const HOUR = 3_600_000;

/** Whether the picked hour, or one that follows from it, comes before the order ends. Without one the order starts at once. */
export function hasDose({ doz, baslangicTarihi, bitisTarihi, ...picked }: DosePlan): boolean {
  if (!picked.uygulamaBaslangicSaati) return true;
  const [hours = 0, minutes = 0] = (picked.uygulamaSaatAraligi || '').split(':').map(Number);
  const interval = (hours + minutes / 60 || 24 / (Number.parseInt(doz ?? '', 10) || 1)) * HOUR;
  // An order for a later day starts at the time of its entry, which says nothing about its hours.
  const from = Math.min(Number(parseDate(baslangicTarihi)), Date.now());
  const first = Number(parseDate(`${datePart(baslangicTarihi)} ${picked.uygulamaBaslangicSaati}`));
  const next = first + Math.max(0, Math.ceil((from - first) / interval)) * interval;
  return !(next > Number(parseDate(bitisTarihi)));
}

const filled = (value: string | number) => String(value).trim() !== '';
/** "0," is none: more was to follow. */
const isAmount = (value: string | number) => {
  const amount = readNumber(value);
  return typeof amount === 'number' && amount >= 0 && !/[.,]\s*$/.test(String(value));
};

/** The amount of a partial dose has no more characters. A field that cut the rest off would make 12 of 125. */
const PARTIAL_DOSE_LENGTH = 2;

/** What keeps the dose from being ordered. */
export function doseProblem({ doz1, doz2 }: OrderDetail, isPartial = false): string | undefined {
  if (!filled(doz1) || !filled(doz2)) return 'Doz alanı boş olamaz.';
  if (!isAmount(doz1) || !isAmount(doz2)) return 'Doz alanı sayı olmalıdır.';
  if (isPartial && doz2.trim().length > PARTIAL_DOSE_LENGTH)
    return `Doz alanı en fazla ${PARTIAL_DOSE_LENGTH} karakter olabilir.`;
  return thousandsFlaw(doz1) ?? thousandsFlaw(doz2);
}

/** "2x0.5", each part as it was typed but with a point; empty without a first part. */
export const doseText = ({ doz1, doz2 }: OrderDetail): string =>
  filled(doz1) ? `${withPoint(doz1)}x${withPoint(doz2)}` : '';

/** The same for the screen, with a comma. Older orders carry a third part that isn't part of the dose. */
export const shownDose = (dose = ''): string => writtenDose(dose.split('x').slice(0, 2).join('x'));

/**
 * How long a dose runs, as a time "H:mm": picked as one, or typed as a number of what `types` names. Nothing typed is
 * null; `undefined` is no number.
 */
export function durationTime(detail: OrderDetail, types: readonly EnumItem[]): string | null | undefined {
  const { uygulamaVerilisSuresi: duration, uygulamaVerilisSuresiVeri: type } = detail;
  if (duration && /^\d\d?:[0-5]\d$/.test(duration)) return duration;
  const amount = readNumber(duration);
  if (typeof amount !== 'number') return amount;
  if (amount < 0) return undefined;
  const countsMinutes = codeName(types, type).toLocaleLowerCase('tr').includes('dakika');
  const minutes = Math.round(countsMinutes ? amount : amount * 60);
  return `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}
