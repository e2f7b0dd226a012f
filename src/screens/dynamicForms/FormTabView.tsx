import {
  ADD_FORM_RECORD,
  FormRecordList,
  type FormRecordListParams,
} from '@/components/clinical/dynamicForms/FormRecordList';
import { getSevkIds, newFormRecord } from '@/components/clinical/dynamicForms/forms';
import { ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { navigate } from '@/core/navigation/navigate';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';

/** The records of one form in the three scopes. */
export function FormTabView() {
  const { item, _data, navigateTo } = useParams<FormRecordListParams>();
  const { openReferralId } = usePatientIds();
  const { data: referrals, reload } = useLoad(() => dataOf(getSevkIds(openReferralId)), [openReferralId], {
    ready: openReferralId !== undefined,
  });
  useReloadOnFocus(reload);

  const scopes: Record<string, number[] | undefined> = {
    BuGelis: referrals?.gelisSevkListId,
    TümGelisler: referrals?.hastaSevkListId,
  };
  const add = item && newFormRecord(item.dinamikEkran, { iliski: openReferralId, _data, navigateTo });
  return (
    <ScopeTabView
      buttons={add && [{ text: ADD_FORM_RECORD, onPress: () => navigate(...add) }]}
      renderList={(scope) =>
        item && (
          <FormRecordList
            form={item.dinamikEkran}
            referrals={scopes[scope.route.key]}
            patientData={scope.patientData}
            withoutAdd
          />
        )
      }
    />
  );
}
