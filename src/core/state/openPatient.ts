import { createContext, useContext, useMemo } from 'react';
import { Told } from '@/core/service/failures';
import * as requests from '@/core/service/patientRequests';
import { loadedId } from '@/core/service/save';
import { bodyOf } from '@/core/service/useLoad';
import { noPatient, type PatientStack, type PatientState, patientFieldsChanged } from './patientState';
import { isSameStay, type PatientTie, PatientTieContext, stackPatient, tiesOf } from './patientTies';
import { isQuiet } from './quiet';
import { store, useAppSelector } from './store';

/** Which tab stack a screen lies in, and so whose patient it reads and writes. */
export const PatientStackContext = createContext<PatientStack>('HomeTab');

export interface PatientIds {
  klinikId?: number | null;
  birimSevkId: number;
  hastaGelisId?: number;
  hastaGelisKodu?: number | string;
}

/** A request that opening a patient can send, by the field that it fills. */
export type PatientLoad =
  'patient' | 'surgeryInfo' | 'clinicRecord' | 'attendance' | 'polyclinicRecord' | 'dialysisClinicRecord';

export const WARD_LOADS: readonly PatientLoad[] = ['patient', 'surgeryInfo', 'clinicRecord', 'attendance'];
export const POLYCLINIC_LOADS: readonly PatientLoad[] = ['patient', 'surgeryInfo', 'attendance'];

export interface PatientLoads extends Pick<PatientState, 'listed'> {
  /** Those of a ward patient, unless told. Where the clinic record isn't among them, it names the referral alone. */
  loads?: readonly PatientLoad[];
  /** The referral that the panel is asked with, where it isn't the opened one. */
  panelReferralId?: number;
  /** The same for the clinic record. */
  recordReferralId?: number;
}

type OpenOptions = PatientLoads & Pick<PatientState, 'polyclinicRecord' | 'polyclinicRow'>;

type Field = keyof PatientState;

/** A record that tells who the patient is, and what is to be done differently for that reason. */
export type NamedRecord = 'patient' | 'clinicRecord';

/** Whether it is still to come, or was refused. One that has arrived with nothing in it is known. */
export const isUnknown = (open: PatientState, record: NamedRecord): boolean =>
  !(record === 'patient' ? open.patient.hastaGelis : open.clinicRecord.klinik) &&
  [...open.running, ...open.failed].includes(record);

/** Of each field, the number of its newest write or request. */
const turnsOf: Record<PatientStack, Map<Field, number>> = { HomeTab: new Map(), ModulesTab: new Map() };

/** The fields whose newest request nobody has asked for: what they hold counts until its answer is there. */
const refreshedOf: Record<PatientStack, Set<Field>> = { HomeTab: new Set(), ModulesTab: new Set() };

/**
 * The open patient of one stack. Every write goes through here: a field takes only the answer of its newest
 * request, and opening another patient empties what belonged to the one before, so that a slow or failed
 * request never leaves somebody else's record in a field. With a `tie` it acts for that screen, and does nothing
 * while another patient is open above it.
 */
