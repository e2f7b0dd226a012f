/*
 * Draws a wide button with a round icon badge on the left, its text beside it and two overlapping
 * rings as decoration at the right edge. The rings are placed absolutely and take no room from the
 * badge or the text.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { type IconComponent, Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';

const { colors } = defaultTheme;

interface NavigateButtonProps {
  text: string;
  /**
   * A component, not an element: the button itself sets its size to 28 and its fill to white.
   */
  icon: IconComponent;
  onPress: () => void;
}

/** A large panel that leads to a patient's orders or medicines. */
export const NavigateButton = ({ text, icon: Icon, onPress }: NavigateButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={text}
    onPress={onPress}
    style={({ pressed }) => [styles.panel, pressed && styles.pressed]}
  >
    <View style={[styles.ring, styles.largeRing]} />
    <View style={styles.ring} />
    <View style={styles.badgePlace}>
      <View style={styles.badge}>
        <Icon width={28} height={28} fill={colors.White} />
      </View>
    </View>
    <Label text={text} type="normalMedium" style={styles.text} containerStyle={styles.textPlace} />
  </Pressable>
);

/**
 * Both rings are taller than the panel's 92 and reach past its right edge, so `overflow: 'hidden'`
 * cuts them to arcs. The large one shows 220 - 60 = 160 of its width, the small one 120 - 30 = 90.
 * The large ring is drawn first, or it would cover the small one. Each radius is half the width,
 * which makes rings and badge round; change them together.
 */
const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 92,
    marginTop: 15,
    borderWidth: 0.8,
    borderRadius: 14,
    borderColor: colors.NeonBlue,
    backgroundColor: '#edf3ff',
    overflow: 'hidden',
  },
  pressed: { opacity: 0.7 },
  ring: {
    position: 'absolute',
    right: -30,
    width: 120,
    height: 120,
    borderRadius: 60,
    backgroundColor: colors.HawkesBlue,
  },
  largeRing: { right: -60, width: 220, height: 220, borderRadius: 110, backgroundColor: colors.Solitude50 },
  badgePlace: { width: 104, alignItems: 'center' },
  badge: {
    width: 58,
    height: 58,
    borderRadius: 29,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.NeonBlue,
  },
  textPlace: { flex: 1, paddingHorizontal: 10 },
  text: { color: colors.NeonBlue },
});
