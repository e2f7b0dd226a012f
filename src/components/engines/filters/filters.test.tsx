import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useRef } from 'react';
import { Text } from 'react-native';
import type { SheetController, SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LayerHost } from '@/components/widgets/layers/layers';
import { ChoiceFilter } from './ChoiceFilter';
import { FilterSheet } from './FilterSheet';
import { useFilter } from './useFilter';

const colours = [
  { id: 1, adi: 'Yeşil' },
  { id: 2, adi: 'Sarı' },
];

let sheet: SheetRef;

function List() {
  const filter = useFilter(() => ({ triage: undefined as number | undefined }));
  sheet = useRef<SheetController>(null);
  return (
    <>
      <Text>{`liste ${filter.applied.triage ?? '-'}, ${filter.turn}`}</Text>
      <FilterSheet sheetRef={sheet} onApply={filter.apply}>
        <ChoiceFilter
          caption="Triaj"
          header="Triaj Tipi"
          choices={colours}
          picked={filter.edited.triage}
          onPick={(triage) => filter.edit({ triage })}
        />
      </FilterSheet>
      <LayerHost />
    </>
  );
}

const press = (name: string) => fireEvent.press(screen.getByLabelText(name));

test('a pick counts once it is applied; a press on a filled entry takes it back', () => {
  render(<List />);
  act(() => sheet.current?.present());
  press('Triaj');
  press('Sarı');
  expect(screen.getByLabelText('Triaj: Sarı')).toBeTruthy();
  expect(screen.getByText('liste -, 0')).toBeTruthy();
  press('Uygula');
  expect(screen.getByText('liste 2, 1')).toBeTruthy();

  act(() => sheet.current?.present());
  press('Triaj: Sarı');
  press('Uygula');
  expect(screen.getByText('liste -, 2')).toBeTruthy();
});
