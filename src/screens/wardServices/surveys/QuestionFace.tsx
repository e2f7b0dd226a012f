/*
 * Draws the field that opens the answers of a survey question, with the caption above the picked
 * answer. It has the type of PickFace, so SelectBottomSheet can take it as its Face.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import type { PickFace } from '@/components/widgets/pickers/PickFace';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/** A pick field that grows with its caption: questions must be read to their end. */
export const QuestionFace: typeof PickFace = ({ text, label, onPress }) => (
  <Pressable
    style={({ pressed }) => [styles.box, pressed && styles.pressed]}
    onPress={onPress}
    disabled={!onPress}
    accessibilityRole="button"
    accessibilityLabel={[label, text].filter(Boolean).join(', ')}
  >
    <View style={styles.texts}>
      <Label text={label} type="smallMedium" />
      {text ? <Label text={text} type="normalMedium" style={{ color: colors.NeonBlue }} /> : null}
    </View>
    <Icons.IndicatorDown width={20} height={20} />
  </Pressable>
);

/**
 * The box has a minimum height instead of a fixed one, which lets long captions wrap. flex: 1 on
 * the texts gives them the width the arrow leaves.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginTop: 9,
    marginBottom: 3,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: colors.NeonBlue,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
});
