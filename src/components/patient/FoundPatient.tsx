/*
 * Draws one patient as a pressable card: a head line with mark, caption, name and arrow, and below
 * it the facts as wrapping pairs of caption and value, followed by the badges. The card keeps no
 * state; what it shows and what a press does come from its props.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/**
 * `facts` are drawn in the object's own order, and each caption serves as the key. A null or
 * undefined value shows as "-", but 0 stays 0. `warning` has to equal a caption exactly to turn
 * that pair red; otherwise nothing is marked.
 */
interface FoundPatientProps {
  /**
   * Also what a screen reader announces for the whole card.
   */
  name?: string;
  /**
   * Stands in small grey type before the name; without it the name follows the mark directly.
   */
  nameCaption?: string;
  /** Caption -> value, one after the other. */
  facts: Readonly<Record<string, string | number | null | undefined>>;
  /** The caption of a fact to mind. */
  warning?: string;
  /** Stands before the name. */
  mark?: ReactNode;
  /** Stands after the facts. */
  badges?: ReactNode;
  /** Colours the card's edge. */
  color?: string;
  onPress: () => void;
}

/** A patient in the list of a unit; a press opens the record. */
export const FoundPatient = ({
  name,
  nameCaption,
  facts,
  warning,
  mark,
  badges,
  color,
  onPress,
}: FoundPatientProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={name}
    onPress={onPress}
    style={({ pressed }) => [
      styles.card,
      color !== undefined && { borderLeftWidth: 8, borderLeftColor: color },
      pressed && styles.pressed,
    ]}
  >
    <View style={styles.head}>
      {mark}
      {nameCaption && <Label text={nameCaption} type="small" style={styles.caption} />}
      <Label text={name} type="normalBold" containerStyle={styles.name} />
      <Icons.IndicatorRight width={20} height={20} fill={colors.NeonBlue} />
    </View>
    <View style={styles.facts}>
      {Object.entries(facts).map(([caption, value]) => (
        <View key={caption} style={styles.fact}>
          <Label
            text={caption}
            type="small"
            style={[styles.caption, caption === warning && styles.warning]}
          />
          <Label
            text={value ?? '-'}
            type="smallMedium"
            style={caption === warning && styles.warning}
            containerStyle={styles.value}
          />
        </View>
      ))}
      {badges}
    </View>
  </Pressable>
);

/**
 * The name takes the free width and so pushes the arrow to the right end. A fact is at most as
 * wide as its row and its value may shrink, so a long value wraps inside the card. The coloured
 * edge and the pressed look come later in the style list and override `card`.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.AliceBlue,
  },
  pressed: { opacity: 0.7 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 4 },
  fact: { flexDirection: 'row', alignItems: 'flex-start', gap: 4, maxWidth: '100%' },
  caption: { color: colors.DimGray },
  value: { flexShrink: 1 },
  warning: { color: colors.Red },
});
