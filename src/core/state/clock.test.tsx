/*
 * Drives the displayed time and the stale readers through background and foreground turns under
 * fake timers, with the network's answer mocked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getNetworkStateAsync } from 'expo-network';
import { AppState, type AppStateStatus } from 'react-native';
import { onStale, useNow } from './clock';

test('a phone that wakes shows the present time, and reads once it has a network, though nothing tells of one', async () => {
  jest.useFakeTimers({ now: new Date(2027, 2, 1, 9, 0) });
  const listened = jest.mocked(AppState.addEventListener).mockClear();
  const turn = (state: AppStateStatus) => act(async () => listened.mock.calls[0]?.[1](state));
  const network = jest.mocked(getNetworkStateAsync);
  const read = jest.fn();
  const stop = onStale(read);
  const { result, unmount } = renderHook(useNow);

  await turn('background');
  // Setting the system time fires no timer, as in a sleeping device, so only the turn to active
  // can bring 11:30 to the screen.
  jest.setSystemTime(new Date(2027, 2, 1, 11, 30));
  network.mockResolvedValue({ isConnected: false });
  await turn('active');
  expect(result.current).toMatch(/11:30/);
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(read).not.toHaveBeenCalled();
  network.mockResolvedValue({ isConnected: true });
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(read).toHaveBeenCalledTimes(1);

  network.mockResolvedValue({ isConnected: false });
  await turn('background');
  await turn('active');
  // Display and reader share one interval, so it ends only when both have left, here with a wait
  // for the network still open.
  unmount();
  stop();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(jest.getTimerCount()).toBe(0);
});
