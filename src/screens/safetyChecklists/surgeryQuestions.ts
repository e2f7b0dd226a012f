/*
 * Describes the stages of the safe-surgery checklist as plain data: their questions, the people
 * who answer, the date field and a few switches. Small builders turn captions into form items, and
 * groups of questions are put together once and reused by a whole stage and by its halves. The
 * keys are the field names in the one record that the stages share, so two stages with the same
 * key read and write the same answer. `surgeryForm` reads these definitions and must not alter
 * them, since they live as long as the module.
 */
import { check, type FormItemDescriptor, label, pick, text } from '@/components/engines/form/fields';
import { isSet } from '@/components/engines/form/inputs';

/** One form of the safe-surgery checklist. */
export interface SurgeryStageDef {
  /**
   * Outer entries are pages, inner ones the items in the order shown. The staff and date fields
   * are not listed here, because `surgeryForm` adds them to the last page.
   */
  pages: readonly (readonly FormItemDescriptor[])[];
  /** Who answers for the stage, with the captions of their fields. The first marks the stage as done. */
  staff: Readonly<Record<string, string>>;
  /** The field for the day on which the stage was filled in. */
  date: string;
  /** Where two people share a stage, each answers for a half: the signed-in user unless somebody is picked. */
  half?: 'anaesthesia' | 'nurse';
  /**
   * Separate from `half`: a nurse half without this flag can be saved by others too. With it,
   * `surgeryForm` answers a save by anybody but a nurse or an administrator with a notice.
   */
  nursesOnly?: boolean;
  /** Of the sheet in which staff is searched; 600 unless told otherwise. */
  searchHeight?: number;
  /** A checklist that begins with this stage is sent with a null for its id; by the others with none. */
  createsWithId?: boolean;
  /**
   * Handed on to the form unchanged.
   */
  withoutProgress?: boolean;
  /** Dates of earlier stages that the service wants with each change. */
  repeats?: readonly string[];
}

/** Cards to tick under one question: field -> text. */
const cards = (question: string, texts: Readonly<Record<string, string>>): FormItemDescriptor[] =>
  Object.entries(texts).map(([key, title], at) => check(key, title, at === 0 ? { heading: question } : {}));

/**
 * One field with two choices, id 0 for the first text and id 1 for the second. The field's own
 * caption is empty because the question stands above it as the heading. For
 * ameliyatBolgesiIsaretlendi, 'Isaretleme Uygulanamaz' is 0 and 'Var' is 1.
 */
const eitherOr = (key: string, question: string, no: string, yes: string, cards: true | 'wide') =>
  pick(
    key,
    '',
    [
      { id: 0, adi: no },
      { id: 1, adi: yes },
    ],
    { heading: question, cards, boxes: true },
  );

/**
 * The opposite of `isSet`, as a test that the form can run on its current inputs. An unanswered
 * question counts as not set, so what depends on it shows from the start.
 */
const without =
  (key: string): FormItemDescriptor['visible'] =>
  (inputs) =>
    !isSet(key)(inputs);

/**
 * A free text that belongs to a tick. Most ask why something was not done and pass `without`;
 * ozelEsyaAciklama asks about something that is there, passes `isSet`, and is the one that
 * `surgeryForm` insists on.
 */
const explanation = (key: string, visible: FormItemDescriptor['visible']) =>
  text(key, 'Description', { visible });

/**
 * Its identity and consent fields end in 1, while the anaesthesia stage asks similar things under
 * keys that end in 2, so the two checks stay apart in the shared record. On the second page,
 * ticking islemHayir hides the five kinds of preparation, and they show as long as it is not
 * ticked.
 */
