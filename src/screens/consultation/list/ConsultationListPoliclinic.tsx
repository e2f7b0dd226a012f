/*
 * Shows the referrals of a polyclinic in the list that the route's `step` selects, with a filter,
 * a search by name and counts. `useFilter` holds the conditions, and `useVisits` loads rows for
 * those that are applied. A filter sheet and the name field both write to that filter, so they
 * narrow the same list. Pressing a row opens the visit through `useOpenVisit`. Step 4 differs:
 * instead of filter, search and counts it has a field that opens the patient sheet or the scanner.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { TOO_LITTLE } from '@/components/engines/filters/Inquiry';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { NoResultSearch } from '@/components/widgets/lists/NoResultSearch';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useCodeLists } from '@/core/codeLists';
import { useFresh, useParams } from '@/core/navigation/screen';
import { Icons } from '@/core/theme/Icons';
import { ItemCard } from './ItemCard';
import { SpareSheets } from './SpareSheets';
import { useOpenVisit } from './useOpenVisit';
import { useVisitSheets } from './useVisitSheets';
import { useVisits } from './useVisits';
import { VisitFilterSheet } from './VisitFilterSheet';
import {
  entered,
  isSearchable,
  type PolyclinicListItem,
  type Step,
  todaysVisits,
  visitLists,
} from './visits';

/** The polyclinic's lists of referrals. No menu leads to step 4. */
export function ConsultationListPoliclinic() {
  const { step = 1 } = useParams<{ step: Step }>();
  const filter = useFilter(todaysVisits);
  const { found, loading, failure, reload, retry, loadNext } = useVisits(
    visitLists[step],
    filter.applied,
    filter.turn,
  );
  const sheets = useVisitSheets();
  const { goStep1, goStep2 } = useOpenVisit();
  // Step 2 has its own way of opening a visit; the other steps share `goStep1`.
  const open = step === 2 ? goStep2 : goStep1;
  const lists = useCodeLists(['MusahadeDurumu', 'VakaTuru', 'TriajKodu', 'muayeneTipi1', 'musahadeBirimi'], {
    keep: 'consultation',
  });

  useFresh(reload);

  /** Of a name that is still too short to be searched for. */
  const [begun, setBegun] = useState<string>();
  // The filter learns of each keystroke, but a new search starts only when `isSearchable` agrees.
  // Until then the text is kept in `begun`, because the field otherwise shows the applied name and
  // would lose what was just typed. Once the name counts, `begun` is cleared and the applied
  // filter fills the field again.
  const searchName = (name: string) => {
    const counts = isSearchable(name);
    const change = counts ? entered({ name }) : { name };
    setBegun(counts ? undefined : name);
    filter.edit(change);
    if (counts) filter.narrow(change);
  };
  // Drops a name that was only begun, so the field goes back to showing the name that the filter
  // applies.
  const inquire = () => {
    setBegun(undefined);
    filter.apply();
  };

  /** The search by name stays from the first list on, also while nothing is asked for. */
  const [searches, setSearches] = useState(false);
  // Setting state while rendering is allowed here because the condition turns false at once. The
  // flag never goes back, so the search field doesn't vanish, and lose its focus, while a new
  // search is loading.
  if (found && !searches) setSearches(true);

  const rows = found?.rows ?? [];
  // `Number` makes the text "1" and the number 1 count alike.
  const examined = rows.filter(({ kabul }) => Number(kabul) === 1).length;
  /** Only what has loaded is counted. */
  const orMore = found?.next === undefined ? '' : '+';
  // With 20 rows loaded, 5 of them examined and another page to come, the counts read "20+", "5+"
  // and "15+". In step 1 the total is taken from `found.count` if there is one, and then has no
  // plus sign. Below the rows comes the spinner, else the button for more. The texts for an empty
  // list wait until there is neither a row nor a failure, and `found` tells a search without
  // results from one that had too little to go on.
  return (
    <Container useScrollView>
      {step === 4 ? (
        <TextField
          editable={false}
          placeholder="TCKN - İşlem No"
          leftIcon={Icons.Search}
          rightIcon={Icons.Barcode}
          onPress={() => sheets.patientSheet.current?.present()}
          righIconPress={() => sheets.scan(sheets.searchPatient)}
        />
      ) : (
        <View style={styles.tools}>
          <FilterButton set={filter.narrowed} onPress={() => sheets.filterSheet.current?.present()} />
        </View>
      )}
      {searches && step !== 4 && (
        <>
          {found && (
            <View style={styles.counts}>
              <Label
                text={`Toplam : ${(step === 1 ? found.count : undefined) ?? rows.length + orMore}`}
                type="smallMedium"
              />
              <Label
                text={`Muayene Edilen : ${examined}${orMore}`}
                type="smallMedium"
                style={styles.examined}
              />
              <Label
                text={`Kalan : ${rows.length - examined}${orMore}`}
                type="smallMedium"
                style={styles.waiting}
              />
            </View>
          )}
          <TextField
            placeholder="Ad Soyad ile Ara"
            leftIcon={Icons.Search}
            value={begun ?? filter.applied.name}
            onChangeText={searchName}
          />
        </>
      )}
      {failure !== undefined && <LoadFailure onRetry={retry} above={rows.length} />}
      {rows.length > 0 && step !== 4 && <MissingNames lists={[lists.VakaTuru]} />}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          // `count` below is the length of `rows`, so an index under it has a row and the cast
          // holds.
          const row = rows[index] as PolyclinicListItem;
          return (
            <ItemCard
              key={row.id ?? index}
              step={step}
              row={row}
              caseTypes={lists.VakaTuru}
              onPress={() => void open(row)}
            />
          );
        }}
      />
      {loading ? (
        <Spinner size="large" style={styles.wait} />
      ) : loadNext ? (
        <MoreButton loadNext={loadNext} />
      ) : (
        rows.length === 0 &&
        failure === undefined &&
        (found ? <NoResultSearch /> : <EmptyList text={TOO_LITTLE} />)
      )}
      <VisitFilterSheet step={step} sheets={sheets} filter={filter} lists={lists} onInquire={inquire} />
      <SpareSheets sheets={sheets} onSort={() => step !== 2 && filter.narrow({})} />
    </Container>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row' },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, marginVertical: 12 },
  examined: { color: '#008000' },
  waiting: { color: '#0000ff' },
  wait: { marginTop: 32 },
});
