/*
 * Shows the visits noted at an information desk and records the exit of one visitor at a time. The
 * applied filter becomes a query, its rows arrive page by page, the search text narrows them on
 * the device, and ticks are matched against what is left on screen. One state object holds the
 * search text, the ticks and the opened cards, so all three change through the same setter.
 * Recording an exit reads the list afresh before it posts.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { toggled } from '@/components/widgets/pickers/picks';
import { useCodeLists } from '@/core/codeLists';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { reading, Told } from '@/core/service/failures';
import { save } from '@/core/service/save';
import { listPage, usePages } from '@/core/service/usePages';
import { wholeList } from '@/core/service/wholeList';
import { notice } from '@/core/state/dialogs';
import { isFoundBy } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { useStateOf } from '../useStateOf';
import { VisitCard } from './VisitCard';
import { VisitFilterSheet } from './VisitFilterSheet';
import { exitOf, todaysVisits, type Visit, visitorName, visitQuery } from './visitors';

const VISITS = 'system/list/danismaziyaretcikayit';

/**
 * Marks are kept as plain ids, so the key that `toggled` works with is the id itself.
 */
const itself = (id: number) => id;

/**
 * The notice tells the user, and the throw ends the exit before its request is posted. The return
 * type `never` lets callers rely on nothing running after it.
 */
function refuseLeft(): never {
  notice('Uyarı', 'Ziyaretçi çıkışı daha önceden yapılmıştır.');
  throw new Told('The visitor has left already');
}

/** The information desk's book of visits to patients. */
export function ZiyaretciDefteriListesi() {
  const filter = useFilter(todaysVisits);
  const filterSheet = useRef<SheetController>(null);
  const lists = useCodeLists(['DanismaZiyaretciTipi', 'KlinikTanimlayiciFigur', 'RefakatYakinlik'], {
    keep: 'never',
  });

  const {
    rows: loaded,
    round,
    failure,
    reload,
    retry,
    loadNext,
    // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  } = usePages((page) => listPage<Visit>(VISITS, visitQuery(filter.applied), page), [filter.turn], {
    overlay: true,
  });

  // Ids are kept rather than rows, so a mark still fits its visit when a further page adds rows.
  const [view, setView] = useStateOf(round, {
    searchText: '',
    ticked: [] as number[],
    open: [] as number[],
  });
  const { searchText } = view;
  // The search covers the rows loaded so far: a visitor on a later page isn't found until that
  // page has come.
  const shown = searchText ? loaded.filter((visit) => isFoundBy(visitorName(visit), searchText)) : loaded;
  // An exit is only ever recorded for a visitor who is on screen.
  const ticked = shown.filter(({ id }) => view.ticked.includes(id));

  // The search text survives, since just the two lists of marks are emptied.
  const untick = () => setView({ ...view, ticked: [], open: [] });
  // The marks go first. A tick that outlived the reload could send a second exit for the visit
  // just recorded.
  const askAgain = () => {
    untick();
    void reload();
  };
  useReloadOnFocus(untick);
  useFresh(reload);

  // The button needs exactly one ticked visit on screen. With İREM ticked and `ali` searched for,
  // İREM is hidden, `ticked` is empty and the button is disabled, though the id stays in
  // `view.ticked`.
  const onZiyaretciCikis = () => {
    const [visit] = ticked;
    if (!visit) return;
    const leave = async () => {
      // The loaded row already carries an exit, so this refusal costs no request.
      if (visit.cikisTarihi) refuseLeft();
      // A colleague may have seen the visitor out since the list was read.
      const newest = await reading(wholeList<Visit>(VISITS, visitQuery(filter.applied)));
      // Refusing takes a recorded exit in the new list; a visit that isn't in it goes on to the
      // post.
      if (newest?.find(({ id }) => id === visit.id)?.cikisTarihi) {
        // The reload has to start before the refusal, which throws and lets nothing follow.
        askAgain();
        refuseLeft();
      }
      return HttpClient.Post('system/update/danismaziyaretcikayit', exitOf(visit));
    };
    // `leave` is handed over uncalled, so its checks run within `save` together with the post.
    void save(leave, { message: false, reload: askAgain });
  };
  const searchFilterFunction = (text: string) => setView({ ...view, searchText: text });
  // Ticks and opened cards share this one function; `marks` names the list that changes and the
  // other is copied as it is.
  const toggle = (marks: 'ticked' | 'open', id: number) =>
    setView({ ...view, [marks]: toggled(view[marks], id, itself) });

  return (
    <Container useScrollView>
      <View style={styles.bar}>
        <FilterButton set={filter.narrowed} onPress={() => filterSheet.current?.present()} />
        <Button
          type="primary"
          text="Ziyaretçi Çıkış"
          disabled={ticked.length !== 1}
          onPress={onZiyaretciCikis}
          style={styles.half}
        />
      </View>
      {failure !== undefined && <LoadFailure onRetry={retry} above={loaded.length} />}
      {loaded.length > 0 && (
        <TextField
          placeholder="Arama"
          leftIcon={Icons.Search}
          value={searchText}
          onChangeText={searchFilterFunction}
        />
      )}
      {loaded.length > 0 && <MissingNames lists={Object.values(lists)} />}
      <VisibleRows
        count={shown.length}
        renderRow={(index) => {
          // The cast holds because `count` is the length of `shown`, which bounds the index.
          const visit = shown[index] as Visit;
          return (
            <View key={visit.id} style={styles.card}>
              <VisitCard
                visit={visit}
                lists={lists}
                ticked={view.ticked.includes(visit.id)}
                onTick={() => toggle('ticked', visit.id)}
                open={view.open.includes(visit.id)}
                onOpen={() => toggle('open', visit.id)}
              />
            </View>
          );
        }}
      />
      <MoreButton loadNext={loadNext} />
      <VisitFilterSheet sheetRef={filterSheet} filter={filter} visitorKinds={lists.DanismaZiyaretciTipi} />
    </Container>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  half: { flex: 1 },
  card: { marginTop: 12 },
});
