import { StyleSheet, View } from 'react-native';
import { Label } from './Label';

/** The two lines that a stack screen shows in the navigation header. */
export function CustomScreenHeader({ title, subtitle }: { title?: string; subtitle?: string }) {
  return (
    <View style={styles.column}>
      <Label text={title} type="customHeaderTitle" numberOfLines={subtitle ? 1 : 2} style={styles.title} />
      {subtitle ? <Label text={subtitle} type="HeadingHeading2" numberOfLines={1} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: '100%', alignItems: 'flex-start', paddingTop: 2 },
  title: { textAlign: 'left' },
});
