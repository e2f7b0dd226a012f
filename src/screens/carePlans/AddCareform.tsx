/*
 * Walks the user through four pages that build one new care plan: a diagnosis first, then
 * components of types 1 to 3. The page number drives everything, from which lists may load to the
 * title and the buttons that are enabled. Choices and notes are kept per diagnosis in the screen's
 * own state, so they outlast moving between pages, and `send` takes only those of the diagnosis
 * selected at the end. Lists are drawn by `Cards`, which also handles loading failures.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { backButton, FormFoot, nextButton } from '@/components/engines/form/FormFoot';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { codeName, type EnumItem } from '@/core/records/person';
import { save } from '@/core/service/save';
import { type Loaded, useLoad } from '@/core/service/useLoad';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { isFoundBy, t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import {
  getDiagnoses,
  getPageData,
  handleSymptomList,
  isOffered,
  type PlanComponent,
  saveNewPatientCareForm,
  sortedByName,
} from './carePlan';
import { NotedCard } from './NotedCard';
import { ProgressBar } from './ProgressBar';

/**
 * One page for the diagnosis and one for each of the three component types; another type needs
 * another `useComponents` call as well.
 */
const LAST_PAGE = 4;
/**
 * Marks that nothing is selected yet; `next` doesn't leave the first page while it stands.
 */
const NO_DIAGNOSIS = 0;

/** The components of one type, from the time their page is first reached until the user goes back before it. */
const useComponents = (type: number, diagnosisId: number, page: number) =>
  useLoad(async () => sortedByName(await getPageData(type, diagnosisId)), [type, diagnosisId], {
    ready: page > type,
    overlay: true,
  });

