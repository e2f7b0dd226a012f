/*
 * Runs the care plan screens against a fake service and checks which requests they save and where
 * they lead. Each test opens a screen with its parameters, presses what a nurse would press, and
 * compares the bodies sent. Navigation, alerts and the patient header are mocked, while the store
 * is the real one and is set up again before each test. The ids in the sample data differ on
 * purpose, so a mixed-up plan, stay, nurse or component shows in the body.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { asyncStorageSetItem } from '@/core/device/storage';
import { goBack, navigate } from '@/core/navigation/navigate';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { liftOpeningCover } from '@/core/state/busy';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import { AddAsamaBilgisi } from './AddAsamaBilgisi';
import { AddDegerlendirme } from './AddDegerlendirme';
import { Addsymptom } from './Addsymptom';
import { DegerlendirmeList } from './DegerlendirmeList';
import { PatientCareFormDetail } from './PatientCareFormDetail';

// The screens read their parameters from fakeScreen.params, which open sets before it renders.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn(), navigate: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));
// What it draws lies in a layer above the screen.
jest.mock('@/components/widgets/layers/CustomBottomSheetNew', () => ({
  // Draws the content at once, so the sheet needs no opening in a test.
  CustomBottomSheetNew: ({ renderContent }: { renderContent: () => unknown }) => renderContent(),
}));

const UPDATE = 'nurse/update/nurseCarePlan';
const CREATE = 'nurse/create/nurseCarePlan';
/**
 * The 9 at the end is the id of the sample plan.
 */
const STAGES = 'nurse/list/getHemsirelikGirisimleriUygulama/9';
const APPLY = 'nurse/apply/nicTopluIslemUygulaNandaHemsireBakimPlani';

/**
 * Ids follow the position from 1, so Uygulandı, third in its list, has the id 3.
 */
const list = (...names: string[]) => ({ data: names.map((adi, index) => ({ id: index + 1, adi })) });
/**
 * The component id is ten times the entry's id, which tells the two apart: entry 2 holds component
 * 20. The field diger isn't part of PlanComponent and shows that unknown fields go back to the
 * service unchanged.
 */
const component = (id: number, bilesenTuru: number) => ({
  ...{ id, bilesenTuru, bilesen: { id: 10 * id, adi: `Bileşen ${id}` }, aciklama: `Not ${id}` },
  ...{ etar: '01.02.2027 08:00:00', diger: true },
});
/**
 * The components stand in the order of types 3, 1, 1, while the expected bodies have them sorted.
 * The stay 41 and the nurse 3 differ from the open patient's stay 42 and the signed-in nurse 12.
 */
const plan = {
  hastaTani: {
    ...{ id: 9, tani: { id: 4, adi: 'Akut ağrı' }, personel: { id: 3 }, aciklama: 'Ameliyat sonrası' },
    birimSevk: { id: 41 },
  },
  hastaTaniBilesenList: [component(1, 3), component(2, 1), component(3, 1)],
  hastaTaniDegerlendirmeList: [
    { id: 21, sonuc: 1, aciklama: 'İyi', tarih: '02.02.2027 10:00:00' },
    { id: 22, sonuc: 2, aciklama: 'Orta', tarih: '03.02.2027 10:00:00' },
  ],
};
/**
 * The plan is cloned because getCarePlan sorts its components in place, which would otherwise
 * change the sample for the tests that follow.
 */
const answers = {
  'system/list/enumByType/NandaBilesenTuru': list('Etiyoloji', 'Hedefler', 'Girişimler', 'Gizli'),
  'system/list/enumByType/NandaSonuc': list('Ulaşıldı', 'Kısmen'),
  'system/list/enumByType/HastaBakimBilesenDetayAsama': list('Planlandı', 'Başlandı', 'Uygulandı'),
  'nurse/get/nurseCarePlan/9': () => ({ data: structuredClone(plan) }),
  [STAGES]: { data: [] },
  [UPDATE]: { success: true },
  [CREATE]: { success: true },
  [APPLY]: { success: true },
};

// The store and the storage outlive a test, so a dialog left open or another user would leak into
// the next one. HEMSIRELIK5 is switched on here because the evaluation button depends on it.
beforeEach(async () => {
  jest.clearAllMocks();
  liftOpeningCover();
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ personelID: 12, kullanici: { kimlik: { adi: 'Elif', soyadi: 'Yıldırım' } } }));
  openPatientOf('HomeTab').write({ clinicRecord: { klinik: { birimSevk: { id: 42 } } } });
  await asyncStorageSetItem('parametreValueList', JSON.stringify([{ alan: 'HEMSIRELIK5', deger: 'EVET' }]));
});

/**
 * Answers in others replace the common ones with the same path.
 */
async function open(Screen: ComponentType, params: object, others: Record<string, unknown> = {}) {
  fakeScreen.params = params;
  const { sent } = fakeService({ ...answers, ...others });
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  // Two rounds let the loads settle and the renders that follow them finish before a test looks at
  // the screen.
  await act(async () => undefined);
  await act(async () => undefined);
  // A function, so that it looks at the requests sent up to the moment of the call. Loads are left
  // out and the three saving paths remain.
  return { saved: () => sent.filter(({ path }) => [UPDATE, CREATE, APPLY].includes(path)) };
}

const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));
const dialog = () => store.getState().appState.alertDialog;
/**
 * Presses the first button of the dialog, which is the one that goes ahead.
 */
const confirm = () => act(async () => dialog()?.Buttons?.[0]?.onPress?.());

