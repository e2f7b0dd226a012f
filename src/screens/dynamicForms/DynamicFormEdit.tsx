import type { FormRecord } from '@/components/clinical/dynamicForms/forms';
import type { Inputs } from '@/components/engines/form/inputs';
import type { HeldForm } from '@/components/engines/form/useFormState';
import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { filterMembers } from '@/core/service/nulls';
import { refuseOvertaken } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { confirmDelete, save } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { AnswerForm, type AnswersOver } from './AnswerForm';
import { answeredFields, answerText } from './answers';
import { type FormField, getPhoneFields } from './definition';
import { type FormPatient, WithFormPatient } from './patient';
import { useVariant } from './variants';

interface DynamicFormEditParams {
  id: number;
  formId: number;
  /** The record as it was listed. */
  formAlldata: FormRecord;
  /** The patient's screen that the form was opened from. */
  navigateTo: RouteName;
}

interface SavedAnswers {
  /** The answers as they are stored. */
  veri?: string;
  /** The answers by the key of their field; a chosen option is the whole option. */
  veriObject?: Inputs;
}

async function getAnswers(
  fields: readonly FormField[],
  id: number | undefined,
  { hastaGelisId, hastaId }: FormPatient['subject'],
): Promise<{ veri: string; answers: Inputs; elsewhere: Inputs }> {
  const path = servicePath`dynamicScreen/get/screenData/${id}/${hastaGelisId}/${hastaId}`;
  const record = await dataOf(HttpClient.Get<SavedAnswers | undefined>(path));
  const { veri, veriObject } = record ?? {};
  if (!veri || !veriObject) throw new NoRecord();
  return {
    veri,
    answers: Object.fromEntries(fields.map(({ alan }) => [alan, veriObject[alan] ?? null])),
    // What was answered in fields that the phone doesn't show stays as it is stored.
    elsewhere: filterMembers(JSON.parse(veri) as Inputs, (key) => !fields.some(({ alan }) => alan === key)),
  };
}

/** A saved record of a form that the service defines, to change or to delete. */
export const DynamicFormEdit = () => (
  <WithFormPatient detail={useParams<DynamicFormEditParams>().navigateTo}>
    {(patient) => <SavedRecord patient={patient} />}
  </WithFormPatient>
);

function SavedRecord({ patient }: { patient: FormPatient }) {
  const { id, formId, formAlldata, navigateTo } = useParams<DynamicFormEditParams>();
  const variant = useVariant();
  const { subject } = patient;
  const done = () => variant.leave(navigateTo, { formId, formAlldata });

  // The form shows once its answers are there: saved without them, it would empty the record.
  const { data, failure, reload } = useLoad(
    async () => {
      const fields = await getPhoneFields(formId as number);
      return { fields, ...(await getAnswers(fields, id, subject)) };
    },
    [formId, id, subject],
    { ready: formId !== undefined && id !== undefined, overlay: true },
  );

  const updateForm = (answersOver: AnswersOver, form: HeldForm) => {
    const fields = data?.fields ?? [];
    const send = async () => {
      const newest = await getAnswers(fields, id, subject);
      const answers = answersOver(newest.answers);
      return HttpClient.Post('dynamicScreen/update/dynamicScreenData', {
        id,
        veri: answerText(answeredFields(fields, answers), answers, newest.elsewhere),
        dinamikEkran: { id: formId },
        iliski: formAlldata?.iliski,
        ...subject,
      });
    };
    save(send, { form, doneWhen: 200, done });
  };
  /** What a colleague has answered since isn't deleted unseen. */
  const erase = async () => {
    if (data && (await getAnswers(data.fields, id, subject)).veri !== data.veri) refuseOvertaken();
    return HttpClient.Post(
      servicePath`dynamicScreen/delete/dynamicScreenData/${id}/${subject.hastaGelisId}/${subject.hastaId}`,
    );
  };
  const deleteForm = () =>
    confirmDelete(erase, {
      question: 'Seçilen kaydı silmek istediğinizden emin misiniz? ',
      noFirst: true,
      doneWhen: 200,
      done,
    });

  if (!data) {
    return (
      <Container useScrollView>
        {failure !== undefined && (
          <>
            <LoadFailure onRetry={reload} />
            <Button type="delete" text={t('Delete')} onPress={deleteForm} />
          </>
        )}
      </Container>
    );
  }
  return (
    <AnswerForm
      editing
      fields={data.fields}
      answers={data.answers}
      patient={patient}
      onSave={updateForm}
      onDelete={deleteForm}
    />
  );
}
