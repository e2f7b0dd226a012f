/*
 * Defines which lines of a stored assessment are shown, in which order and on what condition, and
 * prepares the values they read. `recordLines` is a fixed list of descriptions, while `readable`
 * merges the allergy information with the section and reshapes some of its fields. The lines need
 * that result and not the raw section, because hasOedema, odemDereceleri and agizBakimAfterOther
 * exist only there. The problem lines come from the same table as the form pages, so field names
 * agree on both sides.
 */
import { caption, flagged, listed, written, yesOrNo } from '@/components/clinical/assessment/RecordView';
import { all, any, holds, type Inputs, isSet } from '@/components/engines/form/inputs';
import type { EnumItem } from '@/core/records/person';
import type { AdultAssessment } from './assessment';
import { POSSIBLE, PRESENT, problems } from './problems';

/**
 * The id of "Diğer" in agizBakimList. It decides both whether the explanation shows and where
 * `readable` cuts the list, and the two have to match for the explanation to stand right behind
 * its card.
 */
const OTHER = 9;

/**
 * Replaces the usual condition for the language and the number of children, so these two lines do
 * not depend on the inputs.
 */
const always = () => true;

/** Something of the past; its explanation shows with it. */
const event = (key: string, title: string, note = `${title} Açıklama`) => [
  flagged(title, key),
  written(note, `${key}Aciklama`, all(isSet(key), isSet(`${key}Aciklama`))),
];

/**
 * Hands over no condition for the explanation, unlike `event`, which asks for both the flag and
 * the text.
 */
const explained = (title: string, key: string) => [
  yesOrNo(title, key),
  written('Açıklama', `${key}Aciklama`),
];

/**
 * Shared by the heading and the five allergy lines, so that they go away together when the flag is
 * not set.
 */
const hasAllergies = isSet('alerjisiVar');
/**
 * With the flag set and only alerjiBesin filled in, the heading and the "Besin" line show and the
 * other four stay away.
 */
const allergy = (title: string, key: string) => written(title, key, all(hasAllergies, isSet(key)));

