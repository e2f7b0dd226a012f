/*
 * Asks for the dialysis sessions page by page and draws each found row as a patient to open. The
 * filter and the sort order together form the inquiry's `turn`, so applying either asks anew. A
 * patient picked in the search above the list is written into the same filter and narrows the
 * inquiry to that person. Pressing a row hands its ids and the row itself to the detail screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { criteriaOf, type FilterValues } from '@/components/engines/filters/filterLines';
import { FoundRows, useInquiry } from '@/components/engines/filters/Inquiry';
import { ACCEPTED } from '@/components/engines/filters/inquiryLines';
import { ListFilter } from '@/components/engines/filters/ListFilter';
import { arrivals } from '@/components/engines/filters/period';
import { Sort } from '@/components/engines/filters/Sort';
import { useFilter } from '@/components/engines/filters/useFilter';
import { FoundPatient } from '@/components/patient/FoundPatient';
import { referralSorts } from '@/components/patient/listSorts';
import { StateDot } from '@/components/widgets/basics/StateDot';
import { Container } from '@/components/widgets/layout/Container';
import type { SearchRow } from '@/components/widgets/pickers/searchKinds';
import { navigate } from '@/core/navigation/navigate';
import { datePart } from '@/core/records/dates';
import type { SortOption } from '@/core/service/query';
import { PatientSearch } from './PatientSearch';
import { criteriaLines, type DialysisSessionItem, filterLines, loadSessions } from './sessions';

const SESSION_FIELDS = [
  'hastaGelisId',
  'id',
  'birimId',
  'hastaGelisKodu',
  'kabul',
  'hastaAdiSoyadi',
  'sevkTarihi',
  'seansRandevu',
] as const;

/** An entry without any of these isn't a patient. */
const isSomebody = (session: DialysisSessionItem) =>
  SESSION_FIELDS.some((field) => session[field] !== undefined);

/**
 * Undefined, an empty text and 0 all become undefined; 2401 becomes '2401'.
 */
const textOf = (value: string | number | undefined) => (value ? String(value) : undefined);

/**
 * The session's own `id` is its referral, so it travels as `birimSevkId`; the admission goes
 * separately as `hastaGelisId`.
 */
const openPatient = (data: DialysisSessionItem) =>
  navigate('DialysisDetail', {
    hastaGelisId: data.hastaGelisId,
    birimSevkId: data.id,
    klinikId: data.birimId,
    hastaGelisKodu: data.hastaGelisKodu,
    data,
  });

/** The appointments and sessions of the dialysis units. */
export function DialysisList() {
  const filter = useFilter<FilterValues>(arrivals, () => ({ accepted: ACCEPTED }));
  const [sort, setSort] = useState<SortOption>(referralSorts[0]);
  const found = useInquiry({
    criteria: criteriaOf(criteriaLines, filter.applied),
    day: 'sevkTarihi',
    turn: `${filter.turn} ${sort.key}`,
    // The order isn't among the criteria, so it is taken from `sort` here, and `sort.key` has to
    // be part of `turn`.
    load: (criteria, page) => loadSessions(criteria, sort, page),
  });

  /** Finds the sessions of one patient, also earlier ones. */
  const showPatient = ({ hastaGelis, hasta }: SearchRow) => {
    // The identity is looked for under the admission first and then on the patient, as a row may
    // lack either. `fileNumber` is named so that it overwrites one entered earlier.
    const numbers = {
      identityNumber: textOf(hastaGelis?.hasta?.kimlik?.tcKimlikNo ?? hasta?.kimlik?.tcKimlikNo),
      processNumber: textOf(hastaGelis?.kodu),
      fileNumber: undefined,
    };
    // Puts the numbers into the filter's fields, where they show when the filter is opened next.
    filter.edit(numbers);
    // Drops the lower date bound for this inquiry only: the end of the period is still sent, and
    // the next inquiry from the filter has its start again.
    filter.narrow({ ...numbers, start: undefined });
  };

  return (
    <Container useScrollView>
      <PatientSearch unitId={(filter.applied.unit as SearchRow | undefined)?.id} onPick={showPatient} />
      <View style={styles.tools}>
        <Sort sorts={referralSorts} appliedSortItem={sort} onSort={setSort} />
        <ListFilter asks lines={filterLines} filter={filter} />
      </View>
      <FoundRows
        {...found}
        renderRow={(session, index) =>
          isSomebody(session) && (
            <FoundPatient
              key={session.id ?? index}
              mark={<StateDot on={Boolean(session.kabul)} meaning={['Kabul edildi', 'Kabul edilmedi']} />}
              name={session.hastaAdiSoyadi}
              facts={{
                'İşlem No:': session.hastaGelisKodu,
                'Sevk Tar:': datePart(session.sevkTarihi),
                'Seans Sonlandı:': session.seansRandevu?.seans?.sonlandi ? 'Evet' : 'Hayır',
              }}
              onPress={() => openPatient(session)}
            />
          )
        }
      />
    </Container>
  );
}

const styles = StyleSheet.create({ tools: { flexDirection: 'row', marginTop: 12 } });
