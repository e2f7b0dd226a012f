/*
 * Drives the short answer as a physician would, with the real `useAnswer` behind the real panel
 * and a fake service, navigation and clock. `openAnswer` renders a referral that can be accepted,
 * and the tests override the parts they are about. They then press buttons by their text and look
 * at what was posted, which dialog is up and where the user was sent. Service answers can be
 * replaced between two presses, which is how a refusal is followed by an acceptance.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { LayerHost } from '@/components/widgets/layers/layers';
import { navigate } from '@/core/navigation/navigate';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { setAlertDialog, setUser } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { fakeScreen } from '@/testing/fakeScreen';
import { fakeService } from '@/testing/fakeService';
import { open, press } from '@/testing/user';
import { KonsultasyonBilgi } from './KonsultasyonBilgi';
import { AnswerContext, useAnswer } from './useAnswer';

// Months count from 0, so this is 2 May 2026, 21:30. The time limits and the dates in the saved
// body depend on it.
jest.useFakeTimers({ now: new Date(2026, 4, 2, 21, 30) });
jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// The fake is required inside the factory because Jest lifts `jest.mock` above the imports, where
// an imported name couldn't be used yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

const [CHECK, ADD, DELETE] = [
  'polyclinic/get/checkAcceptance',
  'polyclinic/add/record',
  'polyclinic/delete/record/60',
];
/**
 * Seen from 21:30, 08:31 is 12 hours and 59 minutes ago and still allowed. The other time is one
 * second earlier but falls in the minute 08:30, and the tests expect it to be refused.
 */
const [IN_TIME, TOO_LATE] = ['02.05.2026 08:31:00', '02.05.2026 08:30:59'];
/**
 * The id is the `personelID` that `beforeEach` logs in, so the user is the referral's doctor
 * unless a test names another one.
 */
const doctor = { id: 77, kimlik: { adiSoyadi: 'MERT KAYA' } };
const diagnosis = (id: number) => ({
  hastaTani: { tani: { id, kodu: `E${id}`, adi: 'Diyabet' }, taniTipi: 0 },
});

function Answering({ record }: { record: PolyclinicRecordEnvelope }) {
  const answer = useAnswer(record);
  return (
    <AnswerContext.Provider value={answer}>
      <KonsultasyonBilgi />
      <LayerHost />
    </AnswerContext.Provider>
  );
}

/**
 * `referral` is spread over the defaults of `birimSevk`, while `beside` holds what lies next to it
 * in the record, such as `poliklinik` or the diagnoses.
 */
async function openAnswer(referral: object, beside: PolyclinicRecordEnvelope = {}) {
  const { sent, answers } = fakeService({
    'system/list/enumByType/TaniTipi': { data: [{ id: 0, adi: 'Ön Tanı' }] },
    [CHECK]: { success: true },
    [ADD]: {},
    [DELETE]: {},
  });
  const birimSevk = {
    id: 5,
    kabul: 0,
    sevkTarihi: IN_TIME,
    personel: doctor,
    hastaGelis: { id: 9 },
    ...referral,
  };
  await open(<Answering record={{ birimSevk, ...beside } as PolyclinicRecordEnvelope} />);
  return {
    answers,
    // Keeps the POST requests in the order they were sent and leaves out other methods, so loading
    // a code list by GET wouldn't disturb the comparison.
    posted: () => sent.filter(({ method }) => method === 'POST').map(({ path, body }) => [path, body]),
  };
}
const dialog = () => store.getState().appState.alertDialog?.Description;
/**
 * Uses `queryAll`, so a field that isn't there counts as not writable instead of throwing.
 */
const isWritable = () => screen.queryAllByLabelText('Sonuç Açıklama').some(({ props }) => props.editable);

beforeEach(() => {
  jest.clearAllMocks();
  fakeScreen.params = {};
  // The store outlives a test. Without this reset a dialog left by one case could satisfy the next
  // one's expectation.
  store.dispatch(setAlertDialog(null));
  store.dispatch(setUser({ personelID: 77 }));
});

