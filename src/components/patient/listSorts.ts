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

/** For patients of dialysis and nuclear medicine. */
export const referralSorts = [
  order('SortItem0', 'Sevk Tarihi (DESC)', 'sevkTarihi', 'DESC'),
  order('SortItem1', 'Sevk Tarihi (ASC)', 'sevkTarihi', 'ASC'),
  order('SortItem2', 'İşlem No', 'hastaGelisKodu', 'ASC'),
] as const;
