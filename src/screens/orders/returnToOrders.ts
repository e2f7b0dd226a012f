import { navigate } from '@/core/navigation/navigate';

/** Back to the list of orders that the entry began on, which then loads again. */
export const returnToOrders = (step = 1) =>
  navigate(step === 2 ? 'EorderListPoliklinik' : 'EorderList', { fetch: true, step });
