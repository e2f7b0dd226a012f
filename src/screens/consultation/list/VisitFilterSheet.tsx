/*
 * Builds the filter's sheet and the patient search that goes with it, both inside the render
 * function handed to `inSheet`. Fields read from `edited` and write through `edit`, so a patient
 * picked in the search lands in the same draft as typed text. The apply button calls `onInquire`,
 * and outside step 2 so does the pick of a patient. Scanning leaves for another screen, and the
 * refs in `sheets` bring the sheets back afterwards.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterEntry } from '@/components/engines/filters/FilterEntry';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { SearchFilter } from '@/components/engines/filters/SearchFilter';
import type { useFilter } from '@/components/engines/filters/useFilter';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew } from '@/components/widgets/layers/CustomBottomSheetNew';
import { UnitSearch } from '@/components/widgets/pickers/UnitSearch';
import { type EnumItem, staffName } from '@/core/records/person';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import type { useVisitSheets } from './useVisitSheets';
import { entered, type Step, type VisitFilter } from './visits';

/**
 * The ids are texts, so '0' for the refused is truthy and distinct from '', which stands for no
 * narrowing.
 */
const acceptances: { id: VisitFilter['accepted']; adi: string }[] = [
  { id: '', adi: 'TÜMÜ' },
  { id: '1', adi: 'EDİLEN' },
  { id: '0', adi: 'EDİLMEYEN' },
];

/**
 * Stands in the picker for an unset examination type. Picking it stores undefined, and `undefined
 * ?? -1` then shows it as picked again. A real type with the id -1 would be lost this way.
 */
const ALL_TYPES: EnumItem = { id: -1, adi: 'Hepsi' };

interface VisitFilterSheetProps {
  step: Step;
  sheets: ReturnType<typeof useVisitSheets>;
  filter: ReturnType<typeof useFilter<VisitFilter>>;
  lists: Record<'MusahadeDurumu' | 'TriajKodu' | 'muayeneTipi1' | 'musahadeBirimi', readonly EnumItem[]>;
  /** Asks the list anew with what is set. */
  onInquire: () => void;
}

