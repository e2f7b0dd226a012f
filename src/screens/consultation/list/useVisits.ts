import { useState } from 'react';
import { useLastFound } from '@/components/engines/filters/useLastFound';
import { listPage, usePages } from '@/core/service/usePages';
import { useOpenPatient } from '@/core/state/openPatient';
import type { PolyclinicListItem, VisitFilter, VisitList } from './visits';

/** What the filter finds; each new `turn` asks anew. */
export function useVisits(
  { path, criteria, limit, fullPages, sort, shows, referralOf = (row) => row }: VisitList,
  filter: VisitFilter,
  turn: number,
) {
  // Of the patient whom the list was opened with, whoever is opened from it later.
  const { current } = useOpenPatient();
  const [admissionId] = useState(() => current().hastaGelisId);
  const asked = criteria(filter, admissionId);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const pages = usePages(
    async (page) => {
      const found = await listPage<PolyclinicListItem>(path, { filter: asked, limit, sort }, page);
      const next = fullPages && found.rows.length < limit ? undefined : found.next;
      return { ...found, next, rows: found.rows.filter(shows).map(referralOf) };
    },
    [path, limit, fullPages, sort, shows, referralOf, turn],
    { ready: asked !== undefined },
  );

  return { ...pages, found: useLastFound(pages, turn, asked !== undefined) };
}
