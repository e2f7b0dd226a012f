/** Drug, route (StokIlacKullanimSekli), dose, hours of the day, what is special about it. */
export type TreatmentPlan = [
  drug: string,
  route: number,
  doz: string,
  hours: string[],
  special?: { karekod?: 1; luzumHalinde?: 1; aciklama?: string; stopped?: true; unapproved?: true },
];

const adults: TreatmentPlan[] = [
  ['SEFTRİAKSON 1 G FLAKON', 1, '2x1', ['06:00', '18:00'], { aciklama: '100 ml SF içinde, 30 dakikada' }],
  ['ENOKSAPARİN 4000 IU ENJEKTÖR', 4, '2x1', ['08:00', '20:00'], { karekod: 1 }],
  ['VARFARİN 5 MG TABLET', 7, '1x1', ['18:00'], { aciklama: 'INR 3 üzerinde ise vermeyiniz' }],
  ['PARASETAMOL 500 MG TABLET', 7, '3x1', ['08:00', '16:00', '23:00'], { luzumHalinde: 1 }],
  ['ASETİLSALİSİLİK ASİT 100 MG TABLET', 7, '1x1', ['12:00']],
  ['POTASYUM KLORÜR %7,5 AMPUL', 1, '1x1', ['14:00'], { aciklama: '1000 ml SF içinde, en az 4 saatte' }],
  ['TRAMADOL 100 MG AMPUL', 1, '2x1', ['10:00', '22:00'], { stopped: true }],
  ['MEROPENEM 1 G FLAKON', 2, '3x1', ['06:00', '14:00', '22:00'], { unapproved: true }],
  ['PANTOPRAZOL 40 MG FLAKON', 2, '1x1', ['06:00']],
  ['FUROSEMİD 20 MG AMPUL', 2, '2x1', ['08:00', '14:00']],
  ['METOPROLOL 50 MG TABLET', 7, '2x1', ['08:00', '20:00'], { aciklama: 'Nabız 55 altında ise vermeyiniz' }],
  ['İNSÜLİN GLARJİN 100 IU/ML KALEM', 4, '1x12', ['22:00'], { karekod: 1 }],
];

const children: TreatmentPlan[] = [
  ['PARASETAMOL 120 MG/5 ML ŞURUP', 7, '3x1', ['08:00', '16:00', '23:00'], { luzumHalinde: 1 }],
  ['AMPİSİLİN SULBAKTAM 1 G FLAKON', 2, '4x1', ['06:00', '12:00', '18:00', '23:30']],
  ['SALBUTAMOL 2,5 MG NEBUL', 6, '4x1', ['06:00', '12:00', '18:00', '23:00']],
  ['DEKSTROZ %5 500 ML', 1, '1x1', ['10:00']],
];

const newborns: TreatmentPlan[] = [
  ['AMPİSİLİN SULBAKTAM 1 G FLAKON', 2, '2x1', ['09:00', '21:00'], { aciklama: '50 mg/kg' }],
  ['GENTAMİSİN 80 MG AMPUL', 2, '1x1', ['09:00'], { aciklama: '4 mg/kg, yavaş infüzyon' }],
];

/** The first patient gets every kind of order; the others a part of the list that fits their age. */
export function plansFor(age: number, index: number): TreatmentPlan[] {
  if (age < 1) return newborns;
  if (age < 16) return children;
  const from = (index * 5) % adults.length;
  return index === 0 ? adults.slice(0, 9) : [...adults.slice(from), ...adults.slice(0, from)].slice(0, 6);
}

/** Medicines that patients bring along. */
export const ownMedicines = ['LEVOTİROKSİN 50 MCG TABLET', 'TİMOLOL GÖZ DAMLASI', 'D VİTAMİNİ DAMLA'];

/** Drugs that must not be given together without a word: the check of one asks about the other. */
export const interactions: { drugs: [string, string]; aciklama: string }[] = [
  { drugs: ['VARFARİN', 'ASETİLSALİSİLİK ASİT'], aciklama: 'Kanama riski belirgin olarak artar.' },
  { drugs: ['FUROSEMİD', 'GENTAMİSİN'], aciklama: 'İşitme kaybı ve böbrek hasarı riski artar.' },
];

/** A number of thirteen digits that passes for the barcode of a pack. */
export function barcodeOf(serial: number): string {
  const digits = `86954${String(serial).padStart(7, '0')}`;
  const sum = [...digits].reduce((total, digit, at) => total + Number(digit) * (at % 2 ? 3 : 1), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}
