import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';

/** A caption with its value, to read only; both wrap, so that nothing of a record is cut. */
export function DetailRow({ label, value }: { label: string; value?: string | number | null }) {
  return (
    <View style={styles.row}>
      <Label text={label} type="small" style={{ color: defaultTheme.colors.DimGray }} />
      <Label text={value === 0 ? '0' : value} type="normalMedium" emptyTextPlaceholder="-" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 2,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: defaultTheme.colors.Solitude50,
  },
});
