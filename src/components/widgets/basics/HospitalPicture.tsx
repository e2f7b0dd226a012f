/*
 * Decides between an image and the drawing given as `children`, by what the picture table holds
 * under the name. The two string entries mean that there is no file, and one of them also sets a
 * caveat above the drawing.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { hospitalPictures, type PictureName } from '@/assets/images/hospitalPictures';
import { defaultTheme } from '@/core/theme';
import { Label } from './Label';

/** The hospital's own file of this name; as long as there is none, `children`. */
export function HospitalPicture({ name, children }: { name: PictureName; children: ReactNode }) {
  const source = hospitalPictures[name];
  // Whatever isn't one of the two words goes to Image as its source, and `children` aren't
  // rendered at all.
  if (source !== 'ourGuidance' && source !== 'ourDrawing')
    return <Image source={source} resizeMode="contain" style={styles.file} />;
  return (
    <>
      {source === 'ourGuidance' && (
        <Label
          text="Genel bilgidir; hastanenin onaylı talimatı değildir."
          type="smallBold"
          containerStyle={styles.caveat}
        />
      )}
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  file: { width: '100%', height: 500 },
  caveat: {
    marginBottom: 12,
    padding: 10,
    borderRadius: 10,
    backgroundColor: defaultTheme.colors.YellowOrange50,
  },
});
