/*
 * Puts the shared `Face` on SVG canvases, bare or as a tile with a border and a translated word,
 * and adds a decorative ground for a strip. Coordinates are in the units of each viewBox, so width
 * and height scale a picture without moving its parts against each other. The tile looks up the
 * same `expressions` entry as the face inside it, which keeps border and skin alike when it is
 * chosen.
 */
import Svg, { Circle, G, Rect, Text } from 'react-native-svg';
import { t } from '@/core/texts';
import { colors } from '@/core/theme/colors';
import type { PictureProps } from '../picture';
import { expressions, Face } from './expressions';

interface PainPictureProps extends PictureProps {
  intensity: number;
}

/**
 * An intensity without an expression leaves an empty canvas of the same size, since `Face` then
 * draws nothing.
 */
export function PainFace({ intensity, width = 48, height = 48, style }: PainPictureProps) {
  return (
    <Svg viewBox="0 0 64 64" width={width} height={height} style={style}>
      <Face intensity={intensity} />
    </Svg>
  );
}

/** A face with its word, as a choice. */
export function PainTile({
  intensity,
  word,
  chosen,
  width = 97,
  height = 103,
  style,
}: PainPictureProps & { word: string; chosen: boolean }) {
  // The border is inset by half its chosen width: 1.5 + 94 + 1.5 fills the 97 units across, so the
  // thick stroke isn't clipped. The face, 64 units wide, is centred by the shift of (97 - 64) / 2
  // = 16.5.
  return (
    <Svg viewBox="0 0 97 103" width={width} height={height} style={style}>
      <Rect
        x={1.5}
        y={1.5}
        width={94}
        height={100}
        rx={14}
        fill={colors.White}
        stroke={chosen ? expressions[intensity]?.skin : colors.LightGray}
        strokeWidth={chosen ? 3 : 1}
      />
      <G x={16.5} y={8}>
        <Face intensity={intensity} pale={!chosen} />
      </G>
      <Text
        x={48.5}
        y={90}
        textAnchor="middle"
        fontFamily={chosen ? 'Poppins-SemiBold' : 'Poppins'}
        fontSize={12}
        fill={chosen ? colors.Jaguar : colors.Grey}
      >
        {t(word)}
      </Text>
    </Svg>
  );
}

/** Light circles that lie over the ground colour of the information strip. */
export function PainStripGround({ width = '100%', height = '100%', style }: PictureProps) {
  // "slice" fills the strip and crops what sticks out, and "xMax" keeps the right edge, where the
  // circles are. At 600 by 80 the scale is 2, so the drawing becomes 160 high and loses 40 at the
  // top and at the bottom.
  return (
    <Svg
      viewBox="0 0 300 80"
      preserveAspectRatio="xMaxYMid slice"
      width={width}
      height={height}
      style={style}
      fill={colors.White}
    >
      <Circle cx={285} cy={70} r={62} opacity={0.3} />
      <Circle cx={225} cy={-8} r={44} opacity={0.25} />
    </Svg>
  );
}
