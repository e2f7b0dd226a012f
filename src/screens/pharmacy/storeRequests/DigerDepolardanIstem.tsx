/*
 * Shows the request lines of the chosen stores and lets the user approve them or take an approval
 * back. Nothing is loaded until a filter with at least one store is applied. From `loaded` two
 * views are derived: `shown`, which the search text narrows for display, and `chosen`, which holds
 * the ticked lines and is handed to `useApproval`. Once an approval is done, the selection and the
 * search are reset.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sinceOpened } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { useFresh } from '@/core/navigation/screen';
import { today } from '@/core/records/dates';
import { useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { isQuiet } from '@/core/state/quiet';
import { showToast } from '@/core/state/toasts';
import { isFoundBy } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { ListState } from '../ListState';
import { idsIn } from '../queries';
import { useAsked } from '../useAsked';
import { useSelection } from '../useSelection';
import { RequestCard } from './RequestCard';
import { RequestFilterSheet } from './RequestFilterSheet';
import {
  getStok115,
  getStokList,
  isAmountChanged,
  isApproved,
  isOverdue,
  type RequestFilter,
  type StokOrderServisKabul,
} from './requestLines';
import { useApproval } from './useApproval';

/**
 * `depo` starts empty on purpose of the check in `onApplyFilter`: the user has to pick a store
 * before the first query.
 */
const waitingToday = (opened: string): RequestFilter => ({
  depo: [],
  startDate: sinceOpened(opened),
  endDate: today(),
  onay: 0,
  KHGrupNo: [],
});

/** What other stores send to the chosen ones: each line is taken into the store by its approval. */
export function DigerDepolardanIstem() {
  // The filter's own apply step isn't used here; the sheet hands its edited filter straight to
  // `onApplyFilter`, which can turn it down.
  const { edit, inSheet } = useFilter(waitingToday);
  const setting = useLoad(getStok115, [], { overlay: true });
  // False while the setting is loading and after it has failed, so the approve button has its
  // ordinary wording until the answer is there.
  const paperless = setting.data ?? false;
  const [search, setSearch] = useState('');
  const selection = useSelection();

  const lines = useAsked(async (asked: RequestFilter) => {
    // Read before the wait, as it describes how this load was started and may have changed by the
    // time the rows arrive. A quiet load then doesn't repeat the warning about overdue requests.
    const quiet = isQuiet();
    const rows = await getStokList(asked);
    if (!quiet && rows.some(isOverdue))
      showToast('info', 'Uyarı', 'İstem Günü Geçmiş Onaylanmamış İstemler Var!');
    return rows;
  });
  // Without data there is nothing to refresh, and no filter to ask with.
  useFresh(() => lines.data && void lines.again(), 'none');
  const loaded = lines.data ?? [];
  // Narrows the display only. A line that was ticked and is then hidden by the search stays in
  // `chosen` and is still part of the approval.
  const shown = search ? loaded.filter(({ stokAdi }) => isFoundBy(stokAdi ?? '', search)) : loaded;

  // Follows the order of the ids in the selection, not that of the list, because `last` depends on
  // it. Ids without a loaded line fall out: with 7, 3 and 9 ticked and 3 gone, this gives 7 and 9,
  // and 9 decides. An approved `last` enables just the cancel button, an unapproved one just the
  // approve button, and none disables both.
  const chosen = selection.ids.flatMap((id) => loaded.find((line) => line.id === id) ?? []);
  // The line ticked last decides what can be done.
  const last = chosen.at(-1);
  const startAgain = () => {
    selection.clear();
    setSearch('');
  };
  const approval = useApproval({
    chosen: useSeen(chosen, lines.round),
    // Reads with the filter the list was loaded with, so the fresh lines can be matched to the
    // chosen ones; edits in the sheet that weren't applied play no part.
    newest: () => getStokList(lines.asked as RequestFilter),
    reload: lines.again,
    onDone: startAgain,
  });

  const onApplyFilter = (filter: RequestFilter) => {
    if (filter.depo.length === 0) {
      notice('Uyarı', 'Lütfen depo seçiniz');
      return;
    }
    // Comes after the store check, so a refused filter leaves the ticks and the search as they
    // were, and before the query, so neither carries over to the new list.
    startAgain();
    void lines.ask(filter);
  };

  return (
    <Container useScrollView>
      {inSheet((edited) => (
        <RequestFilterSheet
          filter={edited}
          edit={edit}
          applied={lines.asked !== undefined}
          paperless={paperless}
          onApply={() => onApplyFilter(edited)}
        />
      ))}
      {setting.failure !== undefined && <LoadFailure onRetry={setting.reload} />}
      <View style={styles.buttons}>
        <Button
          type="primary"
          text={paperless ? 'Klinik Teslim Al' : 'Onay Ver'}
          disabled={!last || isApproved(last)}
          onPress={approval.onayVer}
          style={styles.button}
        />
        <Button
          type="secondary"
          text="Onay İptal"
          disabled={!last || !isApproved(last)}
          onPress={approval.onayIptal}
          style={styles.button}
        />
      </View>
      {loaded.some(isAmountChanged) && (
        <Label
          text="Listede onay miktarı ile istem miktarı farklı olan malzemeler var"
          type="smallMedium"
          style={styles.warning}
          containerStyle={styles.warningLine}
        />
      )}
      <ListState
        rows={loaded}
        failure={lines.failure}
        onRetry={lines.retry}
        hint={!lines.data && 'Listelemek için filtrede depo seçip sorgulayınız.'}
      />
      {loaded.length > 0 && (
        <>
          <TextField placeholder="Arama" leftIcon={Icons.Search} value={search} onChangeText={setSearch} />
          <ChoiceRow
            square
            text="Tümünü Seç"
            chosen={selection.isAll(idsIn(shown))}
            onPress={() => selection.toggleAll(idsIn(shown))}
          />
        </>
      )}
      <VisibleRows
        count={shown.length}
        renderRow={(index) => {
          const line = shown[index] as StokOrderServisKabul;
          // Undefined for the last row, which therefore gets the ordinary margin.
          const next = shown[index + 1];
          // A wider gap closes a group where the next row has another `khGrupNo`: for 4, 4, 5 the
          // second row gets 32 and the others 8. Neighbours are compared as shown, so the gaps
          // follow the search, and rows of one group have to be adjacent to appear as one.
          return (
            <View
              key={line.id}
              style={next && next.khGrupNo !== line.khGrupNo ? styles.groupEnd : styles.row}
            >
              <RequestCard
                line={line}
                ticked={selection.has(line.id)}
                onTick={() => selection.toggle(line.id)}
                opening={selection.opening(line.id)}
              />
            </View>
          );
        }}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10, marginBottom: 12 },
  button: { flex: 1 },
  warningLine: { marginBottom: 12 },
  warning: { color: defaultTheme.colors.FormErrorRed },
  row: { marginBottom: 8 },
  groupEnd: { marginBottom: 32 },
});
