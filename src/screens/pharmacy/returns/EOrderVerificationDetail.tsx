import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BagField } from '@/components/clinical/treatment/BagField';
import type { BedsideDetailParams } from '@/components/clinical/treatment/BedsideEntry';
import { DrugField } from '@/components/clinical/treatment/DrugField';
import { TreatmentPatientHeader as TreatmentRecordHeader } from '@/components/clinical/treatment/TreatmentPatientHeader';
import { useBag } from '@/components/clinical/treatment/useBag';
import { useInTurn } from '@/components/clinical/treatment/useInTurn';
import { Button } from '@/components/widgets/basics/Button';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useCodeLists } from '@/core/codeLists';
import { useParams } from '@/core/navigation/screen';
import { isApplied } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { NoRecord, reading, Told } from '@/core/service/failures';
import { refuseOvertaken, sameBy } from '@/core/service/overtaken';
import { accepted, type DoneWhen, loadedId, saveInSteps } from '@/core/service/save';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { hideToast, showToast } from '@/core/state/toasts';
import { t } from '@/core/texts';
import type { Bag } from '@/core/treatment/bagCode';
import { EOrderList } from './EOrderList';
import { type ReturnReason, ReturnSheet } from './ReturnSheet';
import { canBeReturned, isVerified, leftOver, loadReturnLines, type ReturnLine } from './returnLines';

const barcodeOf = ({ stok }: ReturnLine) => String(stok?.barkodNo ?? '');

/** False once a colleague has given, returned or taken back the drug. */
const isAsSeen = sameBy((line: ReturnLine) => ({
  id: line.id,
  isVerified: isVerified(line),
  canBeReturned: canBeReturned(line),
  isApplied: isApplied(line),
}));

/** The id of a line on view, unless a colleague has changed it meanwhile. */
function unchangedId(line: ReturnLine | undefined, newest: readonly ReturnLine[]) {
  const id = loadedId(line?.id);
  const now = newest.find((other) => other.id === id);
  if (!line || !now) throw new NoRecord();
  return isAsSeen(now, line) ? id : refuseOvertaken();
}

/** Sends drugs of a patient's bag back to the pharmacy: each is scanned first, then returned with a reason. */
export function EOrderVerificationDetail() {
  const { islemNo } = useParams<BedsideDetailParams>();
  const user = useAppSelector((state) => state.appState.user.kullanici);
  const { StokOrderIadeNeden: reasons } = useCodeLists(['StokOrderIadeNeden'], { keep: 'never' });
  const bag = useBag(islemNo, loadReturnLines);
  const lines = bag.doses ?? [];
  const [tick, setTick] = useState<{ line: ReturnLine; round: number }>();
  // Lines that the user has asked for come without a tick.
  const ticked = lines.find((line) => tick?.round === bag.round && isAsSeen(line, tick.line));
  const reasonSheet = useRef<SheetController>(null);
  /** What the open sheet asks about. After a refusal the lines come anew, and the sheet stays. */
  const [asked, setAsked] = useState<{ id: number }>();
  const leaving = lines.find(({ id }) => id === asked?.id);
  // Each press of the button has seen the line anew.
  const [seen] = useSeen(leaving ? [leaving] : [], bag.round, () => asked);

  /** The screen stays covered until the lines tell the new state: nothing goes back twice. */
  const send = (
    path: string,
    body: (newest: readonly ReturnLine[]) => object,
    steps: { doneWhen?: DoneWhen; done?: () => void } = {},
  ) =>
    saveInSteps(async () => {
      // The success of the step before would pass for this one's.
      hideToast();
      try {
        // A colleague may have given or returned a drug of this bag since it came to view.
        const newest = (await reading(loadReturnLines(bag.bag as Bag))) ?? [];
        await accepted(HttpClient.Post(path, body(newest)), steps);
        steps.done?.();
        // A message box would take the codes that a hand reader types next.
        showToast('success', t('Success'), t('OperationIsSuccessed'));
      } finally {
        await bag.reload();
      }
    });

  const postIadeEt = (reason: ReturnReason) =>
    send(
      'stock/set/eOrderHastaIade/true',
      (newest) => ({
        eorderPlanDetayList: [{ id: unchangedId(seen, newest), ...reason }],
        kullanici: { id: user?.id },
      }),
      { done: () => reasonSheet.current?.close() },
    );

  const postIadeIptalEt = () =>
    ticked &&
    send('stock/set/eOrderHastaIadeIptal', (newest) => ({
      eorderPlanDetayList: [{ id: unchangedId(ticked, newest), orderIadeAciklama: '', orderIadeNeden: '' }],
    }));

  const ilacCheck = useInTurn((code: string) => {
    const isOfCode = (line: ReturnLine) => barcodeOf(line) === code;
    const refuse = (why: string) => {
      hideToast();
      notice('Doğrulama Hatası', `${code} numaralı barkod ${why}.`);
    };
    if (!lines.some(isOfCode)) return refuse('bulunamadı');
    void send(
      'clinic/update/updateHemsireIlacDogrulama',
      (newest) => {
        const next = leftOver(newest.filter((line) => isOfCode(line) && !isVerified(line)));
        if (!next) {
          refuse('doğrulanmış');
          throw new Told('All packs of the drug have been scanned');
        }
        return {
          eOrderPlanDetayList: [{ id: loadedId(next.id) }],
          dogrulamaIslemTuru: 1,
          kullanici: { id: user?.id },
        };
      },
      { doneWhen: 'success' },
    );
  });

  return (
    <Container useKeyboardAware>
      <TreatmentRecordHeader />
      <BagField bag={bag} />
      <DrugField
        label="İlaç / Karışım Barkodu ile Doğrula"
        editable={lines.length > 0}
        names={(text) => lines.some((line) => barcodeOf(line) === text)}
        onCode={ilacCheck}
      />
      {bag.failure !== undefined && <LoadFailure onRetry={bag.reload} above={bag.doses} />}
      {lines.length > 0 && (
        <>
          <View style={styles.buttons}>
            <Button
              type="primary"
              text="İADE ET"
              style={styles.button}
              disabled={!canBeReturned(ticked)}
              onPress={() => {
                setAsked(ticked && { id: ticked.id });
                reasonSheet.current?.present();
              }}
            />
            <Button
              type="secondary"
              text="İADE İPTAL ET"
              style={styles.button}
              disabled={!ticked || !isVerified(ticked)}
              onPress={postIadeIptalEt}
            />
          </View>
          <EOrderList
            data={lines}
            stokOrderIadeNeden={reasons}
            selectedList={ticked ? [ticked] : []}
            setSelectedList={([line]) => setTick(line && { line, round: bag.round })}
          />
        </>
      )}
      <ReturnSheet
        sheetRef={reasonSheet}
        reasons={reasons}
        ready={canBeReturned(leaving)}
        onGiven={postIadeEt}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10, marginVertical: 16 },
  button: { flex: 1 },
});
