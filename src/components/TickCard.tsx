/*
 * Draws a card with two separate press areas: the box reports a tick to the caller, who holds that
 * state, while the rest unfolds further content and keeps that state here. They are siblings, not
 * nested, so that a press on one doesn't set off the other. Without `more` the contents aren't
 * pressable at all.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Tick } from './Tick';

const { colors } = defaultTheme;

interface TickCardProps {
  /** Names the box for those who can't see what it stands beside. */
  name: string;
  ticked: boolean;
  /**
   * Gets no argument: the caller works out the new state from its own `ticked`.
   */
  onTick: () => void;
  children: ReactNode;
  /** Shows below the rest once the card is pressed. */
  more?: ReactNode;
}

/** A record on a card, with a box to tick. */
export function TickCard({ name, ticked, onTick, children, more }: TickCardProps) {
  // Starts closed and is independent of `ticked`, so ticking neither opens nor closes the card.
  const [open, setOpen] = useState(false);
  const Arrow = open ? Icons.IndicatorDown : Icons.IndicatorUp;
  return (
    <View style={[styles.card, ticked && styles.ticked]}>
      <View style={styles.head}>
        <Pressable
          style={styles.tick}
          onPress={onTick}
          accessibilityRole="checkbox"
          accessibilityLabel={name}
          accessibilityState={{ checked: ticked }}
        >
          <Tick checked={ticked} size={24} />
        </Pressable>
        {more ? (
          <Pressable
            style={[styles.fill, styles.head]}
            onPress={() => setOpen(!open)}
            accessibilityRole="button"
            accessibilityState={{ expanded: open }}
          >
            <View style={styles.fill}>{children}</View>
            <Arrow width={22} height={22} fill={colors.NeonBlue} />
          </Pressable>
        ) : (
          <View style={styles.fill}>{children}</View>
        )}
      </View>
      {open && <View style={styles.more}>{more}</View>}
    </View>
  );
}

/**
 * `more` is indented by 48, the width of the tick area, so that it lines up with the contents
 * above it.
 */
const styles = StyleSheet.create({
  card: {
    paddingVertical: 8,
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
    backgroundColor: colors.White,
  },
  ticked: { borderColor: colors.NeonBlue, backgroundColor: colors.AliceBlue },
  head: { flexDirection: 'row', alignItems: 'center' },
  tick: { width: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  more: { paddingLeft: 48, paddingTop: 4 },
});
