/*
 * Checks how the forms of a child assessment build what is sent, and how their picks react to
 * presses. The saving tests run a form's `body` against a fake service and compare the result with
 * the stored whole. The pick tests look up a field by key and call its `offers`, `rule` or
 * `locked` directly, without drawing anything.
 */
import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { fakeService } from '@/testing/fakeService';
import { savingFor } from '@/testing/saving';
import { growth, MAIN, type Section } from './assessment';
import { sectionForm } from './forms';

const MOTHER = 'hemsireCocukHastaAnneBebekBilgi';
const QUERY = 'hemsireCocukHastaSistemSorgulama';
const NOW = '01.03.2027 10:00:00';

/**
 * `over` lays the user's changes on whatever newest version it is given, so a test can tell fresh
 * values from those the form was opened with.
 */
const saving = (changes: Inputs) =>
  savingFor({ referralId: 42 }, { editing: true, over: (newest) => ({ ...newest, ...changes }) });

/**
 * Codes are stored here as objects, `{ id: 2, adi: … }`, but go back as bare ids, `[2]`. The four
 * lists at the end must not turn up in an update.
 */
const onService = {
  [MAIN]: { id: 7, gelisNedeniList: [{ id: 2, adi: 'Diğer' }], alerji: 1, ekul: { id: 3 } },
  [MOTHER]: { id: 8, fetusSayisi: 1, belirlenenSorunlarList: [{ id: 4, adi: 'Kanama' }], apgarSkoru: 9 },
  agriTanilama: { id: 5, tarih: NOW },
  hastaAlerjiInfo: { alerjisiVar: 1 },
  alerjiEtkenMaddeList: [{ id: 31, etkenMadde: { id: 1 } }],
  ilacTeslimList: [{ id: 32 }],
  ilacIadeList: [],
  hastaGelisimBilgiList: [{ id: 33 }],
};

// The third item holds only the section that was saved; the rest of the expected whole is the same
// for each case. Saving the main section also drops its `alerji`, which stays when another section
// is saved.
test.each<[Section, Inputs, Inputs]>([
  [
    MOTHER,
    { fetusSayisi: '2' },
    { [MOTHER]: { ...onService[MOTHER], fetusSayisi: '2', belirlenenSorunlarList: [4] } },
  ],
  [MAIN, { nabiz: '90' }, { [MAIN]: { id: 7, gelisNedeniList: [2], ekul: { id: 3 }, nabiz: '90' } }],
  // Nobody has filled it in yet.
  [QUERY, { istah: 1 }, { [QUERY]: { id: null, istah: 1, dislerList: [] } }],
])('%s is saved with what others have entered by then', async (section, changes, saved) => {
  fakeService({ 'nurse/get/KayitHemsireCocukHastaTanilama/7': { data: onService } });
  // The opened form has no id and an empty `dislerList`. Neither may reach a section that is
  // already stored, since that one is built from the newest copy; only the section not yet filled
  // in is sent as opened.
  const opened = { id: null, dislerList: [], ...changes };
  expect(await sectionForm(section, 7).body?.(opened, saving(changes))).toEqual({
    [MAIN]: { ...onService[MAIN], gelisNedeniList: [2] },
    [MOTHER]: { ...onService[MOTHER], belirlenenSorunlarList: [4] },
    [QUERY]: {},
    hemsireCocukHastaTaburculukPlani: {},
    hastaAlerjiInfo: { alerjisiVar: 1 },
    agriTanilama: { id: null, tarih: '' },
    ...saved,
  });
});

test('a measurement leaves medicines and allergies alone; to take one out, nobody signs', () => {
  const {
    ilacTeslimList: _,
    ilacIadeList: __,
    alerjiEtkenMaddeList: ___,
    hastaGelisimBilgiList: ____,
    ...sent
  } = onService;
  const main = { ...onService[MAIN], gelisNedeniList: [2] };
  // Unlike the update of a section, a measurement sends `agriTanilama` as it was stored.
  expect(growth.sentWith(onService, false)).toMatchObject({ [MAIN]: main, agriTanilama: sent.agriTanilama });
  const removing = growth.sentWith(onService, true);
  // `sent` lacks the four lists, so any of them left in the result would be named here.
  expect(Object.keys(removing).filter((key) => !(key in sent) && key.endsWith('List'))).toEqual([]);
  expect(removing[MAIN]).not.toHaveProperty('ekul');
});

test('a new assessment brings every answer and the lists of its other sections', async () => {
  const form = sectionForm(MAIN);
  // `start` gets a record without an id and so gives new answers; the 42 below comes from the
  // referral id in `saving`.
  const sent = (await form.body(form.start?.({}) ?? {}, saving({}))) as Record<string, Inputs>;
  expect(form.stamped).toEqual(['tarih']);
  expect(sent[MAIN]).toMatchObject({
    ...{ id: null, birimSevk: { id: 42 }, anneAdiSoyadi: '', sigaraKullanimi: 0 },
    ...{ sigaraBirakmaTarihi: '', soygecmisAnneYas: 0, soygecmisList: [], hastaninKabuluList: [] },
  });
  expect(sent.hemsireCocukHastaTaburculukPlani).toEqual({ id: null, hastaninYasamSekliList: [] });

  // `istah` is a question of this section, but a new one leaves it out until it is answered.
  const query = sectionForm(QUERY, 7).start?.({});
  expect(query).toMatchObject({ solunumSikintisi: 0, banyoAliskanligi: '' });
  expect(query).not.toHaveProperty('istah');
  // A date that nobody has entered would be read as a finding.
  expect(query).not.toHaveProperty('ilkAdetTarihi');
});

