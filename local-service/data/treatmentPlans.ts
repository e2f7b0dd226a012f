/*
 * Holds the drug orders that stays and polyclinic visits are filled with, and the checks made on
 * drug names. Orders are built once by give when the module loads, then picked by diagnosis code
 * from the table for children or for adults; a code that the chosen table lacks yields an empty
 * list, with no fallback to the other table. Many orders are shared between diagnoses, so callers
 * must copy an order before changing it. The checks for warnings, antibiotics and pack codes
 * compare the beginning of the drug name, which makes the spelling of the names part of the logic.
 */
import type { Stay } from '../hospital';

/** Drug, route (StokIlacKullanimSekli), dose, hours of the day, what is special about it. */
export type TreatmentPlan = [
  drug: string,
  route: number,
  doz: string,
  hours: string[],
  special?: { luzumHalinde?: 1; aciklama?: string; stopped?: true; unapproved?: true },
];

/**
 * Names and numbers are paired by position, and the numbers have gaps: INHALED is 6 and TUBE is
 * 17. A route added to one side needs its number at the same place on the other.
 */
const [INFUSION, VEIN, MUSCLE, SKIN, INHALED, MOUTH, TUBE] = [1, 2, 3, 4, 6, 7, 17];

/**
 * Even a single hour is a list, because give counts the entries to write the dose: MORNING with
 * one unit becomes "1x1".
 */
const MORNING = ['08:00'];
const NIGHT = ['22:00'];
const TWICE = ['08:00', '20:00'];
const THRICE = ['06:00', '14:00', '22:00'];
/**
 * Six hours apart around the clock, 23:00 to 05:00 included, as THRICE is eight hours apart.
 */
const FOUR_TIMES = ['05:00', '11:00', '17:00', '23:00'];
const MEALS = ['07:30', '12:30', '18:30'];

/** So many units at each of the hours. */
const give = (
  drug: string,
  route: number,
  hours: string[],
  units = '1',
  special?: TreatmentPlan[4],
): TreatmentPlan => [drug, route, `${hours.length}x${units}`, hours, special];

/**
 * The first half of the dose comes from the number of hours, so the two can't disagree: two hours
 * and one unit give "2x1". The text in aciklama is for people to read; nothing here computes with
 * it.
 */
const ceftriaxone = give('SEFTRİAKSON 1 G FLAKON', INFUSION, ['06:00', '18:00'], '1', {
  aciklama: '100 ml SF içinde, 30 dakikada',
});
const cefazolin = give('SEFAZOLİN 1 G FLAKON', VEIN, THRICE);
const meropenem = give('MEROPENEM 1 G FLAKON', VEIN, THRICE);
/**
 * Units count packs at each hour, not in a day: "2x2" is two vials of 500 mg at 08:00 and two at
 * 20:00, so 1000 mg each time.
 */
const vancomycin = give('VANKOMİSİN 500 MG FLAKON', INFUSION, TWICE, '2', { aciklama: 'En az 2 saatte' });
const piperacillin = give('PİPERASİLİN TAZOBAKTAM 4,5 G FLAKON', INFUSION, FOUR_TIMES);
const metronidazole = give('METRONİDAZOL 500 MG/100 ML FLAKON', INFUSION, THRICE);
/**
 * The name must go on beginning with ENOKSAPARİN: warningAgainst matches it for a Heparin warning,
 * and hasPackCode for the code on the pack. E11 writes out an order of its own because it needs
 * two doses a day, "2x1", instead of this "1x1".
 */
const enoxaparin = give('ENOKSAPARİN 4000 IU ENJEKTÖR', SKIN, ['20:00']);
const aspirin = give('ASETİLSALİSİLİK ASİT 100 MG TABLET', MOUTH, ['12:00']);
const atorvastatin = give('ATORVASTATİN 20 MG TABLET', MOUTH, NIGHT, '2');
const metoprolol = give('METOPROLOL 50 MG TABLET', MOUTH, TWICE, '1', {
  aciklama: 'Nabız 55 altında ise vermeyiniz',
});
const ramipril = give('RAMİPRİL 5 MG TABLET', MOUTH, MORNING);
const amlodipine = give('AMLODİPİN 5 MG TABLET', MOUTH, MORNING);
const furosemide = give('FUROSEMİD 20 MG AMPUL', VEIN, ['08:00', '14:00']);
const pantoprazole = give('PANTOPRAZOL 40 MG FLAKON', VEIN, ['06:00']);
/**
 * An order given only when needed still carries hours, so it has a dose like the others, here
 * "3x1". The units are spelled out, though '1' is the default, because special comes after them.
 */
