import { useEffect } from 'react';
import type { Keep } from '@/core/codeLists';
import { goBack } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import { type DoneWhen, save } from '@/core/service/save';
import { getServiceTime } from '@/core/service/serviceTime';
import { useCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { type OpenPatientIds, usePatientIds } from '@/core/state/openPatient';
import { CustomForm } from './CustomForm';
import type { ListLoading } from './FormFields';
import { type FormPage, FormPages } from './FormPages';
import type { Entry } from './fields';
import type { Inputs } from './inputs';
import { sentInputs } from './sending';
import { useFormState } from './useFormState';

/** A record to change; without an `id`, what a new one starts with. */
export type StartingRecord = Inputs & { id?: number | null; birimSevk?: { id?: number } | null };

export interface Saving {
  /** Of the open patient; for a record of an earlier stay with the referral of that stay, with which it remains. */
  ids: OpenPatientIds;
  record: StartingRecord;
  editing: boolean;
  /** Of what is sent, what the user has picked or typed: for records that several people change. */
  changes: Inputs;
}

/**
 * How one kind of record is entered and changed:
 *
 *     const dressing: RecordFormDef = {
 *       entries: [text('yeri', 'Yeri', { required: true })],
 *       body: (sent, { ids, record }) => ({ ...sent, id: record.id ?? null, birimSevk: { id: loadedId(ids.referralId) } }),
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
  /** Inputs that start as the service's time unless the record has its own. */
  stamped?: readonly string[];
  /** Inputs that are asked for while the form is already in use. */
  later?(ids: OpenPatientIds, editing: boolean): Promise<LateInputs | undefined>;
  /** The screen is covered until `later` has ended, for inputs that no save should go without. */
  waitsForLater?: boolean;
  /** Totals, bands, days: worked out from the inputs whenever they change. */
  derive?(inputs: Inputs): Inputs;
  /** What else changes when the user changes these inputs. */
  brings?(patch: Inputs, before: Inputs): Inputs;

  /** What happens in place of a save: a word to the user, another form. */
  instead?(inputs: Inputs, editing: boolean): (() => void) | false | undefined;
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
  /** Whether the record is to be changed; its `id` says so unless told otherwise. */
  editing?: boolean;
  /** Asks before it deletes. */
  onDelete?: () => void;
}

/** A form over one record of the open patient, from its opening to its save. */
export function RecordForm({
  form,
  record = {},
  editing = record.id !== undefined && record.id !== null,
  onDelete,
}: RecordFormProps) {
  const ids = usePatientIds();
  const cover = useCover({ typingGoesOn: true });
  const held = useFormState(() => form.start?.(record) ?? record, form.derive);
  const { inputs, fill } = held;
  const state = {
    ...held,
    change: (patch: Inputs) => held.change({ ...patch, ...form.brings?.(patch, inputs) }),
  };
  const entries = (typeof form.entries === 'function' ? form.entries(inputs) : form.entries) ?? [];
  const pages = form.pages?.(inputs);

  // biome-ignore lint/correctness/useExhaustiveDependencies: fills in once, when the form opens
  useEffect(() => {
    let open = true;
    const undated = form.stamped?.filter((key) => !inputs[key]) ?? [];
    const stamp = async () => {
      const now = await getServiceTime();
      if (open) fill(Object.fromEntries(undated.map((key) => [key, now])));
    };
    const complete = async () => {
      const late = await form.later?.(ids, editing);
      if (open && late && fill(late.inputs) && late.notice) notice('Uyarı', late.notice);
    };
    // A failure has been told; the fields then stay for the user to fill in.
    if (undated.length > 0) stamp().catch(() => undefined);
    cover(form.waitsForLater ?? false);
    complete()
      .catch(() => undefined)
      .finally(() => cover(false));
    return () => {
      open = false;
    };
  }, []);

  const submit = () => {
    const fields = (pages?.flatMap((page) => page.entries) ?? entries).flat();
    const { body, paths, putsChanges, done = goBack } = form;
    const instead = form.instead?.(inputs, editing);
    if (instead) return instead();
    const path = editing ? paths.update : paths.create;
    if (!path) return;
    const sendTo = editing && putsChanges ? HttpClient.Put : HttpClient.Post;
    const sent = sentInputs(fields, inputs, held.stored);
    const changes = Object.fromEntries(Object.entries(sent).filter(([key]) => held.touched.has(key)));
    const referralId = (editing && record.birimSevk?.id) || ids.referralId;
    const saving = { ids: { ...ids, referralId }, record, editing, changes };
    const send = async () => sendTo(path, await body(sent, saving));
    save(send, { doneWhen: form.doneWhen, done: () => done(editing), message: !form.quiet });
  };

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
