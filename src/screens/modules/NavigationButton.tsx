/*
 * Draws one wide row that leads somewhere: a caption, an arrow after it, and a background that the
 * caller may choose.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface NavigationButtonProps {
  /**
   * Shown in the row and also given to screen readers as its label.
   */
  title: string;
  onPress: () => void;
  /**
   * Left out or undefined, it falls back to the pale blue default.
   */
  background?: string;
}

/** One way out of a menu. */
export function NavigationButton({ title, onPress, background = '#edf3ff' }: NavigationButtonProps) {
  return (
    <Pressable
      style={({ pressed }) => [styles.row, { backgroundColor: background }, pressed && styles.pressed]}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={title}
    >
      <Label text={title} type="normalMedium" containerStyle={styles.title} />
      <Icons.IndicatorRight width={14} height={14} fill={colors.NeonBlue} />
    </Pressable>
  );
}

/**
 * The title takes all the free width and so pushes the arrow to the far edge; minHeight lets a
 * long caption make its row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    width: '90%',
    minHeight: 56,
    marginTop: 10,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 0.5,
    borderRadius: 15,
    borderColor: colors.NeonBlue,
  },
  pressed: { opacity: 0.7 },
  title: { flex: 1 },
});
