/*
 * Describes the form for a wound evaluation, a time and a required note, and narrows a listed row
 * to the members the form needs.
 */
import { date, text } from '@/components/engines/form/fields';
import type { StartingRecord } from '@/components/engines/form/RecordForm';
import { sentBack } from '@/core/service/nulls';
import { type KeyedForm, readInList } from '../keyedForm';

/** What the form takes of an evaluation. */
export const woundItem = (record: StartingRecord) =>
  sentBack(record, 'id', 'birimSevk', 'tarih', 'aciklama') as StartingRecord;

/**
 * `newest` looks the row up by id within the unit stay named in birimSevk. `woundItem` must keep
 * both, or a later read would lose the id or search the whole patient instead.
 */
export const wound: KeyedForm = {
  title: 'AddYaraDegerlendirme',
  pageSize: 10,
  entries: [
    date('tarih', 'Tarih', { mode: 'datetime' }),
    // An evaluation refers to no injury.
    text('aciklama', 'Açıklama', { required: true, hint: 'Hangi yara olduğunu da yazınız' }),
  ],
  empty: { tarih: null, aciklama: '' },
  stamped: ['tarih'],
  newest: readInList('medical/list/yaraDegerlendirme', woundItem, { criterion: { isEnum: false } }),
  paths: {
    create: 'medical/create/yaraDegerlendirme',
    update: 'medical/update/yaraDegerlendirme',
    remove: 'medical/delete/YaraDegerlendirme',
  },
  list: 'YaraDegerlendirmeTabView',
  withoutDetail: true,
};
