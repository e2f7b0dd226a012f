/*
 * Lists the safe-birth checklists of the scope that the tab view hands down, each as an accordion,
 * or a notice when there are none. The button passes no `item`, which is how the stage's form
 * knows that it starts a new checklist.
 */
import { NoRecords, RecordArea } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { useParams } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { sortBy } from '@/core/service/query';
import { SafeBirthAccordionView } from './SafeBirthAccordionView';

/**
 * Asks for 100 rows at most, sorted by `etar` in descending order.
 */
const checklists = { path: 'surgery/list/guvenliDogumKontrol', sort: sortBy('etar', 'DESC'), limit: 100 };

const SafeBirthCheckList = ({ requestInfo }: ScopeListProps) => (
  <RecordArea records={useScopeRecords<PatientRecord>(checklists, requestInfo)}>
    {(rows) =>
      rows.length > 0 ? (
        rows.map((checklist) => <SafeBirthAccordionView key={checklist.id} item={checklist} />)
      ) : (
        <NoRecords />
      )
    }
  </RecordArea>
);

/** The safe-birth checklists of a patient, and the way to a new one, which begins with its first stage. */
export function SafeBirthCheckListTabView() {
  // A missing parameter counts as true, so `withoutUnit` is set only when the caller passes false.
  const { isBuBirim = true } = useParams<{ isBuBirim: boolean }>();
  return (
    <ScopeTabView
      withoutUnit={!isBuBirim}
      renderList={(scope) => <SafeBirthCheckList {...scope} />}
      buttons={[{ text: 'Yeni Güvenli Doğum Kontrol Formu', opens: 'AtTheTimeOfApplicationForm' }]}
    />
  );
}
