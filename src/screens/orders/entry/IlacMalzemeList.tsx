/*
 * Finds the store that a patient's drugs come from, lists and searches its stock and takes orders
 * from it. A tick first rules out a drug that is already there, then goes through the checks of
 * useDrugEntry, with a search for equivalents in front when the drug has run out. The orders live
 * in `entry.orders`, which is passed by reference to the screens of equivalents and of added
 * orders, so a change on one shows on the others. Clinic and polyclinic share the screen and
 * differ in store, title and routes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { label, number, pick } from '@/components/engines/form/fields';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { Told } from '@/core/service/failures';
import { useLoad } from '@/core/service/useLoad';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { getDepoInfo, NO_STORE, type Store, unitOf } from '../stores';
import { refuse } from '../useChecks';
import { DrugPages } from './DrugPages';
import { askAsService, type EquipmentRow } from './drugChecks';
import { EntryRows, HandOver } from './EntryRows';
import {
  depotOf,
  equipmentLines,
  findEquivalents,
  getInitialEquipmentList,
  hasRunOut,
  isSameDrug,
  searchEquipments,
} from './equipments';
import { PermittedPlanningDate } from './PlanningDate';
import { ReferralWarnings } from './ReferralWarnings';
import { useDrugEntry } from './useDrugEntry';
import { useOrderDays } from './useOrderDays';
import { useRowSearch } from './useRowSearch';

/**
 * The value of `tedaviGiris` that asks for the unit's 'AnaDepo'; any other value leads to
 * 'ServisDepo'.
 */
const MAIN_STORE = 2;

export interface EntryParams {
  /** 1 in the clinic, 2 in a polyclinic. */
  step: number;
  /** Where the order is given: 2 clinic, 1 polyclinic. */
  yeri: number;
  /**
   * Used when no store was loaded for a unit, as in a polyclinic; null when none was chosen.
   */
  depoBilgisi: Store | null;
  tedaviGiris: number;
  selectedCalismaDepoYetkisiz: Store[];
  birimId: number;
}

