/** The hospital's units. Group and speciality codes are those by which the service tells kinds of units apart. */

export type UnitKind =
  | 'clinic'
  | 'intensiveCare'
  | 'polyclinic'
  | 'emergency'
  | 'observation'
  | 'operatingRoom'
  | 'dialysis'
  | 'radiology'
  | 'nuclearMedicine'
  | 'pharmacy';

/**
 * A unit as it is written down by hand. It has no id of its own, and its branch is a key, not the
 * branch record, so the id and name of the branch are looked up in branches.
 */
export interface UnitSeed {
  /**
   * No two seeds share a name; units that agree in all other fields, such as the three of
   * radiology, can be told apart only by it.
   */
  adi: string;
  kind: UnitKind;
  /**
   * Goes with kind one to one: each clinic has 2, each intensive care unit 3, each polyclinic 4.
   * The type doesn't tie the two together, so a seed with a mismatched pair would still compile.
   */
  grubu: number;
  /**
   * Finer than the branch: the units under cocuk have 1500, 1510 or 1596. It is text, like the
   * speciality code in the staff seeds, so compare the two as strings.
   */
  uzmanlikKodu: string;
  /**
   * Refers to branches, which is declared further down; that works because the reference is to its
   * type and needs no value at run time.
   */
  brans: keyof typeof branches;
  /**
   * Present for clinics, intensive care and observation units. The other kinds leave it out, so a
   * missing value means that no rooms are described, and code that counts beds must allow for
   * undefined.
   */
  rooms?: number;
  /**
   * The clinics give rooms without this, so whoever lays out the beds must supply a number for
   * them. Where both are there, the beds are the product: the general intensive care unit has 2 x
   * 5 = 10.
   */
  bedsPerRoom?: number;
}

/** Branch groups by id. */
export const branches = {
  dahiliye: { id: 200022, adi: 'İÇ HASTALIKLARI' },
  cerrahi: { id: 200030, adi: 'GENEL CERRAHİ' },
  ortopedi: { id: 200041, adi: 'ORTOPEDİ VE TRAVMATOLOJİ' },
  kadinDogum: { id: 200050, adi: 'KADIN HASTALIKLARI VE DOĞUM' },
  cocuk: { id: 200055, adi: 'ÇOCUK SAĞLIĞI VE HASTALIKLARI' },
  acil: { id: 200079, adi: 'ACİL TIP' },
  enfeksiyon: { id: 200012, adi: 'ENFEKSİYON HASTALIKLARI' },
  psikiyatri: { id: 200014, adi: 'RUH SAĞLIĞI VE HASTALIKLARI' },
  anestezi: { id: 200060, adi: 'ANESTEZİYOLOJİ VE REANİMASYON' },
  kardiyoloji: { id: 200016, adi: 'KARDİYOLOJİ' },
  nefroloji: { id: 200025, adi: 'NEFROLOJİ' },
  radyoloji: { id: 200070, adi: 'RADYOLOJİ' },
  nukleer: { id: 200074, adi: 'NÜKLEER TIP' },
  eczane: { id: 200090, adi: 'ECZANE' },
} as const;

/**
 * Several units can share a branch or a kind, so neither is enough to find one: cerrahi has a
 * clinic, an operating room and a polyclinic, and a search by branch alone would stop at the
 * clinic, which comes first. Polyclinics don't stand together either, so select them by kind and
 * not by a range of positions. If positions are turned into ids, new units belong at the end,
 * where they move no others.
 */
