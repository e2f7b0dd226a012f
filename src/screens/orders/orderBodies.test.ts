/*
 * Checks the bodies and texts that the order screens make from entered or listed orders: list
 * queries, lines to save, doses and durations, captions, end dates, and copies for today. No
 * request is sent; the functions are called directly and their results compared. The tests share a
 * clock that is stopped before each of them, and expected dates are written against it. Most
 * tables pair an input with the exact text or value that it must give.
 */
import type { Order } from '@/core/records/order';
import { directiveLine, drugLine, ownMedicineLine } from './added/saveLines';
import { changed, doseProblem, durationTime, hasDose, startDetail } from './entry/orderDetail';
import { copyForToday, copyWarnings } from './list/copyOrder';
import { detailLines, headLines } from './list/orderLines';
import { orderQuery, startFilter } from './list/orderQuery';

// Months count from 0, so this is 20.12.2026 09:05:07 local time. Expected values such as
// "20.12.2026 09:05:07" depend on it.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 11, 20, 9, 5, 7) }));
afterEach(() => jest.useRealTimers());

/**
 * The round trip through JSON drops keys whose value is undefined, so the checks see what would
 * really be sent.
 */
const asSent = (body: object) => JSON.parse(JSON.stringify(body));

describe('the order list asks for', () => {
  // Lays the given fields over the opening filter for referral 7 and writes each criterion as one
  // line. A field given as undefined replaces its default and so removes that criterion.
  const asked = (filter: object, step = 1) =>
    orderQuery(7, step, { ...startFilter(), ...filter }).filter!.map(
      ({ index, property, operator, value }) => `${index} ${property} ${operator} ${value}`,
    );

  test('today in the clinic, and for a polyclinic its own orders', () => {
    expect(asked({})).toEqual([
      '1 birimSevk.id = 7',
      '2 tarihTuru = 1',
      '3 yeri = 2',
      '4 tarih = 20.12.2026 00:00:00',
      '5 e.baslangicTarihi >= 20.12.2026 00:00:00',
      '6 e.bitisTarihi <= 20.12.2026 23:59:59',
      '7 hastaninTumOrderlariListelensin = 0',
    ]);
    // Only step 1 asks for `yeri` 2; the polyclinic's step 2 asks for 1.
    expect(asked({}, 2)[2]).toBe('3 yeri = 1');
  });

  test('a range of days, and only for what is set', () => {
    const days = { tarihTuru: 3, ilkTarih: '01.12.2026', sonTarih: '03.12.2026' };
    // The first three criteria are skipped, as the test above covers them. `durum` 0 must stay,
    // and `karisimNo` follows it as number 8 with no gap.
    expect(
      asked({ ...days, durum: 0, karisimNumarasi: '12', hastaninTumOrderlariListelensin: undefined }).slice(
        3,
      ),
    ).toEqual([
      '4 tarih = 20.12.2026 00:00:00',
      '5 e.bitisTarihi >= 01.12.2026 00:00:00',
      '6 e.bitisTarihi <= 03.12.2026 23:59:59',
      '7 durum = 0',
      '8 karisimNo = 12',
    ]);
  });
});

