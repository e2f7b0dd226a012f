import { useState } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { useFresh } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { t } from '@/core/texts';
import { buttonMoment, type IssuedProduct, UNIT_NUMBER } from './transfusion';

interface ReceiptSheetProps {
  sheetRef: SheetRef;
  /** Nothing while the sheet is closed. */
  product: IssuedProduct | undefined;
  onClose: () => void;
  /** Its id, unless a colleague has changed the product meanwhile. */
  sureId: (product: IssuedProduct) => Promise<number>;
  reload: () => void;
}

interface Receipt {
  /** Until a time is picked, it is now: the list can have been open for hours when a bag arrives. */
  tarih?: string;
  cantaSicaklik?: string;
}

/**
 * Records that the ward has received a product. Bags that come together share time and temperature; one that comes after
 * another screen, or after the phone was put away, has its own.
 */
export function ReceiptSheet({ sheetRef, product, onClose, sureId, reload }: ReceiptSheetProps) {
  const now = useNow();
  const [last, setLast] = useState<Receipt>({});
  const [entered, setEntered] = useState<Receipt>({});
  const receipt = { ...last, ...entered };
  const { tarih = now, cantaSicaklik = '' } = receipt;
  useFresh(() => {
    if (!product) setLast({});
  });

  const receive = async (seen: IssuedProduct) =>
    HttpClient.Post('bloodcenter/transfusion/update/receiveBloodBagByService', {
      id: await sureId(seen),
      tarih,
      cantaSicaklik,
    });

  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header="Teslim Alma Formu"
      bottomSheetHeight="60%"
      // What was entered for a bag that wasn't received says nothing of the next one.
      onClose={() => {
        setEntered({});
        onClose();
      }}
      renderContent={() => (
        <>
          <Label text={t('EnterFormInfo')} type="normalMedium" />
          <Fact label={UNIT_NUMBER} value={product?.kanMerkeziStok?.isbtUniteNo} />
          <DateTimeField
            label="Teslim Alma Tarih - Saat"
            value={tarih}
            onChange={(picked) => setEntered({ ...entered, tarih: picked })}
            show={buttonMoment}
          />
          <TextField
            placeholder="Çanta Sıcaklık"
            value={cantaSicaklik}
            onChangeText={(text) => setEntered({ ...entered, cantaSicaklik: text })}
          />
          <Button
            type="primary"
            text={t('Save')}
            style={{ marginTop: 24 }}
            onPress={() =>
              product &&
              save(() => receive(product), {
                doneWhen: 'data',
                done: () => {
                  setLast(receipt);
                  sheetRef.current?.close();
                  reload();
                },
                refused: reload,
              })
            }
          />
        </>
      )}
    />
  );
}
