/*
 * Defines the cards that show a stay's laboratory, radiology, service, pathology and consultation
 * results and the accepted requests. Each card's `ids` picks the admission, the referral or both,
 * `load` receives them as arguments in that order, and the rows it returns feed `columns` and
 * `onRow`. Some loads map the service's rows first into the shape that the columns read. Other
 * card sets spread these definitions, so a changed field here also changes the cards derived from
 * them.
 */
import { loadAcceptedRequests, loadRadiologyResults } from '@/components/clinical/results/radiology';
import {
  consultationRow,
  dotView,
  infectiousBranches,
  labColumns,
  labRow,
  pathologyColumns,
  pathologyRow,
} from '@/components/clinical/results/rows';
import { type RecordCardDef, recordCard } from '@/components/engines/records/RecordCard';
import { formatDate } from '@/core/records/dates';
import type { ConsultationRow, LabAcceptanceRow, RadiologyResultRow } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, type FilterItem, type ListOptions, sortBy } from '@/core/service/query';
import { getConsultationResults, getPathologyResults } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { ofAdmission, ofAdmissionAndReferral, ofReferral } from './common';

/** Results and requests of the stay. */

interface ServiceRow {
  makroKoduAdi?: string;
  istemTarihi?: string;
}

const latestRequest = sortBy('istemTarihi', 'DESC');

const radiologyColumns: RecordCardDef<RadiologyResultRow>['columns'] = {
  Film: (row) => dotView(row, ['green', 'red']),
  Date: ({ istemTarihi }) => istemTarihi,
  ServiceName: ({ risOrderKodAdi }) => risOrderKodAdi,
};
/**
 * In the order of the columns above: 0.55 for Film, 0.85 for Date and 1.5 for ServiceName.
 */
const radiologyWidths = [0.55, 0.85, 1.5];

/** "Accepted" is about the consulted unit; the result comes later. */
function getStatusText({ birimSevk, istemSebebi, sonucAciklama }: ConsultationRow): string {
  const accepted = Boolean(birimSevk?.poliklinik?.kabulTarihi);
  // This comes before the other cases, so without a reason for the request even an accepted one
  // shows no status. With a reason, an accepted request is 'Approved' if it has a result and
  // 'OnAnalyse' if not; one not yet accepted is 'UnApproved', or blank if a result is there
  // already.
  if (!istemSebebi) return '';
  if (accepted) return t(sonucAciklama ? 'Approved' : 'OnAnalyse');
  return sonucAciklama ? '' : t('UnApproved');
}

/**
 * `tarih` and `durum` follow the spread and so replace fields of the same name from
 * `consultationRow`. A date that can't be shown becomes ''.
 */
const cardRow = (row: ConsultationRow) => ({
  ...consultationRow(row),
  tarih: formatDate(row.birimSevk?.sevkTarihi) ?? '',
  durum: getStatusText(row),
});

interface ConsultationOptions {
  /** Only those asked of infectious diseases. */
  isEhu?: boolean;
  /** Where the card stands; on 5, a consultation's own detail, it only leads to the list. */
  step?: number;
}

/**
 * Without arguments this is the ordinary card: no branch filter, and rows that open. With `step`
 * 5, `onRow` and `onAdd` are undefined and only see-all leads on.
 */
export const consultationCard = ({ isEhu = false, step = 1 }: ConsultationOptions = {}) => {
  const options: ListOptions = {
    filter: isEhu ? [infectiousBranches] : [],
    sort: { value: { property: 'id', direction: 'DESC' } },
  };
  return recordCard({
    title: 'Consultation',
    empty: 'NoConsultationResult',
    ids: ofAdmission,
    // The answer must be awaited before `map`; `?.` passes a missing list on as undefined instead
    // of throwing.
    load: async (id) => (await dataOf(getConsultationResults(id, options)))?.map(cardRow),
    columns: { Date: ({ tarih }) => tarih, Status: ({ durum }) => durum },
    onRow: step === 5 ? undefined : (row) => ['ConsultationDetail', row],
    onAdd: step === 5 ? undefined : ({ rows }) => ['AddConsultation', { data: rows }],
    // The list is opened with the values the card was built with, so a card made with `isEhu`
    // leads to a list that is told the same.
    onSeeAll: () => ['ConsultationList', { isEhu, step }],
  });
};

