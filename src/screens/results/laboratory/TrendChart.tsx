/*
 * Draws numbered points as bars or a line beside a fixed value axis. axisSteps picks the scale,
 * and from it come the functions that turn an index into x and a value into y. The scroll strip
 * reports its width and position, these two states decide which pieces exist, and each piece is a
 * separate drawing placed at its own offset. Pieces share one coordinate system, so a line that
 * crosses a border continues in the next.
 */
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import Svg, { Circle, Line, Polyline, Rect, Text } from 'react-native-svg';
import { keepsDrag } from '@/components/widgets/layout/useSwipe';
import { numberText } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface TrendPoint {
  /** Below the axis, usually the day. */
  label: string;
  /** The value as it was written; a text that is no number stands alone. */
  text: string;
  /**
   * Undefined means no bar, no dot and a break in the line, while 0 is a real value.
   */
  value: number | undefined;
}

interface TrendChartProps {
  /** From left to right. */
  points: readonly TrendPoint[];
  form: 'bar' | 'line';
}

const HEIGHT = 300;
const POINT_WIDTH = 80;
const AXIS_WIDTH = 44;
/**
 * Space above the highest step for a value's text, which stands 10 above its point.
 */
const TOP = 28;
/**
 * Space under the lowest step for the day labels, which are written 8 above the bottom edge.
 */
const BOTTOM = 32;
const AXIS_TEXT = '#86868d';
/** Android paints a drawing into one picture of its whole size, and ends the application when that is too large. */
const PIECE_WIDTH = 8 * POINT_WIDTH;

/** Even steps of 1, 2 or 5 that take in zero and every value. */
export function axisSteps(values: readonly number[]): number[] {
  // Starting from 0 keeps zero on the axis, where the bars begin, and also gives an empty list a
  // finite result.
  const lowest = Math.min(0, ...values);
  const highest = Math.max(0, ...values);
  // Aims at about five steps. When all values are zero the span counts as 1, since the logarithm
  // of 0 would be minus infinity.
  const rough = (highest - lowest || 1) / 5;
  const unit = 10 ** Math.floor(Math.log10(rough));
  // For a highest value of 7, rough is 1.4 and unit 1, so the step is 2 and the axis reads 0, 2,
  // 4, 6, 8. For 47, rough is 9.4, none of 1, 2 or 5 is enough, and the step becomes 10.
  const step = unit * ([1, 2, 5].find((size) => size * unit >= rough) ?? 10);
  const from = Math.floor(lowest / step);
  // At least one step above the first, so the axis has two different ends and y below never
  // divides by zero.
  const to = Math.max(from + 1, Math.ceil(highest / step));
  // Rounding removes floating-point remains: 3 * 0.1 would otherwise be written
  // 0.30000000000000004.
  return Array.from({ length: to - from + 1 }, (_, index) => Number(((from + index) * step).toPrecision(12)));
}

/**
 * Values over time. Where there are more than fit, they scroll sideways beside the axis, from the newest end. Only the
 * pieces near the screen are drawn.
 */
