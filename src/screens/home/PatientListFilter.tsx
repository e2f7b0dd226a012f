/*
 * Holds the filter sheet of the patient list. It keeps no state: the values come from the `filter`
 * object of the screen, changes go back through `edit`, and the sheet's apply action calls
 * `apply`. The dates are offered in each mode, doctor and unit only for the in-patients.
 */
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { SearchFilter } from '@/components/engines/filters/SearchFilter';
import type { useFilter } from '@/components/engines/filters/useFilter';
import type { SheetRef } from '@/components/widgets/layers/CustomBottomSheetNew';
import { staffName } from '@/core/records/person';
import { t } from '@/core/texts';
import type { ListFilter, ListMode } from './patientList';
import { unitList } from './units';

interface PatientListFilterProps {
  sheetRef: SheetRef;
  filter: ReturnType<typeof useFilter<ListFilter>>;
  mode: ListMode;
}

/**
 * A picked doctor's `id` is copied to `personelID`, so a row with id 7 carries 7 in both; an empty
 * pick leaves `doctor` without a value. A picked unit takes the place of all units before it, and
 * `unitList` supplies the array whose names are shown one to a line.
 */
export function PatientListFilter({ sheetRef, filter, mode }: PatientListFilterProps) {
  const { edit, apply, inSheet } = filter;
  return inSheet(({ start, end, doctor, unit }) => (
    <FilterSheet
      sheetRef={sheetRef}
      bottomSheetHeight={mode === 'MyPatients' ? '60%' : '80%'}
      onApply={apply}
    >
      <DateRangeFilter startsFromNow start={start} end={end} onChange={edit} />
      {mode === 'Inpatient' && (
        <>
          <SearchFilter
            caption={t('Doctor')}
            value={doctor && (staffName(doctor) || '-')}
            header={t('SelectDoctor')}
            placeholder={t('SearchDoctor')}
            searchType="doctor"
            onPick={(row) => edit({ doctor: row && { ...row, personelID: row.id } })}
          />
          <SearchFilter
            caption={t('UnitSelectedState')}
            value={unitList(unit)
              .map(({ adi }) => adi)
              .join('\n')}
            header={t('SelectUnit')}
            placeholder={t('SearchUnit')}
            searchType="clinic"
            onPick={(row) => edit({ unit: row })}
          />
        </>
      )}
    </FilterSheet>
  ));
}
