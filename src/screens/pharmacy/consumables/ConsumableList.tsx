/*
 * Lists what the open patient has been issued, page by page, and lets the user narrow the list and
 * delete ticked rows. The filter is state of this screen and feeds useExitRecords; a new filter
 * makes another list, an unchanged one is reloaded by hand. A delete runs from the ticks through a
 * question or a reason dialog to the service. Its success clears the ticks and reloads, and the
 * effect on `untold` then waits for that reload to end.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useCodeLists } from '@/core/codeLists';
import { useFresh, useParams } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { tellFailure } from '@/core/service/failures';
import { confirmDelete, loadedId, save } from '@/core/service/save';
import { isSwitchedOn } from '@/core/session/parameters';
import { usePatientIds } from '@/core/state/openPatient';
import { isQuiet } from '@/core/state/quiet';
import { chosenNumber } from '../chosenNumber';
import { ListState } from '../ListState';
import { tellDone } from '../tellDone';
import { DeleteReasonDialog } from './DeleteReasonDialog';
import { ExitFilterSheet } from './ExitFilterSheet';
import { type ExitFilter, type ExitRecord, useExitRecords } from './useExitRecords';

/** The drugs and consumables that the open patient has been issued in this unit. */
export function ConsumableList() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  // May be undefined while no patient is open; useExitRecords then asks for nothing.
  const { referralId } = usePatientIds();
  // Undefined means that the list isn't narrowed at all, which is also what the filter button goes
  // by.
  const [filter, setFilter] = useState<ExitFilter>();
  const { rows, loading, failure, loadNext, reload, retry } = useExitRecords(referralId, filter);
  useFresh(() => {
    // Whoever comes back sees everything again.
    if (filter && !isQuiet()) setFilter(undefined);
    else void reload();
  });
  const { StokTuru: kinds } = useCodeLists(['StokTuru'], { keep: 'never' });
  // Ticks are kept by id apart from the rows, so they can outlive a row that a reload has dropped.
  // Everything below goes by `chosen`, not by these.
  const ticked = useIdList();
  // Nothing is deleted that isn't on the screen: a reload shows the first page alone.
  const chosen = ticked.ids.filter((id) => rows.some((row) => row.id === id));
  // Adjusted during rendering and not in an effect, so the dialog is never drawn about zero rows.
  // The condition is false after the change, which keeps the rendering from going round in
  // circles.
  const [askingReason, setAskingReason] = useState(false);
  // After a lost answer the list may show that all of them are gone.
  if (askingReason && chosen.length === 0) setAskingReason(false);

  // Takes the reason first and returns the request, which is sent only when that function is
  // called. The ids are those of the rendering in which it was made, so they agree with the number
  // named in its question.
  const onPressIlacSil = (aciklama: string) => () =>
    HttpClient.Post('stock/delete/hastaCikisList', {
      silinecekStokCikisDetayIdList: chosen.map(loadedId),
      aciklama,
    });
  /** A delete has gone through that the list doesn't show yet. */
  const [untold, setUntold] = useState(false);
  // While the reload runs, nothing is said. If it succeeds, the vanished rows are answer enough.
  // If it fails, the old rows may still stand there, and only then is the user told that the
  // delete itself went through.
  useEffect(() => {
    if (!untold || loading) return;
    setUntold(false);
    if (failure !== undefined) tellDone();
  }, [untold, loading, failure]);
  // Shared by both ways of deleting, so that with and without a reason they end alike. The usual
  // message is off because the effect above decides whether one is needed.
  const erased = {
    doneWhen: 'success',
    message: false,
    // `untold` is set before the reload is started, so that the effect has something to tell when
    // the loading ends.
    done: () => {
      setAskingReason(false);
      ticked.clear();
      setUntold(true);
      void reload();
    },
    // A colleague may have deleted one of them.
    refused: reload,
  } as const;
  // The parameter is looked up at each press. Switched on, it leads to the reason dialog;
  // otherwise a plain question is asked and an empty reason is sent. A failed lookup ends in the
  // button's catch, and nothing is deleted.
  const askFirst = async () => {
    if (await isSwitchedOn('STOK137')) setAskingReason(true);
    else
      confirmDelete(onPressIlacSil(''), {
        question: `Seçilen kaydı silmek istediğinizden emin misiniz?\n\n${chosenNumber(chosen)}`,
        noFirst: true,
        ...erased,
      });
  };

  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ExitFilterSheet
        kinds={kinds}
        applied={filter !== undefined}
        onApplyFilter={(next) => {
          // The ticks belong to the list that was on view, so they go before another one is asked
          // for. The comparison is by content since the sheet may hand over a new object; a kind
          // left undefined drops out of the JSON and equals one never chosen.
          ticked.clear();
          // The same question asks anew, too.
          if (JSON.stringify(next) === JSON.stringify(filter)) void reload();
          else setFilter(next);
        }}
      />
      {!loading && <ListState rows={rows} failure={failure} onRetry={retry} />}
      {rows.length > 0 && (
        // There from the start: with the first tick it would push the rows away from under the finger.
        <Button
          type="delete"
          text="Sil"
          disabled={chosen.length === 0}
          onPress={() => void askFirst().catch(tellFailure)}
        />
      )}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          // The index stays below `count`, so there is a row behind it.
          const row = rows[index] as ExitRecord;
          return (
            <View key={row.id} style={styles.row}>
              <RecordCard
                row={row}
                kinds={kinds}
                ticked={ticked.has(row.id)}
                onTick={() => ticked.toggle(row.id)}
              />
            </View>
          );
        }}
      />
      {loading && <Spinner size="large" style={styles.wait} />}
      {!loading && <MoreButton loadNext={loadNext} />}
      {askingReason && (
        <DeleteReasonDialog
          about={chosenNumber(chosen)}
          onClose={() => setAskingReason(false)}
          onGiven={(reason) => void save(onPressIlacSil(reason), erased)}
        />
      )}
    </Container>
  );
}

interface RecordCardProps {
  row: ExitRecord;
  kinds: readonly EnumItem[];
  ticked: boolean;
  onTick: () => void;
}

/**
 * A quantity of 0 is shown like a missing one, because `||` turns both into null. Any payment type
 * other than 0 or null reads "Sevkli". The kind's number is turned into its name through `kinds`,
 * which comes from the code lists.
 */
const RecordCard = ({ row, kinds, ticked, onTick }: RecordCardProps) => (
  <TickCard name={row.stok?.adi ?? ''} ticked={ticked} onTick={onTick}>
    <Fact label="Malzeme:" value={row.stok?.adi} />
    <Fact label="Miktar:" value={row.miktar || null} />
    <Fact label="Depo Adı:" value={row.depo?.adi} />
    <Fact label="Tarih:" value={datePart(row.tarih)} />
    <Fact label="Kodu:" value={row.stok?.kodu} />
    <Fact label="Ödeme Türü:" value={row.odemeTuru ? 'Sevkli' : ''} />
    <Fact label="Stok türü:" value={codeName(kinds, row.stok?.turu)} />
    <Fact label="Barkod No:" value={row.barkodNo} />
  </TickCard>
);

const styles = StyleSheet.create({
  row: { marginTop: 10 },
  wait: { marginVertical: 24 },
});
