import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

export interface MarkProps {
  checked: boolean;
  disabled?: boolean;
  size?: number;
}

/** The drawing of a check box; what it stands in takes the press and has the role. */
export function Tick({ checked, disabled, size = 20, color: own }: MarkProps & { color?: string }) {
  const color = disabled ? colors.Grey : (own ?? colors.RoyalBlue);
  return (
    <View
      style={[
        styles.box,
        { width: size, height: size },
        own !== undefined && !disabled && { borderColor: own },
        checked && { borderColor: color, backgroundColor: color },
      ]}
    >
      {checked && <View style={[styles.check, { width: size * 0.32, height: size * 0.58 }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  check: {
    marginTop: -2,
    borderColor: colors.White,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    transform: [{ rotate: '45deg' }],
  },
});
