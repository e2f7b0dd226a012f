/*
 * Checks the bodies that the restraint form and the agitation form build, and the messages with
 * which they refuse to save. A fake service answers the read of restraint 5 with `stored`, and
 * `bodyOf` runs a form's `body` against it as a save would. Both forms read the record anew before
 * they send it, so the expectations compare with `stored` and not with what the form had opened.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { showToast } from '@/core/state/toasts';
import { fakeService } from '@/testing/fakeService';
import { savingFor } from '@/testing/saving';
import { agitationForm } from './agitationForm';
import { restraintForm } from './restraintForm';

jest.mock('@/core/state/toasts', () => ({ showToast: jest.fn() }));

const nurse = { id: 7, kimlik: { adiSoyadi: 'ZEYNEP KORKMAZ' } };
const physician = { id: 9, kimlik: { adiSoyadi: 'MURAT AKSOY' } };
const stored = {
  id: 5,
  hastaKisitlama: { davranis: 2, kstKararVerenPersonel: physician, birimSevk: { id: 1 } },
  ajiteDurumuList: [
    { id: 31, tarih: '01.03.2026 08:00:00', hemsire: nurse },
    { id: 32, tarih: '01.03.2026 10:00:00', hemsire: nurse },
  ],
  farmakolojikTedaviList: [{ id: 41, ilac: { id: 3, adi: 'HALOPERİDOL' } }],
};

beforeEach(() => {
  fakeService({ 'patient/get/hastaKisitlama/5': { data: stored } });
});

/**
 * The round trip through JSON drops members that are undefined, as sending would.
 * `not.toHaveProperty` below depends on it, because `changedRestraint` sets `ajiteDurumuList` even
 * when there is none. Inputs with an id count as editing.
 */
const bodyOf = async (form: RecordFormDef, sent: Inputs, changes: Inputs = {}) =>
  JSON.parse(
    JSON.stringify(
      await form.body(
        sent,
        savingFor({ referralId: 42 }, { record: sent, editing: sent.id !== undefined, changes }),
      ),
    ),
  );

test('a change is laid over the restraint as it stands now, whatever others have entered', async () => {
  const opened = { id: 5, davranis: 1, kstKararVerenPersonel: { id: 9 }, kstSonlandirmaNot: 'Sakin' };
  // `davranis` was 1 when the form opened and is 2 in the store; as it isn't among the changes, 2
  // is sent. The physician and the stay shrink to their ids, and each nurse loses `kimlik`.
  expect(await bodyOf(restraintForm(true), opened, { kstSonlandirmaNot: 'Sakin' })).toEqual({
    ...stored,
    hastaKisitlama: {
      id: 5,
      davranis: 2,
      kstSonlandirmaNot: 'Sakin',
      kstKararVerenPersonel: { id: 9 },
      birimSevk: { id: 1 },
    },
    ajiteDurumuList: stored.ajiteDurumuList.map((entry) => ({ ...entry, hemsire: { id: 7 } })),
  });
});

test('an entry of the follow-up is added, or takes the place of its former version', async () => {
  const form = agitationForm(5, 8, false);
  // Entry 31 is cut off, since neither case touches it; what is left begins with entry 32.
  const sentEntries = async (entry: Inputs) => (await bodyOf(form, entry)).ajiteDurumuList.slice(1);
  const tarih = '01.03.2026 12:00:00';
  const hemsire = { id: 8 };
  expect(await sentEntries({ tarih, tansiyon: '120/80' })).toEqual([
    { id: 32, tarih: '01.03.2026 10:00:00', hemsire: { id: 7 } },
    { id: null, tarih, tansiyon: 120, hemsire },
  ]);
  // Id 32 is already in the list, so its entry is replaced whole: the nurse is now 8 instead of 7,
  // and the list doesn't grow.
  expect(await sentEntries({ id: 32, tarih, nabiz: '90' })).toEqual([
    { id: 32, tarih, nabiz: '90', hemsire },
  ]);
});

test('an emptied blood pressure goes as null, and a list that the record lacks is not made up', async () => {
  fakeService({ 'patient/get/hastaKisitlama/5': { data: { id: 5, hastaKisitlama: {} } } });
  expect(await bodyOf(agitationForm(5, 8, false), { tansiyon: '' })).toEqual({
    id: 5,
    hastaKisitlama: { id: 5, birimSevk: { id: 42 } },
    ajiteDurumuList: [{ id: null, tansiyon: null, hemsire: { id: 8 } }],
  });
  expect(await bodyOf(restraintForm(true), { id: 5 })).not.toHaveProperty('ajiteDurumuList');
});

// Only the first missing input is reported. 'x' is enough to count as filled, so the second row
// gets past the date and is stopped at the physician.
test.each([
  [restraintForm(false), {}, 'Lütfen Uygulama Başlama Tarihini giriniz'],
  [restraintForm(false), { uygBaslamaTarihi: 'x' }, 'Lütfen Kısıtlamaya karar veren Hekim giriniz'],
  [agitationForm(5, 8, false), {}, 'Lütfen Tarihi giriniz'],
  [agitationForm(5, 8, false), { tarih: 'x', tansiyon: 'yüksek' }, 'Tansiyon sayı olarak okunamıyor'],
])('nothing is sent without what the record needs', (form, inputs: Inputs, text) => {
  const refusal = form.instead?.(inputs, false);
  if (refusal) refusal();
  expect(showToast).toHaveBeenLastCalledWith('error', 'Uyarı', text);
});
