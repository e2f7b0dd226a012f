/*
 * Shows a sheet with a calendar, two time boxes or both, and reports the pick as text when it is
 * applied. Until something is changed, the shown moment is derived from `value`, or from the
 * present minute without one. A change is kept in state as a full date, from which the calendar
 * and the boxes read their parts. Closing the sheet drops it, so cancelling reports nothing and
 * the next opening starts afresh.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { datePart, formatDateTime, parseDate, withPresentDay } from '@/core/records/dates';
import { t } from '@/core/texts';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { CustomBottomSheetNew, type SheetRef } from '../layers/CustomBottomSheetNew';
import { Calendar } from './Calendar';
import { TimeBox } from './TimeBox';

export interface DatePickerProps {
  sheetRef: SheetRef;
  mode?: 'date' | 'time' | 'datetime';
  title?: string;
  applyText?: string;
  /** The moment it opens on, as the service writes it; the present minute, when there is none. */
  value?: string | null;
  /**
   * Parsed like `value`. The calendar bars days outside the two bounds, and in the modes with a
   * time the result is also moved to the nearer bound.
   */
  minimum?: string;
  maximum?: string;
  /** Lets only the minutes 0, 15, 30 … be picked. */
  minuteStep?: number;
  /** Gets "DD.MM.YYYY" in the mode "date", otherwise "DD.MM.YYYY HH:mm:ss"; in the mode "time" by `withPresentDay`. */
  onPick: (text: string) => void;
}

const heights = { date: 510, time: 260, datetime: 580 };

const presentMinute = () => {
  const now = new Date();
  now.setSeconds(0, 0);
  return now;
};

/** The sheet in which a day, a time of day or both are picked. */
export function DatePicker({
  sheetRef,
  mode = 'datetime',
  title = t('SelectDate'),
  applyText = t('Apply'),
  value,
  minimum,
  maximum,
  minuteStep,
  onPick,
}: DatePickerProps) {
  // Undefined until a day or time is picked, which lets `current` follow `value` up to then.
  const [changed, setChanged] = useState<Date>();
  // The field may have been drawn hours before its sheet opens.
  const opened = useRef<Date>(undefined);
  const earliest = parseDate(minimum);
  const latest = parseDate(maximum);

  const within = (date: Date) => {
    if (earliest && date < earliest) return earliest;
    return latest && date > latest ? latest : date;
  };
  // Works on a copy, since `setHours` would alter the date that is passed in. Minutes go down to
  // the last full step: with a step of 15, 44 becomes 30.
  const at = (date: Date, hours: number, minutes: number) => {
    const moved = new Date(date);
    moved.setHours(hours, minuteStep ? Math.floor(minutes / minuteStep) * minuteStep : minutes);
    return moved;
  };
  const current = () => {
    if (changed) return changed;
    // Kept until the sheet closes, so that the time doesn't move on while the sheet is rendered
    // again.
    opened.current ??= presentMinute();
    const start = within(parseDate(value) ?? opened.current);
    return at(start, start.getHours(), start.getMinutes());
  };
  const apply = () => {
    // Only a changed time goes through `withPresentDay`; an untouched one keeps the day it opened
    // with.
    const picked = mode === 'time' && changed ? withPresentDay(changed) : current();
    // The mode "date" skips the bounds here: the calendar has already kept to them by day, and the
    // time is cut off below. The text is made before closing, because `onClose` empties the ref
    // that `current` reads.
    const text = formatDateTime(mode === 'date' ? picked : within(picked));
    sheetRef.current?.close();
    onPick(mode === 'date' ? datePart(text) : text);
  };

  const renderContent = () => {
    const picked = current();
    // Starts from the shown moment, so a new hour keeps the day and a new day keeps the hour.
    const setTime = (hours: number, minutes: number) => setChanged(at(picked, hours, minutes));
    return (
      <>
        {mode !== 'time' && (
          <Calendar value={picked} minimum={earliest} maximum={latest} onChange={setChanged} />
        )}
        {mode !== 'date' && (
          <View style={styles.time}>
            <TimeBox
              label="Saat"
              value={picked.getHours()}
              count={24}
              step={1}
              onChange={(hours) => setTime(hours, picked.getMinutes())}
            />
            <Label text=":" type="descriptionMedium" />
            <TimeBox
              label="Dakika"
              value={picked.getMinutes()}
              count={60}
              step={minuteStep ?? 5}
              onChange={(minutes) => setTime(picked.getHours(), minutes)}
            />
          </View>
        )}
      </>
    );
  };

  return (
    <CustomBottomSheetNew
      sheetRef={sheetRef}
      header={title}
      bottomSheetHeight={heights[mode]}
      onClose={() => {
        setChanged(undefined);
        opened.current = undefined;
      }}
      renderContent={renderContent}
      renderFooter={() => (
        <View style={styles.buttons}>
          <Button
            type="secondary"
            text={t('Cancel')}
            textType="normalMedium"
            style={styles.button}
            onPress={() => sheetRef.current?.close()}
          />
          <Button
            type="primary"
            text={applyText}
            textType="normalMedium"
            style={styles.button}
            onPress={apply}
          />
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  time: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, marginTop: 12 },
  buttons: { flexDirection: 'row', gap: 12, paddingBottom: 12 },
  button: { flex: 1 },
});
