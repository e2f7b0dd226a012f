import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, Platform, type ViewStyle } from 'react-native';

const STARTS_AT = 20;
const TURNS_AT = 70;

/** A mouse that is drawn over a text selects it. */
const isMouse = (event: object) => 'type' in event && String(event.type).startsWith('mouse');

/**
 * Turns pages by a sideways swipe: 1 forward, -1 back. What it returns belongs on an `Animated.View` around the
 * page, which follows the finger.
 */
export function useSwipe(turn: (by: 1 | -1) => void) {
  const latest = useRef(turn);
  latest.current = turn;
  const [swipe] = useState(() => {
    const shift = new Animated.Value(0);
    const settle = () =>
      Animated.timing(shift, { toValue: 0, duration: 150, useNativeDriver: Platform.OS !== 'web' }).start();
    const { panHandlers } = PanResponder.create({
      onMoveShouldSetPanResponder: ({ nativeEvent }, { dx, dy }) =>
        !isMouse(nativeEvent) && Math.abs(dx) > STARTS_AT && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderMove: (_event, { dx }) => shift.setValue(dx / 2),
      onPanResponderRelease: (_event, { dx }) => {
        if (Math.abs(dx) < TURNS_AT) return settle();
        // The next page stands in its place at once: a swipe that follows quickly would begin beside a sliding one.
        shift.setValue(0);
        latest.current(dx < 0 ? 1 : -1);
      },
      // Of swiped pages within swiped tabs, the inner ones turn.
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: settle,
    });
    return { ...panHandlers, style: [sideways, { transform: [{ translateX: shift }] }] };
  });
  return swipe;
}

/** Leaves the browser only the scrolling up and down. */
const sideways = { touchAction: 'pan-y' } as ViewStyle;

/** For the content of a strip that scrolls sideways: a drag on it turns no page around it. */
export const keepsDrag = {
  onMoveShouldSetResponder: ({ nativeEvent }: GestureResponderEvent) => !isMouse(nativeEvent),
  onResponderTerminationRequest: () => false,
};
