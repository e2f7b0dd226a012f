/*
 * Drives the list's screen through presses and typed text against a fake service, then compares
 * what is shown and which requests went out. Most tests go through `openList` and `inquire`; the
 * first runs the paging hook alone, and the last mounts the spare sheets without the list. Answers
 * can be swapped in the middle of a test, which is how failures and retries are played through.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { LayerHost } from '@/components/widgets/layers/layers';
import { noteChange } from '@/core/service/outdated';
import { closePatients, openPatientOf } from '@/core/state/openPatient';
import { comeBack, fakeScreen } from '@/testing/fakeScreen';
import { fakeService, Refusal, type SentRequest } from '@/testing/fakeService';
import { press } from '@/testing/unhurriedUser';
import { open, settled } from '@/testing/user';
import { ConsultationListPoliclinic } from './ConsultationListPoliclinic';
import { SpareSheets } from './SpareSheets';
import { useVisitSheets } from './useVisitSheets';
import { useVisits } from './useVisits';
import { todaysVisits, visitLists } from './visits';

jest.useFakeTimers();
// Jest lifts this call above the imports, so the factory has to require its module itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Effects that wait for focus through this library do nothing here; the rest of the module stays
  // real.
  useFocusEffect: () => undefined,
}));

const LIST = 'polyclinic/list/records';
/**
 * Rows with ids in sequence: `rowsFrom(11, 4)` gives 11 to 14. Type 6 makes them consultations.
 */
const rowsFrom = (first: number, count: number, muayeneTipi = 1) =>
  Array.from({ length: count }, (_, at) => ({ id: first + at, muayeneTipi }));

/**
 * The step has to be set before the screen renders. `asked` is a function so that it also sees
 * requests sent after the opening, and `answers` lets a test replace the reply for a path.
 */
async function openList(step: number, path: string, answer: unknown) {
  fakeScreen.params = { step };
  const { sent, answers } = fakeService({ [path]: answer });
  await open(
    <>
      <ConsultationListPoliclinic />
      <LayerHost />
    </>,
  );
  return { answers, asked: () => sent.filter((request) => request.path === path).map(({ body }) => body) };
}
/**
 * Goes the user's way: opens the filter, types into one field and applies. The other fields are
 * left as the previous inquiry had them.
 */
const inquire = async (text: string, field = 'TC Kimlik No') => {
  await press(/^Filtre/);
  fireEvent.changeText(screen.getByLabelText(field), text);
  await press('Sorgula');
};

// The open patient lives outside the rendered tree and would otherwise reach the next test.
afterEach(() => act(closePatients));

test('every consultation that is counted can be reached, in the order of the service', async () => {
  const { sent } = fakeService({
    // Answers by the `start` it is asked for: 0 gives the ids 1 to 5, and 5 gives 6 to 10, which
    // reaches the count of 10.
    [LIST]: ({ body }: SentRequest) => ({
      data: rowsFrom((body as { start: number }).start + 1, 5, 6),
      count: 10,
    }),
  });
  const filter = { ...todaysVisits(), unit: { id: 7 } };
  const { result } = renderHook(() => useVisits(visitLists[1], filter, 0));
  await settled();
  await act(async () => result.current.loadNext?.());
  expect(result.current.found?.rows).toHaveLength(10);
  expect(sent.map(({ body }) => body)).toEqual(
    [1, 2].map((page) => ({ filter: expect.any(Array), page, start: 5 * (page - 1), limit: 5 })),
  );
});

test('one press asks for one page, a failed page is asked for again, and an emptied filter asks nothing', async () => {
  // Page 1 is full but holds only consultations, which step 2 doesn't list. Page 2 has four rows,
  // fewer than the ten of a full page, and so is the last.
  const pages: Record<number, unknown[]> = { 1: rowsFrom(1, 10, 6), 2: rowsFrom(11, 4) };
  const answering = ({ body }: SentRequest) => ({ data: pages[(body as { page: number }).page] });
  const { answers, asked } = await openList(2, LIST, answering);
  await inquire('10000000146');
  // Nothing to show yet, but the plus tells that more may follow.
  expect(screen.getByText('Toplam : 0+')).toBeTruthy();
  answers[LIST] = new Refusal({ errorMessage: 'Servis meşgul' });
  await press('Daha fazla');
  answers[LIST] = answering;
  await press('Daha fazla');
  expect(screen.queryByText('Daha fazla')).toBeNull();
  expect(screen.getByText('Toplam : 4')).toBeTruthy();
  await inquire('');
  await comeBack();
  // What was found before would pass for an answer.
  expect(screen.queryByText(/^Toplam/)).toBeNull();
  expect(screen.getByLabelText('Ad Soyad ile Ara')).toBeTruthy();
  // The lengths must match too. The second start of 10 is the retry after the refusal, and a
  // fourth request, from the emptied filter or the return, would fail the test.
  expect(asked()).toMatchObject([{ start: 0 }, { start: 10 }, { start: 10 }]);
});

