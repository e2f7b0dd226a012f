import { useState, useSyncExternalStore } from 'react';

/** What an entry has collected, newest first. All its screens share it: what is taken out on one is out on the others. */
export interface AddedOrders<Item> {
  read(): readonly Item[];
  change(next: (now: readonly Item[]) => readonly Item[]): void;
  subscribe(listener: () => void): () => void;
}

function createAddedOrders<Item>(): AddedOrders<Item> {
  let items: readonly Item[] = [];
  const listeners = new Set<() => void>();
  return {
    read: () => items,
    change(next) {
      items = next(items);
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}

/** Those that the screen before has handed over, or new ones. */
export function useAddedOrders<Item>(handedOver?: AddedOrders<Item>) {
  const [own] = useState(createAddedOrders<Item>);
  const orders = handedOver ?? own;
  return { orders, items: useSyncExternalStore(orders.subscribe, orders.read, orders.read) };
}
