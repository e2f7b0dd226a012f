/** Reading and comparing what records hold, as leniently as the hospital's own service does. */

export type Row = Record<string, unknown>;

export const isRow = (value: unknown): value is Row =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads a dotted path. A list on the way gives the values of all its entries. */
export function reader(path: string): (record: unknown) => unknown {
  const keys = path.split('.');
  const step = (value: unknown, from: number): unknown => {
    let current = value;
    for (let i = from; i < keys.length; i++) {
      if (Array.isArray(current)) return current.flatMap((entry) => step(entry, i));
      if (!isRow(current)) return undefined;
      current = current[keys[i] as string];
    }
    return current;
  };
  return (record) => step(record, 0);
}

/** "DD.MM.YYYY[ HH:mm[:ss]]" as a number that orders like the moment (20240131083000), else undefined. */
export function momentOf(value: unknown): number | undefined {
  if (typeof value !== 'string' || value.length < 10 || value[2] !== '.' || value[5] !== '.')
    return undefined;
  const day = Number(value.slice(6, 10) + value.slice(3, 5) + value.slice(0, 2));
  const time = Number(
    (value.slice(11, 13) || '00') + (value.slice(14, 16) || '00') + (value.slice(17, 19) || '00'),
  );
  return Number.isNaN(day + time) ? undefined : day * 1_000_000 + time;
}

/** A code is the same whether the record holds its id or the whole { id, adi }. */
const plain = (value: unknown) => (isRow(value) && 'id' in value ? value.id : value);

const token = (value: unknown): string | undefined => {
  const held = plain(value);
  if (held === null || held === undefined) return undefined;
  return typeof held === 'boolean' ? String(Number(held)) : String(held);
};

/** Ids and codes compare loosely: 5 is "5", true is 1. */
export const same = (a: unknown, b: unknown) => token(a) === token(b);

export const tokenOf = token;

/** Turkish texts without the difference between capitals and small letters, dotted and dotless i. */
export const folded = (value: unknown) =>
  String(plain(value) ?? '')
    .toLocaleLowerCase('tr')
    .replaceAll('ı', 'i');

const LETTERS: Record<string, string> = { ç: 'c~', ğ: 'g~', ı: 'h~', ö: 'o~', ş: 's~', ü: 'u~' };

/** Long lists are sorted again and again by the same names. */
const textKeys = new Map<string, string>();
const KEPT_KEYS = 100_000;

function textKey(text: string): string {
  const known = textKeys.get(text);
  if (known !== undefined) return known;
  const key = text
    .toLocaleLowerCase('tr')
    .replace(/[çğıöşü]/g, (letter) => LETTERS[letter] as string)
    .replace(/\d+/g, (digits) => digits.padStart(12, '0'));
  if (textKeys.size >= KEPT_KEYS) textKeys.clear();
  textKeys.set(text, key);
  return key;
}

/** A key that sorts numbers by value, moments by time and texts by the Turkish alphabet. */
export function sortKey(value: unknown): number | string {
  const held = Array.isArray(value) ? plain(value[0]) : plain(value);
  if (typeof held === 'number') return held;
  if (typeof held === 'boolean') return Number(held);
  return typeof held === 'string' ? (momentOf(held) ?? textKey(held)) : '';
}
