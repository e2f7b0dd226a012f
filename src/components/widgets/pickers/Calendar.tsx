/*
 * Draws one month as rows of seven cells and reports the pressed day. The month on view is the
 * only state; the chosen day stays with the caller and comes back as `value`. The arrows change
 * the month on view without touching the choice. From that month come the number of blank cells,
 * the length and the weeks, and each cell then checks itself against the bounds, today and
 * `value`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';
import { staysChosen } from '../basics/staysChosen';

const { colors } = defaultTheme;

const MONTHS = [
  'Ocak',
  'Şubat',
  'Mart',
  'Nisan',
  'Mayıs',
  'Haziran',
  'Temmuz',
  'Ağustos',
  'Eylül',
  'Ekim',
  'Kasım',
  'Aralık',
];
const WEEKDAYS = ['Pt', 'Sa', 'Ça', 'Pe', 'Cu', 'Ct', 'Pz'];

interface CalendarProps {
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** Gets the pressed day with the time of `value`. */
  onChange: (date: Date) => void;
}

/**
 * Makes days comparable without their time: 5 March 2024 gives 20240205, as months count from 0.
 * Later days always give higher numbers.
 */
const dayNumber = (date: Date) => date.getFullYear() * 10000 + date.getMonth() * 100 + date.getDate();

/** One month to pick a day from; weeks begin on Monday. */
export function Calendar({ value, minimum, maximum, onChange }: CalendarProps) {
  // Read from `value` on the first render only, so a later `value` in another month doesn't turn
  // the page. The day is kept at 1, because a 31st would spill over into the month after a shorter
  // one.
  const [month, setMonth] = useState(() => new Date(value.getFullYear(), value.getMonth(), 1));
  const year = month.getFullYear();
  // `Date` carries the months over: December plus 1 becomes January of the next year, and minus 12
  // the same month a year earlier.
  const turn = (months: number) => setMonth(new Date(year, month.getMonth() + months, 1));

  // `getDay` counts from Sunday as 0; the shift makes Monday 0 and Sunday 6.
  const daysBefore = (month.getDay() + 6) % 7;
  // Day 0 of the next month is the last day of this one.
  const length = new Date(year, month.getMonth() + 1, 0).getDate();
  // A month of 30 days that begins on a Sunday has 6 cells before it, so 36 cells need 6 weeks:
  // the first runs from -5 to 1, the last from 30 to 36.
  const weeks = Array.from({ length: Math.ceil((daysBefore + length) / 7) }, (_, week) =>
    WEEKDAYS.map((_name, weekday) => week * 7 + weekday - daysBefore + 1),
  );
  const today = dayNumber(new Date());

  const renderDay = (day: number) => {
    // Cells outside the month stay empty but keep their width, so the days stand under their
    // weekdays.
    if (day < 1 || day > length) return <View key={day} style={styles.cell} />;
    const date = new Date(
      year,
      month.getMonth(),
      day,
      value.getHours(),
      value.getMinutes(),
      value.getSeconds(),
    );
    const number = dayNumber(date);
    const isChosen = number === dayNumber(value);
    // Bounds count by day, so the day of `minimum` can be pressed even if the time of `value` is
    // earlier than that of `minimum`.
    const disabled =
      (minimum !== undefined && number < dayNumber(minimum)) ||
      (maximum !== undefined && number > dayNumber(maximum));
    return (
      <Pressable
        key={day}
        style={styles.cell}
        disabled={disabled}
        onPress={() => onChange(date)}
        accessibilityRole="button"
        accessibilityLabel={`${day} ${MONTHS[month.getMonth()]} ${year}`}
        {...staysChosen(isChosen)}
      >
        <View style={[styles.day, number === today && styles.today, isChosen && styles.chosen]}>
          <Label
            text={day}
            type="normalMedium"
            style={[disabled && styles.disabled, isChosen && { color: colors.White }]}
          />
        </View>
      </Pressable>
    );
  };

  // The sign of `months` picks the direction of the arrow, and a whole year draws it twice.
  const turnButton = (
    label: string,
    months: number,
    Icon = months < 0 ? Icons.IndicatorLeft : Icons.IndicatorRight,
  ) => (
    <Pressable
      style={styles.turn}
      onPress={() => turn(months)}
      accessibilityRole="button"
      accessibilityLabel={label}
    >
      {Math.abs(months) === 12 && (
        <Icon width={14} height={14} fill={colors.NeonBlue} style={styles.double} />
      )}
      <Icon width={14} height={14} fill={colors.NeonBlue} />
    </Pressable>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.week}>
        {turnButton('Önceki yıl', -12)}
        {turnButton('Önceki ay', -1)}
        <Label
          text={`${MONTHS[month.getMonth()]} ${year}`}
          type="normalBold"
          style={styles.centred}
          containerStyle={styles.month}
        />
        {turnButton('Sonraki ay', 1)}
        {turnButton('Sonraki yıl', 12)}
      </View>
      <View style={styles.week}>
        {WEEKDAYS.map((name) => (
          <Label
            key={name}
            text={name}
            type="LabelLabel2"
            style={styles.weekday}
            containerStyle={styles.month}
          />
        ))}
      </View>
      {weeks.map((days) => (
        <View key={days[0]} style={styles.week}>
          {days.map(renderDay)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { width: '100%', maxWidth: 400, alignSelf: 'center' },
  week: { flexDirection: 'row', alignItems: 'center' },
  turn: { width: 44, height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  double: { marginRight: -6 },
  month: { flex: 1, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  weekday: { textAlign: 'center', color: colors.Grey, paddingVertical: 4 },
  cell: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  day: { width: 38, height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  today: { borderWidth: 1, borderColor: colors.NeonBlue },
  chosen: { backgroundColor: colors.NeonBlue },
  disabled: { color: colors.Silver },
});
