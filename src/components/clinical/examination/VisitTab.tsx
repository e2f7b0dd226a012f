import { type ComponentType, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RecordTabProps } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useReloadOnFocus } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { useLoad } from '@/core/service/useLoad';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';

export interface VisitFormProps {
  record: PolyclinicRecordEnvelope;
  editing: boolean;
  setEditing: (editing: boolean) => void;
  /** Back to reading; the form then shows the record again, and not what was typed. */
  cancel: () => void;
  /** After a change went through: back to reading, and to the record as the service now has it. */
  saved: () => void;
}

export interface SharedTabProps extends RecordTabProps {
  /** The tab stands in a consultation, and follows its rules in place of the polyclinic's. */
  ofConsultation?: boolean;
}

interface VisitTabProps extends RecordTabProps {
  /** Is built anew for each record that arrives. */
  Form: ComponentType<VisitFormProps>;
  /** Whether the ways to the patient's results are open; false where there are none. */
  shortcuts?: false | ((record: PolyclinicRecordEnvelope | undefined) => boolean);
  /** A return to the screen leaves the tab as it is, with all that has been typed. */
  loadsOnce?: boolean;
}

/** A tab that shows and changes the open polyclinic record. Each return to it starts with a fresh one. */
export function VisitTab({ Form, patientData, shortcuts = () => true, loadsOnce }: VisitTabProps) {
  const { getPolyclinicRecord } = useOpenPatient();
  const { openReferralId } = usePatientIds();
  const [editing, setEditing] = useState(false);
  const [turn, setTurn] = useState(0);
  const { data, loading, reload, setData } = useLoad(
    async () => {
      const record = await getPolyclinicRecord({ birimSevkId: openReferralId as number });
      if (!record) throw new Error('The polyclinic record has not been loaded');
      return record;
    },
    [openReferralId, getPolyclinicRecord],
    { ready: openReferralId !== undefined },
  );

  const cancel = () => {
    setEditing(false);
    setTurn((count) => count + 1);
  };
  // The old form goes at once: what was typed into it would be lost when the answer comes.
  const startAfresh = () => {
    setEditing(false);
    setData(undefined);
    void reload();
  };
  useReloadOnFocus(() => {
    if (!loadsOnce) startAfresh();
  });

  return (
    <>
      {shortcuts && <ShortcutButtons patientData={patientData} isEnable={shortcuts(data)} />}
      {data ? (
        <Form
          key={turn}
          record={data}
          editing={editing}
          setEditing={setEditing}
          cancel={cancel}
          saved={startAfresh}
        />
      ) : loading ? (
        <Spinner size="large" style={styles.wait} />
      ) : (
        openReferralId !== undefined && <LoadFailure onRetry={reload} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ wait: { marginTop: 48 } });
