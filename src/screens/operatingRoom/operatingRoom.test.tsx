/*
 * Drives the operating-room screens and their lookups against a fake service, mostly through the
 * texts and buttons that a user sees. A typical test sets the screen's params, opens it, changes
 * entries of `answers` to play what happens at the service meanwhile, and reads `sent` to tell
 * which requests went out. That order matters: an answer changed before the opening would already
 * belong to the first load. A Refusal among the answers plays a request that fails.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { FilterValues } from '@/components/engines/filters/filterLines';
import { LayerHost } from '@/components/widgets/layers/layers';
import { navigate } from '@/core/navigation/navigate';
import { wholeToday } from '@/core/records/dates';
import { comeBack, fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { fakeService, later, Refusal } from '@/testing/fakeService';
import { open, press, settled } from '@/testing/user';
import { AddHavaYoluYonetimiSonrasi } from './airway/forms';
import { ConsultationDetailOperation } from './detail/ConsultationDetailOperation';
import { ConsultationDetailOperation2 } from './detail/ConsultationDetailOperation2';
import { SurgeryContext } from './detail/openSurgery';
import { TabInformation } from './detail/TabInformation';
import { SurgeryTimesPatientHeader } from './headers';
import { ConsultationListOperation } from './list/ConsultationListOperation';
import { surgeryCriteria } from './list/surgeryFilter';
import type { Surgery } from './surgery';
import { AmeliyatSaatBilgisiFormDetail } from './times/AmeliyatSaatBilgisiFormDetail';
import { findSurgeries } from './times/surgeryRequests';

// Jest lifts these mocks above the imports, so the factory fetches its fake with require instead
// of using an imported name.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
// The rest of the library stays real; only useFocusEffect is silenced, so its callbacks never run
// here.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.fn(),
}));
jest.mock('@/core/navigation/navigate', () => ({ goBack: jest.fn(), navigate: jest.fn() }));

/**
 * Lays the filter over today's dates, as the list starts with them, and shortens each criterion to
 * one line of text. Undefined passes through, which tells "nothing asked" from an empty list.
 */
const asked = (filter: FilterValues) =>
  surgeryCriteria({ ...wholeToday(), ...filter })?.map(
    ({ property, operator, value }) => `${property} ${operator} ${value}`,
  );

test('a surgery is looked for by room, doctor or patient; a patient’s number finds it on every day', () => {
  const { start, end } = wholeToday();
  const today = [`sevkTarihi >= ${start}`, `sevkTarihi <= ${end}`];
  // Names, an acceptance and a day don't make a question by themselves.
  expect(asked({ firstName: 'AYŞE', surname: 'KAYA', accepted: '1' })).toBeUndefined();
  expect(asked({ rooms: [3, 4] })).toEqual(['birim.id IN 3,4', ...today]);
  // The room is asked for by its number, the blank after the surname is trimmed, and the order is
  // that of SENT, not that of the filter.
  expect(asked({ doctor: { id: 7 }, tableRoom: { id: 1, odaNo: 'A-12' }, surname: 'KAYA ' })).toEqual([
    'personel.id = 7',
    'ameliyat.yatak.oda.odaNo = A-12',
    'hastaGelis.hasta.kimlik.soyadi = KAYA',
    ...today,
  ]);
  // The room, the doctor and both dates give way to the process number; the acceptance stays.
  expect(asked({ processNumber: '24000016', accepted: '0', rooms: [3], doctor: { id: 7 } })).toEqual([
    'kabul = 0',
    'hastaGelis.kodu = 24000016',
  ]);
});

test('an acceptance is not taken back unseen once the surgery has gone on', async () => {
  const ask = jest.spyOn(Alert, 'alert');
  const [accepted, over] = [
    { id: 3, ameliyatDurumu: 1 },
    { id: 3, ameliyatDurumu: 3, ameliyatOzeti: 'Kanama kontrolü yapıldı.' },
  ];
  const cancel = async (surgery: Surgery) => {
    fakeScreen.params = { id: 91 };
    // The service answers with the later state in both runs; only the surgery that the tab was
    // given differs.
    const { sent } = fakeService({ 'surgery/get/surgeryDetail/91': { data: over } });
    await open(
      <SurgeryContext value={{ surgery }}>
        <TabInformation />
      </SurgeryContext>,
    );
    await press('Kabul İptal');
    // Confirms by pressing the second button of the last alert. If no alert has come up, the
    // optional calls do nothing and no delete is sent.
    await act(async () => ask.mock.lastCall?.[2]?.[1]?.onPress?.());
    screen.unmount();
    return sent.filter(({ path }) => path === 'surgery/delete/ameliyat/3').length;
  };
  // Who was shown the accepted state deletes nothing, as the surgery has moved on to state 3 with
  // a summary. Who was already shown that state sends one delete.
  expect([await cancel(accepted), await cancel(over)]).toEqual([0, 1]);
});

