import { Pressable, StyleSheet } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface FilterButtonProps {
  /** "Filtre" unless told otherwise. */
  text?: string;
  /** How many entries of the filter are set. */
  count?: number;
  /** Whether anything is; the count says so unless told otherwise. */
  set?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Opens the filter of a list, alone or beside its sort control. */
export function FilterButton({
  text = t('Filter'),
  count = 0,
  set = count > 0,
  disabled = false,
  onPress,
}: FilterButtonProps) {
  const tint = set ? colors.White : colors.Black;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, set ? styles.applied : styles.empty, disabled && styles.disabled]}
    >
      <Label
        text={count > 0 ? `${text} (${count})` : text}
        type="LabelLabel2"
        rightIcon={Icons.Filter}
        iconProps={{ fill: tint }}
        style={{ color: tint }}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 44,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
  },
  disabled: { opacity: 0.4 },
  applied: { backgroundColor: colors.NeonBlue },
  empty: { borderWidth: 0.2, borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
});