export function VisitFilterSheet({
  step,
  sheets,
  filter: { edit, inSheet },
  lists,
  onInquire,
}: VisitFilterSheetProps) {
  // Step 1 drops observation, names and triage, and shows the examination type as a fixed,
  // disabled entry. It also changes what a scanned process number leads to and how the acceptance
  // is stored.
  const ofConsultations = step === 1;
  const organisationId = useAppSelector((state) => state.appState.user.organisationId);
  const { filterSheet, patientSheet, makeWay, searchPatient, scan, scanned, forgetScanned } = sheets;

  return inSheet((edited) => {
    // Typing only edits the draft. The barcode icon closes the sheets and opens the scanner, whose
    // result is written to the same field. `thenSearches` is set for the identity number in every
    // step, but for the process number only among consultations.
    const numberField = (
      name: 'processNumber' | 'identityNumber',
      placeholder: string,
      thenSearches: boolean,
    ) => (
      <TextField
        placeholder={placeholder}
        value={edited[name]}
        onChangeText={(text) => edit(entered({ [name]: text }))}
        rightIcon={Icons.Barcode}
        righIconPress={() =>
          scan((text) => {
            edit(entered({ [name]: text }));
            // Opens nothing by itself: it notes that the patient search is wanted, and the sheet
            // is presented when the list comes back from the scanner.
            if (thenSearches) searchPatient();
          })
        }
      />
    );
    // One picker for three fields of the filter, whose caption doubles as the header. Picking code
    // 0 stores undefined: the field is then unset rather than set to 0.
    const choice = (
      name: 'observation' | 'observationUnit' | 'triage',
      caption: string,
      choices: readonly EnumItem[],
    ) => (
      <ChoiceFilter
        caption={caption}
        header={caption}
        choices={choices}
        picked={edited[name]}
        // In these lists the code 0 narrows nothing.
        onPick={(id) => edit(entered({ [name]: id === 0 ? undefined : id }))}
      />
    );
    // Keeps the whole picked row, not just its id, because the name shown is made from it. Without
    // a pick the value stays undefined; a picked person whose name comes out empty is shown as
    // "-", so the field still looks filled.
    const staff = (name: 'doctor' | 'assistant', caption: string, header: string) => (
      <SearchFilter
        caption={caption}
        value={edited[name] && (staffName(edited[name]) || '-')}
        header={header}
        placeholder={`${caption} Ara`}
        searchType={name === 'doctor' ? 'doctor' : 'employees'}
        onPick={(row) => edit(entered({ [name]: row }))}
      />
    );

    return (
      <>
        <FilterSheet
          sheetRef={filterSheet}
          bottomSheetHeight="90%"
          applyText={t('Inquire')}
          onApply={onInquire}
        >
          <SearchFilter
            caption="Birim"
            value={edited.unit?.adi}
            header={t('SelectUnit')}
            placeholder={t('SearchUnit')}
            searchType="cons_polyclinic"
            onPick={(unit) => edit(entered({ unit }))}
          />
          {staff('doctor', 'Doktor', t('SelectDoctor'))}
          {staff('assistant', 'Asistan', 'Asistan Seçim')}
          {!ofConsultations && (
            <>
              {choice('observation', 'Müşahede', lists.MusahadeDurumu)}
              {choice('observationUnit', 'Müşahede Birim', lists.musahadeBirimi)}
            </>
          )}
          <View style={styles.fields}>
            {numberField('processNumber', 'İşlem No', ofConsultations)}
            {numberField('identityNumber', 'TC Kimlik No', true)}
          </View>
          <DateRangeFilter start={edited.start} end={edited.end} onChange={edit} />
          {!ofConsultations && (
            <>
              <View style={styles.names}>
                <View style={styles.name}>
                  <TextField
                    placeholder="Adı"
                    value={edited.firstName}
                    onChangeText={(firstName) => edit(entered({ firstName }))}
                  />
                </View>
                <View style={styles.name}>
                  <TextField
                    placeholder="Soyadı"
                    value={edited.surname}
                    onChangeText={(surname) => edit(entered({ surname }))}
                  />
                </View>
              </View>
              {choice('triage', 'Triaj', lists.TriajKodu)}
            </>
          )}
          <ChoiceFilter
            always
            caption="Kabul"
            header="Kabul"
            height="60%"
            choices={acceptances}
            picked={edited.accepted}
            // Among consultations a number and the acceptance narrow together.
            onPick={(accepted = '') => edit(ofConsultations ? { accepted } : entered({ accepted }))}
          />
          {ofConsultations ? (
            <FilterEntry caption="Muayene Tipi" value="Konsültasyon" disabled onPress={() => undefined} />
          ) : (
            <ChoiceFilter
              always
              caption="Muayene Tipi"
              header="Muyahene Tipi"
              first={ALL_TYPES}
              choices={lists.muayeneTipi1}
              picked={edited.examinationType ?? ALL_TYPES.id}
              onPick={(id) => edit(entered({ examinationType: id === ALL_TYPES.id ? undefined : id }))}
            />
          )}
        </FilterSheet>
        <CustomBottomSheetNew
          sheetRef={patientSheet}
          header={t('Search')}
          onClose={forgetScanned}
          renderContent={() => (
            <UnitSearch
              searchType="patient_polyclinic"
              placeholder="Hasta Ara"
              showBarcode
              initialSearchText={scanned}
              additionalParams={{ organisationId }}
              beforeReadBarcode={makeWay}
              onReadBarcode={searchPatient}
              itemOnSelected={({ hastaGelis }) => {
                // Both numbers are set in one edit, as texts because the fields hold texts. What
                // the admission lacks becomes '': with the code 24000002 and no patient attached,
                // the process number is "24000002" and the identity number is empty.
                edit(
                  entered({
                    identityNumber: String(hastaGelis?.hasta?.kimlik?.tcKimlikNo ?? ''),
                    processNumber: String(hastaGelis?.kodu ?? ''),
                  }),
                );
                // Has to follow the edit, since the list is asked with what is set. In step 2 the
                // numbers are only filled in, and the user still has to press the apply button.
                if (step !== 2) onInquire();
                // Closes in every step, also in step 2 where nothing was asked yet.
                patientSheet.current?.close();
              }}
            />
          )}
        />
      </>
    );
  });
}

const styles = StyleSheet.create({
  fields: { gap: 4, marginBottom: 12 },
  names: { flexDirection: 'row', gap: 12, marginBottom: 12 },
  name: { flex: 1 },
});
