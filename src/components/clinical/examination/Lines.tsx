/*
 * Holds the layout parts that the examination panels share: a titled frame, a wrapping row of
 * short values, a text line and the edit buttons. None of them keeps state; whether something can
 * be edited comes in as `editing`, and changes go out through callbacks.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Children } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomCart } from '@/components/widgets/lists/CustomCart';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

/** A titled part of an examination. */
export const Panel = ({ title, children }: { title: string; children: ReactNode }) => (
  <CustomCart headerText={title} showSeeAll={false} content={children} />
);

/** Short values side by side, as many as fit. */
export const Lines = ({ children }: { children: ReactNode }) => (
  <View style={styles.lines}>
    {Children.toArray(children).map((line, index) => (
      <View key={index} style={styles.line}>
        {line}
      </View>
    ))}
  </View>
);

/**
 * The label serves as the placeholder, so a caller can't pass one of its own.
 */
interface TextLineProps extends Omit<ComponentProps<typeof TextField>, 'control' | 'name' | 'placeholder'> {
  label: string;
  value: string | number | null | undefined;
  /** While false, the line only shows its text. */
  editing: boolean;
}

/**
 * The remaining props are spread last, so a caller's `clearIcon` wins over the false here. They
 * are dropped while the line only shows.
 */
export const TextLine = ({ label, value, editing, ...field }: TextLineProps) =>
  editing ? (
    <TextField placeholder={label} value={value} clearIcon={false} {...field} />
  ) : (
    <DetailRow label={label} value={value} />
  );

export const greenButton = {
  borderColor: defaultTheme.colors.Green,
  backgroundColor: defaultTheme.colors.Green,
};

interface EditButtonsProps {
  editing: boolean;
  cancelText?: string;
  savesInGreen?: boolean;
  onCancel: () => void;
  /** "Düzenle", and then "Kaydet". */
  onUpdate: () => void;
}

/**
 * The right button calls `onUpdate` in both states, so the caller must tell from `editing` whether
 * to begin or to save. Green applies only while editing.
 */
export const EditButtons = ({
  editing,
  cancelText = 'İptal',
  savesInGreen,
  onCancel,
  onUpdate,
}: EditButtonsProps) => (
  <View style={styles.buttons}>
    {editing && <Button type="delete" text={cancelText} onPress={onCancel} style={styles.button} />}
    <Button
      type="primary"
      text={t(editing ? 'Save' : 'Edit')}
      onPress={onUpdate}
      style={[styles.button, editing && savesInGreen && greenButton]}
    />
  </View>
);

/**
 * Two lines need 130 + 16 + 130 = 276 of width and three need 422, so a width of 300 holds two,
 * which grow to fill it.
 */
const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  line: { flexGrow: 1, flexBasis: 130 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1 },
});
