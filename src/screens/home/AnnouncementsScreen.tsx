/*
 * Lists announcements under three segments, each with its own call of the paging hook, and shows
 * the rows of the chosen one. Choosing goes through `select`, which also records the segment in
 * `visited`; that list sets the flag that the hooks of '1' and '2' get and tells `reloadAll` what
 * to ask again. The search text narrows only the rows loaded so far. A pressed card is put in
 * `opened`, which is handed to the sheet together with the unfiltered rows.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { CustomHeader } from '@/components/widgets/basics/CustomHeader';
import { Segments } from '@/components/widgets/inputs/Segments';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { t } from '@/core/texts';
import { useIsLow } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { AnnouncementCard } from './AnnouncementCard';
import { AnnouncementSheet } from './AnnouncementSheet';
import type { AnnouncementItem, Segment } from './announcements';
import { useAnnouncementPages } from './useAnnouncementPages';
import { useOnceTrue } from './useOnceTrue';

/** Everything that the hospital has told the user, read and unread. */
export function AnnouncementsScreen() {
  const [segment, setSegment] = useState<Segment>('0');
  // Grows and never shrinks: `select` adds a segment only when it is missing, so `reloadAll` asks
  // each one once.
  const [visited, setVisited] = useState<Segment[]>(['0']);
  // All three hooks run on every render in the same order, as React demands; the segment is picked
  // from their results afterwards.
  const pages = {
    '0': useAnnouncementPages('0', true),
    '1': useAnnouncementPages('1', visited.includes('1')),
    '2': useAnnouncementPages('2', visited.includes('2')),
  };
  const { rows, loading, failure, loadNext, reload } = pages[segment];
  // The match is case-sensitive and ignores spaces at the ends of the typed text, so ' ab ' looks
  // for 'ab'. A row without `konu` shows only while the field is empty.
  const [searchText, setSearchText] = useState('');
  const [opened, setOpened] = useState<AnnouncementItem>();
  // Held sideways, a phone would have no room for a whole card under the large title.
  const isLow = useIsLow();

  /** A segment without rows is asked for each time it is chosen. */
  const select = (next: Segment) => {
    setSegment(next);
    if (!visited.includes(next)) setVisited([...visited, next]);
    else if (pages[next].rows.length === 0) void pages[next].reload();
  };
  const reloadAll = () => {
    for (const each of visited) void pages[each].reload();
  };
  // As '0' counts as visited from the start, this goes back to the unread ones and reloads them
  // only when they have no rows.
  useReloadOnFocus(() => select('0'));
  useFresh(reloadAll, 'changed');
  const answered = useOnceTrue(!loading);
  if (!answered) return <Container />;

  return (
    <Container style={styles.screen}>
      {!isLow && <CustomHeader headerText={t('Announcements')} />}
      <TextField
        placeholder={t('SearchAnnouncement')}
        value={searchText}
        onChangeText={setSearchText}
        leftIcon={Icons.Search}
      />
      <Segments
        segments={{ '0': t('Unread'), '1': t('Read'), '2': t('All') }}
        selected={segment}
        onSelect={select}
      />
      <FlatList
        data={rows.filter(({ konu }) => searchText === '' || konu?.includes(searchText.trim()))}
        keyExtractor={({ id }, index) => String(id ?? `at ${index}`)}
        contentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <AnnouncementCard item={item} selectedSegment={segment} isMainPage={false} onPress={setOpened} />
        )}
        ListEmptyComponent={
          failure && !loading ? (
            <LoadFailure onRetry={reload} />
          ) : loading ? null : (
            <EmptyList text={t('NoAnnouncement')} picture={Icons.Announcement} />
          )
        }
        ListFooterComponent={loadNext && <Button type="secondary" text={t('LoadMore')} onPress={loadNext} />}
      />
      <AnnouncementSheet
        items={rows}
        opened={opened}
        onOpen={setOpened}
        height="90%"
        onConfirmed={() => {
          // Set directly, not through `select`, which would ask an empty '0' a second time beside
          // `reloadAll`.
          setSegment('0');
          reloadAll();
        }}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  screen: { paddingTop: 0, paddingBottom: 0 },
  rows: { gap: 12, paddingVertical: 8, paddingBottom: 24 },
});
