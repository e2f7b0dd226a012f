/*
 * Describes the four stages of the safe-birth checklist as plain data, with no state or loading of
 * its own. Small helpers build the entries, and each stage lists them in order beside the field
 * that names its signer. `birthStages` turns every stage into a screen, reads the answers from the
 * record by the entries' keys and sends them back under the same keys. Renaming a key therefore
 * cuts a question off from the answers already saved.
 */
import { type FormItemDescriptor, guide, label, pick, question } from '@/components/engines/form/fields';

/** One form of the safe-birth checklist. Every question has to be answered. */
export interface BirthStageDef {
  /** The checklist's field for the user who filled in the stage. */
  user: string;
  /**
   * An entry with a key counts as a question: `StageForm` takes its starting answer from the
   * record and refuses to save while it is empty. A question added here is thus required of older
   * checklists too, the next time somebody changes that stage. Entries without a key take no part
   * in either step.
   */
  entries: readonly FormItemDescriptor[];
  /** Opens to be read even when nobody has filled it in. */
  opensLocked?: boolean;
}

/**
 * Without `yes` or `no` the option goes on as undefined, which leaves the wording to `question`.
 * `yesNo('onceEldivenid', 'Eldiven')` passes neither, while `basvuruAnnesevkid` words only its
 * yes.
 */
const yesNo = (key: string, title: string, yes?: string, no?: string) => question(key, title, { yes, no });

/**
 * A heading is an entry like the others and is tied to its questions by position alone, so a
 * question moved past one ends up under another caption while its field stays the same.
 */
const heading = (text: string) => label(text, 'descriptionBold');

/**
 * Every argument after the title becomes a line of its own, and an empty string leaves a blank
 * line: 'a', '', 'b' is joined to 'a', two line breaks and 'b'. Advice refers to the question
 * before it only by its place in the list, so the two have to be moved together.
 */
const advice = (title: string, ...lines: string[]) => guide(title, lines.join('\n'), { sheetHeight: '45%' });

/**
 * Shared by the first three stages, so a new wording shows in all of them. The discharge stage
 * words its medicine questions itself.
 */
const MOTHERS_MEDICINES = 'Anne için ilaç kullanımı gerekiyor mu?';

/**
 * The one stage with `opensLocked`: a saved checklist opens it to be read even while
 * `basvuruKullanici` is empty, whereas a new checklist has no id and opens it to be filled in. The
 * anti-retroviral pick has an empty title because its heading names it, and its ids are 0, 1 and
 * 9. A stored 0 is an answer of its own there and survives `answersTo`, where `??` replaces only
 * null and undefined. The keys end in `id`, `Id` or neither, and have to be kept exactly as they
 * are.
 */
const application: BirthStageDef = {
  user: 'basvuruKullanici',
  opensLocked: true,
  entries: [
    heading('Başvuru Anından Doldurulması Gereken Kontrol Listesi'),
    yesNo('basvuruAnnesevkid', 'Annenin sevki gerekiyor mu?', 'Evet, planlandı.'),
    yesNo(
      'basvuruPartografid',
      'Partograf başlatıldı mı?',
      'Evet, planlandı.',
      'Hayır, 4 cm ve üstünde başlayacak.',
    ),
    advice(
      'Birim kriterlerini kontrol edin',
      'Serviks 4 cm iken işaretlemeye başlayınız, serviks her 1 saatte en az 1 cm genişletilmelidir.',
      '',
      'Her 30 dk: Kalp atışı kontraksiyonlar,',
      '',
      'Her 2 Saat: Vücut sıcaklığı',
      'Her 4 Saat: Kan basıncını kaydedin',
    ),
    heading(MOTHERS_MEDICINES),
    yesNo('basvuruAntibiyotikid', 'Antibiyotik?', 'Evet, verildi.'),
    advice(
      'Şu durumlarda anneye antibiyotik veriniz',
      'Vücut sıcaklığının >38 °C ise',
      'Kötü kokulu vajinal akıntı varsa',
      'Amniyon kesesi yırtılmasının  sonrasında   18 saat geçti ise',
    ),
    yesNo('basvuruMagnezyumid', 'Magnezyum Sülfat?', 'Evet, verildi.'),
    advice(
      'Şu durumlarda anneye magnezyum sülfat veriniz',
      'Diastolik kan basıncının 110 mmHg ve üzeri ve proteinürinin 3 ve üstü ',
      'Diastolik kan basıncının 90 mmHg ve üzeri ve proteinürinin 2 ve üstü, şiddetli baş ağrısı, görüş bozukluğu, epigastrik ağrı  ',
    ),
    yesNo('basvuruAntihipertansif', 'Antihipertansif'),
    yesNo('basvuruKortikosteroid', 'Kortikosteroid'),
    pick(
      'basvuruAntiretvoviralid',
      '',
      [
        { id: 0, adi: 'Hayır, HIV negatiflik onaylandı.' },
        { id: 1, adi: 'Evet, verildi.' },
        { id: 9, adi: 'Durum bilinmiyor, HIV testi istendi.' },
      ],
      { heading: 'Anti-Retroviral', cards: 'wide', boxes: true },
    ),
    advice(
      'Anti-Retroviral Açıklama',
      'CD4 değeri 350 veya daha küçük olan  veya klinik tanı tedavi gerektiriyorsa verilir. ',
      "CD4 değeri 350'nin üstünde olan annelerde profilaksi amacıyla verilir.          ",
    ),
    yesNo(
      'basvuruEldivenId',
      'Her vajinal muayenede el hijyeni ve eldiven kullanımı için yeterli malzeme mevcut',
    ),
    yesNo('basvuruAnneYardimid', 'Refakatçi doğumda bulunması için \nteşvik edildi'),
    yesNo(
      'basvuruRefakatciid',
      'Anne veya refakatçinin doğumda tehlikeli bir durum karşısında yardım çağıracağı onaylandı',
    ),
  ],
};

