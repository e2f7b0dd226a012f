/*
 * Lets the user narrow the list of requests in a sheet behind a button. The filter itself belongs
 * to the parent: each input sends a partial change through `edit`, and `onApply` is handed to the
 * sheet for its apply button. Only the text of the store search is kept here. It drives the list
 * of stores, while the list of group numbers follows the rest of the filter.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { pickInPeriod } from '@/components/engines/filters/period';
import { RecordFilter } from '@/components/engines/filters/RecordFilter';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { choicesOf } from '@/core/codeLists';
import { useLoad } from '@/core/service/useLoad';
import { DayField } from '../DayField';
import { getDepoList, getKHGrupNo, type RequestFilter } from './requestLines';

/**
 * The ids are the values themselves: they go into the filter as 0 or 1, and the requests and the
 * narrowing of the list compare with exactly these.
 */
const states = [
  { id: 0, adi: 'Yok' },
  { id: 1, adi: 'Var' },
];

interface RequestFilterSheetProps {
  filter: RequestFilter;
  edit: (change: Partial<RequestFilter>) => void;
  /** The list on view is narrowed. */
  applied: boolean;
  /**
   * Adds the choice of whether a line has a group number. The numbers themselves can be picked
   * either way.
   */
  paperless: boolean;
  onApply: () => void;
}

/** The button and the sheet in which the stores and the days of the list are chosen. */
export function RequestFilterSheet({ filter, edit, applied, paperless, onApply }: RequestFilterSheetProps) {
  const sheet = useRef<SheetController>(null);
  const [storeText, setStoreText] = useState('');
  // Each new text asks for the stores again. The overlay is wanted only while the text is empty,
  // not for the searches made during typing.
  const stores = useLoad(() => getDepoList(storeText), [storeText], {
    overlay: storeText === '',
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: numbers are found whichever are picked
  const numbers = useLoad(() => getKHGrupNo(filter), [{ ...filter, KHGrupNo: [] }], { overlay: true });
  // `onay` must be a number, so a pick of undefined becomes 0 below. `KHGrupNoDurumu` may stay
  // undefined, and getStokList then keeps lines with and without a group number.
  const { depo, onay, KHGrupNoDurumu, KHGrupNo } = filter;
  // Draws either end of the period. The change comes from pickInPeriod, which gets both names and
  // the current filter, not from the picked day alone.
  const day = (name: 'startDate' | 'endDate') => (
    <View style={styles.day}>
      <DayField
        label="Tarih"
        value={filter[name]}
        onChange={(picked) => edit(pickInPeriod(['startDate', 'endDate'], filter, name, picked))}
      />
    </View>
  );
  return (
    <View style={styles.bar}>
      <FilterButton
        set={applied}
        onPress={() => {
          // Both lists are read anew at each press, and neither is awaited, so the sheet opens
          // without waiting for the service.
          void stores.reload();
          void numbers.reload();
          sheet.current?.present();
        }}
      />
      <FilterSheet sheetRef={sheet} applyText="Sorgula" onApply={onApply}>
        <RecordFilter
          several
          caption="Depo"
          choices={choicesOf(stores)}
          picked={depo}
          // The numbers are those of the stores.
          onPick={(picked) => edit({ depo: picked, KHGrupNo: [] })}
          onSearch={setStoreText}
        />
        <View style={styles.days}>
          {day('startDate')}
          {day('endDate')}
        </View>
        <ChoiceFilter
          always
          caption="Onay"
          header="Onay"
          height="40%"
          choices={states}
          picked={onay}
          onPick={(state = 0) => edit({ onay: state })}
        />
        {paperless && (
          <ChoiceFilter
            always
            caption="KH Grup No Durumu"
            header="KH Grup No Durumu"
            height="40%"
            choices={states}
            picked={KHGrupNoDurumu}
            onPick={(state) => edit({ KHGrupNoDurumu: state })}
          />
        )}
        <RecordFilter
          several
          caption="KH Grup No"
          header="KH Grup No:"
          choices={choicesOf(numbers)}
          picked={KHGrupNo}
          onPick={(picked) => {
            edit({ KHGrupNo: picked });
            // The key of this list blanks `KHGrupNo`, so a pick alone doesn't alter it. The fresh
            // read has to be asked for here.
            void numbers.reload();
          }}
        />
      </FilterSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginBottom: 12 },
  days: { flexDirection: 'row', gap: 12, marginBottom: 16 },
  day: { flex: 1 },
});
