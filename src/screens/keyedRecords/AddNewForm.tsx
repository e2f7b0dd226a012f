import { type Inputs, isEmpty } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import type { HeldForm } from '@/components/engines/form/useFormState';
import { returnToList } from '@/components/engines/records/returnToList';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import type { FormKey } from '@/core/codes';
import { useParams, useScreenTitle } from '@/core/navigation/screen';
import { withIdLists } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { confirmDelete, loadedId } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import type { SignedInUser } from '@/core/session/user';
import { ask } from '@/core/state/dialogs';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { keyedForms } from './forms';
import { type KeyedForm, referralOf } from './keyedForm';

/** What a form needs to know that goes on with another one's change. */
export interface BegunChange {
  /** It knows how the record was when its user began. */
  begun?: HeldForm;
  /** Works out the totals of what the first form has asked. */
  derive?: KeyedForm['derive'];
}

export interface AddNewFormParams extends BegunChange {
  formKey: FormKey;
  /** The record to change; without an `id`, inputs to start a new one with. */
  item?: StartingRecord;
  showDelete?: boolean;
  /** Names the screen where the kind of record has no title of its own. */
  title?: string;
  /** Takes the inputs in place of a save; those of a pain scale only when they tell of pain, or of what was done about it. */
  onSubmit?(inputs: Inputs, begun: BegunChange): void;
  /** The body of a change, where it has other names than the inputs. */
  updatePostData?(inputs: Inputs): Inputs;
}

async function getFormItems({
  formKey,
  item,
  derive,
}: Partial<AddNewFormParams>): Promise<KeyedForm | undefined> {
  const known = formKey && keyedForms[formKey];
  const form = typeof known === 'function' ? await known(item) : known;
  return form && derive ? { ...form, derive } : form;
}

/** Enters, changes and deletes every kind of nursing record that has a form key. */
export function AddNewForm() {
  const params = useParams<AddNewFormParams>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a form stays what it was opened as
  const { data: form, failure, reload } = useLoad(() => getFormItems(params), [params.formKey]);
  if (!form) return failure ? <LoadFailure onRetry={reload} /> : null;
  return <KeyedRecordForm form={form} params={params} />;
}

const recordForm = (
  form: KeyedForm,
  { onSubmit, updatePostData }: Partial<AddNewFormParams>,
  user: SignedInUser,
): RecordFormDef => ({
  ...form,
  doneWhen: 200,
  start: (record) => ({ ...form.empty, ...record, ...form.opening?.(record, user) }),
  instead(inputs, _editing, held) {
    if (onSubmit && (form.leadsOn?.(inputs) ?? true))
      return () => onSubmit(withIdLists(inputs), { begun: held, derive: form.derive });
    const refusal = form.refusal?.(inputs);
    if (!refusal) return undefined;
    return () => ask('Uyarı', refusal, [{ text: form.refusalButton ?? 'Tamam', type: 'Cancel' }]);
  },
  async body(sent, { sureId, record, editing, changes }) {
    const filled = { ...sent, ...(await (form.ties ?? referralOf)(sureId, sent)) };
    for (const key of form.unsent ?? []) delete filled[key];
    for (const key of form.sentWhenChanged ?? []) {
      if (key in changes) continue;
      if (key in record) filled[key] = record[key];
      else delete filled[key];
    }
    const shaped = (await form.body?.(filled, editing)) ?? filled;
    return editing
      ? { ...(updatePostData?.(shaped) ?? shaped), ...(await referralOf(sureId)), id: loadedId(record.id) }
      : { ...(!form.newWithoutId && { id: null }), ...shaped };
  },
  done: () => returnToList(form.list),
});

interface KeyedRecordFormProps {
  form: KeyedForm;
  params: Partial<AddNewFormParams>;
  /** An `item` is always a record to change, never the start of a new one. */
  changesItem?: boolean;
}

export function KeyedRecordForm({ form, params, changesItem }: KeyedRecordFormProps) {
  const { item, begun, showDelete, title = 'Ağrı Tanılama Formu' } = params;
  const user = useAppSelector((state) => state.appState.user);
  useScreenTitle(t(form.title ?? title));

  const { remove } = form.paths;
  const erase = () =>
    confirmDelete(() => HttpClient.Post(remove + servicePath`/${item?.id}`), {
      doneWhen: 'success',
      done: () => returnToList(form.list),
    });

  return (
    <RecordForm
      form={recordForm(form, params, user)}
      record={item}
      begun={begun}
      editing={changesItem ? Boolean(item) : undefined}
      onDelete={showDelete && !isEmpty(item?.id) && remove ? erase : undefined}
    />
  );
}
