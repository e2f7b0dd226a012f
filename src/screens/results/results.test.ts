/*
 * Checks five pure helpers behind the result screens with tables of inputs and expected outputs:
 * the colour and order of laboratory rows, the points of a trend, the steps of a chart axis, the
 * address of an image viewer and the kind of a radiology result. No screen is rendered and no
 * request is sent. The trend test passes earlier results through labResultRows first, so it covers
 * the two steps together.
 */
import { trendOf } from './laboratory/LabChart';
import { labResultRows, leadingNumber, type TubeTest } from './laboratory/labResultRows';
import { axisSteps } from './laboratory/TrendChart';
import { resultKind } from './radiology/resultKind';
import { viewerAddress } from './radiology/viewerAddress';

// Columns are the value, its lower and upper limit, the mark sent with it and the expected colour.
// A comparable number decides alone: 12,5 over 10 is red despite mark 0, and 10 on the limit stays
// default despite mark 3. Where the number settles nothing, the mark does: 7 without limits is red
// through mark 2. A bounded value counts only if its whole span is outside, so <0,01 is blue below
// 0,27 but > 3 stays default between 3,5 and 10.
test.each([
  ['12,5', '3,5', '10', 0, 'RedLid'],
  ['2', '3,5', '10', 0, 'BlueLid'],
  ['10', '3,5', '10', 3, 'DefaultLid'],
  ['0', '3,5', '10', 0, 'BlueLid'],
  ['5,2 H', '1', '5', 0, 'RedLid'],
  ['-3', '-2', '2', 0, 'BlueLid'],
  ['<0,01', '0,27', '4,2', 0, 'BlueLid'],
  ['< 0.27', '0,27', '4,2', 0, 'BlueLid'],
  ['≤0,5', '0.27', '4.2', 1, 'DefaultLid'],
  ['<0,3', null, '5', 0, 'DefaultLid'],
  ['>350', '0', '50', 0, 'RedLid'],
  ['≥ 50', '0', '50', 0, 'RedLid'],
  ['> 3', '3,5', '10', 0, 'DefaultLid'],
  ['>60', '60', null, 0, 'DefaultLid'],
  ['7', null, undefined, 2, 'RedLid'],
  ['3+', 'Negatif', 'Negatif', 2, 'RedLid'],
  ['7', null, '5', 0, 'RedLid'],
  ['3-5', '0', '3', 2, 'RedLid'],
  ['1/40', null, '1/100', 0, 'DefaultLid'],
  ['1:640', null, '1:100', 2, 'RedLid'],
  ['Pozitif', null, null, 2, 'RedLid'],
  ['Azalmış', null, null, 4, 'BlueLid'],
  ['Negatif', null, null, 0, 'DefaultLid'],
  ['Negatif', null, null, null, 'DefaultLid'],
])(
  'the value %p between %p and %p, marked with %p, is %s',
  (sonuc, minDeger, maxDeger, sonucIsaret, renk) => {
    const lisHastaTupTetkik = { sonuc, minDeger, maxDeger, sonucIsaret };
    expect(labResultRows([{ lisHastaTupTetkik }])[0]?.renk).toBe(renk);
  },
);

/**
 * The spread comes last, so a key in `more` replaces the default. Both ids are 1 for each result,
 * which leaves the tube and test names as the only difference.
 */
const result = (tube: string, adi: string, more: TubeTest = {}): TubeTest => ({
  tetkik: { id: 1, adi },
  lisHastaTup: { lisTup: { id: 1, adi: tube } },
  ...more,
});

