/*
 * Tests the safety checklists through their screens: a test draws one over a fake service, presses
 * what a user would press and looks at the requests, alerts and navigation that follow. Navigation
 * and the native alert are mocks, while the store is the real one and is set up again before each
 * test. Many tests change the answers object after the screen is drawn, which plays a colleague
 * who saves in the meantime.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import {
  SafeBirthChecklistStage as birthStages,
  canFill,
  SafeSurgeryChecklistStage,
} from '@/components/clinical/safetyChecklists/stages';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { open as draw, press } from '@/testing/user';
import { AccordionListView } from './AccordionListView';
import { AddAnesthesiaSecurityCheck } from './anaesthesiaCheck';
import { AtTheTimeOfApplicationForm, BeforeBirthForm } from './birthStages';
import { EveningBeforeSurgeryDetail, SurgeryDayMorningDetail } from './preoperativeDetails';
import { NewSurgeryDayMorningForm } from './preoperativeForms';
import {
  NewBeforeAnesthesiaGivenForm,
  NewBeforeLeavingTheSurgeryNurse,
  NewBeforeTheIncisionAnestesiaForm,
} from './surgeryStages';

// Jest lifts these calls above the imports, so the factory requires the fake itself instead of
// using an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

/**
 * The staff number of the signed-in user, whose user id is 50. Surgery and pre-operative parts are
 * signed with staff numbers, birth stages with user ids, so the number to compare with depends on
 * the checklist.
 */
const OWN = 5;
const nurse = (id: number) => ({ id, kimlik: { adiSoyadi: `HEMŞİRE ${id}` } });

// Clearing the mocks doesn't touch the store, which outlives a test; alert, user and open patient
// are therefore written anew. The stay is 42 unless a test writes another.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  store.dispatch(
    setUser({ personelID: OWN, personelTuru: 1, kullanici: { id: 50, kimlik: { adiSoyadi: 'BEN' } } }),
  );
  openPatientOf('HomeTab').write({ clinicRecord: { klinik: { birimSevk: { id: 42 } } } });
});

/**
 * The parameters must be set before drawing, because the faked hooks read them. The returned array
 * keeps growing with later requests, so a test can hold on to it and look again after a press.
 */
async function open(Screen: ComponentType, params: object, answers: Record<string, unknown>) {
  fakeScreen.params = params;
  const service = fakeService(answers);
  await draw(<Screen />);
  return service.sent;
}

const { undivided: surgeryStages, split: splitSurgeryStages } = SafeSurgeryChecklistStage;
/**
 * Reads the dialog kept in the store. Messages that go through nativeAlert don't appear here and
 * are checked on the mock.
 */
const said = () => store.getState().appState.alertDialog?.Description;

// The number is an index from 0, so 1 means stage II. The value after the checklist says whether
// the order is lifted: with true, index 3 of the undivided stages opens over an empty checklist,
// but index 2 of the split ones stays shut. In the split list asama3SorumluPersonel2, the
// signature of the anaesthesia half, doesn't open index 5.
test.each([
  ['II waits for I', surgeryStages, 1, {}, undefined, false],
  ['II opens after I', surgeryStages, 1, { asama1SorumluPersonel: {} }, undefined, true],
  ['II can be read again', surgeryStages, 1, { asama2SorumluPersonel: {} }, false, true],
  ['any order', surgeryStages, 3, {}, true, true],
  ['the halves keep the order in any case', splitSurgeryStages, 2, {}, true, false],
  ['each half follows its own', splitSurgeryStages, 5, { asama3SorumluPersonel2: {} }, true, false],
  ['only the birth stage just before counts', birthStages, 3, { sonraKullanici: {} }, false, true],
  ['and no other', birthStages, 2, { basvuruKullanici: {}, sonraKullanici: {} }, false, false],
])('the order of stages: %s', (_case, stages, at, checklist, lifted, expected) => {
  expect(Boolean(canFill(stages[at] as (typeof stages)[number], checklist, lifted))).toBe(expected);
});

