/*
 * Builds the groups of nursing cards for a polyclinic or emergency patient from the age, the
 * unit's speciality and the pain setting. It keeps no state and loads nothing, so it has to be
 * called again when one of the three changes. A card without a condition is always offered; the
 * others carry their condition in when. foundBy and alsoFoundBy give the search further words to
 * go by.
 */
import { assessmentCards } from '@/components/clinical/cards/assessmentCards';
import { untilAgeIsKnown } from '@/components/clinical/cards/byAge';
import type { CardGroupsByName } from '@/components/clinical/cards/CardGroups';
import { nursingCards } from '@/components/clinical/cards/nursingCards';
import { polyclinicNursingCards } from '@/components/clinical/cards/polyclinicCards';

/**
 * The age picks exactly one of the three nutrition cards: undefined the one for an unknown age, 17
 * the child's, 18 the adult's. NaN gets the adult's, because that condition is written as "not
 * under 18" and not as "18 or over".
 */
interface GroupConditions {
  /** Undefined until the patient's panel is there. NaN when that names no age: every comparison is then false. */
  age: number | undefined;
  /** The unit's speciality code. */
  speciality?: string | number;
  showsPain: boolean;
}

/**
 * Compared after Number(), so '3000' and 3000 both match. A missing speciality becomes NaN and
 * matches nothing.
 */
const OBSTETRICS = 3000;

/** The nursing records of a polyclinic or emergency patient. */
export const nursingGroups = ({ age, speciality, showsPain }: GroupConditions): CardGroupsByName => ({
  PatientIdentification: {
    title: 'PatientDiagnosis',
    ignoresSearch: true,
    cards: [{ card: assessmentCards.PatientDiagnosis }],
  },
  IndicatorMonitoring: {
    title: 'IndicatorTrackingDataSheets',
    alsoFoundBy: ['WoundTracking'],
    cards: [{ card: assessmentCards.DusmeForm }],
  },
  RiskIdentification: {
    title: 'RiskIdentificationEvaluation',
    alsoFoundBy: ['WoundTracking'],
    cards: [
      { card: polyclinicNursingCards.PatientDropRisk },
      { card: untilAgeIsKnown.Nutrition, when: age === undefined },
      { card: assessmentCards.NutritionChild, foundBy: 'Nutrition', when: Number(age) < 18 },
      { card: assessmentCards.Nutrition, when: age !== undefined && !(age < 18) },
      { card: assessmentCards.PainDiagnosis, when: showsPain },
      { card: assessmentCards.EdmontonForm },
      { card: assessmentCards.KarnofskyForm },
      { card: assessmentCards.AgizDegerlendirmeForm },
    ],
  },
  NursingServices: {
    title: 'NursingServices',
    cards: [
      { card: nursingCards.NurseObservation },
      { card: nursingCards.GlukometreForm },
      { card: polyclinicNursingCards.VitalFindings },
      { card: nursingCards.LiquidTrace },
      { card: nursingCards.FormBeforeLeavingTheClinic },
      { card: nursingCards.SafeBirthCheck, when: Number(speciality) === OBSTETRICS },
      { card: nursingCards.EveningFormBeforeSurgery, foundBy: 'EveningBeforeSurgery' },
      { card: nursingCards.PatientTransferTraceNew },
      { card: nursingCards.BloodTransfusionForm },
    ],
  },
  NurseCarePlan: {
    title: 'MaintenanceForm',
    cards: [{ card: nursingCards.MaintenanceForm, foundBy: 'NursingDiagnosis' }],
  },
  PatientEducation: {
    title: 'PatientRelativesEducation',
    cards: [{ card: polyclinicNursingCards.PatientEducationFollowForm }],
  },
});
