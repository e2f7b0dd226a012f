/*
 * Checks what a record form sends when it creates or changes a record, by pressing and typing on
 * the rendered form and reading the requests that a fake service gathers in `sent`. Variants
 * spread the shared `form` and replace only what they are about. Where a form has `newest`, saving
 * a change first reads the record as it is by then and sends the update after that. Tests that
 * save twice therefore queue their answers in order, and each request takes the next one with
 * `shift`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LayerHost } from '@/components/widgets/layers/layers';
import { HttpClient } from '@/core/service/client';
import { recordOf } from '@/core/service/recordOf';
import { setAlertDialog } from '@/core/state/appState';
import { liftOpeningCover } from '@/core/state/busy';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeService, Refusal } from '@/testing/fakeService';
import { open, press, settled } from '@/testing/user';
import { check, date, number, pick, picks, text } from './fields';
import { isSet } from './inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from './RecordForm';

// Jest lifts these calls above the imports, so the form already loads with mock functions in place
// of navigation and native alerts.
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

const findings = [1, 2, 3].map((id) => ({ id, adi: `Bulgu ${id}` }));

const form: RecordFormDef = {
  submitText: 'Kaydet',
  entries: [
    text('not', 'Not'),
    number('kilo', 'Kilo', { counted: true }),
    picks('bulguList', 'Bulgular', findings, { cards: true }),
    date('tarih', 'Tarih', { mode: 'datetime' }),
  ],
  stamped: ['tarih'],
  // Works on the record that is about to be sent, not on the one that was opened: with 70 on the
  // screen and 95 in the newest record, `agir` is true.
  derive: ({ kilo }) => ({ agir: Number(kilo) > 90 }),
  newest: () => recordOf(HttpClient.Get<StartingRecord>('r/get/7')),
  body: async (sent, { sureId }) => ({ ...sent, birimSevk: { id: await sureId('referralId') } }),
  paths: { create: 'r/create', update: 'r/update' },
};

/**
 * Its `birimSevk` is 5 while the open patient's is 42. The update below is expected to carry 5, so
 * `sureId` has to prefer the record's own.
 */
const opened = {
  id: 7,
  not: 'Sakin',
  kilo: 70,
  bulguList: [{ id: 1 }],
  baska: [{ ad: 'x' }],
  birimSevk: { id: 5 },
};

const NOW = 'system/get/getCurrentDateTime';
const said = () => store.getState().appState.alertDialog?.Description;

beforeEach(() => {
  liftOpeningCover();
  store.dispatch(setAlertDialog(null));
  // The store outlives each test, so the open patient is written anew for every one.
  openPatientOf('HomeTab').write({ birimSevkId: 42, clinicRecord: { klinik: { birimSevk: { id: 42 } } } });
});

describe('a change', () => {
  test('is laid over the record as it is by then: no entry of others is undone', async () => {
    // What others have saved since the opening: every field here but the id and `birimSevk`
    // differs from `opened`. The user has added only 3 to the list [1], which laid over [1, 2]
    // gives [1, 2, 3]; the rest must go out as it stands here.
    const byNow = {
      ...opened,
      not: 'Huzursuz',
      kilo: 95,
      bulguList: [{ id: 1 }, { id: 2 }],
      baska: [{ ad: 'y' }],
    };
    const { sent } = fakeService({ 'r/get/7': { data: byNow }, 'r/update': {} });
    await open(<RecordForm form={form} record={opened} />);
    await press('Bulgu 3');
    await press('Kaydet');
    expect(sent.at(-1)).toMatchObject({
      path: 'r/update',
      body: { ...byNow, bulguList: [1, 2, 3], agir: true },
    });
  });

  test.each<[string, unknown, string]>([
    ['that can’t be read', new Refusal({ errorCode: 'X', errorMessage: 'Okunamadı' }), 'Okunamadı'],
    ['that is gone', { data: null }, 'Kayıt bulunamadı. Lütfen listeyi kontrol ediniz.'],
  ])('of a record %s isn’t sent, and what was typed stays', async (_case, answer, words) => {
    const { sent } = fakeService({ 'r/get/7': answer, 'r/update': {} });
    await open(<RecordForm form={form} record={opened} />);
    fireEvent.changeText(screen.getByDisplayValue('Sakin'), 'Uyuyor');
    await press('Kaydet');
    // The read is the only request: without the newest record there is nothing to lay the change
    // over, so no update may follow.
    expect(sent.map(({ path }) => path)).toEqual(['r/get/7']);
    expect(said()).toBe(words);
    expect(screen.getByDisplayValue('Uyuyor')).toBeTruthy();
  });
});

