import { caption, flagged, listed, measured, written } from '@/components/assessment/RecordView';
import type { Inputs } from '@/components/form/inputs';
import { basincEvre } from '@/core/codes';
import { codeName, type EnumItem } from '@/core/records/person';
import { anyOf } from '../anyOf';
import { preparations } from './surgeryForm';

const told =
  (key: string) =>
  ({ [key]: value }: Inputs) =>
    value !== undefined && value !== null;

/** An empty text is an answer, too: "no allergies". */
const answered = (title: string, key: string) => written(title, key, told(key));

/** The code lists that name a transfer's codes, by field. */
export const transferCodes = {
  kolbandi: 'HastaTransferKolBandi',
  vucutBolgesi1: 'IndikatorBasiVucutBolgesi',
  trasnferEkipmani: 'HastaTransferEkipman',
} as const;

/** What shows of a stored transfer, in this order. */
export const surgeryLines = [
  caption('Hasta Bilgileri', () => true),
  measured('Kilo(kg)', 'kilo'),
  measured('Boy(cm)', 'boy'),
  answered('Alerjiler (Gıda, İlaç vb.)', 'alerjiBilgsi'),
  answered('Tanı', 'taniBilgileri'),
  flagged('Gözlük', 'gozluk'),
  flagged('İşitme Cihazı', 'isitmeCihaz'),
  flagged('Diş Protezi', 'disProtez'),
  flagged('Kontak Lens', 'lens'),
  flagged('Kalp Pili', 'kalpPili'),
  flagged('Diş Teli', 'disTeli'),
  flagged('Diğer', 'diger'),
  answered('Diğer', 'surekliKulDiger'),
  answered('Kol Bandı', 'kolbandi'),
  answered('Sistemik Hastalıklar', 'sistemikHastaliklar'),
  answered('Sürekli Kullanılan İlaçlar', 'surekliKullanilanIlaclar'),
  listed('İzolasyon', 'izolasyonList'),
  caption(
    'Ameliyat Öncesi Bilgileri',
    anyOf(
      'ta2',
      'nabiz2',
      'ates2',
      'spo22',
      'solunum2',
      'kanSekeri2',
      'cvp2',
      'idrarMiktari2',
      'ameliyatOncesiDiger',
    ),
  ),
  written('Ta(mmhg)', 'ta2'),
  written('Nabız(dk)', 'nabiz2'),
  measured('Ateş(C)', 'ates2'),
  written('SPO2', 'spo22'),
  written('Solunum', 'solunum2'),
  written('Kan Şekeri', 'kanSekeri2'),
  written('CVP', 'cvp2'),
  written('Son İdrar Miktarı', 'idrarMiktari2'),
  written('Diğer', 'ameliyatOncesiDiger'),
  listed('İnvaziv Girişimler', 'invazivGirisimler2List'),
  listed('Diren ve Tüpler', 'direnTupler2List'),
  caption('Diren ve Tüp Miktar', anyOf('diren12', 'diren22', 'gogusTupu2', 'direnTupDiger2')),
  written('1. Diren Miktari(ml)', 'diren12'),
  written('2. Diren Miktari(ml)', 'diren22'),
  written('Gögüs Tüpü Miktari(ml)', 'gogusTupu2'),
  written('Diğer(ml)', 'direnTupDiger2'),
  caption('Bası Yarası', anyOf('basincYarasi1', 'vucutBolgesi1', 'basincEvre1')),
  flagged('Bası Yarası', 'basincYarasi1'),
  answered('Vucut Bölgesi', 'vucutBolgesi1'),
  answered('Evre', 'basincEvre1'),
  caption('Hemşirelik Faaliyetleri', anyOf(...Object.keys(preparations))),
  ...Object.entries(preparations).map(([key, title]) => flagged(title, key)),
  flagged('Hasta Ameliyathaneye Teslim edilemedi.', 'hastaAmeliyathaneyeTeslim'),
  listed('Hasta Ameliyathane Teslim Edilememe Nedenleri', 'hastaAmeliyathaneyeTeslimSecimList'),
  written('Diğer', 'ameliyatTeslimSecimDiger'),
  written('Teslim Edilen İlaçlar', 'teslimEdilenIlaclar'),
  written('Premedikasyon', 'premedikasyon'),
  written('Transfer Notu', 'transferNotu'),
  answered('Transfer Ekipmanı', 'trasnferEkipmani'),
];

type Coded = keyof typeof transferCodes;

/** The record with names in place of its codes. */
export function readable(record: Inputs, lists: Record<string, readonly EnumItem[]>): Inputs {
  const names = (Object.keys(transferCodes) as Coded[])
    .filter((field) => told(field)(record))
    .map((field) => [field, codeName(lists[transferCodes[field]], record[field])]);
  const stage = told('basincEvre1')(record) && { basincEvre1: codeName(basincEvre, record.basincEvre1) };
  return { ...record, ...Object.fromEntries(names), ...stage };
}