test('what is entered last is asked for, and a filter that was closed narrows nothing', async () => {
  const { asked } = await openList(2, LIST, { data: rowsFrom(1, 1) });
  await inquire('24000002', 'İşlem No');
  await inquire('10000000146');
  // Picks an acceptance but leaves with "Kapat" instead of applying it. The return to the screen
  // then asks again with the identity number alone, which is the third entry expected below.
  await press(/^Filtre/);
  await press('Kabul: TÜMÜ');
  await press('EDİLEN');
  await press('Kapat');
  await comeBack();
  fireEvent.changeText(screen.getByLabelText('Ad Soyad ile Ara'), 'enes');
  await settled();
  await inquire('10000000146');
  await press(/^Filtre/);
  await press('Kabul: EDİLEN');
  await press('EDİLMEYEN');
  await press('Sorgula');
  // Reduces a request to "property value" texts and leaves out the date criteria, so only what was
  // entered is compared.
  const criteria = asked().map((body) =>
    (body as { filter: { property: string; value: unknown }[] }).filter
      .filter(({ property }) => property !== 'sevkTarihi')
      .map(({ property, value }) => `${property} ${value}`),
  );
  // Every inquiry has a single criterion: the identity number displaces the process number, the
  // name displaces the identity number, and the acceptance applied last stands alone.
  expect(criteria).toEqual([
    ['hastaGelisKodu 24000002'],
    ['hastaTcKimlikNo 10000000146'],
    ['hastaTcKimlikNo 10000000146'],
    ['hastaAdiSoyadi %enes'],
    ['hastaTcKimlikNo 10000000146'],
    ['kabul 0'],
  ]);
});

test('after a change that the list can not hear of, its old rows are gone', async () => {
  const { answers } = await openList(2, LIST, { data: rowsFrom(1, 1) });
  await inquire('10000000146');
  expect(screen.getByText('Toplam : 1')).toBeTruthy();
  answers[LIST] = new Refusal({ errorMessage: 'Servis meşgul' });
  // Marks the rows as outdated. The return then has to ask again, and as that request is refused,
  // the old total must not remain beside the offer to retry.
  noteChange();
  await comeBack();
  expect(screen.getByText('Tekrar Dene')).toBeTruthy();
  expect(screen.queryByText(/^Toplam/)).toBeNull();
});

test('step 4 lists the consultations of the open admission, under a field that searches patients', async () => {
  // Comes before the screen opens, because the admission's id 9 is the value of the first
  // request's only criterion.
  openPatientOf('HomeTab').write({ hastaGelisId: 9 });
  const { asked } = await openList(4, 'patient/list/patientConsultations', {
    data: [{ id: 1, birimSevk: { id: 5, birim: { adi: 'KARDİYOLOJİ' } } }],
  });
  expect(asked()).toEqual([
    {
      filter: [{ index: 1, property: 'birimSevk.hastaGelis.id', value: 9, type: 'Long', operator: '=' }],
      sort: [{ property: 'id', direction: 'ASC' }],
      page: 1,
      start: 0,
      limit: 5,
    },
  ]);
  expect(screen.getByText('KARDİYOLOJİ')).toBeTruthy();
  expect(screen.queryByText(/^(Filtre|Toplam|İşlem No:)/)).toBeNull();
  await press(/^TCKN - İşlem No/);
  expect(screen.getByLabelText('Hasta Ara')).toBeTruthy();
});

const onSort = jest.fn();
/**
 * Set anew on each render of `Sheets`, so the test reaches the hook's current refs and setters
 * from outside.
 */
let sheets: ReturnType<typeof useVisitSheets>;
function Sheets() {
  sheets = useVisitSheets();
  return (
    <>
      <SpareSheets sheets={sheets} onSort={onSort} />
      <LayerHost />
    </>
  );
}

test('the sheets that no control opens sort, and narrow the polyclinics by their name', async () => {
  fakeService({
    'system/list/unitPolyclinics': {
      data: [
        { id: 1, adi: 'DAHİLİYE' },
        { id: 2, adi: 'GÖZ' },
      ],
    },
  });
  await open(<Sheets />);
  await act(async () => sheets.sortSheet.current?.present());
  await press('Sevk Tarihi (ASC)');
  await press('Uygula');
  expect(onSort).toHaveBeenCalledTimes(1);

  await act(async () => sheets.setPicksUnits(true));
  fireEvent.changeText(screen.getByLabelText('Birim Ara'), 'dahi');
  // "dahi" finds "DAHİLİYE" despite the different case, while "GÖZ" drops out.
  expect([/DAHİLİYE/, /GÖZ/].map((name) => screen.queryByText(name) !== null)).toEqual([true, false]);
});