/**
 * Asks about the mother's medicines again under keys of its own, `onceAntibiyotikid` beside
 * `basvuruAntibiyotikid`, so an answer from the first stage doesn't fill in this one. The balloon
 * pick has two kinds of yes: 1 with trained staff at hand and 2 without, so a test for 1 alone
 * would miss a balloon that is there. Of the supplies, those from `onceEldivenid` to
 * `onceEnjektorid` stand under the mother's heading and those from `onceHavluid` to `onceAmbu`
 * under the baby's.
 */
const beforeBirth: BirthStageDef = {
  user: 'onceKullanici',
  entries: [
    pick('kanDurdurucuBalon', 'Kanama durdurucu balon (Bakri  balon) doğumhanede mevcut mu?', [
      { id: 0, adi: 'Hayır' },
      { id: 1, adi: 'Evet (kullanıma ilişkin eğitim almış personel mevcut)' },
      { id: 2, adi: 'Evet (kullanıma ilişkin eğitim almış personel yok)' },
    ]),
    heading(MOTHERS_MEDICINES),
    yesNo('onceAntibiyotikid', 'Antibiyotik?', 'Evet, verildi.'),
    advice(
      'Şu durumlarda anneye antibiyotik veriniz',
      '* Vücut sıcaklığının >38 °C ise',
      '* Kötü kokulu vajinal akıntı varsa',
      '* Amniyon kesesi yırtılmasının  sonrasında   18 saat geçti ise',
    ),
    yesNo('onceMagnezyumid', 'Magnezyum Sülfat?', 'Evet, verildi.'),
    advice(
      'Şu durumlarda anneye magnezyum sülfat veriniz.',
      '* Diastolik kan basıncının 110 mmHg ve üzeri ve proteinürinin 3 ve üstü',
      '* Diastolik kan basıncının 90 mmHg ve üzeri  ve proteinürinin 2 ve üstü, şiddetli baş ağrısı, görüş bozukluğu, epigastrik ağrı',
    ),
    yesNo('onceAntihipertansif', 'Antihipertansif?'),
    heading('Gerekli malzemelerin hasta yatağı yanında kullanıma hazır olması [ANNE İÇİN]'),
    yesNo('onceEldivenid', 'Eldiven'),
    yesNo('onceSabunid', 'Sabun ve temiz su'),
    yesNo('onceEnjektorid', '10IU enjektörde oksitosin'),
    advice(
      'Anne bakımına doğumun hemen sonrasında hazır olun',
      '* Bebeği ayırın',
      '* Oksitosini anneye ilk dakika içinde uygulayın',
      '* Plesentanın çıkışı ile göbek bağının gerilmesini kontrol edin ve çıkış sonrası uterusa  masaj yapın.',
    ),
    heading('Gerekli malzemelerin hasta yatağı yanında kullanıma hazır olması [BEBEK İÇİN]'),
    yesNo('onceHavluid', 'Temiz havlu'),
    yesNo('onceSterilbicakid', 'Göbek bağının kesilmesi için steril bıçak'),
    yesNo('onceAspirasyonid', 'Aspirasyon cihazı'),
    yesNo('onceAmbu', 'Ambu'),
    advice(
      'Bebek bakımına doğumun hemen sonrasında hazır olun',
      '* Bebeği kurulayın ve sıcak tutun, * Eğer nefes almıyorsa uyarın ve hava yolunu temizleyin.  * Nefes almama devam ediyorsa göbek bağını kesin, ambu setiyle ventilasyona başlayın  * Yardım isteyin. ',
    ),
    yesNo(
      'onceBilgilendirmeid',
      'Gerektiği durumda doğuma yardım etmesi için asistan tanımlanıp ilgili kişi bilgilendirildi',
    ),
  ],
};

