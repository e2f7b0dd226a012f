import { openAdd, RecordList, type RecordListDef } from './RecordList';
import { type ScopeButton, ScopeTabView } from './ScopeTabView';

interface RecordTabViewProps<Row extends object> {
  list: RecordListDef<Row>;
  /** Stand under the tabs, above the one for a new record. */
  buttons?: readonly ScopeButton[];
}

/** The screen of one kind of record in its three scopes. However long the list, the way to a new record is in sight. */
export function RecordTabView<Row extends object>({ list, buttons = [] }: RecordTabViewProps<Row>) {
  const { add } = list;
  return (
    <ScopeTabView
      buttons={add ? [...buttons, { text: add.text, onPress: () => openAdd(add) }] : buttons}
      renderList={(scope) => <RecordList {...scope} list={{ ...list, add: undefined }} />}
    />
  );
}
