/*
 * Draws a row of equally wide captions and reports the index of the one pressed. It keeps no
 * selection of its own: the mark moves only when the screen passes another `selected`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Label } from '@/components/Label';
import { defaultTheme, isTablet } from '@/core/theme';

const { colors } = defaultTheme;

interface CaptionTabsProps {
  /**
   * Each caption is also its tab's React key, so no two may be the same.
   */
  captions: readonly string[];
  selected: number;
  /**
   * Gets the caption's index from 0, also when the tab pressed is the chosen one already.
   */
  onSelect: (tab: number) => void;
}

/** Captions above the parts of a screen. The screen decides when a part can show: its rows may have to be asked for. */
export const CaptionTabs = ({ captions, selected, onSelect }: CaptionTabsProps) => (
  <View style={styles.row} accessibilityRole="tablist">
    {captions.map((caption, tab) => {
      // A `selected` outside the captions marks none of them.
      const chosen = tab === selected;
      return (
        <Pressable
          key={caption}
          style={[styles.tab, chosen && styles.chosen]}
          onPress={() => onSelect(tab)}
          accessibilityRole="tab"
          accessibilityLabel={caption}
          aria-selected={chosen}
        >
          <Label text={caption} type={chosen ? 'mediumBold' : 'medium'} style={styles.text} />
        </Pressable>
      );
    })}
  </View>
);

/**
 * Every tab carries the 3 wide bottom border, transparent until chosen; only its colour changes,
 * so the captions don't jump.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingHorizontal: isTablet ? '15%' : 24,
    borderBottomWidth: 1,
    borderBottomColor: colors.Solitude50,
    backgroundColor: colors.White,
  },
  tab: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 3,
    borderBottomColor: colors.Transparent,
  },
  chosen: { borderBottomColor: colors.NeonBlue },
  text: { textAlign: 'center' },
});
