/*
 * Takes down one participant's answers to a survey handed over by the list screen. A typed or
 * scanned visit code, once it has stopped changing, loads the participant's panel together with
 * the survey's questions, and the form appears when that panel carries an age. Picks and answers
 * are kept in separate states and meet on saving, where the recorder stores the participant first
 * and the answers after. The visit code in the field, the one loaded and the one saved have to
 * agree, which is why found is checked before use.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormFields } from '@/components/engines/form/FormFields';
import { pick } from '@/components/engines/form/fields';
import { isEmpty } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { Button } from '@/components/widgets/basics/Button';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { codeName } from '@/core/records/person';
import { saveInSteps } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { QuestionFace } from './QuestionFace';
import {
  answered,
  isComplete,
  isOpinion,
  loadPanel,
  loadQuestions,
  type Survey,
  type SurveyAnswer,
  type SurveyQuestion,
  sexOf,
  surveyRecorder,
  yasGrubuBul,
} from './surveys';

/**
 * The first argument of each pick is the key under which the code is sent, so it has to match a
 * key of unpicked. The last one names a list loaded by useCodeLists below.
 */
const participantFields = [
  [pick('egitimDurumu', 'Öğrenim Durumu', 'OgrenimDurumu')],
  [pick('anketeKatilan', 'Ankete Katılan', 'EgitimiAlan')],
  [pick('acilGelisSekli', 'Acile Başvuru Şekli', 'AcilGelisSekli')],
  [pick('yatisSuresi', 'Yatış Süresi', 'ManuelAnketYatisSuresi')],
];

/** Sent for what isn't picked. The fields can't start with these: 0 may be a code. */
const unpicked = { egitimDurumu: 0, anketeKatilan: '', acilGelisSekli: '', yatisSuresi: '' };

/** Follows a text once its typing has paused. */
function usePaused(text: string, pause = 500): string {
  const [paused, setPaused] = useState(text);
  // Each change of text clears the timer of the one before, so typing 1, 12 and 123 within half a
  // second yields 123 alone.
  useEffect(() => {
    const timer = setTimeout(() => setPaused(text), pause);
    return () => clearTimeout(timer);
  }, [text, pause]);
  return paused;
}

