/*
 * Checks that opening and sending a stored evaluation keeps its answers, and which measures may be
 * typed.
 */
import { sentInputs } from '@/components/engines/form/sending';
import { evaluationEntries, isTypable, openingInputs } from './anaesthesiaForm';

const sentOf = (stored: object) => sentInputs(evaluationEntries.flat(), openingInputs({ ...stored }));

test('a stored evaluation goes back as it came', () => {
  const stored = {
    tarih: '05.03.2025 14:20:00',
    boy: 112,
    kilo: 18.4,
    solunumList: [{ id: 5 }, { id: 2 }],
    solunumAciklama: 'Bronşiolit',
    sigara: 1,
    paketGun: '',
    mallampati: 3,
    asaSkoruList: [{ id: 3 }, { id: 8 }],
  };
  // Measures return as texts and lists as bare ids. Fields that weren't stored get their opening
  // values, such as 1 for an airway.
  expect(sentOf(stored)).toMatchObject({
    ...stored,
    boy: '112',
    kilo: '18.4',
    solunumList: [5, 2],
    asaSkoruList: [3, 8],
    agizAcikligi: 1,
    alerji: 0,
    yorum: '',
  });
});

// Refused are four digits, a space and a sign.
test.each([
  ['12,5', true],
  ['175.5', true],
  ['', true],
  ['1750', false],
  ['12 5', false],
  ['-3', false],
])('a weight of %p can be typed: %p', (kilo, possible) => {
  expect(isTypable({ kilo })).toBe(possible);
});
