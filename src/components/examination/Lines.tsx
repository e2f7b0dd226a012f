/*
 * Gives the examination forms their common look: titled cards, short values that wrap side by
 * side, and a line of text that is an input or plain text depending on `editing`.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Children } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomCart } from '../CustomCart';
import { DetailRow } from '../DetailRow';
import { TextField } from '../TextField';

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

interface TextLineProps extends Omit<ComponentProps<typeof TextField>, 'control' | 'name' | 'placeholder'> {
  label: string;
  value: string | number | null | undefined;
  /** While false, the line only shows its text. */
  editing: boolean;
}

/**
 * The remaining props, `onChangeText` among them, reach only the input. They are spread last, so a
 * caller can override `clearIcon`.
 */
export const TextLine = ({ label, value, editing, ...field }: TextLineProps) =>
  editing ? (
    <TextField placeholder={label} value={value} clearIcon={false} {...field} />
  ) : (
    <DetailRow label={label} value={value} />
  );

/**
 * In a width of 300 two lines fit (130 + 16 + 130 = 276) and each grows to 142; a third wraps.
 */
const styles = StyleSheet.create({
  lines: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  line: { flexGrow: 1, flexBasis: 130 },
});
