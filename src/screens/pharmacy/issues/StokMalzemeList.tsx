/*
 * Lists what a store holds, lets the user search it and pick one material, and sends that with an
 * amount and a remark as a new line of the voucher in `item`. Typing feeds `searched`, which
 * reloads the rows through `searchMaterials`; ticking a row opens the sheet, whose fields write to
 * `entry`. Saving reads the voucher once more with `refuseSent` before `changeLines` adds the line
 * built by `newLine`, and leaves the screen after success. The chosen id and the entry are kept
 * apart, so closing the sheet drops the choice but not what was typed.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { CustomBottomSheetNew, type SheetController } from '@/components/widgets/layers/CustomBottomSheetNew';
import { Container } from '@/components/widgets/layout/Container';
import { TickCard } from '@/components/widgets/lists/TickCard';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { thousandsFlaw } from '@/core/records/numbers';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { Icons } from '@/core/theme/Icons';
import { sentAmount } from '../amounts';
import { ListState } from '../ListState';
import { newLine, type StockMaterialRow, searchMaterials } from './materials';
import { changeLines, type IssueVoucher, linesChanged, refuseSent } from './vouchers';

const SHORTEST_SEARCH = 3;

/**
 * Holds the sheet's fields as typed, so the amount may be unfinished or no number at all.
 */
interface LineEntry {
  /** Id of the material. */
  of?: number;
  miktar: string;
  aciklama: string;
}
/**
 * Without `of` it matches no material id, so the first choice starts an entry of its own.
 */
const NOTHING: LineEntry = { miktar: '', aciklama: '' };

/** The materials of the issuing store, one of which is added to the voucher with its amount. */
export function StokMalzemeList() {
  const { item = {} } = useParams<{ item: Partial<IssueVoucher> }>();
  const [text, setText] = useState('');
  // The text that the rows were asked for. It lags behind `text` while that has one or two
  // letters: going back from "ASP" to "AS" keeps the rows of "ASP". An emptied field asks again,
  // without a text.
  const [searched, setSearched] = useState('');
  /** The material whose sheet is open. */
  const [chosenId, setChosenId] = useState<number>();
  /** Stays for its material when the sheet is closed, or a line refused. */
  const [entry, setEntry] = useState<LineEntry>(NOTHING);
  const { miktar, aciklama } = entry;
  const sheet = useRef<SheetController>(null);

  const { data, loading, failure, reload } = useLoad(
    () => searchMaterials(item, searched),
    [item, searched],
    {
      overlay: true,
    },
  );
  useReloadOnFocus(() => setChosenId(undefined));
  useFresh(reload);
  const rows = data ?? [];
  // Looked up in the present rows: when a reload no longer brings the chosen one, this is
  // undefined and saving is blocked.
  const material = rows.find(({ id }) => id === chosenId);
  const amount = sentAmount(miktar);
  // Serves both as the message under the field and as the lock on saving. `thousandsFlaw` is asked
  // only once the text counts as a number.
  const flaw = amount === undefined ? 'Sayı giriniz' : thousandsFlaw(miktar);

  const type = (typed: string) => {
    setText(typed);
    // One or two letters find too much.
    if (typed !== '' && typed.length < SHORTEST_SEARCH) return;
    setSearched(typed);
    setChosenId(undefined);
  };
  const choose = ({ id }: StockMaterialRow) => {
    setChosenId(id);
    // With "12,5" typed for material 1, choosing 1 again keeps it, while choosing 2 starts with
    // empty fields.
    if (id !== entry.of) setEntry({ ...NOTHING, of: id });
    sheet.current?.present();
  };
  const add = () => {
    if (!material || amount === undefined || flaw) return;
    const send = async () => {
      // Has to end before the line is sent: a voucher that has left since it was opened must not
      // get another line, and a refusal here skips `changeLines`.
      await refuseSent(item);
      return changeLines({ added: [newLine(item, material, amount, aciklama)] });
    };
    // `message: false` goes with the notice that `done` gives itself. A refused line doesn't reach
    // `done`, so the user stays here with the entry and can try again.
    void save(send, {
      doneWhen: linesChanged,
      message: false,
      done: () => {
        notice('Başarılı', 'İşlem Tamamlandı', { IsSuccess: true });
        goBack();
      },
    });
  };

  return (
    <Container useScrollView>
      <TextField
        placeholder="İlaç/Sarf Ara"
        value={text}
        onChangeText={type}
        rightIcon={Icons.Barcode}
        righIconPress={() => navigate('BarcodeScanner', { onBarcodeRead: type })}
      />
      {!loading && <ListState rows={rows} failure={failure} onRetry={reload} />}
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          const row = rows[index] as StockMaterialRow;
          return (
            <View key={row.id} style={styles.row}>
              <TickCard name={row.stokAdi ?? ''} ticked={row.id === chosenId} onTick={() => choose(row)}>
                <Label text={row.stokAdi} type="mediumBold" />
                <Fact label="Stok Kodu: " value={row.stokKodu} />
                <Fact label="Resmi Kod: " value={row.resmiKod} />
              </TickCard>
            </View>
          );
        }}
      />
      <CustomBottomSheetNew
        sheetRef={sheet}
        header="Malzeme Detay Giriş Form"
        onClose={() => setChosenId(undefined)}
        renderContent={() => (
          <>
            <Label text={material?.stokAdi} type="mediumBold" />
            <TextField
              placeholder="Miktar"
              keyboardType="decimal-pad"
              name="miktar"
              errors={flaw ? { miktar: { type: 'number', message: flaw } } : undefined}
              value={miktar}
              onChangeText={(text) => setEntry({ ...entry, miktar: text })}
            />
            <TextField
              placeholder="Açıklama"
              value={aciklama}
              onChangeText={(text) => setEntry({ ...entry, aciklama: text })}
            />
            <Button
              type="primary"
              text="Kaydet"
              disabled={!material || flaw !== undefined}
              onPress={add}
              style={styles.save}
            />
          </>
        )}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ row: { marginTop: 10 }, save: { marginTop: 24 } });
