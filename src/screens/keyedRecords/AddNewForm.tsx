import { useEffect } from 'react';
import { CustomForm } from '@/components/form/CustomForm';
import type { Inputs } from '@/components/form/inputs';
import { sentInputs } from '@/components/form/sending';
import { useFormState } from '@/components/form/useFormState';
import { returnToList } from '@/components/records/returnToList';
import type { FormKey } from '@/core/codes';
import { navigate } from '@/core/navigation/navigate';
import { useParams, useScreenTitle } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { confirmDelete, save, sendRecord } from '@/core/service/save';
import { getServiceTime } from '@/core/service/serviceTime';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { usePatientIds } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { keyedForms } from './forms';
import { type KeyedForm, referralOf } from './keyedForm';

export interface AddNewFormParams {
  formKey: FormKey;
  /** The record to change; without an `id`, inputs to start a new one with. */
  item?: Inputs & { id?: number | null };
  showDelete?: boolean;
  /** Names the screen where the kind of record has no title of its own. */
  title?: string;
}

async function findForm(key: FormKey | undefined): Promise<KeyedForm | undefined> {
  const form = key && keyedForms[key];
  return typeof form === 'function' ? form() : form;
}

/** Enters, changes and deletes every kind of nursing record that has a form key. */
export function AddNewForm() {
  const params = useParams<AddNewFormParams>();
  const { data: form } = useLoad(() => findForm(params.formKey), [params.formKey]);
  return form ? <RecordForm form={form} params={params} /> : null;
}

interface RecordFormProps {
  form: KeyedForm;
  params: Partial<AddNewFormParams>;
}

export function RecordForm({ form, params }: RecordFormProps) {
  const { item = {}, showDelete, title = 'Ağrı Tanılama Formu' } = params;
  const editing = item.id !== undefined && item.id !== null;
  const ids = usePatientIds();
  const user = useAppSelector((state) => state.appState.user);
  const state = useFormState(() => ({ ...form.empty, ...item, ...form.opening?.(item, user) }), form.derive);
  const { inputs } = state;
  useScreenTitle(t(form.title ?? title));

  useEffect(() => {
    let open = true;
    const undated = form.stamped?.filter((key) => !inputs[key]) ?? [];
    const stamp = async () => {
      const now = await getServiceTime();
      if (open) state.fill(Object.fromEntries(undated.map((key) => [key, now])));
    };
    const complete = async () => {
      const late = await form.later?.(ids, editing);
      if (open && late && state.fill(late.inputs) && late.notice) notice('Uyarı', late.notice);
    };
    // A failure has been told; the fields then stay for the user to fill in.
    if (undated.length > 0) stamp().catch(() => undefined);
    complete().catch(() => undefined);
    return () => {
      open = false;
    };
  }, []);

  const submit = () => {
    const refusal = form.refusal?.(inputs);
    if (refusal) return notice('Uyarı', refusal);
    const next = form.next?.(inputs);
    if (next) return navigate('AddNewForm', { ...next, item: inputs });

    const filled = { ...sentInputs(form.entries.flat(), inputs), ...(form.ties ?? referralOf)(ids) };
    for (const key of form.unsent ?? []) delete filled[key];
    const shaped = form.body?.(filled, editing) ?? filled;
    const body = editing ? { ...shaped, ...referralOf(ids) } : shaped;
    const { create, update } = form.paths;
    save(() => sendRecord({ create, update, editing, id: item.id, body }), {
      done: () => returnToList(form.list),
    });
  };

  const { remove } = form.paths;
  const erase = () =>
    confirmDelete(() => HttpClient.Post(`${remove}/${item.id}`), {
      done: () => returnToList(form.list),
    });

  return (
    <CustomForm
      entries={form.entries}
      pageSize={form.pageSize}
      form={state}
      editing={editing}
      onSubmit={submit}
      onDelete={showDelete && editing && remove ? erase : undefined}
    />
  );
}
