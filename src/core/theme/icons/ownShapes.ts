/*
 * Holds the drawings made here, as data on the same grid of 24 that `icon` draws. They carry no
 * colour, except for the white centre of the blossom, and so take that of the icon.
 */
import type { Shapes } from './drawing';

/**
 * `as const` keeps the pair a tuple, as `Shapes` demands; otherwise it would widen to an array of
 * mixed items.
 */
const path = (d: string) => ['path', { d }] as const;
const circle = (cx: number, cy: number, r: number) => ['circle', { cx, cy, r }] as const;

const bedFrame = [path('M3 6v14'), path('M3 16h18'), path('M21 20v-5')];

export const emptyBed: Shapes = [...bedFrame, path('M3 12h15a3 3 0 0 1 3 3')];
/**
 * Like the empty bed's mattress, the blanket ends at (21, 15), the top of the frame's foot post;
 * moving one means moving the other.
 */
export const occupiedBed: Shapes = [...bedFrame, circle(7, 10.5, 2), path('M12 16V9h5a4 4 0 0 1 4 4v2')];

export const man: Shapes = [
  circle(12, 4.5, 2.5),
  path('M9 22v-7H7v-4a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v4h-2v7'),
  path('M12 15v7'),
];
export const woman: Shapes = [circle(12, 4.5, 2.5), path('M10 9h4l4 8h-3v5H9v-5H6z')];

/** Blood that is led in a circle. */
export const dialysis: Shapes = [
  path('M3 12a9 9 0 0 1 15.5-6.2L21 8'),
  path('M21 3v5h-5'),
  path('M21 12a9 9 0 0 1-15.5 6.2L3 16'),
  path('M3 21v-5h5'),
  path('M12 8c1.7 1.9 2.5 3.2 2.5 4.5a2.5 2.5 0 0 1-5 0C9.5 11.2 10.3 9.9 12 8z'),
];

export const chestFilm: Shapes = [
  ['rect', { x: 3, y: 3, width: 18, height: 18, rx: 2 }],
  path('M12 7v10'),
  path('M7.5 9.5C9 8 15 8 16.5 9.5'),
  path('M7.5 13C9 11.5 15 11.5 16.5 13'),
  path('M8.5 16.5c1-1 6-1 7 0'),
];

export const babyBottle: Shapes = [
  path('M10.5 5.5C10.5 3 13.5 3 13.5 5.5'),
  path('M8 8.5c0-2 1-3 2.5-3h3c1.5 0 2.5 1 2.5 3z'),
  path('M8 8.5V20a2 2 0 0 0 2 2h4a2 2 0 0 0 2-2V8.5'),
  path('M8 13h3'),
  path('M8 17h3'),
];

/**
 * Centres lie 6 from the middle, clockwise from the top: 0° gives (12, 6), 60° about (17.2, 9).
 * Neighbours are also 6 apart, so petals of radius 3.5 overlap slightly.
 */
const petals = [0, 60, 120, 180, 240, 300].map((angle) => {
  const turn = (angle * Math.PI) / 180;
  return circle(12 + 6 * Math.sin(turn), 12 - 6 * Math.cos(turn), 3.5);
});
/**
 * Later shapes cover earlier ones, so the white disc must stay last. Its own `fill` overrides the
 * one inherited from the drawing.
 */
export const blossom: Shapes = [
  ...petals,
  circle(12, 12, 3),
  ['circle', { cx: 12, cy: 12, r: 2.5, fill: 'white' }],
];
