/*
 * Shows, deletes and adds diagnoses, for in-patients and for polyclinic visits. Both kinds share
 * one table and one detail view; they differ in where the diagnoses are read from and in the
 * update that carries a change. Picking a row flattens the nested diagnosis into a ListedDiagnosis
 * and passes it as data, from which the detail takes what it shows and the id to delete. Changes
 * go out as part of a larger record: updateClinicRecord for a stay, updatePolyclinicRecord for a
 * visit, with the referral id obtained at the time of sending.
 */
import { AddStayDiagnoses } from '@/components/clinical/diagnoses/AddStayDiagnoses';
import { DiagnosisEntry } from '@/components/clinical/diagnoses/DiagnosisEntry';
import { newDiagnoses } from '@/components/clinical/diagnoses/diagnoses';
import { asTable, type TableDef } from '@/components/engines/records/columns';
import { Detail } from '@/components/engines/records/Detail';
import type { RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { returnToList } from '@/components/engines/records/returnToList';
import { goBack } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import type { PatientDiagnosis, PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import { updateClinicRecord } from '@/core/service/clinicRecordUpdate';
import { sentBack } from '@/core/service/nulls';
import { updatePolyclinicRecord } from '@/core/service/polyclinicRecordUpdate';
import { confirmDelete } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { useStayPart } from './useStayPart';
import { useVisitRecord } from './useVisitRecord';

/** A diagnosis as lists and cards hand it over. */
interface ListedDiagnosis {
  /**
   * Without an id the diagnosis can be shown, but pressing delete does nothing.
   */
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
  widths: [0.8, 1.9, 1.5],
};

/** The names of the types are asked for unless the opener has handed them over. */
function useDiagnosisTable(
  detail: RouteName,
  add?: RouteName,
): RecordTableDef<{ hastaTani?: PatientDiagnosis }> {
  // The default covers an absent parameter; an empty list then counts as not handed over, just as
  // one passed empty does.
  const { taniEnum = [] } = useParams<{ taniEnum: EnumItem[] }>();
  const isNamed = taniEnum.length > 0;
  // Turns the type's code into its name, using the opener's list when it has entries and the
  // fetched one otherwise. Cells and row presses both go through it, so they show the same name.
  const typeOf = (diagnosis: PatientDiagnosis | undefined, fetched: readonly EnumItem[]) =>
    codeName(isNamed ? taniEnum : fetched, diagnosis?.taniTipi);
  return {
    columns: {
      DiagnosisCode: ({ hastaTani }) => hastaTani?.tani?.kodu,
      Name: ({ hastaTani }) => hastaTani?.tani?.adi,
      Type: ({ hastaTani }, types) => typeOf(hastaTani, types),
    },
    widths: [0.6, 1.9, 1],
    codes: isNamed ? undefined : 'TaniTipi',
    alwaysTable: true,
    // The type is stored as its name, so the detail can show it without having the list of types.
    onRow({ hastaTani }, _opener, types) {
      const data: ListedDiagnosis = {
        id: hastaTani?.id,
        kodu: hastaTani?.tani?.kodu,
        taniAdi: hastaTani?.tani?.adi,
        taniTipi: typeOf(hastaTani, types),
      };
      // DiagnosisView reads the parameter under this same name, data.
      return [detail, { data }];
    },
    add: add && { text: 'AddNewDiagnosis', opens: [add] },
  };
}

/**
 * Works for both kinds of patient, as the deletion comes in from outside. Without data the table
 * is empty. The id is compared with undefined, so an id of 0 would still be passed on, and it is
 * wrapped in an array because the service takes a list of ids.
 */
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

/** The service wants it with every change of a stay's diagnoses. */
const NO_TRANSFER = { nakilInfo: {} };

/**
 * The two route names decide which stack the list works in, so the in-patient and the consultant
 * screens can share it.
 */
function StayDiagnoses({ detail, add }: { detail: RouteName; add: RouteName }) {
  // A stay that carries no list gives an empty one, not undefined.
  const records = useStayPart(({ hastaTaniInfoList }) => hastaTaniInfoList ?? []);
  return <RecordPage title="DiagnosisList" list={useDiagnosisTable(detail, add)} records={records} />;
}

function StayDiagnosis({ list }: { list: RouteName }) {
  const { sureId } = useOpenPatient();
  // The referral id is requested inside the callback, when the deletion runs, and not while
  // rendering.
  const deleteDiagnosis = (silinecekHastaTaniIdList: number[]) =>
    confirmDelete(
      async () =>
        updateClinicRecord(
          { birimSevk: { id: await sureId('referralId') } },
          { ...NO_TRANSFER, silinecekHastaTaniIdList },
        ),
      { doneWhen: 200, message: false, done: () => returnToList(list) },
    );
  return <DiagnosisView onDelete={deleteDiagnosis} />;
}

export const DiagnosisList = () => <StayDiagnoses detail="DiagnosisDetail" add="DiagnosisAdd" />;
/**
 * The list named here has to be the one whose rows open this detail, because a deletion returns
 * there; the consultant pair below follows the same rule.
 */
export const DiagnosisDetail = () => <StayDiagnosis list="DiagnosisList" />;
export const DiagnosisAdd = () => <AddStayDiagnoses beside={NO_TRANSFER} />;

/** Consultants see them among their own screens. */
export const ConsDiagnosisList = () => <StayDiagnoses detail="ConsDiagnosisDetail" add="ConsDiagnosisAdd" />;
export const ConsDiagnosisDetail = () => <StayDiagnosis list="ConsDiagnosisList" />;

// Of a polyclinic patient

/** Changes the diagnoses of the open visit, in the name of the form that wrote its record. */
function useUpdateVisit() {
  const { sureId } = useOpenPatient();
  // The second argument is a function of the visit's record, so zuvikForm is read from the record
  // that updatePolyclinicRecord hands over. The change is spread last and would win over it.
  return async (change: object) =>
    updatePolyclinicRecord({ birimSevk: { id: await sureId('referralId') } }, ({ poliklinik }) => ({
      zuvikForm: poliklinik?.zuvikForm,
      ...change,
    }));
}

/** Nothing is added once the patient is to be admitted. */
export function DiagnosisListPoliclinic() {
  // The record is split off so that its diagnoses can take its place as data, while the remaining
  // load state passes through to the page.
  const { data: record, ...loaded } = useVisitRecord();
  // Until the record is there the add route is undefined too, so the button does not appear before
  // it is known whether yatisInfo is set.
  const list = useDiagnosisTable(
    'DiagnosisDetailPoliclinic',
    record && !record.yatisInfo ? 'DiagnosisAddPoliclinic' : undefined,
  );
  // Stays undefined without a record, which keeps not loaded apart from loaded but empty: a record
  // without diagnoses gives [].
  const data = record && (record.hastaTaniInfoList ?? []);
  return <RecordPage title="DiagnosisList" list={list} records={{ ...loaded, data }} />;
}

export function DiagnosisDetailPoliclinic() {
  const update = useUpdateVisit();
  // Sends just the ids to remove, next to the form that useUpdateVisit adds, and then goes back
  // one screen instead of to a named list.
  const deleteDiagnosis = (silinecekHastaTaniIdList: number[]) =>
    confirmDelete(() => update({ silinecekHastaTaniIdList }), {
      doneWhen: 200,
      message: false,
      done: goBack,
    });
  return <DiagnosisView onDelete={deleteDiagnosis} />;
}

export function DiagnosisAddPoliclinic() {
  const update = useUpdateVisit();
  // Each new diagnosis is matched with its pick by position, so newDiagnoses has to keep the order
  // and the number of what was picked. The notification part takes msvs from that same pick.
  return (
    <DiagnosisEntry
      send={(picked) =>
        update({
          hastaTaniInfoList: newDiagnoses(picked).map((diagnosis, at) => ({
            ...diagnosis,
            hastaTaniBildirim: { form: null, ...sentBack(picked[at], 'msvs') },
          })),
        })
      }
      onSaved={goBack}
    />
  );
}
