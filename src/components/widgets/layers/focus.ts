import { createContext, useEffect, useRef, useState } from 'react';
import { Platform, TextInput, type View } from 'react-native';

const codeFields = new Set<unknown>();

/** As the `ref` of a field that code after code is read into: it has the focus again once the layer above is gone. */
export const takesCodes = (field: TextInput | null) => {
  if (!field || Platform.OS === 'web') return;
  codeFields.add(field);
  return () => void codeFields.delete(field);
};

/**
 * Lets a keyboard user go on inside what has opened above the screen, and afterwards where they were. On a phone the
 * field below lets go, so that its keyboard hides nothing and a hand reader doesn't type into it.
 */
export function useFocusInside() {
  const ref = useRef<View>(null);
  // Asked before the layer's own fields are there, since one of them may take the focus.
  const [fieldBelow] = useState(() => Platform.OS !== 'web' && TextInput.State.currentlyFocusedInput());
  useEffect(() => {
    if (Platform.OS !== 'web') {
      if (!fieldBelow) return;
      TextInput.State.blurTextInput(fieldBelow);
      return () => {
        if (codeFields.has(fieldBelow)) TextInput.State.focusTextInput(fieldBelow);
      };
    }
    const before = document.activeElement as HTMLElement | null;
    const frame = ref.current as unknown as HTMLElement | null;
    if (!frame?.contains(before)) frame?.focus({ preventScroll: true });
    return () => {
      // While a sheet slides away the user may have gone on to a field already.
      const now = document.activeElement;
      if (now === document.body || frame?.contains(now)) before?.focus({ preventScroll: true });
    };
  }, [fieldBelow]);
  return ref;
}

/** True inside a dialog: it is answered while the busy overlay lies below it. */
export const AboveCoverContext = createContext(false);

const LEADING_KEYS = ['Tab', 'Enter', 'Escape'];

/**
 * While `held`, no key reaches or presses anything in a browser. Whether letters count is for the field that has
 * the focus to say, see `CoveredInput`.
 */
export function useHeldKeys(held: boolean): void {
  useEffect(() => {
    if (!held || Platform.OS !== 'web') return;
    const hold = (event: KeyboardEvent) => {
      const inField = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
      if (!LEADING_KEYS.includes(event.key) && (inField || event.key !== ' ')) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    };
    addEventListener('keydown', hold, true);
    return () => removeEventListener('keydown', hold, true);
  }, [held]);
}
