import type { ClinicRecord } from '@/core/records/patient';
import type { EnumItem, Staff, Unit } from '@/core/records/person';
import type * as Rows from '@/core/records/rows';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { servicePath } from './path';
import {
  ALL,
  criterion,
  type FilterItem,
  type ListOptions,
  limit,
  listBody,
  panel,
  type SortOrder,
  sortBy,
} from './query';

/** `key` is the list's own criterion, or the id that it is made of. */
type ResultList<Key, Row> = <Own extends Row = Row>(
  key: Key,
  options?: ListOptions,
) => Promise<Answer<Own[]>>;

/** Whether the list's own criterion or the caller's come first differs from path to path. */
const resultList =
  <Row>(path: string, ownSort: SortOrder[], ownFirst = false): ResultList<FilterItem, Row> =>
  (own, { listLimit = limit, sort, filter = [] } = {}) =>
    HttpClient.Post(
      path,
      listBody(ownFirst ? [own, ...filter] : [...filter, own], sort ? [sort.value] : ownSort, listLimit),
    );

const ofAdmission =
  <Row>(
    list: ResultList<FilterItem, Row>,
    property = 'hastaGelisId',
    extras?: Partial<FilterItem>,
  ): ResultList<number, Row> =>
  (hastaGelisId, options) =>
    list(criterion(property, hastaGelisId, extras), options);

const latestRequest = sortBy('istemTarihi', 'DESC');

export const getRadiologyResultsFilterObj = resultList<Rows.RadiologyResultRow>(
  'radiology/get/radiologyInfoList',
  latestRequest,
);
export const getRequestAcceptedResultsFilterObj = resultList<Rows.RadiologyResultRow>(
  'radiology/get/radiologyRequestAcceptanceInfoList',
  latestRequest,
);
export const getRadiologyResults = ofAdmission(getRadiologyResultsFilterObj);
export const getRequestAcceptedResults = ofAdmission(getRequestAcceptedResultsFilterObj);
export const getRisIstekKabulHizmetInfoList = ofAdmission(
  resultList<Rows.RadiologyResultRow>('radiology/get/risIstekKabulHizmetInfoList', latestRequest),
);
export const getPathologyResults = ofAdmission(
  resultList<Rows.PathologyReportRow>('pathology/list/clinicPathologyReports', sortBy('etar', 'DESC'), true),
  'patTalep.hastaBirimSevk.hastaGelis.id',
);
export const getConsultationResults = ofAdmission(
  resultList<Rows.ConsultationRow>('patient/list/patientConsultations', sortBy('id'), true),
  'birimSevk.hastaGelis.id',
  { index: 1 },
);

export const getLabResults = (
  { listLimit = limit, sort, filter = [] }: ListOptions = {},
  sortByTubeStatus = false,
  homePage = false,
) =>
  HttpClient.Post(
    `report/list/patientReportInfoWithTupDurum?tubeStatus=-1${homePage ? '&homePage=true' : ''}&sortByTubeStatus=${sortByTubeStatus}`,
    listBody(filter, sort ? [sort.value] : sortBy('lisKabulTarihi', 'DESC'), listLimit),
  );

// Lists without criteria: the path names what is asked for

const wholeList = <Row>(
  path: string,
  sort: SortOrder[],
  rows: number,
  beside?: Record<string, unknown>,
): Promise<Answer<Row[]>> => HttpClient.Post(path, { sort, page: 1, start: 0, limit: rows, ...beside });

export const getLabDetailResults = <Row>(lisKabulId: number | string) =>
  wholeList<Row>(
    servicePath`report/list/reportDetailByBarcodeId?lisAcceptanceId=${lisKabulId}&panicNotify=false`,
    sortBy('lisHastaTupTetkik.sonucTarihi', 'DESC'),
    ALL,
    { group: sortBy('tupAdi') },
  );

