/*
 * Shows the lines of one issue voucher and deletes the ticked ones or leads on to adding more. The
 * lines are loaded by the id of the voucher passed in, and `loadLines` is used a second time just
 * before a deletion, to compare the service's present quantities with those seen at ticking. A
 * deletion therefore runs in a fixed order: check the voucher, read the lines anew, compare, and
 * only then change anything. Afterwards, done or refused, the ticks are dropped and the list is
 * loaded again.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { reading } from '@/core/service/failures';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { confirmDelete } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { chosenNumber } from '../chosenNumber';
import { ListState } from '../ListState';
import { useSelection } from '../useSelection';
import { IssueLineCard } from './IssueLineCard';
import {
  changeLines,
  type IssueLine,
  type IssueVoucher,
  linesChanged,
  ON_ITS_WAY,
  refuseSent,
} from './vouchers';

/**
 * An answer of null, or one without the list, counts as a voucher with no lines.
 */
const loadLines = async (id: number) =>
  (
    await dataOf(
      HttpClient.Post<{ stokCikisDetayList?: IssueLine[] } | null>(
        servicePath`stock/getKayitDetayList/StokCikisServisDepoAnaDepoTransfer/${id}`,
      ),
    )
  )?.stokCikisDetayList ?? [];

/** The items of an issue voucher. */
export function StokCikislari() {
  const { item } = useParams<{ item: IssueVoucher }>();
  // The cast of the id holds because `ready` keeps the load back until there is a voucher.
  const {
    data: lines = [],
    round,
    loading,
    failure,
    reload,
  } = useLoad(() => loadLines(item?.id as number), [item?.id], {
    ready: item !== undefined,
    overlay: true,
  });
  const ticked = useSelection();
  // Ticks whose line has gone from the list are left out, so the count in the question and the ids
  // to delete match what is shown.
  const chosen = ticked.ids.filter((id) => lines.some((line) => line.id === id));
  const seen = useSeen(
    lines.filter(({ id }) => ticked.has(id)),
    round,
  );
  // The voucher as last known. `refuseSent` hands over a newer one through the callback below, and
  // the next attempt is then measured against that. It is a ref because nothing on the screen
  // depends on it.
  const voucher = useRef(item);
  /** What the main store has approved since the lines were ticked stays. Whoever has been told may delete it. */
  const deleteChosen = async () => {
    await refuseSent(voucher.current, ON_ITS_WAY, (now) => {
      voucher.current = now;
    });
    // Read past the shown list, which keeps its state while the comparison is made.
    const newest = await reading(loadLines(item?.id as number));
    // A line ticked at quantity 0 that now has 5 counts as changed. One that is missing from the
    // new lines doesn't, as there is nothing to compare it with.
    const isChanged = ({ id, miktar }: IssueLine) =>
      newest.some((line) => line.id === id && line.miktar !== miktar);
    // A single changed line holds back the whole deletion, including the lines that are still as
    // they were.
    return seen.some(isChanged) ? refuseOvertaken() : changeLines({ gone: chosen });
  };
  // Old ticks must not carry over to the reloaded lines, whose quantities may differ from those
  // that were ticked.
  const startAgain = () => {
    ticked.clear();
    void reload();
  };
  useReloadOnFocus(ticked.clear);
  useFresh(reload);

  const erase = () =>
    confirmDelete(deleteChosen, {
      question: `Seçilen kaydı silmek istediğinizden emin misiniz?\n\n${chosenNumber(chosen)}`,
      doneWhen: linesChanged,
      message: false,
      done: () => {
        notice('Başarılı', 'İşlem Tamamlandı', { IsSuccess: true });
        startAgain();
      },
      refused: startAgain,
    });

  // Adding is possible with no line or one line ticked, deleting from one upwards. The state of
  // the list waits for the load to end, so that lines still on their way aren't reported as none.
  return (
    <Container useScrollView>
      <View style={styles.row}>
        <Button
          type="delete"
          text="Çıkış Sil"
          textType="normalMedium"
          disabled={chosen.length === 0}
          onPress={erase}
          style={styles.button}
        />
        <Button
          type="primary"
          text="Çıkış Ekle"
          textType="normalMedium"
          disabled={chosen.length > 1}
          onPress={() => navigate('StokMalzemeList', { item })}
          style={styles.button}
        />
      </View>
      {!loading && <ListState rows={lines} failure={failure} onRetry={reload} />}
      <VisibleRows
        count={lines.length}
        renderRow={(index) => {
          // A line without an id takes its position as key.
          const line = lines[index] as IssueLine;
          return (
            <View key={line.id ?? `at ${index}`} style={styles.line}>
              <IssueLineCard
                line={line}
                ticked={ticked.has(line.id)}
                onTick={() => ticked.toggle(line.id)}
                opening={ticked.opening(line.id)}
              />
            </View>
          );
        }}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginBottom: 12 },
  button: { flex: 1, minHeight: 44 },
  line: { marginBottom: 10 },
});
