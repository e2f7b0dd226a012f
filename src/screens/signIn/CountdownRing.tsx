import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

const SIZE = 100;
const STROKE = 8;
const RADIUS = (SIZE - STROKE) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

/** From the full time down to none. */
const shades = [
  [0x00, 0x47, 0x77],
  [0x1b, 0xad, 0xe4],
  [0xfe, 0x00, 0x00],
  [0xa3, 0x00, 0x00],
] as const;

/** Dark blue until three quarters are left, then light blue at a half, red at a quarter, dark red at the end. */
function shadeAt(left: number): string {
  const place = Math.max(0, Math.min(3, (0.75 - left) * 4));
  const from = shades[Math.floor(place)] ?? shades[3];
  const to = shades[Math.ceil(place)] ?? shades[3];
  const mixed = from.map((part, index) => Math.round(part + ((to[index] ?? 0) - part) * (place % 1)));
  return `rgb(${mixed.join(', ')})`;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

export function CountdownRing({ seconds, total }: { seconds: number; total: number }) {
  const left = seconds / total;
  const color = shadeAt(left);
  return (
    <View style={styles.ring} accessibilityRole="timer">
      <Svg width={SIZE} height={SIZE} style={styles.turned}>
        <Circle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={RADIUS}
          stroke={defaultTheme.colors.LilyWhite}
          strokeWidth={STROKE}
          fill="none"
        />
        <Circle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={RADIUS}
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          strokeDasharray={[LENGTH * left, LENGTH]}
          fill="none"
        />
      </Svg>
      <View style={styles.time}>
        <Label
          text={`${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`}
          type="descriptionMedium"
          style={{ color }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignSelf: 'center', marginVertical: 8 },
  turned: { transform: [{ rotate: '-90deg' }] },
  time: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
