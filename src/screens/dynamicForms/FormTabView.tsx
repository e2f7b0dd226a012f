import {
  ADD_FORM_RECORD,
  FormList,
  type FormTabViewParams,
} from '@/components/clinical/dynamicForms/FormList';
import { getSevkIds, newFormRecord } from '@/components/clinical/dynamicForms/forms';
import { ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { useVariant } from './variants';

/** The records of one form in the three scopes. */
export function FormTabView() {
  const { item, _data, navigateTo } = useParams<FormTabViewParams>();
  const { openReferralId } = usePatientIds();
  const {
    data: referrals,
    failure,
    reload,
  } = useLoad(async () => (await dataOf(getSevkIds(openReferralId))) ?? {}, [openReferralId], {
    ready: openReferralId !== undefined,
    overlay: true,
  });
  const { renewsScopes } = useVariant();
  useFresh(reload, renewsScopes ? 'all' : 'none');

  const scopes: Record<string, number[] | undefined> = {
    BuGelis: referrals?.gelisSevkListId,
    TümGelisler: referrals?.hastaSevkListId,
  };
  const add = item && newFormRecord(item.dinamikEkran, { iliski: openReferralId, _data, navigateTo });
  return (
    <ScopeTabView
      buttons={add && [{ text: ADD_FORM_RECORD, onPress: () => navigate(...add) }]}
      renderList={({ route, patientData }) => {
        // The records of the open stay would pass for all that there are.
        if (route.key in scopes && !referrals)
          return failure !== undefined && <LoadFailure onRetry={reload} />;
        return (
          item && (
            <FormList
              form={item.dinamikEkran}
              referrals={scopes[route.key]}
              patientData={patientData}
              withoutAdd
            />
          )
        );
      }}
    />
  );
}
