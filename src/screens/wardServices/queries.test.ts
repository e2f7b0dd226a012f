/*
 * Checks what two list queries ask for and how ages fall into groups. The query tests build a
 * filter, run it through the query builder and compare the criteria as short texts, so a failure
 * shows which condition changed.
 */
import { handoverQuery } from './handover/handover';
import { yasGrubuBul } from './surveys/surveys';
import { visitQuery } from './visitors/visitors';

const sort = {
  key: 'a',
  label: 'a',
  value: { property: 'klinik.yatak.oda.odaNo', direction: 'ASC' },
} as const;
/**
 * Turns criteria into texts such as "birim.id = 8". The JSON round trip drops undefined properties
 * as a request body would, and a criterion without an index starts with its property.
 */
const asked = (filter: object[] | undefined) =>
  JSON.parse(JSON.stringify(filter)).map(({ index, property, operator, value }: Record<string, unknown>) =>
    [index, property, operator, value].filter((part) => part !== undefined).join(' '),
  );

test('a handover list asks for what is set in its filter, and always for unit, stay and period', () => {
  const start = '14.06.2024 00:00:00';
  const filter = { unit: { id: 8 }, stayState: 2, start, end: '14.06.2024 23:59:59', processNumber: '' };
  const plain = { ...filter, myPatients: false, inDateRange: false };
  const always = ['birim.id = 8', 'yatisDurumu = 2', `baslangicTarihi = ${start}`];
  expect(asked(handoverQuery(plain, sort).filter)).toEqual([...always, 'bitisTarihi = 14.06.2024 23:59:59']);
  // arrayContaining ignores order and further criteria. "12a" is sent as 12 because parseInt stops
  // at the first non-digit, and handoverState 0 must survive as a real value.
  expect(
    asked(
      handoverQuery(
        { ...plain, bedUnit: { id: 9 }, handoverState: 0, processNumber: '12a', myPatients: true },
        sort,
      ).filter,
    ),
  ).toEqual(
    expect.arrayContaining([
      'klinik.yatak.oda.birim.id = 9',
      'hastaTeslimDurumu = 0',
      'hastaGelis.kodu = 12',
      'benimHastalarim = 1',
    ]),
  );
});

test('the criteria of the visitor book are numbered without gaps', () => {
  const days = { ziyaretTarihi1: '13.06.2024', ziyaretTarihi2: '14.06.2024' };
  const filter = { ...days, tcNo: '', adi: 'Ali', soyadi: '', telNo: '', adiSoyadi: 'Kaya' };
  expect(asked(visitQuery({ ...filter, ziyaretciTipi: 2, personel: { id: 5 } }).filter)).toEqual([
    '1 ziyaretciTipi = 2',
    '2 adi LIKE %Ali',
    '3 ziyaretTarihi >= 13.06.2024 00:00:00',
    '4 ziyaretTarihi <= 14.06.2024 23:59:59',
    '5 hasta.kimlik.adiSoyadi LIKE %Kaya',
    '6 personel.id = 5',
  ]);
});

// Zero is raised to group 1 and 104 is cut from 10 to 6, while text without leading digits gives
// 0.
test.each([
  [0, 1],
  ['19 ', 1],
  [20, 2],
  [29, 2],
  ['45 Yıl', 4],
  [59, 5],
  [60, 6],
  [104, 6],
  ['yok', 0],
])('an age of %p belongs to group %p', (yas, group) => {
  expect(yasGrubuBul({ yas })).toBe(group);
});
