/*
 * Offers the lists for a new count and gathers the choices into one filter. The caller runs
 * `useCountChoices` and passes its result back in as `offered`, so loading stays outside the
 * sheet. Edits are kept in local state and reach the caller only through `onApply`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { RecordFilter } from '@/components/engines/filters/RecordFilter';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { useCodeLists } from '@/core/codeLists';
import { useDefinitions, useMainStores } from '../queries';
import type { CountFilter } from './counts';
import { COUNT_KINDS } from './HandOverFilterSheet';

/**
 * Each value serves twice: as the name under which a list is requested and as the key under which
 * it is read from `codes`.
 */
const lists = {
  inStock: 'enumByTypeCoreTag/VarYok',
  features: 'enumByType/StokIlacOzellik',
  yesNo: 'enumByTypeCoreTag/EvetHayir',
} as const;

/** What the sheet offers. */
export const useCountChoices = () => ({
  stores: useMainStores(),
  kinds: useDefinitions(COUNT_KINDS),
  codes: useCodeLists([lists.inStock, lists.features, lists.yesNo]),
});

interface CountFilterSheetProps {
  offered: ReturnType<typeof useCountChoices>;
  /** Gets the filter with what the sheet has proposed. */
  onApply: (filter: CountFilter) => void;
}

/** The button and the sheet in which the store and the items of a new count are chosen. */
export function CountFilterSheet({ offered, onApply }: CountFilterSheetProps) {
  const sheet = useRef<SheetController>(null);
  // The two lists start empty but present; the single choices are absent until picked.
  const [filter, setFilter] = useState<CountFilter>({ depo: [], ilacOzellik: [] });
  // Merges into the newest state, so edits that follow each other at once don't undo one another.
  const edit = (change: Partial<CountFilter>) => setFilter((now) => ({ ...now, ...change }));
  const { stores, kinds, codes } = offered;
  // Until the user picks, the second entry of the yes/no list is proposed, by its position. It is
  // worked out on each render because the list may arrive late, and it isn't in `filter`, so
  // `onApply` has to add it.
  const devirEdilecek = filter.devirEdilecek ?? codes[lists.yesNo][1]?.id;

  // `name` is the field that the pick is written to, so it is limited to the filter's single-id
  // fields.
  const choice = (
    name: 'stokDurumu' | 'sayimTuru' | 'devirEdilecek',
    caption: string,
    choices: readonly { id: number; adi?: string | null }[] | undefined,
    picked: number | undefined,
  ) => (
    <ChoiceFilter
      always
      caption={caption}
      header={caption}
      height="50%"
      choices={choices}
      picked={picked}
      onPick={(id) => edit({ [name]: id })}
    />
  );
  return (
    <View style={styles.bar}>
      <FilterButton text="Sorgula" onPress={() => sheet.current?.present()} />
      <FilterSheet sheetRef={sheet} applyText="Sorgula" onApply={() => onApply({ ...filter, devirEdilecek })}>
        <RecordFilter
          caption="Depo"
          choices={stores}
          picked={filter.depo}
          onPick={(picked) => edit({ depo: picked })}
        />
        {choice('stokDurumu', 'Stok Durumu', codes[lists.inStock], filter.stokDurumu)}
        <RecordFilter
          several
          caption="İlaç Özellik"
          choices={codes[lists.features]}
          picked={filter.ilacOzellik}
          onPick={(picked) => edit({ ilacOzellik: picked })}
        />
        {choice('sayimTuru', 'Sayım Türü', kinds, filter.sayimTuru)}
        {choice('devirEdilecek', 'Devir Edilecek', codes[lists.yesNo], devirEdilecek)}
      </FilterSheet>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { flexDirection: 'row', marginBottom: 12 } });