/**
 * Antibiotics are asked about twice, for the mother in `sonraAntibiyotikid` and for the baby in
 * `sonraAntibiyotikBebekid`; the titles are nearly alike, so the headings above have to tell them
 * apart. In `tenTeneTemasDurumu` the ids run from 1 to 3 and no contact is 1, unlike the balloon
 * pick before birth, where no is 0. A yes to `sonraKanamaid` reports abnormal bleeding, the
 * opposite sense of the bleeding question at discharge.
 */
const afterBirth: BirthStageDef = {
  user: 'sonraKullanici',
  entries: [
    heading('Doğumdan Hemen Sonra [İlk 1 saat içinde]'),
    yesNo('sonraKanamaid', 'Annede anormal kanama var mı?', 'Evet, yardım çağırıldı'),
    advice(
      'Annede anormal kanama açıklama',
      '* Kanamanın 500ml üstü olduğu veya kanamanın 250ml üstü ve annede aneminin  mevcut olduğu durumlarda:',
      '* Uterusa masaj uygulayın,',
      '* İlave uterotonikleri dikkate alın,',
      '* IV damaryolu açın,',
      '* Tedaviye başlayın.',
    ),
    heading(MOTHERS_MEDICINES),
    yesNo('sonraAntibiyotikid', 'Antibiyotik', 'Evet, verildi'),
    advice(
      'Şu durumlarda anneye antibiyotik veriniz',
      'Plasentanın manuel olarak çıkarıldığı ve vücut sıcaklığının 38 °C üzerinde olduğu,   üşüme, kötü',
      'kokulu  vajinal akıntı durumlarında  anneye antibiyotik veriniz.',
    ),
    yesNo('sonraMagnezyumid', 'Magnezyum Sülfat', 'Evet, verildi'),
    advice(
      'Şu durumlarda anneye magnezyum sülfat veriniz',
      '* Diastolik kan basıncının 110 mmHg ve üzeri ve proteinürinin 3 ve üstü',
      '* Diastolik kan basıncının 90 mmHg   ve üzeri  ve proteinürinin 2 ve üstü, şiddetli baş  ağrısı, görüş   bozukluğu, epigastrik ağrı',
    ),
    yesNo('sonraAntihipertansif', 'Antihipertansif'),
    yesNo('sonraBebeksevkid', 'Bebeğin sevki gerekiyor mu?', 'Evet, planlandı'),
    heading('Bebek için ilaç kullanımı gerekiyor mu?'),
    yesNo('sonraAntibiyotikBebekid', 'Antibiyotik?', 'Evet, verildi'),
    advice(
      'Şu durumlarda bebeğe antibiyotik veriniz',
      '* Anneye antibiyotik uygulamasının yapıldığı',
      '* Solunumun çok hızlı (dakikada 60 üstü) veya  çok düşük (dakikada 30 altında) olduğu,',
      '* Göğüste hırıltı sesinin,konvülsüyonların olduğu,',
      '* Hareket veya uyaranın görülmediği durumlarda,',
      "* Vücut sıcaklığı ısıtma sonrasında 35°Cnin üstüne çıkmıyorsa veya 38°C'nin üstündeyse antibiyotik veriniz.",
    ),
    yesNo('sonraAntiretroviralBebekid', 'Antiretroviral?', 'Evet, verildi'),
    advice('AntiRetroviral açıklama', '* Annenin HİV + olduğu durumda antiretroviral veriniz'),
    heading('Bebeğin özel bakım veya takibe ihtiyacı var mı?'),
    pick('tenTeneTemasDurumu', 'Ten Tene Temas Durumu:', [
      { id: 1, adi: 'Ten Tene Temas Yok' },
      { id: 2, adi: '1 Saat İçinde Ten Tene Temas Var' },
      { id: 3, adi: '1 ile 2 Saat Arasında Ten Tene Temas Var' },
    ]),
    yesNo('sonraOzelbakimid', 'Bebeğin özel bakım veya takibe ihtiyacı var mı?', 'Evet, verildi'),
    advice(
      'Bebek özel durum açıklama',
      '*Bebeğin normal süreden 1 aydan fazla süre erken doğduğu, doğum ağırlığının 2500  gramdan az olduğu, antibiyotik kullandığı ve resüsitasyona ihtiyaç durumlarda  takip ediniz.',
    ),
    yesNo('sonraEmzirmeid', 'Emzirme ve cilt temasına başlandı'),
    advice('Emzirme ve cilt teması', '*Anne ve bebeğin sağlık durumları iyiyse'),
    yesNo(
      'sonraAnneYardimid',
      'Anne veya refakatçinin doğumda tehlikeli bir durum  karşısında yardım çağıracağı onaylandı',
    ),
    advice(
      'Tehlikeli bir durum açıklama',
      '*Annenin kanama, ciddi abdominal ağrı, şiddetli baş ağrısı, görüş bozukluğu, nefes almada güçlük, ateş,',
      'titreme  veya defekasyonda  güçlük durumlarında, Bebeğin hızlı   veya zor  nefes alması, ateş, normal dışı',
      'soğukluk, beslenmeyi kesmesi, hareketlerde azalma veya tüm vücudun sarı olduğu durumlarda',
    ),
  ],
};

