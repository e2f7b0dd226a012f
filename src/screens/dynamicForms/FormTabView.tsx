import { FormRecordList, type FormRecordListParams } from '@/components/dynamicForms/FormRecordList';
import { getReferrals } from '@/components/dynamicForms/forms';
import { ScopeTabView } from '@/components/ScopeTabView';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** The records of one form in the three scopes. */
export function FormTabView() {
  const { item } = useParams<FormRecordListParams>();
  const { openReferralId } = usePatientIds();
  const { data: referrals, reload } = useLoad(() => dataOf(getReferrals(openReferralId)), [openReferralId], {
    ready: openReferralId !== undefined,
  });
  useReloadOnFocus(reload);

  const scopes: Record<string, number[] | undefined> = {
    BuGelis: referrals?.gelisSevkListId,
    TümGelisler: referrals?.hastaSevkListId,
  };
  return (
    <ScopeTabView
      renderList={(scope) =>
        item && (
          <FormRecordList
            form={item.dinamikEkran}
            referrals={scopes[scope.route.key]}
            patientData={scope.patientData}
          />
        )
      }
    />
  );
}