const clinic: SurgeryStageDef = {
  pages: [
    [
      ...cards('Kimlik Bilgisi Yapildı mı?', {
        kimlikBilgisiDogrulandi1: 'Kimlik Bilgisi',
        ameliyatiDogrulandi1: 'Ameliyatı',
        ameliyatBolgesiDogrulandi1: 'Ameliyat Bölgesi Doğrulandı',
      }),
      ...cards('Hastanın Rızası Kontrol Edildi Mi?', {
        hastaninRizasiAlindi1: 'Hastanın Rızası Kontrol Edildi',
      }),
      ...cards('Hasta Aç Mı?', { hastaAc: 'Hasta Aç Mı' }),
      explanation('hastaAclikAciklama', without('hastaAc')),
      ...cards('Ameliyat Bölgesi Traş Edildi Mi?', { ameliyatBolgesiTrasli: 'Ameliyat Bölgesi Traşlı Mı' }),
      explanation('ameliyatBolgesiTrasAciklama', without('ameliyatBolgesiTrasli')),
      ...cards('Hastada Makyaj/Oje, Protez, Değerli Eşya Var Mı?', { ozelEsyaVar: 'Özel Eşya' }),
      explanation('ozelEsyaAciklama', isSet('ozelEsyaVar')),
      ...cards('Hastanın Kıyafetleri Tümüyle Çıkartılıp Ameliyat Önlüğü ve Bonesi Giydirildi Mi?', {
        ameliyatOnluguGiydi: 'Ameliyat Önlüğü Giydi',
      }),
      explanation('ameliyatOnluguAciklama', without('ameliyatOnluguGiydi')),
    ],
    [
      // Its words ask for a yes, and its tick stands for a no.
      check('islemHayir', 'Özel İşem Var Mı?', {
        heading: 'Ameliyat Öncesi Özel İşlem Var Mı?',
        hint: 'Özel işlem yoksa işaretleyiniz.',
      }),
      ...Object.entries({
        islemLavman: 'Lavman',
        islemVarisCorabi: 'Varis Çorabı',
        islemDiger: 'Diğer',
        islemMesaneKateterizasyonu: 'Mesane Kateterizasyonu',
        islemOzelTedaviProtokolu: 'Özel Tedavi Prosedürü',
      }).map(([key, title]) => check(key, title, { visible: without('islemHayir') })),
      ...cards(
        'Ameliyat İçin Gerekli Olacak Özel Malzeme, İmplant, Kan veya Kan Ürünü Hazırlığı Teyit Edildi Mi?',
        { ozelMalzemeHazir: 'Özel Malzeme Hazır' },
      ),
      ...cards('Hastanın Gerekli Labaratuvar ve Radyoloji Tetkikleri Mevcut Mu?', {
        tetkiklerMevcut: 'Tetkikler Mevcut',
      }),
    ],
  ],
  staff: { asama1SorumluPersonel: 'Sorumlu Personel 1', asama1SorumluPersonel2: 'Sorumlu Personel 2' },
  date: 'asama1KayitTarihi',
  searchHeight: 500,
  createsWithId: true,
};

/**
 * Repeats the identity, site and consent checks under keys of its own. With no `createsWithId`, a
 * checklist that starts here is sent with an undefined id, where the clinic stage sends null.
 */
const anaesthesia: SurgeryStageDef = {
  pages: [
    [
      ...cards('Hastanın Kendisinden:', {
        kimlikBilgisiDogrulandi2: 'Kimlik Bilgisi',
        ameliyatiDogrulandi2: 'Ameliyatı',
        ameliyatBolgesiDogrulandi2: 'Ameliyat Bölgesi',
        hastaninRizasiAlindi2: 'Hastanın Ameliyatı ile ilgili Rızası Doğrulandı',
      }),
      eitherOr(
        'ameliyatBolgesiIsaretlendi',
        'Ameliyat Bölgesinde İşaretleme Var Mı ?',
        'Isaretleme Uygulanamaz',
        'Var',
        true,
      ),
      ...cards('Anestezi Güvenlik Kontrol listesi tamamlandi mi?', {
        anesteziGuvenlikKontrol: 'Anestezi Güvenlik Kontrol',
      }),
      ...cards('Pulse oksimetre hasta üzerinde ve çalısıyor mu?', {
        pulseOksimetreCalisiyor: 'Pulse Oksimetre Çalışıyor',
      }),
      label('Hastanin Risk Değerlendirmesi ?', 'descriptionBold'),
      ...cards('Hastanın bilinen bir alerjisi var mı?', {
        hastaninBilinenAlerjisi: 'Hastanın Bilinen Alerjisi',
      }),
      ...cards('Gerekli Görüntüleme Cihazlari Var Mı?', {
        goruntulemeCihazlariVar: 'Görüntüleme Cihazlari Var',
      }),
      ...cards('Hastada 500 ml ya da Daha Fazla Kan Kaybı Riski Var Mı?', {
        kanKaybiRiski: 'Kan Kaybi Riski',
      }),
      ...cards('Ameliyat lokal mi?', { ameliyatLokal: 'Ameliyat lokal' }),
    ],
  ],
  staff: { asama2SorumluPersonel: 'Sorumlu Personel', asama2SorumluPersonel2: 'Sorumlu Personel' },
  date: 'asama2KayitTarihi',
  withoutProgress: true,
};

