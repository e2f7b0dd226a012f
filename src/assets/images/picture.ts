/*
 * Size and style props for pictures, optional so each can set defaults.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export interface PictureProps {
  width?: number | string;
  height?: number | string;
  style?: StyleProp<ViewStyle>;
}