test('results stand by tube and test, as reported where that differs', () => {
  const reported = { sonuc: '6', sonucByRapor: '6,1', sonucIsaret: 1, sonucIsaretByRapor: { id: 3 } };
  const rows = labResultRows([
    { lisHastaTupTetkik: result('Sarı', 'Üre') },
    { lisHastaTupTetkik: result('Mor', 'Şeker', reported), oncekiSonucList: [result('Mor', 'Şeker')] },
    { lisHastaTupTetkik: result('Mor', 'İnsülin') },
    { lisHastaTupTetkik: result('Sarı', 'Ca', { minDeger: '8' }) },
  ]);
  expect(rows.map(({ tupAdi, baslik }) => `${tupAdi} ${baslik}`)).toEqual([
    'Mor İnsülin',
    'Mor Şeker',
    'Sarı Ca',
    'Sarı Üre',
  ]);
  // toMatchObject looks only at the fields named here. The report's 6,1 and mark 3 win over the
  // plain 6 and mark 1.
  expect(rows[1]).toMatchObject({ sonuc: '6,1', seviye: 3, oncekiSonucList: [{ baslik: 'Şeker' }] });
  // A lone lower limit keeps its dash, and a missing value becomes an empty string rather than
  // undefined.
  expect(rows[2]).toMatchObject({ referans: '8 - ', sonuc: '' });
});

// The dates are day first, so compared as text 02.03.2024 would come before 28.12.2023; the time
// decides between the two results of one day.
test('a trend runs from the oldest result to the newest, also within a day', () => {
  const [row] = labResultRows([
    {
      lisHastaTupTetkik: result('Mor', 'K'),
      oncekiSonucList: [
        result('Mor', 'K', { sonuc: '5,1', sonucTarihi: '02.03.2024 20:00:00' }),
        result('Mor', 'K', { sonuc: '>6', sonucTarihi: '02.03.2024 08:00:00' }),
        result('Mor', 'K', { sonuc: '4', sonucTarihi: '28.12.2023 08:00:00' }),
      ],
    },
  ]);
  // The label drops the time. A value like >6 keeps its text but has no number to plot.
  expect(trendOf(row?.oncekiSonucList ?? [])).toEqual([
    { label: '28.12.2023', text: '4', value: 4 },
    { label: '02.03.2024', text: '>6', value: undefined },
    { label: '02.03.2024', text: '5,1', value: leadingNumber('5,1') },
  ]);
});

test.each([
  [
    [4.1, 5.6],
    [0, 2, 4, 6],
  ],
  [
    [0.12, 0.3],
    [0, 0.1, 0.2, 0.3],
  ],
  [
    [136, 145],
    [0, 50, 100, 150],
  ],
  [
    [-3, 2],
    [-3, -2, -1, 0, 1, 2],
  ],
  [[0], [0, 0.2]],
])('the axis for %j', (values, steps) => {
  // toEqual compares numbers exactly, so a step of 0.1 added up to 0.30000000000000004 would fail
  // the second case. The last case shows that a single 0 still gets an axis with two steps.
  expect(axisSteps(values)).toEqual(steps);
});

const hosts = [
  { host: 'arsiv', address: 'pacs.arsiv.test' },
  { host: '10.0.0.5', address: '192.168.1.9' },
];
// A known host is replaced in the query as well as in front, and an address without a port gets
// 8088. An unknown host leaves the address as it was.
test.each([
  ['http://arsiv:8088/view?id=1', 'http://pacs.arsiv.test:8088/view?id=1'],
  ['http://10.0.0.5/view?id=1', 'http://192.168.1.9:8088/view?id=1'],
  [
    'http://10.0.0.5:8088/v?server=10.0.0.5:8088&id=1',
    'http://192.168.1.9:8088/v?server=192.168.1.9:8088&id=1',
  ],
  ['http://other.test/view', 'http://other.test/view'],
])('the viewer %s is reached at %s', (sent, reached) => {
  expect(viewerAddress(sent, hosts)).toBe(reached);
});

test.each([
  [{ risEntegrasyonTipi: 8 }, 'archiveDocument'],
  [{ risEntegrasyonTipi: '8', sftOrderId: 0 }, 'archiveDocument'],
  [{ risEntegrasyonTipi: 8, ekgOrderId: 5 }, 'images'],
  [{ risEntegrasyonTipi: 1, ekgOrderId: 5 }, 'ecgDocument'],
  [{ ekoOrderId: 5 }, 'images'],
])('the request %j has as result: %s', (request, kind) => {
  expect(resultKind(request)).toBe(kind);
});
