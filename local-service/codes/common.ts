import { bloodGroups, type CodeLists } from '../hospital';
import { fromZero } from './fromZero';

/** Lists that many forms share, and those of arrivals, observation, handover and surveys. */
export const common: CodeLists = {
  EvetHayir: { 1: 'Evet', 0: 'Hayır' },
  VarYok: { 1: 'Var', 0: 'Yok' },
  Cinsiyet: ['Erkek', 'Kadın'],
  KanGrubu: fromZero(...bloodGroups),
  AcikKapali: { 1: 'Açık', 0: 'Kapalı' },
  SagSol: ['Sağ', 'Sol', 'Her iki taraf'],
  TaniTipi: ['Ön Tanı', 'Kesin Tanı', 'Ek Tanı'],
  RefakatYakinlik: fromZero('Anne', 'Baba', 'Eş', 'Çocuk', 'Kardeş', 'Akraba', 'Yalnız', 'Diğer'),
  OgrenimDurumu: [
    'Okur yazar değil',
    'Okur yazar',
    'İlkokul',
    'Ortaokul',
    'Lise',
    'Üniversite',
    'Lisansüstü',
  ],
  YasamKosulu: ['Ailesiyle', 'Yalnız', 'Huzurevinde', 'Yurtta', 'Diğer'],
  SaatDakika: ['Saat', 'Dakika'],

  VakaTuru: ['Normal', 'İş Kazası', 'Trafik Kazası', 'Adli Vaka', 'Meslek Hastalığı', 'Doğal Afet'],
  TriajKodu: ['Yeşil', 'Sarı', 'Kırmızı'],
  MuayeneTipi: {
    1: 'Muayene',
    2: 'Kontrol',
    3: 'Rapor',
    4: 'Diyaliz',
    5: 'Yatış',
    6: 'Konsültasyon',
    7: 'Acil Muayene',
    8: 'Tetkik',
  },
  MusahadeDurumu: ['Müşahedede', 'Müşahededen çıkan', 'Müşahedeye alınmayan', 'Uzun süre kalan'],
  MusahadeSebebi: ['Takip', 'Tetkik sonucu bekleniyor', 'Tedavi', 'Yatak bekleniyor', 'Diğer'],
  AcilGelisSekli: fromZero(
    'Kendi imkanıyla',
    '112 Ambulansı',
    'Özel ambulans',
    'Polis eşliğinde',
    'Başka hastaneden sevk',
  ),
  MuayeneGecBaslamaNedeni: ['Hasta geç geldi', 'Acil vaka', 'Ameliyat', 'Sistem arızası', 'Diğer'],
  YatisNedeni: ['Ameliyat', 'Tıbbi tedavi', 'Doğum', 'Tetkik', 'Yoğun bakım ihtiyacı', 'Diğer'],
  YatisinAciliyeti: ['Acil', 'Elektif'],
  VTERiskDurumu: fromZero('Düşük risk', 'Orta risk', 'Yüksek risk'),
  HastaGelisKabulSekli: fromZero('Ayaktan', 'Yatan', 'Günübirlik', 'Acil'),
  KlinikTanimlayiciFigur: fromZero(
    'Solunum izolasyonu',
    'Damlacık izolasyonu',
    'Temas izolasyonu',
    'Düşme riski',
  ),
  DanismaZiyaretciTipi: fromZero('Hasta yakını', 'Refakatçi', 'Firma temsilcisi', 'Resmi görevli', 'Diğer'),

  HemsireNobetDevirVardiya: fromZero('08:00 - 16:00', '16:00 - 24:00', '24:00 - 08:00'),
  HemsireNobetDevirHastaTeslim: { 0: 'Teslim Alındı', 1: 'Teslim Edildi' },
  ManuelAnketYasGrubu: ['20 yaş altı', '20-29', '30-39', '40-49', '50-59', '60 yaş ve üstü'],
  ManuelAnketYatisSuresi: fromZero('1 gün', '2-3 gün', '4-7 gün', '8 gün ve üstü'),

  // In an education entry, 0 says that nothing was chosen.
  EgitimiAlan: ['Hasta', 'Hasta yakını', 'Hasta ve yakını'],
  EgitimiVeren: ['Hemşire', 'Hekim', 'Diyetisyen', 'Fizyoterapist', 'Eczacı'],
  OgrenmeYontemi: ['Anlatım', 'Uygulama', 'Broşür', 'Video'],
  GeriBildirim: ['Anladı', 'Kısmen anladı', 'Tekrar gerekli', 'Uygulayarak gösterdi'],
  HastaYakiniEgitimiEgitimZamani: ['08:00-09:30', '09:30-11:00', '11:00-12:30', '13:30-15:00', '15:00-16:30'],
};
