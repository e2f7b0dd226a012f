import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Rect } from 'react-native-svg';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

/** A magnifier over empty lines: the search has found nothing. */
export function NoResultSearch() {
  return (
    <View style={styles.frame} accessible accessibilityRole="image" accessibilityLabel="Sonuç bulunamadı">
      <Svg width="100%" height="100%" viewBox="0 0 240 180">
        <Rect x={38} y={22} width={132} height={136} rx={14} fill={colors.LightBlue} />
        {[48, 74, 100, 126].map((y, index) => (
          <Rect
            key={y}
            x={56}
            y={y}
            width={index % 2 ? 66 : 92}
            height={9}
            rx={4.5}
            fill={colors.Solitude50}
          />
        ))}
        <Circle cx={150} cy={98} r={36} fill={colors.White} stroke={colors.Periwinkle} strokeWidth={7} />
        <Line
          x1={177}
          y1={125}
          x2={204}
          y2={152}
          stroke={colors.Periwinkle}
          strokeWidth={11}
          strokeLinecap="round"
        />
        <Line
          x1={138}
          y1={86}
          x2={162}
          y2={110}
          stroke={colors.Melrose}
          strokeWidth={6}
          strokeLinecap="round"
        />
        <Line
          x1={162}
          y1={86}
          x2={138}
          y2={110}
          stroke={colors.Melrose}
          strokeWidth={6}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: '100%', height: 220, marginTop: 16 } });
