/*
 * Makes a screen for each stage of the checklist. A screen takes the surgery request from the
 * route, loads the checklist of that request, and hands the record with a freshly built form to
 * `RecordForm`.
 */
import { useState } from 'react';
import { loadSurgeryChecklist, type SurgeryRequest } from '@/components/clinical/safetyChecklists/surgery';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { surgeryForm } from './surgeryForm';
import { type SurgeryStageDef, surgeryForms } from './surgeryQuestions';
import { WhenLoaded } from './WhenLoaded';

/** The screen of one stage. Without `klinik66` nobody can be picked to answer for it. */
const screenOf = (stage: SurgeryStageDef) => () => {
  const { item, klinik66 } = useParams<{ item: SurgeryRequest; klinik66: number }>();
  const user = useAppSelector(({ appState }) => appState.user);
  // Without an item this is undefined in spite of the cast; `ready` below holds the load back in
  // that case.
  const requestId = item?.id as number;
  // Read once, on the first render, and kept. Reading the clock on each render would move the date
  // proposed for an undated stage while the form is open.
  const [openedAt] = useState(() => formatDateTime());
  const checklist = useLoad(() => loadSurgeryChecklist(requestId), [requestId], {
    ready: item !== undefined,
    overlay: true,
  });
  return (
    <WhenLoaded loaded={checklist}>
      {(record) => (
        <RecordForm
          form={surgeryForm(stage, { requestId, canPick: Boolean(klinik66), user, openedAt })}
          record={record}
        />
      )}
    </WhenLoaded>
  );
};

/**
 * Each screen is made once, when the module loads. Calling `screenOf` during a render would give
 * React a new component type each time, and the form would lose its state.
 */
export const NewBeforeLeavingTheClinicForm = screenOf(surgeryForms.clinic);
export const NewBeforeAnesthesiaGivenForm = screenOf(surgeryForms.anaesthesia);
export const NewBeforeTheIncisionForm = screenOf(surgeryForms.incision);
export const NewBeforeTheIncisionAnestesiaForm = screenOf(surgeryForms.incisionAnaesthesia);
export const NewBeforeTheIncisionNurseForm = screenOf(surgeryForms.incisionNurse);
export const NewBeforeLeavingTheSurgery = screenOf(surgeryForms.leaving);
export const NewBeforeLeavingTheSurgeryAnestesia = screenOf(surgeryForms.leavingAnaesthesia);
export const NewBeforeLeavingTheSurgeryNurse = screenOf(surgeryForms.leavingNurse);
