import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BagField } from '@/components/clinical/treatment/BagField';
import type { BedsideDetailParams } from '@/components/clinical/treatment/BedsideEntry';
import { DrugField } from '@/components/clinical/treatment/DrugField';
import { TreatmentPatientHeader as TreatmentRecordHeader } from '@/components/clinical/treatment/TreatmentPatientHeader';
import { useBag } from '@/components/clinical/treatment/useBag';
import { Button } from '@/components/widgets/basics/Button';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { useParams } from '@/core/navigation/screen';
import { isApplied } from '@/core/records/plannedDose';
import { HttpClient } from '@/core/service/client';
import { accepted, type DoneWhen, loadedId, saveInSteps } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { EOrderList } from './EOrderList';
import { type ReturnReason, ReturnSheet } from './ReturnSheet';
import { canBeReturned, isVerified, loadReturnLines, type ReturnLine } from './returnLines';

const barcodeOf = ({ stok }: ReturnLine) => String(stok?.barkodNo ?? '');

/** Sends drugs of a patient's bag back to the pharmacy: each is scanned first, then returned with a reason. */
export function EOrderVerificationDetail() {
  const { islemNo } = useParams<BedsideDetailParams>();
  const user = useAppSelector((state) => state.appState.user.kullanici);
  const { StokOrderIadeNeden: reasons } = useCodeLists(['StokOrderIadeNeden'], { keep: 'never' });
  const bag = useBag(islemNo, loadReturnLines);
  const lines = bag.doses ?? [];
  const [lastTicked, setTicked] = useState<ReturnLine>();
  // Lines that come anew come without a tick.
  const ticked = lines.find((line) => line === lastTicked);
  const reasonSheet = useRef<SheetController>(null);
  /** What the open sheet asks about. After a refusal the lines come anew, and the sheet stays. */
  const [leavingId, setLeavingId] = useState<number>();
  const leaving = lines.find(({ id }) => id === leavingId);

  /** The screen stays covered until the lines tell the new state: nothing goes back twice. */
  const send = (path: string, body: () => object, steps: { doneWhen?: DoneWhen; done?: () => void } = {}) =>
    saveInSteps(async () => {
      try {
        await accepted(HttpClient.Post(path, body()), steps);
        steps.done?.();
        nativeAlert(t('Success'), t('OperationIsSuccessed'));
      } finally {
        setTicked(undefined);
        await bag.reload();
      }
    });

  const postIadeEt = (reason: ReturnReason) =>
    send(
      'stock/set/eOrderHastaIade/true',
      () => ({
        eorderPlanDetayList: [{ id: loadedId(leaving?.id), ...reason }],
        kullanici: { id: user?.id },
      }),
      { done: () => reasonSheet.current?.close() },
    );

  const postIadeIptalEt = () =>
    ticked &&
    send('stock/set/eOrderHastaIadeIptal', () => ({
      eorderPlanDetayList: [{ id: loadedId(ticked.id), orderIadeAciklama: '', orderIadeNeden: '' }],
    }));

  const ilacCheck = (code: string) => {
    const ofDrug = lines.filter((line) => barcodeOf(line) === code);
    // A dose that was given stays with its patient, as long as one of the same drug wasn't.
    const [next] = ofDrug
      .filter((line) => !isVerified(line))
      .sort((one, other) => Number(isApplied(one)) - Number(isApplied(other)) || one.id - other.id);
    if (next)
      void send(
        'clinic/update/updateHemsireIlacDogrulama',
        () => ({
          eOrderPlanDetayList: [{ id: loadedId(next.id) }],
          dogrulamaIslemTuru: 1,
          kullanici: { id: user?.id },
        }),
        { doneWhen: 'success' },
      );
    else
      notice(
        'Doğrulama Hatası',
        `${code} numaralı barkod ${ofDrug.length > 0 ? 'doğrulanmış' : 'bulunamadı'}.`,
      );
  };

  return (
    <Container useKeyboardAware>
      <TreatmentRecordHeader />
      <BagField bag={bag} />
      <DrugField label="İlaç / Karışım Barkodu ile Doğrula" editable={lines.length > 0} onCode={ilacCheck} />
      {bag.failure !== undefined && <LoadFailure onRetry={bag.reload} />}
      {lines.length > 0 && (
        <>
          <View style={styles.buttons}>
            <Button
              type="primary"
              text="İADE ET"
              style={styles.button}
              disabled={!canBeReturned(ticked)}
              onPress={() => {
                setLeavingId(ticked?.id);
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
            setSelectedList={([line]) => setTicked(line)}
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
