/*
 * Draws one visit as a card that can be ticked and opened. The visitor's kind, name, number and
 * times are always in view; phone, patient, unit and bed go into the part that opens. Coded values
 * are turned into names through the lists passed in. Ticking and opening are both controlled by
 * the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { codeName, type EnumItem } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { isRecent, type Visit, visitorName } from './visitors';

const { colors } = defaultTheme;

interface VisitCardProps {
  visit: Visit;
  /**
   * The choices for each coded field, keyed by list name; all three must be given, even if empty.
   */
  lists: Record<'DanismaZiyaretciTipi' | 'KlinikTanimlayiciFigur' | 'RefakatYakinlik', readonly EnumItem[]>;
  ticked: boolean;
  onTick: () => void;
  open: boolean;
  onOpen: () => void;
}

/** A visitor and, opened, whom the visit is for. */
export function VisitCard({ visit, lists, ticked, onTick, open, onOpen }: VisitCardProps) {
  // Each step to the bed may be missing. The `{}` below lets the destructuring pass without one,
  // since taking fields from undefined would throw. The room line appears if either part is there:
  // room 12 without a bed reads "12/".
  const stay = visit.birimSevk?.klinik;
  const { oda, yatakNo } = stay?.yatak ?? {};
  return (
    <TickCard
      name={`${visitorName(visit)}, seç`}
      ticked={ticked}
      onTick={onTick}
      opening={{ open, toggle: onOpen }}
      more={
        <View style={styles.facts}>
          <Fact label="Ziyaretçi Tel No: " value={visit.telNo} />
          {visit.yakinlikDerecesi !== undefined ? (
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
      }
    >
      <View style={styles.facts}>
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
    </TickCard>
  );
}

const styles = StyleSheet.create({ facts: { gap: 4 } });
