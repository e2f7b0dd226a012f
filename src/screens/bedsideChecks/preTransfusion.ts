import { timePart } from '@/core/records/dates';
import type { BagInfo, Transfusion } from './transfusion';

/** Checks before a transfusion; two people confirm each. */
export const checkTables = [
  {
    heading: '* Transfüzyon Bilgi Kontrolü',
    rows: [
      { key: 'hastaKimlik', caption: 'Hasta Kimlik Kontrolü' },
      { key: 'hastaBilesenKanGrubu', caption: 'Hasta / Bileşen Kan Grubu Kontrolü' },
      { key: 'caprazKarsilastirma', caption: 'Çarpraz Karşılaştırma Kontrolü' },
      { key: 'bilesenNumarasi', caption: 'Bileşen Numarası Kontrolü' },
      { key: 'gelenUrunIstenilenUrun', caption: 'Gelen Ürün / İstenilen Ürün ile Aynı Mı?' },
      {
        key: 'mikrobiyolojikTest',
        caption: 'Mikrobiyolojik Testlerin Negatif Olduğunu Gösteren Etiket Var Mı?',
      },
    ],
  },
  {
    heading: 'Bileşen Kontrolü',
    rows: [
      { key: 'bilesenRenk', caption: 'Bileşen Rengi', finding: 'Uygun' },
      { key: 'pihti', caption: 'Pıhtı', finding: 'Yok' },
      { key: 'hemoliz', caption: 'Hemoliz', finding: 'Yok' },
      { key: 'skt', caption: 'Son Kullanma Tarihi', finding: 'Uygun' },
      { key: 'torbadaSizinti', caption: 'Torbada Sızıntı', finding: 'Yok' },
      { key: 'depolamaSicakligi', caption: 'Depolama Sıcaklığı', finding: 'Uygun' },
    ],
  },
] as const satisfies readonly { heading: string; rows: readonly CheckRow[] }[];

export interface CheckRow {
  key: string;
  caption: string;
  finding?: string;
}

/** "hastaKimlik 1": the first person has confirmed the check. */
export const boxOf = ({ key }: CheckRow, person: 1 | 2) => `${key} ${person}`;

export const allBoxes = checkTables.flatMap(({ rows }) =>
  rows.flatMap((row) => [boxOf(row, 1), boxOf(row, 2)]),
);

/** What is entered beside the checks. */
export interface PreTransfusion {
  /** 1: the patient is connected to a heart-lung machine. */
  kalpAkciger: number;
  kisi1: string;
  kisi2: string;
  /** The physician. */
  kisi3: string;
  sure: string;
  baslangic: string;
}

/** The service's numbers for the details of a transfusion. */
const details = { kalpAkciger: 31, kisi1: 21, kisi2: 302, kisi3: 22, saat: 23, sure: 24 };

/** Those of the 24 confirmations. The service tells them apart by number only, and gets all or none. */
const confirmations = [
  1, 2, 3, 4, 5, 6, 7, 8, 25, 26, 29, 30, 11, 12, 13, 14, 15, 16, 17, 18, 27, 28, 300, 301,
];

/** The body that starts a transfusion whose checks are all confirmed. */
export const startBody = (
  productId: number,
  { kalpAkciger, kisi1, kisi2, kisi3, sure, baslangic }: PreTransfusion,
) => ({
  kanMerkeziTransfuzyon: { id: null, baslangicTarihi: baslangic, talepDetayStok: { id: productId } },
  transfuzyonBilgiDetayList: [
    ...confirmations.map((id) => ({ id, deger: 1 })),
    { id: details.kalpAkciger, deger: kalpAkciger },
    { id: details.kisi1, deger: kisi1 },
    { id: details.kisi2, deger: kisi2 },
    { id: details.kisi3, deger: kisi3 || undefined },
    { id: details.saat, deger: timePart(baslangic) },
    { id: details.sure, deger: sure },
  ],
});

/** What was entered before a recorded transfusion. */
export function recordedChecks(
  { planlanaTransfuzyonSure = '' }: BagInfo,
  { transfuzyonDetaylist = [], baslangicTarihi = '' }: Transfusion,
): PreTransfusion {
  const detail = (id: number) =>
    transfuzyonDetaylist.find(({ transfuzyonEnumId }) => Number(transfuzyonEnumId) === id)?.deger ?? '';
  return {
    kalpAkciger: Number(detail(details.kalpAkciger)),
    kisi1: String(detail(details.kisi1)),
    kisi2: String(detail(details.kisi2)),
    kisi3: String(detail(details.kisi3)),
    sure: planlanaTransfuzyonSure,
    baslangic: baslangicTarihi,
  };
}
