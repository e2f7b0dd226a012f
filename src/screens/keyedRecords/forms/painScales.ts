/*
 * Describes the pain scales as forms built by assessment, which adds the common record, the guides
 * on reassessment and the rule for going on to the interventions. Scales with one summed total go
 * through scored, some with their own way of counting; the others call assessment directly. Where
 * a scale names a score, leadsOn reads that input, so a derived score must be merged into the
 * inputs before leadsOn is asked. All scales write into one record, which is why their dates and
 * totals have keys of their own.
 */
import {
  bar,
  type Entry,
  type FormItemDescriptor,
  faces,
  pick,
  text,
  tick,
} from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import type { KeyedForm } from '../keyedForm';
import { pointsOf, sumOf } from '../points';
import { assessment, dated, described, heading, note, painGuides, total } from './pain';

/** A total above 0 is a number; the service knows "nothing scored" as the text "0". */
const totalOf = (sum: number) => (sum > 0 ? sum : '0');

const place = (key: string) => text(key, 'Ağrı Yeri');
const afterwards = (key: string) => text(key, 'Girişim Sonrası');
/**
 * The list can be replaced because the numeric scale has severities of its own.
 */
const severity = (key: string, list = 'HemsireAgriTanilamaAgriSiddeti') => pick(key, 'Ağrı Şiddeti', list);

interface Scale {
  name: string;
  /**
   * A small line under the heading, left out when there is none.
   */
  hint?: string;
  /**
   * Key of the date input, not a date.
   */
  date: string;
  /**
   * Unscored entries between the date and the items; they do not enter the total.
   */
  before?: readonly Entry[];
  /** The scored items, in their order on the screen. */
  items: readonly FormItemDescriptor[];
  /**
   * Key under which the total is derived, shown and read as the score.
   */
  total: string;
  /**
   * Replaces the plain sum of the items where codes and points differ.
   */
  points?: (inputs: Inputs) => number;
  notes: readonly string[];
}

/** A scale whose chosen items add up to one total. */
const scored = ({ name, hint, date, before = [], items, total: key, points, notes }: Scale): KeyedForm =>
  assessment({
    entries: [
      heading(name),
      ...(hint ? [note(hint)] : []),
      dated(date),
      ...before,
      ...items,
      total(key),
      ...notes.map(note),
    ],
    // For flacc, 2 + 2 + 1 + 2 + 1 is stored as 8 under flaccToplam. With nothing chosen the sum
    // is 0 and the text '0' is stored.
    derive: (inputs) => ({ [key]: totalOf(points ? points(inputs) : sumOf(inputs, items)) }),
    score: key,
  });

const behaviouralNote =
  '- Entübe, sedatize, iletişim kurulamayan veya kendini ifade edemeyen hastalarda kullanılır.';
/**
 * Shared by the two behavioural scales. Date, items and total are left to each, since they are
 * stored under different keys.
 */
const behavioural = {
  name: 'Davranışsal Ağrı Skalası',
  hint: 'İletişim Kurulamayan Hastalar İçin',
  notes: [behaviouralNote],
};

/**
 * Kept apart from the form because both the screen and the count below need the same items.
 */
const ventilatedItems = [
  pick('davranissalYuzIfadesi', 'Yüz İfadesi', 'Yuz'),
  pick(
    'davranissalUstEkstremiteHareketleri',
    'Üst Ekstremite Hareketleri',
    'DavranissalUstEkstremiteHareketleri',
  ),
  pick(
    'davranissalMekanikVentilasyonUyum',
    'Mekanik Ventilasyon Uyumu',
    'DavranissalMekanikVentilasyonUyumu',
  ),
];

/**
 * Tests for absence rather than truth, since 0 is the code of a real choice on this scale.
 */
const isChosen = (value: unknown) => value !== undefined && value !== null && value !== '';

/** Its entries are numbered from 0 and count from 1. */
export const behaviouralVentilated = scored({
  ...behavioural,
  date: 'davranissalTarih2',
  before: [...described('Davranissal2'), place('agriYeriDavranissal2')],
  items: ventilatedItems,
  total: 'davranissalToplam2',
  // Adds one point for each item that is chosen. Codes 0 and 1 sum to 1, two items are chosen, so
  // the total is 3; the third, unanswered item adds nothing.
  points: (inputs) =>
    sumOf(inputs, ventilatedItems) + ventilatedItems.filter(({ key }) => isChosen(inputs[key])).length,
});

/**
 * Counts its codes as they are, without the extra point of the ventilated scale. The date key
 * matters beyond this form: the choice between the two scales for a stored record rests on which
 * date it holds.
 */
