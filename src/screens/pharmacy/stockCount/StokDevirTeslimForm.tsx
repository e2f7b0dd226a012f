/*
 * Lets the user type the shelf amounts for the lines of a count and saves them. With an `item`
 * from the navigation the lines come from that record; without one they come from the stock query
 * that the filter sheet starts. Typed texts are kept apart from the loaded lines, in `amounts`,
 * and laid over them on each render, so a reload or a narrower filter doesn't lose them. Saving
 * first validates what is on view, then either sends a new count whole or merges the changes into
 * the record's newest lines.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { useParams } from '@/core/navigation/screen';
import { isChanged } from '@/core/records/changes';
import { thousandsFlaw } from '@/core/records/numbers';
import { useCompared } from '@/core/records/useCompared';
import { refuseOvertaken } from '@/core/service/overtaken';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { ListState } from '../ListState';
import { backWithWord } from '../tellDone';
import { useAsked } from '../useAsked';
import { CountFilterSheet, useCountChoices } from './CountFilterSheet';
import { CountLineCard } from './CountLineCard';
import {
  type Amounts,
  batchesOf,
  type CountFilter,
  countsOf,
  isCounted,
  isSameHandOver,
  loadHandOver,
  loadRecordLines,
  loadStockLines,
  newestLines,
  type StokDevirTeslim,
  type StokDevirTeslimDetay,
  saveCount,
} from './counts';

interface NewCount {
  /** Whose lines they are; the sheet may name another store or kind by now. */
  of?: CountFilter;
  /**
   * Also compared by identity in `onApplyFilter`, to tell a new answer from the one already shown.
   */
  lines: StokDevirTeslimDetay[];
}

/**
 * Only the first store counts, as in the stock query itself.
 */
const storeOf = (of: CountFilter | undefined) => of?.depo[0]?.id;
/**
 * The remaining filter fields merely narrow the lines of the same count, so they are left out. Two
 * missing filters are equal, which is the state before the first query.
 */
const isSameCount = (one: CountFilter | undefined, other: CountFilter | undefined) =>
  storeOf(one) === storeOf(other) && one?.sayimTuru === other?.sayimTuru;

