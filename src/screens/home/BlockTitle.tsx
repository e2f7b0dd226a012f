/*
 * Draws a bold title and, when `onSeeAll` is given, a pressable label at the other end of the row;
 * without the callback the title stands alone.
 */
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';

const { colors } = defaultTheme;

/** The heading of a block of the dashboard, with the way to everything of its kind. */
export function BlockTitle({ text, onSeeAll }: { text: string; onSeeAll?: () => void }) {
  return (
    <View style={styles.row}>
      <Label text={text} type="descriptionBold" />
      {onSeeAll && (
        <Label
          text={t('SeeAll')}
          type="smallMedium"
          style={styles.link}
          containerStyle={styles.press}
          rightIcon={Icons.IndicatorRight}
          iconSize={12}
          iconProps={{ fill: colors.NeonBlue }}
          onPress={onSeeAll}
        />
      )}
    </View>
  );
}

/**
 * The minimum height of 44 in `row` keeps the heading from shrinking when there is no link, and in
 * `press` it gives the small text a taller area to touch.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginTop: 12,
  },
  press: { minHeight: 44 },
  link: { color: colors.NeonBlue },
});
