/*
 * Keeps the number of the active tab and shows that tab's pane below a bar that scrolls sideways.
 * A press in the bar changes the number, which makes `TabsView` build the pane if needed and makes
 * `TabBar` scroll to the title. Panes left behind stay mounted but hidden, so their state survives
 * a change of tabs.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';

const { colors } = defaultTheme;

export interface TabRoute {
  key: string;
  title?: string;
}

interface TabsViewProps {
  /** Read once, when the view is first drawn; so is `tabIndex`. */
  tabRoutes: readonly TabRoute[];
  /**
   * Called on every render for each pane built so far, hidden ones included.
   */
  renderScene: (scene: { route: TabRoute }) => ReactNode;
  tabIndex?: number;
  /**
   * Not called for the first tab shown, nor for a press on the tab that is already active.
   */
  onChangeTab?: (index: number) => void;
  headerTextStyle?: StyleProp<TextStyle>;
}

/**
 * Panes under a bar of titles. A pane is built when its tab is first chosen, and stays. The view fills its parent;
 * inside a scroll view it is as high as the active pane.
 */
export function TabsView({
  tabRoutes,
  renderScene,
  tabIndex = 0,
  onChangeTab,
  headerTextStyle,
}: TabsViewProps) {
  const [routes] = useState(tabRoutes);
  const [active, setActive] = useState(tabIndex);
  // `add` returns the set itself, so the active pane counts as built in this very render. Starting
  // at 0 and choosing 2 gives {0, 2}; pane 1 isn't built.
  const built = useRef(new Set<number>()).current.add(active);

  return (
    <View style={styles.fill}>
      <TabBar
        routes={routes}
        active={active}
        textStyle={headerTextStyle}
        onPress={(index) => {
          if (index === active) return;
          setActive(index);
          onChangeTab?.(index);
        }}
      />
      {routes.map(
        (route, index) =>
          built.has(index) && (
            <View key={route.key} style={index === active ? styles.fill : styles.hidden}>
              {renderScene({ route })}
            </View>
          ),
      )}
    </View>
  );
}

interface TabBarProps {
  routes: readonly TabRoute[];
  active: number;
  textStyle?: StyleProp<TextStyle>;
  onPress: (index: number) => void;
}

function TabBar({ routes, active, textStyle, onPress }: TabBarProps) {
  const bar = useRef<ScrollView>(null);
  // Left edge of each title, filled in by layout and kept in a ref because a measurement needs no
  // new render.
  const starts = useRef<number[]>([]);
  // Stops 48 short so that part of the previous title stays in sight: a start of 200 scrolls to
  // 152, and one of 30 to 0.
  const showActive = () => bar.current?.scrollTo({ x: Math.max(0, (starts.current[active] ?? 0) - 48) });
  useEffect(showActive, [active]);

  return (
    <ScrollView ref={bar} horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
      <View style={styles.tabs} accessibilityRole="tablist">
        {routes.map((route, index) => {
          const selected = index === active;
          return (
            <Pressable
              key={route.key}
              onPress={() => onPress(index)}
              onLayout={({ nativeEvent }) => {
                starts.current[index] = nativeEvent.layout.x;
                // The effect can run before this title has been measured and would then scroll to
                // 0, so the scroll is repeated once its place is known.
                if (selected) showActive();
              }}
              accessibilityRole="tab"
              aria-selected={selected}
              style={[styles.tab, { opacity: selected ? 1 : 0.5 }]}
            >
              <Label
                text={route.title}
                type="mediumBold"
                numberOfLines={1}
                style={[styles.title, textStyle]}
              />
              <View style={[styles.line, selected && styles.activeLine]} />
            </Pressable>
          );
        })}
      </View>
    </ScrollView>
  );
}

/**
 * The line's `right` of 14 matches the title's right padding, so the mark is as wide as the words.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  hidden: { display: 'none' },
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { flexDirection: 'row' },
  tab: { minWidth: 44, minHeight: 44, justifyContent: 'center' },
  title: { paddingRight: 14 },
  line: { position: 'absolute', left: 0, right: 14, bottom: 2, height: 3, borderRadius: 2 },
  activeLine: { backgroundColor: colors.NeonBlue },
});
