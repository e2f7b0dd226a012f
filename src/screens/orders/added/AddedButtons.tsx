/*
 * Draws the buttons under a list of added entries: removal while something is ticked, and saving,
 * with whatever the screen puts above it, while the list has entries. It holds no state of its
 * own; entries, ticks and removal come from the list object of useAddedList.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { t } from '@/core/texts';
import type { AddedOrderItem } from '../entry/orderDetail';
import type { AddedList } from './useAddedList';

interface AddedButtonsProps<Item extends AddedOrderItem<{ id: number }>> {
  list: AddedList<Item>;
  removeText?: string;
  removeType?: 'primary' | 'delete';
  onSave: () => void;
  /**
   * Holds back only the save button; ticked entries can still be removed meanwhile.
   */
  disabled?: boolean;
  /** Stands above the save button. */
  children?: ReactNode;
}

export const AddedButtons = <Item extends AddedOrderItem<{ id: number }>>({
  list: { items, chosen, removeChosen },
  removeText = 'Listeden Çıkar',
  removeType = 'primary',
  onSave,
  disabled,
  children,
}: AddedButtonsProps<Item>) => (
  <View style={styles.buttons}>
    {chosen.ids.length > 0 && <Button type={removeType} text={removeText} onPress={removeChosen} />}
    {items.length > 0 && (
      <>
        {children}
        <Button type="primary" text={t('Save')} onPress={onSave} disabled={disabled} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({ buttons: { gap: 12, marginTop: 8 } });
