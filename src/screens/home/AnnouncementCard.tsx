/*
 * Draws one announcement as a card that can be pressed, coloured by its level. The caller decides
 * through the props how much it tells: the unread mark and the short text are both optional. The
 * card keeps no state and hands the whole item back on a press.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { t } from '@/core/texts';
import { AnnouncementLevelColors, defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { AnnouncementItem, Segment } from './announcements';

const { colors } = defaultTheme;

/**
 * A level that is missing or has no colours of its own gets those of level 1, so the card always
 * has a tint and a background.
 */
const levelColors = (level: number | undefined) =>
  AnnouncementLevelColors[level as keyof typeof AnnouncementLevelColors] ?? AnnouncementLevelColors[1];

interface AnnouncementCardProps {
  item: AnnouncementItem;
  /**
   * Gets the item itself, so a list can pass one function to all its cards.
   */
  onPress: (item: AnnouncementItem) => void;
  /** The unread ones are marked in their own segment. */
  selectedSegment?: Segment | '-1';
  /** False shows the short text under the subject. */
  isMainPage?: boolean;
  /**
   * Applied after the card's own styles and can override them, even the border colour. Only the
   * pressed look comes later.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The unread mark needs the segment '0'. Any other segment, or none, leaves it out, whatever the
 * item says about itself.
 */
export function AnnouncementCard({
  item,
  onPress,
  selectedSegment,
  isMainPage = true,
  containerStyle,
}: AnnouncementCardProps) {
  const { tint, background } = levelColors(item.seviye);
  return (
    <Pressable
      style={({ pressed }) => [styles.card, { borderColor: tint }, containerStyle, pressed && styles.pressed]}
      onPress={() => onPress(item)}
      accessibilityRole="button"
    >
      <View style={styles.texts}>
        {selectedSegment === '0' && <Label text={t('NotRead')} type="LabelLabel2" style={styles.unread} />}
        <Label text={item.konu} type="mediumExtraBold" />
        {!isMainPage && <Label text={item.aciklama} type="small" style={styles.more} />}
      </View>
      <View style={[styles.icon, { backgroundColor: background }]}>
        <Icons.Announcement width={24} height={24} fill={tint} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.White,
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: 4 },
  unread: { color: colors.Grey },
  more: { color: colors.DimGray },
  icon: { width: 44, height: 44, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
