import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { Tick } from '@/components/widgets/basics/Tick';
import { typeStyle, withFace } from '@/components/widgets/basics/typography';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

type Value = string | number | null | undefined;

/** A caption and its value. A line whose value is `undefined` or null is left out; an empty text stays. */
export type Line = readonly [caption: string, value: Value];

interface OrderCardProps {
  /** What is ordered, under the caption that its list uses. */
  title: readonly [caption: string, name: string];
  lines: readonly Line[];
  checked: boolean;
  onCheck: () => void;
  /** What a press on the card opens and closes; a card without details takes a press anywhere as its tick. */
  details?: { lines: readonly Line[]; open: boolean; onToggle: () => void };
  /** Stands under the lines: what can be done with this one entry. */
  children?: ReactNode;
}

const shown = (lines: readonly Line[]) => lines.filter(([, value]) => value !== undefined && value !== null);

/** One order, or one thing that can be ordered: a tick, what it is, and its details. */
export function OrderCard({ title, lines, checked, onCheck, details, children }: OrderCardProps) {
  const [, name] = title;
  const tick = { accessibilityRole: 'checkbox', accessibilityLabel: name, 'aria-checked': checked } as const;
  const head = (
    <View style={styles.texts}>
      <CaptionedText line={title} strong />
      <View style={styles.lines}>
        {shown(lines).map((line) => (
          <CaptionedText key={line[0]} line={line} />
        ))}
      </View>
    </View>
  );
  return (
    <View style={[styles.card, checked && styles.checked]}>
      {details ? (
        <View style={styles.head}>
          <Pressable {...tick} onPress={onCheck} style={styles.tick}>
            <Tick checked={checked} size={24} />
          </Pressable>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`${name}, ayrıntılar`}
            aria-expanded={details.open}
            onPress={details.onToggle}
            style={styles.opener}
          >
            {head}
            {details.open ? (
              <Icons.IndicatorDown width={20} height={20} fill={colors.NeonBlue} />
            ) : (
              <Icons.IndicatorUp width={20} height={20} fill={colors.NeonBlue} />
            )}
          </Pressable>
        </View>
      ) : (
        <Pressable
          {...tick}
          onPress={onCheck}
          style={({ pressed }) => [styles.head, pressed && styles.pressed]}
        >
          <View style={styles.tick}>
            <Tick checked={checked} size={24} />
          </View>
          {head}
        </Pressable>
      )}
      {children}
      {details?.open && (
        <View style={styles.details}>
          {shown(details.lines).map(([caption, value]) => (
            <View key={caption} style={styles.detail}>
              <Label text={caption} type="small" style={styles.caption} containerStyle={styles.half} />
              <Label text={String(value)} type="smallMedium" containerStyle={styles.half} />
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** One running text, so that a long name goes on under its caption. */
const CaptionedText = ({ line: [caption, value], strong = false }: { line: Line; strong?: boolean }) => (
  <Label text={caption} type="small" style={styles.caption} containerStyle={styles.line}>
    <Text style={withFace(typeStyle(strong ? 'mediumExtraBold' : 'smallMedium'), styles.value)}>{value}</Text>
  </Label>
);

const styles = StyleSheet.create({
  card: {
    marginBottom: 10,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.Solitude30,
    backgroundColor: colors.White,
    overflow: 'hidden',
  },
  checked: { borderColor: colors.NeonBlue, backgroundColor: colors.AliceBlue },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  pressed: { opacity: 0.7 },
  tick: { width: 48, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  opener: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 12, gap: 8 },
  texts: { flex: 1, gap: 2, paddingVertical: 10, paddingRight: 8 },
  /** Short lines stand side by side. */
  lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 2 },
  line: { maxWidth: '100%' },
  caption: { color: colors.DimGray },
  value: { color: colors.Jaguar },
  details: {
    marginHorizontal: 12,
    paddingBottom: 6,
    borderTopWidth: 1,
    borderTopColor: colors.Solitude30,
  },
  detail: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.LightGray,
  },
  half: { flex: 1 },
});
