import { useRef } from 'react';
import { useLoad } from '@/core/service/useLoad';
import { type AnnouncementItem, getAnnouncements, type Segment } from './announcements';

const PAGE_SIZE = 20;

interface Pages {
  rows: AnnouncementItem[];
  /** How many there are on all pages. */
  count: number;
  page: number;
}

const none: Pages = { rows: [], count: 0, page: 0 };

/** One segment of the announcements, page by page. What is there stays while and after it loads again. */
export function useAnnouncementPages(segment: Segment, ready: boolean) {
  const afresh = useRef(false);
  const { data, loading, failure, reload } = useLoad(
    async (): Promise<Pages> => {
      const held = afresh.current ? none : (data ?? none);
      afresh.current = false;
      const page = held.page + 1;
      const { data: answer } = await getAnnouncements(segment, page, PAGE_SIZE);
      return { rows: [...held.rows, ...(answer.data ?? [])], count: answer.count ?? 0, page };
    },
    [segment],
    { ready, overlay: true },
  );
  const { rows, count } = data ?? none;
  return {
    rows,
    loading,
    failure,
    loadNext: rows.length < count ? reload : undefined,
    reload: () => {
      afresh.current = true;
      return reload();
    },
  };
}
