/*
 * Tests the nutrition and pressure-ulcer forms through their definitions, without rendering
 * anything. The helper `sentBy` plays the part of the form engine: it starts the inputs, applies
 * each change with what the form brings along, derives the results and asks for the body to send.
 * Other tests call `instead`, `pages` or `brings` directly. The alert is mocked, so that
 * corrections of the scale can be counted.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef, StartingRecord } from '@/components/engines/form/RecordForm';
import { nativeAlert } from '@/core/device/alert';
import { savingFor } from '@/testing/saving';
import { childNutritionForm } from './childNutritionForm';
import { nutritionForm } from './nutritionForm';
import { pressureUlcerForm } from './pressureUlcerForm';

jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

/**
 * The ids handed to `savingFor`. In the body of a new record they turn up as `birimSevk` 42 and
 * `hastaGelis` 7.
 */
const ids = { referralId: 42, admissionId: 7 };

/** What is sent after these changes, made one after the other. */
async function sentBy(form: RecordFormDef, record: StartingRecord, ...changes: Inputs[]) {
  // A form without a `start` begins with the record as it is.
  const stored = form.start?.(record) ?? record;
  let inputs = stored;
  // What the form brings is laid over the patch, so it can overrule a choice: scale 1 picked at
  // the age of four ends as 3. `brings` is given the inputs from before the patch, which lets it
  // tell a real change from a repeated choice.
  for (const patch of changes) inputs = { ...inputs, ...patch, ...form.brings?.(patch, inputs) };
  // A numeric id is what makes the run an edit; the records passed without one are new.
  const editing = typeof record.id === 'number';
  // For a field changed more than once the last value stays, as typed and not as corrected by
  // `brings`.
  const changed = Object.fromEntries(changes.flatMap((patch) => Object.entries(patch)));
  // Derived values are spread last, so they replace stored ones such as an outdated total.
  return form.body(
    { ...inputs, ...form.derive?.(inputs) },
    savingFor(ids, { record, editing, changes: changed }),
  );
}

test('an adult screening sends one flag for each grade; the normal state is no risk', async () => {
  const send = (...changes: Inputs[]) => sentBy(nutritionForm(true), {}, ...changes);
  // The index is 70 / (1.70 * 1.70) = 24.22. Of the two grades picked in turn, the later is sent
  // as 1 and the earlier as 0.
  expect(
    await send({ boy: 170, kilo: 70 }, { durum: 'kiloKaybi3ay' }, { durum: 'kiloKaybi2ay' }),
  ).toMatchObject({
    id: null,
    boy: 170,
    kilo: 70,
    vki: '24.22',
    aNrsDurum: 1,
    kiloKaybi3ay: 0,
    kiloKaybi2ay: 1,
    bNrsDurum: 0,
    birimSevk: { id: 42 },
  });
  // The normal state has its own flag set to 1, while the grade it stands for, `aNrsDurum`, stays
  // 0. Without height and weight the index is still sent, as '0.00'.
  expect(
    await send({ durum: 'kiloKaybiNormalBeslenmeDurumu', siddet: 'normalBeslenmeGereksinimleri' }),
  ).toMatchObject({
    boy: null,
    vki: '0.00',
    aNrsDurum: 0,
    kiloKaybiNormalBeslenmeDurumu: 1,
    bNrsDurum: 0,
    normalBeslenmeGereksinimleri: 1,
  });
});

test('only a positive first screening asks for a grade', () => {
  // `instead` gives false when saving may go on and something truthy when it is held up, hence the
  // Boolean.
  const asks = (inputs: Inputs) => Boolean(nutritionForm(false).instead?.(inputs, false));
  expect(asks({ normalBesinGereksinim: 1 })).toBe(false);
  expect(asks({ kiloKaybi: 1 })).toBe(true);
  expect(asks({ kiloKaybi: 1, durum: 'kiloKaybi1ay' })).toBe(false);
});

