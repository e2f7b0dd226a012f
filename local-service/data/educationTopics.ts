/** What patients and their relatives are taught: group -> its topics, in the ward's order. */
export const educationTopics: Record<string, string[]> = {
  'Birim Oryantasyonu': [
    'Oda, yatak ve çağrı zilinin tanıtımı',
    'Ziyaret saatleri ve refakatçi kuralları',
    'Hasta hakları ve sorumlulukları',
    'Kimlik bilekliğinin önemi',
  ],
  'Enfeksiyondan Korunma': [
    'El hijyeni',
    'Kateter ve yara bakımında dikkat edilecekler',
    'İzolasyon önlemleri',
  ],
  'Düşmeden Korunma': [
    'Yatak kenarlıklarının kullanımı',
    'İlk mobilizasyonda yardım isteme',
    'Uygun terlik ve giysi seçimi',
  ],
  'İlaç Kullanımı': [
    'İlaçların adı, dozu ve saatleri',
    'Yan etkiler ve hekime başvurulacak durumlar',
    'İnsülin uygulama tekniği ve enjeksiyon bölgelerinin sırayla değiştirilmesi',
    'Kan sulandırıcı ilaç kullanırken dikkat edilecekler',
  ],
  Beslenme: ['Hastalığa uygun diyet', 'Sıvı alımı ve tuz kısıtlaması', 'Anne sütü ve emzirme'],
  Taburculuk: ['Evde bakım ve egzersiz', 'Kontrol randevusu', 'Acil durumda başvurulacak yerler'],
};
