import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomForm } from '@/components/engines/form/CustomForm';
import { FormFoot } from '@/components/engines/form/FormFoot';
import { type FormItemDescriptor, shownFields } from '@/components/engines/form/fields';
import { type Choice, type Inputs, includesId } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { returnToList } from '@/components/engines/records/returnToList';
import type { ScopeButton } from '@/components/engines/records/ScopeTabView';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { Container } from '@/components/widgets/layout/Container';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { datePart, withDashes } from '@/core/records/dates';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { panel, sortBy } from '@/core/service/query';
import { confirmDelete, loadedId, save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import {
  evaluationEntries,
  evaluationInputs,
  isTypable,
  openingInputs,
  sentEvaluation,
} from './anaesthesiaForm';

const evaluationsOpening = (form: RouteName): RecordListDef<PatientRecord> => ({
  path: 'medical/list/anesteziOncesiDegerlendirme',
  ofUnit: { criterion: { index: 1, ...panel } },
  sort: sortBy('etar', 'DESC'),
  limit: 100,
  columns: { Tarih: ({ tarih }) => datePart(tarih) },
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

interface StoredProps extends EvaluationProps {
  stored: Inputs & { id: number; birimSevk?: { id?: number } };
}

const ending = (list: RouteName, text: string) => ({
  message: false,
  done() {
    returnToList(list);
    notice('Başarılı', text, { IsSuccess: true });
  },
});

function EvaluationForm({ list, stored }: EvaluationProps & Pick<Partial<StoredProps>, 'stored'>) {
  const { openReferralId } = usePatientIds();
  const held = useFormState(() => openingInputs(stored));
  const { data: patient } = useLoad(
    () =>
      dataOf(
        HttpClient.Get<{ laboratuvar?: string } | null>(servicePath`medical/get/hastainfo/${openReferralId}`),
      ),
    [openReferralId],
    { ready: openReferralId !== undefined },
  );
  // An evaluation keeps the results that it was made with.
  const laboratuvar = held.inputs.laboratuvar || patient?.laboratuvar || '';
  const form = {
    ...held,
    inputs: { ...held.inputs, laboratuvar },
    change: (patch: Inputs) => isTypable(patch) && held.change(patch),
  };

  const submit = () =>
    void save(
      async () => {
        const anesteziOncesiDegerlendirme = {
          id: stored?.id ?? null,
          birimSevk: { id: loadedId(stored?.birimSevk?.id ?? openReferralId) },
          ...sentEvaluation(form.inputs, form.stored),
        };
        const path = stored
          ? 'medical/update/anesteziOncesiDegerlendirme'
          : 'medical/create/anesteziOncesiDegerlendirme';
        return HttpClient.Post(path, { anesteziOncesiDegerlendirme });
      },
      { doneWhen: 200, ...ending(list, 'Kayıt İşlemi Başarılı') },
    );

  return <CustomForm entries={evaluationEntries} form={form} submitText={t('Save')} onSubmit={submit} />;
}

const NONE = 'Belirtilmedi';

function Answer({ field, value }: { field: FormItemDescriptor; value: unknown }) {
  const title = field.title ?? '';
  if (field.kind === 'label') return <ListHeader text={title} />;
  if (field.kind === 'check')
    return <SelectableCard type="row" hasCheckbox text={title} selected={Boolean(value)} disabled />;
  if (field.kind === 'pick') {
    const answers = (field.choices as readonly Choice[]).filter(({ id }) => includesId(value, id));
    return <DetailRow label={title} value={answers.map(({ adi }) => adi).join(', ') || NONE} />;
  }
  const text = field.kind === 'date' ? withDashes(datePart(value as string)) : String(value ?? '');
  return <DetailRow label={title} value={text} />;
}

/** An evaluation to read, until the physician wants to change it. */
function StoredEvaluation({ list, stored }: StoredProps) {
  const [editing, setEditing] = useState(false);
  if (editing) return <EvaluationForm list={list} stored={stored} />;

  const inputs = evaluationInputs(stored);
  const erase = () =>
    confirmDelete(
      () => HttpClient.Delete(servicePath`medical/delete/anesteziOncesiDegerlendirme/${stored.id}`),
      ending(list, 'Silme İşlemi Başarılı'),
    );
  return (
    <View style={styles.screen}>
      <Container useScrollView>
        {shownFields(evaluationEntries, inputs).map((field) => (
          <Answer key={field.key || field.title} field={field} value={inputs[field.key]} />
        ))}
      </Container>
      <FormFoot
        rows={[
          [
            { type: 'delete', text: t('Delete'), onPress: erase },
            { type: 'primary', text: 'Değiştir', onPress: () => setEditing(true) },
          ],
        ]}
      />
    </View>
  );
}

function Evaluation({ list }: EvaluationProps) {
  const id = useParams<{ data: { id?: number } }>().data?.id ?? 0;
  if (id <= 0) return <EvaluationForm list={list} />;
  return (
    <OpenedRecord<{ anesteziOncesiDegerlendirme: StoredProps['stored'] }>
      id={id}
      part="anesteziOncesiDegerlendirme"
      load={() => HttpClient.Get(servicePath`medical/get/anesteziOncesiDegerlendirme/${id}`)}
    >
      {({ anesteziOncesiDegerlendirme: stored }) => (
        <StoredEvaluation list={list} stored={{ ...stored, id }} />
      )}
    </OpenedRecord>
  );
}

export const PreAnesthesiaEvaluationForm = () => <Evaluation list="PreAnesthesiaEvaluationList" />;
export const PreAnesthesiaEvaluationFormPolyclinic = () => (
  <Evaluation list="PreAnesthesiaEvaluationListPolyclinic" />
);

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: defaultTheme.colors.White } });
