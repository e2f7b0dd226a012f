import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { defaultTheme } from '@/core/theme';

type Hourly = `saat${number}` | `asama${number}`;

/** A nursing intervention of a plan: `saat8` is 1 when it is planned for 8 o'clock, `asama8` how far it then is. */
export interface Intervention extends Partial<Record<Hourly, number | null>> {
  hastaTaniBilesenId: number;
  bilesenAdi: string;
}

export const getInterventions = async (planId: number | undefined): Promise<Intervention[]> =>
  (await dataOf(
    HttpClient.Get<Intervention[] | null>(servicePath`nurse/list/getHemsirelikGirisimleriUygulama/${planId}`),
  )) ?? [];

/** The nurses' day begins at eight. */
export const hours = Array.from({ length: 24 }, (_, index) => (index + 8) % 24);

/** Plans can also hold midnight as the end of the day; no stage can be set for it. */
export const plannedHours = [...hours.slice(0, 16), 24, ...hours.slice(16)];

export const hourText = (hour: number, separator: ':' | '.') =>
  `${String(hour).padStart(2, '0')}${separator}00`;

const APPLIED = 3;

export const isAnyApplied = (interventions: readonly Intervention[]) =>
  interventions.some((row) => plannedHours.some((hour) => row[`asama${hour}`] === APPLIED));

const { NeonBlue, MayaBlue, LimeGreen, YellowOrange } = defaultTheme.colors;

/** Other stages have no colour of their own. */
export const stageColors: Readonly<Record<number, { text: string; cell: string }>> = {
  2: { text: NeonBlue, cell: MayaBlue },
  [APPLIED]: { text: LimeGreen, cell: LimeGreen },
  4: { text: YellowOrange, cell: YellowOrange },
};
