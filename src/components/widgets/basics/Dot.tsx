import { StyleSheet, View } from 'react-native';

interface DotProps {
  backgroundColor?: string;
  opacity?: number;
}

/** Marks a radiology request with or without an image. */
export const Dot = ({ backgroundColor = '#68e97f', opacity = 1 }: DotProps) => (
  <View style={[styles.dot, { backgroundColor, opacity }]} />
);

const styles = StyleSheet.create({
  dot: { width: 14, height: 14, marginLeft: 16, borderWidth: 1, borderRadius: 7, borderColor: '#29b943' },
});
