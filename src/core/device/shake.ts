import { AppState } from 'react-native';

/** In g. A phone that is put down hard, or carried at a run, reaches it too, but not that often in a second. */
const FORCE = 2.2;
const STRONG_READINGS = 4;
const SECOND = 1000;

/** Calls when the device is shaken; returns how to stop. The sensor rests while the application is in the background. */
export function onShake(shaken: () => void): () => void {
  // Loaded after the first screen is there.
  const { Accelerometer } = require('expo-sensors') as typeof import('expo-sensors');
  Accelerometer.setUpdateInterval(100);
  let strong: number[] = [];
  const listen = () =>
    Accelerometer.addListener(({ x, y, z }) => {
      if (Math.hypot(x, y, z) < FORCE) return;
      const now = Date.now();
      strong = [...strong.filter((time) => now - time < SECOND), now];
      if (strong.length < STRONG_READINGS) return;
      strong = [];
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
