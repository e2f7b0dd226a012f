/*
 * Draws a page through a `Layer` at sheet level, so it lies above the navigator rather than inside
 * the current screen. While it is mounted, the screens below are out of reach, and unmounting it
 * takes the layer away.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { useBackButton } from '../layers/back';
import { useFocusInside } from '../layers/focus';
import { Layer } from '../layers/layers';

interface FullPageProps {
  name: string;
  /** Also for the phone's back button. */
  onClose: () => void;
  children: ReactNode;
}

/** Covers the whole window, tabs and headers included. */
export const FullPage = (props: FullPageProps) => (
  <Layer level="sheet">
    <Page {...props} />
  </Layer>
);

/**
 * A component of its own, so that its hooks run where the layer's content is mounted:
 * `useFocusInside` needs the frame's ref to be set when its effect runs. `tabIndex={-1}` lets the
 * frame take that focus without becoming a tab stop.
 */
function Page({ name, onClose, children }: FullPageProps) {
  const focusRef = useFocusInside();
  useBackButton(onClose);
  return (
    <View
      ref={focusRef}
      tabIndex={-1}
      role="dialog"
      accessibilityLabel={name}
      accessibilityViewIsModal
      style={styles.page}
    >
      {children}
    </View>
  );
}

/**
 * The frame itself receives focus on the web, and `outlineWidth: 0` keeps an outline from showing
 * around the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: defaultTheme.colors.White, outlineWidth: 0 },
});
