import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { Button } from '../basics/Button';
import { Label } from '../basics/Label';

interface LoadFailureProps {
  onRetry: () => void;
  /** What is missing, where the place doesn't tell. */
  text?: string;
  /** What an earlier load has brought, and what stands below: it is old, but in use, so that a line must do. */
  above?: unknown;
}

/** Stands in place of a list that couldn't be loaded, so that it never looks empty. */
export function LoadFailure({ onRetry, text = t('UnexpectedError'), above }: LoadFailureProps) {
  const pressed = useRef(false);
  useLayoutEffect(
    () => () => {
      // What has loaded comes to stand where the button was.
      if (pressed.current) holdSecondPress();
    },
    [],
  );
  const tryAgain = () => {
    pressed.current = true;
    onRetry();
  };
  return (
    <View style={above ? styles.line : styles.box}>
      <Label text={text} type="medium" containerStyle={above ? styles.text : undefined} />
      <Button type="secondary" text={t('TryAgain')} onPress={tryAgain} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, paddingVertical: 48 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 4 },
  text: { flex: 1 },
  button: { paddingHorizontal: 32 },
});
