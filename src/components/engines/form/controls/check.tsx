/*
 * Shows the held value as a ticked or unticked card and writes the opposite on a press, as a
 * number; it keeps no state of its own besides the form's.
 */
import { StyleSheet } from 'react-native';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { type ControlProps, isTicked } from '../inputs';

/** A card to tick: holds 1 or 0. */
export function CheckControl({ title, value, write, readOnly }: ControlProps) {
  const ticked = isTicked(value);
  return (
    <SelectableCard
      type="row"
      hasCheckbox
      text={title}
      selected={ticked}
      disabled={readOnly}
      onPress={() => write(Number(!ticked))}
      containerStyle={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { flexGrow: 1 } });