describe('a form that stays open', () => {
  const staying = { ...form, done: jest.fn() };
  const withKilo = (kilo: number) => ({ data: { ...opened, kilo } });
  const retype = (from: string, to: string) => fireEvent.changeText(screen.getByDisplayValue(from), to);

  // Each row gives the answer to the first update and the record that the second save then reads;
  // `undefined` plays the lost answer. The user goes from 70 to 90 and back. Compared with the
  // opened record, the second 70 would look like no change, and a 90 that the service has kept
  // would survive.
  test.each<[string, unknown, object]>([
    ['after a save', {}, withKilo(90)],
    ['after an answer that got lost, when the service has kept it', undefined, withKilo(90)],
    ['after an answer that got lost, when it hasn’t', undefined, withKilo(70)],
  ])('sends what stands on the screen, also what is back as it came: %s', async (_case, answer, byNow) => {
    // One record for each save, as both read before they send.
    const records = [withKilo(70), byNow];
    const answers = [answer, {}];
    const { sent } = fakeService({ 'r/get/7': () => records.shift(), 'r/update': () => answers.shift() });
    await open(<RecordForm form={staying} record={opened} />);
    retype('70', '90');
    await press('Bulgu 2');
    await press('Kaydet');
    retype('90', '70');
    await press('Bulgu 2');
    await press('Kaydet');
    expect(sent.at(-1)).toMatchObject({ path: 'r/update', body: { not: 'Sakin', kilo: 70, bulguList: [1] } });
  });
});

test('a choice that may have been saved and is taken out again is a change, and sent as none', async () => {
  const answers = [undefined, {}];
  const { sent } = fakeService({ 'r/update': () => answers.shift() });
  const partly: RecordFormDef = {
    ...form,
    entries: [pick('renk', 'Renk', findings)],
    newest: undefined,
    // Sends the bare changes, so the test sees exactly what the form counts as changed.
    body: (_sent, { changes }) => changes,
    done: jest.fn(),
  };
  await open(
    <>
      <RecordForm form={partly} record={{ id: 7 }} />
      <LayerHost />
    </>,
  );
  // The same option is pressed in both rounds: the first chooses it, the second takes it out. The
  // record came without `renk`, yet the second save must name it, because the first may have
  // reached the service.
  for (const renk of [1, null]) {
    await press(/^Renk/);
    await press('Bulgu 1');
    // The sheet has closed.
    await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
    await press('Kaydet');
    // `toEqual` overlooks undefined properties but not null, so a body without `renk` would fail
    // in the second round.
    expect(sent.at(-1)?.body).toEqual({ renk });
  }
});

