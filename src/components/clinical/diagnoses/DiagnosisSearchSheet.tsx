/*
 * Searches diagnoses by name and code while the user types, and shows the rows in a picker sheet.
 * Each search takes a number from `newest`, and its answer counts only if that number is still the
 * latest.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { ServiceListBottomSheet } from '@/components/widgets/pickers/ServiceListBottomSheet';
import { HttpClient } from '@/core/service/client';
import { ALL, CORE_ENUM, criterion, listBody, panel, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import type { Diagnosis } from './diagnoses';

/**
 * Counts the text as typed, spaces included.
 */
const SHORTEST_SEARCH = 3;

const search = (text: string) =>
  dataOf(
    HttpClient.Post<Diagnosis[] | null>(
      'definition/list/favoriteDiagnosticUsages',
      listBody(
        [
          criterion('durum', 1, { type: `${CORE_ENUM}Durum`, isEnum: true, ...panel }),
          criterion('adi', text, { type: 'string', operator: 'LIKE', ...panel }),
          criterion('kodu', text, {
            type: 'string',
            isEnum: false,
            operator: 'LIKE',
            filterType: 'filterBar',
          }),
        ],
        sortBy('id'),
        ALL,
      ),
    ),
  );

type DiagnosisSearchSheetProps = Pick<
  ComponentProps<typeof ServiceListBottomSheet<Diagnosis>>,
  'opened' | 'appliedItemList' | 'onApplied'
>;

/** Picks among the diagnoses whose name or code holds the text typed last. */
export function DiagnosisSearchSheet(sheet: DiagnosisSearchSheetProps) {
  const [found, setFound] = useState<readonly Diagnosis[]>([]);
  // A ref, so that a search still waiting reads the current number and not the one from its own
  // render.
  const newest = useRef(0);

  const find = async (text: string) => {
    if (text.length < SHORTEST_SEARCH) return;
    newest.current += 1;
    // If search 1 is answered after search 2 has started, 1 no longer equals 2 and its rows are
    // dropped.
    const turn = newest.current;
    try {
      const rows = await search(text);
      if (turn === newest.current) setFound(rows ?? []);
    } catch {
      // The rows before stay; the user has been told why there are no new ones.
    }
  };
  const close = () => {
    // Outdates a search still running, which would otherwise refill the list just emptied.
    newest.current += 1;
    setFound([]);
  };
  return (
    <ServiceListBottomSheet
      {...sheet}
      listType="Diagnosis"
      header={t('DiagnosisList')}
      placeholder={t('SearchDiagnosis')}
      data={found}
      onSearch={find}
      onClose={close}
    />
  );
}
