import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { AnswerForm, type AnswersOver } from './AnswerForm';
import { answerText, missingAnswers } from './answers';
import { defaultAnswers, type OpenedRow } from './defaults';
import { getPhoneFields } from './definition';
import { type FormPatient, WithFormPatient } from './patient';
import { useVariant } from './variants';

interface DynamicFormAddParams {
  formId: number;
  /** The unit referral that the record belongs to. */
  iliski: number;
  _data: OpenedRow;
  /** The patient's screen that the form was opened from. */
  navigateTo: RouteName;
}

/** A new record of a form that the service defines. */
export const DynamicForm = () => (
  <WithFormPatient detail={useParams<DynamicFormAddParams>().navigateTo}>
    {(patient) => <NewRecord patient={patient} />}
  </WithFormPatient>
);

function NewRecord({ patient }: { patient: FormPatient }) {
  const { formId, iliski, _data, navigateTo } = useParams<DynamicFormAddParams>();
  const variant = useVariant();
  const {
    data: fields,
    failure,
    reload,
  } = useLoad(() => getPhoneFields(formId as number), [formId], {
    ready: formId !== undefined,
    overlay: true,
  });
  if (!fields) return <Container>{failure !== undefined && <LoadFailure onRetry={reload} />}</Container>;

  const formCreate = (answersOver: AnswersOver) => {
    const answers = answersOver();
    const missing = missingAnswers(fields, answers);
    if (missing.length > 0) {
      return notice('Zorunlu Alanlar', '', { isDynamicForm: true, dynamicFormData: missing });
    }
    const veri = answerText(fields, answers);
    const record = { veri, dinamikEkran: { id: formId }, iliski, ...patient.subject };
    save(() => HttpClient.Post('dynamicScreen/create/dynamicScreenData', record), {
      doneWhen: 200,
      done: () => variant.leave(navigateTo, { formId }),
    });
  };

  return (
    <AnswerForm
      key={formId}
      fields={fields}
      answers={defaultAnswers(fields, patient, _data)}
      patient={patient}
      onSave={formCreate}
    />
  );
}
