import { StyleSheet } from 'react-native';
import { Label, type LabelProps } from '@/components/widgets/basics/Label';
import { defaultTheme } from '@/core/theme';
import type { ControlProps } from '../inputs';

interface LabelOptions extends Pick<LabelProps, 'type'> {
  /** On a red band: a note that nobody should miss. */
  band?: boolean;
}

/** A text between the fields. */
export function LabelControl({ field, title }: ControlProps<LabelOptions>) {
  return (
    <Label
      text={title}
      type={field.type ?? 'normalBold'}
      containerStyle={[styles.line, field.band && styles.band]}
    />
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 8 },
  band: { marginBottom: 8, padding: 10, borderRadius: 10, backgroundColor: defaultTheme.colors.PinkRedLight },
});
