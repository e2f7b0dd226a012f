/*
 * Draws a body twice, side by side, and points out named places on it. Each view consists of one
 * outline path, the same path mirrored about the middle, and the features of that view on top. The
 * marks of a view are drawn after its body, each as a dot with a level line to its name at the
 * outer edge of the picture.
 */
import Svg, { Circle, G, Line, Path, Text } from 'react-native-svg';
import { colors } from '@/core/theme/colors';
import type { PictureProps } from '../picture';
import { features, outlines } from './outlines';

/** A named place on the body, in the figure's own measures: `x` from its middle, `y` from its crown. */
export interface BodyMark {
  view: 'front' | 'back';
  /**
   * Negative towards the left of the picture, which is the body's right side from the front and
   * its left side from behind.
   */
  x: number;
  /**
   * Grows downwards; drawing adds 8, the distance of the figure from the top of the picture.
   */
  y: number;
  /**
   * Also the React key of the mark, so it has to be unique within its view.
   */
  text: string;
}

interface BodyDiagramProps extends PictureProps {
  figure: keyof typeof outlines;
  marks?: readonly BodyMark[];
}

/** Where each view's middle stands, where its marks' names begin, and whose left is at its left. */
const views = {
  front: { middle: 108, names: 2, anchor: 'start', title: 'Ön', left: 'Sağ', right: 'Sol' },
  back: { middle: 202, names: 308, anchor: 'end', title: 'Arka', left: 'Sol', right: 'Sağ' },
} as const;

/**
 * Spread before a text's own properties, so that those win, such as the size 10 of the view's
 * title.
 */
const lettering = { fontFamily: 'Poppins-Medium', fontSize: 8.5, stroke: 'none' };

/** A body from the front and from behind. */
export function BodyDiagram({
  figure,
  marks = [],
  width = '100%',
  height = '100%',
  style,
}: BodyDiagramProps) {
  return (
    <Svg viewBox="0 0 310 258" width={width} height={height} style={style}>
      {(['front', 'back'] as const).map((view) => {
        // A front mark at x -20, y 60 gets its dot at 108 - 20 = 88 and 60 + 8 = 68. Its line runs
        // to x 2 at the same height, and the name stands at 65.5, just above the line.
        const { middle, names, anchor, title, left, right } = views[view];
        return (
          <G key={view}>
            <G x={middle} y={8} stroke={colors.Periwinkle} strokeWidth={1.4} strokeLinejoin="round">
              <Path d={outlines[figure]} fill={colors.LightBlue} />
              <Path d={outlines[figure]} fill={colors.LightBlue} transform="scale(-1,1)" />
              <Path d={features[figure][view]} fill="none" strokeWidth={1} strokeLinecap="round" />
            </G>
            <Text {...lettering} x={middle} y={246} textAnchor="middle" fill={colors.Jaguar} fontSize={10}>
              {title}
            </Text>
            <Text {...lettering} x={middle - 34} y={246} textAnchor="middle" fill={colors.Grey}>
              {left}
            </Text>
            <Text {...lettering} x={middle + 34} y={246} textAnchor="middle" fill={colors.Grey}>
              {right}
            </Text>
            {marks
              .filter((mark) => mark.view === view)
              .map(({ x, y, text }) => (
                <G key={text}>
                  <Line
                    x1={middle + x}
                    y1={y + 8}
                    x2={names}
                    y2={y + 8}
                    stroke={colors.PinkRed}
                    strokeWidth={0.7}
                  />
                  <Circle cx={middle + x} cy={y + 8} r={3.2} fill={colors.PinkRed} />
                  <Text {...lettering} x={names} y={y + 5.5} textAnchor={anchor} fill={colors.Jaguar}>
                    {text}
                  </Text>
                </G>
              ))}
          </G>
        );
      })}
    </Svg>
  );
}
