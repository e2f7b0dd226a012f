import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { TextField } from '@/components/widgets/inputs/TextField';
import { FullPage } from '@/components/widgets/layers/FullPage';
import { CodeScanner } from '@/core/device/scanner';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface DrugFieldProps {
  label: string;
  editable?: boolean;
  /**
   * Whether a text holds the barcode of a drug that is waited for; `onCode` then gets codes under the busy overlay, too.
   * Without it a typed text counts only when it is finished.
   */
  names?: (text: string) => boolean;
  onCode: (text: string) => void;
}

/**
 * Takes the code of a drug, from the camera, from a hand reader or typed. Half a number is never judged: a typed text
 * counts once it names a drug or is finished.
 */
export function DrugField({ label, editable = true, names, onCode }: DrugFieldProps) {
  const [text, setText] = useState('');
  const [camera, setCamera] = useState(false);

  const hand = (code: string) => {
    setText('');
    setCamera(false);
    if (code) onCode(code);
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
        // A code is not corrected: a backspace takes all of it.
        onChangeText={(next) => setText(next.length < text.length ? '' : next)}
        onEntry={(entry, isRead) => (isRead || names?.(entry)) && hand(entry)}
        onEndEditing={() => text && hand(text)}
        codesFollow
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