// The checklist is refused at first and the setting is still pending. They arrive one after the
// other, and stage II has to stay hidden until both are there.
test('no stage can be opened before the checklist and the order of its stages are known', async () => {
  const path = 'surgery/get/secureSurgeryControlByDemandId/9';
  const setting = later();
  const answers: Record<string, unknown> = {
    [path]: new Refusal({ errorMessage: 'Kapalı' }),
    'system/list/organisationParams/AMELIYAT25': setting.promise,
  };
  await open(() => <AccordionListView item={{ id: 9, makro1: { koduAdi: 'Apandektomi' } }} />, {}, answers);
  await press('Apandektomi');
  expect(screen.queryByText(/^II\. /)).toBeNull();
  // The retry finds this answer under the same path. The setting is still outstanding, so the
  // checklist alone must not bring up stage II.
  answers[path] = { data: {} };
  await press('Tekrar Dene');
  expect(screen.queryByText(/^II\. /)).toBeNull();
  // With the value '0' stage II opens although nobody has signed stage I. The next test has an
  // empty list for the setting and sees the order enforced.
  await act(async () => setting.settle({ data: [{ alan: 'AMELIYAT25', deger: '0' }] }));
  await press(/^II\. /);
  expect(navigate).toHaveBeenCalledWith(
    'NewBeforeAnesthesiaGivenForm',
    expect.objectContaining({ klinik66: 1 }),
  );
});

// The same stage is pressed twice on one screen. Nothing but the service's answer changes in
// between, so the second press can succeed only if the checklist is read again.
test('a stage opens as soon as a colleague has filled in the one before it', async () => {
  const path = 'surgery/get/secureSurgeryControlByDemandId/9';
  const answers: Record<string, unknown> = {
    [path]: { data: {} },
    'system/list/organisationParams/AMELIYAT25': { data: [] },
  };
  await open(() => <AccordionListView item={{ id: 9, makro1: { koduAdi: 'Apandektomi' } }} />, {}, answers);
  await press('Apandektomi');
  await press(/^II\. /);
  expect(said()).toContain('Doldurmanız Zorunludur');
  answers[path] = { data: { guvenliCerrahiKontrol: { id: 7, asama1SorumluPersonel: nurse(6) } } };
  await press(/^II\. /);
  // An array in toMatchObject must agree in length as well, so this also proves that the refused
  // first press didn't navigate.
  expect(jest.mocked(navigate).mock.calls).toMatchObject([['NewBeforeAnesthesiaGivenForm', {}]]);
});

test("a half sends its own answers, signs them and leaves the other half's alone", async () => {
  // The stored answers belong to both halves: hastaninPozisyonu is asked by the half under test,
  // sesliTeyitYapildi and malzemelerSteril are not.
  const record = {
    id: 7,
    ameliyatIstek: { id: 9 },
    asama1KayitTarihi: '01.05.2024 08:00:00',
    asama2KayitTarihi: null,
    asama3KayitTarihi: '02.05.2024 09:00:00',
    sesliTeyitYapildi: 1,
    hastaninPozisyonu: 1,
    malzemelerSteril: null,
  };
  const update = 'surgery/update/secureSurgeryControl';
  const sent = await open(
    NewBeforeTheIncisionAnestesiaForm,
    { item: { id: 9 }, klinik66: 1 },
    {
      'surgery/get/secureSurgeryControlByDemandId/9': { data: { guvenliCerrahiKontrol: record } },
      [update]: { success: true },
    },
  );
  // The first press turns a missing answer into 1, the second turns the stored 1 into 0. The
  // questions left alone are expected as 0.
  await press('Ekip Kendini Tanitti');
  await press('Hastanın Pozisyonu');
  await press('Kaydet');
  // The body is compared whole, so a sesliTeyitYapildi of 1 sent along would fail the test. The
  // stage dates go back as stored, and the signature is the user's staff number.
  expect(sent.find(({ path }) => path === update)?.body).toEqual({
    guvenliCerrahiKontrol: {
      id: 7,
      ameliyatIstek: { id: 9 },
      ekipKendiniTanitti: 1,
      hastaninPozisyonu: 0,
      tahminiAmeliyatSuresi: 0,
      beklenenKanKaybi: 0,
      beklenmedikOlaylar: 0,
      anesteziRiskleri: 0,
      kanSekeriKontrol: 0,
      antikoagulanKullanimi: 0,
      derinVenTrombozu: 0,
      asama1KayitTarihi: record.asama1KayitTarihi,
      asama2KayitTarihi: null,
      profilaktikAntibiyotikSorgu: 0,
      asama3KayitTarihi: record.asama3KayitTarihi,
      asama3SorumluPersonel2: { id: OWN },
    },
  });
});