// The last two stages ask the same whether one person answers or two share them.

const team = (introduced: string, confirmed: string) => [
  ...cards('Ekipteki Kisiler kendilerini Ad, Soyad ve Görevleri ile Tanıttı Mı? ', {
    [introduced]: 'Ekip Kendini Tanitti',
  }),
  ...cards(
    'Ekipten Bir Kişi  Sesli Olarak Hastanin Kimligini, Yapilan Ameliyatı, Ameliyat Bölgesini Teyit Etti Mı? ',
    { [confirmed]: 'Sesli Teyit Yapıldı' },
  ),
];

/**
 * The keys are fixed, so the whole incision stage and its anaesthesia half fill in the same
 * fields. Only the wording of the choice with id 0 comes from the caller.
 */
const criticalEvents = (noAntibiotic: string) => [
  ...cards('Kritik Olaylar Gözden Geçirildi mi?', {
    tahminiAmeliyatSuresi: 'Tahmini Ameliyat Süresi',
    beklenenKanKaybi: 'Beklenen Kan Kaybı',
    beklenmedikOlaylar: 'Ameliyat Sirasinda Gerçeklesebilecek Beklenmedik Olay',
    anesteziRiskleri: 'Olasi Anestezi Riskleri',
    hastaninPozisyonu: 'Hastanın Pozisyonu',
  }),
  eitherOr(
    'profilaktikAntibiyotikSorgu',
    'Profilaktik Antibiyotik Sorgulandı Mı?',
    noAntibiotic,
    'Kesiden Önceki Son 60 Dakika İçerisinde Uygulandı',
    'wide',
  ),
];

/**
 * Asked on the second page of the whole incision stage and in its nurse half, under the same keys.
 * An answer given in one form therefore shows up in the other.
 */
const material = [
  ...cards('Kullanılacak Malzemeler Hazır Mı?', { kullanilacakMalzemeHazir: 'Kullanılacak Malzeme Hazır' }),
  ...cards('Malzemelerin Sterilizasyonu Uygun Mu?', { malzemelerSteril: 'Malzemeler Steril' }),
];

/**
 * Goes to the anaesthesia half when the incision stage is shared, and otherwise follows `material`
 * on the second page.
 */
const blood = [
  ...cards('Kan Şekeri Kontrolü Gerekli Mi?', { kanSekeriKontrol: 'Kan Sekeri Kontrolü Gerekli' }),
  ...cards('Antikoagülan Kullanımı Var Mı?', { antikoagulanKullanimi: 'Antikoagulan Kullanımı Var Mı' }),
  ...cards('Derin Ven Trombozu Profilaksisi Gerekli Mi?', { derinVenTrombozu: 'Derin Ven Trombozu' }),
];

/**
 * The first page of the whole leaving stage and all the questions of its nurse half. Both use this
 * very array, which is one more reason why a form has to copy its pages before adding to them.
 */
