import { ChoiceFilter } from '@/components/filters/ChoiceFilter';
import { type FilterLine, periodLines } from '@/components/filters/filterLines';
import { ResultList, type ResultListDef } from '@/components/records/ResultList';
import { pathologyColumns, pathologyRow } from '@/components/results/rows';
import { criterion, type SortOption, ZUVIK_ENUM } from '@/core/service/query';
import { getPathologyResults } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';

const sorts: SortOption[] = [
  { key: 'SortItem0', label: 'SortByApprovalDateAsc', value: { property: 'onayTarihi', direction: 'ASC' } },
  { key: 'SortItem1', label: 'SortByApprovalDateDesc', value: { property: 'onayTarihi', direction: 'DESC' } },
  { key: 'SortItem2', label: 'SortByRequestDateAsc', value: { property: 'etar', direction: 'ASC' } },
  { key: 'SortItem3', label: 'SortByRequestDateDesc', value: { property: 'etar', direction: 'DESC' } },
];

const statuses = [
  'PathologyFilterStatusLayout',
  'PathologyFilterStatusFinal',
  'PathologyFilterStatusApprove',
  'PathologyFilterStatusEntry',
];
const APPROVED = 2;

/** A status that was taken back (null) leaves the list with the approved reports. */
const status: FilterLine<number | null> = {
  draw: ({ value, onChange }) => (
    <ChoiceFilter
      always
      caption={t('Status')}
      header={t('Status')}
      height="70%"
      choices={statuses.map((name, id) => ({ id, adi: t(name) }))}
      picked={value ?? undefined}
      onPick={(id) => onChange(id === value ? null : id)}
    />
  ),
  criterion: (value) =>
    criterion('raporDurum', value ?? APPROVED, { index: 5, type: `${ZUVIK_ENUM}RaporDurum`, isEnum: true }),
  counts: (value) => value !== null,
};

const list: ResultListDef<ReturnType<typeof pathologyRow>, number> = {
  of: ({ admissionId }) => admissionId,
  load: async (id, options) => (await dataOf(getPathologyResults(id, options)))?.map(pathologyRow),
  sorts,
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
