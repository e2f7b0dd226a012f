import { type Ref, useContext, useRef } from 'react';
import { Keyboard, Platform, TextInput, type TextInputProps } from 'react-native';
import { isBusy, isTypingHeld } from '@/core/state/busy';
import { AboveCoverContext } from '../layers/focus';

export interface CoveredInputProps extends Omit<TextInputProps, 'onSubmitEditing' | 'submitBehavior'> {
  ref?: Ref<TextInput>;
  /** For a field whose texts wait their turn: a hand reader doesn't see the cover. */
  takesKeysUnderCover?: boolean;
  /** Asked at the return key, which otherwise leaves the field. */
  staysOnReturn?: () => boolean;
}

/**
 * A browser can choose the text only a moment after the focus has come. While it is busy, letters are quicker: the first
 * of them chooses the text then, and none is lost with it.
 */
function useChosenText({ selectTextOnFocus, onFocus }: TextInputProps): TextInputProps {
  const field = useRef<HTMLInputElement>(undefined);
  if (!selectTextOnFocus || Platform.OS !== 'web') return { selectTextOnFocus };
  const choose = () => {
    if (field.current === document.activeElement) field.current?.select();
    field.current = undefined;
  };
  return {
    selectTextOnFocus: false,
    onFocus: (event) => {
      field.current = event.target as unknown as HTMLInputElement;
      setTimeout(choose);
      onFocus?.(event);
    },
    onKeyPress: choose,
  };
}

/**
 * The text input of every field. Under the busy overlay it keeps its focus and the phone's keyboard, but the return key
 * doesn't leave it, and no letter changes what is being sent.
 */
export function CoveredInput({
  takesKeysUnderCover,
  staysOnReturn,
  onChangeText,
  ...input
}: CoveredInputProps) {
  const chosenText = useChosenText(input);
  const free = useContext(AboveCoverContext) || takesKeysUnderCover;
  return (
    <TextInput
      {...input}
      {...chosenText}
      // In a phone's browser "numeric" may offer digits alone.
      {...(Platform.OS === 'web' && input.keyboardType === 'numeric' && { inputMode: 'decimal' as const })}
      returnKeyType="done"
      submitBehavior="submit"
      // Only a browser reads this; there the overlay stops the key itself.
      blurOnSubmit={!staysOnReturn}
      onSubmitEditing={() => (free || !isBusy()) && !staysOnReturn?.() && Keyboard.dismiss()}
      onChangeText={(text) => (free || !isTypingHeld()) && onChangeText?.(text)}
    />
  );
}
