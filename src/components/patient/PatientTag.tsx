/*
 * Draws a card with the patient's name, photo and main facts, and keeps further facts folded away
 * until it is opened. One `open` flag drives it all: the name, the facts and the bar at the bottom
 * each toggle it, and it decides the arrow, the bar's text and whether `marks` and `more` are
 * mounted.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/** The facts wrap as they do between a phone's widest margins, so that they keep their places from screen to screen. */
const WIDEST_MARGIN = 25;

export interface Fact {
  /**
   * Also the React key, so it must be unique within its list. In `more` it is trimmed for display
   * only; the key keeps the spaces.
   */
  caption: string;
  /**
   * A missing value doesn't hide the fact: the caption stays and "-" is passed as the text for an
   * empty one.
   */
  value?: string | number | null;
  /** A line parts it from the facts above. */
  apart?: boolean;
}

interface PatientTagProps {
  name?: string;
  /** Always there, below the name. */
  facts: readonly Fact[];
  /** Only in the opened card. */
  more: readonly Fact[];
  /** Stands above `more`, such as a strip of icons. */
  marks?: ReactNode;
  /**
   * Stands outside the pressable areas, so a press on it doesn't toggle the card.
   */
  photo?: ReactNode;
}

/** The card that says whose screen this is; a press opens it for the rest. */
export function PatientTag({ name, facts, more, marks, photo }: PatientTagProps) {
  // Kept in the card itself: it starts closed, and is closed again whenever the card is mounted
  // anew.
  const [open, setOpen] = useState(false);
  // Follows the window, so the facts wrap anew when the phone is turned. In a window 360 wide they
  // get at most 360 - 2 * 25 = 310, even if the card is wider.
  const { width } = useWindowDimensions();
  // Shared by three pressable areas. The name and the facts are only larger targets for a finger,
  // kept out of the tab order; the bar is the one with a button role and the expanded state, so a
  // keyboard or screen reader meets a single control.
  const toggle = () => setOpen(!open);
  const Arrow = open ? Icons.IndicatorUp : Icons.IndicatorDown;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Pressable onPress={toggle} style={styles.name} accessible={false} tabIndex={-1}>
          <Label text={t('FullName')} type="HeadingHeading5" style={styles.caption} />
          <Label text={name} emptyTextPlaceholder="-" type="descriptionBold" />
        </Pressable>
        {photo}
      </View>
      <Pressable
        onPress={toggle}
        style={[styles.facts, { maxWidth: width - 2 * WIDEST_MARGIN }]}
        accessible={false}
        tabIndex={-1}
      >
        {facts.map(({ caption, value }) => (
          <View key={caption}>
            <Label text={caption} type="HeadingHeading5" style={styles.caption} />
            <Label text={value} emptyTextPlaceholder="-" type="smallMedium" />
          </View>
        ))}
      </Pressable>
      {open && (
        <View style={styles.more}>
          {marks}
          {more.map(({ caption, value, apart }) => (
            <View key={caption} style={[styles.line, apart && styles.apart]}>
              <Label text={caption.trim()} type="small" style={styles.caption} />
              <Label text={value} emptyTextPlaceholder="-" type="smallMedium" containerStyle={styles.value} />
            </View>
          ))}
        </View>
      )}
      <Pressable
        onPress={() => {
          // What stands below the card comes up under the finger.
          if (open) holdSecondPress();
          // `open` is still the state before this press, so the hold above applies to closing
          // alone. Opening moves the content below away from the finger instead.
          toggle();
        }}
        accessibilityRole="button"
        aria-expanded={open}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
      >
        <Label text={t(open ? 'Close' : 'SeeAll')} type="LabelLabel2" style={styles.barText} />
        <Arrow width={10} height={10} fill={colors.NeonBlue} />
      </Pressable>
    </View>
  );
}

/**
 * `overflow: 'hidden'` cuts the bar's background to the card's round corners. In the opened part a
 * line may wrap and its value may shrink, so a long value goes below its caption instead of
 * running out of the card. `minHeight: 44` keeps the bar easy to hit.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: 12,
    borderWidth: 0.5,
    borderColor: colors.NeonBlue50,
    borderRadius: 14,
    backgroundColor: colors.LightBlue,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingTop: 8 },
  name: { flex: 1, justifyContent: 'center' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 10,
    rowGap: 4,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
  caption: { color: colors.SecondaryGray },
  more: {
    gap: 6,
    marginHorizontal: 12,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: colors.HawkesBlue,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  apart: { paddingTop: 6, borderTopWidth: 1, borderColor: colors.HawkesBlue },
  value: { flexShrink: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    backgroundColor: colors.HawkesBlue,
  },
  pressed: { opacity: 0.7 },
  barText: { color: colors.NeonBlue },
});
