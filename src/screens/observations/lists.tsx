/*
 * Declares the record tabs for fluid traces and for the two kinds of observation. Fluid traces go
 * straight to RecordTabView with a fixed list definition. Observations pass through
 * ObservationTabView, which puts the report button first and renders a list for the scope it is
 * handed; that list loads both kinds with one query and keeps the rows whose `tur` matches its own
 * kind. The two observation tabs differ only in kind, detail route and buttons.
 */
import {
  type RecordListDef,
  RecordTable,
  type RecordTableDef,
} from '@/components/engines/records/RecordList';
import { RecordTabView } from '@/components/engines/records/RecordTabView';
import {
  type ScopeButton,
  type ScopeListProps,
  ScopeTabView,
} from '@/components/engines/records/ScopeTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { type ScopeQuery, useScopeRecords } from '@/components/engines/records/useScopeRecords';
import type { RouteName } from '@/core/navigation/routes';
import { withoutSeconds } from '@/core/records/dates';
import { userName } from '@/core/records/person';
import type { Observation, PatientRecord } from '@/core/records/rows';
import type { ObservationKind } from './observation';
import { useObservationReport } from './useObservationReport';

const liquidTraces: RecordListDef<PatientRecord> = {
  path: 'medical/list/liquidTraceRecords',
  limit: 30,
  columns: { Date: ({ tarih = '' }) => withoutSeconds(tarih), AddedUser: ({ ekul }) => userName(ekul) },
  alwaysTable: true,
  onRow: (data) => ['LiquidTraceDetail', { data }],
};

export const LiquidTraceTabView = () => (
  <RecordTabView list={liquidTraces} buttons={scopeTabButtons.LiquidTraceTabView} />
);

/** Both kinds of observation come in one list. */
const observations: ScopeQuery = { path: 'nurse/list/nurseObservations', limit: 1000, keepsRows: true };

/**
 * Builds the table for one kind of observation; only the detail that a row opens differs between
 * the two.
 */
const tableOpening = (detail: RouteName): RecordTableDef<Observation> => ({
  columns: { Date: ({ tarih }) => tarih, AddedUser: ({ ekul }) => userName(ekul) },
  widths: [1.3, 1],
  alwaysTable: true,
  // The fields go over as the parameters themselves, not under `data` as for fluid traces;
  // useListedObservation reads either form.
  onRow: ({ id, tur, tarih, ekul }) => [detail, { id, tur, tarih, adiSoyadi: userName(ekul), ekul }],
});

interface ObservationListProps {
  kind: ObservationKind;
  list: RecordTableDef<Observation>;
  scope: ScopeListProps;
}

function ObservationList({ kind, list, scope }: ObservationListProps) {
  const records = useScopeRecords<Observation>(observations, scope.requestInfo);
  // Sorting out happens after loading, so the limit of 1000 counts both kinds together. While
  // there is no data the result stays undefined and does not turn into an empty list.
  const data = records.data?.filter(({ tur }) => tur === kind);
  // `data` has to follow the spread, or the unfiltered rows would replace the filtered ones.
  return <RecordTable list={list} scope={scope} records={{ ...records, data }} />;
}

/**
 * The scope is left out because it is known only once ScopeTabView calls renderList.
 */
interface ObservationTabViewProps extends Omit<ObservationListProps, 'scope'> {
  buttons: readonly ScopeButton[];
}

/**
 * useObservationReport is a hook although it stands inside the JSX, so it must run on every render
 * and never behind a condition.
 */
const ObservationTabView = ({ buttons, ...list }: ObservationTabViewProps) => (
  <ScopeTabView
    buttons={[useObservationReport(), ...buttons]}
    renderList={(scope) => <ObservationList {...list} scope={scope} />}
  />
);

/**
 * Built once at module level, so each render passes the same table object.
 */
const nurseObservations = tableOpening('NurseObservationDetail');
const vitalFindings = tableOpening('VitalFindingDetail');

export const NurseObservationTabView = () => (
  <ObservationTabView
    kind="Hemşire Gözlem"
    list={nurseObservations}
    buttons={scopeTabButtons.NurseObservationTabView}
  />
);

export const VitalFindingsTabView = () => (
  <ObservationTabView
    kind="Vital Bulgular"
    list={vitalFindings}
    buttons={scopeTabButtons.VitalFindingsTabView}
  />
);