test('nor is it once a phone that woke shows what has been written meanwhile', async () => {
  const ask = jest.spyOn(Alert, 'alert');
  fakeScreen.params = { id: 91 };
  const surgery = { id: 3, ameliyatDurumu: 1 };
  const { answers, sent } = fakeService({
    'surgery/get/surgeryDetail/91': { data: surgery },
    'surgery/delete/ameliyat/3': { success: true },
  });
  await open(<ConsultationDetailOperation2 />);
  // Changed only after the opening, so that the note first arrives with the waking.
  answers['surgery/get/surgeryDetail/91'] = { data: { ...surgery, anesteziNotu: 'Zor entübasyon.' } };
  await wakeUp();
  screen.getByText('Zor entübasyon.');
  const deleted = async () => {
    await press('Kabul İptal');
    await act(async () => ask.mock.lastCall?.[2]?.[1]?.onPress?.());
    return sent.filter(({ path }) => path === 'surgery/delete/ameliyat/3').length;
  };
  // Both calls run in order on the same screen and count all deletes so far. Although the note is
  // already on view, the first confirmation sends none; the second one does.
  expect([await deleted(), await deleted()]).toEqual([0, 1]);
});

const panelOf = (kodu: number, adi: string) => ({ hastaGelis: { kodu, hasta: { kimlik: { adi } } } });
/**
 * Without a request id, `ameliyat` is undefined: such a referral names no request.
 */
const referral = (id: number, requestId?: number) => ({
  id,
  hastaGelis: { id: 50 },
  ameliyat: requestId && { istek: { id: requestId } },
});

/**
 * Serves everything that findSurgeries may ask for: 50 is the admission id that each referral
 * carries, and `warned` is the answer given for it. The panel of referral 91 always tells of AYŞE
 * with process number 24.
 */
async function find(requests: number[], referrals: object[], warned: object = {}) {
  fakeService({
    'surgery/list/surgeryDemands': { data: requests.map((id) => ({ id })) },
    'surgery/list/surgeryRecords': { data: referrals },
    'medical/get/dispatchWarning/50': { data: warned },
    'patientAssent/get/hastaGelisPanelInfoByBirimSevkId/91': { data: panelOf(24, 'AYŞE') },
  });
  const found = await findSurgeries('24');
  // The patient may stand under the referral or directly in the panel, so the referral is looked
  // at first.
  return {
    patient: (found?.patientData?.hastaBirimSevk ?? found?.patientData)?.hastaGelis?.hasta?.kimlik?.adi,
    referrals: found?.data.map(({ surgeryInfo }) => surgeryInfo?.id),
  };
}

// Expected are referral ids in the order of the requests. In the third case 92 names request 1, so
// 91 falls to request 2, the only one left. In the last one 91 could belong to request 2 or 3, and
// therefore goes to neither.
test.each([
  ['that names it', [1, 2, 3], [referral(91, 3), referral(92, 1)], [92, undefined, 91]],
  ['at its place, where none names one', [1, 2, 3], [referral(91), referral(92)], [91, 92, undefined]],
  ['that is left', [1, 2], [referral(91), referral(92, 1)], [92, 91]],
  ['of no neighbour', [1, 2, 3], [referral(91), referral(92, 1)], [92, undefined, undefined]],
])("a request's times go to the referral %s", async (_case, requests, referrals, expected) => {
  expect((await find(requests, referrals)).referrals).toEqual(expected);
});

// FATMA comes with the process number 24 that was searched for and is taken. HASAN comes with 25,
// so the name falls back to that of the panel.
test('the header never names the patient of another process number', async () => {
  const own = await find([1], [referral(91, 1)], { hastaBirimSevk: panelOf(24, 'FATMA') });
  const other = await find([1], [referral(91, 1)], { hastaBirimSevk: panelOf(25, 'HASAN') });
  expect([own.patient, other.patient]).toEqual(['FATMA', 'AYŞE']);
});

