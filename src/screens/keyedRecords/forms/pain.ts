import {
  date,
  type Entry,
  type FormItemDescriptor,
  guide,
  label,
  pick,
  picks,
  value,
} from '@/components/engines/form/fields';
import { type Inputs, idsOf, isEmpty } from '@/components/engines/form/inputs';
import { PainDegrees, PainRegions } from '../guides';
import { type KeyedForm, readById } from '../keyedForm';

/** All pain forms write into the one pain record of the service. */
const painRecord = {
  pageSize: 20,
  empty: { hemsirelikGirisimleriList: [], tarih: null },
  stamped: ['tarih'],
  opening: ({ id, hemsirelikGirisimleriList: given }: Inputs) => ({
    // No scale asks for them, and the service wants their ids.
    hemsirelikGirisimleriList: idsOf(given),
    // A new record has the time of its save, however long ago its score was entered.
    ...(isEmpty(id) && { tarih: null }),
  }),
  newest: readById('nurse/get/nursePainDiagnosis'),
  paths: {
    create: 'nurse/create/nursePainDiagnosis',
    update: 'nurse/update/nursePainDiagnosis',
    remove: 'nurse/delete/nursePainDiagnosis',
  },
  list: 'PainDiagnosisTabView' as const,
};

export const heading = (title: string) => label(title, 'descriptionMediumBold');
export const note = (text: string) => label(text, 'small');
export const dated = (key: string) => date(key, '*Tarih', { mode: 'datetime', required: true });
export const total = (key: string, caption = 'Toplam Puan') =>
  value(key, '', { heading: caption, total: true });

/** What the pain is like. Both the increase and the decrease are told in the words of the increase. */
export const described = (suffix: string): FormItemDescriptor[] => [
  pick(`agriNiteligi${suffix}`, 'Ağrı Niteliği', 'HemsireAgriTanilamaAgriNiteligi'),
  pick(`agriSikligi${suffix}`, 'Ağrı Sıklığı', 'HemsireAgriTanilamaAgriSikligi'),
  pick(`agriArtmaDurumu${suffix}`, 'Ağrı Artma Durumu', 'HemsireAgriTanilamaAgriArtmaDurumu'),
  pick(`agriAzalmaDurumu${suffix}`, 'Ağrı Azalma Durumu', 'HemsireAgriTanilamaAgriArtmaDurumu'),
];

const AFTER_SURGERY =
  'Cerrahi ameliyatlar sonrası : 1.gün 2-4 saat aralıklarla, diğer günler hastanın ağrı durumuna göre yeniden ağrı değerlendirmesi yapılır.';
const WHEN_TOLD =
  'Hasta Ağrı tariflediğinde, hasta yattığında ya da başka bir bölümden transfer alındığında ağrı tespit edilmişse, ağrı bölgesi ve şiddetinde değişiklik olmuş ise ve ağrılı işlemlerden sonra ağrı takibi yapılır';

/** When to assess again: the last two lines of every assessment. */
const guides = (drugGuideHeight?: '90%'): FormItemDescriptor[] => [
  guide(
    'Ağrının Yeniden Değerlendirilmesi Sıklığı',
    [
      ['Cerrahi ameliyat sonrası 1. gün', '2-4 saatte bir'],
      ['Cerrahi ameliyat sonrası diğer günler', 'Ağrı durumuna göre'],
      ['Ağrı kesici ilaç sonrası', 'Veriliş yoluna göre'],
      ['Ağrı tarif edildiğinde, yatış ve transferde, ağrılı işlemlerden sonra', 'Hemen'],
    ],
    { picture: 'agriDegerlendirme' },
  ),
  guide(
    'Hekim İsteminde İlaç Uygulamalarında Yeniden Ağrı Değerlendirme Sıklığı',
    [
      ['. İV ilaç uygulamasından sonra :', '15-30 Dakika'],
      ['. SV ilaç uygulamasından sonra :', '30 Dakika'],
      ['. İM ilaç uygulamasından sonra :', '45 Dakika'],
      ['. PO(Per-Os) ağızdan ilaç uygulamasından sonra :', '1-2 Saat'],
      [`. ${AFTER_SURGERY}`],
      [`. ${WHEN_TOLD}`],
    ],
    { sheetHeight: drugGuideHeight },
  ),
];

export const painGuides: FormItemDescriptor[] = [
  guide('Ağrı Bölgeleri', PainRegions, { picture: 'agri_bolgesi' }),
  guide('Ağrı Dereceleri', PainDegrees, { picture: 'agri_durumu' }),
];

interface Assessment {
  entries: readonly Entry[];
  derive?: KeyedForm['derive'];
  /** The input whose score decides what follows. */
  score?: string;
  drugGuideHeight?: '90%';
}

/** An assessment that finds pain leads on to what was done about it; the two are then saved together. */
export const assessment = ({ entries, derive, score, drugGuideHeight }: Assessment): KeyedForm => ({
  ...painRecord,
  entries: [...entries, ...guides(drugGuideHeight)],
  derive,
  // A record without pain may still hold what was done about it.
  leadsOn: (inputs) =>
    score !== undefined && (Number(inputs[score]) > 0 || !isEmpty(inputs.hemsirelikGirisimleriList)),
  ...(!score && { unsent: ['hemsirelikGirisimleriList'] }),
});

/** What was done about the pain. */
export const interventions: KeyedForm = {
  ...painRecord,
  keep: 'never',
  // Before they are there, a save would tell that nothing was done.
  listLoading: { overlay: true },
  entries: [
    heading('Ağrı Müdahaleleri'),
    picks('hemsirelikGirisimleriList', '', 'HemsireAgriTanilamaHemsirelikGirisimleri', { cards: 'wide' }),
  ],
};
