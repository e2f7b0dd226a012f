/*
 * Draws one examination as a card to tick, with its main facts in view and the others handed over
 * as more. Ticking and opening belong to the parent, whose props go straight on to TickCard. An
 * examination without an order still gets a card, with both marks off.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { StateDot } from '@/components/widgets/basics/StateDot';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { orderFacts, type RadiologyOrderInfo } from './orders';

interface OrderCardProps extends Pick<TickCardProps, 'ticked' | 'onTick' | 'opening'> {
  info: RadiologyOrderInfo;
}

/** Two short numbers share a line. */
const HALVES = ['Order Sıra No:', 'Hizmet Sıra No:'];

const Mark = ({ caption, on }: { caption: string; on: boolean }) => (
  <View style={styles.mark}>
    <Label text={caption} type="small" />
    <StateDot on={on} meaning={['Evet', 'Hayır']} />
  </View>
);

export function OrderCard({ info, ...ticking }: OrderCardProps) {
  const { hastaHizmet, order } = info;
  const service = hastaHizmet?.makro?.koduAdi;
  const { always, known } = orderFacts(info);
  // Both knees are often asked for together.
  const side = always['Sağ-Sol:'];
  // The facts of always stand even when empty, those of known only with a value.
  const facts = [...Object.entries(always), ...Object.entries(known).filter(([, value]) => value)];
  // A service Diz MR with the side Sağ is named "Diz MR, Sağ"; with neither, the name is just
  // "İşlem". Captions in HALVES take half the width, so two in a row fit on one line.
  return (
    <TickCard
      name={[service ?? 'İşlem', side].filter(Boolean).join(', ')}
      {...ticking}
      more={
        <View style={styles.facts}>
          <Mark caption="Öncelikli:" on={order?.oncelikli === 1} />
          {facts.map(([caption, value]) => (
            <View key={caption} style={HALVES.includes(caption) ? styles.half : styles.line}>
              <Fact label={caption} value={value} />
            </View>
          ))}
        </View>
      }
    >
      <Mark caption="Kabul:" on={order?.kabul === 1} />
      <Label text={`İşlem Adı: ${service ?? ''}`} type="smallMedium" numberOfLines={2} />
      {side && <Label text={`Sağ-Sol: ${side}`} type="smallMedium" />}
      {info.istemTarihi && <Label text={`İstem Tarihi: ${info.istemTarihi}`} type="smallMedium" />}
    </TickCard>
  );
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4, paddingBottom: 4 },
  line: { width: '100%' },
  half: { width: '50%' },
});
