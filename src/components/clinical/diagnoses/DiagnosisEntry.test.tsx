/*
 * Tests picking, typing, saving and removing diagnoses through the rendered `DiagnosisEntry`, with
 * a fake service answering its requests. `open` renders the screen and opens the search; `press`,
 * `type` and `tick` wrap each event in an async `act`, so that state changes settle before the
 * next step.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { LayerHost } from '@/components/widgets/layers/layers';
import { fingerDown } from '@/core/state/secondPress';
import { fakeService, later } from '@/testing/fakeService';
import { DiagnosisEntry } from './DiagnosisEntry';

const SEARCH = 'definition/list/favoriteDiagnosticUsages';
const types = [
  { id: 1, adi: 'Ön Tanı' },
  { id: 2, adi: 'Kesin Tanı' },
];
const [asthma, anaemia] = [
  { id: 5, kodu: 'J45', adi: 'Astım' },
  { id: 6, kodu: 'D50', adi: 'Anemi' },
];
const send = jest.fn();

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const type = (text: string) => act(async () => fireEvent.changeText(screen.getByLabelText('Tanı Ara'), text));
const tick = (name: string) => act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));

/**
 * `answers` is spread last, so a test can also replace the default list of types.
 */
async function open(answers: Record<string, unknown>) {
  const service = fakeService({ 'system/list/enumByType/TaniTipi': { data: types }, ...answers });
  render(
    <>
      <DiagnosisEntry send={send} onSaved={jest.fn()} />
      <LayerHost />
    </>,
  );
  await press(/^Tanı Ekle/);
  return service;
}

test('the rows belong to the text typed last, whichever answer comes first', async () => {
  const slow = later<unknown>();
  const { sent } = await open({
    // Only the search for exactly 'ast' hangs, since the quotes are part of the match; 'anem' is
    // answered at once.
    [SEARCH]: ({ body }: { body: unknown }) =>
      JSON.stringify(body).includes('"ast"') ? slow.promise : { data: [anaemia] },
  });
  await type('as');
  await type('ast');
  await type('anem');
  await act(async () => slow.settle({ data: [asthma] }));
  expect(screen.getByText('D50 - Anemi')).toBeTruthy();
  expect(screen.queryByText('J45 - Astım')).toBeNull();
  // Three texts were typed but two requests went out: 'as' is shorter than the three characters a
  // search needs.
  expect(sent.filter(({ path }) => path === SEARCH)).toHaveLength(2);
});

test('picks start with the main type, keep another one, and stay after a refused save', async () => {
  await open({ [SEARCH]: { data: [asthma, anaemia] } });
  await type('a a');
  await tick('D50 - Anemi');
  await press(/^Uygula/);
  await press('Kesin Tanı, D50 - Anemi');
  await press('Ön Tanı');
  await press(/^Tanı Ekle/);
  await type('ast');
  await tick('J45 - Astım');
  await press(/^Uygula/);
  send.mockRejectedValue(new Error('refused'));
  await press('Kaydet');
  // Anaemia was switched by hand and carries the type's id and name; asthma has the default, which
  // is an id alone.
  expect(send).toHaveBeenCalledWith([
    { ...anaemia, diagnosisType: types[0] },
    { ...asthma, diagnosisType: { id: 2 } },
  ]);

  // Gives the removal a finger position, at which the held place then appears.
  fingerDown({ x: 100, y: 100 });
  await press('J45 - Astım, kaldır');
  expect(screen.getByTestId('held-place')).toBeTruthy();
  await waitFor(() => expect(screen.getByText('(1) Seçilen Tanılar')).toBeTruthy());
  await press('D50 - Anemi, kaldır');
  // A search has been applied, yet Save is disabled again once the last pick is gone.
  expect(screen.getByRole('button', { name: 'Kaydet' })).toBeDisabled();
});