/** What shows of a stored assessment, in this order. */
export const recordLines = [
  written('Kullandığı Dil', 'kullandigiDil', always),
  flagged('İzolasyon İhtiyacı', 'izolasyonIhtiyaci'),
  flagged('Özel Dini Gereksinim', 'ozelDiniGereksinim'),
  written('Özel Dini Gereksinim Açıklama', 'ozelDiniGereksinimAciklama', isSet('ozelDiniGereksinim')),
  written('Çocuk Sayısı', 'cocukSayisi', always),
  flagged('Tercüman İhtiyacı', 'tercumanIhtiyaci'),
  flagged('Kısıtlama Ihtiyacı', 'kisitlamaIhtiyaci'),
  written('Kısıtlama Süresi', 'kisitlamaSuresi', isSet('kisitlamaIhtiyaci')),
  flagged('Ödem Varlığı', 'hasOedema'),
  written('Hasta Yakını', 'hastaYakini'),
  written('Dışkılama Alışkanlıkları', 'diskilamaAliskanliklari'),
  flagged('Adli Vaka', 'adliVaka'),
  flagged('Suisid Girişimi', 'suisidGirisimi'),
  listed('Bilinç Durumu', 'bilincDurumuList'),
  written('Sürekli Kullandığı İlaçlar', 'surekliKullandigiIlaclar'),
  listed('Ödem Derecelendirme', 'odemDereceleri', all(isSet('hasOedema'), isSet('odemDerecelendirme'))),
  listed('Alışkanlıklar', 'aliskanliklarList'),
  written('Diğer açıklama', 'aliskanliklarDiger', holds('aliskanliklarList', 3)),
  listed('Hastaneye Geliş Şekli', 'hastaneyeGelisSekliList'),
  listed('Hastaneye Yatma Nedeni', 'hastaneyeYatmaNedeniList'),
  listed('Geldiği Yer', 'geldigiYerList'),
  listed('Fiziksel Gereksinimleri Karşılama Durumu', 'fizikselGereksinimleriKarsilamaDurumuList'),
  listed('Beslenme Şekli', 'beslenmeSekliList'),
  written(
    'Beslenme Şekli Diğer açıklama',
    'beslenmeSekliAciklama',
    all(holds('beslenmeSekliList', 9), isSet('beslenmeSekliAciklama')),
  ),
  listed('Alerji', 'alerjiList'),
  written('Alerji Diğer Aciklama', 'alerjiDetay', all(holds('alerjiList', 9), isSet('alerjiDetay'))),
  caption('Alerji', hasAllergies),
  allergy('İlaç', 'alerjiIlac'),
  allergy('Etken Madde', 'alerjiEtkenMaddeleri'),
  allergy('Besin', 'alerjiBesin'),
  allergy('Flaster', 'alerjiFlaster'),
  allergy('Diğer', 'alerjiDiger'),
  listed('Kullandığı Protezler', 'kullandigiProtezlerList'),
  listed('Sosyal Faktörler', 'sosyalFaktorlerList'),
  listed('Hasta Kol Bandı', 'hastaKolBandiList'),
  listed('Soy Geçmişi(Kalıtımsal Hastalıklar)', 'soyGecmisiList'),
  written('Soy Geçmişi Diğer', 'soyGecmisiAciklama'),
  ...event('dahaOncedenHastaneyeYattimi', 'Daha Önce Hastaneye Yattı mı'),
  ...event('gecirilenAmeliyat', 'Geçirilen Ameliyatlar', 'Geçirilen Ameliyat Açıklama'),
  ...event('gecirilenHastaliklar', 'Geçirilen Hastalıklar'),
  flagged('Hastanın Beraberinde Getirdiği Değerli Eşyalar', 'degerliEsyalari'),
  flagged('Kronik Hastalığı Var Mı?', 'kronikHastalikVarMi'),
  written(
    'Kronik Hastalık Açıklama',
    'kronikHastalikAciklama',
    all(isSet('kronikHastalikVarMi'), isSet('kronikHastalikAciklama')),
  ),
  ...event('dahaOnceKanTransfuzyonu', 'Daha Önce Kan Transfüzyonu'),
  ...event('kanTransfuzyonReaksiyon', 'Kan Transfüzyonu Reaksiyonu'),
  listed('Agız Bakım İhtiyacı', 'agizBakimList'),
  written('Diğer', 'agizBakimAciklama', holds('agizBakimList', OTHER)),
  listed('', 'agizBakimAfterOther'),
  listed('Mobilizasyon', 'mobilizasyonList'),
  listed('Aktivite', 'aktiviteList'),
  listed('Uyku', 'uykuList'),
  written('Uyku Saat', 'uykuSaat', holds('uykuList', 2)),
  listed('İnkontinans', 'inkontinansList'),
  listed('Mevcut Girişimsel İşlemler', 'mevcutGirisimselIslemlerList'),
  listed('Konuşma', 'konusmaList'),
  listed('Kadın Hastalıkları', 'kadinHastaliklariList'),
  written('Son Adet Tarihi', 'sonAdetTarihi'),
  listed('Görme Tipi', 'gormeList'),
  listed('İzolasyon Tipi', 'izolasyonSekliList'),
  listed('Fiziksel Durum', 'fizikselDurumList'),
  listed('Beslenme Tipi', 'beslenmeList'),
  listed('Kardiyovasküler Tipi', 'kardiyovaskulerList'),
  listed('Genito Üriner Tipi', 'genitoUrinerList'),
  listed('Kas İskelet Tipi', 'kasIskeletList'),
  listed('İşitme Konuşma Tipi', 'isitmeKonusmaList'),
  listed('Deri Tipi', 'deriList'),
  listed('Nörolojik Tipi', 'norolojikList'),
  listed('Solunum Tipi', 'solunumList'),
  listed('Emosyonel Tipi', 'emosyonelList'),
  listed('Gis Tipi', 'gisList'),
  ...problems.flat().map(([key, title, storedTitle = title]) => listed(storedTitle, key)),
  written('Başvuru Nedeni', 'psikiyatriBasvuruNedeni'),
  written('Hastalık Öyküsü', 'psikiyatriHastalikOykusu'),
  ...explained('Suicid Girişimi Olmuş Mu?', 'psikiyatriSuicidOlmusMu'),
  ...explained('Suicid Düşüncesi Var Mı?', 'psikiyatriSuicidGirisimi'),
  ...explained('Homosid Girişimi Olmuş Mu?', 'psikiyatriHomosidOlmusMu'),
  ...explained('Homosid Düşüncesi Var Mı?', 'psikiyatriHomosidGirisimi'),
  yesOrNo('Eşyalara Zarar Verme İsteği?', 'psikiyatriEsyalaraZarar'),
];

