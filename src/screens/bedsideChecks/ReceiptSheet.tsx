import { useState } from 'react';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import { HttpClient } from '@/core/service/client';
import { loadedId, save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { t } from '@/core/texts';
import { buttonMoment } from './transfusion';

interface ReceiptSheetProps {
  sheetRef: SheetRef;
  productId: number | undefined;
  onReceived: () => void;
}

/** Records that the ward has received a product. Bags that come together share time and temperature. */
export function ReceiptSheet({ sheetRef, productId, onReceived }: ReceiptSheetProps) {
  // The list can have been open for hours when a bag arrives.
  const now = useNow();
  const [picked, setPicked] = useState<string>();
  const tarih = picked ?? now;
  const [cantaSicaklik, setCantaSicaklik] = useState('');

  const receive = () =>
    HttpClient.Post('bloodcenter/transfusion/update/receiveBloodBagByService', {
      id: loadedId(productId),
      tarih,
      cantaSicaklik,
    });

  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header="Teslim Alma Formu"
      bottomSheetHeight="60%"
      renderContent={() => (
        <>
          <Label text={t('EnterFormInfo')} type="normalMedium" />
          <DateTimeField
            label="Teslim Alma Tarih - Saat"
            value={tarih}
            onChange={setPicked}
            show={buttonMoment}
          />
          <TextField placeholder="Çanta Sıcaklık" value={cantaSicaklik} onChangeText={setCantaSicaklik} />
          <Button
            type="primary"
            text={t('Save')}
            style={{ marginTop: 24 }}
            onPress={() =>
              save(receive, {
                doneWhen: 'data',
                done: () => sheetRef.current?.close(),
                reload: onReceived,
              })
            }
          />
        </>
      )}
    />
  );
}
