import { recordCard } from '@/components/engines/records/RecordCard';
import { yearsOf } from '@/core/records/patient';
import { usePatientState } from '@/core/state/openPatient';
import { ofAdmission } from './common';

/** In years: undefined until the open patient's panel is there, NaN when that names no age. */
export function usePatientAge(): number | undefined {
  const admission = usePatientState(({ patient }) => patient.hastaGelis);
  return admission && yearsOf(admission);
}

const waitingCard = (title: string) =>
  recordCard({ title, empty: 'NoResult', ids: ofAdmission, load: async () => [], columns: {} });

/** These stand in place of the cards that the patient's age decides on: they wait for the panel, or ask for it again. */
export const untilAgeIsKnown = {
  ChildPatientDiagnosis: waitingCard('ChildPatientDiagnosis'),
  Nutrition: waitingCard('NutritionalRiskScreening'),
  SafeBirthCheck: waitingCard('SafeBirthChecklist'),
};