/** Makes a new care plan: a diagnosis on the first page, then its components, a type on each page. */
export function AddCareform() {
  const { sureId } = useOpenPatient();
  const staffId = useAppSelector(({ appState }) => appState.user.personelID);
  const [page, setPage] = useState(1);
  const [diagnosisId, setDiagnosisId] = useState(NO_DIAGNOSIS);
  const [search, setSearch] = useState('');
  /** By diagnosis: what was written or chosen for one never gets into the plan of another. */
  const [descriptions, setDescriptions] = useState<Record<number, string>>({});
  // The entries hold the component together with its note, so taking a component out of the list
  // drops its note too.
  const [choices, setChoices] = useState<Record<number, readonly PlanComponent[]>>({});
  const chosen = choices[diagnosisId] ?? [];
  // Replaces the whole list of the current diagnosis and leaves the lists of the others as they
  // are.
  const choose = (next: readonly PlanComponent[]) => setChoices({ ...choices, [diagnosisId]: next });

  const { NandaBilesenTuru } = useCodeLists(['NandaBilesenTuru'], { keep: 'never' });
  const diagnoses = useLoad(async () => sortedByName(await getDiagnoses()), [], { overlay: true });
  // Hooks must run in the same number and order on each render, so all three are called at once
  // and `ready` holds back the later ones. Type 2, for instance, becomes ready on page 3, where it
  // is read as `components[1]`.
  const components = [
    useComponents(1, diagnosisId, page),
    useComponents(2, diagnosisId, page),
    useComponents(3, diagnosisId, page),
  ];

  // A component page is one ahead of its type: page 3 takes the name of type 2. When no name is
  // found, the instruction under the title is left out as well.
  const title = page === 1 ? t('NursingDiagnosis') : codeName(NandaBilesenTuru.filter(isOffered), page - 1);
  // Only the diagnosis is compulsory; a component page can be passed with nothing chosen.
  const next = () => {
    if (page === 1 && diagnosisId === NO_DIAGNOSIS) nativeAlert(t('Error'), t('ChooseDiagnosesType'));
    else setPage(page + 1);
  };
  // The referral id is awaited at the time of saving, so a failure to get it falls within `save`.
  const send = async () =>
    saveNewPatientCareForm(
      chosen,
      staffId,
      diagnosisId,
      await sureId('referralId'),
      descriptions[diagnosisId],
    );
  const onHandleSave = () =>
    save(send, {
      doneWhen: 200,
      done: goBack,
    });

  // A note can be written on a diagnosis that isn't selected. It is kept under its own id and sent
  // only if that diagnosis is the selected one on saving.
  const drawDiagnosis = ({ id, adi }: EnumItem) => (
    <NotedCard
      key={id}
      text={adi}
      hasRadio
      selected={id === diagnosisId}
      onPress={() => setDiagnosisId(id)}
      note={descriptions[id]}
      onNote={(text) => setDescriptions({ ...descriptions, [id]: text })}
    />
  );
  // The note lives in the chosen entry, so `onNote` changes nothing for a component that hasn't
  // been chosen.
  const drawComponent = (component: EnumItem) => {
    // Matches by id, since a chosen entry wraps the component in `bilesen` and isn't the listed
    // object itself.
    const isThis = ({ bilesen }: PlanComponent) => bilesen?.id === component.id;
    return (
      <NotedCard
        key={component.id}
        text={component.adi}
        hasCheckbox
        selected={chosen.some(isThis)}
        onPress={() => choose(handleSymptomList(chosen, component))}
        note={chosen.find(isThis)?.aciklama}
        onNote={(aciklama) => choose(chosen.map((entry) => (isThis(entry) ? { ...entry, aciklama } : entry)))}
      />
    );
  };

  // The `key` mounts the container anew on each page, so nothing held inside it, such as a scroll
  // position, carries over. What the user entered is held above it and stays.
  return (
    <View style={styles.screen}>
      <Container key={page} useKeyboardAware>
        <ProgressBar
          size={80}
          width={6}
          fill={(100 * page) / LAST_PAGE}
          tintColor={defaultTheme.colors.LimeGreen}
          currentPageNumber={page}
          totalPageNumber={LAST_PAGE}
          header={title}
          contents={title && `Lütfen ${title} Seçiniz`}
        />
        {page > 1 && <MissingNames lists={[NandaBilesenTuru]} />}
        {page === 1 ? (
          <>
            <TextField
              placeholder={t('SearchNursingDiagnosis')}
              leftIcon={Icons.Search}
              value={search}
              onChangeText={setSearch}
            />
            <Cards
              items={diagnoses}
              // The plan is made for the chosen one, whatever is searched afterwards.
              shows={({ id, adi }) => id === diagnosisId || isFoundBy(adi, search)}
              draw={drawDiagnosis}
            />
          </>
        ) : (
          <Cards items={components[page - 2] as Loaded<EnumItem[]>} draw={drawComponent} />
        )}
      </Container>
      <FormFoot
        rows={[
          [
            { ...backButton, text: t('Back'), disabled: page === 1, onPress: () => setPage(page - 1) },
            { ...nextButton, type: 'primary', disabled: page === LAST_PAGE, onPress: next },
          ],
          [{ type: 'primary', text: t('Complete'), disabled: page < LAST_PAGE, onPress: onHandleSave }],
        ]}
      />
    </View>
  );
}

/**
 * Without `shows`, every item is drawn.
 */
interface CardsProps {
  items: Loaded<EnumItem[]>;
  shows?: (item: EnumItem) => boolean;
  draw: (item: EnumItem) => React.ReactNode;
}

/**
 * Data comes before failure: rows that are there stay visible even if `failure` is set. Without
 * data there is either a retry or, while nothing has failed, an empty space.
 */
function Cards({ items: { data, failure, reload }, shows = () => true, draw }: CardsProps) {
  if (!data) return failure ? <LoadFailure onRetry={reload} /> : null;
  const shown = data.filter(shows);
  // The index counts within the filtered rows, not within `data`.
  return <VisibleRows count={shown.length} renderRow={(index) => draw(shown[index] as EnumItem)} />;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
