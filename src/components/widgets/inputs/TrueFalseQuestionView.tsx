/*
 * Draws a question card with two answer buttons, of which at most one is highlighted. It keeps no
 * state: the highlight comes from `isAnswerTrue` and `noneAnswer`, and a press only calls the
 * matching callback, so the caller must pass the new answer back.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { defaultTheme } from '@/core/theme';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { staysChosen } from '../basics/staysChosen';

interface TrueFalseQuestionViewProps {
  question?: string;
  /** What is really asked. */
  explanation?: string;
  /**
   * Counts only while `noneAnswer` is false. Left out, it means that the second answer is chosen.
   */
  isAnswerTrue?: boolean;
  /** Nothing is answered yet. */
  noneAnswer?: boolean;
  onSelectTrue?: () => void;
  onSelectFalse?: () => void;
  disabled?: boolean;
  yesButtonText?: string;
  noButtonText?: string;
}

/** A question of a checklist with its two answers. */
export function TrueFalseQuestionView({
  question,
  explanation,
  isAnswerTrue = false,
  noneAnswer = false,
  onSelectTrue,
  onSelectFalse,
  disabled,
  yesButtonText = 'Evet',
  noButtonText = 'Hayır',
}: TrueFalseQuestionViewProps) {
  // Builds either button. The spoken label joins question and answer, as in 'Question: Evet',
  // since the same two captions come back on every card. `numberOfLines: 0` lifts the limit on
  // lines, so a long caption wraps.
  const answer = (text: string, isAnswer: boolean, onPress?: () => void) => {
    // The second button gets `!isAnswerTrue`, which is also true before any answer; without the
    // check of `noneAnswer` an open question would look answered with no.
    const isChosen = isAnswer && !noneAnswer;
    return (
      <Button
        type={isChosen ? 'primary' : 'secondary'}
        text={text}
        rounded={false}
        textType="normalMedium"
        textStyle={styles.buttonText}
        labelAdditionalProps={{ numberOfLines: 0 }}
        style={styles.button}
        onPress={onPress}
        buttonAdditionalProps={{
          disabled,
          accessibilityLabel: `${question ?? ''}: ${text}`,
          ...staysChosen(isChosen),
        }}
      />
    );
  };
  // The pattern comes first, so that the texts lie over it. Its dots form a slanted corner: a row
  // keeps the columns where x is greater than y, which gives 7 dots at y = 5 and 3 at y = 45.
  return (
    <View style={styles.card}>
      <Svg width={80} height={50} style={styles.dots} aria-hidden>
        <Path d={dots} stroke={defaultTheme.colors.Solitude50} strokeWidth={3} strokeLinecap="round" />
      </Svg>
      <Label
        text={question}
        type="normalMedium"
        style={styles.question}
        containerStyle={styles.questionRow}
      />
      {explanation && <Label text={explanation} type="small" containerStyle={styles.questionRow} />}
      <View style={styles.answers}>
        {answer(yesButtonText, isAnswerTrue, onSelectTrue)}
        {answer(noButtonText, !isAnswerTrue, onSelectFalse)}
      </View>
    </View>
  );
}

/** Lines of no length, whose round ends are dots. */
const dots = [5, 15, 25, 35, 45]
  .flatMap((y) => [5, 15, 25, 35, 45, 55, 65, 75].filter((x) => x > y).map((x) => `M${x} ${y}h0.01`))
  .join('');

/**
 * `overflow: 'hidden'` cuts the pattern, which sits in the top right corner, to the card's rounded
 * edge. `flex: 1` gives both buttons the same width, whatever their captions.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    paddingVertical: 10,
    marginVertical: 5,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: '#E2EBFF',
    overflow: 'hidden',
  },
  dots: { position: 'absolute', top: 0, right: 0 },
  questionRow: { paddingLeft: 10, paddingRight: 10, paddingBottom: 12 },
  question: { fontSize: 14 },
  answers: { flexDirection: 'row', justifyContent: 'space-evenly', paddingHorizontal: 10, gap: 10 },
  button: { flex: 1, paddingVertical: 6 },
  buttonText: { fontSize: 12, textAlign: 'center' },
});
