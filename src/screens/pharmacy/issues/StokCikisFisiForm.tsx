/*
 * Serves as the entry form for a new issue voucher and as the read-only view of an existing one.
 * Whether `itemId` was passed decides which: a new voucher is put together from defaults and what
 * has been entered, an existing one is loaded by its id. Both end up in `voucher`, from which the
 * fields read, so one set of fields does for the two cases. The button at the end saves the first
 * kind and deletes the second.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { SelectBottomSheet, SelectDropdown } from '@/components/widgets/pickers/SelectBottomSheet';
import { choicesOf, useCodeLists } from '@/core/codeLists';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { datePart, formatDateTime } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete, save } from '@/core/service/save';
import { clockDifference } from '@/core/service/serviceTime';
import { useLoad } from '@/core/service/useLoad';
import { useNow } from '@/core/state/clock';
import { DayField } from '../DayField';
import { backWithWord } from '../tellDone';
import { FORM_TYPE, type IssueVoucher, loadReceivingStores, loadVoucher, refuseGrouped } from './vouchers';

const KIND = 'Vemr Hareket Türü';

interface VoucherParams {
  /** The ward store that a new voucher is for. */
  depoId: number;
  /**
   * Left out when the list opens the form for a new voucher; its absence is what makes the voucher
   * new.
   */
  itemId: number;
  /** The same one as the list has shown it. */
  item: IssueVoucher;
}

/** A new issue voucher; or one that is there, which can be read and deleted, not changed. */
export function StokCikisFisiForm() {
  const { depoId, itemId, item } = useParams<VoucherParams>();
  const isNew = itemId === undefined;
  // Not started for a new voucher, which has no id to load by.
  const existing = useLoad(() => loadVoucher(itemId), [itemId], { ready: !isNew, overlay: true });
  // Milliseconds between the clock of the service and that of the device; 0 until it is known, so
  // the form starts with the device's own time.
  const { data: ahead = 0 } = useLoad(clockDifference, []);
  // An untouched date is the present one, however long the form has been open.
  useNow();
  // Worked out again on each render. With a difference of 120000, a device at 10:00:00 gives
  // 10:02:00.
  const now = formatDateTime(Date.now() + ahead);
  const stores = choicesOf(useLoad(loadReceivingStores, [], { overlay: true }));
  const { VemrStokHareketTuruCikis: kinds } = useCodeLists(['VemrStokHareketTuruCikis'], { keep: 'never' });

  const [entered, setEntered] = useState<Partial<IssueVoucher>>({});
  // Merges into the latest state, not into that of the render, so two changes in quick succession
  // both survive.
  const enter = (change: Partial<IssueVoucher>) => setEntered((before) => ({ ...before, ...change }));
  // Defaults come first and entries over them, so a picked date replaces the running one and then
  // stands still. Only entries are kept in state; copying `now` there would freeze it. The year is
  // the last two digits of the date part: '05.03.2025' gives '25'.
  const entry: Partial<IssueVoucher> = {
    tarih: now,
    formType: FORM_TYPE,
    depo: { id: depoId },
    yil: datePart(now).slice(-2),
    ...entered,
  };
  // An existing voucher is empty until it has loaded, which leaves the fields blank and 'Sil'
  // disabled.
  const voucher = isNew ? entry : (existing.data ?? {});

  // Sends the entry as last rendered: an untouched date goes out with its time of day, a picked
  // one with 00:00:00.
  const create = () =>
    save(() => HttpClient.Post('stock/create/StokCikisServisDepoAnaDepoTransfer', entry), {
      message: false,
      done: backWithWord,
    });
  const erase = () =>
    confirmDelete(
      async () => {
        // Has to be awaited before the delete is sent: when it throws, the voucher stays. It is
        // given the voucher as the list showed it, not the one loaded here.
        await refuseGrouped(item);
        return HttpClient.Post(servicePath`stock/delete/StokCikisServisDepoAnaDepoTransfer/${itemId}`);
      },
      { doneWhen: 'success', done: goBack },
    );

  // The failure takes the place of the form only while there is nothing to show; a voucher that
  // has already loaded stays on the screen.
  if (existing.failure !== undefined && !existing.data) return <LoadFailure onRetry={existing.reload} />;
  return (
    <Container useKeyboardAware>
      <View style={styles.row}>
        <View style={styles.half}>
          <TextField placeholder="Kodu" disabled value={voucher.kodu} />
        </View>
        <View style={styles.half}>
          <TextField placeholder="Yıl" disabled value={voucher.yil} />
        </View>
      </View>
      <DayField
        label="Tarih"
        value={voucher.tarih}
        disabled={!isNew}
        onChange={(day) => enter({ tarih: `${day} 00:00:00` })}
      />
      <SelectDropdown
        noSearch
        title="Hedef Depo"
        disabled={!isNew}
        answerList={stores}
        chosenIds={[voucher.hedefDepo?.id]}
        onChange={(id) => enter({ hedefDepo: { id: Number(id) } })}
      />
      <SelectBottomSheet
        labelText={KIND}
        placeholder={KIND}
        disabled={!isNew}
        answerList={kinds}
        chosenIds={[voucher.vemrHareketTuru]}
        onChange={(id) => enter({ vemrHareketTuru: Number(id) })}
      />
      <TextField
        placeholder="Açıklama"
        multiline
        disabled={!isNew}
        value={voucher.aciklama}
        onChangeText={(aciklama) => enter({ aciklama })}
      />
      <TextField
        placeholder="Çıkış TDMS Kayıt No"
        multiline
        disabled={!isNew}
        value={voucher.cikisTdmsKayitNo}
        onChangeText={(cikisTdmsKayitNo) => enter({ cikisTdmsKayitNo })}
      />
      <TextField placeholder="Teslim Eden Kullanıcı" disabled value={userName(voucher.ekul)} />
      {isNew ? (
        <Button type="primary" text="Kaydet" onPress={create} style={styles.button} />
      ) : (
        <Button type="primary" text="Sil" disabled={!existing.data} onPress={erase} style={styles.button} />
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  button: { marginTop: 24 },
});
