import { CardColumns } from '@/components/patient/CardColumns';
import { physicianCards } from '@/components/patient/cards/physicianCards';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { RecordCard } from '@/components/records/RecordCard';
import { useLoad } from '@/core/service/useLoad';
import { readLoginInfo } from '@/core/session/loginInfo';

/** Where physicians keep their last check before surgery elsewhere. */
const withoutPreoperativeForm = { country: 170, city: 34 };

async function hasPreoperativeForm() {
  const { country, city } = await readLoginInfo();
  return country?.id !== withoutPreoperativeForm.country || city?.id !== withoutPreoperativeForm.city;
}

/** The physician's records of the stay. */
export function TabDiagnosis({ patientData }: RecordTabProps) {
  const { data: preoperativeForm } = useLoad(hasPreoperativeForm, []);
  return (
    <CardColumns>
      {Object.entries(physicianCards).map(
        ([name, card]) =>
          (preoperativeForm || card !== physicianCards.PhysicianPreoperativeFormCard) && (
            <RecordCard key={name} card={card} patientData={patientData} />
          ),
      )}
    </CardColumns>
  );
}
