/*
 * Centres one heading vertically in a box 80 high; the caller's `style` comes after the box's own,
 * so it can change that height.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Label } from './Label';

interface CustomHeaderProps {
  headerText: string;
  style?: StyleProp<ViewStyle>;
}

/** The large title inside a screen. */
export const CustomHeader = ({ headerText, style }: CustomHeaderProps) => (
  <View style={[styles.row, style]}>
    <Label text={headerText} type="smallHeader" />
  </View>
);

const styles = StyleSheet.create({ row: { justifyContent: 'center', height: 80 } });
