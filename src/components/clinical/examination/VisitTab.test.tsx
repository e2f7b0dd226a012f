/*
 * Tests the visit tabs and their forms against a fake service, above all what happens when the
 * record changes between reading and saving. Most tests render a tab, or run useExamination
 * through `examine`, then alter the service's answer as a colleague's work would and look at the
 * screen or at the requests sent. The answers are looked up when a request is made, so the order
 * of assigning and pressing is part of each test. The open patient and the store are shared by the
 * whole file.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { Button } from '@/components/widgets/basics/Button';
import { LayerHost } from '@/components/widgets/layers/layers';
import { asyncStorageSetItem } from '@/core/device/storage';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { showToast, useToast } from '@/core/state/toasts';
import { comeBack, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { open, press } from '@/testing/user';
import { OpeningNotes } from './OpeningNotes';
import { TabEmergency } from './TabEmergency';
import { TabYatis } from './TabYatis';
import { useExamination } from './useExamination';
import { type VisitFormProps, VisitTab, VisitTabs } from './VisitTab';

// The factory loads its module with require because Jest moves this call above the imports, whose
// names aren't available to it.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

const RECORD = 'polyclinic/get/record/7';

/**
 * The smallest form a VisitTab can hold. Its button text carries `kabul`, so the screen tells
 * which record the form was given.
 */
const Form = ({ record, saved }: VisitFormProps) => (
  <Button text={`Kaydet ${record.birimSevk?.kabul}`} onPress={saved} />
);

test('what has been saved can be saved again only on the record that has come of it', async () => {
  const { answers } = fakeService({ [RECORD]: { data: { birimSevk: { id: 7, kabul: 0 } } } });
  openPatientOf('HomeTab').write({ birimSevkId: 7 });
  render(
    <Provider store={store}>
      <VisitTab Form={Form} shortcuts={false} />
    </Provider>,
  );
  const save = await screen.findByText('Kaydet 0');
  // Saving makes the tab read the record again, and this makes that second read fail.
  answers[RECORD] = new Refusal({ errorMessage: 'Servis yok' });
  fireEvent.press(save);
  const again = await screen.findByText('Tekrar Dene');
  // The old form has to be gone and not merely joined by a retry: a second save would otherwise
  // start from the record as it was before the first.
  expect(screen.queryByText('Kaydet 0')).toBeNull();

  answers[RECORD] = { data: { birimSevk: { id: 7, kabul: 1 } } };
  await act(async () => fireEvent.press(again));
  await screen.findByText('Kaydet 1');
});

/**
 * Shows the level of the record and the mode in one text: "1 Düzenle" means record 1 on view, "1
 * Kaydet" record 1 being edited.
 */
const Written = ({ record, editing, edit, cancel }: VisitFormProps) => (
  <>
    <Button text={`${record.triaj} ${editing ? 'Kaydet' : 'Düzenle'}`} onPress={() => edit(record)} />
    <Button text="İptal" onPress={cancel} />
  </>
);

// Both ways of looking at the screen again must behave alike: a failed read keeps the visit on
// view, and a read that succeeds must not replace what is being written.
test.each([
  ['a phone that wakes', wakeUp],
  ['a return', comeBack],
])('%s leaves the visit on view, and what is being written in it', async (_case, lookAgain) => {
  const visit = (triaj: number) => ({ data: { birimSevk: { id: 7, kabul: 1 }, triaj } });
  const { answers } = fakeService({ [RECORD]: visit(1) });
  await open(<VisitTab Form={Written} shortcuts={false} />);
  answers[RECORD] = new Refusal({ errorMessage: 'Servis yok' });
  await lookAgain();
  for (const text of ['1 Düzenle', 'Tekrar Dene']) screen.getByText(text);

  // This read is still under way when the editing starts. Its record 2 arrives in the middle of
  // the editing and must not displace record 1.
  const slow = later<unknown>();
  answers[RECORD] = slow.promise;
  await lookAgain();
  await press('1 Düzenle');
  await act(async () => slow.settle(visit(2)));
  screen.getByText('1 Kaydet');
  answers[RECORD] = visit(3);
  await lookAgain();
  screen.getByText('1 Kaydet');
  // Once the editing is dropped, nothing holds the newer record back, so 3 appears and the 2 that
  // came in between is skipped.
  await press('İptal');
  screen.getByText('3 Düzenle');

  await press('3 Düzenle');
  await lookAgain();
  // Set after the look but before cancelling, so the retry on the screen shows that cancelling
  // itself reads the record again.
  answers[RECORD] = new Refusal({ errorMessage: 'Servis yok' });
  await press('İptal');
  for (const text of ['3 Düzenle', 'Tekrar Dene']) screen.getByText(text);
});

