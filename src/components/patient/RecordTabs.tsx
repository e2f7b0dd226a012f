import {
  type ComponentType,
  createContext,
  type ReactNode,
  startTransition,
  useContext,
  useEffect,
  useState,
} from 'react';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { useReloadOnFocus } from '@/core/navigation/screen';
import type { PatientPanel } from '@/core/records/patient';
import { t } from '@/core/texts';

export interface RecordTabProps {
  /** The panel that the record was opened with. */
  patientData?: PatientPanel;
}

export interface RecordTab {
  key: string;
  /** A text key or a finished text. */
  title: string;
  Content: ComponentType<RecordTabProps>;
}

interface RecordTabsProps extends RecordTabProps {
  /** Read once, when the record opens. */
  tabs: readonly RecordTab[];
  /** Whoever comes back to the screen finds the first tab. */
  returnsToFirst?: boolean;
}

const EditedContext = createContext<(edited: boolean) => void>(() => undefined);

/** While something in the tab is being edited, it stays as it is, whichever tab is looked at. */
export function useStaysWhile(edited: boolean): void {
  const setEdited = useContext(EditedContext);
  useEffect(() => setEdited(edited), [setEdited, edited]);
}

function Tab({ chosen, children }: { chosen: boolean; children: ReactNode }) {
  const [edited, setEdited] = useState(false);
  return (chosen || edited) && <EditedContext.Provider value={setEdited}>{children}</EditedContext.Provider>;
}

/** The tabs of a patient's record. Only the chosen one exists, so that its cards load afresh each time. */
export function RecordTabs({ tabs: given, returnsToFirst, patientData }: RecordTabsProps) {
  const [tabs] = useState(given);
  const [active, setActive] = useState(0);
  useReloadOnFocus(() => {
    if (returnsToFirst) setActive(0);
  });
  // Whose record it is shows first, and what stands in it right after.
  const [isDrawn, setDrawn] = useState(false);
  useEffect(() => startTransition(() => setDrawn(true)), []);
  return (
    <TabsView
      tabRoutes={tabs.map(({ key, title }) => ({ key, title: t(title) }))}
      tabIndex={active}
      onChangeTab={setActive}
      renderScene={({ route }) => {
        const tab = tabs.find(({ key }) => key === route.key);
        return (
          isDrawn &&
          tab && (
            <Tab chosen={tab === tabs[active]}>
              <tab.Content patientData={patientData} />
            </Tab>
          )
        );
      }}
    />
  );
}
