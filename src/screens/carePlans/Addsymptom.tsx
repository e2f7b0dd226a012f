/*
 * Loads the components of one type that belong to a diagnosis, shows them as cards to tick and
 * adds the ticked ones to a plan. What the plan holds already comes in as a parameter and is drawn
 * ticked and disabled, while the state keeps the new ticks alone. Saving sends those ticks, and
 * its success leads to the plan's detail screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useOpenPatient } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import {
  type CarePlanRecord,
  getPageData,
  handleSymptomList,
  type PlanComponent,
  saveUpdatePatientCareForm,
} from './carePlan';

interface AddsymptomParams {
  /** The type of component. */
  id: number;
  /**
   * The nursing diagnosis that the components are looked up by, not the plan's id, which is
   * diagnosis.id.
   */
  diagnosisId: number;
  diagnosis: CarePlanRecord['hastaTani'];
  /** What the plan has already. */
  components: readonly PlanComponent[];
  recordId: number;
}

/** Adds components of one type to a plan. */
export function Addsymptom() {
  const { id: type, diagnosisId, diagnosis, components = [], recordId } = useParams<AddsymptomParams>();
  const { sureId } = useOpenPatient();
  const [chosen, setChosen] = useState<readonly PlanComponent[]>([]);
  // The request waits for both ids, which is what makes the two casts hold.
  const { data, failure, reload } = useLoad(
    () => getPageData(type as number, diagnosisId as number, 100_000),
    [type, diagnosisId],
    { ready: type !== undefined && diagnosisId !== undefined, overlay: true },
  );

  const send = async () => {
    // A plan of an earlier stay remains with it.
    const referralId = diagnosis?.birimSevk?.id ?? (await sureId('referralId'));
    // The update reads the plan again and leaves out what it holds by then, so components may be
    // out of date here without an entry being added twice.
    return saveUpdatePatientCareForm(chosen, diagnosis?.id, diagnosisId, referralId);
  };
  const add = () =>
    save(send, {
      doneWhen: 200,
      done: () => navigate('PatientCareFormDetail', { recordId }),
    });

  return (
    <View style={styles.screen}>
      <Container useScrollView>
        {!data && failure ? <LoadFailure onRetry={reload} /> : null}
        <View style={styles.cards}>
          {data?.map((component) => {
            // Compares the id inside bilesen, since an entry's own id counts its place in a plan.
            // An entry { id: 2, bilesen: { id: 20 } } matches the loaded component 20.
            const isIn = (list: readonly PlanComponent[]) =>
              list.some(({ bilesen }) => bilesen?.id === component.id);
            const isThere = isIn(components);
            return (
              <SelectableCard
                key={component.id}
                text={component.adi}
                selected={isThere || isIn(chosen)}
                disabled={isThere}
                onPress={() => setChosen(handleSymptomList(chosen, component))}
                containerStyle={[styles.card, isThere && styles.there]}
              />
            );
          })}
        </View>
      </Container>
      <FormFoot rows={[[{ type: 'primary', text: t('Save'), onPress: add }]]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  card: { width: '48.5%' },
  there: { opacity: 0.5 },
});
