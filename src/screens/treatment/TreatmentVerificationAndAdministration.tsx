import { BedsideEntry } from '@/components/treatment/BedsideEntry';

export const TreatmentVerificationAndAdministration = () => (
  <BedsideEntry opens="TreatmentVerificationAndAdministrationDetail" />
);
