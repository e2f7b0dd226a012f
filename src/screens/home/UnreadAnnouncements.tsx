/*
 * Loads a short list of unread announcements and lays them out as a row of cards that snaps into
 * place. A pressed card is put in `opened`, which the sheet shares: when the sheet moves on to
 * another item, the row scrolls along. Confirming reloads the list. The outer view and the sheet
 * stay mounted even with no items, so the width is measured all the same.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import { AppWidth } from '@/core/theme';
import { AnnouncementCard } from './AnnouncementCard';
import { AnnouncementSheet } from './AnnouncementSheet';
import { type AnnouncementItem, getAnnouncements } from './announcements';
import { BlockTitle } from './BlockTitle';

/**
 * Used for the space between cards, the snap interval and the scroll target; these must agree, or
 * the cards stop off their edge.
 */
const GAP = 12;
/** Enough of the next card stays in sight to tell that there is one. */
const PEEK = 22;

/** The user's newest unread announcements, side by side; nothing stands here when all are read. */
export function UnreadAnnouncements() {
  const { data, failure, reload } = useLoad(() => dataOf(getAnnouncements('0', 1, 6)), []);
  useFresh(reload, 'changed');
  const items = data ?? [];
  const [opened, setOpened] = useState<AnnouncementItem>();
  // The app's width stands in until the first layout reports the real one.
  const [width, setWidth] = useState(AppWidth);
  const row = useRef<ScrollView>(null);
  // With an app width of 390 and a block of 358, min(320, 336) gives 320. In a block of 320 it is
  // min(320, 298), so 298, and after the gap of 12 the next card shows 10.
  const slide = Math.min(AppWidth - 70, width - PEEK);

  // Is -1 when no item has the opened id, and the row then stays where it is.
  const position = items.findIndex(({ id }) => id === opened?.id);
  useEffect(() => {
    // The third card at a slide of 320 starts at 2 * (320 + 12) = 664. As `slide` is a dependency,
    // a change of width brings the opened card back into line.
    if (position >= 0) row.current?.scrollTo({ x: position * (slide + GAP) });
  }, [position, slide]);

  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {!data && failure ? (
        <>
          <BlockTitle text={t('Announcements')} onSeeAll={() => navigate('AnnouncementsScreen')} />
          <LoadFailure onRetry={reload} />
        </>
      ) : null}
      {items.length > 0 && (
        <>
          <BlockTitle text={t('Announcements')} onSeeAll={() => navigate('AnnouncementsScreen')} />
          <ScrollView
            ref={row}
            horizontal
            snapToInterval={slide + GAP}
            decelerationRate="fast"
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.slides}
          >
            {items.map((item) => (
              <AnnouncementCard
                key={item.id}
                item={item}
                selectedSegment="-1"
                isMainPage
                containerStyle={[styles.slide, { width: slide }]}
                onPress={setOpened}
              />
            ))}
          </ScrollView>
        </>
      )}
      <AnnouncementSheet
        items={items}
        opened={opened}
        onOpen={setOpened}
        height="80%"
        onConfirmed={reload}
        endsWithLast
      />
    </View>
  );
}

/**
 * The width isn't here because it depends on the measured block and is set on each card.
 */
const styles = StyleSheet.create({
  slides: { gap: GAP },
  slide: { height: 80 },
});
