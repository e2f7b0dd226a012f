/*
 * Pins the request bodies that the list, the empty beds and the counts get from a filter and a
 * scope, and the search that runs over rows already loaded. The fixtures are shared and only
 * spread into new objects, so no case changes another. Criteria are compared by property and
 * value; their types and operators go unchecked.
 */
import { listSorts } from '@/components/patient/listSorts';
import {
  bedQuery,
  type ClinicRecordRow,
  countQuery,
  type ListFilter,
  patientQuery,
  searchPatients,
} from './patientList';

const day: ListFilter = { start: '04.03.2024 00:00:00', end: '04.03.2024 23:59:59' };
const doctor = { id: 9, personelID: 9 };
const units = [
  { id: 3, adi: 'Dahiliye' },
  { id: 5, adi: 'Cerrahi' },
];
const scope = { unit: units, isBed: false, personelID: 77 };
const sort = listSorts[2].value;

/**
 * Flattens the criteria into an object, so their order isn't checked and a property sent twice
 * would show its last value alone. The third argument overrides parts of the scope.
 */
const criteria = (...[mode, filter, where]: [Parameters<typeof patientQuery>[0], ListFilter, object?]) =>
  Object.fromEntries(
    (patientQuery(mode, filter, sort, { ...scope, ...where }).filter ?? []).map(({ property, value }) => [
      property,
      value,
    ]),
  );
const dates = {
  baslangicTarihi: '04.03.2024 00:00:00',
  bitisTarihi: '04.03.2024 23:59:59',
  yatisDurumu: 2,
};

test('in-patients are narrowed by doctor and units, own patients by the user alone', () => {
  expect(criteria('Inpatient', day)).toEqual(dates);
  expect(criteria('Inpatient', { ...day, doctor, unit: units })).toEqual({
    ...dates,
    'personel.id': 9,
    'birim.id': [3, 5],
  });
  // With isBed the unit goes out under the bed's property, and a single unit still becomes a list
  // of one.
  expect(criteria('Inpatient', { ...day, unit: units[0] }, { isBed: true })).toEqual({
    ...dates,
    'klinik.yatak.oda.birim.id': [3],
  });
  // Doctor 9 and both units are in the filter, yet the user's own 77 goes out and no unit
  // criterion does.
  expect(criteria('MyPatients', { ...day, doctor, unit: units })).toEqual({ ...dates, 'personel.id': 77 });
});

test('the latest admission on top is a descending date', () => {
  expect(patientQuery('Inpatient', day, sort, scope)).toMatchObject({
    sort: [{ property: 'klinik.yatisTarihi', direction: 'DESC' }],
    limit: 100000000,
  });
});

test.each([
  ['no unit leaves the value out', undefined, undefined],
  ['an empty choice of units', [], []],
  ['one unit of the filter', units[1], [5]],
])('empty beds: %s', (_, unit, value) => {
  // The unit is the first criterion. An empty list is truthy and so stays [], while undefined
  // passes through as it is.
  expect(bedQuery({ ...day, unit }).filter?.[0]?.value).toEqual(value);
});

test('counts follow the filter’s unit, else the units that the dashboard showed', () => {
  expect(countQuery('Inpatient', { ...day, unit: units[0] }, scope)).toEqual({
    personelId: 77,
    birimListesi: [3],
  });
  // The chosen doctor leaves personelId undefined, which toEqual treats like a missing key.
  expect(countQuery('Inpatient', { ...day, doctor }, { ...scope, isBed: true })).toEqual({
    yatakBirimListesi: [3, 5],
  });
  expect(countQuery('MyPatients', { ...day, doctor, unit: units[0] }, scope)).toEqual({
    personelId: 77,
    birimListesi: ['3', '5'],
  });
});

test('the search starts with the third letter and finds names and identity numbers', () => {
  const row = (adiSoyadi: string, tcKimlikNo: string): ClinicRecordRow => ({
    hastaGelis: { hasta: { kimlik: { adiSoyadi, tcKimlikNo } } },
  });
  const rows = [row('AYŞE KAYA', '10000000146'), row('Veli Kaynak', '20000000292'), row('CAN IŞIK', '3'), {}];
  expect(searchPatients(rows, 'ka')).toEqual(rows);
  expect(searchPatients(rows, 'kay')).toEqual(rows.slice(0, 2));
  expect(searchPatients(rows, '0292')).toEqual([rows[1]]);
  // Plain lower-casing would turn IŞIK into işik, which doesn't contain ışı.
  expect(searchPatients(rows, 'ışı')).toEqual([rows[2]]);
  expect(searchPatients(rows, 'Veli ')).toEqual([rows[1]]);
});

test('a scanned bracelet finds its patient by the whole process number', () => {
  const rows: ClinicRecordRow[] = [24000002, '24000021'].map((kodu) => ({ hastaGelis: { kodu } }));
  expect(searchPatients(rows, '24000002')).toEqual([rows[0]]);
  expect(searchPatients(rows, '24000021')).toEqual([rows[1]]);
  // Seven of the eight digits find nobody, though the first number begins with them.
  expect(searchPatients(rows, '2400000')).toEqual([]);
});
