/*
 * Hands findSurgeries to ProcessNumberEntry as the lookup; its result has the shape that
 * AmeliyatSaatBilgisiFormDetail reads as its params.
 */
import { ProcessNumberEntry } from '@/components/clinical/treatment/ProcessNumberEntry';
import { useParams } from '@/core/navigation/screen';
import { findSurgeries } from './surgeryRequests';

/** The way to the times of a patient's surgeries. */
export function AmeliyatSaatBilgisiForm() {
  const { islemNo } = useParams<{ islemNo: string }>();
  return (
    <ProcessNumberEntry
      opens="AmeliyatSaatBilgisiFormDetail"
      find={findSurgeries}
      given={islemNo}
      keepsNumber
    />
  );
}
