/*
 * Shows the button and the sheet with which the list of counts is narrowed. The filter itself
 * lives with the parent: each pick is sent up through `edit` as a partial change and comes back in
 * `filter`, while `onApply` is what sets off the query. Kept here are just the sheet's handle and
 * the text last searched for among the staff, which drives the loading of the persons on offer.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { pickInPeriod } from '@/components/engines/filters/period';
import { type Choice, RecordFilter } from '@/components/engines/filters/RecordFilter';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { choicesOf } from '@/core/codeLists';
import { staffName } from '@/core/records/person';
import { getPersonels } from '@/core/service/resultRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { DayField } from '../DayField';
import { useDefinitions, useMainStores } from '../queries';
import type { HandOverFilter } from './counts';

export const COUNT_KINDS = 'system/list/post/stokDevirTeslimSayimTurleri';
/**
 * Shorter texts are ignored and not treated as a cleared search: after "ali", going back to "al"
 * leaves the choices found for "ali" in place.
 */
const SHORTEST_SEARCH = 3;

/**
 * Persons without an id are dropped, because the id is what the filter later sends. An answer
 * without data gives an empty list.
 */
const searchStaff = async (text: string): Promise<Choice[]> =>
  ((await dataOf(getPersonels(text))) ?? []).flatMap((person) =>
    person.id === undefined ? [] : [{ id: person.id, adi: staffName(person) }],
  );

interface HandOverFilterSheetProps {
  filter: HandOverFilter;
  /**
   * Takes just the fields that change, so the days, stores and persons can be edited
   * independently.
   */
  edit: (change: Partial<HandOverFilter>) => void;
  /** The list on view is. */
  narrowed: boolean;
  onApply: () => void;
}

export function HandOverFilterSheet({ filter, edit, narrowed, onApply }: HandOverFilterSheetProps) {
  const sheet = useRef<SheetController>(null);
  const stores = useMainStores();
  const kinds = useDefinitions(COUNT_KINDS);
  // Empty until the first search that is long enough; `ready` below holds the request back for as
  // long as it is.
  const [staffText, setStaffText] = useState('');
  // One list serves both person fields, so a search in either of them replaces the choices offered
  // in the other.
  const staff = choicesOf(
    useLoad(() => searchStaff(staffText), [staffText], {
      ready: staffText !== '',
    }),
  );

  // Both field names and the present filter go to `pickInPeriod`, so that the change is worked out
  // for the period as a pair and not for the picked day alone.
  const day = (name: 'raporTarihi' | 'raporTarihi2', label: string) => (
    <View style={styles.day}>
      <DayField
        label={label}
        value={filter[name]}
        onChange={(picked) => edit(pickInPeriod(['raporTarihi', 'raporTarihi2'], filter, name, picked))}
      />
    </View>
  );
  // Without `several` this is a single pick, yet it is kept as an array like the other fields; the
  // query reads its first entry.
  const person = (name: 'teslimEdenPersonel' | 'teslimAlanPersonel', caption: string) => (
    <RecordFilter
      caption={caption}
      choices={staff}
      picked={filter[name]}
      onPick={(picked) => edit({ [name]: picked })}
      onSearch={(text) => text.length >= SHORTEST_SEARCH && setStaffText(text)}
    />
  );
  return (
    <>
      <FilterButton set={narrowed} onPress={() => sheet.current?.present()} />
      <FilterSheet
        sheetRef={sheet}
        applyText="Sorgula"
        onApply={onApply}
        // Stores and kinds count for one question; the days and the persons stay.
        onClose={() => edit({ depo: [], sayimTuru: [] })}
      >
        <View style={styles.days}>
          {day('raporTarihi', 'Başlangıç Tarihi')}
          {day('raporTarihi2', 'Bitiş Tarihi')}
        </View>
        <RecordFilter
          several
          caption="Depo"
          choices={stores}
          picked={filter.depo}
          onPick={(picked) => edit({ depo: picked })}
        />
        <RecordFilter
          several
          caption="Sayım Türü"
          choices={kinds}
          picked={filter.sayimTuru}
          onPick={(picked) => edit({ sayimTuru: picked })}
        />
        {person('teslimEdenPersonel', 'Teslim Eden Personel')}
        {person('teslimAlanPersonel', 'Teslim Alan Personel')}
      </FilterSheet>
    </>
  );
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', gap: 12, marginBottom: 16 },
  day: { flex: 1 },
});
