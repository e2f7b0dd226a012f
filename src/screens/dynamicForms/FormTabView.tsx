import {
  type FormRecord,
  getFormRecords,
  newFormRecord,
  type ServiceForm,
  savedFormRecord,
} from '@/components/dynamicForms/forms';
import { RecordTable } from '@/components/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/ScopeTabView';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

interface FormTabViewParams {
  item: { dinamikEkran: ServiceForm };
  /** Handed on to a new record, which takes default answers from it. */
  _data: object;
  /** The patient's screen that the form was opened from. */
  navigateTo: string;
}

/** The unit referrals of the open admission, and of all admissions of the patient. */
interface Referrals {
  gelisSevkListId?: number[];
  hastaSevkListId?: number[];
}

/** The records of one form in the three scopes. */
export function FormTabView() {
  const { item } = useParams<FormTabViewParams>();
  const { openReferralId } = usePatientIds();
  const { data: referrals, reload } = useLoad(
    () => dataOf(HttpClient.Get<Referrals>(servicePath`medical/list/dispatch/${openReferralId}`)),
    [openReferralId],
    { ready: openReferralId !== undefined },
  );
  useReloadOnFocus(reload);

  const scopes: Record<string, number[] | undefined> = {
    BuGelis: referrals?.gelisSevkListId,
    TümGelisler: referrals?.hastaSevkListId,
  };
  return (
    <ScopeTabView
      renderList={(scope) =>
        item && <FormList form={item.dinamikEkran} scope={scope} referrals={scopes[scope.route.key]} />
      }
    />
  );
}

interface FormListProps {
  form: ServiceForm;
  scope: ScopeListProps;
  /** Until they are known, the list shows the records of the open referral. */
  referrals?: number[];
}

function FormList({ form, scope, referrals = [] }: FormListProps) {
  const { _data, navigateTo } = useParams<FormTabViewParams>();
  const { openReferralId, admissionId: hastaGelisId = 0, patientId: hastaId = 0 } = usePatientIds();
  const wanted = referrals.length > 1 ? referrals : [openReferralId ?? 0];
  const records = useLoad(
    () => dataOf(getFormRecords(form.id, wanted, { hastaGelisId, hastaId })),
    [form.id, wanted, hastaGelisId, hastaId],
  );
  useReloadOnFocus(records.reload);
  return (
    <RecordTable<FormRecord>
      scope={scope}
      records={records}
      list={{
        columns: { Date: ({ etar }) => datePart(etar), AddedUser: ({ ekul }) => userName(ekul) },
        onRow: (record) => savedFormRecord(form, record, navigateTo),
        add: {
          text: 'Yeni Dinamik Form Ekle',
          opens: newFormRecord(form, { iliski: openReferralId, _data, navigateTo }),
        },
      }}
    />
  );
}
