/*
 * Lays a captured picture over the whole window and leaves the decision to the caller: one button
 * discards it, the other sends it. It holds no state, so the caller has to take it away after
 * either choice.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { FullPage } from '@/components/widgets/layers/FullPage';

interface CapturePhotoShowProps {
  /** A JPEG as base64. */
  image: string;
  /**
   * Runs for "Tekrar" and also when the page is closed, for instance by the phone's back button,
   * so leaving never sends the picture.
   */
  cancelImage: () => void;
  postImage: () => void;
}

/** Shows a captured picture before it is sent. */
export const CapturePhotoShow = ({ image, cancelImage, postImage }: CapturePhotoShowProps) => (
  <FullPage name="Çekilen resim" onClose={cancelImage}>
    <Image source={{ uri: `data:image/jpeg;base64,${image}` }} resizeMode="contain" style={styles.picture} />
    <View style={styles.buttons}>
      <Button type="delete" text="Tekrar" onPress={cancelImage} style={styles.button} />
      <Button type="primary" text="Yükle" onPress={postImage} style={styles.button} />
    </View>
  </FullPage>
);

/**
 * The picture takes 70% of the height, which leaves the rest for the buttons; `flex: 1` gives both
 * the same width.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: '70%' },
  buttons: { flexDirection: 'row', gap: 16, padding: 24 },
  button: { flex: 1 },
});
