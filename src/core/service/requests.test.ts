/*
 * Pins the requests that functions of PatientApi send. Each row of a table holds a call and the
 * path and body expected of it, and one parametrised test runs the rows one by one against a fake
 * service. The expected bodies are built by helpers of this test, and only types come from the
 * query module, so a changed default there shows up as a failing row. A separate test at the end
 * covers a call that must send nothing.
 */
import { fakeService } from '@/testing/fakeService';
import type { FilterItem, ListOptions } from './query';
import { PatientApi } from './requests';

// 7 stands for the referral, 3 for the admission.
const REFERRAL = 'birimSevk.id';
/**
 * Serves as expectation and as input: the rows of the functions ending in ForTabView also pass it
 * as their first argument.
 */
const ADMISSION = 'birimSevk.hastaGelis.id';
/**
 * Spelled out instead of imported, so that a change to the shared constant is noticed. The row of
 * getIndikatorBasiRisk writes filterType alone, because that request carries no index.
 */
const panel = { index: 1, filterType: 'kriterPanel' };
/**
 * The false has to arrive as a member: a criterion that lacks isEnum doesn't equal one that has
 * it.
 */
const noEnum = { isEnum: false };

/**
 * The criterion as it should arrive, with the usual type and operator. The extras are spread last
 * and may replace these: own('durum', 1, { type: 'x' }) has the type 'x'.
 */
const own = (property: string, value: unknown, extras = {}) => ({
  property,
  value,
  type: 'Long',
  operator: '=',
  ...extras,
});
/**
 * Shorthand for an order with one entry: 'id DESC' becomes [{ property: 'id', direction: 'DESC'
 * }]. The text is split at the blank, so the direction must be given even when it is ASC.
 */
const order = (text: string) => {
  const [property, direction] = text.split(' ');
  return [{ property, direction }];
};
/**
 * What stands beside is spread last, which lets the row of
 * getDinamikHastaEgitimGirisKayitListFilter expect page 0 instead of 1. The result has a filter in
 * any case, so rows for bodies without one, such as getUnits, write theirs out.
 */
const query = (filter: object[], sort: string, limit: number, beside = {}) => ({
  filter,
  sort: order(sort),
  page: 1,
  start: 0,
  limit,
  ...beside,
});
/**
 * Expects the 7 in two places, in the criterion and as birimSevkId, just as the referral lists
 * send it.
 */
const referral = (sort: string, limit: number, extras = {}) =>
  query([own(REFERRAL, 7, extras)], sort, limit, { birimSevkId: 7 });
/**
 * The extras belong to the criterion, beside to the body. A row that needs only the latter passes
 * an empty object first, as getSurgeryTransfer does to expect birimSevkId 3, the admission's id.
 */
const admission = (sort: string, limit: number, extras = {}, beside = {}) =>
  query([own(ADMISSION, 3, extras)], sort, limit, beside);

/**
 * Stands for a criterion that the caller adds. Its place in an expected filter matters, since
 * arrays are compared in order: the radiology lists put it before their own criterion, pathology,
 * consultations and the daily liquid traces behind it.
 */
const more: FilterItem = { property: 'x', value: 'y', operator: 'LIKE' };
/**
 * Limit and order differ from what the lists use unasked, 50 rows instead of 5 and 'adi ASC', so
 * an option that is ignored fails its row. The key and label must not turn up in a body, only the
 * value.
 */
const options: ListOptions = {
  listLimit: 50,
  sort: { key: 'k', label: 'l', value: { property: 'adi', direction: 'ASC' } },
  filter: [more],
};
/**
 * Has neither type nor operator on purpose of the comparison: a ready criterion must reach the
 * service as it was given, without the defaults that own adds.
 */
const given = { property: 'hastaId', value: 9 };

/**
 * The name is checked against PatientApi, so a renamed function breaks the build. The arguments
 * are not checked against its parameters; a wrong one shows only in the request. A row without a
 * body expects a GET.
 */
type Row = [name: keyof typeof PatientApi, args: unknown[], path: string, body?: unknown];

