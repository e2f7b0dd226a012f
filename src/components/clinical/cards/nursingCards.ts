/*
 * Builds the table of bedside cards, where each entry tells recordCard which ids to use, how to
 * load rows, what the cells show and which screens to open. Ids flow into `load` by position, its
 * rows flow into the column functions, and a tapped row or the ids flow into the ways.
 * NurseObservation and VitalFindings draw on one source through `observations`, which splits it by
 * kind. SafeBirthCheck changes its question with the ids that are known, and its request and its
 * list screen have to agree on that choice.
 */
import { preoperativeColumns, withNurses } from '@/components/clinical/safetyChecklists/preoperativeForms';
import { loadSurgeryRequests } from '@/components/clinical/safetyChecklists/surgery';
import { recordCard } from '@/components/engines/records/RecordCard';
import { KeysForm } from '@/core/codes';
import { datePart } from '@/core/records/dates';
import { numberText } from '@/core/records/numbers';
import { userName } from '@/core/records/person';
import type { Observation, PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import * as nursing from '@/core/service/nursingRequests';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { getPatientProductList } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import {
  enteredBy,
  entryDay,
  newestFirst,
  newForm,
  ofAdmission,
  ofAdmissionAndReferral,
  ofClinicAdmission,
  ofEitherAdmission,
  ofReferral,
  time,
  WHOLE_TIME,
} from './common';

/** Bedside records: observations, measurements, procedures, care plans and education. */

const SERVICE_HAS_NO_FORMS = 'CORE-00013';
/**
 * Travels as a second id behind the admission, to tell `load` which kind of id the first one is.
 */
const BY_ADMISSION = 1;

/**
 * The service returns observations of mixed kinds, and the choice is made here by exact comparison
 * with `tur`. The text must match letter for letter, Turkish characters included. No match gives
 * an empty list, while a missing answer stays undefined.
 */
const observations = async (referralId: number, kind: string): Promise<Observation[] | undefined> =>
  (await dataOf(nursing.getNurseObservations(referralId)))?.filter(({ tur }) => tur === kind);

export const nursingCards = {
  EveningFormBeforeSurgery: recordCard({
    title: 'PreoperativeForms',
    empty: 'BeforeSurgeryNotFound',
    ids: ofReferral,
    // withNurses is given the promise itself, not its result, so it must not be replaced by a
    // function that expects finished rows.
    load: (id) => withNurses(dataOf(nursing.getNurseSurgeries(id))),
    columns: preoperativeColumns,
    onRow: () => 'EveningBeforeSurgeryTabView',
    withoutArrow: true,
    onSeeAll: () => 'EveningBeforeSurgeryTabView',
    // A function instead of true, since the reason for the empty card counts: the code CORE-00013
    // takes the way to the list away, while any other code, or none, leaves it open.
    seeAllWhenEmpty: (errorCode) => errorCode !== SERVICE_HAS_NO_FORMS,
    tellsReason: true,
  }),

  SurgeryTransferForm: recordCard({
    title: 'SurgeryTransferForm',
    empty: 'SurgeryTransferFormNotFound',
    ids: ofClinicAdmission,
    load: (id) => dataOf(nursing.getSurgeryTransfer(id)),
    columns: {
      // Shown as it came, without datePart, which is why the card uses WHOLE_TIME.
      Date: ({ tarih }) => tarih,
      'Adı Soyadı': ({ birimSevk }) => birimSevk?.hastaGelis?.hasta?.kimlik?.adiSoyadi,
    },
    widths: WHOLE_TIME,
    // The detail screen gets a small new object, not the row. Its `ekul` holds the patient's name
    // as plain text, whereas `ekul` in the other cards is a user that goes through userName.
    onRow: ({ id, tarih, birimSevk }) => [
      'SurgeryTransferDetail',
      { item: { id, tarih, ekul: birimSevk?.hastaGelis?.hasta?.kimlik?.adiSoyadi } },
    ],
    onSeeAll: () => 'SurgeryTransferTabView',
    onAdd: () => 'NewSurgeryTransferForm',
  }),

  AntibiyotikTakipForm: recordCard({
    title: 'AntibiyotikTakipForm',
    empty: 'NoAntibiyotikTakipFormResult',
    ids: ofEitherAdmission,
    load: (id) => dataOf(nursing.getAntibiyotikTakipList(id)),
    columns: {
      // Names can run over one line, so this column gets the largest share, 1.2 against 0.8 for
      // each date, and `rowsGrow` is set.
      Name: ({ stok }) => stok?.adi,
      Başlangıç: ({ baslangicTarihi }) => datePart(baslangicTarihi),
      Bitiş: ({ bitisTarihi }) => datePart(bitisTarihi),
    },
    widths: [1.2, 0.8, 0.8],
    rowsGrow: true,
    onRow: (item) => ['AntibiyotikTakipDetail', { item }],
    onSeeAll: () => 'AntibiyotikTakipTabView',
    onAdd: newForm(KeysForm.ANTIBIYOTIKTAKIP),
  }),

  GlukometreForm: recordCard({
    title: 'GlukometreForm',
    empty: 'NoResult',
    ids: ofAdmissionAndReferral,
    // The parameters follow the order in ofAdmissionAndReferral, admission first. Swapping them in
    // one place alone would ask for the wrong records without a type error if both are numbers.
    load: (admissionId, referralId) =>
      dataOf(nursing.getGlukometreList(admissionId, referralId, newestFirst)),
    columns: {
      Date: ({ istemTarihi }) => istemTarihi,
      // The result arrives in the field `istemAciklama` and passes through numberText before it is
      // shown.
      Result: ({ istemAciklama }) => numberText(istemAciklama),
    },
    widths: [1.6, 0.6],
    onRow: (item) => ['GlukometreDetail', { item }],
    onSeeAll: () => 'GlukometreTabView',
    onAdd: newForm(KeysForm.GLUKOMETRE),
  }),

  FormBeforeLeavingTheClinic: recordCard({
    title: 'SafeSurgeryChecklist',
    empty: 'FormBeforeLeavingTheClinicNotFound',
    ids: ofReferral,
    // The first argument names the field that the referral's id is compared under; the card offers
    // no way for a single row, just the list.
    load: (id) => loadSurgeryRequests('id', id),
    columns: {
      Date: ({ istekTarihi }) => datePart(istekTarihi),
      DesiredUnit: ({ isteyenBirimSevk }) => isteyenBirimSevk?.birim?.adi,
    },
    widths: [1, 1.5],
    onSeeAll: () => 'BeforeLeavingTheClinicList',
    seeAllWhenEmpty: true,
  }),

  /** Before the referral is known it covers the whole admission, and so does the list that it opens. */
  SafeBirthCheck: recordCard({
    title: 'Güvenli Doğum Kontrol Listesi',
    empty: 'Hastaya ait kayıt bulunamadı',
    // Referral 12 gives [12], and without a referral admission 55 gives [55, 1]. The test is for
    // truth, so a referral of 0 counts as unknown too.
    ids: ({ referralId, admissionId }) => (referralId ? [referralId] : [admissionId, BY_ADMISSION]),
    // `scope` is undefined when a referral was given, so the filter is on birimSevk.id. With
    // BY_ADMISSION it is on birimSevk.hastaGelis.id, and the same `id` then means an admission. Up
    // to 100 rows are asked for, the latest `etar` first.
    load: (id, scope) =>
      dataOf(
        HttpClient.Post<PatientRecord[]>(
          'surgery/list/guvenliDogumKontrol',
          listBody(
            [criterion(scope === BY_ADMISSION ? 'birimSevk.hastaGelis.id' : 'birimSevk.id', id)],
            sortBy('etar', 'DESC'),
            100,
          ),
        ),
      ),
    columns: { Date: entryDay, DesiredUnit: ({ birimSevk }) => birimSevk?.birim?.adi },
    widths: [1, 1.5],
    // Uses the same truth test as `ids` above, so the list opens with the scope that the card has
    // just shown. Change both together.
    onSeeAll: ({ ids }) => ['SafeBirthCheckListTabView', { isBuBirim: Boolean(ids.referralId) }],
    seeAllWhenEmpty: true,
  }),

  PatientTransferTraceNew: recordCard({
    title: 'HastaTransferTakipYeniForm',
    empty: 'HastaTransferTakipYeniFormResult',
    ids: ofAdmission,
    load: (id) => dataOf(nursing.getPatientTransferTracesNew(id)),
    columns: { Date: ({ etar }) => etar },
    // Passes the id alone, so the summary screen cannot count on any other field of the row.
    onRow: ({ id }) => ['PatientTransferTraceNewSummary', { id }],
    onSeeAll: () => 'PatientTransferTraceNewTabView',
    onAdd: () => 'AddPatientTransferTraceNew',
  }),

  NurseObservation: recordCard({
    title: 'NurseObservation',
    empty: 'NoNurseObservationResult',
    ids: ofReferral,
    // The kind is data from the service, not a label: translating it would leave the card empty.
    load: (id) => observations(id, 'Hemşire Gözlem'),
    columns: { Date: ({ tarih }) => tarih, AddedUser: enteredBy },
    widths: WHOLE_TIME,
    // Flattens the user into a name under `adiSoyadi`; the detail gets no `ekul`, unlike the one
    // for vital findings.
    onRow: ({ id, tur, tarih, ekul }) => [
      'NurseObservationDetail',
      { id, tur, tarih, adiSoyadi: userName(ekul) },
    ],
    onSeeAll: () => 'NurseObservationTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddNurseObservation',
  }),

  BloodTransfusionForm: recordCard({
    title: 'BloodTransfusionForm',
    empty: 'BloodTransfusionFormNotFound',
    ids: ofAdmission,
    load: (id) => dataOf(getPatientProductList(id)),
    columns: {
      // Each step down to the request is optional, so a product without a request still gets a
      // row, with an undefined value handed to datePart.
      RequestDate: ({ kanMerkeziTalepDetay }) => datePart(kanMerkeziTalepDetay?.kanMerkeziTalep?.tarihi),
      ProductName: ({ kanMerkeziStok }) => kanMerkeziStok?.kanMerkeziUrun?.adi,
    },
    onRow: () => 'BloodTransfusionList',
    onSeeAll: () => 'BloodTransfusionList',
    tellsReason: true,
  }),

  KataterForm: recordCard({
    title: 'KataterForm',
    empty: 'NoKataterFormResult',
    ids: ofEitherAdmission,
    load: (id) => dataOf(nursing.getKataterList(id)),
    columns: {
      'Takılma Tarihi': ({ takilmaTarihi }) => takilmaTarihi,
      'Çıkarılma Tarihi': ({ cikarilmaTarihi }) => cikarilmaTarihi,
    },
    onRow: (item) => ['KataterDetail', { item }],
    onSeeAll: () => 'KataterTabView',
    onAdd: newForm(KeysForm.KATATER),
  }),

  LiquidTrace: recordCard({
    title: 'LiquidTracking',
    empty: 'LiquidTrackingNotFound',
    ids: ofReferral,
    load: (id) => dataOf(nursing.getLiquidTraceList(id)),
    columns: { Date: time, AddedUser: enteredBy },
    // This screen takes its record as `data`, where many others take `item`; the key must stay as
    // the screen reads it.
    onRow: (data) => ['LiquidTraceDetail', { data }],
    onSeeAll: () => 'LiquidTraceTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddLiquidTrace',
  }),

  VitalFindings: recordCard({
    title: 'VitalFindings',
    empty: 'NoNurseObservationResult',
    ids: ofReferral,
    load: (id) => observations(id, 'Vital Bulgular'),
    columns: { Date: ({ tarih }) => tarih, AddedUser: enteredBy },
    widths: WHOLE_TIME,
    // The user is passed both as a name and as the object, so the detail screen has `ekul` itself
    // at hand.
    onRow: ({ id, tur, tarih, ekul }) => [
      'VitalFindingDetail',
      { id, tur, tarih, adiSoyadi: userName(ekul), ekul },
    ],
    onSeeAll: () => 'VitalFindingsTabView',
    seeAllWhenEmpty: true,
    // Gives the form an explicit null item, while the card for nurse observations opens its form
    // without parameters.
    onAdd: () => ['AddVitalFinding', { item: null }],
  }),

  MaintenanceForm: recordCard({
    title: 'MaintenanceForm',
    empty: 'NoMaintenanceFormResult',
    ids: ofReferral,
    load: (id) => dataOf(nursing.getMaintenanceForm(id)),
    columns: {
      Date: entryDay,
      Unit_: ({ birimSevk }) => birimSevk?.birim?.adi,
      NursingDiagnosis: ({ tani }) => tani?.adi,
    },
    widths: [1, 0.85, 1.15],
    // The id is renamed to `recordId` on the way, and the columns' unit and diagnosis are not
    // passed along.
    onRow: ({ id }) => ['PatientCareFormDetail', { recordId: id }],
    onSeeAll: () => 'PatientCareTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddCareform',
  }),

  PatientEducationFollowForm: recordCard({
    title: 'PatientEducationFollowForm',
    empty: 'NoListResult',
    ids: ofClinicAdmission,
    load: (id) => dataOf(nursing.getDinamikHastaEgitimGirisKayitListFilter(id)),
    columns: { Date: ({ tarih }) => tarih, FormType: ({ hastaEgitimleri }) => hastaEgitimleri },
    widths: WHOLE_TIME,
    // Leads to the same screen as the full list, and the tapped row is not passed on.
    onRow: () => 'PatientEducationFormTabView',
    onSeeAll: () => 'PatientEducationFormTabView',
    onAdd: () => 'AddPatientEducationForm',
  }),
};