describe('what the user’s own change has hidden', () => {
  const asking: RecordFormDef = {
    ...form,
    entries: [
      check('alerji', 'Alerji'),
      text('alerjiNot', 'Neye', { visible: isSet('alerji') }),
      picks('ilacList', 'İlaçlar', findings, { cards: true, visible: isSet('alerji') }),
      check('ameliyat', 'Ameliyat'),
      text('ameliyatNot', 'Hangi', { visible: isSet('ameliyat') }),
    ],
    newest: undefined,
  };
  // `ameliyatNot` is hidden from the start, as `ameliyat` is 0, and the 0 in `ilacList` is the id
  // of none of the choices. Both must come through untouched unless the user's own change hides
  // them.
  const stored = {
    id: 7,
    alerji: 1,
    alerjiNot: 'Penisilin',
    ilacList: [0],
    ameliyat: 0,
    ameliyatNot: 'eski',
  };

  // Each row names the checks that are pressed before the save and the part of the body that must
  // result. In the first, only what `alerji` governs is emptied; 'eski' was hidden before the user
  // did anything and stays.
  test.each<[string, string[], object]>([
    ['is sent empty', ['Alerji'], { alerji: 0, alerjiNot: '', ilacList: [], ameliyatNot: 'eski' }],
    ['is back with a second change of mind', ['Alerji', 'Alerji'], stored],
    [
      'though it was hidden before: as it came, where nobody has touched it',
      ['Ameliyat', 'Ameliyat'],
      stored,
    ],
  ])('%s', async (_case, presses, expected) => {
    const { sent } = fakeService({ 'r/update': {} });
    await open(<RecordForm form={asking} record={stored} />);
    for (const name of presses) await press(name);
    await press('Kaydet');
    expect(sent.at(-1)?.body).toMatchObject(expected);
  });

  test.each<[string, unknown]>([
    ['after a save', {}],
    ['after an answer that got lost', undefined],
  ])('is back and sent with a change of mind %s', async (_case, answer) => {
    // By the second save the service holds the emptied fields, also where its answer got lost.
    // 'Penisilin' and [0] can then come only from what the form itself has kept.
    const records = [stored, { ...stored, alerji: 0, alerjiNot: '', ilacList: [] }];
    const answers = [answer, {}];
    const { sent } = fakeService({
      'r/get/7': () => ({ data: records.shift() }),
      'r/update': () => answers.shift(),
    });
    await open(<RecordForm form={{ ...asking, newest: form.newest, done: jest.fn() }} record={stored} />);
    const saved = async (...presses: string[]) => {
      for (const name of [...presses, 'Kaydet']) await press(name);
      return sent.at(-1)?.body;
    };
    expect(await saved('Alerji')).toMatchObject({ alerji: 0, alerjiNot: '', ilacList: [] });
    expect(await saved('Alerji')).toMatchObject({ alerji: 1, alerjiNot: 'Penisilin', ilacList: [0] });
  });

  test('an entry whose question a colleague has denied meanwhile isn’t lost unseen', async () => {
    const { sent } = fakeService({
      'r/get/7': { data: { ...stored, alerji: 0, alerjiNot: '', ilacList: [] } },
      'r/update': {},
    });
    await open(<RecordForm form={{ ...asking, newest: form.newest }} record={stored} />);
    // The choice is made while the screen still shows the allergy. In the newest record `alerji`
    // is 0, which hides the list, so it goes out empty and the dialog has to tell the user.
    await press('Bulgu 2');
    await press('Kaydet');
    expect(sent.at(-1)?.body).toMatchObject({ alerji: 0, ilacList: [] });
    expect(said()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
  });

  test('on a page that is closed to the user stays', async () => {
    const { sent } = fakeService({ 'r/update': {} });
    // Ticking `ameliyat` removes the read-only page. Its field vanishes through the user's change,
    // but the user could not write there, so its value is kept instead of emptied.
    const pages: RecordFormDef['pages'] = ({ ameliyat }) => [
      { entries: [check('ameliyat', 'Ameliyat')] },
      ...(ameliyat ? [] : [{ entries: [text('alerjiNot', 'Neye')], readOnly: true }]),
    ];
    await open(<RecordForm form={{ ...asking, pages }} record={stored} />);
    await press('Ameliyat');
    await press('Kaydet');
    expect(sent.at(-1)?.body).toMatchObject({ ameliyat: 1, alerjiNot: 'Penisilin' });
  });

  test('is not in a new record', async () => {
    const { sent } = fakeService({ 'r/create': {} });
    await open(<RecordForm form={asking} />);
    await press('Ameliyat');
    fireEvent.changeText(screen.getByLabelText('Hangi'), 'Apendektomi');
    await press('Ameliyat');
    await press('Kaydet');
    // Nothing was stored before, so the typed text falls back to empty once its question is
    // denied.
    expect(sent.at(-1)?.body).toMatchObject({ ameliyat: 0, ameliyatNot: '' });
  });
});

test('a second press takes a choice out, which is then as in a blank record; a required one stays', async () => {
  const { sent } = fakeService({ 'r/update': {} });
  const choosing: RecordFormDef = {
    ...form,
    entries: [
      pick('renk', 'Renk', [{ id: 0, adi: 'Yok' }, ...findings]),
      pick('evre', 'Evre', findings, { required: true }),
    ],
    // The record is spread last, so 0 holds only where it has no `renk`: the form opens with 1,
    // and a choice taken out falls back to 0, shown as 'Yok'.
    start: (record) => ({ renk: 0, ...record }),
    newest: undefined,
  };
  await open(
    <>
      <RecordForm form={choosing} record={{ id: 7, renk: 1, evre: 2 }} />
      <LayerHost />
    </>,
  );
  await press(/^Renk/);
  await press('Bulgu 1');
  // What the record will say stands on the screen before the save.
  expect(screen.getByRole('button', { name: 'Renk, Yok' })).toBeTruthy();
  await press(/^Evre/);
  await press('Bulgu 2');
  await press('Kaydet');
  expect(sent.at(-1)?.body).toMatchObject({ renk: 0, evre: 2 });
});

describe('a new record', () => {
  // The clock starts at 22:00 on 1 January, as months count from 0. `setImmediate` stays real, so
  // whatever waits on it goes on without the clock being turned.
  beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 0, 1, 22), doNotFake: ['setImmediate'] }));
  afterEach(() => jest.useRealTimers());

  // The service's clock is five minutes ahead of the device's. It answers 22:05 whenever it is
  // asked, so 06:05 needs the eight hours that pass before the save to be added; the device's own
  // 22:00 gives 06:00. Both run past midnight into 2 January.
  test.each<[string, unknown, string]>([
    ['the service’s time', { data: { date: '01.01.2027 22:05:00' } }, '02.01.2027 06:05:00'],
    ['the device’s, where that can’t be had,', new Refusal({ errorCode: 'X' }), '02.01.2027 06:00:00'],
  ])('is dated by %s, as it is at the save', async (_case, answer, tarih) => {
    const { sent } = fakeService({ [NOW]: answer, 'r/create': {} });
    await open(<RecordForm form={form} />);
    await act(async () => jest.advanceTimersByTime(8 * 3_600_000));
    await settled();
    await press('Kaydet');
    expect(sent.at(-1)).toMatchObject({ path: 'r/create', body: { tarih } });
  });
});
