/*
 * Draws the current toast from the shared toast state, or nothing while there is none, and closes
 * it on a press. The kind picks the colour, and `tomatoToast` also changes the form: a bar across
 * the full width that shows `uuid` as its text in place of `message`.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Layer } from '@/components/widgets/layers/layers';
import { holdSecondPress } from '@/core/state/secondPress';
import { hideToast, type ToastKind, useToast } from '@/core/state/toasts';

/**
 * Typed over every `ToastKind`, so a new kind without a colour does not compile.
 */
const backgrounds: Record<ToastKind, string> = {
  success: '#51A351',
  error: '#F89406',
  error2: '#FF0000',
  warning: '#FF0000',
  info: '#3E4DF9',
  tomatoToast: 'tomato',
};

export function Toasts() {
  const toast = useToast();
  if (!toast) return null;
  const { kind, title, uuid, atBottom, onPress } = toast;
  const isBar = kind === 'tomatoToast';
  const message = isBar ? uuid : toast.message;
  return (
    <Layer level="toast">
      <View style={[styles.room, atBottom && styles.bottom]} pointerEvents="box-none">
        <Pressable
          accessibilityRole="alert"
          onPress={() => {
            // The screen below lies under the finger then.
            holdSecondPress();
            // Hidden before the handler runs, so that a toast which `onPress` itself shows is not
            // closed again at once.
            hideToast();
            onPress?.();
          }}
          style={[styles.box, isBar && styles.bar, { backgroundColor: backgrounds[kind] }]}
        >
          {title ? <Text style={styles.title}>{title}</Text> : null}
          {message ? <Text style={styles.message}>{message}</Text> : null}
        </Pressable>
      </View>
    </Layer>
  );
}

/**
 * `bottom` and `bar` are laid over `room` and `box`, and the later style wins: the bar's 100%
 * replaces the box's 90%.
 */
const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', paddingVertical: 40 },
  /** Clear of the tab bar. */
  bottom: { justifyContent: 'flex-end', paddingBottom: 72 },
  box: { width: '90%', maxWidth: 560, padding: 10, borderRadius: 6, boxShadow: '0 4px 12px #00000033' },
  bar: { width: '100%', maxWidth: undefined, height: 60, borderRadius: 0 },
  title: { fontFamily: 'Poppins-SemiBold', fontSize: 18, color: 'white' },
  message: { fontFamily: 'Poppins-SemiBold', fontSize: 17, color: 'white' },
});
