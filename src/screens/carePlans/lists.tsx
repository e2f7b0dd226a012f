/*
 * Shows a patient's care plans in two ways, both loaded from the same service path. The tab view
 * only hands a definition of path, sorting, columns and row press to `RecordTabView`. The wound
 * tracking list makes its own request instead, narrowed to the open unit stay, and draws a plain
 * table of dates.
 */
import { asTable, type TableDef } from '@/components/engines/records/columns';
import type { RecordListDef } from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { Container } from '@/components/widgets/layout/Container';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import type { CarePlan } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { t } from '@/core/texts';

/** Units are called "… KLİNİĞİ", "… SERVİSİ": the last word tells nothing. */
const shortUnit = ({ birimSevk }: CarePlan) => birimSevk?.birim?.adi?.split(' ').slice(0, -1).join(' ');

/**
 * `Unit_` loses its last word: "ÇOCUK CERRAHİ KLİNİĞİ" becomes "ÇOCUK CERRAHİ", and a name of one
 * word becomes empty. Rows are sorted by `tarih`, while the date shown and passed on comes from
 * `etar`.
 */
const carePlans: RecordListDef<CarePlan> = {
  path: 'nurse/list/nurseCarePlans',
  sort: sortBy('tarih', 'DESC'),
  limit: 30,
  columns: {
    Date: ({ etar }) => datePart(etar),
    Unit_: shortUnit,
    NursingDiagnosis: ({ tani }) => tani?.adi,
  },
  widths: [0.83, 1.02, 1.15],
  alwaysTable: true,
  // The first item is a route name and has to match a key of the care plan routes.
  onRow: ({ id, etar }, { patientData }) => [
    'PatientCareFormDetail',
    { recordId: id, recordDate: datePart(etar), patientData },
  ],
};

export const PatientCareTabView = () => (
  <RecordTabView list={carePlans} buttons={scopeTabButtons.PatientCareTabView} />
);

const dates: TableDef<CarePlan> = { columns: { Date: ({ tarih }) => datePart(tarih) } };

/** When care plans were made during the open unit stay. */
export function WoundTrackingList() {
  // Until a unit stay is known the id is undefined, and the last argument of the load below is
  // then false.
  const { referralId } = usePatientIds();
  const { data, loading, failure, reload, retry } = usePatientLoad(
    () => {
      const filter = [criterion('birimSevk.id', referralId, { isEnum: false })];
      return dataOf(
        HttpClient.Post<CarePlan[]>('nurse/list/nurseCarePlans', listBody(filter, sortBy('id', 'DESC'), 100)),
      );
    },
    [referralId],
    referralId !== undefined,
  );
  // The spinner is only for a load without data. A failure does not hide rows that are already
  // there, and an empty answer leaves just the patient and the header.
  useFresh(reload, 'changed');
  return (
    <Container useScrollView>
      <PatientInfo />
      <ListHeader text={t('Forms')} />
      {!data && loading ? <Spinner size="large" /> : null}
      {failure !== undefined && <LoadFailure onRetry={retry} above={data} />}
      {data && data.length > 0 && <CustomList {...asTable(dates, data)} withIndicator={false} />}
    </Container>
  );
}
