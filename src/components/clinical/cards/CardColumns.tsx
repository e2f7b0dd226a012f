import { Children, type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIsCovered } from '@/components/widgets/layers/layers';

const WIDE = 900;

/** Cards one below the other, on a tablet in two columns. */
export function CardColumns({ children }: { children: ReactNode }) {
  const fits = useWindowDimensions().width >= WIDE;
  const [parted, setParted] = useState(fits);
  // Cards are drawn anew in their other place, and a sheet that one of them has opened would go with what is ticked in it.
  const isCovered = useIsCovered();
  if (parted !== fits && !isCovered) setParted(fits);
  if (!parted) return children;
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
