import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { Container } from '@/components/Container';
import { useFilter } from '@/components/filters/useFilter';
import { useFilterSheet } from '@/components/filters/useFilterSheet';
import { LoadFailure } from '@/components/LoadFailure';
import { NoResultSearch } from '@/components/NoResultSearch';
import { VisibleRows } from '@/components/VisibleRows';
import { plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { SurgeryCard } from './SurgeryCard';
import { SurgeryFilterSheet } from './SurgeryFilterSheet';
import { type SurgeryRow, todaysSurgeries } from './surgeries';
import { useSurgeries } from './useSurgeries';

const FILTER_OPENS = 'ConsultationListOperationFilter';

/** The patients that were referred to the operating rooms. Nothing is listed before the first inquiry. */
export function ConsultationListOperation() {
  const filter = useFilter(todaysSurgeries);
  const sheet = useFilterSheet(FILTER_OPENS);
  const { rows, loading, failure, loadNext, isLast } = useSurgeries(filter.applied, filter.turn);

  const open = ({ id }: SurgeryRow) => {
    void plainStorage.set(FILTER_OPENS, '0');
    navigate('ConsultationDetailOperation2', { id });
  };

  return (
    <Container useScrollView>
      <Button
        type="secondary"
        rounded
        text={t('Filter')}
        rightIcon={Icons.Filter}
        onPress={() => sheet.filterSheet.current?.present()}
      />
      <View style={styles.rows}>
        <VisibleRows
          count={rows.length}
          renderRow={(index) => {
            const row = rows[index] as SurgeryRow;
            return <SurgeryCard key={row.id} row={row} onPress={() => open(row)} />;
          }}
        />
      </View>
      {!loading &&
        (failure !== undefined ? (
          <LoadFailure onRetry={loadNext} />
        ) : rows.length === 0 ? (
          <NoResultSearch />
        ) : (
          !isLast && (
            <Button type="primary" rounded text="Daha fazla" onPress={loadNext} style={styles.more} />
          )
        ))}
      <SurgeryFilterSheet sheet={sheet} filter={filter} />
    </Container>
  );
}

const styles = StyleSheet.create({ rows: { gap: 12, marginTop: 12 }, more: { marginTop: 16 } });
