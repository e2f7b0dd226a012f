import { StyleSheet } from 'react-native';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { type ControlProps, type Id, includesId, isTicked, toggle } from '../inputs';

/** A card to tick: holds 1 or 0; with an id, puts it into the list that several cards share. */
export function CheckControl({ field, title, value, write, readOnly }: ControlProps<{ id?: Id }>) {
  const { id } = field;
  const ticked = id === undefined ? isTicked(value) : includesId(value, id);
  return (
    <SelectableCard
      type="row"
      hasCheckbox
      text={title}
      selected={ticked}
      disabled={readOnly}
      onPress={() => write(id === undefined ? Number(!ticked) : toggle(value, id))}
      containerStyle={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { flexGrow: 1 } });
