/*
 * Runs the current and the older hand-over form without rendering them, and checks which pages are
 * open to whom and what would be sent. `sentBy` plays the user: it starts the form, applies
 * patches in order, lets the form derive its fields and returns the record from the body.
 * `fakeService` supplies the record that a form reads again on saving, which can differ from the
 * one it was opened with. That difference is how the tests imitate a second nurse working at the
 * same time.
 */
import type { Inputs } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { formatDateTime } from '@/core/records/dates';
import { fakeService } from '@/testing/fakeService';
import { savingFor } from '@/testing/saving';
import type { PatientTransferTraceRecord } from './handOver';
import { handOverForm } from './handOverForm';
import { olderForm } from './olderForm';

jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn(), navigate: jest.fn() }));

const giver = { id: 7, kimlik: { adiSoyadi: 'ELİF YILDIRIM' } };
const taker = { id: 8, kimlik: { adiSoyadi: 'ZEYNEP KORKMAZ' } };
const third = { id: 9, kimlik: { adiSoyadi: 'CANAN ŞİMŞEK' } };
const klinik = {
  yatisTarihi: '01.03.2026 08:00:05',
  birimSevk: { id: 42, birim: { id: 3, adi: 'DAHİLİYE' } },
};

/**
 * The giver is nurse 7 and nobody has received the patient yet, so any other nurse who opens this
 * record counts as the receiving side.
 */
const stored: PatientTransferTraceRecord = {
  id: 5,
  girisTarihi: '01.03.2026 08:00:05',
  transferTarihi: '31.01.2026 14:05:09',
  teslimEdenPersonel: giver,
  teslimAlanPersonel: null,
  ayrildigiBirim: { id: 3, adi: 'DAHİLİYE' },
  kabulEdilenBirim: { id: 4, adi: 'CERRAHİ' },
  ivKanulTeslimEden: 1,
  kurumIciSevk: 1,
  birimSevk: { id: 42 },
  hemsireGozlem: {},
};

/** Fills in a form as its user does, one change after the other, and gives what is sent. */
async function sentBy(form: RecordFormDef, ...patches: Inputs[]): Promise<Inputs> {
  // `inputs` holds the whole form and `changes` only what was touched, including what `brings`
  // adds to a patch. The body needs both, since it lays the changes over the latest record.
  let inputs = form.start?.({}) ?? {};
  let changes: Inputs = {};
  for (const patch of patches) {
    // `brings` sees the derived fields too, as they stood before this patch.
    const whole = { ...patch, ...form.brings?.(patch, { ...inputs, ...form.derive?.(inputs) }) };
    inputs = { ...inputs, ...whole };
    changes = { ...changes, ...whole };
  }
  // Derived fields are worked out once more at the end, so the receiver and the names match the
  // last patch.
  const sent = { ...inputs, ...form.derive?.(inputs) };
  const body = await form.body(sent, savingFor({ referralId: 42 }, { changes }));
  return body?.hastaTransferTakipYeni as Inputs;
}

/**
 * Gives a pair for each page: whether it can be edited, and its `saves` value.
 */
const openPages = (form: RecordFormDef) =>
  form.pages?.(form.start?.({}) ?? {}).map(({ readOnly, saves }) => [!readOnly, saves]);

test('a new hand-over belongs to the patient’s stay and to the nurse who hands over', async () => {
  // 49 hours are two full days and one hour, so the device has been in place for '2' days; one
  // hour gives '0'. The tracheostomy fields are used because their date and day names don't follow
  // from the name of their tick.
  const hoursAgo = (hours: number) => formatDateTime(Date.now() - hours * 3_600_000);
  const record = await sentBy(
    handOverForm({ nurse: giver, klinik }),
    { trakeostomiKanuluTeslimEden: 1 },
    { trakeostomiKanulTarihTeslimEden: hoursAgo(49) },
    { ivKanulTarihTeslimEden: hoursAgo(1) },
    { kabulEdilenBirim: { id: 4 } },
  );
  expect(record).toMatchObject({
    id: null,
    girisTarihi: klinik.yatisTarihi,
    teslimEdenPersonel: { id: 7 },
    teslimAlanPersonel: null,
    ayrildigiBirim: { id: 3 },
    birimSevk: { id: 42 },
    trakeostomiKanulGunTeslimEden: '2',
    ivKanulKacinciGunTeslimEden: '0',
    drenlerTeslimAlan: 0,
    yatak: 0,
  });
});

