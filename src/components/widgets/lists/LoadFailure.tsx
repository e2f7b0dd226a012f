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
}

/** Stands in place of a list that couldn't be loaded, so that it never looks empty. */
export function LoadFailure({ onRetry, text = t('UnexpectedError') }: LoadFailureProps) {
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
    <View style={styles.box}>
      <Label text={text} type="medium" />
      <Button type="secondary" text={t('TryAgain')} onPress={tryAgain} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, paddingVertical: 48 },
  button: { paddingHorizontal: 32 },
});
