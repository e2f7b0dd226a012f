/*
 * Checks how correcting the time of a past moment carries its day across midnight and back,
 * through a wrapper that feeds each change in again as the next value.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LayerHost } from '@/components/widgets/layers/layers';
import { open, press } from '@/testing/user';
import { DayAndTime, type DayAndTimeValue, presentMoment } from './DayAndTime';

// Months count from 0, so this is ten past midnight on 14 May 2024. 23:45 on the 14th then lies 23
// h 35 min ahead, more than half a day, and is taken for the 13th.
jest.useFakeTimers({ now: new Date(2024, 4, 14, 0, 10) });

function Entry({ start, past }: { start: DayAndTimeValue; past: boolean }) {
  const [value, onChange] = useState(start);
  return <DayAndTime value={value} onChange={onChange} editing past={past} />;
}

async function pickTime(hour: string, minute: string) {
  await press(/^Saat:/);
  fireEvent.changeText(screen.getByLabelText('Saat'), hour);
  fireEvent.changeText(screen.getByLabelText('Dakika'), minute);
  await press('Uygula');
}

// In the second row, 23:45 on the 12th is already over, so neither correction moves the day.
test.each([
  ['14.05.2024', ['13.05.2024', '14.05.2024']],
  ['12.05.2024', ['12.05.2024', '12.05.2024']],
])('what is dated after midnight, from %s: 23:45, and then corrected to 00:00', async (day, days) => {
  await open(
    <>
      <Entry start={{ day, time: '00:10' }} past />
      <LayerHost />
    </>,
  );
  await pickTime('23', '45');
  screen.getByText(days[0] as string);
  await pickTime('00', '00');
  screen.getByText(days[1] as string);
});

// Even without `past` the day moves, because the held 13.05 differs from today's 14.05.
test.each([true, false])(
  'what began by itself before midnight, and is corrected after it (past: %s)',
  async (past) => {
    await open(
      <>
        <Entry start={presentMoment('13.05.2024 23:50:12')} past={past} />
        <LayerHost />
      </>,
    );
    await pickTime('23', '45');
    screen.getByText('13.05.2024');
    await pickTime('00', '00');
    screen.getByText('14.05.2024');
  },
);