test('the header of the times takes each value from where it stands', async () => {
  fakeService({});
  const referred = { kodu: 24, hasta: { kimlik: { adiSoyadi: 'AYŞE KAYA', tcKimlikNo: '' } } };
  const hastaGelis = { yas: 45, hasta: { kimlik: { tcKimlikNo: '123' } } };
  await open(<SurgeryTimesPatientHeader data={{ hastaBirimSevk: { hastaGelis: referred }, hastaGelis }} />);
  // The name comes from the referral; the number and the age come from beside it, because there
  // the referral has a blank and nothing. The two dashes are the unknown sex and blood group.
  for (const text of ['AYŞE KAYA', '123', '45/-/-']) screen.getByText(text);
});

const TIMES = 'surgery/get/ameliyatSaatGiris/1';
const SET_TIME = 'surgery/set/ameliyatSaatGiris';
const CLOCK = 'system/get/getCurrentDateTime';

/** Ticks the one surgery, and opens the sheet in which its times are set. */
async function openTimes() {
  const request = { id: 1, makro1: { koduAdi: '-' }, makro2: { koduAdi: 'Apendektomi' } };
  fakeScreen.params = { islemNo: '24', data: [request] };
  await open(
    <>
      <AmeliyatSaatBilgisiFormDetail />
      <LayerHost />
    </>,
  );
  fireEvent.press(screen.getByRole('checkbox', { name: 'Apendektomi' }));
  await press('Ameliyat Saat İşlem');
}

/** In the picker, then in the sheet below it. */
const applyTime = () => press('Uygula');
/**
 * Several buttons can bear this text at once, where getByText would throw; the first match is the
 * sheet's.
 */
const sendTimes = () => act(async () => fireEvent.press(screen.getAllByText('Uygula')[0]!));

test('a first time is set although neither the times nor the clock can be read', async () => {
  const { sent } = fakeService({ [TIMES]: new Refusal({}), [SET_TIME]: {} });
  await openTimes();
  await press('Aneztesi Başlangıç Saati:');
  await applyTime();
  await sendTimes();
  // The save goes out despite the failed reading. The body tells by ameliyatSaatIslem which time
  // is set: 4 for this one, 3 for the leaving of the room in the next test.
  expect(sent.find(({ path }) => path === SET_TIME)?.body).toMatchObject({ ameliyatSaatIslem: 4 });
});

test('a time can be picked before the hospital’s clock has answered, and goes by that clock', async () => {
  const clock = later();
  const { sent } = fakeService({ [TIMES]: {}, [CLOCK]: clock.promise, [SET_TIME]: {} });
  await openTimes();
  await press('Oda Çıkış Saati:');
  // The clock answers only now, with the picker already open, yet the applied time has to be 10:30
  // of that clock.
  await act(async () => clock.settle({ data: { date: '05.05.2026 10:30:30' } }));
  await applyTime();
  await sendTimes();
  // The body carries the picked time in odaGirisSaat, even though it is the leaving of the room
  // that was set. The seconds are left open.
  expect(sent.find(({ path }) => path === SET_TIME)?.body).toMatchObject({
    ameliyatSaatIslem: 3,
    odaGirisSaat: expect.stringContaining('05.05.2026 10:30'),
  });
});

test('a time that the service has taken stays on view, whatever becomes of the others', async () => {
  const [first, second] = ['01.05.2026 10:00:00', '01.05.2026 11:00:00'];
  const { answers } = fakeService({
    [TIMES]: { odaGirisSaati: first },
    [CLOCK]: { data: { date: second } },
    // Takes the leaving of the room, code 3, and refuses the other time, so that a single save
    // ends half done.
    [SET_TIME]: ({ body }: { body: unknown }) =>
      (body as { ameliyatSaatIslem: number }).ameliyatSaatIslem === 3 ? {} : new Refusal({}),
  });
  await openTimes();
  for (const phase of ['Oda Çıkış Saati:', 'Pre-Op Baş. Saati:']) {
    await press(phase);
    await applyTime();
  }
  // From here on the times can't be read again, so whatever stays on view has been kept by the
  // screen itself.
  answers[TIMES] = new Refusal({});
  await sendTimes();
  const shown = () => screen.getAllByText(/01.05.2026 1/).map(({ props }) => props.children);
  // Three times are shown: the entry recorded at 10:00, the leaving that was just taken, and the
  // one that was refused and still waits to be sent.
  await waitFor(() => expect(shown()).toHaveLength(3));
  answers[SET_TIME] = {};
  await sendTimes();
  // Once the sheet has closed, the request's card alone tells of the times.
  await waitFor(() => expect(screen.queryAllByText(/01.05.2026 1/)).toHaveLength(0));
  // Reading still fails at this point, so the opened card has to know the saved times without it.
  fireEvent.press(screen.getByText('Apendektomi'));
  await waitFor(() => expect(shown()).toHaveLength(3));
});

