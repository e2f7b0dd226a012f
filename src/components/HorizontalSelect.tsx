/*
 * Draws chips in a horizontal scroller and, if `selectable`, remembers which one is chosen. The
 * choice lives here: the parent can neither preset nor clear it through props, and hears of
 * presses through `onPressItem`. With neither prop, the chips get no press handler.
 */
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';

const { colors } = defaultTheme;

/**
 * The key is compared with ===, so an object used as key must stay the same object between
 * renders. Chips with equal keys light up together.
 */
interface Chip<Key> {
  label?: string;
  key: Key;
}

export interface HorizontalSelectProps<Key> {
  data: readonly Chip<Key>[];
  selectable?: boolean;
  onPressItem?: (chip: Chip<Key>) => void;
  containerStyle?: StyleProp<ViewStyle>;
  itemContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A row of chips that scrolls sideways. */
export function HorizontalSelect<Key>({
  data,
  selectable = false,
  onPressItem,
  containerStyle,
  itemContainerStyle,
  textStyle,
}: HorizontalSelectProps<Key>) {
  // The empty string stands for no choice, so no chip may have it as its key.
  const [chosen, setChosen] = useState<Key | ''>('');
  // Pressing the chosen chip again clears it: A, B, B leaves A, then B, then nothing chosen. The
  // callback fires on all three presses with the pressed chip, so it can't tell choosing from
  // clearing. It gets a new object with just the label and key.
  const press = ({ label, key }: Chip<Key>) => {
    if (selectable) setChosen(chosen === key ? '' : key);
    onPressItem?.({ label, key });
  };
  return (
    <View style={[styles.box, containerStyle]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {data.map((chip, index) => {
          // The caller's styles come after the chosen look, so a background or text colour set
          // there hides the difference.
          const isChosen = chip.key === chosen;
          return (
            <Label
              key={index}
              text={chip.label}
              numberOfLines={2}
              onPress={selectable || onPressItem ? () => press(chip) : undefined}
              containerStyle={[styles.chip, isChosen && styles.chosen, itemContainerStyle]}
              style={[styles.text, isChosen && { color: colors.White }, textStyle]}
            />
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 6 },
  row: { gap: 12 },
  chip: {
    height: 40,
    paddingVertical: 3,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: colors.LightBlue,
  },
  chosen: { backgroundColor: colors.NeonBlue },
  text: { fontSize: 14, fontWeight: 'normal' },
});
