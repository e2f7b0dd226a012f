import { Dimensions, PixelRatio, Platform } from 'react-native';

function isPhoneSystemTablet(): boolean {
  const { DeviceType, deviceType } = require('expo-device') as typeof import('expo-device');
  return deviceType === DeviceType.TABLET;
}

// In a browser the application's window is the device; its own verdict would call every computer a desktop.
const { width, height } = Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen');

export const isTablet = Platform.OS === 'web' ? Math.min(width, height) >= 600 : isPhoneSystemTablet();

/** The size that sheets and pictures are measured by. Taken once: it doesn't follow a later rotation. */
export const AppWidth = isTablet ? width * 0.85 : width;
export const AppHeight = isTablet ? height * 0.85 : height;

/** Device pixels of a layout size on Android; the other phone platform takes layout sizes as they are. */
export const getPixelSize = (size: number) =>
  Platform.OS === 'android' ? PixelRatio.getPixelSizeForLayoutSize(size) : size;
