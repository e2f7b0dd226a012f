import { StyleSheet, View } from 'react-native';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';

interface FactProps {
  label: string;
  value?: string | number | null;
  color?: string;
  /** Values stand below each other. */
  inColumns?: boolean;
}

/** A line of a card: caption and value, which wraps beside it. */
export const Fact = ({ label, value, color, inColumns = false }: FactProps) => (
  <View style={styles.line}>
    <Label
      text={label.trimEnd()}
      type="small"
      style={{ color: defaultTheme.colors.DimGray }}
      containerStyle={inColumns && styles.label}
    />
    <Label
      text={value}
      type="smallMedium"
      style={color ? { color } : undefined}
      containerStyle={inColumns ? styles.value : styles.rest}
    />
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4 },
  label: { flex: 2 },
  value: { flex: 3 },
  rest: { flex: 1 },
});