function createOpenPatient(stack: PatientStack, tie?: PatientTie) {
  const turns = turnsOf[stack];
  const refreshed = refreshedOf[stack];

  const takeTurn = (field: Field) => {
    const turn = (turns.get(field) ?? 0) + 1;
    turns.set(field, turn);
    return turn;
  };

  const change = (fields: Partial<PatientState>) => {
    store.dispatch(patientFieldsChanged({ stack, fields }));
  };

  const put = (fields: Partial<PatientState>) => {
    for (const field of Object.keys(fields)) takeTurn(field as Field);
    change(fields);
  };

  /** The screens of the patient who leaves keep what they had. What was still on its way will never arrive. */
  const replace = (next: PatientState) => {
    const leaving = stackPatient(stack);
    const kept = { ...leaving, running: [], failed: [...leaving.failed, ...leaving.running] };
    for (const other of tiesOf[stack].values()) other.keep(kept);
    tie?.take(next);
    put(next);
  };

  /** Makes the screen's patient the open one again if the screen is on top; tells whether that patient is open. */
  const claim = () => {
    if (!tie) return true;
    const onTop = tie.isOnTop();
    if (onTop) tie.cameBack();
    if (isSameStay(stackPatient(stack), tie.patient)) return true;
    if (onTop) replace(tie.patient);
    return onTop;
  };

  const write = (fields: Partial<PatientState>) => {
    if (claim()) put(fields);
  };

  const note = (field: Field, outcome: 'running' | 'failed' | 'arrived') => {
    const open = stackPatient(stack);
    const listed = (list: 'running' | 'failed') => [
      ...open[list].filter((other) => other !== field),
      ...(outcome === list ? [field] : []),
    ];
    return { running: listed('running'), failed: listed('failed') };
  };

  /** Resolves with the stored value; with nothing when the request failed or its answer came too late. */
  async function load<K extends Field, Body extends { data: unknown }>(
    field: K,
    request: () => Promise<{ data: Body }>,
    read: (body: Body) => PatientState[K] | undefined,
  ): Promise<PatientState[K] | undefined> {
    if (!claim()) return undefined;
    const turn = takeTurn(field);
    const { running, [field]: held } = stackPatient(stack);
    const isAwaited = running.includes(field) && !refreshed.has(field);
    if (isQuiet() && held !== noPatient[field] && !isAwaited) refreshed.add(field);
    else refreshed.delete(field);
    change(note(field, 'running'));
    try {
      const value = read(await bodyOf(request())) ?? noPatient[field];
      if (turns.get(field) !== turn) return undefined;
      change({ [field]: value, ...note(field, 'arrived') });
      return value;
    } catch {
      if (turns.get(field) === turn) change(note(field, 'failed'));
      return undefined;
    }
  }

  const current = () => (tie ? tie.view(stackPatient(stack)) : stackPatient(stack));

  const askedWith = (fields: Partial<PatientState>) => {
    if (claim()) change(fields);
  };

  const loaders = {
    getSurgeryInfo: ({ hastaGelisKodu }: { hastaGelisKodu: number | string }) =>
      load(
        'surgeryInfo',
        () => requests.getSurgeryInfoByHastaGelisKodu(hastaGelisKodu),
        (body) => ({
          postOp: body.postOp,
        }),
      ),
    getPatientInfo(ids: { hastaGelisId: number; birimSevkId: number }) {
      askedWith({ panelAskedWith: ids });
      return load(
        'patient',
        () => requests.getPatientInfoByHastaGelisId(ids.hastaGelisId, ids.birimSevkId),
        (body) => body.data,
      );
    },
    getPatientClinicRecords(ids: { birimSevkId: number }) {
      askedWith({ clinicRecordAskedWith: ids });
      return load(
        'clinicRecord',
        () => requests.getPatientClinicRecordByClinicId(ids.birimSevkId),
        (body) => body.data,
      );
    },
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
    getOwnMedicines: ({
      islemNo,
      hear = () => requests.getOwnMedicinesByProcess(islemNo),
    }: {
      islemNo: string;
      /** Brings what has been asked for already. */
      hear?: ReturnType<typeof requests.askOwnMedicines>;
    }) => load('kendiIlaclariByIslemNo', hear, (body) => body.data),
  };

  /**
   * Opens a patient: the record of the patient before is gone at once, the new one arrives piece by piece.
   * Whoever wants to start on the finished record waits for the answer, which holds the patient panel.
   * A screen that has closed, or has another above it, opens nobody.
   */
  async function openPatient(
    ids: PatientIds,
    { loads: named, panelReferralId, recordReferralId, ...known }: OpenOptions = {},
  ): Promise<PatientState['patient'] | undefined> {
    if (!claim()) return undefined;
    const { birimSevkId, hastaGelisId, hastaGelisKodu } = ids;
    const loads = named ?? (known.polyclinicRecord ? POLYCLINIC_LOADS : WARD_LOADS);
    if (!isSameStay(stackPatient(stack), ids)) {
      if (tie && !tie.isOnTop()) return undefined;
      replace({ ...noPatient, birimSevkId, hastaGelisId });
    }
    // Lists name no record for a patient who hasn't been accepted.
    put({ klinikId: ids.klinikId ?? 0, ...known });
    if (birimSevkId && !loads.includes('clinicRecord')) {
      put({ clinicRecord: { klinik: { birimSevk: { id: birimSevkId } } } });
    }

    const ofAdmission = (load: PatientLoad) => hastaGelisId !== undefined && loads.includes(load);
    const ofReferral = (load: PatientLoad) => birimSevkId !== 0 && loads.includes(load);
    const admission = { hastaGelisId: hastaGelisId as number, birimSevkId: panelReferralId ?? birimSevkId };
    const [panel] = await Promise.all([
      ofAdmission('patient') ? loaders.getPatientInfo(admission) : undefined,
      ofAdmission('dialysisClinicRecord') && loaders.getDialysisClinicRecords(admission),
      hastaGelisKodu !== undefined &&
        loads.includes('surgeryInfo') &&
        loaders.getSurgeryInfo({ hastaGelisKodu }),
      ofReferral('clinicRecord') &&
        loaders.getPatientClinicRecords({ birimSevkId: recordReferralId ?? birimSevkId }),
      ofReferral('attendance') && loaders.getPatientAttendances({ birimSevkId }),
    ]);
    return panel;
  }

  /** Asks once more for those of the patient's records that are missing. */
  async function loadMissing(records: readonly NamedRecord[] = ['patient', 'clinicRecord']) {
    const open = current();
    const { birimSevkId, hastaGelisId } = open;
    const panelIds =
      open.panelAskedWith ?? (hastaGelisId === undefined ? undefined : { hastaGelisId, birimSevkId });
    const recordIds = open.clinicRecordAskedWith ?? (birimSevkId ? { birimSevkId } : undefined);
    await Promise.all([
      records.includes('patient') && !open.patient.hastaGelis && panelIds && loaders.getPatientInfo(panelIds),
      records.includes('clinicRecord') &&
        !open.clinicRecord.klinik &&
        recordIds &&
        loaders.getPatientClinicRecords(recordIds),
    ]);
  }

  /** Ends when none of the fields is on its way any more, but for those that are only read anew. */
  const arrival = (...fields: Field[]) =>
    new Promise<void>((resolve) => {
      const look = () => {
        if (fields.some((field) => current().running.includes(field) && !refreshed.has(field))) return;
        leave();
        resolve();
      };
      const leave = store.subscribe(look);
      look();
    });

  /** The open patient once these records are there, of which one that has failed is asked for again. */
  async function known(...records: NamedRecord[]): Promise<PatientState> {
    const unknown = () => records.filter((record) => isUnknown(current(), record));
    await arrival(...records);
    await loadMissing(unknown());
    if (unknown().length > 0) throw new Told('The service has refused a record of the patient');
    return current();
  }

  /**
   * An id of the open patient, for whatever can't do without: it waits while the record that names it is on its way, and
   * asks again for one that has failed. The opened referral stands in only where a clinic record has arrived that names
   * none, or there is none.
   */
  async function findId(name: keyof OpenPatientIds): Promise<number | undefined> {
    const record = recordOfId[name];
    await arrival(record);
    if (!patientIds(current())[name] && (record === 'patient' || record === 'clinicRecord'))
      await loadMissing([record]);
    const ids = patientIds(current());
    const standsIn = name === 'referralId' && !current().failed.includes('clinicRecord');
    return ids[name] || (standsIn ? ids.openReferralId : undefined);
  }

  /** The same for what is sent: without the id the user is told, and the save ends. */
  async function sureId(name: keyof OpenPatientIds): Promise<number> {
    const { user } = store.getState().appState;
    const id = await findId(name);
    if (store.getState().appState.user !== user) throw new Told('The user has signed out');
    return loadedId(id);
  }

  return { stack, current, write, claim, openPatient, loadMissing, known, findId, sureId, ...loaders };
}

