export interface StrongKidsAnswers {
  suanDurum: number;
  durumStabil: number;
  durumKotu: number;
  hastalikBeslenme: number;
}

interface StrongKidsResult {
  skor: number;
  /** Goes into stored records as written here. */
  risk: 'Düşük Risk' | 'Orta Risk' | 'Yüksek Risk';
}

/** What "yes" adds to the score. */
const points: StrongKidsAnswers = { suanDurum: 1, durumStabil: 1, durumKotu: 1, hastalikBeslenme: 2 };

/** The nutritional risk of a child. Records of the service also hold an answer as text. */
export function puanHesapla(
  answers: Readonly<Partial<Record<keyof StrongKidsAnswers, unknown>>>,
): StrongKidsResult {
  const skor = (Object.keys(points) as (keyof StrongKidsAnswers)[])
    .filter((question) => Number(answers[question]) === 1)
    .reduce((sum, question) => sum + points[question], 0);
  if (skor === 0) return { skor, risk: 'Düşük Risk' };
  return { skor, risk: skor <= 3 ? 'Orta Risk' : 'Yüksek Risk' };
}

/** From the smallest newborn to the tallest adult, in centimetres. */
export const HEIGHTS = [20, 300] as const;

/** The body-mass index from centimetres and kilograms, or "NaN". A height of 1,8 was meant in metres: it gives none. */
export function bmiHesapla(boy: number | null | undefined, kilo: number | null | undefined): string {
  const index = (kilo ?? Number.NaN) / ((boy ?? Number.NaN) / 100) ** 2;
  const isHeight = Number(boy) >= HEIGHTS[0] && Number(boy) <= HEIGHTS[1];
  return isHeight && Number.isFinite(index) ? index.toFixed(2) : 'NaN';
}
