/*
 * Each call turns an id into one request: a POST with a list body for lists, a GET for single
 * records and the list of transfer units. Lists mostly grow out of listBy in steps: the scope
 * fixes the filtered property and what stands beside the filter, an export fixes path, order and
 * limit, and the id finally sends it. Nothing is kept between calls, so they may run in any order.
 * Ids of referrals and admissions are both plain numbers, so the compiler doesn't notice when one
 * is passed for the other; the filtered property tells which is wanted.
 */
import type { EnumItem } from '@/core/records/person';
import type * as Rows from '@/core/records/rows';
import { HttpClient } from './client';
import type { Answer } from './envelope';
import { servicePath } from './path';
import { CORE_ENUM, criterion, type FilterItem, listBody, panel, type SortOrder, sortBy } from './query';

/**
 * The requests for a patient's nursing records that several areas share. They only build path and body: what shows
 * while they run, and after a failure, is the caller's. A caller that reads more of a record than its type here
 * names its own: getEdmontonList<Edmonton>(id).
 */

const newest = sortBy('id', 'DESC');
/**
 * Ascending is what sortBy does unasked. This array and the one above go into many bodies as they
 * are, so neither may be changed in place.
 */
const oldest = sortBy('id');

/** What a criterion carries besides its operand; the service reads it, so nothing may be added or dropped. */
type Extras = Partial<FilterItem>;
/**
 * Gives the criterion index 1 and filterType 'kriterPanel'. A request that must not send the index
 * takes panel alone, as getIndikatorBasiRisk does.
 */
const firstOfPanel: Extras = { index: 1, ...panel };
/**
 * The flag travels as an explicit false, which is a different body from one without the member,
 * such as that of getDusmeList.
 */
const noEnum: Extras = { isEnum: false };

/**
 * The row type is picked at the call, not when the list is defined. Own can only narrow Row, and
 * nothing compares it with the answer at run time.
 */
type RecordList<Row> = <Own extends Row = Row>(id: number) => Promise<Answer<Own[]>>;

/**
 * Nothing is sent until the third step gets the id. The property is settled before the row type,
 * so that an export can name its Row without repeating the scope. What context returns is spread
 * last by listBody and would replace a member of the same name. For example,
 * ofReferral('nurse/list/nurseSurgeries', newest, 5)(7) posts the criterion birimSevk.id = 7 with
 * page 1, start 0, limit 5 and birimSevkId 7.
 */
const listBy =
  (property: string, context?: (id: number) => Record<string, unknown>) =>
  <Row = Rows.PatientRecord>(
    path: string,
    sort: SortOrder[],
    limit: number,
    extras?: Extras,
  ): RecordList<Row> =>
  (id) =>
    HttpClient.Post(path, listBody([criterion(property, id, extras)], sort, limit, context?.(id)));

/**
 * The referral's id travels twice: as the operand of the criterion and as birimSevkId beside the
 * filter.
 */
const ofReferral = listBy('birimSevk.id', (birimSevkId) => ({ birimSevkId }));
/**
 * Without a context listBody falls back to its empty default, so nothing stands beside the filter,
 * order and paging.
 */
const ofAdmission = listBy('birimSevk.hastaGelis.id');
/** These paths want the admission's id also under the name of the referral's. */
const ofAdmissionTwice = listBy('birimSevk.hastaGelis.id', (hastaGelisId) => ({ birimSevkId: hastaGelisId }));

// Lists of one unit referral

export const getNurseObservations = ofReferral<Rows.Observation>(
  'nurse/list/nurseObservations',
  newest,
  1000,
);
/**
 * Shares its path with getDailyLiquidTraceList and getLiquidTraceListWithRequestInfo; only the
 * bodies tell the three apart.
 */
export const getLiquidTraceList = ofReferral('medical/list/liquidTraceRecords', newest, 20);
export const getNurseSurgeries = ofReferral('nurse/list/nurseSurgeries', newest, 5);
/**
 * The limit is an argument, so the request is put together at each call. The row type is thereby
 * fixed to Rows.Pain, and a caller can't name its own.
 */
export const getPainDiagnosis = (birimSevkId: number, limit = 20) =>
  ofReferral<Rows.Pain>('nurse/list/nursePainDiagnosis', sortBy('tarih', 'DESC'), limit)(birimSevkId);
