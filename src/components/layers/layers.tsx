import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { PatientStackContext } from '@/core/state/openPatient';

/** From the lowest to the highest: a dialog can be answered above an open sheet and above the busy overlay. */
const LEVELS = ['sheet', 'busy', 'dialog', 'toast'] as const;
type Level = (typeof LEVELS)[number];

interface LayerEntry {
  id: string;
  level: Level;
  content: ReactNode;
  open: boolean;
}

let layers: readonly LayerEntry[] = [];
const listeners = new Set<() => void>();

const change = (next: readonly LayerEntry[]) => {
  layers = next;
  for (const listener of listeners) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

const put = (entry: LayerEntry) =>
  change(
    layers.some((layer) => layer.id === entry.id)
      ? layers.map((layer) => (layer.id === entry.id ? entry : layer))
      : [...layers, entry],
  );

const remove = (id: string) => change(layers.filter((layer) => layer.id !== id));

/**
 * Hands on what a layer must know of the place it is written in. Without the patient's stack a form in a sheet
 * would read and save the patient of the other tab.
 */
function useCarriedContexts() {
  const stack = useContext(PatientStackContext);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  return (children: ReactNode) => (
    <PatientStackContext.Provider value={stack}>
      <NavigationContext.Provider value={navigation}>
        <NavigationRouteContext.Provider value={route}>{children}</NavigationRouteContext.Provider>
      </NavigationContext.Provider>
    </PatientStackContext.Provider>
  );
}

interface LayerProps {
  level: Level;
  /** False while it slides away: what lies below can be used again. */
  open?: boolean;
  children: ReactNode;
}

/** Draws its children above all screens, for as long as it is mounted; a later layer lies over an earlier one. */
export function Layer({ level, open = true, children }: LayerProps) {
  const id = useId();
  const content = useCarriedContexts()(children);
  useLayoutEffect(() => put({ id, level, content, open }));
  useEffect(() => () => remove(id), [id]);
  return null;
}

/** From the lowest to the highest. */
function useLayers() {
  const shown = useSyncExternalStore(
    subscribe,
    () => layers,
    () => layers,
  );
  return LEVELS.flatMap((level) => shown.filter((layer) => layer.level === level));
}

/** What a sheet or dialog covers is out of reach for a keyboard and a screen reader, too. */
const reach = (above: readonly LayerEntry[]) => {
  const covered = above.some(({ level, open }) => open && (level === 'sheet' || level === 'dialog'));
  return Platform.OS === 'web' ? { inert: covered } : { 'aria-hidden': covered };
};

/** Holds the navigator with all screens. */
export const BelowLayers = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} {...reach(useLayers())}>
    {children}
  </View>
);

/** Stands once, at the root, beside the navigator. */
export function LayerHost() {
  return useLayers().map(({ id, content }, index, shown) => (
    <View
      key={id}
      style={StyleSheet.absoluteFill}
      pointerEvents="box-none"
      {...reach(shown.slice(index + 1))}
    >
      {content}
    </View>
  ));
}

const styles = StyleSheet.create({ screens: { flex: 1 } });
