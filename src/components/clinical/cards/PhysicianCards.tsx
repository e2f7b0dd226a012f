import { RecordCard, type RecordCardDef } from '@/components/engines/records/RecordCard';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { useLoad } from '@/core/service/useLoad';
import { readLoginInfo } from '@/core/session/loginInfo';
import { store } from '@/core/state/store';
import { CardColumns } from './CardColumns';

/** Where physicians keep their last check before surgery elsewhere. */
const withoutPreoperativeForm = { country: 170, city: 34 };

async function hasPreoperativeForm() {
  const { user } = store.getState().appState;
  // A start in another window of the browser cuts the stored record.
  const { country = user.ulke, city = user.il } = await readLoginInfo();
  return (
    Number(country?.id) !== withoutPreoperativeForm.country ||
    Number(city?.id) !== withoutPreoperativeForm.city
  );
}

interface PhysicianCardsProps extends RecordTabProps {
  cards: Readonly<Record<string, RecordCardDef>>;
}

/** The physician's records of a patient, as far as this site keeps them here. */
export function PhysicianCards({ cards, patientData }: PhysicianCardsProps) {
  const { data: preoperativeForm = true } = useLoad(hasPreoperativeForm, []);
  return (
    <CardColumns>
      {Object.entries(cards).map(
        ([name, card]) =>
          (preoperativeForm || name !== 'PhysicianPreoperativeFormCard') && (
            <RecordCard key={name} card={card} patientData={patientData} />
          ),
      )}
    </CardColumns>
  );
}
