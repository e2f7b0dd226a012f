import type { pathologyRow } from '@/components/clinical/results/rows';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { useFresh } from '@/core/navigation/screen';
import { getPathologyRecord } from '@/core/service/resultRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { useShownRecord } from '../useShownRecord';

interface PathologyRecord {
  makroskopi?: string;
  klinikOyku?: string;
}

/** One pathology report. */
export function PathologyDetail() {
  const { record: row, patientData } = useShownRecord<ReturnType<typeof pathologyRow>>();
  const { id } = row;
  const {
    data: report,
    failure,
    reload,
  } = useLoad(() => dataOf(getPathologyRecord<PathologyRecord>(id as number)), [id], {
    ready: id !== undefined,
    overlay: true,
  });
  useFresh(reload, 'none');
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      <ResultDetail.Item
        data={row}
        headerData={{
          etar: t('RequestDate'),
          onayTarihi: t('ApprovalDate'),
          raporTuruAdi: t('ReportType'),
        }}
      />
      {failure !== undefined && <LoadFailure onRetry={reload} above={report} />}
      {report?.makroskopi ? (
        <ResultDetail.Content headerText="Macroscopy" contentText={report.makroskopi} />
      ) : null}
      {report?.klinikOyku ? (
        <ResultDetail.Content headerText="ClinicalHistory" contentText={report.klinikOyku} />
      ) : null}
    </Container>
  );
}
