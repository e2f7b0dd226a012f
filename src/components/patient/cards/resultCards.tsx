/*
 * Defines the record cards for lab, radiology, services, accepted requests, pathology and
 * consultations. Each definition names the ids it needs, and its load function receives them in
 * that order, fetches the rows and, except for services, reshapes them. The columns, onRow and
 * onSeeAll then work on these reshaped rows, so a change in load reaches both the card and the
 * detail page that a row is handed to. Radiology and RequestAccepted read the same list of
 * accepted requests and divide it by isHeartRequest.
 */
import { datePart, formatDate } from '@/core/records/dates';
import type { Consultation, RadiologyRequest } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, sortBy } from '@/core/service/query';
import {
  getConsultationResults,
  getPathologyResults,
  getRadiologyResults,
  getRequestAcceptedResults,
} from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { type RecordCardDef, recordCard } from '../../records/RecordCard';
import { Dot } from '../Dot';
import { ofAdmission, ofAdmissionAndReferral, ofReferral } from './common';

/**
 * Results and requests of the stay. Unlike the nursing records' details, theirs read the fields that the rows show:
 * a row is handed on with its dates already cut.
 */

interface LabRow {
  lisKabulId?: number;
  tupDurum?: number;
  lisKabulTarihi?: string;
  durum?: string;
  tamamlananTestAdet?: number;
  testAdet?: number;
  /**
   * Overwritten in the Lab card's load with the count of finished tests, so what the service sends
   * here is not shown.
   */
  tetkikOnay?: string;
}

interface ServiceRow {
  makroKoduAdi?: string;
  istemTarihi?: string;
}

const latestRequest = sortBy('istemTarihi', 'DESC');

/**
 * Only the number 1 gives green; a missing value counts as no film and gives the faded red dot.
 */
const filmDot = ({ pacsGoruntu }: RadiologyRequest) =>
  pacsGoruntu === 1 ? <Dot backgroundColor="green" /> : <Dot backgroundColor="red" opacity={0.5} />;

/**
 * Copies the row and cuts only its date. The empty string stands in where formatDate has no
 * result, so that the column and the detail page always get a text.
 */
const requestDay = (row: RadiologyRequest) => ({ ...row, istemTarihi: formatDate(row.istemTarihi) ?? '' });

/** Accepted EKG and echocardiography requests stand with the results, all others on a card of their own. */
const isHeartRequest = ({ ekgOrderKabul, ekoOrderKabul }: RadiologyRequest) =>
  Boolean(ekgOrderKabul || ekoOrderKabul);

const radiologyColumns: RecordCardDef<RadiologyRequest>['columns'] = {
  Film: filmDot,
  Date: ({ istemTarihi }) => istemTarihi,
  ServiceName: ({ risOrderKodAdi }) => risOrderKodAdi,
};
const radiologyWidths = [0.6, 1, 1.3];

/** "Accepted" is about the consulted unit; the result comes later. */
export function consultationStatus({ birimSevk, istemSebebi, sonucAciklama }: Consultation): string {
  // With a reason for the request, the two remaining facts decide. Accepted with a result gives
  // Approved, accepted without one gives OnAnalyse, and neither gives UnApproved. A result without
  // acceptance gives an empty status, as does a request without a reason.
  const accepted = Boolean(birimSevk?.poliklinik?.kabulTarihi);
  if (!istemSebebi) return '';
  if (accepted) return t(sonucAciklama ? 'Approved' : 'OnAnalyse');
  return sonucAciklama ? '' : t('UnApproved');
}

/**
 * Both tarih and istemTarihi are cut from the referral's sevkTarihi: the card's Date column reads
 * the first. The status is worked out from the untouched row, because it needs the nested
 * acceptance date.
 */
const consultationRow = (row: Consultation) => ({
  ...row,
  tarih: formatDate(row.birimSevk?.sevkTarihi) ?? '',
  istemTarihi: formatDate(row.birimSevk?.sevkTarihi) ?? '',
  kabulTarihi: formatDate(row.birimSevk?.poliklinik?.kabulTarihi) ?? '',
  isteyenBrans: row.birimSevk?.birim?.bransGrup?.adi,
  durum: consultationStatus(row),
});

interface ConsultationOptions {
  /** Only those asked of infectious diseases. */
  isEhu?: boolean;
  /** Where the card stands; on 5, a consultation's own detail, it only leads to the list. */
  step?: number;
}

/**
 * Called without options it gives the plain card for step 1, which is how resultCards uses it.
 */
