import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { type RecordListDef, RecordTable } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { Button } from '@/components/widgets/basics/Button';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useReloadOnFocus } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';

interface AssessmentTabViewProps {
  list: RecordListDef<PatientRecord>;
  /** Caption -> the route of what belongs to an assessment; opened with the ticked one as `item`. */
  parts: Readonly<Record<string, RouteName>>;
  /** The tick goes once it has led somewhere. */
  ticksOnce?: boolean;
  /** The tick is gone when the user comes back, from wherever. */
  unticksOnReturn?: boolean;
  /** The buttons of the parts aren't filled once a row is ticked. */
  outlined?: boolean;
  /** As for `ScopeTabView`. */
  orOpenedUnit?: boolean;
}

/** The admission assessments of a patient, and the ways to what each of them holds besides its answers. */
export const AssessmentTabView = (props: AssessmentTabViewProps) => (
  <ScopeTabView
    orOpenedUnit={props.orOpenedUnit}
    renderList={(scope) => <AssessmentList {...props} scope={scope} />}
  />
);

function AssessmentList({
  list,
  parts,
  ticksOnce = false,
  unticksOnReturn = false,
  outlined = false,
  scope,
}: AssessmentTabViewProps & { scope: ScopeListProps }) {
  const records = useScopeRecords<PatientRecord>(list, scope.requestInfo);
  const ticks = useTickedRows(records.data);
  const [item] = ticks.rows;
  useReloadOnFocus(() => unticksOnReturn && ticks.clear());
  // Whoever has just entered an assessment means that one, and no colleague's.
  const newest = Math.max(0, ...(records.data ?? []).map(({ id }) => Number(id)));
  const known = useRef({ newest, round: records.round });
  useEffect(() => {
    const { current: before } = known;
    known.current = { newest, round: records.round };
    if (newest > before.newest && records.round !== before.round) ticks.clear();
  });
  const open = (route: RouteName) => {
    if (ticksOnce) ticks.clear();
    navigate(route, { item, patientData: scope.patientData });
  };
  return (
    <RecordTable list={list} scope={scope} records={records} ticks={ticks.list}>
      {Object.entries(parts).map(([caption, route]) => (
        <Button
          key={caption}
          type={item && !outlined ? 'primary' : 'secondary'}
          text={caption}
          disabled={!item}
          onPress={() => open(route)}
          style={styles.part}
        />
      ))}
    </RecordTable>
  );
}

const styles = StyleSheet.create({ part: { marginTop: 12 } });
