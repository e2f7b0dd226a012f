/*
 * Offers a button that opens a sheet of reasons, and sends the order's cancellation as soon as one
 * is tapped. The parent owns the ticked order, the loaded reasons and the rows; the request and
 * its alerts are made here. The order's progress is checked before the request, and onEnd runs
 * once the save has settled.
 */
import { useRef } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { nativeAlert } from '@/core/device/alert';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { isAnswerLost } from '@/core/service/failures';
import { sortBy } from '@/core/service/query';
import { loadedId, save } from '@/core/service/save';
import { dataOf, type Loaded } from '@/core/service/useLoad';

export const orderKabulIptalRedNeden = () =>
  dataOf(
    HttpClient.Post<EnumItem[] | null>('system/list/risKabulRedNeden/', {
      page: 1,
      start: 0,
      limit: 100,
      sort: sortBy('id'),
    }),
  );

/**
 * The service takes a list, here with the one order in it.
 */
const orderKabulIptal = (orderId: number, risKabulIptalNedenId: number) =>
  HttpClient.Post('radiology/set/orderKabulIptal', [{ orderId, risKabulIptalNedenId }]);

interface CancelAcceptanceProps {
  /** The ticked order. */
  orderId: number | undefined;
  /** Ends the step when somebody has gone on with that order since it came to view. */
  checkSeen: () => Promise<void>;
  /**
   * Loaded by the parent, so opening the sheet again shows them without another request.
   */
  reasons: Loaded<EnumItem[] | null>;
  /** Reads the orders anew. */
  reload: () => void;
  /** After a refusal, too. */
  onEnd: () => void;
}

/** Takes back that the unit has accepted an order; the picked reason sends it off. */
export function CancelAcceptance({ orderId, checkSeen, reasons, reload, onEnd }: CancelAcceptanceProps) {
  const sheet = useRef<SheetController>(null);

  // Without a ticked order the sheet just closes and nothing is sent.
  const cancel = async (reasonId: number) => {
    sheet.current?.close();
    if (orderId === undefined) return;
    // When the check throws, the cancellation isn't sent, and the failure goes to save rather than
    // past it.
    const send = async () => {
      await checkSeen();
      return orderKabulIptal(orderId, loadedId(reasonId));
    };
    await save(send, {
      doneWhen: 'data',
      message: false,
      // Stays silent, as refused below has its own alert.
      tellRefusal: () => undefined,
      done: () => nativeAlert('Uyarı', 'Kabul İptal İşlemi Yapıldı'),
      reload,
      refused: (failure) => {
        // Without an answer the order may or may not have been cancelled, so saying that it failed
        // could be untrue.
        if (isAnswerLost(failure)) return;
        nativeAlert('Uyarı', 'Kabul İptal İşlemi Yapılamadı');
        // A colleague may have taken it back already.
        reload();
      },
    });
    onEnd();
  };

  return (
    <>
      <Button
        type="delete"
        text="Kabul İptal"
        disabled={orderId === undefined}
        onPress={() => sheet.current?.present()}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Kabul Red Nedeni"
        bottomSheetHeight="60%"
        renderContent={() =>
          reasons.failure ? (
            <LoadFailure onRetry={reasons.reload} />
          ) : (
            reasons.data?.map(({ id, adi }) => (
              <SelectableCard key={id} type="row" text={adi} onPress={() => void cancel(id)} />
            ))
          )
        }
      />
    </>
  );
}
