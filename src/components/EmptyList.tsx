import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { type IconComponent, Label } from './Label';

/** Stands where a list has nothing to show. `text` is a text key or a finished text. */
export function EmptyList({
  text,
  picture: Picture = Icons.EmptyCardContent,
}: {
  text: string;
  picture?: IconComponent;
}) {
  return (
    <View style={styles.box}>
      <Picture width={120} height={96} />
      <Label text={t(text)} type="normalMedium" style={styles.text} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 16, paddingVertical: 32, paddingHorizontal: 24 },
  text: { textAlign: 'center', color: defaultTheme.colors.DimGray },
});
