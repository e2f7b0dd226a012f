import { type StyleProp, View, type ViewStyle } from 'react-native';

/** A colour and what it stands for. */
export interface ColorMeaning {
  color: string;
  label?: string;
}

/** A dot or a ground in that colour; the label is for those who can't see it. */
export const Colored = ({ color, label, style }: ColorMeaning & { style: StyleProp<ViewStyle> }) => (
  <View
    {...(label && { accessible: true, accessibilityRole: 'image', accessibilityLabel: label.trim() })}
    style={[style, { backgroundColor: color }]}
  />
);
