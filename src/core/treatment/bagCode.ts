/** A medication bag: the process number of its patient and the order group that it holds. */
export interface Bag {
  process: string;
  group: string;
}

/** Reads "24000001X7"; nothing while the code isn't whole. */
export function readBagCode(text: string): Bag | undefined {
  const [process, group] = text.split('X');
  return process && group ? { process, group } : undefined;
}

export const bagCode = ({ process, group }: Bag) => `${process}X${group}`;