const paracetamol = give('PARASETAMOL 500 MG TABLET', MOUTH, ['08:00', '16:00', '23:00'], '1', {
  luzumHalinde: 1,
});
const paracetamolDrip = give('PARASETAMOL 1000 MG/100 ML FLAKON', INFUSION, THRICE);
/**
 * E11 doesn't reuse this order but writes out its own with stopped, since a flag set on the shared
 * object would stop the drug under every diagnosis that lists it.
 */
const tramadol = give('TRAMADOL 100 MG AMPUL', INFUSION, ['10:00', '22:00'], '1', { luzumHalinde: 1 });
const salbutamol = give('SALBUTAMOL 2,5 MG NEBUL', INHALED, FOUR_TIMES);
const prednisolone = give('METİLPREDNİZOLON 40 MG FLAKON', VEIN, MORNING);
const nifedipine = give('NİFEDİPİN 30 MG TABLET', MOUTH, TWICE);
const olanzapine = give('OLANZAPİN 10 MG TABLET', MOUTH, NIGHT);
const saline = give('SODYUM KLORÜR %0,9 1000 ML', INFUSION, ['10:00', '22:00']);
const ringer = give('RİNGER LAKTAT 1000 ML', INFUSION, ['10:00', '22:00']);

/**
 * M17, S72 and S82 hold this very array, not copies, so sorting or extending it for one would
 * alter all three.
 */
const boneSurgery = [cefazolin, enoxaparin, paracetamolDrip, tramadol];

/** By diagnosis. */
const adults: Record<string, TreatmentPlan[]> = {
  // An infected foot, and a heart valve for which warfarin is being taken up again: every kind of order is here.
  E11: [
    ceftriaxone,
    give('ENOKSAPARİN 4000 IU ENJEKTÖR', SKIN, TWICE, '1', {
      aciklama: 'INR 2 olunca kesilecek',
    }),
    give('VARFARİN 5 MG TABLET', MOUTH, ['18:00'], '1', { aciklama: 'INR 3 üzerinde ise vermeyiniz' }),
    paracetamol,
    aspirin,
    give('POTASYUM KLORÜR %7,5 AMPUL', INFUSION, ['14:00'], '1', {
      aciklama: '1000 ml SF içinde, en az 4 saatte',
    }),
    give('TRAMADOL 100 MG AMPUL', INFUSION, ['10:00', '22:00'], '1', { stopped: true }),
    give('MEROPENEM 1 G FLAKON', VEIN, THRICE, '1', {
      unapproved: true,
      aciklama: 'Onaylanınca seftriakson kesilecek',
    }),
    pantoprazole,
    give('İNSÜLİN ASPART 100 IU/ML KALEM', SKIN, MEALS, '6', { aciklama: 'Yemekten hemen önce' }),
  ],
  A15: [
    give('İZONİAZİD 300 MG TABLET', MOUTH, ['07:00']),
    give('RİFAMPİSİN 300 MG KAPSÜL', MOUTH, ['07:00'], '2', { aciklama: 'Aç karnına' }),
    give('PİRAZİNAMİD 500 MG TABLET', MOUTH, ['07:00'], '3'),
    give('ETAMBUTOL 500 MG TABLET', MOUTH, ['07:00'], '2'),
  ],
  A41: [meropenem, vancomycin, ringer, enoxaparin, pantoprazole],
  C18: [cefazolin, metronidazole, enoxaparin, paracetamolDrip, tramadol, ringer],
  D50: [
    give('DEMİR SÜKROZ 100 MG AMPUL', INFUSION, ['10:00'], '1', {
      aciklama: '100 ml SF içinde, 30 dakikada',
    }),
    pantoprazole,
  ],
  E05: [give('METİMAZOL 5 MG TABLET', MOUTH, TWICE, '2'), give('PROPRANOLOL 40 MG TABLET', MOUTH, TWICE)],
  F20: [olanzapine, give('HALOPERİDOL 5 MG AMPUL', MUSCLE, ['20:00'], '1', { luzumHalinde: 1 })],
  F31: [olanzapine],
  F32: [give('SERTRALİN 50 MG TABLET', MOUTH, MORNING)],
  I10: [amlodipine, ramipril, paracetamol],
  I20: [aspirin, give('KLOPİDOGREL 75 MG TABLET', MOUTH, MORNING), metoprolol, atorvastatin, pantoprazole],
  I50: [furosemide, metoprolol, ramipril, give('SPİRONOLAKTON 25 MG TABLET', MOUTH, ['12:00']), enoxaparin],
  I63: [aspirin, atorvastatin, enoxaparin, pantoprazole, saline],
  J18: [piperacillin, enoxaparin, salbutamol, paracetamol],
  J44: [
    salbutamol,
    give('İPRATROPİUM 0,5 MG NEBUL', INHALED, FOUR_TIMES),
    prednisolone,
    ceftriaxone,
    enoxaparin,
  ],
  J45: [salbutamol, give('BUDESONİD 0,5 MG NEBUL', INHALED, TWICE), prednisolone],
  J96: [piperacillin, vancomycin, salbutamol, enoxaparin, pantoprazole],
  K35: [ceftriaxone, metronidazole, paracetamolDrip, ringer],
  K40: [paracetamol, give('DİKLOFENAK 75 MG AMPUL', MUSCLE, TWICE, '1', { luzumHalinde: 1 })],
  K56: [ringer, pantoprazole, paracetamolDrip, enoxaparin],
  K74: [
    give('SPİRONOLAKTON 25 MG TABLET', MOUTH, MORNING, '4'),
    furosemide,
    give('PROPRANOLOL 40 MG TABLET', MOUTH, TWICE, '0,5'),
    give('LAKTÜLOZ 670 MG/ML ŞURUP', MOUTH, MEALS, '1', { aciklama: '15 ml' }),
  ],
  K80: [
    cefazolin,
    paracetamolDrip,
    give('ONDANSETRON 8 MG AMPUL', VEIN, TWICE, '1', { luzumHalinde: 1 }),
    enoxaparin,
  ],
  L03: [give('AMPİSİLİN SULBAKTAM 1 G FLAKON', VEIN, FOUR_TIMES), paracetamol, enoxaparin],
  M17: boneSurgery,
  N10: [ceftriaxone, saline, paracetamol],
  N18: [amlodipine, furosemide, give('KALSİYUM ASETAT 700 MG TABLET', MOUTH, MEALS)],
  N63: [paracetamol],
  O14: [
    nifedipine,
    give('MAGNEZYUM SÜLFAT %15 AMPUL', INFUSION, ['10:00'], '16', {
      aciklama: 'Saatte 1 g; refleks ve solunum izlenir',
    }),
    paracetamol,
  ],
  O60: [nifedipine, ringer],
  O80: [paracetamol],
  O82: [paracetamolDrip, give('İBUPROFEN 400 MG TABLET', MOUTH, MEALS), enoxaparin],
  S06: [give('LEVETİRASETAM 500 MG TABLET', TUBE, TWICE), paracetamolDrip, pantoprazole, saline],
  S42: [cefazolin, enoxaparin, paracetamol],
  S72: boneSurgery,
  S82: boneSurgery,
};

