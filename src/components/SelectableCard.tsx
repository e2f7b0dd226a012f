/*
 * Draws a pressable option whose state belongs to the caller: a press hands back the id with the
 * opposite of `selected`, and the card looks different once the caller passes the new value in.
 * The marks on the card merely mirror that state and take no presses of their own. While the card
 * is selected, a text field for a description can follow below it.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';
import { Radio } from './Radio';
import { TextField } from './TextField';
import { Tick } from './Tick';

const { colors } = defaultTheme;

export interface SelectableCardProps<Id> {
  text?: string;
  selected?: boolean;
  /** `selected` is the new state. */
  onPress?: (pressed: { id: Id; selected: boolean }) => void;
  /**
   * Handed back untouched in `onPress`; where it is left out, the caller gets `undefined` there
   * despite the type.
   */
  id?: Id;
  /**
   * Sets just the least height, 85 for a square and 60 for a row; the direction of the contents
   * depends on the marks.
   */
  type?: 'square' | 'row';
  disabled?: boolean;
  hasCheckbox?: boolean;
  /**
   * Also makes assistive technology announce a radio button; otherwise the card is announced as a
   * check box, even without a mark.
   */
  hasRadio?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /** Asks for a description below the card while it is chosen. */
  aciklama?: unknown;
  /**
   * The text isn't kept here, so whoever needs it must store it from this call.
   */
  onChangeTexts?: (text: string) => void;
}

/** An option to press, with or without a mark. */
export function SelectableCard<Id = unknown>({
  text,
  selected = false,
  onPress,
  id,
  type = 'square',
  disabled = false,
  hasCheckbox = false,
  hasRadio = false,
  containerStyle,
  labelStyle,
  aciklama,
  onChangeTexts,
}: SelectableCardProps<Id>) {
  const hasMark = hasCheckbox || hasRadio;
  return (
    <>
      <Pressable
        accessibilityRole={hasRadio ? 'radio' : 'checkbox'}
        accessibilityLabel={text}
        aria-checked={selected}
        disabled={disabled}
        onPress={() => onPress?.({ id: id as Id, selected: !selected })}
        style={[
          styles.card,
          { minHeight: type === 'square' ? 85 : 60 },
          hasMark && styles.withMark,
          selected && styles.selected,
          containerStyle,
        ]}
      >
        <Label
          text={text}
          type="small"
          containerStyle={styles.text}
          style={[selected && { color: colors.RoyalBlue }, labelStyle]}
        />
        {hasCheckbox && <Tick checked={selected} disabled={disabled} />}
        {hasRadio && <Radio checked={selected} disabled={disabled} />}
      </Pressable>
      {aciklama && selected ? (
        <TextField multiline placeholder={t('Description')} onChangeText={onChangeTexts} />
      ) : null}
    </>
  );
}

/**
 * Later entries win in the card's style list: `selected` must follow `card` to replace its border
 * and background, and the caller's style comes last.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    marginVertical: 6,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  withMark: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  selected: { borderColor: colors.NeonBlue, backgroundColor: colors.Solitude50 },
  text: { maxWidth: '85%', flexShrink: 1 },
});
