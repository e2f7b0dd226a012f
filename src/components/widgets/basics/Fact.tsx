import { createContext, useContext } from 'react';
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

/** The colour of captions and values on a coloured card. */
export const FactInk = createContext<string | undefined>(undefined);

/** A line of a card: caption and value, which wraps beside it. */
export function Fact({ label, value, color: own, inColumns = false }: FactProps) {
  const ink = useContext(FactInk);
  const color = own ?? ink;
  return (
    <View style={styles.line}>
      <Label
        text={label.trimEnd()}
        type="small"
        style={{ color: ink ?? defaultTheme.colors.DimGray }}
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
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4 },
  label: { flex: 2 },
  value: { flex: 3 },
  rest: { flex: 1 },
});
