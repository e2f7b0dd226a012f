import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { LayerHost } from '@/components/widgets/layers/layers';
import { navigate } from '@/core/navigation/navigate';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { showToast } from '@/core/state/toasts';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { ConsultationDetail } from './consultation/ConsultationDetail';
import { ConsultationList } from './consultation/ConsultationList';
import { LabDetail } from './laboratory/LabDetail';
import { LabList } from './laboratory/LabList';
import { PathologyList } from './pathology/PathologyList';
import { RadiologyList, RadiologyListPoliclinic } from './radiology/RadiologyList';
import { ServiceList } from './services/ServiceList';

jest.useFakeTimers({ now: new Date(2024, 5, 14, 9, 30) });

let mockFocused = true;
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => mockFocused }),
}));
jest.mock('@/core/state/toasts', () => ({ showToast: jest.fn() }));
jest.mock('@/components/patient/PatientInfo', () => ({ PatientInfo: () => null }));

const LAB = 'report/list/patientInfos';
const GROUPS = 'system/list/lisTetkikSonucGrup';
const RADIOLOGY = 'radiology/get/radiologyInfoList';
const ACCEPTED = 'radiology/get/radiologyRequestAcceptanceInfoList';
const LOOKUP = 'radiology/get/risIstekKabulHizmetInfoList';
const PATHOLOGY = 'pathology/list/clinicPathologyReports';
const CONSULTATIONS = 'patient/list/patientConsultations';
const SERVICES = 'medical/list/patientServices/3/7';

const home = openPatientOf('HomeTab');
const openPatient = (admissionId = 3, referralId = 7) =>
  act(async () =>
    home.write({
      ...noPatient,
      birimSevkId: referralId,
      patient: { hastaGelis: { id: admissionId, hasta: { id: 5 } } },
      clinicRecord: { klinik: { birimSevk: { id: referralId } } },
    }),
  );

const settled = () => act(async () => jest.runOnlyPendingTimers());
const show = async (list: ReactElement) => {
  render(
    <Provider store={store}>
      {list}
      <LayerHost />
    </Provider>,
  );
  await settled();
};
const press = async (name: string | RegExp) => {
  const found = screen.queryAllByRole('button', { name }).at(-1) ?? screen.getAllByText(name).at(-1);
  fireEvent.press(found!);
  await settled();
};

const id = (property: string, value: number, more = {}) => ({
  property,
  value,
  type: 'Long',
  operator: '=',
  ...more,
});
type Filtered = { filter: object[] };
const window = { page: 1, start: 0, limit: 1000000 };
const by = (property: string, direction: string) => [{ property, direction }];

beforeEach(async () => {
  fakeScreen.params = {};
  mockFocused = true;
  jest.mocked(navigate).mockClear();
  await openPatient();
});

test.each<[string, ReactElement, string, object, object?]>([
  [
    'laboratory',
    <LabList key="" />,
    LAB,
    {
      json: [id('hastaBirimSevkId', 7, { limit: 5 })],
      filter: [],
      sort: by('istemTarihi', 'DESC'),
      ...window,
      limit: 1000,
    },
  ],
  [
    'radiology',
    <RadiologyList key="" />,
    RADIOLOGY,
    { filter: [id('hastaGelisId', 3, { limit: 5 })], sort: by('istemTarihi', 'DESC'), ...window },
  ],
  [
    'pathology',
    <PathologyList key="" />,
    PATHOLOGY,
    { filter: [id('patTalep.hastaBirimSevk.hastaGelis.id', 3)], sort: by('onayTarihi', 'DESC'), ...window },
  ],
  [
    'infectious consultations',
    <ConsultationList key="" />,
    CONSULTATIONS,
    {
      filter: [
        id('birimSevk.hastaGelis.id', 3, { index: 1 }),
        expect.objectContaining({ property: 'birimSevk.birim.bransGrup.adi', value: '%ENFEK' }),
      ],
      sort: by('birimSevk.sevkTarihi', 'DESC'),
      ...window,
    },
    { isEhu: true },
  ],
  [
    'services',
    <ServiceList key="" />,
    SERVICES,
    { hastaGelisId: 3, birimSevkId: 7, page: 1, start: 0, limit: 5, sort: by('istemTarihi', 'DESC') },
  ],
])('%s: asks for the open patient only, the newest first', async (_name, list, path, body, opened = {}) => {
  fakeScreen.params = opened;
  const { sent } = fakeService({ [path]: { data: [] }, [ACCEPTED]: { data: [] } });
  await act(async () => home.write(noPatient));
  await show(list);
  const ofPatients = () => sent.filter((request) => request.path !== GROUPS);
  expect(ofPatients()).toEqual([]);
  await openPatient();
  expect(ofPatients()[0]).toMatchObject({ path, body });
});

