import { View } from 'react-native';
import type { Columns } from '@/components/engines/records/columns';
import { Dot } from '@/components/widgets/basics/Dot';
import { formatDate, withoutSeconds } from '@/core/records/dates';
import type {
  ConsultationRow,
  LabAcceptanceRow,
  PathologyReportRow,
  RadiologyResultRow,
} from '@/core/records/rows';
import { criterion } from '@/core/service/query';

/**
 * Results as their cards and lists show them. Their details read the fields that a row shows, so a row is prepared
 * once, where it is loaded, and handed on as it is.
 */

const dayOf = (text: string | undefined) => formatDate(text) ?? '';

export const labRow = (row: LabAcceptanceRow) => ({
  ...row,
  // Several samples of a day are common.
  lisKabulTarihi: withoutSeconds(row.lisKabulTarihi ?? ''),
  tetkikOnay: `${row.tamamlananTestAdet ?? 0} / ${row.testAdet ?? 0}`,
});

export const labColumns: Columns<ReturnType<typeof labRow>> = {
  Date: ({ lisKabulTarihi }) => lisKabulTarihi,
  Status: ({ durum }) => durum,
  'Tetkik Onay': ({ tetkikOnay }) => tetkikOnay,
};

export const radiologyRow = (row: RadiologyResultRow) => ({ ...row, istemTarihi: dayOf(row.istemTarihi) });

/** Accepted EKG and echocardiography requests stand with the results, all others in a list of their own. */
export const isHeartRequest = ({ ekgOrderKabul, ekoOrderKabul }: RadiologyResultRow) =>
  Boolean(ekgOrderKabul || ekoOrderKabul);

/** Whether there is an image of the examination: without one the dot is faded, and in the second colour. */
export const dotView = ({ pacsGoruntu }: RadiologyResultRow, colours?: [taken: string, missing: string]) => {
  const taken = pacsGoruntu === 1;
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={taken ? 'Çekim var' : 'Çekim yok'}>
      <Dot backgroundColor={colours?.[taken ? 0 : 1]} opacity={taken ? 1 : 0.5} />
    </View>
  );
};

export const pathologyRow = (row: PathologyReportRow) => ({
  ...row,
  etar: dayOf(row.etar),
  onayTarihi: dayOf(row.onayTarihi),
  raporTuruAdi: row.raporTuru?.adi ?? '',
});

export const pathologyColumns: Columns<ReturnType<typeof pathologyRow>> = {
  RequestDate: ({ etar }) => etar,
  ApprovalDate: ({ onayTarihi }) => onayTarihi,
  ReportType: ({ raporTuruAdi }) => raporTuruAdi,
};

export const consultationRow = (row: ConsultationRow) => ({
  ...row,
  istemTarihi: dayOf(row.birimSevk?.sevkTarihi),
  kabulTarihi: dayOf(row.birimSevk?.poliklinik?.kabulTarihi),
  isteyenBrans: row.birimSevk?.birim?.bransGrup?.adi ?? '',
});

/** Narrows consultations to those asked of infectious diseases. */
export const infectiousBranches = criterion('birimSevk.birim.bransGrup.adi', '%ENFEK', {
  type: 'string',
  operator: 'LIKE',
  isEnum: false,
  filterType: 'filterBar',
});
