import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { LayerHost } from '@/components/widgets/layers/layers';
import { open, press } from '@/testing/user';
import { DayAndTime } from './DayAndTime';

jest.useFakeTimers({ now: new Date(2024, 4, 14, 0, 10) });

function Entry({ day }: { day: string }) {
  const [value, onChange] = useState({ day, time: '00:10' });
  return <DayAndTime value={value} onChange={onChange} editing past />;
}

async function pickTime(hour: string, minute: string) {
  await press(/^Saat:/);
  fireEvent.changeText(screen.getByLabelText('Saat'), hour);
  fireEvent.changeText(screen.getByLabelText('Dakika'), minute);
  await press('Uygula');
}

test.each([
  ['14.05.2024', ['13.05.2024', '14.05.2024']],
  ['12.05.2024', ['12.05.2024', '12.05.2024']],
])('what is dated after midnight, from %s: 23:45, and then corrected to 00:00', async (day, days) => {
  await open(
    <>
      <Entry day={day} />
      <LayerHost />
    </>,
  );
  await pickTime('23', '45');
  screen.getByText(days[0] as string);
  await pickTime('00', '00');
  screen.getByText(days[1] as string);
});
