/*
 * Draws a row of cards of which one can be chosen, built from ChoiceCards around several
 * ChoiceCard elements. The cards hold no state: the parent passes chosen and changes it in
 * onPress, so keeping a single card chosen is up to the parent.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Radio } from '@/components/widgets/basics/Radio';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface ChoiceCardProps {
  text: string;
  chosen: boolean;
  onPress: () => void;
  disabled?: boolean;
  /** The drawing above the text. */
  children: ReactNode;
}

/** One of a few choices that stand side by side, each with a drawing. */
export function ChoiceCard({ text, chosen, onPress, disabled = false, children }: ChoiceCardProps) {
  // The card as a whole is the radio button for screen readers, named by its text, and a press
  // anywhere on it counts.
  return (
    <Pressable
      style={[styles.card, chosen && styles.chosen]}
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="radio"
      accessibilityLabel={text}
      aria-checked={chosen}
    >
      <View style={styles.radio}>
        <Radio checked={chosen} size={16} />
      </View>
      {children}
      <Label
        text={text}
        type="smallMedium"
        style={[styles.text, { color: chosen ? colors.Black : colors.DimGray }]}
      />
    </Pressable>
  );
}

export const ChoiceCards = ({ children }: { children: ReactNode }) => (
  <View style={styles.cards} accessibilityRole="radiogroup">
    {children}
  </View>
);

/**
 * A chosen card's border grows from 1 to 2 while its padding shrinks from 8 to 7. Both add up to
 * 9, so the content doesn't shift when the choice changes.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: 8, marginVertical: 8 },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    minHeight: 110,
    padding: 8,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  chosen: { borderWidth: 2, padding: 7, borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
  radio: { alignSelf: 'flex-end' },
  text: { textAlign: 'center' },
});
