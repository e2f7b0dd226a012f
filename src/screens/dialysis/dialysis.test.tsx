/*
 * Runs the three dialysis screens against faked requests and checks what they send and where they
 * lead. Each test opens a screen with answers keyed by path, acts as the user would and compares
 * the bodies sent to one path, in their order. The clock is set to a fixed morning, from which the
 * expected date bounds follow. The open patient and the route parameters are shared, so they are
 * reset before each test.
 */
import { act, screen } from '@testing-library/react-native';
import { navigate } from '@/core/navigation/navigate';
import { openPatientOf } from '@/core/state/openPatient';
import { noPatient } from '@/core/state/patientState';
import { fakeScreen } from '@/testing/fakeScreen';
import { later, type SentRequest } from '@/testing/fakeService';
import { open, press, settled, type } from '@/testing/unhurriedUser';
import { DialysisDetail } from './DialysisDetail';
import { DialysisList } from './DialysisList';
import { LabListDialysis } from './LabListDialysis';

// Months count from 0, so 5 is June: the tests start on 14.06.2024 at 09:30.
jest.useFakeTimers({ now: new Date(2024, 5, 14, 9, 30) });

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// Jest lifts these mocks above the imports, so a factory has to require what it needs itself.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
  useRoute: () => ({ name: 'DialysisDetail' }),
  // There is no navigator here to give a screen focus; a plain effect runs the callback after
  // mounting instead.
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
}));

const SESSIONS = 'dialysis/list/sessionAppointmentAcceptances';
const LAB = 'report/list/patientInfos';

const bodies = (sent: SentRequest[], path: string) =>
  sent.filter((request) => request.path === path).map(({ body }) => body as { filter: object[] });

const home = openPatientOf('HomeTab');
beforeEach(() => {
  home.write(noPatient);
  fakeScreen.params = {};
});

test('the list is asked by its filter, or for one patient on whichever day', async () => {
  // `hasta` has no identity here, so the number expected below can only come from under
  // `hastaGelis`.
  const row = {
    id: 7,
    hasta: { kimlik: null },
    hastaGelis: { kodu: 2401, hasta: { kimlik: { adiSoyadi: 'AYŞE KAYA', tcKimlikNo: '10000000146' } } },
  };
  const { sent } = await open(<DialysisList />, { [SESSIONS]: { data: [row] } });
  // Opening the list alone asks for nothing.
  expect(sent).toEqual([]);
  await press('TCKN - İşlem No');
  await type('Hasta Ara', '2401');
  await press('Seç');
  await press('Filtre');
  expect(screen.getByLabelText('TC Kimlik No').props.value).toBe('10000000146');
  await type('İşlem No', 'abc');
  await press('Sorgula');

  const end = { property: 'sevkTarihi', operator: '<=', value: '14.06.2024 23:59:59', active: true };
  // In this order: the search in the sheet, the patient picked there, and the filter sent by hand.
  const [search, patient, inquiry] = bodies(sent, SESSIONS).map(({ filter }) => filter);
  expect(search).toMatchObject([{ property: 'kabul' }, { property: 'hastaGelisKodu', value: 2401 }]);
  // The lengths must match as well, so neither an acceptance nor a lower date bound may be sent
  // here.
  expect(patient).toMatchObject([
    { property: 'hastaTcKimlikNo', value: '10000000146' },
    { property: 'hastaGelisKodu', value: 2401 },
    end,
  ]);
  // 'abc' has no leading digits and is sent as null, and the identity number filled in before is
  // gone.
  expect(inquiry).toMatchObject([
    { property: 'kabul', value: '1' },
    { property: 'hastaGelisKodu', value: null },
    { property: 'sevkTarihi', operator: '>=', value: '14.06.2024 00:00:00' },
    { ...end, date: new Date(2024, 5, 14, 23, 59, 59).toISOString() },
  ]);
});

test('forms wait for their patient and show all records of the admission', async () => {
  const PANEL = 'patientAssent/get/patientPanelInfoPost/3';
  const RECORDS = 'dynamicScreen/list/screenDataList';
  const panel = later<unknown>();
  fakeScreen.params = { hastaGelisId: 3, birimSevkId: 7, data: { id: 7, sevkTarihi: '14.06.2024 08:00:00' } };
  // Another admission is open at first, so a request with 2 or 20 would show that the forms didn't
  // wait.
  home.write({ ...noPatient, birimSevkId: 6, patient: { hastaGelis: { id: 2, hasta: { id: 20 } } } });
  const { sent } = await open(<DialysisDetail />, {
    [PANEL]: panel.promise,
    'dynamicScreen/list/screenForms/': {
      data: [{ dinamikEkran: { id: 5, adi: 'Seans İzlem' } }, { dinamikEkran: { id: 6, zuvikPlatform: 1 } }],
    },
    'medical/list/dispatch/7': { data: { gelisSevkListId: [4, 7] } },
    [RECORDS]: { data: [] },
  });
  expect(screen.queryByText('Formlar')).toBeNull();

  await act(async () => panel.settle({ data: { hastaGelis: { id: 3, hasta: { id: 30 } } } }));
  await settled();
  expect(bodies(sent, 'dynamicScreen/list/screenForms/')).toMatchObject([
    { filter: [{ value: '100037003' }, {}], hastaGelisId: 3, hastaId: 30 },
  ]);
  // One request only: the form with `zuvikPlatform` asks for no records. The referrals 4 and 7
  // come from the dispatch answer.
  expect(bodies(sent, RECORDS)).toMatchObject([
    {
      filter: [{ value: 5 }, { property: 'iliski', operator: 'IN', value: [4, 7] }],
      sort: [{ property: 'id', direction: 'DESC' }],
      hastaGelisId: 3,
    },
  ]);
  await press('Ekle');
  expect(navigate).toHaveBeenCalledWith(
    'DynamicFormAdd',
    expect.objectContaining({
      iliski: 7,
      navigateTo: 'DialysisDetail',
      _data: expect.objectContaining({ id: 7 }),
    }),
  );
  // New requests are tied to the session's referral.
  expect(home.current().clinicRecord).toEqual({ klinik: { birimSevk: { id: 7 } } });
});

test('laboratory results of the last days come first', async () => {
  home.write({ patient: { hastaGelis: { id: 3 } } });
  const { sent } = await open(<LabListDialysis />, {
    [LAB]: { data: [{ lisKabulId: 9, durum: 'Onaylandı' }] },
    'system/list/lisTetkikSonucGrup': { data: [] },
  });
  // The two are the date bounds; the admission isn't counted.
  screen.getByText('Filtre (2)');
  expect(bodies(sent, LAB)).toMatchObject([
    {
      json: [
        { property: 'hastaGelisId', value: 3 },
        { property: 'lisKabulTarihi', operator: '>=', value: '11.06.2024 00:00:00' },
        { property: 'lisKabulTarihi', operator: '<=', value: '14.06.2024 23:59:59' },
      ],
      sort: [{ property: 'istemTarihi', direction: 'DESC' }],
    },
  ]);
  // The filter travels inside `json`, as the screen's `load` merges the two.
  expect(bodies(sent, LAB)[0]?.filter).toBeUndefined();
  await press('Onaylandı');
  expect(navigate).toHaveBeenCalledWith('LabDetail', expect.objectContaining({ isDialysis: true }));
});
