import { useRef } from 'react';
import { staffName } from '@/core/records/person';
import { CustomBottomSheetNew, type SheetController } from '../../CustomBottomSheetNew';
import { PickFace } from '../../PickFace';
import { UnitSearch } from '../../UnitSearch';
import { type ControlProps, includesId, type SearchOptions } from '../inputs';

interface SearchSheetOptions {
  /** Of the sheet, where it isn't the title. */
  header?: string;
  /** Of the sheet's search box, where it isn't the title. */
  placeholder?: string;
  /** A press on the record that is held takes it back. */
  takesBack?: boolean;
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
        renderContent={() => (
          <UnitSearch
            searchType={field.search}
            placeholder={field.placeholder ?? title}
            itemOnSelected={(row) => {
              change(
                field.takesBack && includesId(value, row.id)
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
