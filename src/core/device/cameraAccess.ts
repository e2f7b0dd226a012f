import { useEffect, useState } from 'react';
import { Linking } from 'react-native';

/** Loaded with the first use of the camera. */
export const expoCamera = () => require('expo-camera') as typeof import('expo-camera');

/** Asks for the camera. Once a user has refused for good, only the system's settings can give it back. */
async function askForCamera(maySendToSettings: boolean): Promise<boolean> {
  const { Camera } = expoCamera();
  const current = await Camera.getCameraPermissionsAsync();
  if (current.granted) return true;
  if (current.canAskAgain) return (await Camera.requestCameraPermissionsAsync()).granted;
  if (maySendToSettings) await Linking.openSettings();
  return false;
}

/**
 * Whether the camera may be used, undefined until the user has answered; and how to ask again. Asking again may lead
 * to the system's settings; the first asking does so only for a caller that has no button for it.
 */
export function useCameraAccess({
  settingsAtOnce = false,
} = {}): [allowed: boolean | undefined, ask: () => void] {
  const [allowed, setAllowed] = useState<boolean>();
  const ask = (maySendToSettings: boolean) => {
    askForCamera(maySendToSettings).then(setAllowed, () => setAllowed(false));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the user is asked once, at the opening
  useEffect(() => ask(settingsAtOnce), []);
  return [allowed, () => ask(true)];
}
