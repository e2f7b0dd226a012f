/*
 * Wraps `EmptyList` in a single accessible image, so that a screen reader announces `meaning`,
 * fixed once for each exported component.
 */
import { View } from 'react-native';
import { EmptyList } from './EmptyList';

const emptyPicture =
  (meaning: string) =>
  ({ height }: { height?: number }) => (
    <View accessible accessibilityRole="image" accessibilityLabel={meaning}>
      <EmptyList text="" height={height} />
    </View>
  );

/** The search has found nothing. */
export const NoResultSearch = emptyPicture('Sonuç bulunamadı');

export const NoPatientFound = emptyPicture('Hasta bulunamadı');
