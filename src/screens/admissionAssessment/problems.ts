/**
 * Holds the nursing problems as one table from which both the form pages and the record view are
 * built. The outer array gives the page and the inner one the order on it. A row names the field,
 * the caption in the form and, where it differs, the caption in the record, which otherwise falls
 * back to the second. The field names are the keys under which answers are stored, so a spelling
 * such as idrarInkontinanasi has to stay as it is.
 */
type Problem = readonly [field: string, caption: string, storedCaption?: string];

/** The nursing problems by page. In a stored record some have another caption. */
export const problems: readonly (readonly Problem[])[] = [
  [
    ['yatagaBagimlilik', 'Yatağa Bağımlılık'],
    ['kendineYetememe', 'Kendine Yetememe'],
    ['kontraktur', 'Kontraktür'],
    ['infeksiyon', 'İnfeksiyon'],
    ['kasinti', 'Kaşıntı'],
    ['kanama', 'Kanama'],
    ['terleme', 'Terleme'],
    ['travma', 'Travma'],
  ],
  [
    ['digitalAlmasi', 'Digital Alması', 'Digital alması'],
    ['kortizonAlmasi', 'Kortizon Alması', 'Kortizon alması'],
    ['antikoagulenAlmasi', 'Antikoagülan Alması', 'Antikoagülan alması'],
    ['kemoterapiAlmasi', 'Kemoterapi Alması', 'Kemoterapi alması'],
    ['radyoterapiAlmasi', 'Radyoterapi Alması', 'Radyoterapi alması'],
    ['hiperalimantasyon', 'Hiperalimantasyon'],
    ['idrarInkontinanasi', 'İdrar İnkontinansı', 'İdrar inkontinanası'],
    ['gaitaInkontinansi', 'Gaita İnkontinansı', 'Gaita inkontinansı'],
    ['basiYarasi', 'Bası Yarası', 'Basi Yarasi'],
  ],
  [
    ['ajitasyon', 'Ajitasyon'],
    ['depresifBelirtiler', 'Depresif Belirtiler'],
    ['oryantasyonBozuklugu', 'Oryantasyon Bozukluğu'],
    ['bilincBozuklugu', 'Bilinç Bozukluğu'],
    ['koma', 'Koma'],
    ['isitmeKaybi', 'İşitme Kaybı'],
    ['gormeKaybi', 'Görme Kaybı', 'Görme Kaybi'],
    ['bedenselImgesindeDegisiklik', 'Beden İmgesinde Değişiklik'],
    ['ameliyat', 'Ameliyat'],
  ],
  [
    ['tetkik', 'Tetkik'],
    ['tedavi', 'Tedavi'],
    ['egitimGereksinimi', 'Eğitim Gereksinimi'],
    ['konusamama', 'Konuşamama'],
    ['sicakIntoleransi', 'Sıcak İntoleransı'],
    ['sogukIntoleransi', 'Soğuk İntoleransı'],
  ],
];

/**
 * The two ids are the degrees a problem field holds. The record view shows this entry for degree 1
 * and PRESENT for any other degree that is not zero.
 */
export const POSSIBLE = { id: 1, adi: 'Olası' };
export const PRESENT = { id: 2, adi: 'Mevcut' };
