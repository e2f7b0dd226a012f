import { useRef } from 'react';

const ownId = (row: unknown) => (row as { id?: unknown }).id;

/**
 * Ticked rows, or a record that is deleted as a whole, as their user has seen them: as they stood at the tick, or at the
 * newest reading since that somebody has asked for, which `round` tells. What a quiet reading brings hasn't been looked at,
 * so a step compares these with the newest ones before it sends.
 */
export function useSeen<Row>(
  chosen: readonly Row[],
  round: unknown,
  idOf: (row: Row) => unknown = ownId,
): readonly Row[] {
  const held = useRef({ round, rows: new Map<unknown, Row>() });
  const before = held.current.round === round ? held.current.rows : new Map<unknown, Row>();
  const rows = new Map(chosen.map((row) => [idOf(row), before.get(idOf(row)) ?? row]));
  held.current = { round, rows };
  return [...rows.values()];
}
