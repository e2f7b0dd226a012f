/** The forms that the hospital has defined for itself, beside those that the application knows. */

export type Question = {
  baslik: string;
  /**
   * Type of the field, set by the builders below: 1 text, 2 choice, 3 day, 4 shared list, 5
   * moment, 6 number, 7 tick, 10 section, 11 note, 13 long text.
   */
  tur: number;
  /** Fields of a section. */
  sorular?: Question[];
  /**
   * Either 1 or absent; an optional field carries no 0.
   */
  zorunluAlan?: 1;
  /**
   * Says which value of the patient's record belongs here: 1 goes with the identity number, 2 with
   * the name, 8 with the sex. The title doesn't decide it: 5 stands under 'Yatış Tarihi' in one
   * form and under 'Seans Zamanı' in another.
   */
  varsayilanDegerTur?: number;
  /**
   * Options written out as one text of number and name, in the form '0|Port;1|PICC'; `choice`
   * builds it.
   */
  acilirKutuAlan?: string;
  /**
   * In a choice this is a key of `optionQueries` and finds the options; in a text field it is
   * `BED` or `DAYS` and finds a single value.
   */
  acilirKutuSql?: string;
  /**
   * The prefix `ENUMS` followed by the name of a code list, here EvetHayir or VarYok.
   */
  enumType?: string;
  /**
   * Points into `formLists`: the id is the place of the list there plus one.
   */
  dinamikListe?: { id: number };
  /**
   * Has the same name as the setting of a whole form, but applies to one question.
   */
  zuvikPlatform?: number;
  gizliAlan?: boolean;
  /** What saved records answer: one of these, or a number between two. */
  ornekler?: readonly string[] | readonly [number, number];
};

/**
 * A form has no id here, so its name and its place in `forms` are all that tell it apart.
 */
type Form = {
  adi: string;
  /**
   * The top level holds sections, and the questions proper sit in their `sorular`. A section may
   * hold another one, as in the palliative care form, so code that walks a form has to recurse.
   */
  sorular: Question[];
  /** Where it is offered; in the patient record unless told otherwise. */
  grup?: keyof typeof formGroups;
  /** 1: on desktops alone. */
  zuvikPlatform?: number;
};

/**
 * Ids of the groups in which forms are offered. `grup` must be one of these keys, so a misspelled
 * group fails to compile; a form without `grup` belongs to `patientRecord`.
 */
export const formGroups = { patientRecord: 100020002, dialysis: 100037003, nuclearMedicine: 100014004 };

/**
 * Extras for one question. The builders spread them last, so they override whatever a builder has
 * set.
 */
type More = Partial<Question>;
/**
 * The first call fixes the type and the second makes the question: kind(7)('Port', zorunlu) gives
 * baslik 'Port', tur 7 and zorunluAlan 1. The other builders go through here, so a field needed by
 * every question belongs in this object.
 */
const kind =
  (tur: number) =>
  (baslik: string, more: More = {}): Question => ({ baslik, tur, ...more });

const ENUMS = 'tr.com.kavrel.core.common.enums.';
/**
 * Passed as `more`. The spread copies its field into each question, so the questions don't share
 * this object.
 */
const zorunlu: More = { zorunluAlan: 1 };

/**
 * Takes its questions as separate arguments. With none, `sorular` is an empty array rather than
 * absent, as for 'Sonraki Görüşme Planı'.
 */
const section = (baslik: string, ...sorular: Question[]) => kind(10)(baslik, { sorular });
/**
 * The title is the whole message; a note asks nothing and so has no sample answers.
 */
const note = kind(11);
/**
 * The samples are a required argument, so a free-text field can't be written without something for
 * saved records to answer.
 */
const text = (baslik: string, ornekler: string[], more?: More) => kind(1)(baslik, { ornekler, ...more });
/**
 * Differs from `text` in the type number alone; the samples work the same way.
 */
const longText = (baslik: string, ornekler: string[], more?: More) => kind(13)(baslik, { ornekler, ...more });
/**
 * The bounds become a pair in `ornekler`, least first: 20 and 100 give [20, 100]. Only the type of
 * the entries, numbers instead of texts, marks it as a range and not as a list of two samples.
 */
