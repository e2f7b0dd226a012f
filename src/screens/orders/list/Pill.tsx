import { Pressable, StyleSheet } from 'react-native';
import { type IconComponent, Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface PillProps {
  text: string;
  icon?: IconComponent;
  disabled?: boolean;
  onPress: () => void;
}

/** One of the controls above the orders. */
export const Pill = ({ text, icon, disabled = false, onPress }: PillProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={text}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.pill, pressed && styles.pressed, disabled && styles.disabled]}
  >
    <Label text={text} type="LabelLabel2" rightIcon={icon} iconProps={{ fill: colors.Black }} />
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    flex: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 22,
    borderWidth: 0.2,
    borderColor: colors.NeonBlue,
    backgroundColor: colors.LightBlue,
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
});
