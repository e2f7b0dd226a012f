import { datePart, parseDate, withoutSeconds } from '@/core/records/dates';
import { type Order, orderName } from '@/core/records/order';
import { codeName, userName } from '@/core/records/person';
import {
  EOrderDurum,
  EOrderTuru,
  EOrderYeri,
  STOPPED,
  StokIlacKullanimSekli,
  StokOrderDurum,
  TEDAVI_TURU_ENUM,
} from '../codes';
import { shownDose } from '../entry/orderDetail';
import type { Line } from '../OrderCard';

type Code = number | string | undefined;

const filled = (text: string | undefined) => text || undefined;
/** A code outside its table shows an empty value; an order without the code has no such line. */
const named = (list: Parameters<typeof codeName>[0], code: Code) =>
  typeof code === 'number' ? codeName(list, code) : undefined;
const when = (code: Code, text: string) => (typeof code === 'number' && code !== 0 ? text : undefined);
const yesNo = (code: Code) => (typeof code === 'number' ? (code === 0 ? 'Hayır' : 'Evet') : undefined);

/** Only an approval is a yes: the other codes are refusals and withdrawals. */
const specialistsAnswer = (code: Code) =>
  when(code, code === 1 ? 'Evet' : (named(StokOrderDurum, code) ?? ''));

const dose = (doz: string | undefined) => filled(shownDose(doz));

/** The picked hour of the first dose stands beside it; an order without one begins at once. */
export const startOf = ({ baslangicTarihi = '', uygulamaBaslangicSaati }: Order) =>
  (uygulamaBaslangicSaati ? datePart : withoutSeconds)(baslangicTarihi);

/** Words for one order in a question: a drug can stand there twice, in two doses or at two hours. */
export const orderInWords = (order: Order): string => {
  const plan = [dose(order.doz), order.uygulamaBaslangicSaati, when(order.luzumHalinde, 'lüzum halinde')]
    .filter(Boolean)
    .join(', ');
  return (orderName(order) || '-') + (plan && ` (${plan})`);
};

export const orderTitle = (order: Order) => ['Tedavi Adı: ', orderName(order)] as const;

const APPROVED = 1;

/** What sets an order apart from those that run. Nobody opens every row at each bed. */
const standing = ({ durum, orderOnayDurum }: Order): Line =>
  durum === STOPPED
    ? ['Durum: ', named(EOrderDurum, durum)]
    : ['Onay Durumu: ', orderOnayDurum === APPROVED ? null : filled(named(StokOrderDurum, orderOnayDurum))];

const hasRunOut = ({ durum, bitisTarihi }: Order) =>
  durum !== STOPPED && Number(parseDate(bitisTarihi)) < Date.now();

export const headLines = (order: Order): Line[] => [
  standing(order),
  ['Bit. Tar.: ', hasRunOut(order) ? order.bitisTarihi : null],
  ['Stok Adı: ', order.stokAdi ?? ''],
  ['Doz: ', dose(order.doz) ?? ''],
  ['Baş. Tar.: ', filled(startOf(order))],
  ['Başlangıç Saati: ', filled(order.uygulamaBaslangicSaati)],
  ['Saat Aralığı: ', filled(order.uygulamaSaatAraligi)],
  ['Lüzum Halinde: ', when(order.luzumHalinde, 'Evet')],
  ['Order Türü: ', codeName(EOrderTuru, order.turu)],
  [
    'İlaç Kul. Ş.: ',
    order.ilacKullanimSekli ? codeName(StokIlacKullanimSekli, order.ilacKullanimSekli) : null,
  ],
  ['Açıklama: ', filled(order.aciklama)],
];

export const detailLines = (order: Order): Line[] => [
  ['Durum:', named(EOrderDurum, order.durum)],
  ['Onay Durumu:', named(StokOrderDurum, order.orderOnayDurum)],
  ['Baş. Tar:', filled(order.baslangicTarihi)],
  ['Bit. Tar.:', filled(order.bitisTarihi)],
  ['Ehu Onay:', specialistsAnswer(order.ehuOnay)],
  ['Ehu Uzman Tavsiyesi Durumu:', when(order.ehuAciklama, 'Var')],
  ['Lüzum Halinde:', when(order.luzumHalinde, 'Evet')],
  ['Damla Miktarı:', typeof order.damlaMiktari === 'number' ? order.damlaMiktari : null],
  ['Kontur Visit:', when(order.konturVisit, 'Evet')],
  ['Sözel Order:', when(order.sozelOrder, 'Evet')],
  ['Acil Order:', when(order.acilOrder, 'Evet')],
  ['Karışım Order:', when(order.karisimOrder, 'Evet')],
  ['Doz Arttırımı:', when(order.dozArttirimi, 'Evet')],
  ['Tedavi Türü:', named(TEDAVI_TURU_ENUM, order.tedaviTuru)],
  ['Ekleme Tarihi:', filled(order.etar)],
  ['Ekleyen Kullanıcı:', filled(userName(order.ekul))],
  ['Red Açıklama:', filled(order.redAciklama)],
];

/** Of an order that still runs from the service which the patient was transferred from. */
export const formerHeadLines = (order: Order): Line[] => [
  ['Order Türü: ', codeName(EOrderTuru, order.turu)],
  ['İlaç Kullanım Şekli: ', codeName(StokIlacKullanimSekli, order.ilacKullanimSekli)],
  ['Doz: ', dose(order.doz)],
  ['Başlangıç Saati: ', filled(order.uygulamaBaslangicSaati)],
  ['Saat Aralığı: ', filled(order.uygulamaSaatAraligi)],
  ['Açıklama: ', filled(order.aciklama)],
];

export const formerDetailLines = (order: Order): Line[] => {
  const ofKind = (count: number | undefined) => (typeof order.turu === 'number' ? (count ?? '') : null);
  return [
    ['BAŞ. Tar:', filled(order.baslangicTarihi)],
    ['Bit. Tar.:', filled(order.bitisTarihi)],
    ['Miktar:', typeof order.miktar === 'number' ? order.miktar : null],
    ['Tedavi Türü:', named(TEDAVI_TURU_ENUM, order.tedaviTuru)],
    ['Uyg.Yap.Ted.Say:', ofKind(order.uygulamaYapilmamisTedaviSayisi)],
    ['İst.Yap.Ted.Say:', ofKind(order.orderIstemiYapilmamisTedaviSayisi)],
    ['Luzum Halinde:', yesNo(order.luzumHalinde)],
    ['Sözel Order:', yesNo(order.sozelOrder)],
    ['Durum:', named(EOrderDurum, order.durum)],
    ['Yeri:', typeof order.durum === 'number' ? codeName(EOrderYeri, order.yeri) : null],
  ];
};