test('a changed screening of a child is scored anew', async () => {
  // The stored numbers are texts, one with a decimal comma. The flag and the newly typed weight
  // are expected as numbers, while the untouched height stays a text.
  const record = { id: 9, boy: '110', kilo: '18,5', durumKotu: '1' };
  expect(await sentBy(childNutritionForm({}), record, { hastalikBeslenme: 1, kilo: '19.2' })).toMatchObject({
    id: 9,
    boy: '110',
    kilo: 19.2,
    durumKotu: 1,
    skor: 3,
    risk: 'Orta Risk',
  });
});

describe('pressure-ulcer risk', () => {
  // The total of 99 does not fit the only answer, 3, so an expected total shows whether it was
  // computed anew. The form does not ask for `etiket` and `onay`; they must come back unchanged.
  const stored = {
    etiket: 'kept',
    indikatorBasiRisk: {
      id: 5,
      olcekTipi: 2,
      nortonFizik: 3,
      riskTarihi: '01.02.2024 08:00:00',
      toplamPuan: 99,
      birimSevk: { id: 3, birim: { id: 1 }, hastaGelis: { id: 30 } },
      onay: 1,
    },
    indikatorBasiRiskFaktorleri: { id: 6, anemi: 1 },
  };

  test('a change sends the rest of the record back as it came, with a total of its answers', async () => {
    // The total is 3 + 4 = 7. The referral keeps its id and `hastaGelis` but loses `birim`, which
    // `body` takes out.
    expect(await sentBy(pressureUlcerForm(stored, 67), { ...stored, id: 5 }, { nortonMental: 4 })).toEqual({
      etiket: 'kept',
      indikatorBasiRisk: {
        ...stored.indikatorBasiRisk,
        nortonMental: 4,
        toplamPuan: '7',
        riskDurumu: 'Yüksek risk hergün değerlendir.',
        birimSevk: { id: 3, hastaGelis: { id: 30 } },
      },
      indikatorBasiRiskFaktorleri: stored.indikatorBasiRiskFaktorleri,
    });
  });

  test('a new record tells of its own scale alone, whatever has been answered on the way to it', async () => {
    // A new form starts on scale 2, so the first answer belongs to that scale before the change to
    // scale 1.
    const answers = [{ nortonFizik: 4 }, { olcekTipi: 1 }, { bradenHareket: 2, sigara: 1 }];
    const form = pressureUlcerForm({}, 67);
    // The Norton answer 4 is neither sent nor counted: the total is the Braden answer 2 alone.
    expect(await sentBy(form, {}, ...answers)).toEqual({
      indikatorBasiRisk: {
        ...{ id: null, riskTarihi: '', olcekTipi: 1, bradenHareket: 2, toplamPuan: '2' },
        riskDurumu: 'Yüksek risk hergün değerlendir.',
        birimSevk: { id: 42, hastaGelis: { id: 7 } },
      },
      indikatorBasiRiskFaktorleri: { id: null, sigara: 1 },
    });
    // With nothing stored, going back restores nothing. The 4 is still in the form and counts
    // again, while `sigara` is no factor of scale 2 and drops out.
    const back = await sentBy(form, {}, ...answers, { olcekTipi: 2 });
    expect(back).toMatchObject({ indikatorBasiRisk: { olcekTipi: 2, nortonFizik: 4, toplamPuan: '4' } });
    expect(back.indikatorBasiRiskFaktorleri).toEqual({ id: null });
  });

  test('a stored record keeps the answers to its former scale, until it is back on that', async () => {
    const form = pressureUlcerForm(stored, 67);
    const braden = [{ nortonMental: 4 }, { olcekTipi: 1 }, { bradenHareket: 2, sigara: 1 }];
    // `nortonFizik` 3 comes from the stored record, over which `body` lays only the fields of the
    // present scale.
    expect(await sentBy(form, { ...stored, id: 5 }, ...braden)).toMatchObject({
      indikatorBasiRisk: { id: 5, olcekTipi: 1, nortonFizik: 3, toplamPuan: '2', birimSevk: { id: 3 } },
      indikatorBasiRiskFaktorleri: { id: 6, anemi: 1, sigara: 1 },
    });
    // Back on the stored scale, `brings` puts the opened answers in place of everything typed,
    // with undefined for fields that were not stored. The 4, 2 and 1 are gone, and the total is 3
    // from `nortonFizik`.
    const back = await sentBy(form, { ...stored, id: 5 }, ...braden, { olcekTipi: 2 });
    expect(JSON.parse(JSON.stringify(back))).toEqual({
      ...stored,
      indikatorBasiRisk: {
        ...stored.indikatorBasiRisk,
        toplamPuan: '3',
        riskDurumu: 'Yüksek risk hergün değerlendir.',
        birimSevk: { id: 3, hastaGelis: { id: 30 } },
      },
    });
  });

  test('picking the scale that is already chosen keeps the corrections', async () => {
    // Scale 2 is already the chosen one, so `brings` does not restore the stored 3 and the
    // corrected 1 stays.
    const sent = await sentBy(
      pressureUlcerForm(stored, 67),
      { ...stored, id: 5 },
      { nortonFizik: 1 },
      { olcekTipi: 2 },
    );
    expect(sent).toMatchObject({ indikatorBasiRisk: { nortonFizik: 1, toplamPuan: '1' } });
  });

  test('a new record without a time has an empty one; a stored one without risk factors names none', async () => {
    expect(await sentBy(pressureUlcerForm({}, 67), {})).toMatchObject({
      indikatorBasiRisk: { id: null, riskTarihi: '' },
      indikatorBasiRiskFaktorleri: { id: null },
    });
    // An assessment is stored here, so the factors are taken as they came, as nothing at all, and
    // get no `id: null` as in a new record.
    const bare = pressureUlcerForm({ indikatorBasiRisk: stored.indikatorBasiRisk }, 67);
    expect(
      (await sentBy(bare, { indikatorBasiRisk: stored.indikatorBasiRisk, id: 5 }))
        ?.indikatorBasiRiskFaktorleri,
    ).toEqual({});
  });

  test.each([
    [1, 6, true],
    [2, 5, false],
    [3, 7, true],
    [4, 8, false],
  ])('a new record on scale %i needs all of its %i items: %s', (olcekTipi, count, isChecked) => {
    const form = pressureUlcerForm({}, olcekTipi === 3 ? 4 : 67);
    // The items of a scale all stand on its first page. Filtering by kind leaves out date, labels
    // and risk factors; Northampton's evaluation is a pick too, but it stands on the last page.
    const items =
      form
        .pages?.({ olcekTipi })[0]
        ?.entries.flat()
        .filter(({ kind }) => kind === 'pick') ?? [];
    // The first pick is the scale itself, not an item of it.
    const [, ...keys] = items.map(({ key }) => key);
    // Every item is answered with 0, which must count as an answer and not as a gap.
    const answers: Inputs = { olcekTipi, ...Object.fromEntries(keys.map((key) => [key, 0])) };
    expect(keys).toHaveLength(count);
    expect(form.instead?.(answers, false)).toBe(false);
    // One item at a time is left open. A gap holds up a new record on scales 1 and 3, and an edit
    // on none.
    for (const key of keys) {
      const open = { ...answers, [key]: undefined };
      expect(Boolean(form.instead?.(open, false))).toBe(isChecked);
      expect(form.instead?.(open, true)).toBe(false);
    }
  });

  test.each([
    ['a child of four', 4, 1, 3],
    ['a child of five', 5, 3, 1],
    ['a newborn', 0, 4, 4],
    ['somebody whose age is unknown', Number.NaN, 1, 1],
  ])('%s is assessed on the scale for the age', (_who, years, picked, taken) => {
    // Five is the first age for scale 1. NaN is neither below 5 nor at least 5, so with an unknown
    // age the choice stands.
    expect(pressureUlcerForm({}, years).brings?.({ olcekTipi: picked }, {})).toEqual({ olcekTipi: taken });
    expect(nativeAlert).toHaveBeenCalledTimes(picked === taken ? 0 : 1);
  });
});

// Standing outside the `describe`, this runs before each test here. Without it, a row that expects
// no alert would count those of earlier rows.
beforeEach(() => jest.clearAllMocks());
