/*
 * Lists the evaluations made before anaesthesia, and shows, edits, creates and deletes them, once
 * for inpatient stays and once for the polyclinic. A row or the button for a new form leads to
 * Evaluation, which opens an empty form when there is no id and otherwise loads the record. A
 * stored record is first shown to read and turns into the form on request. Saving and deleting
 * both end in the list whose route was handed down from the exported screens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { type FormItemDescriptor, prompting, shownFields } from '@/components/engines/form/fields';
import { type Choice, includesId } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { returnToList } from '@/components/engines/records/returnToList';
import type { ScopeButton } from '@/components/engines/records/ScopeTabView';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams } from '@/core/navigation/screen';
import { withDashes, withoutSeconds } from '@/core/records/dates';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { deleteAsSeen } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { panel, sortBy } from '@/core/service/query';
import { recordOf } from '@/core/service/recordOf';
import { confirmDelete } from '@/core/service/save';
import { dataOf, type Loaded } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { notice } from '@/core/state/dialogs';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { evaluationEntries, evaluationInputs, isTypable, openingInputs } from './anaesthesiaForm';

/**
 * Both lists read the same path and differ only in the form that a row opens. The newest records
 * come first, 100 at most.
 */
const evaluationsOpening = (form: RouteName): RecordListDef<PatientRecord> => ({
  path: 'medical/list/anesteziOncesiDegerlendirme',
  ofUnit: { criterion: { index: 1, ...panel } },
  sort: sortBy('etar', 'DESC'),
  limit: 100,
  columns: { Tarih: ({ tarih = '' }) => withoutSeconds(tarih) },
  // The whole row travels as `data`, but Evaluation takes only its id and loads the record itself.
  onRow: (data) => [form, { data }],
});
const buttonOpening = (form: RouteName): ScopeButton[] => [{ text: 'Yeni Form', opens: form }];

const ofStay = evaluationsOpening('PreAnesthesiaEvaluationForm');
const ofVisit = evaluationsOpening('PreAnesthesiaEvaluationFormPolyclinic');

export const PreAnesthesiaEvaluationList = () => (
  <RecordTabView list={ofStay} buttons={buttonOpening('PreAnesthesiaEvaluationForm')} />
);
export const PreAnesthesiaEvaluationListPolyclinic = () => (
  <RecordTabView list={ofVisit} buttons={buttonOpening('PreAnesthesiaEvaluationFormPolyclinic')} />
);

interface EvaluationProps {
  /** The route of the list that the work ends in. */
  list: RouteName;
}

/**
 * Returns the callback instead of running it, so it can be given as `done`. The list is opened
 * first, and the notice follows.
 */
const ending = (list: RouteName, text: string) => () => {
  returnToList(list);
  notice('Başarılı', text, { IsSuccess: true });
};

interface Evaluated {
  anesteziOncesiDegerlendirme: StartingRecord;
}

const getEvaluation = (id?: number | null) =>
  HttpClient.Get<Evaluated>(servicePath`medical/get/anesteziOncesiDegerlendirme/${id}`);

/**
 * The record as the service holds it now, for comparison before an update or a deletion.
 */
const readEvaluation = async (id?: number | null) =>
  (await recordOf(getEvaluation(id), 'anesteziOncesiDegerlendirme')).anesteziOncesiDegerlendirme;

/**
 * Resolves with an empty text when the answer is null or has no results, so that callers can test
 * it like an empty input.
 */
const getResults = async (birimSevkId: number) => {
  const patient = await dataOf(
    HttpClient.Get<{ laboratuvar?: string } | null>(servicePath`medical/get/hastainfo/${birimSevkId}`),
  );
  return patient?.laboratuvar ?? '';
};

/** An evaluation without results takes along those that its referral has by now. */
function evaluationForm(list: RouteName, stored?: StartingRecord): RecordFormDef {
  // Shared by `later`, which fills it, and `start`, which puts it into a record without results of
  // its own. A `start` that runs after `later` therefore doesn't lose the fetched text.
  let results = '';
  return {
    entries: prompting(evaluationEntries),
    submitText: t('Save'),
    start: (record) => openingInputs({ ...record, laboratuvar: record.laboratuvar || results }),
    async later(findId) {
      // The referral of the stored evaluation goes before the one that is open now, as the results
      // must belong to the same referral as the record.
      const referralId = stored?.birimSevk?.id ?? (await findId('openReferralId'));
      // Results already stored are never replaced, and without a referral there is nothing to ask
      // for.
      if (stored?.laboratuvar || referralId === undefined) return undefined;
      results = await getResults(referralId);
      return { inputs: { laboratuvar: results } };
    },
    stamped: ['tarih'],
    stampedBy: 'device',
    // A patch that can't be typed is answered with the measures passed beside it. With 175 in
    // place, a `boy` of 1750 brings 175 back. A patch of other fields passes, since a missing
    // measure counts as empty.
    brings: (patch, { boy, kilo }) => (isTypable(patch) ? {} : { boy, kilo }),
    newest: ({ id }) => readEvaluation(id),
    // A new record has the id null and needs an open referral. A stored one keeps its own
    // referral, even when another is open by now.
    body: async (sent, { sureId, record: { id, birimSevk } }) => ({
      anesteziOncesiDegerlendirme: {
        id: id ?? null,
        birimSevk: { id: birimSevk?.id ?? (await sureId('openReferralId')) },
        ...sent,
      },
    }),
    paths: {
      create: 'medical/create/anesteziOncesiDegerlendirme',
      update: 'medical/update/anesteziOncesiDegerlendirme',
    },
    doneWhen: 200,
    quiet: true,
    done: ending(list, 'Kayıt İşlemi Başarılı'),
  };
}

