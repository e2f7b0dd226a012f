/*
 * Feeds one segment's announcements to the paging hook.
 */
import { bodyOf } from '@/core/service/useLoad';
import { usePages } from '@/core/service/usePages';
import { getAnnouncements, type Segment } from './announcements';

const PAGE_SIZE = 20;

/** One segment of the announcements. */
export const useAnnouncementPages = (segment: Segment, ready: boolean) =>
  usePages(
    async (page) => {
      const answer = await bodyOf(getAnnouncements(segment, page, PAGE_SIZE));
      // Of 45 announcements, page 2 leads on, as 40 < 45, and page 3 is the last. Without a count
      // there is no next page.
      const hasMore = PAGE_SIZE * page < (answer.count ?? 0);
      return { rows: answer.data ?? [], count: answer.count, next: hasMore ? page + 1 : undefined };
    },
    [segment],
    { ready, overlay: true },
  );
