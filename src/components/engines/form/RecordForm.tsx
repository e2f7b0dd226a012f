import { useEffect } from 'react';
import { mapMembers } from '@/core/service/nulls';
import { useCover } from '@/core/state/busy';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { CustomForm } from './CustomForm';
import type { RecordFormDef, StartingRecord } from './definition';
import { type FormPage, FormPages } from './FormPages';
import type { Inputs } from './inputs';
import { withoutTakenBack } from './sending';
import { type HeldForm, useFormState } from './useFormState';
import { useSending } from './useSending';

export type { LateInputs, RecordFormDef, Saving, StartingRecord } from './definition';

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
