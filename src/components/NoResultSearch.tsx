import { StyleSheet, View } from 'react-native';
import { EmptySheets } from './EmptyList';

/** The search has found nothing. */
export const NoResultSearch = () => (
  <View style={styles.picture} accessible accessibilityRole="image" accessibilityLabel="Sonuç bulunamadı">
    <EmptySheets width={240} height={180} />
  </View>
);

const styles = StyleSheet.create({ picture: { alignItems: 'center', marginVertical: 24 } });
