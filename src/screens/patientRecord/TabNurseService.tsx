/*
 * Shows the nursing cards of the open patient, selected by age, speciality of the clinic and three
 * parameters. The parameters are loaded when the tab mounts, and `nursingGroups` is not called
 * before they are there.
 */
import { usePatientAge } from '@/components/clinical/cards/byAge';
import { CardGroups } from '@/components/clinical/cards/CardGroups';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { painDiagnosisFormSites } from '@/core/deployment';
import { useLoad } from '@/core/service/useLoad';
import { getValueParam, isSwitchedOn } from '@/core/session/parameters';
import { usePatientState } from '@/core/state/openPatient';
import { nursingGroups } from './nursingGroups';

/**
 * The reads run side by side and succeed or fail together: one rejection leaves no switches at
 * all, and the tab offers a retry.
 */
async function readSwitches() {
  const [hidesPain, hidesRestraint, site] = await Promise.all([
    isSwitchedOn('KLINIK103'),
    isSwitchedOn('KLINIK114'),
    getValueParam('SEHIRHASTANESI91'),
  ]);
  // `painAsDiagnosis` is true only if the site's value is in the configured list.
  return { hidesPain, hidesRestraint, painAsDiagnosis: painDiagnosisFormSites.includes(site) };
}

/** Every nursing record of the open patient. */
export function TabNurseService({ patientData }: RecordTabProps) {
  const age = usePatientAge();
  const speciality = usePatientState((state) => state.clinicRecord.klinik?.birimSevk?.birim?.uzmanlikKodu);
  const { data: switches, failure, reload } = useLoad(readSwitches, []);
  if (!switches) return failure ? <LoadFailure onRetry={reload} /> : null;
  return <CardGroups groups={nursingGroups({ age, speciality, ...switches })} patientData={patientData} />;
}
