import { useCodeLists } from '@/core/codeLists';

const DOSE_LISTS = [
  'EOrderTuru',
  'EOrderDurum',
  'EOrderUygulamaDurumu',
  'StokOrderDurum',
  { name: 'EvetHayir', kind: 'enumByTypeCoreTag' },
  'StokIlacKullanimSekli',
  'StokIlacReceteTuru',
  'StokIlacAntibiyotikTuru',
] as const;

/** The code lists of a list of doses. The doses don't wait for their names. */
export const useDoseCodeLists = <const More extends readonly string[]>(...more: More) =>
  useCodeLists([...DOSE_LISTS, ...more], { keep: 'session' });

/** By which the list of doses is narrowed from the start. */
export const useStockKinds = () => useCodeLists(['StokTuru'], { keep: 'session', overlay: true });
