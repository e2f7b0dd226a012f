/*
 * Renders cards and lists with the testing library and checks what the screen then holds. The card
 * cases compare the visible texts and buttons with an expected list. The row tests rerender with
 * other data, to see that ticks and presses follow the record and not its position. The last two
 * replace `measureInWindow` with a mock that reports a variable `top`, then fire a scroll event so
 * that the components measure again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { ScrollArea } from '../layout/ScrollArea';
import { CardContainer } from './CardContainer';
import { CustomList } from './CustomList';
import { useTickedRows } from './useTickedRows';
import { WhenNear } from './WhenNear';

/**
 * Ids start at 0 and spoken row numbers at 1, so "1. satır" is the row with id 0.
 */
const rowsOf = (count: number) => Array.from({ length: count }, (_, id) => ({ id, adi: `satır ${id}` }));
const header = { adi: 'Adı' };

describe('a card', () => {
  // Within this block `act` is a set of props and hides the imported `act`.
  const act = { addButtonOnPress: jest.fn() };
  const always = { ...act, showSeeAllWithNoData: true };

  test.each([
    [
      'loading, whatever it holds',
      { loading: true, error: true, data: rowsOf(2), ...always },
      ['Yükleniyor'],
    ],
    ['with rows', { data: rowsOf(12), ...act }, ['satır 4', 'Tümünü Gör']],
    [
      'with rows and a failed reload',
      { data: rowsOf(1), error: true },
      ['satır 0', 'Tekrar Dene', 'Tümünü Gör'],
    ],
    ['with rows, without a full list', { data: rowsOf(1), showSeeAll: false }, ['satır 0']],
    ['empty', { data: [] }, ['Kayıt yok']],
    ['empty, with both buttons', { data: null, ...always }, ['Kayıt yok', 'Tümünü Gör', 'Ekle']],
    ['failed', { data: [], error: true, errorMessage: 'Olmadı', ...act }, ['Olmadı', 'Tekrar Dene', 'Ekle']],
  ])('%s', (_case, props, shown) => {
    render(<CardContainer headerText="Kart" headerObj={header} notFoundText="Kayıt yok" {...props} />);
    const possible = [
      'Yükleniyor',
      'satır 0',
      'satır 4',
      'satır 5',
      'Kayıt yok',
      'Olmadı',
      'Tekrar Dene',
      'Tümünü Gör',
      'Ekle',
    ];
    const found = possible.filter((text) => screen.queryByText(text) ?? screen.queryByLabelText(text));
    // `filter` keeps the order of `possible`, so each expected list has to follow it. "satır 0"
    // counts only where a case names it: twelve rows expect just "satır 4" and no "satır 5", which
    // pins the card to its first five rows.
    expect(found.filter((text) => text !== 'satır 0' || shown.includes(text))).toEqual(shown);
  });
});

test('a cell shows a text, a number or what its function draws, in the order of the columns', () => {
  const row = {
    kayit: {},
    bos: true,
    sayi: 0,
    ad: 'Ayşe',
    cizim: ({ ad }: { ad: string }) => <Text>{ad}!</Text>,
  };
  render(<CustomList data={[row]} header={{ cizim: 'c', ad: 'a', kayit: 'k', bos: 'b', sayi: 's' }} />);
  const texts = screen.getAllByText(/./).map((node) => node.props.children);
  // The first five texts are the column heads. `filter(Boolean)` would drop a number 0, so the 0
  // at the end also shows that the cell writes it as a string; the object and `true` leave no
  // text.
  expect(texts.slice(5).flat().filter(Boolean).join()).toBe('Ayşe,!,Ayşe,0');
});

function Ticked({ rows }: { rows: { id: number; adi: string }[] }) {
  const ticks = useTickedRows(rows);
  return (
    <>
      <CustomList data={rows} header={header} isCheckBox {...ticks.list} />
      <Text>{`işaretli: ${ticks.rows.map(({ id }) => id)}`}</Text>
    </>
  );
}

test('a tick stays with its record when a reload puts another in its place', () => {
  render(<Ticked rows={rowsOf(2)} />);
  fireEvent.press(screen.getByLabelText('1. satır'));
  fireEvent.press(screen.getByLabelText('2. satır'));
  // The second press replaced the first, so only id 1 is ticked. With id 9 put in front, that
  // record moves from the second row to the third.
  screen.rerender(<Ticked rows={[{ id: 9, adi: 'yeni' }, ...rowsOf(2)]} />);
  expect(screen.getByText('işaretli: 1')).toBeTruthy();
  expect(screen.getByLabelText('3. satır')).toBeChecked();
  // Now no row has id 1, so the stored tick matches nothing and the list of ids is empty.
  screen.rerender(<Ticked rows={rowsOf(1)} />);
  expect(screen.getByText('işaretli: ')).toBeTruthy();
});

test('a row that is being pressed stays its record’s, also beside rows of one id or without any', () => {
  // React reports repeated keys through `console.error`, so two rows with id 3 and two without an
  // id must not trigger it.
  const warn = jest.spyOn(console, 'error');
  const onItemPress = jest.fn();
  const list = (ids: (number | undefined)[]) => (
    <CustomList
      data={ids.map((id) => ({ id, adi: `satır ${id}` }))}
      header={header}
      onItemPress={onItemPress}
    />
  );
  render(list([1, 2, 3, 3, undefined, undefined]));
  // Taken before the rerender on purpose: if rows were keyed by position, this node would belong
  // to id 3 afterwards. The reported index 0 is the record's new place.
  const pressed = screen.getByText('satır 2');
  screen.rerender(list([2, 3, 3, undefined, undefined]));
  fireEvent.press(pressed);
  expect(onItemPress).toHaveBeenCalledWith({ id: 2, adi: 'satır 2' }, 0);
  expect(warn).not.toHaveBeenCalled();
});

test('a card is drawn once it comes near the screen, and stays', () => {
  let top = 9000;
  jest
    .spyOn(View.prototype as unknown as View, 'measureInWindow')
    .mockImplementation((tell) => tell(0, top, 360, 250));
  render(
    <ScrollArea testID="area">
      <WhenNear height={250}>
        <Text>Kart</Text>
      </WhenNear>
    </ScrollArea>,
  );
  const scrollTo = (next: number) => {
    top = next;
    act(() => fireEvent.scroll(screen.getByTestId('area')));
    return screen.queryByText('Kart') !== null;
  };
  // `WhenNear` draws below one and a half screen heights: 9000 is too far, 900 is near, and the
  // second 9000 shows that the card isn't taken away again.
  expect([9000, 900, 9000].map(scrollTo)).toEqual([false, true, true]);
});

test('a long list draws only the rows near the screen, also when an outer area does the scrolling', () => {
  let top = 0;
  jest
    .spyOn(View.prototype as unknown as View, 'measureInWindow')
    .mockImplementation((tell) => tell(0, top, 360, 52_000));
  render(
    <ScrollArea testID="outer">
      <ScrollArea>
        <CustomList data={rowsOf(1000)} header={header} />
      </ScrollArea>
    </ScrollArea>,
  );
  expect(screen.getByText('satır 0')).toBeTruthy();
  expect(screen.getAllByText(/satır/).length).toBeLessThan(120);
  // 52,000 for 1000 rows makes 52 a row, so 26,000 above the window's top edge hides 500 rows and
  // brings "satır 500" to the top. Only the outer area reports the scroll.
  top = -26_000;
  act(() => fireEvent.scroll(screen.getByTestId('outer')));
  expect(screen.getByText('satır 500')).toBeTruthy();
  expect(screen.queryByText('satır 0')).toBeNull();
});
