/**
 * Reads a number as people type it: "36,5" and "36.5" are the same. Empty text is no number (null);
 * text that can't be read as one number is `undefined`, which a form shows as an error at the field.
 */
export function readNumber(text: string | number | null | undefined): number | null | undefined {
  if (typeof text === 'number') return Number.isFinite(text) ? text : undefined;
  const typed = (text ?? '').trim();
  if (typed === '') return null;
  return /^[+-]?(\d+([.,]\d*)?|[.,]\d+)$/.test(typed) ? Number(typed.replace(',', '.')) : undefined;
}

/** A number, which the service may keep as text, as a Turkish reader writes it. Any other text stays as it is. */
export const numberText = (value: number | string | null | undefined): string =>
  value === null || value === undefined || Number.isNaN(value)
    ? ''
    : String(value).replace(/^(\s*[+-]?\d*)\.(\d+\s*)$/, '$1,$2');

/** A dose such as "2x0.5", with its numbers as a Turkish reader writes them. */
export const writtenDose = (dose: string | null | undefined): string =>
  (dose ?? '').split('x').map(numberText).join('x');

/** A typed number as the service reads it: its digits as they are, with a point between them. */
export const withPoint = (typed: number | string): string =>
  String(typed)
    .trim()
    .replace(',', '.')
    .replace(/^([+-]?)\./, '$10.')
    .replace(/\.$/, '');

/** What is wrong with a typed text as a number within these bounds, in words for the user. */
export function numberFlaw(typed: number | string, least = -Infinity, most = Infinity): string | undefined {
  const number = readNumber(typed);
  if (number === null) return undefined;
  if (number === undefined) return 'Sayı olarak okunamıyor';
  if (number > most) return `En fazla ${numberText(most)} olabilir`;
  return number < least ? `En az ${numberText(least)} olabilir` : undefined;
}

/**
 * What is wrong with a typed amount of whole units, such as millilitres or pieces: with "1.500" a Turkish reader means 1500,
 * and it would be read as 1.5.
 */
export function thousandsFlaw(typed: number | string | undefined): string | undefined {
  const text = String(typed ?? '').trim();
  return /^[+-]?(?!0\.)\d+\.\d{3}$/.test(text) ? `Noktasız yazınız: ${text.replace('.', '')}` : undefined;
}
