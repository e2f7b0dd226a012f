/*
 * Shows the stock lines of the ticked groups for picking, with sorting, a search by text or
 * barcode, a colour legend and two buttons on each card. Search text, order and the amounts taken
 * off belong to the StockLines object from the screen; this code only calls its methods and draws
 * the rows that come back. A card's colour follows from comparing the amount taken off with the
 * amount ordered, so it changes when the updated line arrives.
 */
import { StyleSheet, View } from 'react-native';
import { LegendRow } from '@/components/clinical/treatment/DoseLegend';
import { Sort } from '@/components/engines/filters/Sort';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { TextField } from '@/components/widgets/inputs/TextField';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { navigate } from '@/core/navigation/navigate';
import type { SortOption } from '@/core/service/query';
import { Icons } from '@/core/theme/Icons';
import type { BulkDeliveryLine } from './orderGroups';
import type { StockLines } from './useStockLines';

/**
 * The label serves as the key too, so no two options may share one.
 */
const option = (label: string, property: string, direction: 'ASC' | 'DESC'): SortOption => ({
  key: label,
  label,
  value: { property, direction },
});

/**
 * The first entry is the one proposed as long as lines.marked is undefined or null.
 */
const sorts = [
  option('Raf No (A-Z)', 'depoRaf', 'ASC'),
  option('Raf No (Z-A)', 'depoRaf', 'DESC'),
  option('Stok Adı (A-Z)', 'stokAdi', 'ASC'),
  option('Stok Adı (Z-A)', 'stokAdi', 'DESC'),
];

/** Shared with the ward, which sees the same lines. */
export const NOT_IN_BAG = { color: '#C97A90', label: 'Torbaya girmeyecek' };
const ON_SHELF = { color: '#414CF0', label: 'Rafta' };
export const DONE = { color: '#94C362', label: 'Raftan indirildi' };

/**
 * A line that stays out of the bag keeps that colour whatever has been taken off. For the others
 * only the exact amount counts: 3 of 5 is still ON_SHELF, 5 of 5 is DONE. The comparison is
 * strict, so a number never equals a string of the same digits.
 */
const stateOf = ({ torbayaGirmeyecek, raftanIndirilenMiktar, miktar }: BulkDeliveryLine) => {
  if (torbayaGirmeyecek) return NOT_IN_BAG;
  return raftanIndirilenMiktar === miktar ? DONE : ON_SHELF;
};

interface StockLineListProps {
  /**
   * Handed over apart from lines because the screen draws this list only once rows are there,
   * which spares a check for undefined here.
   */
  rows: readonly BulkDeliveryLine[];
  lines: StockLines;
  onPrepared: () => void;
}

/** The shelf list of the chosen groups: found by place, and taken off the shelves one by one. */
export function StockLineList({ rows, lines, onPrepared }: StockLineListProps) {
  const { text, sort, marked } = lines;
  // An empty result of a search must keep the search field on view, or the text that found nothing
  // could no longer be changed. Only without a text is there nothing to show.
  if (rows.length === 0 && !text) return null;
  return (
    <>
      <View style={styles.sort}>
        <Sort sorts={sorts} proposal={marked ?? sorts[0]} appliedSortItem={sort} onSort={lines.sortBy} />
      </View>
      <TextField
        placeholder="Yer Raf Sıra No ile Ara"
        value={text}
        onChangeText={lines.type}
        takesKeysUnderCover
        codesFollow
        rightIcon={Icons.Barcode}
        righIconPress={() =>
          navigate('BarcodeScanner', {
            // A scanned code is searched for at once through show, whereas typed text goes through
            // lines.type.
            onBarcodeRead: (code: string) => void lines.show({ search: code }),
          })
        }
      />
      <Button type="primary" text="Eczacı Hazırladı Yap" onPress={onPrepared} style={styles.prepared} />
      <View style={styles.legend}>
        {[ON_SHELF, DONE, NOT_IN_BAG].map((state) => (
          <LegendRow key={state.label} {...state} />
        ))}
      </View>
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          const line = rows[index] as BulkDeliveryLine;
          return <StockLine key={line.id} line={line} lines={lines} />;
        }}
      />
    </>
  );
}

function StockLine({ line, lines }: { line: BulkDeliveryLine; lines: StockLines }) {
  // The default covers a missing name only; a null would pass through. An amount of 0 is treated
  // below like none at all, so the row for the amount taken off appears from the first piece on.
  const { stokAdi = '', depoRaf, raftanIndirilenMiktar: off } = line;
  const { color, label } = stateOf(line);
  return (
    <View style={styles.line}>
      <TickCard
        name={stokAdi}
        ground={color}
        meaning={label}
        foot={
          <View style={styles.row}>
            <Button
              type="secondary"
              text="Raftan İndir +"
              textType="normalMedium"
              style={styles.button}
              onPress={() => lines.raftanIndir(line)}
            />
            <Button
              type="secondary"
              text="Rafa Kaldır -"
              textType="normalMedium"
              style={styles.button}
              onPress={() => lines.rafaKaldir(line)}
            />
          </View>
        }
      >
        <Fact label="Stok Adı: " value={stokAdi} />
        <Fact label="Yer Raf Sıra: " value={line.depoYerRafSira} />
        <Fact label="Barkod No: " value={line.barkodNo} />
        {depoRaf ? <Fact label="Raf No: " value={depoRaf} /> : null}
        <Fact label="Birim Adı: " value={line.birimAdi} />
        <Fact label="Miktar: " value={line.miktar} />
        {off ? <Fact label="Raftan İndirilen Miktar: " value={off} /> : null}
      </TickCard>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  /** The button keeps room for a filter beside it. */
  sort: { flexDirection: 'row', marginRight: -12 },
  prepared: { marginTop: 12 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4, marginVertical: 12 },
  line: { marginBottom: 10 },
  button: { flex: 1, minHeight: 44 },
});
