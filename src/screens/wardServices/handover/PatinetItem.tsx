/*
 * Draws one patient as a card with a tick box, a head that says who and where, and a panel that
 * unfolds below it. The card has no state of its own: whether it is ticked or open comes in
 * through the props, and taps go back out through callbacks. Values reach the screen through
 * `orDash`, so a gap in the record shows as a dash and not as a blank.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { sexOf } from '@/components/patient/patientSummary';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickBox } from '@/components/widgets/basics/Tick';
import { datePart } from '@/core/records/dates';
import { codeName, staffName } from '@/core/records/person';
import { useAppSelector } from '@/core/state/store';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { NurseWatchHandover } from './handover';

const { colors } = defaultTheme;

interface PatinetItemProps {
  item: NurseWatchHandover;
  checked: boolean;
  onCheckPress: () => void;
  /**
   * Kept by the list under the patient's id, since the card itself remembers nothing.
   */
  opening: { open: boolean; toggle: () => void };
}

type Value = string | number | null | undefined;

/**
 * `??` replaces only null and undefined, and `||` then tests the string. So 0 becomes '0' and
 * stays, while '' becomes '-'; a plain `value || '-'` would lose the 0.
 */
const orDash = (value: Value) => String(value ?? '') || '-';
/**
 * Each gap keeps its place, so the parts still match the label: 34, undefined and 'A' give
 * '34/-/A'.
 */
const joined = (...values: Value[]) => values.map(orDash).join('/');

/** A patient in the handover: who it is and, opened, what the next nurse must know. */
export function PatinetItem({ item, checked, onCheckPress, opening: { open, toggle } }: PatinetItemProps) {
  // The row holds only a code for the blood group. Its name comes from the store, so the card is
  // drawn again when that list changes.
  const bloodGroups = useAppSelector((state) => state.enumState.kanGrubu);
  const { hastaGelis, klinik } = item;
  // Each link on the way to the person may be missing; the card is then drawn with dashes and
  // doesn't fail.
  const person = hastaGelis?.hasta?.kimlik;
  const Arrow = open ? Icons.IndicatorUp : Icons.IndicatorDown;

  // The tick box lies beside the Pressable in the tree, not inside it, so ticking a patient
  // doesn't also unfold the card. In the panel, 3 days since surgery show as '3.Gün', while 0 or
  // no number shows a dash.
  return (
    <View style={[styles.card, open && styles.open]}>
      <TickBox
        style={styles.tick}
        onPress={onCheckPress}
        label={`${person?.adiSoyadi ?? ''}, seç`}
        checked={checked}
      />
      <Pressable style={styles.head} onPress={toggle} accessibilityRole="button" aria-expanded={open}>
        <View style={styles.arrow}>
          <Arrow width={22} height={22} fill={colors.NeonBlue} />
        </View>
        <Line label="Ad Soyad" value={person?.adiSoyadi} />
        <Line label="TCKN" value={person?.tcKimlikNo} />
        <Line label="İşlem No" value={hastaGelis?.kodu} />
        <Line
          label="Yaş/Cins/Kan Grubu"
          value={joined(hastaGelis?.yas, sexOf(person?.cinsiyet), codeName(bloodGroups, person?.kanGrubu))}
        />
        <Line
          label="Yatış Tarihi/Oda/Yatak"
          value={joined(datePart(klinik?.yatisTarihi), klinik?.yatak?.oda?.odaNo, klinik?.yatak?.yatakNo)}
        />
      </Pressable>
      {open && (
        <View style={styles.panel}>
          <Line label="Birim:" value={item.birim?.adi} />
          <Line label="Doktor Adı:" value={staffName(item.personel)} />
          <Line label="Defekasyon / Açıklama:" value={item.defekasyonAciklama} />
          <Line label="Kronik Hastalık / Açıklama:" value={item.kronikHastalikAciklama} />
          <Line
            label="Ameliyat / Post - OP Gün Sayısı:"
            value={item.ameliyatGunSayisi ? `${item.ameliyatGunSayisi}.Gün` : undefined}
          />
          <Line label="Tanı:" value={item.taniKoduList} />
          <Line label="Teslim Alan Pers:" value={item.teslimAlanPersonel} />
          <Line label="Teslim Alan Pers. Not:" value={item.teslimAlanPersonelNot} />
          <Line label="Teslim Eden Pers:" value={item.teslimEdenPersonel} />
          <Line label="Teslim Eden Pers. Not:" value={item.teslimEdenPersonelNot} />
        </View>
      )}
    </View>
  );
}

/**
 * Stands below its use, which works because PatinetItem reads it only when rendering, after the
 * module has run.
 */
const Line = ({ label, value }: { label: string; value?: Value }) => (
  <Fact label={label} value={orDash(value)} inColumns />
);

/**
 * The tick box floats in the corner from 2 to 46. The head's padding of 12, the arrow's 28 and the
 * gap of 4 put the first line of text at 44, so a smaller arrow or padding would slide text under
 * the box.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: 14, borderColor: colors.Silver, backgroundColor: colors.White },
  open: { borderColor: colors.NeonBlue, backgroundColor: colors.LightBlue },
  tick: {
    position: 'absolute',
    zIndex: 1,
    top: 2,
    left: 2,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  head: { gap: 4, padding: 12 },
  arrow: { height: 28, alignItems: 'flex-end' },
  panel: { gap: 4, padding: 12, borderTopWidth: 1, borderColor: colors.NeonBlue50 },
});
