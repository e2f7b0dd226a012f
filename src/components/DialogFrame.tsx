/*
 * Shows a box over a dimmed backdrop for as long as it is mounted; there is no flag for
 * visibility, so the parent closes it by no longer rendering it. The hooks for focus, back button
 * and keyboard sit in the inner component, which is rendered inside the layer. The back button and
 * a press on the backdrop end in the same callback.
 */
import type { ReactNode } from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { useKeyboardInset } from './keyboard';
import { useBackButton } from './layers/back';
import { useFocusInside } from './layers/focus';
import { Layer } from './layers/layers';

interface DialogFrameProps {
  /** What a screen reader calls it. */
  name: string;
  children: ReactNode;
  /** Called on a press beside the dialog; nothing happens there without it. */
  onPressOutside?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A box in the middle of the window, above screens, sheets and the busy overlay. */
export function DialogFrame(props: DialogFrameProps) {
  return (
    <Layer level="dialog">
      <Box {...props} />
    </Layer>
  );
}

function Box({ name, children, onPressOutside, style }: DialogFrameProps) {
  const focusRef = useFocusInside();
  // The back handler is set even without `onPressOutside`; the optional call then does nothing.
  useBackButton(() => onPressOutside?.());
  const keyboard = useKeyboardInset();
  // The padding takes the keyboard's height off the room, so the box is centred in the rest: with
  // 800 high and an inset of 300, around 250 instead of 400. The backdrop is positioned absolutely
  // and still covers the full room. It comes before the box as a sibling, so a press on the box
  // isn't a press on the backdrop.
  return (
    <View ref={keyboard.ref} style={[styles.room, { paddingBottom: keyboard.inset }]}>
      <Pressable
        style={styles.backdrop}
        onPress={onPressOutside}
        tabIndex={-1}
        accessible={false}
        importantForAccessibility="no"
      />
      <View
        ref={focusRef}
        tabIndex={-1}
        role="alertdialog"
        accessibilityLabel={name}
        accessibilityViewIsModal
        onTouchStart={Keyboard.dismiss}
        style={[styles.dialog, style]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  dialog: {
    width: '90%',
    maxWidth: 560,
    maxHeight: '90%',
    alignItems: 'center',
    padding: 24,
    borderRadius: 11,
    backgroundColor: defaultTheme.colors.White,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
