/*
 * Puts a box over a dimmed window and keeps Back, focus and keyboard in order while it is there.
 * It has no open state: being mounted is being open, and its owner removes it. The hooks sit in
 * Box, inside the layer, so they start and end with what the layer draws.
 */
import type { ReactNode } from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { useKeyboardInset } from '../layout/keyboard';
import { ScrollArea } from '../layout/ScrollArea';
import { useBackButton } from './back';
import { useFocusInside } from './focus';
import { Layer } from './layers';

interface DialogFrameProps {
  /** What a screen reader calls it. */
  name: string;
  children: ReactNode;
  /** Called on a press beside the dialog; nothing happens there without it. */
  onPressOutside?: () => void;
  /**
   * For the box itself, such as its width; `contentStyle` goes to what scrolls inside it.
   */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** A box in the middle of the window, above screens, sheets and the busy overlay. What doesn't fit scrolls. */
export function DialogFrame(props: DialogFrameProps) {
  return (
    <Layer level="dialog">
      <Box {...props} />
    </Layer>
  );
}

function Box({ name, children, onPressOutside, style, contentStyle }: DialogFrameProps) {
  const focusRef = useFocusInside();
  // Back does the same as a press outside. Without a handler it is still taken and does nothing,
  // so the screen below isn't left by it.
  useBackButton(() => onPressOutside?.());
  const keyboard = useKeyboardInset();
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
        <ScrollArea bounces={false} contentContainerStyle={[styles.content, contentStyle]}>
          {children}
        </ScrollArea>
      </View>
    </View>
  );
}

/**
 * The box is 351 points wide in a window of 390, and stops growing at 560.
 */
const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  content: { alignItems: 'center', padding: 24 },
  dialog: {
    width: '90%',
    maxWidth: 560,
    maxHeight: '90%',
    borderRadius: 11,
    backgroundColor: defaultTheme.colors.White,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
