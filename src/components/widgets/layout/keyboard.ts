/*
 * Measures the view behind `ref` in window coordinates, at mount and after each showing of the
 * keyboard, and keeps the overlap as `inset`.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardMetrics, Platform, type View } from 'react-native';

/** How much of the view the on-screen keyboard covers, wherever in the window the view lies. */
export function useKeyboardInset() {
  const ref = useRef<View>(null);
  const [inset, setInset] = useState(0);
  useEffect(() => {
    if (Platform.OS === 'web') return;
    const measure = ({ screenY }: KeyboardMetrics) =>
      ref.current?.measureInWindow((_x, y, _width, height) => {
        // The measurement answers later, when the keyboard may be gone again. A view from 500 to
        // 800 under a keyboard that begins at 600 gets 200.
        if (Keyboard.isVisible()) setInset(Math.max(0, y + height - screenY));
      });
    // A keyboard that is already open at mount sends no show event for this listener.
    const open = Keyboard.metrics();
    if (open) measure(open);
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => measure(endCoordinates));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setInset(0));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
  return { ref, inset };
}
