/*
 * Loads the fluid records of the open admission for a period and shows them as a table, followed
 * by the period and its totals. The period starts at the admission, or failing that at the
 * referral day or today, and ends today unless the filter sheet changes it. The applied start and
 * end feed both the request and the caption under the table. The totals are added up here from the
 * loaded records, so they depend on the whole period arriving in one load.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateRangeFilter } from '@/components/engines/filters/DateRangeFilter';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { FilterSheet } from '@/components/engines/filters/FilterSheet';
import { useFilter } from '@/components/engines/filters/useFilter';
import { asTable, type TableDef } from '@/components/engines/records/columns';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { type IconComponent, Label } from '@/components/widgets/basics/Label';
import { Spinner } from '@/components/widgets/basics/Spinner';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh } from '@/core/navigation/screen';
import { datePart, parseDate, today, withoutSeconds } from '@/core/records/dates';
import { getDailyLiquidTraceList } from '@/core/service/nursingRequests';
import { ALL, criterion, type FilterItem, panel } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePatientIds, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { LiquidTrace } from './liquidTrace';

const table: TableDef<LiquidTrace> = {
  columns: {
    // The guard keeps a missing date away from `withoutSeconds`.
    Date: ({ tarih }) => tarih && withoutSeconds(tarih),
    FluidIntake: ({ aldigiSivi }) => aldigiSivi,
    LiquidExtracted: ({ cikardigiSivi }) => cikardigiSivi,
    Balance: ({ balans }) => balans,
  },
  widths: [1.2, 0.8, 1, 0.65],
};

/**
 * Sends the limit in two forms: the text as given, and the same moment as an ISO text in UTC. If
 * `parseDate` yields nothing, `date` is undefined and the text still goes out.
 */
const limitOf = (operator: FilterItem['operator'], value: string): FilterItem =>
  criterion('tarih', value, {
    type: 'date',
    operator,
    ...panel,
    active: true,
    date: parseDate(value)?.toISOString(),
  });

/**
 * A missing amount counts as 0, so amounts of 200, null and 150 come to 350, and no records come
 * to 0.
 */
const sumOf = (traces: readonly LiquidTrace[], field: 'aldigiSivi' | 'cikardigiSivi') =>
  traces.reduce((sum, trace) => sum + (trace[field] ?? 0), 0);

/** The fluid records of the open admission in a period, and what they come to. */
export function DailyLiquidTrace() {
  // Can be undefined; the load below takes its presence as a condition, and the cast to number in
  // the request relies on that.
  const { admissionId } = usePatientIds();
  // With `||`, an empty admission date also falls through to the referral day, taken from its
  // first moment. With neither, the result is falsy and the filter starts at today.
  const since = usePatientState(({ clinicRecord, polyclinicRecord }) => {
    const referralDay = datePart(polyclinicRecord?.birimSevk?.sevkTarihi);
    return clinicRecord.klinik?.yatisTarihi || (referralDay && `${referralDay} 00:00:00`);
  });
  const sheet = useRef<SheetController>(null);
  // Both ends count, as the limits are `>=` and `<=`: the default end of 23:59:59 takes in the
  // records of the whole current day.
  const filter = useFilter(() => ({
    start: since || `${today()} 00:00:00`,
    end: `${today()} 23:59:59`,
  }));
  const { start, end } = filter.applied;
  // biome-ignore lint/correctness/useExhaustiveDependencies: `turn` stands for what is applied
  const { data, loading, failure, reload, retry } = usePatientLoad(
    () =>
      dataOf(
        getDailyLiquidTraceList<LiquidTrace>(
          admissionId as number,
          [limitOf('>=', start), limitOf('<=', end)],
          // The totals are right only when every record of the period is there.
          ALL,
        ),
      ).then((traces) => traces ?? []),
    [admissionId, since, filter.turn],
    admissionId !== undefined,
  );
  useFresh(reload, 'none');

  const openFilter = () => {
    filter.reset();
    sheet.current?.present();
  };

  // While data is held, a reload shows no spinner, and a failure is shown along with the rows
  // instead of replacing them.
  return (
    <Container useScrollView>
      <View style={styles.filter}>
        <FilterButton set={filter.narrowed} onPress={openFilter} />
      </View>
      {filter.inSheet((edited) => (
        <FilterSheet sheetRef={sheet} bottomSheetHeight="60%" onApply={filter.apply}>
          <DateRangeFilter {...edited} onChange={filter.edit} />
        </FilterSheet>
      ))}
      {!data && loading ? <Spinner size="large" /> : null}
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && (
        <>
          <View style={styles.rows}>
            <CustomList {...asTable(table, data)} withIndicator={false} isDetail scrollEnabled />
          </View>
          <Label
            text={[start, end].map(withoutSeconds).join(' - ')}
            type="normalBold"
            containerStyle={styles.period}
          />
          <Totals taken={sumOf(data, 'aldigiSivi')} given={sumOf(data, 'cikardigiSivi')} />
        </>
      )}
    </Container>
  );
}

/**
 * The balance is the difference of the two totals and not a sum of the records' own `balans`: 1500
 * in and 1100 out give 400. A record with just one amount therefore still counts here, even if its
 * own balance is null.
 */
const Totals = ({ taken, given }: { taken: number; given: number }) => (
  <View style={styles.totals}>
    <Total caption="Intake" amount={taken} icon={Icons.LiquidTaken} />
    <Total caption="Extracted" amount={given} icon={Icons.LiquidGiven} />
    <Total caption="Balance" amount={taken - given} icon={Icons.LiquidBalance} />
  </View>
);

const Total = ({ caption, amount, icon: Icon }: { caption: string; amount: number; icon: IconComponent }) => (
  <View style={styles.total} accessible>
    <Label text={`${t(caption)} \n${t('Total')} ML`} type="small" style={styles.caption} />
    <View style={styles.amount}>
      <Icon width={20} height={20} fill={colors.NeonBlue} />
      <Label text={amount} type="descriptionBold" />
    </View>
  </View>
);

/**
 * Declared below `Total`, which reads it when rendered, after the module has run; `styles` reads
 * it at once and has to stay below it.
 */
const { colors } = defaultTheme;

const styles = StyleSheet.create({
  /** The rows scroll above the totals; where that leaves them too little, the whole screen does. */
  rows: { height: 200, flexGrow: 1 },
  filter: { flexDirection: 'row', width: '50%', marginBottom: 8 },
  period: { alignSelf: 'center', marginTop: 16 },
  totals: {
    flexDirection: 'row',
    marginTop: 8,
    paddingVertical: 12,
    borderWidth: 0.5,
    borderRadius: 14,
    borderColor: colors.NeonBlue50,
    backgroundColor: colors.LightBlue,
  },
  total: { flex: 1, alignItems: 'center', gap: 6 },
  caption: { textAlign: 'center', color: colors.DimGray },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
