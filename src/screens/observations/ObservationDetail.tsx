import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccordionView } from '@/components/AccordionView';
import { Container } from '@/components/Container';
import { Label } from '@/components/Label';
import { ListHeader } from '@/components/ListHeader';
import { LoadFailure } from '@/components/LoadFailure';
import { PatientInfo } from '@/components/patient/PatientInfo';
import { ResultDetail } from '@/components/ResultDetail';
import { numberText } from '@/core/records/numbers';
import type { PatientPanel } from '@/core/records/patient';
import type { Loaded } from '@/core/service/useLoad';
import { t } from '@/core/texts';
import type { ListedObservation, Measured } from './observation';

/** One panel of a detail. */
export interface FindingRow<Answer> {
  /** A text key or a finished text. */
  title: string;
  read: { read(answer: Answer): Measured | undefined }['read'];
  /** Whether the panel is open before anybody has pressed it. */
  opens: { opens(answer: Answer): boolean }['opens'];
}

/** 0 is what the service keeps for a value that nobody has measured. */
export const isMeasured = (value: unknown) => value !== undefined && Number(value) !== 0;

const shown = (value: Measured | undefined) => (typeof value === 'number' ? numberText(value) : value);

interface ObservationDetailProps<Answer> {
  listed: Partial<ListedObservation>;
  patientData?: PatientPanel;
  rows: readonly FindingRow<Answer>[];
  answer: Loaded<Answer>;
  /** Stands below the panels. */
  children?: ReactNode;
}

/** The frame of an observation's detail: whose and when, then a panel for each value. */
export function ObservationDetail<Answer>({
  listed,
  patientData,
  rows,
  answer: { data, failure, reload },
  children,
}: ObservationDetailProps<Answer>) {
  const [pressed, setPressed] = useState<readonly string[]>([]);
  const press = (title: string) =>
    setPressed((now) => (now.includes(title) ? now.filter((other) => other !== title) : [...now, title]));

  return (
    <Container useScrollView>
      <PatientInfo data={patientData} />
      <ListHeader text={t('ResultDetail')} />
      <ResultDetail.Item data={listed} headerData={{ tarih: t('Date'), adiSoyadi: t('AddedUser') }} />
      {!data && failure ? <LoadFailure onRetry={reload} /> : null}
      <View style={styles.panels}>
        {data &&
          rows.map(({ title, read, opens }) => {
            const value = read(data);
            return (
              <AccordionView
                key={title}
                renderSummary={t(title)}
                renderContent={() => (
                  <Label text={isMeasured(value) ? shown(value) : '-'} type="normalMedium" />
                )}
                isCollapsed={opens(data) === pressed.includes(title)}
                setIsCollapsed={() => press(title)}
                containerStyle={styles.panel}
              />
            );
          })}
      </View>
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({
  panels: { gap: 8, marginVertical: 12 },
  panel: { width: '100%', marginVertical: 0 },
});