/** The form asks for it under a name of its own: what it has found must not pass for none. */
const hasOedema = any(isSet('odemVarligi'), isSet('odemDerecelendirmeVarYok'));

/** The fields that the lines read. */
export function readable(
  { hemsireHastaTanilama: section = {}, hastaAlerjiInfo }: AdultAssessment,
  oedemaGrades: readonly EnumItem[],
): Inputs {
  // Takes out the four fields that are reshaped below; the others reach the result through the
  // spread. The cast checks nothing at run time. A missing section counts as {}, which gives an
  // empty oral care list and no problems.
  const {
    agizBakimList = [],
    bilincDurumuList,
    odemDerecelendirme,
    sonAdetTarihi,
  } = section as {
    /**
     * Split behind OTHER: ids 2, 9, 5 give [2, 9] and [5], with the explanation shown between
     * them. Without a 9, `findIndex` gives -1, the sum is 0, and the fallback to the full length
     * leaves the second part empty.
     */
    agizBakimList?: EnumItem[];
    /**
     * Only the first entry is kept for display, even if more are stored.
     */
    bilincDurumuList?: EnumItem[];
    /**
     * Looked up by id among the given grades. A missing grade becomes NaN, which equals no id, so
     * the list is empty.
     */
    odemDerecelendirme?: number;
    /**
     * A text such as "05.03.2024 00:00" becomes "05-03-2024", and the time is cut off. A text that
     * begins with a four-digit year does not match and is shown unchanged.
     */
    sonAdetTarihi?: string;
  };
  // Wraps a degree in a list of one entry, so a problem can be shown by `listed` just like a coded
  // answer. Degree 1 gives [POSSIBLE] and 2 gives [PRESENT]; a problem without a degree yields no
  // pair and keeps what the section holds.
  const named = problems.flat().flatMap(([key]) => {
    // Accepts a degree stored as text as well, and counts a missing one as 0.
    const degree = Number(section[key] ?? 0);
    return degree ? [[key, [degree === POSSIBLE.id ? POSSIBLE : PRESENT]]] : [];
  });
  // The explanation of "other" follows its card.
  const afterOther = agizBakimList.findIndex(({ id }) => Number(id) === OTHER) + 1 || agizBakimList.length;
  // Later spreads win, so the order matters: the section goes over the allergy information, and
  // the reshaped fields and the named problems go over the raw values of the section.
  return {
    ...hastaAlerjiInfo,
    ...section,
    agizBakimList: agizBakimList.slice(0, afterOther),
    agizBakimAfterOther: agizBakimList.slice(afterOther),
    bilincDurumuList: bilincDurumuList?.slice(0, 1),
    hasOedema: hasOedema(section),
    odemDereceleri: oedemaGrades.filter(({ id }) => id === Number(odemDerecelendirme)),
    sonAdetTarihi: sonAdetTarihi?.replace(/^(\d\d?)\D+(\d\d?)\D+(\d{4}).*/, '$1-$2-$3'),
    ...Object.fromEntries(named),
  };
}
