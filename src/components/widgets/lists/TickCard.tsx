import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Colored } from '../basics/Colored';
import { FactInk } from '../basics/Fact';
import { TickBox } from '../basics/Tick';

const { colors } = defaultTheme;

export interface TickCardProps {
  /** Names the card for those who can't see what stands on it. */
  name: string;
  ticked?: boolean;
  /** Without it the card has no box. */
  onTick?: () => void;
  children: ReactNode;
  /** Shows below the rest once the card is pressed. */
  more?: ReactNode;
  /** For screens that decide themselves which card shows it. */
  opening?: { open: boolean; toggle: () => void };
  /** Where a press leads, on a card that has nothing more to show. */
  onPress?: () => void;
  /** Marks the card's edge: how far the record is, or what to mind about it. */
  color?: string;
  /** Fills the card instead. */
  ground?: string;
  /** What the ground's colour says, for those who can't see it. */
  meaning?: string;
  /** Fields and buttons, out of reach of the press on the card. */
  foot?: ReactNode;
}

/** White or black, whichever can be read on a ground written as "#rrggbb". */
function inkOn(ground: string): string {
  const part = (at: number) => Number.parseInt(ground.slice(at, at + 2), 16);
  return 0.3 * part(1) + 0.59 * part(3) + 0.11 * part(5) < 128 ? colors.White : colors.Black;
}

/** A record on a card, with a box to tick. */
export function TickCard({
  name,
  ticked = false,
  onTick,
  children,
  more,
  opening,
  onPress,
  color,
  ground,
  meaning,
  foot,
}: TickCardProps) {
  const [openHere, setOpenHere] = useState(false);
  const { open, toggle } = opening ?? { open: openHere, toggle: () => setOpenHere(!openHere) };
  const Arrow = onPress ? Icons.IndicatorRight : open ? Icons.IndicatorUp : Icons.IndicatorDown;
  const inset = !onTick && styles.inset;
  const ink = ground === undefined ? undefined : inkOn(ground);
  return (
    <FactInk value={ink}>
      <View
        style={[
          styles.card,
          ticked && styles.ticked,
          color !== undefined && { borderLeftWidth: 8, borderLeftColor: color },
          ground !== undefined && { backgroundColor: ground },
        ]}
      >
        {meaning && <Colored color="transparent" label={meaning} style={StyleSheet.absoluteFill} />}
        <View style={[styles.head, inset]}>
          {onTick && <TickBox style={styles.tick} onPress={onTick} label={name} checked={ticked} />}
          {more || onPress ? (
            <Pressable
              style={[styles.fill, styles.head, styles.opener]}
              onPress={onPress ?? toggle}
              accessibilityRole="button"
              aria-expanded={onPress ? undefined : open}
            >
              <View style={styles.fill}>{children}</View>
              <Arrow width={22} height={22} fill={ink ?? colors.NeonBlue} />
            </Pressable>
          ) : (
            <View style={styles.fill}>{children}</View>
          )}
        </View>
        {foot && <View style={[styles.foot, inset]}>{foot}</View>}
        {open && <View style={[styles.more, inset]}>{more}</View>}
      </View>
    </FactInk>
  );
}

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
  opener: { minHeight: 44 },
  fill: { flex: 1 },
  more: { paddingLeft: 48, paddingTop: 4 },
  foot: { paddingLeft: 48, paddingTop: 8 },
  inset: { paddingLeft: 12 },
});