const WrittenTab = () => <VisitTab Form={Written} shortcuts={false} />;

// The record handed to VisitTabs serves the first tab only. It has triage 1 and the service has 2,
// so the text shows where each tab got its record.
test('a visit opens with the record that has just come, and reads it anew from then on', async () => {
  const { sent } = fakeService({ [RECORD]: { data: { birimSevk: { id: 7, kabul: 1 }, triaj: 2 } } });
  const tabs = ['Muayene', 'Yatış'].map((title) => ({ key: title, title, Content: WrittenTab }));
  await open(<VisitTabs record={{ birimSevk: { id: 7, kabul: 1 }, triaj: 1 }} tabs={tabs} />);
  screen.getByText('1 Düzenle');
  expect(sent).toEqual([]);
  await press('Yatış');
  screen.getByText('2 Düzenle');
  await press('Muayene');
  // One read for opening "Yatış" and one for going back to "Muayene"; the first view had none.
  expect(sent).toHaveLength(2);
});

// The editing must begin with a fresh read. Otherwise the reason written by the colleague would be
// missing from the form, and the user would work on an outdated one.
test('a change begins with what a colleague has written since the record was read', async () => {
  const visitWith = (poliklinik: object) => ({ data: { birimSevk: { id: 7, kabul: 1 }, poliklinik } });
  const known: Record<string, unknown> = { [RECORD]: visitWith({ musahadeyeAlindi: 0 }) };
  // Paths without an entry answer with an empty list, so the code lists and parameters that a tab
  // loads don't have to be spelled out.
  fakeService(new Proxy(known, { get: (_, path: string) => known[path] ?? { data: [] } }));
  openPatientOf('HomeTab').write({ birimSevkId: 7 });
  await open(<TabEmergency />);
  known[RECORD] = visitWith({ musahadeyeAlindi: 1, musahadeUzunKalisSebebi: 'Boş yatak yok' });
  await press('Düzenle');
  expect(screen.getByLabelText('Müşahede Uzun Kalış Sebebi')).toHaveProp('value', 'Boş yatak yok');
  screen.getByText('Kaydet');
});

// Each case gives the tab, the presses that make the user's decision, and the decision a colleague
// records in the meantime. For the admission, the user ticks the day case while the colleague
// admits the patient to unit 5.
test.each<[string, ComponentType, (string | RegExp)[], object]>([
  ['an observation', TabEmergency, [/^Müşahede Alındı/, 'Evet'], { poliklinik: { musahadeyeAlindi: 1 } }],
  [
    'an admission',
    TabYatis,
    ['Günübirlik Yatış:'],
    { yatisInfo: { yatis: 1, birim: { id: 5, adi: 'Dahiliye' } } },
  ],
])(
  '%s that a colleague has decided on meanwhile is shown, and not mixed with the user’s',
  async (_name, Tab, decide, decided) => {
    const poliklinik = {
      id: 9,
      musahadeSebebi: 3,
      musahadeDoktor: { id: 40, kimlik: { adiSoyadi: 'MURAT AKSOY' } },
      musahadeBirim: { id: 4, adi: 'Acil Müşahede' },
    };
    // `poliklinik` is merged last, so a case adds to the base instead of replacing it: {
    // musahadeyeAlindi: 1 } still comes with id 9 and reason 3.
    const visit = (more: { poliklinik?: object } = {}) => ({
      data: { birimSevk: { id: 7, kabul: 1 }, ...more, poliklinik: { ...poliklinik, ...more.poliklinik } },
    });
    const known: Record<string, unknown> = { [RECORD]: visit() };
    const { sent } = fakeService(new Proxy(known, { get: (_, path: string) => known[path] ?? { data: [] } }));
    openPatientOf('HomeTab').write({ birimSevkId: 7 });
    await open(
      <>
        <Tab />
        <LayerHost />
      </>,
    );
    for (const name of ['Düzenle', ...decide]) await press(name);
    // Placed after the user's presses and before the save, so only the read made while saving can
    // bring the colleague's decision to light.
    known[RECORD] = visit(decided);
    await press('Kaydet');
    expect(store.getState().appState.alertDialog?.Description).toMatch(/^Kayıt bu arada değişmiş/);
    expect(sent.filter(({ path }) => path === 'polyclinic/update/record')).toEqual([]);
    // The refused save also ends the editing, so the user is back at viewing and not at a form
    // with mixed decisions.
    screen.getByText('Düzenle');
  },
);

