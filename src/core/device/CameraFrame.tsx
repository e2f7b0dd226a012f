/*
 * Lays a close button and a shutter over whatever live picture it is given. It holds no state: the
 * caller's `ready` and `busy` decide whether the shutter or a spinner is drawn, and presses go
 * back through the two callbacks. The layer of controls lets touches between its buttons through
 * to the picture.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/core/theme/colors';

interface CameraFrameProps {
  /** The camera's live picture. */
  children: ReactNode;
  /**
   * Until this is true a small spinner stands in for the shutter; a large one means `busy`.
   */
  ready: boolean;
  /** A picture is being taken or worked on. */
  busy: boolean;
  /**
   * Can't be called while `busy` is set, since the shutter is then not drawn.
   */
  onShutter: () => void;
  /**
   * May come in the middle of a capture, as the close button stays throughout.
   */
  onClose: () => void;
}

/** The controls over the live picture. Closing is possible from the start, also without a camera. */
export const CameraFrame = ({ children, ready, busy, onShutter, onClose }: CameraFrameProps) => (
  <View style={styles.place}>
    {children}
    <View style={[StyleSheet.absoluteFill, styles.controls]} pointerEvents="box-none">
      <Pressable accessibilityRole="button" accessibilityLabel="Kapat" style={styles.close} onPress={onClose}>
        <Svg width={20} height={20} viewBox="0 0 20 20">
          <Path d="M4 4l12 12M16 4L4 16" stroke={colors.White} strokeWidth={2.5} strokeLinecap="round" />
        </Svg>
      </Pressable>
      {ready && !busy ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Fotoğraf çek"
          style={({ pressed }) => [styles.shutter, pressed && styles.pressed]}
          onPress={onShutter}
        />
      ) : (
        <ActivityIndicator
          size={busy ? 'large' : 'small'}
          color={colors.White}
          style={styles.wait}
          accessibilityLabel="Yükleniyor"
        />
      )}
    </View>
  </View>
);

/**
 * `wait` is as high as `shutter`, 100, so the spinner appears where the shutter's centre was.
 */
const styles = StyleSheet.create({
  place: { flex: 1, backgroundColor: colors.Black },
  controls: { justifyContent: 'space-between', alignItems: 'center', padding: 24 },
  close: {
    alignSelf: 'flex-end',
    width: 48,
    height: 48,
    borderRadius: 24,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  shutter: { width: 100, height: 100, borderRadius: 50, borderWidth: 8, borderColor: colors.White },
  pressed: { opacity: 0.5 },
  wait: { height: 100 },
});
