/*
 * Drives the ward screens for triage, handover, surveys and visitors through a fake service, and
 * checks both what is shown and what is sent. Each test opens a screen with a table of answers
 * keyed by path, acts on it by label or text, and then reads the recorded requests, the alert
 * dialog in the store or the mocked navigation. Many tests replace an answer midway to play a
 * colleague's change, a refusal or a reply that got lost. The clock and the signed-in user are
 * fixed, because expected dates, paths and rows depend on them.
 */
import { screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { nativeAlert } from '@/core/device/alert';
import { goBack, navigate } from '@/core/navigation/navigate';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { fakeScreen, wakeUp } from '@/testing/fakeScreen';
import { later, Refusal } from '@/testing/fakeService';
import { open as openScreen, press, settled, type } from '@/testing/unhurriedUser';
import { HandoverList } from './handover/HandoverList';
import { NobetNote } from './handover/NobetNote';
import { PatientNote } from './handover/PatientNote';
import { ServiceNote } from './handover/ServiceNote';
import { ConsultationDetailManuelSurvey } from './surveys/ConsultationDetailManuelSurvey';
import { TriageAddOrEdit } from './triage/TriageAddOrEdit';
import { TriageList } from './triage/TriageList';
import { ZiyaretciDefteriListesi } from './visitors/ZiyaretciDefteriListesi';

// Months count from 0, so this is 14 June 2024, 09:30. The dates expected below, such as
// `14.06.2024`, follow from it.
jest.useFakeTimers({ now: new Date(2024, 5, 14, 9, 30) });

// Jest lifts these mocks above the imports, so the screens get them from the start. That is also
// why the factory for the screen hooks calls `require` instead of using an imported name.
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn(), goBack: jest.fn() }));
jest.mock('@/core/device/alert', () => ({ nativeAlert: jest.fn() }));
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // Does nothing on focus, so the screens can render without a navigation container around them.
  useFocusEffect: () => undefined,
}));

/**
 * The params are set before rendering, since a screen may read them in its first render. A test
 * that passes none gets an empty object, which also clears those of the test before.
 */
const open = (Screen: ComponentType, answers: Record<string, unknown>, params: object = {}) => {
  fakeScreen.params = params;
  return openScreen(<Screen />, answers);
};

/**
 * A label may belong to several elements; one editable element among them is enough. A label that
 * isn't found counts as closed.
 */
const isOpen = (label: string) => screen.queryAllByLabelText(label).some(({ props }) => props.editable);
const dialog = () => store.getState().appState.alertDialog?.Description;

// The store and the mocks outlive a test, so calls and the dialog are cleared here. The user's
// number 77 returns in the handover paths, the account id 9 in the triage filter, and the name
// ELİF YILDIRIM in the handover rows.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(setAlertDialog(null));
  store.dispatch(
    setUser({ personelID: 77, kullanici: { id: 9, kimlik: { adi: 'ELİF', soyadi: 'YILDIRIM' } } }),
  );
});

