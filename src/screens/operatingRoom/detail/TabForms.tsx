import { untilAgeIsKnown } from '@/components/clinical/cards/byAge';
import { CardColumns } from '@/components/clinical/cards/CardColumns';
import { nursingCards } from '@/components/clinical/cards/nursingCards';
import {
  anaesthesiaCheckCard,
  surgeryChecklistCard,
  surgeryRequestCard,
} from '@/components/clinical/safetyChecklists/surgeryCards';
import { idOf } from '@/components/engines/form/inputs';
import { RecordCard, type RecordCardDef } from '@/components/engines/records/RecordCard';
import { useRecordPatient } from '@/components/patient/useRecordPatient';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { anesthesiaCheckHiddenSiteKey } from '@/core/deployment';
import { type PatientPanel, yearsOf } from '@/core/records/patient';
import { useLoad } from '@/core/service/useLoad';
import { getValueParam } from '@/core/session/parameters';
import { usePatientState } from '@/core/state/openPatient';
import { airwayCard } from '../airway/records';

export interface SurgeryIds {
  /** The patient's referral to the operating room, as its list names it. */
  kayitListId?: number;
  ameliyatId?: number;
  ameliyatIstekId?: number;
  /** The referral and the admission that the surgery's record names. */
  birimSevkId?: number;
  hastaGelisId?: number;
}

interface TabFormsProps extends SurgeryIds {
  parentPatientData?: PatientPanel;
  checkCard?: (ameliyatId: number) => RecordCardDef;
}

/** A record that names no admission leaves it to the panel with which the surgery was opened. */
export const stayOf = ({ kayitListId, birimSevkId, hastaGelisId }: SurgeryIds, panel?: PatientPanel) => ({
  birimSevkId: birimSevkId || kayitListId || 0,
  hastaGelisId: hastaGelisId ?? panel?.hastaGelis?.id,
});

function canGiveBirth({ hastaGelis }: PatientPanel = {}) {
  const { yas = hastaGelis?.yas, cinsiyet } = hastaGelis?.hasta?.kimlik ?? {};
  return yearsOf({ yas }) > 15 && Number(idOf(cinsiyet)) === 2;
}

/** The ward has begun the checklist of a birth, so here it is that of the whole admission. */
const birthCard: RecordCardDef = {
  ...nursingCards.SafeBirthCheck,
  ids: (open) => nursingCards.SafeBirthCheck.ids({ ...open, referralId: undefined }),
  onSeeAll: () => ['SafeBirthCheckListTabView', { isBuBirim: false }],
};

/** The card asks with an id of the surgery; without that id nothing is asked, and it is empty. */
const askedWith = (card: RecordCardDef, id = 0): RecordCardDef => ({
  ...card,
  ids: () => [id],
  sendsZero: true,
  load: async () => (id ? card.load(id) : []),
});

/** The safety forms of one surgery. Its patient becomes the open one, whom the screens behind the cards show. */
export function TabForms({ parentPatientData, checkCard = anaesthesiaCheckCard, ...ids }: TabFormsProps) {
  const { kayitListId = 0, ameliyatId = 0, ameliyatIstekId = 0, birimSevkId, hastaGelisId } = ids;
  const stay = stayOf(ids, parentPatientData);
  const { isOpen, incomplete, reload } = useRecordPatient(stay, {
    loads: ['clinicRecord', 'patient'],
    panelReferralId: birimSevkId ?? 0,
    recordReferralId: kayitListId || birimSevkId,
    reloadsOnFocus: true,
  });
  const site = useLoad(() => getValueParam('SEHIRHASTANESI91'), []);
  const patient = usePatientState((open) => open.patient);
  // Until the open patient's panel is there, the one that heads the screen tells the same.
  const panel = patient.hastaGelis ? patient : parentPatientData;
  if (isOpen && site.failure !== undefined) return <LoadFailure onRetry={site.reload} />;
  if (!isOpen || site.data === undefined) return null;

  const toProducts = () => ['BloodTransfusionList', { parentPatientData }] as const;
  const cards: Record<string, RecordCardDef | false> = {
    anaesthesia: site.data !== anesthesiaCheckHiddenSiteKey && checkCard(ameliyatId),
    birth:
      panel?.hastaGelis || stay.hastaGelisId === undefined
        ? canGiveBirth(panel) && birthCard
        : untilAgeIsKnown.SafeBirthCheck,
    checklist: ameliyatIstekId > 0 && surgeryChecklistCard(ameliyatIstekId),
    request: ameliyatIstekId > 0 && surgeryRequestCard(ameliyatIstekId),
    transfusion: {
      ...askedWith(nursingCards.BloodTransfusionForm, hastaGelisId),
      onRow: toProducts,
      onSeeAll: toProducts,
    },
    airway: askedWith(airwayCard(kayitListId), kayitListId),
  };
  return (
    <>
      {incomplete && <LoadFailure onRetry={reload} above />}
      <CardColumns>
        {Object.entries(cards).map(
          ([name, card]) => card && <RecordCard key={name} card={card} patientData={parentPatientData} />,
        )}
      </CardColumns>
    </>
  );
}
