/*
 * Tests the drop-downs and the time box together with the state a form would keep for them.
 * `Field` and `Hours` are small forms holding that state, so a press runs the full way through
 * `onChange` and back into what is shown. The accessible name of the field's button carries the
 * chosen names, and most checks on choices read it there.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { failedList } from '@/core/codeLists';
import { LayerHost } from '../layers/layers';
import { toggled } from './picks';
import { SelectBottomSheet, SelectDropdown } from './SelectBottomSheet';
import { TimeBox } from './TimeBox';

jest.useFakeTimers();

const answerList = [
  { id: 1, adi: 'PARACETAMOL' },
  { id: 2, adi: 'IBUPROFEN' },
  { id: 3, adi: 'İnsülin' },
];

interface FieldProps {
  answers?: typeof answerList;
  /**
   * May hold strings as well as numbers: the first test starts with '2' and expects the answer
   * whose id is 2.
   */
  start?: readonly (number | string)[];
  multiple?: boolean;
}

/**
 * A single choice replaces the list with the new id; with `multiple`, `toggled` adds the id or
 * takes it out. `start` counts only for the first render, as later ones keep the state.
 */
function Field({ answers = answerList, start = [], multiple = false }: FieldProps) {
  const [chosen, setChosen] = useState(start);
  return (
    <>
      <SelectBottomSheet
        labelText="İlaç"
        placeholder="İlaç"
        answerList={answers}
        multiple={multiple}
        chosenIds={chosen}
        onChange={(id) => setChosen(multiple ? toggled(chosen, id, (picked) => picked) : [id])}
      />
      <LayerHost />
    </>
  );
}

/**
 * Matches by pattern, because the button's name also contains what is chosen at the time.
 */
const open = () => fireEvent.press(screen.getByRole('button', { name: /İlaç/ }));
const press = (role: 'radio' | 'checkbox', name: string) => fireEvent.press(screen.getByRole(role, { name }));
const shows = (text: string) => expect(screen.getByRole('button', { name: text })).toBeTruthy();

test('a single choice shows as soon as its answers arrive, and a pick closes the sheet', () => {
  render(<Field answers={[]} start={['2']} />);
  expect(screen.queryByRole('button')).toBeNull();
  // The rerender passes no `start`, yet '2' is still chosen from the first render, and its name
  // can be found now that the answers are there.
  screen.rerender(<Field />);
  shows('İlaç, IBUPROFEN');
  open();
  press('radio', 'İnsülin');
  // The sheet is gone only after the timers have run.
  act(() => jest.runAllTimers());
  expect(screen.queryByRole('radio')).toBeNull();
  shows('İlaç, İnsülin');
});

test('a choice whose name can’t be had says so, and asks again', () => {
  const retry = jest.fn();
  render(<Field answers={failedList(retry) as typeof answerList} start={[2]} />);
  shows('İlaç, Bazı bilgilerin adları yüklenemedi.');
  open();
  fireEvent.press(screen.getByText('Tekrar Dene'));
  expect(retry).toHaveBeenCalled();
});

test('several answers stay in the order of the presses', () => {
  render(<Field multiple start={[3, 1]} />);
  // 3 stands before 1 although the answers are listed the other way round. Adding 2 gives 3, 1, 2,
  // and taking 3 out leaves 1, 2.
  shows('İlaç, İnsülin, PARACETAMOL');
  open();
  press('checkbox', 'IBUPROFEN');
  press('checkbox', 'İnsülin');
  shows('İlaç, PARACETAMOL, IBUPROFEN');
});

// Lower case has to find an upper-case name, and the dotted capital İ a name written mostly in
// small letters.
test.each([
  ['ibu', ['IBUPROFEN']],
  ['İNS', ['İnsülin']],
])('the search for "%s" finds names whatever their letters', (text, found) => {
  render(
    <>
      <SelectDropdown title="İlaç" answerList={answerList} chosenIds={[]} onChange={jest.fn()} />
      <LayerHost />
    </>,
  );
  open();
  fireEvent.changeText(screen.getByLabelText('Arama'), text);
  expect(screen.getAllByRole('radio').map((row) => row.props.accessibilityLabel)).toEqual(found);
});

function Hours() {
  const [value, setValue] = useState(9);
  return <TimeBox label="Saat" value={value} count={24} step={1} onChange={setValue} />;
}

test('a step after typing shows the time that is taken, though the box keeps the focus', () => {
  render(<Hours />);
  // Two digits are whole, so 3 is taken and the typed text dropped. The button then goes from 3 to
  // 4, not from the 9 it started with.
  fireEvent.changeText(screen.getByLabelText('Saat'), '03');
  fireEvent.press(screen.getByLabelText('Saat, artır'));
  expect(screen.getByDisplayValue('04')).toBeTruthy();
});

test('an hour that there is not never stands in the box for the one that is taken', () => {
  render(<Hours />);
  fireEvent.changeText(screen.getByLabelText('Saat'), '2');
  // "2" was taken as hour 2 on the way. 25 is not below 24, so it is not passed on, and the box
  // falls back to "02".
  fireEvent.changeText(screen.getByLabelText('Saat'), '25');
  expect(screen.getByDisplayValue('02')).toBeTruthy();
});
