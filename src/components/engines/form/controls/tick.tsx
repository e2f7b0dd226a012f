/*
 * Turns a held mark into a checked or unchecked box and, on a press, writes the opposite as a
 * number, keeping no state of its own.
 */
import { StyleSheet } from 'react-native';
import { TickBox } from '@/components/widgets/basics/Tick';
import { type ControlProps, isTicked } from '../inputs';

/** A bare box beside another field, holding 1 or 0. */
export function TickControl({ title, value, write }: ControlProps) {
  const ticked = isTicked(value);
  return <TickBox onPress={() => write(Number(!ticked))} style={styles.box} label={title} checked={ticked} />;
}

const styles = StyleSheet.create({
  box: { minHeight: 44, marginTop: 6, alignItems: 'center', justifyContent: 'center' },
});
