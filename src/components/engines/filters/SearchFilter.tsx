import type { SearchContext, SearchKind, SearchRow } from '@/components/widgets/pickers/searchKinds';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { useBusy } from '@/core/state/busy';
import { PickFilter, type PickFilterProps } from './PickFilter';

interface SearchFilterProps extends PickFilterProps {
  searchType: SearchKind;
  placeholder: string;
  context?: SearchContext;
  /** Called without a row when the pick is taken back. */
  onPick: (row: SearchRow | undefined) => void;
}

/** Narrows a list to a record that the service knows: a doctor, a unit. */
export function SearchFilter({ searchType, placeholder, context, onPick, ...entry }: SearchFilterProps) {
  const busy = useBusy();
  return (
    <PickFilter
      {...entry}
      loading={busy}
      onClear={() => onPick(undefined)}
      renderPicks={(close) => (
        <UnitSearch
          searchType={searchType}
          placeholder={placeholder}
          additionalParams={context}
          itemOnSelected={(row) => {
            onPick(row);
            close();
          }}
        />
      )}
    />
  );
}
