/*
 * Shows the stock lines of the chosen order groups on the ward, under one button that receives
 * them together and a legend of the three card colours. A line's kind is worked out from its two
 * flags on each render, and that one kind gives both the card's ground and its meaning, so cards
 * and legend stay in step. No state is kept here: the parent hands in the lines, says when the
 * button is spent and reacts to the press.
 */
import { StyleSheet, View } from 'react-native';
import { LegendRow } from '@/components/clinical/treatment/DoseLegend';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import type { BulkDeliveryLine } from './orderGroups';
import { NOT_IN_BAG } from './StockLineList';

const COLD = { color: '#90C2E0', label: 'Soğuk zincir' };
const IN_BAG = { color: '#434CE7', label: 'Torbada' };

/**
 * The bag flag is tested before the cold chain, so a line with both flags set shows as NOT_IN_BAG
 * and its cold chain isn't visible in the colour.
 */
const kindOf = ({ torbayaGirmeyecek, sogukZincir }: BulkDeliveryLine) => {
  if (torbayaGirmeyecek) return NOT_IN_BAG;
  return sogukZincir ? COLD : IN_BAG;
};

interface BulkLineListProps {
  lines: readonly BulkDeliveryLine[];
  /** All groups have been received from here already. */
  received: boolean;
  onReceive: () => void;
}

/** What has come to the ward, item by item, to be received in one go. */
export function BulkLineList({ lines, received, onReceive }: BulkLineListProps) {
  // With no lines the button goes as well, so an empty list can't be received from here.
  if (lines.length === 0) return null;
  return (
    <>
      <Button type="primary" text="Toplu Klinik Teslim al" disabled={received} onPress={onReceive} />
      <View style={styles.legend}>
        {[IN_BAG, COLD, NOT_IN_BAG].map((kind) => (
          <LegendRow key={kind.label} {...kind} />
        ))}
      </View>
      <VisibleRows
        count={lines.length}
        renderRow={(index) => {
          const line = lines[index] as BulkDeliveryLine;
          const { color, label } = kindOf(line);
          return (
            <View key={line.id} style={styles.line}>
              <TickCard name={line.stokAdi ?? ''} ground={color} meaning={label}>
                <Fact label="Stok Adı:" value={line.stokAdi} />
                <Fact label="Stok Kodu:" value={line.stokKodu} />
                <Fact label="Barkod No:" value={line.barkodNo} />
                {line.depoRaf ? <Fact label="Raf No:" value={line.depoRaf} /> : null}
                <Fact label="Miktar:" value={line.miktar} />
                <Fact label="Birim Adı:" value={line.birimAdi} />
              </TickCard>
            </View>
          );
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4, marginVertical: 12 },
  line: { marginBottom: 10 },
});
