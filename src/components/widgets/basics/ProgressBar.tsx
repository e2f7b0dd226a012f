/*
 * Draws a track with a coloured part whose width is the share of pages reached, and gives a screen
 * reader the same state as a page count.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';

interface ProgressBarProps {
  /** The page now shown, counted from 1. */
  currentProgress: number;
  /**
   * Has to be above 0, since the width is divided by it.
   */
  allProgress: number;
}

/** How far the user has come through the pages of a form. */
export function ProgressBar({ currentProgress, allProgress }: ProgressBarProps) {
  // Page 2 of 5 gives 40, so the fill is 40% wide; the last page gives exactly 100.
  const percent = (currentProgress / allProgress) * 100;
  // A full bar needs no round end of its own, because the track cuts it off at its own corners.
  const endRadius = percent === 100 ? 0 : 6;
  return (
    <View
      style={styles.track}
      accessibilityRole="progressbar"
      aria-label={`${t('Page')} ${currentProgress}/${allProgress}`}
      aria-valuemin={0}
      aria-valuemax={allProgress}
      aria-valuenow={currentProgress}
    >
      <View
        style={[
          styles.fill,
          { width: `${percent}%`, borderTopRightRadius: endRadius, borderBottomRightRadius: endRadius },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: '100%',
    height: 8,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: defaultTheme.colors.Solitude50,
  },
  fill: { height: 8, backgroundColor: defaultTheme.colors.LimeGreen },
});
