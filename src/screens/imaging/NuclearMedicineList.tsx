/*
 * Lists the accepted patients and opens one on a tap. The filter's applied values go through the
 * lines into criteria, useInquiry loads the rows for them, and ImagingPatients searches and shows
 * them. Sorting is shared: an order by day is asked of the service, while any other choice is put
 * in order of process number here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterEntry } from '@/components/engines/filters/FilterEntry';
import type { FilterLine, FilterValues } from '@/components/engines/filters/filterLines';
import { useInquiry } from '@/components/engines/filters/Inquiry';
import { inquiredPeriod, patientNumberLines } from '@/components/engines/filters/inquiryLines';
import { ListFilter } from '@/components/engines/filters/ListFilter';
import { arrivals } from '@/components/engines/filters/period';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { referralSorts } from '@/components/patient/listSorts';
import { Container } from '@/components/widgets/layout/Container';
import { navigate } from '@/core/navigation/navigate';
import type { SortOption } from '@/core/service/query';
import {
  askedCode,
  dateCriterionLine,
  imagingCriteria,
  serviceLine,
  unitLine,
  useImagingUnits,
} from './filterLines';
import { ImagingPatients } from './ImagingPatients';
import { byProcessNumber, loadPatients, type RadiologyPatientItem } from './patients';

const NUCLEAR_MEDICINE = { operator: '=', value: 97 } as const;
const ACCEPTED = '1';

/** The list is about accepted patients alone. */
const acceptedLine: FilterLine<string> = {
  // Shown for information: the entry is disabled, so the user can't change the value.
  draw: () => <FilterEntry caption="Kabul" value="EDİLEN" disabled onPress={() => undefined} />,
  criterion: (value) => askedCode('risOrderIslemDurum', 'RisOrderIslemDurum', value),
};

/**
 * The unit line needs a hook for its units; these don't, so they are made once here.
 */
const commonLines = {
  service: serviceLine({ isEnum: true }),
  ...patientNumberLines,
  dateCriterion: dateCriterionLine,
  ...inquiredPeriod('tarih'),
  accepted: acceptedLine,
};

/**
 * The whole row goes along as data, because the detail screen hands it to its forms.
 */
const open = (data: RadiologyPatientItem) =>
  navigate('NuclearMedicineDetail', {
    hastaGelisId: data.hastaGelisId,
    birimSevkId: data.birimSevkId,
    data,
  });

/** The accepted patients of the nuclear-medicine units. */
export function NuclearMedicineList() {
  const lines = { unit: unitLine(useImagingUnits(NUCLEAR_MEDICINE)), ...commonLines };
  // The accepted line can't be edited, so its value has to be set here.
  const filter = useFilter<FilterValues>(arrivals, () => ({ accepted: ACCEPTED }));
  const [sort, setSort] = useState<SortOption>(referralSorts[0]);
  const isByDay = sort.value.property === 'sevkTarihi';
  // The sort's key is part of the turn, so the turn changes with another sort too, not just with
  // another inquiry.
  const found = useInquiry({
    criteria: imagingCriteria(lines, filter.applied),
    day: 'tarih',
    turn: `${filter.turn} ${sort.key}`,
    // Other sorts are applied to the rows afterwards, so the service gets a fixed ASC for them.
    load: (criteria, page) => loadPatients(criteria, page, isByDay ? sort.value.direction : 'ASC'),
  });
  // The search is tied to the filter's turn without the sort, so typed text survives a change of
  // sort.
  return (
    <Container useScrollView>
      <ImagingPatients
        inquiry={filter.turn}
        found={{ ...found, rows: isByDay ? found.rows : byProcessNumber(found.rows) }}
        onOpen={open}
      >
        <View style={styles.tools}>
          <Sort sorts={referralSorts} appliedSortItem={sort} onSort={setSort} />
          <ListFilter asks lines={lines} filter={filter} />
        </View>
      </ImagingPatients>
    </Container>
  );
}

const styles = StyleSheet.create({ tools: { flexDirection: 'row', marginTop: 12 } });
