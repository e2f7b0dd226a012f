import { date, search, text } from '@/components/engines/form/fields';
import type { EnumItem } from '@/core/records/person';
import type { KeyedForm } from '../keyedForm';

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
  opening: ({ stok }: { stok?: EnumItem }) => ({ stokValueExclude: stok?.adi }),
  paths: {
    create: 'medical/create/AntibiyotikTakip',
    update: 'medical/update/AntibiyotikTakip',
    remove: 'medical/delete/AntibiyotikTakip',
  },
  list: 'AntibiyotikTakipTabView',
};
