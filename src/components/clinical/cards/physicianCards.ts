/*
 * Builds the physician's table of cards for recordCard, from ids through `load` to rows, cells and
 * screens. Diagnosis, Notes, ClinicMonitoring, ClinicalVisitNote and DietCard all go through
 * clinicRecord and cut their own part out of its answer; the others post a list request of their
 * own. The state shared between them is `asked`, which holds requests under way and no finished
 * answers. Several loads add fields to their rows, and since the rows go on to the detail screens,
 * those fields are part of what the screens receive.
 */
import { recordCard } from '@/components/engines/records/RecordCard';
import { datePart, withoutSeconds } from '@/core/records/dates';
import type { ClinicRecord, PatientDiagnosis } from '@/core/records/patient';
import {
  type AuditFields,
  codeName,
  type EnumItem,
  staffName,
  uploaderName,
  userName,
} from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { changesSoFar } from '@/core/service/outdated';
import { ALL, criterion, listBody, panel, sortBy } from '@/core/service/query';
import { getClinicRecords } from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { asQuiet } from '@/core/state/quiet';
import { enteredBy, entryTime, newestFirst, ofAdmission, ofPatient, ofReferral, time } from './common';

/** The physician's records of the stay. The details read the fields that the rows show. */

const asked = new Map<string, Promise<ClinicRecord>>();

/** Half of these cards read the same record: while it is under way, one request serves them all, until something changes. */
function clinicRecord(referralId: number): Promise<ClinicRecord> {
  // The key joins the referral and the state of changes: referral 7 after 2 changes gives '7 2'. A
  // load that follows a change has a new key and so does not join a request from before it.
  const question = `${referralId} ${changesSoFar()}`;
  const running = asked.get(question);
  if (running) return running;
  // Runs on success and on failure, so a failed request is not handed to later callers. It removes
  // just its own key: an old request that ends late leaves a newer one for the same referral in
  // place.
  const request = dataOf(getClinicRecords(referralId)).finally(() => asked.delete(question));
  asked.set(question, request);
  return request;
}

/**
 * First takes the code list, then each record. The spread comes first on purpose: the later `id`
 * replaces the one of `tani`, so a row is identified by the patient's diagnosis and not by the
 * catalogue entry. `taniEnum` rides on every row because the ways below have no other source for
 * it.
 */
const diagnosisRow =
  (taniEnum: EnumItem[]) =>
  ({ hastaTani }: { hastaTani?: PatientDiagnosis }) => ({
    ...hastaTani?.tani,
    id: hastaTani?.id,
    taniAdi: hastaTani?.tani?.adi,
    taniTipi: codeName(taniEnum, hastaTani?.taniTipi),
    taniEnum,
  });

/** One record: who touched it last. */
function doctorNote({ dkul, dtar, ekul, etar }: AuditFields = {}) {
  // The last change wins over the entry: with both `dkul` and `ekul` present, the row shows `dkul`
  // and `dtar`. With `ekul` alone it shows the entry, and with neither the card is empty.
  if (dkul) return [{ tarih: datePart(dtar), adiSoyadi: userName(dkul) }];
  return ekul ? [{ tarih: datePart(etar), adiSoyadi: userName(ekul) }] : [];
}

interface Epicrisis {
  id?: number;
  epikriz?: { durumAciklama?: string; epikrizOnayDurum?: AuditFields };
}

/**
 * PhysicianCards.tsx compares keys of the table it is given with 'PhysicianPreoperativeFormCard'.
 * Renaming that key here alone would make the form show at every site.
 */
