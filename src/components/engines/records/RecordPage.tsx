import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Container } from '@/components/widgets/layout/Container';
import { useParams } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';
import { RecordTable, type RecordTableDef } from './RecordList';
import type { LoadedRows } from './useScopeRecords';

interface RecordPageProps<Row extends object> {
  /** A text key or a finished text. */
  title: string;
  list: RecordTableDef<Row>;
  records: LoadedRows<Row>;
}

/** The screen of one kind of record that has no scopes to choose from. */
export function RecordPage<Row extends object>({ title, ...table }: RecordPageProps<Row>) {
  const { patientData } = useParams<{ patientData: PatientPanel }>();
  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t(title)} />
      <RecordTable {...table} scope={{ patientData }} />
    </Container>
  );
}