/** Searches the drugs and consumables of a store and takes orders of them. */
export function IlacMalzemeList() {
  const params = useParams<EntryParams>();
  // Without parameters the screen behaves as in the clinic: step 1 and yeri 2.
  const { tedaviGiris, birimId, step = 1, yeri = 2 } = params;
  const isPolyclinic = step === 2;
  const days = useOrderDays();
  const { SaatDakika: durationTypes } = useCodeLists(['SaatDakika'], { keep: 'ever' });

  const { referralId } = usePatientIds();
  // A polyclinic's store has been chosen before. The clinic record of a consultation names no unit.
  const unitId = usePatientState((patient) => (isPolyclinic ? undefined : unitOf(patient)));
  // Waits for the referral. Without a unit it gives undefined and not a failure, so the next step
  // falls back to the store from the parameters.
  const unitStore = usePatientLoad(
    async () =>
      unitId === undefined
        ? undefined
        : getDepoInfo(unitId, tedaviGiris === MAIN_STORE ? 'AnaDepo' : 'ServisDepo'),
    [unitId, tedaviGiris],
    referralId !== undefined,
  );
  const depot = depotOf(unitStore.data ?? params.depoBilgisi, params.selectedCalismaDepoYetkisiz);
  // Until a store is known nothing is loaded, and a search gives null, which lets the first rows
  // take its place further down.
  const hasStore = depot.id !== undefined;
  const firstRows = useLoad(() => getInitialEquipmentList(depot), [depot], { ready: hasStore });
  const search = useRowSearch(async (text) => (hasStore ? searchEquipments(depot, text) : null), 2);
  // What was typed before the store was known must not stand above other drugs.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another store repeats the search
  useEffect(() => search.type(search.text), [depot.id]);

  // The drug entry gets the store and the planned day at each drawing, so its checks follow a
  // change of either. A missing or zero birimId is passed on as -1.
  const drugEntry = useDrugEntry({
    plannedDay: days.planned,
    depotId: depot.id,
    durationTypes,
    onStockQuestion: askAsService,
    planUnitId: birimId || -1,
    reportsOfSubstance: true,
  });
  const { entry, asking } = drugEntry;

  // Kept by drug id. No entry means that nobody has looked yet, an empty list that there are none;
  // the row below shows the two differently.
  const [equivalents, setEquivalents] = useState<Record<number, readonly EquipmentRow[]>>({});
  // Passes the shared orders along, so an equivalent that is ordered there counts as added here.
  // The route depends on the kind of clinic, and `yeri` and `step` go with it for the screens that
  // follow.
  const onUseMuadil = (muadilList: readonly EquipmentRow[]) =>
    navigate(isPolyclinic ? 'MuadilIlacMalzemeListesiPoliklinik' : 'MuadilIlacMalzemeListesi', {
      muadilList,
      orders: entry.orders,
      plannedDay: days.planned,
      yeri,
      step,
    });
  /** A drug that has run out goes on only when the user wants none of its equivalents. */
  const checkMuadil = async (drug: EquipmentRow) => {
    const found = await findEquivalents(depot, drug);
    // Built on the latest state, as answers for several drugs may arrive one after the other and
    // mustn't wipe each other out.
    setEquivalents((known) => ({ ...known, [drug.id]: found }));
    if (found.length === 0) return true;
    // A yes leaves for the screen of equivalents. Throwing ends the checks of the first drug, so
    // its order details don't open behind the new screen; Told marks an end that the user already
    // knows about.
    if (await asking.ask('Muadil ilaç bulunuyor. Kullanmak ister misiniz?')) {
      onUseMuadil(found);
      throw new Told('One of its equivalents is ordered in its place');
    }
    return drug.kalan === 0 ? refuse('Kalan 0 olan stok için order verilemez!') : true;
  };
  const onSelectItem = (drug: EquipmentRow) => {
    // Compares with isSameDrug and not by id, because the same drug can stand in another row. It
    // comes before the checks, so no request or question is spent on a duplicate.
    if (entry.added.some((other) => isSameDrug(other, drug)))
      nativeAlert('Hata', 'Aynı ilaçtan birden fazla ekleme yapılamaz');
    else void drugEntry.order(drug, hasRunOut(drug) ? [() => checkMuadil(drug)] : []);
  };

  // The rows are the search's if it has found something to show, otherwise the first rows of the
  // store. Retry follows the order in which things depend on each other once no search has failed:
  // the store comes before its rows, since these can't load without it. The notice about a missing
  // store waits until loading has ended without a failure.
  return (
    <DrugPages
      drugEntry={drugEntry}
      days={days}
      amountTitle="Doz"
      title={isPolyclinic ? undefined : 'İlaç ve Malzeme Listesi'}
      duration={[
        label('Uygulama Veriliş Süresi'),
        number('uygulamaVerilisSuresi', 'Uygulama Veriliş Değer'),
        pick('uygulamaVerilisSuresiVeri', 'Uygulama Veriliş Süre Tipi', durationTypes, { dropdown: true }),
      ]}
    >
      <PermittedPlanningDate days={days} />
      <TextField
        placeholder="İlaç/Sarf Ara"
        leftIcon={Icons.Search}
        value={search.text}
        onChangeText={search.type}
      />
      <ListHeader text="İlaç Sarf Listesi" />
      <ReferralWarnings />
      {!hasStore && !unitStore.loading && !unitStore.failure && <EmptyList text={NO_STORE} />}
      <EntryRows
        entry={entry}
        rows={search.found ?? firstRows.data}
        onRetry={
          search.retry ??
          (unitStore.failure
            ? unitStore.retry
            : firstRows.failure
              ? () => void firstRows.reload()
              : undefined)
        }
        title={({ stokAdi = '' }) => ['', stokAdi]}
        lines={(drug) => equipmentLines(drug)}
        onOrder={onSelectItem}
      >
        {(drug) => {
          // Nothing is shown before the equivalents were looked for. After that, three found drugs
          // give the link, which opens the same list again without another request, and an empty
          // list gives the remark that there are none.
          const known = equivalents[drug.id];
          if (!known) return null;
          return known.length > 0 ? (
            <Label
              text="Muadil Kullan"
              type="smallMedium"
              style={styles.link}
              containerStyle={styles.equivalents}
              onPress={() => onUseMuadil(known)}
            />
          ) : (
            <Label text="* Muadil mevcut değil" type="small" containerStyle={styles.equivalents} />
          );
        }}
      </EntryRows>
      <HandOver
        text="Eklenen İlaç Sarf Listesi"
        count={entry.added.length}
        onPress={() =>
          navigate(isPolyclinic ? 'EklenenIlacSarfListesiPoliklinik' : 'EklenenIlacSarfListesi', {
            orders: entry.orders,
            yeri,
            step,
          })
        }
      />
    </DrugPages>
  );
}

const styles = StyleSheet.create({
  equivalents: { alignSelf: 'flex-end', minHeight: 44, paddingHorizontal: 12 },
  link: { color: defaultTheme.colors.NeonBlue, textDecorationLine: 'underline' },
});