// Both records store reason 3 as a bare id, so its name can come only from the list. The admission
// also needs `yatis: 1`, because the tab shows the reason and the retry only for an admitted
// patient.
test.each([
  ['observation', TabEmergency, 'enumByType/MusahadeSebebi', { poliklinik: { musahadeSebebi: 3 } }],
  [
    'admission',
    TabYatis,
    'skrsEnumByType/YatisNedeni',
    { poliklinik: { yatisNedeni: 3 }, yatisInfo: { yatis: 1 } },
  ],
])('the reason of an %s whose list was refused can be had all the same', async (_name, Tab, list, stored) => {
  const known: Record<string, unknown> = {
    [RECORD]: { data: { birimSevk: { id: 7, kabul: 1 }, ...stored } },
    [`system/list/${list}`]: new Refusal({ errorMessage: 'Servis yok' }),
  };
  fakeService(new Proxy(known, { get: (_, path: string) => known[path] ?? { data: [] } }));
  openPatientOf('HomeTab').write({ birimSevkId: 7 });
  await open(<Tab />);
  expect(screen.queryByText('Ağır seyir')).toBeNull();
  known[`system/list/${list}`] = { data: [{ id: 3, adi: 'Ağır seyir' }] };
  await press('Tekrar Dene');
  await screen.findByText('Ağır seyir');
});

// The patient's note is told on opening and on a return, but a record that changes while the tab
// is open must not bring it back over another message.
test('what the physician must hear of is told as the patient opens, and never over the word of a save', async () => {
  const polyclinicRecord = { birimSevk: { id: 7, kabul: 0 } };
  openPatientOf('HomeTab').write({
    birimSevkId: 7,
    polyclinicRecord,
    patient: { hastaGelis: { id: 1, aciklama: 'Penisilin alerjisi var' } },
  });
  const toast = renderHook(useToast).result;
  await open(<OpeningNotes />);
  expect(toast.current?.message).toBe('Penisilin alerjisi var');
  // The message and the changed record come in one step, as after a save. If the note were told
  // again on each new record, it would replace the message here.
  await act(async () => {
    showToast('success', 'Başarılı', 'Kayıt işlemi başarılı.');
    openPatientOf('HomeTab').write({ polyclinicRecord: { birimSevk: { id: 7, kabul: 1 } } });
  });
  expect(toast.current?.message).toBe('Kayıt işlemi başarılı.');
  await comeBack();
  expect(toast.current?.message).toBe('Penisilin alerjisi var');
  screen.unmount();
  // The note belongs to the open patient and must not remain on the screen after the component is
  // gone.
  expect(toast.current).toBeUndefined();
});

/**
 * Runs useExamination without a form. The visit it gets is an unaccepted one with doctor 40, and
 * `cancel` and `saved` are mocks that can be counted.
 */
function examine(known: Record<string, unknown>, kabulSekli = 1) {
  const { sent } = fakeService(
    new Proxy(known, { get: (_, path) => Reflect.get(known, path) ?? { data: [] } }),
  );
  const record: PolyclinicRecordEnvelope = {
    birimSevk: { id: 7, kabul: 0, personel: { id: 40 }, hastaGelis: { id: 9, kabulSekli } },
  };
  const visit = {
    record,
    editing: false,
    // Stands in for the tab's own state. Changing `visit.record` draws nothing by itself; the hook
    // sees the new record on its next render.
    edit: (newest: PolyclinicRecordEnvelope) => {
      visit.record = newest;
    },
    // Hands over the record at once and sends no request, so a change set under RECORD is first
    // met when the hook itself reads it.
    withNewest: (next: (newest: PolyclinicRecordEnvelope) => unknown) => void next(visit.record),
    cancel: jest.fn(),
    saved: jest.fn(),
  };
  const { result } = renderHook(() => useExamination(visit), {
    wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
  });
  return { result, visit, sent, record };
}

