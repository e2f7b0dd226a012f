import Constants from 'expo-constants';

const LOCAL_SERVICE_PORT = process.env.EXPO_PUBLIC_SERVICE_PORT ?? 4000;

/** Where a site without a host of its own is found: the computer that this phone got the application from. */
export const servedFrom = (): string =>
  `http://${Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost'}:${LOCAL_SERVICE_PORT}`;
