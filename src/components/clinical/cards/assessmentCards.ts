/*
 * Builds a table of card definitions, each passed through recordCard. In a definition, `ids` picks
 * the values that the records hang on from the open patient's ids, `load` takes those values in
 * the same order and resolves to rows, and the column functions turn one row into its cells. The
 * `on...` functions return the screen to open, either as a bare name or as a name with its
 * parameters. The table keeps no state of its own: what a screen needs comes from the row, the
 * loaded rows or the ids handed to these functions.
 */
import { recordCard } from '@/components/engines/records/RecordCard';
import { newFallRiskForm } from '@/components/engines/records/scopeTabButtons';
import { KeysForm } from '@/core/codes';
import { datePart, withoutSeconds } from '@/core/records/dates';
import { codeName, type EnumItem } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import * as nursing from '@/core/service/nursingRequests';
import { criterion, listBody } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { asQuiet } from '@/core/state/quiet';
import { t } from '@/core/texts';
import {
  day,
  enteredBy,
  entryDay,
  entryTime,
  newestFirst,
  newForm,
  ofAdmission,
  ofClinicAdmission,
  ofEitherAdmission,
  ofReferral,
  time,
  WHOLE_TIME,
} from './common';

/** Admission assessments, risk scales, pain, falls and pressure injuries. */

interface Restraint extends PatientRecord {
  /**
   * Can be missing; the PainLimit column then falls back to an empty text before it calls
   * withoutSeconds.
   */
  uygBaslamaTarihi?: string;
}

const ITAKI_SCALE = 4;

/** Height and weight that a new screening of a child starts with. */
const measures = (rows: readonly { boy?: unknown; kilo?: unknown }[]) => ({
  boy: rows[0]?.boy,
  kilo: rows[0]?.kilo,
});

