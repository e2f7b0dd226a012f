import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

const { NeonBlue, Periwinkle, White } = defaultTheme.colors;

export function Logo({ height }: { height: number }) {
  return (
    <View style={[styles.row, { height }]} accessibilityRole="image" accessibilityLabel="ZUVIK">
      <Svg width={height * 0.7} height={height * 0.7} viewBox="0 0 56 56">
        <Rect width={56} height={56} rx={16} fill={NeonBlue} />
        <Path d="M8 30h9l5-13 9 24 6-16 3 5h8" stroke={Periwinkle} strokeWidth={3} fill="none" />
        <Path d="M8 30h9l5-13 9 24" stroke={White} strokeWidth={3} fill="none" strokeLinejoin="round" />
      </Svg>
      <Label text="ZUVIK" type="smallHeader" style={{ color: NeonBlue, letterSpacing: 2 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
});
