import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BagField } from '@/components/clinical/treatment/BagField';
import type { BedsideDetailParams } from '@/components/clinical/treatment/BedsideEntry';
import { DrugField } from '@/components/clinical/treatment/DrugField';
import { TreatmentPatientHeader } from '@/components/clinical/treatment/TreatmentPatientHeader';
import { useBag } from '@/components/clinical/treatment/useBag';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import {
  isOwnVerified,
  isVerified,
  type OwnMedicineDose,
  ownProgressOf,
  type PlannedDose,
  type Progress,
  progressOf,
} from '@/core/records/plannedDose';
import { takeNotes } from '@/core/service/answers';
import { changesSoFar } from '@/core/service/outdated';
import { getOwnMedicinesByProcess } from '@/core/service/patientRequests';
import { dataOf } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { covered } from '@/core/state/busy';
import { useOpenPatient, usePatientState } from '@/core/state/openPatient';
import { isQuiet } from '@/core/state/quiet';
import { defaultTheme } from '@/core/theme';
import { ApplyForms, type ApplyFormsController } from './ApplyForms';
import { DoseNotes, type DoseNotesController, type NoteKind } from './DoseNotes';
import { askForDay } from './doseState';
import { loadDoses } from './loadDoses';
import { MedicineList, MedicineListSelf } from './MedicineList';
import { useDrugCheck } from './useDrugCheck';
import { tellGiven, useGiving } from './useGiving';

const { colors } = defaultTheme;
const NONE: readonly OwnMedicineDose[] = [];

