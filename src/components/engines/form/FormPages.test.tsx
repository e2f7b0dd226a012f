/*
 * Drives a paged form from the outside, by the texts and labels on the screen, over the app's
 * store and a real form state. `Form` hands the record to a mock `onSubmit`, so a test can tell
 * both whether a save got through and what it held. Dialogs are read back from the store, which
 * the tests share, so the last one is cleared before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { type FormPage, FormPages } from './FormPages';
import { check, number, text } from './fields';
import type { Inputs } from './inputs';
import { useFormState } from './useFormState';

const family: FormPage = { title: 'Yakınlar', entries: [text('yakini', 'Hasta Yakını', { required: true })] };
/**
 * Any text in `boy` satisfies the refusal, even one that is no whole number: '1.700' lets the user
 * go on to the next page and holds up only the save.
 */
const measures: FormPage = {
  entries: [number('boy', 'Boy', { whole: true }), check('odem', 'Ödem')],
  refusal: ({ boy }) => (boy ? undefined : 'Boy seçimi zorunludur'),
};
const allergies: FormPage = { title: 'Alerji', entries: [text('alerji', 'Alerji')] };

const press = (name: string) => fireEvent.press(screen.getByText(name));
const said = () => store.getState().appState.alertDialog?.Description;

const onSubmit = jest.fn();

function Form({ pages }: { pages: readonly FormPage[] }) {
  const form = useFormState((): Inputs => ({}));
  return (
    <Provider store={store}>
      <FormPages pages={pages} form={form} onSubmit={() => onSubmit(form.inputs)} />
    </Provider>
  );
}

async function open(pages: readonly FormPage[]) {
  const form = render(<Form pages={pages} />);
  // Lets work that the first render has started, such as drawing further lines, finish inside
  // `act`.
  await act(async () => undefined);
  return form;
}

beforeEach(() => {
  onSubmit.mockClear();
  store.dispatch(setAlertDialog(null));
});

test('all pages fill one record, and a page that lacks something is neither left nor saved', async () => {
  await open([family, measures, allergies]);
  // Back is disabled on the first page, so the form stays there and the next press leads to page
  // 2.
  press('Geri Git');
  press('İlerle');
  fireEvent.press(screen.getByText('Ödem'));
  press('İlerle');
  expect(said()).toBe('Boy seçimi zorunludur');
  screen.getByText('Ödem');

  fireEvent.changeText(screen.getByLabelText('Boy'), '1.700');
  press('İlerle');
  screen.getByText('Sayfa 3/3 Alerji');
  // A press too many finds the button where it was.
  press('İlerle');
  screen.getByText('Sayfa 3/3 Alerji');

  // The user is led to the first page that keeps the form from being saved.
  press('Bitir');
  expect(said()).toContain('[Hasta Yakını,Boy,]');
  fireEvent.changeText(screen.getByLabelText('Hasta Yakını'), 'Eşi');
  press('Bitir');
  // This page was unmounted in between; the text is still there because it lives in the form's
  // record.
  expect(screen.getByLabelText('Boy').props.value).toBe('1.700');
  fireEvent.changeText(screen.getByLabelText('Boy'), '170');
  expect(onSubmit).not.toHaveBeenCalled();
  press('Bitir');
  expect(onSubmit).toHaveBeenCalledWith({ yakini: 'Eşi', boy: '170', odem: 1 });
});

test('a form that gets fewer pages shows its last one', async () => {
  const { rerender } = await open([allergies, allergies, allergies]);
  press('İlerle');
  press('İlerle');
  // The chosen index stays 2 and is cut to the last page, min(2, 1) = 1, which the heading counts
  // as 2/2.
  rerender(<Form pages={[allergies, allergies]} />);
  await act(async () => undefined);
  screen.getByText('Sayfa 2/2 Alerji');
});

test('a page that is only to be read takes nothing, and one can be closed to saving', async () => {
  await open([
    { ...measures, saves: false },
    { ...measures, readOnly: true, refusal: undefined },
  ]);
  fireEvent.changeText(screen.getByLabelText('Boy'), '170');
  press('Bitir');
  press('İlerle');
  // The read-only page drops this press, so `odem` is missing from what is submitted below.
  fireEvent.press(screen.getByText('Ödem'));
  screen.getByText('170');
  expect(onSubmit).not.toHaveBeenCalled();
  press('Bitir');
  expect(onSubmit).toHaveBeenCalledWith({ boy: '170' });
});
