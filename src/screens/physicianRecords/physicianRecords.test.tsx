/*
 * Renders the physician's screens against a fake service, and checks mainly what they send and
 * what they show after a refusal, a reload or an empty answer. The tests share the real store: the
 * open patient is written into it, and confirmation dialogs are read back out of it. Route
 * parameters come from fakeScreen.params, which must be set before a screen is opened. Answers are
 * looked up by path and can be swapped in the middle of a test to play a change on the server.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { setUser } from '@/core/state/appState';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, Refusal } from '@/testing/fakeService';
import { PreAnesthesiaEvaluationForm } from './anaesthesia';
import { AddAnamnez } from './anamnesis';
import {
  ConsDiagnosisDetail,
  ConsDiagnosisList,
  DiagnosisDetailPoliclinic,
  DiagnosisList,
  DiagnosisListPoliclinic,
} from './diagnoses';
import { Notes, NotesEdit } from './doctorNotes';
import { NewPhysicianPreoperativeForm } from './lastChecks';
import { AddClinicMonitoring, ClinicMonitoringList, monitoringForm } from './monitoring';
import { ClinicalVisitAddOrEdit, ClinicalVisitDetail, ClinicalVisitList } from './visits';

// The factories call require inside themselves because Jest lifts these calls above the imports,
// where imported names aren't ready yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/core/device/webPage', () => ({ WebPage: () => null }));
jest.mock('@/core/device/htmlEditor', () => ({ HtmlEditor: 'HtmlEditor' }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));

/**
 * LayerHost is rendered beside the screen so that layers opened by it are in the tree and can be
 * queried.
 */
const open = (ui: ReactElement) =>
  render(
    <Provider store={store}>
      {ui}
      <LayerHost />
    </Provider>,
  );
/**
 * Takes the last button of that name, since LayerHost comes after the screen and a layer's button
 * may share its name with one underneath. The async act lets promises started by the press settle
 * before the test goes on.
 */
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name }).at(-1) as never));

const patient = openPatientOf('HomeTab');
// The store outlives each test, so the open patient has to be put back by hand. Clearing the mocks
// drops their recorded calls, which the tests that read navigate or nativeAlert rely on.
beforeEach(() => {
  jest.clearAllMocks();
  fakeScreen.params = {};
  act(() => patient.write(noPatient));
});

test('a changed anamnesis keeps its referral and what was entered since, loses a habit whole, and needs its patient', async () => {
  // The habit is a flag with its explanation. Unticking the flag must empty the explanation too,
  // while alkolAciklama, whose flag isn't touched, must survive.
  const habit = { uyusturucuMadde: 1, uyusturucuAciklama: 'Esrar, haftada bir' };
  const item = { id: 4, birimSevk: { id: 8 }, astim: '1', guatr: 0, alkolAciklama: 'Ara sıra', ...habit };
  const { sent } = fakeService({
    'medical/get/patientAnamnezDetail/4': { data: { ...item, antibiyotikler: '1' } },
    'medical/update/patientAnamnez': { success: true, data: {} },
  });
  // Loading the detail is a request as well, so just the PUTs are counted.
  const changes = () => sent.filter(({ method }) => method === 'PUT');
  fakeScreen.params = { item };
  open(<AddAnamnez />);
  fireEvent.press(screen.getByText('Guatr'));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Uyuşturucu Madde' }));
  await press('Güncelle');
  // No patient is open yet, so the first press must send nothing. The ticks made before it have to
  // be still there for the second press.
  expect(changes()).toHaveLength(0);

  await act(async () =>
    patient.write({
      patient: { hastaGelis: { id: 2, hasta: { id: 3 } } },
      clinicRecord: { klinik: { birimSevk: { id: 9 } } },
    }),
  );
  await press('Güncelle');
  // The open stay has referral 9, yet the body must carry 8, the record's own. Text flags become
  // numbers ('1' to 1), guatr goes from 0 to 1, and antibiyotikler comes from the loaded detail,
  // as the listed item lacks it.
  expect(changes()).toMatchObject([
    {
      body: {
        id: 4,
        astim: 1,
        guatr: 1,
        antibiyotikler: 1,
        alkol: 0,
        alkolAciklama: 'Ara sıra',
        uyusturucuMadde: 0,
        uyusturucuAciklama: '',
        hasta: { id: 3 },
        birimSevk: { id: 8 },
      },
    },
  ]);
  // toMatchObject ignores surplus properties, so the absence of this one needs its own check.
  expect(changes()[0]?.body).not.toHaveProperty('tarihExclude');
});

