/*
 * Lists the pre-operative nursing records in two ways: by scope, with a panel that opens a ticked
 * record or starts a new one, and as a table of this stay's records without an evening date. Both
 * lists get their rows from listOf, with their own filter property and sort direction. The loaded
 * rows feed the ticks, and the ticks decide what the panel offers.
 */
import { StyleSheet, View } from 'react-native';
import {
  type PreoperativeForm,
  preoperativeColumns,
  withNurses,
} from '@/components/clinical/safetyChecklists/preoperativeForms';
import { asTable } from '@/components/engines/records/columns';
import { NoRecords, RecordArea, type RecordTableDef } from '@/components/engines/records/RecordList';
import { RecordPage } from '@/components/engines/records/RecordPage';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { usePatientLoad } from '@/components/engines/records/usePatientLoad';
import { Button } from '@/components/widgets/basics/Button';
import { ListHeader } from '@/components/widgets/basics/ListHeader';
import { CustomList } from '@/components/widgets/lists/CustomList';
import { useTickedRows } from '@/components/widgets/lists/useTickedRows';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useReloadOnFocus } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import { staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { criterion, listBody, type SortOrder, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import { Icons } from '@/core/theme/Icons';

/**
 * An answer without data becomes an empty array, so that a caller can filter the result straight
 * away.
 */
const listOf = async (property: string, value: unknown, order: SortOrder['direction']) =>
  (await dataOf(
    HttpClient.Post<PreoperativeForm[]>(
      'nurse/list/nurseSurgeries',
      listBody([criterion(property, value)], sortBy('id', order), 100),
    ),
  )) ?? [];

/** The records of one scope; a ticked one opens to its two parts, without a tick a new one is started. */
function EveningBeforeSurgeryList({ requestInfo: { property, value } }: ScopeListProps) {
  // A change of property or value loads anew. The last argument is false while the scope has no
  // value, so that the service isn't asked with an undefined criterion.
  const records = usePatientLoad(
    () => withNurses(listOf(property, value, 'DESC')),
    [property, value],
    value !== undefined,
  );
  const ticks = useTickedRows(records.data);
  // Coming back to the screen drops the tick, and with it the panel returns to starting a new
  // record.
  useReloadOnFocus(ticks.clear);
  useFresh(records.reload);
  // The first ticked row is the one that opens. With nothing ticked, item is undefined and the
  // panel shows the two buttons for a new record.
  const [item] = ticks.rows;
  const panel = (
    <>
      <ListHeader text={item ? 'Ameliyat Öncesi' : 'Yeni Ameliyat'} />
      {item ? (
        <View style={styles.row}>
          <Way text="Akşam Formu" opens="EveningBeforeSurgeryDetail" params={{ item }} />
          <Way text="Sabahı Formu" opens="SurgeryDayMorningDetail" params={{ item }} />
        </View>
      ) : (
        <>
          <Way text="Öncesi Akşam Formu" opens="NewEveningBeforeSurgeryForm" />
          <Way text="Günü/Sabah Formu" opens="NewSurgeryDayMorningForm" />
        </>
      )}
    </>
  );
  // The panel is handed over apart from the rows, so an empty list, which shows NoRecords, doesn't
  // take away the buttons for a new record.
  return (
    <RecordArea records={records} foot={panel}>
      {(rows) =>
        rows.length > 0 ? (
          <CustomList
            {...asTable({ columns: preoperativeColumns }, rows)}
            isDetail
            isCheckBox
            withIndicator={false}
            {...ticks.list}
          />
        ) : (
          <NoRecords />
        )
      }
    </RecordArea>
  );
}

/**
 * The presence of params also sets the look: with a record the button takes half of the row and
 * has no icon, without one it carries the add icon.
 */
const Way = ({ text, opens, params }: { text: string; opens: RouteName; params?: { item: object } }) => (
  <Button
    type="primary"
    text={text}
    leftIcon={params ? undefined : Icons.Add}
    onPress={() => navigate(opens, params)}
    style={[styles.button, params && styles.half]}
  />
);

export const EveningBeforeSurgeryTabView = () => (
  <ScopeTabView renderList={(scope) => <EveningBeforeSurgeryList {...scope} />} />
);

const mornings: RecordTableDef<PreoperativeForm> = {
  columns: { Date: ({ etar }) => datePart(etar), AddedUser: ({ onPersonel }) => staffName(onPersonel) },
  // The row travels as item, the same parameter that the buttons for a ticked record pass to this
  // detail.
  onRow: (item) => ['SurgeryDayMorningDetail', { item }],
  add: { text: 'NewSurgeryDayMorningForm', opens: ['NewSurgeryDayMorningForm'] },
};

/** The records of this stay that have a morning part alone. */
export function SurgeryDayMorningList() {
  const { referralId } = usePatientIds();
  // The service filters by stay alone, and the evening date is tested here on the answer: a record
  // with bfrTarih drops out even if its morning part is filled in too.
  const records = usePatientLoad(
    async () => (await listOf('birimSevk.id', referralId, 'ASC')).filter(({ bfrTarih }) => !bfrTarih),
    [referralId],
    referralId !== undefined,
  );
  useFresh(records.reload);
  return <RecordPage title="ResultList" list={mornings} records={records} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  button: { marginTop: 10, paddingHorizontal: 12 },
  half: { flex: 1 },
});
