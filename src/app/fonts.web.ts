import { Asset } from 'expo-asset';
import { faces } from './faces';

for (const [family, file] of Object.entries(faces)) {
  const source = `url(${Asset.fromModule(file).uri})`;
  document.fonts.add(new FontFace(family, source, { display: 'swap' }));
}

/** A browser fetches a face when a text first needs it, and changes the letters on the spot. */
export const useFacesReady = () => true;
