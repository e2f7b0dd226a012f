import { Pressable, StyleSheet, View } from 'react-native';
import { Fact } from '@/components/Fact';
import { Tick } from '@/components/Tick';
import { codeName, type EnumItem } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { isRecent, type Visit, visitorName } from './visitors';

const { colors } = defaultTheme;

interface VisitCardProps {
  visit: Visit;
  lists: Record<'DanismaZiyaretciTipi' | 'KlinikTanimlayiciFigur' | 'RefakatYakinlik', readonly EnumItem[]>;
  ticked: boolean;
  onTick: () => void;
  open: boolean;
  onOpen: () => void;
}

/** A visitor and, opened, whom the visit is for. */
export function VisitCard({ visit, lists, ticked, onTick, open, onOpen }: VisitCardProps) {
  const stay = visit.birimSevk?.klinik;
  const { oda, yatakNo } = stay?.yatak ?? {};
  const Arrow = open ? Icons.IndicatorDown : Icons.IndicatorUp;
  return (
    <View style={[styles.card, ticked && styles.ticked]}>
      <View style={styles.head}>
        <Pressable
          style={styles.tick}
          onPress={onTick}
          accessibilityRole="checkbox"
          accessibilityLabel={`${visitorName(visit)}, seç`}
          aria-checked={ticked}
        >
          <Tick checked={ticked} size={24} />
        </Pressable>
        <Pressable style={styles.facts} onPress={onOpen} accessibilityRole="button" aria-expanded={open}>
          <View style={styles.lines}>
            <Fact label="Tipi: " value={codeName(lists.DanismaZiyaretciTipi, visit.ziyaretciTipi)} />
            <Fact label="Adı Soyadı: " value={visitorName(visit)} />
            <Fact label="TC Kimlik No: " value={visit.tcNo} />
            <Fact
              label="Giriş: "
              value={visit.ziyaretTarihi}
              color={isRecent(visit) ? colors.Red : colors.Black}
            />
            <Fact label="Çıkış: " value={visit.cikisTarihi} />
          </View>
          <Arrow width={22} height={22} fill={colors.NeonBlue} />
        </Pressable>
      </View>
      {open && (
        <View style={styles.body}>
          <Fact label="Ziyaretçi Tel No: " value={visit.telNo} />
          {visit.yakinlikDerecesi ? (
            <Fact
              label="Yakınlık Derecesi: "
              value={codeName(lists.RefakatYakinlik, visit.yakinlikDerecesi)}
            />
          ) : null}
          <Fact label="Hasta: " value={visit.hasta?.kimlik?.adiSoyadi} />
          <Fact label="Birim Adı: " value={visit.birimSevk?.birim?.adi} />
          <Fact
            label="İzolasyon Bilgisi: "
            value={codeName(lists.KlinikTanimlayiciFigur, stay?.tanimlayiciFigur)}
          />
          {visit.aciklama ? <Fact label="Açıklama: " value={visit.aciklama} /> : null}
          {oda?.odaNo || yatakNo ? (
            <Fact label="Oda/Yatak: " value={`${oda?.odaNo ?? ''}/${yatakNo ?? ''}`} />
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  ticked: { borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
  head: { flexDirection: 'row' },
  tick: { width: 48, alignItems: 'center', justifyContent: 'center' },
  facts: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingRight: 12 },
  lines: { flex: 1, gap: 4 },
  body: {
    gap: 4,
    marginLeft: 48,
    paddingVertical: 12,
    paddingRight: 12,
    borderTopWidth: 1,
    borderColor: colors.Solitude50,
  },
});
