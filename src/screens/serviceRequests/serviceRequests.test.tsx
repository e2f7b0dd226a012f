/*
 * Renders each request form against a fake service and checks the bodies it sends, what the user
 * is told and whether the form closes. The store is shared by all tests, so beforeEach writes the
 * user and the open patient anew. Helpers such as press and pick let timers and promises run out
 * before the next step, because the clock is fake and nothing would move on by itself. Answers are
 * looked up by path, and a test can hold one back or swap it between two presses.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { AddTopluGiris } from './bulk/AddTopluGiris';
import { AddConsultation } from './consultation/AddConsultation';
import { AddTopluPanel } from './panel/AddTopluPanel';
import { AddLabRequest, RadiologyAdd, RadiologyAddPoliclinic } from './single/screens';

/**
 * Months count from 0, so 5 is June and the bodies carry 14.06.2024.
 */
const NOW = new Date(2024, 5, 14, 9, 7, 30);
jest.useFakeTimers({ now: NOW });
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/core/state/toasts', () => ({ showToast: jest.fn() }));

const CHECK = 'medical/add/patientService/';
const CREATE = 'medical/create/patientServices';
const GROUPS = 'definition/list/processFormGroupList/9';
/**
 * Group 1 gives the path that ends in /1; the form gets there only after the answer to GROUPS has
 * named the group.
 */
const servicesOf = (group: number) => `definition/list/processFormPanelDetailListByGroupId/${group}`;

/**
 * The code follows from the id: entry(12, 'Üre', 1) has the code K12, and its last argument makes
 * a note mandatory.
 */
const entry = (id: number, koduAdi: string, girisAciklamaZorunlu = 0) => ({
  detayList: { id, kodu: `K${id}`, koduAdi, makro: { hizmet: { girisAciklamaZorunlu } } },
});

/**
 * Runs the timers that are waiting now but not those they start, so a timer that renews itself
 * can't loop forever. The async act also lets answered promises reach the screen.
 */
const settled = () => act(async () => jest.runOnlyPendingTimers());
const show = async (form: ReactElement) => {
  render(
    <Provider store={store}>
      {form}
      <LayerHost />
    </Provider>,
  );
  await settled();
};
/**
 * Takes the last match in tree order. LayerHost is rendered after the form, so a button in a layer
 * wins over one of the same name in the form.
 */
const button = (name: string | RegExp) => screen.getAllByRole('button', { name }).at(-1)!;
const press = async (name: string | RegExp) => {
  fireEvent.press(button(name));
  await settled();
};
/**
 * Opens the list, presses the named rows and applies them. The form learns of the picks only
 * through "Uygula".
 */
const pick = async (...names: (string | RegExp)[]) => {
  await press(/^Hizmet Listesi/);
  for (const name of names) fireEvent.press(screen.getByRole('checkbox', { name }));
  await press(/^Uygula/);
  await settled();
};
const dialog = () => store.getState().appState.alertDialog?.Description;

const home = openPatientOf('HomeTab');

// These ids come back in the expectations: user 9 in the path of the groups, referral 7 and unit
// 70 in the bodies, patient 5 in the path of a panel's items. The clock is set again because one
// test moves it to the next day.
beforeEach(async () => {
  jest.setSystemTime(NOW);
  jest.clearAllMocks();
  await act(async () => {
    store.dispatch(setUser({ kullanici: { id: 9 }, organisationId: 2 }));
    home.write({
      ...noPatient,
      birimSevkId: 7,
      clinicRecord: {
        klinik: {
          birimSevk: { id: 7, birim: { id: 70, grubu: 2 }, hastaGelis: { id: 3, hasta: { id: 5 } } },
        },
      },
    });
  });
});

/**
 * Answers for the forms that ask for one kind of service. What is passed in is spread last, so it
 * replaces the default of the same path.
 */
const single = (more: Record<string, unknown> = {}) =>
  fakeService({
    // The central laboratory must not take the place of radiology.
    [GROUPS]: {
      data: [
        { id: 1, hizmetTuru: 'X', merkezLaboratuvar: true },
        { id: 2, hizmetTuru: 'RADIOLOGY' },
      ],
    },
    [servicesOf(1)]: { data: [entry(11, 'Hemogram'), entry(12, 'Üre', 1)] },
    [servicesOf(2)]: { data: [entry(21, 'Diz grafisi'), entry(22, 'Beyin MR', 1)] },
    [CHECK]: { data: [{ makroKodu: 'K21', kesiZorunlu: 0, sagSolZorunlu: 'true' }] },
    [CREATE]: { success: true, data: [] },
    ...more,
  });