describe('triage', () => {
  const LIST = 'patientAssent/list/patientTriageList';
  const person = (number: string) => `patientAssent/get/patientByIdentityNumber/${number}`;
  // Both have the full eleven digits, so typing either one starts a lookup; the tests differ in
  // what the service answers.
  const [AYSE, UNKNOWN] = ['10000000146', '10000000147'];
  const ayse = { data: { kimlik: { adi: 'AYŞE', soyadi: 'ÇOBAN', yas: 58, cinsiyet: 2 } } };

  test('the list narrows by a whole identity number at once and by a name on the device', async () => {
    const rows = [
      { id: 1, adi: 'İSMAİL', soyadi: 'KURT', tarih: '14.06.2024 08:00:00', triaj: 1 },
      { id: 2, adi: 'SEDA', soyadi: 'IŞIK', tarih: '14.06.2024 09:00:00', triaj: 1 },
    ];
    const { sentTo } = await open(TriageList, { [LIST]: { data: rows } });
    // Writes the filter of the latest list request as one line, so that a missing, extra or
    // misplaced criterion shows up in a single comparison.
    const properties = () =>
      (sentTo(LIST).at(-1) as { filter: { property: string; value: unknown }[] }).filter
        .map(({ property, value }) => `${property}=${value}`)
        .join(' ');
    const standard = 'ekul.kullanici.id=9 tarih=14.06.2024 00:00:00 tarih=14.06.2024 23:59:59 triaj=1';
    expect(properties()).toBe(standard);

    const search = 'Adı veya T.C Kimlik No İle Ara';
    // Ten digits are no whole number yet, so the request made on opening remains the sole one.
    await type(search, '1000000014');
    expect(sentTo(LIST)).toHaveLength(1);
    await type(search, AYSE);
    // Eleven digits bring the second request. A twelfth brings no third, and the filter stays at
    // the eleven-digit number.
    await type(search, `${AYSE}9`);
    expect(sentTo(LIST)).toHaveLength(2);
    expect(properties()).toBe(`${standard} tcKimlikNo=${AYSE}`);
    // A name drops the number from the request and is matched on the device. `ismail` has to find
    // İSMAİL, which takes the Turkish pairing of i and İ.
    await type(search, 'ismail');
    expect(properties()).toBe(standard);
    expect(screen.queryByText('KURT')).toBeTruthy();
    expect(screen.queryByText('IŞIK')).toBeNull();
  });

  test('a list that fails never looks like a list without people', async () => {
    await open(TriageList, { [LIST]: new Refusal({ errorMessage: 'Servis yok' }) });
    // The retry button must be there and the label for an empty result must not, as staff would
    // otherwise read a failure as nobody waiting.
    expect(screen.getByText('Tekrar Dene')).toBeTruthy();
    expect(screen.queryByLabelText('Sonuç bulunamadı')).toBeNull();
  });

  test('what was found for one identity number never stays for another', async () => {
    // Held back until the second number has been typed, so the answers arrive in the wrong order.
    const late = later<unknown>();
    await open(TriageAddOrEdit, { [person(AYSE)]: late.promise, [person(UNKNOWN)]: { data: null } });
    await type('T.C Kimlik No', AYSE);
    await type('T.C Kimlik No', UNKNOWN);
    // AYŞE's answer comes when the field already holds the other number. It must fill in nothing,
    // and the fields stay open for typing.
    late.settle(ayse);
    await settled();
    expect(screen.queryByText('AYŞE')).toBeNull();
    expect(['Adı', 'Soyadı', 'Yaş'].map(isOpen)).toEqual([true, true, true]);
  });

  test('only what the service does not know is typed, and the record is sent once it is whole', async () => {
    const { kimlik } = ayse.data;
    const create = 'patientAssent/create/patientTriage';
    // The service knows the person but not the age, so the name fields are closed and the age
    // alone can be typed.
    const { sentTo } = await open(TriageAddOrEdit, {
      [person(AYSE)]: { data: { kimlik: { ...kimlik, yas: null } } },
      [create]: { success: true },
    });
    await type('T.C Kimlik No', AYSE);
    expect(['Adı', 'Soyadı', 'Yaş'].map(isOpen)).toEqual([false, false, true]);
    await press('Çok Acil');
    await press('Solunum, artır');
    // One step up from an empty field gives 1, which the 20 typed below then replaces.
    expect(screen.getAllByLabelText('Solunum')[0]?.props.value).toBe('1');
    // Typed with a decimal comma, this must reach the service as the number 38.5.
    await type('Ateş', '38,5');
    for (const [label, value] of Object.entries({
      Nabız: 120,
      'Büyük Tansiyon': 90,
      'Küçük Tansiyon': 50,
      Solunum: 20,
      Saturasyon: 91,
      Şikayet: 'Göğüs ağrısı',
    }))
      await type(label, String(value));
    // The age is still missing, so pressing save must send nothing.
    await press('Kaydet');
    expect(sentTo(create)).toEqual([]);
    await type('Yaş', '58');
    await press('Kaydet');
    // Measurements leave as numbers while the age stays the typed text `58`. The seconds are
    // matched loosely because the fake clock may move on during the test. `agriSiddeti` is 1
    // although the test never touched it.
    expect(sentTo(create)).toEqual([
      {
        id: null,
        tcKimlikNo: AYSE,
        adi: 'AYŞE',
        soyadi: 'ÇOBAN',
        tarih: expect.stringMatching(/^14\.06\.2024 09:30:\d\d$/),
        cinsiyet: 2,
        yas: '58',
        triaj: 3,
        personel: { id: 77 },
        ates: 38.5,
        nabiz: 120,
        tansiyonBuyuk: 90,
        tansiyonKucuk: 50,
        solunum: 20,
        saturasyon: 91,
        sikayet: 'Göğüs ağrısı',
        agriSiddeti: 1,
      },
    ]);
    expect(navigate).toHaveBeenCalledWith('TriageList', undefined);
  });

  test('a record that has not loaded cannot be changed; a change leaves the person alone', async () => {
    const [get, update] = ['patientAssent/get/patientTriage?id=5', 'patientAssent/update/patientTriage'];
    const vitals = {
      ates: 37,
      nabiz: 80,
      tansiyonBuyuk: 120,
      tansiyonKucuk: 80,
      solunum: 18,
      saturasyon: 97,
    };
    const record = { id: 5, adi: 'AYŞE', yas: 58, tarih: '14.06.2024 08:00:00', triaj: 1, ...vitals };
    // The first read is refused, so the form has nothing to change and offers no save button.
    // Replacing the answer and pressing retry brings the record.
    const { answers, sentTo } = await open(
      TriageAddOrEdit,
      { [get]: new Refusal({ errorMessage: 'Servis yok' }), [update]: { success: true } },
      { id: 5 },
    );
    expect(screen.queryByText('Kaydet')).toBeNull();
    answers[get] = { data: { ...record, sikayet: 'Baş ağrısı', agriSiddeti: 2 } };
    await press('Tekrar Dene');
    await press('Çok Acil');
    // This stands for edits made elsewhere after the screen had loaded: pulse 140 instead of 80,
    // no complaint, pain 5 instead of 2.
    const newest = { ...record, nabiz: 140, sikayet: null, agriSiddeti: 5 };
    answers[get] = { data: newest };
    await press('Kaydet');
    const { id, tarih, yas, nabiz, sikayet, agriSiddeti } = newest;
    // The expected body takes the triage level from the screen and the rest from the newest
    // record. `nabiz` comes after the spread so that 140 replaces the 80 in `vitals`. The name is
    // absent, as a change doesn't send it.
    const sent = { id, tarih, yas, triaj: 3, ...vitals, nabiz, sikayet, agriSiddeti };
    expect(sentTo(update)).toEqual([sent]);

    // Nobody knows whether a change without an answer was kept: the next one holds what the screen shows.
    await press('Acil Olmayan');
    // The fake stores level 1 but returns nothing, so the screen gets no confirmation of a change
    // that was in fact kept.
    answers[update] = () => {
      answers[get] = { data: { ...newest, triaj: 1 } };
    };
    await press('Kaydet');
    await press('Çok Acil');
    await press('Kaydet');
    // Level 3 has to be sent again. Comparing with what was loaded before the lost answer could
    // wrongly find nothing to change.
    expect(sentTo(update).at(-1)).toEqual(sent);
  });
});

