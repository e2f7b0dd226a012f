import { useEffect } from 'react';
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';
import { fingerDown, fingerUp, useHeldPlace } from '@/core/state/secondPress';

/** For the views that hold all screens and layers of a phone; a browser's window tells by itself. */
export const fingerNotes = Platform.OS !== 'web' && {
  onTouchStartCapture: ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    fingerDown({ x: pageX, y: pageY }),
  onTouchEndCapture: fingerUp,
  onTouchCancelCapture: fingerUp,
};

const noteDown = ({ clientX, clientY }: PointerEvent) => fingerDown({ x: clientX, y: clientY });

/** Lies over the place under the finger while that takes no press. */
export function HeldPlace() {
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    addEventListener('pointerdown', noteDown, true);
    for (const end of ['pointerup', 'pointercancel']) addEventListener(end, fingerUp, true);
    return () => {
      removeEventListener('pointerdown', noteDown, true);
      for (const end of ['pointerup', 'pointercancel']) removeEventListener(end, fingerUp, true);
    };
  }, []);
  const place = useHeldPlace();
  return (
    place && (
      <View
        testID="held-place"
        collapsable={false}
        style={[styles.place, { left: place.x - REACH, top: place.y - REACH }]}
      />
    )
  );
}

/** How far from the first press the second one may land. */
const REACH = 36;

const styles = StyleSheet.create({ place: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
