/*
 * Narrows a list to the entries whose adi matches the search text and hands the pressed one to the
 * caller. The text lives here, so a newly mounted list starts unfiltered.
 */
import { useState } from 'react';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomList } from '@/components/widgets/lists/CustomList';
import type { EnumItem } from '@/core/records/person';
import { isFoundBy, t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';

interface PickListProps {
  /**
   * Can be left undefined, for instance while the caller's lists still load: the default [] then
   * yields an empty table instead of a failing filter. A null would not get that default.
   */
  list?: readonly EnumItem[];
  onPick: (picked: EnumItem) => void;
}

/** The entries of a list whose names hold the typed text. */
export function PickList({ list = [], onPick }: PickListProps) {
  const [text, setText] = useState('');
  return (
    <>
      <TextField placeholder={t('Search')} value={text} onChangeText={setText} leftIcon={Icons.Search} />
      <CustomList
        data={list.filter(({ adi }) => isFoundBy(adi ?? '', text))}
        header={{ adi: 'Diyet Adı' }}
        isDetail
        onItemPress={onPick}
      />
    </>
  );
}
