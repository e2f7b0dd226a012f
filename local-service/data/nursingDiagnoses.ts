/** Nursing diagnoses by what they have in common: their causes, what is aimed at, and what nurses do about it. */
interface DiagnosisGroup {
  /**
   * Each name occurs in just one group, so looking a diagnosis up by its name leads to a single
   * set of causes, aims and interventions. Keep it so when adding one, or the first group found
   * would hide the other. The same words may still turn up in another role: Yorgunluk is a
   * diagnosis in the group on falls and mobility, but a cause in the one on breathing.
   */
  diagnoses: string[];
  /**
   * Causes belong to the group as a whole and aren't paired with diagnoses by position. The pain
   * group happens to have five of each, yet its first cause, surgery, isn't meant for the first
   * diagnosis alone; the breastfeeding group has three causes for two diagnoses. An index into one
   * list therefore says nothing about the others.
   */
  causes: string[];
  /**
   * Worded as the state reached, in the present tense, so that an aim can later be judged as met
   * or not. Limits are part of the text and include the number named: a pain score of 3 still
   * meets "3 ve altında", and a saturation of 92 still meets "%92 ve üzerinde". Changing such a
   * limit means editing the sentence.
   */
  aims: string[];
  /**
   * Worded as actions, unlike the aims. A text may stand in more than one group: the daily
   * weighing appears both under fluid balance and under breastfeeding, so an intervention can't be
   * traced back to its group by its text. Those that begin with "Hekim istemine göre", such as
   * analgesics and oxygen, depend on a physician's order.
   */
  interventions: string[];
}

/**
 * Eight groups spare 42 diagnoses from carrying lists of their own, at the price that the lists
 * are pools to choose from and not plans that fit as a whole. Fluid excess and fluid deficit share
 * one group, though the aim "Ödem azalır" suits the excess; constipation and diarrhoea share
 * another. Moving a diagnosis changes all three of its lists at once. Breastfeeding has its own
 * small group because its aims speak of mother and baby, which would make no sense among the
 * general nutrition entries for adults.
 */
