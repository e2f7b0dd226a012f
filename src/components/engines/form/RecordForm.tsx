import { useEffect } from 'react';
import type { Keep } from '@/core/codeLists';
import { mapMembers } from '@/core/service/nulls';
import type { DoneWhen } from '@/core/service/save';
import { useCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { type OpenPatient, useOpenPatient } from '@/core/state/openPatient';
import { CustomForm } from './CustomForm';
import type { ListLoading } from './FormFields';
import { type FormPage, FormPages } from './FormPages';
import type { Entry } from './fields';
import type { Inputs } from './inputs';
import { withoutTakenBack } from './sending';
import { type HeldForm, useFormState } from './useFormState';
import { useSending } from './useSending';

/** A record to change; without an `id`, what a new one starts with. */
export type StartingRecord = Inputs & { id?: number | null; birimSevk?: { id?: number } | null };

export interface Saving {
  /**
   * An id of the open patient, for what the record belongs to; of a stored record the referral that it has. It waits for the
   * patient's records, and ends the save where they don't come.
   */
  sureId: OpenPatient['sureId'];
  /** What the form was opened with; for a change the newest record, where the form reads it. */
  record: StartingRecord;
  editing: boolean;
  /** Of what is sent, what the user has picked, typed or taken back: for records of which only a part is sent. */
  changes: Inputs;
  /** What is sent of a newer record with the user's changes: for records that are read as a part of others. */
  over(newest: StartingRecord): Inputs;
}

/**
 * How one kind of record is entered and changed:
 *
 *     const dressing: RecordFormDef = {
 *       entries: [text('yeri', 'Yeri', { required: true })],
 *       newest: ({ id }) => recordOf(HttpClient.Get(servicePath`medical/get/dressing/${id}`)),
 *       body: async (sent, { sureId, record }) => ({
 *         ...sent,
 *         id: record.id ?? null,
 *         birimSevk: { id: await sureId('referralId') },
 *       }),
 *       paths: { create: 'medical/create/dressing', update: 'medical/update/dressing' },
 *     };
 */
export interface RecordFormDef {
  /** The fields, in pages of `pageSize` or all on one page. What is asked can depend on what is filled in. */
  entries?: readonly Entry[] | ((inputs: Inputs) => readonly Entry[]);
  pageSize?: number;
  /** In place of `entries`: pages to swipe, under a bar that tells how far the user has come. */
  pages?(inputs: Inputs): readonly FormPage[];
  /** As for `FormPages`. */
  stepwise?: boolean;
  withoutProgress?: boolean;
  numbered?: boolean;
  submitText?: string;
  /** As for `CustomForm`. */
  demanding?: boolean;
  /** While this holds, a form of `entries` can't be sent and doesn't say why. */
  disabled?(inputs: Inputs): boolean;
  readOnly?: boolean;
  keep?: Keep;
  listLoading?: ListLoading;

  /** What the form holds when it opens; the record as it is, unless told otherwise. */
  start?(record: StartingRecord): Inputs;
  /** Inputs of a new record that hold the present time until the user picks another: the service's, unless told otherwise. */
  stamped?: readonly string[];
  stampedBy?: 'device';
  /** Inputs that are asked for while the form is already in use; `findId` gives the open patient's ids as they come. */
  later?(findId: OpenPatient['findId'], editing: boolean): Promise<LateInputs | undefined>;
  /** The screen is covered until `later` has ended, for inputs that no save should go without. */
  waitsForLater?: boolean;
  /** Totals, bands, days: worked out from the inputs whenever they change. */
  derive?(inputs: Inputs): Inputs;
  /** What else changes when the user changes these inputs. */
  brings?(patch: Inputs, before: Inputs): Inputs;

  /** What happens in place of a save: a word to the user, or another form, which goes on from what this one holds. */
  instead?(inputs: Inputs, editing: boolean, held?: HeldForm): (() => void) | false | undefined;
  /**
   * Reads a stored record as it is by now, just before a change is saved: only what the user has changed is laid over it.
   * Throws `NoRecord` when it is gone.
   */
  newest?(record: StartingRecord, sureId: OpenPatient['sureId']): Promise<StartingRecord>;
  /**
   * In place of `newest`, where there is one such record at most: that one, or a record without an id. A save that would begin
   * it changes the one that somebody has begun since the form was opened, or that a lost answer has left. Where both have
   * entered the same field it ends with a word.
   */
  only?(): Promise<StartingRecord>;
  /** What the service wants of what is sent. */
  body(sent: Inputs, saving: Saving): Inputs | Promise<Inputs>;
  paths: { create: string; update?: string };
  /** Changes of this kind of record are sent by PUT. */
  putsChanges?: boolean;
  /** As for `save`. */
  doneWhen?: DoneWhen;
  /** Where a save leads; one screen back, unless told otherwise. */
  done?(editing: boolean): void;
  /** That screen is the only sign of success. */
  quiet?: boolean;
}

export interface LateInputs {
  inputs: Inputs;
  /** Said to the user once the inputs have been taken. */
  notice?: string;
}

interface RecordFormProps {
  form: RecordFormDef;
  record?: StartingRecord;
  /** The form that this one goes on from. It stays open below, and keeps what is entered here for the next time. */
  begun?: HeldForm;
  /** Whether the record is to be changed; its `id` says so unless told otherwise. */
  editing?: boolean;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form over one record of the open patient, from its opening to its save. */
export function RecordForm({
  form,
  record = {},
  begun,
  editing = record.id !== undefined && record.id !== null,
  onDelete,
}: RecordFormProps) {
  const { findId } = useOpenPatient();
  const cover = useCover({ typingGoesOn: true });
  const start = (from: StartingRecord): Inputs => form.start?.(from) ?? from;
  const entriesFor = (now: Inputs) =>
    (typeof form.entries === 'function' ? form.entries(now) : form.entries) ?? [];
  const pagesFor = (now: Inputs): readonly FormPage[] => form.pages?.(now) ?? [{ entries: entriesFor(now) }];
  const fieldsOf = (pages: readonly FormPage[]) => pages.flatMap(({ entries }) => entries).flat();
  const fieldsFor = (now: Inputs) => fieldsOf(pagesFor(now));
  /** What users can't change, they can't take back. */
  const ownFieldsFor = (now: Inputs) => fieldsOf(pagesFor(now).filter(({ readOnly }) => !readOnly));
  const keptOf = (now: Inputs, stored: Inputs | undefined) =>
    withoutTakenBack(ownFieldsFor, now, stored, start({}));
  const held = useFormState(() => start(record), form.derive, begun, keptOf);
  const { inputs, fill } = held;
  const submit = useSending(form, { record, editing, held, begun, start, fieldsFor, keptOf });
  /** A choice that is taken out shows at once what the record will hold: in some, 0 is an answer and stands for none, too. */
  const asSaved = (patch: Inputs) => {
    if (!Object.values(patch).includes(null)) return patch;
    const kept = keptOf({ ...inputs, ...patch }, held.stored);
    return mapMembers(patch, (value, key) => (value === null ? kept[key] : value));
  };
  const state = {
    ...held,
    change(patch: Inputs) {
      const changed = { ...asSaved(patch), ...form.brings?.(patch, inputs) };
      held.change(changed);
      begun?.change(changed);
    },
  };
  const entries = entriesFor(inputs);
  const pages = form.pages?.(inputs);

  // biome-ignore lint/correctness/useExhaustiveDependencies: fills in once, when the form opens
  useEffect(() => {
    let open = true;
    const complete = async () => {
      const late = await form.later?.(findId, editing);
      if (open && late && fill(late.inputs) && late.notice) notice('Uyarı', late.notice);
    };
    cover(form.waitsForLater ?? false);
    // A failure has been told; the fields then stay for the user to fill in.
    complete()
      .catch(() => undefined)
      .finally(() => cover(false));
    return () => {
      open = false;
    };
  }, []);

  const {
    pageSize,
    stepwise,
    withoutProgress,
    numbered,
    submitText,
    demanding,
    readOnly,
    keep,
    listLoading,
  } = form;
  const frame = { form: state, editing, submitText, keep, listLoading, onSubmit: submit, onDelete };
  if (pages) return <FormPages {...frame} {...{ pages, stepwise, withoutProgress, numbered }} />;
  const look = { pageSize, demanding, readOnly, disabled: form.disabled?.(inputs) };
  return <CustomForm {...frame} {...look} entries={entries} />;
}
