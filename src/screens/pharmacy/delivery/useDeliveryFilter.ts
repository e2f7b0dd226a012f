import { useState } from 'react';
import { choicesOf } from '@/core/codeLists';
import { today } from '@/core/records/dates';
import { useLoad } from '@/core/service/useLoad';
import { useDay } from '@/core/state/clock';
import { useDefinitions, useMainStores } from '../queries';
import { type DeliveryFilter, getGrupNoList, Side } from './orderGroups';

const todaysGroups = (): DeliveryFilter => ({
  tarih: today(),
  birim: [],
  yatakBirim: [],
  depo: [],
  grupNo: [],
});

/** What a list of deliveries is narrowed to, with all that can be chosen. */
export function useDeliveryFilter(side: Side) {
  useDay();
  const [set, setSet] = useState<Partial<DeliveryFilter>>({});
  const filter = { ...todaysGroups(), ...set };
  const [untouched, setUntouched] = useState(true);
  const { tarih, depo } = filter;
  const storeId = depo[0]?.id;

  const byStore = side === Side.pharmacy;
  const units = useDefinitions('system/list/polyclinicUnits');
  const bedUnits = useDefinitions('system/list/clinicUnits');
  const stores = useMainStores(byStore);
  const numbers = choicesOf(
    useLoad(() => getGrupNoList(tarih, storeId), [tarih, storeId], {
      // In the pharmacy they belong to the chosen store; only before any choice those of all stores are offered.
      ready: !byStore || untouched || storeId !== undefined,
      overlay: true,
    }),
  );

  const edit = (change: Partial<DeliveryFilter>) => {
    if (change.tarih || change.depo) setUntouched(false);
    const otherGroups = change.depo || (byStore && change.tarih && depo.length === 0);
    setSet((now) => ({ ...now, ...change, ...(otherGroups && { grupNo: [] }) }));
  };

  const anyChosen = [filter.birim, filter.yatakBirim, filter.grupNo].some(({ length }) => length > 0);
  return {
    filter,
    edit,
    byStore,
    complete: anyChosen && (!byStore || storeId !== undefined),
    /** Says what a complete filter needs. */
    hint: `Listelemek için filtrede ${byStore ? 'depo ile birlikte ' : ''}birim, yatak birim ya da grup no seçip sorgulayınız.`,
    choices: { units, bedUnits, stores, numbers },
  };
}
