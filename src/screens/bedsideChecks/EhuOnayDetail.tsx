/*
 * Loads one patient's antibiotic lines for the parameters the screen was opened with, and shows
 * them in one tab and a consultation card in the other. The loader is shared: this screen uses it
 * to fill the list, and MedicineList calls it again just before it saves a decision. A failed load
 * shows a retry above whatever lines are already there.
 */
import { consultationCard } from '@/components/clinical/cards/resultCards';
import { RecordCard } from '@/components/engines/records/RecordCard';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { Container } from '@/components/widgets/layout/Container';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useParams } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import { type EhuDetailParams, getMedicineList } from './antibiotics';
import { MedicineList } from './MedicineList';

const LINES = 'forms';
const tabs = [
  { key: LINES, title: 'Formlar' },
  { key: 'service', title: 'Hizmet' },
];

/**
 * Built once outside the component, so every render hands RecordCard the same object.
 */
const askedOfSpecialists = consultationCard({ isEhu: true, step: 1 });

/** One patient's restricted antibiotics, and what infectious diseases were asked about the patient. */
export function EhuOnayDetail() {
  const params = useParams<EhuDetailParams>() as EhuDetailParams;
  const record = useRecordPatient(params);
  // Asks with the same parameters as the first load, so MedicineList can compare its lines with
  // the answer by id and state.
  const newest = () => getMedicineList(params);
  const { data, failure, reload } = useLoad(newest, [params], { overlay: true });
  // A colleague may have decided meanwhile.
  useFresh(reload, 'none');

  return (
    <Container useScrollView>
      <PatientInfo />
      {record.incomplete && <LoadFailure onRetry={record.reload} above />}
      <TabsView
        tabRoutes={tabs}
        renderScene={({ route }) =>
          route.key === LINES ? (
            <>
              {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
              {data && data.length > 0 && <MedicineList data={data} newest={newest} reload={reload} />}
            </>
          ) : (
            <RecordCard card={askedOfSpecialists} />
          )
        }
      />
    </Container>
  );
}
