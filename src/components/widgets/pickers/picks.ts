import { t } from '@/core/texts';

/** Takes the row out when one of its identity is picked, and adds it at the end otherwise. */
export function toggled<Row>(picks: readonly Row[], row: Row, identity: (row: Row) => unknown): Row[] {
  const others = picks.filter((pick) => identity(pick) !== identity(row));
  return others.length < picks.length ? others : [...picks, row];
}

/** "Uygula (3 Seçim)" */
export const countedText = (verb: string, count: number) => `${t(verb)} (${count} ${t('Selection')})`;
