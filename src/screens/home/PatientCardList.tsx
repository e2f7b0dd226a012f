/*
 * Draws three cards side by side from a fixed table of looks, each with a title, a count and an
 * icon. A press hands the card's key to the caller, which decides what follows. With `pressable`
 * the cards act as a choice: the current one stays clear, the others fade. The component holds no
 * state, so the choice and the counts come in as props.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { staysChosen } from '@/components/widgets/basics/staysChosen';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { Counts } from './counts';
import type { ListMode } from './patientList';

const { colors } = defaultTheme;

/**
 * The order is part of the contract: a card reads its count from `valueArray` by its own index, so
 * in-patients, own patients and empty beds must stand in the same order in both. Moving a card
 * here alone would show it with another one's number.
 */
const cards = [
  {
    key: 'Inpatient',
    title: 'Inpatient',
    Icon: Icons.Inpatient,
    border: colors.CornflowerBlue,
    faded: colors.CornflowerBlue50,
    ground: colors.VeryPaleBlue,
    count: colors.NeonBlue,
  },
  {
    key: 'MyPatients',
    title: 'MyInpatients',
    Icon: Icons.WaitingPatient,
    border: colors.Caramel,
    faded: colors.Caramel50,
    ground: colors.OldLace,
    count: colors.NeonBlue,
  },
  {
    key: 'EmptyBeds',
    title: 'EmptyBed',
    Icon: Icons.EmptyBed,
    border: colors.Atlantis,
    faded: colors.Atlantis50,
    ground: colors.Honeydew,
    count: colors.GreenLeaf,
  },
] as const satisfies { key: ListMode; [look: string]: unknown }[];

interface PatientCardListProps {
  valueArray: Counts;
  onPress?: (key: ListMode) => void;
  /** The cards are a choice, of which `selectedIndex` is the current one. */
  pressable?: boolean;
  /**
   * Left out while `pressable` is set, it matches no key and all three cards fade.
   */
  selectedIndex?: ListMode;
}

/** The three counts of the day; each leads to its patients or beds. */
export function PatientCardList({
  valueArray,
  onPress,
  pressable = false,
  selectedIndex,
}: PatientCardListProps) {
  // Only a missing count shows as '-'; a zero is kept as '0', because `??` lets it pass. The
  // spoken label uses the same rule.
  return (
    <View style={styles.row}>
      {cards.map(({ key, title, Icon, border, faded, ground, count }, index) => (
        <Pressable
          key={key}
          style={[
            styles.card,
            { borderColor: pressable ? border : faded, backgroundColor: ground },
            pressable && key !== selectedIndex && styles.other,
          ]}
          onPress={() => onPress?.(key)}
          accessibilityRole="button"
          {...(pressable && staysChosen(key === selectedIndex))}
          accessibilityLabel={`${t(title)} ${valueArray[index] ?? '-'}`}
        >
          <Label text={t(title)} type="LabelLabel2" numberOfLines={1} />
          <View style={styles.foot}>
            <Label text={String(valueArray[index] ?? '-')} type="smallHeader" style={{ color: count }} />
            <Icon width={20} height={20} fill={count} />
          </View>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginVertical: 8 },
  card: {
    flex: 1,
    minHeight: 92,
    justifyContent: 'space-between',
    padding: 10,
    borderWidth: 1,
    borderRadius: 14,
  },
  other: { opacity: 0.4 },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