export const consultationCard = ({ isEhu = false, step = 1 }: ConsultationOptions = {}) => {
  // An empty filter adds no condition. The LIKE pattern has its wildcard in front only, so the
  // name of the branch group has to end in ENFEK.
  const filter = isEhu
    ? [
        criterion('birimSevk.birim.bransGrup.adi', '%ENFEK', {
          type: 'string',
          operator: 'LIKE',
          isEnum: false,
          filterType: 'filterBar',
        }),
      ]
    : [];
  return recordCard({
    title: 'Consultation',
    empty: 'NoConsultationResult',
    ids: ofAdmission,
    // The optional chaining passes a missing list on as undefined instead of failing on map.
    load: async (id) => (await dataOf(getConsultationResults(id, { filter })))?.map(consultationRow),
    columns: { Date: ({ tarih }) => tarih, Status: ({ durum }) => durum },
    onRow: step === 5 ? undefined : (row) => ['ConsultationDetail', row],
    onAdd: step === 5 ? undefined : ({ rows }) => ['AddConsultation', { data: rows }],
    // Both options travel on to the list, so that it can apply the same restriction as the card.
    onSeeAll: () => ['ConsultationList', { isEhu, step }],
  });
};

export const resultCards = {
  Lab: recordCard({
    title: 'Lab',
    empty: 'NoLabResult',
    ids: ofReferral,
    // The id is that of the referral, not of the admission. Sorting by acceptance date, newest
    // first, together with the limit of 5 gives the latest five.
    load: async (id) => {
      const rows = await dataOf(
        HttpClient.Post<LabRow[]>('report/list/patientInfos', {
          json: [criterion('hastaBirimSevkId', id, { limit: 5 })],
          sort: sortBy('lisKabulTarihi', 'DESC'),
        }),
      );
      // Missing counts are taken as 0: 3 finished of 5 reads "3 / 5", and a row without counts
      // reads "0 / 0".
      return rows?.map((row) => ({
        ...row,
        lisKabulTarihi: datePart(row.lisKabulTarihi),
        tetkikOnay: `${row.tamamlananTestAdet ?? 0} / ${row.testAdet ?? 0}`,
      }));
    },
    columns: {
      Date: ({ lisKabulTarihi }) => lisKabulTarihi,
      Status: ({ durum }) => durum,
      'Tetkik Onay': ({ tetkikOnay }) => tetkikOnay,
    },
    onRow: (row) => ['LabDetail', row],
    onSeeAll: () => 'LabList',
    seeAllWhenEmpty: true,
  }),

  Radiology: recordCard({
    title: 'Radiology',
    empty: 'NoRadilogyResult',
    ids: ofAdmission,
    // The second request starts after the first has answered. Either list may be missing and then
    // counts as empty, so this load gives an array where the other cards may give undefined. Heart
    // requests are appended after the results, without sorting the two together by date.
    load: async (id) => {
      const results = (await dataOf(getRadiologyResults(id))) ?? [];
      const accepted = (await dataOf(getRequestAcceptedResults(id))) ?? [];
      return [...results, ...accepted.filter(isHeartRequest)].map(requestDay);
    },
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
    // The two ids arrive in the order of ofAdmissionAndReferral and go into both the path and the
    // body. Swapping them would go unnoticed by the compiler if both are plain numbers.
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
    // The row is not passed on: there is no detail page here, and a press leads to the same list
    // as onSeeAll.
    onRow: () => ['ServiceList', { shortcut: 1 }],
    onSeeAll: () => ['ServiceList', { shortcut: 1 }],
    seeAllWhenEmpty: true,
  }),

  RequestAccepted: recordCard({
    title: 'RequestAccepted',
    empty: 'NoReqAcceptedResult',
    ids: ofAdmission,
    // The negated test is the counterpart of the filter in Radiology. An accepted request
    // therefore appears on exactly one of the two cards; both filters must keep using
    // isHeartRequest.
    load: async (id) =>
      (await dataOf(getRequestAcceptedResults(id)))?.filter((row) => !isHeartRequest(row)).map(requestDay),
    columns: radiologyColumns,
    widths: radiologyWidths,
    // The detail page is shared with Radiology, and the added flag tells it that the row is a
    // request.
    onRow: (row) => ['RadiologyDetail', { ...row, isRequestAccepted: true }],
    onSeeAll: () => ['RadiologyList', { isRequestAccepted: true }],
  }),

  Pathology: recordCard({
    title: 'Pathology',
    empty: 'NoResult',
    ids: ofAdmission,
    // The report type's name is lifted out of its nested object, so that the column can read it
    // like the other fields.
    load: async (id) =>
      (await dataOf(getPathologyResults(id)))?.map((row) => ({
        ...row,
        etar: formatDate(row.etar) ?? '',
        onayTarihi: formatDate(row.onayTarihi) ?? '',
        raporTuruAdi: row.raporTuru?.adi,
      })),
    columns: {
      RequestDate: ({ etar }) => etar,
      ApprovalDate: ({ onayTarihi }) => onayTarihi,
      ReportType: ({ raporTuruAdi }) => raporTuruAdi,
    },
    onRow: (row) => ['PathologyDetail', row],
    onSeeAll: () => 'PathologyList',
    hiddenWhenEmpty: true,
  }),

  Consultation: consultationCard(),
};
