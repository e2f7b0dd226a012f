import { useFonts } from 'expo-font';
import { Platform } from 'react-native';

/** Each face of Poppins is a family of its own. */
const faces = {
  Poppins: require('@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'),
  'Poppins-Light': require('@expo-google-fonts/poppins/300Light/Poppins_300Light.ttf'),
  'Poppins-Medium': require('@expo-google-fonts/poppins/500Medium/Poppins_500Medium.ttf'),
  'Poppins-SemiBold': require('@expo-google-fonts/poppins/600SemiBold/Poppins_600SemiBold.ttf'),
};

/**
 * Whether the screens can be drawn. A browser changes the letters on the spot when a face arrives, so nothing waits
 * for it there; a phone would keep its own font, but has the faces in the application.
 */
export function useFacesReady(): boolean {
  const [loaded, failure] = useFonts(faces);
  return loaded || failure !== null || Platform.OS === 'web';
}
