import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Container } from '@/components/Container';
import type { SheetController } from '@/components/CustomBottomSheetNew';
import { EmptyList } from '@/components/EmptyList';
import { useFilter } from '@/components/filters/useFilter';
import { Label } from '@/components/Label';
import { LoadFailure } from '@/components/LoadFailure';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { navigate } from '@/core/navigation/navigate';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import type { Order } from '@/core/records/order';
import type { PatientPanel } from '@/core/records/patient';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { ActionSheet } from '../ActionSheet';
import { sendOrders } from '../sendOrders';
import { useChecks } from '../useChecks';
import { useIdList } from '../useIdList';
import { useQuestion } from '../useQuestion';
import { copyChecks, copyForToday } from './copyOrder';
import { OrderFilterSheet } from './OrderFilterSheet';
import { OrderRows } from './OrderRows';
import { deleteOrders, stopOrders } from './orderActions';
import { detailLines, headLines } from './orderLines';
import { loadOrders, startFilter } from './orderQuery';
import { Pill } from './Pill';
import { StoreChoiceLabel } from './StoreChoiceLabel';
import { useFormerOrders } from './useFormerOrders';
import { StoreKind, useStoreChoice } from './useStoreChoice';

const STOP_QUESTION =
  'Dikkat ! Tedavi durdur işlemi yaptığınızda, İşlem geri alınamaz. Eğer durdurduğunuz tedaviyi, tekrar devam ettirmek isterseniz, yeniden order girişi yapmanız gerekmektedir. Seçtiğiniz tedavileri durdurmak istediğinizden emin misiniz?';
const DELETE_QUESTION = 'Seçilen kaydı silmek istediğinizden emin misiniz? ';

/** What can be ordered, with its entry screen; a polyclinic's screens have names of their own. */
const entries = [
  ['İlaç ve Malzeme', 'IlacMalzemeList'],
  ['Kendi ilaçları', 'KendiIlaclariList'],
  ['Takip Direktif', 'TakipDirektifList'],
] as const;

/** The electronic orders of the open patient: `step` 1 in the clinic, 2 in a polyclinic. */
export function EorderList() {
  const { step = 1, patientData } = useParams<{ step: number; patientData: PatientPanel }>();
  const isPolyclinic = step === 2;
  const { referralId } = usePatientIds();
  const sheets = {
    filter: useRef<SheetController>(null),
    entry: useRef<SheetController>(null),
    actions: useRef<SheetController>(null),
    copy: useRef<SheetController>(null),
  };

  const choice = useStoreChoice(isPolyclinic);
  const former = useFormerOrders(referralId);
  const filter = useFilter(startFilter);
  const {
    data: orders = [],
    loading,
    failure,
    reload,
  } = useLoad(
    () => {
      void former.check(step, choice.handOver.depoBilgisi);
      return loadOrders(referralId!, step, filter.applied);
    },
    [referralId, step, filter.turn],
    { ready: referralId !== undefined },
  );
  useReloadOnFocus(() => {
    choice.reset();
    void reload();
  });

  const open = useIdList();
  const ticked = useIdList();
  const chosen = ticked.ids.flatMap((id) => orders.find((order) => order.id === id) ?? []);
  const chosenIds = chosen.map(({ id }) => id);

  const { dialog, ...asking } = useQuestion();
  const runChecks = useChecks();
  const startAfresh = () => {
    ticked.clear();
    open.clear();
    void reload();
  };
  const stop = async () => {
    if (await asking.ask(STOP_QUESTION)) void stopOrders(chosenIds, startAfresh);
  };
  const remove = async () => {
    if (await asking.ask(DELETE_QUESTION)) void deleteOrders(chosenIds, startAfresh);
  };
  const copy = async (order: Order) => {
    const checks = copyChecks(order, referralId!, asking);
    if (checks && (await runChecks(checks)))
      void save(() => sendOrders([copyForToday(order)]), { done: () => void reload() });
  };

  const addOrder = () => {
    const { kind, name, setPicking } = choice;
    if (kind === StoreKind.none || name) sheets.entry.current?.present();
    else if (kind === StoreKind.service) setPicking(true);
  };

  const waitsForStore = choice.kind === StoreKind.open;
  const [only] = chosen;
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <View style={styles.tools}>
        {isPolyclinic && (
          <View style={styles.wide}>
            <StoreChoiceLabel choice={choice} />
          </View>
        )}
        <Pill
          text={t('Filter')}
          icon={Icons.Filter}
          disabled={waitsForStore}
          onPress={() => sheets.filter.current?.present()}
        />
        <Pill text="Order Ekle" icon={Icons.Add} disabled={waitsForStore} onPress={addOrder} />
      </View>

      {orders.length > 0 ? (
        <OrderRows
          orders={orders}
          ticked={ticked}
          open={open}
          headLines={headLines}
          detailLines={detailLines}
        />
      ) : loading ? (
        <ActivityIndicator size="large" color={defaultTheme.colors.NeonBlue} style={styles.loading} />
      ) : failure ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <EmptyList />
      )}

      {orders.length > 0 && (
        <View style={styles.buttons}>
          <Button
            type="primary"
            rounded
            text="Tedavi İşlemleri"
            onPress={() => sheets.actions.current?.present()}
          />
          {chosen.length === 1 && (
            <Button
              type="secondary"
              rounded
              text="Order Kopyala"
              onPress={() => sheets.copy.current?.present()}
            />
          )}
        </View>
      )}
      {choice.name ? <Label text={`Depo Adı: ${choice.name}`} type="smallMedium" /> : null}

      <OrderFilterSheet
        sheetRef={sheets.filter}
        filter={filter}
        onApply={() => [ticked.clear(), filter.apply()]}
      />
      <ActionSheet
        sheetRef={sheets.entry}
        header="Order Ekle"
        actions={entries.map(([text, route]) => [
          text,
          () =>
            navigate(isPolyclinic ? `${route}Poliklinik` : route, {
              ...choice.handOver,
              step,
              yeri: isPolyclinic ? 1 : 2,
            }),
        ])}
      />
      <ActionSheet
        sheetRef={sheets.actions}
        header="Tedavi İşlemleri"
        actions={[
          ...(chosen.length > 0
            ? ([
                ['Tedavi Sil', remove],
                ['Tedavi Durdur', stop],
              ] as const)
            : []),
          ['Nakil Servis Order Aktar', () => void former.check(step, choice.handOver.depoBilgisi)],
        ]}
      />
      <ActionSheet
        sheetRef={sheets.copy}
        header="Order Kopyala"
        actions={[['Bugüne Kopyala', () => only && void copy(only)]]}
      />
      {dialog}
      {former.dialog}
    </Container>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginVertical: 12 },
  wide: { width: '100%' },
  loading: { marginVertical: 48 },
  buttons: { gap: 12, marginVertical: 8 },
});
