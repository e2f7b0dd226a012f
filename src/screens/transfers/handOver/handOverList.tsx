/*
 * Shows a list of hand-overs as panels and, inside an opened panel, the ways on to its drains and
 * its summary. The tab view hands its scope to the list, which loads the rows for it. A panel then
 * loads its own hand-over by id, because the drain flags and the drain list are read from that
 * record and not from the row.
 */
import { StyleSheet, View } from 'react-native';
import { RecordArea } from '@/components/engines/records/RecordList';
import { RecordPanels } from '@/components/engines/records/RecordPanels';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { type ScopeQuery, useScopeRecords } from '@/components/engines/records/useScopeRecords';
import { Button } from '@/components/widgets/basics/Button';
import { navigate } from '@/core/navigation/navigate';
import { useFresh } from '@/core/navigation/screen';
import type { PatientRecord } from '@/core/records/rows';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { getHandOver } from './handOver';

const query: ScopeQuery = {
  path: 'nurse/list/new/patientTransferTrace',
  limit: 50,
  criterion: { isEnum: false },
  keepsRows: true,
};

/** Drains can be noted once one side has ticked them, and read for as long as there are any. */
function HandOverWays({ id }: { id: number }) {
  const { data, reload } = useLoad(() => dataOf(getHandOver(id)), [id]);
  useFresh(reload, 'none');
  const record = data?.hastaTransferTakipYeni;
  // The flags go through `Number`, so 1 and "1" both count. Flags 0 and 1 with no drains enable
  // the button, and so do two zeros with one stored drain. Until the record has loaded, it stays
  // disabled.
  const hasDrains =
    [record?.drenlerTeslimEden, record?.drenlerTeslimAlan].some((flag) => Number(flag) === 1) ||
    Boolean(data?.drenList?.length);
  return (
    <View style={styles.ways}>
      <Button
        type="secondary"
        text="Dren Bilgileri"
        disabled={!hasDrains}
        onPress={() => navigate('DrenList', { id })}
        style={styles.way}
      />
      <Button
        type="primary"
        text="Detay"
        onPress={() => navigate('PatientTransferTraceNewSummary', { id })}
        style={styles.way}
      />
    </View>
  );
}

function PatientTransferTraceNewList({ requestInfo }: ScopeListProps) {
  const records = useScopeRecords<PatientRecord>(query, requestInfo);
  // The key is `records.round`, so a new round mounts the panels afresh and drops whatever state
  // they held.
  return (
    <RecordArea records={records}>
      {(rows) => (
        <RecordPanels key={records.round} rows={rows} columns={{ Tarih: ({ etar }) => etar }} oneAtATime>
          {({ id }) => <HandOverWays id={id} />}
        </RecordPanels>
      )}
    </RecordArea>
  );
}

/** What one unit hands over another receives, so the whole admission shows first. */
export const PatientTransferTraceNewTabView = () => (
  <ScopeTabView
    firstTab={1}
    renderList={(scope) => <PatientTransferTraceNewList {...scope} />}
    buttons={[{ text: 'Yeni Hasta Transfer Takip', opens: 'AddPatientTransferTraceNew' }]}
  />
);

const styles = StyleSheet.create({ ways: { flexDirection: 'row', gap: 12 }, way: { flex: 1 } });
