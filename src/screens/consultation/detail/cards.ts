/*
 * Puts together the record cards that a consultation shows about a patient, mostly by taking over
 * cards defined for other screens and changing where they lead. `results` and `physicianRecords`
 * are fixed, while `nursingRecords` is a function because its nutrition card depends on the
 * patient's age. The `satisfies` clauses check the cards yet keep the exact key names in the type.
 */
import { assessmentCards } from '@/components/clinical/cards/assessmentCards';
import { untilAgeIsKnown } from '@/components/clinical/cards/byAge';
import { newestFirst, ofAdmission } from '@/components/clinical/cards/common';
import { nursingCards } from '@/components/clinical/cards/nursingCards';
import {
  polyclinicNursingCards,
  polyclinicPhysicianCards,
  polyclinicResultCards,
} from '@/components/clinical/cards/polyclinicCards';
import { admissionLab, consultationCard, resultCards } from '@/components/clinical/cards/resultCards';
import { measured } from '@/components/clinical/examination/Other';
import { type RecordCardDef, recordCard } from '@/components/engines/records/RecordCard';
import { datePart } from '@/core/records/dates';
import { getIndikatorBasiRisk } from '@/core/service/nursingRequests';
import { dataOf } from '@/core/service/useLoad';

/** What a consultation shows of the ward's patient. */

export const results = {
  Lab: { ...admissionLab(5), onSeeAll: () => ['LabList', { activeTab: 1 }] },
  RadiologyPoliclinic: polyclinicResultCards.RadiologyPoliclinic,
  RequestAccepted: {
    ...polyclinicResultCards.RequestAccepted,
    onSeeAll: () => ['RadiologyListPoliclinic', { isRequestAccepted: true }],
  },
  Pathology: resultCards.Pathology,
  Consultation: consultationCard(),
} satisfies Record<string, RecordCardDef>;

/**
 * Spreads `measured` first so that the title and the links replace its own. `onAdd: undefined`
 * likewise overrides an action that came with it.
 */
export const physicianRecords = {
  Other: {
    ...measured,
    title: 'Diğer',
    onRow: (item) => ['OtherDetail', { item }],
    onSeeAll: () => 'Other',
    onAdd: undefined,
  },
  ...polyclinicPhysicianCards,
} satisfies Record<string, RecordCardDef>;

const WoundTracking = recordCard({
  title: 'WoundTracking',
  empty: 'NoResult',
  ids: ofAdmission,
  // Cuts the list to its first three after it was requested with `newestFirst`, so the order of
  // the request decides which ones show. If no data comes, the result stays undefined and doesn't
  // become an empty list.
  load: async (id) => (await dataOf(getIndikatorBasiRisk(id, newestFirst)))?.slice(0, 3),
  columns: { WoundDateHeader: ({ riskTarihi }) => datePart(riskTarihi) },
  onSeeAll: () => 'WoundTracking',
  hiddenWhenEmpty: 'orFailed',
});

const nutritionCard = (age: number | undefined): RecordCardDef => {
  // Tested against undefined, not for truth, so that an infant of age 0 gets a form too. The limit
  // lies at 18: 17 takes the child's form, 18 the other one.
  if (age === undefined) return untilAgeIsKnown.Nutrition;
  return age < 18 ? assessmentCards.NutritionChild : assessmentCards.Nutrition;
};

/**
 * The nutrition card keeps its key whatever the age. The tab uses the name as React key, so the
 * card changes in its place once the age is known.
 */
export const nursingRecords = (age: number | undefined): Record<string, RecordCardDef> => ({
  PatientDiagnosis: assessmentCards.PatientDiagnosis,
  MaintenanceForm: nursingCards.MaintenanceForm,
  NurseObservation: nursingCards.NurseObservation,
  PatientDropRisk: polyclinicNursingCards.PatientDropRisk,
  Nutrition: nutritionCard(age),
  WoundTracking,
  PainDiagnosis: assessmentCards.PainDiagnosis,
});