export const behaviouralObserved = scored({
  ...behavioural,
  date: 'davranissalTarih',
  items: [
    pick('yuzIfadesi', 'Yüz İfadesi', 'YuzIfadesi'),
    pick('aglama', 'Ağlama', 'Aglama'),
    pick('nefesAlma', 'Nefes Alma', 'NefesAlma'),
    pick('aktivite', 'Aktivite', 'Aktivite'),
    pick('teselli', 'Teselli', 'Teselli'),
  ],
  total: 'davranissalToplam',
});

/** The cell of the severity bar that a chosen severity marks. */
const cellOf = (cells: readonly string[], inputs: Inputs, key: string) =>
  cells[pointsOf(inputs, key) - 1] ?? '';

export const visual = assessment({
  entries: [
    heading('Vizüel Ağrı Skalası'),
    dated('tarihVizuel'),
    ...described('Vizuel'),
    afterwards('girisimSonrasiVizuel'),
    place('agriYeriVizuel'),
    severity('agriSiddetiVizuel'),
    bar('vizuelSkalaExclude', 'Vizüel Skalası', 10),
    note('Bilinci açık ancak konuşarak ağrı durumunu ifade edemeyen hastalarda tercih edilir.'),
  ],
  // The total has no entry on the screen but serves as the score; the bar shows only the marked
  // cell. Severity 4 takes the fourth cell, '5'. With none chosen the index is -1, which finds
  // nothing and leaves the mark empty.
  derive: (inputs) => ({
    vizuelToplam: totalOf(pointsOf(inputs, 'agriSiddetiVizuel')),
    vizuelSkalaExclude: cellOf(['0', '1', '3', '5', '7', '9'], inputs, 'agriSiddetiVizuel'),
  }),
  score: 'vizuelToplam',
  drugGuideHeight: '90%',
});

/** List and faces write the same severity. */
export const facial = assessment({
  entries: [
    heading('Yüz Ağrı Skalası'),
    dated('tarihYuz'),
    ...described('Yuz'),
    afterwards('girisimSonrasiYuz'),
    place('agriYeriYuz'),
    severity('agriSiddetiYuz'),
    faces('agriSiddetiYuz'),
    total('yuzToplam', 'Toplam'),
    note('Bilinci açık 7 yaş üstü tüm hastalarda kullanılır.'),
    note(
      'Ayrıca Bilinci açık olup iletişim kurulamayan(farklı dillerde konuşan konuşma engeli olan vb.) hastalarda da kullanılır',
    ),
  ],
  // One key is enough here, because the list and the faces cannot disagree.
  derive: (inputs) => ({ yuzToplam: totalOf(pointsOf(inputs, 'agriSiddetiYuz')) }),
  score: 'yuzToplam',
});

export const numeric = assessment({
  entries: [
    heading('NRS Ağrı Skalası'),
    dated('tarihNrs'),
    ...described('Nrs'),
    afterwards('girisimSonrasiNrS'),
    place('agriYeriNrs'),
    severity('agriSiddetiNrs', 'HemsireAgriTanilamaAgriSiddetiDiger'),
    bar('nrsSkalaExclude', 'Nrs Skalası', 10),
    note(
      '- 7 yaş ve üzeri, iletişim kurabilen dil engeli olmayan hastalarda ağrı şiddetini belirlemek için kullanılır.',
    ),
  ],
  // No total is derived: the chosen severity is itself the score. Severity 3 marks '4', and a
  // severity beyond the four cells marks nothing.
  derive: (inputs) => ({ nrsSkalaExclude: cellOf(['0', '1', '4', '7'], inputs, 'agriSiddetiNrs') }),
  score: 'agriSiddetiNrs',
});

/**
 * Four numbered pairs of region and degree, with no sum. Since no score is named, the form does
 * not lead on to the interventions, and assessment keeps their list out of what is sent.
 */
export const psychiatric = assessment({
  entries: [
    heading('Psikiyatri Ağrı Skalası'),
    dated('psiTarih'),
    ...[1, 2, 3, 4].flatMap((site) => [
      pick(`psiBolgeNo${site}`, `Ağrı Bölge No ${site}`, 'AgriBolgesi'),
      pick(`psiAgriDerecesi${site}`, `Ağrı Derecesi ${site}`, 'HemsireAgriTanilamaAgriSiddeti'),
    ]),
    painGuides,
  ],
});

/**
 * Each key names a tick and, with Ack added, the text beside it. A method added here appears on
 * the form and in methodsWithoutDrugs alike, so the key must be one the record has.
 */
