import { useRef, useState } from 'react';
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
  const [stores, setStores] = useState<Store[]>([]);
  const [picking, setPicking] = useState(false);
  const newest = useRef(0);

  /** Only the newest choice counts: an answer to an earlier one, or to one that a pick has settled, is dropped. */
  const choose = async (next: Kind) => {
    newest.current += 1;
    const turn = newest.current;
    const take = async <T>(request: Promise<T>, use: (answer: T) => void) => {
      try {
        const answer = await request;
        if (newest.current === turn) use(answer);
      } catch {
        // The user has been told, and can choose again.
      }
    };
    setTedaviGiris(next);
    setDepoBilgisi(null);
    setPicked([]);
    if (next === StoreKind.service) {
      void take(loadServiceStores(), (found) => {
        if (found) setStores(found);
        setPicking(Boolean(found));
      });
    }
    if (next !== start && unitId !== undefined) {
      const isMain = next === StoreKind.main;
      void take(getDepoInfo(unitId, isMain ? 'AnaDepo' : 'ServisDepo', isMain ? 2 : 1), setDepoBilgisi);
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
    /** Fills the picker without opening it. */
    async refresh() {
      const found = await loadServiceStores();
      if (found) setStores(found);
    },
    reset: () => void choose(start),
    pick: (chosen: Store) => {
      newest.current += 1;
      setPicked([chosen]);
      setDepoBilgisi(chosen);
    },
  };
}

export type StoreChoice = ReturnType<typeof useStoreChoice>;