// The expected signature depends on what was stored: where asama2SorumluPersonel2 is missing, null
// is sent for it; where it is already null, it is left out.
test.each([
  ['no checklist', undefined, { asama2SorumluPersonel2: null }],
  ['a checklist without the member', { id: 7 }, { id: 7, asama2SorumluPersonel2: null }],
  [
    'a checklist of nulls',
    { id: 7, asama2SorumluPersonel2: null, ameliyatBolgesiIsaretlendi: null },
    { id: 7 },
  ],
])('an untouched second stage over %s', async (_case, guvenliCerrahiKontrol, expected) => {
  // Without a stored checklist the save must create, with one it must update. Only the expected
  // path gets an answer.
  const path = `surgery/${guvenliCerrahiKontrol ? 'update' : 'create'}/secureSurgeryControl`;
  const sent = await open(
    NewBeforeAnesthesiaGivenForm,
    { item: { id: 9 }, klinik66: 1 },
    { 'surgery/get/secureSurgeryControlByDemandId/9': { data: { guvenliCerrahiKontrol } }, [path]: {} },
  );
  await press('Kaydet');
  const { guvenliCerrahiKontrol: body } = sent.at(-1)!.body as {
    guvenliCerrahiKontrol: Record<string, unknown>;
  };
  const { id, asama2SorumluPersonel, asama2SorumluPersonel2, ameliyatBolgesiIsaretlendi } = body;
  // toEqual treats undefined like a missing member but tells it from null. A null for
  // asama2SorumluPersonel would therefore fail all three cases.
  expect({ id, asama2SorumluPersonel, asama2SorumluPersonel2 }).toEqual(expected);
  // An untouched question goes out as 0, whether it was missing or null before.
  expect(ameliyatBolgesiIsaretlendi).toBe(0);
});

test('a half without a date is dated by the time that its form has shown since it was opened', async () => {
  // Months count from 0 here, so 4 is May.
  jest.useFakeTimers({ now: new Date(2026, 4, 2, 8, 32), doNotFake: ['setImmediate'] });
  const sent = await open(
    NewBeforeTheIncisionAnestesiaForm,
    { item: { id: 9 }, klinik66: 1 },
    {
      'surgery/get/secureSurgeryControlByDemandId/9': { data: { guvenliCerrahiKontrol: { id: 7 } } },
      'surgery/update/secureSurgeryControl': {},
    },
  );
  screen.getByText('02-05-2026 08:32:00');
  // Forty minutes pass before the save. The date sent has to be the 08:32 on the screen, not
  // 09:12; it is shown with dashes and sent with dots.
  jest.setSystemTime(new Date(2026, 4, 2, 9, 12));
  await press('Kaydet');
  // The real clock comes back before the last check, so that a failure there doesn't leave later
  // tests with a faked one.
  jest.useRealTimers();
  expect(sent.at(-1)?.body).toMatchObject({
    guvenliCerrahiKontrol: { asama3KayitTarihi: '02.05.2026 08:32:00' },
  });
});

test('a surgery has one checklist: that of a colleague, or of a lost answer, is gone on with', async () => {
  const read = 'surgery/get/secureSurgeryControlByDemandId/9';
  const update = 'surgery/update/secureSurgeryControl';
  // There is no answer for the create path, so the form doesn't learn that its first save got
  // through and stays open.
  const answers: Record<string, unknown> = { [read]: { data: {} }, [update]: {} };
  const sent = await open(NewBeforeAnesthesiaGivenForm, { item: { id: 9 }, klinik66: 1 }, answers);
  await press('Pulse Oksimetre Çalışıyor');
  await press('Ameliyat lokal');
  await press('Kaydet');
  expect(sent.at(-1)?.path).toBe('surgery/create/secureSurgeryControl');
  // The checklist as the service has it by now: ameliyatLokal is this user's own first answer,
  // kanKaybiRiski was set by somebody else.
  const guvenliCerrahiKontrol = { id: 7, ameliyatIstek: { id: 9 }, ameliyatLokal: 1, kanKaybiRiski: 1 };
  answers[read] = { data: { guvenliCerrahiKontrol } };
  await press('Ameliyat lokal');
  await press('Kaydet');
  const { path, body } = sent.at(-1) as { path: string; body: typeof answers };
  // The form began without a checklist, yet its second save must update number 7 rather than
  // create another one.
  expect(path).toBe(update);
  expect(body.guvenliCerrahiKontrol).toMatchObject({ id: 7, pulseOksimetreCalisiyor: 1, ameliyatLokal: 0 });
  // The user hasn't touched this question, and the stored 1 is newer than the form. Sending the
  // form's own value would overwrite it.
  expect(body.guvenliCerrahiKontrol).not.toHaveProperty('kanKaybiRiski');
});

