/*
 * Checks the rules of the examination screens without drawing them: which tabs a referral gets,
 * which nursing cards a search finds, and how an admission or a day case is built, checked and
 * sent. The admission tests share the small record made by visit and lay a choice over what
 * admissionOf reads from it. Each case thus names only what the user changed. Where the time
 * matters, the clock is set by hand.
 */
import { isFound, shownCards } from '@/components/clinical/cards/CardGroups';
import {
  type Admission,
  admissionChange,
  admissionOf,
  admitted,
  isDecidedTwice,
  missingOf,
  NONE,
  typedStay,
} from '@/components/clinical/examination/admission';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { nursingGroups } from './nursingGroups';
import { polyclinicTabs } from './polyclinicTabs';

// Covers the three answers on the acceptance: 0 leaves one tab, 1 gives them all, and undefined
// gives them all without their contents. The emergency tab depends on the unit alone: 4400 and
// 1596 bring it, 1000 does not.
test.each<[number | undefined, string, string[]]>([
  [0, '4400', ['Muayene']],
  [1, '1000', ['Muayene', 'Yatış', 'Service', 'Forms', 'Order', 'Diagnosis', 'Dinamik Form']],
  [1, '4400', ['Muayene', 'Yatış', 'Acil', 'Service', 'Forms', 'Order', 'Diagnosis', 'Dinamik Form']],
  [undefined, '1596', ['Muayene', 'Yatış', 'Acil', 'Service', 'Forms', 'Order', 'Diagnosis', 'Dinamik Form']],
])('the tabs with acceptance %p in a unit %s', (kabul, uzmanlikKodu, titles) => {
  // Besides the titles, the contents are counted. Tabs that merely show the warning share one
  // component, so their set has size 1. With an acceptance each tab has its own, which makes 6 for
  // unit 1000. With kabul 0 nothing is left after the first tab, and both sides are 0.
  const tabs = polyclinicTabs({ birimSevk: { kabul, birim: { uzmanlikKodu } } });
  expect(tabs.map(({ title }) => title)).toEqual(titles);
  // Without an answer on the acceptance nothing but the examination is to be had.
  expect(new Set(tabs.slice(1).map(({ Content }) => Content)).size).toBe(
    kabul === undefined ? 1 : tabs.length - 1,
  );
});

/**
 * Maps the title of each group found to the titles of its shown cards. The defaults are an adult,
 * a unit other than obstetrics and a visible pain card, so a test passes just what it varies.
 */
const groups = (text: string, speciality = '1000', showsPain = true) =>
  Object.fromEntries(
    Object.values(nursingGroups({ age: 40, speciality, showsPain }))
      .filter((group) => !group.ignoresSearch && isFound(group, text))
      .map((group) => [group.title, shownCards(group, true, text).map(({ card }) => card.title)]),
  );

// A group can be found while none of its cards is, which gives an empty list rather than no entry.
// 'yara' reaches two groups through their extra search word, and 'doğum' reaches the nursing
// services although the birth card is hidden. That card appears once the speciality is 3000, here
// given as text.
test('the search over the nursing records of a polyclinic patient', () => {
  expect(groups('ağ')).toEqual({ RiskIdentificationEvaluation: ['PainAssessment', 'AgizDegerlendirmeForm'] });
  expect(groups('ağ', '1000', false)).toEqual({ RiskIdentificationEvaluation: ['AgizDegerlendirmeForm'] });
  expect(groups('yara')).toEqual({ IndicatorTrackingDataSheets: [], RiskIdentificationEvaluation: [] });
  expect(groups('bakım')).toEqual({ MaintenanceForm: ['MaintenanceForm'] });
  expect(groups('doğum')).toEqual({ NursingServices: [] });
  expect(groups('doğum', '3000').NursingServices).toHaveLength(1);
});

/**
 * The ids differ so that a number in the result tells where it came from: 9 is the record, 7 the
 * referral, 40 its personel. Unit 1 stands on purpose both as the sending unit and under
 * yatisInfo.
 */
const visit = (gunubirlik: number): PolyclinicRecordEnvelope => ({
  poliklinik: { id: 9 },
  birimSevk: { id: 7, birim: { id: 1 }, personel: { id: 40 } },
  gunubirlikInfo: { gunubirlik },
  yatisInfo: { yatis: 0, birim: { id: 1 } },
  poliklinikAcilNakil: { id: 6 },
});
/**
 * A complete choice by the user, into unit 2 and so away from the sending unit 1. The stay is
 * text, as it comes from an input.
 */
const ward = {
  unit: { id: 2, adi: 'KLİNİK' },
  dayCaseUnit: { id: 2 },
  stay: '3',
  reason: { id: 2, adi: 'Tedavi' },
  urgency: { id: 1, adi: 'Acil' },
};
/**
 * The 40 is found only in the referral's personel, so a match proves that it was taken over from
 * there.
 */