/**
 * Only finds fields of sections with several pages, as a section with one page has `entries` and
 * no `pages`. The throw also narrows the type, so callers can use what only a pick has.
 */
function pickOf(section: Section, key: string) {
  const { pages } = sectionForm(section);
  const fields = (pages?.({}) ?? []).flatMap(({ entries }) => entries.flat() as FormItemDescriptor[]);
  const field = fields.find((one) => one.key === key);
  if (field?.kind !== 'pick') throw new Error(`${key} is no pick`);
  return field;
}

/**
 * `last` is included: `codes(4)` gives the five codes 0 to 4.
 */
const codes = (last: number) => Array.from({ length: last + 1 }, (_, id) => ({ id, adi: `${id}` }));

// Holding 4 without 1 opens nothing in `kullandigiProtezlerList`. The transfusion codes come in
// their own order, 3 first, and a code list that ends at 2 lacks that question, so nothing is
// offered.
test.each<[key: string, held: number[], last: number, offered: number[]]>([
  ['kullandigiProtezlerList', [], 21, [0, 1]],
  ['kullandigiProtezlerList', [4], 21, [0, 1]],
  ['kullandigiProtezlerList', [1, 4], 21, [0, 1, 2, 3, 4, 5, 6, 7, 10, 13, 16]],
  ['soygecmisList', [3], 12, [0, 3, 4, 5, 6, 9]],
  ['gecirilmisKronikHastalikList', [], 5, [0, 1]],
  ['gecirilmisKronikHastalikList', [0], 5, [0]],
  ['gecirilmisKronikHastalikList', [1, 3], 5, [0, 1, 2, 3, 4, 5]],
  ['kanTransfuzyonuList', [], 4, [3, 2]],
  ['kanTransfuzyonuList', [3], 4, [3, 0, 1, 2]],
  ['kanTransfuzyonuList', [3], 2, []],
])('%s with %j: of the codes up to %i it offers %j', (key, held, last, offered) => {
  const choices = pickOf(MAIN, key).offers?.(codes(last), { [key]: held });
  expect(choices?.map(({ id }) => id)).toEqual(offered);
});

// Letting go of a code also drops what it opened: `[3, 1]` with a press on 3 leaves nothing.
// Choosing an opposite clears the other side, so `[1, 4, 5]` with a press on 0 leaves `[0]`.
test.each<[Section, key: string, held: number[], pressed: number, left: number[]]>([
  [MAIN, 'kullandigiProtezlerList', [1, 16, 17, 20, 4], 16, [1, 4]],
  [MAIN, 'kullandigiProtezlerList', [1, 4, 5], 1, []],
  [MAIN, 'kullandigiProtezlerList', [1, 4, 5], 0, [0]],
  [MAIN, 'kanTransfuzyonuList', [3, 1], 3, []],
  [MAIN, 'soygecmisList', [0, 1, 2, 3], 0, [3]],
  [MAIN, 'gecirilmisKronikHastalikList', [1, 3, 17], 1, []],
  [MAIN, 'gecirilmisKronikHastalikList', [0], 1, [1]],
  [MAIN, 'gecirilmisKronikHastalikList', [1, 2], 0, [0]],
  [MAIN, 'gecirilmisKronikHastalikList', [1, 2, 0], 0, [1, 2]],
  [MOTHER, 'dogumSancisiList', [1, 3], 1, []],
  [MOTHER, 'dogumSonrasiFizyoSarilikList', [1, 4], 0, [0]],
  [QUERY, 'ozellikliHastaList', [1, 2], 1, []],
  [QUERY, 'ozellikliHastaList', [2], 0, [0]],
  [QUERY, 'ozellikliHastaList', [0], 1, [1]],
  [QUERY, 'dislerList', [0, 2, 3], 2, [0]],
  [QUERY, 'ciltGorunumuBolgeList', [5, 4, 17], 4, [17]],
])('%s: a press in %s, which holds %j, on %i leaves %j', (section, key, held, pressed, left) => {
  expect(pickOf(section, key).rule?.(held, pressed)).toEqual(left);
});

test('findings can be chosen only once there are some', () => {
  const locked = (key: string, held: number[]) =>
    codes(4).flatMap(({ id }) => (pickOf(QUERY, key).locked?.(id, { [key]: held }) ? [id] : []));
  // Code 3 is locked although it is held, because only holding 1 unlocks the codes after it.
  expect(locked('ozellikliHastaList', [0, 3])).toEqual([2, 3, 4]);
  expect(locked('ozellikliHastaList', [1])).toEqual([]);
  expect(locked('dislerList', [1])).toEqual([3, 4]);
});