// The staff record arrives only after the acceptance has begun. Doctor 41 must then still take the
// place of 40 from the visit.
test('whoever accepts before the own staff record has come becomes the doctor all the same', async () => {
  const slow = later<unknown>();
  const { result } = examine({ 'personnel/get/getLoginInfoPersonel': slow.promise });
  await act(async () => result.current.onAccept());
  await act(async () => slow.settle({ data: { id: 41, turu: 1 } }));
  expect(result.current).toMatchObject({ accepting: true, examined: { doctor: { id: 41 } } });
});

test('an acceptance keeps the triage and the observation that others have recorded', async () => {
  const known: Record<string, unknown> = {};
  const { result, sent, record } = examine(known);
  await act(async () => result.current.onAccept());
  const notes = { ...result.current.examined.notes, sikayet: 'Nefes darlığı' };
  act(() => result.current.change({ notes, diagnoses: [{ tani: { id: 4 }, taniTipi: 2 }] }));
  // The service gives -1 as the id of an examination that has only observation data so far. The
  // request is expected to carry null instead, with the entry date kept.
  const poliklinik = { id: -1, musahadeGirisTarihi: '14.05.2024 07:46:05' };
  known[RECORD] = { data: { ...record, poliklinik, triaj: 3, zorHavayolu: 1 } };
  await act(async () => result.current.onSave());
  // Triage 3 and `zorHavayolu` were never touched by the user. They appear here only if the newest
  // record was read before sending.
  expect(sent.find(({ path }) => path === 'polyclinic/add/record')?.body).toMatchObject({
    poliklinik: { ...poliklinik, id: null },
    triaj: 3,
    zorHavayolu: 1,
    birimSevk: { id: 7, personel: { id: 40 }, birimSevkDoktorNotlar: { sikayet: 'Nefes darlığı' } },
    hastaTaniInfoList: [{ hastaTani: { tani: { id: 4 } } }],
  });
});

// The colleague accepts the visit while the user is still writing. The save must then send no
// second acceptance but leave the user with an ordinary change that joins both texts.
test('nobody is accepted twice: what was recorded becomes a change of the quicker colleague’s examination', async () => {
  const known: Record<string, unknown> = {
    'patientAssent/list/patientTriageList': { data: [{ boy: 170, kilo: 70 }] },
    'personnel/get/getLoginInfoPersonel': { data: { id: 41, turu: 1 } },
  };
  openPatientOf('HomeTab').write({ patient: { hastaGelis: { hasta: { id: 3 } } } });
  const { result, sent, record } = examine(known);
  await act(async () => result.current.onAccept());
  const notes = { ...result.current.examined.notes, sikayet: 'Nefes darlığı' };
  act(() => result.current.change({ notes, alkol: '0.4', diagnoses: [{ tani: { id: 4 }, taniTipi: 2 }] }));
  // Height 171 competes with the 170 from the triage list, and the complaint with the user's own.
  // The history and diagnosis 5 exist only on the colleague's side.
  const accepted = {
    ...record,
    poliklinik: { id: 9, kabulTarihi: '14.05.2024 07:46:05', boy: 171, kilo: 81 },
    birimSevk: {
      ...record.birimSevk,
      kabul: 1,
      birimSevkDoktorNotlar: { id: 8, sikayet: 'Penisilin alerjisi var', hikaye: 'Astımı var' },
    },
    hastaTaniInfoList: [{ hastaTani: { id: 90, tani: { id: 5, adi: 'Astım' }, taniTipi: 1 } }],
  };
  known[RECORD] = { data: accepted };
  await act(async () => result.current.onSave());
  expect(sent.filter(({ path }) => path === 'polyclinic/add/record')).toEqual([]);
  // The visit keeps doctor 40, not the user's 41, and the colleague's height 171. The two
  // complaints are joined with the colleague's first.
  expect(result.current).toMatchObject({
    accepting: false,
    examined: {
      doctor: { id: 40 },
      boy: 171,
      notes: { sikayet: 'Penisilin alerjisi var\nNefes darlığı' },
    },
  });
  const change = result.current.changeOf(accepted);
  // An array must match in length too, so the change holds diagnosis 4 alone and doesn't send the
  // colleague's diagnosis 5 again.
  expect(change).toMatchObject({
    poliklinik: { boy: 171, kilo: 81, alkol: '0.4' },
    birimSevk: {
      birimSevkDoktorNotlar: {
        id: 8,
        sikayet: 'Penisilin alerjisi var\nNefes darlığı',
        hikaye: 'Astımı var',
      },
    },
    hastaTaniInfoList: [{ hastaTani: { tani: { id: 4 } } }],
  });
  // The change must neither name another doctor nor ask for diagnoses to be deleted: the user took
  // nothing away.
  expect(change.birimSevk).not.toHaveProperty('personel');
  expect(change).not.toHaveProperty('silinecekHastaTaniIdList');
});

