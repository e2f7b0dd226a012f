/*
 * Lists the medical reports of a drug and hands one of them back for the order. Ticks are kept
 * here by id, and nothing reaches the caller until the button is pressed.
 */
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { Container } from '@/components/widgets/layout/Container';
import { useIdList } from '@/components/widgets/lists/useIdList';
import { codeName, staffName } from '@/core/records/person';
import { type Line, OrderCard } from '../OrderCard';
import type { DrugReport } from './drugChecks';

/**
 * Names for the values of `raporDuzenlemeTuru`, used just for display.
 */
const reportKinds = [
  { id: 1, adi: 'Sağlık Kurulu Raporu' },
  { id: 2, adi: 'Uzman Hekim Raporu' },
];

/**
 * Any part of a report may be missing, the whole `birimSevk` included, so each line falls back to
 * an empty text instead of failing.
 */
const lines = ({ birimSevk, ...report }: DrugReport): Line[] => [
  ['Uzmanlık Adı: ', birimSevk?.birim?.adi ?? ''],
  ['Doktor: ', staffName(birimSevk?.personel)],
  ['Rapor Tarihi: ', report.raporTarihi ?? ''],
  ['Rapor Biriş Tarihi: ', report.raporBitisTarihi ?? ''],
  ['Rapor Türü: ', codeName(reportKinds, report.raporDuzenlemeTuru)],
  ['Rapor Takip No: ', report.raporTakipNo ?? ''],
  ['Tanı: ', report.taniKoduAdi ?? ''],
];

interface IlacRaporuListesiProps {
  /**
   * Ids must differ, as they serve as keys and as the marks of what is ticked.
   */
  reports: readonly DrugReport[];
  /** Gets the report that was ticked first. */
  onSubmit: (report: DrugReport) => void;
}

/** Picks the report that an order rests on. */
export function IlacRaporuListesi({ reports, onSubmit }: IlacRaporuListesiProps) {
  // Several reports can be ticked at once, though one is handed over.
  const selectedReport = useIdList();
  // With A ticked and then B, A is the one; when A is unticked, B takes its place. Without a tick
  // `first` is undefined and the button isn't drawn.
  const first = reports.find(({ id }) => id === selectedReport.ids[0]);
  return (
    <Container useScrollView>
      {reports.map((report) => (
        <OrderCard
          key={report.id}
          title={['İşlem No: ', String(report.birimSevk?.hastaGelis?.kodu ?? '')]}
          lines={lines(report)}
          checked={selectedReport.has(report.id)}
          onCheck={() => selectedReport.toggle(report.id)}
        />
      ))}
      <Label
        text="Order detay giriş formuna ilaç rapor listesindeki rapor takip no yansıyacaktır."
        type="small"
        containerStyle={{ marginVertical: 12 }}
      />
      {first && <Button type="primary" text="İlaç Rapor Listesi Seç" onPress={() => onSubmit(first)} />}
    </Container>
  );
}