/**
 * The weight rule stands in the text alone: the dose is "3x1" whatever the child weighs.
 */
const syrup = give('PARASETAMOL 120 MG/5 ML ŞURUP', MOUTH, ['08:00', '16:00', '23:00'], '1', {
  luzumHalinde: 1,
  aciklama: '10 mg/kg',
});
const childSaline = give('SODYUM KLORÜR %0,9 500 ML', INFUSION, ['10:00'], '1', {
  aciklama: 'Kiloya göre idame hızında',
});
/**
 * At 2.5 kg the 60 ml/kg of the text make 150 ml, exactly one pack, which fits the dose "1x1".
 */
const glucose = give('DEKSTROZ %10 150 ML', INFUSION, ['10:00'], '1', { aciklama: 'Günde 60 ml/kg' });
/**
 * Both amounts are fractions of a pack that agree on a newborn of 3 kg: 0,6 of 250 mg is 150 mg,
 * or 50 mg/kg, and 0,15 of 80 mg is 12 mg, or 4 mg/kg. Only the ampicillin hours vary: two for P22
 * give "2x0,6", three for P36 "3x0,6". The decimal comma is for display; Number would turn such a
 * text into NaN.
 */
const newbornAntibiotics = (ampicillinHours: string[]) => [
  give('AMPİSİLİN 250 MG FLAKON', VEIN, ampicillinHours, '0,6', { aciklama: '50 mg/kg' }),
  give('GENTAMİSİN 80 MG AMPUL', INFUSION, ['09:00'], '0,15', { aciklama: '4 mg/kg, yavaş infüzyon' }),
];

/** Below sixteen years. */
const children: Record<string, TreatmentPlan[]> = {
  A09: [childSaline, syrup],
  E10: [
    give('İNSÜLİN GLARJİN 100 IU/ML KALEM', SKIN, NIGHT, '8'),
    give('İNSÜLİN ASPART 100 IU/ML KALEM', SKIN, MEALS, '3', { aciklama: 'Yemekten hemen önce' }),
  ],
  G40: [give('LEVETİRASETAM 500 MG TABLET', MOUTH, TWICE)],
  J18: [give('AMPİSİLİN SULBAKTAM 1 G FLAKON', VEIN, FOUR_TIMES, '0,75'), syrup, childSaline],
  J21: [salbutamol, syrup],
  P07: [give('KAFEİN SİTRAT 20 MG/ML AMPUL', INFUSION, ['09:00'], '0,5', { aciklama: '5 mg/kg' }), glucose],
  P22: [...newbornAntibiotics(['09:00', '21:00']), glucose],
  P36: newbornAntibiotics(THRICE),
  P59: [glucose],
};