/** One patient's treatment at the bedside: bag and drugs are scanned, then single doses given, delayed or cancelled. */
export function TreatmentVerificationDetail() {
  const { islemNo, sevkId } = useParams<BedsideDetailParams>();
  const patient = useOpenPatient();
  const ownFailed = usePatientState(({ failed }) => failed.includes('kendiIlaclariByIslemNo'));
  const ownAsOf = useRef(changesSoFar());
  /** Another one after each reading that somebody has asked for. */
  const [ownRound, setOwnRound] = useState({});
  // What was read before a dose was given must not offer it again.
  const ownMedicines = usePatientState((state) =>
    ownFailed && ownAsOf.current !== changesSoFar() ? NONE : state.kendiIlaclariByIslemNo,
  );
  const bag = useBag(islemNo, (code) => loadDoses(code, sevkId));
  const doses = bag.doses ?? [];
  const [tick, setTick] = useState<{ own: boolean; id: number; bag: typeof bag.bag }>();
  // Another bag takes the tick away, also that of an own medicine.
  const ticked = tick?.bag === bag.bag ? tick : undefined;
  const [verified, setVerified] = useState<{ id: number }>();
  const forms = useRef<ApplyFormsController>(null);
  const notes = useRef<DoseNotesController>(null);

  const reloadOwn = async () => {
    const asOf = changesSoFar();
    const quiet = isQuiet();
    if (!islemNo || !(await patient.getOwnMedicines({ islemNo }))) return;
    ownAsOf.current = asOf;
    if (!quiet) setOwnRound({});
  };
  const reload = async () => void (await Promise.all([bag.reload(), reloadOwn()]));
  const retry = () => covered(reload, { typingGoesOn: true });
  const untick = () => setTick(undefined);
  const startAgain = () => {
    untick();
    return reload();
  };
  const funcMedicineCheckListReset = () => {
    untick();
    void reloadOwn();
  };
  const newestOfBag = async () => bag.bag && loadDoses(bag.bag, sevkId);
  const newestOwn = async () => (islemNo && (await dataOf(getOwnMedicinesByProcess(islemNo)))) || [];
  const drugs = useDrugCheck({
    islemNo,
    bag: bag.bag,
    doses: bag.doses,
    ownMedicines,
    newest: { ofBag: newestOfBag, own: newestOwn },
    onOutdated: () => void startAgain(),
    async onVerified(id, isOwn) {
      setTick((now) => (now?.id === id ? now : undefined));
      await (isOwn ? reload() : bag.reload());
      setVerified({ id });
    },
    onOther: untick,
    onRefused: funcMedicineCheckListReset,
  });
  const giving = useGiving({ forms, startAgain, reload, reset: funcMedicineCheckListReset });
  const give = (dose: PlannedDose | OwnMedicineDose) => askForDay([dose], () => void giving(dose));
  useReloadOnFocus(untick);
  // An own medicine may have been given where its pack's code was read.
  useFresh(() => void covered(reloadOwn, { typingGoesOn: true }), 'changed');

  // The tick follows its dose: once another nurse has given it, the buttons know.
  const ofBag = ticked?.own ? undefined : doses.find(({ id }) => id === ticked?.id);
  const own = ticked?.own ? ownMedicines.find(({ id }) => id === ticked.id) : undefined;
  const chosen = ofBag ?? own;
  // What was given without being verified here isn't taken back here either.
  const progress = ofBag ? (isVerified(ofBag) ? progressOf(ofBag) : 'open') : own && ownProgressOf(own);

  const onTick = (isOwn: boolean) => (dose: PlannedDose | OwnMedicineDose) =>
    // A patient's own medicine can stand in both lists.
    setTick(chosen === dose ? undefined : { own: isOwn, id: dose.id, bag: bag.bag });
  const seen = useSeen<PlannedDose | OwnMedicineDose>(chosen ? [chosen] : [], own ? ownRound : bag.round);
  const note = (kind: NoteKind) => () => notes.current?.open(kind, seen);

  const anyDoses = doses.length > 0;
  const anyVerified = anyDoses || ownMedicines.some(isOwnVerified);
  const buttons: [text: string, shown: boolean, enabled: boolean, press: () => void][] = [
    ['TEDAVİ UYGULA', anyVerified, progress === 'verified', () => chosen && give(chosen)],
    ['TEDAVİ ERTELEME', anyDoses, Boolean(ofBag) && progress !== 'applied', note('delay')],
    ['PLAN BİLGİ DETAY DEĞİŞTİR', anyDoses, Boolean(ofBag) && progress === 'verified', note('plan')],
    [
      'TEDAVİ UYGULANMADI',
      anyVerified,
      progress === 'applied' || (Boolean(ofBag) && progress === 'verified'),
      note('notApplied'),
    ],
  ];
  const giveButton = (dose: PlannedDose | OwnMedicineDose, state: Progress) =>
    state === 'verified' && (
      <Button type="primary" text="UYGULA" style={styles.give} onPress={() => give(dose)} />
    );

  return (
    <Container useKeyboardAware>
      <TreatmentPatientHeader />
      <BagField bag={bag} />
      <DrugField
        label="İlaç / Karışım Barkodu ile Doğrula"
        editable={anyDoses}
        names={drugs.ofBag.names}
        onCode={drugs.ofBag.verify}
      />
      {ownMedicines.length > 0 && (
        <DrugField label="Kendi İlaç Barkodu Doğrula" names={drugs.own.names} onCode={drugs.own.verify} />
      )}
      <View style={styles.buttons}>
        {buttons.map(
          ([text, shown, enabled, press]) =>
            shown && <Button key={text} type="primary" text={text} disabled={!enabled} onPress={press} />,
        )}
      </View>
      {bag.loading && !bag.doses && <Spinner color={colors.NeonBlue} style={styles.wait} />}
      {bag.failure !== undefined && <LoadFailure onRetry={retry} above={bag.doses} />}
      {bag.doses && !anyDoses && <EmptyList />}
      {anyDoses && (
        <MedicineList
          doses={doses}
          ticked={ofBag?.id}
          onTick={onTick(false)}
          newest={verified}
          uygulaButton={(dose) => giveButton(dose, progressOf(dose))}
        />
      )}
      {(ownMedicines.length > 0 || ownFailed) && <ListHeader text="Kendi İlaçları" />}
      {ownFailed && <LoadFailure onRetry={retry} above={ownMedicines.length > 0} />}
      {ownMedicines.length > 0 && (
        <MedicineListSelf
          doses={ownMedicines}
          ticked={own?.id}
          onTick={onTick(true)}
          newest={verified}
          uygulaButton={(dose) => giveButton(dose, ownProgressOf(dose))}
        />
      )}
      <ApplyForms
        ref={forms}
        newest={async () => [...((await newestOfBag()) ?? []), ...(await newestOwn())]}
        onPlanned={startAgain}
        reload={reload}
        onApplied={(answer) => {
          const notes = takeNotes(answer);
          void covered(startAgain).then(() => tellGiven(notes));
        }}
      />
      <DoseNotes
        ref={notes}
        captions={{ planlananSaatNotu: 'Planlanan Saat Açıklama' }}
        newest={ticked?.own ? newestOwn : newestOfBag}
        onNoted={startAgain}
        onFailed={reload}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 10, marginVertical: 16 },
  wait: { paddingVertical: 32 },
  give: { width: '50%', alignSelf: 'center', marginTop: 10 },
});
