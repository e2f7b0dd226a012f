/*
 * Declares the fields of the airway record as data: what is assessed beforehand, how the airway
 * was secured, and what follows. Each part is a list of pages, each page a list of entries, and
 * every page is passed through `prompting`. An entry names the record's field, its title and, for
 * a choice, the code list to choose from. Explanations are tied to a choice and are visible only
 * while it holds a certain code. fieldsOf flattens one or more parts into plain descriptors for
 * code that needs the fields without their pages.
 */
import { MallampatiClasses } from '@/components/clinical/safetyChecklists/MallampatiClasses';
import {
  check,
  type Entry,
  type FormItemDescriptor,
  guide,
  label,
  number,
  pick,
  picks,
  prompting,
  search,
  text,
} from '@/components/engines/form/fields';
import { holds, isSet } from '@/components/engines/form/inputs';
import { emergencyAirway, extubationChecklist, LaryngoscopyGrades } from './guides';

// One record holds all three parts; each part has a form of its own.

type Pages = readonly (readonly Entry[])[];

/**
 * Path of the yes/no code list, shared by many fields in all three parts. Explanations that hang
 * on such a field, as `preoksijenasyonAciklama` does on `preoksijenasyon`, ask for code 1, so they
 * depend on the codes of this list as well as on its path.
 */
const YES_NO = 'enumByTypeCoreTag/EvetHayir';
/**
 * The same kind of shared path, for findings that are present or absent. The explanation of an
 * airway injury appears while `havaYoluYaralanmasi` holds code 1 of this list.
 */
const PRESENT = 'enumByTypeCoreTag/VarYok';

/** There is no such field while its code list is missing. */
const WHEN_LOADED = { hiddenWhenEmpty: true };

/**
 * Choices written out here and handed to `pick` directly, where the other choices name a code list
 * to be loaded. They are therefore there from the start, and their field needs no WHEN_LOADED.
 */
const kinds = [
  { id: 1, adi: 'Acil' },
  { id: 2, adi: 'Elektif' },
  { id: 3, adi: 'Plansız Elektif' },
];

/**
 * Field -> title for the checks of equipment and drugs. The last page of the assessment turns each
 * pair into a yes/no choice, in the order written here, so a further check needs only a line in
 * this table. All twelve use WHEN_LOADED and therefore stay away together while the yes/no list is
 * missing. The keys are the names of the record's fields; changing one changes where its answer is
 * kept.
 */
const ready = {
  oksijenKaynagiDolu: 'Oksijen Kaynağı Dolu Ve Çalışıyor',
  anesteziMakinesiAcik: 'Anestezi Makinesi Açık/Fişe Takılı',
  kacakTesti: 'Kaçak Testi Yapıldı',
  uygunDevreBoyutu: 'Uygun Devre Boyutu Seçildi',
  vaporizatorDolu: 'Vaporizatör Dolu Ve Yerinde',
  sodalimeRenkDegisikligi: "Sodalime'da Renk Değişikliği Yok",
  atikSistem: 'Atık Sistemi Çalışıyor',
  aspiratorBosEtkin: 'Aspiratör Boş Ve Etkin Çalışıyor',
  monitorAcik: 'Monitör Açık, Alarm Ayarları Yapılı',
  intravenozYolCalisma: 'İntravenöz Yol Çalışıyor',
  ilacMayiHazir: 'İlaçlar Vve Mayiler Hazır',
  resusitasyonIlacHazir: 'Resüsitasyon İlaçları Hazır',
};

