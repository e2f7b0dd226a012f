/*
 * Tests how patientSummary builds a patient's header from the open patient's state and, where
 * given, a separate panel. The fixtures make a ward patient and visits of other kinds, and summary
 * flattens the result into one object keyed by caption. The cases cover which source wins, which
 * patient a panel belongs to, and which captions appear for which kind of visit.
 */
import type { PatientPanel } from '@/core/records/patient';
import { noPatient, type PatientState } from '@/core/state/patientState';
import { patientSummary } from './patientSummary';

/**
 * One id serves for admission, patient and identity alike, so two panels with different ids differ
 * in all three. The last argument overrides fields of the identity: passing kanGrubuAdi as
 * undefined takes the blood group away.
 */
const panelOf = (id: number, adiSoyadi: string, more: object = {}): PatientPanel => ({
  hastaGelis: {
    id,
    kodu: 24_000_000 + id,
    yas: 67,
    vakaTuru: { id: 1, adi: 'Normal' },
    hasta: {
      id,
      kimlik: { id, adiSoyadi, cinsiyet: { id: 2, adi: 'Kadın' }, kanGrubuAdi: 'A Rh (+)', ...more },
    },
  },
  hastaBirimSevk: { id, birim: { adi: `Birim ${id}` } },
});

/**
 * The open patient has id 1, matching panelOf(1), so that tests can offer a panel of the same
 * patient or, with 2, of another.
 */
const ward: PatientState = {
  ...noPatient,
  birimSevkId: 1,
  patient: panelOf(1, 'EMİNE KARATAŞ'),
  clinicRecord: {
    klinik: {
      yatisTarihi: '25.12.2026 10:00:00',
      yatak: { yatakNo: '106-2', oda: { odaNo: '106' } },
      diyet: { id: 1, adi: 'Sulu gıda' },
    },
    ilkTani: { kodu: 'E11', adi: 'Tip 2 diyabet' },
    figur2: 4,
  },
  attendance: [{ kimlik: { adiSoyadi: 'ALİ KARATAŞ' } }],
  surgeryInfo: { postOp: 3 },
};

type Sources = Partial<Parameters<typeof patientSummary>[0]>;
/**
 * Captions are trimmed before they become keys, so tests need not know about spaces around them.
 * If a caption occurred twice, the later value would win.
 */
const summary = (sources: Sources = {}): Record<string, unknown> => {
  const { name, facts, more, figures } = patientSummary({ open: ward, ...sources });
  const values = Object.fromEntries([...facts, ...more].map(({ caption, value }) => [caption.trim(), value]));
  return { name, figures, ...values };
};

/**
 * The id and grubu choose the kind of visit in the tests below: 7 with the default 3 is a
 * polyclinic visit, 7 with 9 an emergency, and -1 an observation.
 */
const visit = (id: number, grubu = 3) => ({
  birimSevk: {
    id: 1,
    takipNo: 'T9',
    birim: { grubu, adi: 'ACİL' },
    hastaGelis: { acilGelisSekli: 2 },
  },
  poliklinik: { id, musahadeGirisTarihi: '26.12.2026 08:00:00' },
});

test('a ward patient shows the stay, the diet and the days since the operation', () => {
  expect(summary()).toMatchObject({
    name: 'EMİNE KARATAŞ',
    figures: [undefined, 4, undefined, undefined],
    'Yaş/Cins./Kan Grubu': '67/Kadın/A Rh (+)',
    'Yatış Tarihi / Oda / Yatak': '25.12.2026/106/106-2',
    'Klinik Kabul Tanı Kodu': 'E11 Tip 2 diyabet',
    'Refakatçi:': 'ALİ KARATAŞ',
    'Diyet:': 'Sulu gıda',
    'Post-op:': '3 Gün',
  });
  // An empty stay gives the same three dashes as no patient at all.
  for (const open of [noPatient, { ...ward, clinicRecord: { klinik: {} } }])
    expect(summary({ open })['Yatış Tarihi / Oda / Yatak']).toBe('-/-/-');
  // The given panel lacks the blood group, yet the line is complete: for the same patient the gap
  // is filled from the open state.
  const data = panelOf(1, 'EMİNE KARATAŞ', { kanGrubuAdi: undefined });
  expect(summary({ data })['Yaş/Cins./Kan Grubu']).toBe('67/Kadın/A Rh (+)');
});

test('another patient’s panel never heads the open patient’s rows', () => {
  const data = panelOf(2, 'HASAN YÜKSEL', { cinsiyet: 1, kanGrubuAdi: undefined });
  expect(summary({ data })).toEqual(summary());
  // The open admission is known to be 1 while its panel is still empty. The name stays blank
  // rather than borrowing that of patient 2.
  const stillLoading = { ...noPatient, birimSevkId: 1, hastaGelisId: 1 };
  expect(summary({ data, open: stillLoading }).name).toBe('');

  // With nothing open there is no patient to contradict the panel, so it is used. Its sex is the
  // bare number 1 instead of an object and still comes out as Erkek.
  const other = summary({ data, open: noPatient });
  expect(other).toMatchObject({
    name: 'HASAN YÜKSEL',
    'Yaş/Cins./Kan Grubu': '67/Erkek/-',
    'Yatış Tarihi / Oda / Yatak': '-/-/-',
    'Birim:': 'Birim 2',
  });
});

test('a list’s own words head the record until the panel is there', () => {
  const { hastaGelis: listed } = panelOf(1, 'EMİNE KARATAŞ');
  // The listed name fills in only while the panel is empty; once both exist, the panel's full name
  // beats the shortened one.
  expect(summary({ open: { ...ward, patient: {}, listed } }).name).toBe('EMİNE KARATAŞ');
  expect(summary({ open: { ...ward, listed: panelOf(1, 'E. KARATAŞ').hastaGelis } }).name).toBe(
    'EMİNE KARATAŞ',
  );
});

test.each([
  [
    'polyclinic',
    visit(7),
    ['Vaka Türü', 'Takip No:'],
    ['Yatış Tarihi / Oda / Yatak', 'Acil Geliş Şekli', 'Müşahede Tarihi'],
  ],
  ['emergency', visit(7, 9), ['Acil Geliş Şekli'], ['Diyet:']],
  ['observation', visit(-1), ['Müşahede Tarihi', 'Müşehede Birim'], ['Refakatçi:']],
])('a patient with a record of the %s', (_case, polyclinicRecord, shown, absent) => {
  // Only the captions are compared, so a line that is present without a value counts as shown.
  const captions = Object.keys(summary({ open: { ...ward, polyclinicRecord } }));
  expect(captions).toEqual(expect.arrayContaining(shown));
  for (const caption of absent) expect(captions).not.toContain(caption);
});

test('the length of an observation follows its corrected times', () => {
  const { poliklinik, ...record } = visit(-1);
  const polyclinicRecord = {
    ...record,
    poliklinik: { ...poliklinik, musahadeCikisTarihi: '26.12.2026 09:30:00' },
  };
  // The row's 4 hours contradict the times in the record on purpose: from 08:00 to 09:30 is 1 hour
  // 30 minutes, and that must win.
  const polyclinicRow = { musahadeKalisSuresi: '4 saat 0 dakika' };
  const { 'Müşahede Kalış Süresi': length } = summary({ open: { ...ward, polyclinicRecord, polyclinicRow } });
  expect(length).toBe('1 saat 30 dakika');
});
