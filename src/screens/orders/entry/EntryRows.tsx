/*
 * Draws what can be ordered as cards with a tick, and below them the cards of what has been added.
 * The entry decides on which side a row stands: ticking calls the screen's `onOrder`, unticking
 * takes the row out of the entry, and the next drawing moves the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { type Line, OrderCard } from '../OrderCard';
import type { Entry } from './useEntry';

/**
 * Rows are told apart by `id` alone, so it must be unique across what is offered and what was
 * added.
 */
interface EntryRowsProps<Row extends { id: number }> {
  entry: Entry<Row>;
  /** What can be ordered, once that is known. */
  rows: readonly Row[] | null | undefined;
  /** Stands below it: all that has been added, unless told otherwise. */
  added?: readonly Row[];
  /** Where the rows couldn't be had. */
  onRetry: (() => void) | undefined;
  title(row: Row): readonly [caption: string, name: string];
  lines(row: Row): Line[];
  /**
   * Need not add the row at once: the tick shows only when the entry holds it, so a refused order
   * leaves the card unticked.
   */
  onOrder(row: Row): void;
  children?: (row: Row) => ReactNode;
}

export function EntryRows<Row extends { id: number }>({
  entry,
  rows,
  added = entry.added,
  onRetry,
  title,
  lines,
  onOrder,
  children,
}: EntryRowsProps<Row>) {
  // Serves both lists, so a card looks and behaves the same above and below.
  const card = (row: Row) => {
    const isAdded = entry.isAdded(row.id);
    return (
      <OrderCard
        key={row.id}
        title={title(row)}
        lines={lines(row)}
        checked={isAdded}
        onCheck={() => (isAdded ? entry.remove(row.id) : onOrder(row))}
      >
        {children?.(row)}
      </OrderCard>
    );
  };
  // The empty notice needs a list that has arrived with no rows; null or undefined means still
  // unknown, and a failure shows the retry instead. Added rows are filtered out above, or they
  // would stand there twice.
  return (
    <>
      {onRetry && <LoadFailure onRetry={onRetry} />}
      {rows?.length === 0 && !onRetry && <EmptyList />}
      {rows?.filter(({ id }) => !entry.isAdded(id)).map(card)}
      {added.length > 0 && <View style={styles.added}>{added.map(card)}</View>}
    </>
  );
}

/** The way to the list of what was added, where it is saved. */
export const HandOver = ({ text, count, onPress }: { text: string; count: number; onPress: () => void }) =>
  count > 0 && (
    <View style={styles.handOver}>
      <Label text="Seçtiklerinizi kaydetmeyi unutmayınız!" type="smallMedium" style={styles.reminder} />
      <Button type="primary" text={`${text} (${count})`} onPress={onPress} />
    </View>
  );

const styles = StyleSheet.create({
  added: { marginTop: 16 },
  handOver: { gap: 10, marginTop: 8 },
  reminder: { flex: 1, textAlign: 'center' },
});
