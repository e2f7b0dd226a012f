/*
 * Fills a DialogFrame with a title, a text, buttons and whatever else the caller draws, in that
 * order. It keeps no state: `visible` decides whether the frame is mounted, and its going is what
 * gives up Back and lets the focus return.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIsLow } from '@/core/theme';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';
import { DialogFrame } from './DialogFrame';

interface DialogModalProps {
  visible: boolean;
  title?: string;
  description?: string;
  /**
   * Drawn from top to bottom in the given order, 'primary' unless told otherwise.
   */
  dialogButtons?: { text: string; type?: 'primary' | 'delete'; onPress: () => void }[];
  renderContent?: () => ReactNode;
  /** A tap outside calls `onDismiss`. */
  dismissable?: boolean;
  /**
   * Reached by Back too, but by neither way unless `dismissable` is set.
   */
  onDismiss?: () => void;
}

/** A question or notice that belongs to one screen; the screen hides it, the dialog never hides itself. */
export function DialogModal({
  visible,
  title,
  description = '',
  dialogButtons = [],
  renderContent,
  dismissable = false,
  onDismiss,
}: DialogModalProps) {
  // Has to stay above the early return, since hooks must run in the same order whether the dialog
  // is visible or not.
  const isLow = useIsLow();
  if (!visible) return null;
  return (
    <DialogFrame name={title || description} onPressOutside={dismissable ? onDismiss : undefined}>
      {title ? <Label text={title} type="descriptionBold" numberOfLines={2} style={styles.text} /> : null}
      <Label
        text={description}
        type="normalMedium"
        style={styles.text}
        containerStyle={title ? styles.description : undefined}
      />
      {dialogButtons.map(({ text, type = 'primary', onPress }, index) => (
        <Button
          key={index}
          type={type}
          text={text}
          onPress={onPress}
          style={[styles.button, isLow && styles.near]}
        />
      ))}
      {renderContent?.()}
    </DialogFrame>
  );
}

/**
 * `near` comes later in the style list and so wins: three buttons take 54 points less in a low
 * window.
 */
const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  description: { marginTop: 12 },
  button: { width: 250, maxWidth: '100%', marginTop: 30 },
  near: { marginTop: 12 },
});