test('each side changes its own page, and never puts the other’s notes back', async () => {
  // The service holds a note that the opened record lacks. If the form sent its own state, it
  // would overwrite that note with the empty text it started with.
  const latest = { ...stored, aciklamaTeslimEden: 'Damar yolu değişti' };
  fakeService({ 'nurse/get/new/patientTransferTrace/5': { data: { hastaTransferTakipYeni: latest } } });
  const form = handOverForm({ nurse: taker, klinik }, stored);
  expect(openPages(form)).toEqual([
    [false, undefined],
    [true, undefined],
    [true, undefined],
  ]);
  const record = await sentBy(form, { ivKanulTeslimAlan: 1 });
  expect(record).toMatchObject({
    id: 5,
    transferTarihi: stored.transferTarihi,
    aciklamaTeslimEden: 'Damar yolu değişti',
    ivKanulTeslimAlan: 1,
    teslimEdenPersonel: { id: 7 },
    teslimAlanPersonel: { id: 8 },
    kabulEdilenBirim: { id: 4 },
  });
  // `sentHandOver` takes this field out, though the stored record has it.
  expect(record).not.toHaveProperty('hemsireGozlem');
});

// Nurse 8 saves a record that nurse 9 had received. A new note makes 8 the receiver. Equipment is
// no note of the receiving page, so 9 remains. A tick set and removed ends at 0, as it began, so 9
// remains there too, even though the field is among the changes.
test.each<[number, string, ...Inputs[]]>([
  [8, 'who has written on the receiving page last', { aciklamaTeslimAlan: 'Yatağına alındı' }],
  [9, 'who did so before, where only the equipment changes', { sedye: 1 }],
  [9, 'and where a tick is taken out again', { drenlerTeslimAlan: 1 }, { drenlerTeslimAlan: 0 }],
])('the patient was received by %p, %s', async (id, _who, ...patches) => {
  const hastaTransferTakipYeni = { ...stored, teslimAlanPersonel: third };
  fakeService({ 'nurse/get/new/patientTransferTrace/5': { data: { hastaTransferTakipYeni } } });
  const form = handOverForm({ nurse: taker, klinik }, hastaTransferTakipYeni);
  expect((await sentBy(form, ...patches)).teslimAlanPersonel).toEqual({ id });
});

// The record has an id and nothing else, so the defaults of a new hand-over must not fill the
// gaps: the giver and the dates stay null. The user signs only as receiver, because of the tick,
// and the stay's id 42 comes from the saving context.
test.each([
  ['nurse/get/new/patientTransferTrace/5', handOverForm],
  ['nurse/get/patientTransferTrace/5', olderForm],
])('what %s does not tell is not made up of the user and the present time', async (path, formOf) => {
  fakeService({ [path]: { data: { hastaTransferTakipYeni: { id: 5 } } } });
  expect(await sentBy(formOf({ nurse: taker }, { id: 5 }), { ivKanulTeslimAlan: 1 })).toMatchObject({
    teslimEdenPersonel: null,
    teslimAlanPersonel: { id: 8 },
    girisTarihi: null,
    cikisTarihi: null,
    transferTarihi: null,
    birimSevk: { id: 42 },
  });
});

// Nurse 9 opened the record while it had no receiver, but nurse 8 is entered by the time it is
// saved. The save has to fail rather than replace the name.
test('a second receiver does not sign what the first has noted meanwhile', async () => {
  const received = { ...stored, teslimAlanPersonel: taker };
  fakeService({ 'nurse/get/patientTransferTrace/5': { data: { hastaTransferTakipYeni: received } } });
  await expect(sentBy(olderForm({ nurse: third, klinik }, stored))).rejects.toThrow('received the patient');
});

