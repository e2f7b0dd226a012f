import { StyleSheet, View } from 'react-native';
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
  return (
    <View style={styles.box}>
      <Label text={text} type="medium" />
      <Button type="secondary" text={t('TryAgain')} onPress={onRetry} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, paddingVertical: 48 },
  button: { paddingHorizontal: 32 },
});
