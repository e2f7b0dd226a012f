import { View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import type { MarkProps } from './Tick';

const { colors } = defaultTheme;

/** The drawing of a radio button; what it stands in takes the press and has the role. */
export function Radio({ checked, disabled, size = 20 }: MarkProps) {
  const color = disabled ? colors.Grey : colors.RoyalBlue;
  const circle = (across: number) => ({ width: across, height: across, borderRadius: across / 2 });
  return (
    <View
      style={{
        ...circle(size),
        flexShrink: 0,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1.5,
        borderColor: checked ? color : colors.Silver,
        backgroundColor: checked ? color : colors.White,
      }}
    >
      {checked && <View style={[circle(size * 0.4), { backgroundColor: colors.White }]} />}
    </View>
  );
}