export const unitSeeds: UnitSeed[] = [
  {
    adi: 'İÇ HASTALIKLARI KLİNİĞİ',
    kind: 'clinic',
    grubu: 2,
    uzmanlikKodu: '1000',
    brans: 'dahiliye',
    rooms: 6,
  },
  {
    adi: 'GENEL CERRAHİ KLİNİĞİ',
    kind: 'clinic',
    grubu: 2,
    uzmanlikKodu: '2000',
    brans: 'cerrahi',
    rooms: 5,
  },
  { adi: 'ORTOPEDİ KLİNİĞİ', kind: 'clinic', grubu: 2, uzmanlikKodu: '2300', brans: 'ortopedi', rooms: 4 },
  {
    adi: 'KADIN DOĞUM KLİNİĞİ',
    kind: 'clinic',
    grubu: 2,
    uzmanlikKodu: '3000',
    brans: 'kadinDogum',
    rooms: 4,
  },
  { adi: 'ÇOCUK SERVİSİ', kind: 'clinic', grubu: 2, uzmanlikKodu: '1500', brans: 'cocuk', rooms: 4 },
  {
    adi: 'ENFEKSİYON HASTALIKLARI KLİNİĞİ',
    kind: 'clinic',
    grubu: 2,
    uzmanlikKodu: '1200',
    brans: 'enfeksiyon',
    rooms: 3,
  },
  {
    adi: 'PSİKİYATRİ KLİNİĞİ',
    kind: 'clinic',
    grubu: 2,
    uzmanlikKodu: '1400',
    brans: 'psikiyatri',
    rooms: 2,
  },
  {
    adi: 'YENİDOĞAN YOĞUN BAKIM',
    kind: 'intensiveCare',
    grubu: 3,
    uzmanlikKodu: '1510',
    brans: 'cocuk',
    rooms: 1,
    bedsPerRoom: 8,
  },
  {
    adi: 'GENEL YOĞUN BAKIM',
    kind: 'intensiveCare',
    grubu: 3,
    uzmanlikKodu: '1100',
    brans: 'anestezi',
    rooms: 2,
    bedsPerRoom: 5,
  },
  { adi: 'DAHİLİYE POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '1000', brans: 'dahiliye' },
  {
    adi: 'KARDİYOLOJİ POLİKLİNİĞİ',
    kind: 'polyclinic',
    grubu: 4,
    uzmanlikKodu: '1070',
    brans: 'kardiyoloji',
  },
  { adi: 'KADIN DOĞUM POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '3000', brans: 'kadinDogum' },
  { adi: 'ENFEKSİYON POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '1200', brans: 'enfeksiyon' },
  { adi: 'ACİL SERVİS', kind: 'emergency', grubu: 1, uzmanlikKodu: '4400', brans: 'acil' },
  {
    adi: 'ACİL MÜŞAHEDE',
    kind: 'observation',
    grubu: 9,
    uzmanlikKodu: '4400',
    brans: 'acil',
    rooms: 2,
    bedsPerRoom: 4,
  },
  {
    adi: 'ÇOCUK MÜŞAHEDE',
    kind: 'observation',
    grubu: 9,
    uzmanlikKodu: '1596',
    brans: 'cocuk',
    rooms: 1,
    bedsPerRoom: 4,
  },
  { adi: 'HEMODİYALİZ ÜNİTESİ', kind: 'dialysis', grubu: 16, uzmanlikKodu: '1030', brans: 'nefroloji' },
  { adi: 'AMELİYATHANE 1', kind: 'operatingRoom', grubu: 5, uzmanlikKodu: '2000', brans: 'cerrahi' },
  { adi: 'AMELİYATHANE 2', kind: 'operatingRoom', grubu: 5, uzmanlikKodu: '2300', brans: 'ortopedi' },
  { adi: 'RADYOLOJİ', kind: 'radiology', grubu: 26, uzmanlikKodu: '1900', brans: 'radyoloji' },
  { adi: 'NÜKLEER TIP', kind: 'nuclearMedicine', grubu: 97, uzmanlikKodu: '1950', brans: 'nukleer' },
  { adi: 'MERKEZ ECZANE', kind: 'pharmacy', grubu: 40, uzmanlikKodu: '9000', brans: 'eczane' },
  {
    adi: 'BİLGİSAYARLI TOMOGRAFİ',
    kind: 'radiology',
    grubu: 26,
    uzmanlikKodu: '1900',
    brans: 'radyoloji',
  },
  { adi: 'MANYETİK REZONANS', kind: 'radiology', grubu: 26, uzmanlikKodu: '1900', brans: 'radyoloji' },
  {
    adi: 'GENEL CERRAHİ POLİKLİNİĞİ',
    kind: 'polyclinic',
    grubu: 4,
    uzmanlikKodu: '2000',
    brans: 'cerrahi',
  },
  { adi: 'ORTOPEDİ POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '2300', brans: 'ortopedi' },
  { adi: 'ÇOCUK POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '1500', brans: 'cocuk' },
  { adi: 'PSİKİYATRİ POLİKLİNİĞİ', kind: 'polyclinic', grubu: 4, uzmanlikKodu: '1400', brans: 'psikiyatri' },
];
