import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AccordionView } from './AccordionView';

/** A part of a form or a detail that can be closed; open at first. */
export function Panel({ title, children }: { title: string; children: ReactNode }) {
  const [isCollapsed, setIsCollapsed] = useState(false);
  return (
    <AccordionView
      renderSummary={title}
      renderContent={() => children}
      isCollapsed={isCollapsed}
      setIsCollapsed={setIsCollapsed}
      containerStyle={styles.panel}
    />
  );
}

const styles = StyleSheet.create({ panel: { width: '100%' } });