export function TrendChart({ points, form }: TrendChartProps) {
  const strip = useRef<ScrollView>(null);
  // Zero until the strip has been laid out; until then the points alone set the width.
  const [room, setRoom] = useState(0);
  /** The piece at the left edge; the strip opens at its end. */
  const [leftmost, setLeftmost] = useState(Number.POSITIVE_INFINITY);
  // An empty array in flatMap drops the points without a number but keeps a 0.
  const steps = axisSteps(points.flatMap(({ value }) => value ?? []));
  const [lowest = 0, highest = 1] = [steps[0], steps.at(-1)];

  // Few points spread over the whole room: three in a room of 320 get columns of about 107. Ten
  // need 800, so they keep 80 each and scroll.
  const width = Math.max(room, points.length * POINT_WIDTH);
  const column = width / points.length;
  const x = (index: number) => (index + 0.5) * column;
  // The highest step lands at 28 and the lowest at 268. On an axis from 0 to 8, a value of 7 lies
  // at 28 + 1/8 * 240 = 58.
  const y = (value: number) => TOP + ((highest - value) / (highest - lowest)) * (HEIGHT - TOP - BOTTOM);
  const zero = y(0);

  // The cap turns the infinite start value into the last position and still holds if the points
  // become fewer. The state counts pieces, not pixels, so scrolling within one piece leaves it
  // unchanged.
  const left = Math.min(leftmost, Math.floor((width - room) / PIECE_WIDTH));
  const pieces: number[] = [];
  // Takes one piece before the left edge and at least two after it, so a short scroll meets
  // finished drawings. Twenty points in a room of 320 are 1600 wide: left is 2, pieces 1 to 4 are
  // tried, and those starting at 640 and 1280 remain.
  for (let piece = Math.max(0, left - 1); piece <= left + room / PIECE_WIDTH + 2; piece++)
    if (piece * PIECE_WIDTH < width) pieces.push(piece * PIECE_WIDTH);

  // The viewBox begins at start, so x() can be used as it is in every piece without subtracting an
  // offset.
  const drawPiece = (start: number) => {
    const size = Math.min(PIECE_WIDTH, width - start);
    // A line or a long text reaches over from the columns beside.
    const first = Math.max(0, Math.floor(start / column) - 1);
    // For the piece from 640 to 1280 with columns of 80 this takes points 7 to 17, although only 8
    // to 15 are centred in it.
    const inside = points.slice(first, Math.floor((start + size) / column) + 2);
    return (
      <Svg
        key={start}
        width={size}
        height={HEIGHT}
        viewBox={`${start} 0 ${size} ${HEIGHT}`}
        style={[styles.piece, { left: start }]}
      >
        <Line x1={start} x2={start + size} y1={zero} y2={zero} stroke={colors.Silver} />
        {form === 'line' &&
          linesThrough(inside).map((line) => (
            <Polyline
              key={line[0]}
              points={line
                .map((index) => `${x(first + index)},${y(inside[index]?.value as number)}`)
                .join(' ')}
              fill="none"
              stroke={colors.RoyalBlue}
              strokeWidth={2}
            />
          ))}
        {inside.map(({ value, text, label }, place) => {
          // Back to the position in the full list, which x() and the keys need.
          const index = first + place;
          // A text without a number stands just above the zero line. A bar for 0 still gets a
          // height of 1, so it can be seen.
          const top = value === undefined ? zero : y(value);
          return [
            value !== undefined && form === 'bar' && (
              <Rect
                key={`bar ${index}`}
                x={x(index) - 16}
                y={Math.min(top, zero)}
                width={32}
                height={Math.max(1, Math.abs(zero - top))}
                rx={3}
                fill={colors.RoyalBlue}
              />
            ),
            value !== undefined && form === 'line' && (
              <Circle key={`dot ${index}`} cx={x(index)} cy={top} r={5} fill={colors.RoyalBlue} />
            ),
            <Text
              key={`value ${index}`}
              x={x(index)}
              y={Math.min(top, zero) - 10}
              textAnchor="middle"
              {...styles.value}
            >
              {text}
            </Text>,
            <Text key={`label ${index}`} x={x(index)} y={HEIGHT - 8} textAnchor="middle" {...styles.axis}>
              {label}
            </Text>,
          ];
        })}
      </Svg>
    );
  };

  // The strip jumps to its newest end when the content's size changes, as on first layout or with
  // more points. Switching between bar and line keeps the width and so the position. For a screen
  // reader the whole strip is one image, whose label reads out every point, including those not
  // drawn.
  return (
    <View style={styles.chart}>
      <Svg width={AXIS_WIDTH} height={HEIGHT} style={styles.scale} aria-hidden>
        {steps.map((step) => (
          <Text key={step} x={AXIS_WIDTH - 8} y={y(step) + 4} textAnchor="end" {...styles.axis}>
            {numberText(step)}
          </Text>
        ))}
      </Svg>
      <ScrollView
        ref={strip}
        horizontal
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setLeftmost(Math.floor(nativeEvent.contentOffset.x / PIECE_WIDTH))}
        onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
      >
        <View
          accessible
          accessibilityRole="image"
          accessibilityLabel={points.map(({ label, text }) => `${label}: ${text}`).join(', ')}
          {...keepsDrag}
          style={{ width, height: HEIGHT }}
        >
          {pieces.map(drawPiece)}
        </View>
      </ScrollView>
    </View>
  );
}

/** Runs of neighbouring points that have a number. */
function linesThrough(points: readonly TrendPoint[]): number[][] {
  // The indexes count within the given slice, which is why drawPiece adds its first index to them.
  const lines: number[][] = [[]];
  points.forEach(({ value }, index) => {
    // Values 5, 6, none, 7 give the runs [0, 1] and [3], so no line bridges the gap.
    if (value === undefined) lines.push([]);
    else lines.at(-1)?.push(index);
  });
  // A single point makes no line; its dot is drawn separately.
  return lines.filter((line) => line.length > 1);
}

/**
 * A plain object, because axis and value are spread as props onto the SVG texts, while the other
 * entries serve as styles.
 */
const styles = {
  chart: { flexDirection: 'row' },
  scale: { flexShrink: 0 },
  piece: { position: 'absolute' },
  axis: { fontFamily: 'Poppins', fontSize: 11, fill: AXIS_TEXT },
  value: { fontFamily: 'Poppins-SemiBold', fontSize: 13, fill: colors.Jaguar },
} as const;