export const diagnosisGroups: DiagnosisGroup[] = [
  {
    diagnoses: ['Akut ağrı', 'Kronik ağrı', 'Doğum ağrısı', 'Konforda bozulma', 'Bulantı'],
    causes: [
      'Cerrahi girişim',
      'Doku travması',
      'İnflamasyon',
      'Hareketsizlik',
      'Uygulanan tedavinin yan etkisi',
    ],
    aims: [
      'Hasta ağrısının azaldığını ifade eder',
      'Ağrı skalası puanı 3 ve altında kalır',
      'Hasta gece kesintisiz en az 6 saat uyur',
      'Ağrı ile baş etme yöntemlerini uygular',
    ],
    interventions: [
      'Ağrının yeri, şiddeti ve süresini değerlendirme',
      'Hekim istemine göre analjezik uygulama ve etkisini 30 dakika sonra değerlendirme',
      'Rahat pozisyon verme',
      'Gevşeme ve solunum egzersizlerini öğretme',
      'Sıcak veya soğuk uygulama',
      'Ağrıyı artıran çevresel etkenleri azaltma',
    ],
  },
  {
    diagnoses: [
      'Enfeksiyon riski',
      'Cerrahi alan enfeksiyonu riski',
      'Doku bütünlüğünde bozulma',
      'Deri bütünlüğünde bozulma riski',
      'Basınç yaralanması riski',
      'Oral mukoz membranda bozulma',
    ],
    causes: [
      'İnvaziv girişimler',
      'Bağışıklık yanıtında yetersizlik',
      'Uzun süreli yatak istirahati',
      'Nem ve sürtünme',
      'Yetersiz beslenme',
    ],
    aims: [
      'Enfeksiyon belirti ve bulguları gelişmez',
      'Vücut ısısı normal sınırlarda kalır',
      'Deri bütünlüğü korunur',
      'Yara yerinde iyileşme gözlenir',
    ],
    interventions: [
      'El hijyenini her temas öncesi ve sonrası sağlama',
      'Vücut ısısını izleme',
      'Kateter giriş yerini kızarıklık, şişlik ve akıntı yönünden değerlendirme',
      'Aseptik teknikle pansuman yapma',
      'İki saatte bir pozisyon değiştirme',
      'Deriyi kuru ve temiz tutma',
      'Ağız bakımı verme',
    ],
  },
  {
    diagnoses: [
      'Gaz değişiminde bozulma',
      'Etkisiz solunum örüntüsü',
      'Etkisiz hava yolu temizliği',
      'Spontan solunumu sürdürmede yetersizlik',
      'Aspirasyon riski',
    ],
    causes: [
      'Sekresyon artışı',
      'Alveolar kapiller membran değişiklikleri',
      'Yorgunluk',
      'Bilinç düzeyinde azalma',
      'Ağrı nedeniyle yüzeyel solunum',
    ],
    aims: [
      'Oksijen satürasyonu %92 ve üzerinde kalır',
      'Solunum sayısı normal sınırlardadır',
      'Hasta sekresyonlarını etkin çıkarır',
      'Akciğer sesleri temizdir',
    ],
    interventions: [
      'Solunum sayısı, derinliği ve oksijen satürasyonunu izleme',
      'Yatak başını 30-45 derece yükseltme',
      'Hekim istemine göre oksijen verme',
      'Derin solunum ve öksürük egzersizi yaptırma',
      'Gerektiğinde aspirasyon uygulama',
      'Postüral drenaj uygulama',
    ],
  },
  {
    diagnoses: [
      'Sıvı volüm fazlalığı',
      'Sıvı volüm eksikliği',
      'Elektrolit dengesizliği riski',
      'Kardiyak debide azalma',
      'Kanama riski',
      'Kan glikoz düzeyinde dengesizlik riski',
    ],
    causes: [
      'Böbrek fonksiyonlarında yetersizlik',
      'Kalp kasılma gücünde azalma',
      'Kusma ve ishal',
      'Antikoagülan tedavi',
      'Yetersiz sıvı alımı',
    ],
    aims: [
      'Aldığı çıkardığı sıvı dengesi sağlanır',
      'Yaşam bulguları normal sınırlarda kalır',
      'Ödem azalır',
      'Kan glikoz düzeyi hedef aralıktadır',
    ],
    interventions: [
      'Aldığı çıkardığı sıvı takibi yapma',
      'Günlük kilo takibi yapma',
      'Yaşam bulgularını izleme',
      'Ödem yönünden değerlendirme',
      'Laboratuvar sonuçlarını izleme ve hekime bildirme',
      'Tuz ve sıvı kısıtlaması konusunda eğitim verme',
    ],
  },
  {
    diagnoses: [
      'Beslenmede dengesizlik: Gereksinimden az beslenme',
      'Yutmada bozulma',
      'Konstipasyon',
      'Diyare',
      'Üriner eliminasyonda bozulma',
    ],
    causes: ['İştahsızlık', 'Çiğneme ve yutma güçlüğü', 'Bilgi eksikliği', 'Fiziksel hareketin azalması'],
    aims: ['Günlük kalori gereksinimi karşılanır', 'Kilo kaybı durur', 'Normal boşaltım düzeni sağlanır'],
    interventions: [
      'Az ve sık öğünlerle beslenmeyi destekleme',
      'Diyetisyen ile iş birliği yapma',
      'Bağırsak seslerini dinleme',
      'Lifli gıda ve sıvı alımını artırma',
      'Boşaltım sıklığını ve özelliğini kaydetme',
    ],
  },
  {
    diagnoses: ['Etkisiz emzirme', 'Etkisiz bebek beslenme örüntüsü'],
    causes: ['Emme refleksinde zayıflık', 'Prematürelik', 'Annenin bilgi eksikliği'],
    aims: ['Bebek etkin emer ve kilo alır', 'Anne emzirmeye güvenle devam eder'],
    interventions: [
      'Emzirme tekniğini gösterme ve gözleme',
      'Günlük kilo takibi yapma',
      'Anne sütünü sağma ve saklama konusunda eğitim verme',
    ],
  },
  {
    diagnoses: [
      'Düşme riski',
      'Fiziksel mobilitede bozulma',
      'Aktivite intoleransı',
      'Öz bakım eksikliği sendromu',
      'Yorgunluk',
      'Travma riski',
    ],
    causes: ['Kas gücünde azalma', 'Baş dönmesi', 'Görme bozukluğu', 'Sedatif ilaç kullanımı', 'İleri yaş'],
    aims: [
      'Hasta yatışı süresince düşmez',
      'Yardımla ayağa kalkar ve yürür',
      'Öz bakım gereksinimleri karşılanır',
    ],
    interventions: [
      'Yatak kenarlıklarını kaldırma ve yatağı en düşük seviyeye getirme',
      'Çağrı zilini ulaşabileceği yere koyma',
      'Mobilizasyonda hastaya eşlik etme',
      'Aktif ve pasif eklem hareketleri yaptırma',
      'Aktiviteler arasında dinlenme süresi planlama',
      'Refakatçiyi düşme önlemleri konusunda bilgilendirme',
    ],
  },
  {
    diagnoses: [
      'Anksiyete',
      'Uyku örüntüsünde bozulma',
      'Bilgi eksikliği',
      'Etkisiz baş etme',
      'Sosyal izolasyon',
      'Akut konfüzyon',
      'Ebeveynlikte bozulma riski',
    ],
    causes: [
      'Sağlık durumunda değişiklik',
      'Hastane ortamı',
      'Belirsizlik',
      'Destek sistemlerinin yetersizliği',
    ],
    aims: [
      'Hasta endişesinin azaldığını ifade eder',
      'Hastalığı ve tedavisi hakkında bilgi sahibi olur',
      'Yeterli uyku ve dinlenme sağlanır',
    ],
    interventions: [
      'Duygularını ifade etmesi için zaman ayırma',
      'Girişimler öncesi açıklama yapma',
      'Gece uykusunu bölen uygulamaları birleştirme',
      'Yer, zaman ve kişi oryantasyonunu destekleme',
      'Aileyi bakıma katma',
    ],
  },
];