export type OpenPatient = ReturnType<typeof createOpenPatient>;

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

/** Opens and changes the patient of the calling screen. */
export function useOpenPatient() {
  const stack = useContext(PatientStackContext);
  const tie = useContext(PatientTieContext);
  return useMemo(() => (tie ? createOpenPatient(stack, tie) : openPatients[stack]), [stack, tie]);
}

/** Reads the patient that the calling screen was opened for, whoever has been opened since. */
export function usePatientState<T>(select: (state: PatientState) => T): T {
  const stack = useContext(PatientStackContext);
  const tie = useContext(PatientTieContext);
  if (tie) tie.showsPatient = true;
  return useAppSelector(({ patientState }) =>
    select(tie ? tie.view(patientState[stack]) : patientState[stack]),
  );
}

/** The ids that nearly every record request asks for; each is missing until its record has loaded. */
export function patientIds({ patient, clinicRecord, polyclinicRecord, birimSevkId }: PatientState) {
  const referral = clinicRecord.klinik?.birimSevk;
  return {
    /** The open admission. */
    admissionId: patient.hastaGelis?.id,
    patientId: patient.hastaGelis?.hasta?.id,
    identityId: patient.hastaGelis?.hasta?.kimlik?.id,
    /** The unit referral of the clinic record: what new records are tied to. */
    referralId: referral?.id,
    /** The record of the stay in a ward. */
    stayId: clinicRecord.klinik?.id,
    clinicAdmissionId: referral?.hastaGelis?.id,
    clinicPatientId: referral?.hastaGelis?.hasta?.id,
    /** The admission that a polyclinic patient's record names. */
    visitAdmissionId: polyclinicRecord?.birimSevk?.hastaGelis?.id,
    /** The referral that was opened; known before anything has loaded. */
    openReferralId: birimSevkId || undefined,
  };
}

export type OpenPatientIds = ReturnType<typeof patientIds>;

/** The record that names the id. */
const recordOfId: Record<keyof OpenPatientIds, Field> = {
  admissionId: 'patient',
  patientId: 'patient',
  identityId: 'patient',
  referralId: 'clinicRecord',
  stayId: 'clinicRecord',
  clinicAdmissionId: 'clinicRecord',
  clinicPatientId: 'clinicRecord',
  visitAdmissionId: 'polyclinicRecord',
  openReferralId: 'birimSevkId',
};

export function usePatientIds(): OpenPatientIds {
  const state = usePatientState((open) => open);
  return useMemo(() => patientIds(state), [state]);
}
