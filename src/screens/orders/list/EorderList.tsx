/*
 * Shows the open patient's orders and leads from there to filtering, ordering, copying and
 * stopping. A load needs the patient's referral, the step and the applied filter; unless the
 * screen is quiet, it also sets off the check for orders left in a former unit. Ticks are kept as
 * ids and matched with the newest rows on each render, and the result goes to the order actions.
 * The chosen store is shared state: it gates the buttons, travels to the entry screens and serves
 * as the store for copies.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { useFilter } from '@/components/engines/filters/useFilter';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import type { Order } from '@/core/records/order';
import type { PatientPanel } from '@/core/records/patient';
import { useLoad } from '@/core/service/useLoad';
import { covered } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';
import { isQuiet } from '@/core/state/quiet';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { ActionSheet } from '../ActionSheet';
import { loadOrderDays } from '../entry/useOrderDays';
import { getDepoInfo, NO_STORE, storeName } from '../stores';
import { OrderActions } from './OrderActions';
import { OrderFilterSheet } from './OrderFilterSheet';
import { OrderRows } from './OrderRows';
import { detailLines, headLines } from './orderLines';
import { getList, isFiltered, startFilter } from './orderQuery';
import { Pill } from './Pill';
import { StoreChoiceLabel } from './StoreChoiceLabel';
import { useFormerOrders } from './useFormerOrders';
import { StoreKind, useStoreChoice } from './useStoreChoice';

/** What can be ordered, with its entry screen; a polyclinic's screens have names of their own. */
const entries = [
  ['İlaç ve Malzeme', 'IlacMalzemeList'],
  ['Kendi ilaçları', 'KendiIlaclariList'],
  ['Takip Direktif', 'TakipDirektifList'],
] as const;