/** What is known and prepared before the anaesthesia. */
export const assessment: Pages = [
  [
    pick('operasyonGirisim', 'Operasyon/Girişim', kinds),
    pick('aclikSuresi', 'Açlık Süresi', 'enumByType/AclikSuresi', WHEN_LOADED),
    picks('havaYoluEkipmaniList', 'Hava Yolu Ekipmanı', 'enumByType/HavaYoluEkipmani', WHEN_LOADED),
    pick('preoperatifMuayene', 'Preoperatif Muayene', YES_NO, WHEN_LOADED),
    number('boy', 'Boy'),
    number('kilo', 'Kilo'),
    number('vki', 'Vki'),
    number('va', 'Va'),
    text('ekHastaliklar', 'Ek Hastalıklar'),
  ],
  [
    pick('asa', 'ASA', 'enumByType/Asa', WHEN_LOADED),
    pick('aspirasyonRiski', 'Aspirasyon Riski', PRESENT, WHEN_LOADED),
    pick('uykuApnesi', 'Uyku Apnesi', PRESENT, WHEN_LOADED),
    pick('bilinenAlerji', 'Bilinen Alerji', PRESENT, WHEN_LOADED),
    pick('ilacOykusu', 'İlaç Kullanım Öyküsü', PRESENT, WHEN_LOADED),
    label('Hava Yolu Muayenesi'),
    guide('MALLOPATİ SINIFLAMASI', MallampatiClasses, { picture: 'mallopati' }),
    pick('agizAcikliği', 'Ağız Açıklığı', 'enumByType/AgizAcikligi'),
    pick('mallampatiSkoru', 'Mallampati Skoru', 'enumByType/AnesteziOncesiDegMallampati'),
    pick('sternomentalMesafe', 'Sternomental Mesafe', 'enumByType/SternomentalMesafe'),
    pick('boyunHareketleri', 'Boyun Hareketleri', 'enumByType/BoyunHareketleri'),
    pick('retroMikrognati', 'Retro/Mikrognati', PRESENT),
    pick('disProtezi', 'Diş Protezi (Mobil)', PRESENT),
    pick('tiromentalMesafe', 'Tiromental Mesafe', 'enumByType/TiromentalMesafe'),
    pick('dudakIsirmaTesti', 'Üst Dudak Isırma Testi', 'enumByType/UstDudakIsirmaTesti'),
    pick('sakalBiyik', 'Sakal/Bıyık', PRESENT),
  ],
  [
    pick('beklenenHavaYolu', 'Beklenen Zor Hava Yolu', YES_NO),
    text('aciklamaOneri', 'Açıklama/Öneri'),
    text('notlar', 'Notlar'),
    label('Ekipman & İlaçlar'),
    ...Object.entries(ready).map(([key, title]) => pick(key, title, YES_NO, WHEN_LOADED)),
  ],
].map(prompting);

/** An explanation that is asked for while the list holds the code. */
const explained = (key: string, title: string, list: string, code: number, keyboardType?: 'numeric') =>
  text(key, title, { visible: holds(list, code), keyboardType });

/**
 * Each name serves twice: as the field of a multiple choice and as the list that its explanations
 * watch. Sharing the constant keeps the two from drifting apart. Names and values are matched by
 * position, so both sides must be changed in the same order. Codes count only within their own
 * list: 6 shows the failure text for SUPRAGLOTTIC but the tube number for INTUBATION.
 */
const [LARYNGOSCOPY, SUPRAGLOTTIC, INTUBATION] = [
  'laringoskopiList',
  'supraglottikHavaYoluAraciList',
  'trakealEntubasyonList',
] as const;

/** How the airway was secured. */
export const procedure: Pages = [
  [
    label('Hava Yolu Yönetimi/İşlem'),
    check('ga', 'GA'),
    check('uyanik', 'Uyanık'),
    check('diger', 'Diğer'),
    check('nazalKanul', 'Nazal Kanül'),
    check('havaYoluYonetimiYuzMaskesi', 'Yüz Maskesi'),
    check('hfno', 'HFNO'),
    pick('preoksijenasyon', 'Preoksijenasyon', YES_NO),
    explained('preoksijenasyonAciklama', 'Açıklama', 'preoksijenasyon', 1),
    label('Yüz Maskesi & Airway'),
    pick('yuzMaskesi', 'Yüz Maskesi', 'enumByType/GuvenliAnesteziYuzMaskesi', WHEN_LOADED),
    pick('airway', 'Airway', YES_NO, WHEN_LOADED),
    explained('airwayNo', 'Airway No', 'airway', 1),
    guide('LARİNGOSKOPİ', LaryngoscopyGrades, { picture: 'laringoskopi' }),
    picks(LARYNGOSCOPY, 'Laringoskopi', 'enumByType/Laringoskopi', WHEN_LOADED),
    explained('laringoskopiBasarisizAciklama', 'Başarısız Açıklama', LARYNGOSCOPY, 10),
    explained('laringoskopiKanalliNo', 'Kanallı No', LARYNGOSCOPY, 8, 'numeric'),
    explained('laringoskopiMcCoyNo', 'McCoy No Açıklama', LARYNGOSCOPY, 4, 'numeric'),
    explained('laringoskopiZorAciklama', 'Zor Açıklama', LARYNGOSCOPY, 12),
    pick('laringoskopiGirisimSayisi', 'Laringoskopi Girisim Sayisi', 'enumByType/GirisimSayisi', WHEN_LOADED),
    pick('laringoskopiCormackLehane', 'Laringoskopi CormackLehane', 'enumByType/CormackLehane', WHEN_LOADED),
  ],
  [
    label('Supraglottik Hava Yolu Araci (SGA)'),
    picks(SUPRAGLOTTIC, 'Supraglottik Hava Yolu Aracı', 'enumByType/SupraglottikHavaYoluAraci', WHEN_LOADED),
    explained('supraglottikHavaYoluAraciBasarisizAciklama', 'Başarısız açıklama', SUPRAGLOTTIC, 6),
    explained('supraglottikHavaYoluAraciDigerAciklama', 'Diğer açıklama', SUPRAGLOTTIC, 3),
    explained('supraglottikHavaYoluAraciNoAciklama', 'Aracı No açıklama', SUPRAGLOTTIC, 4),
    explained('supraglottikHavaYoluAraciZorAciklama', 'Zor açıklama', SUPRAGLOTTIC, 8),
    pick(
      'supraglottikHavaYoluAraciGirisimSayisi',
      'Supraglottik Hava Yol Aracı Girişim',
      'enumByType/GirisimSayisi',
    ),
    picks(INTUBATION, 'Trakeal Entübasyon', 'enumByType/TrakealEntubasyon', WHEN_LOADED),
    pick(
      'trakealEntubasyonGirisimSayisi',
      'Trakeal Entübasyon Girişim ',
      'enumByType/GirisimSayisi',
      WHEN_LOADED,
    ),
    explained('trakealEntubasyonBasarisizAciklama', 'Başarısız açıklama', INTUBATION, 14),
    explained('trakealEntubasyonBujiAciklama', 'Buji açıklama', INTUBATION, 7),
    explained('trakealEntubasyonNoAciklama', 'Entübasyon No açıklama', INTUBATION, 6),
    explained('trakealEntubasyonStileAciklama', 'Stile açıklama', INTUBATION, 8),
    explained('trakealEntubasyonTrakeotomiAciklama', 'Trakeotomi açıklama', INTUBATION, 12),
    explained('trakealEntubasyonDigerAciklama', 'Diğer açıklama', INTUBATION, 10),
    explained('trakealEntubasyonZorAciklama', 'Zor açıklama', INTUBATION, 16),
    label('Notlar'),
    text('havaYoluYonetimiIslemNotlari', 'Hava Yolu Yönetimi İşlem Notu'),
  ],
].map(prompting);

