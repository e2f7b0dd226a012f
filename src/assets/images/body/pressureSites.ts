import type { BodyMark } from './BodyDiagram';

/** Where lying and sitting press on skin over bone. */
export const pressureSites: readonly BodyMark[] = [
  { view: 'front', x: -10, y: 18, text: 'Kulak' },
  { view: 'front', x: -25, y: 54, text: 'Omuz' },
  { view: 'front', x: -18, y: 110, text: 'Kalça yanı' },
  { view: 'front', x: -11, y: 160, text: 'Diz' },
  { view: 'front', x: -12, y: 206, text: 'Ayak bileği' },
  { view: 'back', x: 0, y: 14, text: 'Başın arkası' },
  { view: 'back', x: 11, y: 60, text: 'Kürek kemiği' },
  { view: 'back', x: 29, y: 86, text: 'Dirsek' },
  { view: 'back', x: 0, y: 103, text: 'Kuyruk sokumu' },
  { view: 'back', x: 9, y: 119, text: 'Oturma kemiği' },
  { view: 'back', x: 10, y: 216, text: 'Topuk' },
];
