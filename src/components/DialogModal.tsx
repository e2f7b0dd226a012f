/*
 * Shows a dialog while `visible` is true, filled from props in a fixed order: title, description,
 * buttons, then free content. Presses go straight to the caller's callbacks, and the caller
 * answers by changing `visible`. The inner component exists just while the dialog is shown, so its
 * focus hook starts anew with each opening.
 */
import type { ReactNode } from 'react';
import { Keyboard, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Button } from './Button';
import { Label } from './Label';
import { useFocusInside } from './layers/focus';
import { Layer } from './layers/layers';

export interface DialogModalProps {
  visible: boolean;
  title?: string;
  description?: string;
  /**
   * Drawn one below the other, in array order, all with the primary look. A button that should
   * close the dialog must have its `onPress` turn `visible` off.
   */
  dialogButtons?: { text: string; onPress: () => void }[];
  /**
   * Called as a plain function during the dialog's render, not mounted as a component. A hook used
   * directly in it would count as one of the dialog's own, so return a component that holds the
   * hooks instead.
   */
  renderContent?: () => ReactNode;
  /** A tap outside calls `onDismiss`. */
  dismissable?: boolean;
  onDismiss?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A question or notice that belongs to one screen; the screen hides it, the dialog never hides itself. */
export function DialogModal({ visible, ...dialog }: DialogModalProps) {
  // Hiding unmounts the whole dialog, so state held inside the rendered content is lost and begins
  // afresh next time.
  return visible ? (
    <Layer level="dialog">
      <Dialog {...dialog} />
    </Layer>
  ) : null;
}

function Dialog({
  title,
  description = '',
  dialogButtons = [],
  renderContent,
  dismissable = false,
  onDismiss,
  containerStyle,
}: Omit<DialogModalProps, 'visible'>) {
  const focusRef = useFocusInside();
  // The backdrop is drawn even when it can't dismiss; it just has no handler then. An empty title
  // counts as none: the screen reader gets the description as the name, and the gap of 12 above
  // the description is dropped.
  return (
    <View style={styles.room}>
      <Pressable
        style={styles.backdrop}
        onPress={dismissable ? onDismiss : undefined}
        tabIndex={-1}
        accessible={false}
        importantForAccessibility="no"
      />
      <View
        ref={focusRef}
        tabIndex={-1}
        role="alertdialog"
        accessibilityLabel={title || description}
        accessibilityViewIsModal
        onTouchStart={Keyboard.dismiss}
        style={[styles.dialog, containerStyle]}
      >
        {title ? <Label text={title} type="descriptionBold" numberOfLines={2} style={styles.text} /> : null}
        <Label
          text={description}
          type="normalMedium"
          numberOfLines={8}
          style={styles.text}
          containerStyle={title ? styles.description : undefined}
        />
        {dialogButtons.map(({ text, onPress }, index) => (
          <Button key={index} type="primary" text={text} onPress={onPress} style={styles.button} />
        ))}
        {renderContent?.()}
      </View>
    </View>
  );
}

/**
 * The button gives way on narrow windows. At 300 wide the dialog gets 270, and less 24 of padding
 * on each side leaves 222, so the button shrinks from 250 to that.
 */
const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  dialog: {
    width: '90%',
    maxWidth: 560,
    alignItems: 'center',
    padding: 24,
    borderRadius: 11,
    backgroundColor: defaultTheme.colors.White,
    outlineWidth: 0,
  },
  text: { textAlign: 'center' },
  description: { marginTop: 12 },
  button: { width: 250, maxWidth: '100%', marginTop: 30 },
});
