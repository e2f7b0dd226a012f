import type { IdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import type { Order } from '@/core/records/order';
import { type Line, OrderCard } from '../OrderCard';
import { orderTitle } from './orderLines';

interface OrderRowsProps {
  orders: readonly Order[];
  ticked: IdList;
  open: IdList;
  headLines(order: Order): Line[];
  detailLines(order: Order): Line[];
}

export const OrderRows = ({ orders, ticked, open, headLines, detailLines }: OrderRowsProps) => (
  <VisibleRows
    count={orders.length}
    renderRow={(index) => {
      const order = orders[index]!;
      return (
        <OrderCard
          key={order.id}
          title={orderTitle(order)}
          lines={headLines(order)}
          checked={ticked.has(order.id)}
          onCheck={() => ticked.toggle(order.id)}
          details={{
            lines: detailLines(order),
            open: open.has(order.id),
            onToggle: () => open.toggle(order.id),
          }}
        />
      );
    }}
  />
);
