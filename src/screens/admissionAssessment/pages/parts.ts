import type { Choice } from '@/components/engines/form/inputs';

/** The assessment's own code lists share the beginning of their names. */
export const codes = (name: string) => `HemsireHastaTanilama${name}`;

export const choices = (...names: [id: number, adi: string][]): Choice[] =>
  names.map(([id, adi]) => ({ id, adi }));
