import { useRef } from 'react';
import { plainStorage } from '@/core/device/storage';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import { tellFailure } from '@/core/service/failures';
import { logFormView } from '@/core/service/formViewLog';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { POLYCLINIC_FORM } from '@/core/service/polyclinicRecordUpdate';
import { dataOf } from '@/core/service/useLoad';
import { raiseCover } from '@/core/state/busy';
import { POLYCLINIC_LOADS, useOpenPatient } from '@/core/state/openPatient';
import { FILTER_OPENS } from './useVisitSheets';
import type { VisitRow } from './visits';

/** Opens the record of a referral: as a consultation, or as a patient of the polyclinic. */
export function useOpenVisit(step: 1 | 2) {
  const { openPatient } = useOpenPatient();
  const { navigate } = useOwnNavigation();
  const running = useRef(false);

  const load = async (row: VisitRow) => {
    const { hastaGelisId, hastaGelisKodu, poliklinikId: klinikId } = row;
    const polyclinicRecord = await dataOf(getPolyclinicRecord(row.id));
    const { id: birimSevkId = row.birimSevkId ?? row.id, hastaGelis } = polyclinicRecord.birimSevk ?? {};
    void logFormView({
      form: Number(POLYCLINIC_FORM),
      birimSevkID: birimSevkId,
      hastaID: hastaGelis?.hasta?.id ?? '',
    });
    // A consultation's own screen asks for the panel.
    const patientData = await openPatient(
      { klinikId, birimSevkId, hastaGelisId, hastaGelisKodu },
      { polyclinicRecord, polyclinicRow: row, loads: step === 2 ? POLYCLINIC_LOADS : [] },
    );
    return { hastaGelisId, hastaGelisKodu, klinikId, birimSevkId, patientData };
  };

  return async (row: VisitRow) => {
    if (running.current) return;
    running.current = true;
    const lift = raiseCover();
    try {
      const opened = await load(row);
      if (step === 2) {
        void plainStorage.set(FILTER_OPENS, '0');
        navigate('PatientDetailPoliklinik', { ...opened, step: 2 });
      } else {
        const { id: kayitListId, hastaGelisId, kabul, poliklinikId } = row;
        navigate('ConsultationDetailPoliclinic', { kayitListId, hastaGelisId, kabul, poliklinikId, step: 2 });
      }
    } catch (failure) {
      tellFailure(failure);
    } finally {
      running.current = false;
      lift();
    }
  };
}