describe('an order is sent as it was entered', () => {
  const place = { referralId: 7, unitId: 8, yeri: 2 };
  // The end carries an hour that the sent line replaces with 23:59:59, and `doz2` has a comma and
  // a trailing blank that must come out as "0.5".
  const detail = {
    ...startDetail(),
    basTarih: '20.12.2026 09:05:07',
    bitisTarih: '21.12.2026 09:05:07',
    doz1: '2',
    doz2: '0,5 ',
    luzumHalinde: 1,
    baslangicSaati: '08:15',
    uygulamaVerilisSuresi: '1:30',
  };

  // Unit 0 is a real choice: it must survive as `dozBirim` 0 and also reach the note as "Cc". The
  // duration 1:30 goes out twice, in the note and as a time with a date.
  test('a drug, with its own reason for a high dose and the unit "Cc"', () => {
    const drug = { id: 1, stokId: 11, depoId: 4, dozAsimiNedeni: 3 };
    const order = { ...detail, dozBirimi: 0 as const, dozArtirimi: 1, ilacKullanimSekli: 99 };
    expect(asSent(drugLine({ ...drug, detayForm: order }, place))).toEqual({
      id: '',
      durum: 0,
      yeri: 2,
      turu: 1,
      baslangicTarihi: '20.12.2026 09:05:07',
      bitisTarihi: '21.12.2026 23:59:59',
      doz: '2x0.5',
      miktar: 1,
      ilacKullanimSekli: 99,
      tedaviTuru: null,
      luzumHalinde: 1,
      konturVisit: 0,
      sozelOrder: 0,
      acilOrder: 0,
      geciciKarisimId: '',
      karisimOrder: '',
      dozBirim: 0,
      birimSevk: { id: 7 },
      aciklama: 'Süre: 1:30, Doz birimi: Cc',
      birimCarpani: 1,
      dozArtirimi: 1,
      raporTakipNo: '',
      uygulamaSuresi: '20.12.2026 1:30:00',
      eimzaReferans: null,
      eImzaTarihi: null,
      uygulamaBaslangicSaati: '08:15',
      uygulamaSaatAraligi: '',
      damlaMiktari: 0,
      depo: { id: 4 },
      stok: { id: 11 },
      dozAsimiNedeni: { id: 3 },
      birim: { id: 8 },
    });
  });

  // The note runs in a fixed order: serum, duration, dose unit, then the typed text. A blank or
  // "0" serum adds nothing, nor does an untouched detail, and drugs and own medicines must give
  // the same note.
  test.each([
    [{}, ''],
    [{ serumCC: ' ', aciklama: 'Tok karnına' }, 'Tok karnına'],
    [
      { serumCC: '1000', uygulamaVerilisSuresi: '4:00', aciklama: 'Yavaş' },
      'Serum: 1000 cc, Süre: 4:00, Yavaş',
    ],
    [{ serumCC: '0', dozBirimi: 1 as const }, 'Doz birimi: Ölçek'],
  ])('%j reaches the nurse as the note "%s"', (entered, aciklama) => {
    const detayForm = { ...startDetail(), ...entered };
    expect(drugLine({ id: 1, stokId: 11, detayForm }, place)).toMatchObject({ aciklama });
    expect(ownMedicineLine({ id: 6, detayForm }, place)).toMatchObject({ aciklama });
  });

  test('a directive without a dose, and an own medicine', () => {
    const position = { id: 5, durum: 1, aciklama: 'İki saatte bir', detayForm: startDetail() };
    const directive = directiveLine(position, place);
    expect(asSent(directive)).toMatchObject({
      turu: 2,
      durum: 1,
      doz: '',
      aciklama: 'İki saatte bir',
      miktar: '',
      damlaMiktari: null,
      uygulamaSuresi: '',
      eorderTakipDirektif: { id: 5 },
    });
    // Checked on the body itself, before JSON could drop the key: `stok` must be absent, not
    // merely undefined.
    expect(directive).not.toHaveProperty('stok');
    // The medicine's own `aciklama` stands ahead of the duration, unlike the text typed into
    // `detayForm`, which comes last.
    const weekly = { id: 6, aciklama: 'Haftada bir gün', detayForm: { ...detail, dozArttırımı: true } };
    expect(asSent(ownMedicineLine(weekly, place))).toMatchObject({
      turu: 4,
      aciklama: 'Haftada bir gün, Süre: 1:30',
      dozArtirimi: 1,
      miktar: '',
      birimCarpani: 1,
      eorderKendiIlaclari: { id: 6 },
      birim: { id: 8 },
    });
  });
});

// Type 1 counts hours and type 2 minutes, so "1,5" hours and "90" minutes both give 1:30, while
// "08:45" is kept as it is. Null means that nothing was entered, undefined that the text can't be
// read as a duration.
test.each([
  ['2', 1, '2:00'],
  ['1,5', 1, '1:30'],
  ['90', 2, '1:30'],
  ['08:45', 1, '08:45'],
  ['', 1, null],
  [null, 1, null],
  ['iki', 1, undefined],
  ['-1', 1, undefined],
  ['1:x', 1, undefined],
])('the duration "%s" of type %s runs %s', (uygulamaVerilisSuresi, uygulamaVerilisSuresiVeri, time) => {
  const types = [
    { id: 1, adi: 'SAAT' },
    { id: 2, adi: 'DAKİKA' },
  ];
  expect(durationTime({ ...startDetail(), uygulamaVerilisSuresi, uygulamaVerilisSuresiVeri }, types)).toBe(
    time,
  );
});

// Undefined means that the dose is fine. A comma is the decimal sign; "5.000" is answered with the
// spelling without a dot, so that it isn't taken for 5.
test.each([
  ['2', '0,5', undefined],
  [3, '2', undefined],
  ['1', '', 'Doz alanı boş olamaz.'],
  ['1', '2a', 'Doz alanı sayı olmalıdır.'],
  [3, '0,', 'Doz alanı sayı olmalıdır.'],
  ['-1', '2', 'Doz alanı sayı olmalıdır.'],
  ['2', '5.000', 'Noktasız yazınız: 5000'],
  [3, '125', 'Doz alanı en fazla 2 karakter olabilir.'],
])('a dose of %s x %s: %s', (doz1, doz2, problem) => {
  // In the table a number as `doz1` marks the partial dose, for which "125" is too long.
  const isPartial = typeof doz1 === 'number';
  expect(doseProblem({ ...startDetail(), doz1, doz2 }, isPartial)).toBe(problem);
});

