import { useEffect, useRef, useState } from 'react';
import { goBack } from '@/core/navigation/navigate';
import { formatDateTime } from '@/core/records/dates';
import { isSame } from '@/core/records/values';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { filterMembers, mapMembers } from '@/core/service/nulls';
import { noticeOvertaken, refuseOvertaken } from '@/core/service/overtaken';
import { hasId } from '@/core/service/recordOf';
import { save } from '@/core/service/save';
import { clockDifference } from '@/core/service/serviceTime';
import { useOpenPatient } from '@/core/state/openPatient';
import type { RecordFormDef, Saving, StartingRecord } from './definition';
import type { FormItemDescriptor } from './fields';
import { type Inputs, isEmpty } from './inputs';
import { sentInputs } from './sending';
import type { HeldForm } from './useFormState';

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

interface OpenForm {
  record: StartingRecord;
  editing: boolean;
  held: HeldForm;
  begun?: HeldForm;
  /** What the form holds when it opens over a record. */
  start(from: StartingRecord): Inputs;
  fieldsFor(inputs: Inputs): readonly FormItemDescriptor[];
  /** The inputs without what the user has taken back. */
  keptOf(inputs: Inputs, stored: Inputs | undefined): Inputs;
}

/** What a press on the save button of a `RecordForm` does. */
export function useSending(
  form: RecordFormDef,
  { record, editing, held, begun, start, fieldsFor, keptOf }: OpenForm,
) {
  const { sureId } = useOpenPatient();
  const { inputs } = held;
  const present = usePresent(form, held, editing);
  /** What has been sent may be in the record, though no answer has come. */
  const tried = useRef<Inputs[]>([]);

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
  const newestOf = async (changes: Inputs, sureIdOf: (of: StartingRecord) => Saving['sureId']) => {
    if (!form.only) return editing && form.newest ? form.newest(record, sureIdOf(record)) : record;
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
    const sureIdOf =
      (of: StartingRecord): Saving['sureId'] =>
      async (name) =>
        (isStored(of) && name === 'referralId' && of.birimSevk?.id) || sureId(name);
    const latest = await newestOf(changes, sureIdOf);
    const exists = isStored(latest);
    const body = await form.body(latest === record ? sent : over(latest), {
      sureId: sureIdOf(latest),
      record: latest,
      editing: exists,
      changes,
      over,
    });
    const { create, update = create } = form.paths;
    return (exists && form.putsChanges ? HttpClient.Put : HttpClient.Post)(exists ? update : create, body);
  };

  return () => {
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
}
