/*
 * Draws a ring that is filled up to a given share, with the page count in its middle and two texts
 * beside it. The ring is a full circle in the background colour under a second circle, whose dash
 * pattern shows just the filled part. That upper circle fades in once when the component appears,
 * while the rest is there from the start.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

interface ProgressBarProps {
  /** Across the ring, and how thick it is. */
  size: number;
  /**
   * Must be smaller than size, or the radius of the ring is no longer positive.
   */
  width: number;
  /** The share of the ring that is drawn, 0 to 100. */
  fill: number;
  tintColor: string;
  /** Of the rest of the ring; without it there is none. */
  backgroundColor?: string;
  currentPageNumber?: number | string;
  totalPageNumber?: number | string;
  header?: string;
  contents?: string;
}

/** How far the user has come through a wizard, and what to do on the page on view. */
export function ProgressBar({
  size,
  width,
  fill,
  tintColor,
  backgroundColor,
  currentPageNumber = '',
  totalPageNumber = '',
  header = '',
  contents = '',
}: ProgressBarProps) {
  // The initializer runs once, so the same animated value lasts through all renders. A new one for
  // each render would start the fade again.
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver isn't available on the web, where the fade runs in JavaScript.
    const appear = Animated.timing(shown, {
      toValue: 1,
      duration: 400,
      useNativeDriver: Platform.OS !== 'web',
    });
    appear.start();
    // Stops a fade that is still running when the component goes away.
    return () => appear.stop();
  }, [shown]);

  const middle = size / 2;
  // The circumference along the middle of the stroke. With size 90 and width 10 it is π × 80,
  // about 251; a fill of 25 then draws a dash of about 63, and the gap of 251 keeps a second dash
  // from showing.
  const length = Math.PI * (size - width);
  // A stroke spreads to both sides of its radius. Taking off half the width puts its outer edge at
  // size / 2, so nothing is cut off.
  const ring = { cx: middle, cy: middle, r: middle - width / 2, strokeWidth: width, fill: 'none' };
  return (
    <View style={styles.row}>
      <View style={{ width: size, height: size }}>
        {backgroundColor && (
          <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
            <Circle {...ring} stroke={backgroundColor} />
          </Svg>
        )}
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: shown }]}>
          <Svg width={size} height={size}>
            <Circle
              {...ring}
              stroke={tintColor}
              strokeDasharray={`${(length * fill) / 100} ${length}`}
              transform={`rotate(-90 ${middle} ${middle})`}
            />
          </Svg>
        </Animated.View>
        <View style={[styles.disc, { margin: width + 4 }]}>
          <Label text={`${currentPageNumber}/${totalPageNumber}`} type="normalBold" />
        </View>
      </View>
      <View style={styles.texts}>
        <Label text={header} type="normalBold" numberOfLines={2} />
        <Label text={contents} type="small" numberOfLines={2} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 90 },
  disc: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: defaultTheme.colors.Solitude50,
  },
  texts: { flex: 1, gap: 2 },
});
