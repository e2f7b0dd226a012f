/*
 * Builds two questionnaires, one on falls and one on symptoms, whose answers live only in the form
 * state, along with a few plain screens around them. Small helpers turn titles and answer texts
 * into form entries, and Questionnaire feeds a list of such entries to CustomForm. The lists of
 * entries are built once when the module loads, while the starting values come from a function at
 * the time a form needs them.
 */
import { CustomForm } from '@/components/engines/form/CustomForm';
import { check, date, type Entry, pick, search, text } from '@/components/engines/form/fields';
import { type Choice, type Inputs, replace, replaceOr } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { formatDateTime } from '@/core/records/dates';

/**
 * Questionnaires whose answers stay on the screen and are gone with it. Falls and symptoms that the hospital keeps are
 * entered by their form key.
 */
interface QuestionnaireProps {
  /**
   * Shown in the order of the array.
   */
  questions: readonly Entry[];
  /**
   * Left out, the form starts from an empty object.
   */
  start?: () => Inputs;
  submitText: string;
}

/**
 * The form state hook is called within the props, which is allowed because it still runs on every
 * render without a condition. The submit handler does nothing with the answers.
 */
const Questionnaire = ({ questions, start = () => ({}), submitText }: QuestionnaireProps) => (
  <CustomForm
    entries={questions}
    form={useFormState(start)}
    submitText={submitText}
    onSubmit={() => undefined}
  />
);

/**
 * The id is the position, counted from 0: numbered('Yüzeysel', 'Mukozal', 'Derin') gives the ids
 * 0, 1 and 2. Inserting or moving an answer therefore changes the ids of those after it.
 */
const numbered = (...answers: string[]) => answers.map((adi, id) => ({ id, adi }));

/**
 * The key is fixed as personel, so a questionnaire can hold just one such question; a second would
 * share its answer.
 */
const staff = (title: string) =>
  search('personel', title, 'ameliyat_yardimci', 'personelAdi', { header: 'Arama', placeholder: 'Personel' });
/**
 * Uses the heading twice, as the title of the question and as that of the choice that opens.
 */
const inSheet = (key: string, heading: string, answers: readonly Choice[]) =>
  pick(key, heading, answers, { heading, placeholder: 'Seçiniz', rule: replace });
const onCards = (key: string, heading: string, answers: readonly Choice[]) =>
  pick(key, heading, answers, { heading, cards: true, rule: replaceOr(null) });

/** "Saturday, December 26, 2026 14:05:00" */
function spelledOut(moment: string) {
  // Expects day and time parted by one space, and the day as day.month.year: '26.12.2026 14:05:00'
  // gives '26.12.2026' and '14:05:00'.
  const [day, time] = moment.split(' ');
  // The day is turned round to 2026-12-26 and set to noon. A time without a zone is read as local
  // time, whereas a bare date would count as midnight UTC and could show the day before in zones
  // west of it. The real time isn't parsed at all but appended as it came.
  const noon = new Date(`${day?.split('.').reverse().join('-')}T12:00:00`);
  return `${noon.toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric', year: 'numeric' })} ${time}`;
}

/**
 * Each key names the place of an answer in the form state. dusmeTarihi has to stay the same as in
 * the start values of AddFallRegistrationForm, or the date would begin empty.
 */
