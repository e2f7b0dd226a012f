import { StyleSheet, View } from 'react-native';
import { Label } from './Label';

/** What a stack screen shows in the navigation header: a title, which may take two lines, or two of them. */
export function CustomScreenHeader({ title, subtitle }: { title?: string; subtitle?: string }) {
  return (
    <View style={styles.column} accessibilityRole="header">
      <Label text={title} type="customHeaderTitle" numberOfLines={subtitle ? 1 : 2} style={styles.title} />
      {subtitle ? <Label text={subtitle} type="HeadingHeading2" numberOfLines={1} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: '100%', alignItems: 'flex-start', paddingTop: 2 },
  title: { textAlign: 'left', lineHeight: 20 },
});