const counts = [
  ...cards('Gerçeklestirilen Ameliyat İçin Sözlü Olarak', {
    dogruHastaTeyit: 'Hasta',
    yapilanAmeliyatTeyit: 'Yapılan Ameliyat',
    ameliyatBolgesiTeyit: 'Ameliyat Bölgesi Teyit Edildi',
  }),
  ...cards('Alet, Spanç/Kompres ve Igne Sayımları Yapıldı Mı? ', {
    aletIgneSayildi: 'Alet, Spanç/Kompres ve Igne Sayıldı',
  }),
  ...cards('Hastadan Alınan Numune Etiketinde', {
    hastaninAdiDogru: 'Hasta Adı Yazılı',
    numuneninBolgesiYazili: 'Numunenin Alındıgı Bölge Yazılı',
  }),
];

/**
 * The second page of the whole leaving stage and all the questions of its anaesthesia half. The
 * first item is a caption without a field, so it has no answer to store.
 */
const aftercare = [
  label('Ameliyat Sonrası Kritik Gereksinimler Gözden Geçirildi Mi?', 'descriptionBold'),
  text('anestezistOneri', 'Description', { heading: 'Anestezistin Önerileri', height: 100 }),
  text('cerrahOneri', 'Description', { heading: 'Cerrahın Önerileri', height: 100 }),
  ...cards('Hastanın Ameliyat Sonrası Gidecegi Bölüm Teyit Edildi Mi?', {
    ameliyatSonrasiBolumTeyit: 'Ameliyat Sonrasi Gidecegi Bölüm Teyit Edildi',
  }),
];

/**
 * The caption in the halves, where a single person answers and needs no number.
 */
const ONE_PERSON = 'Sorumlu Personel';
/**
 * `surgeryForm` copies these from the stored record after the answers, so a save of the incision
 * stage or its anaesthesia half carries the dates of the first two stages as they were loaded. The
 * nurse half does not send them.
 */
const EARLIER_DATES = ['asama1KayitTarihi', 'asama2KayitTarihi'];

/**
 * Two stages exist both whole and in halves. The anaesthesia half keeps the date field of the
 * whole stage and takes its second staff field as the responsible one. The nurse half has a date
 * and a staff field of its own, and at the incision also its own keys for the team questions, so
 * the two people don't overwrite each other. `satisfies` checks each entry while keeping the exact
 * names, so a misspelt stage fails to compile where it is used.
 */
export const surgeryForms = {
  clinic,
  anaesthesia,
  incision: {
    pages: [
      [...team('ekipKendiniTanitti', 'sesliTeyitYapildi'), ...criticalEvents('Kullanilmaz')],
      [...material, ...blood],
    ],
    staff: { asama3SorumluPersonel: 'Sorumlu Personel 1', asama3SorumluPersonel2: 'Sorumlu Personel 2' },
    date: 'asama3KayitTarihi',
    repeats: EARLIER_DATES,
  },
  incisionAnaesthesia: {
    pages: [[...team('ekipKendiniTanitti', 'sesliTeyitYapildi'), ...criticalEvents('Kullanılmaz'), ...blood]],
    staff: { asama3SorumluPersonel2: ONE_PERSON },
    date: 'asama3KayitTarihi',
    half: 'anaesthesia',
    repeats: EARLIER_DATES,
  },
  incisionNurse: {
    pages: [[...team('ekipKendiniTanitti2', 'sesliTeyitYapildi2'), ...material]],
    staff: { asama3SorumluPersonelHemsire: ONE_PERSON },
    date: 'asama3KayitTarihi2',
    createsWithId: true,
    half: 'nurse',
  },
  leaving: {
    pages: [counts, aftercare],
    staff: { asama4SorumluPersonel: 'Sorumlu Personel 1', asama4SorumluPersonel2: 'Sorumlu Personel 2' },
    date: 'asama4KayitTarihi',
    searchHeight: 500,
  },
  leavingAnaesthesia: {
    pages: [aftercare],
    staff: { asama4SorumluPersonel2: ONE_PERSON },
    date: 'asama4KayitTarihi',
    searchHeight: 500,
    half: 'anaesthesia',
  },
  leavingNurse: {
    pages: [counts],
    staff: { asama4SorumluPersonelHemsire: ONE_PERSON },
    date: 'asama4KayitTarihi2',
    half: 'nurse',
    nursesOnly: true,
  },
} satisfies Record<string, SurgeryStageDef>;
