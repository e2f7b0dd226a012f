import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LegendRow, orderStates } from '@/components/clinical/treatment/DoseLegend';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { useFilter } from '@/components/engines/filters/useFilter';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button, fadedUnless } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { MoreButton } from '@/components/widgets/lists/MoreButton';
import { useOneOpen } from '@/components/widgets/lists/useOneOpen';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { wholeToday } from '@/core/records/dates';
import type { PatientPanel } from '@/core/records/patient';
import { codeName } from '@/core/records/person';
import type { PlannedDose } from '@/core/records/plannedDose';
import { tellNotes } from '@/core/service/answers';
import { errorBody } from '@/core/service/envelope';
import { saveInSteps } from '@/core/service/save';
import { usePages } from '@/core/service/usePages';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { usePatientIds } from '@/core/state/openPatient';
import { isQuiet } from '@/core/state/quiet';
import { useTreatmentCheck } from '@/core/treatment/applyCheck';
import { ApplyForms, type ApplyFormsController } from './ApplyForms';
import { DoseNotes, type DoseNotesController, type NoteKind } from './DoseNotes';
import { useDoseCodeLists, useStockKinds } from './doseCodeLists';
import { askForDay, choiceOf, needsCode, titleOf } from './doseState';
import { PracticeFilterSheet } from './PracticeFilterSheet';
import { PracticeGroupCard } from './PracticeGroupCard';
import { askForPacks } from './packs';
import { getData, newestDoses, type PlannedDoseGroup, type PracticeFilter } from './practiceFilter';
import { tellGivenIfNoted } from './useGiving';
import { useWarnAndContinue } from './warnAndContinue';

/** What the lists of packs get of a chosen dose. */
const entryOf = (dose: PlannedDose) => ({
  orderNo: dose.orderNo ?? null,
  tarih: dose.tarih,
  muadilVerilmeNeden: null,
  id: dose.id,
  orderOnay: dose.orderOnay,
  zorunluKarekod: dose.stok?.zorunluKarekod,
  title: titleOf(dose),
});