/** One participant's answers to a paper survey. The visit code tells who it was. */
export function ConsultationDetailManuelSurvey() {
  const { itemData: survey } = useParams<{ itemData: Survey }>();
  const [visitCode, setVisitCode] = useState('');
  const asked = usePaused(visitCode.trim());
  // Nothing is asked for while the trimmed code is empty, as it is when the screen opens. The same
  // condition requires a survey, which is what makes the cast of its id hold.
  const { data, failure, reload } = useLoad(
    async () => {
      // Both requests run side by side and fail together, so a panel never comes without its
      // questions.
      const [panel, questions] = await Promise.all([loadPanel(asked), loadQuestions(survey?.id as number)]);
      return { panel, questions };
    },
    [survey?.id, asked],
    { ready: asked !== '' && survey !== undefined, overlay: true },
  );
  const lists = useCodeLists([
    { name: 'OgrenimDurumu', kind: 'skrsEnumByType' },
    'EgitimiAlan',
    'AcilGelisSekli',
    'ManuelAnketYatisSuresi',
  ]);
  const names = useCodeLists([{ name: 'Cinsiyet', kind: 'enumByTypeCoreTag' }, 'ManuelAnketYasGrubu'], {
    keep: 'never',
  });
  const participant = useFormState(() => ({}));
  // At most one entry per question, since answered replaces the earlier one. A question without an
  // entry is unanswered.
  const [answers, setAnswers] = useState<SurveyAnswer[]>([]);
  // Passed as an initializer, so the function it returns stays the same across renders. It
  // remembers what has been stored; a new recorder on each render would make a second try create
  // the participant again.
  const [record] = useState(surveyRecorder);

  // Who took part is always the visit in the field, never one that stood there before.
  const found = asked === visitCode.trim() ? data : undefined;
  const panel = found?.panel;
  // loadPanel gives an empty object when the service returns no data, and then the form stays
  // hidden. An age of null does pass and falls into group 0.
  const hasAge = panel?.yas !== undefined;

  // Mandatory questions are checked before anything is sent. Opinions don't count as mandatory
  // here, even when they are marked so.
  const onSubmit = () => {
    if (!found) return;
    if (!isComplete(found.questions, answers)) {
      nativeAlert(t('Warning'), 'Lütfen zorunlu alanları doldurunuz.');
      return;
    }
    // Picked codes are spread after the unpicked defaults and override them; empty ones are
    // filtered out first, so the default stays. With only egitimDurumu picked as 3, the other
    // three go out as empty strings.
    void saveInSteps(async () => {
      await record(
        asked,
        {
          birim: { id: found.panel.birimId ?? 0 },
          interaktifAnket: { id: survey?.id },
          yil: new Date().getFullYear(),
          cinsiyet: sexOf(found.panel),
          yasGrubu: yasGrubuBul(found.panel),
          ...unpicked,
          ...Object.fromEntries(Object.entries(participant.inputs).filter(([, code]) => !isEmpty(code))),
        },
        answers,
      );
      // Reached only when the participant and all answers are stored: record throws if one fails,
      // and the screen then stays open with its entries for another try.
      nativeAlert(t('Success'), t('OperationIsSuccessed'));
      goBack();
    });
  };

  return (
    <Container useKeyboardAware>
      <ListHeader text={survey?.konu} />
      <TextField
        placeholder="İşlem No"
        value={visitCode}
        onChangeText={setVisitCode}
        rightIcon={Icons.Barcode}
        righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: setVisitCode })}
      />
      {failure !== undefined && <LoadFailure onRetry={reload} />}
      {found && panel && hasAge && (
        <>
          <View style={styles.panel}>
            <DetailRow label="Cinsiyet: " value={codeName(names.Cinsiyet, sexOf(panel))} />
            <DetailRow label="Yaş: " value={codeName(names.ManuelAnketYasGrubu, yasGrubuBul(panel))} />
            <DetailRow label="Birim: " value={panel.birimAdi} />
          </View>
          <FormFields lines={participantFields} form={participant} lists={lists} />
          {found.questions.map((question) => (
            <Question
              key={question.id}
              question={question}
              answer={answers.find(({ id }) => id === question.id)}
              onAnswer={(answer) => setAnswers((now) => answered(now, { id: question.id, ...answer }))}
            />
          ))}
          <Button type="secondary" text="Kaydet" onPress={onSubmit} style={styles.save} />
        </>
      )}
    </Container>
  );
}

/**
 * onAnswer leaves out the question's id, which the screen adds before it stores the answer.
 */
interface QuestionProps {
  question: SurveyQuestion;
  answer: SurveyAnswer | undefined;
  onAnswer: (answer: Omit<SurveyAnswer, 'id'>) => void;
}

/**
 * Shows a text field for an opinion and a pick sheet for other questions.
 */
function Question({ question, answer, onAnswer }: QuestionProps) {
  const { list, zorunlu } = question;
  // Words are stored under the question's first option, or 0 if it has none. Emptying the field
  // sends an empty text, on which answered drops the entry altogether.
  if (isOpinion(question)) {
    return (
      <>
        <Label text="Varsa Görüşleriniz" type="normalBold" containerStyle={styles.opinion} />
        <TextField
          multiline
          placeholder="Varsa Görüşleriniz"
          value={answer?.text}
          onChangeText={(text) => onAnswer({ answer: list[0]?.id ?? 0, text })}
        />
      </>
    );
  }
  return (
    <SelectBottomSheet
      labelText={zorunlu === 1 ? `${question.question} (Zorunlu)` : question.question}
      answerList={list.map(({ id, secenek = '' }) => ({ id, adi: secenek }))}
      chosenIds={[answer?.answer]}
      onChange={(id) => onAnswer({ answer: Number(id) })}
      Face={QuestionFace}
    />
  );
}

const styles = StyleSheet.create({
  panel: { marginVertical: 12 },
  opinion: { marginTop: 16 },
  save: { marginTop: 24 },
});
