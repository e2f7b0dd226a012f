/*
 * Turns a stored assessment into the lines that are shown for reading. `hasLines` tells whether
 * there is anything to show, `readable` flattens the parts of the assessment into one object of
 * inputs, and `recordLines` names the keys to read from it. The conditions are functions of those
 * inputs, so the list is built once and serves each assessment. Its keys have to match those of
 * the form pages, since a line finds its value by key alone.
 */
import {
  caption,
  flagged,
  listed,
  named,
  paired,
  written,
} from '@/components/clinical/assessment/RecordView';
import { all, any, type Inputs, isSet } from '@/components/engines/form/inputs';
import type { EnumItem } from '@/core/records/person';
import { type ChildAssessment, MAIN } from './assessment';

/**
 * For lines that stay whatever the inputs hold, such as the parents' names and numbers.
 */
const always = () => true;
/** A number shows even if it is 0. */
const isNotBlank =
  (key: string) =>
  ({ [key]: value }: Inputs) =>
    value !== '';

/** Chosen codes, and the text that explains them. */
const explained = (title: string, key: string, note = 'Açıklama') => [
  listed(title, `${key}List`),
  written(note, `${key}Aciklama`, all(isSet(`${key}List`), isSet(`${key}Aciklama`))),
];

/**
 * Makes the four lines of one habit, under the keys that the form's helper of the same name
 * builds. The three details depend on the checkbox, so an amount that is still stored after the
 * box was cleared does not show.
 */
function habit(title: string, name: string) {
  const key = `${name}Kullanimi`;
  // Inside this function `caption` is the text of the line and hides the imported builder of that
  // name. A stored 0 passes the condition, since only the empty string is refused.
  const amount = (caption: string, field: string) =>
    written(caption, field, all(isSet(key), isNotBlank(field)));
  return [
    flagged(title, key),
    amount('Miktar(Gün)', `${key}MiktarGun`),
    amount('Süre(Yıl)', `${key}SureYil`),
    written('Bırakma Tarihi:', `${name}BirakmaTarihi`, all(isSet(key), isSet(`${name}BirakmaTarihi`))),
  ];
}

/** Lines that show only with the codes that they belong to. */
const under =
  (list: string) =>
  (title: string, key: string, visible = isSet(key)) =>
    written(title, key, all(isSet(list), visible));

// The form asks for the vital signs whether or not a finding is picked: none may pass for not measured.
const hasPressure = any(...['yasamBulgulariList', 'kanBasinci1', 'kanBasinci2'].map((key) => isSet(key)));
/**
 * Needs both the list and the line's own field: 'alerjiBesinAciklama' shows only if it is set and
 * alerjiList is set too.
 */
const allergy = under('alerjiList');
/**
 * The two ages replace the default condition with `isNotBlank`, so that an age of 0 still shows.
 */
const relative = under('soygecmisList');
const contact = under('hastaYakiniList');
/**
 * Hangs on the same field as the second 'Alerji' caption, so none of these lines can appear
 * without it.
 */
const known = under('alerjisiVar');

