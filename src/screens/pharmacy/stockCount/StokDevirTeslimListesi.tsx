/*
 * Lists the stock counts that match the filter and lets the user record a hand-over, take one
 * back, delete a count or open one in the form. Applying the filter bumps `filter.turn`, which
 * starts the query; the rows it brings are narrowed by the ticked ids to `chosen`, and the actions
 * need exactly one of those. Before an action is sent, the count is read again and compared with
 * what was on view. After it, the ticks are cleared and the same query is repeated.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { sinceOpened } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Container } from '@/components/widgets/layout/Container';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { datePart, today, withoutSeconds } from '@/core/records/dates';
import { staffName } from '@/core/records/person';
import { refuseOvertaken } from '@/core/service/overtaken';
import { save } from '@/core/service/save';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { Icons } from '@/core/theme/Icons';
import { ListState } from '../ListState';
import { toldBy } from '../tellDone';
import { useAsked } from '../useAsked';
import {
  type HandOverAction,
  type HandOverFilter,
  isSameHandOver,
  itemDelete,
  loadHandOvers,
  onTeslimIslemi,
  type StokDevirTeslim,
} from './counts';
import { HandOverFilterSheet } from './HandOverFilterSheet';

/**
 * The filter the screen opens with. Its empty lists set no limit: without a kind, for example, one
 * request goes out that names none.
 */
const todaysCounts = (opened: string): HandOverFilter => ({
  raporTarihi: sinceOpened(opened),
  raporTarihi2: today(),
  depo: [],
  sayimTuru: [],
  teslimEdenPersonel: [],
  teslimAlanPersonel: [],
});

/** The same store may have several counts a day. */
const nameOf = ({ depo, sayimTuru, raporTarihi }: StokDevirTeslim) =>
  [depo?.adi, sayimTuru?.adi, withoutSeconds(raporTarihi ?? '')].filter(Boolean).join(', ');

