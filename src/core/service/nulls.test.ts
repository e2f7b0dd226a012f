import { fakeService } from '@/testing/fakeService';
import { HttpClient } from './client';
import { filterMembers, mapMembers, sentBack } from './nulls';
import { dataOf } from './useLoad';

const stored = { id: 0, seker: null, not: '', birim: { adi: null }, liste: [null, { doz: null }] };
type Read = Record<string, unknown>;

test.each<[string, (record: Read) => unknown, unknown]>([
  ['as it came', (record) => record, stored],
  ['over the blank values of a form', (record) => ({ seker: '0', ...record }), stored],
  ['with a value in place of the null', (record) => ({ ...record, seker: 0 }), { ...stored, seker: 0 }],
  ['without the member', ({ seker: _, ...rest }) => ({ ...rest }), { ...stored, seker: undefined }],
  [
    'with another member left out',
    (record) => ({ ...record, not: undefined }),
    { ...stored, not: undefined },
  ],
  ['joined with a part', (record) => ({ ...record, ...(record.birim as Read) }), { ...stored, adi: null }],
  ['member by member', (record) => mapMembers(record, (value) => value), stored],
  [
    'with other members left out',
    (record) => filterMembers(record, (name) => name !== 'not'),
    { ...stored, not: undefined },
  ],
  [
    'by the names of its members',
    (record) => sentBack(record, 'id', 'seker', 'birim', 'yok'),
    { id: 0, seker: null, birim: { adi: null } },
  ],
  [
    'by their names, with one that its user has emptied',
    (record) => sentBack({ ...record, not: null } as Read, 'id', 'not'),
    { id: 0, not: null },
  ],
])('a null reads as absent, and the record goes back %s', async (_case, change, body) => {
  const { sent } = fakeService({ get: { data: stored }, update: {} });
  const record = await dataOf(HttpClient.Get<Read>('get'));
  expect(JSON.stringify(record)).toBe('{"id":0,"not":"","birim":{},"liste":[null,{}]}');
  await HttpClient.Post('update', { record: change(record) });
  expect(sent[1]?.body).toEqual({ record: body });
});
