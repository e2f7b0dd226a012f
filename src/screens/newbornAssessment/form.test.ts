/*
 * Tests the form definition without drawing it, against a faked service: what an update sends,
 * what a new assessment takes from the data known at birth, and what it starts with.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import { fakeService } from '@/testing/fakeService';
import { savingFor } from '@/testing/saving';
import { MAIN } from './assessment';
import { assessmentForm } from './form';

test.each<[string, Inputs | undefined, Inputs]>([
  ['no nurse has admitted the newborn', undefined, { kabulEdenHemsire: { id: 5 } }],
  ['a nurse has', { id: 9, kimlik: { adiSoyadi: 'SİBEL UÇAR' } }, {}],
])('an update sends the picked nurse only if %s', async (_case, kabulEdenHemsire, sent) => {
  const stored = { id: 7, deriTipiList: [{ id: 2, adi: 'Sarı' }], gorusmeYapilanKisi: 'Babası' };
  // The two lists must be gone from the body, while `x` stands for any other field and must
  // survive.
  const whole = {
    [MAIN]: { ...stored, kabulEdenHemsire },
    ilacTeslimList: [],
    hastaGelisimBilgiList: [],
    x: 1,
  };
  fakeService({ 'nurse/get/HemsireYenidoganHastaTanilama/7': { data: whole } });
  const changes = { kVitamini: 1, kabulEdenHemsire: { id: 5 } };
  // The first argument is empty because an update builds its body from the newly read whole and
  // `over` alone.
  const body = assessmentForm({ id: 7 }).body?.(
    {},
    savingFor({}, { editing: true, over: (newest) => ({ ...newest, ...changes }) }),
  );
  // The entry with id 2 has become the bare 2, as `editable` does it.
  expect(await body).toEqual({ [MAIN]: { ...stored, deriTipiList: [2], kVitamini: 1, ...sent }, x: 1 });
});

// One entry without an id gives no list at all, but an empty list is kept. The time 14:20 gains
// ':00', and an empty `anneTc` counts where null does not.
test.each<[known: unknown, taken: Inputs]>([
  [
    { asiList: [{ id: 3 }, { id: 1 }], dogumTarihi: '05.03.2024 14:20', anneTc: '' },
    { asilarList: [3, 1], dogumTarihi: '05.03.2024 14:20:00', anneTc: '' },
  ],
  [{ asiList: [{}], dogumTarihi: '', anneTc: null }, {}],
  [{ asiList: [] }, { asilarList: [] }],
  ['', {}],
])('of what is known at birth, %j, a new assessment takes %j', async (known, taken) => {
  fakeService({ 'nurse/get/HemsireYenidoganHastaTanilama/info/42': known });
  expect(await assessmentForm().later?.(async () => 42, false)).toEqual({ inputs: taken });
});

test('the present time is no time of birth', () => {
  expect(assessmentForm().start?.({})).not.toHaveProperty('dogumTarihi');
});
