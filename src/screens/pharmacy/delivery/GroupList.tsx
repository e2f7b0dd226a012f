/*
 * Lists order groups as cards to be ticked, with a row above that ticks all open ones at once. The
 * ticks live in the selection handed in by the screen, so they outlast this list when another tab
 * takes its place. Whether a group is done is for the caller to say: it colours the card and keeps
 * the group out of the tick-all row. Each card can unfold a panel with the steps its delivery has
 * passed.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { idsIn } from '../queries';
import type { Selection } from '../useSelection';
import { type OrderGroupDelivery, Side } from './orderGroups';
import { DONE } from './StockLineList';

/**
 * Captions and fields in the order in which the panel shows them. Time and name are separate
 * entries, so one can appear without the other; an empty field leaves no row.
 */
const steps: readonly (readonly [caption: string, field: keyof OrderGroupDelivery])[] = [
  ['Kasa H. Zamanı:', 'kasaHazirZamani'],
  ['Kasa H. Yapan:', 'kasaHazirYapan'],
  ['Eczacı H. Zamanı:', 'eczaciHazirladiZamani'],
  ['Eczacı H. Yapan:', 'eczaciHazirladiYapan'],
  ['Porter Ç. Zamanı:', 'porterCagrilmaETar'],
  ['Porter Ç. Yapan:', 'porterCagrilmaYapan'],
  ['Porter A. Zamanı:', 'porterAlmaETar'],
  ['Porter A. Yapan:', 'porterAlmaYapan'],
  ['Klinik A. Zamanı:', 'klinikAlmaZamani'],
  ['Klinik A. Yapan:', 'klinikAlmaYapan'],
  ['Toplu K. A. Zamanı:', 'topluKlinikAlmaZamani'],
  ['Toplu K. A. Yapan:', 'topluKlinikAlmaYapan'],
];

/** The steps that a delivery has gone through. */
function DeliveryStepPanel({ group, side }: { group: OrderGroupDelivery; side: Side }) {
  // The pharmacy counts any value but zero or an empty one as ready, the ward only exactly 1. A 2
  // would show the row in the pharmacy and not on the ward.
  const ready = side === Side.pharmacy ? Boolean(group.kasaHazir) : group.kasaHazir === 1;
  return (
    <>
      {ready && <Fact label="Kasa Hazır:" value="Evet" />}
      {steps
        .filter(([, field]) => group[field])
        .map(([caption, field]) => (
          <Fact key={field} label={caption} value={String(group[field])} />
        ))}
    </>
  );
}

interface GroupListProps {
  groups: readonly OrderGroupDelivery[];
  /**
   * Matters only for the ready row in the step panel; ticking works alike on both sides.
   */
  side: Side;
  selection: Selection;
  /** Nothing is left to do here. Such a group is green, and ticked only by itself. */
  isDone?: (group: OrderGroupDelivery) => boolean;
}

/** The deliveries found, to be ticked for what follows. */
export function GroupList({ groups, side, selection, isDone = () => false }: GroupListProps) {
  // With groups 1, 2 and 3, of which 2 is done, tick-all works on 1 and 3 and judges by these two
  // whether everything is chosen. Without isDone every group is open. If none is, the row is
  // disabled.
  const open = idsIn(groups.filter((group) => !isDone(group)));
  return (
    <>
      <ChoiceRow
        square
        text="Tümünü Seç"
        chosen={selection.isAll(open)}
        disabled={open.length === 0}
        onPress={() => selection.toggleAll(open)}
      />
      <VisibleRows
        count={groups.length}
        renderRow={(index) => {
          const group = groups[index] as OrderGroupDelivery;
          return (
            <View key={group.id} style={styles.card}>
              <TickCard
                name={[group.yatakBirimAdi, group.orderGrupNoAdi].filter(Boolean).join(', ')}
                ticked={selection.has(group.id)}
                onTick={() => selection.toggle(group.id)}
                opening={selection.opening(group.id)}
                ground={isDone(group) ? DONE.color : undefined}
                more={<DeliveryStepPanel group={group} side={side} />}
              >
                <Fact label="Yatak Birimi-Birim: " value={group.yatakBirimAdi} />
                <Fact label="Grup No: " value={group.orderGrupNoAdi} />
                <Fact label="Grup No Ek. Tar.: " value={group.orderGrupNoTarih} />
              </TickCard>
            </View>
          );
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({ card: { marginTop: 10 } });