test("only a nurse saves the nurse's last half", async () => {
  const answers = { 'surgery/get/secureSurgeryControlByDemandId/9': { data: {} } };
  const sent = await open(NewBeforeLeavingTheSurgeryNurse, { item: { id: 9 } }, answers);
  await press('Kaydet');
  expect(said()).toContain('hemşireler');
  // The one request is the read on opening; the user, of personelTuru 1, is turned away before
  // anything is written.
  expect(sent).toHaveLength(1);
});

test('a birth stage is changed by nobody but the user who filled it in', async () => {
  const path = 'surgery/get/guvenliDogumKontrol/3';
  const item = { id: 3, birimSevk: { id: 41 } };
  // User 51 filled in this stage, while the signed-in user is 50.
  const stored = { id: 3, basvuruKullanici: nurse(51), basvuruPartografid: 0 };
  await open(AtTheTimeOfApplicationForm, { item }, { [path]: { data: stored } });
  screen.getByText('HEMŞİRE 51');
  await press('Değiştir');
  expect(said()).toBe('Kayıtı sadece ekleyen kullanıcı düzenleyebilir');
  // The button is still there, so the form hasn't switched to editing.
  screen.getByText('Değiştir');
  screen.unmount();

  const update = 'surgery/update/guvenliDogumKontrol';
  const answers = { [path]: { data: stored }, [update]: { success: true } };
  const sent = await open(BeforeBirthForm, { item }, answers);
  // Two questions are answered and the others stay open. A birth stage refuses to save then,
  // instead of sending 0 for them as the surgery stages do.
  for (const question of ['Antibiyotik?', 'Magnezyum Sülfat?']) await press(`${question}: Hayır`);
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenCalledWith('UYARI', 'Lütfen tüm alanları doldurunuz.');
  expect(sent).toHaveLength(1);
});

test('a new birth checklist belongs to the stay of the clinic record, however late that comes', async () => {
  const create = 'surgery/create/guvenliDogumKontrol';
  // The open patient has a stay of 42 but an empty clinic record, so the record must be fetched to
  // learn which stay counts.
  await act(async () => openPatientOf('HomeTab').write({ birimSevkId: 42, clinicRecord: {} }));
  const record = later();
  const answers = { 'clinic/get/clinicRecord/42': record.promise, [create]: { success: true } };
  const sent = await open(AtTheTimeOfApplicationForm, {}, answers);
  for (const no of screen.getAllByLabelText(/: Hayır/)) fireEvent.press(no);
  await press('Durum bilinmiyor, HIV testi istendi.');
  await press('Kaydet');
  // The save has been pressed but waits for the clinic record, as there is no stay to send yet.
  expect(sent.map(({ path }) => path)).not.toContain(create);
  // The waiting save goes through without a second press, and with stay 77 from the record instead
  // of 42.
  await act(async () => record.settle({ data: { klinik: { birimSevk: { id: 77 } } } }));
  expect(sent.at(-1)).toMatchObject({ path: create, body: { id: null, birimSevk: { id: 77 } } });
});

test("the morning part is added to a record of an earlier stay, another nurse's evening part stays", async () => {
  // The record belongs to stay 40 while the open patient is in stay 42, and staff member 6 has
  // signed its evening part.
  const record = { id: 8, birimSevk: { id: 40 }, bfrPersonel: nurse(6), bfrTamKan: 1 };
  const answers = { 'nurse/get/nurseSurgeryDetail/8': { data: record } };
  await open(EveningBeforeSurgeryDetail, { item: { id: 8 } }, answers);
  await press('Düzenle');
  expect(nativeAlert).toHaveBeenLastCalledWith('Hata', 'Ekleyen personel değiştirebilir!');
  screen.unmount();

  // It is the same record, but its morning part has no nurse yet, so this user may go on to the
  // form.
  await open(SurgeryDayMorningDetail, { item: { id: 8 } }, answers);
  await press('Düzenle');
  // The form receives the record as loaded, not the bare id with which the detail was opened.
  expect(navigate).toHaveBeenCalledWith('NewSurgeryDayMorningForm', { item: record });
  screen.unmount();

  const update = 'nurse/update/nurseSurgery';
  const sent = await open(
    NewSurgeryDayMorningForm,
    { item: record },
    { ...answers, [update]: { success: true } },
  );
  await press('Mesanenin boşaltılması sağlandı:: Evet');
  await press('İlerle');
  await press('Kaydet');
  // The record keeps its stay 40. Apart from the one question pressed, the part sends its
  // defaults, 0 for a question and an empty remark.
  expect(sent.at(-1)?.body).toMatchObject({
    id: 8,
    birimSevk: { id: 40 },
    onMesane: 1,
    onMayi: 0,
    onDiger: '',
  });
  // The 18 keys are 15 questions, the remark, id and birimSevk. An evening answer such as
  // bfrTamKan sent along would make it 19.
  expect(Object.keys(sent.at(-1)?.body ?? {})).toHaveLength(18);
});

