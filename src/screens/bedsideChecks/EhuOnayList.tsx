import { type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Container } from '@/components/Container';
import type { SheetController } from '@/components/CustomBottomSheetNew';
import { Fact } from '@/components/Fact';
import { ChoiceFilter } from '@/components/filters/ChoiceFilter';
import { DateRangeFilter } from '@/components/filters/DateRangeFilter';
import { FilterButton } from '@/components/filters/FilterButton';
import { FilterSheet } from '@/components/filters/FilterSheet';
import { useFilter } from '@/components/filters/useFilter';
import { Label } from '@/components/Label';
import { LoadFailure } from '@/components/LoadFailure';
import { navigate } from '@/core/navigation/navigate';
import { useReloadOnFocus } from '@/core/navigation/screen';
import { today } from '@/core/records/dates';
import { useLoad } from '@/core/service/useLoad';
import { defaultTheme } from '@/core/theme';
import {
  type ApprovalFilter,
  approvalStates,
  type EhuDetailParams,
  type EhuPatientRow,
  loadPatients,
} from './antibiotics';

const { colors } = defaultTheme;

const waitingToday = (): ApprovalFilter => ({
  start: `${today()} 00:00:00`,
  end: `${today()} 23:59:59`,
  onay: 0,
});

/** The patients whose restricted antibiotics wait for the infectious-disease specialist, or have been decided on. */
export function EhuOnayList() {
  const filter = useFilter(waitingToday);
  const { edited, edit } = filter;
  const { data, failure, reload } = useLoad(() => loadPatients(filter.applied), [filter.turn], {
    overlay: true,
  });
  useReloadOnFocus(reload);
  const sheet = useRef<SheetController>(null);

  const open = (row: EhuPatientRow) => {
    const { id: birimSevkId, hastaGelis } = row.eorderPlan?.eorder?.birimSevk ?? {};
    if (birimSevkId === undefined || hastaGelis?.id === undefined) return;
    const params: EhuDetailParams = {
      birimSevkId,
      hastaGelisId: hastaGelis.id,
      startDate: edited.start,
      endDate: edited.end,
      onay: String(edited.onay),
    };
    navigate('EhuOnayDetail', { ...params });
  };

  return (
    <Container useScrollView>
      <View style={styles.filter}>
        <FilterButton onPress={() => sheet.current?.present()} />
      </View>
      {failure !== undefined && !data && <LoadFailure onRetry={reload} />}
      {data?.map((row) => (
        <ItemCard key={row.id} row={row} onPress={() => open(row)} />
      ))}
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
    </Container>
  );
}

/** Two facts on one line. */
const Pair = ({ children: [left, right] }: { children: [ReactNode, ReactNode] }) => (
  <View style={styles.pair}>
    <View style={styles.half}>{left}</View>
    <View style={styles.half}>{right}</View>
  </View>
);

function ItemCard({ row, onPress }: { row: EhuPatientRow; onPress: () => void }) {
  const { hastaGelis, birim, personel, klinik } = row.eorderPlan?.eorder?.birimSevk ?? {};
  const bed = klinik?.yatak;
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Fact label="Ad Soyad:" value={hastaGelis?.hasta?.kimlik?.adiSoyadi} />
      <Pair>
        <Fact label="İşlem No: " value={hastaGelis?.kodu} />
        <Fact label="Yaş: " value={hastaGelis?.yas === 0 ? '0' : hastaGelis?.yas} />
      </Pair>
      <View style={styles.line} />
      <Fact label="Birim: " value={birim?.adi} />
      <Fact label="Doktor: " value={personel?.kimlik?.adiSoyadi} />
      <Fact label="Yatak Birim: " value={bed?.oda?.birim?.adi} />
      <Pair>
        <Fact label="Oda No: " value={bed?.oda?.odaNo} />
        <Fact label="Yatak No: " value={bed?.yatakNo} />
      </Pair>
      <Fact
        label="Nutrisyon Değeri: "
        value={[row.nutrisyonSonucuYetiskin, row.nutrisyonSonucuCocuk, '-'].find(
          (value) => value !== undefined && value !== null && value !== '',
        )}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row', marginBottom: 12 },
  kinds: { paddingHorizontal: 16, paddingVertical: 8 },
  card: {
    gap: 4,
    marginBottom: 12,
    padding: 14,
    borderWidth: 0.5,
    borderRadius: 14,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.White,
  },
  pressed: { backgroundColor: colors.AliceBlue },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  line: { height: 1, marginVertical: 4, backgroundColor: colors.Solitude50 },
});
