/*
 * Shows one consultation in full: its dates, the reason, the answer and the two physicians. It
 * starts from the row that was opened in the list and meanwhile reads the admission's
 * consultations again to find the same id. The newer row replaces the listed one as soon as it is
 * found, and everything drawn below the patient header comes from that one chosen record.
 */
import { consultationRow } from '@/components/clinical/results/rows';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { useFresh } from '@/core/navigation/screen';
import { staffName } from '@/core/records/person';
import { ALL } from '@/core/service/query';
import { getConsultationResults } from '@/core/service/resultRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { useShownRecord } from '../useShownRecord';

/** What was asked of another unit, and what it answered. */
export function ConsultationDetail() {
  // The type is the output of consultationRow, the same shape the list hands over when a row is
  // pressed.
  const { record: listed, patientData } = useShownRecord<ReturnType<typeof consultationRow>>();
  const { admissionId } = usePatientIds();
  const { id } = listed;
  // The answer may have come since the list was read.
  const {
    data: newest,
    failure,
    reload,
  } = useLoad(
    async () => {
      // Asks for the whole list, since the record is looked up by id and a shorter page could miss
      // it. The cast relies on the ready condition below, which requires both ids.
      const rows = await dataOf(getConsultationResults(admissionId as number, { listLimit: ALL }));
      // Filters before mapping because the id is compared on the service's row, and only the match
      // needs converting. No match gives undefined, not an error.
      return rows?.filter((row) => row.id === id).map(consultationRow)[0];
    },
    [admissionId, id],
    { ready: admissionId !== undefined && id !== undefined },
  );
  useFresh(reload, 'none');
  // The listed row stands in while the load runs, when it fails and when the id is no longer
  // found, so the screen has something to show in each case.
  const record = newest ?? listed;
  const { istemSebebi, sonucAciklama, birimSevk, kabulTarihi } = record;
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      {failure !== undefined && <LoadFailure onRetry={reload} above />}
      <ResultDetail.Item
        data={record}
        headerData={{
          istemTarihi: t('ClaimDate'),
          kabulTarihi: t('AcceptanceDate'),
          isteyenBrans: t('DesiredBranch'),
        }}
        cellFlexes={{ isteyenBrans: 1.5 }}
      />
      <ResultDetail.Content headerText="RequestReason" contentText={istemSebebi} />
      <ResultDetail.Content headerText="ResultExplanation" contentText={sonucAciklama} />
      <TextField label="İSTEYEN DR" editable={false} value={staffName(birimSevk?.ustBirimSevk?.personel)} />
      {/* Until somebody accepts, the referral names the physician who was asked. */}
      <TextField
        label="KABUL EDEN DR"
        editable={false}
        value={kabulTarihi ? staffName(birimSevk?.personel) : ''}
      />
    </Container>
  );
}
