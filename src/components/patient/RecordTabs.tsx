import { type ComponentType, useState } from 'react';
import { TabsView } from '@/components/widgets/layout/TabsView';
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
  /** A tab that has been chosen stays, with all that was typed into it. */
  keepsTabs?: boolean;
  onChangeTab?: (index: number) => void;
}

/** The tabs of a patient's record. Only the chosen one exists, so that its cards load afresh each time. */
export function RecordTabs({ tabs: given, keepsTabs, onChangeTab, patientData }: RecordTabsProps) {
  const [tabs] = useState(given);
  const [active, setActive] = useState(0);
  return (
    <TabsView
      tabRoutes={tabs.map(({ key, title }) => ({ key, title: t(title) }))}
      onChangeTab={(index) => {
        setActive(index);
        onChangeTab?.(index);
      }}
      renderScene={({ route }) => {
        const tab = keepsTabs ? tabs.find(({ key }) => key === route.key) : tabs[active];
        return tab?.key === route.key && <tab.Content patientData={patientData} />;
      }}
    />
  );
}
