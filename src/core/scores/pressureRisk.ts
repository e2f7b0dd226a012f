/** An item's field, its caption and its code list, in which an entry's id is its points. */
type Item = readonly [field: string, caption: string, codes: string];
/** A risk factor's field, holding 1 or 0, and its caption. */
type Factor = readonly [field: string, caption: string];

/**
 * A scale is plain data that `pressureRisk` reads: the points of the items and of the factors
 * present make one total, and the first band whose lower bound the total reaches gives the text.
 * On some scales a low total means danger, on others a high one; only the band texts tell which,
 * so the function needs no case for either.
 */
export interface PressureScale {
  items: readonly Item[];
  /**
   * Factors without `factorPoints` are still part of the scale but leave the total as it is.
   */
  factors: readonly Factor[];
  /** What each factor that is present adds to the total. */
  factorPoints?: number;
  /** The lowest total of each band with the band's text, which goes into stored records; the highest band first. */
  bands: readonly (readonly [from: number, risk: string])[];
}

/**
 * This tuple and the three after it belong to both `braden` and `bradenQ`. Both scales therefore
 * read the same field of a record, and a change here changes both.
 */
const perception: Item = ['bradenDuygusalAlgi', 'Duygusal Algı', 'IndikatorBasiRiskBradenDuygusalAlgi'];
const moisture: Item = [
  'bradenDerininNemDurumu',
  'Derinin Nem Durumu',
  'IndikatorBasiRiskBradenDerininNemDurumu',
];
const mobility: Item = ['bradenHareket', 'Hareket', 'IndikatorBasiRiskBradenHareket'];
const nutrition: Item = ['bradenBeslenme', 'Beslenme', 'IndikatorBasiRiskBradenBeslenme'];

/**
 * This factor and `obesity` stand outside the list below because `braden` and `bradenQ` put them
 * first in opposite order.
 */
const nourishment: Factor = ['beslenmeBozuklugu', 'Beslenme Bozukluğu'];
const obesity: Factor = ['obezite', 'Obezite'];
/**
 * It has a name so that `bradenQ` can leave it out. The filter there compares by identity, so an
 * equal tuple written out in the list would not be recognised and would stay in.
 */
const vessels: Factor = ['periferikVaskulerHastalik', 'Periferik Vasküler Hastalık'];
const factors: readonly Factor[] = [
  ['diabet', 'Diabet'],
  ['yaslilik', 'Yaşlılık (65 Yaş Üzeri):'],
  ['zayiflik', 'Zayıflık'],
  ['dolasimBozuklugu', 'Dolaşım Bozukluğu'],
  ['odem', 'Ödem'],
  ['anemi', 'Anemi'],
  ['hipotansiyon', 'Hipotansiyon'],
  ['ngsIleBeslenme', 'NGS ile Beslenme'],
  ['hareketKisitliligi', 'Hareket Kısıtlılığı'],
  ['radyoterapi', 'Radyoterapi'],
  ['steroidKullanimi', 'Steroid Kullanımı'],
  ['hipertermi', 'Hipertermi'],
  ['hipotermi', 'Hipotermi'],
  ['yatagaBagimlilik', 'Yatağa Bağımlılık'],
  ['buyukAmeliyat', 'Büyük Ameliyat'],
  ['travma', 'Travma'],
  ['anoreksia', 'Anoreksia Kaşeksi'],
  ['svo', 'SVO'],
  vessels,
  ['surtunme', 'Sürtünme'],
  ['dehitratasyon', 'Dehitratasyon'],
  ['sigara', 'Sigara'],
  ['azalmisMental', 'Azalmıs Mental'],
];

/**
 * `braden` and `norton` share both texts, while `bradenQ` has its own wording for the same two
 * outcomes.
 */
const NO_RISK = 'Risk yok haftada bir değerlendir.';
const HIGH_RISK = 'Yüksek risk hergün değerlendir.';

/**
 * A low total is the risky one: six items of 3 points give 18 and no risk, and one point less
 * gives high risk. A record without any choice totals 0 and so reads as high risk.
 */
export const braden: PressureScale = {
  items: [
    perception,
    moisture,
    mobility,
    ['bradenAktivite', 'Fiziksel Aktivite', 'IndikatorBasiRiskBradenAktivite'],
    nutrition,
    ['bradenSurtunme', 'Sürtünme', 'IndikatorBasiRiskBradenSurtunme'],
  ],
  factors: [nourishment, obesity, ...factors],
  bands: [
    [18, NO_RISK],
    [0, HIGH_RISK],
  ],
};

/**
 * The limit is 16 over five items: five times 3 is 15, still high risk, and raising one item to 4
 * reaches the upper band.
 */