describe('handover', () => {
  const WATCH = 'nurse/get/nurseHandoversByPersonnelId/77';
  const START = 'nurse/startNurseHandover/77';
  const LIST = 'clinic/list/nurseWatchHandover';
  const UNITS = 'system/list/post/clinicUnitsByUnitName';
  // `more` is spread last and adds the handover state; without it the patient has no state at all.
  const patient = (id: number, adiSoyadi: string, more: object = {}) => ({
    id,
    hastaGelis: { hasta: { kimlik: { adiSoyadi } } },
    ...more,
  });
  // One row for each situation: not yet handed over, taken by the signed-in nurse, taken by
  // another nurse, and given away by the signed-in nurse without a receiver.
  const rows = [
    patient(1, 'BEKLEYEN'),
    patient(2, 'BENİM', { hastaTeslimDurumu: 0, teslimAlanPersonel: 'ELİF YILDIRIM' }),
    patient(3, 'BAŞKASININ', { hastaTeslimDurumu: 0, teslimAlanPersonel: 'FATMA GÜLER' }),
    patient(4, 'VERDİĞİM', { hastaTeslimDurumu: 1, teslimEdenPersonel: 'ELİF YILDIRIM' }),
  ];
  // The usual service: watch 300 is running, there are two units, and the list gives the rows
  // above. Tests spread this table or replace single answers to depart from it.
  const answers = {
    [WATCH]: { data: { id: 300 } },
    'system/list/enumByType/HemsireNobetDevirHastaTeslim': { data: [] },
    [UNITS]: {
      data: [
        { id: 8, adi: 'DAHİLİYE' },
        { id: 9, adi: 'CERRAHİ' },
      ],
    },
    [LIST]: { data: rows },
  };
  // The typed text is arbitrary: the fake returns both units whatever is searched for, and the
  // name picks one.
  const pickUnit = async (name: string) => {
    await press('Birim');
    await type('Birim Ara', 'servis');
    await press(name);
  };
  const listUnit = async () => {
    await press('Filtre');
    await pickUnit('DAHİLİYE');
    // For patients who lie in the ward the period doesn't matter.
    expect(screen.getByLabelText(/^Baş. Tarihi/)).toBeDisabled();
    await press('Sorgula');
  };
  // Goes through the names in `rows`, so the result keeps their order, and a patient who isn't in
  // `rows` would not appear in it.
  const shown = () =>
    rows
      .map(({ hastaGelis }) => hastaGelis.hasta.kimlik.adiSoyadi)
      .filter((name) => screen.queryByText(name));

  test('each tab holds its patients; a refused or unlisted step loses none of them', async () => {
    const service = await open(HandoverList, answers);
    await listUnit();
    // The opening tab leaves out the two patients who already have a receiver, whether that is the
    // user or someone else.
    expect(shown()).toEqual(['BEKLEYEN', 'VERDİĞİM']);
    // The service sends no allergies here: the cards must not look as if there were none.
    expect(screen.queryByText(/alerji/i)).toBeNull();

    await press('Tümünü Seç');
    // The service fails in three ways in turn: a refusal, an answer without success, and a success
    // followed by a list that can't be read. After the first two the ticks must still stand, so
    // that the nurse can simply press again.
    service.answers['nurse/pickUpPatients'] = new Refusal({ errorMessage: 'Servis yok' });
    await press('Teslim Al');
    expect(dialog()).toBe('Servis yok');
    expect(screen.getByLabelText('BEKLEYEN, seç')).toBeChecked();

    // An answer without the service's yes is no handover.
    service.answers['nurse/pickUpPatients'] = {};
    await press('Teslim Al');
    expect(screen.getByLabelText('BEKLEYEN, seç')).toBeChecked();

    // The list starts failing within the takeover itself, so the takeover succeeds and the reload
    // after it does not.
    service.answers['nurse/pickUpPatients'] = () => {
      service.answers[LIST] = new Refusal({ errorMessage: 'Liste yok' });
      return { success: true };
    };
    await press('Teslim Al');
    // Selecting everything took the two patients on this tab and not the two hidden ones.
    expect(service.sentTo('nurse/pickUpPatients').at(-1)).toEqual({
      datas: [1, 4],
      personelId: 77,
      hemsireNobetId: 300,
    });
    // The rows of before would tell of patients who have just been taken over.
    expect(shown()).toEqual([]);
    expect(screen.getByText('Tekrar Dene')).toBeTruthy();
  });

  test('a patient whom the next nurse has taken over meanwhile is not taken back from her', async () => {
    // Starts on the tab where the nurse finds the patients given away, the place from which one
    // can be taken back.
    const service = await open(HandoverList, answers, { activeTab: 2 });
    await listUnit();
    await press('VERDİĞİM, seç');
    const taken = { hastaTeslimDurumu: 0, teslimAlanPersonel: 'FATMA GÜLER' };
    // The list on screen still shows the patient as given away. The fresh read before the request
    // has to notice the new receiver, so no take-back may be sent and the patient leaves the tab.
    service.answers[LIST] = { data: [patient(4, 'VERDİĞİM', taken)] };
    await press('Geri Al');
    expect(service.sentTo('nurse/submissionTakeBack')).toEqual([]);
    expect(dialog()).toBe('Kayıt bu arada değişmiş. Lütfen listeyi kontrol ediniz.');
    expect(shown()).toEqual([]);
  });

  test('no patient of a large unit is left out', async () => {
    // Each page holds one patient named after its number, and the count of 3 says that two more
    // pages follow the first.
    const page = ({ body }: { body: unknown }) => ({
      data: [patient(10 + (body as { page: number }).page, `SAYFA ${(body as { page: number }).page}`)],
      count: 3,
    });
    await open(HandoverList, { ...answers, [LIST]: page });
    await listUnit();
    // Nobody pressed for more, so the screen must have fetched the further pages by itself.
    expect(screen.getByText('SAYFA 3')).toBeTruthy();
  });

  test('a watch gets its note only with a unit: that of the list on view', async () => {
    const service = await open(HandoverList, answers);
    const openNote = async () => {
      await press('Servis Not İşlemleri');
      await press('Nöbet Notu Ekle');
    };
    // No unit has been listed yet, so the note is refused with a hint and the screen stays.
    await openNote();
    expect(dialog()).toBe('Servis notu ekleyebilmek için filtreden birim seçmelisiniz.');
    await listUnit();
    // Another unit is picked, but the filter is closed without running the query. The list still
    // shows unit 8, so the note must go to 8 and not to 9.
    await press('Filtre');
    await press('Birim: DAHİLİYE');
    await pickUnit('CERRAHİ');
    await press('Kapat');
    await openNote();
    expect(navigate).toHaveBeenLastCalledWith('NobetNote', {
      birimId: 8,
      birimAdi: 'DAHİLİYE',
      personelId: 77,
      hemsireNobetId: 300,
    });

    // Ended at a desk while the phone was away, it takes no more patients.
    service.answers[WATCH] = { data: null };
    // Coming back to the foreground has to read the watch again; with none running, starting one
    // is offered.
    await wakeUp();
    expect(screen.getByText('Nöbeti Başlat')).toBeTruthy();
  });

  test('a watch that is not known is neither started nor used', async () => {
    // The watch can't be read, which differs from there being none: offering a start could create
    // a second watch.
    const service = await open(HandoverList, {
      ...answers,
      [WATCH]: new Refusal({ errorMessage: 'Servis yok' }),
    });
    expect(screen.queryByText('Nöbeti Başlat')).toBeNull();
    // A success without data means that no watch is running, so starting is offered, though it
    // still asks for a unit first.
    service.answers[WATCH] = { success: true };
    await press('Tekrar Dene');
    await press('Nöbeti Başlat');
    expect(dialog()).toBe('Nöbet başlatabilmek için filtreden birim seçmelisiniz.');
    await listUnit();
    await press('Tümünü Seç');
    await press('Teslim Al');
    expect(dialog()).toBe('Hasta teslim alabilmek için nöbet başlatmalısınız');

    // It has started, but the service can't say so: no second one may be started.
    service.answers[START] = { success: true };
    service.answers[WATCH] = new Refusal({ errorMessage: 'Servis yok' });
    // The start succeeds but reading the watch afterwards fails. The button must disappear all the
    // same, with one start sent.
    await press('Nöbeti Başlat');
    expect(service.sentTo(START)).toHaveLength(1);
    expect(screen.queryByText('Nöbeti Başlat')).toBeNull();
  });

  test("the note of a watch is the nurse's newest, goes to a running watch only, and closes on the service's yes", async () => {
    const path = 'nurse/create/watchNote';
    const service = await open(
      NobetNote,
      { [WATCH]: { data: { id: 300, nobetNotu: 'Sakin' } }, [path]: {} },
      { personelId: 77, hemsireNobetId: 300 },
    );
    expect(screen.getByLabelText('Nöbet Notu')).toHaveProp('value', 'Sakin');
    // The watch has ended since the screen was opened, so saving is refused and this press adds
    // nothing to the requests compared at the end.
    service.answers[WATCH] = { data: null };
    await press(/Kaydet$/);
    expect(dialog()).toBe('Kayıt bulunamadı. Lütfen listeyi kontrol ediniz.');
    // The note has grown elsewhere and nothing has been typed here. Saving must send the longer
    // note, not the `Sakin` that was first shown.
    service.answers[WATCH] = { data: { id: 300, nobetNotu: 'Sakin. İki yatış' } };
    await press(/Kaydet$/);
    // The empty answer holds no success, so the screen stays open with the note still in it.
    expect(goBack).not.toHaveBeenCalled();
    service.answers[path] = { success: true };
    await type('Nöbet Notu', 'Sakin geçti');
    await press(/Kaydet$/);
    expect(goBack).toHaveBeenCalled();
    // Two saves got through: the first with the newest stored note, the second with the typed one.
    expect(service.sentTo(path)).toEqual(
      ['Sakin. İki yatış', 'Sakin geçti'].map((nobetNotu) => ({ hemsireNobetId: 300, nobetNotu })),
    );
  });

  test('a note on a patient goes on from the one that is there, and keeps what others have noted since', async () => {
    const path = 'nurse/create/patientSubmissionNote';
    const item = {
      hemsireNobetHastaId: 4,
      teslimAlanPersonelNot: 'Alerjisi var',
      defekasyonAciklama: 'Normal',
    };
    const newest = jest.fn().mockResolvedValue(item);
    // The list row comes without the note, so the text expected in the field can come from
    // `newest` alone.
    const listed = { ...item, teslimAlanPersonelNot: undefined };
    const service = await open(PatientNote, { [path]: { success: true } }, { item: listed, newest });
    expect(screen.getByLabelText('Teslim Aldığım Durum Notu')).toHaveProp('value', 'Alerjisi var');
    await type('Teslim Aldığım Durum Notu', 'Ağrısı yok');
    // Another nurse has taken the patient over.
    newest.mockResolvedValue({ ...item, hemsireNobetHastaId: 5 });
    await press('Kaydet');
    expect(service.sentTo(path)).toEqual([]);
    const others = { teslimEdenPersonelNot: 'Sabah kan alınacak', defekasyonAciklama: 'Bugün olmadı' };
    // The field edited here wins over the stored `Uyuyor`, while the two fields changed by others
    // must be carried along.
    newest.mockResolvedValue({ ...item, ...others, teslimAlanPersonelNot: 'Uyuyor' });
    // Stores the typed note and returns nothing, which plays an answer lost on the way back.
    service.answers[path] = () => {
      newest.mockResolvedValue({ ...item, teslimAlanPersonelNot: 'Ağrısı yok' });
    };
    await press('Kaydet');
    // The note fields are sent under shorter names than they are read by. The date is today on the
    // fake clock.
    expect(service.sentTo(path)).toEqual([
      {
        hemsireNobetHastaId: 4,
        teslimAlanNot: 'Ağrısı yok',
        teslimEdenNot: 'Sabah kan alınacak',
        defekasyon: false,
        defekasyonTarihi: '14.06.2024',
        defekasyonAciklama: 'Bugün olmadı',
      },
    ]);
    // The answer got lost. What is taken back is taken back in the note that may be there, too.
    await type('Teslim Aldığım Durum Notu', '');
    await press('Kaydet');
    expect(service.sentTo(path).at(-1)).toMatchObject({ teslimAlanNot: '' });
  });

  test("a unit's note is kept for each day, and none is written over unread", async () => {
    // The day is part of the path, so each day has an answer of its own.
    const day = (date: string) => `nurse/get/nurseHandoversByUnitId/8/${date}`;
    const service = await open(
      ServiceNote,
      {
        'system/list/enumByType/HemsireNobetDevirVardiya': { data: [{ id: 1, adi: 'Gece' }] },
        [day('14.06.2024')]: { data: { teslimEdenPersonelNot: 'Eski not' } },
        [day('15.06.2024')]: new Refusal({ errorMessage: 'Servis yok' }),
      },
      { birimId: 8, personelId: 77 },
    );
    // The pattern is anchored at the start, so the number has to open the label of the day that is
    // pressed.
    const pickDay = async (number: string) => {
      await press(/^Tarih, /);
      await press(new RegExp(`^${number} Haziran`));
      await press('Uygula');
    };
    // Typed over the stored note of the 14th and not saved; the draft has to survive the trip to
    // another day.
    await type('Teslim Eden', 'Yeni not');
    await pickDay('15');
    // The note of the 15th couldn't be read. An empty field would invite writing over a note that
    // may exist, so there is no field and saving is disabled.
    expect(screen.queryByLabelText('Teslim Eden')).toBeNull();
    expect(screen.getByLabelText('Kaydet')).toBeDisabled();
    // Null data means that the day has no note yet, so the field opens empty. The draft of the
    // 14th must not show up here.
    service.answers[day('15.06.2024')] = { data: null };
    await press('Tekrar Dene');
    expect(screen.getByLabelText('Teslim Eden').props.value).toBe('');
    await pickDay('14');
    expect(screen.getByLabelText('Teslim Eden').props.value).toBe('Yeni not');
    await press('Kaydet');
    // The draft alone isn't enough: without a shift and a recipient, saving ends in this alert.
    expect(nativeAlert).toHaveBeenCalledWith('Uyarı', 'Lütfen vardiya ve sms gidecek personeli seçiniz.');
  });
});