/** What shows of a stored assessment, in this order. */
export const recordLines = [
  written('Çocukla kalacak kişiler', 'cocuklaKalacakKisiler', always),
  written('Anne Adı Soyadı:', 'anneAdiSoyadi', always),
  written('Anne Tc No:', 'anneTcNo', always),
  written('Baba Adı Soyadı:', 'babaAdiSoyadi', always),
  written('Baba Tc No:', 'babaTcNo', always),
  flagged('Doğum Sonrası Aşı çizelgesine uyuluyor mu?:', 'dogumSonrasiAsi'),
  flagged('Ölüm-Ayrılık: Yakın dönemde ailede yaşanmış bir kayıp var mı?:', 'olumAyrilik'),
  written('Açıklama', 'olumAyrilikAciklama'),
  flagged('Geçirilmiş ameliyat', 'gecirilmisAmeliyat'),
  written('Açıklama', 'gecirilmisAmeliyatAciklama'),
  ...habit('Sigara kullanıyor mu?:', 'sigara'),
  ...habit('Alkol kullanıyor mu?:', 'alkol'),
  ...habit('Madde alışkanlığı:', 'madde'),
  flagged('Hastanın Değerli Eşyaları:', 'hastaDegerliEsya'),

  listed('Bilgi kaynağı', 'bilgiKaynagiList'),
  ...explained('Kol Bandı Durumu', 'hastaKolBandiDurum'),
  ...explained('Hastanın Şuur Durumu', 'hastaninSuurDurumu'),
  listed('Hastanın Kol Bandı', 'hastaKolBandiList'),
  ...explained('Geliş Nedeni', 'gelisNedeni'),
  ...explained('Gönderen Bölüm', 'gonderenBolum'),
  ...explained('Sosyal Güvencesi', 'hastaninSosyalGuvencesi'),
  listed('Sosyo-Ekonomik Düzey', 'sosyoEkonomikDuzeyList'),
  listed('Tercüman Gereksinimi', 'hastaninTercumanGereksinimiList'),
  ...explained('Gerçirilmiş/Kronik Hastalıklar', 'gecirilmisKronikHastalik'),
  ...explained('Çocukluk Aşıları', 'cocuklukAsilari'),
  listed('Kullandığı Protezler', 'kullandigiProtezlerList'),

  listed('Yaşam Bulguları', 'yasamBulgulariList'),
  caption('Kan Basıncı(mmHg)', hasPressure),
  paired(written('', 'kanBasinci1', hasPressure), written('', 'kanBasinci2', hasPressure)),
  written('Nabız(/dk)', 'nabiz'),
  written('Solunum(/dk)', 'solunum'),
  written('Vücut ısısı', 'vucutIsisi'),
  written('SpO2', 'spo2'),
  listed('Emosyonel Durum', 'emosyonelDurumList'),

  listed('Alerji', 'alerjiList'),
  allergy('Besin Açıklama', 'alerjiBesinAciklama'),
  allergy('Diğer Açıklama', 'alerjiAciklama'),
  named('Alerji Etken Madde', 'etkenMaddeler'),
  caption('Alerji', isSet('alerjisiVar')),
  known('İlaç', 'alerjiIlac'),
  known('Etken Madde', 'alerjiEtkenMaddeleri'),
  known('Besin', 'alerjiBesin'),
  known('Flaster', 'alerjiFlaster'),
  known('Diğer', 'alerjiDiger'),

  listed('Soygeçmiş', 'soygecmisList'),
  relative('Soygeçmiş Anne Açıklama', 'soygecmisAnneAciklama'),
  relative('Soygeçmiş Anne Yaş', 'soygecmisAnneYas', isNotBlank('soygecmisAnneYas')),
  relative('Soygeçmiş Baba Açıklama', 'soygecmisBabaAciklama'),
  relative('Soygeçmiş Baba Yaş', 'soygecmisBabaYas', isNotBlank('soygecmisBabaYas')),
  relative('Soygeçmiş Kardeş Açıklama', 'soygecmisKardesAciklama'),
  relative('Soygeçmiş Diğer Açıklama', 'soygecmisDigerAciklama'),

  listed('Kullandığı İlaçlar', 'kullandigiIlaclarList'),
  ...explained('Hastaneye Geliş Şekli', 'hastaneyeGelisSekli', 'Hastaneye Geliş Şekli Açıklama'),
  ...explained('Kan Transfüzyonu', 'kanTransfuzyonu', 'Kan Transfüzyonu Açıklama'),
  listed('Haber Verilecek Hasta Yakını', 'hastaYakiniList'),
  contact('Hasta Yakını Adı Soyadı', 'hastaYakiniAdiSoyadi'),
  contact('Hasta Yakını Tel', 'hastaYakiniTel'),
  contact('Yakınlık Derecesi', 'hastaYakiniYakinlikDerecesi'),
  listed('Hastanın Kabulü', 'hastaninKabuluList'),
];

/**
 * The keys that `readable` rewrites with `dayOf`. They have to match what `habit` builds from its
 * names; a habit added there needs its date here too, or it shows as stored.
 */
const quittingDates = ['sigaraBirakmaTarihi', 'alkolBirakmaTarihi', 'maddeBirakmaTarihi'];

/** Day, month and year, whatever stands between them; a text that names no day stays as it is. */
function dayOf(stored: unknown) {
  // Wants one or two digits, one or two digits and then four, and ignores what follows, such as a
  // time. '3.5.2024 00:00' gives '3', '5' and '2024', as slice(1) drops the whole match. A text
  // that begins with the year does not match, and neither does a missing value, which String turns
  // into a word.
  const parts = /^\s*(\d{1,2})\D+(\d{1,2})\D+(\d{4})/.exec(String(stored))?.slice(1);
  // The parts '3', '5' and '2024' become '03-05-2024'. Without a match the stored value itself is
  // returned and not its text, so a missing date stays missing and `isSet` can still hide its
  // line.
  return parts?.map((part) => part.padStart(2, '0')).join('-') ?? stored;
}

/**
 * Either part is enough: an assessment without its main section still has lines if substances are
 * stored.
 */
export const hasLines = (whole: ChildAssessment) =>
  Boolean(whole[MAIN]) || isSet('alerjiEtkenMaddeList')(whole);

/** The fields that the lines read. */
export function readable({
  [MAIN]: section = {},
  hastaAlerjiInfo,
  alerjiEtkenMaddeList,
}: ChildAssessment): Inputs {
  // The list may be null or absent; both become an empty list, and entries without a substance are
  // dropped below.
  const substances = (alerjiEtkenMaddeList ?? []) as { etkenMadde?: EnumItem }[];
  // Later spreads win. The section replaces allergy fields of the same name, and the shortened
  // dates come last so that they replace the raw ones from the section. Spreading a null allergy
  // part adds nothing.
  return {
    ...(hastaAlerjiInfo as Inputs | null),
    ...section,
    etkenMaddeler: substances.flatMap(({ etkenMadde }) => etkenMadde ?? []),
    ...Object.fromEntries(quittingDates.map((key) => [key, dayOf(section[key])])),
  };
}
