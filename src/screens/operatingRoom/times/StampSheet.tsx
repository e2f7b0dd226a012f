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
import { refuseOvertaken } from '@/core/service/overtaken';
import { accepted, saveInSteps } from '@/core/service/save';
import { clockDifference } from '@/core/service/serviceTime';
import { useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { loadMoments, type Moments, type StampName, sendMoment, sheetCaptions, stampNames } from './stamps';
import { operationOf, type RequestedSurgery } from './surgeryRequests';

interface StampSheetProps {
  request: RequestedSurgery;
  islemNo: string | number | undefined;
  /** The times as far as they are known. */
  known: Moments | undefined;
  /** They couldn't be read anew. */
  failed: boolean;
  /** Gets the times as the service has just told them. */
  onRead: (moments: Moments) => void;
  /** Gets those that the service has accepted. */
  onSent: (moments: Moments) => void;
  onClose: () => void;
}

/** Picked times, each with all that may stand in its place without a colleague having set it. */
type Picks = Partial<Record<StampName, { moment: string; over: readonly (string | undefined)[] }>>;

/**
 * Sets the times of one surgery, over those that the service holds now. Only what has been picked here is sent, each
 * time once: others may be stamping the same surgery.
 */
export function StampSheet({ request, islemNo, known, failed, onRead, onSent, onClose }: StampSheetProps) {
  const sheet = useRef<SheetController>(null);
  const picker = useRef<SheetController>(null);
  const [taken, setTaken] = useState<Moments>({});
  // biome-ignore lint/correctness/useExhaustiveDependencies: reads once for each surgery
  const reading = useLoad(async () => {
    onRead(await loadMoments(request.id));
    setTaken({});
    return true;
  }, [request.id]);
  const [picked, setPicked] = useState<Picks>({});
  /** What stood there at the press counts: a colleague's time that comes while the picker is open hasn't been seen. */
  const [target, setTarget] = useState<{ name: StampName; pressedAt: number; over: string | undefined }>();
  const [clockAhead, setClockAhead] = useState(0);
  useEffect(() => {
    sheet.current?.present();
    void clockDifference().then(setClockAhead);
  }, []);

  const waits = !reading.data && reading.loading;
  const stored: Moments = { ...known, ...taken };
  const momentOf = (name: StampName) => picked[name]?.moment || stored[name];
  const pick = (name: StampName) => {
    setTarget({ name, pressedAt: Date.now(), over: stored[name] });
    picker.current?.present();
  };

  const take = (moment: string) => {
    if (!target) return;
    const { name, over } = target;
    setPicked({ ...picked, [name]: { moment, over: picked[name]?.over ?? [over] } });
  };

  /** A time that a colleague has set since this one was picked stays. Where the times can't be read, the service decides. */
  const leaveOthers = async () => {
    const newest = await loadMoments(request.id).catch(() => undefined);
    const others = stampNames.filter((name) => {
      const [pick, now] = [picked[name], newest?.[name]];
      return pick && now && ![pick.moment, ...pick.over].includes(now);
    });
    if (!newest || others.length === 0) return;
    onRead(newest);
    setTaken({});
    setPicked({ ...picked, ...Object.fromEntries(others.map((name) => [name, undefined])) });
    refuseOvertaken();
  };

  const send = () =>
    saveInSteps(async () => {
      if (Object.keys(picked).length > 0) await leaveOthers();
      const surgery = { requestId: request.id, referralId: request.surgeryInfo?.id, islemNo };
      const sent: Moments = {};
      const refused: Picks = {};
      const post = async (name: StampName) => {
        const pick = picked[name];
        if (!pick) return;
        const { moment, over } = pick;
        await accepted(sendMoment(surgery, name, moment)).then(
          () => {
            sent[name] = moment;
          },
          () => {
            refused[name] = { moment, over: [...over, moment] };
          },
        );
      };
      await Promise.all(stampNames.map(post));
      setPicked(refused);
      setTaken({ ...taken, ...sent });
      onSent(sent);
      if (Object.keys(refused).length > 0) reading.reload();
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
              <Label text={operationOf(request)} type="mediumBold" />
              <Fact label="İstek Tarihi :" value={request.istekTarihi} />
              {(failed || reading.failure !== undefined) && (
                <LoadFailure onRetry={reading.reload} above={known} />
              )}
              {stampNames.map((name) => (
                <Button
                  key={name}
                  type="dateTime"
                  title={sheetCaptions[name]}
                  text={momentOf(name) || '-'}
                  onPress={() => pick(name)}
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
        value={
          target &&
          (picked[target.name]?.moment || target.over || formatDateTime(target.pressedAt + clockAhead))
        }
        onPick={take}
      />
    </>
  );
}

const styles = StyleSheet.create({ stamp: { marginTop: 14 } });
