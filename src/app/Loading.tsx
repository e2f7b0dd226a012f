/*
 * Draws a veil with a spinner in the busy layer and takes over the Back button, both governed by
 * the same flag so that they begin and end together.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useBackButton } from '@/components/widgets/layers/back';
import { Layer } from '@/components/widgets/layers/layers';
import { useBusy } from '@/core/state/busy';
import { defaultTheme } from '@/core/theme';

/** Covers everything while the application is busy, and keeps the Back button from leaving the screen. */
export function Loading() {
  const busy = useBusy();
  // Stands before the early return because React needs the same hooks in every rendering; the
  // second argument is what turns it on and off.
  useBackButton(() => undefined, busy);
  if (!busy) return null;
  return (
    <Layer level="busy">
      <View style={styles.veil} accessibilityRole="progressbar" accessibilityLabel="Yükleniyor">
        <ActivityIndicator size="large" color={defaultTheme.colors.NeonBlue} aria-hidden />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
});
