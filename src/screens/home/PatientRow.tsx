/*
 * Turns a patient record or an empty bed into the same kind of list card. Both are memoised, so a
 * card is drawn again only when one of its props changes identity. Missing details show as '-' in
 * the labelled lines, which keeps the lines in place.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { AvatarItem } from '@/components/widgets/lists/AvatarItem';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Icons } from '@/core/theme/Icons';
import type { ClinicRecordRow, EmptyBedRow } from './patientList';

/**
 * Indexed by `cinsiyet`; a value other than 1 or 2, or none, finds no icon and the row goes
 * without a figure.
 */
const figures = { 1: Icons.Man, 2: Icons.Woman };

interface PatientRowProps {
  row: ClinicRecordRow;
  withPicture: boolean;
  /**
   * Gets the whole row. Pass a stable function, or the memo has no effect.
   */
  onPress: (row: ClinicRecordRow) => void;
}

export const PatientRow = memo(({ row, withPicture, onPress }: PatientRowProps) => {
  const identity = row.hastaGelis?.hasta?.kimlik;
  const Figure = figures[identity?.cinsiyet as keyof typeof figures];
  return (
    <AvatarItem
      style={styles.row}
      title={identity?.adiSoyadi || '-'}
      subtitle={[
        // Also on the bracelet: it tells apart two of one name.
        `${t('ProcessNo')}: ${row.hastaGelis?.kodu ?? '-'}`,
        `${t('RoomNo')}: ${row.klinik?.yatak?.oda?.odaNo ?? '-'}`,
        `${t('HospitalizationDate')}: ${row.yattigiGun ?? '-'}`,
      ].join('\n')}
      info={row.birim?.adi}
      icon={
        withPicture ? Figure && <Figure width={40} height={40} fill={defaultTheme.colors.Periwinkle} /> : ''
      }
      buttonText={t('Select')}
      buttonOnPress={() => onPress(row)}
    />
  );
});

/**
 * Has no press handler and an empty button text, since a bed without a patient has no record to
 * open.
 */
export const EmptyBedCard = memo(({ row }: { row: EmptyBedRow }) => (
  <AvatarItem
    style={styles.row}
    title={`Birim Adı: ${row.birimAdi ?? '-'}`}
    subtitle={[
      `Yatak Kodu :  ${row.medulaYatakKodu ?? '-'}`,
      `Oda No: ${row.odaNo ?? '-'}`,
      `Yatak No: ${row.yatakNo ?? '-'}`,
    ].join('\n')}
    info={row.birim?.adi}
    icon=""
    buttonText=""
  />
));

const styles = StyleSheet.create({ row: { minHeight: 120 } });
