/*
 * Lets the user pick diagnoses and hands them back to the consultation screen by navigation.
 * Nothing is saved here: the picks travel as `taniList` in the shape of the stored records.
 */
import { DiagnosisPicks } from '@/components/clinical/diagnoses/DiagnosisEntry';
import type { PickedDiagnosis } from '@/components/clinical/diagnoses/diagnoses';
import { navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import type { ConsultationDetailParams } from './detail/consultation';

interface ConsDiagnosisAddParams extends ConsultationDetailParams {
  presentServiceList: PickedDiagnosis[];
}

/** Picks the diagnoses of a consultation, which are saved together with its result. */
export function ConsDiagnosisAdd() {
  // Takes poliklinikId out so that the rest, which is passed back, does not carry it.
  // presentServiceList is left out likewise and only fills the picker.
  const { presentServiceList, poliklinikId: _record, ...consultation } = useParams<ConsDiagnosisAddParams>();
  return (
    <DiagnosisPicks
      present={presentServiceList}
      onSave={(picked) =>
        navigate('ConsultationDetailPoliclinic', {
          ...consultation,
          taniList: picked.map(({ id, kodu, adi, diagnosisType }) => ({
            hastaTani: { tani: { id, kodu, adi }, taniTipi: diagnosisType?.id },
          })),
        })
      }
    />
  );
}
