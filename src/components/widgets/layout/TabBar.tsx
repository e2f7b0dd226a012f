/*
 * Draws a row of titles that scrolls sideways and keeps the active one in sight. Which tab is
 * active is the parent's to decide: a press only reports its index. Each tab notes where it starts
 * once it is laid out, and the bar scrolls there when `active` changes or when the active tab is
 * measured.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from '../basics/Label';
import { keepsDrag } from './useSwipe';

export interface TabRoute {
  key: string;
  title?: string;
}

interface TabBarProps {
  routes: readonly TabRoute[];
  active: number;
  onPress: (index: number) => void;
  /** Of the titles' row: a bar as wide as the screen begins where the screen's content does. */
  style?: StyleProp<ViewStyle>;
}

/** Titles above the parts of a screen. */
export function TabBar({ routes, active, onPress, style }: TabBarProps) {
  const bar = useRef<ScrollView>(null);
  const starts = useRef<number[]>([]);
  // Leaves up to 48 of what stands before the tab visible: a start of 200 scrolls to 152, one of
  // 30 to 0. A tab that is not measured yet is passed over, and its `onLayout` makes up for it.
  const showActive = () => {
    const start = starts.current[active];
    if (start !== undefined) bar.current?.scrollTo({ x: Math.max(0, start - 48) });
  };
  useEffect(showActive, [active]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={style}
    >
      <View style={styles.tabs} accessibilityRole="tablist" {...keepsDrag}>
        {routes.map(({ key, title }, index) => {
          const selected = index === active;
          return (
            <Pressable
              key={key}
              onPress={() => onPress(index)}
              onLayout={({ nativeEvent }) => {
                starts.current[index] = nativeEvent.layout.x;
                // Needed for the first drawing, when the effect may run before any start is known.
                if (selected) showActive();
              }}
              accessibilityRole="tab"
              aria-selected={selected}
              style={[styles.tab, { opacity: selected ? 1 : 0.5 }]}
            >
              <Label text={title} type="mediumBold" numberOfLines={1} style={styles.title} />
              <View style={[styles.line, selected && styles.activeLine]} />
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
}

/**
 * The title's right padding of 14 equals the line's `right`, so the line ends where the text's
 * room does.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { flexDirection: 'row' },
  tab: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  title: { paddingRight: 14 },
  line: { position: 'absolute', left: 0, right: 14, bottom: 2, height: 3, borderRadius: 2 },
  activeLine: { backgroundColor: defaultTheme.colors.NeonBlue },
});
