import { type FilterLine, periodLines, switchLine } from '@/components/engines/filters/filterLines';
import type { ResultListDef } from '@/components/engines/records/ResultList';
import type { LabAcceptanceRow } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { criterion, type FilterItem, type SortOption } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { ResultGroupFilter } from './ResultGroupFilter';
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

const resultGroups: FilterLine<number[]> = {
  draw: ({ value = [], onChange }) => (
    <ResultGroupFilter chosen={value} onChange={(ids) => onChange(ids.length > 0 ? ids : undefined)} />
  ),
  criterion: (ids) => criterion('lisTetkikSonucGrupId', ids, { operator: 'IN' }),
  uncounted: true,
};

/** Laboratory results, whoever they are of: a list adds `of`, the criteria of its records. */
export const labResults = {
  sorts: labSortOptions,
  filters: {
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
    resultGroups,
  },
  load: async (
    json,
    { filter, sort }: { filter?: readonly FilterItem[]; sort: Pick<SortOption, 'value'> },
  ) => {
    const body = { json, filter, sort: [sort.value], page: 1, limit: 1000, start: 0 };
    return (await dataOf(HttpClient.Post<LabAcceptanceRow[]>('report/list/patientInfos', body)))?.map(labRow);
  },
  columns: labColumns,
  onRow: (row) => ['LabDetail', { ...row, isDialysis: false }],
} satisfies Omit<ResultListDef<ReturnType<typeof labRow>, FilterItem[]>, 'of'>;
