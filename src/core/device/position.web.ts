/*
 * Wraps the browser's position callbacks in a promise, which rejects when geolocation is absent or
 * reports an error.
 */
import type { Position } from './position';

export const currentPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    if (!navigator.geolocation) return reject(new Error('This browser knows no position'));
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
    });
  });
