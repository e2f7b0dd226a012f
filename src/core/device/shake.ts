import { AppState } from 'react-native';

const FORCE = 2.2;
const PAUSE = 1000;

/** Calls when the device is shaken; returns how to stop. The sensor rests while the application is in the background. */
export function onShake(shaken: () => void): () => void {
  // Loaded after the first screen is there.
  const { Accelerometer } = require('expo-sensors') as typeof import('expo-sensors');
  Accelerometer.setUpdateInterval(100);
  let last = 0;
  const listen = () =>
    Accelerometer.addListener(({ x, y, z }) => {
      if (Math.hypot(x, y, z) < FORCE || Date.now() - last < PAUSE) return;
      last = Date.now();
      shaken();
    });
  let listener: ReturnType<typeof listen> | undefined = listen();
  const watch = AppState.addEventListener('change', (state) => {
    listener?.remove();
    listener = state === 'active' ? listen() : undefined;
  });
  return () => {
    listener?.remove();
    watch.remove();
  };
}
