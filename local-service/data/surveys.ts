/** The quality module's paper surveys: subject, whether it is open, and its questions. */

const SATISFACTION = ['Çok memnunum', 'Memnunum', 'Kararsızım', 'Memnun değilim', 'Hiç memnun değilim'];
/**
 * Questions share this array and SATISFACTION by reference, so changing the options of one
 * question in place would change them for the others too.
 */
const YES_NO = ['Evet', 'Kısmen', 'Hayır'];

export interface SurveySeed {
  konu: string;
  /**
   * The four surveys with 1 have questions; the two with 0 have an empty list, so readers must
   * cope with a survey without questions.
   */
  durum: 0 | 1;
  /** Question, its options (none: the participant's own words), whether it must be answered. */
  questions: [soru: string, secenekler: string[], zorunlu?: 1][];
}

/**
 * The annotation keeps this a tuple; without it the literal would be inferred as a plain array and
 * would not fit into questions. It has no third member, so it may be left unanswered.
 */
const OPINION: SurveySeed['questions'][number] = ['Görüş ve önerileriniz', []];

/**
 * A missing third member means optional: of the eight questions for inpatients four must be
 * answered, and of the two for dialysis patients none.
 */
export const surveySeeds: SurveySeed[] = [
  {
    konu: 'Yatan Hasta Memnuniyet Anketi',
    durum: 1,
    questions: [
      ['Hastaneye yatış işlemlerinin hızından memnun musunuz?', SATISFACTION, 1],
      ['Hekiminiz hastalığınız ve tedaviniz hakkında anlayabileceğiniz şekilde bilgi verdi mi?', YES_NO, 1],
      ['Hemşirelerin size karşı tutum ve davranışlarından memnun musunuz?', SATISFACTION, 1],
      ['Odanızın temizliğinden memnun musunuz?', SATISFACTION],
      ['Yemeklerin sıcaklığı, lezzeti ve sunumundan memnun musunuz?', SATISFACTION],
      ['Mahremiyetinize özen gösterildi mi?', YES_NO],
      ['Hastanemizi yakınlarınıza tavsiye eder misiniz?', YES_NO, 1],
      OPINION,
    ],
  },
  {
    konu: 'Ayaktan Hasta Memnuniyet Anketi',
    durum: 1,
    questions: [
      ['Muayene için beklediğiniz süreden memnun musunuz?', SATISFACTION, 1],
      ['Hekiminizin size ayırdığı süre yeterli miydi?', YES_NO, 1],
      ['Yönlendirme levhaları yeterli miydi?', YES_NO],
      OPINION,
    ],
  },
  {
    konu: 'Acil Servis Memnuniyet Anketi',
    durum: 1,
    questions: [
      ['Acil serviste ilk değerlendirmeniz zamanında yapıldı mı?', YES_NO, 1],
      ['Acil servis çalışanlarının ilgisinden memnun musunuz?', SATISFACTION, 1],
      OPINION,
    ],
  },
  {
    konu: 'Diyaliz Hastası Memnuniyet Anketi',
    durum: 1,
    questions: [
      ['Seans saatlerinizin düzenlenmesinden memnun musunuz?', SATISFACTION],
      ['Servis aracının zamanında gelmesinden memnun musunuz?', SATISFACTION],
    ],
  },
  { konu: 'Çalışan Güvenliği ve Memnuniyeti Anketi', durum: 0, questions: [] },
  { konu: 'Refakatçi Memnuniyet Anketi (önceki dönem)', durum: 0, questions: [] },
];
