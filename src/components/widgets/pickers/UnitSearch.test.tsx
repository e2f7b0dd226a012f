/*
 * Runs the search against a faked service, with fake timers standing in for the typing pause. The
 * tests check which requests go out and when, which answer's rows are shown, and what the caller
 * is handed. `answers` can be replaced between steps, so that one test meets success, refusal and
 * delay in turn. The busy state is read as well, since a search must neither leave a cover behind
 * nor lift one raised elsewhere.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setAlertDialog } from '@/core/state/appState';
import { isBusy, liftOpeningCover, raiseCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { UnitSearch } from './UnitSearch';

/**
 * Ids follow the position, so the first row of every answer has id 0, whatever its name.
 */
const rows = (...names: string[]) => ({ data: names.map((adi, id) => ({ id, adi })) });

// The store outlives a single test, so an alert left by one would still stand in the next.
beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(setAlertDialog(null));
  liftOpeningCover();
});
afterEach(() => jest.useRealTimers());

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Ara'), text);
/**
 * With no time given it still lets settled promises through and React draw their outcome, which a
 * synchronous timer step would not do.
 */
const wait = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time));

const CLINICS = 'system/list/post/clinicUnitsByUnitName';

test('a search starts when typing pauses, for the text as it stood after the last long enough stroke', async () => {
  const { sent } = fakeService({ [CLINICS]: rows('Kalp') });
  render(<UnitSearch searchType="clinic" placeholder="Ara" />);
  // Each stroke comes 400 ms after the last, which is too soon for a search to start.
  for (const text of ['k', 'ka', 'kal', 'kalp']) {
    type(text);
    await wait(400);
  }
  expect(sent).toHaveLength(0);
  // "ka" is too short to search for, and it neither cancels nor restarts the wait begun by "kalp".
  // The 100 ms that follow bring that wait to 500 ms, and the request still carries "kalp".
  type('ka');
  await wait(100);
  expect(sent.map(({ body }) => body)).toEqual([{ unitName: '%kalp' }]);
  expect(screen.getByText('(1) Bulunan Sonuclar')).toBeTruthy();
});

test('the search for a midwife waits for no pause', async () => {
  const { sent } = fakeService({ 'system/list/personelEbeHemsire': rows() });
  render(<UnitSearch searchType="ebe_hemsire" placeholder="Ara" />);
  // "el" sends nothing, being too short; "eli" and "elif" send one request each without time
  // passing.
  for (const text of ['el', 'eli', 'elif']) type(text);
  await wait();
  // The first is the list that shows untyped.
  expect(sent).toHaveLength(3);
});

test('the rows belong to the newest search; a failed one keeps them', async () => {
  // The first request stays open until the test settles it, so its answer can arrive after that of
  // the second.
  const slow = later<unknown>();
  const { answers } = fakeService({ [CLINICS]: slow.promise });
  render(<UnitSearch searchType="clinic" placeholder="Ara" initialSearchText="eski" />);
  await wait();
  answers[CLINICS] = rows('Yeni');
  screen.rerender(<UnitSearch searchType="clinic" placeholder="Ara" initialSearchText="yeni" />);
  await wait();
  // A cover raised by hand stands for work going on elsewhere while the overtaken search ends.
  const lift = raiseCover();
  slow.settle(rows('Eski'));
  await wait();
  expect(screen.getByText('Yeni')).toBeTruthy();
  expect(screen.queryByText('Eski')).toBeNull();
  // The end of a search leaves somebody else's cover up.
  expect(isBusy()).toBe(true);
  lift();
  expect(isBusy()).toBe(false);
  // The refusal answers a search with a new text, yet the rows found before stay on screen.
  answers[CLINICS] = new Refusal({ errorCode: 'X' });
  type('başka');
  await wait(500);
  expect(screen.getByText('Yeni')).toBeTruthy();
});

test('an empty answer shows the picture, but not for a list that shows untyped', async () => {
  const nothing = () => screen.queryByLabelText('Sonuç bulunamadı');
  const { sent } = fakeService({ 'system/list/operatingRooms': rows() });
  render(<UnitSearch searchType="operatingrooms" placeholder="Ara" />);
  await wait();
  // One request went out with no text typed. Its empty answer draws no picture, as nothing was
  // searched for.
  expect([sent.length, nothing()]).toEqual([1, null]);
  type('yok');
  await wait(500);
  expect(nothing()).toBeTruthy();
});

