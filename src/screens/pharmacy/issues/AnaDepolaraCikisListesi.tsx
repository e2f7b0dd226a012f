/*
 * Lists the issue vouchers of one ward store and starts what can be done with the ticked ones. The
 * store picked in the dropdown and the applied filter together form the question that `query`
 * passes to `vouchers`; until a store is picked, nothing is asked. The answer becomes `rows`, and
 * the ticks are matched against these to give `chosen`, which enables the buttons and feeds the
 * paperless steps. Picking another store or applying the filter clears the ticks, so that a step
 * can't reach vouchers ticked under an earlier question.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '@/components/engines/filters/FilterButton';
import { sinceOpened } from '@/components/engines/filters/period';
import { useFilter } from '@/components/engines/filters/useFilter';
import { Button, type ButtonProps } from '@/components/widgets/basics/Button';
import type { SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { SelectDropdown } from '@/components/widgets/pickers/SelectBottomSheet';
import { choicesOf } from '@/core/codeLists';
import { navigate } from '@/core/navigation/navigate';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { today } from '@/core/records/dates';
import { tellFailure } from '@/core/service/failures';
import { noticeRefusal } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { isSwitchedOn } from '@/core/session/parameters';
import { ListState } from '../ListState';
import { useAsked } from '../useAsked';
import { useSelection } from '../useSelection';
import { usePaperlessSteps } from './usePaperlessSteps';
import { VoucherCard } from './VoucherCard';
import { VoucherFilterSheet } from './VoucherFilterSheet';
import {
  type IssueVoucher,
  loadVouchers,
  loadWardStores,
  setWorkingStore,
  type VoucherFilter,
} from './vouchers';

/**
 * Leaves `depoId` out because the store is chosen on the screen itself, not in the filter sheet;
 * `query` adds it.
 */
const todaysVouchers = (opened: string): Omit<VoucherFilter, 'depoId'> => ({
  tarih: sinceOpened(opened),
  tarih2: today(),
  tahakkukDurumu: 0,
  islemNo: '',
});

/** The vouchers with which a ward store sends goods back to the main stores. */
export function AnaDepolaraCikisListesi() {
  const stores = choicesOf(useLoad(loadWardStores, [], { overlay: true }));
  const setting = useLoad(() => isSwitchedOn('STOK115'), []);
  // Counts as off while the setting is loading or has failed, so the paperless buttons stay hidden
  // until it is known. After a failure a retry appears in their place, provided there are rows.
  const paperless = setting.data ?? false;
  const [depoId, setDepoId] = useState<number>();
  const filter = useFilter(todaysVouchers);
  const sheet = useRef<SheetController>(null);
  const vouchers = useAsked(loadVouchers, { keys: [depoId] });
  const rows = vouchers.data ?? [];

  const ticked = useSelection();
  // Ticks are bare ids, so they are looked up in the rows shown now, and an id that is no longer
  // there drops out through the empty array. With 7 and 9 ticked and only 7 and 8 in the rows,
  // voucher 7 alone is chosen.
  const chosen = ticked.ids.flatMap((id) => rows.find((voucher) => voucher.id === id) ?? []);
  // Set for exactly one chosen voucher. With none, or with two and more, it is undefined, which
  // disables the two buttons that open a single voucher.
  const [only] = chosen.length === 1 ? chosen : [];

  // The store is spread in last, over the applied filter. On the first render there is no store
  // yet, so the effect below runs through here without asking.
  const query = () => depoId !== undefined && void vouchers.ask({ ...filter.applied, depoId });
  const queryAgain = () => {
    ticked.clear();
    query();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks when the filter is applied
  useEffect(queryAgain, [filter.turn]);
  useReloadOnFocus(ticked.clear);
  useFresh(query);
  // The third argument reads the vouchers afresh under the question last asked, by calling the
  // loader directly and not through `vouchers`. The cast holds because the steps need a chosen
  // voucher, and that needs an answered question. The fourth drops the ticks before it asks again.
  const steps = usePaperlessSteps(
    chosen,
    vouchers.round,
    () => loadVouchers(vouchers.asked as VoucherFilter),
    () => {
      ticked.clear();
      return vouchers.again();
    },
  );

  // Ids may come as text or number, so both sides are compared as numbers: '12' is the same store
  // as 12, and picking it again keeps list and ticks.
  const work = (id: number | string | undefined) => {
    if (id === undefined) return noticeRefusal();
    if (Number(id) === depoId) return;
    setDepoId(Number(id));
    ticked.clear();
    // Not awaited: the screen has already switched to the store, and a failure here is told
    // without switching back.
    setWorkingStore(Number(id)).catch(tellFailure);
  };

  // Each text doubles as the React key, so the texts within one row have to differ.
  const row = (...buttons: [text: string, enabled: boolean, press: () => void][]) => (
    <View style={styles.row}>
      {buttons.map(([text, enabled, press]) => (
        <Button
          key={text}
          type="secondary"
          text={text}
          textType="normalMedium"
          disabled={!enabled}
          onPress={press}
          style={styles.button}
        />
      ))}
    </View>
  );
  const head: ButtonProps = { rounded: true, textType: 'normalMedium', style: styles.button };
  const any = chosen.length > 0;

  // The state of the list is shown only once there is data or a failure; before the first question
  // an empty list would look like an answer.
  return (
    <Container useScrollView>
      <SelectDropdown title="Stok Depo Listesi" answerList={stores} chosenIds={[depoId]} onChange={work} />
      <View style={[styles.row, styles.head]}>
        <FilterButton
          set={filter.narrowed}
          disabled={depoId === undefined}
          onPress={() => sheet.current?.present()}
        />
        <Button
          {...head}
          type="primary"
          text="Yeni Fiş Ekle"
          disabled={depoId === undefined}
          onPress={() => navigate('StokCikisFisiForm', { depoId })}
        />
      </View>
      {rows.length > 0 && (
        <>
          {row(
            [
              'Fişi Göster',
              only !== undefined,
              () => navigate('StokCikisFisiForm', { itemId: only?.id, item: only, depoId }),
            ],
            ['Stok Çıkışları', only !== undefined, () => navigate('StokCikislari', { item: only })],
          )}
          {setting.failure !== undefined && <LoadFailure onRetry={setting.reload} />}
          {paperless && (
            <>
              {row(
                ['Seç. Grup N Boşalt', any, steps.clearNumber],
                ['Seç. Grup N Oluştur', any, steps.createNumber],
              )}
              {row(
                ['Porter Aldı Yap', any, steps.porterTook],
                ['Klinik Teslim Et', any, steps.clinicHandedOver],
              )}
            </>
          )}
        </>
      )}
      {(vouchers.data || vouchers.failure !== undefined) && (
        <ListState rows={rows} failure={vouchers.failure} onRetry={vouchers.retry} />
      )}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          // The cast relies on the index staying below `count`. A voucher without an id takes its
          // position as key.
          const voucher = rows[index] as IssueVoucher;
          return (
            <View key={voucher.id ?? `at ${index}`} style={styles.card}>
              <VoucherCard
                voucher={voucher}
                paperless={paperless}
                ticked={ticked.has(voucher.id)}
                onTick={() => ticked.toggle(voucher.id)}
                opening={ticked.opening(voucher.id)}
              />
            </View>
          );
        }}
      />
      {filter.inSheet((edited) => (
        <VoucherFilterSheet sheetRef={sheet} filter={edited} edit={filter.edit} onApply={filter.apply} />
      ))}
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginBottom: 10 },
  head: { alignItems: 'center', marginTop: 12 },
  button: { flex: 1 },
  card: { marginBottom: 10 },
});
