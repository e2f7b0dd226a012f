/*
 * Draws the two marks of a form field with several picks: a count laid over the field, and a
 * bubble for a pick that can be taken back. Neither keeps state; the caller passes the picks and
 * removes one when `onRemove` is called.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { holdSecondPress } from '@/core/state/secondPress';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { Label } from '../basics/Label';

const { colors } = defaultTheme;

/** The number of picks, on the right end of the field that shows the first one. */
export function PickCount({ count, least = 2 }: { count: number; least?: number }) {
  // Below `least` nothing is drawn: by default 0 and 1 stay blank, and 3 reads "+3", the full
  // count. Without pointer events, a press on the count reaches the field beneath.
  return (
    count >= least && (
      <View style={styles.count} pointerEvents="none">
        <Text style={styles.countText}>+{count}</Text>
      </View>
    )
  );
}

/** A picked row of a form; a press takes the pick back. */
export function PickBubble({ text, onRemove }: { text: string | undefined; onRemove: () => void }) {
  return (
    <Pressable
      style={styles.bubblePlace}
      onPress={() => {
        // The next pick moves up.
        holdSecondPress();
        // Comes after the hold, which is thus in place before the list changes.
        onRemove();
      }}
      accessibilityRole="button"
      accessibilityLabel={`${text ?? ''}, kaldır`}
    >
      <View style={styles.bubble}>
        <Label text={text} type="small" numberOfLines={1} containerStyle={styles.bubbleText} />
        <View style={styles.remove}>
          <Icons.Close width={12} height={12} fill={colors.Grey} />
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The bubble is as wide as its text up to the full width; then the text is cut to one line while
 * the cross keeps its size.
 */
const styles = StyleSheet.create({
  count: {
    position: 'absolute',
    right: 10,
    bottom: 16,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#5C5C5C',
    backgroundColor: '#BDBDBD',
  },
  countText: { color: '#5C5C5C', fontFamily: 'Poppins-SemiBold', fontSize: 14 },
  bubblePlace: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 4, paddingTop: 4 },
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: colors.Silver,
    borderRadius: 20,
  },
  bubbleText: { flexShrink: 1 },
  remove: { flexShrink: 0 },
});