/**
 * Shared by the referral's card and `admissionLab`, which differ only in `scope`. A row limit
 * travels inside `scope`, not beside it in the body, and the sort puts the latest acceptance
 * first.
 */
async function loadLatestLabs(scope: FilterItem) {
  const rows = await dataOf(
    HttpClient.Post<LabAcceptanceRow[]>('report/list/patientInfos', {
      json: [scope],
      sort: sortBy('lisKabulTarihi', 'DESC'),
    }),
  );
  return rows?.map(labRow);
}

export const resultCards = {
  Lab: recordCard({
    title: 'Lab',
    empty: 'NoLabResult',
    ids: ofReferral,
    // Scoped to one unit referral, with a limit of 5; `admissionLab` replaces this with the whole
    // admission.
    load: (id) => loadLatestLabs(criterion('hastaBirimSevkId', id, { limit: 5 })),
    columns: labColumns,
    onRow: (row) => ['LabDetail', row],
    onSeeAll: () => 'LabList',
    seeAllWhenEmpty: true,
  }),

  Radiology: recordCard({
    title: 'Radiology',
    empty: 'NoRadilogyResult',
    ids: ofAdmission,
    load: (id) => loadRadiologyResults(criterion('hastaGelisId', id)),
    columns: radiologyColumns,
    widths: radiologyWidths,
    onRow: (row) => ['RadiologyDetail', row],
    onSeeAll: () => 'RadiologyList',
    seeAllWhenEmpty: true,
  }),

  ServiceList: recordCard({
    title: 'Hizmet Listesi',
    empty: 'NoResult',
    ids: ofAdmissionAndReferral,
    // The argument order must match `ofAdmissionAndReferral`: admission first, then referral. Both
    // go into the path and again into the body, which asks for the first 5 rows by request date,
    // latest first.
    load: (hastaGelisId, birimSevkId) =>
      dataOf(
        HttpClient.Post<ServiceRow[]>(
          servicePath`medical/list/patientServices/${hastaGelisId}/${birimSevkId}`,
          { hastaGelisId, birimSevkId, page: 1, start: 0, limit: 5, sort: latestRequest },
        ),
      ),
    columns: {
      'Makro Kod': ({ makroKoduAdi }) => makroKoduAdi,
      'İstem Tarihi': ({ istemTarihi }) => istemTarihi,
    },
    // The row is ignored: pressing one opens the same list as see-all.
    onRow: () => ['ServiceList', { shortcut: 1 }],
    onSeeAll: () => ['ServiceList', { shortcut: 1 }],
    seeAllWhenEmpty: true,
  }),

  RequestAccepted: recordCard({
    title: 'RequestAccepted',
    empty: 'NoReqAcceptedResult',
    ids: ofAdmission,
    load: (id) => loadAcceptedRequests(criterion('hastaGelisId', id)),
    columns: radiologyColumns,
    widths: radiologyWidths,
    // Shares its route with the Radiology card; the flag is what tells the detail screen that the
    // row is an accepted request.
    onRow: (row) => ['RadiologyDetail', { ...row, isRequestAccepted: true }],
    onSeeAll: () => ['RadiologyList', { isRequestAccepted: true }],
  }),

  Pathology: recordCard({
    title: 'Pathology',
    empty: 'NoResult',
    ids: ofAdmission,
    load: async (id) => (await dataOf(getPathologyResults(id)))?.map(pathologyRow),
    columns: pathologyColumns,
    onRow: (row) => ['PathologyDetail', row],
    onSeeAll: () => 'PathologyList',
    hiddenWhenEmpty: true,
  }),

  Consultation: consultationCard(),
};

/** For units that see a patient of the whole hospital: samples are mostly taken in another one. */
export const admissionLab = (limit?: number) =>
  recordCard({
    ...resultCards.Lab,
    ids: ofAdmission,
    // Called without `limit`, it passes undefined on, so no number of rows is set here.
    load: (id) => loadLatestLabs(criterion('hastaGelisId', id, { limit })),
    seeAllWhenEmpty: false,
  });
