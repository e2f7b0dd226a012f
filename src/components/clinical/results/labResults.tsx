/*
 * Defines how laboratory results are loaded, sorted, filtered and opened, for a list engine to
 * draw. The fixed parts stand in constants; the hook adds the one filter that needs data, the
 * result groups, which it loads itself. The criteria and the order chosen in the list reach
 * `load`, which posts them and turns the answer into rows ready to show.
 */
import { type FilterLine, periodLines, switchLine } from '@/components/engines/filters/filterLines';
import type { ResultListDef } from '@/components/engines/records/ResultList';
import { toggled } from '@/components/widgets/pickers/picks';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import { choicesOf } from '@/core/codeLists';
import type { EnumItem } from '@/core/records/person';
import type { LabAcceptanceRow } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { criterion, type FilterItem, type SortOption, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { labColumns, labRow } from './rows';

const labSortOptions: SortOption[] = [
  {
    key: 'SortItem0',
    label: 'SortByClaimDateAsc',
    value: { property: 'istemTarihi', direction: 'ASC' },
  },
  {
    key: 'SortItem1',
    label: 'SortByClaimDateDesc',
    value: { property: 'istemTarihi', direction: 'DESC' },
  },
  { key: 'SortItem2', label: 'SortByStatus', value: { property: 'lisKabulTarihi', direction: 'DESC' } },
];

const GROUPS = 'Sonuç Grup Şablon Listesi';

const getResultGroups = () =>
  dataOf(
    HttpClient.Post<EnumItem[]>('system/list/lisTetkikSonucGrup', {
      page: 1,
      start: 0,
      limit: 20000,
      sort: sortBy('id'),
    }),
  );

/**
 * A function and not a constant like the other filters, because its choices come from the service.
 */
const resultGroups = (groups: readonly EnumItem[] | undefined): FilterLine<number[]> => ({
  draw: ({ value = [], onChange }) => (
    <SelectBottomSheet
      multiple
      labelText={GROUPS}
      placeholder={GROUPS}
      answerList={groups}
      chosenIds={value}
      onChange={(id) => {
        const ids = toggled(value, Number(id), (picked) => picked);
        // No picks are handed on as undefined, which `draw` reads as an empty list again, rather
        // than as a list of no ids.
        onChange(ids.length > 0 ? ids : undefined);
      }}
    />
  ),
  criterion: (ids) => criterion('lisTetkikSonucGrupId', ids, { operator: 'IN' }),
});

const labFilterPresets = {
  ...periodLines({
    property: 'lisKabulTarihi',
    index: 2,
    wholeDays: true,
    opensBefore: 15,
    clears: true,
  }),
  panic: switchLine({
    caption: 'FilterPanicResultSelectedState',
    property: 'panikOnBildirim',
    on: true,
    extras: { type: 'boolean' },
  }),
};

const labResults = {
  sorts: labSortOptions,
  filterLooksSet: true,
  load: async (
    json,
    { filter, sort }: { filter?: readonly FilterItem[]; sort: Pick<SortOption, 'value'> },
  ) => {
    // One page is all that is asked for, so a search that matches more than 1000 rows shows the
    // first 1000 in the chosen order.
    const body = { json, filter, sort: [sort.value], page: 1, limit: 1000, start: 0 };
    // An answer without a list passes through as it is; otherwise each row is prepared here, once,
    // for both the list and the details.
    return (await dataOf(HttpClient.Post<LabAcceptanceRow[]>('report/list/patientInfos', body)))?.map(labRow);
  },
  columns: labColumns,
  // Stands after the spread, so it wins over a field of the same name in the row.
  onRow: (row) => ['LabDetail', { ...row, isDialysis: false }],
} satisfies Omit<ResultListDef<ReturnType<typeof labRow>, FilterItem[]>, 'of' | 'filters'>;

/** Laboratory results, whoever they are of: a list adds `of`, the criteria of its records. */
export function useLabResults() {
  const groups = choicesOf(useLoad(getResultGroups, []));
  return { ...labResults, filters: { ...labFilterPresets, resultGroups: resultGroups(groups) } };
}