// biome-ignore format: one request a line
const rows: Row[] = [
  ['getLabResults', [], 'report/list/patientReportInfoWithTupDurum?tubeStatus=-1&sortByTubeStatus=false', query([], 'lisKabulTarihi DESC', 5)],
  ['getLabResults', [options, true, true], 'report/list/patientReportInfoWithTupDurum?tubeStatus=-1&homePage=true&sortByTubeStatus=true', query([more], 'adi ASC', 50)],
  ['getRadiologyResultsFilterObj', [given, options], 'radiology/get/radiologyInfoList', query([more, given], 'adi ASC', 50)],
  ['getRadiologyResults', [3], 'radiology/get/radiologyInfoList', query([own('hastaGelisId', 3)], 'istemTarihi DESC', 5)],
  ['getRisIstekKabulHizmetInfoList', [3, options], 'radiology/get/risIstekKabulHizmetInfoList', query([more, own('hastaGelisId', 3)], 'adi ASC', 50)],
  ['getRequestAcceptedResultsFilterObj', [given], 'radiology/get/radiologyRequestAcceptanceInfoList', query([given], 'istemTarihi DESC', 5)],
  ['getRequestAcceptedResults', [3, options], 'radiology/get/radiologyRequestAcceptanceInfoList', query([more, own('hastaGelisId', 3)], 'adi ASC', 50)],
  ['getPathologyResults', [3, { filter: [more] }], 'pathology/list/clinicPathologyReports', query([own('patTalep.hastaBirimSevk.hastaGelis.id', 3), more], 'etar DESC', 5)],
  ['getConsultationResults', [3, { filter: [more] }], 'patient/list/patientConsultations', query([own(ADMISSION, 3, { index: 1 }), more], 'id ASC', 5)],

  ['getNurseObservations', [7], 'nurse/list/nurseObservations', referral('id DESC', 1000)],
  ['getLiquidTraceList', [7], 'medical/list/liquidTraceRecords', referral('id DESC', 20)],
  ['getNurseSurgeries', [7], 'nurse/list/nurseSurgeries', referral('id DESC', 5)],
  ['getPainDiagnosis', [7], 'nurse/list/nursePainDiagnosis', referral('tarih DESC', 20)],
  ['getPainDiagnosis', [7, 5], 'nurse/list/nursePainDiagnosis', referral('tarih DESC', 5)],
  ['getMaintenanceForm', [7], 'nurse/list/nurseCarePlans', referral('id DESC', 100, noEnum)],
  ['getPatientDiagnosis', [7], 'nurse/list/nursePatientDiagnosis', referral('id DESC', 5, noEnum)],
  ['getChildPatientDiagnosis', [7], 'nurse/list/HemsireCocukHastaTanilama', referral('id DESC', 5, noEnum)],
  ['getNewBornPatientDiagnosis', [7], 'nurse/list/HemsireYenidoganHastaTanilama', referral('id DESC', 5, noEnum)],
  ['getNutritionalRecords', [7], 'medical/list/nutritionalRiskRecords', referral('id ASC', 20, panel)],
  ['getNutritionalRecords', [7, 18], 'medical/list/nutritionalChildRecords', referral('id ASC', 20, panel)],
  ['getNutritionalChildRecords', [7], 'medical/list/nutritionalChildRecords', referral('id ASC', 20, panel)],
  ['getGuvenliAnesteziKontrolList', [7], 'surgery/list/guvenliAnesteziHavaYoluYonetimi', referral('etar DESC', 100, panel)],
  ['getPatografList', [7], 'medical/list/Patograf', referral('id DESC', 30, panel)],

  ['getPatientDropRiskRecords', [3], 'indicator/list/patientDropRiskRecords', admission('etar DESC', 20, panel)],
  ['getIndikatorBasiRisk', [3], 'medical/list/indikatorBasiRisk', admission('id ASC', 20, { filterType: 'kriterPanel' })],
  ['getBasincYarasiRiskList', [3], 'medical/list/indikatorBasiRisk', admission('id DESC', 100, noEnum)],
  ['getBasiKayitList', [3], 'medical/list/indikatorBasi', admission('id DESC', 100, noEnum)],
  ['getDusmeList', [3], 'indicator/list/getKayitListHastaDusme', admission('id DESC', 100)],
  ['getEdmontonList', [3], 'medical/list/EdmontonSemptom', admission('id DESC', 100)],
  ['getKarnofskyList', [3], 'medical/list/KarnofskyPrognostik', admission('id DESC', 100)],
  ['getKataterList', [3], 'clinic/list/hastaKataterYeni', admission('id DESC', 100)],
  ['getAgizDegerlendirmeList', [3], 'medical/list/AgizBakim', admission('id DESC', 100)],
  ['getAntibiyotikTakipList', [3], 'medical/list/AntibiyotikTakip', admission('id DESC', 100)],
  ['getDailyLiquidTraceList', [3, [more]], 'medical/list/liquidTraceRecords', query([own(ADMISSION, 3), more], 'id DESC', 10)],
  ['getGlukometreList', [3, 7], 'medical/list/glukoHizmetList/3/7', admission('id ASC', 100, {}, { birimSevkId: 7 })],
  ['getSurgeryTransfer', [3], 'medical/list/ameliyatHastaTransfer', admission('id DESC', 1000, {}, { birimSevkId: 3 })],
  ['getPatientTransferTraces', [3], 'nurse/list/patientTransferTrace', admission('id DESC', 20, {}, { birimSevkId: 3 })],
  ['getPatientTransferTracesNew', [3], 'nurse/list/new/patientTransferTrace', admission('id DESC', 20, {}, { birimSevkId: 3 })],
  ['getDinamikHastaEgitimGirisKayitListFilter', [3], 'nurse/list/post/DinamikHastaEgitimGirisKayitListFilter', admission('tarih DESC', 1000, {}, { page: 0, filterMap: { filter: [own(ADMISSION, 3)] } })],

  ['getLiquidTraceListWithRequestInfo', [ADMISSION, 3], 'medical/list/liquidTraceRecords', admission('id DESC', 30)],
  ['getPatientTransferTracesForTabView', [ADMISSION, 3], 'nurse/list/patientTransferTrace', admission('id DESC', 20)],
  ['getPatientTransferTracesNewForTabView', [ADMISSION, 3], 'nurse/list/new/patientTransferTrace', admission('id DESC', 20)],

  ['getLabDetailResults', [8], 'report/list/reportDetailByBarcodeId?lisAcceptanceId=8&panicNotify=false', { sort: order('lisHastaTupTetkik.sonucTarihi DESC'), group: order('tupAdi ASC'), page: 1, start: 0, limit: 1000000 }],
  ['getRadiologyReportResults', [8], 'radiology/list/radiologyReportResultsByOrderId/8/1', { sort: order('istemTarihi DESC'), page: 1, start: 0, limit: 20 }],
  ['getUnits', [], 'system/list/units', { sort: order('id ASC'), page: 1, start: 0, limit: 5000 }],
  ['getPersonels', ['ay%'], 'system/list/personels', query([{ property: 'kimlik.adiSoyadi', value: 'ay%', type: 'string', operator: 'LIKE', filterType: 'kriterPanel' }], 'id ASC', 20)],
  ['getPatientProductList', [3], 'bloodcenter/transfusion/list/getPatientProductList', { json: { hastaGelisId: 3, teslimDurum: null, transfuzyonDurum: null }, sort: order('cikisTarihi DESC'), page: 1, start: 0, limit: 5 }],
  ['getDinamikHastaEgitimKayitListFilter', [7, 2], 'nurse/list/post/DinamikHastaEgitimKayitListFilter', {
    filter: [
      { index: 0, isEnum: true, property: 'durum', value: 1, type: 'tr.com.kavrel.core.common.enums.Durum', operator: '=' },
      { index: 1, isEnum: false, property: 'organizasyonId', value: 2, type: 'Long', operator: '=' },
      { index: 2, isEnum: false, property: 'birimSevkId', value: 7, type: 'Long', operator: '=' },
      { index: 3, isEnum: false, property: 'kayitTarih', type: 'date', operator: '=' },
    ],
    birimSevkId: 7,
  }],
  ['getServiceListRequest', [8], 'definition/list/processFormPanelDetailListByGroupId/8', {}],
  ['createLabRequest', [{ a: 1 }], 'medical/create/patientServices', { a: 1 }],
  ['inquireBreastMilkForm', ['A/1', 'B?2', ''], 'stock/list/eorderMobilePractices/A%2F1/B%3F2/', {}],
  ['applyBreastMilkForm', [{ miktar: 20 }], 'medula/breastMilk/breastMilkMobileApp', { miktar: 20 }],

  ['getClinicRecords', [7], 'clinic/get/clinicRecord/7'],
  ['getNurseObservationDetail', [8], 'nurse/get/nurseObservation/8'],
  ['getPathologyRecord', [8], 'pathology/get/pathologyRecord/8'],
  ['getPatientTransferTrace', [8], 'nurse/get/patientTransferTrace/8'],
  ['getPatientTransferTraceNew', [8], 'nurse/get/new/patientTransferTrace/8'],
  ['getLabProcessFormGroupList', [8], 'definition/list/processFormGroupList/8'],
  ['getLabStatusForFilter', [], 'system/list/lisPatientTubeStatus'],
  ['getPatientTransferUnit', [], 'system/list/enumByType/HastaTransferBirim'],
  ['getRadiologyPacsAddress', [8], 'radiology/get/radiologyPacsAddress/8'],
  ['getPacsFileExt', [8, false], 'radiology/get/pacsFileExt/8/false'],
];

