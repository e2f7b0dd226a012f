import { useEffect, useRef, useState } from 'react';
import type { Keep } from '@/core/codeLists';
import { goBack } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import { isSame } from '@/core/records/values';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { filterMembers, mapMembers } from '@/core/service/nulls';
import { noticeOvertaken, refuseOvertaken } from '@/core/service/overtaken';
import { hasId } from '@/core/service/recordOf';
import { type DoneWhen, save } from '@/core/service/save';
import { clockDifference } from '@/core/service/serviceTime';
import { useCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { type OpenPatient, useOpenPatient } from '@/core/state/openPatient';
import { CustomForm } from './CustomForm';
import type { ListLoading } from './FormFields';
import { type FormPage, FormPages } from './FormPages';
import type { Entry } from './fields';
import { type Inputs, isEmpty } from './inputs';
import { sentInputs, withoutTakenBack } from './sending';
import { type HeldForm, useFormState } from './useFormState';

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

/**
 * The inputs that go with the clock, as they are by now: by the service's time, or by the device's where that can't be had.
 * On the screen they go on, too.
 */
function usePresent(
  { stamped = [], stampedBy }: RecordFormDef,
  { inputs, touched, fill }: HeldForm,
  editing: boolean,
) {
  const [undated] = useState(() => (editing ? [] : stamped.filter((key) => !inputs[key])));
  const ahead = useRef<Promise<number>>(undefined);
  const stamps = async () => {
    const running = undated.filter((key) => !touched.has(key));
    if (running.length === 0) return {};
    const now = formatDateTime(Date.now() + ((await ahead.current) ?? 0));
    return Object.fromEntries(running.map((key) => [key, now]));
  };
  const latest = useRef(stamps);
  latest.current = stamps;

  useEffect(() => {
    if (undated.length === 0) return undefined;
    let open = true;
    ahead.current = stampedBy ? undefined : clockDifference();
    const show = async () => {
      const now = await latest.current();
      if (open) fill(now);
    };
    void show();
    const clock = setInterval(show, 10_000);
    return () => {
      open = false;
      clearInterval(clock);
    };
  }, [undated, stampedBy, fill]);
  return stamps;
}

const isEntered = (value: unknown) => !isEmpty(value) && value !== 0;

/** A form over one record of the open patient, from its opening to its save. */
export function RecordForm({
  form,
  record = {},
  begun,
  editing = record.id !== undefined && record.id !== null,
  onDelete,
}: RecordFormProps) {
  const { findId, sureId } = useOpenPatient();
  const cover = useCover({ typingGoesOn: true });
  const start = (from: StartingRecord): Inputs => form.start?.(from) ?? from;
  const entriesFor = (now: Inputs) =>
    (typeof form.entries === 'function' ? form.entries(now) : form.entries) ?? [];
  const fieldsFor = (now: Inputs) =>
    (form.pages?.(now).flatMap((page) => page.entries) ?? entriesFor(now)).flat();
  const keptOf = (now: Inputs, stored: Inputs | undefined) =>
    withoutTakenBack(fieldsFor, now, stored, start({}));
  const held = useFormState(() => start(record), form.derive, begun, keptOf);
  const { inputs, fill } = held;
  const present = usePresent(form, held, editing);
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
  /** What has been sent may be in the record, though no answer has come. */
  const tried = useRef<Inputs[]>([]);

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

  const sentOf = (now: Inputs, stored: Inputs | undefined) => {
    const kept = keptOf(now, stored);
    return sentInputs(fieldsFor(now), { ...kept, ...form.derive?.(kept) }, stored);
  };

  /** Whether these changes would replace what others have entered in a record that the user has never seen. */
  const writeOver = (found: StartingRecord, changes: Inputs) => {
    const theirs = start(found);
    const own = [changes, start({}), ...tried.current];
    return Object.keys(changes).some((key) => !own.some((sent) => isSame(sent[key], theirs[key])));
  };

  /** The record to change, as it is by now; or what a new one starts with. */
  const newestOf = async (changes: Inputs, idsOf: (of: StartingRecord) => Saving['sureId']) => {
    if (!form.only) return editing && form.newest ? form.newest(record, idsOf(record)) : record;
    const found = await form.only();
    if (!editing && hasId(found) && writeOver(found, changes)) refuseOvertaken();
    tried.current.push(changes);
    if (hasId(found)) return found;
    if (editing) throw new NoRecord();
    return record;
  };

  const send = async () => {
    const now = { ...inputs, ...(await present()) };
    const sent = sentOf(now, held.stored);
    const kept = keptOf(now, held.stored);
    const isOwn = (key: string) => held.touched.has(key) || kept[key] !== now[key];
    const own = filterMembers(sent, (key) => isOwn(key) && held.isChanged(key, kept));
    // What is left out of a body stays in the record.
    const changes = mapMembers(own, (value) => value ?? null);
    const over = (newest: StartingRecord) => {
      const theirs = start(newest);
      const merged = sentOf(held.over(theirs, fieldsFor(inputs)), theirs);
      // An entry has no place any more where a colleague has denied meanwhile what it belongs to.
      if (Object.entries(changes).some(([key, value]) => isEntered(value) && !isEntered(merged[key])))
        noticeOvertaken();
      return merged;
    };
    const isStored = (of: StartingRecord) => editing || of !== record;
    const idsOf =
      (of: StartingRecord): Saving['sureId'] =>
      async (name) =>
        (isStored(of) && name === 'referralId' && of.birimSevk?.id) || sureId(name);
    const latest = await newestOf(changes, idsOf);
    const exists = isStored(latest);
    const body = await form.body(latest === record ? sent : over(latest), {
      sureId: idsOf(latest),
      record: latest,
      editing: exists,
      changes,
      over,
    });
    const { create, update = create } = form.paths;
    return (exists && form.putsChanges ? HttpClient.Put : HttpClient.Post)(exists ? update : create, body);
  };

  const submit = () => {
    const { paths, done = goBack } = form;
    const instead = form.instead?.(inputs, editing, held);
    if (instead) return instead();
    if (!editing || paths.update)
      save(send, {
        form: held,
        doneWhen: form.doneWhen,
        done: () => done(editing),
        message: !form.quiet,
        lost: () => begun?.maybeSaved(inputs),
      });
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
