/*
 * Draws the sheet in which a user narrows down the list of surgeries. Every control writes its
 * part into `edited` through `edit`, and nothing reaches the list before `apply`. Pressing the
 * button first runs criteriaOf over the edited values and applies them only if they amount to a
 * question. The rooms to choose from are loaded by the sheet itself, while scanning is left to the
 * given sheet.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/filters/DateRangeFilter';
import { FilterSheet } from '@/components/filters/FilterSheet';
import { SearchFilter } from '@/components/filters/SearchFilter';
import type { useFilter } from '@/components/filters/useFilter';
import type { useFilterSheet } from '@/components/filters/useFilterSheet';
import { toggle } from '@/components/form/inputs';
import { SelectBottomSheet } from '@/components/SelectBottomSheet';
import { TextField } from '@/components/TextField';
import { formsFirstOrganisationId } from '@/core/deployment';
import { staffName, type Unit } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { ALL, criteriaOf, type SurgeryFilter } from './surgeries';

/**
 * criteriaOf leaves the acceptance out for ALL and sends 1 or 0 otherwise. As 0 is a real choice,
 * the value has to be compared with ALL and must not be tested for truth.
 */
const acceptances = [
  { id: ALL, adi: 'TÜMÜ' },
  { id: 1, adi: 'EDİLEN' },
  { id: 0, adi: 'EDİLMEYEN' },
];

/**
 * The pattern '%' matches a name of any length, so this asks for rooms whatever they are called.
 * The answer may be null, which the sheet turns into an empty choice.
 */
const loadRooms = () =>
  dataOf(
    HttpClient.Post<Required<Pick<Unit, 'id' | 'adi'>>[] | null>(
      'system/list/operatingRooms',
      listBody([criterion('adi', '%', { type: 'String', operator: 'LIKE' })], sortBy('id'), 50),
    ),
  );

interface SurgeryFilterSheetProps {
  sheet: ReturnType<typeof useFilterSheet>;
  filter: ReturnType<typeof useFilter<SurgeryFilter>>;
}

export function SurgeryFilterSheet({ sheet, filter: { edited, edit, apply } }: SurgeryFilterSheetProps) {
  const { data: rooms } = useLoad(loadRooms, []);
  // Decides whether the table's room and the team's doctor can be picked; both are left out for
  // the organisation with the id formsFirstOrganisationId.
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);

  // Without a pick the value stays undefined. A doctor who was picked but yields no name shows as
  // a dash, so that the filter is still seen to be set.
  const doctor = (name: 'doctor' | 'teamDoctor', caption: string) => (
    <SearchFilter
      caption={caption}
      value={edited[name] && (staffName(edited[name]) || '-')}
      header={t('SelectDoctor')}
      height="80%"
      placeholder={t('SearchDoctor')}
      searchType="doctor"
      onPick={(row) => edit({ [name]: row })}
    />
  );
  const number = (name: 'processNumber' | 'identityNumber', placeholder: string) => {
    // Typed and scanned text go through the same function, which keeps digits only: '24-16'
    // becomes '2416'. The process number relies on this, since criteriaOf turns it into a number
    // and a letter would make it NaN.
    const take = (text: string) => edit({ [name]: text.replace(/\D/g, '') });
    return (
      <TextField
        placeholder={placeholder}
        keyboardType="numeric"
        value={edited[name]}
        onChangeText={take}
        rightIcon={Icons.Barcode}
        righIconPress={() => sheet.scan(take)}
      />
    );
  };

  // The callbacks below pass only the fields that they change, except for the rooms, where the
  // whole new list is worked out by toggle from the edited one.
  return (
    <FilterSheet
      sheetRef={sheet.filterSheet}
      bottomSheetHeight="90%"
      applyText={t('Inquire')}
      // Names and dates alone would find half of the hospital's patients: the list then stays as it is.
      onApply={() => criteriaOf(edited) && apply()}
    >
      <SelectBottomSheet
        multiple
        labelText="Ameliyathane"
        placeholder="Ameliyathane"
        answerList={(rooms ?? []).map(({ id, adi }) => ({ id, answer: adi }))}
        chosenIds={edited.rooms}
        onChange={(id) => edit({ rooms: toggle(edited.rooms, id) as number[] })}
      />
      <View style={styles.picks}>
        {doctor('doctor', t('Doctor'))}
        {organisationId !== formsFirstOrganisationId && (
          <>
            <SearchFilter
              caption="Oda"
              value={edited.tableRoom?.odaNo}
              header="Oda Seçim"
              height="80%"
              placeholder="Oda Ara"
              searchType="unitroom"
              onPick={(tableRoom) => edit({ tableRoom })}
            />
            {doctor('teamDoctor', `Ekip ${t('Doctor')}`)}
          </>
        )}
      </View>
      {number('processNumber', t('ProcessNo'))}
      {number('identityNumber', 'TC Kimlik No')}
      <TextField
        placeholder="Adı"
        value={edited.firstName}
        onChangeText={(firstName) => edit({ firstName })}
      />
      <TextField placeholder="Soyadı" value={edited.surname} onChangeText={(surname) => edit({ surname })} />
      <View style={styles.picks}>
        <DateRangeFilter start={edited.start} end={edited.end} onChange={edit} />
        <ChoiceFilter
          always
          caption="Kabul"
          header="Kabul"
          height="60%"
          choices={acceptances}
          picked={edited.accepted}
          onPick={(accepted = ALL) => edit({ accepted })}
        />
      </View>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ picks: { marginTop: 12 } });
