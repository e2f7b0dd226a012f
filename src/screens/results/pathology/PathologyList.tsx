import { pathologyColumns, pathologyRow } from '@/components/clinical/results/rows';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { type FilterLine, periodLines } from '@/components/engines/filters/filterLines';
import { ResultList, type ResultListDef } from '@/components/engines/records/ResultList';
import { criterion, type SortOption, ZUVIK_ENUM } from '@/core/service/query';
import { getPathologyResults } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';

const Sorts: SortOption[] = [
  { key: 'SortItem0', label: 'SortByApprovalDateAsc', value: { property: 'onayTarihi', direction: 'ASC' } },
  { key: 'SortItem1', label: 'SortByApprovalDateDesc', value: { property: 'onayTarihi', direction: 'DESC' } },
  { key: 'SortItem2', label: 'SortByRequestDateAsc', value: { property: 'etar', direction: 'ASC' } },
  { key: 'SortItem3', label: 'SortByRequestDateDesc', value: { property: 'etar', direction: 'DESC' } },
];

const statusList = [
  'PathologyFilterStatusLayout',
  'PathologyFilterStatusFinal',
  'PathologyFilterStatusApprove',
  'PathologyFilterStatusEntry',
];

const status: FilterLine<number> = {
  draw: ({ value, onChange }) => (
    <ChoiceFilter
      always
      caption={t('Status')}
      header={t('Status')}
      height="70%"
      choices={statusList.map((name, id) => ({ id, adi: t(name) }))}
      picked={value}
      onPick={(id) => onChange(id === value ? undefined : id)}
    />
  ),
  criterion: (value) =>
    criterion('raporDurum', value, { index: 5, type: `${ZUVIK_ENUM}RaporDurum`, isEnum: true }),
};

const list: ResultListDef<ReturnType<typeof pathologyRow>, number> = {
  of: ({ admissionId }) => admissionId,
  load: async (id, options) => (await dataOf(getPathologyResults(id, options)))?.map(pathologyRow),
  sorts: Sorts,
  filters: {
    ...periodLines({
      property: 'onayTarihi',
      index: 3,
      captions: ['Başlangıç Tarihi (Onay)', 'Bitiş Tarihi (Onay)'],
    }),
    status,
  },
  columns: pathologyColumns,
  onRow: (data, { patientData }) => ['PathologyDetail', { data, patientData }],
};

/** The pathology reports of the open admission. */
export const PathologyList = () => <ResultList list={list} />;
