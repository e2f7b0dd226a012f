import { PatientInfo } from '@/components/patient/PatientInfo';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { nativeAlert } from '@/core/device/alert';
import { useParams } from '@/core/navigation/screen';
import { Told } from '@/core/service/failures';
import { useLoad } from '@/core/service/useLoad';
import { useOpenPatient } from '@/core/state/openPatient';
import { DigitalFiles } from './DigitalFiles';

/** The files of the patient of one arrival. Nothing shows, and nothing can be added, before that patient is known. */
export function ModFilePage() {
  const { hastaGelisId } = useParams<{ hastaGelisId: number }>();
  const { openPatient } = useOpenPatient();
  const { data, failure, reload } = useLoad(
    async () => {
      const panel = await openPatient({ hastaGelisId, birimSevkId: 0 }, { loads: ['patient'] });
      const patientId = panel?.hastaGelis?.hasta?.id;
      if (patientId === undefined) throw new Error('The arrival names no patient');
      return { patientId, referralId: panel?.hastaBirimSevk?.id };
    },
    [hastaGelisId, openPatient],
    { ready: hastaGelisId !== undefined, overlay: true },
  );

  if (data) {
    const { patientId, referralId } = data;
    const ownerOfNew = async () => {
      if (referralId !== undefined) return { patientId, referralId };
      nativeAlert('Uyarı', 'Hastanın birim sevki bulunamadığından dosya yüklenemiyor.');
      throw new Told('The patient has no referral');
    };
    return (
      <DigitalFiles patientId={patientId} ownerOfNew={ownerOfNew}>
        <PatientInfo isConsultation />
      </DigitalFiles>
    );
  }
  return <Container>{failure !== undefined && <LoadFailure onRetry={reload} />}</Container>;
}
