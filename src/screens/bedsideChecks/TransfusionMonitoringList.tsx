/*
 * Lists the observations of one transfusion and leads to entering, changing and deleting them. The
 * rows are taken out of the bag that useBagInfo loads for the product, so a reload after a delete
 * asks for the whole bag. Ticking a row shows its buttons for editing and deleting. The item from
 * the route is passed on as it is, since NewTransfusionMonitor needs its transfuzyonId to save.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { numberText } from '@/core/records/numbers';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete } from '@/core/service/save';
import { holdSecondPress } from '@/core/state/secondPress';
import { t } from '@/core/texts';
import { Icons } from '@/core/theme/Icons';
import { type ProductParams, type TransfusionMonitorRecord, useBagInfo } from './transfusion';

/** What wasn't measured is kept as 0. */
const measured = (value: number | null | undefined) => numberText(value || null);

/**
 * An empty tansiyon adds no entry, as spreading '' or undefined gives nothing, while the other
 * labels stay even without a value. With solunum at 0 and saturasyon at 18, the 18 is used.
 */
const facts = (row: TransfusionMonitorRecord) => ({
  'İzlem Zamanı:': row.izlemZamani,
  'Süre:': row.sure,
  ...(row.tansiyon && { 'Kan Basıncı:': row.tansiyon }),
  'Nabız:': measured(row.nabiz),
  'Beden Isısı:': measured(row.ates),
  // What this application records as respiration comes back under the other name.
  'Solunum:': measured(row.solunum || row.saturasyon),
  'Müdahala (Varsa):': row.mudahale,
  'Mean (Ort. Basınç):': row.mean,
  'İzleyen Sağlık Ç.:': row.izleyen,
  'Açıklama:': row.aciklama,
});

/** The observations made during one transfusion. */
export function TransfusionMonitoringList() {
  const { item } = useParams<ProductParams>();
  const { data, failure, reload } = useBagInfo(item);
  useFresh(reload, 'changed');
  // Holds one id, so ticking a second row unticks the first; undefined means none.
  const [tickedId, setTickedId] = useState<number | null>();
  // What was ticked has been changed, or left alone.
  useReloadOnFocus(() => setTickedId(undefined));
  // A product without a transfusion and a transfusion without observations both give an empty
  // list, so the rows can be counted and mapped without further checks.
  const rows = data?.talepDetayStok?.transfuzyon?.transfuzyonIzlemlist ?? [];

  // Sends nothing by itself: confirmDelete gets the request as a function and decides when it
  // runs.
  const erase = ({ id }: TransfusionMonitorRecord) =>
    confirmDelete(
      () => HttpClient.Post(servicePath`bloodcenter/transfusion/delete/transfusionMonitor/${id}`),
      { reload },
    );

  // EmptyList needs data, so before the first answer or after a failed first load the screen
  // doesn't claim that there are no observations.
  return (
    <Container useScrollView>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {data && rows.length === 0 && <EmptyList />}
      {rows.map((row) => {
        const ticked = row.id === tickedId;
        return (
          <View key={row.id} style={styles.row}>
            {ticked && (
              <View style={styles.buttons}>
                <Button
                  type="secondary"
                  text={t('Edit')}
                  leftIcon={Icons.Edit}
                  textType="normalMedium"
                  style={styles.button}
                  onPress={() => navigate('NewTransfusionMonitor', { item, selectedMonitor: row })}
                />
                <Button
                  type="delete"
                  text={t('Delete')}
                  leftIcon={Icons.Trash}
                  textType="normalMedium"
                  style={styles.button}
                  onPress={() => erase(row)}
                />
              </View>
            )}
            <TickCard
              name={[row.izlemZamani, row.sure].filter(Boolean).join(', ')}
              ticked={ticked}
              onTick={() => {
                // The buttons come and go above the row.
                holdSecondPress();
                // A press on the ticked row unticks it, one on another row moves the buttons
                // there.
                setTickedId(ticked ? undefined : row.id);
              }}
            >
              {Object.entries(facts(row)).map(([label, value]) => (
                <Fact key={label} label={label} value={value} />
              ))}
            </TickCard>
          </View>
        );
      })}
      <Button
        type="primary"
        text="Yeni Kayıt"
        onPress={() => navigate('NewTransfusionMonitor', { item })}
        style={styles.add}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { gap: 8, marginBottom: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10 },
  button: { minHeight: 44, paddingHorizontal: 16 },
  add: { marginTop: 8 },
});
