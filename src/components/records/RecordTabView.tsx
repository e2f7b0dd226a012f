import { type ScopeButton, ScopeTabView } from '../ScopeTabView';
import { RecordList, type RecordListDef } from './RecordList';

interface RecordTabViewProps<Row extends object> {
  list: RecordListDef<Row>;
  /** Stand under the tabs. */
  buttons?: readonly ScopeButton[];
}

/** The screen of one kind of record in its three scopes. */
export const RecordTabView = <Row extends object>({ list, buttons }: RecordTabViewProps<Row>) => (
  <ScopeTabView buttons={buttons} renderList={(scope) => <RecordList {...scope} list={list} />} />
);
