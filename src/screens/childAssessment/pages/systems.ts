/*
 * Describes four form pages that go through the child's body systems and daily habits. The helpers
 * above the pages fix what repeats: which answer list a question uses, and that the findings of a
 * list depend on its own code 1. Teeth call `behind` directly, because there the code is 2 and the
 * no-or-yes pair does not apply. Notes point at a code of a multiple list, such as 12 for the
 * heart, or at the value of a single answer, such as 1 for the daytime nap. Everything is built
 * once at import, including the picker title from `t`.
 */
import { note } from '@/components/clinical/assessment/entries';
import { NO_OR_YES } from '@/components/clinical/assessment/openedCodes';
import { date, type Entry, label, number, pick, picks, text } from '@/components/engines/form/fields';
import { holds, isSet } from '@/components/engines/form/inputs';
import { t } from '@/core/texts';
import { behind, codes, openingCards } from './cards';

/** Findings that can be chosen only once one of them says that there are any. */
const findings = (key: string, title: string, list: string, hiddenWhenEmpty = false) =>
  picks(key, title, codes(list), { ...behind(key, 1, NO_OR_YES), hiddenWhenEmpty });

/**
 * Passes the name of an answer list and not the result of `codes`. The value 1 is the answer that
 * opens a follow-up: the note below uykuYanindaBiriniIster names it.
 */
const yesOrNo = (key: string, title: string) => pick(key, title, 'EvetHayir');
/**
 * Differs from `yesOrNo` only in the answer list, and so in the wording that the user picks from.
 * Here too 1 opens what follows, as with the length of the daytime nap and the yearly counts of
 * infections.
 */
const presence = (key: string, title: string) => pick(key, title, 'VarYok');
/**
 * Shared by the two yearly counts, so they appear and disappear together. The condition asks for
 * the value 1 and not for just any answer, so answering with the other choice keeps them hidden.
 */
const hasBreathingTrouble = { visible: holds('solunumSikintisi', 1) };

/** Special patients, breathing, signs of tuberculosis, the heart. */
export const breathing: Entry[] = [
  findings('ozellikliHastaList', 'Özellikli hasta değerlendirmesi', 'OzellikliHasta', true),
  presence('solunumSikintisi', 'Solunum sıkıntısı'),
  number('ustSolunumYoluSayisi', 'Yılda kaç kez üst solunum yolu geçirdi?', hasBreathingTrouble),
  number('kulakEnfeksiyonuSayisi', 'Yılda kaç kez kulak enfeksiyonu geçirdi?', hasBreathingTrouble),
  findings(
    'hastaAileOksurukList',
    'Hastada ve aileden bir kişide ısrarlı ve 3 hafta devam eden öksürüğü oldu mu?',
    'HastaAileOksuruk',
  ),
  yesOrNo('sonZamanlarKiloKaybi', 'Son zamanlarda açıklanamayan kilo kaybı var mı?'),
  yesOrNo('balgamdaKanVarMi', 'Balgamda kan var mı?'),
  yesOrNo('tuberKulozPozitifPpd', 'Hikayelerinde tüberküloz veya pozitif PPD var mı?'),
  yesOrNo('sonZamanlarYuksekAtes', 'Son zamanlarda yüksek ateş var mı?'),
  label('* Eğer 3 veya daha evet var ise enfeksiyon kontrol hemşiresine haber veriniz.', 'small'),
  findings('kardiyovaskulerSorunList', 'Kardiyovasküler Sorun', 'KardiyovaskulerSorun', true),
  note('kardiyovaskulerSorunAciklama', 'kardiyovaskulerSorunList', 12),
];

/** Limbs, posture and circulation. */
export const movement: Entry[] = [
  findings(
    'fonksiyonelAktiviteList',
    'Tüm ekstremiteleri bağımsız olarak hareket ettirebiliyor ve tüm fonksiyonel aktivitelerini gerçekleştirilebiliyor mu ?',
    'FonksiyonelAktivite',
  ),
  note('fonksiyonelAktiviteProtezler', 'fonksiyonelAktiviteList', 6),
  presence('dogumsalKalcaKirigi', 'Doğumsal Kalça Çıkığı:'),
  presence('deformite', 'Deformite:'),
  presence('dengesizYurume', 'Dengesiz Yürüme:'),
  presence('basiniTutma', 'Başını Tutma:'),
  presence('oturma', 'Oturma:'),
  presence('yurume', 'Yürüme:'),
  presence('kavrama', 'Kavrama:'),
  findings('periferikVaskulerList', 'Periferik Vasküler Sistem', 'PeriferikVaskuler'),
  text('periferikVaskulerAciklama', 'Description'),
];

