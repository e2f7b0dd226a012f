import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { TextField } from '@/components/widgets/inputs/TextField';
import { FullPage } from '@/components/widgets/layers/FullPage';
import { CodeScanner } from '@/core/device/scanner';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/** A hand reader that types its code is through by then. */
const TYPING_PAUSE = 300;
/** Nobody types so many letters at once. */
const PIECE = 6;

interface DrugFieldProps {
  label: string;
  editable?: boolean;
  /**
   * Whether a text holds the barcode of a drug that is waited for; `onCode` then gets codes under the busy overlay, too.
   * Without it only a finished text counts.
   */
  names?: (text: string) => boolean;
  onCode: (text: string) => void;
}

/**
 * Takes the code of a drug, from the camera, from a hand reader or typed. Half a number is never judged: a text counts
 * once it names a drug, arrives in one piece, or is finished.
 */
export function DrugField({ label, editable = true, names, onCode }: DrugFieldProps) {
  const [text, setText] = useState('');
  const [camera, setCamera] = useState(false);

  const hand = (code: string) => {
    setText('');
    setCamera(false);
    if (code) onCode(code);
  };
  const isNamed = text !== '' && names?.(text);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the pause starts anew with the text alone
  useEffect(() => {
    if (!isNamed) return;
    const timer = setTimeout(() => hand(text), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [text, isNamed]);

  const change = (next: string) => {
    if (names && next.length - text.length >= PIECE) hand(next);
    // A code is not corrected: a backspace takes all of it.
    else setText(next.length < text.length ? '' : next);
  };

  const openCamera = () => {
    setText('');
    setCamera(true);
  };

  return (
    <>
      <TextField
        placeholder={label}
        keyboardType="numeric"
        disabled={!editable}
        takesKeysUnderCover={names !== undefined}
        value={text}
        onChangeText={change}
        onEndEditing={() => text && hand(text)}
        rightIcon={Icons.Barcode}
        righIconPress={editable ? openCamera : undefined}
        style={{ backgroundColor: colors.White }}
      />
      {camera && (
        <FullPage name={label} onClose={() => setCamera(false)}>
          <CodeScanner onCode={hand} markerColor="#00FF00" />
          <Pressable
            style={styles.close}
            onPress={() => setCamera(false)}
            accessibilityRole="button"
            accessibilityLabel="Kapat"
          >
            <Icons.Close width={16} height={16} fill={colors.Jaguar} />
          </Pressable>
        </FullPage>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    top: 40,
    right: 24,
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.White,
  },
});