export const getMaintenanceForm = ofReferral<Rows.CarePlan>('nurse/list/nurseCarePlans', newest, 100, noEnum);
export const getPatientDiagnosis = ofReferral('nurse/list/nursePatientDiagnosis', newest, 5, noEnum);
export const getChildPatientDiagnosis = ofReferral('nurse/list/HemsireCocukHastaTanilama', newest, 5, noEnum);
export const getNewBornPatientDiagnosis = ofReferral(
  'nurse/list/HemsireYenidoganHastaTanilama',
  newest,
  5,
  noEnum,
);
/**
 * Taking the path first gives both lists the same signature, which lets getNutritionalRecords
 * choose between them. A given sort replaces the order, it isn't added to it.
 */
const nutritionalRecords =
  (path: string) =>
  (birimSevkId: number, sort = oldest) =>
    ofReferral<Rows.Nutrition>(path, sort, 20, firstOfPanel)(birimSevkId);
export const getNutritionalChildRecords = nutritionalRecords('medical/list/nutritionalChildRecords');
const getNutritionalAdultRecords = nutritionalRecords('medical/list/nutritionalRiskRecords');
/**
 * Any truthy child leads to the children's list, so 18 does, while 0, an empty text and undefined
 * lead to the adults'.
 */
export const getNutritionalRecords = (birimSevkId: number, child?: unknown, sort = oldest) =>
  (child ? getNutritionalChildRecords : getNutritionalAdultRecords)(birimSevkId, sort);
export const getGuvenliAnesteziKontrolList = ofReferral(
  'surgery/list/guvenliAnesteziHavaYoluYonetimi',
  sortBy('etar', 'DESC'),
  100,
  firstOfPanel,
);
export const getPatografList = ofReferral('medical/list/Patograf', newest, 30, firstOfPanel);

// Lists of one admission

export const getPatientDropRiskRecords = ofAdmission<Rows.FallRisk>(
  'indicator/list/patientDropRiskRecords',
  sortBy('etar', 'DESC'),
  20,
  firstOfPanel,
);
/**
 * Asks the same path as getBasincYarasiRiskList, but for 20 rows instead of 100, oldest first
 * unless told otherwise, and with the panel's mark in place of isEnum.
 */
export const getIndikatorBasiRisk = (hastaGelisId: number, sort = oldest) =>
  ofAdmission<Rows.PressureUlcerRisk>('medical/list/indikatorBasiRisk', sort, 20, panel)(hastaGelisId);
export const getBasincYarasiRiskList = ofAdmission<Rows.PressureUlcerRisk>(
  'medical/list/indikatorBasiRisk',
  newest,
  100,
  noEnum,
);
export const getBasiKayitList = ofAdmission<Rows.PressureUlcer>(
  'medical/list/indikatorBasi',
  newest,
  100,
  noEnum,
);
export const getDusmeList = ofAdmission<Rows.Fall>('indicator/list/getKayitListHastaDusme', newest, 100);
export const getEdmontonList = ofAdmission('medical/list/EdmontonSemptom', newest, 100);
export const getKarnofskyList = ofAdmission('medical/list/KarnofskyPrognostik', newest, 100);
export const getKataterList = ofAdmission<Rows.Catheter>('clinic/list/hastaKataterYeni', newest, 100);
export const getAgizDegerlendirmeList = ofAdmission<Rows.MouthCare>('medical/list/AgizBakim', newest, 100);
export const getAntibiyotikTakipList = ofAdmission<Rows.Antibiotic>(
  'medical/list/AntibiyotikTakip',
  newest,
  100,
);
export const getSurgeryTransfer = ofAdmissionTwice('medical/list/ameliyatHastaTransfer', newest, 1000);
/**
 * getPatientTransferTracesForTabView asks this path too, but sends no birimSevkId beside the
 * filter.
 */
export const getPatientTransferTraces = ofAdmissionTwice('nurse/list/patientTransferTrace', newest, 20);
export const getPatientTransferTracesNew = ofAdmissionTwice(
  'nurse/list/new/patientTransferTrace',
  newest,
  20,
);

/**
 * The referral is known here, so birimSevkId carries its own id; the context ignores the
 * admission's id that listBy hands it. For (3, 7) the path ends in /3/7, the criterion holds 3 and
 * birimSevkId is 7. A missing id makes servicePath throw at the call itself, before there is a
 * promise to reject.
 */