type Service = ReturnType<typeof fakeService>;
/**
 * The bodies sent to one path, in the order of sending. An empty array proves that the path was
 * never called.
 */
const bodies = ({ sent }: Service, wanted: string) =>
  sent.filter(({ path }) => path === wanted).map(({ body }) => body);

// The save is held open by a promise, so that a second press falls into the time when the first is
// still running.
test('radiology: what is on the screen is checked and then asked for, once', async () => {
  const slow = later<unknown>();
  const service = single({ [CREATE]: slow.promise });
  await show(<RadiologyAdd />);
  await pick('Beyin MR', 'Diz grafisi');
  // Beyin MR demands a note and has none yet; Diz grafisi demands none.
  expect(button('Kaydet')).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Beyin MR'), 'Baş ağrısı, düşme');
  await press('Kaydet');
  // This press must send nothing, which the single bodies expected below prove.
  await press('Kaydet');
  // Minutes and seconds stay open, because running the timers moves the fake clock on.
  const time = expect.stringMatching(/^14\.06\.2024 09:/);
  // The shape that goes to the check. The saved record repeats it and adds the note, the unit and
  // the fixed values.
  const checked = (makroKodu: string) => ({
    makroKodu,
    hastaHizmet: { istemTuru: 1, istemTarihi: time, birimSevk: { id: 7 } },
    hizmetGirisYapilanModul: '100020',
  });
  const saved = (makroKodu: string, istemAciklama: string, hizmetAciklamaGirisiZorunlu: boolean) => ({
    ...checked(makroKodu),
    fromToplupanel: true,
    hastaHizmet: {
      ...checked(makroKodu).hastaHizmet,
      faturaEngeli: 0,
      istemAciklama,
      isteyenBirim: { id: 70 },
      miktar: 1,
      puan: 0,
    },
    hizmetAciklamaGirisiZorunlu,
    kesiBoyut: null,
    kesiSayi: null,
    molekulerTetkikCokluOzelDurum: false,
  });
  // One request carries both services, in the order in which they were picked.
  expect(bodies(service, CHECK)).toEqual([[checked('K22'), checked('K21')]]);
  expect(bodies(service, CREATE)).toEqual([
    [saved('K22', 'Baş ağrısı, düşme', true), saved('K21', '', false)],
  ]);
  // The form must not be left while the answer is still out.
  expect(navigate).not.toHaveBeenCalled();
  await act(async () => slow.settle({ success: true }));
  // The list takes the place of the form.
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(jest.mocked(navigate).mock.calls).toEqual([['RadiologyList']]);
});

// The two numbers are the saves sent and the returns from the form. A check that fails, is refused
// or names a rule for the web ends before the save, which gives 0 and 0. A refused save has been
// sent but leaves the form open, which gives 1 and 0. An answer of null counts as no rules and
// goes through.
test.each<[string, Record<string, unknown>, number, number]>([
  ['a rule that only the web application can meet', { [CHECK]: { data: [{}, { kesiZorunlu: '1' }] } }, 0, 0],
  ['a failed check', { [CHECK]: new Refusal({ errorMessage: 'x' }) }, 0, 0],
  ['a refused check', { [CHECK]: { success: false, data: [] } }, 0, 0],
  ['a check that names no rules', { [CHECK]: { success: true, data: null } }, 1, 1],
  ['a refused request', { [CREATE]: { success: false } }, 1, 0],
])('%s', async (_name, answers, saves, returns) => {
  const service = single(answers);
  await show(<RadiologyAddPoliclinic />);
  await pick('Diz grafisi');
  await press('Kaydet');
  expect(bodies(service, CREATE)).toHaveLength(saves);
  expect(goBack).toHaveBeenCalledTimes(returns);
  // The pick is still in the field whatever the outcome, so a failed try can be repeated without
  // choosing again.
  expect(button(/^Hizmet Listesi/).props.accessibilityLabel).toContain('Diz grafisi');
});