/** The open patient's planned doses: what is ticked is given, delayed, planned anew or marked as not given. */
export function TreatmentApplicationFormMain() {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  const { openReferralId } = usePatientIds();
  const warnAndContinue = useWarnAndContinue();
  const { StokTuru } = useStockKinds();
  // The list starts with the first kind of stock, which is drugs.
  const firstKind = StokTuru[0]?.id;
  const opening = (): PracticeFilter => ({ ...wholeToday(), stokTuru: firstKind });
  const filter = useFilter(opening);
  const filterSheet = useRef<SheetController>(null);
  const {
    data,
    rows: groups,
    round,
    loading,
    failure,
    reload,
    retry,
    loadNext,
    // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  } = usePages(
    (page) => getData(openReferralId, filter.applied, page),
    [openReferralId, filter.turn, firstKind],
    { ready: openReferralId !== undefined, overlay: true },
  );
  const lists = useDoseCodeLists('UyariTuru');
  const checkTreatment = useTreatmentCheck(reload);
  const groupsOpen = useOneOpen();
  const [ids, setIds] = useState<readonly number[]>([]);
  const forms = useRef<ApplyFormsController>(null);
  const notes = useRef<DoseNotesController>(null);

  const start = opening();
  const isNarrowed = Object.entries(filter.applied).some(
    ([name, value]) => value !== undefined && value !== start[name as keyof PracticeFilter],
  );

  const choice = choiceOf(
    ids,
    groups.flatMap(({ childs }) => childs ?? []),
  );
  const toApply = choice.toApply.map(({ id }) => id);
  const coded = choice.toApply.some(needsCode);
  // Where only given doses are ticked, they are taken back.
  const seen = useSeen(choice.ticked, round).filter(({ id }) => toApply.length === 0 || toApply.includes(id));
  const entries = choice.toApply.map((dose) => ({
    ...entryOf(dose),
    ertelemeNotu: seen.find(({ id }) => id === dose.id)?.ertelemeNotu,
  }));

  const startAgain = (left: readonly number[] = []) => {
    setIds(left);
    void reload();
  };
  useFresh(() => (isQuiet() ? reload() : startAgain()), 'changed');

  const mayGoOn = (refusal: unknown) => {
    const { errorCode, errorId = '' } = errorBody(refusal);
    return errorCode === 'CORE-00001' || (warnAndContinue && !['KLINIK28', 'KLINIK39'].includes(errorId));
  };

  const orderCheck = () =>
    saveInSteps(() =>
      checkTreatment(toApply, {
        allowed({ confirmed }) {
          forms.current?.apply(entries);
          // The service is asked for the packs of doses that are about to be given; this screen doesn't show them.
          if (!confirmed) askForPacks(toApply).catch(() => undefined);
        },
        refused(refusal) {
          if (mayGoOn(refusal)) forms.current?.planAnew(entries);
          // The service doesn't say which of them it means.
          else if (entries.length > 1) tellNotes(['Seçilenlerin hiçbiri kaydedilmedi.']);
        },
      }),
    );

  const onKarekodDogrula = () =>
    saveInSteps(() =>
      checkTreatment(undefined, { allowed: () => navigate('QRCodeList', { selectedItems: entries }) }),
    );

  const newest = (doses: readonly Pick<PlannedDose, 'tarih'>[]) => newestDoses(openReferralId, doses);
  const note = (kind: NoteKind, doses: readonly PlannedDose[]) => () => notes.current?.open(kind, doses);

  const sureOfDay = (goOn: () => void) => () => askForDay(choice.toApply, goOn);

  const takeBack = () => {
    note('notApplied', seen)();
    const kept = choice.ticked.filter(({ id }) => !seen.some((dose) => dose.id === id));
    if (kept.length > 0) notice('Uyarı', `Uygulandı olarak kalır:\n${kept.map(titleOf).join('\n')}`);
  };
  const anyTicked = choice.ticked.length > 0;
  const anyToApply = toApply.length > 0;
  const buttons: [text: string, enabled: boolean, press: () => void][] = [
    ['TEDAVİ UYGULA', anyToApply && !coded, sureOfDay(orderCheck)],
    ['Tedavi Erteleme', anyTicked && !coded, note('delay', choice.ticked)],
    ['Plan Bilgi Detay Değiştir ', anyTicked && !coded, note('plan', choice.ticked)],
    ['Karekod Doğrula', coded, sureOfDay(onKarekodDogrula)],
    ['Tedavi Uygulanmadı', anyTicked && !coded, sureOfDay(takeBack)],
  ];

  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <View style={styles.filter}>
        <FilterButton
          set={isNarrowed}
          onPress={() => {
            filter.reset();
            filterSheet.current?.present();
          }}
        />
      </View>
      <View style={styles.legend}>
        {orderStates().map((row) => (
          <LegendRow key={row.label} {...row} />
        ))}
      </View>
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && groups.length === 0 && !loading && (
        <Label
          text="Kayıt bulunamadı. Filtre seçenekleri ile tekrar kontrol ediniz."
          type="normalMedium"
          style={styles.empty}
        />
      )}
      {groups.length > 0 && <MissingNames lists={[lists.StokIlacKullanimSekli]} />}
      <VisibleRows
        count={groups.length}
        renderRow={(index) => {
          const group = groups[index] as PlannedDoseGroup;
          // A group has no id of its own.
          const key = group.childs?.[0]?.id;
          return (
            <PracticeGroupCard
              key={key ?? `boş-${index}`}
              group={group}
              opening={groupsOpen.opening(key)}
              choice={choice}
              onTick={({ id }) => setIds(ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id])}
              routeName={(id) => codeName(lists.StokIlacKullanimSekli, id)}
            />
          );
        }}
      />
      <MoreButton loadNext={loadNext} />
      {groups.length > 0 && (
        <View style={styles.buttons}>
          {buttons.map(([text, enabled, press]) => (
            <Button key={text} type="primary" text={text} {...fadedUnless(enabled)} onPress={press} />
          ))}
        </View>
      )}
      <PracticeFilterSheet sheetRef={filterSheet} filter={filter} lists={{ ...lists, StokTuru }} />
      <ApplyForms
        ref={forms}
        timeChanges
        onApplied={(answer) => {
          startAgain();
          tellGivenIfNoted(answer);
        }}
        newest={newest}
        ofDays={(doses) => newestDoses(openReferralId, doses, true)}
        onPlanned={startAgain}
        reload={reload}
      />
      <DoseNotes ref={notes} newest={newest} onNoted={startAgain} onFailed={reload} />
    </Container>
  );
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 6, marginVertical: 12 },
  empty: { paddingVertical: 32, textAlign: 'center' },
  buttons: { gap: 12, marginTop: 20 },
});
