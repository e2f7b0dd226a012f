/*
 * Describes the consultation list of the open admission to the shared ResultList, which draws it.
 * The definition says which id to load by, how to fetch and convert the rows, and which sorts,
 * filters and columns to offer. Route parameters narrow it to infectious branches or take away the
 * button for adding one. A pressed row travels whole to the detail screen.
 */
import { consultationRow, infectiousBranches } from '@/components/clinical/results/rows';
import { type FilterLine, periodLines } from '@/components/engines/filters/filterLines';
import { SearchFilter } from '@/components/engines/filters/SearchFilter';
import { ResultList, type ResultListDef } from '@/components/engines/records/ResultList';
import type { SearchContext, SearchRow } from '@/components/widgets/pickers/searchKinds';
import { useParams } from '@/core/navigation/screen';
import { criterion, panel, type SortOption } from '@/core/service/query';
import { getConsultationResults } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { useOpenPatient } from '@/core/state/openPatient';

/**
 * The property is a path inside the service's record, not a field of the converted row, so
 * renaming a column does not affect sorting.
 */
const Sorts: SortOption[] = [
  {
    key: 'SortItem0',
    label: 'SortByClaimDateAsc',
    value: { property: 'birimSevk.sevkTarihi', direction: 'ASC' },
  },
  {
    key: 'SortItem1',
    label: 'SortByClaimDateDesc',
    value: { property: 'birimSevk.sevkTarihi', direction: 'DESC' },
  },
];

/**
 * Takes a function instead of an id, so the referral is looked up when the search asks for it.
 */
const branchOf = (findReferral: SearchContext['findReferral']): FilterLine<SearchRow> => ({
  // A picked branch without a name shows as "-", which keeps it apart from no pick at all, where
  // the value stays undefined.
  draw: ({ value, onChange }) => (
    <SearchFilter
      caption="Branş"
      value={value && (value.adi || '-')}
      header="Branş Ara"
      placeholder="Branş Ara"
      height="70%"
      searchType="cons_branch"
      context={{ findReferral }}
      onPick={onChange}
    />
  ),
  // The operator comes after the spread of panel so that LIKE wins over any operator panel might
  // carry.
  criterion: ({ adi }) =>
    criterion('birimSevk.birim.adi', adi, {
      index: 4,
      type: 'string',
      ...panel,
      operator: 'LIKE',
    }),
});

interface ConsultationListParams {
  /** Only consultations asked of infectious diseases. */
  isEhu: boolean;
  /** 5 where none can be asked for. */
  step: number;
}

/** The consultations asked for during the open admission. */
export function ConsultationList() {
  // The defaults apply when the route leaves a parameter out: all branches, with the add button
  // present.
  const { isEhu = false, step = 1 } = useParams<ConsultationListParams>();
  const { findId } = useOpenPatient();
  // The number in the type is the admission id: "of" picks it and "load" receives it as its first
  // argument.
  const list: ResultListDef<ReturnType<typeof consultationRow>, number> = {
    shortcut: 4,
    of: ({ admissionId }) => admissionId,
    load: async (id, { filter, ...options }) => {
      // Added at each load and not kept among the user's filters, so the restriction holds
      // whatever the user picks or clears.
      const criteria = isEhu ? [...filter, infectiousBranches] : filter;
      return (await dataOf(getConsultationResults(id, { ...options, filter: criteria })))?.map(
        consultationRow,
      );
    },
    sorts: Sorts,
    filters: {
      ...periodLines({
        property: 'birimSevk.sevkTarihi',
        index: 2,
        captions: ['Başlangıç Tarihi (İstem)', 'Bitiş Tarihi (İstem)'],
        clears: true,
        ordered: true,
      }),
      branch: branchOf(() => findId('referralId')),
    },
    rebuildsFilter: true,
    columns: {
      // Keys are text keys for the captions. The three widths below follow the same order, so a
      // new column needs its own width in the same place.
      ClaimDate: ({ istemTarihi }) => istemTarihi,
      AcceptanceDate: ({ kabulTarihi }) => kabulTarihi,
      DesiredBranch: ({ isteyenBrans }) => isteyenBrans,
    },
    widths: [0.85, 0.85, 1.2],
    onRow: (row) => ['ConsultationDetail', row],
    add: step === 5 ? undefined : { text: 'AddNewConsultation', opens: 'AddConsultation' },
  };
  return <ResultList list={list} />;
}
