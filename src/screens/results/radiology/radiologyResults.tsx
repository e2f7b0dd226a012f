import { loadAcceptedRequests, loadRadiologyResults } from '@/components/clinical/results/radiology';
import { dotView } from '@/components/clinical/results/rows';
import { periodLines, switchLine } from '@/components/engines/filters/filterLines';
import type { ResultListDef } from '@/components/engines/records/ResultList';
import type { RouteName } from '@/core/navigation/routes';
import type { RadiologyResultRow } from '@/core/records/rows';
import { ALL, criterion, type FilterItem, type SortOption } from '@/core/service/query';
import { getRisIstekKabulHizmetInfoList } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';

type RadiologyListDef = ResultListDef<RadiologyResultRow, FilterItem>;

const radiologySortOptions: SortOption[] = [
  { key: 'SortItem0', label: 'SortDateAscOnTop', value: { property: 'istemTarihi', direction: 'ASC' } },
  { key: 'SortItem1', label: 'SortDateDescOnTop', value: { property: 'istemTarihi', direction: 'DESC' } },
  { key: 'SortItem2', label: 'SortPacsFilmDesc', value: { property: 'pacsGoruntu', direction: 'DESC' } },
];

const radiologyFilterPresets = {
  ...periodLines({ property: 'lisKabulTarihi', index: 2 }),
  pacsGoruntu: switchLine({
    caption: 'FilterByPacsFilm',
    property: 'pacsGoruntu',
    on: 1,
    extras: { index: 4 },
  }),
};

/**
 * A request of another archive is known to the detail by its acceptance. That of an earlier admission isn't among them,
 * and shows what its row knows.
 */
async function getDataRisIstekKabulHizmetInfoList(row: RadiologyResultRow, admissionId: number) {
  const accepted = (await dataOf(getRisIstekKabulHizmetInfoList(admissionId, { listLimit: ALL }))) ?? [];
  return accepted.find(({ sftOrderId }) => sftOrderId === row.sftOrderId) ?? row;
}

interface RadiologyListOptions {
  /** The route that a row opens. */
  detail: RouteName;
  /** Accepted requests in place of results. */
  isRequestAccepted?: boolean;
}

export const radiologyList = ({ detail, isRequestAccepted }: RadiologyListOptions): RadiologyListDef => ({
  shortcut: 2,
  of: {
    'Bu Birim': ({ admissionId: id }) => (id ? criterion('hastaGelisId', id, { limit: 5 }) : undefined),
    'Bu Geliş': ({ admissionId: id }) => (id ? criterion('hastaGelisId', id) : undefined),
    'Tüm Gelişler': ({ patientId: id }) => (id ? criterion('hastaId', id) : undefined),
  },
  load: isRequestAccepted ? loadAcceptedRequests : loadRadiologyResults,
  sorts: radiologySortOptions,
  filters: radiologyFilterPresets,
  columns: {
    Film: (row) => dotView(row),
    Date: ({ istemTarihi }) => istemTarihi,
    Examination: ({ risOrderKodAdi }) => risOrderKodAdi,
  },
  widths: [0.2, 0.4, 0.4],
  onRow: async (row, { ids }) => {
    if (!row.sftOrderId) return [detail, { ...row, isRequestAccepted }];
    if (!ids.admissionId) return undefined;
    return [
      detail,
      { ...(await getDataRisIstekKabulHizmetInfoList(row, ids.admissionId)), isRequestAccepted },
    ];
  },
});
