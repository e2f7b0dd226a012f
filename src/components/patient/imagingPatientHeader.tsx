import { t } from '@/core/texts';
import { usePanelFacts } from './dialysisPatientInfo';
import { PatientTag } from './PatientTag';

export { Warnings } from './dialysisPatientInfo';

/** The header of imaging patients always has its lines for the unit and the doctor who ask. */
export function PatientInfo() {
  const { person, unit, doctor, facts, more } = usePanelFacts();
  return (
    <PatientTag
      name={person?.adiSoyadi}
      facts={facts}
      more={[
        ...more,
        { caption: t('Unit'), value: unit, apart: true },
        { caption: t('DoctorName'), value: doctor },
      ]}
    />
  );
}
