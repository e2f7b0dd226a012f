import { createContext, useContext, useMemo } from 'react';
import * as requests from '@/core/service/patientRequests';
import { noPatient, type PatientStack, type PatientState, patientFieldsChanged } from './patientState';
import { store, useAppSelector } from './store';

/** Which tab stack a screen lies in, and so whose patient it reads and writes. */
export const PatientStackContext = createContext<PatientStack>('HomeTab');

export interface PatientIds {
  klinikId?: number | null;
  birimSevkId: number;
  hastaGelisId?: number;
  hastaGelisKodu?: number | string;
}

interface OpenOptions extends Pick<PatientState, 'polyclinicRecord' | 'polyclinicRow'> {
  /**
   * The record that stands for the clinic record of a polyclinic patient, who has none to load. With a
   * `polyclinicRecord` it makes itself.
   */
  clinicRecord?: PatientState['clinicRecord'];
}

/** Names the referral, which is all that a polyclinic patient's clinic record has to say. */
export const referralOnly = (id: number): PatientState['clinicRecord'] => ({ klinik: { birimSevk: { id } } });

/**
 * The open patient of one stack. Every write goes through here: a field takes only the answer of its newest
 * request, and opening another patient empties what belonged to the one before, so that a slow or failed
 * request never leaves somebody else's record in a field.
 */
function createOpenPatient(stack: PatientStack) {
  const turns = new Map<keyof PatientState, number>();

  const takeTurn = (field: keyof PatientState) => {
    const turn = (turns.get(field) ?? 0) + 1;
    turns.set(field, turn);
    return turn;
  };

  const change = (fields: Partial<PatientState>) => {
    store.dispatch(patientFieldsChanged({ stack, fields }));
  };

  const write = (fields: Partial<PatientState>) => {
    for (const field of Object.keys(fields)) takeTurn(field as keyof PatientState);
    change(fields);
  };

  /** Resolves with the stored value; with nothing when the request failed or its answer came too late. */
  async function load<K extends keyof PatientState, Body>(
    field: K,
    request: () => Promise<{ data: Body }>,
    read: (body: Body) => PatientState[K] | undefined,
  ): Promise<PatientState[K] | undefined> {
    const turn = takeTurn(field);
    try {
      const value = read((await request()).data) ?? noPatient[field];
      if (turns.get(field) !== turn) return undefined;
      change({ [field]: value });
      return value;
    } catch {
      return undefined;
    }
  }

  const current = () => store.getState().patientState[stack];

  const loaders = {
    getSurgeryInfo: ({ hastaGelisKodu }: { hastaGelisKodu: number | string }) =>
      load(
        'surgeryInfo',
        () => requests.getSurgeryInfoByHastaGelisKodu(hastaGelisKodu),
        (body) => ({
          postOp: body.postOp,
        }),
      ),
    getPatientInfo: ({ hastaGelisId, birimSevkId }: { hastaGelisId: number; birimSevkId: number }) =>
      load(
        'patient',
        () => requests.getPatientInfoByHastaGelisId(hastaGelisId, birimSevkId),
        (body) => body.data,
      ),
    getPatientClinicRecords: ({ birimSevkId }: { birimSevkId: number }) =>
      load(
        'clinicRecord',
        () => requests.getPatientClinicRecordByClinicId(birimSevkId),
        (body) => body.data,
      ),
    getPolyclinicRecord: ({ birimSevkId }: { birimSevkId: number }) =>
      load(
        'polyclinicRecord',
        () => requests.getPolyclinicRecord(birimSevkId),
        (body) => body.data,
      ),
    getPatientAttendances: ({ birimSevkId }: { birimSevkId: number }) =>
      load(
        'attendance',
        () => requests.getPatientAttendanceRecordsByClinicId(birimSevkId),
        (body) => body.data,
      ),
    getDialysisClinicRecords: ({ hastaGelisId }: { hastaGelisId: number }) =>
      load(
        'dialysisClinicRecord',
        () => requests.getDialysisInfoByHastaGelisId(hastaGelisId),
        (body) => body.data,
      ),
    getTreatmentRecord: ({ islemNo }: { islemNo: string }) =>
      load(
        'treatmentRecord',
        () => requests.getTreatmentRecordByProcess(islemNo),
        (body) => body.data,
      ),
    getOwnMedicines: ({ islemNo }: { islemNo: string }) =>
      load(
        'kendiIlaclariByIslemNo',
        () => requests.getOwnMedicinesByProcess(islemNo),
        (body) => body.data,
      ),
  };

  /**
   * Opens a patient: the record of the patient before is gone at once, the new one arrives piece by piece.
   * Whoever wants to start on the finished record waits for the answer, which holds the patient panel.
   */
  async function openPatient(
    ids: PatientIds,
    { clinicRecord, ...polyclinic }: OpenOptions = {},
  ): Promise<PatientState['patient'] | undefined> {
    const { birimSevkId, hastaGelisId, hastaGelisKodu } = ids;
    // Lists name no record for a patient who hasn't been accepted.
    const klinikId = ids.klinikId ?? 0;
    const standIn = clinicRecord ?? (polyclinic.polyclinicRecord && referralOnly(birimSevkId));
    const open = current();
    const same =
      open.birimSevkId === birimSevkId &&
      open.klinikId === klinikId &&
      (hastaGelisId === undefined || open.patient.hastaGelis?.id === hastaGelisId);
    write(same ? { klinikId, birimSevkId } : { ...noPatient, klinikId, birimSevkId });
    write(polyclinic);
    if (standIn) write({ clinicRecord: standIn });

    const [panel] = await Promise.all([
      hastaGelisId === undefined ? undefined : loaders.getPatientInfo({ hastaGelisId, birimSevkId }),
      hastaGelisKodu === undefined ? undefined : loaders.getSurgeryInfo({ hastaGelisKodu }),
      standIn || !birimSevkId ? undefined : loaders.getPatientClinicRecords({ birimSevkId }),
      birimSevkId ? loaders.getPatientAttendances({ birimSevkId }) : undefined,
    ]);
    return panel;
  }

  return { stack, current, write, openPatient, ...loaders };
}