const methods = {
  masaj: 'Masaj',
  sicakSogukUyg: 'Sıcak Soğuk Uygulama',
  deriyeMentolUygulama: 'Deriye mentol uygulama',
  vibrasyon: 'Vibrasyon',
  tens: 'Tens',
  terapotikDokunma: 'Terapötik Dokunma',
  gevseme: 'Gevşeme',
  dikkatiBaskaYoneCekme: 'Dikkati başka yöne çekme',
  muzikTerapi: 'Müzikterapi',
  hayalKurma: 'Hayal Kurma',
  yavasVeRitmikSolunum: 'Yavaş ve ritmik solunum',
  bilisselStratejiler: 'Bilişsel stratejiler',
  aromaterapi: 'Aromaterapi',
  akupunktur: 'Akupunktur',
  plasebo: 'Plasebo',
  diger: 'Diğer',
};

/** One of these is set in a record that tells of treatment without drugs. */
export const methodsWithoutDrugs = Object.keys(methods);

/**
 * Each method is a row of its own: the tick and its explanation. There is no score here either.
 */
export const withoutDrugs = assessment({
  entries: [
    heading('Nonfarmakolojik Ağrı Tedavi Yöntemleri'),
    ...Object.entries(methods).map(([key, title]) => [tick(key, title), text(`${key}Ack`, title)]),
  ],
});

// Children and newborns

export const flacc = scored({
  name: 'Flacc Ağrı Skalası',
  hint: '2 ay-7 Yaş Arası Çocuklar İçin',
  date: 'flaccTarih',
  before: [...described('Flacc'), place('agriYeriFlacc')],
  items: [
    pick('yuz', 'Yüz', 'Yuz'),
    pick('bacak', 'Bacaklar', 'Bacaklar'),
    pick('hareketler', 'Hareketler', 'Hareketler'),
    pick('flaccAglama', 'Ağlama', 'FlaccAglama'),
    pick('avutma', 'Avutma', 'Avutma'),
  ],
  total: 'flaccToplam',
  notes: ['- 7 yaş altı iletişim kurulamayan post-operatif dönem konuşamayan çocuklarda kullanılır.'],
});

/**
 * A plain sum of the seven items, with no description of the pain before them.
 */
export const pipp = scored({
  name: 'Prematüre Bebek Ağrı Skalası',
  hint: '≤28 gestesyonel hafta ve üzerindeki bebeklerde kullanılır',
  date: 'pippTarih',
  items: [
    pick('pippGebelik', 'Gebelik Yaşı', 'PippGebelik'),
    pick('pippDavranis', 'Davranışsal Durum', 'PippDavranis'),
    pick('pippKalp', 'Maksimum Kalp Atım Hızı', 'PippKalp'),
    pick('pippOksijen', 'Minimum Oksijen Saturasyonu', 'PippOksijen'),
    pick('pippAlin', 'Alnını Kırıştırma', 'PippAlin'),
    pick('pippGoz', 'Gözlerini Kısma', 'PippGoz'),
    pick('pippBurun', 'Burun Kanatlarında Genişleme', 'PippBurun'),
  ],
  total: 'pippToplam',
  notes: ['Gestasyonel yaşı <=28 hafta ve 38 hafta aralığındaki tüm bebek hastalarda kullanılır.'],
});

/**
 * The four items whose codes are their points; sleep is kept out because its code has to be
 * translated first.
 */
const criesItems = [
  pick('criesAglama', 'Ağlama', 'CriesAglama'),
  pick('criesOksijen', 'Yeterli renk ve satürasyon için oksijen gereksinimi', 'CriesOksijen'),
  pick('criesVital', 'Vital bulgularda artış', 'CriesVital'),
  pick('criesYuz', 'Yüz ifadesi', 'CriesYuz'),
];
/**
 * Indexed by the code chosen for sleep, so the order matters: codes 1 and 2 give one point, 3 and
 * 4 give two.
 */
const SLEEP_POINTS = [0, 1, 1, 2, 2];

export const cries = scored({
  name: 'Cries Neonatal Ağrı Skalası',
  hint: '≥ 38 Hafta ve üzerindeki bebeklerde kullanılır',
  date: 'criesTarih',
  items: [...criesItems, pick('criesUyku', 'Uyku / uyanıklık davranışı', 'CriesUyku')],
  total: 'criesToplam',
  // Crying, oxygen and vital signs at 1 and the face at 0 make 3; sleep code 3 adds 2, so the
  // total is 5. A code outside the table adds nothing.
  points: (inputs) => sumOf(inputs, criesItems) + (SLEEP_POINTS[pointsOf(inputs, 'criesUyku')] ?? 0),
  notes: ['Gestasyonel yaşı 38>= hafta olan bebekler ile 2 ay aralığındaki tüm bebek hastalarda kullanılır.'],
});

