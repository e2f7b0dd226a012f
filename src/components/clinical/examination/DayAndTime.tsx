import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { Label } from '@/components/widgets/basics/Label';
import { DateTimeField } from '@/components/widgets/pickers/DateTimeField';
import {
  DAY,
  datePart,
  formatDateTime,
  parseDate,
  timePart,
  today,
  withoutSeconds,
} from '@/core/records/dates';
import { Lines } from './Lines';

/** A moment of which the day and the time of day are picked apart; either can be missing. */
export interface DayAndTimeValue {
  day: string;
  /** "HH:mm" as it is picked, with seconds as the service sends it. */
  time: string;
  /** The day is the present one, which nobody has picked: a time after midnight belongs to the new day. */
  ofPresentDay?: boolean;
}

export const NO_MOMENT: DayAndTimeValue = { day: '', time: '' };

export function dayAndTimeOf(text: string | null | undefined): DayAndTimeValue {
  const [day = '', time = ''] = (text ?? '').trim().split(' ');
  return { day, time };
}

export const presentMoment = (now = formatDateTime()): DayAndTimeValue => ({
  ...dayAndTimeOf(withoutSeconds(now)),
  ofPresentDay: true,
});

/** As the service takes it; a single blank when there is neither. */
export const momentText = ({ day, time }: DayAndTimeValue) =>
  `${day} ${/^\d+:\d+$/.test(time) ? `${time}:00` : time}`;

/** The day of what has happened already: at ten past midnight, 23:45 was yesterday, also where the present day is held. */
function dayOfPast(day: string, time: string): string {
  const moment = parseDate(`${day} ${time}`)?.getTime() ?? 0;
  return moment - Date.now() > DAY / 2 ? datePart(formatDateTime(moment - DAY)) : day;
}

interface DayAndTimeProps {
  /** Stands above both. */
  title?: string;
  labels?: readonly [day: string, time: string];
  value: DayAndTimeValue;
  onChange: (value: DayAndTimeValue) => void;
  /** While false, both only show. */
  editing: boolean;
  /** It has happened already, and lies ahead in no case. */
  past?: boolean;
}

export const DayAndTime = ({
  title,
  labels: [dayLabel, timeLabel] = ['Tarih:', 'Saat:'],
  value,
  onChange,
  editing,
  past,
}: DayAndTimeProps) => {
  // Which day a time of the night before has moved: the next time starts from it again, unless a day is picked.
  const moved = useRef<{ from: string; to: string }>(undefined);
  const pickTime = (moment: string) => {
    const time = timePart(moment);
    const ofPresentDay = value.ofPresentDay || !value.day;
    const day = ofPresentDay ? today() : value.day;
    const change = (picked: string) => onChange({ day: picked, time, ...(ofPresentDay && { ofPresentDay }) });
    const isOverMidnight = value.day !== '' && value.day !== day;
    if (!past && !isOverMidnight) return change(day);
    const from = (!ofPresentDay && moved.current?.to === day && moved.current?.from) || day;
    moved.current = { from, to: dayOfPast(from, time) };
    change(moved.current.to);
  };
  return (
    <>
      {title && <Label text={title} type="smallBold" containerStyle={styles.title} />}
      <Lines>
        {editing ? (
          <DateTimeField
            face="field"
            mode="date"
            label={dayLabel}
            value={value.day}
            onChange={(day) => {
              moved.current = undefined;
              onChange({ day, time: value.time });
            }}
          />
        ) : (
          <DetailRow label={dayLabel} value={value.day} />
        )}
        {editing ? (
          <DateTimeField
            face="field"
            mode="time"
            minuteStep={15}
            label={timeLabel}
            value={value.time && `${value.day || today()} ${value.time}`}
            onChange={pickTime}
          />
        ) : (
          <DetailRow label={timeLabel} value={value.time} />
        )}
      </Lines>
    </>
  );
};

const styles = StyleSheet.create({ title: { marginTop: 12 } });