function EvaluationForm({ list, stored }: EvaluationProps & { stored?: StartingRecord }) {
  // Built once per mount by the state initializer. A definition made at each render would start
  // with empty `results` again and drop what `later` had fetched.
  const [form] = useState(() => evaluationForm(list, stored));
  return <RecordForm form={form} record={stored} />;
}

const NONE = 'Belirtilmedi';

/**
 * Shows one field of the form without letting it be changed, in a way that depends on its kind.
 */
function Answer({ field, value }: { field: FormItemDescriptor; value: unknown }) {
  const title = field.title ?? '';
  if (field.kind === 'label') return <ListHeader text={title} />;
  if (field.kind === 'check')
    return <SelectableCard type="row" hasCheckbox text={title} selected={Boolean(value)} disabled />;
  if (field.kind === 'pick') {
    // One answer and several take the same path. An `asaSkoruList` holding the ids 3 and 8 reads
    // "3, Acil", and an empty one falls back to `NONE`.
    const answers = (field.choices as readonly Choice[]).filter(({ id }) => includesId(value, id));
    return <DetailRow label={title} value={answers.map(({ adi }) => adi).join(', ') || NONE} />;
  }
  // A missing value gives an empty text, but a 0 is shown as "0".
  const text = field.kind === 'date' ? withDashes(withoutSeconds(value as string)) : String(value ?? '');
  return <DetailRow label={title} value={text} />;
}

interface StoredEvaluationProps extends EvaluationProps {
  stored: StartingRecord;
  loaded: Loaded<Evaluated>;
}

/** An evaluation to read, until the physician wants to change it. */
function StoredEvaluation({ list, stored, loaded }: StoredEvaluationProps) {
  const { round, failure, reload } = loaded;
  const [editing, setEditing] = useState(false);
  // What the user has on view, which `erase` passes on to be compared with a fresh read.
  const [seen] = useSeen([stored], round);
  // Not while editing: the form was started from `stored`, and a reload would change the record
  // under it.
  useFresh(() => {
    if (!editing) void reload();
  }, 'none');
  if (editing) return <EvaluationForm list={list} stored={stored} />;

  // The plain values, not those of openingInputs: an airway that has none reads as `NONE` here
  // instead of as already judged.
  const inputs = evaluationInputs(stored);
  const edit = () => {
    // Comes before the switch, because the form takes the place of this view at once and a second
    // press would land on it.
    holdSecondPress();
    setEditing(true);
  };
  // The record is read again and held against `seen` before the deletion is sent. A refusal
  // reloads the view, so the user sees the present state. The general message is off because
  // `done` brings its own notice.
  const erase = () =>
    confirmDelete(
      () =>
        deleteAsSeen(seen, readEvaluation(stored.id), () =>
          HttpClient.Delete(servicePath`medical/delete/anesteziOncesiDegerlendirme/${stored.id}`),
        ),
      { message: false, refused: reload, done: ending(list, 'Silme İşlemi Başarılı') },
    );
  // After a failed reload the last record stays on view, with the failure and its retry above it.
  return (
    <View style={styles.screen}>
      <Container useScrollView>
        {failure !== undefined && <LoadFailure onRetry={reload} above={stored} />}
        {shownFields(evaluationEntries, inputs).map((field) => (
          <Answer key={field.key || field.title} field={field} value={inputs[field.key]} />
        ))}
      </Container>
      <FormFoot
        rows={[
          [
            { type: 'delete', text: t('Delete'), onPress: erase },
            { type: 'primary', text: 'Değiştir', onPress: edit },
          ],
        ]}
      />
    </View>
  );
}

function Evaluation({ list }: EvaluationProps) {
  // The button for a new form brings no record, so a missing id counts as 0 and leads to the empty
  // form.
  const id = useParams<{ data: { id?: number } }>().data?.id ?? 0;
  if (id <= 0) return <EvaluationForm list={list} />;
  return (
    <OpenedRecord id={id} part="anesteziOncesiDegerlendirme" load={getEvaluation}>
      {({ anesteziOncesiDegerlendirme: stored }, loaded) => (
        <StoredEvaluation list={list} stored={stored} loaded={loaded} />
      )}
    </OpenedRecord>
  );
}

/**
 * Each route passes the list of its own kind, so the work ends where it began.
 */
export const PreAnesthesiaEvaluationForm = () => <Evaluation list="PreAnesthesiaEvaluationList" />;
export const PreAnesthesiaEvaluationFormPolyclinic = () => (
  <Evaluation list="PreAnesthesiaEvaluationListPolyclinic" />
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: defaultTheme.colors.White } });