test('the panel opens on the yes of the service, and is saved with the picked diagnoses', async () => {
  // These two have to win over the record's empty list; if they didn't, saving would stop at the
  // refusal for missing diagnoses.
  fakeScreen.params = { taniList: [diagnosis(1), diagnosis(2)] };
  const { answers, posted } = await openAnswer({}, { hastaTaniInfoList: [] });
  // An answer without `success: true` is a refusal, so the field must still be locked after the
  // first press.
  answers[CHECK] = {};
  await press('Kabul');
  expect(isWritable()).toBe(false);
  answers[CHECK] = { success: true };
  await press('Kabul');
  await press(/E1 - Diyabet\+1 Tanı/);
  expect(jest.mocked(navigate).mock.lastCall?.[1]).toMatchObject({
    presentServiceList: [{ id: 1, diagnosisType: { id: 0, adi: 'Ön Tanı' } }, { id: 2 }],
  });
  fireEvent.changeText(screen.getByLabelText('Sonuç Açıklama'), 'İnsülin artırıldı');
  await press('Kaydet');
  const now = '02.05.2026 21:30:00';
  // The first POST is the check that was refused. What remains is the second check and the saved
  // record.
  expect(posted().slice(1)).toEqual([
    [CHECK, { birimSevk: { id: 5 }, varsayilanDoktorId: 0, cagirilanZuvikFormu: 100012001 }],
    [
      ADD,
      {
        poliklinik: {
          id: null,
          kabulTarihi: now,
          muayeneBitisTarihi: now,
          yatisTarihi: '',
          musahadeGirisTarihi: '',
          musahadeCikisTarihi: '',
          zuvikForm: 100012001,
        },
        gunubirlikInfo: {},
        yatisInfo: {},
        birimSevk: {
          id: 5,
          personel: { id: 77 },
          birimSevkDoktorNotlar: { id: null },
          hastaGelis: { id: 9 },
        },
        konsultasyon: { sonucAciklama: 'İnsülin artırıldı' },
        poliklinikCozger: { id: null },
        yenidoganGozMuayene: { id: null },
        hastaTaniInfoList: [1, 2].map((id) => ({
          hastaTani: { tani: { id }, taniTipi: 0, taniNedeni: null, birincilTani: null },
          hastaTaniBildirim: { form: null, msvs: null },
        })),
      },
    ],
  ]);
  expect(navigate).toHaveBeenLastCalledWith('ConsultationListPoliclinic', { step: 1 });
});

/**
 * Supplies a result, so that the cases using it get past that check and reach the refusal they are
 * after.
 */
const answered = { konsultasyon: { sonucAciklama: 'Öneriler yazıldı' } };

// The cases follow the order of the checks. Pressing the doctor's name takes the doctor out of the
// entries, which leads to the second refusal. The fifth case is both too late and another
// doctor's, so it also shows that the time is looked at before the person.
test.each<[RegExp, object, PolyclinicRecordEnvelope, (string | RegExp)[]]>([
  [/^HIMSS standartları/, { sevkTarihi: TOO_LATE }, {}, ['Kabul']],
  [/^Doktor seçimi/, {}, answered, ['Kabul', /MERT KAYA/, 'Kaydet']],
  [/^Sonuç açıklaması/, {}, {}, ['Kabul', 'Kaydet']],
  [/^ICD10/, {}, { ...answered, hastaTaniInfoList: [] }, ['Kabul', 'Kaydet']],
  [/^Kabul iptal işlemi/, { kabul: 1, kabulTarihi: TOO_LATE, personel: { id: 3 } }, {}, ['Kabul İptal']],
  [/^Sadece sevk doktoru/, { kabul: 1, kabulTarihi: IN_TIME, personel: { id: 3 } }, {}, ['Kabul İptal']],
])('%s stops the physician, and nothing is changed', async (refusal, referral, beside, presses) => {
  const { posted } = await openAnswer(referral, beside);
  for (const name of presses) await press(name);
  expect(dialog()).toMatch(refusal);
  expect(screen.queryByText('Evet')).toBeNull();
  // Asking for the check is allowed, since some cases must accept before they can be stopped.
  // Adding or deleting is not.
  expect(posted().filter(([path]) => path !== CHECK)).toEqual([]);
});

test('the referral’s doctor takes the acceptance back after a question', async () => {
  const { posted } = await openAnswer({ kabul: 1, kabulTarihi: IN_TIME }, { poliklinik: { id: 60 } });
  expect(isWritable()).toBe(true);
  // "Hayır" comes first to show that it sends nothing: after both rounds there is a single
  // deletion.
  for (const name of ['Kabul İptal', 'Hayır', 'Kabul İptal', 'Evet']) await press(name);
  expect(posted()).toEqual([[DELETE, {}]]);
  expect(navigate).toHaveBeenCalledWith('ConsultationListPoliclinic', { step: 1 });
});
