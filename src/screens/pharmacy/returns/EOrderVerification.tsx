import { BedsideEntry } from '@/components/clinical/treatment/BedsideEntry';

/** The way to the drugs that a patient no longer needs. */
export const EOrderVerification = () => <BedsideEntry opens="EOrderVerificationDetail" anyText />;