const asDayCase = { gunubirlik: 1, birim: { id: 1 }, personel: { id: 40 } };
/**
 * Both parts are replaced whole by the later spreads, so this visit is a day case and an admission
 * at once, each in unit 2.
 */
const admittedDayCase = {
  ...visit(1),
  gunubirlikInfo: { gunubirlik: 1, birim: { id: 2 } },
  yatisInfo: { yatis: 1, birim: { id: 2 } },
};
/**
 * The unit is the chosen 2, while the personel is still that of the referral.
 */
const asInpatient = { yatis: 1, birim: { id: 2 }, personel: { id: 40 } };

// Each row gives a name, the stored record, the choice laid over it and the part of the request
// that matters. Read the rows in pairs: with an admission poliklinikAcilNakil is emptied, with
// neither it keeps its 6; a day case changed without an admission sends yatis 0, an admitted one
// sends 1.
test.each<[string, PolyclinicRecordEnvelope, Partial<Admission>, object]>([
  [
    'a day case that is admitted',
    visit(1),
    { ...admitted(visit(1), true), ...ward },
    {
      gunubirlikInfo: { ...asDayCase, birim: { id: 2 } },
      yatisInfo: asInpatient,
      poliklinikAcilNakil: { id: null },
    },
  ],
  [
    'a stored admission, which keeps its date',
    { ...visit(0), poliklinik: { id: 9, yatisTarihi: '05.03.2024 10:22:00' }, yatisInfo: { yatis: 1 } },
    ward,
    { poliklinik: { yatisTarihi: '05.03.2024 10:22:00', yatisSuresi: '3' }, yatisInfo: asInpatient },
  ],
  [
    'a day case that has been changed',
    visit(1),
    {},
    { poliklinik: { yatisSuresi: 0, yatisNedeni: 0 }, gunubirlikInfo: asDayCase, yatisInfo: { yatis: 0 } },
  ],
  [
    'a day case of another unit',
    { ...visit(1), gunubirlikInfo: { gunubirlik: 1, birim: { id: 3 } } },
    {},
    { gunubirlikInfo: { birim: { id: 3 } } },
  ],
  [
    'a day case whose stored admission is dropped',
    admittedDayCase,
    admitted(admittedDayCase, false),
    { gunubirlikInfo: asDayCase, yatisInfo: { yatis: 0 } },
  ],
  [
    'a day case that is none',
    visit(1),
    { dayCase: false },
    { gunubirlikInfo: { gunubirlik: 0, birim: null }, yatisInfo: { yatis: 0 } },
  ],
  [
    'a day case that is admitted with its box unticked',
    visit(1),
    { ...ward, inpatient: true, dayCase: false },
    { gunubirlikInfo: { gunubirlik: 1 }, yatisInfo: asInpatient },
  ],
  [
    'an admission',
    visit(0),
    { ...admitted(visit(0), true), ...ward },
    {
      poliklinik: { yatisSuresi: '3', yatisNedeni: 2 },
      gunubirlikInfo: {},
      yatisInfo: asInpatient,
    },
  ],
  [
    'a new day case',
    visit(0),
    { dayCase: true },
    { poliklinik: { yatisTarihi: undefined, yatisSuresi: '' }, gunubirlikInfo: asDayCase, yatisInfo: {} },
  ],
  [
    'a new day case in place of a stored admission',
    { ...visit(0), yatisInfo: { yatis: 1, birim: { id: 2 } } },
    { inpatient: false, dayCase: true },
    { gunubirlikInfo: asDayCase, yatisInfo: { yatis: 0, birim: { id: null } } },
  ],
  [
    'a day case whose doctor is taken back',
    visit(0),
    { dayCase: true, dayCaseDoctor: NONE },
    { gunubirlikInfo: { personel: { id: 0 } } },
  ],
  [
    'neither',
    visit(0),
    {},
    {
      poliklinik: { yatisTarihi: expect.stringMatching(/:00$/) },
      gunubirlikInfo: { gunubirlik: 0, birim: null },
      poliklinikAcilNakil: { id: 6 },
    },
  ],
])('what goes out for %s', (_case, record, choice, body) => {
  // toMatchObject ignores fields that a row doesn't name, so a new field in the request breaks no
  // row. A field named as undefined must really be without a value.
  expect(admissionChange(record, { ...admissionOf(record), ...choice })).toMatchObject(body);
});

// Zero is a real value here and must not be treated as empty: a stay of 0 and an urgency of 0 go
// back as they came. The reason 77 is not in the list, which has just the id 0, and is left out.
test('a stored admission goes back with its zeros, and without a code that its list lacks', () => {
  const poliklinik = { id: 9, yatisSuresi: 0, yatisAciliyeti: 0, yatisNedeni: 77 };
  const record = { ...visit(0), poliklinik, yatisInfo: { yatis: 1 } };
  const list = [{ id: 0, adi: 'İlk' }];
  const admission = admissionOf(record, { YatisinAciliyeti: list, YatisNedeni: list });
  // toEqual compares the whole part but treats a field that is undefined like one that isn't
  // there.
  const sent = admissionChange(record, { ...admission, vteRisk: list[0] }).poliklinik;
  expect(sent).toEqual({ yatisTarihi: expect.any(String), yatisSuresi: 0, yatisAciliyeti: 0 });
});

