import { idOf } from '@/components/form/inputs';
import { LoadFailure } from '@/components/LoadFailure';
import { CardColumns } from '@/components/patient/CardColumns';
import { nursingCards } from '@/components/patient/cards/nursingCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { RecordCard, type RecordCardDef } from '@/components/records/RecordCard';
import {
  anaesthesiaCheckCard,
  surgeryChecklistCard,
  surgeryRequestCard,
} from '@/components/safetyChecklists/surgeryCards';
import { anesthesiaCheckHiddenSiteKey } from '@/core/deployment';
import { type PatientPanel, yearsOf } from '@/core/records/patient';
import { useLoad } from '@/core/service/useLoad';
import { getValueParam } from '@/core/session/parameters';
import { usePatientState } from '@/core/state/openPatient';
import { airwayCard } from '../airway/records';
import { useOpenSurgery } from './openSurgery';

const canGiveBirth = (hastaGelis: PatientPanel['hastaGelis']) =>
  yearsOf(hastaGelis) > 15 && idOf(hastaGelis?.hasta?.kimlik?.cinsiyet) === 2;

/** The safety forms of one surgery. Its patient becomes the open one, whom the screens behind the cards show. */
export function TabForms({ patientData }: RecordTabProps) {
  const { id, istek, birimSevk } = useOpenSurgery().surgery;
  const referralId = birimSevk?.id ?? 0;
  const { isOpen, incomplete, reload } = useRecordPatient(
    {
      birimSevkId: referralId,
      hastaGelisId: birimSevk?.hastaGelis?.id,
    },
    { loads: ['clinicRecord', 'patient'] },
  );
  const { data: site } = useLoad(() => getValueParam('SEHIRHASTANESI91'), []);
  const { hastaGelis } = usePatientState(({ patient }) => patientData ?? patient);
  if (!isOpen || site === undefined) return null;

  const cards: Record<string, RecordCardDef | false | undefined> = {
    anaesthesia: id !== undefined && site !== anesthesiaCheckHiddenSiteKey && anaesthesiaCheckCard(id),
    birth: canGiveBirth(hastaGelis) && nursingCards.SafeBirthCheck,
    checklist: istek && surgeryChecklistCard(istek.id),
    request: istek && surgeryRequestCard(istek.id),
    transfusion: nursingCards.BloodTransfusionForm,
    airway: airwayCard(referralId),
  };
  return (
    <>
      {incomplete && <LoadFailure onRetry={reload} />}
      <CardColumns>
        {Object.entries(cards).map(
          ([name, card]) => card && <RecordCard key={name} card={card} patientData={patientData} />,
        )}
      </CardColumns>
    </>
  );
}
