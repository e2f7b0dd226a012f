/*
 * Loads the result groups once, when the line first appears, and offers them in a sheet that takes
 * several picks. The picks belong to the caller: a tap works out a new list from `chosen` and
 * hands it to `onChange`, and nothing is kept here.
 */
import { toggled } from '@/components/widgets/pickers/picks';
import { SelectBottomSheet } from '@/components/widgets/pickers/SelectBottomSheet';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';

const CAPTION = 'Sonuç Grup Şablon Listesi';

interface ResultGroupFilterProps {
  chosen: readonly number[];
  /**
   * Gets the whole new list, not just the tapped id.
   */
  onChange: (chosen: number[]) => void;
}

/** The line of a filter sheet that narrows laboratory results to groups of tests. */
export function ResultGroupFilter({ chosen, onChange }: ResultGroupFilterProps) {
  const { data: groups } = useLoad(
    () =>
      dataOf(
        HttpClient.Post<EnumItem[]>('system/list/lisTetkikSonucGrup', {
          page: 1,
          start: 0,
          limit: 20000,
          sort: sortBy('id'),
        }),
      ),
    [],
  );
  return (
    <SelectBottomSheet
      multiple
      labelText={CAPTION}
      placeholder={CAPTION}
      answerList={groups}
      chosenIds={chosen}
      onChange={(id) => onChange(toggled(chosen, Number(id), (picked) => picked))}
    />
  );
}
