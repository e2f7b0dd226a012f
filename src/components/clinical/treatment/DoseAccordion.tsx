import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colored, type ColorMeaning } from '@/components/widgets/basics/Colored';
import { Label } from '@/components/widgets/basics/Label';
import { TickBox } from '@/components/widgets/basics/Tick';
import { useShowPart } from '@/components/widgets/layout/KeyboardScrollArea';
import { useOneOpen } from '@/components/widgets/lists/useOneOpen';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

type Value = string | number | null | undefined;

/** One dose as the list shows it. */
export interface DoseSection {
  id: number;
  title: Value;
  /** The ground of the header tells how far the dose is; white stands for nothing done yet. */
  ground: ColorMeaning;
  /** Black frame and texts, whatever the ground: nobody has verified it. */
  plain?: boolean;
  /** Stand below the title. */
  facts: readonly (readonly [caption: string, value: Value])[];
  /** Stand in the opened section, beside the dot. */
  rows: readonly (readonly [caption: string, value: Value])[];
  dot: ColorMeaning;
  button?: ReactNode;
  /** Nothing can be done with it. */
  fixed?: boolean;
}

interface DoseAccordionProps {
  sections: readonly DoseSection[];
  /** The dose, or the doses, that the buttons around the list are for. */
  ticked: number | undefined | readonly number[];
  onTick: (id: number) => void;
  /** The dose that has just been dealt with elsewhere on the screen: the page moves to it. */
  newest?: { id: number };
}

/** Doses one below the other, of which one can be open. */
export function DoseAccordion({ sections, ticked, onTick, newest }: DoseAccordionProps) {
  const { opening, close } = useOneOpen();
  const [latest, setLatest] = useState(newest);
  // Beside the drug in the hand there must be no button that gives another one.
  if (latest !== newest) {
    setLatest(newest);
    if (newest && !opening(newest.id).open) close();
  }
  const views = useRef(new Map<number, View>());
  const show = useShowPart();
  useEffect(() => {
    const view = newest && views.current.get(newest.id);
    if (view) show(view);
  }, [newest, show]);
  return sections.map(({ id, title, ground, plain, facts, rows, dot, button, fixed }) => {
    const { open: isOpen, toggle } = opening(id);
    const checked = [ticked].flat().includes(id);
    const isPlain = plain || ground.color === colors.White;
    const color = isPlain ? colors.Jaguar : colors.White;
    const Arrow = isOpen ? Icons.IndicatorUp : Icons.IndicatorDown;
    return (
      <View
        key={id}
        ref={(view) => {
          if (view) views.current.set(id, view);
          else views.current.delete(id);
        }}
        style={[styles.section, { borderColor: isPlain ? colors.Jaguar : ground.color }]}
      >
        <View style={styles.header}>
          <Colored {...ground} style={StyleSheet.absoluteFill} />
          {fixed ? (
            <View style={styles.fixed} />
          ) : (
            <TickBox
              style={styles.tick}
              onPress={() => onTick(id)}
              label={`${title || '-'}, seç`}
              checked={checked}
              color={colors.Black}
            />
          )}
          <Pressable style={styles.face} onPress={toggle} accessibilityRole="button" aria-expanded={isOpen}>
            <View style={styles.texts}>
              <Label text={title} emptyTextPlaceholder="-" type="mediumExtraBold" style={styles.title} />
              <View style={[styles.facts, { borderColor: color }]}>
                {facts.map(([caption, value]) => (
                  <Label
                    key={caption}
                    text={`${caption} ${value ?? ''}`}
                    type="smallMedium"
                    style={{ color }}
                    containerStyle={styles.fact}
                  />
                ))}
              </View>
            </View>
            <Arrow width={14} height={14} fill={color} />
          </Pressable>
        </View>
        {isOpen && (
          <View style={styles.content}>
            <Colored {...dot} style={styles.dot} />
            <View style={styles.texts}>
              {rows.map(([caption, value]) => (
                <View key={caption} style={styles.row}>
                  <Label text={caption} type="small" style={styles.caption} />
                  <Label
                    text={value}
                    emptyTextPlaceholder="-"
                    type="smallMedium"
                    containerStyle={styles.value}
                  />
                </View>
              ))}
              {button}
            </View>
          </View>
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  section: { marginTop: 10, borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center' },
  tick: { width: 48, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  fixed: { width: 16 },
  face: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingRight: 14,
  },
  title: { color: colors.Black },
  texts: { flex: 1, gap: 6 },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    rowGap: 2,
    paddingTop: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  fact: { minWidth: '45%' },
  content: { flexDirection: 'row', gap: 12, padding: 14, backgroundColor: colors.White },
  dot: { width: 30, height: 30, borderRadius: 15, borderWidth: 1, borderColor: colors.Jaguar },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  caption: { color: colors.DimGray },
  value: { flexShrink: 1 },
});
