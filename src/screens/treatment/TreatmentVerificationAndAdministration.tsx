import { BedsideEntry } from '@/components/clinical/treatment/BedsideEntry';

export const TreatmentVerificationAndAdministration = () => (
  <BedsideEntry opens="TreatmentVerificationAndAdministrationDetail" />
);
