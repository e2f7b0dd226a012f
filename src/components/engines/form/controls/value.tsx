/*
 * Shows a held value and never writes it: as a text field that can't be edited or, where the field
 * sets `total`, as a centred box coloured by whether there is text.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { numberText } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import { type ControlProps, textOf } from '../inputs';

/** A value that the form shows and nobody types: derived ones, names, times. */
export function ValueControl({ field, title, value }: ControlProps<{ total?: boolean }>) {
  // Only values of type number go through `numberText`; a number held as text shows as it came.
  const text = typeof value === 'number' ? numberText(value) : textOf(value);
  if (!field.total) return <TextField editable={false} placeholder={title} value={text} />;
  // The label is white, so the box turns green once there is text.
  return (
    <View style={[styles.total, text !== '' && styles.known]}>
      <Label text={text} type="normalBold" style={styles.text} />
    </View>
  );
}

const { colors } = defaultTheme;

const styles = StyleSheet.create({
  total: {
    minHeight: 50,
    marginTop: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.Silver,
  },
  known: { borderColor: colors.Green, backgroundColor: colors.Green },
  text: { color: colors.White },
});