test('an admission is of the time when it was ticked, and takes back a day case only where none is on the record', () => {
  // Months count from 0 in this constructor, so 4 becomes the 05 of the expected day.
  jest.useFakeTimers({ now: new Date(2026, 4, 2, 1, 30) });
  const moment = { day: '02.05.2026', time: '01:30' };
  expect(admitted(visit(1), true)).toMatchObject({ inpatient: true, moment });
  // The key must be absent, not undefined: the result is spread over the admission, and an
  // undefined dayCase would wipe out the stored day case.
  expect(admitted(visit(1), true)).not.toHaveProperty('dayCase');
  expect(admitted(visit(0), true)).toMatchObject({ inpatient: true, dayCase: false, moment });
  // 99 is the longest stay that can be typed. A third digit empties the field instead of being cut
  // off.
  expect([typedStay('99'), typedStay('100')]).toEqual(['99', '']);
});

// The clock stands shortly after midnight on the first day of a year, while the stored admission
// is from the evening before. Mixing the two would show in day, month and year.
test('an admission has the time of its decision, a stored one keeps its own', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 1, 1, 30) });
  expect(admitted(visit(0), true).moment).toMatchObject({ day: '01.01.2027', time: '01:30' });
  const stored = { poliklinik: { yatisTarihi: '31.12.2026 20:00:00' }, yatisInfo: { yatis: 1 } };
  // The stored time keeps its seconds, whereas a new one has hours and minutes only.
  expect(admitted(stored, true).moment).toEqual({ day: '31.12.2026', time: '20:00:00' });
  // Gives the real clock back, so that later tests don't run on the frozen one.
  jest.useRealTimers();
});

/**
 * Two admissions that differ in nothing but the ward, 5 and 6.
 */
const [toOneWard, toAnother] = [
  { inpatient: true, unit: { id: 5 } },
  { inpatient: true, unit: { id: 6 } },
];

/**
 * The same admission at three moments: before is what the user started from, newest what the
 * service holds by now, and now what the user wants to send. agreed is passed on only where a row
 * has it.
 */
type Choices = Record<'before' | 'newest' | 'now', Partial<Admission>> & { agreed?: Partial<Admission> };

// What counts is whether both sides decided. In 'another reason' the colleague moved the patient
// from ward 5 to 6, but the user left the ward at 5 and changed only the reason, so nothing is
// stopped. With the same wards but an agreed state that was no admission, ward 5 is the user's own
// decision and collides with 6.
test.each<[string, boolean, Choices]>([
  ['an admission', true, { before: {}, newest: toOneWard, now: toAnother }],
  ['a day case', true, { before: {}, newest: toOneWard, now: { dayCase: true } }],
  [
    'a ward that was agreed to',
    true,
    { before: toOneWard, newest: toAnother, now: toOneWard, agreed: { inpatient: false } },
  ],
  ['another reason', false, { before: toOneWard, newest: toAnother, now: { ...toOneWard, reason: NONE } }],
  ['an admission beside a day case', false, { before: {}, newest: { dayCase: true }, now: toOneWard }],
])('%s is stopped by a colleague’s decision: %p', (_case, isStopped, { before, newest, now, agreed }) => {
  // Every state is laid over the same empty visit, so two states differ only by what their row
  // names.
  const admission = (choice: Partial<Admission>) => ({ ...admissionOf(visit(0)), ...choice });
  expect(isDecidedTwice(admission(newest), admission(before), admission(now), agreed)).toBe(isStopped);
});

// The answer is the message for the user, or undefined when nothing is missing. Reason and stay
// may be left out unless the organisation asks for them.
test('an admission needs a unit other than the one that sends, and what the organisation asks for', () => {
  const missing = (choice: Partial<Admission>, rules = {}) =>
    missingOf(visit(0), { ...admissionOf(visit(0)), inpatient: true, ...choice }, rules);
  expect(missing({ ...ward, reason: NONE }, { asksReason: true })).toMatch(/nedenini/);
  expect(missing({ ...ward, stay: '' }, { asksStay: true })).toMatch(/süresini/);
  // No rule asks for the stay here, yet 'abc' is refused: a stay may be empty but not unreadable.
  expect(missing({ ...ward, stay: 'abc' })).toMatch(/süresini/);
  // The visit names its own sending unit 1 under yatisInfo too, and that is answered like no unit
  // at all.
  expect(missing({})).toMatch(/birim seçiniz/);
  expect(missing({ unit: undefined })).toMatch(/birim seçiniz/);
  // Without an admission not even the organisation's rules ask for anything.
  expect(missing({ inpatient: false }, { asksReason: true, asksStay: true })).toBeUndefined();
  expect(missing(ward, { asksReason: true, asksStay: true })).toBeUndefined();
});
