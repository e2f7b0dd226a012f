/*
 * Lists the lines of the delivered bags and gates their receipt behind the scanning of each bag.
 * The bags, the scanned barcodes and the received mark belong to the owner; this list only checks
 * a code and reports it. A good code goes out through onScanned, comes back in `scanned`, and
 * moves the counter, the tick at the bag's name and the receive button. What is kept here is just
 * which cards are folded open.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { VisibleRows } from '@/components/widgets/lists/VisibleRows';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { writtenDose } from '@/core/records/numbers';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import { namesOf } from '../queries';
import { type DeliveredBag, drugFeatures, type OrderDeliveryDetailLine } from './bags';

interface BagListProps {
  /**
   * A bag without lines gets no row below but still counts, so it has to be scanned like the
   * others.
   */
  bags: readonly DeliveredBag[];
  /** The barcodes read so far. */
  scanned: readonly string[];
  /** All groups have been received from here already. */
  received: boolean;
  /**
   * Called only with a barcode that is among the bags and not yet in `scanned`. The owner has to
   * add it, or the counter stands still.
   */
  onScanned: (barcode: string) => void;
  /**
   * Reached only while the number of scanned codes equals the number of bags and nothing has been
   * received yet.
   */
  onReceive: () => void;
}

/** The bags that have come to the ward. They can be received once each of them has been scanned. */
export function BagList({ bags, scanned, received, onScanned, onReceive }: BagListProps) {
  // Must stay above the early return: React needs the same hooks in each rendering, also when the
  // bags arrive later.
  const open = useIdList<string>();
  if (bags.length === 0) return null;
  /** Each bag's name stands above its first line. */
  const rows = bags.flatMap(({ barcode, lines }) =>
    lines.map((line, at) => ({ line, opens: at === 0 ? barcode : undefined })),
  );
  // Names run parallel to `rows` and are built from bag barcode, stock code and order date. A card
  // is thus remembered as open by what it shows and not by its place in the list.
  const names = namesOf(rows, ({ line }) => [line.posetBarkodu, line.stokKodu, line.orderIstemTarih].join());

  // Keeps the count honest, since the receive button compares lengths alone. With three bags, a
  // foreign or repeated code would otherwise make "3/3" out of two scanned bags. An empty code is
  // passed over without a word.
  const scan = (code: string) => {
    if (!code) return;
    if (!bags.some(({ barcode }) => barcode === code)) nativeAlert('Hata', 'Barkod hatalı');
    else if (scanned.includes(code)) nativeAlert('Hata', 'Bu barkod daha önce okutuldu');
    else onScanned(code);
  };

  // The scanner screen is handed `scan` as it stands at the press, with the barcodes known at that
  // moment. The receive button is locked at 2/3 and opens at 3/3, unless `received` locks it for
  // good.
  return (
    <>
      <View style={[styles.row, styles.scan]}>
        <Button
          type="secondary"
          text="Poşet Barkodu"
          rightIcon={Icons.Barcode}
          style={styles.button}
          onPress={() => navigate('BarcodeScanner', { onBarcodeRead: scan, navigationBack: true })}
        />
        <Label text={`${scanned.length}/${bags.length}`} type="descriptionBold" />
      </View>
      <Button
        type="primary"
        text="Klinik Teslim al"
        disabled={received || scanned.length !== bags.length}
        onPress={onReceive}
      />
      <VisibleRows
        count={rows.length}
        renderRow={(index) => {
          // Bags A with two lines and B with one make three rows whose `opens` are A, undefined
          // and B. The name therefore appears above rows 0 and 2, and its tick depends on that
          // barcode being in `scanned`.
          const { line, opens } = rows[index] as (typeof rows)[number];
          return (
            <View key={index} style={styles.line}>
              {opens !== undefined && (
                <View style={styles.row}>
                  <ListHeader text={line.gurupBilgisi} headerStyle={styles.title} />
                  {scanned.includes(opens) && (
                    <View accessibilityRole="image" accessibilityLabel="Okutuldu">
                      <Icons.Tick width={22} height={22} fill={defaultTheme.colors.Green} />
                    </View>
                  )}
                </View>
              )}
              <BagLineCard line={line} opening={open.opening(names[index] as string)} />
            </View>
          );
        }}
      />
    </>
  );
}

/**
 * `opening` comes from the list's own useIdList, so the card doesn't keep its folding itself.
 */
interface BagLineCardProps extends Pick<TickCardProps, 'opening'> {
  line: OrderDeliveryDetailLine;
}

function BagLineCard({ line, opening }: BagLineCardProps) {
  // The default gives the card a text for its name when the service sends none. It covers
  // undefined but not null.
  const { stokAdi = '', ilacOzellik, depoAdi } = line;
  // The facts under `more` are the lesser ones; those needed to compare a bag with its patient are
  // the card's children. The store is left out when empty. The drug feature is tested against
  // undefined, so a value of 0 is looked up too, and one without an entry shows as empty text.
  return (
    <TickCard
      name={stokAdi}
      opening={opening}
      more={
        <>
          <Fact label="Grup No - Yatak Birimi - Kasa Hazır ID:" value={line.gurupBilgisi} />
          <Fact label="Stok Kodu:" value={line.stokKodu} />
          <Fact label="İstem Tarihi:" value={line.orderIstemTarih} />
          {depoAdi ? <Fact label="Depo:" value={depoAdi} /> : null}
          <Fact label="Ehu Onay Kullanıcı:" value={line.seoOnayAdiSoyadi} />
          <Fact label="Ehu Onay Tarihi:" value={line.seoOnayTarihi} />
        </>
      }
    >
      <Fact label="Ad Soyad:" value={line.hastaAdiSoyadi} />
      <Fact label="Stok Adı:" value={stokAdi} />
      <View style={styles.row}>
        <View style={styles.half}>
          <Fact label="Miktar:" value={line.miktar} />
        </View>
        <View style={styles.half}>
          <Fact label="Doz:" value={writtenDose(line.doz)} />
        </View>
      </View>
      <Fact label="İşlem No:" value={line.islemNo} />
      {ilacOzellik !== undefined && <Fact label="İlaç Özellik:" value={drugFeatures[ilacOzellik] ?? ''} />}
    </TickCard>
  );
}

/**
 * `flex: 1` in `half` gives amount and dose equal widths, and in `title` it pushes the tick to the
 * far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  scan: { marginBottom: 10 },
  button: { flex: 1 },
  line: { gap: 8, marginTop: 8 },
  title: { flex: 1 },
  half: { flex: 1 },
});
