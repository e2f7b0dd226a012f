import { useRef } from 'react';
import { TreatmentPatientHeader } from '@/components/clinical/treatment/TreatmentPatientHeader';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { noteRecorded } from '@/core/service/failures';
import { noteChange } from '@/core/service/outdated';
import { accepted, loadedId } from '@/core/service/save';
import { usePatientIds } from '@/core/state/openPatient';
import { ApplyForms, type ApplyFormsController, type DoseEntry } from './ApplyForms';
import { PackLines } from './PackLines';
import { newestDoses } from './practiceFilter';
import { tellGivenIfNoted } from './useGiving';

/** Gives doses of the treatment list once the codes of their packs have been read. */
export function QRCodeList() {
  const { selectedItems = [], patientData } = useParams<{
    selectedItems: DoseEntry[];
    patientData: PatientPanel;
  }>();
  const { openReferralId } = usePatientIds();
  const forms = useRef<ApplyFormsController>(null);
  return (
    <PackLines
      header={<PatientInfo data={patientData} />}
      doses={selectedItems}
      opens="QrCodeVerification"
      readFirst
      onAllowed={() => forms.current?.apply(selectedItems)}
    >
      <ApplyForms
        ref={forms}
        timeChanges
        newest={(doses) => newestDoses(openReferralId, doses)}
        ofDays={(doses) => newestDoses(openReferralId, doses, true)}
        onApplied={(answer) => {
          navigate('TreatmentApplicationFormMain');
          tellGivenIfNoted(answer);
        }}
        reload={noteChange}
      />
    </PackLines>
  );
}

/** Gives the dose that was chosen at the bedside, without a form. */
export function TreatmentQRCodeList() {
  const { selectedItems = [] } = useParams<{ selectedItems: DoseEntry[] }>();
  const give = async (check: Answer<unknown>) => {
    const answers = [check];
    for (const { id } of selectedItems)
      answers.push(
        await accepted(
          HttpClient.Post('stock/get/eOrderTreatmentApply', { eorderPlanDetayList: [{ id: loadedId(id) }] }),
        ),
      );
    noteRecorded(true);
    goBack();
    tellGivenIfNoted(...answers);
  };
  return (
    <PackLines
      header={<TreatmentPatientHeader />}
      doses={selectedItems}
      opens="TreatmentQrCodeVerification"
      onAllowed={give}
    />
  );
}
