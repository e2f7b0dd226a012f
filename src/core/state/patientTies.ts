import { createContext } from 'react';
import type { PatientStack, PatientState } from './patientState';
import { store } from './store';

type Stay = Pick<PatientState, 'birimSevkId' | 'hastaGelisId'>;

export const isSameStay = (one: Stay, other: Stay) =>
  one.birimSevkId === other.birimSevkId && one.hastaGelisId === other.hastaGelisId;

export const stackPatient = (stack: PatientStack) => store.getState().patientState[stack];

/**
 * Ties one screen to its patient: the one who was open when the screen opened, or whom it has opened itself. While
 * another patient is open above it, the screen goes on reading its own, who is opened again when it comes back.
 */
export class PatientTie {
  /** As the record was when another patient took its place; until then the store has the newer one. */
  patient: PatientState;
  /** A screen that doesn't, such as a list of patients, forgets whom it has opened when it comes back. */
  showsPatient = false;
  private inherited: PatientState;
  private wasBelow = false;

  constructor(
    stack: PatientStack,
    readonly isOnTop: () => boolean,
  ) {
    this.patient = stackPatient(stack);
    this.inherited = this.patient;
  }

  view(open: PatientState): PatientState {
    return isSameStay(open, this.patient) ? open : this.patient;
  }

  take(patient: PatientState): void {
    this.patient = patient;
  }

  keep(leaving: PatientState): void {
    if (isSameStay(leaving, this.patient)) this.patient = leaving;
    if (isSameStay(leaving, this.inherited)) this.inherited = leaving;
  }

  wentBelow(): void {
    this.wasBelow = true;
  }

  cameBack(): void {
    if (this.wasBelow && !this.showsPatient) this.patient = this.inherited;
    this.wasBelow = false;
  }
}

export const PatientTieContext = createContext<PatientTie | undefined>(undefined);

/** The ties of each stack's open screens, by the key of their route. */
export const tiesOf: Record<PatientStack, Map<string, PatientTie>> = {
  HomeTab: new Map(),
  ModulesTab: new Map(),
};

/** Whether an open screen shows another patient than the one who is open now. */
export function showsAnotherPatient(stack: PatientStack, routeKey: string | undefined): boolean {
  const tie = routeKey === undefined ? undefined : tiesOf[stack].get(routeKey);
  return tie?.showsPatient === true && !isSameStay(tie.patient, stackPatient(stack));
}