export const nips = scored({
  name: 'NIPS Ağrı Skalası',
  date: 'nippsTarih',
  before: [...described('Nips'), place('agriYeriNips')],
  items: [
    pick('nippsYuzIfadesi', 'Yüz İfadesi', 'NippsSkalaYuzIfadesi'),
    pick('nippsAglama', 'Ağlama', 'NippsSkalaAglama'),
    pick('nippsSolunumSekli', 'Solunum Şekli', 'NippsSkalaSolunumSekli'),
    pick('nippsKollar', 'Kollar', 'NippsSkalaKollar'),
    pick('nippsBacaklar', 'Bacaklar', 'NippsSkalaBacaklar'),
    pick('nippsUyaniklikHali', 'Uyanıklık Hâli', 'NippsSkalaUyaniklikHali'),
  ],
  total: 'nippsToplam',
  notes: ['- 0-12 ay içindeki yenidoğanlarda kullanılabilir.'],
});

/**
 * Only these five are split by sign. The gestational age is a separate entry because its points go
 * to the pain score alone.
 */
const npassItems = [
  pick('npassAglama', 'Ağlama/İrritabilite Huzursuzluk:', 'NPassSkalaAglama'),
  pick('npassDavranis', 'Davranış Durumu:', 'NPassSkalaDavranis'),
  pick('npassYuzIfadesi', 'Yüz İfadesi', 'NPassSkalaYuzIfade'),
  pick('npassTonus', 'El-Ayaklar Beden Gerginliği (Tonus):', 'NPassSkalaTonus'),
  pick('npassYasamBulgu', 'Yaşam Bulguları (Nabız/Solunum/Spo2):', 'NPassSkalaYasamBulgu'),
];

/** Points below zero tell how deep the sedation is, all others how strong the pain; both stay numbers. */
export const npass = assessment({
  entries: [
    heading('N-Pass Ağrı Skalası'),
    dated('npassTarih'),
    ...described('Npass'),
    afterwards('girisimSonrasiYuz'),
    place('agriYeriNpass'),
    ...npassItems,
    pick('npassGestasyonelYas', 'Gestasyonel Yaş:', 'NPassGestasyonelYas'),
    total('npassSedasyonSkoru', 'Sedasyon Skoru'),
    total('npassAgriSkoru', 'Ağrı Skoru'),
    total('npassToplam'),
    note(
      [
        '- 23. Gestasyonel haftadan itibaren yaşamın ilk 100 günü içinde kullanılır.',
        '- Prematüre bebekte ağrı değerlendirilirken gestasyonel/düzeltilmiş yaşa göre aşağıdaki puanlar eklenir. ',
        '28 hf:+3 puan, 28-31 hf: +2 puan, 32-35 hf: +1 puan',
        '*Ağrılı girişimlerden önce ve sonra değerlendirme yapılır.',
        '*Ağrı değerlendirme 3. ve 4. düzey hasta grubunde 3 saatte bir,2.düzey hastalarda ise 8 saatte bir değerlendirilir.',
        "*Ağrı değerlendirmesinin amacı skoru 3'ün altında tutmaktadır.",
        '*Cerrahi operasyon sonrası ilk 24-48 saat arası ağrı 2 saatde bir değerlendirilir.',
        '*Ağrı puanı 4-7 puan arasında ise nonfarmokolojik yöntemler uygulanır.',
        '*Ağrı puanı 7 puan üzerinde ise sedatif ve aneljezik tedavi başlatılır veya arttırılır.',
      ].join('\n'),
    ),
  ],
  // Splits the points by sign before adding them up, so that sedation does not lower the pain
  // score; they meet only in the total.
  derive(inputs) {
    const points = npassItems.map(({ key }) => pointsOf(inputs, key));
    const sum = (wanted: (point: number) => boolean) =>
      points.filter(wanted).reduce((total, point) => total + point, 0);
    const npassSedasyonSkoru = sum((point) => point < 0);
    // For points -2, -1, 1, 2 and 0 with an age code of 3, sedation is -3, pain is 3 + 3 = 6 and
    // the total is 3. It is this total, with sedation already taken off, that decides whether the
    // form leads on.
    const npassAgriSkoru = sum((point) => point >= 0) + pointsOf(inputs, 'npassGestasyonelYas');
    return { npassSedasyonSkoru, npassAgriSkoru, npassToplam: npassAgriSkoru + npassSedasyonSkoru };
  },
  score: 'npassToplam',
});