export const getRadiologyReportResults = <Row>(risOrderId: number) =>
  wholeList<Row>(
    servicePath`radiology/list/radiologyReportResultsByOrderId/${risOrderId}/1`,
    latestRequest,
    20,
  );

export const getUnits = () => wholeList<Unit>('system/list/units', sortBy('id'), 5000);

/** Without an admission nothing is asked, and there is no list. */
export const getPatientProductList = async (
  hastaGelisId?: number,
): Promise<{ data: { data: Rows.BloodProduct[] | undefined } }> =>
  hastaGelisId
    ? wholeList<Rows.BloodProduct>(
        'bloodcenter/transfusion/list/getPatientProductList',
        sortBy('cikisTarihi', 'DESC'),
        5,
        { json: { hastaGelisId, teslimDurum: null, transfuzyonDurum: null } },
      )
    : { data: { data: undefined } };

/** The typed text goes as it is; the service looks for names that hold it. */
export const getPersonels = (text: string): Promise<Answer<Staff[]>> =>
  HttpClient.Post(
    'system/list/personels',
    listBody(
      [criterion('kimlik.adiSoyadi', text, { type: 'string', operator: 'LIKE', ...panel })],
      sortBy('id'),
      20,
    ),
  );

// Service requests

export interface RequestFormGroup {
  id: number;
  adi?: string;
  hizmetTuru?: string;
  merkezLaboratuvar?: boolean;
  /** 2 and 3: offered on phones. */
  platformTuru?: number;
}

export const getLabProcessFormGroupList = (kullaniciId: number): Promise<Answer<RequestFormGroup[]>> =>
  HttpClient.Get(servicePath`definition/list/processFormGroupList/${kullaniciId}`);

export const getServiceListRequest = <Row>(groupId: number): Promise<Answer<Row[]>> =>
  HttpClient.Post(servicePath`definition/list/processFormPanelDetailListByGroupId/${groupId}`);

export const createLabRequest = (record: object): Promise<Answer<unknown>> =>
  HttpClient.Post('medical/create/patientServices', record);

// Single records

export const getClinicRecords = (birimSevkId: number): Promise<Answer<ClinicRecord>> =>
  HttpClient.Get(servicePath`clinic/get/clinicRecord/${birimSevkId}`);

export const getPathologyRecord = <Report = Rows.PathologyReportRow>(id: number): Promise<Answer<Report>> =>
  HttpClient.Get(servicePath`pathology/get/pathologyRecord/${id}`);

export const getLabStatusForFilter = (): Promise<Answer<EnumItem[]>> =>
  HttpClient.Get('system/list/lisPatientTubeStatus');

/** The address of the image viewer's page for the order. */
export const getRadiologyPacsAddress = (risOrderId: number): Promise<Answer<string>> =>
  HttpClient.Get(servicePath`radiology/get/radiologyPacsAddress/${risOrderId}`);

/** The body of the answer is the report itself, a PDF as base64 text, without an envelope. */
export const getPacsFileExt = (risOrderId: number, flag: boolean) =>
  HttpClient.Get<string, string>(servicePath`radiology/get/pacsFileExt/${risOrderId}/${flag}`);

// The bedside check of breast milk

/** The codes are scanned or typed; the staff number may be empty. */
export const inquireBreastMilkForm = <Dose>(
  bracelet: string,
  milkBarcode: string,
  staffNumber: string,
): Promise<Answer<Dose[]>> =>
  HttpClient.Post(servicePath`stock/list/eorderMobilePractices/${bracelet}/${milkBarcode}/${staffNumber}`);

interface BreastMilkApplicationRequest {
  eOrderPlanDetayId?: number;
  anneSutuHareketDetayId?: number;
  miktar: number;
  aciklama?: string;
  /** "E": the rest of the milk is disposed of. */
  imhaUygula?: 'E';
}

export const applyBreastMilkForm = (record: BreastMilkApplicationRequest): Promise<Answer<unknown>> =>
  HttpClient.Post('medula/breastMilk/breastMilkMobileApp', record);