test('ten rows can be ticked, and stay ticked over searches', async () => {
  const names = Array.from({ length: 11 }, (_, index) => `Birim ${index}`);
  fakeService({ [CLINICS]: rows(...names) });
  const onSelect = jest.fn();
  render(
    <UnitSearch
      searchType="clinicMulti"
      placeholder="Ara"
      initialSearchText="birim"
      itemsOnSelected={onSelect}
    />,
  );
  await wait();
  const press = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
  const limit = () => screen.queryByText('En fazla 10 seçim yapabilirsiniz');

  // The eleventh press goes over the limit: it raises the notice and the alert, and "Birim 10" is
  // not added.
  for (const name of names) press(name);
  expect(limit()).toBeTruthy();
  expect(store.getState().appState.alertDialog?.ErrorTitle).toBe('Uyarı');
  // Unticking one of the ten leaves nine and clears the notice. The refused row does not move up
  // into the free place.
  press('Birim 0');
  expect(limit()).toBeNull();
  type('birim 1');
  await wait(500);
  fireEvent.press(screen.getByText('Sorgula (9 Seçim)'));
  // The second search replaced the rows, but the picks are those made before it, in the order of
  // the presses.
  expect(onSelect.mock.calls[0][0].map(({ adi }: { adi: string }) => adi)).toEqual(names.slice(1, 10));
  expect(isBusy()).toBe(false);
});

test('a patient’s row stands only below the number that found it', async () => {
  const PATIENTS = 'clinic/get/patientByTcknOrCode';
  const found = (adiSoyadi: string) => ({
    data: [{ id: 1, hastaGelis: { hasta: { kimlik: { adiSoyadi } } } }],
  });
  const { answers } = fakeService({ [PATIENTS]: found('Emine') });
  render(<UnitSearch searchType="patient" placeholder="Ara" initialSearchText="24000002" />);
  await wait();
  // A trailing space is trimmed before comparing, so the number is still the one that found the
  // row.
  type('24000002 ');
  expect(screen.queryByText('Emine')).toBeTruthy();
  // The row has to go with the keystroke itself, before any new search has started.
  type('24000003');
  expect(screen.queryByText('Emine')).toBeNull();

  answers[PATIENTS] = new Refusal({ errorCode: 'X' });
  await wait(500);
  // A refusal must not look like an answer without patients, so neither the row nor the picture
  // may show, only the offer to try again.
  expect([screen.queryByText('Emine'), screen.queryByLabelText('Sonuç bulunamadı')]).toEqual([null, null]);
  answers[PATIENTS] = found('Ramazan');
  fireEvent.press(screen.getByText('Tekrar Dene'));
  await wait();
  screen.getByText('Ramazan');

  // This promise is never settled, so the row can only vanish through the press on the tab and not
  // through a new answer.
  answers[PATIENTS] = later().promise;
  fireEvent.press(screen.getByRole('tab', { name: 'TCKN' }));
  expect(screen.queryByText('Ramazan')).toBeNull();
});

// The row here is the arrival itself, without a `hastaGelis` around it, so both the drawing and
// the handing over must cope with the flat form.
test('a patient is searched again by the other number, and handed over as the caller reads it', async () => {
  const arrival = {
    id: 1,
    kodu: 77,
    muracaatTarihi: '01.02.2024',
    hasta: { kimlik: { adiSoyadi: 'Ali Can' } },
  };
  const { sent } = fakeService({ 'patientAssent/list/patientIncoming': { data: [arrival] } });
  const onSelect = jest.fn();
  render(
    <UnitSearch
      searchType="patient_polyclinic"
      placeholder="Ara"
      initialSearchText="123"
      itemOnSelected={onSelect}
    />,
  );
  await wait();
  fireEvent.press(screen.getByRole('tab', { name: 'TCKN' }));
  await wait();
  // Pressing the tab repeats the search for the same text without a keystroke; only the property
  // it filters by changes.
  expect(sent.map(({ body }) => (body as { filter: { property: string }[] }).filter[1]?.property)).toEqual([
    'kodu',
    'hasta.kimlik.tcKimlikNo',
  ]);
  expect(screen.getByText('İşlem No: 77\nMühracat Tarihi: 01.02.2024')).toBeTruthy();
  fireEvent.press(screen.getByText('Ali Can'));
  // `handOver` has put the arrival under `hastaGelis`, where this caller looks for it.
  expect(onSelect.mock.calls[0][0].hastaGelis).toEqual(arrival);
  expect(isBusy()).toBe(false);
});