test.each([
  [0, undefined],
  [1, 'Evet'],
  [2, 'Red'],
  [3, 'Onay İptal Edilmiş'],
])('the specialist’s answer %s reads %s', (ehuOnay, text) => {
  expect(Object.fromEntries(detailLines({ id: 1, ehuOnay }))['Ehu Onay:']).toBe(text);
});

// The stored point is shown as a comma, and a third factor is left out: "1x1x3" reads "1x1".
test.each([
  ['2x0.5', '2x0,5'],
  ['1x1x3', '1x1'],
  [undefined, ''],
])('the dose %s reads %s', (doz, text) =>
  expect(Object.fromEntries(headLines({ id: 1, doz }))['Doz: ']).toBe(text),
);

// The end is told only once it has passed: 20.12. 23:59:59 is still ahead of the stopped clock,
// 19.12. is behind it. An `orderOnayDurum` of 0 is told as not approved, but not beside a stopped
// order, and a missing one is not told.
test.each([
  [{ durum: 1, orderOnayDurum: 1 }, undefined],
  [{ durum: 1 }, undefined],
  [{ durum: 2, orderOnayDurum: 0 }, 'Durum: Tedavi Durduruldu'],
  [{ durum: 0, orderOnayDurum: 0 }, 'Onay Durumu: Onaylanmamış'],
  [{ durum: 1, orderOnayDurum: 2 }, 'Onay Durumu: Red'],
  [{ durum: 1, bitisTarihi: '20.12.2026 23:59:59' }, undefined],
  [
    { durum: 1, orderOnayDurum: 2, bitisTarihi: '19.12.2026 23:59:59' },
    'Onay Durumu: Red, Bit. Tar.: 19.12.2026 23:59:59',
  ],
])('a closed row of %j tells %s', (order, text) => {
  // Keeps the state and end lines that have a value; a row with none left becomes undefined.
  const told = headLines({ id: 1, ...order }).filter(
    ([caption, value]) => /Durum|Bit/.test(caption) && value,
  );
  expect(told.map((line) => line.join('')).join(', ') || undefined).toBe(text);
});

// Whether a dose still falls between 23:40 and the order's end. Every 8 hours from 07:00 gives
// 07:00, 15:00 and 23:00, all past; 6 hours after 18:00 is midnight, just beyond the end at
// 23:59:59. Without a start hour the dose is due at once.
test.each([
  ['from 00:00, until midnight', '4x1', '00:00', '', 20, false],
  ['from 00:00, until tomorrow', '4x1', '00:00', '', 21, true],
  ['every 8 hours from 07:00', '1x1', '07:00', '08:00', 20, false],
  ['every 6 hours from 18:00', '1x1', '18:00', '06:00', 20, false],
  ['at 23:45', '1x0.5', '23:45', '', 20, true],
  ['at once', '1x1', null, null, 20, true],
])('an order of 23:40 %s is given: %s', (_, doz, uygulamaBaslangicSaati, uygulamaSaatAraligi, end, given) => {
  jest.setSystemTime(new Date(2026, 11, 20, 23, 40));
  const picked = { doz, uygulamaBaslangicSaati, uygulamaSaatAraligi };
  const days = { baslangicTarihi: '20.12.2026 23:40:00', bitisTarihi: `${end}.12.2026 23:59:59` };
  expect(hasDose({ ...picked, ...days })).toBe(given);
});

type Picks = [end: 'start' | 'end', day: number][];

// The end never lies before the start. An end that wasn't picked follows the start both ways, 29
// and then 28. A picked one is remembered: 23 gives way to a start on the 25th and comes back when
// the start returns to the 22nd.
test.each<[picks: Picks, end: number]>([
  [[['start', 22]], 22],
  [
    [
      ['start', 29],
      ['start', 28],
    ],
    28,
  ],
  [
    [
      ['start', 22],
      ['end', 21],
    ],
    22,
  ],
  [
    [
      ['start', 22],
      ['end', 23],
    ],
    23,
  ],
  [
    [
      ['end', 23],
      ['start', 25],
      ['start', 22],
    ],
    23,
  ],
])('after the picks %j an order ends on the %s', (picks, end) => {
  const moment = (day: number) => `${day}.12.2026 09:00:00`;
  // Each pick works on the result of the one before, so their order matters.
  const detail = picks.reduce(
    (now, [name, day]) => changed(now, { [name === 'start' ? 'basTarih' : 'bitisTarih']: moment(day) }),
    startDetail(),
  );
  // A change to another field must leave the end where the picks put it.
  expect(changed(detail, { aciklama: 'Tok' }).bitisTarih).toBe(moment(end));
});

