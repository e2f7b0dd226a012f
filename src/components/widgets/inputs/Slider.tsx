/*
 * Turns a touch on a track into a number on a grid of steps. The touch's start is kept in a ref,
 * moves count only once they have gone far enough sideways, and the release reports the final
 * place, which is how a tap works. The caller holds the value and must pass it back for the thumb
 * to move.
 */
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface SliderProps {
  value: number | null;
  minimumValue: number;
  maximumValue: number;
  step: number;
  onChange: (value: number) => void;
}

const THUMB = 20;
/**
 * Sideways distance from which a touch is a drag. Until then another responder, such as a
 * scrolling list, may take the touch over.
 */
const DRAG_STARTS_AT = 6;

/**
 * The track that a thumb is drawn along. A finger that scrolls the page over it changes nothing: only a sideways
 * drag or a tap counts. It is hidden from screen readers, who have the number box and the buttons beside it.
 */
export function Slider({ value, minimumValue, maximumValue, step, onChange }: SliderProps) {
  const [width, setWidth] = useState(0);
  // A ref, since a move must see the latest start without a new render. `x` is measured within the
  // track's area, `page` on the page.
  const start = useRef({ x: 0, page: 0, dragging: false });
  // The thumb's left edge travels the width less one thumb. At least 1, so that nothing is divided
  // by 0 before the layout is known.
  const length = Math.max(1, width - THUMB);
  const range = maximumValue - minimumValue;
  // A value outside the track is drawn at its nearer end.
  const share = value === null ? 0 : Math.min(1, Math.max(0, (value - minimumValue) / range));

  const isDragged = ({ nativeEvent }: GestureResponderEvent) => {
    // Once set, `dragging` stays true until the next touch, so a finger that comes back to its
    // start still moves the thumb.
    if (Math.abs(nativeEvent.pageX - start.current.page) >= DRAG_STARTS_AT) start.current.dragging = true;
    return start.current.dragging;
  };
  const report = ({ nativeEvent }: GestureResponderEvent) => {
    const x = start.current.x + nativeEvent.pageX - start.current.page - THUMB / 2;
    const steps = Math.round((Math.min(1, Math.max(0, x / length)) * range) / step);
    // With 34 to 42 in steps of 0.1 and a length of 200, a tap at 65 gives x = 55, 22 steps and
    // 36.2. `toFixed` drops the floating-point remainder; the upper bound matters where the range
    // is no multiple of the step.
    const next = Math.min(maximumValue, Number((minimumValue + steps * step).toFixed(4)));
    if (next !== value) onChange(next);
  };

  return (
    <View
      style={[styles.area, sideways]}
      pointerEvents="box-only"
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={(event) => !isDragged(event)}
      onResponderGrant={({ nativeEvent }) => {
        start.current = { x: nativeEvent.locationX, page: nativeEvent.pageX, dragging: false };
      }}
      onResponderMove={(event) => {
        if (isDragged(event)) report(event);
      }}
      onResponderRelease={report}
    >
      <View style={styles.track}>
        {value !== null && <View style={[styles.filled, { width: share * length + THUMB / 2 }]} />}
      </View>
      {value !== null && (
        <View style={[styles.thumb, { left: share * length }]}>
          <View style={styles.dot} />
        </View>
      )}
    </View>
  );
}

/** Leaves the browser only the scrolling up and down. */
const sideways = { touchAction: 'pan-y', cursor: 'pointer' } as ViewStyle;

const styles = StyleSheet.create({
  area: { flex: 1, alignSelf: 'flex-end', height: 44, justifyContent: 'center' },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: colors.Solitude30 },
  filled: { height: 8, borderRadius: 4, backgroundColor: colors.RoyalBlue },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.White,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)',
  },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: colors.RoyalBlue },
});
