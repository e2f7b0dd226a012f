import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { EmptyList } from '@/components/widgets/lists/EmptyList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { useAsked } from '../useAsked';
import { CountFilterSheet, useCountChoices } from './CountFilterSheet';
import { CountLineCard } from './CountLineCard';
import {
  type CountFilter,
  isCounted,
  loadRecordLines,
  loadStockLines,
  type StokDevirTeslim,
  type StokDevirTeslimDetay,
  saveCount,
} from './counts';

/** Takes the counted amounts of a store's items: a new count, or one that is there already. */
export function StokDevirTeslimForm() {
  const { item } = useParams<{ item: StokDevirTeslim }>();
  const [filter, setFilter] = useState<CountFilter>({ depo: [], ilacOzellik: [] });
  /** The store that the lines were loaded for; the sheet may name another one by now. */
  const [countedStore, setCountedStore] = useState<number>();
  const [tried, setTried] = useState(false);

  const offered = useCountChoices();
  const record = useLoad(() => loadRecordLines(item?.id as number), [item?.id], {
    ready: item?.id !== undefined,
  });
  const stock = useAsked(async (asked: CountFilter) => {
    const found = await loadStockLines(asked);
    if (found.length > 0) return found;
    notice('Uyarı', 'Kayıt Bulunamadı');
    throw new Error('The lines before stay');
  });
  const { data: lines = [], setData } = item ? record : stock;

  const onApplyFilter = async (asked: CountFilter) => {
    if (asked.depo.length === 0 || asked.sayimTuru === undefined) {
      notice('Uyarı', 'Lütfen Sayım Türü ve Depo Seçiniz.');
      return;
    }
    if (!(await stock.ask(asked))) return;
    setCountedStore(asked.depo[0]?.id);
    setTried(false);
  };

  const onKaydet = () => {
    setTried(true);
    if (!lines.every(isCounted)) {
      notice('Uyarı', 'Stok sayım miktarı 0 veya boş olamaz.');
      return;
    }
    const count = item
      ? { id: item.id, storeId: item.depo?.id, kindId: item.sayimTuru?.id }
      : { id: undefined, storeId: countedStore, kindId: filter.sayimTuru };
    void save(() => saveCount({ ...count, lines }), { message: false, done: goBack });
  };

  return (
    <Container useKeyboardAware>
      {!item && (
        <CountFilterSheet
          offered={offered}
          filter={filter}
          edit={(change) => setFilter((now) => ({ ...now, ...change }))}
          onApply={onApplyFilter}
        />
      )}
      {record.loading && <Spinner size="large" />}
      {record.failure !== undefined && !record.data && <LoadFailure onRetry={record.reload} />}
      {lines.length === 0 && !record.loading && !record.failure && <EmptyList />}
      {lines.length > 0 && (
        <>
          <ListHeader text="Stok Bilgileri" />
          <VisibleRows
            count={lines.length}
            renderRow={(at) => {
              const line = lines[at] as StokDevirTeslimDetay;
              return (
                <View key={at} style={styles.line}>
                  <CountLineCard
                    line={line}
                    missing={tried && !isCounted(line)}
                    onChange={(sayimMiktari) =>
                      setData(
                        lines.map((other, place) => (place === at ? { ...other, sayimMiktari } : other)),
                      )
                    }
                  />
                </View>
              );
            }}
          />
          <Button type="primary" text={item ? 'Güncelle' : 'Kaydet'} onPress={onKaydet} style={styles.save} />
        </>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({ line: { marginBottom: 10 }, save: { marginTop: 12 } });
