/*
 * Keeps the colours and paths of each face in a table keyed by intensity, and draws a face from
 * its entry. The layers go from back to front: skin, stroked features, then the filled mouth and
 * tears where the entry has them. The table is also read from outside for its skin colour, so a
 * change of `skin` reaches further than the face.
 */
import { Circle, Path } from 'react-native-svg';
import { colors } from '@/core/theme/colors';

interface Expression {
  skin: string;
  lines: string;
  /**
   * Stroked without a fill, so open curves stay lines.
   */
  features: string;
  /** Drawn filled: an open mouth. */
  mouth?: string;
  tears?: string;
}

/**
 * Two eyes, each a stroke one unit long, which the round caps of the 3.5 wide line turn into dots.
 * They sit 9 units either side of the middle at x = 32. Paths appended to this must begin with an
 * absolute M, or they would start from the right eye.
 */
const dots = 'M23 27v1M41 27v1';

/** The six faces on a square of 64, from no pain to the worst. */
export const expressions: Readonly<Record<number, Expression>> = {
  1: {
    skin: colors.PastelBlue,
    lines: colors.GreenVogue,
    features: 'M18.5 28q4.5-6 9 0M36.5 28q4.5-6 9 0',
    mouth: 'M18 36c3 15 25 15 28 0z',
  },
  2: { skin: colors.LightSage, lines: colors.GreenLeaf, features: `${dots}M20 39q12 11 24 0` },
  3: { skin: colors.YellowTan, lines: colors.BronzeOlive, features: `${dots}M22 43h20` },
  4: { skin: colors.Apricot, lines: colors.Sepia, features: `${dots}M21 46q11-9 22 0` },
  5: {
    skin: colors.PastelOrange,
    lines: colors.BrownBramble,
    features: 'M23 29v1M41 29v1M16 24l9-4M48 24l-9-4M20 48q12-14 24 0',
  },
  6: {
    skin: colors.BasketBallOrange,
    lines: colors.Redwood,
    features: 'M17 23l9 4-9 4M47 23l-9 4 9 4',
    mouth: 'M20 51c1-17 23-17 24 0z',
    tears: 'M15 35c-4 6-4 9 0 9s4-3 0-9zM49 35c-4 6-4 9 0 9s4-3 0-9z',
  },
};

/** A face that isn't chosen is pale and grey. */
export function Face({ intensity, pale = false }: { intensity: number; pale?: boolean }) {
  // The index type accepts every number, but there are entries for 1 to 6 alone; 0 or 7 draws
  // nothing instead of failing on a missing entry.
  const expression = expressions[intensity];
  if (!expression) return null;
  const { features, mouth, tears } = expression;
  // Pale changes the colours and leaves the shapes, so a face that isn't chosen can still be told
  // from its neighbours.
  const lines = pale ? colors.Grey : expression.lines;
  return (
    <>
      <Circle cx={32} cy={32} r={28} fill={pale ? colors.LilyWhite : expression.skin} />
      <Path
        d={features}
        stroke={lines}
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
      {mouth ? <Path d={mouth} fill={lines} /> : null}
      {tears ? <Path d={tears} fill={pale ? colors.Gray72 : colors.RoyalBlue} /> : null}
    </>
  );
}
