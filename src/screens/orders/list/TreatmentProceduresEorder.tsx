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
import { OrderRows } from './OrderRows';
import { formerDetailLines, formerHeadLines } from './orderLines';
import { loadFormerOrders } from './useFormerOrders';

const CARRY_OVER = 3;

interface Params {
  patientOldTreatmentsList: Order[];
  depoBilgisi: Store | null;
  step: number;
}

/** Orders that still run from the service which the patient was transferred from: the ticked ones are carried over. */
export function TreatmentProceduresEorder() {
  const { patientOldTreatmentsList: orders = [], depoBilgisi, step } = useParams<Params>();
  const { sureId } = useOpenPatient();
  const returnToOrders = useReturnToOrders(step);
  const ticked = useIdList();
  const open = useIdList();

  const carryOver = () =>
    save(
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
    </Container>
  );
}
