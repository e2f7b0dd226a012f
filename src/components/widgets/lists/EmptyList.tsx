import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { t } from '@/core/texts';
import { defaultTheme, useIsLow } from '@/core/theme';
import { type IconComponent, type IconProps, Label } from '../basics/Label';

const { colors } = defaultTheme;

/** Fits the narrowest phone. */
const WIDEST = 260;

interface EmptyListProps {
  /** A text key or a finished text; "" leaves the picture alone. */
  text?: string;
  /** null leaves the text alone. */
  picture?: IconComponent | null;
  /** Of the picture, where the window has room for it. */
  height?: number;
}

/** Stands where a list has nothing to show. */
export function EmptyList({
  text = 'Kayıt bulunamadı.',
  picture: Picture = EmptySheets,
  height: wanted = 120,
}: EmptyListProps) {
  const height = useIsLow() ? 48 : wanted;
  return (
    <View style={styles.box}>
      {Picture && <Picture width={Math.min((height * 4) / 3, WIDEST)} height={height} />}
      {text ? <Label text={t(text)} type="normalMedium" style={styles.text} /> : null}
    </View>
  );
}

/** Two blank sheets and a glass that finds nothing. */
function EmptySheets({ width, height }: IconProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 160 120" fill="none" aria-hidden>
      <Circle cx="80" cy="60" r="56" fill={colors.LightBlue} />
      <Rect
        x="58"
        y="18"
        width="58"
        height="74"
        rx="6"
        fill={colors.White}
        stroke={colors.Melrose}
        strokeWidth="2"
      />
      <Rect
        x="46"
        y="28"
        width="58"
        height="74"
        rx="6"
        fill={colors.White}
        stroke={colors.Periwinkle}
        strokeWidth="2"
      />
      <Path
        d="M56 44h38M56 56h38M56 68h22"
        stroke={colors.Solitude30}
        strokeWidth="5"
        strokeLinecap="round"
      />
      <Circle cx="100" cy="82" r="15" fill={colors.AliceBlue} stroke={colors.NeonBlue} strokeWidth="4" />
      <Path d="M111 93l13 13" stroke={colors.NeonBlue} strokeWidth="6" strokeLinecap="round" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 8, paddingVertical: 20, paddingHorizontal: 24 },
  text: { textAlign: 'center', color: colors.DimGray },
});