/** The electronic orders of the open patient: `step` 1 in the clinic, 2 in a polyclinic. */
export function EorderList() {
  const { step = 1, patientData } = useParams<{ step: number; patientData: PatientPanel }>();
  // The entry screens and the store request count the other way round: step 2 goes with `yeri` 1,
  // and step 1 with `yeri` 2.
  const isPolyclinic = step === 2;
  const { referralId, openReferralId } = usePatientIds();
  const { findId } = useOpenPatient();
  const filterSheet = useRef<SheetController>(null);
  const entrySheet = useRef<SheetController>(null);

  /** A patient whose clinic record can't be had must not look like one without orders. */
  const findReferral = async () => {
    // Needed while `referralId` is still undefined. The error makes the load fail, so that the
    // retry is shown in place of the empty list.
    const id = await findId('referralId');
    if (id === undefined) throw new Error('The clinic record has not been loaded');
    return id;
  };

  const choice = useStoreChoice(isPolyclinic);
  // `reload` is declared further down, so it is wrapped in a function; passing it directly would
  // read it before it exists.
  const former = useFormerOrders(referralId, () => void reload());
  // Nothing here is awaited, so the list doesn't wait for the former orders or the stores. The
  // check gets the store known at this moment, which may be none yet.
  const nakilServisOrderAktarFirst = () => {
    if (isPolyclinic) {
      // A failure has been told, and the list needs neither answer.
      loadOrderDays().catch(() => undefined);
      void choice.loadStores();
    }
    void former.check(step, choice.handOver.depoBilgisi);
  };
  const filter = useFilter(startFilter);
  const {
    data: orders = [],
    loading,
    failure,
    reload,
    // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  } = useLoad(
    async (): Promise<Order[]> => {
      // What has been answered is asked again only where somebody reads the list.
      if (!isQuiet()) nakilServisOrderAktarFirst();
      // An empty answer (null or undefined) keeps the rows that are on view, while a failed
      // request throws and is reported as a failure.
      return (await getList(referralId ?? (await findReferral()), step, filter.applied)) ?? orders;
    },
    [referralId, step, filter.turn],
    { ready: (referralId ?? openReferralId) !== undefined },
  );
  // Kept apart from the ticks, because a copy clears the ticks and leaves opened rows open.
  const open = useIdList();
  // Holds ids in the order of ticking. With 3 and then 2 ticked in a list of 2, 3, 4, the actions
  // get orders 3 and 2; an id whose order has left the list is skipped.
  const ticked = useIdList();
  // Ticks and the store choice end with a return to the screen, so an action after it concerns
  // only what is ticked from then on.
  useReloadOnFocus(() => {
    ticked.clear();
    choice.reset();
  });
  // A refresh leaves the ticks alone; since they are ids, they find their orders in the new rows.
  useFresh(reload);

  // Opens the entry choices only once the store is settled. A service store without a name leads
  // to the picker first, and a main store without one is fetched on the spot. Any other state goes
  // straight to the sheet.
  const addOrder = async () => {
    if (choice.tedaviGiris === StoreKind.service && !choice.name) return choice.setPicking(true);
    if (choice.tedaviGiris === StoreKind.main && !choice.name) {
      // It may still be on its way, or have been refused.
      const store = await covered(() => choice.choose(StoreKind.main));
      // No answer ends the attempt silently, whereas an answer without a store name gets a notice.
      if (store === undefined) return;
      if (!storeName(store)) return notice('Uyarı', NO_STORE);
    }
    entrySheet.current?.present();
  };
  // Blocks the filter and new orders until the kind of store has been picked; the list itself
  // stays usable.
  const waitsForStore = choice.tedaviGiris === StoreKind.open;

  // Rows win over every other state: during a reload they stay, and a failure is shown above them.
  // Without rows, loading comes before failure and failure before the empty list, so "empty"
  // appears only after a load that succeeded.
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <View style={styles.tools}>
        {isPolyclinic && (
          <View style={styles.wide}>
            <StoreChoiceLabel choice={choice} />
          </View>
        )}
        <FilterButton
          set={isFiltered(filter.applied)}
          disabled={waitsForStore}
          onPress={() => {
            // Drops edits left from an earlier opening, so the sheet starts from the filter in
            // force. It has to come before the sheet is shown.
            filter.reset();
            filterSheet.current?.present();
          }}
        />
        <Pill text="Order Ekle" icon={Icons.Add} disabled={waitsForStore} onPress={() => void addOrder()} />
      </View>

      {orders.length > 0 ? (
        <>
          {failure !== undefined && <LoadFailure onRetry={reload} above />}
          <OrderRows
            orders={orders}
            ticked={ticked}
            open={open}
            headLines={headLines}
            detailLines={detailLines}
          />
          <OrderActions
            chosen={ticked.ids.flatMap((id) => orders.find((order) => order.id === id) ?? [])}
            step={step}
            findStore={async (unitId) =>
              choice.handOver.depoBilgisi ?? getDepoInfo(unitId, 'ServisDepo', isPolyclinic ? 1 : 2)
            }
            reload={() => void reload()}
            onCopied={ticked.clear}
            onChanged={() => {
              // A change can remove orders, so ticks and opened rows are both dropped before the
              // list is read again.
              ticked.clear();
              open.clear();
              void reload();
            }}
            checkFormer={nakilServisOrderAktarFirst}
          />
        </>
      ) : loading ? (
        <Spinner size="large" color={defaultTheme.colors.NeonBlue} style={styles.loading} />
      ) : failure ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <EmptyList />
      )}
      {choice.name ? <Label text={`Depo Adı: ${choice.name}`} type="smallMedium" /> : null}

      <OrderFilterSheet
        sheetRef={filterSheet}
        filter={filter}
        onApply={() => {
          // A ticked order may fall outside the new filter. Its id would stay ticked unseen and
          // count again as soon as the order reappeared.
          ticked.clear();
          filter.apply();
        }}
      />
      <ActionSheet
        sheetRef={entrySheet}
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
      {former.dialog}
    </Container>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginVertical: 12 },
  wide: { width: '100%' },
  loading: { marginVertical: 48 },
});
