import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme/colors';

/** A camera may see the same code several times before it stops; only the first reading counts. */
export function useFirstCode(onCode: (text: string) => void): (text: string) => void {
  const done = useRef(false);
  const latest = useRef(onCode);
  latest.current = onCode;
  return useCallback((text) => {
    if (done.current) return;
    done.current = true;
    latest.current(text);
  }, []);
}

/** Shows over the camera's picture where to hold the code. */
export const CodeMarker = ({ color = colors.White }: { color?: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.place]} pointerEvents="none">
    <View style={[styles.marker, { borderColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  place: { justifyContent: 'center', alignItems: 'center' },
  marker: { width: 250, height: 250, borderWidth: 3, borderRadius: 16 },
});