/** What the polyclinics order for those who come today, by diagnosis. */
export const visitPlans: Record<string, TreatmentPlan> = {
  E11: give('METFORMİN 1000 MG TABLET', MOUTH, MORNING),
  E78: atorvastatin,
  I25: aspirin,
  I48: metoprolol,
  K21: pantoprazole,
  K29: pantoprazole,
  N92: give('İBUPROFEN 400 MG TABLET', MOUTH, MORNING),
};

/** What a word in a patient's warning speaks against. */
const forbidden: Record<string, string[]> = {
  Penisilin: ['AMOKSİSİLİN', 'AMPİSİLİN', 'PİPERASİLİN'],
  Sefalosporin: ['SEFTRİAKSON', 'SEFAZOLİN'],
  Aspirin: ['ASETİLSALİSİLİK ASİT'],
  Heparin: ['HEPARİN', 'ENOKSAPARİN'],
  Lateks: ['STERİL ELDİVEN'],
};

/** The word of the warning that forbids a drug or a material, if one does. */
export const warningAgainst = (adi: string, warnings: string[]) =>
  Object.keys(forbidden).find(
    (word) =>
      warnings.some((text) => text.includes(word)) && forbidden[word]?.some((name) => adi.startsWith(name)),
  );

/** The drugs of a stay: those of its diagnosis at the patient's age. */
export const plansFor = ({ klinik, tani }: Stay): TreatmentPlan[] =>
  (klinik.birimSevk.hastaGelis.yas < 16 ? children : adults)[tani.kodu] ?? [];

/**
 * Anchored to the start and case-sensitive, so the names must stay in Turkish capitals with the
 * dotted İ. SEF covers both SEFTRİAKSON and SEFAZOLİN. The tuberculosis drugs of A15 aren't in the
 * list, so such a stay yields none. Without the g flag, test keeps no position between calls.
 */
const ANTIBIOTIC = /^(AMPİSİLİN|GENTAMİSİN|MEROPENEM|METRONİDAZOL|PİPERASİLİN|SEF|VANKOMİSİN)/;
/**
 * Looks at the name alone and not at special: for an adult with E11 it returns ceftriaxone and
 * also the meropenem that is still unapproved.
 */
export const antibioticsOf = (stay: Stay) => plansFor(stay).filter(([adi]) => ANTIBIOTIC.test(adi));

/** Every third adult in the wards has brought medicines along. */
export const ownMedicinesOf = ({ klinik }: Stay, place: number) =>
  klinik.birimSevk.hastaGelis.yas < 18 || place % 3 !== 0
    ? []
    : ['LEVOTİROKSİN 50 MCG TABLET', 'D VİTAMİNİ DAMLA'].slice(0, 1 + (place % 2));

/** Drugs that must not be given together without a word: the check of one asks about the other. */
export const interactions: { drugs: [string, string]; aciklama: string }[] = [
  { drugs: ['VARFARİN', 'ASETİLSALİSİLİK ASİT'], aciklama: 'Kanama riski belirgin olarak artar.' },
  { drugs: ['FUROSEMİD', 'GENTAMİSİN'], aciklama: 'İşitme kaybı ve böbrek hasarı riski artar.' },
];

/** Each pack of these bears a code of its own, which is read before a dose is given. */
export const hasPackCode = (adi: string) => /^(ENOKSAPARİN|İNSÜLİN GLARJİN)/.test(adi);

/** A number of thirteen digits that passes for the barcode of a pack. */
export function barcodeOf(serial: number): string {
  // Five fixed digits and seven of the serial make twelve. padStart fills up but never cuts, so
  // the serial must be a whole number from 0 to 9,999,999; a longer one would make the barcode too
  // long, and a minus sign would turn the sum into NaN.
  const digits = `86954${String(serial).padStart(7, '0')}`;
  // The EAN-13 weights, 1 and 3 in turn from the left. Serial 42 gives 869540000042 and the sum 8
  // + 18 + 9 + 15 + 4 + 4 + 6 = 64, so the check digit is 6 and the barcode 8695400000426.
  const sum = [...digits].reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 3 : 1), 0);
  // The outer remainder matters when the sum is a multiple of ten: serial 2 sums to 60, and 10 - 0
  // would otherwise append two digits instead of a 0.
  return `${digits}${(10 - (sum % 10)) % 10}`;
}
