import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TabBar, type TabRoute } from './TabBar';
import { useSwipe } from './useSwipe';

interface TabsViewProps {
  /** Read once, when the view is first drawn. */
  tabRoutes: readonly TabRoute[];
  renderScene: (scene: { route: TabRoute }) => ReactNode;
  /** The tab that shows first, and whenever this changes. */
  tabIndex?: number;
  onChangeTab?: (index: number) => void;
  barStyle?: StyleProp<ViewStyle>;
}

/**
 * Panes under a bar of titles, changed by a press or a swipe. A pane is built when its tab is first chosen, and
 * stays. The view fills its parent; inside a scroll view it is at least as high as the active pane.
 */
export function TabsView({ tabRoutes, renderScene, tabIndex = 0, onChangeTab, barStyle }: TabsViewProps) {
  const [routes] = useState(tabRoutes);
  const [active, setActive] = useState(tabIndex);
  useEffect(() => setActive(tabIndex), [tabIndex]);
  const built = useRef(new Set<number>()).current.add(active);
  const choose = (index: number) => {
    if (index === active || !routes[index]) return;
    setActive(index);
    onChangeTab?.(index);
  };
  const swipe = useSwipe((by) => choose(active + by));

  return (
    <View style={styles.fill}>
      <TabBar routes={routes} active={active} style={barStyle} onPress={choose} />
      <Animated.View {...swipe} style={[styles.fill, swipe.style]}>
        {routes.map(
          (route, index) =>
            built.has(index) && (
              <View key={route.key} style={index === active ? styles.fill : styles.hidden}>
                {renderScene({ route })}
              </View>
            ),
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { width: '100%', flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  hidden: { display: 'none' },
});
