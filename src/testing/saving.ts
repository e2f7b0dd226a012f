import type { Saving } from '@/components/engines/form/RecordForm';
import { loadedId } from '@/core/service/save';
import type { OpenPatientIds } from '@/core/state/openPatient';

/** What a form's `body` is given for a patient with these ids. */
export const savingFor = (ids: Partial<OpenPatientIds>, saving: Partial<Saving> = {}): Saving => ({
  sureId: async (name) => loadedId(ids[name]),
  record: {},
  editing: false,
  changes: {},
  over: (newest) => newest,
  ...saving,
});