export const getGlukometreList = (hastaGelisId: number, birimSevkId: number, sort = oldest) =>
  listBy('birimSevk.hastaGelis.id', () => ({ birimSevkId }))<Rows.Glucose>(
    servicePath`medical/list/glukoHizmetList/${hastaGelisId}/${birimSevkId}`,
    sort,
    100,
  )(hastaGelisId);

/**
 * listBy sends exactly one criterion, so this body is built by hand: the admission comes first and
 * the caller's criteria follow in their order. An empty filter leaves the admission alone.
 */
export const getDailyLiquidTraceList = <Trace = Rows.PatientRecord>(
  hastaGelisId: number,
  filter: FilterItem[],
  limit = 10,
): Promise<Answer<Trace[]>> =>
  HttpClient.Post(
    'medical/list/liquidTraceRecords',
    listBody([criterion('birimSevk.hastaGelis.id', hastaGelisId), ...filter], newest, limit),
  );

export const getDinamikHastaEgitimGirisKayitListFilter = (
  hastaGelisId: number,
): Promise<Answer<Rows.Education[]>> => {
  // The same criteria go out twice, as filter and inside filterMap, so a change here reaches both.
  // The page 0 given beside them replaces the 1 that listBody sets, because it is spread last.
  const filter = [criterion('birimSevk.hastaGelis.id', hastaGelisId)];
  return HttpClient.Post(
    'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter',
    listBody(filter, sortBy('tarih', 'DESC'), 1000, { page: 0, filterMap: { filter } }),
  );
};

// Lists of one record scope: this referral, this admission, or all of the patient's

const inScope = (path: string, limit: number) => (property: string, id: number) =>
  listBy(property)(path, newest, limit)(id);

/**
 * The caller names the property before the id: ('birimSevk.hastaGelis.id', 3) asks for an
 * admission, 'birimSevk.id' for a referral. The two must match, as no type ties them together.
 */
export const getLiquidTraceListWithRequestInfo = inScope('medical/list/liquidTraceRecords', 30);
export const getPatientTransferTracesForTabView = inScope('nurse/list/patientTransferTrace', 20);
export const getPatientTransferTracesNewForTabView = inScope('nurse/list/new/patientTransferTrace', 20);

// Education topics and single records

/** The date criterion travels without a value. */
export const getDinamikHastaEgitimKayitListFilter = <Topic = Rows.PatientRecord>(
  birimSevkId: number,
  organizasyonId: number,
): Promise<Answer<Topic[]>> =>
  HttpClient.Post('nurse/list/post/DinamikHastaEgitimKayitListFilter', {
    filter: [
      criterion('durum', 1, { index: 0, isEnum: true, type: `${CORE_ENUM}Durum` }),
      criterion('organizasyonId', organizasyonId, { index: 1, isEnum: false }),
      criterion('birimSevkId', birimSevkId, { index: 2, isEnum: false }),
      { index: 3, isEnum: false, property: 'kayitTarih', type: 'date', operator: '=' },
    ],
    birimSevkId,
  });

/**
 * The member is optional, so whoever reads either transfer detail has to allow for an answer
 * without it.
 */
interface TransferRecord {
  hastaTransferTakipYeni?: Rows.PatientRecord;
}

/**
 * Unlike Own in the lists, Detail has no bound: a caller may name any shape, and it replaces the
 * default entirely.
 */
export const getNurseObservationDetail = <Detail = { hemsireGozlem?: Rows.Observation }>(
  id: number,
): Promise<Answer<Detail>> => HttpClient.Get(servicePath`nurse/get/nurseObservation/${id}`);

export const getPatientTransferTrace = <Detail = TransferRecord>(id: number): Promise<Answer<Detail>> =>
  HttpClient.Get(servicePath`nurse/get/patientTransferTrace/${id}`);

export const getPatientTransferTraceNew = <Detail = TransferRecord>(id: number): Promise<Answer<Detail>> =>
  HttpClient.Get(servicePath`nurse/get/new/patientTransferTrace/${id}`);

export const getPatientTransferUnit = (): Promise<Answer<EnumItem[]>> =>
  HttpClient.Get('system/list/enumByType/HastaTransferBirim');
