/*
 * Lays out the record cards it is given in columns, in the order of the object's entries, and
 * leaves out the physician's preoperative form for logins at one site.
 */
import { RecordCard, type RecordCardDef } from '@/components/engines/records/RecordCard';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { useLoad } from '@/core/service/useLoad';
import { readLoginInfo } from '@/core/session/loginInfo';
import { CardColumns } from './CardColumns';

/** Where physicians keep their last check before surgery elsewhere. */
const withoutPreoperativeForm = { country: 170, city: 34 };

async function hasPreoperativeForm() {
  const { country, city } = await readLoginInfo();
  // False only when both ids match: 170 with 34 hides the form, 170 with 6 keeps it. A missing id
  // becomes NaN, which differs from any number, so the form stays.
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
  // While there is no answer the default keeps the card, so it can disappear once false arrives.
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
