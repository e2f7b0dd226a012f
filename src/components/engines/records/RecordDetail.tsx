import { type ReactNode, useRef } from 'react';
import { DetailRow } from '@/components/widgets/basics/DetailRow';
import { SelectableCard } from '@/components/widgets/inputs/SelectableCard';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { type Keep, useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import type { Way } from '@/core/navigation/navigate';
import { goBack, navigate } from '@/core/navigation/navigate';
import type { RouteName } from '@/core/navigation/routes';
import { useFresh, useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { isOwnRecord } from '@/core/records/ownership';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { NoRecord, tellFailure } from '@/core/service/failures';
import { changesSoFar } from '@/core/service/outdated';
import { deleteAsSeen } from '@/core/service/overtaken';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { confirmDelete, type DeleteQuestion, type DoneWhen } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { asTable, type TableDef } from './columns';
import { Detail } from './Detail';
import { returnToList, useClosesWithForm } from './returnToList';

type Value = string | number | boolean | null | undefined;

/**
 * Which values show: all; all that the record holds; all but empty ones; or only those that say more than 0, too.
 * A code that its list names always shows, for lists can begin at 0.
 */
const shows = {
  all: () => true,
  held: (value: Value) => value !== undefined && value !== null,
  filled: (value: Value) => value !== undefined && value !== null && value !== '',
  telling: Boolean,
};

type Shows = keyof typeof shows;

/**
 * A field's name; with the code list that names its value, and a rule of its own for when it shows; or a function
 * that reads the record, or the row that was handed over.
 */
type DetailField<Row> =
  | (keyof Row & string)
  | readonly [field: keyof Row & string, codes: string | readonly EnumItem[], shows?: Shows]
  | { read(record: Row, listed: Row): Value }['read'];

/** The row that the list has handed over, or the record that was loaded for it. */
type Source = 'listed' | 'loaded';

export interface RecordDetailDef<Row extends PatientRecord> {
  /** The path that the record's id follows, or another way to it. Without it the record shows as it was listed. */
  load?: string | { load(listed: Row, open: OpenPatientIds): Promise<Row> }['load'];
  /** It shows as it was listed, and is loaded only when that may have become old. */
  asListed?: boolean;
  /** A table under the patient: usually that of its list. */
  headline?: TableDef<Row>;
  /** No title stands above it. */
  uncaptioned?: boolean;
  /** The screen stays in use while the record loads. */
  uncovered?: boolean;
  /** Label -> field. */
  fields?: Readonly<Record<string, DetailField<Row>>>;
  shows?: Shows;
  /** How long the device keeps the code lists; they are fetched each time unless told otherwise. */
  keep?: Keep;
  /** Where the loaded record is changed; throws `NoRecord` when it lacks what the form needs. */
  edit?: { open(record: Row, patientData?: PatientPanel): Way }['open'];
  /** The path that the record's id follows, or another way to delete it. */
  remove?: string | ((id: number) => Promise<Answer<unknown>>);
  removeQuestion?: string | DeleteQuestion;
  /** Several people write into one record: it isn't deleted with what others have entered since it came to view. */
  shared?: boolean;
  /** What counts as deleted; `success` true unless told otherwise. */
  doneWhen?: DoneWhen;
  /** The list is the only sign of a delete. */
  quiet?: boolean;
  /** What others than the user who entered the record are told in place of a change; without `of`, the loaded one if there is one. */
  ownerOnly?: { edit?: string; remove?: string; title?: string; of?: Source };
  /** The route to return to after a delete; the screen before, unless told otherwise. */
  list?: RouteName;
}

/** Each cell as the record tells it. Some codes are named in the list alone, and some fields only come with it. */
function headlineOf<Row>(
  headline: TableDef<Row>,
  { listed, record }: { listed?: Row; record?: Row },
  lists: Readonly<Record<string, readonly EnumItem[]>>,
) {
  const sources = [listed, record].filter((row) => row !== undefined);
  const { data, ...table } = asTable(headline, sources, lists);
  const filled = data.map((cells) =>
    Object.fromEntries(Object.entries(cells).filter(([, cell]) => shows.filled(cell as Value))),
  );
  return { ...table, data: filled.length > 0 ? [Object.assign({}, ...filled)] : [] };
}

interface RecordDetailProps<Row extends PatientRecord> {
  detail: RecordDetailDef<Row>;
  /** What the row that was handed over tells by itself; stands above the fields, also without the record. */
  lead?: (listed: Row) => ReactNode;
  /** What can't be told in rows of label and value; stands below them. */
  children?: (record: Row) => ReactNode;
}

/** The screen of one record: its fields, and the ways to change and to delete it. */
export function RecordDetail<Row extends PatientRecord>({ detail, lead, children }: RecordDetailProps<Row>) {
  const {
    load,
    asListed,
    headline,
    fields = {},
    edit,
    remove,
    removeQuestion,
    ownerOnly = {},
    list,
  } = detail;
  const { item, patientData } = useParams<{ item: Row; patientData: PatientPanel }>();
  const user = useAppSelector((state) => state.appState.user);
  const ids = usePatientIds();
  const id = item?.id;
  const readRecord = async () => {
    // What is only read needs no id of its own.
    const read = edit ? recordOf : dataOf;
    const found = await (typeof load === 'function'
      ? load(item as Row, ids)
      : read(HttpClient.Get<Row>(load + servicePath`/${id}`)));
    if (!found) throw new NoRecord();
    return found;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a record is known by its id
  const { data, round, loading, failure, reload } = useLoad<Row>(readRecord, [id], {
    ready: load !== undefined && id !== undefined,
    overlay: !detail.uncovered,
    onDemand: asListed,
    listed: asListed ? item : undefined,
  });
  /** What had been changed when the form was opened from here. */
  const before = useRef<number>(undefined);
  useFresh(reload, asListed ? 'changed' : 'all');
  useReloadOnFocus(() => {
    // A listed record isn't read again: once its form may have changed it, the list tells how it is.
    if (!load && before.current !== undefined && before.current !== changesSoFar()) goBack();
  });
  useClosesWithForm();
  const record = load ? data : item;
  const [seen] = useSeen(record ? [record] : [], round);
  // After a change from here the row that was listed tells nothing any more.
  const opened = useRef(changesSoFar()).current;
  const listed = changesSoFar() === opened ? item : undefined;

  const rows = Object.entries(fields).map(([label, field]) => {
    const [source, codes, rule = detail.shows ?? 'filled'] = typeof field === 'object' ? field : [field];
    const value =
      record && (typeof source === 'function' ? source(record, item as Row) : record[source as keyof Row]);
    return { label, codes, rule, value: value as Value };
  });
  const named = [headline?.codes, ...rows.map(({ codes }) => codes)];
  const lists: Record<string, EnumItem[]> = useCodeLists(
    [...new Set(named.filter((codes) => typeof codes === 'string'))],
    { keep: detail.keep ?? 'never' },
  );
  const entriesOf = (codes: string | readonly EnumItem[]) =>
    typeof codes === 'string' ? lists[codes] : codes;

  const mayChange = (refusal: string | undefined) => {
    const entered = ownerOnly.of ? { listed: item, loaded: record }[ownerOnly.of] : (record ?? item);
    const mine = refusal === undefined || isOwnRecord(entered, user);
    if (!mine) nativeAlert(ownerOnly.title ?? 'Uyarı', refusal);
    return mine;
  };
  const change = () => {
    if (!record || !edit || !mayChange(ownerOnly.edit)) return;
    try {
      navigate(...edit(record, patientData));
      before.current = changesSoFar();
    } catch (refusal) {
      tellFailure(refusal);
    }
  };
  const erase = () => {
    if (!remove || id === undefined || !mayChange(ownerOnly.remove)) return;
    const send = () =>
      typeof remove === 'string' ? HttpClient.Post(remove + servicePath`/${id}`) : remove(id);
    confirmDelete(() => (detail.shared ? deleteAsSeen(seen, readRecord(), send) : send()), {
      ...(typeof removeQuestion === 'string' ? { question: removeQuestion } : removeQuestion),
      doneWhen: detail.doneWhen ?? 'success',
      message: !detail.quiet,
      done: () => (list ? returnToList(list, patientData && { patientData }) : goBack()),
      refused: reload,
    });
  };

  const isMissing = !record && (failure !== undefined || !item);
  return (
    <Detail
      patientData={patientData}
      {...(headline && item && headlineOf(headline, { listed, record }, lists))}
      uncaptioned={detail.uncaptioned}
      loading={detail.uncovered && loading}
      onEditPress={edit && !isMissing ? change : undefined}
      onDeletePress={remove ? erase : undefined}
    >
      {item && lead?.(item)}
      {(isMissing || failure !== undefined) && <LoadFailure onRetry={reload} above={record} />}
      {(isMissing ? [] : rows).map(({ label, codes, rule, value }) => {
        const name = codes && codeName(entriesOf(codes), value);
        if (!name && !shows[rule](value)) return null;
        if (typeof value === 'boolean') {
          return <SelectableCard key={label} type="row" hasCheckbox text={label} selected={value} disabled />;
        }
        return <DetailRow key={label} label={label} value={name ?? value} />;
      })}
      {record && <MissingNames lists={Object.values(lists)} />}
      {record && children?.(record)}
    </Detail>
  );
}