export const physicianCards = {
  Diagnosis: recordCard({
    title: 'Diagnosis_',
    empty: 'DiagnosisNotFound',
    ids: ofReferral,
    load: async (id) => {
      // Wrapped before the first await, although it is called after the second request's turn has
      // come. Keep this order.
      const readRecord = asQuiet(clinicRecord);
      const kinds = await dataOf(HttpClient.Get<EnumItem[]>('system/list/enumByType/TaniTipi'));
      // The names of the kinds are needed first, as diagnosisRow builds them into the rows. A
      // record without a diagnosis list gives undefined.
      return (await readRecord(id)).hastaTaniInfoList?.map(diagnosisRow(kinds));
    },
    columns: {
      DiagnosisCode: ({ kodu }) => kodu,
      Name: ({ taniAdi }) => taniAdi,
      Type: ({ taniTipi }) => taniTipi,
    },
    widths: [0.6, 1.4, 0.8],
    // Takes the code list out of the row again, so that `data` holds the diagnosis alone.
    onRow: ({ taniEnum, ...data }) => ['DiagnosisDetail', { taniEnum, data }],
    // Reads the list from the first row; an empty card passes undefined.
    onSeeAll: ({ rows }) => ['DiagnosisList', { taniEnum: rows[0]?.taniEnum }],
    onAdd: () => 'DiagnosisAdd',
  }),

  Notes: recordCard({
    title: 'Doktor Notlar',
    empty: 'NoteNotFound',
    ids: ofReferral,
    // At most one row comes out, whatever the record holds. If a step on the path is undefined,
    // the default parameter of doctorNote turns it into an empty card.
    load: async (id) => doctorNote((await clinicRecord(id)).klinik?.birimSevk?.birimSevkDoktorNotlar),
    columns: { Date: ({ tarih }) => tarih, AddedUser: ({ adiSoyadi }) => adiSoyadi },
    onRow: (data) => ['NoteDetails', { data }],
  }),

  ClinicMonitoring: recordCard({
    title: 'ClinicMonitoring',
    empty: 'ClinicMonitoringNotFound',
    ids: ofReferral,
    load: async (id) => (await clinicRecord(id)).klinikIzlemList,
    columns: { Date: time, Doctor: ({ personel }) => staffName(personel) },
    onRow: (item) => ['ClinicMonitoringDetail', { item }],
    onSeeAll: () => 'ClinicMonitoring',
    onAdd: () => 'AddClinicMonitoring',
  }),

  Anamnez: recordCard({
    title: 'Anamnesis',
    empty: 'AnamnesisNotFound',
    ids: ofAdmission,
    load: async (id) => {
      const rows = await dataOf(
        HttpClient.Post<PatientRecord[]>(
          'medical/get/patientAnamnezRecords',
          listBody([criterion('birimSevk.hastaGelis.id', id)], sortBy('id'), ALL),
        ),
      );
      // The added fields follow the spread and so replace any `tarih` of the row. Just the first
      // space is exchanged: '01.02.2024 10:30' becomes '01.02.2024-10:30'.
      return rows?.map((row) => ({
        ...row,
        tarih: row.etar?.replace(' ', '-'),
        adiSoyadi: userName(row.ekul),
      }));
    },
    columns: { Date: ({ tarih }) => tarih, Doctor: ({ adiSoyadi }) => adiSoyadi },
    onRow: (item) => ['AnamnezDetail', { item }],
    onSeeAll: () => 'Anamnez',
    onAdd: () => 'AddAnamnez',
  }),

  Epikriz: recordCard({
    title: 'Epikriz',
    empty: 'EpicrisNotFound',
    ids: ofReferral,
    load: async (id) => {
      // Asks for five rows in ascending order of epikriz.id, the direction that sortBy uses when
      // none is given.
      const rows = await dataOf(
        HttpClient.Post<Epicrisis[]>(
          'epicrisis/list/epicrisisRecords',
          listBody([criterion('birimSevk.id', id, { isEnum: false })], sortBy('epikriz.id'), 5),
        ),
      );
      // Lifts the status and the approval's date out of the nested record, so that both the cells
      // and the detail screen find them at the top. A row without approval keeps its place, with
      // undefined handed to datePart.
      return rows?.map((row) => ({
        ...row,
        durumAciklama: row.epikriz?.durumAciklama,
        tarih: datePart(row.epikriz?.epikrizOnayDurum?.etar),
      }));
    },
    columns: { Date: ({ tarih }) => tarih, Status: ({ durumAciklama }) => durumAciklama },
    onRow: (item) => ['EpikrizDetail', { item }],
    onSeeAll: () => 'Epikriz',
  }),

  ClinicalVisitNote: recordCard({
    title: 'Anestezi Notu',
    empty: 'NoteNotFound',
    ids: ofReferral,
    // Copies the rows rather than changing them, because the clinic record may be shared with
    // other cards at that moment. A visit without `tarih` skips withoutSeconds and keeps its
    // missing value.
    load: async (id) =>
      (await clinicRecord(id)).klinikVizitList?.map((row) => ({
        ...row,
        tarih: row.tarih && withoutSeconds(row.tarih),
        doktor: staffName(row.personel),
      })),
    columns: { Date: ({ tarih }) => tarih, AddedUser: ({ doktor }) => doktor },
    onRow: (data) => ['ClinicalVisitDetail', { data }],
    onSeeAll: () => 'ClinicalVisitList',
    onAdd: () => 'ClinicalVisitAddOrEdit',
  }),

  PreAneshesiaEvaluationCard: recordCard({
    title: 'Anestezi Öncesi Değerlendirme Formu  ',
    empty: 'Hastaya ait girilmiş bir kayıt bulunamadı',
    ids: ofPatient,
    // Filters by the patient and not by the referral or admission, so forms from the patient's
    // other stays can appear as well.
    load: (id) =>
      dataOf(
        HttpClient.Post<PatientRecord[]>(
          'medical/list/anesteziOncesiDegerlendirme',
          listBody(
            [criterion('birimSevk.hastaGelis.hasta.id', id, { index: 1, ...panel })],
            sortBy('etar', 'DESC'),
            100,
          ),
        ),
      ),
    columns: { Date: time },
    onRow: (data) => ['PreAnesthesiaEvaluationForm', { data }],
    onSeeAll: () => 'PreAnesthesiaEvaluationList',
    onAdd: () => 'PreAnesthesiaEvaluationForm',
  }),

  PhysicianPreoperativeFormCard: recordCard({
    title: 'Hekim Ameliyat Öncesi Son Kontrol Formu',
    empty: 'Hastaya ait girilmiş bir hekim ameliyat öncesi son kontrol formu bulunamadı.',
    ids: ofReferral,
    load: (id) =>
      dataOf(
        HttpClient.Post<PatientRecord[]>(
          'surgery/list/lastCheckBeforeSurgery',
          listBody([criterion('birimSevk.id', id, { isEnum: false })], newestFirst, 100),
        ),
      ),
    columns: { Date: entryTime, AddedUser: enteredBy },
    onRow: (item) => ['PhysicianPreoperativeFormList', { item }],
    onSeeAll: () => 'PhysicianPreoperativeFormList',
    seeAllWhenEmpty: true,
    onAdd: () => 'NewPhysicianPreoperativeForm',
  }),

  DietCard: recordCard({
    title: 'Diyet Bilgileri',
    empty: 'Hastaya ait girilmiş bir diyet bulunamadı.',
    ids: ofReferral,
    load: async (id) => {
      const { klinik } = await clinicRecord(id);
      // No diet gives an empty list, even if menus are filled in.
      if (!klinik?.diyet) return [];
      const { diyet, diyetOzellik, sabahDiyetMenu, ogleDiyetMenu, aksamDiyetMenu } = klinik;
      const { ara1DiyetMenu, ara2DiyetMenu, ara3DiyetMenu } = klinik;
      const menus = {
        sabahDiyetMenu,
        ogleDiyetMenu,
        aksamDiyetMenu,
        ara1DiyetMenu,
        ara2DiyetMenu,
        ara3DiyetMenu,
      };
      // The record holds one diet, so there is one row. Its `id` is the referral's, not the
      // diet's.
      return [{ id, adi: diyet.adi, diyet, diyetOzellik, ...menus }];
    },
    columns: { 'Diyet Adı': ({ adi }) => adi },
    // The screen expects the whole array, not the tapped row; the three ways pass the same thing,
    // which is an empty array when there is no diet.
    onRow: (_diet, { rows }) => ['DietItem', { data: rows }],
    onSeeAll: ({ rows }) => ['DietItem', { data: rows }],
    onAdd: ({ rows }) => ['DietItem', { data: rows }],
  }),

  DigitalFileCard: recordCard({
    title: 'Dijital Dosyalar',
    empty: 'Hastaya ait girilmiş bir dijital dosya bulunamadı.',
    ids: ofPatient,
    load: (id) =>
      dataOf(
        HttpClient.Post<PatientRecord[]>(
          'medical/list/unitAttachments',
          listBody([criterion('hasta.id', id, { isEnum: false })], newestFirst, 100),
        ),
      ),
    columns: {
      // `tarih` steps in when `etar` is null or undefined; an empty `etar` would still be used.
      Date: ({ etar, tarih }) => datePart(etar ?? tarih),
      AddedUser: ({ ekul }) => uploaderName(ekul),
    },
    onRow: (item) => ['DigitalFileList', { item }],
    onSeeAll: () => 'DigitalFileList',
    onAdd: () => 'DigitalFileList',
  }),
};
