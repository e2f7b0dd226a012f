/*
 * Holds the Turkish wording of the nutrition screenings for adults and children, together with the
 * record fields that their answers go into. It is data only: the child's points are added up by
 * `puanHesapla`, which finds each answer under the same ids as the child questions here. The score
 * bands in the child's advice text match the limits of that function: 0 is low, 1 to 3 medium, 4
 * and 5 high. A change to either has to be made in both.
 */
import type { StrongKidsAnswers } from './nutrition';

/** First screening of an adult. Each `id` is also the record's field for the answer, here and in the grades below. */
export const nutritionQuestions = [
  { id: 'bedenKitle', question: 'Beden kitle endeksi 20,5 altında mı?' },
  { id: 'kiloKaybi', question: 'Hastanın son 3 ay içinde kilo kaybı oldu mu?' },
  { id: 'besinDurumu', question: 'Son hafta içinde hastanın besin alımında azalma oldu mu?' },
  { id: 'hastalik', question: ' İleri Derecede Hasta mı?(Örneğin yoğun bakımda mı?)' },
  { id: 'normalBesinGereksinim', question: ' Normal Besin Gereksimi:' },
] as const;

/** Nutritional state of an adult. */
export const nutrisyonelRiskTaramasi2List = [
  { id: 'kiloKaybiNormalBeslenmeDurumu', adi: 'Normal Beslenme Durumu' },
  {
    id: 'kiloKaybi3ay',
    adi: "3 ay içinde kilo kaybı %5 üzerinde veya besin alımı bir önceki haftadaki Normal gerekliliğin %50-75'i kadar",
  },
  {
    id: 'kiloKaybi2ay',
    adi: "2 ay içinde kilo kaybı %5 üzerinde veya Beden Kitle İndeksi 18,5-20,5 + genel durumda Bozulma veya Besin alımı bir önceki haftadaki normal gerekliliğin  %25-50'si kadar.",
  },
  {
    id: 'kiloKaybi1ay',
    adi: "1 ay içinde kilo kaybı %5 üzerinde (3 ay içinde %15 üstünde) veya BKI 18,5'in Altında + genel durumda bozulma veya besin alımı bir önceki Haftadaki normal gerekliliğin %0-25'i kadar.",
  },
] as const;

/** Severity of an adult's disease. */
export const nutrisyonelRiskTaramasi3List = [
  { id: 'normalBeslenmeGereksinimleri', adi: 'Normal Beslenme Gereksinimleri' },
  {
    id: 'kalcaKirigi',
    adi: 'Kalça kırığı * Özellikle akut komplikasyon görülen kronik hastalar: Siroz*, KOAH*. Kronik hemodiyaliz, diyabet, onkoloji',
  },
  {
    id: 'onemliAmeliyat',
    adi: 'Önemli abdominal ameliyatı* İnme *Şiddetli pnömoni, hemotolojik malignite',
  },
  { id: 'kafaTravmasi', adi: 'Kafa Travması *Kemik İliği nakli* Yoğun bakım hastaları' },
] as const;

interface ChildQuestion {
  /**
   * Tied to the keys that are scored, so a misspelt id doesn't compile. A question left out does
   * compile: without `hastalikBeslenme` a child could reach 3 points at most and never count as
   * high risk.
   */
  id: keyof StrongKidsAnswers;
  question: string;
  /**
   * The full yes-or-no question behind the short heading. Since a 1 adds to the risk, it has to
   * mean yes to this text: under `durumStabil` that is weight loss or halted gain, not a stable
   * condition.
   */
  description: string;
}

/**
 * Order matters for display only, as the score goes by id. A yes counts when stored as 1 or "1".
 * Yes to the first and the last gives 1 + 2 = 3, still medium; one more yes makes 4, which is
 * high.
 */
export const nutritionChildQuestions: readonly ChildQuestion[] = [
  {
    id: 'suanDurum',
    question: 'Şu Anki Durumu Nedir?',
    description:
      'Subjektif klinik değerlendirme ile değerlendirildiğinde hastada kötü beslenme bulgusu var mı?(azalmış cilt altı yağı ve/veya kas kütlesi ve/veya anlamsız - boş bakış)',
  },
  {
    id: 'durumStabil',
    question: 'Durum Stabil mi?',
    description: 'Son hafta- aylarda ağırlık kaybı veya ağırlık kazanımında durma (<1 yaş bebekler) var mı?',
  },
  {
    id: 'durumKotu',
    question: 'Durum daha da kötüleşecek mi?',
    description:
      'Aşağıdaki öğelerden biri mevcut mu? Aşırı ishal(>5) ve/veya kusma (>3 son birkaç gün boyunca azalmış gıda alımı,daha önce yapılmış  beslenme müdahalesi,ağrı nedeniyle yetersiz besin alımı)',
  },
  {
    id: 'hastalikBeslenme',
    question: 'Hastalık Beslenme Durumunun Kötüleşmesini Hızlandıracak mı?)',
    description:
      'Malnütrisyon oluşturma riski olan altta yatan hastalık(listeye bakınız) yada beklenen majör cerrahi girişim var mı?',
  },
];

/**
 * Line breaks and blank lines are part of these strings, so indenting the continued lines would
 * change the text. `child` lists the illnesses that the description of `hastalikBeslenme` refers
 * to. `adult` states its rules in words only, and nothing here computes them: 2 points at the age
 * of 70 become 3, which falls under the advice for 3 and above.
 */
export const nutritionTexts = {
  child: `- Bronkopulmoner displazi (2 yaşa kadar)
- Beklenen majör cerrahi girişim
- Dismatürite / prematürite (düzeltilmiş yaş 6 ay)
- Kronik kalp hastalığı
- Kronik karaciğer hastalığı
- Henüz tanımlanmamış hastalık (hekim tarafından belirlenecek)

- Anoreksiya nervoza
- Kısa bağırsak sendromu
- Kronik böbrek hastalığı
- Metabolik hastalıklar
- Mental yetersizlik / gerilik
- Çölyak hastalığı

- Kanser
- Pankreatit
- Yanık
- Travma
- Kas hastalığı
- Kistik fibrozis`,
  adult: `- Önce ilk tarama bölümü puanlanır.

- Daha sonra hastalık şiddeti bölümü puanlanır.

- Ardından hastalık şiddeti ve artmış gereksinim alanı, son olarak 3 ve üzeri puan alan hastaların tedavisi planlanır; risk durumu gerektiriyorsa hekim konsültasyonu istenir.

- Skor < 3: Hasta haftada bir NRS 2002 ile taranır. Büyük bir ameliyat planlanıyorsa koruyucu beslenme planı yapılır.

- Skor ≥ 3: Hastada nütrisyon riski vardır. Nütrisyon ekibine veya diyetisyene danışılabilir.

- Hasta 70 yaşında veya daha büyükse toplam skora 1 puan eklenir.`,
};

/** What to do by the score of a child's screening. */
export const strongKidsNutritionRiskText = `4-5 puan
• Tam tanı, kişiye özel beslenme önerisi ve izlem için hekime ve diyetisyene danışın.
• Haftada iki kez ağırlığı kontrol edin ve beslenmeyi değerlendirin.
• Beslenme riskini haftada bir değerlendirin.

1-3 puan
• Beslenme girişimini düşünün.
• Haftada iki kez ağırlığı kontrol edin.
• Beslenme riskini haftada bir değerlendirin.

0 puan
• Beslenme girişimi gerekmez.
• Ağırlığı hastane politikasına uygun olarak düzenli kontrol edin.
• Beslenme riskini haftada bir değerlendirin.`;
