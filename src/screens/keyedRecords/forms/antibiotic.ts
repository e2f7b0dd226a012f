/*
 * Defines the form for an antibiotic course and the part of a course that it works on. The same
 * narrowing is applied to a course handed over by the detail screen and to one read again from the
 * list, so both reach the form in one shape.
 */
import { date, search, text } from '@/components/engines/form/fields';
import type { StartingRecord } from '@/components/engines/form/RecordForm';
import type { EnumItem } from '@/core/records/person';
import { sentBack } from '@/core/service/nulls';
import { type KeyedForm, readInList } from '../keyedForm';

/** What the form takes of a course. */
export const courseItem = (record: StartingRecord) =>
  sentBack(record, 'id', 'birimSevk', 'stok', 'baslangicTarihi', 'bitisTarihi', 'aciklama') as StartingRecord;

export const antibiotic: KeyedForm = {
  title: 'AntibiyotikTakipForm',
  pageSize: 8,
  entries: [
    search('stok', '*Adı', 'stok', 'stokValueExclude', { required: true, placeholder: 'Adı' }),
    date('baslangicTarihi', '*Başlangıç Tarihi', { required: true }),
    date('bitisTarihi', 'Bitiş Tarihi'),
    text('aciklama', 'Açıklama'),
  ],
  empty: { stok: null },
  stamped: ['baslangicTarihi'],
  // Left to go with the clock, the start of a course that ends now would lie after its end.
  brings: ({ bitisTarihi }, { baslangicTarihi }) =>
    bitisTarihi && baslangicTarihi ? { baslangicTarihi } : {},
  // The search entry shows its text from `stokValueExclude`, while `stok` holds the item itself.
  // The name is filled in here, and stays undefined for a new course.
  opening: ({ stok }: { stok?: EnumItem }) => ({ stokValueExclude: stok?.adi }),
  newest: readInList('medical/list/AntibiyotikTakip', courseItem),
  paths: {
    create: 'medical/create/AntibiyotikTakip',
    update: 'medical/update/AntibiyotikTakip',
    remove: 'medical/delete/AntibiyotikTakip',
  },
  list: 'AntibiyotikTakipTabView',
};