// Covers the laboratory form, which shows picks as removable bubbles and asks for no notes: Üre is
// saved without one although its entry demands it.
test('laboratory: a pick that is taken back is neither shown nor asked for', async () => {
  const service = single();
  await show(<AddLabRequest />);
  await pick('Hemogram', 'Üre');
  await press('Hemogram, kaldır');
  expect(button(/^Hizmet Listesi/).props.accessibilityLabel).toBe('Hizmet Listesi, Üre');
  await press('Üre, kaldır');
  await press('Kaydet');
  // The picks were applied and then all taken back, so a dialog tells of it rather than the field.
  expect(dialog()).toBe('Lütfen Hizmet seçiniz');
  expect(bodies(service, CHECK)).toEqual([]);
  await pick('Üre');
  // The form has been left open over midnight.
  jest.setSystemTime(new Date(2024, 5, 15, 0, 1));
  await press('Kaydet');
  // Laboratory has no record of its own to save, so the checked lines are sent again unchanged,
  // with the same time.
  expect(bodies(service, CREATE)).toEqual(bodies(service, CHECK));
  // The time is taken when saving, not when the form was opened.
  const istemTarihi = expect.stringMatching(/^15\.06\.2024 00:01:/);
  expect(bodies(service, CREATE)).toMatchObject([[{ makroKodu: 'K12', hastaHizmet: { istemTarihi } }]]);
  expect(goBack).not.toHaveBeenCalled();
  // The alert is a mock, so its first button is pressed by hand. Only that press closes the form.
  jest.mocked(nativeAlert).mock.calls[0]?.[2]?.[0]?.onPress?.();
  expect(goBack).toHaveBeenCalledTimes(1);
});

/**
 * One macro for each case: Pansuman is plain, Set stands for group 41 and is asked for by
 * makroGrupId, Muayene is refused by the check, and Torasentez demands a region.
 */
const macros = [
  { id: 1, kodu: 'A1', adi: 'Pansuman', hizmet: { gilPuan: 6 } },
  { id: 2, kodu: 'A2', adi: 'Set', detayList: { hizmetMakroGrup: { id: 41 } } },
  { id: 3, kodu: 'A3', adi: 'Muayene' },
  { id: 4, kodu: 'A4', adi: 'Torasentez', hizmet: { bolgeZorunlu: true } },
];
type Asked = { makroKodu?: string; makroGrupId?: number };

// Each pick is checked on its own as soon as it is applied, so answers can arrive in another order
// than the choices were made.
test('in bulk: refused services leave the list, and a late answer of an earlier choice changes nothing', async () => {
  const slow = later<unknown>();
  // The patient's unit is of group 2, while services of group 3 are allowed only in units of group
  // 1. The answer for A3 therefore makes Muayene leave the list.
  const answers: Record<string, unknown> = { A1: { data: [] }, A3: { data: [{ hizmetTurGrubu: 3 }] } };
  const service = fakeService({
    'system/list/serviceTypes': { data: [] },
    'definition/list/serviceMacroTransactions': { data: macros },
    // Answers by what is asked: a body with several services passes, a macro group waits for the
    // held promise, and a single service gets the present entry of answers.
    [CHECK]: ({ body }: { body: unknown }) => {
      const [asked, ...others] = body as Asked[];
      if (others.length > 0) return { data: [] };
      return asked?.makroGrupId ? slow.promise : answers[asked?.makroKodu ?? ''];
    },
    [CREATE]: { success: true },
  });
  await show(<AddTopluGiris />);
  await pick(/Torasentez/, /Pansuman/);
  // The region that Torasentez demands turns the whole choice away, so Pansuman isn't listed
  // either.
  expect(showToast).toHaveBeenCalledWith('error', 'Uyarı', expect.stringContaining('Form zorunluluğu'));
  expect(screen.queryByText('Seçilen Hizmet Listesi')).toBeNull();

  await pick(/Set/, /Muayene/);
  // The check of Set is still waiting, and saving is barred until it ends.
  expect(button('Kaydet')).toBeDisabled();
  expect(screen.queryByRole('button', { name: /Muayene.*kaldır/ })).toBeNull();
  await pick(/Set/, /Pansuman/);
  // The answer held back since the earlier choice arrives with a code that is always refused. One
  // removable row is left, that of Pansuman, as the bodies below confirm.
  await act(async () => slow.settle({ data: [{ makroKodu: 'L100220' }] }));
  expect(screen.getAllByRole('button', { name: /kaldır$/ })).toHaveLength(1);

  // The answer for Pansuman is changed after its first check has passed. The save must notice, so
  // it has to check again rather than rely on the earlier result.
  answers.A1 = { data: [{ makroKodu: 'L100000' }] };
  await press('Kaydet');
  expect(bodies(service, CREATE)).toEqual([]);
  answers.A1 = { data: [] };
  await press('Kaydet');
  // The seconds are always 00 here, unlike in the single forms; the minutes depend on how far the
  // timers have moved the clock.
  const line = { istemTarihi: expect.stringMatching(/^14\.06\.2024 09:\d\d:00$/), birimSevk: { id: 7 } };
  expect(bodies(service, CHECK).at(-1)).toEqual([
    { makroKodu: 'A1', hastaHizmet: line, hizmetGirisYapilanModul: '100012' },
  ]);
  // The birimSevk written after the spread of line replaces the short one, so the saved record
  // also carries the stay and the patient.
  expect(bodies(service, CREATE)).toEqual([
    [
      {
        makroKodu: 'A1',
        hastaHizmet: {
          ...line,
          faturaEngeli: 0,
          isteyenBirim: {},
          puan: 0,
          miktar: 1,
          birimSevk: { id: 7, hastaGelis: { hasta: { id: 5 }, id: 3 } },
        },
        hizmetAciklamaGirisiZorunlu: false,
        molekulerTetkikCokluOzelDurum: false,
        kesiBoyut: null,
        kesiSayi: null,
        hizmetBirlikteKuralAciklama: null,
      },
    ],
  ]);
});

