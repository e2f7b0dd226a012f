/*
 * Picks the root screens that exist from two flags in the store and gives them to one native
 * stack. The screens stand in tables, mostly as functions that require their module, so a screen's
 * code is loaded when the navigator first asks for it. Loading this module starts the set-up of
 * the texts and forgets the stored session, before Main is drawn. Main's effects then connect
 * shaking and the browser's Back, and fetch the tabs early.
 */
import { DefaultTheme, NavigationContainer, type Theme } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { Platform } from 'react-native';
import { ErrorBoundary } from '@/components/widgets/layers/ErrorBoundary';
import { env, storePage } from '@/core/deployment';
import { onShake } from '@/core/device/shake';
import { navigate, navigationRef } from '@/core/navigation/navigate';
import type { RootRoute } from '@/core/navigation/routes';
import { forgetStoredSession } from '@/core/session/signOut';
import { isBusy } from '@/core/state/busy';
import { useAppSelector } from '@/core/state/store';
import { setI18nConfig, t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { followBrowserBack } from './browserBack';
import { stackOptions } from './stackOptions';
import { loadTabs, Tabs } from './Tabs';

const { colors } = defaultTheme;

// Nobody waits for this, so code that runs while the module loads can't count on the texts being
// there.
void setI18nConfig();
// Here, since Android can draw everything anew while somebody is signed in.
forgetStoredSession();

/**
 * Each weight is a font family of its own, so fontWeight stays normal throughout; a bold weight on
 * top would ask the platform to thicken or replace the face.
 */
const theme: Theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: colors.NeonBlue, background: colors.White, text: colors.Jaguar },
  fonts: {
    regular: { fontFamily: 'Poppins', fontWeight: 'normal' },
    medium: { fontFamily: 'Poppins-Medium', fontWeight: 'normal' },
    bold: { fontFamily: 'Poppins-SemiBold', fontWeight: 'normal' },
    heavy: { fontFamily: 'Poppins-SemiBold', fontWeight: 'normal' },
  },
};

interface RootScreen {
  name: RootRoute;
  screen: () => ComponentType;
  options?:
    | NativeStackNavigationOptions
    | ((given: { route: { params?: object } }) => NativeStackNavigationOptions);
}

const titled = (title: string): NativeStackNavigationOptions => ({ headerShown: true, title });

const signedOut: RootScreen[] = [
  { name: 'SignInDetailScreen', screen: () => require('@/screens/signIn/SignInDetail').SignInDetail },
  {
    name: 'Register',
    screen: () => require('@/screens/signIn/Register').Register,
    options: titled('Kayıt Ol'),
  },
];
// Put in front because the stack opens with its first screen: a DEV build starts at SignInScreen,
// any other at SignInDetailScreen.
if (env === 'DEV') {
  signedOut.unshift({
    name: 'SignInScreen',
    screen: () => require('@/screens/signIn/SignInScreen').SignInScreen,
  });
}

const signedIn: RootScreen[] = [{ name: 'TabNavigator', screen: () => Tabs }];

const secondFactor: RootScreen[] = [
  { name: 'TwoFactorAuthScreen', screen: () => require('@/screens/signIn/TwoFactorAuth').TwoFactorAuth },
];

/**
 * Added whether or not somebody is signed in, and placed last so that none of them becomes the
 * first screen of the stack.
 */
const always: RootScreen[] = [
  {
    name: 'PdfViewer',
    screen: () => require('@/screens/shell/PdfViewer').PdfViewer,
    // The title comes from whoever opens the viewer; without parameters or a pdfTitle the header
    // stays empty.
    options: ({ route }) => titled((route.params as { pdfTitle?: string } | undefined)?.pdfTitle ?? ''),
  },
  {
    name: 'BarcodeScanner',
    screen: () => require('@/screens/shell/BarcodeScanner').BarcodeScanner,
    // A function, so that t runs when the navigator asks for the options and not while the module
    // loads, when the texts may not be ready.
    options: () => titled(t('BarcodeRead')),
  },
  {
    name: 'TrafficInspector',
    screen: () => require('@/screens/shell/TrafficInspector').TrafficInspector,
    options: titled('Traffic inspector'),
  },
];

const Stack = createNativeStackNavigator();

/** The root navigator: the signed-out screens or the tabs, and what opens above either. */
export function Main() {
  const isLoggedIn = useAppSelector((state) => state.appState.isLoggedIn);
  const isTwoFA = useAppSelector((state) => state.appState.isTwoFA);

  useEffect(() => {
    // The module is required inside the condition, so other variants and platforms, or a package
    // without a store page, never run it.
    if (env === 'PREP' && Platform.OS === 'android' && storePage) {
      void require('./androidMarket').androidMarket();
    }
    // Not under the cover: the way back after a save would close the inspector, and leave the form open.
    return onShake(() => {
      if (!isBusy()) navigate('TrafficInspector');
    });
  }, []);

  useEffect(followBrowserBack, []);

  // Fetched while the user types, and not before there is something to type into.
  useEffect(() => {
    // This is only a head start, so a failed fetch is swallowed here instead of surfacing as an
    // unhandled rejection.
    const timer = setTimeout(() => loadTabs().catch(() => undefined), 1000);
    return () => clearTimeout(timer);
  }, []);

  // The order matters, since the first entry is where the stack opens. Signed out with isTwoFA
  // set, the list is the signed-out screens, then TwoFactorAuthScreen, then the shared ones. When
  // isTwoFA is cleared, its screen leaves the list, and the navigator closes it if it is open.
  const routes = [...(isLoggedIn ? signedIn : signedOut), ...(isTwoFA ? secondFactor : []), ...always];
  return (
    <NavigationContainer ref={navigationRef} theme={theme} documentTitle={{ enabled: false }}>
      <Stack.Navigator
        screenLayout={({ children }) => <ErrorBoundary>{children}</ErrorBoundary>}
        screenOptions={{
          ...stackOptions,
          headerShown: false,
          headerBackButtonDisplayMode: 'minimal',
          headerBackTitle: '',
        }}
      >
        {routes.map(({ name, screen, options }) => (
          <Stack.Screen
            key={name}
            name={name}
            // Signing in or out closes every open screen, those of both sets included.
            navigationKey={String(isLoggedIn)}
            getComponent={screen}
            options={options}
          />
        ))}
      </Stack.Navigator>
    </NavigationContainer>
  );
}
