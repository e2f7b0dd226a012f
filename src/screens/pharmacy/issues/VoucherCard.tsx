/*
 * Draws one issue voucher as a card that can be ticked. The main facts are the card's children,
 * the further ones are handed over as `more`, and `paperless` adds facts about the hand-over to
 * both. It keeps no state: ticks and their handler come from the caller and go straight on to
 * `TickCard`.
 */
import { StyleSheet, View } from 'react-native';
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { datePart } from '@/core/records/dates';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { IssueVoucher } from './vouchers';

const { colors } = defaultTheme;

/**
 * Picked from the card's own props, so the two can't drift apart in type.
 */
interface VoucherCardProps extends Pick<TickCardProps, 'ticked' | 'onTick' | 'opening'> {
  voucher: IssueVoucher;
  paperless: boolean;
}

/**
 * `ticking` gathers whatever is neither voucher nor `paperless`, and is passed on unchanged.
 */
export function VoucherCard({ voucher, paperless, ...ticking }: VoucherCardProps) {
  // A voucher without the flag counts as not sent: grey icon, labelled "Gönderilmedi". Remark and
  // group number are taken out here because their rows are left away when they are empty, null or
  // 0.
  const { vemrGonderimDurumu: sent, aciklama, khGrupNo } = voucher;
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for a
  // variable that holds a component.
  const Sent = sent ? Icons.Tick : Icons.Close;
  return (
    <TickCard
      name={`Fiş ${voucher.kodu ?? ''}`}
      {...ticking}
      more={
        <>
          <Fact label="Çıkış Kurum:" value={voucher.cikisKurum} />
          <Fact label="Çıkış Kurum Birlik İçi:" value={voucher.cikisKurumBirlikIci} />
          <Fact label="Fatura No:" value={voucher.faturaNo} />
          <Fact label="Cikis TDMS No" value={voucher.cikisTdmsKayitNo} />
          <Fact label="Tutar: " value={voucher.tutar} />
          <Fact label="Porter Alma Zamanı:" value={voucher.porterAlmaETar} />
          <Fact label="Klinik Teslim Etme Zamanı:" value={voucher.teslimEtOnayTarihi} />
          {paperless && (
            <>
              <Fact label="Klinik Teslim Etme Yapan:" value={voucher.klinikTeslimEtYapan} />
              <Fact label="Eczane Kabul Zamanı:" value={datePart(voucher.eczaneKabulETar)} />
              <Fact label="Eczane Kabul Yapan:" value={voucher.eczaneKabulYapan} />
            </>
          )}
        </>
      }
    >
      <View style={styles.state}>
        <Fact label="VEMR: " />
        <View accessibilityRole="image" accessibilityLabel={sent ? 'Gönderildi' : 'Gönderilmedi'}>
          <Sent width={16} height={16} fill={sent ? colors.Green : colors.Grey} />
        </View>
      </View>
      <Fact label="Kodu: " value={voucher.kodu} />
      <Fact label="Taşınır No: " value={voucher.tasinirNo} />
      <Fact label="Çıkış Depo Birimi: " value={voucher.hedefDepo?.adi} />
      <Fact label="Fiş Tarihi: " value={datePart(voucher.tarih)} />
      {aciklama ? <Fact label="Açıklama: " value={aciklama} /> : null}
      {paperless && khGrupNo ? <Fact label="KH Grup No: " value={khGrupNo} /> : null}
    </TickCard>
  );
}

const styles = StyleSheet.create({ state: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
