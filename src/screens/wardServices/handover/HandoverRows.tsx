/*
 * Lists the patients of one tab with tick boxes, and sends the ticked ones to the service as one
 * handover step. A tick is kept as the row that was seen, and counts only while the current row is
 * still at the same step. Each step goes through `run`, which checks the watch and the ticks,
 * reads the list again and posts only if nothing has moved. Which buttons there are depends on the
 * tab, and a single ticked patient can open the note screens from `teslimEdilecek`.
 */
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/widgets/basics/Button';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { PickRow } from '@/components/widgets/pickers/PickRow';
import { toggled } from '@/components/widgets/pickers/picks';
import { navigate } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { loadedId, save } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { useStateOf } from '../useStateOf';
import {
  type HandoverStep,
  type HandoverTab,
  type NurseWatch,
  type NurseWatchHandover,
  steps,
} from './handover';
import { PatinetItem } from './PatinetItem';

interface HandoverRowsProps {
  tab: HandoverTab;
  loaded: boolean;
  /** Of the load that the rows come from. */
  round: number;
  rows: NurseWatchHandover[];
  /**
   * Null when the nurse has no watch, undefined while none has been read. Either stops a step.
   */
  watch: NurseWatch | null | undefined;
  unitId: number;
  reload: () => void;
  /** Reads all rows of the list as they are by now. */
  read: () => Promise<NurseWatchHandover[]>;
  /** Reads one of the rows anew; nothing when its patient has left the list. */
  newest: (row: NurseWatchHandover) => Promise<NurseWatchHandover | undefined>;
}

/** Nurses take over from each other at the same hour, and a step is taken from whoever has the patient by then. */
const isAtSameStep = sameBy(({ id, hemsireNobetHastaId, hastaTeslimDurumu }: NurseWatchHandover) => ({
  id,
  hemsireNobetHastaId,
  hastaTeslimDurumu,
}));

/** The patients of one tab, and what can be done with the ticked ones. */
export function HandoverRows({
  tab,
  loaded,
  round,
  rows,
  watch,
  unitId,
  reload,
  read,
  newest,
}: HandoverRowsProps) {
  const personelId = useAppSelector((state) => state.appState.user.personelID);
  const opened = useIdList();
  // Holds whole rows and not just ids, because isAtSameStep has to compare the handover and its
  // state as they were when ticked. A row ticked with hemsireNobetHastaId 40 that comes back with
  // 41 drops out of `ticked`.
  const [marked, tick] = useStateOf<readonly NurseWatchHandover[]>(round, []);
  // Whoever has been taken over since isn't ticked any more.
  const ticked = rows.filter((row) => marked.some((one) => one.id === row.id && isAtSameStep(one, row)));

  // Only the first failed check is told, the watch before the ticks.
  const run = (step: HandoverStep) => {
    const { path, noWatch, noRows } = steps[step];
    if (!watch) return notice('Hata', noWatch);
    if (ticked.length === 0) return notice('Hata', noRows);
    // A function, so that the ids are taken inside `send`, where anything thrown reaches `save` as
    // a rejected promise.
    const body = () => ({
      datas: ticked.map(({ id }) => loadedId(id)),
      personelId,
      hemsireNobetId: loadedId(watch.id),
    });
    // All or nothing: with three patients ticked and one of them moved on since, none is sent.
    // Nothing returns after refuseOvertaken, so it has to throw to keep the post from going out.
    const send = async () => {
      const now = await read();
      if (!ticked.every((row) => now.some((other) => isAtSameStep(row, other)))) refuseOvertaken(reload);
      return HttpClient.Post(path, body());
    };
    void save(send, {
      doneWhen: 'success',
      message: false,
      done: () => tick([]),
      reload,
    });
  };

  // Past this line there is at least one row. Without it, "Tümünü Seç" would show as checked on an
  // empty list, where 0 ticked equals 0 rows.
  if (rows.length === 0) return loaded ? <EmptyList /> : null;
  const one = ticked.length === 1 ? ticked[0] : undefined;
  const step = (text: string, name: HandoverStep): ButtonProps => ({
    type: 'primary',
    text,
    onPress: () => run(name),
    disabled: ticked.length === 0,
  });
  // Each inner array is one line of buttons. In the first tab `disabled: false` comes after the
  // spread and wins, so a tap with nothing ticked reaches the `noRows` notice.
  const buttons: Record<HandoverTab, ButtonProps[][]> = {
    teslimAlinacak: [[{ ...step('Teslim Al', 'onPickUpPatients'), disabled: false }]],
    teslimEdilecek: [
      [step('Geri Al', 'onSubmissionTakeBack'), step('Teslim Et', 'onHandoverPatients')],
      [
        {
          type: 'secondary',
          text: 'Hasta Notlarını Görüntüle',
          disabled: !one,
          onPress: () => navigate('ShowPatientNote', { birimSevkId: one?.id, item: one }),
        },
        {
          type: 'secondary',
          text: 'Hasta Not Ekle',
          disabled: !one,
          // Functions go along with the row: PatientNote calls `newest` to read this patient again
          // on opening and on saving, and `refreshData` to bring this list up to date.
          onPress: () =>
            one &&
            navigate('PatientNote', {
              item: one,
              birimId: unitId,
              refreshData: reload,
              newest: () => newest(one),
            }),
        },
      ],
    ],
    tamamlananlar: [[step('Geri Al', 'onSubmissionTakeBack')]],
  };

  return (
    <View style={styles.tab}>
      {buttons[tab].map((row, line) => (
        <View key={line} style={styles.buttons}>
          {row.map((button) => (
            <Button key={button.text} textType="mediumBold" style={styles.button} {...button} />
          ))}
        </View>
      ))}
      {tab === 'teslimAlinacak' && (
        <PickRow
          text="Tümünü Seç"
          checked={ticked.length === rows.length}
          onPress={() => tick(ticked.length === rows.length ? [] : rows)}
        />
      )}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          const row = rows[index] as NurseWatchHandover;
          // Toggling starts from `ticked` and not from `marked`, so marks that no longer count are
          // dropped from the state at the next tap.
          return (
            <PatinetItem
              key={row.id}
              item={row}
              opening={opened.opening(row.id)}
              checked={ticked.some(({ id }) => id === row.id)}
              onCheckPress={() => tick(toggled(ticked, row, ({ id }) => id))}
            />
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { gap: 10, paddingVertical: 12 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
