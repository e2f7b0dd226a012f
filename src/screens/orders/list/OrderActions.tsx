import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import type { Order } from '@/core/records/order';
import { loadedId, save } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { ActionSheet } from '../ActionSheet';
import { sendOrders } from '../sendOrders';
import { type Store, unitOf } from '../stores';
import { agreed, useChecks } from '../useChecks';
import { useQuestion } from '../useQuestion';
import { copyChecks, copyForToday, copyWarnings, inOpenStay } from './copyOrder';
import { deleteOrders, deleteQuestion, stopOrders, stopQuestion } from './orderActions';
import { ordersOfToday } from './orderQuery';

interface OrderActionsProps {
  /** The ticked orders, in the order of ticking. */
  chosen: readonly Order[];
  step: number;
  /** The store that a unit's new orders are served from. */
  findStore: (unitId: number) => Promise<Store | null>;
  reload: () => void;
  onCopied: () => void;
  /** After orders have been stopped or deleted. */
  onChanged: () => void;
  /** Asks for orders that still run from the unit before. */
  checkFormer: () => void;
}

/** What can be done with the ticked orders, and with those of the unit before. */
export function OrderActions({
  chosen,
  step,
  findStore,
  reload,
  onCopied,
  onChanged,
  checkFormer,
}: OrderActionsProps) {
  const actions = useRef<SheetController>(null);
  const copies = useRef<SheetController>(null);
  const { dialog, ...asking } = useQuestion();
  const run = useChecks();
  const { current, sureId } = useOpenPatient();
  const referralId = () => sureId('referralId');
  const ids = chosen.map(({ id }) => id);

  const reloads = { reload: onChanged, refused: reload };
  const stop = async () => {
    if (await asking.ask(stopQuestion(chosen))) void stopOrders(ids, reloads);
  };
  const remove = async () => {
    if (await asking.ask(deleteQuestion(chosen))) void deleteOrders(ids, reloads);
  };
  const orderKopyala = async (order: Order) => {
    let listed = order;
    const findStay = async () => {
      const open = await referralId();
      if (order.birimSevk?.id === open) return true;
      const unitId = loadedId(unitOf(current()));
      listed = await inOpenStay(order, { referralId: open, unitId, findStore: () => findStore(unitId) });
      return true;
    };
    const isWanted = async () => {
      const warnings = copyWarnings(listed, await ordersOfToday(await referralId(), step));
      if (warnings.length === 0) return true;
      return agreed(asking.ask(`${warnings.join('\n\n')}\n\nYine de kopyalamak istiyor musunuz?`));
    };
    if ((await run([findStay])) && (await run([...copyChecks(listed, referralId, asking), isWanted])))
      void save(() => sendOrders([copyForToday(listed)]), { done: onCopied, reload });
  };

  const [only] = chosen;
  return (
    <View style={styles.buttons}>
      <Button type="primary" text="Tedavi İşlemleri" onPress={() => actions.current?.present()} />
      {chosen.length === 1 && (
        <Button type="secondary" text="Order Kopyala" onPress={() => copies.current?.present()} />
      )}
      <ActionSheet
        sheetRef={actions}
        header="Tedavi İşlemleri"
        actions={[
          ...(only
            ? ([
                ['Tedavi Sil', remove],
                ['Tedavi Durdur', stop],
              ] as const)
            : []),
          ['Nakil Servis Order Aktar', checkFormer],
        ]}
      />
      <ActionSheet
        sheetRef={copies}
        header="Order Kopyala"
        actions={[['Bugüne Kopyala', () => only && void orderKopyala(only)]]}
      />
      {dialog}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12, marginVertical: 8 } });