describe('a care plan', () => {
  test('is copied with its components as new ones, for the open unit stay and the signed-in nurse', async () => {
    const { saved } = await open(PatientCareFormDetail, { recordId: 9 });
    await press('Kopyala');
    await confirm();
    // A partial match, since the body also holds the time of saving.
    expect(saved()).toMatchObject([
      {
        path: CREATE,
        body: {
          hastaTani: {
            ...{ id: null, personel: { id: 12 }, tani: { id: 4 }, birimSevk: { id: 42 } },
            aciklama: 'Ameliyat sonrası',
          },
          hastaTaniBilesenList: [component(2, 1), component(3, 1), component(1, 3)].map((part) => ({
            ...part,
            id: null,
          })),
        },
      },
    ]);
    expect(goBack).toHaveBeenCalledTimes(1);
  });

  const REFUSED = /^Hiçbir aşama/;
  // Stage 3 is the applied one, and one such hour in any row is enough, be it hour 0 or hour 24.
  // Stages 1, 2 and 4 lead to the refusal. In the last case the request fails both on loading and
  // on the press, so the failure is told instead of the refusal.
  test.each([
    ['applied at midnight', { data: [{ asama0: 2 }, { asama0: 3 }] }, true],
    ['applied at the end of the day', { data: [{ asama24: 3 }] }, true],
    ['only begun or left out', { data: [{ asama8: 1, asama9: 2, asama10: 4 }] }, REFUSED],
    // Nobody can say that none has been applied.
    ['unknown', new Refusal({ errorCode: 'CORE-00013' }), /^Beklenmeyen/],
  ])('can be evaluated when its interventions are %s', async (_stages, answer, outcome) => {
    await open(PatientCareFormDetail, { recordId: 9 }, { [STAGES]: answer });
    await press('Değerlendirme Sonucu');
    expect(jest.mocked(navigate).mock.calls).toHaveLength(outcome === true ? 1 : 0);
    if (outcome === true) expect(dialog()).toBeNull();
    else expect(dialog()?.Description).toMatch(outcome as RegExp);
  });
});

describe('an evaluation', () => {
  // An update of evaluations sends the head of the plan without its diagnosis and nurse, so the
  // expected bodies leave both out.
  const { tani: _, personel: __, ...head } = plan.hastaTani;
  const { hastaTaniDegerlendirmeList: evaluations, ...rest } = plan;

  test('is deleted alone', async () => {
    const { saved } = await open(DegerlendirmeList, { recordId: 9 });
    // The second row is evaluation 22, the id expected in the request.
    fireEvent.press(screen.getByLabelText('2. satır'));
    await press('Sil');
    expect(saved()).toEqual([]);
    await confirm();
    // An exact match, which also proves that no list of evaluations goes along with a deletion.
    expect(saved()[0]?.body).toEqual({
      hastaTani: head,
      hastaTaniBilesenList: [component(2, 1), component(3, 1), component(1, 3)],
      silinecekHastaTaniDegerlendirmeIdList: [22],
    });
  });

  test('is changed alone, once something differs', async () => {
    const { saved } = await open(AddDegerlendirme, { item: plan, selectedItem: evaluations[0] });
    await press('Güncelle');
    // Nothing has been edited yet, so the press sends nothing.
    expect(saved()).toEqual([]);
    fireEvent.changeText(screen.getByLabelText('Açıklama'), 'Çok iyi');
    await press('Güncelle');
    expect(saved()[0]?.body).toEqual({
      ...rest,
      hastaTaniBilesenList: [component(2, 1), component(3, 1), component(1, 3)],
      hastaTani: head,
      hastaTaniDegerlendirmeList: [{ ...evaluations[0], aciklama: 'Çok iyi' }],
    });
  });

  test('is never sent without its plan', async () => {
    const { saved } = await open(AddDegerlendirme, {});
    await press('Kaydet');
    expect(saved()).toEqual([]);
  });
});

test('components are added once, also beside a colleague, and leave the plan with its own stay', async () => {
  // The screen is told of component 20 alone, while the plan at the service also holds 10 and 30.
  // Component 30 thus plays the part of a colleague's addition.
  const components = [component(2, 1)];
  const params = { id: 1, diagnosisId: 4, diagnosis: plan.hastaTani, components, recordId: 9 };
  const { saved } = await open(Addsymptom, params, {
    'system/list/nandaDiagnosisComponentRecords': {
      data: [
        { id: 20, adi: 'Cerrahi girişim', turu: 1 },
        { id: 21, adi: 'Travma', turu: 1 },
        { id: 30, adi: 'Enfeksiyon', turu: 1 },
      ],
    },
  });
  expect(screen.getByLabelText('Cerrahi girişim')).toBeChecked();
  // This card is disabled, so the press changes nothing. Of the other two, 30 is dropped when the
  // plan is read again before saving, and 21 is left to send.
  await press('Cerrahi girişim');
  await press('Travma');
  await press('Enfeksiyon');
  await press('Kaydet');
  expect(saved()).toMatchObject([
    {
      path: UPDATE,
      body: { hastaTani: { id: 9, birimSevk: { id: 41 } }, hastaTaniBilesenList: [{ bilesen: { id: 21 } }] },
    },
  ]);
});

test('a stage is set for the hours in the order they were chosen', async () => {
  const { saved } = await open(AddAsamaBilgisi, { data: { hastaTaniBilesenId: 1, bilesenAdi: 'Girişim' } });
  for (const hour of ['23.00', '08.00']) fireEvent.press(screen.getByLabelText(hour));
  await press('Güncelle');
  // Hours without a stage aren't enough to save.
  expect(saved()).toEqual([]);
  await press('Uygulandı');
  await press('Güncelle');
  // The hours are sent one higher than shown, 23.00 as 24 and 08.00 as 9, and they aren't sorted.
  expect(saved()[0]?.body).toEqual({ asama: 3, hastaTaniBilesenIdList: [1], saatList: [24, 9] });
});
