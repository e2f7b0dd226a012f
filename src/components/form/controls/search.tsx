import { useRef } from 'react';
import { staffName } from '@/core/records/person';
import { setBusy } from '@/core/state/busy';
import { CustomBottomSheetNew, type SheetController } from '../../CustomBottomSheetNew';
import { PickFace } from '../../PickFace';
import { UnitSearch } from '../../UnitSearch';
import type { ControlProps, SearchOptions } from '../inputs';

/** A record of the service, found by a part of its name: holds `{ id }`, and its name beside it. */
export function SearchControl({ field, title, inputs, change }: ControlProps<SearchOptions>) {
  const sheetRef = useRef<SheetController>(null);
  return (
    <>
      <PickFace
        text={String(inputs[field.name] ?? '')}
        label={title}
        onPress={() => sheetRef.current?.present()}
      />
      <CustomBottomSheetNew
        sheetRef={sheetRef}
        header={title}
        renderContent={() => (
          <UnitSearch
            searchType={field.search}
            placeholder={title}
            itemOnSelected={(row) => {
              change({ [field.key]: { id: row.id }, [field.name]: staffName(row) || row.adi });
              sheetRef.current?.close();
              setBusy(false);
            }}
          />
        )}
      />
    </>
  );
}
