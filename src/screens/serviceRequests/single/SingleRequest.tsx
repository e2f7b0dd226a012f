/*
 * Lets the user pick services of one kind for the open patient and saves them. The user's id leads
 * to a form group and the group to the services on offer; picks and notes live in the form's
 * state. Saving makes sure of the patient's referral, has the rules checked and only then creates
 * the request. Whether the kind has a record function decides much of the form: with one, each
 * pick gets a note field and a record of its own; without one, picks are removable bubbles and the
 * checked lines are saved as they are.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { Button } from '@/components/widgets/basics/Button';
import { Label } from '@/components/widgets/basics/Label';
import { TextField } from '@/components/widgets/inputs/TextField';
import { Container } from '@/components/widgets/layout/Container';
import { InputContainer } from '@/components/widgets/layout/InputContainer';
import { PickBubble } from '@/components/widgets/pickers/PickedRows';
import { INPUT_VALIDATORS } from '@/core/codes';
import { formatDateTime } from '@/core/records/dates';
import { createLabRequest } from '@/core/service/resultRequests';
import { save } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { useNow } from '@/core/state/clock';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { askRules, isWebOnly, stopAt } from '../check';
import { askForService } from '../finish';
import { ServicePick } from '../ServicePick';
import {
  checkedService,
  getServiceList,
  needsNote,
  type RequestKind,
  type ServiceEntry,
} from './requestKinds';

const SHORTEST_NOTE = 10;

/**
 * Spaces count towards the length. For a service that needs a note, an empty one gets the
 * "required" message, "Ağrı" with its 4 characters the one for the minimum, and 10 characters
 * pass.
 */
const noteError = (entry: ServiceEntry, note: string) => {
  if (!needsNote(entry) || note.length >= SHORTEST_NOTE) return undefined;
  return note
    ? INPUT_VALIDATORS.minLength(SHORTEST_NOTE).minLength.message
    : INPUT_VALIDATORS.required.required.message;
};

interface SingleRequestProps {
  kind: RequestKind;
  /** "Kaydet" can't be pressed before everything is there. */
  waitsUntilComplete?: boolean;
  /**
   * Runs once the save is done. Telling the user and leaving the form are left to it.
   */
  onSaved: () => void;
}

/** Asks for services of one kind for the open patient. */
export function SingleRequest({ kind, waitsUntilComplete = false, onSaved }: SingleRequestProps) {
  const userId = useAppSelector(({ appState }) => appState.user.kullanici?.id);
  const { current, sureId } = useOpenPatient();
  const shownTime = useNow();
  const [appliedItemList, setAppliedItemList] = useState<readonly ServiceEntry[]>([]);
  // Stays true when applied picks are removed through their bubbles. That tells a list emptied by
  // hand, which gets a dialog, from one never filled, which marks the field.
  const [isApplied, setIsApplied] = useState(false);
  // Kept by service id and never cleared, so the note of a service that is dropped and picked
  // again comes back.
  const [notes, setNotes] = useState<Record<string, string>>({});
  // Set by the first press of the button, so the field isn't marked as missing before the user has
  // tried to save.
  const [tried, setTried] = useState(false);
  const firstLacking = useRef<TextInput>(null);

  const group = useLoad(() => kind.groupOf(userId!), [userId, kind], {
    ready: userId !== undefined,
    overlay: true,
  });
  // Waits for the group's id. If loading the group fails, the picker is handed that failed load in
  // place of this one.
  const services = useLoad(() => getServiceList(group.data!), [group.data], { ready: Boolean(group.data) });

  // These objects are new at each render. The first entry without a proper note is found in this
  // array and later compared by identity to attach the ref, so the fields must be drawn from the
  // same array.
  const requested = appliedItemList.map((entry) => ({
    ...entry,
    note: notes[String(entry.detayList?.id)] ?? '',
  }));
  // Only a form that saves notes asks for them.
  const lacksNote = kind.record && requested.find((entry) => noteError(entry, entry.note));
  // Without a record function lacksNote is undefined, so one pick is enough.
  const isComplete = appliedItemList.length > 0 && !lacksNote;

  const onSubmit = () => {
    setTried(true);
    // Picks that were never made are the field's to tell of.
    if (isApplied && appliedItemList.length === 0) askForService();
    if (lacksNote) firstLacking.current?.focus();
    if (!isComplete) return;
    void save(
      async () => {
        // Has to come before current() is read: the patient's record may be loaded only by this
        // call.
        const referralId = await sureId('referralId');
        const { clinicRecord, polyclinicRecord } = current();
        // The clinic record goes first; the polyclinic one serves where the clinic has no unit.
        const unit = clinicRecord.klinik?.birimSevk?.birim ?? polyclinicRecord?.birimSevk?.birim;
        // Taken at the press, not from the time shown on the form.
        const time = formatDateTime();
        const checked = requested.map((entry) => checkedService(entry, referralId, time));
        // Has to run before the request is created, since a rule that only the web can meet ends
        // the save here. A missing answer counts as no rules.
        stopAt((await askRules(checked)) ?? [], isWebOnly);
        // Taken again because the check may have lasted a while; a record carries the time of its
        // saving.
        const now = formatDateTime();
        const records =
          kind.record && requested.map((entry) => kind.record?.(entry, { id: referralId, birim: unit }, now));
        // records is undefined for a kind without a record function, and the checked lines are
        // sent instead.
        return createLabRequest(records ?? checked);
      },
      { doneWhen: kind.doneWhen, message: false, done: onSaved },
    );
  };

  return (
    <Container useKeyboardAware>
      <InputContainer>
        <TextField editable={false} label={t('Date')} value={shownTime} />
        <TextField editable={false} label={t('ServiceType')} value={t(kind.caption)} />
        <ServicePick
          label="ServiceList"
          text={appliedItemList[0]?.detayList?.koduAdi}
          listType={kind.type}
          list={group.failure ? { ...group, data: undefined } : services}
          picked={appliedItemList}
          onPick={(applied) => {
            setAppliedItemList(applied);
            setIsApplied(applied.length > 0);
          }}
          missing={tried && !isApplied}
        />
        {!kind.record &&
          appliedItemList.map((entry) => (
            <PickBubble
              key={entry.detayList?.id}
              text={entry.detayList?.koduAdi}
              onRemove={() => setAppliedItemList(appliedItemList.filter((pick) => pick !== entry))}
            />
          ))}
      </InputContainer>
      {kind.record && appliedItemList.length > 0 && (
        <>
          <Label text={t('Descriptions')} type="normalBold" containerStyle={styles.heading} />
          {requested.map((entry) => {
            // One id serves as key, field name and key of the error, so the message finds its
            // field.
            const id = String(entry.detayList?.id);
            const error = noteError(entry, entry.note);
            return (
              <TextField
                key={id}
                multiline
                name={id}
                inputRef={entry === lacksNote ? firstLacking : undefined}
                errors={error ? { [id]: { type: 'note', message: error } } : undefined}
                label={entry.detayList?.koduAdi}
                value={entry.note}
                onChangeText={(note) => setNotes((now) => ({ ...now, [id]: note }))}
                style={styles.note}
              />
            );
          })}
        </>
      )}
      <Button
        type="primary"
        text={t('Save')}
        disabled={waitsUntilComplete && !isComplete}
        onPress={onSubmit}
        style={styles.save}
      />
    </Container>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 16 },
  note: { maxHeight: 100 },
  save: { marginTop: 24 },
});
