import { Platform } from 'react-native';
import { removeTemporaryFile } from './temporaryFile';

const STEP = 10;

interface PictureLimits {
  /** Longest side in pixels; smaller pictures keep their size. */
  box: number;
  /** Most bytes. Without it the service alone decides. */
  limit?: number;
  /** Where to start, in per cent. Handing on the last picture's quality spares the next one the same steps. */
  quality?: number;
}

interface ShrunkPicture {
  /** A JPEG, without any prefix. */
  base64: string;
  quality: number;
}

const sizeOf = (base64: string) => (base64.replace(/=+$/, '').length * 3) >> 2;

/**
 * Makes a captured or picked picture small enough to send; nothing comes back when even the poorest quality is too
 * large. Patients' pictures don't stay on the device: the given file is removed too.
 */
export async function shrinkPicture(
  uri: string,
  { box, limit = Number.POSITIVE_INFINITY, quality = 100 }: PictureLimits,
): Promise<ShrunkPicture | undefined> {
  const { ImageManipulator, SaveFormat } =
    require('expo-image-manipulator') as typeof import('expo-image-manipulator');
  const files = [uri];
  try {
    const work = ImageManipulator.manipulate(uri);
    let picture = await work.renderAsync();
    const { width, height } = picture;
    const isLarge = Math.max(width, height) > box;
    // What a browser's picture leaves transparent would be black in a JPEG.
    if (Platform.OS === 'web') work.extent({ backgroundColor: '#fff', width, height });
    if (isLarge) work.resize(width > height ? { width: box } : { height: box });
    if (isLarge || Platform.OS === 'web') picture = await work.renderAsync();
    for (let next = quality; next >= 0; next -= STEP) {
      const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: next / 100, base64: true });
      files.push(saved.uri);
      if (saved.base64 && sizeOf(saved.base64) <= limit) return { base64: saved.base64, quality: next };
    }
    return undefined;
  } finally {
    for (const file of files) removeTemporaryFile(file);
  }
}
