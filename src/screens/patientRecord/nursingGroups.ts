/*
 * Builds the groups of nursing cards for one patient from plain conditions, without reading any
 * state itself. Each entry pairs a card with an optional condition `when`, and entries without one
 * hold for every patient. Cards that depend on age come in two sets: those of untilAgeIsKnown
 * stand in while the age is undefined, and the assessment cards take over once it is there. The
 * search words in foundBy and alsoFoundBy, and the marks ignoresSearch and always, are left for
 * the card group helpers to apply.
 */
import { assessmentCards } from '@/components/clinical/cards/assessmentCards';
import { untilAgeIsKnown } from '@/components/clinical/cards/byAge';
import type { CardGroupsByName } from '@/components/clinical/cards/CardGroups';
import { nursingCards } from '@/components/clinical/cards/nursingCards';

export interface GroupConditions {
  /** Undefined until the patient's panel is there. NaN when that names no age: every comparison is then false. */
  age: number | undefined;
  /** The unit's speciality code. */
  speciality?: string | number;
  /** Pain is recorded as a diagnosis at this site. */
  painAsDiagnosis: boolean;
  /** Switches of the organisation that take cards away. */
  hidesPain: boolean;
  /**
   * Governs the PainLimit entry, which is marked `always` and so stays in its group's results
   * whatever the search text is.
   */
  hidesRestraint: boolean;
}

/**
 * Compared after Number(), so the code matches as 3000 and as "3000"; a missing speciality becomes
 * NaN and matches nothing.
 */
const OBSTETRICS = 3000;

/** The nursing records of a ward patient: which groups there are, and who has which card. */
export const nursingGroups = ({
  age,
  speciality,
  painAsDiagnosis,
  hidesPain,
  hidesRestraint,
}: GroupConditions): CardGroupsByName => ({
  PatientIdentification: {
    title: 'PatientDiagnosis',
    ignoresSearch: true,
    cards: [
      { card: assessmentCards.PatientDiagnosis },
      { card: untilAgeIsKnown.ChildPatientDiagnosis, when: age === undefined },
      { card: assessmentCards.ChildPatientDiagnosis, when: Number(age) <= 18 },
      { card: assessmentCards.NewBornPatientDiagnosis, when: Number(age) <= 1 },
    ],
  },
  IndicatorMonitoring: {
    title: 'IndicatorTrackingDataSheets',
    alsoFoundBy: ['WoundTracking'],
    cards: [{ card: assessmentCards.BasincKayitForm }, { card: assessmentCards.DusmeForm }],
  },
  RiskIdentification: {
    title: 'RiskIdentificationEvaluation',
    alsoFoundBy: ['WoundTracking'],
    cards: [
      { card: assessmentCards.BasincYarasiRiskDegerlendirme },
      { card: assessmentCards.PatientDropRisk },
      { card: untilAgeIsKnown.Nutrition, when: age === undefined },
      { card: assessmentCards.NutritionChild, foundBy: 'Nutrition', when: Number(age) < 18 },
      { card: assessmentCards.Nutrition, when: age !== undefined && !(age < 18) },
      { card: assessmentCards.PainDiagnosis, when: !painAsDiagnosis && !hidesPain },
      { card: assessmentCards.PainDiagnosisForm, when: painAsDiagnosis && !hidesPain },
      { card: assessmentCards.EdmontonForm },
      { card: assessmentCards.KarnofskyForm },
      { card: assessmentCards.AgizDegerlendirmeForm },
      { card: assessmentCards.PartografForm },
      { card: assessmentCards.PainLimit, when: !hidesRestraint, always: true },
    ],
  },
  NursingServices: {
    title: 'NursingServices',
    cards: [
      { card: nursingCards.EveningFormBeforeSurgery, foundBy: 'EveningBeforeSurgery' },
      { card: nursingCards.SurgeryTransferForm },
      { card: nursingCards.AntibiyotikTakipForm },
      { card: nursingCards.GlukometreForm },
      { card: nursingCards.FormBeforeLeavingTheClinic },
      { card: nursingCards.SafeBirthCheck, when: Number(speciality) === OBSTETRICS },
      { card: nursingCards.PatientTransferTraceNew },
      { card: nursingCards.NurseObservation },
      { card: nursingCards.BloodTransfusionForm },
      { card: nursingCards.KataterForm, foundBy: 'Katater Girişimleri Takip Formu' },
      { card: nursingCards.LiquidTrace },
      { card: nursingCards.VitalFindings },
    ],
  },
  NurseCarePlan: {
    title: 'MaintenanceForm',
    cards: [{ card: nursingCards.MaintenanceForm, foundBy: 'NursingDiagnosis' }],
  },
  PatientEducation: {
    title: 'PatientRelativesEducation',
    cards: [{ card: nursingCards.PatientEducationFollowForm }],
  },
});