/**
 * Here a yes to `taburcuKanamaid` is the good answer: the bleeding is under control. Several
 * answers tell the reader to postpone the discharge, but that is wording only: `StageForm` checks
 * that each question has an answer, not which one it is. Mother and baby are told apart within the
 * titles, as this stage has no headings.
 */
const beforeDischarge: BirthStageDef = {
  user: 'taburcuKullanici',
  entries: [
    yesNo(
      'sezeryandanSonraKurumdaKal',
      'Normal doğumdan 24 saat, sezaryendan sonra ise 48 saat kurumda kalınması sağlayın',
    ),
    yesNo(
      'taburcuKanamaid',
      'Annenin kanaması kontrol altına alındı mı?',
      'Evet',
      'Hayır (Tedavi edin ve taburcuyu erteleyin.)',
    ),
    yesNo('anneninKanBasinciNormalMi', 'Annenin kan basıncı normal mi?'),
    yesNo(
      'taburcuAnneantibiyotikid',
      'Anne için ilaç kullanımı gerekiyor mu?[Antibiyotik]',
      'Evet (İlaç verin ve taburcuyu erteleyin.)',
    ),
    advice(
      'Anne için ilaç açıklama',
      'Vücut sıcaklığının 38°C üzerinde olduğu,üşüme, kötü  kokulu vajinal',
      'akıntı durumlarında anneye antibiyotik veriniz.',
    ),
    yesNo(
      'taburcuBebekantibiyotikid',
      'Bebek için ilaç kullanımı gerekiyor  mu?[Antibiyotik]',
      'Evet: antibiyoitik verin, taburcuyu erteleyin, özel bakım sağlayın.',
    ),
    advice(
      'Bebek için ilaç açıklama',
      '* Solunum çok hızlı (dakikada 60 üstü) veya çok düşük (dakikada 30 altında) olduğu,',
      '* Göğüste hırıltı sesinin,konvülsüyonların olduğu,',
      '* Hareket ve uyarana cevap verilmeyen  durumlarda,',
      "* Vücut sıcaklığı ısıtma sonrasında 35°C üstüne çıkmıyorsa veya 38°C'nin   üstünde olduğu,",
      '* Emmeyi kestiği,',
      '* Göbek bağının çevresinin cilde doğru kızmızılaşması durumlarında bebeğe antibiyotik veriniz.',
    ),
    yesNo(
      'taburcuBebekbeslenmeid',
      'Bebek iyi besleniyor mu?',
      'Evet',
      'Hayır (Yardım edin ve taburcuyu erteleyin.)',
    ),
    yesNo(
      'taburcuAnneplanlamaid',
      'Anneye aile planlama seçeneklerinin sunulması gerekiyor mu?',
      'Evet, bilgilendirme yapıldı.',
    ),
    yesNo('taburcuDogumtakipid', 'Doğum sonrası için takip ayarlanması gerekiyor mu?', 'Evet, planlandı'),
    yesNo(
      'taburcuAnneYardimid',
      'Anne veya refakatçisi yardım çağırması gerektiği durumlar konusunda bilgilendirildi mi?',
      'Evet, planlandı.',
    ),
    advice(
      'Anne veya refakatçisi bilgilendirme açıklaması',
      'Annenin kanama, ciddi abdominal ağrı, şiddetli baş ağrısı,görüş bozukluğu, nefes   almada güçlük,ateş,titreme veya defekasyonda güçlük',
      'durumlarında,Bebeğin hızlı veya zor nefes alması,ateş,normal dışı  soğukluk,beslenmeyi',
      'kesmesi,  hareketlerde azalma veya tüm vücudun sarı olduğu durumlarda.',
    ),
  ],
};

/**
 * `birthStages` takes each stage from here by name and makes a screen of it. A further stage needs
 * its own `screenOf` call and export there before it can be opened. The form of `application` is
 * the one that the button of the list opens for a new checklist.
 */
export const birthForms = { application, beforeBirth, afterBirth, beforeDischarge };
