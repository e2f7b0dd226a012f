/*
 * Draws one line of requested stock as a card that can be ticked and opened. The main facts are
 * the children of TickCard, and the rest go in as `more`, built by walking `details` and looking
 * up each of its keys in the line. The card holds no state: ticks and opening come from the parent
 * and pass straight through.
 */
import { Fact } from '@/components/widgets/basics/Fact';
import { TickCard, type TickCardProps } from '@/components/widgets/lists/TickCard';
import { defaultTheme } from '@/core/theme';
import { isAmountChanged, type StokOrderServisKabul } from './requestLines';

/** Shown where the service has filled them in. */
const details = {
  istemStokAd: 'İstem Stok Adı: ',
  onayAciklama: 'Onay Açıklama: ',
  hastaAdSoyad: 'Hastanın Adı Soyadı:',
  onaylayanAdSoyad: 'Onaylayanın Adı Soyadı:',
  khETar: 'KH Ekleme Zamanı:',
  khEczaciHazirladiYapan: 'KH Eczacı Hazırladı Yapan: ',
  khEczaciHazirladiETar: 'KH Eczacı Hazırlandı Zamanı: ',
  khPorterCagrilmaYapan: 'KH Porter Çağrılma Yapan: ',
  khPorterCagrilmaETar: 'KH Porter Çağrılma Zamanı:',
  khPorterAlmaYapan: 'KH Porter Alma Yapan :',
  khPorterAlmaETar: 'KH Porter Alma Zamanı: ',
  khKlinikTeslimEtYapan: 'KH Klinik Teslim Et Yapan: ',
  khKlinikTeslimEtETar: 'KH Klinik Teslim Et Zamanı: ',
  khKlinikTeslimAlYapan: 'KH Klinik Teslim Al Yapan: ',
  khKlinikTeslimAlETar: 'KH Klinik Teslim Al Zamanı: ',
};

interface RequestCardProps extends Pick<TickCardProps, 'ticked' | 'onTick' | 'opening'> {
  line: StokOrderServisKabul;
}

/**
 * The keys of `details` are read through the line's index signature, so a misspelt one still
 * compiles and just never shows. A detail of 0 or an empty text is left out like a missing one.
 * The approved amount turns red when it differs from the request: 5 of 8 is red, while an approved
 * amount of 0 keeps the usual colour.
 */
export const RequestCard = ({ line, ...ticking }: RequestCardProps) => (
  <TickCard
    name={line.stokAdi ?? ''}
    {...ticking}
    more={Object.entries(details).map(
      ([field, caption]) =>
        Boolean(line[field]) && <Fact key={field} label={caption} value={String(line[field])} />,
    )}
  >
    {line.khGrupNo ? <Fact label="KH Grup No: " value={line.khGrupNo} /> : null}
    <Fact label="Adı: " value={line.stokAdi} />
    <Fact
      label="Onaylanan Miktar: "
      value={line.miktar}
      color={isAmountChanged(line) ? defaultTheme.colors.FormErrorRed : undefined}
    />
    <Fact label="İstem Miktar:" value={line.istemMiktar} />
    <Fact label="Tarih: " value={line.tarih} />
    <Fact label="Birim: " value={line.birim?.birimDonusum?.olcuBirimi?.adi} />
    <Fact label="Gönderen Depo: " value={line.gonderenDepo} />
    <Fact label="İstemin Üzerinden Geçen Gün: " value={line.istemGecenGun} />
  </TickCard>
);
