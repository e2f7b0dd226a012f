import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform } from 'react-native';
import { BackButton } from '@/components/widgets/basics/BackButton';
import { CustomScreenHeader } from '@/components/widgets/basics/CustomScreenHeader';
import { isTablet } from '@/core/theme';

/**
 * A phone draws its own back button. The one for browsers speaks English, is a link to no real address, and pushes
 * long titles off a narrow screen when it shows its word.
 */
const browserBackButton: NativeStackNavigationOptions = {
  headerLeft: ({ canGoBack, href, ...button }) =>
    canGoBack && <BackButton {...button} displayMode={isTablet ? undefined : 'minimal'} />,
};

/** What the root stack and the stacks of the tabs have in common. */
export const stackOptions: NativeStackNavigationOptions = {
  animation: 'slide_from_right',
  headerTitle: ({ children }) => <CustomScreenHeader title={children} />,
  ...(Platform.OS === 'web' && browserBackButton),
};
