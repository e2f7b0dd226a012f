import { colors } from './colors';

/** Triage codes of the service; a code outside the table has no colour. `name` is a text key. */
export const TriageTypeEnum: Readonly<Record<number, { key: number; name: string; color: string }>> = {
  1: { key: 1, name: 'NotEmergency', color: colors.Green },
  2: { key: 2, name: 'Emergency', color: colors.Yellow },
  3: { key: 3, name: 'VeryEmergency', color: colors.Red },
};

interface LevelColors {
  /** Of border, icon and text. */
  tint: string;
  background: string;
}

/** Colours by announcement level; a level outside the table looks like level 1. */
export const AnnouncementLevelColors: Readonly<{ 1: LevelColors } & Record<number, LevelColors>> = {
  1: { tint: colors.Mantis, background: colors.Mantis50 },
  2: { tint: colors.YellowOrange, background: colors.YellowOrange50 },
  3: { tint: colors.HitPink, background: colors.HitPink50 },
  4: { tint: colors.Tutu, background: colors.Tutu50 },
};
