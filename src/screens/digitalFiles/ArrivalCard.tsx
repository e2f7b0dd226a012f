/*
 * Draws one search row as a pressable card with the patient's name, process number and arrival
 * date. It holds no state, and what a press does is up to the component that renders it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Dot } from '@/components/widgets/basics/Dot';
import { Label } from '@/components/widgets/basics/Label';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

/** One visit of a patient to the hospital. */
export function ArrivalCard({ arrival, onPress }: { arrival: SearchRow; onPress: () => void }) {
  // Any of these may be missing from a row; the fallbacks below then leave the text after the
  // colon empty, where the template would otherwise print the word undefined.
  const { hasta, kodu, muracaatTarihi } = arrival;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Dot />
      <View style={styles.lines}>
        <Label text={`Ad Soyad: ${hasta?.kimlik?.adiSoyadi ?? ''}`} type="mediumBold" />
        <Label text={`İşlem No: ${kodu ?? ''}`} type="smallMedium" />
        <Label text={`Müracat Tarihi: ${muracaatTarihi ?? ''}`} type="smallMedium" />
      </View>
    </Pressable>
  );
}

/**
 * The flex of lines gives the texts the width that remains beside the dot.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginTop: 12,
    paddingVertical: 12,
    paddingRight: 16,
    borderWidth: 0.5,
    borderRadius: 14,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.LightBlue,
  },
  pressed: { opacity: 0.7 },
  lines: { flex: 1, gap: 2 },
});
