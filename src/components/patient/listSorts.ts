import type { SortOrder } from '@/core/service/query';

const order = (key: string, label: string, property: string, direction: SortOrder['direction']) => ({
  key,
  label,
  value: { property, direction },
});

const NAME = 'hastaGelis.hasta.kimlik.adiSoyadi';

/** The captions tell the order on screen: the latest admission on top is a descending date. */
export const listSorts = [
  order('SortItem0', 'SortAlphabeticAsc', NAME, 'ASC'),
  order('SortItem1', 'SortAlphabeticDesc', NAME, 'DESC'),
  order('SortItem2', 'DateAsc', 'klinik.yatisTarihi', 'DESC'),
  order('SortItem3', 'DateDesc', 'klinik.yatisTarihi', 'ASC'),
  order('SortItem4', 'RoomNo', 'klinik.yatak.oda.odaNo', 'ASC'),
] as const;
