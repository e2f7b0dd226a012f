/*
 * Shows the nursing cards that suit one patient. The age and the unit's speciality come from
 * shared patient state, the pain switch from an organisation setting loaded when the tab opens,
 * and nursingGroups turns the three into card groups. The groups are drawn before the setting
 * arrives and even if it fails, in which case a retry stands above them.
 */
import { usePatientAge } from '@/components/clinical/cards/byAge';
import { CardGroups } from '@/components/clinical/cards/CardGroups';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { HttpClient } from '@/core/service/client';
import { sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientState } from '@/core/state/openPatient';
import { nursingGroups } from './nursingGroups';

interface OrganisationValue {
  organizasyonId?: number;
  deger?: unknown;
}

const MAIN_ORGANISATION = 2;

async function painIsShown() {
  const values = await dataOf(
    HttpClient.Post<OrganisationValue[]>('system/list/organisationParams/KLINIK103', {
      page: 1,
      start: 0,
      limit: 100,
      sort: sortBy('id'),
    }),
  );
  // Only the number 1 hides the pain card: a missing row, no answer or the text '1' all leave it
  // shown.
  return values?.find(({ organizasyonId }) => organizasyonId === MAIN_ORGANISATION)?.deger !== 1;
}

/** The nursing records of a polyclinic patient. */
export function TabNurseService({ patientData }: RecordTabProps) {
  const age = usePatientAge();
  const speciality = usePatientState((state) => state.polyclinicRecord?.birimSevk?.birim?.uzmanlikKodu);
  // Hidden until the setting is known, so the card may appear late but doesn't vanish again.
  const { data: showsPain = false, failure, reload } = useLoad(painIsShown, []);
  return (
    <>
      <ShortcutButtons patientData={patientData} />
      {failure !== undefined && <LoadFailure onRetry={reload} />}
      <CardGroups groups={nursingGroups({ age, speciality, showsPain })} patientData={patientData} />
    </>
  );
}
