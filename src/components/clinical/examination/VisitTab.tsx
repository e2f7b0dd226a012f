import { type ComponentProps, type ComponentType, createContext, useContext, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type RecordTabProps, RecordTabs, useStaysWhile } from '@/components/patient/RecordTabs';
import { ShortcutButtons } from '@/components/patient/ShortcutButtons';
import { Spinner } from '@/components/widgets/basics/Spinner';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { useFresh } from '@/core/navigation/screen';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { tellFailure } from '@/core/service/failures';
import { changesSoFar } from '@/core/service/outdated';
import { getPolyclinicRecord } from '@/core/service/patientRequests';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { useSeen } from '@/core/service/useSeen';
import { covered } from '@/core/state/busy';
import { useOpenPatient, usePatientIds } from '@/core/state/openPatient';
import { holdSecondPress } from '@/core/state/secondPress';

export interface VisitFormProps {
  record: PolyclinicRecordEnvelope;
  /** The record as its user has asked for it last: a step that can't be undone is meant for this one. */
  seen?: PolyclinicRecordEnvelope;
  editing: boolean;
  /** Opens this record for a change. What has been entered in the form stays. */
  edit: (newest: PolyclinicRecordEnvelope) => void;
  /** Goes on with the record as it is by now, and shows it: what others have written meanwhile is not written over unseen. */
  withNewest: (next: (newest: PolyclinicRecordEnvelope) => void | Promise<void>) => void;
  /** Back to reading; the form then shows the record again, and not what was typed. */
  cancel: () => void;
  /** After a change went through: back to reading, and to the record as the service now has it. */
  saved: () => void;
}

export interface SharedTabProps extends RecordTabProps {
  /** The tab stands in a consultation, and follows its rules in place of the polyclinic's. */
  ofConsultation?: boolean;
}

/** A record that has just come, until a tab shows it. */
interface Arrival {
  record?: PolyclinicRecordEnvelope;
  asOf: number;
}

const ArrivalContext = createContext<Arrival>({ asOf: 0 });

interface VisitTabsProps extends ComponentProps<typeof RecordTabs> {
  record: PolyclinicRecordEnvelope;
}

/** The tabs that a record has just brought. The one that shows first doesn't read it again. */
export function VisitTabs({ record, ...tabs }: VisitTabsProps) {
  const [arrival] = useState<Arrival>(() => ({ record, asOf: changesSoFar() }));
  return (
    <ArrivalContext value={arrival}>
      <RecordTabs {...tabs} />
    </ArrivalContext>
  );
}

interface VisitTabProps extends RecordTabProps {
  /** Lays what is entered over its record, which can be replaced by a newer one. */
  Form: ComponentType<VisitFormProps>;
  /** Whether the ways to the patient's results are open; false where there are none. */
  shortcuts?: false | ((record: PolyclinicRecordEnvelope | undefined) => boolean);
}

/**
 * A tab that shows and changes the open polyclinic record. It is read anew at each return; only while something is being
 * edited the record stays as it is, until that is saved or given up.
 */
export function VisitTab({ Form, patientData, shortcuts = () => true }: VisitTabProps) {
  const openPatient = useOpenPatient();
  const { openReferralId } = usePatientIds();
  /** What is being changed: no answer that comes late takes its place. */
  const [edited, setEdited] = useState<PolyclinicRecordEnvelope>();
  const editing = edited !== undefined;
  useStaysWhile(editing);
  const [turn, setTurn] = useState(0);
  /** Not known once a reading has been left out. */
  const readAt = useRef<number>(undefined);
  const arrival = useRef(useContext(ArrivalContext));
  const { data, round, loading, failure, reload, setData } = useLoad(
    async () => {
      readAt.current = changesSoFar();
      const { record: arrived, asOf } = arrival.current;
      arrival.current.record = undefined;
      if (arrived && asOf === readAt.current) return arrived;
      const record = await openPatient.getPolyclinicRecord({ birimSevkId: openReferralId as number });
      if (!record) throw new Error('The polyclinic record has not been loaded');
      return record;
    },
    [openReferralId, openPatient.getPolyclinicRecord],
    { ready: openReferralId !== undefined },
  );

  const [readings, setReadings] = useState(0);
  const [seen] = useSeen(data ? [data] : [], round + readings, () => 0);

  // The old form goes at once: what was typed into it would be lost when the answer comes.
  const startAfresh = () => {
    setEdited(undefined);
    setData(undefined);
    void reload();
  };
  /** "Kaydet" comes to stand where "Düzenle" or "Kabul" was pressed. */
  const edit = (next: PolyclinicRecordEnvelope | undefined) => {
    holdSecondPress();
    setEdited(next);
  };
  const withNewest: VisitFormProps['withNewest'] = (next) => {
    const goOn = async () => {
      const asOf = changesSoFar();
      const newest = await dataOf(getPolyclinicRecord(openReferralId as number));
      // With the acceptance, the patient has other tabs.
      if (newest?.birimSevk?.kabul !== data?.birimSevk?.kabul) return startAfresh();
      readAt.current = asOf;
      setData(newest);
      setReadings((count) => count + 1);
      return next(newest);
    };
    void covered(goOn).catch(tellFailure);
  };
  const cancel = () => {
    edit(undefined);
    setTurn((count) => count + 1);
    // While something was being written here, another tab may have changed the record, or a colleague.
    if (readAt.current === undefined) void reload();
    else if (readAt.current !== changesSoFar()) startAfresh();
  };
  useFresh(() => {
    if (!editing) void reload();
    else readAt.current = undefined;
  });
  const record = edited ?? data;

  return (
    <>
      {shortcuts && <ShortcutButtons patientData={patientData} isEnable={shortcuts(record)} />}
      {failure !== undefined && !loading && !editing && <LoadFailure onRetry={reload} above={record} />}
      {record && (
        <Form
          key={turn}
          record={record}
          seen={seen}
          editing={editing}
          edit={edit}
          withNewest={withNewest}
          cancel={cancel}
          saved={startAfresh}
        />
      )}
      {loading && !record && <Spinner size="large" style={styles.wait} />}
    </>
  );
}

const styles = StyleSheet.create({ wait: { marginTop: 48 } });