const fall: Entry[] = [
  staff('Bildiren Kullanıcı'),
  inSheet(
    'dusulenBolum',
    'Düşülen Bölüm:',
    numbered(
      'Servis/Klinik',
      'Ameliyathane',
      'Yoğun Bakım',
      'Poliklinik',
      'Görüntüleme',
      'Ayaktan Tedavi',
      'Tuvalet',
      'Banyo',
      'Diğer',
    ),
  ),
  date('dusmeTarihi', 'Düşme Tarihi', { mode: 'datetime', show: spelledOut, picker: { title: 'Tarih Seç' } }),
  inSheet('yaralanmaSiddeti', 'Yaralanma Şiddeti:', numbered('Yüzeysel', 'Mukozal', 'Derin')),
  inSheet(
    'dusulenYer',
    'Düşülen Yer',
    numbered(
      'Muayene Masasından Düşme',
      'Sedyeden',
      'Düşme',
      'Taşıma Esnasında Düşme',
      'Kısıtlamadan Kurtularak Düşme',
      'Takılarak Düşme (Kablo vb.)',
      'Kaygan Zeminden Düşme',
      'Tanıksız Düşme',
      'Yataktan Düşme',
      'Hasta Odasında Düşme',
      'Sandalyeden Düşme',
      'Koridorda Düşme',
      'Bayılma',
      'Tuvalet/Banyo',
      'Yerde Yatarak Bulundu',
    ),
  ),
  check('hastaKaynakli', 'Hasta/Refakatçi'),
  check('bakimKaynakli', 'Bakım Kaynaklı'),
  check('tesisKaynakli', 'Tesis Kaynaklı'),
  onCards('dusmeRiskiSkalasi', 'Düşme Risk Skalası:', numbered('İtaki II', 'Harizmi II')),
  onCards('hastaGrubu', 'Hasta Grubu:', numbered('Yatan', 'Ayaktan')),
  text('ilkSkor', 'İlk Değerlendirme Düşme Risk Skoru'),
  text('sonSkor', 'Düşme Sonrası Değerlendirme Risk Skoru'),
  text('aciklama', 'Açıklama'),
  text('oncekiOnlem', 'Düşme Öncesi Alınan Önlem'),
  text('sonrakiOnlem', 'Düşme Sonrası Alınan Önlem'),
  text('oncekiDurum', 'Düşme Öncesi Genel Durum'),
  text('sonrakiDurum', 'Düşme Sonrası Genel Durum'),
  text('vitalBulgular', 'Düşme Sonrası Vital Bulgular'),
  text('olay', 'Düşme Olayı Ve Sonrasında Hastaya', { heading: 'Olayın Hikayesi' }),
  text('tetkik', 'Hekim Ve Hemşire Tetkik'),
];

/**
 * The start is a function so that the current time is taken for the form and not once for the
 * whole run of the app.
 */
export const AddFallRegistrationForm = () => (
  <Questionnaire questions={fall} start={() => ({ dusmeTarihi: formatDateTime() })} submitText="Submit" />
);

/** Symptom -> the words for 0 and for 10. */
const symptoms = {
  'Ağrı:': ['Ağrı Yok', 'Ağrı Şiddetli'],
  'Yorgunluk:': ['Yorgunluk Yok', 'Çok Yorgun'],
  'Bulantı:': ['Bulantı Yok', 'Bulantı Şiddetli'],
  'Stres:': ['Stres Yok', 'Çok Stresli'],
  'Uyku Eğilimi:': ['Uyku Eğilimi Yok', 'Uykuya eğilimli'],
  'İştah:': ['İştah İyi', 'İştah Yok'],
  'İyi Hissetme:': ['İyi Hissediyor', 'Kötü Hissediyor'],
  'Depresyon:': ['Depresyon Yok', 'Ağır Depresyon'],
  'Nefes:': ['Nefes İyi', 'Nefes Kötü'],
  'Ağız Yaraları:': ['Yok', 'Çok Fazla'],
  'Cilt Değişikliği:': ['Yok', 'Çok Fazla'],
  'Kabızlık:': ['Yok', 'Çok Fazla'],
};

/**
 * The caption, colon included, is also the key of the answer, so rewording a symptom moves its
 * answer to another key. The eleven answers run from 0 to 10, which makes the id of each equal to
 * its score: for 'Ağrı:' id 0 reads '0 (Ağrı Yok)' and id 10 reads '10 (Ağrı Şiddetli)'.
 */
const symptomQuestions: Entry[] = [
  ...Object.entries(symptoms).map(([symptom, [none, most]]) =>
    pick(
      symptom,
      symptom,
      numbered(`0 (${none})`, '1', '2', '3', '4', '5', '6', '7', '8', '9', `10 (${most})`),
      { dropdown: true },
    ),
  ),
  staff('Sorumlu Personel'),
  text('notlar', 'Notlar:', { heading: 'Notlar', height: 80 }),
];

export const EdmontonSymptomAdd = () => <Questionnaire questions={symptomQuestions} submitText="Kaydet" />;

/** Scopes without records of their own, from which only the symptom questionnaire can be reached. */
export const EmptyScopeTabView = () => (
  <ScopeTabView
    renderList={() => null}
    buttons={[{ text: 'AddNewPainIntensityForm', opens: 'EdmontonSymptomAdd' }]}
  />
);

/**
 * Returns a component, so it is called once per screen outside of any render. Called during a
 * render it would make a new component type each time, and React would mount the screen anew.
 */
const textOnly = (text: string) => () => (
  <Container>
    <Label text={text} />
  </Container>
);

export const PartographForm = textOnly('PartographForm');
export const SurgeryPatientTransferForm = textOnly('SurgeryPatientTransferForm');
