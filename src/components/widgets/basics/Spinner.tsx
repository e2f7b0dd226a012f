import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** Shows that something loads, to a screen reader too. */
export const Spinner = (look: Pick<ActivityIndicatorProps, 'size' | 'color' | 'style'>) => (
  <ActivityIndicator accessibilityLabel="Yükleniyor" {...look} />
);
