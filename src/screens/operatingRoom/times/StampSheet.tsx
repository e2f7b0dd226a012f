import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { DatePicker } from '@/components/widgets/pickers/DatePicker';
import { formatDateTime } from '@/core/records/dates';
import { accepted, saveInSteps } from '@/core/service/save';
import { getServiceTime } from '@/core/service/serviceTime';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { loadMoments, type Moments, type StampName, sendMoment, sheetCaptions, stampNames } from './stamps';
import type { RequestedSurgery } from './surgeryRequests';

interface StampSheetProps {
  request: RequestedSurgery;
  islemNo: string | number | undefined;
  /** Gets the times as the service has just told them. */
  onRead: (moments: Moments) => void;
  /** Gets them with those that were picked. */
  onSent: (moments: Moments) => void;
  onClose: () => void;
}

/**
 * Sets the times of one surgery, over those that the service holds now. Only what has been picked here is sent, each
 * time once: others may be stamping the same surgery.
 */
export function StampSheet({ request, islemNo, onRead, onSent, onClose }: StampSheetProps) {
  const sheet = useRef<SheetController>(null);
  const picker = useRef<SheetController>(null);
  const pressed = useRef<StampName>(undefined);
  const held = useLoad(async () => {
    const read = await loadMoments(request.id);
    onRead(read);
    return read;
  }, [request.id, onRead]);
  const [picked, setPicked] = useState<Moments>({});
  const [target, setTarget] = useState<{ name: StampName; moment: string }>();
  useEffect(() => sheet.current?.present(), []);

  const waits = !held.data && held.loading;
  const moments = { ...held.data, ...picked };
  const pick = async (name: StampName) => {
    pressed.current = name;
    // The hospital's clock counts; the phone's only where that can't be had.
    const moment = moments[name] || (await getServiceTime().catch(() => undefined)) || formatDateTime();
    // A slow answer must not turn an open picker to another phase.
    if (pressed.current !== name) return;
    setTarget({ name, moment });
    picker.current?.present();
  };

  const send = () =>
    saveInSteps(async () => {
      const surgery = { requestId: request.id, referralId: request.surgeryInfo?.id, islemNo };
      const refused: Moments = {};
      const post = async (name: StampName) => {
        const moment = picked[name];
        if (!moment) return;
        await accepted(sendMoment(surgery, name, moment)).catch(() => {
          refused[name] = moment;
        });
      };
      await Promise.all(stampNames.map(post));
      setPicked(refused);
      onSent(moments);
      if (Object.keys(refused).length > 0) held.reload();
      else sheet.current?.close();
    });

  return (
    <>
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Ameliyat Saat İşlem"
        bottomSheetHeight="80%"
        onClose={onClose}
        renderContent={() => {
          if (waits) return <Spinner size="large" />;
          return (
            <>
              <Label text={request.makro1?.koduAdi} type="mediumBold" />
              <Fact label="İstek Tarihi :" value={request.istekTarihi} />
              {!held.data && <LoadFailure onRetry={held.reload} />}
              {stampNames.map((name) => (
                <Button
                  key={name}
                  type="dateTime"
                  title={sheetCaptions[name]}
                  text={moments[name] || '-'}
                  onPress={() => void pick(name)}
                  style={styles.stamp}
                />
              ))}
            </>
          );
        }}
        renderFooter={() => (
          <Button type="primary" text={t('Apply')} disabled={waits} onPress={() => void send()} />
        )}
      />
      <DatePicker
        sheetRef={picker}
        value={target?.moment}
        onPick={(moment) => target && setPicked({ ...picked, [target.name]: moment })}
      />
    </>
  );
}

const styles = StyleSheet.create({ stamp: { marginTop: 14 } });
