import { Detail } from '@/components/Detail';
import { DiagnosisEntry } from '@/components/diagnoses/DiagnosisEntry';
import { newDiagnoses } from '@/components/diagnoses/diagnoses';
import { asTable, type TableDef } from '@/components/records/columns';
import type { RecordTableDef } from '@/components/records/RecordList';
import { RecordPage } from '@/components/records/RecordPage';
import { returnToList } from '@/components/records/returnToList';
import { goBack } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import type { PatientDiagnosis, PatientPanel } from '@/core/records/patient';
import { codeName } from '@/core/records/person';
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { confirmDelete } from '@/core/service/save';
import { usePatientState } from '@/core/state/openPatient';
import { useStayPart } from './useStayPart';
import { useVisitRecord } from './useVisitRecord';

/** A diagnosis as lists and cards hand it over. */
interface ListedDiagnosis {
  id?: number;
  kodu?: string;
  taniAdi?: string;
  /** The type's name. */
  taniTipi?: string;
}

const headline: TableDef<ListedDiagnosis> = {
  columns: {
    DiagnosisCode: ({ kodu }) => kodu,
    Name: ({ taniAdi }) => taniAdi,
    Type: ({ taniTipi }) => taniTipi,
  },
  widths: [0.6, 1.4, 0.8],
};

const diagnosisTable = (
  detail: RouteName,
  add: RouteName,
): RecordTableDef<{ hastaTani?: PatientDiagnosis }> => ({
  columns: {
    DiagnosisCode: ({ hastaTani }) => hastaTani?.tani?.kodu,
    Name: ({ hastaTani }) => hastaTani?.tani?.adi,
    Type: ({ hastaTani }, types) => codeName(types, hastaTani?.taniTipi),
  },
  widths: headline.widths,
  codes: 'TaniTipi',
  alwaysTable: true,
  onRow({ hastaTani }, _opener, types) {
    const data: ListedDiagnosis = {
      id: hastaTani?.id,
      kodu: hastaTani?.tani?.kodu,
      taniAdi: hastaTani?.tani?.adi,
      taniTipi: codeName(types, hastaTani?.taniTipi),
    };
    return [detail, { data }];
  },
  add: { text: 'AddNewDiagnosis', opens: [add] },
});

function DiagnosisView({ onDelete }: { onDelete: (ids: number[]) => void }) {
  const { data, patientData } = useParams<{ data: ListedDiagnosis; patientData: PatientPanel }>();
  return (
    <Detail
      patientData={patientData}
      {...asTable(headline, data ? [data] : [])}
      onDeletePress={() => data?.id !== undefined && onDelete([data.id])}
    />
  );
}

// Of an in-patient

const listOfStay = (table: ReturnType<typeof diagnosisTable>) => () => (
  <RecordPage
    title="DiagnosisList"
    list={table}
    records={useStayPart(({ hastaTaniInfoList }) => hastaTaniInfoList)}
  />
);

function StayDiagnosis({ list }: { list: RouteName }) {
  const stay = usePatientState((state) => state.clinicRecord.klinik);
  const erase = (silinecekHastaTaniIdList: number[]) =>
    confirmDelete(() => updateClinicRecord(stay, { silinecekHastaTaniIdList }), {
      message: false,
      done: () => returnToList(list),
    });
  return <DiagnosisView onDelete={erase} />;
}

export const DiagnosisList = listOfStay(diagnosisTable('DiagnosisDetail', 'DiagnosisAdd'));
export const DiagnosisDetail = () => <StayDiagnosis list="DiagnosisList" />;

/** Consultants see them among their own screens. */
export const ConsDiagnosisList = listOfStay(diagnosisTable('ConsDiagnosisDetail', 'ConsDiagnosisAdd'));
export const ConsDiagnosisDetail = () => <StayDiagnosis list="ConsDiagnosisList" />;

// Of a polyclinic patient

const ofVisit = diagnosisTable('DiagnosisDetailPoliclinic', 'DiagnosisAddPoliclinic');

/** Nothing is added once the patient is to be admitted. */
export function DiagnosisListPoliclinic() {
  const { data: record, ...loaded } = useVisitRecord();
  const list = { ...ofVisit, add: record && !record.yatisInfo ? ofVisit.add : undefined };
  const data = record && (record.hastaTaniInfoList ?? []);
  return <RecordPage title="DiagnosisList" list={list} records={{ ...loaded, data }} />;
}

export function DiagnosisDetailPoliclinic() {
  const { data: record = {} } = useVisitRecord();
  const { zuvikForm } = record.poliklinik ?? {};
  const erase = (silinecekHastaTaniIdList: number[]) =>
    confirmDelete(() => updatePolyclinicRecord(record, { zuvikForm, silinecekHastaTaniIdList }), {
      message: false,
      done: goBack,
    });
  return <DiagnosisView onDelete={erase} />;
}

export function DiagnosisAddPoliclinic() {
  const { data: record = {} } = useVisitRecord();
  return (
    <DiagnosisEntry
      send={(picked) =>
        updatePolyclinicRecord(record, {
          zuvikForm: record.poliklinik?.zuvikForm,
          hastaTaniInfoList: newDiagnoses(picked).map((diagnosis, at) => ({
            ...diagnosis,
            hastaTaniBildirim: { form: null, msvs: picked[at]?.msvs },
          })),
        })
      }
      onSaved={goBack}
    />
  );
}
