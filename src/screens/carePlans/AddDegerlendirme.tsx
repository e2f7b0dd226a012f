/*
 * Form for a plan's evaluation, which adds one when no `selectedItem` is passed and otherwise
 * changes that one. The inputs start from the selected evaluation, and `submit` hands
 * `saveEvaluations` a function that builds the entry to send from the evaluations it receives.
 */
import { entryOf } from '@/components/clinical/assessment/whole';
import { CustomForm } from '@/components/engines/form/CustomForm';
import { date, pick, text, value } from '@/components/engines/form/fields';
import { useFormState } from '@/components/engines/form/useFormState';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { staffName, userName } from '@/core/records/person';
import { sentBack } from '@/core/service/nulls';
import { save } from '@/core/service/save';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { type CarePlanRecord, type Evaluation, saveEvaluations } from './carePlan';

/**
 * `ekleyen` is there to be seen: it is neither sent nor counted as a change.
 */
const entries = [
  pick('sonuc', 'Değerlendirme', 'NandaSonuc'),
  text('aciklama', 'Description'),
  date('tarih', 'Değerlendirme Tarihi', { picker: { title: 'Tarih' } }),
  value('ekleyen', 'Ekleyen Kullanıcı'),
];

/** Adds an evaluation to a plan, or changes one. */
export function AddDegerlendirme() {
  const { item: plan = {}, selectedItem } = useParams<{ item: CarePlanRecord; selectedItem: Evaluation }>();
  const user = useAppSelector(({ appState }) => appState.user);
  // The signed-in user's name fills in when the plan yields none.
  const form = useFormState(() => ({
    ...selectedItem,
    ekleyen: userName(plan.ekul) || staffName(user.kullanici),
  }));
  const { sonuc, aciklama, tarih } = form.inputs as Partial<Evaluation>;
  // Matters only for an existing evaluation; a new one can be submitted untouched.
  const unchanged = !['sonuc', 'aciklama', 'tarih'].some((key) => form.isChanged(key));

  const submit = () => {
    const send = () =>
      saveEvaluations(plan.hastaTani?.id, (evaluations) => {
        // An edit is laid over the entry with the same id in the received list, not over the copy
        // from the params. A new one goes out with a null id.
        const evaluation = selectedItem
          ? sentBack(
              form.over({ ...entryOf(evaluations, selectedItem.id) }),
              'id',
              'sonuc',
              'aciklama',
              'tarih',
            )
          : { id: null, sonuc, aciklama, tarih };
        // An empty date becomes the moment of saving, for edits too.
        return {
          hastaTaniDegerlendirmeList: [{ ...evaluation, tarih: evaluation.tarih || formatDateTime() }],
        };
      });
    save(send, { form, done: goBack });
  };

  return (
    <CustomForm
      entries={entries}
      form={form}
      keep="never"
      submitText={t(selectedItem ? 'Update' : 'Save')}
      disabled={selectedItem !== undefined && unchanged}
      onSubmit={submit}
    />
  );
}
