/*
 * Describes two forms that read and write one birth record: the chart with its measures in
 * numbered columns, and the lengths of the contractions in each half hour. Both generate their
 * fields, and the field keys are built from a name and two-digit places. The numbering is
 * therefore part of the stored data: moving a column or caption moves values to another key.
 */
import {
  date,
  type Entry,
  type FormItemDescriptor,
  gap,
  label,
  pick,
  search,
  text,
} from '@/components/engines/form/fields';
import { type Staff, staffName } from '@/core/records/person';
import { t } from '@/core/texts';
import { type KeyedForm, readById } from '../keyedForm';

/**
 * Pads to two digits, so 3 becomes '03' and 12 stays '12'.
 */
export const two = (place: number) => String(place).padStart(2, '0');
/**
 * Ids count from 1 in the order given, so a new name belongs at the end; put in earlier, it would
 * shift the meaning of stored ids.
 */
const choices = (...names: string[]) => names.map((adi, index) => ({ id: index + 1, adi }));

/** The membrane and the amniotic fluid, as the chart writes them. */
export const fluidStates = choices('S', 'B', 'M', 'Y');

export const COLUMNS = 16;
/** The chart's measures are written in thirteen columns; only the amniotic fluid is in all sixteen. */
export const WRITTEN_COLUMNS = 13;

/** Sixteen columns in lines of four under their caption, with an empty line at the end. */
function grid(
  caption: string,
  cell: (place: string, title: string) => FormItemDescriptor,
  drawn = WRITTEN_COLUMNS,
): Entry[] {
  // Columns count from 0, padded in the key and plain in the title. Those beyond the drawn ones
  // become gaps, which keep the last line four wide.
  const cells = Array.from({ length: COLUMNS }, (_, column) =>
    column < drawn ? cell(two(column), String(column)) : gap,
  );
  // The four starts cover exactly sixteen cells and must change along with COLUMNS.
  const lines = [0, 4, 8, 12].map((from) => cells.slice(from, from + 4));
  return [label(caption, 'descriptionBold'), ...lines, gap];
}

/**
 * Takes the name first and returns the cell builder that grid calls, giving keys such as
 * fetalKalpAtimHizi00 to fetalKalpAtimHizi12.
 */
const measure = (name: string) => (place: string, title: string) =>
  text(`${name}${place}`, title, { clearIcon: false });

const byName = { placeholder: 'Personel' };

/**
 * Shared by both forms, since they load and save the same record.
 */
const newest = readById('medical/get/Patograf');
const paths = { create: 'medical/create/Patograf', update: 'medical/update/Patograf' };
const list = 'PartografTabView';

export const partograph: KeyedForm = {
  title: 'PartografForm',
  pageSize: 12,
  entries: [
    ...grid('Fetal Kalp Atım Hızı', measure('fetalKalpAtimHizi')),
    ...grid(
      'Amniyon Sıvısı Zarı',
      (place, title) => pick(`amniyonSivisi${place}`, title, fluidStates, { small: true }),
      COLUMNS,
    ),
    ...grid('Serviks Açıklığı', measure('serviksAcikligi')),
    ...grid('Baş Seviyesi', measure('basSeviyesi')),
    search(
      'izlemYapanPersonel',
      'İzlem Yapan Personel',
      'ameliyat_yardimci',
      'izlemYapanPersonelName',
      byName,
    ),
    date('baslamaSaat1', '*Başlama Saati', { mode: 'datetime', required: true }),
    search(
      'izlemDevirAlanPersonel',
      'İzlem Devir Alan Personel',
      'ameliyat_yardimci',
      'izlemDevirAlanPersonelName',
      byName,
    ),
    date('baslamaSaat2', '*Başlama Saati 2', { mode: 'datetime', required: true }),
    text('gravide', 'Gravide'),
    text('parite', 'Parite'),
    text('membranRupturuSaat', 'Membran Rupturu Saat', { keyboardType: 'numeric', oneLine: true }),
  ],
  // The record holds the staff as objects, while the search fields show a name from an input of
  // its own; it is filled here on opening.
  opening: (record: { izlemYapanPersonel?: Staff; izlemDevirAlanPersonel?: Staff }) => ({
    izlemYapanPersonelName: staffName(record.izlemYapanPersonel),
    izlemDevirAlanPersonelName: staffName(record.izlemDevirAlanPersonel),
  }),
  sentWhenChanged: ['izlemYapanPersonelName', 'izlemDevirAlanPersonelName'],
  newWithoutId: true,
  newest,
  paths,
  list,
};

/**
 * The position in this list becomes the first two digits of the key, so the order must stay.
 */
const halfHours = [
  '0 - 30 Dakika',
  '30 - 60 Dakika',
  '1 - 1,5 Saat',
  '1,5 - 2 Saat',
  '2 - 2,5 Saat',
  '2,5 - 3 Saat',
  '3 - 3,5 Saat',
  '3,5 - 4 Saat',
  '4 - 4,5 Saat',
  '4,5 - 5 Saat',
  '5 - 5,5 Saat',
  '5,5 - 6 Saat',
];

/** How long the contractions of each half hour lasted: a further part of the same record. */
export const contractions: KeyedForm = {
  title: `${t('PartografForm')}  Konstraksiyon Süresi`,
  pageSize: 9,
  entries: halfHours.flatMap((caption, block): Entry[] => {
    // The block counts from 0 and is raised by one, the place already starts at 1: the first cell
    // ends in 0101, the last in 1210.
    const cell = (place: number) =>
      pick(
        `kontraksiyonSuresi${two(block + 1)}${two(place)}`,
        String(place),
        choices('<20', '20-40', '>40'),
        {
          small: true,
        },
      );
    // A caption and two lines of five, for up to ten contractions in each half hour.
    return [label(caption, 'descriptionBold'), [1, 2, 3, 4, 5].map(cell), [6, 7, 8, 9, 10].map(cell)];
  }),
  unsent: ['etar'],
  newWithoutId: true,
  newest,
  paths,
  list,
};
