import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ClinicRecord, Companion, PatientPanel } from '@/core/records/patient';
import type { OwnMedicineDose, TreatmentRecord } from '@/core/records/plannedDose';
import type { PolyclinicRecord, PolyclinicRow } from '@/core/records/polyclinic';

/** The two tabs that hold a stack of screens. Each has an open patient of its own. */
export type PatientStack = 'HomeTab' | 'ModulesTab';

/** The open patient of one tab stack. */
export interface PatientState {
  klinikId: number;
  birimSevkId: number;
  patient: PatientPanel;
  clinicRecord: ClinicRecord;
  /** Only polyclinic and emergency patients have one, and the list row that it was opened from. */
  polyclinicRecord?: PolyclinicRecord;
  polyclinicRow?: PolyclinicRow;
  attendance: Companion[];
  surgeryInfo: { postOp?: number | string };
  dialysisClinicRecord: PatientPanel;
  /** Name of a route whose form records are to be loaded again. */
  getDynamicForm: string | null;
  /** Of the process number that was entered at the bedside, with the medicines that the patient has brought. */
  treatmentRecord: TreatmentRecord;
  kendiIlaclariByIslemNo: OwnMedicineDose[];
}

export const noPatient: PatientState = {
  klinikId: 0,
  birimSevkId: 0,
  patient: {},
  clinicRecord: {},
  polyclinicRecord: undefined,
  polyclinicRow: undefined,
  attendance: [],
  surgeryInfo: {},
  dialysisClinicRecord: {},
  getDynamicForm: null,
  treatmentRecord: {},
  kendiIlaclariByIslemNo: [],
};

interface Change {
  stack: PatientStack;
  fields: Partial<PatientState>;
}

export const PatientStates = createSlice({
  name: 'patientState',
  initialState: { HomeTab: noPatient, ModulesTab: noPatient } as Record<PatientStack, PatientState>,
  reducers: {
    /** Only for `openPatient.ts`, which keeps late answers out. */
    patientFieldsChanged(state, action: PayloadAction<Change>) {
      Object.assign(state[action.payload.stack], action.payload.fields);
    },
  },
});

export const { patientFieldsChanged } = PatientStates.actions;
