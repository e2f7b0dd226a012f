/*
 * Draws the records that belong to one assessment as cards to tick, with buttons to add, change
 * and delete, while a `SubRecordsDef` supplies what differs between kinds of record. The
 * assessment's id comes from the route's `item` and goes from here to the load, the form and the
 * deletion. A press on a card's button passes the owner check before the form opens or a deletion
 * is started. The ticks belong to the loaded rows and decide which row the buttons act on.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { nativeAlert } from '@/core/device/alert';
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import type { Staff } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import type { Answer } from '@/core/service/envelope';
import { confirmDelete } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

interface SubRecord {
  /**
   * Also the React key of the row's card, so it has to be unique within one list.
   */
  id: number;
}

export interface SubRecordsDef<Row extends SubRecord> {
  /**
   * `null` and `undefined` count as an empty list, so an assessment without such records shows the
   * empty line.
   */
  load(assessmentId: number): Promise<readonly Row[] | null | undefined>;
  /**
   * The assessment's id comes along for kinds whose deletion is an update of the assessment;
   * others can leave it out.
   */
  remove(row: Row, assessmentId: number): Promise<Answer<unknown>>;
  /** Who alone may change and delete the record, and what others are told. */
  owner(row: Row): Staff | undefined;
  /**
   * Finished texts, not keys: they reach the alert without passing through `t`.
   */
  refusals: { edit: string; remove: string };
  /** Where a new record is entered, or this one changed. */
  form(assessmentId: number, row?: Row): Way;
  addText: string;
  /** "Sil" and "Düzenle" stand under all the cards, not above the ticked one. */
  actionsBelow?: boolean;
  /** An empty list is told by its line alone. */
  withoutPicture?: boolean;
  name(row: Row): string;
  renderRow(row: Row): ReactNode;
  /** Shows once the row is pressed. */
  renderMore?(row: Row): ReactNode;
}

/** The screen of what an admission assessment, its `item`, holds besides its answers: medicines, measurements. */
export function SubRecords<Row extends SubRecord>({ records }: { records: SubRecordsDef<Row> }) {
  // Without an `item` this is undefined: the load isn't ready, `open` does nothing and the add
  // button is disabled.
  const assessmentId = useParams<{ item: PatientRecord }>().item?.id;
  const { load, remove, owner, refusals, form, addText, actionsBelow, name, renderRow, renderMore } = records;
  // `ready` is what makes the cast of the id hold. `load` is a dependency, so its identity
  // matters: ticking re-renders this component but not the parent that built the def, and `load`
  // stays the same function.
  const { data, loading, failure, reload } = useLoad(
    async () => (await load(assessmentId as number)) ?? [],
    [assessmentId, load],
    { ready: assessmentId !== undefined, overlay: true },
  );
  const ticks = useTickedRows(data);
  // Also without a save: after a lost answer the list has to tell whether the entry is there.
  useReloadOnFocus(ticks.clear);
  useFresh(reload);
  const user = useAppSelector(({ appState }) => appState.user);

  // The def gives a route and its parameters as one tuple, which is spread into `navigate`.
  // Without a row the form is for a new record.
  const open = (row?: Row) => {
    if (assessmentId !== undefined) navigate(...form(assessmentId, row));
  };
  // Answers and, on a no, also tells the user, so callers just stop. Ids are compared as text, so
  // 12 and "12" are the same person. The check for undefined has to stay: otherwise a missing
  // owner and a missing user id would both read "undefined" and match.
  const mayChange = (row: Row, refusal: string) => {
    const staffId = owner(row)?.id;
    const isOwner = staffId !== undefined && String(staffId) === String(user.personelID);
    if (!isOwner) nativeAlert(t('Error'), refusal);
    return isOwner;
  };
  const edit = (row: Row) => mayChange(row, refusals.edit) && open(row);
  const erase = (row: Row) => {
    if (!mayChange(row, refusals.remove)) return;
    // Comes after the owner check, so that nobody is asked to confirm a deletion they would then
    // be refused.
    confirmDelete(() => remove(row, assessmentId as number), {
      doneWhen: 'body',
      message: false,
      done: ticks.clear,
      reload,
    });
  };
  const actions = (row: Row) => (
    <View style={[styles.actions, actionsBelow && styles.below]}>
      <Button
        type="secondary"
        text={t('Edit')}
        leftIcon={Icons.Edit}
        onPress={() => edit(row)}
        style={styles.action}
      />
      <Button
        type="delete"
        text={t('Delete')}
        leftIcon={Icons.Trash}
        onPress={() => erase(row)}
        style={styles.action}
      />
    </View>
  );

  return (
    <Container useScrollView>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data?.length === 0 && !loading ? (
        <EmptyList picture={records.withoutPicture ? null : undefined} />
      ) : null}
      {data?.map((row, index) => {
        // Compared by reference: a ticked row has to be the very object in `data`, not a copy with
        // the same id. The tick itself is reported by `index`, so the cards have to be drawn from
        // `data` unfiltered and in its order.
        const ticked = ticks.rows.includes(row);
        return (
          <View key={row.id} style={styles.record}>
            {ticked && !actionsBelow && actions(row)}
            <TickCard
              name={name(row)}
              ticked={ticked}
              onTick={() => ticks.list.onCheckboxValueChange({ index, newValue: !ticked })}
              more={renderMore?.(row)}
            >
              {renderRow(row)}
            </TickCard>
          </View>
        );
      })}
      {actionsBelow && ticks.rows[0] && actions(ticks.rows[0])}
      <Button
        type="primary"
        text={addText}
        leftIcon={Icons.Add}
        disabled={assessmentId === undefined}
        onPress={() => open()}
        style={styles.add}
      />
    </Container>
  );
}

/**
 * `below` comes after `actions` in the style array and overrides its direction and alignment.
 * Reversing the row puts "Delete" to the left of "Edit" without a second set of buttons.
 */
const styles = StyleSheet.create({
  record: { gap: 8, marginBottom: 12 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  below: { flexDirection: 'row-reverse', justifyContent: 'center' },
  action: { minHeight: 44, paddingHorizontal: 18 },
  add: { marginTop: 12 },
});
