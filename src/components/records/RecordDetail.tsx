import { useCodeLists } from '@/core/codeLists';
import { nativeAlert } from '@/core/device/alert';
import { navigate } from '@/core/navigation/navigate';
import { useParams, useReloadOnFocus } from '@/core/navigation/screen';
import { isOwnRecord } from '@/core/records/ownership';
import type { PatientPanel } from '@/core/records/patient';
import { codeName, type EnumItem } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { confirmDelete } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useAppSelector } from '@/core/state/store';
import { Detail } from '../Detail';
import { DetailRow } from '../DetailRow';
import { SelectableCard } from '../SelectableCard';
import { asTable, type Columns } from './columns';
import type { Way } from './RecordList';
import { returnToList } from './returnToList';

type Value = string | number | boolean | null | undefined;

/** A field's name, alone or with the code list that names its value; or a function that reads the record. */
type DetailField<Row> =
  | (keyof Row & string)
  | readonly [field: keyof Row & string, codes: string]
  | { read(record: Row): Value }['read'];

/** Which values show: all; all but empty ones; or only those that say more than 0, too. */
const shows = {
  all: () => true,
  filled: (value: Value) => value !== undefined && value !== null && value !== '',
  telling: Boolean,
};

export interface RecordDetailDef<Row extends PatientRecord> {
  /** The path that the record's id follows, or another way to it. */
  load: string | ((id: number) => Promise<Answer<Row>>);
  /** A headline under the patient, of the record as it was listed. */
  headline?: Columns<Row>;
  /** Label -> field. */
  fields: Readonly<Record<string, DetailField<Row>>>;
  shows?: keyof typeof shows;
  /** Where the loaded record is changed. */
  edit: { open(record: Row, patientData?: PatientPanel): Way }['open'];
  /** The path that the record's id follows. */
  remove?: string;
  removeQuestion?: string;
  /** What others than the user who entered the record are told in place of a change. */
  ownerOnly?: { edit?: string; remove?: string };
  /** The route to return to after a delete. */
  list: string;
}

/** The screen of one record: its fields, and the ways to change and to delete it. */
export function RecordDetail<Row extends PatientRecord>({ detail }: { detail: RecordDetailDef<Row> }) {
  const { load, headline, fields, edit, remove, removeQuestion, ownerOnly = {}, list } = detail;
  const { item, patientData } = useParams<{ item: Row; patientData: PatientPanel }>();
  const user = useAppSelector((state) => state.appState.user);
  const id = item?.id;
  const { data: record, reload } = useLoad(
    () => dataOf(typeof load === 'string' ? HttpClient.Get<Row>(`${load}/${id}`) : load(id as number)),
    [id],
    { ready: id !== undefined, overlay: true },
  );
  useReloadOnFocus(reload);

  const rows = Object.entries(fields).map(([label, field]) => {
    const [source, codes] = typeof field === 'object' ? field : [field];
    const value = record && (typeof source === 'function' ? source(record) : record[source as keyof Row]);
    return { label, codes, value: value as Value };
  });
  const lists: Record<string, EnumItem[]> = useCodeLists([
    ...new Set(rows.flatMap(({ codes = [] }) => codes)),
  ]);

  const mayChange = (refusal: string | undefined) => {
    const mine = refusal === undefined || isOwnRecord(record, user);
    if (!mine) nativeAlert('Uyarı', refusal);
    return mine;
  };
  const change = () => {
    if (record && mayChange(ownerOnly.edit)) navigate(...edit(record, patientData));
  };
  const erase = () => {
    if (!remove || id === undefined || !mayChange(ownerOnly.remove)) return;
    confirmDelete(() => HttpClient.Post(`${remove}/${id}`), {
      question: removeQuestion,
      done: () => returnToList(list, patientData && { patientData }),
    });
  };

  return (
    <Detail
      patientData={patientData}
      {...(headline && item && asTable(headline, [item]))}
      customListProps={{ withIndicator: false, isDetail: true }}
      isEdit
      onEditPress={change}
      isDelete={remove !== undefined}
      onDeletePress={erase}
    >
      {rows.map(({ label, codes, value }) => {
        if (!shows[detail.shows ?? 'filled'](value)) return null;
        if (typeof value === 'boolean') {
          return <SelectableCard key={label} type="row" hasCheckbox text={label} selected={value} disabled />;
        }
        return <DetailRow key={label} label={label} value={codes ? codeName(lists[codes], value) : value} />;
      })}
    </Detail>
  );
}
