import { readBagCode } from './bagCode';
import { parseKarekod } from './karekod';

const GS = '\u001d';
const GTIN = '08699123456789';

describe('the code of a pack', () => {
  test('is kept in capitals, without separators, whatever language the phone speaks', () => {
    const turkish = jest.spyOn(String.prototype, 'toLocaleUpperCase').mockImplementation(() => 'İ');
    expect(parseKarekod(` 01${GTIN}21ab-i7${GS}1727013110k5x `)).toEqual({
      karekod: `01${GTIN}21ABI71727013110K5X`,
      gtin: GTIN,
      sn: 'ABI7',
      xd: '31/01/2027',
      bn: 'K5X',
    });
    turkish.mockRestore();
  });

  test.each([
    ['a serial that holds "17"', '21A17B1768123110L', { sn: 'A17B', xd: '31/12/2068' }],
    ['a serial that holds the expiry digits', '21A270131B1727013110L', { sn: 'A270131B', xd: '31/01/2027' }],
    [
      'a serial that looks like an expiry',
      `211234171911101055${GS}1728063010P7`,
      { sn: '1234171911101055', bn: 'P7' },
    ],
    ['the last century', '21A1769010110L', { xd: '01/01/1969' }],
    ['the end of a month', '21A1728020010L', { xd: '29/02/2028' }],
    ['digits that are no date', '21A1727133110L', { xd: '271331' }],
  ])('reads %s', (_, rest, expected) => {
    expect(parseKarekod(`01${GTIN}${rest}`)).toMatchObject(expected);
  });

  test.each([
    ['the batch before the expiry', `01${GTIN}21A10L17270131`],
    ['the serial last', `01${GTIN}1727013110L21A`],
    ['no serial', `01${GTIN}211727013110L`],
    ['no batch', `01${GTIN}21A1727013110`],
    ['another kind of code', '8699123456789'],
    ['nothing', ''],
  ])('refuses %s', (_, text) => expect(parseKarekod(text)).toBeUndefined());
});

test.each([
  ['24000001X7', { process: '24000001', group: '7' }],
  ['24000001X7X9', { process: '24000001', group: '7' }],
  ['24000001x7', undefined],
  ['24000001X', undefined],
  ['X7', undefined],
])('the bag code %s', (text, bag) => expect(readBagCode(text)).toEqual(bag));