// The title prints the arguments as JSON, which tells apart two rows for one function, such as
// getPainDiagnosis with [7] and [7,5]. As a rest parameter the body doesn't count towards the
// function's length, which stays at three like the shortest rows; with a fourth plain parameter
// Jest would fill the gap with its done callback.
test.each(rows)('%s %j', async (name, args, path, ...[body]) => {
  // An answer is prepared for the expected path alone. Its empty list is only there to let the
  // call finish, as the test looks at the request and not at the result.
  const { sent } = fakeService({ [path]: { data: [] } });
  // The functions take different parameters, so a name out of the table can't be called without
  // this cast. Awaiting the call makes sure that the request is recorded before it is compared.
  await (PatientApi[name] as (...values: unknown[]) => Promise<unknown>)(...args);
  // The list must hold exactly one request, so a second one fails the row as well. Other members
  // of a recorded request are left open, but the body is compared in depth, and a member too many
  // fails. An empty object counts as a body, so getServiceListRequest with {} is expected as a
  // POST.
  expect(sent).toEqual([expect.objectContaining({ path, body, method: body ? 'POST' : 'GET' })]);
});

// Without an admission the call still resolves, with undefined where the rows would be, so a
// caller can read data.data as usual and needs no catch for this case.
test('products of an unknown admission are not asked for', async () => {
  // No path is prepared, because none should be asked.
  const { sent } = fakeService({});
  expect((await PatientApi.getPatientProductList(undefined)).data.data).toBeUndefined();
  // Checked only after the call has been awaited; earlier, an empty list would prove nothing.
  expect(sent).toEqual([]);
});
