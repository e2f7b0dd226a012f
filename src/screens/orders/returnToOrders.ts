import { useOwnNavigation } from '@/core/navigation/ownNavigation';

/** Back to the list of orders that the entry began on, which then loads again. The user may be in another tab by then. */
export function useReturnToOrders(step = 1): () => void {
  const { navigate } = useOwnNavigation();
  return () => navigate(step === 2 ? 'EorderListPoliklinik' : 'EorderList', { step });
}
