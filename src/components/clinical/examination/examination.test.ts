/*
 * Checks the rules behind an examination and an observation: what may be accepted or changed, what
 * a save sends, and how two people's changes are joined. Most tests build a record with one
 * helper, turn it into form state with `examinedOf` or `observationOf`, alter that state and
 * compare the body that comes out. Where a colleague has written meanwhile, the edit is first laid
 * over the newest state. The clock stands still for the whole file, so times can be compared to
 * the second; only the last test talks to a service, and that one is faked.
 */
import { formatDateTime } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import type { Examination, PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { withNulls, withoutNulls } from '@/core/service/nulls';
import { fakeService, Refusal } from '@/testing/fakeService';
import { changeRefusal, hasCaseData, hasRuleSet } from './acceptance';
import {
  examinedOf,
  examinedOver,
  hidesNotes,
  openingNotes,
  typedMeasure,
  VKIHesapla,
  withDiagnoses,
} from './examination';
import { changedExamination, newExamination } from './examinationBodies';
import {
  isBegunTwice,
  lengthOf,
  missingOf,
  type Observation,
  observationChange,
  observationOf,
  observationOver,
  taken,
} from './observation';
import { getPoliklnikData } from './vitalFindings';

jest.useFakeTimers({ now: new Date(2024, 4, 14, 12, 0) });

const [NO, YES] = [
  { id: 0, adi: 'Hayır' },
  { id: 1, adi: 'Evet' },
] as const;

/**
 * A moment before the fixed noon: `ago(6, 59)` goes back 419 minutes, to 05:01 of the same day.
 */
const ago = (hours: number, minutes = 0) => formatDateTime(Date.now() - (hours * 60 + minutes) * 60_000);

/**
 * `poliklinik` and `birimSevk` are merged one level deep, since they follow the spread of `more`;
 * any other part given in `more` replaces the default whole. Within `birimSevk`, a given
 * `hastaGelis` replaces `{ id: 6 }` entirely, and an explicit undefined removes it.
 */
const record = (more: PolyclinicRecordEnvelope = {}): PolyclinicRecordEnvelope => ({
  triaj: 2,
  hastaTaniInfoList: [{ hastaTani: { id: 90, tani: { id: 5, adi: 'Astım', kodu: 'J45' }, taniTipi: 1 } }],
  gunubirlikInfo: { gunubirlik: 1, birim: { id: 70 }, personel: { id: 71 } },
  ...more,
  poliklinik: { id: 9, boy: 180, kilo: 81, muayeneGecBaslamaNeden: 4, ...more.poliklinik },
  birimSevk: {
    id: 7,
    kabul: 1,
    personel: { id: 40 },
    birimSevkDoktorNotlar: { id: 8, sikayet: 'Öksürük' },
    hastaGelis: { id: 6 },
    ...more.birimSevk,
  },
});

// 81 kg at 1.80 m is 81 / 3.24 = 25.00. No height gives 0.00 instead of a division by zero, and a
// height of 1 cm, which would come to 810000, gives an empty text.
test.each([
  [180, 81, '25.00'],
  [0, 81, '0.00'],
  [1, 81, ''],
  ['', '', '0.00'],
] as const)('height %p and weight %p give the index %s', (boy, kilo, index) => {
  expect(VKIHesapla(boy, kilo)).toBe(index);
});

// Decimals are cut off, not rounded: 175,8 becomes 175. Anything above the limit in the second
// argument becomes that limit, and empty or negative input becomes 0.
test.each([
  ['175,8', 175],
  ['300', 250],
  ['', 0],
  ['-5', 0],
])('the height "%s" is taken as %p', (text, height) => {
  expect(typedMeasure(text, 250)).toBe(height);
});

// Asthma is on the record already, so only anaemia is added, with type 2. A `taniTuruList` on one
// pick, even an empty one, turns down the whole pick, anaemia included.
test('picked diagnoses come once, and none of them when one needs a form of the web application', () => {
  const present = examinedOf(record()).diagnoses;
  const [asthma, anaemia] = [{ id: 5 }, { id: 6, kodu: 'D50', adi: 'Anemi' }];
  expect(withDiagnoses(present, [asthma, anaemia])).toEqual([...present, { tani: anaemia, taniTipi: 2 }]);
  expect(withDiagnoses(present, [anaemia, { id: 7, taniTuruList: [] }])).toBeUndefined();
});

// The second pair differs from the first only in its second code and the third only in its first,
// so both codes are shown to matter.
test('only psychiatrists read the notes on psychiatric patients', () => {
  expect([hidesNotes('1400', '1000'), hidesNotes('1400', '1600'), hidesNotes('1000', '1000')]).toEqual([
    true,
    false,
    false,
  ]);
});

// Exactly seven hours is enough and 6:59 is not. An end that is empty or undefined counts as still
// going on; an end, an absent start or a `musahadeyeAlindi` of 0 silences the note.
test('an observation that has lasted seven hours is told of until it ends', () => {
  const observed = (musahadeGirisTarihi: string, musahadeCikisTarihi?: string, musahadeyeAlindi = 1) =>
    openingNotes({ poliklinik: { musahadeGirisTarihi, musahadeCikisTarihi, musahadeyeAlindi } }, {}).length;
  expect([
    observed(ago(7), ''),
    observed(ago(7)),
    observed(ago(6, 59), ''),
    observed(ago(7), ago(1)),
    observed('', ''),
    observed(ago(7), '', 0),
  ]).toEqual([1, 1, 0, 0, 0, 0]);
});

/**
 * The given `hastaGelis` takes the place of the default one, so by default the visit has no way of
 * admission.
 */
const unit = (uzmanlikKodu: string, hastaGelis = {}) =>
  record({ birimSevk: { birim: { uzmanlikKodu }, hastaGelis } });
const panel = (hastaGelis: PatientPanel['hastaGelis'] = {}): PatientPanel => ({ hastaGelis });

// The last two rows use a unit outside the list, which shows that the way of admission or the kind
// of case is enough alone. Without a unit code there is nothing to look up, so the list can't
// apply.
test.each<[string, PolyclinicRecordEnvelope, PatientPanel, boolean]>([
  ['a unit of the list', unit('3600'), panel(), true],
  ['another unit', unit('1000'), panel(), false],
  ['a unit without a code', record(), panel(), false],
  ['a way of admission', unit('1000', { kabulSekli: 3 }), panel(), true],
  ['a kind of case', unit('1000'), panel({ vakaTuru: { id: 5, adi: '' } }), true],
])('rules against an acceptance: %s', (_case, of, patient, ruled) => {
  expect(hasRuleSet(of, patient, '1574,3600')).toBe(ruled);
});

// Each false case breaks one condition: "HAYIR" is not a number and so neither 1 nor 2, then the
// protocol is empty, then the unit is another one.
test('the case system has data on ambulance cases of the emergency unit', () => {
  const called = { atnProtokol: 'A1' };
  expect([
    hasCaseData(unit('4400', called), '2'),
    hasCaseData(unit('4400', called), 'HAYIR'),
    hasCaseData(unit('4400', { atnProtokol: '' }), '2'),
    hasCaseData(unit('1000', called), '2'),
  ]).toEqual([true, false, false, false]);
});

// Only whole hours count: 24:59 is 24, which is not above the limit of 24, while 25:00 is 25 and
// is refused. An observation that was taken back doesn't count, however long ago it began.
test.each<[string, PolyclinicRecordEnvelope, PatientPanel, RegExp | undefined]>([
  ['an ordinary visit', unit('1000'), panel(), undefined],
  [
    'an observation of 24:59',
    record({ poliklinik: { musahadeGirisTarihi: ago(24, 59) } }),
    panel(),
    undefined,
  ],
  [
    'an observation that was taken back',
    record({ poliklinik: { musahadeGirisTarihi: ago(25), musahadeyeAlindi: 0 } }),
    panel(),
    undefined,
  ],
  ['an observation of 25:00', record({ poliklinik: { musahadeGirisTarihi: ago(25) } }), panel(), /24 saati/],
  ['a ruled unit', unit('3600', { kabulSekli: 3 }), panel(), /^WEB/],
  ['an in-patient', unit('1000'), panel({ hastaTuru: { id: 2, adi: '' } }), /geçici süre/],
])('changing %s', (_case, of, patient, refusal) => {
  // This list names ruled units in every row, so the WEB refusal depends on the unit's own code
  // and on the way of admission or kind of case.
  const text = changeRefusal(of, patient, '1574,3600');
  // `toMatch` fails on undefined as well, so a refusal that doesn't come is noticed too.
  if (refusal) expect(text).toMatch(refusal);
  else expect(text).toBeUndefined();
});

// Passing the same state as before and after stands for a save without edits. What the form
// doesn't show, such as `muayeneGecBaslamaNeden`, must still go back.
test('a change sends back what it was given, and of the diagnoses only what has changed', () => {
  const before = examinedOf(record());
  const unchanged = changedExamination(record(), before, before);
  expect(unchanged).toMatchObject({
    triaj: 2,
    gunubirlikInfo: record().gunubirlikInfo,
    poliklinik: { boy: 180, kilo: 81, muayeneGecBaslamaNeden: 4, acilSevk: 0 },
    birimSevk: { birimSevkDoktorNotlar: { id: 8, sikayet: 'Öksürük', hikaye: '' } },
  });
  // The keys must be absent, not merely empty: an untouched list of diagnoses and an untouched
  // doctor are left out of the body.
  expect(unchanged).not.toHaveProperty('hastaTaniInfoList');
  expect(unchanged.birimSevk).not.toHaveProperty('personel');

  // A diagnosis with a new type is deleted and entered again: 90 goes to the list of deletions,
  // and diagnosis 5 is sent with type 2. The doctor appears because 41 differs from the stored 40.
  const diagnoses = before.diagnoses.map((one) => ({ ...one, taniTipi: 2 }));
  expect(changedExamination(record(), before, { ...before, diagnoses, doctor: { id: 41 } })).toMatchObject({
    silinecekHastaTaniIdList: [90],
    hastaTaniInfoList: [{ hastaTani: { tani: { id: 5 }, taniTipi: 2 } }],
    birimSevk: { personel: { id: 41 } },
  });
});

test('a change keeps what others have written, found and taken back since the examination was opened', () => {
  const before = examinedOf(record());
  const [asthma] = before.diagnoses;
  const anaemia = { tani: { id: 6, kodu: 'D50', adi: 'Anemi' }, taniTipi: 2 };
  // The user's share: a decision in the notes, asthma changed from type 1 to 2, and anaemia added.
  const now = {
    ...before,
    notes: { ...before.notes, kararTedavi: 'Yatış' },
    diagnoses: [{ ...asthma, taniTipi: 2 } as typeof anaemia, anaemia],
  };
  const gout = { id: 91, tani: { id: 7, adi: 'Gut', kodu: 'M10' }, taniTipi: 1 };
  // The edits are laid over the newest state and then compared with that same newest state, not
  // with the opened one, so a colleague's work never shows up as a change by the user.
  const sentOn = (newest: PolyclinicRecordEnvelope) =>
    changedExamination(newest, examinedOf(newest), examinedOver(examinedOf(newest), before, now));

  const changed = record({
    yatisInfo: { yatis: 1 },
    triaj: 3,
    poliklinik: { boy: 181 },
    birimSevk: { birimSevkDoktorNotlar: { id: 8, sikayet: 'Öksürük', hikaye: 'Penisilin sonrası döküntü' } },
    hastaTaniInfoList: [...(record().hastaTaniInfoList ?? []), { hastaTani: gout }],
  });
  // The index follows the colleague's height: 81 / 1.81² = 24.72. Gout appears in neither list,
  // because the user didn't touch it; `toMatchObject` compares array lengths, so an extra entry
  // would fail here.
  expect(sentOn(changed)).toMatchObject({
    yatisInfo: { yatis: 1 },
    triaj: 3,
    poliklinik: { boy: 181, vki: '24.72' },
    birimSevk: { birimSevkDoktorNotlar: { hikaye: 'Penisilin sonrası döküntü', kararTedavi: 'Yatış' } },
    silinecekHastaTaniIdList: [90],
    hastaTaniInfoList: [{ hastaTani: { tani: { id: 5 }, taniTipi: 2 } }, { hastaTani: { tani: { id: 6 } } }],
  });
  // Here the colleague has removed asthma and entered the same anaemia. Changing the type of
  // asthma must not bring it back, and anaemia must not be entered twice, so no list remains.
  const foundToo = sentOn(record({ hastaTaniInfoList: [{ hastaTani: { id: 92, ...anaemia } }] }));
  expect(foundToo).not.toHaveProperty('hastaTaniInfoList');
  expect(foundToo).not.toHaveProperty('silinecekHastaTaniIdList');
  // Another type has given it another id.
  const retyped = sentOn(
    record({ hastaTaniInfoList: [{ hastaTani: { id: 93, tani: { id: 5, adi: 'Astım' }, taniTipi: 3 } }] }),
  );
  // The deletion names the id that asthma has now, 93, and not the 90 it had when the examination
  // was opened.
  expect(retyped.silinecekHastaTaniIdList).toEqual([93]);
});

// The record goes through `withoutNulls` on its way in and `withNulls` on its way out. Height and
// weight must come back as null and not as 0, which would read as a measurement.
test('what nobody has measured or entered yet goes back as null', () => {
  const blank = { boy: null, kilo: null, musahadeCikisTarihi: null };
  const stay = withoutNulls({
    poliklinik: { id: 9, ...blank },
    birimSevk: { id: 7 },
  }) as PolyclinicRecordEnvelope;
  const held = examinedOf(stay);
  expect(withNulls(changedExamination(stay, held, held))).toMatchObject({ poliklinik: blank });
  expect(withNulls(observationChange(stay, observationOf(stay), {}))).toMatchObject({
    poliklinik: { boy: null, kilo: null },
  });
});

// The ids of the examination and its notes are null although the record holds 9 and 8. Without a
// `hastaGelis` the body can't be built, and the call throws.
test('an acceptance names doctor, notes and every diagnosis, and an assistant only when one was picked', () => {
  const body = newExamination(record(), examinedOf(record()), undefined);
  expect(body).toMatchObject({
    poliklinik: { id: null, muayeneBitisTarihi: ago(0) },
    birimSevk: { id: 7, personel: { id: 40 }, birimSevkDoktorNotlar: { id: null, sikayet: 'Öksürük' } },
    hastaTaniInfoList: [{ hastaTani: { tani: { id: 5 }, taniTipi: 1 } }],
  });
  expect(body.poliklinik).not.toHaveProperty('asistan');
  const ofNobody = record({ birimSevk: { hastaGelis: undefined } });
  expect(() => newExamination(ofNobody, examinedOf(ofNobody), undefined)).toThrow();
  expect(newExamination(record(), examinedOf(record()), { id: 50 }).poliklinik).toHaveProperty('asistan', {
    id: 50,
  });
});

test('an observation begins now, goes out as it came, and makes a day case of the examining unit', () => {
  const stay = record({
    poliklinik: { musahadeGirisTarihi: '14.05.2024 08:13:22', musahadeSebebi: 5, musadeAlinmaSebeb: 'Takip' },
    birimSevk: { birim: { id: 3 }, personel: { id: 40 } },
  });
  const held = observationOf(stay);
  // Nothing was begun, so the stored start keeps its seconds, an absent end goes out as a single
  // space, and the day case stays with 70 and 71.
  expect(observationChange(stay, held, { userId: 1 })).toMatchObject({
    poliklinik: {
      musahadeyeAlindi: 0,
      musahadeGirisTarihi: '14.05.2024 08:13:22',
      musahadeCikisTarihi: ' ',
      musadeAlinmaSebeb: 'Takip',
    },
    gunubirlikInfo: { gunubirlik: 1, birim: { id: 70 }, personel: { id: 71 } },
  });
  // Beginning the observation takes the time from the clock and moves the day case to the
  // examining unit 3 and doctor 40.
  expect(observationChange(stay, { ...held, ...taken(YES, held, held) }, { userId: 1 })).toMatchObject({
    poliklinik: { musahadeyeAlindi: 1, musahadeGirisTarihi: '14.05.2024 12:00:00' },
    gunubirlikInfo: { gunubirlik: 1, birim: { id: 3 }, personel: { id: 40 } },
  });
  const observed = { ...stay, poliklinik: { ...stay.poliklinik, musahadeyeAlindi: 1 } };
  // An observation that was already running leaves the stored day case alone; only a new one moves
  // it.
  expect(observationChange(observed, { ...held, observed: true }, {}).gunubirlikInfo).toEqual(
    record().gunubirlikInfo,
  );
});

// Each row gives the stored observation and the times expected after "Hayır" and "Evet". Only one
// still going on gets its 07:33:00 back; otherwise a new one begins at 12:00 without an end.
test.each<[string, Partial<Examination>, [entry: string, exit: string]]>([
  ['is going on', { musahadeyeAlindi: 1, musahadeGirisTarihi: '14.05.2024 07:33:00' }, ['07:33:00', '']],
  [
    'has ended',
    {
      musahadeyeAlindi: 1,
      musahadeGirisTarihi: '14.05.2024 07:33:00',
      musahadeCikisTarihi: '14.05.2024 09:45:00',
    },
    ['12:00', ''],
  ],
  ['was taken back', { musahadeyeAlindi: 0, musahadeGirisTarihi: '13.05.2024 07:33:00' }, ['12:00', '']],
])('"Hayır" and then "Evet" where an observation %s', (_case, poliklinik, [entry, exit]) => {
  // `taken` returns only the fields that change, so each answer is spread over the state before
  // it.
  const before = observationOf({ poliklinik });
  const no = { ...before, ...taken(NO, before, before) };
  const yes = { ...no, ...taken(YES, before, no) };
  expect(yes).toMatchObject({
    observed: true,
    entry: { day: '14.05.2024', time: entry },
    exit: { time: exit },
  });

  // What has been begun and corrected in the form survives a slip of the finger, too.
  const corrected = { ...yes, entry: { day: '14.05.2024', time: '11:45' } };
  // Only `observed` comes back, so the corrected 11:45 already in the form is not overwritten by
  // the stored time or the clock.
  expect(taken(YES, before, { ...corrected, ...taken(NO, before, corrected) })).toEqual({ observed: true });
});

const begun = (musahadeGirisTarihi: string, musahadeCikisTarihi = '') => ({
  poliklinik: { musahadeyeAlindi: 1, musahadeGirisTarihi, musahadeCikisTarihi },
});
const [AT_SEVEN, AT_NINE, AT_TEN] = ['14.05.2024 07:00:00', '14.05.2024 09:00:00', '14.05.2024 10:00:00'];

// The columns are the opened record, the newest one and the user's. In the second row the first
// observation had ended, so a later start is a new one; in the last it was still open, so a later
// start only corrects it.
test.each<[string, PolyclinicRecordEnvelope, PolyclinicRecordEnvelope, PolyclinicRecordEnvelope, boolean]>([
  ['both begin the first one', {}, begun(AT_NINE), begun(AT_NINE), true],
  ['both begin another one', begun(AT_SEVEN, AT_NINE), begun(AT_TEN), begun(AT_NINE), true],
  ['the user begins one', {}, {}, begun(AT_NINE), false],
  ['the colleague begins one', {}, begun(AT_NINE), {}, false],
  ['the colleague ends it', begun(AT_SEVEN), begun(AT_SEVEN, AT_NINE), begun(AT_SEVEN), false],
  ['both correct its entry', begun(AT_SEVEN), begun(AT_NINE), begun(AT_TEN), false],
])('an observation of two physicians: %s', (_case, before, newest, now, isTwice) => {
  // The arguments come in another order than the columns: newest, before, now.
  expect(isBegunTwice(observationOf(newest), observationOf(before), observationOf(now))).toBe(isTwice);
});

// Changing reason 5 to 1 drops the explanation, and one typed under reason 1 isn't sent. A stored
// one stays when neither it nor the reason was touched.
test('an explanation goes with the reason that asked for it', () => {
  const sent = (was: Partial<Observation>, changes: Partial<Observation>) => {
    const before = { ...observationOf({}), ...was };
    return observationOver(before, before, { ...before, ...changes }).explanation;
  };
  expect(sent({ reason: 5, explanation: 'Zehirlenme' }, { reason: 1 })).toBe('');
  expect(sent({ reason: 1, explanation: 'Zehirlenme' }, { longStayReason: 'Yatak yok' })).toBe('Zehirlenme');
  expect(sent({ reason: 1 }, { explanation: 'Vazgeçildi' })).toBe('');
});

// 07:45 to 09:30 is 1 hour 45 minutes, and 23:45 to 00:05 is 20 minutes across midnight. No length
// is shown without an end, without its time of day, or when the end precedes the start.
test.each([
  ['14.05.2024 07:45', '14.05.2024 09:30:00', '1 saat 45 dakika'],
  ['13.05.2024 23:45', '14.05.2024 00:05', '0 saat 20 dakika'],
  ['14.05.2024 07:45', '', ''],
  ['14.05.2024 07:45', '14.05.2024', ''],
  ['14.05.2024 07:45', '14.05.2024 07:30', ''],
])('an observation from %s to %s', (musahadeGirisTarihi, musahadeCikisTarihi, length) => {
  expect(lengthOf(observationOf({ poliklinik: { musahadeGirisTarihi, musahadeCikisTarihi } }))).toBe(length);
});

// An empty list means the names are not available, so the held id 5 is accepted. A filled list
// without 5 makes the reason count as not given.
test('the reason of an observation counts also while its names could not be read', () => {
  const held = observationOf(record({ poliklinik: { musahadeSebebi: 5 } }));
  const missing = [[{ id: 5, adi: 'Takip' }], [], [{ id: 6, adi: 'Tetkik' }]].map((reasons) =>
    missingOf(held, reasons),
  );
  expect(missing.map((words) => /Sebebi/.test(words ?? ''))).toEqual([false, false, true]);
  expect(missingOf({ ...held, reason: undefined }, [])).toMatch('Sebebi');
});

// The colleague's end and bed 4 survive a change of the long-stay reason. Moving to unit 2 clears
// the bed, since it belongs to unit 1.
test('a change of an observation keeps its end, and another unit has none of the former beds', () => {
  const begun = { musahadeyeAlindi: 1, musahadeBirim: { id: 1 } };
  const before = observationOf(record({ poliklinik: begun }));
  const stored = record({
    poliklinik: { ...begun, musahadeCikisTarihi: '14.05.2024 11:30:00', musahadeYatak: { id: 4 } },
  });
  const newest = observationOf(stored);
  expect(observationOver(newest, before, { ...before, longStayReason: 'Servis dolu' })).toMatchObject({
    exit: newest.exit,
    bed: { id: 4 },
    longStayReason: 'Servis dolu',
  });
  const moved = observationOver(newest, before, { ...before, unit: { id: 2 } });
  const { poliklinik } = observationChange(stored, moved, {});
  expect(poliklinik).toMatchObject({ musahadeBirim: { id: 2 }, musahadeYatak: { id: undefined } });
});

test('a consultant names the bed, and nobody in place of an unknown observer', () => {
  const { poliklinik } = observationChange(record(), observationOf(record()), {
    userId: 1,
    ofConsultation: true,
  });
  // The text form leaves out undefined ids, so `{}` shows that both keys are sent without one, and
  // that user 1 is not entered as the observer.
  expect(JSON.stringify(poliklinik)).toMatch(/"musahadeEdenKullanici":{}.*"musahadeYatak":{}/);
  expect(poliklinik).not.toHaveProperty('boy');
});

test('the triage since the referral stands above the newest measurements until the acceptance, and may fail', async () => {
  const ekul = { kullanici: { kimlik: { adiSoyadi: 'MEHMET POLAT' } } };
  const triage = 'patientAssent/list/patientTriageList';
  const { answers, sent } = fakeService({
    [triage]: { data: [{ tarih: '14.05.2024 08:12:00', ekul }] },
    'polyclinic/get/digerIslemBirimSevkListesi/7': {
      data: {
        poliklinikDigerBilgiDetayList: ['14.05.2024 09:30:00', '14.05.2024 11:45:00'].map((olcumZamani) => ({
          olcumZamani,
          ekul,
        })),
      },
    },
  });
  const times = async (waiting?: string) =>
    (await getPoliklnikData(7, 3, waiting)).map(({ displayTime, user }) => [displayTime, user]);
  // The service lists 09:30 before 11:45, but the newest is expected first. The triage of 08:12
  // still stands above both, so the result is not one list sorted by time.
  const measured = ['14.05.2024-11:45:00', '14.05.2024-09:30:00'].map((time) => [time, 'MEHMET POLAT']);
  expect(await times('13.05.2024 23:52:10')).toEqual([['14.05.2024-08:12:00', 'MEHMET POLAT'], ...measured]);
  // The triage is searched by whole days: from midnight of the day of the referral to the last
  // second of today.
  expect(sent[0]?.body).toMatchObject({
    filter: [
      { value: 3 },
      { index: 2, value: '13.05.2024 00:00:00' },
      { index: 3, value: '14.05.2024 23:59:59' },
    ],
  });
  expect(await times()).toEqual(measured);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  // From here on the triage request is refused, and the measurements must still come through.
  answers[triage] = new Refusal({ errorCode: 'X' });
  expect(await times('')).toEqual(measured);
});
