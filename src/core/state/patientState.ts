import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Admission, ClinicRecord, Companion, PatientPanel } from '@/core/records/patient';
import type { OwnMedicineDose, TreatmentRecord } from '@/core/records/plannedDose';
import type { PolyclinicRecordEnvelope, PolyclinicRow } from '@/core/records/polyclinic';

/** The two tabs that hold a stack of screens. Each has an open patient of its own. */
export type PatientStack = 'HomeTab' | 'ModulesTab';

/** The open patient of one tab stack. */
export interface PatientState {
  klinikId: number;
  birimSevkId: number;
  /** The admission that was opened. With the referral it tells who is open, before anything has loaded. */
  hastaGelisId?: number;
  /** What the list said of the patient: it heads the record until the panel is there. */
  listed?: Admission;
  patient: PatientPanel;
  clinicRecord: ClinicRecord;
  /** Only polyclinic and emergency patients have one, and the list row that it was opened from. */
  polyclinicRecord?: PolyclinicRecordEnvelope;
  polyclinicRow?: PolyclinicRow;
  attendance: Companion[];
  surgeryInfo: { postOp?: number | string };
  dialysisClinicRecord: PatientPanel;
  /** Of the process number that was entered at the bedside, with the medicines that the patient has brought. */
  treatmentRecord: TreatmentRecord;
  kendiIlaclariByIslemNo: OwnMedicineDose[];
  /** The fields whose newest request is under way, and those whose newest request has failed. */
  running: readonly string[];
  failed: readonly string[];
  /** With which ids panel and clinic record were asked for, so that they can be asked for once more. */
  panelAskedWith?: { hastaGelisId: number; birimSevkId: number };
  clinicRecordAskedWith?: { birimSevkId: number };
}

export const noPatient: PatientState = {
  klinikId: 0,
  birimSevkId: 0,
  hastaGelisId: undefined,
  listed: undefined,
  patient: {},
  clinicRecord: {},
  polyclinicRecord: undefined,
  polyclinicRow: undefined,
  attendance: [],
  surgeryInfo: {},
  dialysisClinicRecord: {},
  treatmentRecord: {},
  kendiIlaclariByIslemNo: [],
  running: [],
  failed: [],
  panelAskedWith: undefined,
  clinicRecordAskedWith: undefined,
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
