/*
 * Shows one row of the list as a FoundPatient card, with the same facts whatever the step. The
 * doctor, the length of observation and the requesting unit appear only where the row has a value
 * for them. Colour and warning come from the rules in rowColor, with the theme's silver where no
 * rule applies.
 */
import { FoundPatient } from '@/components/patient/FoundPatient';
import { StateDot } from '@/components/StateDot';
import { codeName, type EnumItem } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { getColorText, isWarnedCase } from './rowColor';
import type { VisitRow } from './visits';

/**
 * Has to be the same text as key and as `warning`, which names the line by its caption.
 */
const CASE_TYPE = 'Vaka Türü:';

interface VisitCardProps {
  row: VisitRow;
  caseTypes: readonly EnumItem[];
  onPress: () => void;
}

/** One referral; the edge has the colour by which the hospital tells its patients apart. */
export function VisitCard({ row, caseTypes, onPress }: VisitCardProps) {
  const { personelAdiSoyadi, musahadeKalisSuresi, konsultasyonIsteyenBirim } = row;
  return (
    <FoundPatient
      name={row.hastaAdiSoyadi}
      mark={<StateDot on={Boolean(Number(row.kabul))} meaning={['Kabul edildi', 'Kabul edilmedi']} />}
      color={getColorText(row) ?? defaultTheme.colors.Silver}
      facts={{
        'İşlem No:': row.hastaGelisKodu,
        'Yaşı:': row.hastaYasi,
        'S. No:': row.siraNo,
        [CASE_TYPE]: codeName(caseTypes, row.vakaTuru),
        'Sevk Tarihi:': row.sevkTarihi,
        'Birim:': row.birimAdi,
        ...(personelAdiSoyadi && { 'Doktor:': personelAdiSoyadi }),
        ...(musahadeKalisSuresi && { 'Müşahede Kalış Süresi:': musahadeKalisSuresi }),
        ...(konsultasyonIsteyenBirim && { 'İsteyen Birim:': konsultasyonIsteyenBirim }),
      }}
      warning={isWarnedCase(row) ? CASE_TYPE : undefined}
      onPress={onPress}
    />
  );
}
