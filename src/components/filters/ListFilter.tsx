/*
 * Joins the state from `useFilter` with the lines that draw it. Two sets of values run side by
 * side: the sheet's lines read and change `edited`, while the button counts `applied`, so its
 * number tells what is in force and not what is being edited.
 */
import { Fragment, useRef } from 'react';
import type { SheetController } from '../CustomBottomSheetNew';
import { FilterButton } from './FilterButton';
import { FilterSheet } from './FilterSheet';
import { countOf, type FilterLines, type FilterValues } from './filterLines';
import type { useFilter } from './useFilter';

interface ListFilterProps {
  lines: FilterLines;
  filter: ReturnType<typeof useFilter<FilterValues>>;
}

/** The button that opens a list's filter, and the filter's sheet. */
export function ListFilter({ lines, filter }: ListFilterProps) {
  const sheet = useRef<SheetController>(null);
  const { edited, applied, edit, apply } = filter;
  return (
    <>
      <FilterButton count={countOf(lines, applied)} onPress={() => sheet.current?.present()} />
      <FilterSheet sheetRef={sheet} bottomSheetHeight="70%" onApply={apply}>
        {Object.entries(lines).map(([name, line]) => (
          <Fragment key={name}>
            {line.draw({
              value: edited[name],
              // A line reports a bare value and its name is put on here, so the keys of `lines`
              // have to be those of the filter's values.
              onChange: (value) => edit({ [name]: value }),
              values: edited,
            })}
          </Fragment>
        ))}
      </FilterSheet>
    </>
  );
}