test('an evening form that couldn’t be read anew when the phone woke says that it is old', async () => {
  const read = 'nurse/get/nurseSurgeryDetail/8';
  const answers: Record<string, unknown> = { [read]: { data: { id: 8, bfrDiger: 'Kan hazır' } } };
  await open(EveningBeforeSurgeryDetail, { item: { id: 8 } }, answers);
  answers[read] = new Refusal({});
  await wakeUp();
  // Both must be on the screen: the text read earlier stays, and the offer to try again shows that
  // it couldn't be renewed.
  for (const text of ['Tekrar Dene', 'Kan hazır']) screen.getByText(text);
});

const BOTH = 'Akşam ve sabah formlarının ikisi de silinir.';

// After its name a case gives the fields added to the record before opening, those added before
// the deletion, the text of the question and the number of deletions. The record starts with a
// morning part signed by the user.
test.each<[string, object, object, string, number]>([
  ['its only part is the user’s', {}, {}, '', 1],
  ['another nurse has the other part', { bfrPersonel: nurse(6) }, {}, '', 0],
  ['another nurse has filled that in meanwhile', {}, { bfrPersonel: nurse(6) }, '', 0],
  ['both parts are the user’s', { bfrPersonel: nurse(OWN) }, {}, BOTH, 1],
  ['the part is another nurse’s', { onPersonel: nurse(6), bfrPersonel: nurse(OWN) }, {}, '', 0],
])('the morning form is deleted with its record: %s', async (_case, held, since, question, deletes) => {
  const read = 'nurse/get/nurseSurgeryDetail/8';
  const erase = 'nurse/delete/nurseSurgery/8';
  // held comes last and can replace the signature, as in the case where the morning part is
  // another nurse's.
  const record = { id: 8, onPersonel: nurse(OWN), ...held };
  const answers: Record<string, unknown> = { [read]: { data: record }, [erase]: { success: true } };
  const sent = await open(SurgeryDayMorningDetail, { item: { id: 8 } }, answers);
  answers[read] = { data: { ...record, ...since } };
  await press('Sil');
  // The question is put in all five cases, also where the deletion is refused afterwards. Its text
  // warns of the second part only when both belong to the user.
  const [title, text, choices] = jest.mocked(nativeAlert).mock.lastCall ?? [];
  expect([title, text]).toEqual(['Ameliyat öncesi formunu sil', question]);
  // The mocked alert shows no buttons, so the test calls the second choice itself. The refusal
  // comes after this, which lets the check see a part that was signed while the question was open.
  await act(async () => choices?.[1]?.onPress?.());
  expect(sent.filter(({ path }) => path === erase)).toHaveLength(deletes);
  if (!deletes) expect(nativeAlert).toHaveBeenLastCalledWith('Hata', 'Formu silemezsiniz!');
});

test('what somebody else has filled in meanwhile is theirs', async () => {
  const birth = 'surgery/get/guvenliDogumKontrol/3';
  const answers: Record<string, unknown> = { [birth]: { data: { id: 3, kanDurdurucuBalon: 0 } } };
  const sent = await open(BeforeBirthForm, { item: { id: 3 } }, answers);
  for (const no of screen.getAllByLabelText(/: Hayır/)) fireEvent.press(no);
  // A colleague signs the stage after this user has answered it but before the save.
  answers[birth] = { data: { id: 3, onceKullanici: nurse(51), onceAmbu: 1 } };
  await press('Kaydet');
  expect(said()).toBe('Kayıtı sadece ekleyen kullanıcı düzenleyebilir');
  // Reads are left out of the comparison; what remains would be writes, and there must be none.
  expect(sent.filter(({ path }) => path !== birth)).toEqual([]);
  screen.unmount();

  const preoperative = 'nurse/get/nurseSurgeryDetail/8';
  const record = { id: 8, onPersonel: nurse(6), onMesane: 1 };
  const others = await open(
    NewSurgeryDayMorningForm,
    { item: { id: 8 } },
    { [preoperative]: { data: record } },
  );
  await press('İlerle');
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenLastCalledWith('Hata', 'Ekleyen personel değiştirebilir!');
  // The form was opened with a bare id and without a nurse. Its single request is the read that
  // finds nurse 6, and no update follows.
  expect(others.map(({ path }) => path)).toEqual([preoperative]);
});

