import { Dimensions, Platform, useWindowDimensions } from 'react-native';

function isPhoneSystemTablet(): boolean {
  const { DeviceType, deviceType } = require('expo-device') as typeof import('expo-device');
  return deviceType === DeviceType.TABLET;
}

// In a browser the application's window is the device; its own verdict would call every computer a desktop.
const { width, height } = Dimensions.get(Platform.OS === 'web' ? 'window' : 'screen');

export const isTablet = Platform.OS === 'web' ? Math.min(width, height) >= 600 : isPhoneSystemTablet();

/** A phone held sideways: frames then spend less height on empty space. */
export const useIsLow = () => useWindowDimensions().height < 480;

const usable = (whole: number) => (isTablet ? whole * 0.85 : whole);

/** The width that pictures are measured by. Taken once: it doesn't follow a later rotation. */
export const AppWidth = usable(width);

/** The same for a layout that must fit however the device is held. */
export const useAppWidth = () => usable(useWindowDimensions().width);