/** The stock counts of the shifts, and who handed each one over to whom. */
export function StokDevirTeslimListesi() {
  const userName = useAppSelector((state) => state.appState.user.kullanici?.kullaniciAdi);
  const filter = useFilter(todaysCounts);
  const { data: rows = [], asked, round, loading, failure, ask, again, retry } = useAsked(loadHandOvers);
  const ticked = useIdList();
  // Goes through the loaded rows and not through the ticked ids, so a tick whose row has
  // disappeared can't be acted on.
  const chosen = useSeen(
    rows.filter(({ id }) => ticked.has(id)),
    round,
  );
  // Undefined for no tick and for two or more, which is what disables the action buttons.
  const [only] = chosen.length === 1 ? chosen : [];

  // Clears the ticks first, since the row acted on may be deleted or outside the filter after the
  // reload.
  const showAgain = () => {
    ticked.clear();
    return again();
  };
  // Leaves the ticks alone, unlike `queryAgain`, so a refresh through `useFresh` doesn't clear
  // them itself.
  const query = () => void ask(filter.applied);
  // A newly applied filter may bring quite different rows, so the selection starts empty. The
  // effect below also runs on mount and thereby makes the first query.
  const queryAgain = () => {
    ticked.clear();
    query();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks when the filter is applied
  useEffect(queryAgain, [filter.turn]);
  useReloadOnFocus(ticked.clear);
  useFresh(query);

  /** What a colleague has recorded since these counts came to view keeps his name. */
  const changeAsSeen = async <T,>(count: StokDevirTeslim, change: () => Promise<T>) => {
    // Asks with the filter of the rows on view, not with one still being edited. The cast holds
    // because a count can be chosen only after a query.
    const now = (await loadHandOvers(asked as HandOverFilter)).find(({ id }) => id === count.id);
    return now && isSameHandOver(now, count) ? change() : refuseOvertaken(showAgain);
  };
  // Builds the three hand-over buttons, which differ in text and action number alone. The test of
  // `only` in `onPress` repeats `disabled` so that the type is narrowed before `only.id` is read.
  const act = (text: string, action: HandOverAction) => (
    <Button
      type="secondary"
      text={text}
      textType="normalMedium"
      style={styles.button}
      disabled={!only}
      onPress={() =>
        only &&
        save(() => changeAsSeen(only, () => onTeslimIslemi(action, only.id, userName)), {
          doneWhen: 'success',
          message: false,
          done: () => notice('Başarılı', 'İşlem başarılı.', { IsSuccess: true }),
          reload: showAgain,
        })
      }
    />
  );

  return (
    <Container useScrollView>
      <View style={styles.row}>
        {filter.inSheet((edited) => (
          <HandOverFilterSheet
            filter={edited}
            edit={filter.edit}
            narrowed={filter.narrowed}
            onApply={filter.apply}
          />
        ))}
        <Button
          type="primary"
          text="Yeni Ekle"
          textType="normalMedium"
          leftIcon={Icons.Add}
          style={styles.button}
          onPress={() => navigate('StokDevirTeslimForm')}
        />
      </View>
      {!loading && <ListState rows={rows} failure={failure} onRetry={retry} />}
      {rows.length > 0 && (
        <>
          <View style={styles.row}>
            {act('Teslim Ettim', 1)}
            {act('Teslim Aldım', 2)}
          </View>
          <View style={styles.row}>
            {act('Teslim Etme İptal', 3)}
            <Button
              type="delete"
              text="Sil"
              textType="normalMedium"
              style={styles.button}
              disabled={!only}
              onPress={() =>
                only &&
                nativeAlert('Uyarı', `Seçilen kaydı silmek istediğinizden emin misiniz?\n\n${nameOf(only)}`, [
                  { text: 'Hayır', style: 'cancel' },
                  {
                    text: 'Evet',
                    // Works on the `only` of the render that opened the alert, so the count
                    // deleted is the one named in the question, even if the ticks have changed
                    // since.
                    onPress: () =>
                      void save(() => changeAsSeen(only, () => itemDelete(only.id)), {
                        doneWhen: 'success',
                        ...toldBy(showAgain),
                      }),
                  },
                ])
              }
            />
          </View>
        </>
      )}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          // The index stays below `count`, so the row is there.
          const row = rows[index] as StokDevirTeslim;
          return (
            <HandOverCard
              key={row.id}
              row={row}
              ticked={ticked.has(row.id)}
              onTick={() => ticked.toggle(row.id)}
            />
          );
        }}
      />
    </Container>
  );
}

interface HandOverCardProps {
  row: StokDevirTeslim;
  ticked: boolean;
  onTick: () => void;
}

/**
 * A tick selects the count for the buttons above, while a press opens it. The whole row goes
 * along, because the form takes its store, kind and hand-over state as the starting point for
 * saving.
 */
function HandOverCard({ row, ticked, onTick }: HandOverCardProps) {
  // Keyed by label, in the order of display. Entries with an empty value draw nothing, so a count
  // that nobody has taken over yet shows no empty lines for the taker.
  const progress = {
    'Teslim Eden Pers.: ': staffName(row.teslimEdenPersonel ?? undefined),
    'Teslim Edilen Tar.: ': datePart(row.teslimEdilenTarih),
    'Teslim Alan Pers.: ': staffName(row.teslimAlanPersonel ?? undefined),
    'Teslim Alınan Tar.: ': datePart(row.teslimAlinanTarih),
  };
  return (
    <View style={styles.card}>
      <TickCard
        name={nameOf(row)}
        ticked={ticked}
        onTick={onTick}
        onPress={() => navigate('StokDevirTeslimForm', { item: row })}
      >
        <Fact label="Depo Adı: " value={row.depo?.adi} />
        <Fact label="Sayım Türü: " value={row.sayimTuru?.adi} />
        <Fact label="Rapor Tar.: " value={withoutSeconds(row.raporTarihi ?? '')} />
        {Object.entries(progress).map(
          ([label, value]) => value && <Fact key={label} label={label} value={value} />,
        )}
      </TickCard>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 10 },
  button: { flex: 1, minHeight: 44 },
  card: { marginBottom: 10 },
});