const number = (baslik: string, from: number, to: number, more?: More) =>
  kind(6)(baslik, { ornekler: [from, to], ...more });
/**
 * This and the next two builders are the bare `kind`: their questions carry no options or samples
 * unless `more` brings them.
 */
const day = kind(3);
const moment = kind(5);
const tick = kind(7);
/**
 * In the EvetHayir code list yes is 1 and no is 0, so the numbers don't follow the order of the
 * names as they do in `choice`.
 */
const yesNo = (baslik: string, more?: More) => kind(2)(baslik, { enumType: `${ENUMS}EvetHayir`, ...more });
/**
 * For findings that are there or not: the title names a thing, such as 'İshal', where `yesNo`
 * takes a statement.
 */
const present = (baslik: string, more?: More) => kind(2)(baslik, { enumType: `${ENUMS}VarYok`, ...more });
/**
 * Numbers the options from 0 by place: 'Kolostomi', 'İleostomi' and 'Ürostomi' become
 * '0|Kolostomi;1|İleostomi;2|Ürostomi'. Reordering them changes what a number means, so add new
 * ones at the end. A name must not contain '|' or ';', which separate the entries.
 */
const choice = (baslik: string, options: string[], more?: More) =>
  kind(2)(baslik, { acilirKutuAlan: options.map((adi, i) => `${i}|${adi}`).join(';'), ...more });
/** Options that a query of the service finds. */
const found = (baslik: string, acilirKutuSql: keyof typeof optionQueries, more?: More) =>
  kind(2)(baslik, { acilirKutuSql, ...more });
/** A text that a query of the service finds. */
const worked = (baslik: string, acilirKutuSql: string) => kind(1)(baslik, { acilirKutuSql });
/**
 * The id follows from the order of the keys: 'extremities' is 1, 'devices' 2, 'isolation' 3 and
 * 'products' 4. A list inserted before others shifts their ids, one added at the end doesn't.
 * `formLists` is declared further down, which works because this body first runs when `forms` is
 * built.
 */
const listed = (baslik: string, list: keyof typeof formLists, more?: More) =>
  kind(4)(baslik, { dinamikListe: { id: Object.keys(formLists).indexOf(list) + 1 }, ...more });
/** Comes from the patient's record. */
const known = (baslik: string, varsayilanDegerTur: number) => kind(1)(baslik, { varsayilanDegerTur });

/** Lists that several forms use. */
export const formLists = {
  extremities: ['Sağ kol', 'Sol kol', 'Sağ bacak', 'Sol bacak'],
  devices: [
    'Yürüteç',
    'Tekerlekli sandalye',
    'Koltuk değneği',
    'Havalı yatak',
    'Aspiratör',
    'Oksijen konsantratörü',
  ],
  isolation: ['Temas izolasyonu', 'Damlacık izolasyonu', 'Solunum izolasyonu', 'Koruyucu izolasyon'],
  products: [
    'Standart polimerik ürün',
    'Yüksek proteinli ürün',
    'Diyabete özgü ürün',
    'Böbrek hastalığına özgü ürün',
  ],
};

/** Queries that find the options of a field: staff of a kind. */
export const optionQueries = {
  'select id, ad_soyad as adi from v_personel where tur = 1 order by ad_soyad': 'physician',
  'select id, ad_soyad as adi from v_personel where tur = 2 order by ad_soyad': 'nurse',
} as const;
/**
 * Takes the query texts by place, and `Object.keys` returns such keys in the order written.
 * Physicians must therefore stay first in `optionQueries` and nurses second; after a swap the two
 * names would hold each other's query, and the cast keeps the compiler from noticing.
 */
const [PHYSICIANS, NURSES] = Object.keys(optionQueries) as (keyof typeof optionQueries)[] as [
  keyof typeof optionQueries,
  keyof typeof optionQueries,
];

/**
 * This query and the next find one value for a text field, so they are used with `worked` and
 * don't belong in `optionQueries`. `:hastaBirimSevkId` is a bind parameter that stands for the
 * patient's referral.
 */
export const BED = 'select yatak_no from v_klinik_yatis where birim_sevk_id = :hastaBirimSevkId';
/**
 * The difference of two dates is a number of days with a fraction, which `trunc` cuts off: 2.75
 * becomes 2, and the first 24 hours count as 0.
 */
