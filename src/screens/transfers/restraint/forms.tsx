/*
 * Opens the forms for a restraint and for an agitation entry within one. In both, a missing `item`
 * in the route's parameters means a new record.
 */
import { RecordForm } from '@/components/engines/form/RecordForm';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { useAppSelector } from '@/core/state/store';
import { agitationForm } from './agitationForm';
import {
  type AgitationEntry,
  eraseRestraint,
  getRestraint,
  type RestraintRow,
  restraintIn,
} from './restraint';
import { restraintForm } from './restraintForm';

export function AddPatientLimit() {
  const { item } = useParams<{ item: RestraintRow }>();
  if (!item) return <RecordForm form={restraintForm(false)} />;
  // The row serves to find the restraint, but the form is filled from a fresh load. The id is set
  // from the row after the spread, so it holds whatever the loaded record carries.
  return (
    <OpenedRecord id={item.id} load={getRestraint} part={restraintIn}>
      {({ hastaKisitlama }) => (
        <RecordForm
          form={restraintForm(true)}
          record={{ ...hastaKisitlama, id: item.id }}
          onDelete={() => eraseRestraint(item, { done: goBack })}
        />
      )}
    </OpenedRecord>
  );
}

/** `id` is the restraint's, `item` the entry to change. */
export function AddAjiteStatus() {
  const { id = 0, item } = useParams<{ id: number; item: AgitationEntry }>();
  const nurseId = useAppSelector(({ appState }) => appState.user?.personelID ?? 0);
  // The entry comes from the parameters as it was listed; `agitationForm` lays the changes over
  // the stored one when saving.
  return <RecordForm form={agitationForm(id, nurseId, item !== undefined)} record={item} />;
}
