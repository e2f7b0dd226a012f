import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTypingHeld } from '@/core/state/busy';
import { PatientStackContext } from '@/core/state/openPatient';
import { PatientTieContext } from '@/core/state/patientTies';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Button } from '../basics/Button';
import { useBackButton } from './back';
import { ErrorBoundary } from './ErrorBoundary';
import { AboveCoverContext, useHeldKeys } from './focus';
import { fingerNotes, HeldPlace } from './HeldPlace';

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
 * Hands on what a layer must know of the place it is written in. Without the screen's stack and tie a form in a
 * sheet would read and save another patient.
 */
function useCarriedContexts() {
  const stack = useContext(PatientStackContext);
  const tie = useContext(PatientTieContext);
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  return (children: ReactNode) => (
    <PatientStackContext.Provider value={stack}>
      <PatientTieContext.Provider value={tie}>
        <NavigationContext.Provider value={navigation}>
          <NavigationRouteContext.Provider value={route}>{children}</NavigationRouteContext.Provider>
        </NavigationContext.Provider>
      </PatientTieContext.Provider>
    </PatientStackContext.Provider>
  );
}

interface LayerProps {
  level: Level;
  /** False while it slides away: what lies below can be used again. */
  open?: boolean;
  /** Closes it when it has failed to draw. Without this it is put away until its owner draws again. */
  onClose?: () => void;
  children: ReactNode;
}

/** Draws its children above all screens, for as long as it is mounted; a later layer lies over an earlier one. */
export function Layer({ level, open = true, onClose, children }: LayerProps) {
  const id = useId();
  const content = useCarriedContexts()(
    <ErrorBoundary
      frame={(failure) => <FailedLayer onClose={onClose ?? (() => remove(id))}>{failure}</FailedLayer>}
    >
      <AboveCoverContext.Provider value={level === 'dialog'}>{children}</AboveCoverContext.Provider>
    </ErrorBoundary>,
  );
  useLayoutEffect(() => put({ id, level, content, open }));
  useEffect(() => () => remove(id), [id]);
  const isOverFinger = open && (level === 'sheet' || level === 'dialog');
  useLayoutEffect(() => {
    if (!isOverFinger) return;
    holdSecondPress();
    return holdSecondPress;
  }, [isOverFinger]);
  return null;
}

function FailedLayer({ onClose, children }: { onClose: () => void; children: ReactNode }) {
  useBackButton(onClose);
  return (
    <View style={styles.backdrop}>
      <View role="alertdialog" style={styles.failure}>
        {children}
        <Button type="primary" text={t('Close')} onPress={onClose} />
      </View>
    </View>
  );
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

const holds = (shown: readonly LayerEntry[], ...levels: Level[]) =>
  shown.some(({ level, open }) => open && levels.includes(level));

/**
 * What a layer covers is out of reach for a keyboard and a screen reader, too. Under the busy overlay a browser's
 * field keeps its focus, and `useHeldKeys` stops the keys. A phone must keep the view in any case: it would take all
 * that is in it off the window and put it back each time the view comes and goes.
 */
const reach = (above: readonly LayerEntry[], typingHeld: boolean) =>
  Platform.OS === 'web'
    ? { inert: holds(above, 'sheet', 'dialog'), 'aria-disabled': typingHeld && holds(above, 'busy') }
    : { collapsable: false, 'aria-hidden': holds(above, 'sheet', 'busy', 'dialog') };

/** Holds the navigator with all screens. */
export const BelowLayers = ({ children }: { children: ReactNode }) => (
  <View style={styles.screens} {...fingerNotes} {...reach(useLayers(), useTypingHeld())}>
    {children}
  </View>
);

/** Stands once, at the root, beside the navigator. */
export function LayerHost() {
  const shown = useLayers();
  const typingHeld = useTypingHeld();
  useHeldKeys(holds(shown, 'busy') && !holds(shown, 'dialog'));
  return (
    <>
      {shown.map(({ id, content }, index) => (
        <View
          key={id}
          style={StyleSheet.absoluteFill}
          pointerEvents="box-none"
          {...fingerNotes}
          {...reach(shown.slice(index + 1), typingHeld)}
        >
          {content}
        </View>
      ))}
      <HeldPlace />
    </>
  );
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  failure: {
    width: '90%',
    maxWidth: 560,
    paddingHorizontal: 24,
    paddingBottom: 24,
    borderRadius: 11,
    backgroundColor: defaultTheme.colors.White,
  },
});