// The colleague's time arrives in two ways: it is found when saving, or it is already read by a
// waking while the picker is open.
test.each([
  ['before the save', settled],
  ['before a waking with the picker open', wakeUp],
])(
  'a time that a colleague has set %s is written over only by whoever has seen it',
  async (_case, meanwhile) => {
    const theirs = '05.05.2026 10:05:00';
    const { answers, sent } = fakeService({ [TIMES]: {}, [SET_TIME]: {} });
    await openTimes();
    // The colleague's time is put in place after the picker has opened, so the first pick is made
    // without knowledge of it.
    const pickEntry = async () => {
      await press('Oda Giriş Saati:');
      answers[TIMES] = { odaGirisSaati: theirs };
      await meanwhile();
      await applyTime();
      await sendTimes();
    };
    await pickEntry();
    // The first attempt sends nothing and brings the colleague's time into view. Having seen it,
    // the user may repeat the same steps, and exactly one save goes out.
    expect(sent.filter(({ path }) => path === SET_TIME)).toEqual([]);
    screen.getByText(theirs);
    await pickEntry();
    expect(sent.filter(({ path }) => path === SET_TIME)).toHaveLength(1);
  },
);

test('times that couldn’t be read anew when the phone woke say that they are old', async () => {
  const { answers } = fakeService({ [TIMES]: { odaGirisSaati: '05.05.2026 10:05:00' } });
  fakeScreen.params = { data: [{ id: 1, makro1: { koduAdi: 'Apendektomi' } }] };
  await open(<AmeliyatSaatBilgisiFormDetail />);
  fireEvent.press(screen.getByText('Apendektomi'));
  answers[TIMES] = new Refusal({});
  await wakeUp();
  // The old time stays readable next to the offer to try again; the offer goes away once a reading
  // succeeds.
  for (const text of ['Tekrar Dene', '05.05.2026 10:05:00']) screen.getByText(text);
  answers[TIMES] = { odaGirisSaati: '05.05.2026 10:20:00' };
  await press('Tekrar Dene');
  screen.getByText('05.05.2026 10:20:00');
  expect(screen.queryByText('Tekrar Dene')).toBeNull();
});

test('a page that failed is asked for again, and none is listed twice; a failed query leaves the rows, an empty one none', async () => {
  const LIST = 'surgery/list/surgeryRecords';
  // The first page has 29 rows and any later one 4, with ids counted on from the requested start,
  // so a page added twice would show in the count.
  const page = ({ body }: { body: unknown }) => {
    const { start } = body as { start: number };
    return { data: Array.from({ length: start === 0 ? 29 : 4 }, (_, at) => ({ id: start + at })) };
  };
  const busy = new Refusal({ errorMessage: 'Servis meşgul' });
  const { answers } = fakeService({ [LIST]: page });
  const query = async (processNumber: string) => {
    await press('Filtre');
    fireEvent.changeText(screen.getByLabelText('İşlem No'), processNumber);
    await press('Sorgula');
  };
  const listed = () => screen.getAllByText('Ad Soyad:').length;
  await open(
    <>
      <ConsultationListOperation />
      <LayerHost />
    </>,
  );
  await query('24');
  answers[LIST] = busy;
  await press('Daha fazla');
  // The page that failed leaves the 29 rows and the button in place; pressing it again brings the
  // total to 29 + 4 = 33, after which no further page is offered.
  expect(listed()).toBe(29);
  answers[LIST] = page;
  await press('Daha fazla');
  expect([listed(), screen.queryByText('Daha fazla')]).toEqual([33, null]);
  answers[LIST] = busy;
  await query('25');
  screen.getByText('Tekrar Dene');
  // The query for '25' failed, so these are still the rows of '24'.
  expect(listed()).toBe(33);
  // Clearing the number leaves no patient, room or doctor, so surgeryCriteria gives undefined and
  // the list asks for more.
  await query('');
  screen.getByText(/^Hastaları listelemek için/);
});

