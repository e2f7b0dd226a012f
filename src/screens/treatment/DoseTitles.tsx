import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';

/** Names the doses that a form is about: their ticks can be out of sight. */
export const DoseTitles = ({ doses }: { doses: readonly { id: number; title: string }[] }) => (
  <View style={styles.titles}>
    {doses.map(({ id, title }) => (
      <Label key={id} text={title} type="mediumBold" />
    ))}
  </View>
);

const styles = StyleSheet.create({ titles: { gap: 4, marginVertical: 8 } });
