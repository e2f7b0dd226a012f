/*
 * Holds one style sheet of borders, label looks, spacing and opacities, coloured mostly from the
 * default theme.
 */
import { StyleSheet } from 'react-native';
import { defaultTheme } from '@/core/theme';

/**
 * Read once when the module loads, so these styles keep the default colours and would not follow a
 * theme switched later.
 */
const { colors } = defaultTheme;

/** Looks that several widgets and patient headers share. */
export const styles = StyleSheet.create({
  warningContainer: { backgroundColor: colors.PinkRedLight, borderWidth: 0.2, borderColor: colors.PinkRed },
  horizontalSelect: { fontSize: 12, fontWeight: 'bold', color: colors.PinkRed },
  marginTop12: { marginTop: 12 },
  root: { backgroundColor: '#edf3ff', borderWidth: 0.4, borderColor: colors.NeonBlue, borderRadius: 8 },
  tabStyle: { padding: 0, alignItems: 'center', justifyContent: 'center', flexGrow: 0, width: 'auto' },
  tabLabelStyle: { textAlign: 'left', paddingRight: 14, fontFamily: 'Poppins-Medium' },
  opacity1: { opacity: 1 },
  opacity05: { opacity: 0.5 },
});
