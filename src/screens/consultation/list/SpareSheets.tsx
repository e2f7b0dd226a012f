/*
 * Renders two sheets over state of its own: a sort sheet with three orders, and a unit picker fed
 * by a request for the polyclinics. The parent's `sheets` hold what opens them, a ref for the
 * first and a flag for the second. The chosen order, the search text and the picked units stay in
 * this component.
 */
import { useState } from 'react';
import { SortSheet } from '@/components/engines/filters/Sort';
import {
  ServiceListBottomSheet,
  type ServiceListRow,
} from '@/components/widgets/pickers/ServiceListBottomSheet';
import { HttpClient } from '@/core/service/client';
import {
  ALL,
  CORE_ENUM,
  criterion,
  listBody,
  panel,
  type SortOption,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { isFoundBy } from '@/core/texts';
import type { useVisitSheets } from './useVisitSheets';

/**
 * The first entry is also the order that counts as applied at the start.
 */
const sorts = [
  { key: 'SortItem0', label: 'Sevk Tarihi (DESC)', value: { property: 'sevkTarihi', direction: 'DESC' } },
  { key: 'SortItem1', label: 'Sevk Tarihi (ASC)', value: { property: 'sevkTarihi', direction: 'ASC' } },
  { key: 'SortItem2', label: 'İşlem No', value: { property: 'hastaGelisKodu', direction: 'ASC' } },
] as const;

/**
 * A criterion that the enum `property` equals 1; `index` is the number by which `filterMap` refers
 * to it.
 */
const isOne = (property: string, type: string, index: number) =>
  criterion(property, 1, { type, index, isEnum: true, ...panel });

/**
 * Declared outside the component, so the function stays the same one from render to render.
 */
const loadPolyclinics = () =>
  dataOf(
    HttpClient.Post<ServiceListRow[]>(
      'system/list/unitPolyclinics',
      listBody(
        [isOne('turu', `${ZUVIK_ENUM}BirimTuru`, 3), isOne('durum', `${CORE_ENUM}Durum`, 4)],
        sortBy('id'),
        ALL,
        {
          filterMap: { parameterType: 'AND', params: [3, 4, 5] },
        },
      ),
    ),
  );

interface SpareSheetsProps {
  sheets: ReturnType<typeof useVisitSheets>;
  onSort: () => void;
}

/** The order of the list and a pick of several units. No control opens them, and no request carries what they hold. */
export function SpareSheets({ sheets: { sortSheet, picksUnits, setPicksUnits }, onSort }: SpareSheetsProps) {
  const [sort, setSort] = useState<SortOption>(sorts[0]);
  const { data: polyclinics } = useLoad(loadPolyclinics, []);
  // Narrows the loaded units on the device, without a new request; a unit without `adi` is
  // compared as an empty text.
  const [searched, setSearched] = useState('');
  const [units, setUnits] = useState<ServiceListRow[]>([]);
  return (
    <>
      <SortSheet
        sheetRef={sortSheet}
        sorts={sorts}
        appliedSortItem={sort}
        onSort={(chosen) => {
          // `onSort` gets no argument, so the parent learns that an order was chosen, but not
          // which.
          setSort(chosen);
          onSort();
        }}
      />
      <ServiceListBottomSheet
        listType="Unit"
        header="Birim"
        placeholder="Birim Ara"
        opened={picksUnits}
        onClose={() => setPicksUnits(false)}
        data={polyclinics?.filter(({ adi = '' }) => isFoundBy(adi, searched))}
        onSearch={setSearched}
        appliedItemList={units}
        onApplied={setUnits}
      />
    </>
  );
}
