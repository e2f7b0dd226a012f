import { Pressable, StyleSheet } from 'react-native';
import { Tick } from '@/components/widgets/basics/Tick';
import { type ControlProps, isTicked } from '../inputs';

/** A bare box beside another field, holding 1 or 0. */
export function TickControl({ title, value, write }: ControlProps) {
  const ticked = isTicked(value);
  return (
    <Pressable
      onPress={() => write(Number(!ticked))}
      style={styles.box}
      accessibilityRole="checkbox"
      accessibilityLabel={title}
      aria-checked={ticked}
    >
      <Tick checked={ticked} size={24} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { minHeight: 44, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
});
