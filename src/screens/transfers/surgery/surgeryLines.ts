/*
 * Describes how a stored surgery transfer is shown: an ordered list of headings and lines, most
 * with a condition on the record that decides whether they appear. The conditions differ in what
 * they make of 0 and the empty text, and that is what sets `noted` apart from `answered`.
 * `readable` prepares the record by putting names in place of codes, so it has to run before the
 * lines can show words for those fields. Titles of the nurse's preparations come from the form,
 * which keeps both in step.
 */
import {
  caption,
  eachListed,
  flagged,
  listed,
  measured,
  paired,
  written,
  yesOrNo,
} from '@/components/clinical/assessment/RecordView';
import { holds, type Inputs } from '@/components/engines/form/inputs';
import { basincEvre } from '@/core/codes';
import { codeName, type EnumItem } from '@/core/records/person';
import { preparations } from './surgeryForm';

/**
 * 0, false and '' all count as told; just null and undefined don't. A `kolbandi` of 0 therefore
 * passes here but fails `filled`.
 */
const told =
  (key: string) =>
  ({ [key]: value }: Inputs) =>
    value !== undefined && value !== null;

/**
 * One told key is enough, even with 0 or ''. A heading can thus stand while `noted` hides the line
 * below it: with `diren12` at 0, the condition for the drain amounts holds, but that of their
 * first line doesn't.
 */
const anyTold =
  (...keys: string[]) =>
  (record: Inputs) =>
    keys.some((key) => told(key)(record));

/** A typed "0" is a measurement; the number 0 is none. */
const filled = (key: string) => (record: Inputs) => Boolean(record[key]);

/**
 * For fields where an empty text says nothing: '', null and the number 0 all hide the line.
 */
const noted = (title: string, key: string) => written(title, key, filled(key));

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
  measured('Kilo(kg)', 'kilo', filled('kilo')),
  measured('Boy(cm)', 'boy', filled('boy')),
  answered('Alerjiler (Gıda, İlaç vb.)', 'alerjiBilgsi'),
  answered('Tanı', 'taniBilgileri'),
  paired(flagged('Gözlük', 'gozluk'), flagged('İşitme Cihazı', 'isitmeCihaz')),
  paired(flagged('Diş Protezi', 'disProtez'), flagged('Kontak Lens', 'lens')),
  paired(flagged('Kalp Pili', 'kalpPili'), flagged('Diş Teli', 'disTeli')),
  flagged('Diğer', 'diger'),
  answered('Diğer', 'surekliKulDiger'),
  answered('Kol Bandı', 'kolbandi'),
  answered('Sistemik Hastalıklar', 'sistemikHastaliklar'),
  answered('Sürekli Kullanılan İlaçlar', 'surekliKullanilanIlaclar'),
  eachListed('İzolasyon', 'izolasyonList'),
  caption(
    'Ameliyat Öncesi Bilgileri',
    anyTold(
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
  noted('Ta(mmhg)', 'ta2'),
  noted('Nabız(dk)', 'nabiz2'),
  measured('Ateş(C)', 'ates2', filled('ates2')),
  noted('SPO2', 'spo22'),
  noted('Solunum', 'solunum2'),
  noted('Kan Şekeri', 'kanSekeri2'),
  noted('CVP', 'cvp2'),
  noted('Son İdrar Miktarı', 'idrarMiktari2'),
  noted('Diğer', 'ameliyatOncesiDiger'),
  eachListed('İnvaziv Girişimler', 'invazivGirisimler2List'),
  noted('İnvaziv Girişimler Diğer', 'invaziv2Diger'),
  listed('Diren ve Tüpler', 'direnTupler2List'),
  caption('Diren ve Tüp Miktar', anyTold('diren12', 'diren22', 'gogusTupu2', 'direnTupDiger2')),
  noted('1. Diren Miktari(ml)', 'diren12'),
  noted('2. Diren Miktari(ml)', 'diren22'),
  noted('Gögüs Tüpü Miktari(ml)', 'gogusTupu2'),
  noted('Diğer(ml)', 'direnTupDiger2'),
  caption('Bası Yarası', anyTold('basincYarasi1', 'vucutBolgesi1', 'basincEvre1')),
  flagged('Bası Yarası', 'basincYarasi1'),
  yesOrNo('', 'basincYarasi1', holds('basincYarasi1', 0)),
  answered('Vucut Bölgesi', 'vucutBolgesi1'),
  answered('Evre', 'basincEvre1'),
  ...Object.entries(preparations).map(([key, title]) => flagged(title, key)),
  flagged('Hasta Ameliyathaneye Teslim edilemedi.', 'hastaAmeliyathaneyeTeslim'),
  listed('Hasta Ameliyathane Teslim Edilememe Nedenleri', 'hastaAmeliyathaneyeTeslimSecimList'),
  noted('Diğer', 'ameliyatTeslimSecimDiger'),
  noted('Teslim Edilen İlaçlar', 'teslimEdilenIlaclar'),
  noted('Premedikasyon', 'premedikasyon'),
  noted('Transfer Notu', 'transferNotu'),
  answered('Transfer Ekipmanı', 'trasnferEkipmani'),
];

type Coded = keyof typeof transferCodes;

/** The record with names in place of its codes. */
export function readable(record: Inputs, lists: Record<string, readonly EnumItem[]>): Inputs {
  // Fields without a code are left out, so their null stays in the record and `answered` keeps
  // hiding the line. With `kolbandi` 2 and `vucutBolgesi1` null, only the first is looked up, in
  // `lists.HastaTransferKolBandi`.
  const names = (Object.keys(transferCodes) as Coded[])
    .filter((field) => told(field)(record))
    .map((field) => [field, codeName(lists[transferCodes[field]], record[field])]);
  // Handled apart from `transferCodes`, since its names come from the constant `basincEvre` and
  // not from `lists`. If no stage is told this is false, and spreading false adds nothing.
  const stage = told('basincEvre1')(record) && { basincEvre1: codeName(basincEvre, record.basincEvre1) };
  // The names come after the record and so replace its codes. The result is a new object: `record`
  // keeps its codes, which an edit of the same transfer still needs.
  return { ...record, ...Object.fromEntries(names), ...stage };
}
