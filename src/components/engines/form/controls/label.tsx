import { StyleSheet } from 'react-native';
import { Label, type LabelProps } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';
import type { ControlProps } from '../inputs';

interface LabelOptions extends Pick<LabelProps, 'type'> {
  /** On a red band: a note that nobody should miss. */
  band?: boolean;
  /** In red letters. */
  warns?: boolean;
}

/** A text between the fields. */
export function LabelControl({ field, title }: ControlProps<LabelOptions>) {
  return (
    <Label
      text={title}
      type={field.type ?? 'normalBold'}
      style={field.warns && styles.warning}
      containerStyle={[styles.line, field.band && styles.band]}
    />
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 8 },
  warning: { color: defaultTheme.colors.FormErrorRed },
  band: { marginBottom: 8, padding: 10, borderRadius: 10, backgroundColor: defaultTheme.colors.PinkRedLight },
});