// The pages open to the user and the `saves` of the last page are given for each nurse. The text
// '0' for a transfer out of the hospital counts as no, while 1 leaves the form with two pages.
test.each([
  ['the nurse who handed over', giver, stored, [true, true, false], true],
  ['who takes over', taker, { ...stored, kurumDisiTransfer: '0' }, [false, false, true], true],
  ['a third nurse', third, { ...stored, teslimAlanPersonel: taker }, [false, false, false], false],
  [
    'who can’t receive what left the hospital',
    taker,
    { ...stored, kurumDisiTransfer: 1 },
    [false, false],
    false,
  ],
])('the older form is open to %s', (_who, nurse, record, open, saves) => {
  const pages = openPages(olderForm({ nurse, klinik }, record)) ?? [];
  expect(pages.map(([isOpen]) => isOpen)).toEqual(open);
  expect(pages.at(-1)?.[1]).toBe(saves);
});

test('in the older form unit and type of a transfer agree, and days belong to a device', async () => {
  const form = olderForm({ nurse: giver, klinik });
  const outside = { sevkTipiExclude: 'kurumDisiTransfer' };
  // Choosing a transfer out of the hospital sets unit 5 and both flags; going back to an internal
  // one has to reset all three, not just the flag that was picked.
  expect(await sentBy(form, outside)).toMatchObject({
    hastaTransferBirim: 5,
    kurumIciSevk: 0,
    kurumDisiTransfer: 1,
    teslimAlanPersonel: null,
    kabulEdilenBirim: null,
    drenlerKacinciGunTeslimAlan: 0,
  });
  expect(await sentBy(form, outside, { sevkTipiExclude: 'kurumIciSevk' })).toMatchObject({
    hastaTransferBirim: 0,
    kurumIciSevk: 1,
    kurumDisiTransfer: 0,
  });
  const days = 'ivKanulKacinciGunTeslimEden';
  // '12.5' is cut to 12, and the '1000' after it leaves 12 in place. Of the equipment only the
  // last choice stays ticked.
  expect(
    await sentBy(
      form,
      { ivKanulTeslimEden: 1 },
      { [days]: '12.5' },
      { [days]: '1000' },
      { ekipmanExclude: 'sedye' },
      { ekipmanExclude: 'transferEkipmanDiger' },
    ),
  ).toMatchObject({ [days]: 12, sedye: 0, transferEkipmanDiger: 1 });
  // Taking out the tick sets the days back to 0, so no count remains for a device that isn't
  // there.
  expect(await sentBy(form, { [days]: '12' }, { ivKanulTeslimEden: 0 })).toMatchObject({ [days]: 0 });
});

test('what belongs together in the older form is changed together', async () => {
  // The service's record contradicts each of the later changes: unit 5 against 2, a wheelchair
  // against other equipment, and no cannula against four days of one.
  const hastaTransferTakipYeni = {
    ...stored,
    hastaTransferBirim: 5,
    kurumIciSevk: 0,
    kurumDisiTransfer: 1,
    tekerlekliSandalye: 1,
    ivKanulTeslimEden: 0,
  };
  fakeService({ 'nurse/get/patientTransferTrace/5': { data: { hastaTransferTakipYeni } } });
  const form = olderForm({ nurse: giver, klinik }, stored);
  const begun = form.start?.({}) ?? {};
  const changes = { hastaTransferBirim: 2, transferEkipmanDiger: 1, ivKanulKacinciGunTeslimEden: 4 };
  // The body is called directly, without `brings` or `derive`, so the matching flags in the result
  // have to come from the body itself.
  const body = await form.body({ ...begun, ...changes }, savingFor({ referralId: 42 }, { changes }));
  expect(body.hastaTransferTakipYeni).toMatchObject({
    ...changes,
    kurumIciSevk: 1,
    kurumDisiTransfer: 0,
    tekerlekliSandalye: 0,
    ivKanulTeslimEden: 1,
  });
});