export const norton: PressureScale = {
  items: [
    ['nortonFizik', 'Fiziksel Durum', 'IndikatorBasiRiskNortonFizikselDurum'],
    ['nortonMental', 'Mental Durum', 'IndikatorBasiRiskNortonMetalDurum'],
    ['nortonMobilite', 'Mobilite', 'IndikatorBasiRiskNortonMobiliteTipi'],
    ['nortonInkontinans', 'Inkontinans', 'IndikatorBasiRiskNortonInkontinansTipi'],
    ['nortonAktivite', 'Aktivite', 'IndikatorBasiRiskNortonAktiviteTipi'],
  ],
  factors: [],
  bands: [
    [16, NO_RISK],
    [0, HIGH_RISK],
  ],
};

/** For children under five. */
export const bradenQ: PressureScale = {
  items: [
    perception,
    moisture,
    mobility,
    ['qBradenFizikselAktivite', 'Fiziksel Aktivite', 'IndikatorBasiRiskQBradenFizikselAktivite'],
    nutrition,
    ['qBradenSurtunme', 'Sürtünme', 'IndikatorBasiRiskQBradenSurtunme'],
    [
      'qBradenDokuPerfuzyonuVeOksijenasyon',
      'Doku Perfüzyonu ve Oksijenasyon',
      'IndikatorBasiRiskQBradenDokuPerfuzyonuVeOksijenasyon',
    ],
  ],
  factors: [obesity, nourishment, ...factors.filter((factor) => factor !== vessels)],
  bands: [
    [16, 'RİSK YOK'],
    [0, 'YÜKSEK RİSK'],
  ],
};

/** For newborns. */
export const northampton: PressureScale = {
  items: [
    ['northamptonGestasyonHaftasi', 'Gestasyon Haftası', 'IndikatorBasiRiskNorthamptonGestasyonHaftasi'],
    ['northamptonAgirlik', 'Ağırlık', 'IndikatorBasiRiskNorthamptonAgirlik'],
    ['northamptonYas', 'Yaş(postnatal)', 'IndikatorBasiRiskNorthamptonYas'],
    ['northamptonCiltButunlugu', 'Cilt Bütünlüğü', 'IndikatorBasiRiskNorthamptonCiltButunlugu'],
    ['northamptonIsiKontrolu', 'Isı Kontrolü', 'IndikatorBasiRiskNorthamptonIsiKontrolu'],
    ['northamptonHareketlilik', 'Hareketlilik', 'IndikatorBasiRiskNorthamptonHareketlilik'],
    ['northamptonBeslenmeDurumu', 'Beslenme Durumu', 'IndikatorBasiRiskNorthamptonBeslenmeDurumu'],
    ['northamptonBakimDuzeyi', 'Bakım Düzeyi', 'IndikatorBasiRiskNorthamptonBakimDuzeyi'],
  ],
  factors: [
    ['northamptonIntravenozKanulVarligi', 'İntravenöz kanül varlığı'],
    ['northamptonEkstravasyonVarligi', 'Ekstravasyon varlığı'],
    ['northamptonArteriyelKataterVarligi', 'Arteriyel Katater varlığı:'],
    ['northamptonYara', 'Yara'],
    ['northamptonDogumTravmasi', 'Doğum Travması'],
    ['northamptonBezDermatiti', 'Bez Dermatiti'],
    ['northamptonElektrolitDengesizligi', 'Elektrolit dengesizliği'],
    ['northamptonKordonKlempi', 'Kordon Klempi'],
    ['northamptonOdem', 'Ödem'],
    ['northamptonSantralVenozKatater', 'Santral venöz katater'],
    ['northamptonUmblikalKatater', 'Umblikal katater'],
    ['northamptonPeritonDiyalizKatateri', 'Periton diyaliz katateri'],
    ['northamptonDrenVarligi', 'Dren Varlığı'],
    ['northamptonFototerapi', 'Fototerapi'],
  ],
  factorPoints: 2,
  bands: [
    [25, 'ÇOK YÜKSEK RİSK'],
    [16, 'YÜKSEK RİSK'],
    [9, 'ORTA RİSK'],
    [0, 'DÜŞÜK RİSK'],
  ],
};

/** The total and its band. An item without a choice counts 0. */
export function pressureRisk(
  { items, factors, factorPoints = 0, bands }: PressureScale,
  record: Readonly<Record<string, unknown>>,
) {
  // A form may hold a choice as text, so '3' counts as 3. Missing or unreadable values become 0; a
  // single NaN would otherwise spoil the sum, fail every band's comparison and leave the risk
  // empty.
  const points = items.map(([field]) => Number(record[field]) || 0);
  // Any value that reads as a number other than 0 marks a factor as present, and it counts once
  // whatever its size.
  const present = factors.filter(([field]) => Number(record[field])).length;
  // On the newborn scale 9 points from the items and four factors make 9 + 4 * 2 = 17, which lifts
  // the result from the band at 9 to the one at 16.
  const total = points.reduce((sum, next) => sum + next, 0) + present * factorPoints;
  // The search takes the first match, so the bands must run from high to low: with 0 in front,
  // every total from 0 up would end in that band. The empty text is left for a total below the
  // last bound, which only negative points could bring.
  return { total, risk: bands.find(([from]) => total >= from)?.[1] ?? '' };
}