export const assessmentCards = {
  PatientDiagnosis: recordCard({
    title: 'PatientDiagnosis',
    empty: 'NoPatientDiagnosisResult',
    ids: ofReferral,
    load: (id) => dataOf(nursing.getPatientDiagnosis(id)),
    columns: { Date: day, AddedUser: enteredBy },
    onRow: (item) => ['PatientDiagnosisDetail', { item }],
    onSeeAll: () => 'PatientDiagnosisTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddPatientDiagnosis',
  }),

  ChildPatientDiagnosis: recordCard({
    title: 'ChildPatientDiagnosis',
    empty: 'NoPatientDiagnosisResult',
    ids: ofReferral,
    load: (id) => dataOf(nursing.getChildPatientDiagnosis(id)),
    columns: { Date: day, AddedUser: enteredBy },
    onRow: (item) => ['ChildPatientDiagnosisDetail', { item }],
    onSeeAll: () => 'ChildPatientDiagnosisTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddChildPatientDiagnosis',
  }),

  NewBornPatientDiagnosis: recordCard({
    title: 'NewBornPatientDiagnosis',
    empty: 'NoPatientDiagnosisResult',
    ids: ofReferral,
    // The date cell shows `etar` as it came, not cut to a day as in the two cards above. The
    // longer text is why this card takes WHOLE_TIME, 1.3 parts for the date to 1 for the user.
    load: (id) => dataOf(nursing.getNewBornPatientDiagnosis(id)),
    columns: { Date: ({ etar }) => etar, AddedUser: enteredBy },
    widths: WHOLE_TIME,
    onRow: (item) => ['NewBornPatientDiagnosisDetail', { item }],
    onSeeAll: () => 'NewBornPatientDiagnosisTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddNewBornPatientDiagnosis',
  }),

  BasincKayitForm: recordCard({
    title: 'BasincKayitForm',
    empty: 'NoBasincKayitFormResult',
    ids: ofClinicAdmission,
    // Tied to the clinic record's admission alone. Unlike the cards with ofEitherAdmission, this
    // one has no other id to fall back on when `clinicAdmissionId` is missing.
    load: (id) => dataOf(nursing.getBasiKayitList(id)),
    columns: { Date: ({ basiTarihi }) => basiTarihi, 'Vücut Bölgesi': ({ vucutBolge }) => vucutBolge?.adi },
    widths: WHOLE_TIME,
    onRow: (item) => ['BasincKayitFormDetail', { item }],
    onSeeAll: () => 'BasincKayitTabView',
    onAdd: newForm(KeysForm.BASINCKAYIT),
  }),

  DusmeForm: recordCard({
    title: 'DusmeForm',
    empty: 'NoDusmeFormResult',
    ids: ofEitherAdmission,
    // ofEitherAdmission supplies the id: with no clinic admission and admission 55 the request is
    // for 55. The fallback is for null and undefined, so a clinic admission of 0 would be sent as
    // 0.
    load: (id) => dataOf(nursing.getDusmeList(id)),
    columns: { Date: ({ dusmeTarihi }) => datePart(dusmeTarihi), Açıklama: ({ aciklama }) => aciklama },
    onRow: (item) => ['DusmeDetail', { item }],
    onSeeAll: () => 'DusmeTabView',
    onAdd: newForm(KeysForm.DUSMEFORM),
  }),

  BasincYarasiRiskDegerlendirme: recordCard({
    title: 'BasincYarasiRisk',
    empty: 'NoResult',
    ids: ofClinicAdmission,
    load: (id) => dataOf(nursing.getBasincYarasiRiskList(id)),
    codes: 'IndikatorBasiOlcekTipi',
    columns: {
      Date: ({ riskTarihi }) => datePart(riskTarihi),
      // The second argument is the list that `codes` names. The row holds just the scale's code,
      // and codeName looks up the text to show for it.
      Scale: ({ olcekTipi }, scales) => codeName(scales, olcekTipi),
      Puan: ({ toplamPuan }) => toplamPuan,
    },
    widths: [0.7, 0.7, 0.3],
    onRow: (item) => ['BasincYarasiRiskDegerlendirmeDetail', { item }],
    onSeeAll: () => 'BasincYarasiRiskDegerlendirmeTabView',
    onAdd: () => 'AddBasincYarasiRiskDegerlendirme',
  }),

  PatientDropRisk: recordCard({
    title: 'PatientDropRiskForm',
    empty: 'NoPatientDropResult',
    ids: ofAdmission,
    load: (id) => dataOf(nursing.getPatientDropRiskRecords(id)),
    codes: 'HastaDusmeRiskOlcek',
    keepsCodes: true,
    columns: {
      Date: entryTime,
      // Same lookup as in the card above, here with the codes of HastaDusmeRiskOlcek. The way
      // below needs that list again, to pass the scale's name on.
      Scale: ({ olcek }, scales) => codeName(scales, olcek),
      RiskSituation: ({ riskDurumu }) => riskDurumu,
    },
    widths: [1.3, 0.7, 0.9],
    // The detail screen gets the record's id and ready-made texts instead of the row itself.
    // Number() makes the scale test independent of the type: 4 and '4' both give `isItaki` true,
    // while 3 or a missing scale (NaN) gives false.
    onRow: (row, { codes }) => [
      'PatientDropRiskDetail',
      {
        recordId: row.id,
        isItaki: Number(row.olcek) === ITAKI_SCALE,
        info: { etar: entryTime(row), olcekAdi: codeName(codes, row.olcek), riskDurumu: row.riskDurumu },
      },
    ],
    onSeeAll: () => 'PatientDropRiskTabView',
    onAdd: () => newFallRiskForm,
  }),

  NutritionChild: recordCard({
    title: 'NutritionChild',
    empty: 'NoNutritionResult',
    ids: ofReferral,
    // The order matters beyond display: `measures` reads the first row, so with newestFirst a new
    // screening starts from the record with the highest id.
    load: (id) => dataOf(nursing.getNutritionalChildRecords(id, newestFirst)),
    columns: { Date: entryDay, AddedUser: enteredBy },
    onRow: (item) => ['NutritionChildDetail', { item }],
    // Rows of 110 and 19, then 104 and 17, pass on `boy` 110 and `kilo` 19. This way is also open
    // on an empty card, where both values are undefined.
    onSeeAll: ({ rows }) => ['NutritionChildTabView', measures(rows)],
    seeAllWhenEmpty: true,
    // `item: null` goes along explicitly, next to the same two measures as above, so the form gets
    // its starting values without getting an old record to edit.
    onAdd: ({ rows }) => ['AddNutritionChild', { item: null, ...measures(rows) }],
  }),

  Nutrition: recordCard({
    title: 'Nutrition',
    empty: 'NoNutritionResult',
    ids: ofReferral,
    // Sorted by id, descending; cards.test.ts checks the direction in the request that is sent.
    load: (id) => dataOf(nursing.getNutritionalRecords(id, false, newestFirst)),
    columns: {
      Date: day,
      IndicatorScore: ({ gostergePuani }) => gostergePuani,
      Result: ({ sonuc }) => sonuc,
    },
    onRow: (item) => ['NutritionDetail', { item }],
    onSeeAll: () => 'NutritionTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddNutrition',
  }),

  PainDiagnosis: recordCard({
    title: 'PainAssessment',
    empty: 'NoPainDiagnosisResult',
    ids: ofReferral,
    // A pain record without its intensity says nothing: without the names there are no rows.
    load: async (id) => {
      // The wrapped function is made before the first await and called after it. Keep it here when
      // rearranging the steps.
      const listPain = asQuiet(nursing.getPainDiagnosis);
      // Awaited before the records are asked for: if this request rejects, the load rejects with
      // it and the second request is not sent.
      const levels = await dataOf(
        HttpClient.Get<EnumItem[]>('system/list/enumByType/HemsireAgriTanilamaAgriSiddeti'),
      );
      const records = await dataOf(listPain(id, 5));
      // Pairs each record with the name of its intensity, leaving the record itself untouched. A
      // missing list stays undefined instead of becoming an empty one.
      return records?.map((record) => ({ record, level: codeName(levels, record.agriSiddeti) }));
    },
    columns: {
      // Rows are pairs here, so the shared cell functions cannot be used directly as in other
      // cards; they need `record` taken out first.
      Date: ({ record }) => time(record),
      AddedUserHeader: ({ record }) => enteredBy(record),
      PainIntensity: ({ level }) => level,
    },
    // Hands over the bare record, without the looked-up level.
    onRow: ({ record }) => ['PainAssessmentDetail', { item: record }],
    onSeeAll: () => 'PainAssessmentTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'AddNewPainIntensityForm',
  }),

  PainDiagnosisForm: recordCard({
    title: 'PainDiagnosis',
    empty: 'NoPainDiagnosisResult',
    ids: ofReferral,
    // Reads the same records as PainDiagnosis but needs no intensity names, so a failure of that
    // code list does not touch this card.
    load: (id) => dataOf(nursing.getPainDiagnosis(id, 5)),
    columns: { Date: time, AddedUserHeader: enteredBy },
    // The row is ignored: a tap on it, the full list and a new entry all lead to one screen.
    onRow: () => 'PainDiagnosisTabView',
    onSeeAll: () => 'PainDiagnosisTabView',
    seeAllWhenEmpty: true,
    onAdd: () => 'PainDiagnosisTabView',
  }),

  EdmontonForm: recordCard({
    title: 'EdmontonForm',
    empty: 'NoEdmontonFormResult',
    ids: ofEitherAdmission,
    load: (id) => dataOf(nursing.getEdmontonList(id)),
    columns: { Date: entryDay, AddedUser: enteredBy },
    onRow: (item) => ['EdmontonDetail', { item }],
    onSeeAll: () => 'EdmontonTabView',
    onAdd: newForm(KeysForm.EDMONTON),
  }),

  KarnofskyForm: recordCard({
    title: 'KarnofskyForm',
    empty: 'NoKarnofskyFormResult',
    ids: ofEitherAdmission,
    load: (id) => dataOf(nursing.getKarnofskyList(id)),
    columns: { Date: entryDay, AddedUser: enteredBy },
    onRow: (item) => ['KarnofskyDetail', { item }],
    onSeeAll: () => 'KarnofskyTabView',
    onAdd: newForm(KeysForm.KARNOFSKY),
  }),

  AgizDegerlendirmeForm: recordCard({
    title: 'AgizDegerlendirmeForm',
    empty: 'NoAgizDegerlendirmeFormResult',
    ids: ofEitherAdmission,
    // The band of the score arrives as a code and is named through AgizOlcekDurumu; the total
    // beside it is shown as it is.
    load: (id) => dataOf(nursing.getAgizDegerlendirmeList(id)),
    codes: 'AgizOlcekDurumu',
    columns: {
      Date: day,
      'Ölçek Durumu': ({ olcekDurumu }, bands) => codeName(bands, olcekDurumu),
      'Toplam Puan': ({ agizToplam }) => agizToplam,
    },
    widths: [0.8, 1, 0.9],
    centred: true,
    onRow: (item) => ['AgizDegerlendirmeDetail', { item }],
    onSeeAll: () => 'AgizDegerlendirmeTabView',
    onAdd: newForm(KeysForm.AGIZDEGERLENDIRME),
  }),

  PartografForm: recordCard({
    title: 'PartografForm',
    empty: `Bu Birim: ${t('NoPartografFormResult')}`,
    // An unknown referral becomes 0 instead of staying undefined: admission 55 without a referral
    // gives [55, 0]. `sendsZero` belongs to this, as 0 is a value that load is meant to receive
    // here.
    ids: ({ clinicAdmissionId, admissionId, referralId }) => [
      clinicAdmissionId ?? admissionId,
      referralId ?? 0,
    ],
    sendsZero: true,
    // Only the second id goes into the request. The first must stay in the parameter list, because
    // the values arrive by position and the referral would otherwise be taken from the admission's
    // place.
    load: (_admissionId, referralId) => dataOf(nursing.getPatografList(referralId)),
    columns: { ID: ({ id }) => id, Etar: ({ etar }) => etar },
    widths: [0.6, 1],
    onRow: (item) => ['PartografDetail', { item }],
    onSeeAll: () => 'PartografTabView',
    seeAllWhenEmpty: true,
    onAdd: newForm(KeysForm.PARTOGRAF),
  }),

  PainLimit: recordCard({
    title: 'Hasta Kısıtlama',
    empty: 'NoResult',
    ids: ofReferral,
    // The referral is sent twice, once as a criterion and once as a field of the body beside an
    // empty `filterMap`. At most 30 rows are asked for, those with the highest ids first.
    load: (birimSevkId) =>
      dataOf(
        HttpClient.Post<Restraint[]>(
          'patient/list/hastaKisitlama',
          listBody([criterion('birimSevk.id', birimSevkId)], newestFirst, 30, {
            filterMap: {},
            birimSevkId,
          }),
        ),
      ),
    columns: {
      Date: entryDay,
      AddedUserHeader: enteredBy,
      'Uyg. Bas. Tar.': ({ uygBaslamaTarihi = '' }) => withoutSeconds(uygBaslamaTarihi),
    },
    // The referral comes from the open patient's ids, not from the row, so opening a record and
    // adding one give the form the same `birimSevkId`.
    onRow: (item, { ids }) => ['AddPatientLimit', { item, birimSevkId: ids.referralId }],
    onSeeAll: () => 'PainLimitTabView',
    seeAllWhenEmpty: true,
    onAdd: ({ ids }) => ['AddPatientLimit', { birimSevkId: ids.referralId }],
  }),
};
