/*
 * Shows the faces of two lists as two rows and reports the id of the one pressed. The choice lives
 * with the caller: a face changes its picture only when the new `value` comes back in.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import {
  PainAssesmentInfoConstants,
  painIntensitySelectionList1,
  painIntensitySelectionList2,
} from '@/core/theme';

interface EmojiTableProps {
  /**
   * Compared strictly with each id, so 0 can be a choice, while null and undefined leave all faces
   * unchosen.
   */
  value?: number | null;
  onSelect: (id: number) => void;
}

/** Six faces to tell how strong a pain is. */
export function EmojiTable({ value, onSelect }: EmojiTableProps) {
  // The id of a list's first face is the row's key, so the two lists mustn't begin with the same
  // id.
  return [painIntensitySelectionList1, painIntensitySelectionList2].map((faces) => (
    <View key={faces[0]?.id} style={styles.row} accessibilityRole="radiogroup">
      {faces.map(({ id, selectedImg: Chosen, notSelectedImg: Other }) => (
        <Pressable
          key={id}
          onPress={() => onSelect(id)}
          style={styles.face}
          accessibilityRole="radio"
          accessibilityLabel={t(PainAssesmentInfoConstants[id]?.textNormal ?? '')}
          aria-checked={id === value}
        >
          {id === value ? <Chosen /> : <Other />}
        </Pressable>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: 10 },
  face: { marginHorizontal: 5 },
});
