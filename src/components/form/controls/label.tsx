/*
 * Draws a form entry that asks nothing: its title is shown, and the form's value is neither read
 * nor written.
 */
import { StyleSheet } from 'react-native';
import { Label, type LabelProps } from '../../Label';
import type { ControlProps } from '../inputs';

/** A text between the fields. */
export function LabelControl({ field, title }: ControlProps<Pick<LabelProps, 'type'>>) {
  return <Label text={title} type={field.type ?? 'normalBold'} containerStyle={styles.line} />;
}

const styles = StyleSheet.create({ line: { marginTop: 8 } });