/**
 * The path ends in 7, the referral that panelAskedWith names in the test below.
 */
const stay = 'clinic/get/clinicRecord/7';
/**
 * The order matters: the panels are loaded by the chosen group, and the items by the chosen panel.
 */
const pickOfPanel = async () => {
  for (const name of [/^Grup Adı/, 'Yoğun Bakım', /^Panel Adı/, 'Yatış']) await press(name);
  await pick('Hemogram');
};

// The same story for three forms: the first save finds no clinic record and sends nothing, the
// second gets one and goes through.
test.each([
  ['single services', AddLabRequest, () => pick('Üre')],
  ['many services', AddTopluGiris, () => pick(/Pansuman/)],
  ['a panel', AddTopluPanel, pickOfPanel],
])(
  '%s: nothing is asked for without the patient, who is asked for again at each try',
  async (_name, Form, choose) => {
    // The one group has to serve both the laboratory and the panel form, hence a hizmetTuru and a
    // platformTuru that both accept.
    const service = single({
      [GROUPS]: { data: [{ id: 1, adi: 'Yoğun Bakım', platformTuru: 2, hizmetTuru: 'LABORATORY' }] },
      'definition/list/processFormPanelList/1': { data: [{ id: 2, adi: 'Yatış' }] },
      'definition/list/processFormPanelDetailList/2/5': { data: [entry(11, 'Hemogram')] },
      'system/list/serviceTypes': { data: [] },
      'definition/list/serviceMacroTransactions': { data: macros },
      [CHECK]: { data: [] },
      'patientAssent/get/patientPanelInfoPost/3': { data: { hastaGelis: { id: 3, hasta: { id: 5 } } } },
      [stay]: new Refusal({ errorMessage: 'Servis yok' }),
    });
    // Takes the record away but keeps the ids with which it can be asked for.
    await act(async () =>
      home.write({ clinicRecord: {}, panelAskedWith: { hastaGelisId: 3, birimSevkId: 7 } }),
    );
    await show(<Form />);
    await choose();
    await press('Kaydet');
    expect([...bodies(service, CHECK), ...bodies(service, CREATE)]).toEqual([]);
    // The answers are read at each request, so a change here takes effect at the next press.
    service.answers[stay] = {
      data: { klinik: { birimSevk: { id: 8, hastaGelis: { id: 3, hasta: { id: 5 } } } } },
    };
    await press('Kaydet');
    // The id is the 8 of the loaded record, not the 7 with which it was asked for.
    expect(bodies(service, CREATE)).toMatchObject([[{ hastaHizmet: { birimSevk: { id: 8 } } }]]);
  },
);