export const DAYS =
  'select trunc(sysdate - yatis_tarihi) from v_klinik_yatis where birim_sevk_id = :hastaBirimSevkId';

/**
 * Evaluated once, when the module loads, and the builders run at that moment. `formLists`,
 * `PHYSICIANS` and `NURSES` must therefore stand above it, or reading them would throw. Two forms
 * name a group of their own, dialysis and nuclear medicine, and the rest fall to the patient
 * record. Titles such as 'Açıklama' recur across forms, so a title alone doesn't identify a
 * question.
 */
export const forms: Form[] = [
  {
    adi: 'İzolasyon Takip Formu',
    sorular: [
      section(
        'Hasta Bilgileri',
        known('Adı Soyadı', 2),
        known('T.C. Kimlik No', 1),
        known('Birim', 11),
        worked('Yatak No', BED),
      ),
      section(
        'İzolasyon',
        note('Odaya girmeden önce kapıdaki izolasyon kartını kontrol ediniz.'),
        listed('İzolasyon Türü', 'isolation', zorunlu),
        moment('Başlangıç Zamanı', zorunlu),
        text('Etken', ['MRSA', 'VRE', 'Clostridioides difficile', 'İnfluenza A']),
        yesNo('Hasta ve yakınları izolasyon kuralları hakkında bilgilendirildi'),
        found('Sorumlu Hemşire', NURSES),
        longText('Açıklama', ['Ziyaretçi sayısı sınırlandı.', 'Kültür sonucu bekleniyor.']),
      ),
    ],
  },
  {
    adi: 'Taburculuk Planlama Formu',
    sorular: [
      section(
        'Ev Ortamı',
        choice(
          'Taburculuk Sonrası Kalacağı Yer',
          ['Kendi evi', 'Yakınının evi', 'Bakımevi', 'Diğer sağlık kurumu'],
          zorunlu,
        ),
        text('Bakım Verecek Kişi', ['Eşi', 'Kızı', 'Oğlu', 'Ücretli bakıcı'], zorunlu),
        yesNo('Evde merdiven, eşik gibi hareketi kısıtlayan engeller bulunuyor'),
        listed('Gereken Cihaz', 'devices'),
      ),
      section(
        'Eğitim ve Kontrol',
        tick('İlaç kullanımı anlatıldı'),
        tick('Yara bakımı gösterildi'),
        tick('Beslenme önerileri verildi'),
        day('Kontrol Tarihi'),
        found('Kontrolü Yapacak Hekim', PHYSICIANS),
        longText('Notlar', [
          'Reçetesi verildi, kontrol randevusu alındı.',
          'Evde sağlık birimine yönlendirildi.',
        ]),
      ),
    ],
  },
  {
    adi: 'Enteral Beslenme Takip Formu',
    sorular: [
      section(
        'Beslenme',
        choice(
          'Beslenme Yolu',
          ['Nazogastrik tüp', 'Nazojejunal tüp', 'Gastrostomi', 'Jejunostomi'],
          zorunlu,
        ),
        listed('Ürün', 'products', zorunlu),
        number('Hız (ml/saat)', 20, 100, zorunlu),
        number('Günlük Hedef (ml)', 800, 2000),
        moment('Başlama Zamanı'),
      ),
      section(
        'Tolerans',
        number('Gastrik Rezidü (ml)', 0, 250),
        present('Bulantı ya da kusma'),
        present('İshal'),
        present('Distansiyon'),
        tick('Yatak başı 30–45 derece yükseltildi'),
        longText('Açıklama', ['Beslenmeyi tolere ediyor.', 'Rezidü nedeniyle hız azaltıldı.']),
      ),
    ],
  },
  {
    adi: 'Diyabetik Ayak Değerlendirme Formu',
    sorular: [
      section(
        'Öykü',
        number('Diyabet Süresi (yıl)', 1, 30, zorunlu),
        present('Daha önce ayakta ülser ya da ampütasyon öyküsü'),
        yesNo('Sigara kullanıyor'),
      ),
      section(
        'Muayene',
        listed('Değerlendirilen Ekstremite', 'extremities', zorunlu),
        choice('Wagner Evresi', ['Evre 0', 'Evre 1', 'Evre 2', 'Evre 3', 'Evre 4', 'Evre 5'], zorunlu),
        choice('Nabızlar', ['Palpe ediliyor', 'Zayıf', 'Alınamıyor']),
        tick('Monofilaman testinde duyu kaybı'),
        number('Yara Boyutu (mm)', 2, 60),
        longText('Bulgular', ['Kızarıklık ve ısı artışı yok.', 'Topukta 2 cm çapında yüzeyel ülser.']),
      ),
    ],
  },
  {
    adi: 'Yoğun Bakım Günlük Hedef Formu',
    sorular: [
      section(
        'Günün Hedefleri',
        worked('Yatış Günü', DAYS),
        choice('Sedasyon Hedefi (RASS)', ['0 / -1', '-2 / -3', '-4 / -5'], zorunlu),
        yesNo('Ventilatörden ayırma denemesi yapılacak'),
        number('Sıvı Dengesi Hedefi (ml)', 0, 1000),
        yesNo('Mobilizasyon planlandı'),
      ),
      section(
        'Kateterler',
        yesNo('Santral venöz kateter gereksinimi sürüyor'),
        yesNo('İdrar sondası gereksinimi sürüyor'),
        found('Hedefi Belirleyen Hekim', PHYSICIANS, zorunlu),
        longText('Günlük Plan', [
          'Sedasyon azaltılacak, spontan solunum denenecek.',
          'Enteral beslenme artırılacak.',
        ]),
      ),
    ],
  },
  {
    adi: 'Hasta ve Yakını Bilgilendirme Formu',
    sorular: [
      section(
        'Bilgilendirme',
        known('Adı Soyadı', 2),
        known('Doğum Tarihi', 6),
        known('Yatış Tarihi', 5),
        known('Sorumlu Hekim', 10),
        text('Bilgilendirilen Kişi', ['Hasta', 'Eşi', 'Annesi', 'Oğlu'], zorunlu),
        text('Bilgilendirilen kişinin hastaya yakınlığı ve telefon numarası', ['Eşi, 0555 000 0000']),
        tick('Ziyaret saatleri'),
        tick('Hasta hakları ve sorumlulukları'),
        tick('Düşmeyi önleme'),
        tick('El hijyeni'),
        moment('Bilgilendirme Zamanı', zorunlu),
      ),
    ],
  },
  {
    adi: 'Fizyoterapi Değerlendirme Formu',
    sorular: [
      section(
        'Değerlendirme',
        listed('Etkilenen Taraf', 'extremities'),
        choice('Kas Gücü', ['0/5', '1/5', '2/5', '3/5', '4/5', '5/5'], zorunlu),
        number('Eklem Hareket Açıklığı (derece)', 10, 140),
        choice('Yürüme', ['Bağımsız', 'Yardımla', 'Yürüteçle', 'Yürüyemiyor'], zorunlu),
        listed('Kullandığı Cihaz', 'devices'),
      ),
      section(
        'Program',
        number('Seans Sayısı', 5, 20),
        day('Başlangıç Tarihi'),
        longText('Egzersizler', ['Yatak içi egzersizler, günde üç kez.', 'Paralel barda yürüme eğitimi.']),
      ),
    ],
  },
  {
    adi: 'Sosyal Hizmet Görüşme Formu',
    sorular: [
      section(
        'Görüşme',
        known('İşlem No', 4),
        known('Yaş', 9),
        known('Cinsiyet', 8),
        choice('Yaşadığı Yer', ['Ailesiyle', 'Yalnız', 'Kurumda', 'Barınma sorunu var'], zorunlu),
        yesNo('Sosyal güvencesi var'),
        yesNo('Ekonomik destek gereksinimi var'),
        longText(
          'Görüşme Notu',
          ['Yakınlarıyla görüşüldü.', 'Evde bakım desteği için başvuru yapıldı.'],
          zorunlu,
        ),
      ),
    ],
  },
  {
    adi: 'Kemoterapi Öncesi Kontrol Formu',
    sorular: [
      section(
        'Uygulama Öncesi',
        note('Eksik madde varsa uygulamaya başlamayınız, hekime haber veriniz.'),
        tick('Kimlik doğrulandı', zorunlu),
        tick('Onam formu imzalı', zorunlu),
        tick('Tam kan sayımı uygun', zorunlu),
        number('Boy (cm)', 150, 190, zorunlu),
        number('Kilo (kg)', 45, 110, zorunlu),
        choice('Damar Yolu', ['Port', 'PICC', 'Periferik'], zorunlu),
        found('Kontrol Eden Hemşire', NURSES, zorunlu),
        text('Protokol kodu', ['FOLFOX-6', 'R-CHOP', 'TCH'], { zuvikPlatform: 1 }),
        text('Aktarım anahtarı', ['-'], { gizliAlan: true }),
      ),
    ],
  },
  {
    adi: 'Stoma Bakım Formu',
    sorular: [
      section(
        'Stoma',
        choice('Stoma Türü', ['Kolostomi', 'İleostomi', 'Ürostomi'], zorunlu),
        number('Çap (mm)', 20, 45),
        choice('Renk', ['Pembe-kırmızı', 'Soluk', 'Mor', 'Siyah'], zorunlu),
        present('Peristomal ciltte tahriş'),
        day('Adaptör Değişim Tarihi'),
        tick('Hasta torba değişimini kendisi yapabiliyor'),
        longText('Bakım Notu', ['Cilt temiz ve kuru, torba değiştirildi.', 'Bariyer krem uygulandı.']),
      ),
    ],
  },
  {
    adi: 'Kontrast Madde Öncesi Sorgulama Formu',
    sorular: [
      section(
        'Risk Sorgulaması',
        known('Başvuru Zamanı', 7),
        present('Kontrast madde ya da ilaç alerjisi'),
        present('Böbrek yetmezliği'),
        yesNo('Metformin kullanıyor'),
        number('Kreatinin (mg/dl)', 1, 2, zorunlu),
        day('Kreatinin Tarihi', zorunlu),
        longText('Açıklama', ['Risk saptanmadı.', 'Hidrasyon başlandı.']),
      ),
    ],
  },
  {
    adi: 'Palyatif Bakım Aile Toplantısı Formu',
    sorular: [
      section(
        'Toplantı',
        moment('Toplantı Zamanı', zorunlu),
        found('Toplantıyı Yöneten Hekim', PHYSICIANS, zorunlu),
        text('Katılan Yakınları', ['Eşi ve iki çocuğu', 'Kızı', 'Kardeşi'], zorunlu),
      ),
      section(
        'Kararlar',
        yesNo('Bakım hedefleri üzerinde anlaşıldı'),
        longText('Alınan Kararlar', ['Ağrı kontrolü öncelikli.', 'Evde bakıma geçiş planlanacak.'], zorunlu),
        section('Sonraki Görüşme Planı'),
      ),
    ],
  },
  {
    adi: 'Kalite Birimi Kayıt İnceleme Formu',
    zuvikPlatform: 1,
    sorular: [section('İnceleme', text('Sonuç', ['Uygun']))],
  },
  {
    adi: 'Hemodiyaliz Seans İzlem Formu',
    grup: 'dialysis',
    sorular: [
      section(
        'Seans',
        known('Adı Soyadı', 2),
        known('Seans Zamanı', 5),
        number('Giriş Kilosu (kg)', 50, 95, zorunlu),
        number('Çekilen Sıvı (ml)', 1000, 3500, zorunlu),
        choice('Damar Erişimi', ['AV fistül', 'AV greft', 'Kateter'], zorunlu),
        present('Hipotansiyon'),
        longText('Seans Notu', ['Seans sorunsuz tamamlandı.', 'Kramp nedeniyle ultrafiltrasyon azaltıldı.']),
      ),
    ],
  },
  {
    adi: 'Radyofarmasötik Uygulama Formu',
    grup: 'nuclearMedicine',
    sorular: [
      section(
        'Uygulama',
        known('Adı Soyadı', 2),
        choice('Radyofarmasötik', ['F-18 FDG', 'Tc-99m MDP', 'Tc-99m MIBI', 'I-131'], zorunlu),
        number('Doz (MBq)', 100, 700, zorunlu),
        moment('Uygulama Zamanı', zorunlu),
        yesNo('Gebelik olasılığı sorgulandı'),
      ),
    ],
  },
];
