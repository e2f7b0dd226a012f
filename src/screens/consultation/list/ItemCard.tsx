/*
 * Turns one row of the list into the props of a FoundPatient card, and the step decides which
 * facts go on it. Step 4 leaves out the name and keeps only the referral's date and unit. A row
 * that no rule of getColorText matches gets the theme's silver, and a fact without a value becomes
 * an empty text.
 */
import { FoundPatient } from '@/components/patient/FoundPatient';
import { StateDot } from '@/components/widgets/basics/StateDot';
import { codeName, type EnumItem } from '@/core/records/person';
import { defaultTheme } from '@/core/theme';
import { getColorText, isWarnedCase } from './rowColor';
import type { PolyclinicListItem, Step } from './visits';

/**
 * Both the key of the fact and the value of `warning`, so the two can't drift apart.
 */
const CASE_TYPE = 'Vaka Türü:';

interface ItemCardProps {
  step: Step;
  row: PolyclinicListItem;
  caseTypes: readonly EnumItem[];
  onPress: () => void;
}

/** One referral; the edge has the colour by which the hospital tells its patients apart. */
export function ItemCard({ step, row, caseTypes, onPress }: ItemCardProps) {
  const { personelAdiSoyadi, musahadeKalisSuresi, konsultasyonIsteyenBirim } = row;
  const visit = {
    'İşlem No:': row.hastaGelisKodu,
    'Yaşı:': row.hastaYasi,
    'S. No:': row.siraNo,
    [CASE_TYPE]: codeName(caseTypes, row.vakaTuru),
  };
  const referral = { 'Sevk Tarihi:': row.sevkTarihi, 'Birim:': row.birimAdi };
  // Spreading an empty or undefined value adds no key, so a row without a doctor gets no "Doktor:"
  // line.
  const care = {
    ...(personelAdiSoyadi && { 'Doktor:': personelAdiSoyadi }),
    ...(musahadeKalisSuresi && { 'Müşahede Kalış Süresi:': musahadeKalisSuresi }),
    ...(step === 1 && { 'İsteyen Birim:': konsultasyonIsteyenBirim }),
  };
  const facts = step === 4 ? referral : { ...visit, ...referral, ...care };
  return (
    <FoundPatient
      nameCaption="Ad Soyad:"
      name={step === 4 ? undefined : row.hastaAdiSoyadi}
      mark={<StateDot on={Boolean(Number(row.kabul))} meaning={['Kabul edildi', 'Kabul edilmedi']} />}
      color={getColorText(row) ?? defaultTheme.colors.Silver}
      facts={Object.fromEntries(Object.entries(facts).map(([caption, value]) => [caption, value ?? '']))}
      warning={isWarnedCase(row) ? CASE_TYPE : undefined}
      onPress={onPress}
    />
  );
}
