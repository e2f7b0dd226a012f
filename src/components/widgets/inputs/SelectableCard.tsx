/*
 * Draws a pressable card whose look and spoken state both follow `selected`. The card keeps no
 * state of its own: a press reports the opposite of what it was given, and the mark, border and
 * colours change once the caller passes that back.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from '../basics/Label';
import { Radio } from '../basics/Radio';
import { Tick } from '../basics/Tick';

const { colors } = defaultTheme;

export interface SelectableCardProps {
  text?: string;
  selected?: boolean;
  /** `selected` is the new state. */
  onPress?: (pressed: { selected: boolean }) => void;
  type?: 'square' | 'row';
  disabled?: boolean;
  hasCheckbox?: boolean;
  hasRadio?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** An option to press, with or without a mark. */
export function SelectableCard({
  text,
  selected = false,
  onPress,
  type = 'square',
  disabled = false,
  hasCheckbox = false,
  hasRadio = false,
  containerStyle,
  labelStyle,
}: SelectableCardProps) {
  // A mark turns the card into a row, with the text at one end and the mark at the other; without
  // one the text is centred.
  const hasMark = hasCheckbox || hasRadio;
  // The role is 'checkbox' unless `hasRadio` is set, even when no mark is drawn. `containerStyle`
  // comes last and so overrides the selected look.
  return (
    <Pressable
      accessibilityRole={hasRadio ? 'radio' : 'checkbox'}
      accessibilityLabel={text}
      aria-checked={selected}
      disabled={disabled}
      onPress={() => onPress?.({ selected: !selected })}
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
  );
}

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
