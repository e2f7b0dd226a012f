/*
 * Checks what a form shows and what it sends. `open` renders the form over a record and returns
 * `fill`, for values that arrive later, and `send`, which presses the submit button and returns
 * what went out. Both work on the module's `form` and `sent`, so each test has to call `open`
 * first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { store } from '@/core/state/store';
import { CustomForm } from './CustomForm';
import { check, checks, type Entry, number, slider, text, value } from './fields';
import { type Inputs, isSet } from './inputs';
import { sentInputs } from './sending';
import { type FormState, useFormState } from './useFormState';

let form: FormState;
let sent: Inputs | undefined;

function Form({ entries, record }: { entries: readonly Entry[]; record: Inputs }) {
  form = useFormState(() => record);
  const submit = () => {
    // An entry may be an array of fields that share a line; `flat` turns the entries into the
    // plain list of fields.
    sent = sentInputs(entries.flat(), form.inputs, form.stored);
  };
  return <CustomForm entries={entries} form={form} onSubmit={submit} />;
}

async function open(entries: readonly Entry[], record: Inputs) {
  render(
    <Provider store={store}>
      <Form entries={entries} record={record} />
    </Provider>,
  );
  // Lets promises that are already pending settle, and their updates render, before the test goes
  // on.
  await act(async () => undefined);
  return {
    fill: (late: Inputs) => act(() => void form.fill(late)),
    send() {
      // Emptied before the press, so `undefined` afterwards means that the form refused to submit,
      // not that an earlier result was left over.
      sent = undefined;
      fireEvent.press(screen.getByText('Bitir'));
      return sent;
    },
  };
}

const box = (label: string) => screen.getByLabelText(label);
const type = (label: string, typed: string) => fireEvent.changeText(box(label), typed);

test('0 is a value and a code', async () => {
  const { send } = await open(
    [
      text('seviye', 'Seviye', { required: true }),
      value('gun', 'Gün'),
      checks(['tani'], [{ id: 0, adi: 'Nörolojik' }], { holdsId: true }),
    ],
    { seviye: 0, gun: 0 },
  );
  expect(box('Seviye').props.value).toBe('0');
  screen.getByText('0');
  fireEvent.press(screen.getByText('Nörolojik'));
  expect(send()).toEqual({ seviye: 0, gun: 0, tani: 0 });
  fireEvent.press(screen.getByText('Nörolojik'));
  // The second press unticks the box, and its code 0 is no longer sent, while the zeros of the
  // record still are.
  expect(send()).toEqual({ seviye: 0, gun: 0 });
});

test('what nobody has changed stops no save and goes back as it came', async () => {
  // Several of these break the rules of their fields: 220 is above the slider's 200, and "ok" is
  // shorter than five characters.
  const record = { tansiyon: '120/80', kilo: '3,5', adet: null, nabiz: '220', not: 'ok' };
  const { send, fill } = await open(
    [
      ...['tansiyon', 'kilo', 'saat'].map((key) => number(key, key)),
      number('adet', 'adet', { counted: true }),
      slider('nabiz', 'nabiz', { minimum: 30, maximum: 200 }),
      text('not', 'not', { minLength: 5 }),
    ],
    record,
  );
  fill({ saat: '14:30' });
  expect(send()).toEqual({ ...record, saat: '14:30' });
  // The new text is no more a number than the old one, but now it was typed, so it stops the save.
  type('tansiyon', '130/80');
  expect(send()).toBeUndefined();
});

test('a number keeps the sign that was typed and goes out with a point; a hidden mistake stays behind', async () => {
  const { send } = await open(
    [
      number('doz', 'Doz'),
      check('sigara', 'Sigara'),
      number('miktar', 'Miktar', { counted: true, emptiesToZero: true, visible: isSet('sigara') }),
    ],
    { sigara: 1, miktar: 10 },
  );
  // The unfinished "0." has to stay as typed; turned into a number and back it would lose its
  // point, and no decimals could follow.
  type('Doz', '0.');
  expect(box('Doz').props.value).toBe('0.');
  type('Doz', '0,5');
  type('Miktar', '');
  expect(box('Miktar').props.value).toBe('0');
  type('Miktar', '12 adet');
  expect(send()).toBeUndefined();
  // Unticking hides the amount. Its mistake no longer stops the save, and the stored 10 goes out
  // instead of "12 adet".
  fireEvent.press(screen.getByText('Sigara'));
  expect(send()).toEqual({ doz: '0.5', sigara: 0, miktar: 10 });
});

test('a line stays with its question when a late answer shows others', async () => {
  const visible = isSet('asi');
  const { fill } = await open(
    [text('yeri', 'Yeri', { visible }), [text('lot', 'Lot', { visible }), text('solunum', 'Solunum')]],
    {},
  );
  const before = box('Solunum');
  fill({ asi: 1 });
  // Throws unless the late answer has made the question appear, so the comparison below cannot
  // pass on an unchanged form.
  box('Yeri');
  // Compares identity: a line that was mounted anew would give another instance, although a
  // question now stands above it and another before it in its own line.
  expect(box('Solunum') === before).toBe(true);
});
