import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { CORE_ENUM, criterion, type FilterItem, sortBy } from '@/core/service/query';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';

/** One user's copy of an announcement. */
export interface AnnouncementItem {
  id: number;
  konu?: string;
  aciklama?: string;
  /** 1 to 4; picks the colours. */
  seviye?: number;
}

export interface AnnouncementDetail {
  interaktifDuyuru?: { konu?: string; duyuru?: string };
  /** PDF documents, as base64. */
  interaktifDuyuruEkList?: { id: number; ek: string; ekAdi: string }[];
}

/** Unread, read and all. */
export type Segment = '0' | '1' | '2';

const isRead = (value: 0 | 1, extras: Partial<FilterItem> = {}) => [
  criterion('d.okundu', value, { type: `${CORE_ENUM}EvetHayir`, isEnum: true, ...extras }),
];

const filters: Record<Segment, FilterItem[] | undefined> = {
  '0': isRead(0),
  '1': isRead(1, { index: 3 }),
  '2': undefined,
};

export const getAnnouncements = (segment: Segment, page: number, limit: number) =>
  HttpClient.Post<AnnouncementItem[]>('interactive/list/announcementReadRecords', {
    filter: filters[segment],
    sort: sortBy('id', 'DESC'),
    page,
    start: limit * (page - 1),
    limit,
  });

export const getAnnouncement = (id: number) =>
  dataOf(HttpClient.Get<AnnouncementDetail>(servicePath`interactive/get/announcementReadRecord/${id}`));

export const confirmAnnouncement = (id: number) =>
  HttpClient.Post('interactive/update/readAndUnderstand', { id: loadedId(id) });

/** The page shows the text in the application's own type. A div brings styles, but is also what parts the lines. */
export const cleanBody = (html = '') =>
  html.replace(/<font[^>]+>|<\/font>/gi, '').replace(/<div[^>]+>/gi, '<div>');