test('a survey goes on where it stopped, and counts its participant once', async () => {
  const [RECORD, ANSWER] = ['system/list/manuelAnketcreateKayit', 'system/list/manuelAnketcevapYaz'];
  // By default an option belongs to a voluntary question of type 1. Type 3, used for question 3,
  // is the one answered with free text.
  const option = (id: number, question: number, tur = 1, zorunlu = 0) => ({
    id,
    secenek: `Seçenek ${id}`,
    tur,
    interaktifAnketSoru: { id: question, soru: `Soru ${question}`, zorunlu },
  });
  const service = await open(
    ConsultationDetailManuelSurvey,
    {
      'system/list/getAnketPanel/24000002': {
        yas: '45 ',
        cinsiyet: 'ERKEK',
        birimAdi: 'DAHİLİYE',
        birimId: 8,
      },
      'system/list/manuelAnketgetSoruSecenekList': {
        data: [option(11, 1, 1, 1), option(12, 1, 1, 1), option(21, 2), option(31, 3, 3)],
      },
      [RECORD]: { data: { id: 500 } },
      // Refuses the answer to question 3 and accepts the others, so the first complete save gets
      // through in part.
      [ANSWER]: ({ body }: { body: unknown }) =>
        (body as { interaktifAnketSoru: { id: number } }).interaktifAnketSoru.id === 3
          ? new Refusal({ errorMessage: 'Servis yok' })
          : { success: true },
    },
    { itemData: { id: 4, konu: 'Memnuniyet' } },
  );
  await type('İşlem No', '24000002');
  await type('Varsa Görüşleriniz', 'Teşekkürler');
  // Question 1 is compulsory and still unanswered, so the save stops at the alert.
  await press('Kaydet');
  expect(nativeAlert).toHaveBeenCalledWith('Uyarı', 'Lütfen zorunlu alanları doldurunuz.');
  await press('Soru 1 (Zorunlu) lütfen seçiniz');
  await press('Seçenek 12');
  await press('Kaydet');
  // One answer was refused, so the screen has to stay open for another try.
  expect(goBack).not.toHaveBeenCalled();

  service.answers[ANSWER] = { success: true };
  await type('Varsa Görüşleriniz', 'Teşekkür ederim');
  await press('Kaydet');
  expect(goBack).toHaveBeenCalled();
  // One record for two tries: the second reuses id 500, and the participant isn't counted again.
  // `ERKEK` became 1, and the age `45 `, with its trailing space, became group 4.
  expect(service.sentTo(RECORD)).toEqual([
    {
      id: null,
      birim: { id: 8 },
      interaktifAnket: { id: 4 },
      yil: 2024,
      cinsiyet: 1,
      yasGrubu: 4,
      egitimDurumu: 0,
      anketeKatilan: '',
      acilGelisSekli: '',
      yatisSuresi: '',
    },
  ]);
  // `cevap` carries the free text and is null where an option was chosen.
  const answer = (question: number, id: number, cevap: string | null) => ({
    manuelAnket: { id: 500 },
    interaktifAnketSoru: { id: question },
    interaktifAnketSecenek: { id },
    cevap,
  });
  // The accepted answer to question 1 went out once, and the refused one to question 3 again with
  // its new wording. Question 2 was left open and is not sent.
  expect(service.sentTo(ANSWER)).toEqual([
    answer(3, 31, 'Teşekkürler'),
    answer(1, 12, null),
    answer(3, 31, 'Teşekkür ederim'),
  ]);

  // Another visit in the field: nothing of the former one is left to be saved.
  await type('İşlem No', '2');
  // The number in the field no longer matches the loaded visit, so the save button has to go.
  expect(screen.queryByText('Kaydet')).toBeNull();
});

