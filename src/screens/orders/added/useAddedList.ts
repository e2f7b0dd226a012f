import { useState } from 'react';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { useParams } from '@/core/navigation/screen';
import { save } from '@/core/service/save';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { type AddedOrderItem, isOver } from '../entry/orderDetail';
import { useReturnToOrders } from '../returnToOrders';
import { sendOrders } from '../sendOrders';
import { unitOf } from '../stores';
import type { EorderSaveLine, OrderPlace } from './saveLines';

interface Params<Item> {
  /** Newest first. */
  selectedItemsList: readonly Item[];
  yeri: number;
  step: number;
}

const NOTHING: readonly never[] = [];

/** The entries that an entry screen has handed over, until they are saved together. */
export function useAddedList<Item extends AddedOrderItem<{ id: number }>>(
  nameOf: (item: Item) => string | undefined,
) {
  const { selectedItemsList: handed = NOTHING, yeri, step } = useParams<Params<Item>>();
  const { current, sureId } = useOpenPatient();
  const returnToOrders = useReturnToOrders(step);
  const [taken, setTaken] = useState(handed);
  const [items, setItems] = useState(handed);
  const chosen = useIdList();
  const open = useIdList();
  if (taken !== handed) {
    setTaken(handed);
    setItems(handed);
  }

  const findPlace = async (): Promise<OrderPlace> => {
    const referralId = await sureId('referralId');
    return { referralId, unitId: unitOf(current()), yeri: yeri || 2 };
  };
  const send = async (lineOf: (item: Item, place: OrderPlace) => EorderSaveLine) => {
    const place = await findPlace();
    return sendOrders(items.map((item) => lineOf(item, place)));
  };

  /** An entry whose last day is over would never be given: the user is told which. */
  const mayBeSaved = () => {
    const ended = items.filter(({ detayForm }) => isOver(detayForm));
    if (ended.length === 0) return true;
    const names = ended.map((item) => nameOf(item) ?? '-').join(', ');
    notice('Uyarı', `Son günü geçti, listeden çıkarıp yeniden ekleyiniz: ${names}`);
    return false;
  };

  return {
    nameOf,
    mayBeSaved,
    handed,
    items,
    chosen,
    open,
    findPlace,
    change: (id: number, change: Partial<Item>) =>
      setItems((now) => now.map((item) => (item.id === id ? { ...item, ...change } : item))),
    removeChosen() {
      setItems((now) => now.filter(({ id }) => !chosen.has(id)));
      chosen.clear();
    },
    save(lineOf: (item: Item, place: OrderPlace) => EorderSaveLine) {
      if (!mayBeSaved()) return;
      void save(() => send(lineOf), {
        done() {
          // What has been saved can't be saved again, whatever brings the user back here.
          setItems([]);
          returnToOrders();
        },
      });
    },
  };
}

export type AddedList<Item extends AddedOrderItem<{ id: number }>> = ReturnType<typeof useAddedList<Item>>;
