import { useRef, useState } from 'react';
import type { FormState } from '@/components/engines/form/useFormState';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { holdSecondPress } from '@/core/state/secondPress';
import { type AddedOrders, useAddedOrders } from '../addedOrders';
import { type AddedOrderItem, changed, type OrderDetail, startDetail } from './orderDetail';

/** What an entry screen collects: rows with their order details, newest first, and the row that is being ordered. */
export function useEntry<Row extends { id: number }>(
  /** The day that a row is ordered for unless told otherwise. */
  plannedDay: string,
  handedOver?: AddedOrders<AddedOrderItem<Row>>,
) {
  const sheet = useRef<SheetController>(null);
  const { orders, items: added } = useAddedOrders(handedOver);
  const [lastSelectedItem, setLastSelectedItem] = useState<Row>();
  const [detayForm, setDetayForm] = useState(() => startDetail());

  const updateOrderDetayForm = (patch: Partial<OrderDetail>) => setDetayForm((now) => changed(now, patch));
  const form: FormState = {
    inputs: detayForm,
    change: updateOrderDetayForm,
    fill: (patch) => {
      updateOrderDetayForm(patch);
      return true;
    },
  };
  const without = (id: number) => (rows: readonly AddedOrderItem<Row>[]) =>
    rows.filter((other) => other.id !== id);

  return {
    sheet,
    /** For the screens that go on with what has been added. */
    orders,
    added,
    lastSelectedItem,
    detayForm,
    form,
    /** The row is ordered next, with fresh details. */
    take(next: Row) {
      setLastSelectedItem(next);
      setDetayForm(startDetail(plannedDay));
    },
    addOrderDetay(detail = detayForm) {
      sheet.current?.close();
      if (lastSelectedItem)
        orders.change((rows) => [
          { ...lastSelectedItem, detayForm: detail },
          ...without(lastSelectedItem.id)(rows),
        ]);
    },
    remove(id: number) {
      holdSecondPress();
      orders.change(without(id));
    },
    isAdded: (id: number) => added.some((other) => other.id === id),
  };
}

export type Entry<Row extends { id: number }> = ReturnType<typeof useEntry<Row>>;
