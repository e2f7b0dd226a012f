/*
 * Makes picture components for fruitless searches, which differ in the meaning that a screen
 * reader speaks.
 */
import { StyleSheet, View } from 'react-native';
import { EmptySheets } from './EmptyList';

/**
 * Returns a component, so call it once at module level; a call during render would make a new type
 * and remount the picture each time.
 */
const emptyPicture = (meaning: string) => () => (
  <View style={styles.picture} accessible accessibilityRole="image" accessibilityLabel={meaning}>
    <EmptySheets width={240} height={180} />
  </View>
);

/** The search has found nothing. */
export const NoResultSearch = emptyPicture('Sonuç bulunamadı');

export const NoPatientFound = emptyPicture('Hasta bulunamadı');

const styles = StyleSheet.create({ picture: { alignItems: 'center', marginVertical: 24 } });
