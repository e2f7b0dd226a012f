import type { RouteName } from '@/core/navigation/routes';
import { askOwnMedicines } from '@/core/service/patientRequests';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { ProcessNumberEntry } from './ProcessNumberEntry';

/** What the screen behind the entry is opened with. */
export interface BedsideDetailParams {
  /** The process number on the patient's bracelet. */
  islemNo: string;
  /** The patient's unit referral. */
  sevkId: number;
}

/** The way to a patient's treatment at the bedside. */
export function BedsideEntry({ opens, anyText }: { opens: RouteName; anyText?: boolean }) {
  const patient = useOpenPatient();

  const find = async (islemNo: string): Promise<BedsideDetailParams | undefined> => {
    // The medicines of the patient before must not be left when those of this one can't be had.
    patient.write({ kendiIlaclariByIslemNo: [] });
    const found = patient.getTreatmentRecord({ islemNo });
    const hear = askOwnMedicines(islemNo);
    const record = await found;
    const sevkId = record?.hastaBirimSevk?.id;
    if (sevkId !== undefined) {
      await patient.getOwnMedicines({ islemNo, hear });
      return { islemNo, sevkId };
    }
    if (record) notice('Uyarı', 'Lütfen Önce İşlem Numarası Kontrol ediniz.');
    return undefined;
  };

  return <ProcessNumberEntry opens={opens} find={find} anyText={anyText} />;
}
