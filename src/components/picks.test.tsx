/*
 * Tests two pickers through what a user can find on the screen: button names, radio and checkbox
 * rows, and the reported ids. The helpers render a field together with the layer host, press by
 * role and compare accessible names. The first group covers single and multiple answers, the
 * second searching and emptying a field of rows.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { LayerHost } from './layers/layers';
import { SelectBottomSheet } from './SelectBottomSheet';
import { SelectDropdown } from './SelectDropdown';

// Timers run only when a test runs them, as the second test does before it expects the sheet to be
// gone.
jest.useFakeTimers();

const answerList = [
  { id: 1, answer: 'A' },
  { id: 2, answer: 'B' },
  { id: 3, answer: 'C' },
];
const onChange = jest.fn();
// The mock is shared, and exact call lists and counts are compared, so calls must not carry over.
beforeEach(() => onChange.mockClear());

const withLayers = (field: ReactElement) => (
  <>
    {field}
    <LayerHost />
  </>
);
/**
 * A pattern finds the field by its label whatever is chosen: 'Ağrı' also matches 'Ağrı, A'.
 */
const open = (label: string) => fireEvent.press(screen.getByRole('button', { name: new RegExp(label) }));
const press = (role: 'radio' | 'checkbox', name: string) => fireEvent.press(screen.getByRole(role, { name }));
/**
 * A plain string must match the whole name, so 'Boş' would not pass for 'Seçilen, Boş'.
 */
const shows = (text: string) => expect(screen.getByRole('button', { name: text })).toBeTruthy();

describe('picking answers', () => {
  test('the screen decides a single choice, also when the answers arrive later', () => {
    const field = (answers: typeof answerList, id: string | number) =>
      withLayers(
        <SelectBottomSheet
          answerList={answers}
          selectedItemPrev={id}
          labelText="Seçilen"
          placeholder="Boş"
          onChange={onChange}
        />,
      );
    // The id is the text '2' while the answers carry numbers; it must still find B once they
    // arrive.
    render(field([], '2'));
    expect(screen.getByText('Boş')).toBeTruthy();
    screen.rerender(field(answerList, '2'));
    shows('Seçilen, B');
    screen.rerender(field(answerList, -1));
    shows('Boş');
  });

  test('a single choice of its own is taken back by a second press, which is reported too', () => {
    render(
      withLayers(
        <SelectBottomSheet answerList={answerList} labelText="Ağrı" placeholder="" onChange={onChange} />,
      ),
    );
    // The first round chooses A, the second takes it back; both report id 1.
    for (const shown of ['Ağrı, A', 'Ağrı lütfen seçiniz']) {
      open('Ağrı');
      press('radio', 'A');
      act(() => jest.runAllTimers());
      expect(screen.queryByRole('radio')).toBeNull();
      shows(shown);
    }
    expect(onChange.mock.calls).toEqual([[1], [1]]);
  });

  test('several answers stay in the order of the presses', () => {
    render(
      withLayers(
        <SelectBottomSheet
          multiple
          answerList={answerList}
          selectedItemsPrev={[3, 1]}
          labelText="Aşı"
          onChange={onChange}
        />,
      ),
    );
    shows('Aşı, C, A');
    open('Aşı');
    press('checkbox', 'B');
    shows('Aşı, C, A, B');
    // Pressing a chosen answer removes it and leaves the others in order: C, A, B becomes A, B.
    press('checkbox', 'C');
    shows('Aşı, A, B');
  });
});

describe('picking rows', () => {
  const data = [
    { id: 0, adi: 'PARACETAMOL' },
    { id: 1, adi: 'IBUPROFEN' },
    { id: 2, adi: 'İnsülin' },
  ];

  test('finds names whatever their letters, and takes the first choice from the screen', () => {
    render(withLayers(<SelectDropdown data={data} labelKey="adi" title="İlaç" onChange={onChange} />));
    // No choice is handed in, yet the row with id 0 shows.
    shows('İlaç, PARACETAMOL');
    open('İlaç');
    const found = (text: string) => {
      fireEvent.changeText(screen.getByLabelText('Arama'), text);
      return screen.getAllByRole('radio').map((row) => row.props.accessibilityLabel);
    };
    expect(found('ibu')).toEqual(['IBUPROFEN']);
    expect(found('İNS')).toEqual(['İnsülin']);
    press('radio', 'İnsülin');
    expect(onChange).toHaveBeenCalledWith(2);
    shows('İlaç, İnsülin');
  });

  test('a filter field that holds a value is emptied by a press', () => {
    const onPress = jest.fn();
    render(
      withLayers(
        <SelectDropdown
          data={data}
          labelKey="adi"
          title="İlaç"
          onPress={onPress}
          setNullOnReselect
          onReselect={onChange}
          onChange={jest.fn()}
        />,
      ),
    );
    // This one press must call both handlers and open no rows.
    open('İlaç');
    expect(onPress).toHaveBeenCalledTimes(1);
    expect(onChange).toHaveBeenCalledTimes(1);
    expect(screen.queryByRole('radio')).toBeNull();
    shows('İlaç');
  });
});
