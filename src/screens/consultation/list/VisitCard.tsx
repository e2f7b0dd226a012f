import { Pressable, StyleSheet, View } from 'react-native';
import { Fact } from '@/components/Fact';
import { Label } from '@/components/Label';
import { codeName, type EnumItem } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { getColorText, isWarnedCase } from './rowColor';
import type { VisitRow } from './visits';

const { colors } = defaultTheme;

interface VisitCardProps {
  row: VisitRow;
  caseTypes: readonly EnumItem[];
  onPress: () => void;
}

/** One referral; the edge has the colour by which the hospital tells its patients apart. */
export function VisitCard({ row, caseTypes, onPress }: VisitCardProps) {
  const accepted = Number(row.kabul) !== 0 && row.kabul !== undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={row.hastaAdiSoyadi}
      onPress={onPress}
      style={({ pressed }) => [
        styles.card,
        { borderLeftColor: getColorText(row) ?? colors.Silver },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.head}>
        <View
          accessible
          accessibilityRole="image"
          accessibilityLabel={accepted ? 'Kabul edildi' : 'Kabul edilmedi'}
          style={[styles.dot, accepted && styles.accepted]}
        />
        <Label text={row.hastaAdiSoyadi} type="normalBold" containerStyle={styles.name} />
      </View>
      <View style={styles.figures}>
        <Label text={`İşlem No: ${row.hastaGelisKodu ?? ''}`} type="small" />
        <Label text={`Yaşı: ${row.hastaYasi ?? ''}`} type="small" />
        <Label text={`S. No: ${row.siraNo ?? ''}`} type="small" />
      </View>
      <View style={styles.facts}>
        <Fact
          label="Vaka Türü:"
          value={codeName(caseTypes, row.vakaTuru)}
          color={isWarnedCase(row) ? colors.Red : undefined}
        />
        <Fact label="Sevk Tarihi:" value={row.sevkTarihi} />
        <Fact label="Birim:" value={row.birimAdi} />
        {row.personelAdiSoyadi ? <Fact label="Doktor:" value={row.personelAdiSoyadi} /> : null}
        {row.musahadeKalisSuresi ? (
          <Fact label="Müşahede Kalış Süresi:" value={row.musahadeKalisSuresi} />
        ) : null}
        {row.konsultasyonIsteyenBirim ? (
          <Fact label="İsteyen Birim:" value={row.konsultasyonIsteyenBirim} />
        ) : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderLeftWidth: 10,
    borderRadius: 14,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.AliceBlue,
  },
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: {
    width: 18,
    height: 18,
    borderWidth: 2,
    borderRadius: 9,
    borderColor: colors.NeonBlue,
    backgroundColor: '#e22122',
  },
  accepted: { backgroundColor: '#7fd53e' },
  name: { flex: 1 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 16,
    marginTop: 4,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: colors.Solitude50,
  },
  facts: { gap: 4, marginTop: 8 },
});
