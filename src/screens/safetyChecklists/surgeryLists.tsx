/*
 * Lists surgery requests, either those of the patient within a chosen scope or the single one
 * named by the route. Both ways end in a loaded array that `Requests` draws, one accordion for
 * each request or a note that there are none.
 */
import {
  loadSurgeryRequest,
  loadSurgeryRequests,
  type SurgeryRequest,
} from '@/components/clinical/safetyChecklists/surgery';
import { NoRecords, RecordArea } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { useFresh, useParams } from '@/core/navigation/screen';
import { type Loaded, useLoad } from '@/core/service/useLoad';
import { AccordionListView } from './AccordionListView';

function Requests({ requests }: { requests: Loaded<SurgeryRequest[]> }) {
  useFresh(requests.reload, 'none');
  return (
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
}

/**
 * The scope's property is handed to the service without its referral prefix: 'birimSevk.id'
 * becomes 'id', and a property without the prefix stays as it is. The load depends on both scope
 * and value, and its last argument is false while the value is undefined.
 */
function TabForBeforeLeavingClinic({ requestInfo: { property, value } }: ScopeListProps) {
  const scope = property.replace('birimSevk.', '');
  const requests = usePatientLoad(
    () => loadSurgeryRequests(scope, value),
    [scope, value],
    value !== undefined,
  );
  return <Requests requests={requests} />;
}

/** The surgery requests of a patient, each with its safe-surgery checklist. */
export const BeforeLeavingTheClinicList = () => (
  <ScopeTabView orOpenedUnit renderList={(scope) => <TabForBeforeLeavingClinic {...scope} />} />
);

function TabForBeforeLeavingClinic2() {
  // A missing parameter becomes 0, which keeps `ready` false below, so no request is asked for
  // without an id.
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