test('each tab asks once for its own records, and all of them again in a new order', async () => {
  const { sent } = fakeService({ [LAB]: { data: [] }, [GROUPS]: { data: [] } });
  await show(<LabList />);
  await press('Tüm Gelişler');
  await press('Bu Birim');
  expect(sent).toHaveLength(3);
  const both = [id('hastaBirimSevkId', 7), id('hastaGelisId', 3)];
  expect(sent[2]?.body).toMatchObject({ json: both });

  await press('Listele');
  await act(async () => fireEvent.press(screen.getByRole('radio', { name: 'Durumuna Göre' })));
  await press('Uygula');
  const order = { sort: by('lisKabulTarihi', 'DESC') };
  expect(sent.slice(3).map(({ body }) => body)).toEqual([
    expect.objectContaining({ json: [id('hastaBirimSevkId', 7, { limit: 5 })], ...order }),
    expect.objectContaining({ json: both, ...order }),
  ]);
});

test('a filter counts once it is applied, in the order of its edits, whole days from the first moment to the last', async () => {
  const { sent } = fakeService({
    [LAB]: { data: [] },
    [GROUPS]: { data: [{ id: 4, adi: 'Hemogram' }] },
  });
  const asked = () => sent.filter(({ path }) => path === LAB);
  const filter = () => (asked().at(-1) as { body: Filtered }).body.filter;
  await show(<LabList />);
  await press('Filtre');
  await press('Uygula');
  expect(asked()).toHaveLength(1);

  await press('Filtre');
  await press('Panik Sonuç Seçili Hali');
  for (const name of ['Baş. Tarihi', 'Sonraki ay', '3 Haziran 2024', 'Uygula']) await press(name);
  for (const name of ['Bitiş Tarihi', '5 Haziran 2024', 'Uygula']) await press(name);
  expect(asked()).toHaveLength(1);
  await press('Uygula');
  const day = { type: 'date', filterType: 'kriterPanel', property: 'lisKabulTarihi' };
  expect(filter()).toEqual([
    { property: 'panikOnBildirim', type: 'boolean', operator: '=', value: true },
    { ...day, index: 2, operator: '>=', value: '03.06.2024 00:00:00' },
    { ...day, index: 3, operator: '<=', value: '05.06.2024 23:59:59' },
  ]);
  expect(screen.getByText('Filtre (3)')).toBeTruthy();

  await press('Filtre (3)');
  await press(/^Baş. Tarihi/);
  await press('Panik Sonuç Seçili Hali');
  await press('Uygula');
  expect(filter()).toMatchObject([{ index: 3 }]);
  await press('Filtre (1)');
  await press(/^Sonuç Grup Şablon Listesi/);
  await act(async () => fireEvent.press(screen.getByRole('checkbox', { name: 'Hemogram' })));
  await press('Kapat');
  await press('Uygula');
  expect(filter()).toMatchObject([{ index: 3 }, { operator: 'IN', value: [4] }]);
  expect(screen.getByText('Filtre (2)')).toBeTruthy();
});

test('a pathology status that is taken back narrows the list no more', async () => {
  const { sent } = fakeService({ [PATHOLOGY]: { data: [] } });
  const chosen = () => (sent.at(-1) as { body: Filtered }).body.filter[1];
  const choose = async (line: string, status: string) => {
    await press(/^Filtre/);
    await press(line);
    await act(async () => fireEvent.press(screen.getByRole('radio', { name: status })));
    await act(async () => jest.runOnlyPendingTimers());
    await press('Uygula');
  };
  await show(<PathologyList />);
  await choose('Durum', 'Taslak');
  expect(chosen()).toMatchObject({ index: 5, property: 'raporDurum', value: 0, isEnum: true });
  await choose('Durum: Taslak', 'Taslak');
  expect(chosen()).toBeUndefined();
  expect(screen.getByText('Filtre')).toBeTruthy();
});

