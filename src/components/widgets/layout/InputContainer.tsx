/*
 * Draws a thin rounded frame with some padding around whatever it is given; `containerStyle` comes
 * last and so overrides the frame's own values.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { defaultTheme } from '@/core/theme';

/** Encloses a group of inputs. */
export function InputContainer({
  children,
  containerStyle,
}: {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}) {
  return <View style={[styles.box, containerStyle]}>{children}</View>;
}

const styles = StyleSheet.create({
  box: { padding: 10, borderWidth: 0.2, borderRadius: 14, borderColor: defaultTheme.colors.RoyalBlue },
});
