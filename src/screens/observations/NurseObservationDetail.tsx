/*
 * Shows the detail of one nurse observation: it takes the listed entry, loads its full answer by
 * id and hands both to `ObservationDetail`, with rows built from the consciousness code list.
 */
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { useCodeLists } from '@/core/codeLists';
import { useFresh } from '@/core/navigation/screen';
import { getNurseObservationDetail } from '@/core/service/nursingRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { type NurseObservationAnswer, nurseObservationRows } from './nurseObservation';
import { ObservationDetail } from './ObservationDetail';
import { useListedObservation } from './observation';

export function NurseObservationDetail() {
  const { listed, patientData } = useListedObservation();
  const { id } = listed;
  // Held back by `ready` until there is an id, which is what the cast to number relies on.
  const answer = useLoad(
    () => dataOf(getNurseObservationDetail<NurseObservationAnswer>(id as number)),
    [id],
    { ready: id !== undefined, overlay: true },
  );
  useFresh(answer.reload);
  const { HemsireGozlemBilincDurumu: consciousness } = useCodeLists(['HemsireGozlemBilincDurumu']);
  return (
    <ObservationDetail
      listed={listed}
      patientData={patientData}
      rows={nurseObservationRows(consciousness)}
      answer={answer}
    >
      <MissingNames lists={[consciousness]} />
    </ObservationDetail>
  );
}
