import type { consultationRow } from '@/components/clinical/results/rows';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { ResultDetail } from '@/components/widgets/lists/ResultDetail';
import { staffName } from '@/core/records/person';
import { t } from '@/core/texts';
import { useShownRecord } from '../useShownRecord';

/** What was asked of another unit, and what it answered. */
export function ConsultationDetail() {
  const { record, patientData } = useShownRecord<ReturnType<typeof consultationRow>>();
  const { istemSebebi, sonucAciklama, birimSevk } = record;
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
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
      <TextField label="KABUL EDEN DR" editable={false} value={staffName(birimSevk?.personel)} />
    </Container>
  );
}
