import { NoRecords, RecordArea } from '@/components/records/RecordList';
import { usePatientLoad } from '@/components/records/usePatientLoad';
import { type ScopeListProps, ScopeTabView } from '@/components/ScopeTabView';
import { AccordionListView } from '@/components/safetyChecklists/AccordionListView';
import {
  loadSurgeryRequest,
  loadSurgeryRequests,
  type SurgeryRequest,
} from '@/components/safetyChecklists/surgery';
import { useParams } from '@/core/navigation/screen';
import { type Loaded, useLoad } from '@/core/service/useLoad';

const Requests = ({ requests }: { requests: Loaded<SurgeryRequest[]> }) => (
  <RecordArea records={requests}>
    {(rows) =>
      rows.length > 0 ? (
        rows.map((request) => <AccordionListView key={request.id} item={request} />)
      ) : (
        <NoRecords />
      )
    }
  </RecordArea>
);

function TabForBeforeLeavingClinic({ requestInfo: { property, value } }: ScopeListProps) {
  const scope = property.replace('birimSevk.', '');
  const requests = usePatientLoad(
    () => loadSurgeryRequests(scope, value),
    [scope, value],
    value !== undefined,
  );
  return <Requests requests={{ ...requests, reload: requests.retry }} />;
}

/** The surgery requests of a patient, each with its safe-surgery checklist. */
export const BeforeLeavingTheClinicList = () => (
  <ScopeTabView orOpenedUnit renderList={(scope) => <TabForBeforeLeavingClinic {...scope} />} />
);

function TabForBeforeLeavingClinic2() {
  const { ameliyatIstekId = 0 } = useParams<{ ameliyatIstekId: number }>();
  const request = useLoad(() => loadSurgeryRequest(ameliyatIstekId), [ameliyatIstekId], {
    ready: Boolean(ameliyatIstekId),
  });
  return <Requests requests={request} />;
}

/** The request of one surgery, the same in each tab. */
export const BeforeLeavingTheClinicList2 = () => (
  <ScopeTabView renderList={() => <TabForBeforeLeavingClinic2 />} />
);
