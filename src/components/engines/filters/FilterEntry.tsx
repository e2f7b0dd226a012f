import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { staysChosen } from '@/components/widgets/basics/staysChosen';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface FilterEntryProps {
  caption: string;
  /** What the list is narrowed to. */
  value?: string;
  /** Whether it is; a value says so unless told otherwise. */
  set?: boolean;
  /** Stands before the text. */
  mark?: ReactNode;
  disabled?: boolean;
  onPress: () => void;
}

/** One line of a filter sheet: "Doktor", or "Doktor: Ayşe Kaya" once it is set. */
export function FilterEntry({
  caption,
  value,
  set = Boolean(value),
  mark,
  disabled = false,
  onPress,
}: FilterEntryProps) {
  const text = value ? `${caption}: ${value}` : caption;
  return (
    <Pressable
      style={({ pressed }) => [
        styles.entry,
        set && styles.set,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
      onPress={onPress}
      disabled={disabled}
      accessibilityRole="button"
      accessibilityLabel={text}
      {...staysChosen(set)}
    >
      {mark}
      <Label
        text={text}
        type="mediumBold"
        style={{ color: set ? colors.NeonBlue : colors.Jaguar }}
        containerStyle={styles.text}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 50,
    marginBottom: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  set: { borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
  text: { flexShrink: 1 },
});
