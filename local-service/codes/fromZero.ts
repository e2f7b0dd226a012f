/** Names in their order, numbered from 0. */
export const fromZero = (...names: string[]): Record<string, string> => Object.fromEntries(names.entries());
