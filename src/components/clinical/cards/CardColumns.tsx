import { Children, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

const WIDE = 900;

/** Cards one below the other, on a tablet in two columns. */
export function CardColumns({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  if (width < WIDE) return children;
  const cards = Children.toArray(children);
  return (
    <View style={styles.columns}>
      {[0, 1].map((column) => (
        <View key={column} style={styles.column}>
          {cards.filter((_, index) => index % 2 === column)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 16 },
  column: { flex: 1 },
});
