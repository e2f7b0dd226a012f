/*
 * Checks `SliderComponent` through its number box and its two buttons. `Measure` plays the screen
 * that holds the value and the draft, so each reported number comes back as a prop before the next
 * action, and `reported` keeps the sequence of calls that the tests compare.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SliderComponent } from './SliderComponent';

const reported = jest.fn();
// The mock is shared by the whole module, so calls of one test would otherwise count in the next.
beforeEach(() => reported.mockClear());

function Measure({
  start,
  ...limits
}: {
  start: number | null;
  minimumValue: number;
  maximumValue: number;
  step: number;
  emptyAtMinimum?: boolean;
  whole?: boolean;
}) {
  const [value, setValue] = useState(start);
  const [draft, setDraft] = useState<string>();
  // A valid number must clear the draft, because a draft that is set takes precedence over the
  // value.
  const change = ([next]: [number | null]) => {
    reported(next);
    setValue(next);
    setDraft(undefined);
  };
  return (
    <SliderComponent
      label="Ateş"
      value={value}
      onChange={change}
      draft={draft}
      onDraft={setDraft}
      {...limits}
    />
  );
}

const temperature = { minimumValue: 34, maximumValue: 42, step: 0.1 };
const press = (name: 'artır' | 'azalt') => fireEvent.press(screen.getByLabelText(`Ateş, ${name}`));
const box = () => screen.getByLabelText('Ateş');

test('the buttons move by exact steps and never leave the bounds', () => {
  render(<Measure start={null} {...temperature} />);
  press('artır');
  press('artır');
  press('azalt');
  press('azalt');
  // Four presses give three calls: the first sets the minimum, and at 34 the minus button is
  // disabled.
  expect(reported.mock.calls).toEqual([[34], [34.1], [34]]);
  screen.unmount();
  reported.mockClear();
  render(<Measure start={30.5} minimumValue={30} maximumValue={220} step={1} />);
  // 30.5 - 1 would be 29.5, which is raised to the bound 30.
  press('azalt');
  expect(reported).toHaveBeenCalledWith(30);
});

// Columns: the typed text, the expected calls, what the box shows after the blur, and the message.
// A refused text causes no call and stays in the box as the draft.
test.each([
  ['36,5', [[36.5]], '36,5', undefined],
  ['150', [], '150', 'En fazla 42 olabilir'],
  ['3', [], '3', 'En az 34 olabilir'],
  ['3o', [], '3o', 'Sayı olarak okunamıyor'],
  ['', [[null]], '', undefined],
])('"%s" typed into the box is never turned into another number', (text, calls, shown, flaw) => {
  render(<Measure start={37} {...temperature} />);
  fireEvent.changeText(box(), text);
  fireEvent(box(), 'blur');
  expect(reported.mock.calls).toEqual(calls);
  expect(box().props.value).toBe(shown);
  expect(screen.queryByText(/olabilir|okunamıyor/)?.children[0]).toBe(flaw);
});

test('a weight in whole kilograms takes no fraction', () => {
  render(<Measure start={null} minimumValue={5} maximumValue={250} step={1} whole />);
  for (const text of ['7', '70', '70,', '70,5']) fireEvent.changeText(box(), text);
  // '70,' still reads as 70 and is reported again; '70,5' becomes a draft, hence three calls.
  expect(reported.mock.calls.flat()).toEqual([7, 70, 70]);
  screen.getByText('Tam sayı giriniz');
});

test('a low saturation can be typed, while the least of the track still means not measured', () => {
  render(<Measure start={null} minimumValue={50} maximumValue={100} step={1} emptyAtMinimum />);
  // Nothing can be taken from what hasn't been measured.
  press('azalt');
  for (const text of ['48', '50', '0', '49']) fireEvent.changeText(box(), text);
  press('artır');
  press('artır');
  press('azalt');
  press('azalt');
  press('artır');
  // Typed, 50 is a number and only 0 means empty. Plus goes from 49 to 50 and 51; minus from 51
  // reaches 50, which is reported as null. The next minus is disabled, and plus then starts one
  // step above the minimum, at 51.
  expect(reported.mock.calls.flat()).toEqual([48, 50, null, 49, 50, 51, null, 51]);
});

test('what is typed counts at once, and a button goes on from it', () => {
  render(<Measure start={null} {...temperature} />);
  fireEvent.changeText(box(), '38');
  expect(reported).toHaveBeenLastCalledWith(38);
  fireEvent.changeText(box(), '');
  expect(reported).toHaveBeenLastCalledWith(null);
  fireEvent.changeText(box(), '39');
  press('artır');
  // The press drops the typed text, so the box shows the new value with a decimal comma.
  expect(box().props.value).toBe('39,1');
});
