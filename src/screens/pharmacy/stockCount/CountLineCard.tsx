/*
 * Draws one stock line of a count as a card whose foot holds the input for the counted amount. The
 * card keeps no state of its own: typing calls `onChange`, and the new text shows once the parent
 * hands it back inside `line`. A `flaw` from the parent turns into the input's error.
 */
import { Fact } from '@/components/widgets/basics/Fact';
import { TextField } from '@/components/widgets/inputs/TextField';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { datePart } from '@/core/records/dates';
import { shownAmount } from '../amounts';
import type { StokDevirTeslimDetay } from './counts';

interface CountLineCardProps extends Pick<TickCardProps, 'opening'> {
  line: StokDevirTeslimDetay;
  /** What is wrong with its amount, in words for the user. */
  flaw: string | undefined;
  /**
   * Gets the raw text, not a number, so an amount that is still half typed isn't altered on its
   * way to the form.
   */
  onChange: (amount: string) => void;
}

/**
 * Names the input and is also the key of its error object, so the two can't drift apart.
 */
const FIELD = 'sayimMiktari';

/** One item of a count, with the amount found on the shelf. */
export const CountLineCard = ({ line, opening, flaw, onChange }: CountLineCardProps) => (
  <TickCard
    name={line.stok?.adi ?? ''}
    opening={opening}
    more={
      <>
        <Fact label="Stok Kodu: " value={line.stok?.kodu} />
        <Fact label="Nöbette Çıkılan Miktar: " value={line.nobetteCikilanMiktar} />
        <Fact label="Jenerik Adı: " value={line.jenerikAdi} />
      </>
    }
    foot={
      <TextField
        placeholder="Stok Sayım Miktarı: "
        accessibilityLabel={`Stok Sayım Miktarı: ${line.stok?.adi ?? ''}`}
        keyboardType="decimal-pad"
        clearIcon={false}
        name={FIELD}
        errors={flaw ? { [FIELD]: { type: 'number', message: flaw } } : undefined}
        value={shownAmount(line.sayimMiktari)}
        onChangeText={onChange}
      />
    }
  >
    <Fact label="Barkod No: " value={line.stok?.barkodNo} />
    <Fact label="Stok Adı: " value={line.stok?.adi} />
    <Fact label="Jenerik Kalan: " value={line.jenerikKalan} />
    <Fact label="Stok Kalan: " value={line.kalan} />
    <Fact label="Son Kullanma Tar.: " value={datePart(line.sonKullanmaTarihi)} />
  </TickCard>
);