test('a failure never looks like an empty list, nor old results like new ones', async () => {
  const { answers } = fakeService({ [LAB]: new Refusal({ errorCode: 'X' }), [GROUPS]: { data: [] } });
  await show(<LabList />);
  expect(screen.queryByText('Tetkik Onay')).toBeNull();
  const row = { lisKabulId: 9, lisKabulTarihi: '01.06.2024 08:00:00', tamamlananTestAdet: 3, testAdet: 5 };
  answers[LAB] = { data: [row] };
  await press('Tekrar Dene');
  await press('3 / 5');
  expect(navigate).toHaveBeenCalledWith('LabDetail', {
    ...row,
    lisKabulTarihi: '01.06.2024 08:00',
    tetkikOnay: '3 / 5',
    isDialysis: false,
  });
  answers[LAB] = new Refusal({ errorCode: 'X' });
  await wakeUp();
  for (const text of ['Tekrar Dene', '3 / 5']) screen.getByText(text);
});

test('a consultation that was answered after its list had been read shows the answer', async () => {
  const asked = { id: 4, istemSebebi: 'Ateş odağı?' };
  fakeScreen.params = asked;
  const answered = (sonucAciklama: string, kabulTarihi?: string) => {
    const birimSevk = { personel: { adiSoyadi: 'ECE AKIN' }, poliklinik: { kabulTarihi } };
    return { data: [{ id: 3 }, { ...asked, sonucAciklama, birimSevk }] };
  };
  const { answers } = fakeService({ [CONSULTATIONS]: answered('Akciğer grafisi öneririz') });
  await show(<ConsultationDetail />);
  screen.getByText('Akciğer grafisi öneririz');
  // So far she has only been asked.
  expect(screen.queryByText('ECE AKIN')).toBeNull();
  answers[CONSULTATIONS] = answered('Pnömoni saptandı', '01.06.2024 08:00:00');
  await wakeUp();
  screen.getByText('Pnömoni saptandı');
  screen.getByText('ECE AKIN');
});

test('a phone that wakes shows the newest results, and the one that was opened stays so', async () => {
  fakeScreen.params = { lisKabulId: 9 };
  const result = (adi: string, sonuc: string, oncekiSonucList: object[] = []) => ({
    lisHastaTupTetkik: { tetkik: { adi }, sonuc },
    oncekiSonucList,
  });
  const sodium = result('Sodyum', '138', [{ sonuc: '131' }]);
  const RESULTS = 'report/list/reportDetailByBarcodeId?lisAcceptanceId=9&panicNotify=false';
  const { answers } = fakeService({ [RESULTS]: { data: [sodium] } });
  await show(<LabDetail />);
  await press(/Sodyum/);
  answers[RESULTS] = { data: [sodium, result('Potasyum', '6,9', [{ sonuc: '4,1' }])] };
  await act(async () => wakeUp());
  await settled();
  expect(screen.getByText('6,9')).toBeTruthy();
  expect(screen.getByText('131')).toBeTruthy();
  expect(screen.queryByText('4,1')).toBeNull();
});

