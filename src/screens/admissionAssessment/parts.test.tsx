/*
 * Tests the measurement and medicine screens through what a user types and presses, against a fake
 * service that records the requests. A shared helper sets the route parameters, renders the screen
 * within the store and hands back the sent updates together with the answers, which a test can
 * replace halfway. The cases cover a save repeated after a refusal, the right to change a
 * medicine, and the amount a medicine needs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { setUser } from '@/core/state/appState';
import { liftOpeningCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import {
  AddNewMedicine,
  AddPatientDevelopmentInformation,
  MedicinesDeliveredFromThePatientList,
} from './parts';

// Jest moves these calls above the imports, so a factory cannot use an imported binding and has to
// require the fake itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn(), navigate: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));

const GET = 'nurse/get/nursePatientDiagnosis/7';
const UPDATE = 'nurse/update/nursePatientDiagnosis';
const UPDATE_MEDICINES = 'nurse/update/drugList';

/**
 * Id 12 is also the personelID of the signed-in user below, which makes this person the receiver
 * of the first medicine; the second belongs to 99.
 */
const mine = { id: 12, kimlik: { adiSoyadi: 'ELİF YILDIRIM' } };
const insulin = { id: 31, kendiIlaclari: { id: 5, adi: 'İNSÜLİN' }, miktar: 2, teslimEden: 'Eşi' };
const ilacList = [
  { ...insulin, teslimAlanPersonel: mine },
  { ...insulin, id: 32, kendiIlaclari: { id: 6, adi: 'ASPİRİN' }, teslimAlanPersonel: { id: 99 } },
];
/**
 * Coded answers arrive as objects, here { id: 3 } in deriList. The save test expects the bare id
 * in their place, with the rest of the section unchanged.
 */
const assessment = {
  hemsireHastaTanilama: { id: 7, deriList: [{ id: 3, adi: 'Peteşi' }], gisList: [], ekul: { id: 4 } },
  agriTanilama: { id: 1 },
  hastaGelisimBilgiList: [{ id: 61 }],
  ilacList,
  ilacIadeList: [],
};

beforeEach(() => {
  jest.clearAllMocks();
  liftOpeningCover();
  store.dispatch(setUser({ personelID: 12, kullanici: { kimlik: mine.kimlik } }));
});

async function open(Screen: ComponentType, params: object, answers: Record<string, unknown>) {
  // Set before the render, so the faked screen hooks can give the parameters from the first render
  // on.
  fakeScreen.params = params;
  const codes = 'system/list/enumByType/HastaTanilamaTeslimAlinanIlacFizikselDurum';
  const service = fakeService({ [GET]: { data: assessment }, [codes]: { data: [] }, ...answers });
  render(
    <Provider store={store}>
      <Screen />
    </Provider>,
  );
  // Lets the pending promises of the first load settle, so a test begins with the loaded data on
  // screen.
  await act(async () => undefined);
  // `saved` filters anew on each call, so it can be asked again later in a test; reading requests
  // are left out.
  return { ...service, saved: () => service.sent.filter(({ path }) => path.startsWith('nurse/update')) };
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) => act(async () => fireEvent.press(screen.getByText(name)));

test('a measurement goes back with the assessment as it is by then', async () => {
  const { saved, answers } = await open(
    AddPatientDevelopmentInformation,
    { item: { id: 7 } },
    { [UPDATE]: new Refusal({ errorMessage: 'Hasta taburcu edilmiş.' }) },
  );
  // Pressed with both fields empty. Only two updates are counted at the end, the refused one and
  // the accepted one, so this press must send nothing.
  await press('Kaydet');
  type('* Boy (cm)', '170');
  type('* Kilo (kg)', '70,5');
  // 70.5 / (1.70 × 1.70) = 70.5 / 2.89 ≈ 24.39, shown with a comma but sent as "24.39".
  // `getByText` throws when the text is absent, so this line is itself a check.
  screen.getByText('24,39');
  await press('Kaydet');
  expect(goBack).not.toHaveBeenCalled();

  // The stored section gains hastaYakini between the two saves. Finding it in the second body
  // proves that the save does not send the section as it was when the screen opened.
  const section = { ...assessment.hemsireHastaTanilama, hastaYakini: 'Kızı' };
  answers[GET] = { data: { ...assessment, hemsireHastaTanilama: section } };
  answers[UPDATE] = { success: true };
  await press('Kaydet');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(saved()).toHaveLength(2);
  // Just the new measurement goes out, without the loaded one of id 61, and agriTanilama is sent
  // empty although it was loaded with an id.
  expect(saved()[1]?.body).toEqual({
    hemsireHastaTanilama: { ...section, deriList: [3] },
    agriTanilama: {},
    hastaGelisimBilgiList: [
      { id: null, olcumZamani: expect.any(String), boy: 170, kilo: 70.5, vki: '24.39' },
    ],
  });
});

test('only who has received a medicine changes its entry', async () => {
  const { saved } = await open(MedicinesDeliveredFromThePatientList, { item: { id: 7 } }, {});
  fireEvent.press(screen.getByLabelText('ASPİRİN'));
  await press('Düzenle');
  await press('Sil');
  expect(jest.mocked(nativeAlert).mock.calls).toEqual([
    ['Hata', 'Teslim alan personel düzenleyebilir!'],
    ['Hata', 'Teslim alan personel silebilir!'],
  ]);
  // The user received this one, so editing leads on to the form with the whole entry and the id of
  // the assessment.
  fireEvent.press(screen.getByLabelText('İNSÜLİN'));
  await press('Düzenle');
  const params = { hemsireHastaTanilama: { id: 7 }, item: ilacList[0] };
  expect(jest.mocked(navigate).mock.calls).toEqual([['AddNewMedicine', params]]);
  expect(saved()).toEqual([]);
});

test('a medicine needs its amount, and stays with its assessment and its receiver', async () => {
  const { saved } = await open(
    AddNewMedicine,
    { hemsireHastaTanilama: { id: 7 }, item: ilacList[0] },
    { [UPDATE_MEDICINES]: { success: true } },
  );
  // An emptied amount must stop the save: the single update counted below belongs to the later
  // press.
  type('*Miktar', '');
  await press('Güncelle');
  expect(nativeAlert).toHaveBeenCalledWith('Hata', expect.stringContaining('alanları boş olamaz.'));
  type('*Miktar', '1,5');
  await press('Teslim Alındı');
  await press('Güncelle');
  expect(saved()).toHaveLength(1);
  // `toMatchObject` lets further fields pass. The typed "1,5" has to arrive as the number 1.5, and
  // the receiver as a bare id.
  expect(saved()[0]?.body).toMatchObject({
    ilacList: [
      {
        ...{ id: 31, hemsireHastaTanilama: { id: 7 }, kendiIlaclari: { id: 5 }, miktar: 1.5 },
        ...{ kullanim24saat: 0, teslimAlindi: 1, teslimEden: 'Eşi', teslimAlanPersonel: { id: 12 } },
      },
    ],
  });
});
