import { useEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';

/** Lets a keyboard user go on inside what has opened above the screen, and afterwards where they were. */
export function useFocusInside() {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const before = document.activeElement as HTMLElement | null;
    const frame = ref.current as unknown as HTMLElement | null;
    if (!frame?.contains(before)) frame?.focus({ preventScroll: true });
    return () => before?.focus({ preventScroll: true });
  }, []);
  return ref;
}