describe('radiology', () => {
  const film = { risOrderId: 1, risOrderKodAdi: 'Akciğer', istemTarihi: '01.06.2024 08:00:00' };

  test('accepted heart examinations stand with the results, the others in a list of their own', async () => {
    const accepted = [
      { ...film, risOrderKodAdi: 'EKG', ekgOrderKabul: true },
      { ...film, risOrderKodAdi: 'Tomografi' },
    ];
    const { sent } = fakeService({ [RADIOLOGY]: { data: [film] }, [ACCEPTED]: { data: accepted } });
    const names = () =>
      screen.getAllByText(/^(Akciğer|EKG|Tomografi)$/).map((node) => node.props.children[0]);
    await show(<RadiologyList />);
    expect(names()).toEqual(['Akciğer', 'EKG']);
    expect(sent.at(-1)).toMatchObject({ path: ACCEPTED, body: window });
    screen.unmount();
    fakeScreen.params = { isRequestAccepted: true };
    await show(<RadiologyList />);
    expect(names()).toEqual(['Tomografi']);
  });

  test('the polyclinic has a detail and a request form of its own', async () => {
    fakeService({ [RADIOLOGY]: { data: [film] }, [ACCEPTED]: { data: [] } });
    fakeScreen.params = { shortcut: 1 };
    await show(<RadiologyListPoliclinic />);
    expect(screen.queryByText('Hizmet Listesi')).toBeNull();
    await press('Akciğer');
    await press('Yeni İstem Ekle');
    expect(jest.mocked(navigate).mock.calls).toEqual([
      ['RadiologyDetailPoliclinic', { ...film, istemTarihi: '01.06.2024' }],
      ['RadiologyAddPoliclinic'],
    ]);
  });

  test('a request that must be looked up opens only while the user still waits for it', async () => {
    const slow = later<unknown>();
    const whole = { sftOrderId: 8, risOrderId: 80 };
    const { sent, answers } = fakeService({
      [RADIOLOGY]: { data: [{ ...film, sftOrderId: 8 }] },
      [ACCEPTED]: { data: [] },
      [LOOKUP]: () => slow.promise,
    });
    await show(<RadiologyList />);
    await press('Akciğer');
    mockFocused = false;
    await act(async () => slow.settle({ data: [{ sftOrderId: 7 }, whole] }));
    expect(navigate).not.toHaveBeenCalled();
    mockFocused = true;
    await press('Akciğer');
    expect(navigate).toHaveBeenCalledWith('RadiologyDetail', whole);
    expect(sent.at(-1)).toMatchObject({ path: LOOKUP, body: window });
    // One of an earlier admission isn't found there.
    answers[LOOKUP] = { data: [] };
    await press('Akciğer');
    expect(navigate).toHaveBeenLastCalledWith(
      'RadiologyDetail',
      expect.objectContaining({ risOrderId: 1, sftOrderId: 8 }),
    );
  });
});

describe('services', () => {
  const services = (count: number) =>
    Array.from({ length: count }, (_, index) => ({ id: index + 1, makroKoduAdi: `Hizmet ${index + 1}` }));

  test('green triage keeps out of the entry', async () => {
    home.write({ polyclinicRecord: { triaj: 1, birimSevk: { id: 7, hastaGelis: { id: 3 } } } });
    fakeService({ [SERVICES]: { data: [] } });
    await show(<ServiceList />);
    await press('TOPLU PANEL');
    expect(navigate).not.toHaveBeenCalled();
  });

  test('pages follow each other; ticked services are deleted, and a refusal is told', async () => {
    const { sent, answers } = fakeService({
      [SERVICES]: { data: services(5) },
      'medical/delete/patientServices': { success: true },
    });
    await show(<ServiceList />);
    const tick = (name: string) => act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));
    const removeTicked = async () => {
      await press('Seçilenleri Sil');
      const { Description, Buttons } = store.getState().appState.alertDialog ?? {};
      await act(async () => Buttons?.[0]?.onPress?.());
      return Description;
    };
    await tick('Hizmet 2');
    answers[SERVICES] = { data: services(8) };
    await press('Daha fazla');
    expect(sent.at(-1)?.body).toMatchObject({ page: 1, start: 0, limit: 10 });
    expect(screen.queryByText('Daha fazla')).toBeNull();

    await tick('Hizmet 7');
    expect(await removeTicked()).toContain('2 hizmeti');
    expect(sent.slice(-2)).toMatchObject([{ body: { hastaHizmetList: [2, 7] } }, { body: { limit: 5 } }]);
    expect(screen.getByRole('button', { name: 'Seçilenleri Sil' })).toBeDisabled();

    // What a colleague has approved meanwhile stays until the user has seen so.
    await tick('Hizmet 3');
    answers[SERVICES] = { data: services(8).map((service) => ({ ...service, onay: true })) };
    await wakeUp();
    await removeTicked();
    expect(sent.filter(({ path }) => path === 'medical/delete/patientServices')).toHaveLength(1);
    screen.getAllByLabelText('Onaylı');

    answers['medical/delete/patientServices'] = { data: null };
    await removeTicked();
    expect(showToast).toHaveBeenLastCalledWith('error', 'Uyarı', 'Kaydınız silinememiştir');
    expect(sent.at(-1)?.path).toBe(SERVICES);

    answers['medical/delete/patientServices'] = new Refusal({ errorCode: 'X' });
    await tick('Hizmet 1');
    await removeTicked();
    expect(screen.getByRole('button', { name: 'Seçilenleri Sil' })).toBeEnabled();
    await comeBack();
    expect(screen.getByRole('button', { name: 'Seçilenleri Sil' })).toBeDisabled();
  });
});
