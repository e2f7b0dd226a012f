import type { FormItemDescriptor } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { sentInputs } from '@/components/engines/form/sending';
import { NoRecord } from '@/core/service/failures';
import { withNulls } from '@/core/service/nulls';
import { fakeService } from '@/testing/fakeService';
import { savingFor } from '@/testing/saving';
import { assessmentForm } from './assessmentForm';
import type { Setting } from './setting';

const inLongForm: Setting = { hemsirelik7: false, hemsirelik4: false, isPsychiatry: false, isMale: false };
const inShortForm = { ...inLongForm, hemsirelik7: true };
const NOW = '01.03.2027 10:00:00';

const fieldsIn = (setting: Setting) =>
  (assessmentForm(setting).pages?.({}) ?? []).flatMap(
    ({ entries }) => entries.flat() as FormItemDescriptor[],
  );

/** What is sent when the user has given these answers and presses the button. */
async function sent(answers: Inputs, stored?: Inputs & { id: number }) {
  const form = assessmentForm(inLongForm);
  const saving = savingFor({ referralId: 42 }, { editing: stored !== undefined });
  const record = (stored && (await form.newest?.(stored, saving.sureId))) ?? {};
  const stamps = stored ? {} : Object.fromEntries((form.stamped ?? []).map((key) => [key, NOW]));
  const inputs = sentInputs(fieldsIn(inLongForm), { ...form.start?.(record), ...stamps, ...answers });
  return withNulls(await form.body(inputs, saving));
}

test.each([
  ['eight', inLongForm, 8, 'sogukIntoleransi'],
  ['eight, in psychiatry, too,', { ...inLongForm, isPsychiatry: true }, 8, 'sogukIntoleransi'],
  ['four', inShortForm, 4, 'gisAciklama'],
  ['five', { ...inShortForm, isPsychiatry: true }, 5, 'psikiyatriEsyalaraZarar'],
])('the assessment has %s pages', (_count, setting, count, last) => {
  const pages = assessmentForm(setting).pages?.({}) ?? [];
  expect(pages).toHaveLength(count);
  expect(pages.at(-1)?.entries.flat().at(-1)?.key).toBe(last);
});

test('what nobody has answered is not sent', async () => {
  const untouched = {
    id: null,
    birimSevk: { id: 42 },
    tarih: NOW,
    kullandigiDil: 'Türkçe',
    agizBakimList: [0],
  };
  const beside = {
    agriTanilama: { id: null, tarih: NOW, girisimSonrasi: '', agriYeri: '' },
    birimSevkId: 42,
  };
  expect(await sent({})).toEqual({ hemsireHastaTanilama: untouched, ...beside });

  const withdrawn = {
    ...{
      hastaYakini: '',
      deriList: [],
      adliVaka: 0,
      cocukSayisi: '',
      uykuSaat: 'sekiz',
      solunumSiyanoz: null,
    },
    ...{ kanama: undefined, psikiyatriSuicidOlmusMu: null, psikiyatriSuicidOlmusMuAciklama: '' },
  };
  expect(await sent(withdrawn)).toEqual({ hemsireHastaTanilama: untouched, ...beside });
});

test('answers are sent as ids and numbers', async () => {
  const given = {
    ...{ cocukSayisi: 3, adliVaka: 1, geldigiYerList: [2], agizBakimList: [1, 3, 9], kanama: 2 },
    psikiyatriSuicidGirisimi: 0,
  };
  expect(await sent({ ...given, cocukSayisi: '3', uykuSaat: '7,5' })).toMatchObject({
    hemsireHastaTanilama: { ...given, uykuSaat: 7.5 },
  });
});

