/*
 * A pressable label that shows whether a list is filtered. The same test, `count > 0`, decides the
 * text, the tint and the ground, so the three change together: 2 adds "(2)" in white on a filled
 * ground, while 0 looks just like no count.
 */
import { StyleSheet } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../Label';

const { colors } = defaultTheme;

interface FilterButtonProps {
  /** How many entries of the filter are set. */
  count?: number;
  onPress: () => void;
}

/** Opens the filter of a list, alone or beside its sort control. */
export function FilterButton({ count = 0, onPress }: FilterButtonProps) {
  // Shared by icon and text; it has to stand out from the ground picked below, white on `applied`
  // and black on `empty`.
  const tint = count > 0 ? colors.White : colors.Black;
  return (
    <Label
      text={count > 0 ? `${t('Filter')} (${count})` : t('Filter')}
      type="LabelLabel2"
      rightIcon={Icons.Filter}
      iconProps={{ fill: tint }}
      style={{ color: tint }}
      containerStyle={[styles.button, count > 0 ? styles.applied : styles.empty]}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, height: 44, paddingHorizontal: 12, justifyContent: 'center', borderRadius: 22 },
  applied: { backgroundColor: colors.NeonBlue },
  empty: { borderWidth: 0.2, borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
});