test('the exit of a visitor is recorded for the one on screen, and once', async () => {
  const [LIST, UPDATE] = ['system/list/danismaziyaretcikayit', 'system/update/danismaziyaretcikayit'];
  // The third visitor has already left; the two called ALİ let the search hide İREM while leaving
  // a choice.
  const visits = [
    { id: 1, adi: 'İREM', soyadi: 'KAYA' },
    { id: 2, adi: 'ALİ', soyadi: 'DEMİR' },
    { id: 3, adi: 'ALİ', soyadi: 'UÇAR', cikisTarihi: '14.06.2024 09:00:00' },
  ];
  const { sentTo, answers } = await open(ZiyaretciDefteriListesi, {
    [LIST]: { data: visits },
    [UPDATE]: { success: true },
  });
  await press('İREM KAYA, seç');
  await type('Arama', 'ali');
  expect(screen.queryByText('İREM KAYA')).toBeNull();
  // İREM is still ticked but hidden by the search, so the button is disabled and nothing is sent.
  await press('Ziyaretçi Çıkış');
  expect(sentTo(UPDATE)).toEqual([]);
  await press('ALİ UÇAR, seç');
  await press('Ziyaretçi Çıkış');
  // This exit was in the loaded row already, so the refusal comes without reading the list again.
  expect(dialog()).toBe('Ziyaretçi çıkışı daha önceden yapılmıştır.');
  await press('ALİ UÇAR, seç');
  await press('ALİ DEMİR, seç');
  const seenOut = visits.map((visit) => ({ ...visit, cikisTarihi: '14.06.2024 09:10:00' }));
  // Served in order: the check before the first exit, the reload after its refusal, and the check
  // before the second exit. The reload after that finds the queue empty and is refused.
  const lists: unknown[] = [{ data: seenOut }, { data: visits }, { data: visits }];
  answers[LIST] = () => lists.shift() ?? new Refusal({ errorMessage: 'Liste yok' });
  // A colleague has seen him out since the list was read.
  await press('Ziyaretçi Çıkış');
  expect(dialog()).toBe('Ziyaretçi çıkışı daha önceden yapılmıştır.');
  expect(sentTo(UPDATE)).toEqual([]);
  await press('ALİ DEMİR, seç');
  await press('Ziyaretçi Çıkış');
  // A second press right after the recorded exit finds nothing ticked, even though the list could
  // not be reloaded.
  await press('Ziyaretçi Çıkış');
  expect(sentTo(UPDATE)).toEqual([{ id: 2, cikisTarihi: expect.stringMatching(/^14\.06\.2024 09:3/) }]);
  // Five reads: one on opening, the three queued ones, and the refused reload at the end.
  expect(sentTo(LIST)).toHaveLength(5);
});

