import { useCodeLists } from '@/core/codeLists';

const DOSE_LISTS = [
  'EOrderTuru',
  'StokTuru',
  'EOrderDurum',
  'EOrderUygulamaDurumu',
  'StokOrderDurum',
  { name: 'EvetHayir', kind: 'enumByTypeCoreTag' },
  'StokIlacKullanimSekli',
  'StokIlacReceteTuru',
  'StokIlacAntibiyotikTuru',
] as const;

/** The code lists of a list of doses, asked for afresh each time it shows. */
export const useDoseCodeLists = <const More extends readonly string[] = []>(...more: More) =>
  useCodeLists([...DOSE_LISTS, ...more], { keep: 'never', overlay: true });