test('a changed assessment goes back with all that no page asks for, and with what others have entered', async () => {
  const kept = {
    ...{ id: 7, tarih: '05.01.2027 08:00:00', birimSevk: { id: 9 }, dkul: { id: 3 } },
    ...{ yeniAlan: 0, odemDerecelendirme: null, kasIskeletTipiYurume: 0, CihazProtezAciklama: 'Gözlük' },
    psikiyatriHomosidOlmusMu: 0,
  };
  const stored = { ...kept, ekul: { id: 3 }, deriList: [3], kanama: 2, koma: 0, mentalDurumList: [] };
  const byNow = { ...stored, deriList: [{ id: 3 }], gisList: [{ id: 4 }], hastaYakini: 'Kızı' };
  fakeService({ 'nurse/get/nursePatientDiagnosis/7': { data: { hemsireHastaTanilama: byNow } } });
  const { hemsireHastaTanilama, ...beside } = (await sent({ deriList: [], kanama: 1 }, stored)) as Record<
    string,
    object
  >;
  // What the form shows in place of a missing answer is saved, too.
  const shown = { kullandigiDil: 'Türkçe', agizBakimList: [0] };
  expect(hemsireHastaTanilama).toEqual({ ...kept, ...shown, gisList: [4], hastaYakini: 'Kızı', kanama: 1 });
  expect(beside).toEqual({ agriTanilama: {}, birimSevkId: 9 });
});

test('a change of an assessment that is gone is not sent as a new one', async () => {
  fakeService({ 'nurse/get/nursePatientDiagnosis/7': { data: null } });
  await expect(sent({ kanama: 1 }, { id: 7 })).rejects.toThrow(NoRecord);
});

const entries = (...ids: number[]) => ids.map((id) => ({ id, adi: `${id}` }));

test.each<[key: string, Inputs, offered: number[]]>([
  ['norolojikList', {}, [1, 2, 18]],
  ['norolojikList', { norolojikList: [2, 18] }, [1, 2, 6, 12, 18]],
  ['norolojikList', { norolojikList: [1] }, [1]],
  ['aktiviteList', { aktiviteList: [3] }, [12, 18]],
])('%s offers by what is held: %j', (key, inputs, offered) => {
  const field = fieldsIn(inLongForm).find((one) => one.key === key);
  const choices = field?.kind === 'pick' ? field.offers?.(entries(1, 2, 6, 12, 18), inputs) : undefined;
  expect(choices?.map(({ id }) => id)).toEqual(offered);
});

test.each<[key: string, held: number[], pressed: number, left: number[]]>([
  ['agizBakimList', [0], 1, [1]],
  ['agizBakimList', [], 1, [1]],
  ['agizBakimList', [1, 2, 9], 1, [0]],
  ['norolojikList', [2, 18, 6], 18, [2]],
  ['norolojikList', [18, 6], 1, [1]],
  ['odemDegerlendirmesiList', [1, 4, 6], 4, [1]],
  ['odemDegerlendirmesiList', [1, 4, 6], 3, [1, 3]],
])(
  'findings go with what has opened them: %s, which holds %j, after a press on %i',
  (key, held, pressed, left) => {
    const field = fieldsIn(inLongForm).find((one) => one.key === key);
    expect(field?.kind === 'pick' && field.rule?.(held, pressed)).toEqual(left);
  },
);

test('an explanation shows with the answers that it hangs on', () => {
  const shows = (key: string, inputs: Inputs) =>
    fieldsIn(inShortForm)
      .findLast((one) => one.key === key)
      ?.visible?.(inputs);
  const sites = { hemsireHastaTanilamaOdemYeriList: [2], odemDegerlendirmesiList: [4] };
  const vaccines = { cocuklukAsilariList: [10] };
  expect([
    ...[1, 0].map((kronikHastalikVarMi) =>
      shows('kronikHastalikAciklama', { kronikHastalikVarMi, kronikHastalikList: [6] }),
    ),
    ...[1, 0].map((odemDerecelendirmeVarYok) =>
      shows('odemDegerlendirmesiList', { odemDerecelendirmeVarYok, ...sites }),
    ),
    ...[1, 3].map((id) => shows('cocuklukAsilariAciklama', { kadinHastaliklariList: [id], ...vaccines })),
  ]).toEqual([true, false, true, false, true, false]);
});