test('the newest visitors of a busy day are on a further page, which keeps what has been ticked', async () => {
  // One visitor more than the fake hands out at a time, so number 101 is alone on the second page.
  const visits = Array.from({ length: 101 }, (_, at) => ({
    id: at + 1,
    adi: 'KONUK',
    soyadi: String(at + 1),
  }));
  await open(ZiyaretciDefteriListesi, {
    'system/list/danismaziyaretcikayit': ({ body }: { body: unknown }) => {
      // Cuts the page out at the requested start: 0 gives visitors 1 to 100, and 100 gives the
      // last one. `count` tells the screen that there are 101.
      const { start } = body as { start: number };
      return { data: visits.slice(start, start + 100), count: visits.length };
    },
  });
  await press('KONUK 2, seç');
  await type('Arama', 'konuk 101');
  // The search looks through the loaded rows, and visitor 101 isn't among them yet.
  expect(screen.queryByLabelText('KONUK 101, seç')).toBeNull();
  await press('Daha fazla');
  expect(screen.getByLabelText('KONUK 101, seç')).toBeTruthy();
  // All 101 rows are loaded, so there is nothing further to offer.
  expect(screen.queryByText('Daha fazla')).toBeNull();
  await type('Arama', '');
  // The tick was set before the search and before the second page, and it has to outlast both.
  expect(screen.getByLabelText('KONUK 2, seç')).toBeChecked();
});
