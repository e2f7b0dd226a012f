import { View } from 'react-native';
import { EmptyList } from './EmptyList';

const emptyPicture = (meaning: string) => () => (
  <View accessible accessibilityRole="image" accessibilityLabel={meaning}>
    <EmptyList text="" />
  </View>
);

/** The search has found nothing. */
export const NoResultSearch = emptyPicture('Sonuç bulunamadı');

export const NoPatientFound = emptyPicture('Hasta bulunamadı');
