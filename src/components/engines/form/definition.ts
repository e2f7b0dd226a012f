import type { Keep } from '@/core/codeLists';
import type { DoneWhen } from '@/core/service/save';
import type { OpenPatient } from '@/core/state/openPatient';
import type { ListLoading } from './FormFields';
import type { FormPage } from './FormPages';
import type { Entry } from './fields';
import type { Inputs } from './inputs';
import type { HeldForm } from './useFormState';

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
