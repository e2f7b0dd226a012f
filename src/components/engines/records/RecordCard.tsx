import { StyleSheet } from 'react-native';
import { CardContainer } from '@/components/widgets/lists/CardContainer';
import type { Way } from '@/core/navigation/navigate';
import { navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { type OpenPatientIds, usePatientIds, usePatientState } from '@/core/state/openPatient';
import { t } from '@/core/texts';
import { asTable, type Columns } from './columns';
import { type ByPatient, useOpenByPatient } from './useOpenByPatient';
import { usePatientLoad } from './usePatientLoad';

interface CardState<Row> {
  rows: readonly Row[];
  codes: readonly EnumItem[];
  ids: OpenPatientIds;
  patient: PatientPanel;
}

/** What a record card shows, asks for and opens. Texts are text keys or finished texts. */
export interface RecordCardDef<Row extends object = object> {
  title: string;
  /** Shown when there are no records. */
  empty: string;
  /** The ids that the request needs. While one of them is missing or 0 nothing is sent. */
  ids(open: OpenPatientIds): readonly (number | undefined)[];
  /** The request goes out with an id of 0, too. */
  sendsZero?: boolean;
  load(...ids: number[]): Promise<readonly Row[] | null | undefined>;
  /** A code list whose names the cells show; they fill in when it arrives. */
  codes?: string;
  /** That list is asked for once, and not again with the records. */
  keepsCodes?: boolean;
  /** Caption -> what a row shows below it. */
  columns: Columns<NoInfer<Row>>;
  /** Shares of the width, in the order of the columns. */
  widths?: readonly number[];
  centred?: boolean;
  /** A row shows all its text; others end after two lines. */
  rowsGrow?: boolean;
  onRow?(row: NoInfer<Row>, state: CardState<NoInfer<Row>>): RouteName | Way;
  /** The rows can be pressed, but don't show it. */
  withoutArrow?: boolean;
  onSeeAll?(state: CardState<NoInfer<Row>>): RouteName | Way;
  /** Offered only while there are no records. */
  onAdd?(state: CardState<NoInfer<Row>>): RouteName | Way | ByPatient;
  /** The whole list can be opened without records, too; after a failure it may depend on the error code. */
  seeAllWhenEmpty?: boolean | ((errorCode: string | undefined) => boolean);
  /** After a failure the card repeats the service's own words. */
  tellsReason?: boolean;
  /** Without records there is no card; after a failure there is one, unless told otherwise. */
  hiddenWhenEmpty?: boolean | 'orFailed';
}

/** The `ids` of a card that shows the records of the present unit alone: a former one may have some, too. */
export const ofReferral = ({ referralId }: OpenPatientIds) => [referralId];

/** For a single definition: tells the type of its rows to its columns. */
export const recordCard = <Row extends object>(card: RecordCardDef<Row>): RecordCardDef<Row> => card;

interface RecordCardProps {
  card: RecordCardDef;
  patientData?: PatientPanel;
}

/** The newest of one kind of record of the open patient, and the ways to all of them and to a new one. */
export function RecordCard({ card, patientData }: RecordCardProps) {
  const ids = usePatientIds();
  const patient = usePatientState((state) => state.patient);
  const openByPatient = useOpenByPatient();
  const needed = card.ids(ids);
  const ready = needed.every((id) => typeof id === 'number' && (id !== 0 || card.sendsZero));
  const { data, loading, outdated, failure, reload, retry } = usePatientLoad(
    () => card.load(...(needed as number[])),
    [card.load, needed],
    ready,
    { holdsPresses: true },
  );
  const names = useLoad(
    () => dataOf(HttpClient.Get<EnumItem[]>(servicePath`system/list/enumByType/${card.codes}`)),
    [card.codes],
    { ready: card.codes !== undefined },
  );
  const withNames = (fetch: () => unknown) => () => {
    fetch();
    if (card.codes && !card.keepsCodes) void names.reload();
  };
  useFresh(withNames(reload));
  const codes = names.data ?? [];
  const lists = card.codes ? { [card.codes]: codes } : {};

  const rows = Array.isArray(data) ? (data as readonly object[]) : [];
  if (card.hiddenWhenEmpty && rows.length === 0 && (!failure || card.hiddenWhenEmpty === 'orFailed'))
    return null;

  const open = (way: RouteName | Way | ByPatient) => {
    if (typeof way === 'function') return void openByPatient(way, { patientData });
    const [route, params] = typeof way === 'string' ? [way] : way;
    navigate(route, { ...params, patientData });
  };
  const state = { rows, codes, ids, patient };
  const opener = (way: RecordCardDef['onAdd']) => way && (() => open(way(state)));

  const { header, data: cells, cellFlexes } = asTable(card, rows.slice(0, 5), lists);
  const { seeAllWhenEmpty = false, onRow } = card;
  const { errorCode, errorMessage } = errorBody(failure);
  // A reload leaves the rows in their place, so that the screen doesn't jump under the finger.
  const reloading = loading && rows.length > 0;

  return (
    <CardContainer
      headerText={card.title}
      headerObj={header}
      data={cells}
      loading={loading && !reloading}
      error={failure !== undefined}
      errorMessage={(card.tellsReason && errorMessage) || undefined}
      fetchData={withNames(retry)}
      notFoundText={(card.ids === ofReferral ? 'Bu Birim: ' : '') + t(card.empty)}
      onItemPress={onRow && ((_cells, index) => !outdated && open(onRow(rows[index] as object, state)))}
      withIndicator={onRow !== undefined && !card.withoutArrow}
      seeAllOnPress={opener(card.onSeeAll)}
      showSeeAll={card.onSeeAll !== undefined}
      showSeeAllWithNoData={
        typeof seeAllWhenEmpty === 'function' ? seeAllWhenEmpty(errorCode) : seeAllWhenEmpty
      }
      addButtonOnPress={opener(card.onAdd)}
      cellFlexes={cellFlexes}
      centred={card.centred}
      isDetail={card.rowsGrow}
      numberOfLines={2}
      textStyle={styles.cell}
      customRowContainerStyle={reloading && styles.reloading}
    />
  );
}

const styles = StyleSheet.create({
  cell: { lineHeight: 19 },
  reloading: { opacity: 0.5 },
});