const AIRWAYS = 'surgery/list/guvenliAnesteziHavaYoluYonetimi';

test('a surgery known by its referral alone has its airway records, and nothing is asked with an id of 0', async () => {
  fakeScreen.params = { kayitListId: 91, ameliyatId: 0 };
  const { sent } = fakeService({
    'clinic/get/clinicRecord/91': { data: { klinik: null } },
    [AIRWAYS]: { data: [{ id: 4, etar: '05.05.2026 10:00:00' }] },
  });
  await open(<ConsultationDetailOperation />);
  screen.getByText('05.05.2026 10:00:00');
  screen.getByText('Hastaya ait Kan Transfüzyon formu bulunamadı');
  screen.getByText('Hastaya Ait Tanımlanmış Anestezi Güvenlik Kontrol Bulunamadı');
  expect(screen.queryByText('Tekrar Dene')).toBeNull();
  // The whole list of paths is compared, which shows that no request was made for surgery 0;
  // sorting makes the order of sending irrelevant.
  expect(sent.map(({ path }) => path).sort()).toEqual(['clinic/get/clinicRecord/91', AIRWAYS]);
  expect(sent.find(({ path }) => path === AIRWAYS)?.body).toMatchObject({ birimSevkId: 91 });
  // One request stems from the opening and one from the return to the screen.
  await comeBack();
  expect(sent.filter(({ path }) => path === 'clinic/get/clinicRecord/91')).toHaveLength(2);
});

test("a woman's age is read from her identity; the short card of the check leads into its form", async () => {
  fakeScreen.params = { kayitListId: 92, birimSevkId: 92, hastaGelisId: 50, ameliyatId: 3 };
  // The age stands in the identity alone, not in the admission around it. The birth checklist
  // appears only if it is found there.
  const kimlik = { yas: 28, cinsiyet: { id: 2 } };
  fakeService({
    'patientAssent/get/patientPanelInfoPost/50': { data: { hastaGelis: { id: 50, hasta: { kimlik } } } },
    'surgery/get/kayitByAmeliyatId/3': { data: { id: 777 } },
  });
  await open(<ConsultationDetailOperation />);
  screen.getByText('Güvenli Doğum Kontrol Listesi');
  // The first is the patient header's.
  fireEvent.press(screen.getAllByText('Tümünü Gör')[1]!);
  // The form is opened with the surgery's id 3, not with the 777 of the record that was read for
  // it.
  expect(navigate).toHaveBeenCalledWith('addAnesthesiaSecurityCheck', { id: 3 });
});

test('one part of an airway record is changed, whatever others enter in theirs meanwhile', async () => {
  const path = (operation: string) => `surgery/${operation}/guvenliAnesteziHavaYoluYonetimi`;
  const opened = {
    id: 4,
    birimSevk: { id: 9, birim: null },
    ekul: null,
    ga: 0,
    uygunTupTespiti: 0,
  };
  const { answers, sent } = fakeService({
    [`${path('get')}/4`]: { data: opened },
    [path('update')]: { success: true },
  });
  fakeScreen.params = { item: { id: 4 } };
  await open(<AddHavaYoluYonetimiSonrasi />);
  // While the form is open, others set `ga` and add a laryngoscopy finding; the user then changes
  // a single field of the form.
  answers[`${path('get')}/4`] = { data: { ...opened, ga: 1, laringoskopiList: [{ id: 3, adi: 'Zor' }] } };
  await press('Uygun Tüp Tespiti');
  await press('Güncelle');
  // The update carries the others' entries along with the user's own change. Lists go out as bare
  // ids and birimSevk is cut down to its id, while ekul, being null, is left out.
  expect(sent.find((request) => request.path === path('update'))?.body).toEqual({
    id: 4,
    birimSevk: { id: 9 },
    ga: 1,
    laringoskopiList: [3],
    uygunTupTespiti: 1,
  });
});