const openPatients = {
  HomeTab: createOpenPatient('HomeTab'),
  ModulesTab: createOpenPatient('ModulesTab'),
};

/** For a new session: also what is still on its way for the one before never arrives. */
export const closePatients = () => {
  for (const { write } of Object.values(openPatients)) write(noPatient);
};

/** For code outside components that knows its stack. */
export const openPatientOf = (stack: PatientStack) => openPatients[stack];

/** Opens and changes the patient of the stack that the calling screen lies in. */
export const useOpenPatient = () => openPatients[useContext(PatientStackContext)];

/** Reads the patient of the stack that the calling screen lies in. */
export function usePatientState<T>(select: (state: PatientState) => T): T {
  const stack = useContext(PatientStackContext);
  return useAppSelector((state) => select(state.patientState[stack]));
}

/** The ids that nearly every record request asks for; each is missing until its record has loaded. */
export function patientIds({ patient, clinicRecord, birimSevkId }: PatientState) {
  const referral = clinicRecord.klinik?.birimSevk;
  return {
    /** The open admission. */
    admissionId: patient.hastaGelis?.id,
    patientId: patient.hastaGelis?.hasta?.id,
    identityId: patient.hastaGelis?.hasta?.kimlik?.id,
    /** The unit referral of the clinic record: what new records are tied to. */
    referralId: referral?.id,
    clinicAdmissionId: referral?.hastaGelis?.id,
    clinicPatientId: referral?.hastaGelis?.hasta?.id,
    /** The referral that was opened; known before anything has loaded. */
    openReferralId: birimSevkId || undefined,
  };
}

export type OpenPatientIds = ReturnType<typeof patientIds>;

export function usePatientIds(): OpenPatientIds {
  const stack = useContext(PatientStackContext);
  const state = useAppSelector((root) => root.patientState[stack]);
  return useMemo(() => patientIds(state), [state]);
}
