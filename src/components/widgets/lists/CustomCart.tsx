/*
 * Draws a card whose foot holds up to two bars, both made by `Bar` so that they share their look
 * and press feedback. The see-all bar follows a flag that is on by default, the add bar follows
 * its handler. What goes between title and bars is up to the caller.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label, type LabelProps } from '../basics/Label';

const { colors } = defaultTheme;

interface CustomCartProps {
  headerText: string;
  content: ReactNode;
  showSeeAll?: boolean;
  onPress?: () => void;
  /**
   * Handler and switch in one: undefined draws no bar.
   */
  addButtonOnPress?: () => void;
}

/** The card frame: title band, content, and full-width bars at its foot. Texts are text keys or finished texts. */
export function CustomCart({
  headerText,
  content,
  showSeeAll = true,
  onPress,
  addButtonOnPress,
}: CustomCartProps) {
  // The group's label and the visible title go through the same `t`, so a screen reader announces
  // what is written on the band.
  return (
    <View style={styles.card} role="group" aria-label={t(headerText)}>
      <Label text={t(headerText)} type="mediumBold" containerStyle={styles.header} />
      <View style={styles.content}>{content}</View>
      {showSeeAll && <Bar text="SeeAll" rightIcon={Icons.IndicatorRight} onPress={onPress} />}
      {addButtonOnPress && <Bar text="Add" leftIcon={Icons.PlusActive} onPress={addButtonOnPress} />}
    </View>
  );
}

/**
 * `onPress` is taken out before the rest is spread, so that it goes to the `Pressable` and the
 * whole width of the bar reacts. `icons` then holds just the icon props, and the `Label` inside
 * gets no press handler.
 */
function Bar({ text, onPress, ...icons }: Pick<LabelProps, 'text' | 'leftIcon' | 'rightIcon' | 'onPress'>) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
    >
      <Label
        text={t(String(text))}
        type="mediumExtraBold"
        style={styles.barText}
        iconSize={18}
        iconProps={{ fill: colors.White }}
        {...icons}
      />
    </Pressable>
  );
}

/**
 * `overflow: 'hidden'` on the card cuts the square corners of the title band and the bars to its
 * radius of 14.
 */
const styles = StyleSheet.create({
  card: {
    marginVertical: 10,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  header: { minHeight: 40, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.LightBlue },
  content: { minHeight: 100, padding: 10 },
  bar: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderColor: colors.White50,
    backgroundColor: colors.NeonBlue,
  },
  pressed: { opacity: 0.8 },
  barText: { color: colors.White },
});
