import { useFonts } from 'expo-font';
import { faces } from './faces';

/** Whether the screens can be drawn: until the faces are there, a phone would use its own font, and keep to it. */
export function useFacesReady(): boolean {
  const [loaded, failure] = useFonts(faces);
  return loaded || failure !== null;
}
