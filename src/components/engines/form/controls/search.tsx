import { useEffect, useRef, useState } from 'react';
import {
  type BottomSheetProps,
  CustomBottomSheetNew,
  type SheetController,
} from '@/components/widgets/layers/CustomBottomSheetNew';
import { PickFace } from '@/components/widgets/pickers/PickFace';
import { type SearchRow, searchKinds } from '@/components/widgets/pickers/searchKinds';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import type { Found } from '@/components/widgets/pickers/useRecordSearch';
import { staffName } from '@/core/records/person';
import { noticeRefusal } from '@/core/service/save';
import { type ControlProps, idOf, type SearchOptions } from '../inputs';

interface SearchSheetOptions {
  /** Of the sheet, where it isn't the title. */
  header?: string;
  /** Of the sheet's search box, where it isn't the title. */
  placeholder?: string;
  /**
   * The sheet keeps its search and marks the picked row. A press on that row takes it back: until the next search, or
   * whenever the form has `held` it.
   */
  takesBack?: boolean | 'held';
  /** The sheet looks like that of a drop-down, whose entries the service finds. */
  dropdown?: boolean;
  height?: BottomSheetProps['bottomSheetHeight'];
}

/** A record of the service, found by a part of its name: holds `{ id }`, and its name beside it. */
export function SearchControl({
  field,
  title,
  value,
  inputs,
  change,
  readOnly,
}: ControlProps<SearchOptions & SearchSheetOptions>) {
  const sheetRef = useRef<SheetController>(null);
  const memory = useRef<Found>(undefined);
  const [chosen, setChosen] = useState<SearchRow>();
  const { search, takesBack } = field;
  const chosenId = takesBack === 'held' ? (idOf(value) as SearchRow['id']) : chosen?.id;
  // A drop-down that offers entries before anything is typed opens with them.
  const listsAtOnce = Boolean(field.dropdown && searchKinds[search].listsUntyped);
  useEffect(() => {
    if (!listsAtOnce) return;
    searchKinds[search].request({ text: '', context: {}, byIdentity: false }).then(
      ({ data }) => {
        if (Array.isArray(data?.data)) memory.current ??= { rows: data.data, text: '' };
      },
      // The user has been told; the sheet asks again.
      () => undefined,
    );
  }, [search, listsAtOnce]);
  return (
    <>
      <PickFace
        text={String(inputs[field.name] ?? '')}
        label={title}
        onPress={readOnly ? undefined : () => sheetRef.current?.present()}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={field.header ?? title}
        bottomSheetHeight={field.dropdown ? '60%' : field.height}
        renderContent={() => (
          <UnitSearch
            searchType={field.search}
            placeholder={field.placeholder ?? title}
            {...(listsAtOnce && { memory })}
            {...(takesBack && { memory, chosenId })}
            {...(field.dropdown && { isDropdown: true, chosenId: Number(idOf(value)) })}
            itemOnSelected={(row) => {
              // The field would show a name, and send nothing.
              if (row.id === undefined) return noticeRefusal();
              const isTakenBack = takesBack === 'held' ? row.id === chosenId : takesBack && row === chosen;
              setChosen(isTakenBack ? undefined : row);
              change(
                isTakenBack
                  ? { [field.key]: null, [field.name]: '' }
                  : { [field.key]: { id: row.id }, [field.name]: staffName(row) || row.adi },
              );
              sheetRef.current?.close();
            }}
          />
        )}
      />
    </>
  );
}