describe('a copy for today', () => {
  // An order that ended yesterday, with the empty records and zeros that a copy has to clear up.
  const listed = {
    id: 9,
    etar: '19.12.2026 08:00:00',
    ekul: { id: 1 },
    durum: 1,
    doz: '2x1',
    baslangicTarihi: '19.12.2026 08:00:00',
    bitisTarihi: '19.12.2026 23:59:59',
    damlaMiktari: 0,
    karisimOrder: 0,
    dozBirim: 0,
    birim: { id: 8, adi: 'Klinik', birimDonusum: {} },
    depo: { id: 4, adi: 'Depo' },
    eorderKendiIlaclari: {},
    eorderTakipDirektif: { id: 5, adi: 'ANT', takipDirektifForm: 2 },
    stok: { id: 11, adi: 'İlaç', turu: 1, ilacSkRapor: 0 },
  };
  const copied = (turu: number, other = {}) => asSent(copyForToday({ ...listed, turu, ...other } as Order));

  test('runs from now until midnight, keeps the unit "Cc" and names its records by id', () => {
    const drug = copied(1);
    // Zeros are not treated alike: `damlaMiktari` and `karisimOrder` become empty, while
    // `dozBirim` stays 0 because that is the unit "Cc".
    expect(drug).toMatchObject({
      id: '',
      durum: 1,
      doz: '2x1',
      baslangicTarihi: '20.12.2026 09:05:07',
      bitisTarihi: '20.12.2026 23:59:59',
      damlaMiktari: '',
      karisimOrder: '',
      dozBirim: 0,
      eimzaReferans: null,
    });
    expect([drug.stok, drug.depo, drug.birim]).toEqual([{ id: 11 }, { id: 4 }, { id: 8, adi: 'Klinik' }]);
    for (const gone of ['ekul', 'etar', 'eorderKendiIlaclari', 'eorderTakipDirektif'])
      expect(drug).not.toHaveProperty(gone);
  });

  // A stopped order (2) starts afresh, a drug in state 0 and a directive in state 1. A directive
  // in state 0 keeps it.
  test.each([
    [1, 2, 0],
    [2, 2, 1],
    [2, 0, 0],
  ])('of kind %s in state %s runs in state %s', (turu, durum, state) =>
    expect(copied(turu, { durum }).durum).toBe(state),
  );

  // Only a refusal (2) is removed, together with its reason; an approval (1) is carried into the
  // copy.
  test('of a refused order is not refused', () => {
    const copy = copied(1, { orderOnayDurum: 2, ehuOnay: 2, redAciklama: 'Doz azaltılmalı.' });
    for (const gone of ['orderOnayDurum', 'ehuOnay', 'redAciklama']) expect(copy).not.toHaveProperty(gone);
    expect(copied(1, { orderOnayDurum: 1 })).toMatchObject({ orderOnayDurum: 1 });
  });

  test('is asked about where the order was stopped, runs today already, or has no hour left', () => {
    const order = { ...listed, turu: 1, eorderTakipDirektif: {} } as Order;
    const running = { ...order, id: 10, bitisTarihi: '22.12.2026 23:59:59' };
    const directive = { ...running, turu: 2 };
    const asked = (one: Order, ...today: Order[]) => copyWarnings(one, today);
    // None of these stands in the way: the order itself, a directive, another drug, a stopped
    // order and a refused one.
    expect(
      asked(
        order,
        order,
        directive,
        { ...running, stok: { id: 12 } },
        { ...running, durum: 2 },
        { ...running, orderOnayDurum: 2 },
      ),
    ).toEqual([]);
    expect(asked(order, { ...order, durum: 2 }, running)).toEqual([
      'İlaç (2x1): tedavi durduruldu, bitiş 19.12.2026 23:59',
      'İlaç (2x1): bugün sürüyor, bitiş 22.12.2026 23:59',
    ]);
    // The clock stands at 09:05:07, so the one dose at 08:00 is past and the next would fall after
    // the copy's end at midnight.
    const atEight = { ...order, doz: '1x1', uygulamaBaslangicSaati: '08:00' };
    expect(asked(atEight)).toEqual(['İlaç (1x1, 08:00): saati geçti, bugün dozu yok']);
  });

  test('of a directive has no unit and keeps the rest whole', () => {
    const directive = copied(2);
    expect(directive).toMatchObject({ eorderTakipDirektif: { id: 5 }, stok: listed.stok, depo: listed.depo });
    // `toMatchObject` lets further fields pass, so this makes sure that only the id is left.
    expect(directive.eorderTakipDirektif).toEqual({ id: 5 });
    expect(directive).not.toHaveProperty('birim');
  });
});
