/*
 * Shows one care plan and leads to everything that can be done with it. The plan, its
 * interventions and two switches load separately, so a failure of one leaves the others usable.
 * The switches decide which buttons appear, PlanGroups draws the plan, and a bottom sheet asks for
 * a component type before Addsymptom opens. Copying creates a new plan from the loaded one, and
 * evaluating first checks that a stage has been applied.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { useCodeLists } from '@/core/codeLists';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { type EnumItem, staffName } from '@/core/records/person';
import { tellFailure } from '@/core/service/failures';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { isSwitchedOn } from '@/core/session/parameters';
import { covered } from '@/core/state/busy';
import { ask } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { getCarePlan, INTERVENTIONS, isOffered, saveNewPatientCareForm } from './carePlan';
import { PlanGroups } from './PlanGroups';
import { getInterventions, isAnyApplied } from './stages';

const readSwitches = async () => {
  // The results keep the order of the names, so staged belongs to HEMSIRELIK5 and uncopied to
  // KLINIK89. If either read fails, the whole load fails and neither switch is known.
  const [staged, uncopied] = await Promise.all(['HEMSIRELIK5', 'KLINIK89'].map(isSwitchedOn));
  return { staged, uncopied };
};

/** One care plan, and the ways to copy, extend, carry out and evaluate it. */
export function PatientCareFormDetail() {
  const { recordId, patientData } = useParams<{ recordId: number; patientData: PatientPanel }>();
  const { sureId } = useOpenPatient();
  const own = useOwnNavigation();
  const staffId = useAppSelector(({ appState }) => appState.user.personelID);
  const sheet = useRef<SheetController>(null);

  const known = { ready: recordId !== undefined };
  // The round serves as the key of PlanGroups: when it changes, React mounts the groups anew
  // together with the state they keep.
  const {
    data: plan,
    round,
    failure,
    reload,
  } = useLoad(() => getCarePlan(recordId), [recordId], { ...known, overlay: true });
  useFresh(reload, 'changed');
  // Loads without an overlay, and a failure isn't drawn on the screen. It matters when an
  // evaluation is asked for, and degerlendirmeControl then requests the stages again.
  const interventions = useLoad(() => getInterventions(recordId), [recordId], known);
  useFresh(interventions.reload);
  // The buttons for stages and evaluation wait until staged is known to be on. The copy button
  // goes away when uncopied is on or when the switches couldn't be read.
  const switches = useLoad(readSwitches, []);
  const { NandaBilesenTuru: types } = useCodeLists(['NandaBilesenTuru'], { keep: 'never' });

  const open = (route: RouteName) => navigate(route, { recordId, patientData });
  const diagnosis = plan?.hastaTani;

  // Takes over the diagnosis, its description and the components, whose ids saveNewPatientCareForm
  // sets to null so that they count as new entries. The nurse is the signed-in one and the stay is
  // that of the open patient, whatever the copied plan names. Success leaves this screen, which
  // still shows the old plan.
  const createNewCareForm = () =>
    save(
      async () =>
        saveNewPatientCareForm(
          plan?.hastaTaniBilesenList ?? [],
          staffId,
          diagnosis?.tani?.id,
          await sureId('referralId'),
          diagnosis?.aciklama,
        ),
      { doneWhen: 200, done: goBack },
    );
  // Nothing is created until the first button is pressed.
  const onCopy = () =>
    ask('Uyarı', 'Bu kaydı kopyala ve yeni kayıt oluştur', [
      { text: 'Oluştur', type: 'Cancel', onPress: createNewCareForm },
      { text: 'İptal', type: 'Cancel' },
    ]);
  // Uses the stages loaded with the screen, or requests them now if that load has failed or is
  // still under way. The evaluations open if any hour of any intervention has been applied;
  // otherwise a dialog says why they don't.
  const degerlendirmeControl = async () => {
    // While the stages are unknown, nobody can say that none has been applied.
    const stages = interventions.data ?? (await covered(() => getInterventions(recordId)).catch(tellFailure));
    // The failure has been told by now. Going on would claim that no stage is applied, though that
    // isn't known.
    if (!stages) return;
    // Keeps the stages for the next press, which then needs no request.
    interventions.setData(stages);
    if (isAnyApplied(stages)) own.navigate('DegerlendirmeList', { recordId, patientData });
    else {
      ask('Uyarı', 'Hiçbir aşama henüz uygulanmadığı için [ Değerlendirme ] yapamazsınız!', [
        { text: 'Ok', type: 'Cancel' },
      ]);
    }
  };
  // The sheet is closed first, so that it doesn't stay open over the screen that follows.
  const addComponents = (type: number) => {
    sheet.current?.close();
    // Three ids travel together: id is the chosen component type, diagnosisId the nursing
    // diagnosis, and recordId the plan to return to. The diagnosis object brings the plan's own id
    // and its stay, which Addsymptom needs for saving.
    navigate('Addsymptom', {
      ...{ id: type, diagnosisId: diagnosis?.tani?.id, diagnosis, recordId, patientData },
      components: plan?.hastaTaniBilesenList,
    });
  };

  return (
    <View style={styles.screen}>
      <Container useScrollView>
        <PatientInfo data={patientData} />
        <ListHeader text={t('ResultDetail')} />
        <Label text={`Ekleyen Kullanıcı: ${staffName(diagnosis?.personel)}`} type="normalMedium" />
        {failure !== undefined && <LoadFailure onRetry={reload} above={plan} />}
        {switches.failure !== undefined && <LoadFailure onRetry={switches.reload} />}
        {plan && <MissingNames lists={[types]} />}
        {plan && (
          <PlanGroups
            key={round}
            plan={plan}
            types={types}
            below={(type) =>
              type === INTERVENTIONS &&
              switches.data?.staged && (
                <Button
                  type="secondary"
                  text="Aşama Bilgileri"
                  onPress={() => open('AsamaBilgileri')}
                  style={styles.stages}
                />
              )
            }
          />
        )}
      </Container>
      <FormFoot
        rows={[
          [
            switches.failure === undefined &&
              !switches.data?.uncopied && {
                type: 'secondary',
                text: 'Kopyala',
                disabled: !plan,
                onPress: onCopy,
              },
            switches.data?.staged && {
              type: 'secondary',
              text: 'Değerlendirme Sonucu',
              onPress: degerlendirmeControl,
            },
          ],
          [
            {
              type: 'primary',
              text: t('AddNewSymptom'),
              leftIcon: Icons.Add,
              disabled: !plan,
              onPress: () => sheet.current?.present(),
            },
          ],
        ]}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header={t('AddNewSymptom')}
        bottomSheetHeight="70%"
        renderContent={() => <TypeTiles types={types} onPress={addComponents} />}
      />
    </View>
  );
}

/**
 * Offers a tile for each type that isOffered lets through, which leaves out type 4. NoChoices is
 * given the unfiltered list, so it judges by whether the types have arrived and not by the tiles
 * that are left.
 */
const TypeTiles = ({ types, onPress }: { types: readonly EnumItem[]; onPress: (type: number) => void }) => (
  <>
    <Label text={t('ChooseSignType')} type="normalMedium" />
    <View style={styles.tiles}>
      {types.filter(isOffered).map(({ id, adi }) => (
        <Button
          key={id}
          type="secondary"
          text={adi}
          textType="normalMedium"
          onPress={() => onPress(id)}
          style={styles.tile}
        />
      ))}
    </View>
    <NoChoices choices={types} />
  </>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  stages: { marginTop: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16, marginTop: 16 },
  tile: { width: '45%', height: 'auto', minHeight: 90, paddingVertical: 8 },
});
