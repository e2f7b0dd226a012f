import { useEffect } from 'react';
import { ActivityIndicator, BackHandler, StyleSheet, View } from 'react-native';
import { Layer } from '@/components/layers/layers';
import { useBusy } from '@/core/state/busy';
import { defaultTheme } from '@/core/theme';

/** Covers everything while the application is busy, and keeps the Back button from leaving the screen. */
export function Loading() {
  const busy = useBusy();
  useEffect(() => {
    if (!busy) return;
    // The newest listener is asked first, so this one must come after the navigator's.
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => listener.remove();
  }, [busy]);

  if (!busy) return null;
  return (
    <Layer level="busy">
      <View style={styles.veil} accessibilityRole="progressbar" accessibilityLabel="Yükleniyor">
        <ActivityIndicator size="large" color={defaultTheme.colors.NeonBlue} />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000066' },
});
