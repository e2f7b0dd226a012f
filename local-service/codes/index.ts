import type { CodeEntry } from '../engine/area';

export const codeLists: Record<string, CodeEntry[]> = {
  EvetHayir: [
    { id: 1, adi: 'Evet' },
    { id: 0, adi: 'Hayır' },
  ],
};
