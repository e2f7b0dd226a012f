/*
 * Sets a title at the left of a full-width row that screen readers take as a heading;
 * `headerStyle` comes last and can change the row's spacing.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Label } from './Label';

/** The title above a list or a section. */
export function ListHeader({ text, headerStyle }: { text?: string; headerStyle?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.header, headerStyle]} accessibilityRole="header">
      <Label text={text} type="normalBold" />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', alignItems: 'flex-start', paddingVertical: 12 },
});
