/*
 * Shows one line of an issue voucher as a card that can be ticked. The facts for recognising the
 * line stand in the body, while those from `details` go to the card as `more`. The card keeps no
 * state: ticking and opening are passed on to `TickCard` as the caller gives them.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { Label } from '@/components/widgets/basics/Label';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { datePart } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import type { IssueLine } from './vouchers';

const { colors } = defaultTheme;

/**
 * The labels are used as React keys as well, so each may occur once only. Their order here is the
 * order on the card, since `Object.entries` keeps text keys as they were written.
 */
const details = (line: IssueLine) => ({
  'VEMR Stok Hareket: ': line.vemrStokHareket,
  'İmha/İade Nedeni: ': line.iadeNedeni,
  'Fiyat:': line.fiyat,
  'Birim Fiyat:': line.birimFiyat,
  'Tutar:': line.tutar,
  'VEMR Makbuz Detay': '',
  'Açıklama: ': line.aciklama,
  'Künye Numarası:': line.kunye,
  'Üst Kullanım Numarası:': line.ust,
  'Kurum Fiyat:': line.kurumFiyat,
  'Fatura Engelli:': line.faturaEngeli,
  'Fatura Özel Durum:': line.faturaOzelDurum,
  'Fatura Çarpan:': line.faturaCarpan,
  'Giriş No:': line.girisDetay?.id,
  'Ekleyen Kullanıcı:': userName(line.ekul),
  'Eklenme Tarihi:': line.etar,
});

/**
 * Picked from the props of `TickCard`, so that a change of their types there shows up here.
 */
interface IssueLineCardProps extends Pick<TickCardProps, 'ticked' | 'onTick' | 'opening'> {
  line: IssueLine;
}

/**
 * Approval is read from the quantity, not from a field of its own: 0 gives 'Onaylanmamış', 5 gives
 * 'Onaylı'.
 */
export const IssueLineCard = ({ line, ...ticking }: IssueLineCardProps) => (
  <TickCard
    name={line.stok?.adi ?? ''}
    {...ticking}
    more={Object.entries(details(line)).map(([label, value]) => (
      <Fact key={label} label={label} value={value} />
    ))}
  >
    <View style={styles.state}>
      <Fact label="Onay: " />
      <View style={styles.badge}>
        <Label text={line.miktar === 0 ? 'Onaylanmamış' : 'Onaylı'} type="smallMedium" />
      </View>
    </View>
    <Fact label="Miktar: " value={line.miktar} />
    <Fact label="Tarih: " value={datePart(line.tarih)} />
    <Fact label="Birim: " value={line.birim?.birimDonusum?.olcuBirimi?.adi} />
    <Fact label="Stok Adı: " value={line.stok?.adi} />
    <Fact label="Barkod No: " value={line.barkodNo} />
    <Fact label="SKT: " value={datePart(line.sonKullanmaTarihi)} />
  </TickCard>
);

const styles = StyleSheet.create({
  state: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 4 },
  badge: { paddingVertical: 2, paddingHorizontal: 10, borderRadius: 10, backgroundColor: colors.Atlantis },
});