// An answer with an empty list means that nothing was created, so it counts as a failure although
// the request itself went through.
test('a panel of which nothing was requested is told and stays', async () => {
  const { answers } = fakeService({
    [GROUPS]: { data: [{ id: 1, adi: 'Yoğun Bakım', platformTuru: 2 }] },
    'definition/list/processFormPanelList/1': { data: [{ id: 2, adi: 'Yatış' }] },
    'definition/list/processFormPanelDetailList/2/5': { data: [entry(11, 'Hemogram')] },
    [CHECK]: { data: [] },
    [CREATE]: { data: [] },
  });
  await show(<AddTopluPanel />);
  await pickOfPanel();
  await press('Kaydet');
  expect(dialog()).toBe('İşlem gerçekleştirilemedi');
  // One created row is enough for success; the form and its pick are still there for this second
  // press.
  answers[CREATE] = { data: [{ id: 1 }] };
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenCalledTimes(1);
});

// What is entered belongs to a service: it outlives a change of the other picks but not the
// removal of its own.
test('what was entered for a service of a panel stays while others are chosen, and goes with the service', async () => {
  const rules = { sagSolZorunlu: true, risRaporIstemiSorulsun: true };
  const service = fakeService({
    [GROUPS]: { data: [{ id: 1, adi: 'Yoğun Bakım', platformTuru: 2 }] },
    'definition/list/processFormPanelList/1': { data: [{ id: 2, adi: 'Yatış' }] },
    'definition/list/processFormPanelDetailList/2/5': { data: [entry(11, 'Hemogram'), entry(12, 'Diz BT')] },
    'system/list/enumByType/SagSol': { data: [{ id: 0, adi: 'Sağ' }] },
    [CHECK]: ({ body }: { body: unknown }) => {
      // Reads only the first service of a body, which fits a check that asks for one at a time.
      const [{ makroKodu }] = body as [Asked];
      return { data: makroKodu === 'K12' ? [{ makroKodu, ...rules }] : [] };
    },
    [CREATE]: { data: [{ id: 1 }] },
  });
  await show(<AddTopluPanel />);
  for (const name of [/^Grup Adı/, 'Yoğun Bakım', /^Panel Adı/, 'Yatış']) await press(name);
  await pick('Diz BT');
  await press('Yön:');
  await press('Sağ');
  fireEvent.press(screen.getByText('Radyoloji Sonuç Raporu İstensin mi?'));
  await pick('Hemogram');
  await press('Kaydet');
  // Hemogram was added after the direction had been chosen, and sagSol is still 0. The ticked
  // question is sent as 1.
  expect(bodies(service, CREATE)).toMatchObject([
    [{ makroKodu: 'K11' }, { makroKodu: 'K12', hastaHizmet: { sagSol: 0, risRaporIstensin: 1 } }],
  ]);

  await press(/Diz BT, kaldır$/);
  await pick('Diz BT');
  await press('Kaydet');
  // Picked anew, Diz BT starts empty, so the missing direction is told together with the service's
  // code.
  expect(showToast).toHaveBeenLastCalledWith('error', 'Uyarı', '(K12) Lütfen Yön Seçiniz');
});

// The unit brings its doctor along. Where it names none, the field shows its bare label and null
// is saved.
test.each([
  [{ id: 4, kimlik: { adiSoyadi: 'DR A' } }, 'Doktor, DR A', { id: 4 }],
  [{}, 'Doktor', null],
])('a consultation goes to the unit and its own doctor %j', async (personel, shown, yapanPersonel) => {
  const unit = {
    id: 8,
    adi: 'PSİKİYATRİ',
    bransGrup: { id: 6, adi: '' },
    personel,
  };
  const service = fakeService({
    'definition/list/unitRecords': { data: [unit] },
    [CREATE]: { success: true },
  });
  await show(<AddConsultation />);
  await press('Birim');
  fireEvent.changeText(screen.getByLabelText('Birim Ara'), 'psi');
  await settled();
  await press('PSİKİYATRİ');
  await settled();
  expect(button(shown)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('İstem Sebebi'), 'Uykusuzluk');
  fireEvent.press(screen.getByRole('checkbox', { name: 'Acil' }));
  await press('Kaydet');
  // birimSevk is the patient's own referral, 7, while yapanBirim is the unit that is asked, 8.
  expect(bodies(service, CREATE)).toEqual([
    [
      {
        konsIstemSebebi: 'Uykusuzluk',
        konsAcil: 1,
        konsYerinde: 1,
        makroKodu: '520010',
        hastaHizmet: {
          birimSevk: { id: 7 },
          istemTarihi: expect.stringMatching(/^14\.06\.2024 /),
          yapanBirim: { id: 8 },
          yapanPersonel,
        },
      },
    ],
  ]);
  expect(goBack).toHaveBeenCalledTimes(1);
});
