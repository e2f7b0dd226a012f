import { date, text } from '@/components/engines/form/fields';
import type { KeyedForm } from '../keyedForm';

export const wound: KeyedForm = {
  title: 'AddYaraDegerlendirme',
  pageSize: 10,
  entries: [date('tarih', 'Tarih', { mode: 'datetime' }), text('aciklama', 'Açıklama', { required: true })],
  empty: { tarih: null, aciklama: '' },
  stamped: ['tarih'],
  paths: {
    create: 'medical/create/yaraDegerlendirme',
    update: 'medical/update/yaraDegerlendirme',
    remove: 'medical/delete/YaraDegerlendirme',
  },
  list: 'YaraDegerlendirmeTabView',
  withoutDetail: true,
};