test('an anaesthesia check is read anew and goes back whole; a new one explains its risks', async () => {
  // Gives the screen's two lists an empty answer each, keyed by path.
  const lists = Object.fromEntries(
    ['MallopatiSinifi', 'ASAFizikselDurumu'].map((name) => [`system/list/enumByType/${name}`, { data: [] }]),
  );
  const read = 'surgery/get/kayitByAmeliyatId/2';
  const update = 'surgery/update/anesteziGuvenlikKontrol';
  // The form has no question for bilinmeyen. It stands for members that must survive a save
  // although the screen doesn't show them.
  const item = {
    id: 4,
    ameliyat: { id: 2 },
    mallopatiSinifi: 3,
    aspirasyonRiski: 1,
    aspirasyonRiskiAciklama: 'Tok',
    ekHastalik: null,
    bilinmeyen: [{ id: 1, adi: 'x' }],
  };
  const sent = await open(
    AddAnesthesiaSecurityCheck,
    { id: 2 },
    { ...lists, [read]: { data: item }, [update]: { success: true } },
  );
  await press('Güncelle');
  const changes = () => sent.filter(({ path }) => path === update);
  // The stored members come back unchanged, ekHastalik still null, and adrenalinVar, which was
  // missing, is added as 0.
  expect(changes()).toMatchObject([{ method: 'PUT', body: { ...item, adrenalinVar: 0 } }]);
  // No screen lies below, so the form is still there.
  await press('Aspirasyon Riski');
  // Taking back the risk also empties its explanation: 1 with 'Tok' becomes 0 with an empty text.
  await press('Güncelle');
  expect(changes()[1]).toMatchObject({ body: { aspirasyonRiski: 0, aspirasyonRiskiAciklama: '' } });
  screen.unmount();

  // Calls from the first half of the test would otherwise count in the check of the warning below.
  jest.mocked(nativeAlert).mockClear();
  const answers: Record<string, unknown> = { ...lists, [read]: { data: null }, [update]: {} };
  const others = await open(AddAnesthesiaSecurityCheck, { id: 2 }, answers);
  await press('Aspirasyon Riski');
  await press('Bilinen Alerjisin var mı?');
  await press('Bitir');
  // A ticked risk without an explanation stops the save. Unticking it, as the next press does,
  // removes the need for one.
  expect(nativeAlert).toHaveBeenCalledWith('Uyarı', 'Lütfen Asprirasyon Riski Giriniz');
  await press('Aspirasyon Riski');
  fireEvent.changeText(screen.getByLabelText('Bilinen Alerjisi Açıklama'), 'Lateks');
  // A colleague has entered the check in the meantime; what both have written isn't replaced unseen.
  answers[read] = { data: { ...item, bilinenAlerjisi: 1, bilinenAlerjisiAciklama: 'Penisilin' } };
  await press('Bitir');
  // Both have explained the allergy, with 'Lateks' here and 'Penisilin' there. The save stops with
  // a message, and its last request is a read.
  expect(said()).toMatch(/^Kayıt bu arada değişmiş/);
  expect(others.at(-1)?.path).toBe(read);
  // Now the stored check says nothing about the allergy, so the two entries no longer clash and
  // the same press goes through.
  answers[read] = { data: item };
  await press('Bitir');
  // The form was opened without a check but must now update the colleague's. The aspiration risk
  // was ticked and unticked here, which leaves it as it began, so the stored 1 with 'Tok' stays.
  expect(others.at(-1)).toMatchObject({
    method: 'PUT',
    path: update,
    body: { ...item, bilinenAlerjisi: 1, bilinenAlerjisiAciklama: 'Lateks' },
  });
});
