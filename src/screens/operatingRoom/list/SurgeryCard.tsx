/*
 * Shows one referral of a surgery as a pressable card. Acceptance is worked out once by isAccepted
 * and drives both the colour and the wording, so the two can't disagree; the remaining values
 * become labelled facts, drawn in the order in which they are written down.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/Fact';
import { Label } from '@/components/Label';
import { TickCard } from '@/components/TickCard';
import { t } from '@/core/texts';
import { isAccepted } from '../surgery';
import type { SurgeryRow } from './surgeries';

/** One referral; its edge tells whether the operating room has accepted the surgery. */
export function SurgeryCard({ row, onPress }: { row: SurgeryRow; onPress: () => void }) {
  const { hastaGelis, ameliyat, birim, guvenliCerrahiKontrol } = row;
  const person = hastaGelis?.hasta?.kimlik;
  const name = person?.adiSoyadi ?? '';
  const accepted = isAccepted(ameliyat);
  // The labels double as React keys below, so no two of them may be equal; an equal label would
  // also overwrite the earlier fact in this object.
  const facts = {
    [`${t('ProcessNo')}:`]: hastaGelis?.kodu,
    'TCKN:': person?.tcKimlikNo,
    'Sevk Tarihi:': ameliyat?.tarih,
    'Ameliyathane:': birim?.adi,
    'İsteyen Birim:': ameliyat?.istek?.isteyenBirimSevk?.birim?.adi,
    'Güvenli Cerrahi Kontrol Listesi:': guvenliCerrahiKontrol ? 'Evet' : 'Hayır',
  };
  return (
    <TickCard name={name} color={accepted ? '#7fd53e' : '#e22122'} onPress={onPress}>
      <Label text={name} type="normalBold" />
      <Label text={accepted ? 'Kabul edildi' : 'Kabul edilmedi'} type="small" />
      <View style={styles.facts}>
        {Object.entries(facts).map(([label, value]) => (
          <Fact key={label} label={label} value={value} />
        ))}
      </View>
    </TickCard>
  );
}

const styles = StyleSheet.create({ facts: { gap: 4, marginTop: 8 } });