/**
 * Ten codes stand at the top level, and four of them open two more each: 4 opens 5 and 6, 7 opens
 * 8 and 9, 10 opens 11 and 12, 13 opens 14 and 15. The codes 0 to 3, 16 and 17 open no further
 * cards. Code 17 has an explanation instead, which is a separate entry below and names that number
 * again. A code that is added here has to stand either in the top list or under the one that opens
 * it.
 */
const regions = openingCards(
  'ciltGorunumuBolgeList',
  'CiltGorunumuBolge',
  [0, 1, 2, 3, 4, 7, 10, 13, 16, 17],
  { 4: [5, 6], 7: [8, 9], 10: [11, 12], 13: [14, 15] },
);

/** Skin, food, and what leaves the body. */
export const digestion: Entry[] = [
  label('Cilt görünümü'),
  picks('ciltGorunumuDurumList', 'Durum', codes('CiltGorunumuDurum')),
  note('ciltGorunumuDurumAciklama', 'ciltGorunumuDurumList', 12),
  { ...regions, heading: 'Bölge' },
  note('ciltGorunumuBolgeAciklama', 'ciltGorunumuBolgeList', 17),

  label('Gastrointestinal Sistem'),
  pick('sindirimSistemi', 'Sindirim sistemi', codes('GastrointestinSindirimSistemi')),
  presence('bulantiKusma', 'Bulantı/Kusma'),
  text('gastrointestinAciklama', 'Description'),

  label('Beslenme'),
  picks('beslenmeSekliList', 'Beslenme Şekli', codes('BeslenmeSekli')),
  pick('istah', 'İştah', codes('Istah')),
  text('memeEmmeYogunlugu', 'Meme emme yoğunluğu/sıklığı:'),
  yesOrNo('kendiKendineEmiyorMu', 'Kendi kendine emiyor mu?:'),
  yesOrNo('yemeSorunuVarMi', 'Yeme sorunu var mı?:'),

  label('Gastro-Üriner Sistem'),
  yesOrNo('idrarYaparkenYanma', 'İdrar yaparken yanma:'),
  yesOrNo('sikIdrarYapma', 'Sık idrar yapma:'),
  yesOrNo('kizCocuksaAdetGoruyorMu', 'Kız çocuksa adet görüyor mu?:'),
  date('ilkAdetTarihi', 'İlk adet tarihi:', {
    dayOnly: true,
    picker: { title: t('SelectDate') },
    enabled: isSet('kizCocuksaAdetGoruyorMu'),
  }),
  yesOrNo('idrarRengindeDegisiklik', 'İdrar renginde değişiklik:'),
  yesOrNo('idrarKacirmaBesYasUstu', 'İdrar kaçırma (5 yaş üstü):'),
];

/** Teeth, sleep and hygiene. */
export const dailyLife: Entry[] = [
  picks('dislerList', 'Dişler', codes('Disler'), behind('dislerList', 2)),
  note('dislerAciklama', 'dislerList', 8),
  pick('uykuDuzeni', 'Uyku Düzeni', codes('UykuDuzeni')),
  note('uykuDuzeniSuresi', 'uykuDuzeni', 1, 'Süresi'),
  presence('gunduzUykusu', 'Gündüz Uykusu'),
  note('gunduzUykusuSuresi', 'gunduzUykusu', 1, 'Süresi'),
  pick('uykuDinlenme', 'Uykuda Dinlenme', codes('UykuDinlenme')),
  text('uykudaRahatsizlik', 'Uykuda rahatsızlık hissetiği durumlar:'),
  yesOrNo('uykuYanindaBiriniIster', 'Uykuya dalarken yanında birini ister:'),
  note('uykuYanindaBiriniIsterAciklama', 'uykuYanindaBiriniIster', 1),

  label('Kişisel Hijyen'),
  presence('destekIhtiyaci', 'Desteğe İhtiyacı'),
  text('banyoAliskanligi', 'Banyo Alışkanlığı Sıklığı'),
  text('agizBakimAliskanligi', 'Ağız bakım alışkanlığı sıklığı:'),
  text('tirasAliskanligi', 'Tıraş alışkanlığı sıklığı:'),
];