/** Takes the counted amounts of a store's items: a new count, or one that is there already. */
export function StokDevirTeslimForm() {
  const { item } = useParams<{ item: StokDevirTeslim }>();
  // Holds raw texts by batch name. A missing key means the line is untouched, whereas an empty
  // text means its amount was cleared, and that overrides the loaded one.
  const [amounts, setAmounts] = useState<Amounts>({});
  // Holds back the mark on uncounted lines until the first attempt to save; otherwise a new count
  // would open full of errors.
  const [tried, setTried] = useState(false);
  const open = useIdList<StokDevirTeslimDetay>();

  const offered = useCountChoices();
  // The cast holds because `ready` keeps the request from starting without an id.
  const record = useLoad(() => loadRecordLines(item?.id as number), [item?.id], {
    ready: item?.id !== undefined,
  });
  const stock = useAsked(loadStockLines, {
    nothing: (found) => found.length === 0 && 'Kayıt Bulunamadı',
  });
  /** What is being counted stays until other lines arrive. */
  const latest = useRef<NewCount>({ lines: [] });
  // Set while rendering, and only by an answer that has lines, so an empty or failed query leaves
  // the former lines here.
  if (stock.data?.length) latest.current = { of: stock.asked, lines: stock.data };
  /** Asked for last. Where that brings no lines, those of another count don't stand in for them, but it can go on. */
  const [wanted, setWanted] = useState<CountFilter>();
  // Say store 5 is on view. If store 7 is asked for and has no lines, `wanted` and `of` differ and
  // the list is empty. If store 5 is asked for again with a filter that finds nothing, they agree
  // and its lines stay. While loading, the old lines stay in either case.
  const isOther = !stock.loading && !isSameCount(wanted, latest.current.of);
  const read = (item ? record.data : !isOther && latest.current.lines) || [];
  // `batches`, `typed`, `lines`, `counts` and `before` all share the places of `read`; filtering
  // or sorting one of them alone would put amounts on the wrong items.
  const batches = batchesOf(read);
  const typed = batches.map((batch) => amounts[batch]);
  const lines = read.map((line, at) =>
    typed[at] === undefined ? line : { ...line, sayimMiktari: typed[at] },
  );
  const counts = countsOf(lines);
  const { before, form } = useCompared(countsOf(read), counts, read);

  const onApplyFilter = async (asked: CountFilter) => {
    if (asked.depo.length === 0 || asked.sayimTuru === undefined) {
      notice('Uyarı', 'Lütfen Sayım Türü ve Depo Seçiniz.');
      return;
    }
    setWanted(asked);
    // Taken before the wait, because the render that follows the answer overwrites
    // `latest.current`, and the old store could no longer be compared with the new one.
    const before = latest.current;
    const found = await stock.ask(asked);
    // Without new lines the typed amounts and the marks stay. Batch names don't contain the store,
    // so after a change of store the old amounts would turn up on the same items there; hence they
    // are emptied below.
    if (!found?.length || found === before.lines) return;
    // A count that is asked for once more goes on.
    if (storeOf(asked) !== storeOf(before.of)) setAmounts({});
    setTried(false);
  };

  // The hand-over state the user knows of, starting with the row that the list passed in.
  const seen = useRef(item);
  /** A colleague has put his name to the amounts that stood there. Whoever has been told may correct them. */
  const refuseHandedOver = async (count: StokDevirTeslim) => {
    // `seen` moves on before the refusal, so a second save is compared with the state just
    // reported and is refused only if that has changed again. A count that isn't found passes
    // here; `newestLines` throws if its lines are gone.
    const now = await loadHandOver(count);
    if (!now || isSameHandOver(now, seen.current ?? count)) return;
    seen.current = now;
    refuseOvertaken();
  };

  const onKaydet = () => {
    // Comes before the checks, so that the cards show which lines are at fault even when saving
    // stops there.
    setTried(true);
    if (!lines.every(isCounted)) {
      notice('Uyarı', 'Stok sayım miktarı 0 veya boş olamaz.');
      return;
    }
    if (typed.some(thousandsFlaw)) {
      notice('Uyarı', 'Stok sayım miktarını noktasız yazınız.');
      return;
    }
    const change = async () => {
      if (!item)
        return saveCount({
          storeId: storeOf(latest.current.of),
          kindId: latest.current.of?.sayimTuru,
          lines,
        });
      await refuseHandedOver(item);
      // Compared as numbers, place by place: with 5 and 8 loaded and 5 and 9 now, just the second
      // line is passed on. `newestLines` then takes the first from the record as it stands, so an
      // amount a colleague has entered there meanwhile isn't overwritten.
      const changed = lines.filter((_, at) => isChanged(before[at], counts[at]));
      return saveCount({
        id: item.id,
        storeId: item.depo?.id,
        kindId: item.sayimTuru?.id,
        lines: await newestLines(item.id, changed),
      });
    };
    void save(change, { form, message: false, done: backWithWord });
  };

  return (
    <Container useKeyboardAware>
      {!item && <CountFilterSheet offered={offered} onApply={onApplyFilter} />}
      {record.loading && <Spinner size="large" />}
      {lines.length === 0 && !record.loading && (
        <ListState
          rows={lines}
          failure={item ? record.failure : stock.failure}
          onRetry={item ? record.reload : () => stock.asked && onApplyFilter(stock.asked)}
        />
      )}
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
                    opening={open.opening(read[at] as StokDevirTeslimDetay)}
                    flaw={
                      thousandsFlaw(typed[at]) ??
                      (tried && !isCounted(line) ? '0, boş ya da harf olamaz' : undefined)
                    }
                    onChange={(amount) => setAmounts((now) => ({ ...now, [batches[at] as string]: amount }))}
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
