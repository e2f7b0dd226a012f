import { ResultList } from '@/components/engines/records/ResultList';
import { useParams, useScreenTitle } from '@/core/navigation/screen';
import { t } from '@/core/texts';
import { radiologyList } from './radiologyResults';

function useMode() {
  const { isRequestAccepted } = useParams<{ isRequestAccepted: boolean }>();
  useScreenTitle(isRequestAccepted ? t('RequestAccepted') : undefined);
  return isRequestAccepted;
}

/** The open patient's imaging results, or the accepted requests for them. */
export const RadiologyList = () => (
  <ResultList list={radiologyList({ detail: 'RadiologyDetail', isRequestAccepted: useMode() })} />
);

export const RadiologyListPoliclinic = () => (
  <ResultList
    list={{
      ...radiologyList({ detail: 'RadiologyDetailPoliclinic', isRequestAccepted: useMode() }),
      shortcut: undefined,
      widths: [0.75, 1, 1.5],
      add: { text: 'AddNewRequest', opens: 'RadiologyAddPoliclinic' },
    }}
  />
);
