import { Button } from '@/components/widgets/basics/Button';
import { Container } from '@/components/widgets/layout/Container';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { useParams } from '@/core/navigation/screen';
import type { Order } from '@/core/records/order';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { loadedId, save } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { useReturnToOrders } from '../returnToOrders';
import type { Store } from '../stores';
import { agreed, useChecks } from '../useChecks';
import { useQuestion } from '../useQuestion';
import { runningTwice } from './copyOrder';
import { OrderRows } from './OrderRows';
import { formerDetailLines, formerHeadLines } from './orderLines';
import { ordersOfToday } from './orderQuery';
import { loadFormerOrders } from './useFormerOrders';

const CARRY_OVER = 3;

interface Params {
  patientOldTreatmentsList: Order[];
  depoBilgisi: Store | null;
  step: number;
}

/** Orders that still run from the service which the patient was transferred from: the ticked ones are carried over. */
export function TreatmentProceduresEorder() {
  const { patientOldTreatmentsList: orders = [], depoBilgisi, step = 1 } = useParams<Params>();
  const { sureId } = useOpenPatient();
  const returnToOrders = useReturnToOrders(step);
  const ticked = useIdList();
  const open = useIdList();
  const { ask, dialog } = useQuestion();
  const run = useChecks();

  /** The same drug may have been ordered here already. */
  const isWanted = async () => {
    const here = await ordersOfToday(await sureId('referralId'), step);
    const twice = orders.filter(({ id }) => ticked.has(id)).flatMap((order) => runningTwice(order, here));
    if (twice.length === 0) return true;
    return agreed(ask(`${twice.join('\n\n')}\n\nYine de aktarmak istiyor musunuz?`));
  };
  const carryOver = async () => {
    if (!(await run([isWanted]))) return;
    void save(
      async () => {
        const birimSevkId = await sureId('referralId');
        // What a colleague has carried over meanwhile would run here twice.
        const running = await loadFormerOrders(birimSevkId);
        if (!ticked.ids.every((id) => running?.some((order) => order.id === id))) throw new NoRecord();
        return HttpClient.Post('stock/update/eOrderTreatmentStop', {
          birimSevkId,
          islemTuru: CARRY_OVER,
          eOrderIdList: ticked.ids.map(loadedId),
          guncelDepoId: depoBilgisi?.depoId,
        });
      },
      {
        doneWhen: 'success',
        done: returnToOrders,
        // They may run here by now, and would be carried over twice: the list asks for those that are left.
        lost: returnToOrders,
        refused: (failure) => failure instanceof NoRecord && returnToOrders(),
      },
    );
  };

  return (
    <Container useScrollView>
      <OrderRows
        orders={orders}
        ticked={ticked}
        open={open}
        headLines={formerHeadLines}
        detailLines={formerDetailLines}
      />
      {ticked.ids.length > 0 && (
        <Button type="primary" text="Nakil Geldiği Servis order Aktar" onPress={() => void carryOver()} />
      )}
      {dialog}
    </Container>
  );
}