// The records belong to referral 8 while the patient is open with 9; a form that took the referral
// from the open patient would move them to the wrong stay.
test('a check and an evaluation of an earlier stay remain with that stay when they are changed', async () => {
  const stay = { birimSevk: { id: 8 } };
  const code = (name: string) => `system/list/enumByType/AmeliyatOncesiSonKontrol${name}`;
  const { sent } = fakeService({
    [code('OperasyonBilgileri')]: { data: [{ id: 1, adi: 'Sağ' }] },
    [code('AnesteziTuru')]: { data: [{ id: 1, adi: 'Genel' }] },
    'surgery/get/lastCheckBeforeSurgery/4': {
      data: {
        id: 4,
        ...stay,
        operasyonBilgileri: 1,
        anesteziTuru: 1,
        hizmetMakro: { id: 5, adi: 'SEZARYEN' },
        doktor: { id: 6 },
      },
    },
    'surgery/update/lastCheckBeforeSurgery': { success: true },
    'medical/get/hastainfo/8': { data: { laboratuvar: 'HGB 11' } },
    'medical/get/anesteziOncesiDegerlendirme/4': {
      data: { anesteziOncesiDegerlendirme: { id: 4, ...stay, sigara: 1, paketGun: '2' } },
    },
    'medical/update/anesteziOncesiDegerlendirme': { success: true },
  });
  act(() => patient.write({ birimSevkId: 9, clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));

  fakeScreen.params = { id: 4 };
  const { unmount } = open(<NewPhysicianPreoperativeForm />);
  fireEvent.press(await screen.findByText('RADYOLOJİK'));
  await press('Düzenle');
  expect(sent.at(-1)?.body).toMatchObject({ id: 4, ...stay });
  // toHaveProperty compares the whole value, so this also proves that the name `adi` isn't sent
  // back; toMatchObject would let it through.
  expect(sent.at(-1)?.body).toHaveProperty('hizmetMakro', { id: 5 });
  // The first form is removed so that its texts and buttons can't be found by the queries meant
  // for the second.
  unmount();

  fakeScreen.params = { data: { id: 4 } };
  open(<PreAnesthesiaEvaluationForm />);
  fireEvent.press(await screen.findByText('Değiştir'));
  fireEvent.press(await screen.findByText('Sigara'));
  await press('Kaydet');
  // Unticking sigara turns 1 into 0 and empties paketGun, which was '2'. The laboratory text is
  // served for stay 8 alone, so its presence shows that the evaluation's own stay was asked.
  expect(sent.at(-1)?.body).toMatchObject({
    anesteziOncesiDegerlendirme: { id: 4, ...stay, sigara: 0, paketGun: '', laboratuvar: 'HGB 11' },
  });
});

test('an evaluation that couldn’t be read anew when the phone woke says that it is old', async () => {
  const read = 'medical/get/anesteziOncesiDegerlendirme/4';
  const { answers } = fakeService({
    [read]: { data: { anesteziOncesiDegerlendirme: { id: 4, yorum: 'Riski düşük' } } },
  });
  fakeScreen.params = { data: { id: 4 } };
  open(<PreAnesthesiaEvaluationForm />);
  await screen.findByText('Riski düşük');
  // From here the same path refuses, so the reload on waking fails after a first load that
  // succeeded.
  answers[read] = new Refusal({});
  await wakeUp();
  // getByText throws when nothing matches, which makes the loop an assertion: the retry and the
  // old text must stand side by side.
  for (const text of ['Tekrar Dene', 'Riski düşük']) screen.getByText(text);
});

test('one note is changed and the others stay; a refused change is not shown as kept', async () => {
  const notes = { id: 7, sikayet: 'Öksürük', hikaye: 'Üç gündür' };
  const record = { poliklinik: { id: 5 }, birimSevk: { id: 9, birimSevkDoktorNotlar: notes } };
  const { sent } = fakeService({
    'polyclinic/get/record/9': { data: record },
    'polyclinic/update/record': new Refusal({ errorMessage: 'Kayıt kilitli' }),
  });
  act(() => patient.write({ clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));
  open(<NotesEdit />);
  await screen.findByText('Öksürük');
  // Each note has its own button of this name; the first belongs to the complaint, as the body
  // checked below shows.
  await act(async () => fireEvent.press(screen.getAllByRole('button', { name: 'Güncelle' })[0] as never));
  fireEvent.changeText(screen.getByLabelText('Açıklama'), 'Balgamlı öksürük');
  await press('Tamam');
  // The whole set of notes is sent, with hikaye unchanged beside the new sikayet.
  expect(sent.at(-1)?.body).toMatchObject({
    birimSevk: { id: 9, birimSevkDoktorNotlar: { ...notes, sikayet: 'Balgamlı öksürük' } },
  });
  // After the refusal the page still shows the old text, while the field keeps what was typed so
  // that it isn't lost.
  screen.getByText('Öksürük');
  expect(screen.getByLabelText('Açıklama').props.value).toBe('Balgamlı öksürük');
});

test('the notes of a stay are read as they are now, not as they were when the patient was opened', async () => {
  // Builds the same stay with a different story, once for the store and once for the service, so
  // the text on screen tells which of the two was used.
  const stay = (hikaye: string) => ({ klinik: { birimSevk: { id: 9, birimSevkDoktorNotlar: { hikaye } } } });
  fakeService({ 'clinic/get/clinicRecord/9': { data: stay('Ateşi düştü') } });
  act(() => patient.write({ clinicRecord: stay('Ateşi var') }));
  open(<Notes />);
  await screen.findByText('Ateşi düştü');
  expect(screen.queryByText('Ateşi var')).toBeNull();
});

test('a diagnosis is taken out of the record of its own visit', async () => {
  const { sent } = fakeService({
    'polyclinic/get/record/9': { data: { poliklinik: { id: 5, zuvikForm: 12 }, birimSevk: { id: 9 } } },
    'polyclinic/update/record': { success: true },
  });
  act(() => patient.write({ clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));
  fakeScreen.params = { data: { id: 31, kodu: 'D50' } };
  open(<DiagnosisDetailPoliclinic />);
  // A zero timeout runs after the promise callbacks already queued, which gives the opening load
  // time to finish before the button is pressed.
  await act(async () => new Promise((resolve) => setTimeout(resolve)));
  await press('Sil');
  // The confirmation is kept in the store, so its first button is pressed there and not on the
  // screen.
  await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
  // The body must repeat the visit's own ids and zuvikForm, with the diagnosis named in the list
  // of removals.
  expect(sent.find(({ path }) => path === 'polyclinic/update/record')?.body).toMatchObject({
    poliklinik: { id: 5, zuvikForm: 12 },
    birimSevk: { id: 9 },
    silinecekHastaTaniIdList: [31],
  });
});

test.each([
  ['clinic/create/clinicObservation', AddClinicMonitoring, { klinikIzlem: '', septikSok: 0 }],
  ['medical/create/patientAnamnez', AddAnamnez, { digerAlerjiler: '', astim: 0 }],
])(
  '%s takes an empty form, and has kept it only when it answers with the record',
  async (path, Form, body) => {
    const { sent, answers } = fakeService({ [path]: { data: null } });
    // Role 1 is the one that the monitoring form accepts; with another it would show an alert and
    // send nothing.
    store.dispatch(setUser({ personelTuru: 1, personelID: 5 }));
    act(() =>
      patient.write({
        patient: { hastaGelis: { id: 2, hasta: { id: 3 } } },
        clinicRecord: { klinik: { id: 8, birimSevk: { id: 9 } } },
      }),
    );
    open(<Form />);
    await press('Kaydet');
    // An array must match in length too, so this proves that exactly one request went out.
    expect(sent).toMatchObject([{ body }]);
    // The answer had no record in it, so the save must not be reported as done, even though the
    // request itself wasn't refused.
    expect(nativeAlert).not.toHaveBeenCalled();
    answers[path] = { data: { id: 1 } };
    await press('Kaydet');
    expect(nativeAlert).toHaveBeenCalledWith('Başarılı', 'İşlem Başarılı');
  },
);

test('a note on the night before is of yesterday, and a picked day keeps its own', () => {
  // Months count from 0, so this is 2 May 2026, ten minutes past midnight. 23:45 on that day still
  // lies ahead, which is why it has to mean 1 May.
  jest.useFakeTimers({ now: new Date(2026, 4, 2, 0, 10) });
  const picked = (before: object) => monitoringForm.brings?.({ saatExclude: '23:45' }, { ...before });
  expect(picked({ tarih: '02.05.2026 00:10:00' })).toEqual({ tarih: '01.05.2026 23:45:00' });
  expect(picked({ tarih: '30.04.2026 00:10:00', dayPickedExclude: true })).toEqual({
    tarih: '30.04.2026 23:45:00',
  });
  jest.useRealTimers();
});

test('a consultant deletes a diagnosis from the stay that the list has loaded, which stays ended', async () => {
  // The store holds just the referral of this stay. The dates expected in the body can therefore
  // come from nowhere but the record that the list loads.
  const ended = { id: 8, cikisTarihi: '02.05.2026 10:15:00', kontrolTarihi: '12.05.2026 09:00:00' };
  const hastaTaniInfoList = [{ hastaTani: { id: 31, taniTipi: 0, tani: { kodu: 'D50' } } }];
  const { sent } = fakeService({
    'clinic/get/clinicRecord/9': { data: { klinik: { ...ended, birimSevk: { id: 9 } }, hastaTaniInfoList } },
    'clinic/update/clinicRecord': { success: true },
  });
  act(() => patient.write({ clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));
  fakeScreen.params = { taniEnum: [{ id: 0, adi: 'Ön Tanı' }] };
  const { unmount } = open(<ConsDiagnosisList />);
  fireEvent.press(await screen.findByText('Ön Tanı'));
  unmount();

  // The detail is opened with the very parameters that the list passed to navigate, so the two
  // screens are tested as a pair. Index 0 is this test's own call because the mocks are cleared
  // before each test.
  fakeScreen.params = jest.mocked(navigate).mock.calls[0]?.[1] ?? {};
  open(<ConsDiagnosisDetail />);
  await press('Sil');
  await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
  expect(sent.at(-1)?.body).toMatchObject({
    klinik: ended,
    nakilInfo: {},
    silinecekHastaTaniIdList: [31],
  });
});

// Three versions are in play: the listed one, the newest one on the server and a longer one that a
// colleague writes later. The text tells them apart.
test('a visit note opens for a change as it is now, not as it was listed, and not once it is gone', async () => {
  fakeScreen.params = { data: { id: 3, tarih: '01.02.2026 10:00:00', vizitNotu: '<p>eski</p>' } };
  const newest = { id: 3, tarih: '02.02.2026 11:00:00', vizitNotu: '<p>yeni</p>' };
  const recordWith = (note: object) => ({ data: { klinik: { id: 8 }, klinikVizitList: [note] } });
  const { answers, sent } = fakeService({ 'clinic/get/clinicRecord/9': recordWith(newest) });
  act(() => patient.write({ clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));
  open(<ClinicalVisitDetail />);
  await screen.findByText('02.02.2026 11:00');

  // A colleague goes on writing.
  const longer = { ...newest, vizitNotu: '<p>yeni, ateşi düştü</p>' };
  answers['clinic/get/clinicRecord/9'] = recordWith(longer);
  await wakeUp();
  await press('Sil');
  await act(async () => store.getState().appState.alertDialog?.Buttons?.[0]?.onPress?.());
  // Waking reloads the note, but that must not count as having read it: the text differs from the
  // one first shown, so no deletion may be sent.
  expect(sent.filter(({ path }) => path.startsWith('clinic/delete'))).toEqual([]);
  answers['clinic/get/clinicRecord/9'] = recordWith(newest);
  await press('Düzenle');
  expect(navigate).toHaveBeenCalledWith('ClinicalVisitAddOrEdit', { data: newest });

  // A null list means that the note is gone. The screen must offer a retry and take the edit
  // button away.
  answers['clinic/get/clinicRecord/9'] = { data: { klinikVizitList: null } };
  await comeBack();
  await screen.findByText('Tekrar Dene');
  expect(screen.queryByText('Düzenle')).toBeNull();
});

test('a visit note that may have been saved is saved as it then stands', async () => {
  const visit = { id: 3, vizitNotu: '<p>eski</p>' };
  const record = 'clinic/get/clinicRecord/9';
  fakeScreen.params = { data: visit };
  const { answers, sent } = fakeService({
    [record]: { data: { klinik: { id: 8 }, klinikVizitList: [visit] } },
  });
  act(() => patient.write({ clinicRecord: { klinik: { id: 8, birimSevk: { id: 9 } } } }));
  open(<ClinicalVisitAddOrEdit />);
  const write = async (vizitNotu: string) => {
    await act(async () => screen.UNSAFE_getByType('HtmlEditor' as never).props.onChange(vizitNotu));
    await press('Kaydet');
  };
  // The write changes the stored note but answers with nothing, as when a reply gets lost: the
  // form can't know whether it was saved.
  answers['clinic/update/clinicVisit'] = () => {
    answers[record] = {
      data: { klinik: { id: 8 }, klinikVizitList: [{ ...visit, vizitNotu: '<p>yeni</p>' }] },
    };
  };
  await write('<p>yeni</p>');
  await write('<p>eski</p>');
  const notes = sent.flatMap(({ path, body }) => (path === 'clinic/update/clinicVisit' ? [body] : []));
  // The second text equals the one the form was opened with. Compared with that, it would count as
  // unchanged and the stored '<p>yeni</p>' would be sent instead; the test demands that
  // '<p>eski</p>' goes out.
  expect(notes).toMatchObject([{ vizitNotu: '<p>yeni</p>' }, { vizitNotu: '<p>eski</p>' }]);
});

// Three states are passed in turn: no open patient, a load that fails and an empty answer. The
// message may appear in the last one alone.
test.each([ClinicalVisitList, ClinicMonitoringList, DiagnosisList, DiagnosisListPoliclinic])(
  '%p says that there are none only when the service has said so',
  async (List) => {
    const none = 'Hastaya ait girilmiş kayıt bulunamadı.';
    const empty = { data: { klinikVizitList: null, klinikIzlemList: null, hastaTaniInfoList: null } };
    const { answers } = fakeService({ 'system/list/enumByType/TaniTipi': { data: [] } });
    open(<List />);
    await act(async () => undefined);
    expect(screen.queryByText(none)).toBeNull();

    act(() => patient.write({ clinicRecord: { klinik: { birimSevk: { id: 9 } } } }));
    await screen.findByText('Tekrar Dene');
    expect(screen.queryByText(none)).toBeNull();
    // Both records are answered because the lists under test don't all read the same one.
    answers['clinic/get/clinicRecord/9'] = empty;
    answers['polyclinic/get/record/9'] = empty;
    await press('Tekrar Dene');
    await screen.findByText(none);
  },
);
