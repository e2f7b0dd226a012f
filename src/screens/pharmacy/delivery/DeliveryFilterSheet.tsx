/*
 * Builds the filter form with which both ends of the delivery look for order groups. The filter
 * itself belongs to the parent: each picker sends a partial change through edit, and the new
 * values come back as props. Day and store also decide which group numbers are offered, so their
 * changes go through editGroups, which can empty the numbers already picked. The side decides
 * whether a store is asked for, what the apply button needs and what closing the sheet resets.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { RecordFilter } from '@/components/engines/filters/RecordFilter';
import { Label } from '@/components/widgets/basics/Label';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { choicesOf } from '@/core/codeLists';
import { useLoad } from '@/core/service/useLoad';
import { DayField } from '../DayField';
import { useDefinitions, useMainStores } from '../queries';
import { type DeliveryFilter, getGrupNoList, Side } from './orderGroups';

/** Says what a complete filter needs. */
export const filterHint = (side: Side) =>
  `Listelemek için filtrede ${side === Side.pharmacy ? 'depo ile birlikte ' : ''}birim, yatak birim ya da grup no seçip sorgulayınız.`;

interface DeliveryFilterSheetProps {
  sheetRef: SheetRef;
  side: Side;
  filter: DeliveryFilter;
  edit: (change: Partial<DeliveryFilter>) => void;
  onApply: () => void;
}

/** The sheet in which the deliveries to look for are chosen. */
export function DeliveryFilterSheet({ sheetRef, side, filter, edit, onApply }: DeliveryFilterSheetProps) {
  const { tarih, birim, yatakBirim, depo, grupNo } = filter;
  const byStore = side === Side.pharmacy;
  // The filter keeps the store as a list like the other choices, but only its first entry counts;
  // undefined means that none is chosen.
  const storeId = depo[0]?.id;
  // True until day or store is edited for the first time. In the pharmacy it lets the group
  // numbers load without a store; once it is false they wait for one.
  const [untouched, setUntouched] = useState(true);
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
  // Picked numbers are dropped when the list they came from no longer applies. A new store always
  // empties them. A new day does so only in the pharmacy while no store is chosen, because the
  // numbers then stop being loaded; with a store, or on the ward, the picked ones stay.
  const editGroups = (change: Partial<DeliveryFilter>, areOthers: boolean) => {
    setUntouched(false);
    edit({ ...change, ...(areOthers && { grupNo: [] }) });
  };

  // A day or a store alone is not enough to search: with a store picked and the other three lists
  // empty, the button stays disabled.
  const anyChosen = [birim, yatakBirim, grupNo].some(({ length }) => length > 0);
  return (
    <FilterSheet
      sheetRef={sheetRef}
      applyText="Sorgula"
      disabled={!anyChosen || (byStore && storeId === undefined)}
      onApply={onApply}
      // A store looks at other wards with each question.
      onClose={byStore ? () => edit({ birim: [], yatakBirim: [] }) : undefined}
    >
      <Label text={filterHint(side)} type="small" containerStyle={styles.hint} />
      <View style={styles.day}>
        <DayField
          label="Tarih"
          value={tarih}
          onChange={(day) => editGroups({ tarih: day }, byStore && storeId === undefined)}
        />
      </View>
      <RecordFilter
        dropdown
        several
        caption="Birim"
        choices={units}
        picked={birim}
        onPick={(picked) => edit({ birim: picked })}
      />
      <RecordFilter
        dropdown
        several
        caption="Yatak Birim"
        choices={bedUnits}
        picked={yatakBirim}
        onPick={(picked) => edit({ yatakBirim: picked })}
      />
      {byStore && (
        <RecordFilter
          dropdown
          caption="Depo"
          choices={stores}
          picked={depo}
          onPick={(picked) => editGroups({ depo: picked }, true)}
        />
      )}
      <RecordFilter
        dropdown
        several
        caption="Grup No"
        choices={numbers}
        picked={grupNo}
        onPick={(picked) => edit({ grupNo: picked })}
      />
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ hint: { marginBottom: 8 }, day: { marginBottom: 16 } });
