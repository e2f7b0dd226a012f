/*
 * Checks the rules behind the consultation lists and the detail screen: which criteria a filter
 * turns into, which colour a row gets, until when a consultation can be accepted and which tabs it
 * has. The functions are called directly with small objects, without rendering or requests.
 */
import { withoutNulls } from '@/core/service/nulls';
import { isTooLate } from './detail/consultation';
import { consultationTabs } from './detail/consultationTabs';
import { getColorText } from './list/rowColor';
import { type PolyclinicListItem, todaysVisits, type VisitFilter, visitLists } from './list/visits';

/**
 * Lays the filter over today's defaults and turns each criterion into a short text. Values of
 * sevkTarihi depend on the day of the run, so they are replaced by 'time'. The result stays
 * undefined if the list has no criteria to ask with.
 */
const asked = (step: 1 | 2, filter: Partial<VisitFilter>) =>
  visitLists[step]
    .criteria({ ...todaysVisits(), ...filter })
    ?.map(({ property, value }) => (property === 'sevkTarihi' ? 'time' : `${property}=${value}`));
const unit = { id: 7 };
const everything: Partial<VisitFilter> = {
  unit,
  doctor: { id: 3 },
  accepted: '1',
  triage: 2,
  firstName: 'Ali',
};

// Each row holds its name, the list, the filter and the criteria in their exact order, where
// undefined means that nothing is asked. The two lists treat a scanned number differently: from
// '24000050-2' list 1 keeps 24000050, and list 2 keeps it whole.
test.each<[string, 1 | 2, Partial<VisitFilter>, string[] | undefined]>([
  ['days alone ask for nothing', 1, {}, undefined],
  ['days alone ask for nothing', 2, {}, undefined],
  ['two letters ask for nothing', 2, { name: 'al' }, undefined],
  ['a unit', 1, { unit }, ['muayeneTipi=6', 'birimId=7', 'time', 'time']],
  [
    'a number on whichever day',
    1,
    { processNumber: '24000003', accepted: '0' },
    ['kabul=0', 'muayeneTipi=6', 'hastaGelisKodu=24000003'],
  ],
  [
    'the leading digits of a scanned number',
    1,
    { processNumber: '24000050-2' },
    ['muayeneTipi=6', 'hastaGelisKodu=24000050'],
  ],
  ['a scanned number as it is', 2, { processNumber: '24000050-2' }, ['hastaGelisKodu=24000050-2']],
  ['an unknown observation state asks for nothing', 2, { observation: 5 }, undefined],
  ['a name', 2, { name: 'ali' }, ['time', 'time', 'hastaAdiSoyadi=%ali']],
  [
    'the process number before all else but the name',
    2,
    { ...everything, processNumber: '24000003', identityNumber: '10', name: 'ali' },
    ['hastaGelisKodu=24000003', 'hastaAdiSoyadi=%ali'],
  ],
  [
    'everything together',
    2,
    everything,
    ['birimId=7', 'personelId=3', 'kabul=1', 'time', 'time', 'triaj=2', 'hastaAdi=%Ali'],
  ],
  [
    'who is under observation now',
    2,
    { observation: 1 },
    ['poliklinik.musahadeyeAlindi=1', 'poliklinik.musahadeCikisTarihi=null'],
  ],
  ['who has been observed', 2, { observation: 2 }, ['poliklinik.musahadeyeAlindi=1', 'time', 'time']],
  [
    'who has never been observed',
    2,
    { observation: 3 },
    ['poliklinik.musahadeyeAlindi=null', 'poliklinik.musahadeCikisTarihi=null', 'time', 'time'],
  ],
  [
    'who has been observed for long',
    2,
    { observation: 4 },
    ['poliklinik.musahadeyeAlindi=1', 'poliklinik.musahadeCikisTarihi=null', 'musahadeDurum=4'],
  ],
])('%s (list %i)', (_case, step, filter, wanted) => {
  expect(asked(step, filter)).toEqual(wanted);
});

// The second and third rows differ only in `randevu`: 0 is marked, a missing one is not. Likewise
// a null `oncelik` that went through `withoutNulls` is marked, while an empty row is not.
test.each<[Partial<PolyclinicListItem>, string | undefined]>([
  [{ pelkEkRandevu: 1, muayeneTipi: 6 }, '#40E0D0'],
  [{ randevuTipi: 9, randevu: 0 }, '#2E2EFE'],
  [{ randevuTipi: 9 }, undefined],
  [{ randevu: '', oncelik: '65 yaş üstü', odemeTuruId: 2 }, '#843179'],
  [{ poliklinikAcilHastaNakilId: 7 }, '#2E2EFE'],
  [withoutNulls({ oncelik: null }) as object, '#843179'],
  [{}, undefined],
])('a row with %j is marked %s', (row, color) => {
  expect(getColorText({ id: 1, hastaGelisId: 2, ...row })).toBe(color);
});

test('a consultation can be accepted for twelve hours, and shows results from then on', () => {
  // Months count from 0, so 4 matches the 05 in the texts below. At 20:30, a consultation sent at
  // 08:31 is 11 hours and 59 minutes old and can still be accepted; one sent at 08:30 is exactly
  // twelve hours old and is too late. One without a time is never too late.
  jest.useFakeTimers({ now: new Date(2026, 4, 2, 20, 30) });
  const sent = (sevkTarihi?: string) => isTooLate({ birimSevk: { sevkTarihi } });
  expect(sent('02.05.2026 08:31:00')).toBe(false);
  expect(sent('02.05.2026 08:30:00')).toBe(true);
  expect(sent(undefined)).toBe(false);

  // Only a `kabul` of 0 holds the service tab back; a missing value counts like 1.
  const titles = (kabul?: number) => consultationTabs({ birimSevk: { kabul } }).map(({ key }) => key);
  expect([titles(0), titles(1), titles()]).toEqual([['sevk'], ['sevk', 'service'], ['sevk', 'service']]);
});
