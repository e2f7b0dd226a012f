/** What the data-matrix code of a drug's pack says. */
export interface ParsedKarekod {
  /** The whole code as the service keeps it: without separators, in capitals. */
  karekod: string;
  /** Trade item number. */
  gtin: string;
  /** Serial number. */
  sn: string;
  /** Expiry date, "DD/MM/YYYY". */
  xd: string;
  /** Batch. */
  bn: string;
}

/**
 * Item number (01), serial (21), expiry (17) and batch (10), back to back. Where a separator ends the serial, digits in it
 * that look like an expiry are passed over.
 */
const LAYOUT = /^\|?01(.{14})21([^|]+?)\|?17(.{6})10([^|]+)\|?$/s;
const SEPARATOR = '\u001d';

/** "YYMMDD"; the day 00 stands for the end of the month. Digits that name no date are shown as they are. */
function expiryText(digits: string): string {
  const [year = 0, month = 0, day = 0] = (digits.match(/\d\d/g) ?? []).map(Number);
  const fullYear = year + (year > 68 ? 1900 : 2000);
  const lastDay = new Date(fullYear, month, 0).getDate();
  if (!/^\d{6}$/.test(digits) || month < 1 || month > 12 || day > lastDay) return digits;
  return [day || lastDay, month]
    .map((part) => String(part).padStart(2, '0'))
    .concat(`${fullYear}`)
    .join('/');
}

/** Reads a pack's code; nothing when the text is none. */
export function parseKarekod(text: string): ParsedKarekod | undefined {
  // Capitals by the alphabet of the code, not by the phone's language: a Turkish phone turns "i" into "İ".
  const clean = (part: string) => part.replace(/[^\w\s]/g, '').toUpperCase();
  const karekod = clean(text).trim();
  const separated = text.trim().split(SEPARATOR).map(clean).join('|');
  const [, gtin, sn, expiry, bn] = LAYOUT.exec(separated) ?? LAYOUT.exec(karekod) ?? [];
  return gtin && sn && expiry && bn ? { karekod, gtin, sn, xd: expiryText(expiry), bn } : undefined;
}
