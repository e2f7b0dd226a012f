/*
 * Loads the polyclinic record of a pressed row, makes its patient the open one and only then
 * navigates. Both ways in share `load` and the wrapper `opening`, which lets one run at a time and
 * reports failures. They differ in the target screen and its params, and only `goStep2` touches
 * the remembered filter setting.
 */
import { useRef } from 'react';
import { plainStorage } from '@/core/device/storage';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import type { Admission } from '@/core/records/patient';
import { tellFailure } from '@/core/service/failures';
import { logFormView } from '@/core/service/formViewLog';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { POLYCLINIC_FORM } from '@/core/service/polyclinicRecordUpdate';
import { dataOf } from '@/core/service/useLoad';
import { covered } from '@/core/state/busy';
import { useOpenPatient } from '@/core/state/openPatient';
import { FILTER_OPENS } from './useVisitSheets';
import type { PolyclinicListItem } from './visits';

/** Says whose record it is until the panel is there, or when it can't be had. */
const admissionOf = ({ hastaGelisId, hastaGelisKodu, hastaAdiSoyadi }: PolyclinicListItem) =>
  ({ id: hastaGelisId, kodu: hastaGelisKodu, hasta: { kimlik: { adiSoyadi: hastaAdiSoyadi } } }) as Admission;

/**
 * Opens the record of a referral: as a consultation (`goStep1`), or as a patient of the polyclinic (`goStep2`). The screen that
 * opens loads the rest.
 */
export function useOpenVisit() {
  const { openPatient } = useOpenPatient();
  const { navigate } = useOwnNavigation();
  // A ref rather than state, so a second press is turned away at once, before any new render.
  const running = useRef(false);

  const load = async (row: PolyclinicListItem) => {
    const { hastaGelisId, hastaGelisKodu, poliklinikId: klinikId } = row;
    const polyclinicRecord = await dataOf(getPolyclinicRecord(row.id));
    // Takes the referral's id from the record, else from the row, else the row's own id: a record
    // without `birimSevk` and a row with only id 12 give 12.
    const { id: birimSevkId = row.birimSevkId ?? row.id, hastaGelis } = polyclinicRecord.birimSevk ?? {};
    // Not awaited, so the opening doesn't wait for the log.
    void logFormView({
      form: Number(POLYCLINIC_FORM),
      birimSevkID: birimSevkId,
      hastaID: hastaGelis?.hasta?.id ?? '',
    });
    const ids = { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu };
    await openPatient(ids, { polyclinicRecord, polyclinicRow: row, loads: [] });
    return ids;
  };

  // A row without an id is ignored, as no record could be asked for.
  const opening = (open: (row: PolyclinicListItem) => Promise<void>) => async (row: PolyclinicListItem) => {
    if (running.current || row.id === undefined) return;
    running.current = true;
    try {
      await covered(() => open(row));
    } catch (failure) {
      tellFailure(failure);
    } finally {
      // Runs after a failure too; otherwise no row could be opened again.
      running.current = false;
    }
  };

  return {
    goStep1: opening(async (row) => {
      await load(row);
      const { id: kayitListId, hastaGelisId, kabul, poliklinikId } = row;
      navigate('ConsultationDetailPoliclinic', {
        ...{ kayitListId, hastaGelisId, kabul, poliklinikId, listed: admissionOf(row) },
        step: 2,
      });
    }),
    goStep2: opening(async (row) => {
      const ids = await load(row);
      // Reached only once the record has loaded, so a failed opening leaves the setting as it was.
      void plainStorage.set(FILTER_OPENS, '0');
      navigate('PatientDetailPoliklinik', { ...ids, listed: admissionOf(row), step: 2 });
    }),
  };
}
