import { type Ref, useContext } from 'react';
import { Keyboard, TextInput, type TextInputProps } from 'react-native';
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
 * The text input of every field. Under the busy overlay it keeps its focus and the phone's keyboard, but the return key
 * doesn't leave it, and no letter changes what is being sent.
 */
export function CoveredInput({
  takesKeysUnderCover,
  staysOnReturn,
  onChangeText,
  ...input
}: CoveredInputProps) {
  const free = useContext(AboveCoverContext) || takesKeysUnderCover;
  return (
    <TextInput
      {...input}
      returnKeyType="done"
      submitBehavior="submit"
      // Only a browser reads this; there the overlay stops the key itself.
      blurOnSubmit={!staysOnReturn}
      onSubmitEditing={() => (free || !isBusy()) && !staysOnReturn?.() && Keyboard.dismiss()}
      onChangeText={(text) => (free || !isTypingHeld()) && onChangeText?.(text)}
    />
  );
}
