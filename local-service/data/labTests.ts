/** A tube's tests: unit, reference range and the number of decimals; a range for infants where theirs differs. */
export interface LabTest {
  /**
   * Also serves as the key that another test's follows refers to, so both spellings must be
   * identical.
   */
  adi: string;
  /**
   * Empty for values without a unit, such as INR and pH, and for tests answered in words.
   */
  birim: string;
  /**
   * A lower bound of 0 doesn't mark a test in words: CRP has a real range of 0 to 5. Look at words
   * for that.
   */
  min: number;
  max: number;
  /**
   * Zero means whole numbers and differs from a missing value, so a default must be applied with
   * ?? and not with ||.
   */
  digits?: number;
  /**
   * Replaces both bounds together; for total bilirubin the upper one goes from 1.2 to 12.
   */
  infant?: [min: number, max: number];
  /** Answers in words. */
  words?: string[];
  /** The test with which its values rise and fall. */
  follows?: string;
}

export interface LabPanel {
  /**
   * Unique within the list below.
   */
  id: number;
  adi: string;
  tup: string;
  tests: LabTest[];
}

/**
 * Builds a test without a numeric range; its 0 to 0 bounds only satisfy the type. Repeated answers
 * are kept: an even draw from the three for Nitrit would give Negatif two times in three.
 */
const words = (adi: string, ...answers: string[]): LabTest => ({
  adi,
  birim: '',
  min: 0,
  max: 0,
  words: answers,
});

/**
 * Shared by the test itself and the two that follow it, so the link can't break through a changed
 * spelling.
 */
const HAEMOGLOBIN = 'Hemoglobin (HGB)';

/**
 * Erythrocytes stand before the haemoglobin they follow, so a single pass in list order meets the
 * follower first. The infant range of haematocrit is three times that of haemoglobin: 3 × 10.5 =
 * 31.5 and 3 × 19.5 = 58.5.
 */
export const labPanels: LabPanel[] = [
  {
    id: 1,
    adi: 'Hemogram',
    tup: 'Mor Kapaklı Tüp (EDTA)',
    tests: [
      { adi: 'Lökosit (WBC)', birim: '10^3/µL', min: 4, max: 10.5, infant: [6, 18] },
      { adi: 'Eritrosit (RBC)', birim: '10^6/µL', min: 4.1, max: 5.9, digits: 2, follows: HAEMOGLOBIN },
      { adi: HAEMOGLOBIN, birim: 'g/dL', min: 12, max: 16.5, infant: [10.5, 19.5] },
      { adi: 'Hematokrit (HCT)', birim: '%', min: 36, max: 50, infant: [31.5, 58.5], follows: HAEMOGLOBIN },
      { adi: 'Ortalama Eritrosit Hacmi (MCV)', birim: 'fL', min: 80, max: 98, infant: [88, 118] },
      { adi: 'Trombosit (PLT)', birim: '10^3/µL', min: 150, max: 400, digits: 0 },
      { adi: 'Nötrofil Yüzdesi', birim: '%', min: 42, max: 74 },
      { adi: 'Lenfosit Yüzdesi', birim: '%', min: 18, max: 45 },
    ],
  },
  {
    id: 2,
    adi: 'Biyokimya',
    tup: 'Sarı Kapaklı Tüp (Jelli)',
    tests: [
      { adi: 'Glukoz (Açlık)', birim: 'mg/dL', min: 70, max: 105, digits: 0, infant: [45, 100] },
      { adi: 'Üre', birim: 'mg/dL', min: 17, max: 43, digits: 0 },
      { adi: 'Kreatinin', birim: 'mg/dL', min: 0.6, max: 1.2, digits: 2, infant: [0.2, 0.6] },
      { adi: 'Sodyum (Na)', birim: 'mmol/L', min: 136, max: 145, digits: 0 },
      { adi: 'Potasyum (K)', birim: 'mmol/L', min: 3.5, max: 5.1 },
      { adi: 'Klor (Cl)', birim: 'mmol/L', min: 98, max: 107, digits: 0 },
      { adi: 'Kalsiyum (Ca)', birim: 'mg/dL', min: 8.6, max: 10.2 },
      { adi: 'Alanin Aminotransferaz (ALT)', birim: 'U/L', min: 5, max: 41, digits: 0 },
      { adi: 'Aspartat Aminotransferaz (AST)', birim: 'U/L', min: 5, max: 40, digits: 0 },
      { adi: 'Total Bilirubin', birim: 'mg/dL', min: 0.2, max: 1.2, digits: 2, infant: [0.2, 12] },
      { adi: 'C-Reaktif Protein (CRP)', birim: 'mg/L', min: 0, max: 5 },
      { adi: 'Albümin', birim: 'g/dL', min: 3.5, max: 5.2 },
    ],
  },
  {
    id: 3,
    adi: 'Koagülasyon',
    tup: 'Mavi Kapaklı Tüp (Sitratlı)',
    tests: [
      { adi: 'Protrombin Zamanı (PT)', birim: 'sn', min: 10.4, max: 13.5 },
      { adi: 'INR', birim: '', min: 0.8, max: 1.2, digits: 2 },
      { adi: 'Aktive Parsiyel Tromboplastin Zamanı (aPTT)', birim: 'sn', min: 25, max: 37 },
    ],
  },
  {
    id: 4,
    adi: 'Tam İdrar Tetkiki',
    tup: 'İdrar Kabı',
    tests: [
      { adi: 'İdrar pH', birim: '', min: 4.5, max: 8 },
      { adi: 'İdrar Dansitesi', birim: '', min: 1.005, max: 1.03, digits: 3 },
      words('Nitrit', 'Negatif', 'Negatif', 'Pozitif'),
      words('Protein', 'Negatif', 'Eser', '+', '++'),
      words('Lökosit Esteraz', 'Negatif', 'Negatif', '+'),
    ],
  },
  {
    id: 5,
    adi: 'Kardiyak Belirteçler',
    tup: 'Yeşil Kapaklı Tüp (Heparinli)',
    tests: [
      { adi: 'Troponin I (Yüksek Duyarlı)', birim: 'ng/L', min: 0, max: 19, digits: 0 },
      { adi: 'CK-MB Kitle', birim: 'ng/mL', min: 0, max: 5 },
    ],
  },
];
