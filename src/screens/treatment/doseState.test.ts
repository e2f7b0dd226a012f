import { parseDate } from '@/core/records/dates';
import type { DoseOrder, PlannedDose } from '@/core/records/plannedDose';
import { canTick, choiceOf, questionOfDay, stateOf } from './doseState';

let lastId = 0;
const dose = (fields: Partial<PlannedDose> = {}, order: DoseOrder = {}): PlannedDose => ({
  id: ++lastId,
  orderOnay: 1,
  uygulamaDurumu: 2,
  eorderPlan: { eorder: { durum: 1, ...order } },
  ...fields,
});
const own = { eorderKendiIlaclari: { id: 1 } };

test.each<[string, PlannedDose, string]>([
  ['given', dose({ uygulamaDurumu: 1 }), 'applied'],
  ['given, then stopped', dose({ uygulamaDurumu: 1 }, { durum: 2 }), 'applied'],
  ['an own medicine given without approval', dose({ uygulamaDurumu: 1, orderOnay: 0 }, own), 'applied'],
  ['stopped', dose({}, { durum: 2 }), 'stopped'],
  ['planned', dose({ uygulamaDurumu: undefined }), 'notApplied'],
  ['an own medicine', dose({ orderOnay: 0 }, own), 'notApplied'],
  ['not approved', dose({ orderOnay: 0 }), 'notApproved'],
  ['given without approval', dose({ orderOnay: 0, uygulamaDurumu: 1 }), 'notApproved'],
  ['only entered', dose({}, { durum: 0 }), 'other'],
])('a dose that is %s', (_, shown, state) => expect(stateOf(shown)).toBe(state));

describe('a dose that may be meant for another night is asked about', () => {
  afterEach(() => jest.useRealTimers());

  test.each([
    ['29.12.2026 00:05', '29.12.2026 23:00', '23 saat sonra'],
    ['28.12.2026 23:50', '28.12.2026 00:00', '24 saat önce'],
    ['29.12.2026 00:05', '28.12.2026 23:00', undefined],
    ['28.12.2026 08:10', '28.12.2026 20:00', undefined],
    ['28.12.2026 18:05', '29.12.2026 06:00', '12 saat sonra'],
    ['28.12.2026 23:10', '29.12.2026 00:00', undefined],
    ['28.12.2026 19:50', '28.12.2026 00:00', undefined],
    ['28.12.2026 08:10', undefined, undefined],
  ])('at %s about that of %s: %s', (now, planned, distance) => {
    jest.useFakeTimers({ now: parseDate(now) });
    const asked = dose({ tarih: planned, planlananUygulamaSaati: planned, stok: { adi: 'ASPİRİN' } });
    const question = `ASPİRİN: ${planned}, ${distance}. Yine de devam edilsin mi?`;
    expect(questionOfDay([dose(), asked])).toBe(distance && question);
  });
});

describe('ticks', () => {
  const open = dose();
  const given = dose({ uygulamaDurumu: 1 });
  const coded = dose({ stok: { zorunluKarekod: 1 } });

  test('only doses that can be given together, and given ones only before them', () => {
    const none = choiceOf([], [open]);
    const stopped = dose({ uygulamaDurumu: 1 }, { durum: 2 });
    const unapproved = dose({ orderOnay: 0 }, own);
    expect([open, given, coded, stopped, unapproved].map((one) => canTick(one, none))).toEqual([
      true,
      true,
      true,
      false,
      false,
    ]);
    const chosen = choiceOf([given.id, open.id], [open, given]);
    expect(chosen).toEqual({ ticked: [given, open], toApply: [open] });
    expect([dose(), given, coded].map((one) => canTick(one, chosen))).toEqual([true, false, false]);
  });

  test('a dose that was given, stopped or filtered out meanwhile is not given again', () => {
    const [first, second, third] = [dose(), dose(), dose()];
    const reloaded = [
      { ...first, uygulamaDurumu: 1 },
      { ...second, eorderPlan: { eorder: { durum: 2 } } },
    ];
    expect(choiceOf([first.id, second.id, third.id], reloaded)).toEqual({
      ticked: [reloaded[0]],
      toApply: [],
    });
  });
});