/** The input that keeps the name of the anaesthetist; it isn't sent. */
export const ANAESTHETIST = 'anestezistExclude';

/**
 * Names both the multiple choice of complications and the list its explanation watches: the text
 * field shows while code 6 is among those chosen. It is exported so that other code can refer to
 * the field without repeating its name.
 */
export const COMPLICATIONS = 'ekstubasyonSonrasiKomplikasyonList';

/** What follows the procedure, up to the extubation or the transfer with the tube. */
export const afterCare: Pages = [
  [
    label('Entübasyon Kontrolü & Hava Yolu Yaralanması'),
    pick('entubasyonKontrolu', 'Entübasyon Kontrolü:', 'enumByType/EntubasyonKontrolu'),
    pick('havaYoluYaralanmasi', 'Hava Yolu Yaralanması', PRESENT),
    explained('havaYoluYaralanmasiAciklama', 'Açıklama', 'havaYoluYaralanmasi', 1),
    check('uygunTupTespiti', 'Uygun Tüp Tespiti'),
    text('uygunTupTespitiAciklama', 'Açıklama', { visible: isSet('uygunTupTespiti') }),
    label('Zor Hava Yolu Bildirimi & Ekstübasyon'),
    pick('havaYoluBildirimi', 'Zor Hava Yolu Bildirimi:', 'enumByType/ZorHavaYoluBildirimi'),
    check('ekstubasyonKontrolListesi', 'Ekstübasyon Kontrol Listesi:'),
    picks(
      COMPLICATIONS,
      'Ekstübasyon Sonrası Komplikasyon',
      'enumByType/EkstubasyonSonrasiKomplikasyon',
      WHEN_LOADED,
    ),
    explained('ekstubasyonSonrasiKomplikasyonDigerAciklama', 'Açıklama', COMPLICATIONS, 6),
  ],
  [
    label('Entübe Transfer & Notlar'),
    pick('entubeTransfer', 'Entübe Transfer', YES_NO),
    explained('entubeTransferAciklama', 'Açıklama', 'entubeTransfer', 1),
    text('havaYoluYonetimiSonrasiNotlar', 'Hava Yolu Yönetimi Sonrası Notlar'),
    search('personel', 'Anestezi Uzmanı', 'ameliyat_yardimci', ANAESTHETIST, {
      header: 'Arama',
      placeholder: 'Personel',
      height: 600,
    }),
    guide('ACİL İNVAZİV HAVA YOLU', emergencyAirway, { picture: 'acilInvazivHavaYolu' }),
    guide('EKSTÜBASYON KONTROL LİSTESİ', extubationChecklist, { picture: 'ekstubasyonKontrolListesi' }),
  ],
].map(prompting);

/**
 * Takes any number of parts and keeps their order. flat(2) removes the levels of parts and pages
 * and leaves the entries; the last flat opens an entry that is itself a list of descriptors and
 * leaves a single one as it is. For `assessment` alone, the nine entries of the first page come
 * first, then those of the second and third. Called without a part, it gives an empty list. Page
 * borders are lost, so it can't serve to lay out the pages.
 */
export const fieldsOf = (...parts: Pages[]): FormItemDescriptor[] => parts.flat(2).flat();
