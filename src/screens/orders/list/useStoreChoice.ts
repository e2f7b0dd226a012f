import { useRef, useState } from 'react';
import { COMING, failedList } from '@/core/codeLists';
import { usePatientState } from '@/core/state/openPatient';
import { getDepoInfo, loadServiceStores, type Store, storeName, unitOf } from '../stores';

/** Where new orders are served from. In the clinic nothing is chosen here: the entry screen finds its store itself. */
export const StoreKind = { none: -1, open: 0, service: 1, main: 2 } as const;
type Kind = (typeof StoreKind)[keyof typeof StoreKind];

/** The store that a polyclinic's orders are entered for, chosen anew for each entry. */
export function useStoreChoice(isPolyclinic: boolean) {
  const unitId = usePatientState(unitOf);
  const start = isPolyclinic ? StoreKind.open : StoreKind.none;
  const [tedaviGiris, setTedaviGiris] = useState<Kind>(start);
  const [depoBilgisi, setDepoBilgisi] = useState<Store | null>(null);
  const [selectedCalismaDepoYetkisiz, setPicked] = useState<Store[]>([]);
  const [stores, setStores] = useState<readonly Store[]>([]);
  const [picking, setPicking] = useState(false);
  const newest = useRef(0);

  /** Fills the picker; tells whether there is something to pick from. */
  const loadStores = async (): Promise<boolean> => {
    const unlessKnown = (list: readonly Store[]) => setStores((now) => (now.length > 0 ? now : list));
    unlessKnown(COMING);
    try {
      const found = await loadServiceStores();
      if (found) setStores(found);
      return Boolean(found);
    } catch {
      unlessKnown(failedList(() => void loadStores()));
      return false;
    }
  };

  /**
   * Only the newest choice counts: an answer to an earlier one, or to one that a pick has settled, is dropped. Resolves with
   * the unit's store of the kind, null where it has none, and nothing where that isn't known.
   */
  const choose = async (next: Kind): Promise<Store | null | undefined> => {
    newest.current += 1;
    const turn = newest.current;
    setTedaviGiris(next);
    setDepoBilgisi(null);
    setPicked([]);
    if (next === StoreKind.service)
      void loadStores().then((found) => newest.current === turn && setPicking(found));
    if (next === start || unitId === undefined) return null;
    const isMain = next === StoreKind.main;
    try {
      const store = await getDepoInfo(unitId, isMain ? 'AnaDepo' : 'ServisDepo', isMain ? 2 : 1);
      if (newest.current !== turn) return undefined;
      setDepoBilgisi(store);
      return store;
    } catch {
      // The user has been told, and can choose again.
      return undefined;
    }
  };

  return {
    tedaviGiris,
    stores,
    picking,
    setPicking,
    /** What the entry is to know of the store; the unit only where its store was asked for. */
    handOver: {
      depoBilgisi,
      tedaviGiris,
      selectedCalismaDepoYetkisiz,
      birimId: isPolyclinic ? unitId : 0,
    },
    name: storeName(depoBilgisi),
    choose,
    loadStores,
    reset: () => void choose(start),
    pick: (chosen: Store) => {
      newest.current += 1;
      setPicked([chosen]);
      setDepoBilgisi(chosen);
    },
  };
}

export type StoreChoice = ReturnType<typeof useStoreChoice>;