// The last number is how often `saved` is expected, which is what has the record read again.
// Reading it during an acceptance under way would endanger what has been written.
test.each([
  ['what only the web application accepts is read again', 3, 1],
  ['what is being accepted stays', 1, 0],
])('on a return %s', async (_case, kabulSekli, times) => {
  const { result, visit } = examine({}, kabulSekli);
  await act(async () => result.current.onAccept());
  await comeBack();
  expect(visit.saved).toHaveBeenCalledTimes(times);
});

describe('in a consultation', () => {
  // The record is admitted already. The tests below show that this doesn't lock the observation
  // and isn't taken over as the consultant's own decision.
  const polyclinicRecord = { poliklinik: { id: 9 }, birimSevk: { id: 7, kabul: 1 }, yatisInfo: { yatis: 1 } };
  const CHECK = 'polyclinic/get/checkAcceptance';

  // Opens the patient from a row with the given `kabul`; 0 is a row still waiting. The value 1 for
  // KLINIK69 makes the tab ask before an admission.
  function listedAs(kabul: number) {
    openPatientOf('HomeTab').write({ birimSevkId: 7, polyclinicRecord, polyclinicRow: { kabul } });
    const answers = {
      [RECORD]: { data: polyclinicRecord },
      'system/list/organisationParams/KLINIK69': { data: [{ deger: 1 }] },
      'clinic/list/getBirimKlinikYatak': { data: [{ id: 4, adi: 'Yatak 4' }] },
    };
    return fakeService(new Proxy(answers, { get: (known, path) => Reflect.get(known, path) ?? { data: [] } }))
      .sent;
  }
  // A function and not a value, since the store has to be read again after each press.
  const dialog = () => store.getState().appState.alertDialog;

  test.each([
    ['observation', TabEmergency],
    ['admission', TabYatis],
  ])('the %s of a waiting row has no buttons, and the acceptance is checked', async (_name, Tab) => {
    const sent = listedAs(0);
    await open(<Tab ofConsultation />);
    expect(screen.queryByText('Düzenle')).toBeNull();
    // Comparing the whole list also proves that the acceptance is checked just once.
    expect(sent.filter(({ path }) => path === CHECK).map(({ body }) => body)).toEqual([
      { birimSevk: { id: 7 }, varsayilanDoktorId: 0, cagirilanZuvikFormu: 100012001 },
    ]);
  });

  test('an observation can be changed beside an admission', async () => {
    listedAs(1);
    await open(<TabEmergency ofConsultation />);
    await press('Düzenle');
    screen.getByLabelText('Müşahede Uzun Kalış Sebebi');
  });

  // Follows one admission through the button's whole chain: a missing entry is reported, the
  // question is asked, and the answer ends the editing.
  test('an admission is checked, asked for and kept on the screen, and never sent', async () => {
    const sent = listedAs(1);
    // Switches on the rule that asks for the expected stay. Without it the first save would go
    // straight to the question.
    await asyncStorageSetItem(
      'parametreValueList',
      JSON.stringify([{ alan: 'POLIKLINIK13', deger: 'EVET' }]),
    );
    await open(<TabYatis ofConsultation />);
    await press('Düzenle');
    await press('Yatış:');
    await press('Kaydet');
    expect(dialog()?.Description).toMatch(/süresini/);
    fireEvent.changeText(screen.getByLabelText('Tahmini yatış süresi(Gün):'), '12');
    await press('Kaydet');
    expect(dialog()?.Description).toMatch(/onaylıyor musunuz/);
    // The first button is "Evet"; the second would cancel.
    await act(async () => dialog()?.Buttons?.[0]?.onPress?.());
    screen.getByText('Düzenle');
    // The 12 days are still shown after the editing has ended, as the form keeps its entries.
    screen.getByText('12');
    // The filter covers the acceptance check as well, which isn't sent for a row that has been
    // accepted.
    expect(sent.filter(({ path }) => path.startsWith('polyclinic/'))).toEqual([]);
  });
});
