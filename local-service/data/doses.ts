import { dateOf, momentText } from '../engine/clock';
import type { Account, Referral } from '../hospital';

export type Drug = { id: number; adi: string; barkodNo: string; zorunluKarekod: 0 | 1; turu: number };

/** An order as far as its doses follow from it. */
export type Order = {
  id: number;
  turu: number;
  durum: number;
  orderOnayDurum?: number;
  doz: string;
  miktar: number | '';
  aciklama: string;
  stok?: Drug;
  eorderKendiIlaclari?: { id: number; adi: string; barkodNo: string };
  birimSevk: Referral;
  baslangicTarihi: string;
  bitisTarihi: string;
  ilacKullanimSekli: number;
  uygulamaBaslangicSaati?: string;
  /** "HH:mm" */
  uygulamaSaatAraligi?: string;
};

/** Each holds its order itself: a stopped order is stopped at the bedside. */
export type Dose = {
  id: number;
  tarih: string;
  etar: string;
  planlananUygulamaSaati: string;
  uygulamaSaati: string | null;
  uygulamaDurumu: number;
  orderGrupNo: number;
  ertelemeNotu: string | null;
  stok: Drug | null;
  eorderPlan: { eorder: Order };
  uygulayanKullanici: Account | null;
  hemsireDogrulamaEkul: Account | null;
  hemsireDogrulamaEtar: string | null;
};

const HOUR = 3_600_000;

/** Bags are numbered within a patient's stay: today's 1 until noon and 2 after it, tomorrow's 3, yesterday's 9. */
const bagOf = (moment: Date, now: Date) => {
  const days = new Date(moment).setHours(0, 0, 0, 0) - new Date(now).setHours(0, 0, 0, 0);
  if (days !== 0) return days < 0 ? 9 : 3;
  return moment.getHours() < 13 ? 1 : 2;
};

/** What is planned of an order for a moment. Nobody has given it yet. */
export const plannedDose = (eorder: Order, tarih: string, now: Date): Omit<Dose, 'id'> => ({
  stok: eorder.stok ?? null,
  eorderPlan: { eorder },
  etar: eorder.baslangicTarihi,
  tarih,
  planlananUygulamaSaati: tarih,
  orderGrupNo: bagOf(dateOf(tarih), now),
  uygulamaDurumu: 2,
  uygulamaSaati: null,
  uygulayanKullanici: null,
  hemsireDogrulamaEkul: null,
  hemsireDogrulamaEtar: null,
  ertelemeNotu: null,
});

/** The doses of an order that has just been entered: evenly over the day from its first hour on, until its end. */
export function dosesOf(order: Order, now: Date): Omit<Dose, 'id'>[] {
  const { stok, eorderKendiIlaclari, doz, baslangicTarihi, bitisTarihi } = order;
  if (stok?.turu !== 1 && !eorderKendiIlaclari) return [];
  const { uygulamaBaslangicSaati: first, uygulamaSaatAraligi: interval } = order;
  const [hours = 0, minutes = 0] = (interval || '').split(':').map(Number);
  const step = (hours + minutes / 60 || 24 / (Number.parseInt(doz, 10) || 1)) * HOUR;
  const from = dateOf(baslangicTarihi).getTime();
  const until = dateOf(bitisTarihi).getTime();
  const doses = [];
  let moment = first ? dateOf(`${baslangicTarihi.slice(0, 10)} ${first}:00`).getTime() : from;
  for (; moment <= until; moment += step)
    if (moment >= from) doses.push(plannedDose(order, momentText(new Date(moment)), now));
  return doses;
}
