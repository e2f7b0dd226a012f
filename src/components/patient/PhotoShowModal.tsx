/*
 * Shows a photo on a full page with the organisation's name repeated over it in seven faint lines.
 * The photo comes from the caller as bare base64 without a data prefix, the name from the app
 * state, and closing is left to the caller through onClose.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { FullPage } from '@/components/widgets/layers/FullPage';
import { useAppSelector } from '@/core/state/store';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

interface PhotoShowModalProps {
  /** base64 */
  photo: string;
  /**
   * Called by the close button and handed to FullPage as well, so both ways out end in the same
   * place.
   */
  onClose: () => void;
}

/** A patient's photo with the organisation's name across it, so that a copy tells where it comes from. */
export function PhotoShowModal({ photo, onClose }: PhotoShowModalProps) {
  const organisation = useAppSelector((state) => state.appState.organisation);
  return (
    <FullPage name="Hasta resmi" onClose={onClose}>
      <Pressable accessibilityRole="button" accessibilityLabel="Kapat" onPress={onClose} style={styles.close}>
        <Icons.Close width={16} height={16} fill={colors.Jaguar} />
      </Pressable>
      <View style={styles.middle}>
        <View style={styles.photo}>
          <Image
            source={{ uri: `data:image/jpeg;base64,${photo}` }}
            resizeMode="contain"
            style={StyleSheet.absoluteFill}
            accessibilityLabel="Hasta resmi"
          />
          {Array.from({ length: 7 }, (_, line) => (
            <Label key={line} text={organisation} numberOfLines={1} style={styles.mark} />
          ))}
        </View>
      </View>
    </FullPage>
  );
}

/**
 * The image fills its square absolutely and so takes no room in the layout. The seven marks are
 * then the only children that space-between spreads over the 300 points of height, and as later
 * siblings they are drawn over the picture.
 */
const styles = StyleSheet.create({
  close: {
    alignSelf: 'flex-end',
    width: 48,
    height: 48,
    margin: 24,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.LightBlue,
  },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 96 },
  photo: { width: 300, height: 300, alignItems: 'center', justifyContent: 'space-between' },
  mark: { fontSize: 20, color: colors.White, opacity: 0.2 },
});
