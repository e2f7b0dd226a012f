/*
 * Lists the patients found for a period and an approval state, and opens EhuOnayDetail for the one
 * pressed. The filter sheet edits a draft, and the list is loaded from the applied filter, so
 * changes in the sheet have no effect on it until they are applied. The applied period and state
 * travel on to the detail screen, which loads its lines with them.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceFilter } from '@/components/engines/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { arrivals } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { FoundPatient } from '@/components/patient/FoundPatient';
import { Label } from '@/components/widgets/basics/Label';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import { useLoad } from '@/core/service/useLoad';
import {
  approvalStates,
  type EhuDetailParams,
  type EhuListFilter,
  type EhuPatientRow,
  getData,
} from './antibiotics';

/**
 * The filter to start with: the period that arrivals gives for the opening moment, and state 0,
 * which MedicineList labels 'Onaylanmamış'.
 */
const waiting = (opened: string): EhuListFilter => ({ ...arrivals(opened), onay: 0 });

/** The patients whose restricted antibiotics wait for the infectious-disease specialist, or have been decided on. */
export function EhuOnayList() {
  // Here applied is what the list was asked with and edit changes the draft, which inSheet hands
  // to the sheet as edited. The load depends on turn, so typing in the sheet doesn't start one.
  const filter = useFilter(waiting);
  const { applied, edit } = filter;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const { data, failure, reload } = useLoad(() => getData(applied), [filter.turn], {
    overlay: true,
  });
  useFresh(reload);
  const sheet = useRef<SheetController>(null);

  const open = (row: EhuPatientRow) => {
    // Any level of the row may be missing. Without both ids the detail screen couldn't ask for the
    // patient's lines, so the press then does nothing.
    const { id: birimSevkId, hastaGelis } = row.eorderPlan?.eorder?.birimSevk ?? {};
    if (birimSevkId === undefined || hastaGelis?.id === undefined) return;
    // These take the applied values, not the draft, so that the detail matches the list on show.
    // The state goes as text: 0 becomes '0'.
    const params: EhuDetailParams = {
      birimSevkId,
      hastaGelisId: hastaGelis.id,
      startDate: applied.start,
      endDate: applied.end,
      onay: String(applied.onay),
    };
    navigate('EhuOnayDetail', { ...params });
  };

  return (
    <Container useScrollView>
      <View style={styles.filter}>
        <FilterButton set={filter.narrowed} onPress={() => sheet.current?.present()} />
      </View>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      <VisibleRows
        count={data?.length ?? 0}
        renderRow={(index) => {
          // The cast holds because count is 0 until there is data, so each index lies within the
          // list.
          const row = data?.[index] as EhuPatientRow;
          // A row without this id is keyed by its place instead, such as 'at 3' for the fourth.
          const id = row.eorderPlan?.eorder?.birimSevk?.id;
          return <ItemCard key={id ?? `at ${index}`} row={row} onPress={() => open(row)} />;
        }}
      />
      {filter.inSheet((edited) => (
        <FilterSheet sheetRef={sheet} bottomSheetHeight="90%" applyText="Sorgula" onApply={filter.apply}>
          <DateRangeFilter start={edited.start} end={edited.end} onChange={edit} />
          <ChoiceFilter
            always
            caption="Stok Order Durumu"
            header="Kabul"
            height="60%"
            choices={approvalStates}
            picked={String(edited.onay)}
            onPick={(onay) => edit({ onay })}
          />
          <Label text="Antibiyotik Türü : EHU, A-72, UH-P,A 72" type="medium" containerStyle={styles.kinds} />
        </FilterSheet>
      ))}
    </Container>
  );
}

/**
 * Missing facts become empty texts. The nutrition value is the first of the adult's and the
 * child's that isn't undefined, null or empty: '' and 3 give 3, while 0 counts as a value and is
 * shown.
 */
function ItemCard({ row, onPress }: { row: EhuPatientRow; onPress: () => void }) {
  const { hastaGelis, birim, personel, klinik } = row.eorderPlan?.eorder?.birimSevk ?? {};
  const bed = klinik?.yatak;
  return (
    <FoundPatient
      name={hastaGelis?.hasta?.kimlik?.adiSoyadi}
      nameCaption="Ad Soyad:"
      facts={{
        'İşlem No:': hastaGelis?.kodu ?? '',
        'Yaş:': hastaGelis?.yas ?? '',
        'Birim:': birim?.adi ?? '',
        'Doktor:': personel?.kimlik?.adiSoyadi ?? '',
        'Yatak Birim:': bed?.oda?.birim?.adi ?? '',
        'Oda No:': bed?.oda?.odaNo ?? '',
        'Yatak No:': bed?.yatakNo ?? '',
        'Nutrisyon Değeri:': [row.nutrisyonSonucuYetiskin, row.nutrisyonSonucuCocuk].find(
          (value) => value !== undefined && value !== null && value !== '',
        ),
      }}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row' },
  kinds: { paddingHorizontal: 16, paddingVertical: 8 },
});
