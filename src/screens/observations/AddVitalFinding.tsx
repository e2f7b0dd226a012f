/*
 * Shows one form for both entering a vital finding and changing an existing one, told apart by
 * whether the navigation parameter holds a record with an id. The form state starts from defaults
 * overlaid with that record, and the date of a new entry follows the clock. On submit, `send`
 * prepares the values through `withSentNumbers` and either posts a new record or puts the changed
 * one, loading the record again before a change.
 */
import { useEffect } from 'react';
import { CustomForm } from '@/components/engines/form/CustomForm';
import { date, number, pick, slider, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { withSentNumbers } from '@/components/engines/form/sending';
import { useFormState } from '@/components/engines/form/useFormState';
import { closeForm } from '@/components/engines/records/returnToList';
import { useParams } from '@/core/navigation/screen';
import { HttpClient } from '@/core/service/client';
import { save } from '@/core/service/save';
import { useNow } from '@/core/state/clock';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { aMinuteAgo } from './observation';
import { codeLists, loadVitalFinding, newVitalFinding, type VitalFinding } from './vitalFinding';

/**
 * Given to the three sliders whose scale starts above 0, at 34, 30 and 50; the sliders that start
 * at 0 go without it.
 */
const emptyAtMinimum = true;

const entries = [
  date('tarih', 'Date', { mode: 'datetime', seconds: false, picker: { title: 'Tarih Seç' } }),
  slider('ates', 'Degree', { minimum: 34, maximum: 50, step: 0.1, emptyAtMinimum }),
  slider('nabiz', 'Pulse', { minimum: 30, maximum: 300, emptyAtMinimum }),
  slider('kanSekeri', 'BloodSugar', { minimum: 0, maximum: 1000 }),
  slider('tansiyon', 'BigTension', { minimum: 0, maximum: 300 }),
  slider('tansiyon2', 'SmallTension', { minimum: 0, maximum: 200 }),
  slider('tansiyonOrtalama', 'Ortalama Tansiyon', { minimum: 0, maximum: 250 }),
  slider('spo', 'SPO2', { minimum: 50, maximum: 100, emptyAtMinimum }),
  slider('solukSayi', 'Solunum', { minimum: 0, maximum: 130 }),
  slider('gozbebekleri', 'Göz Bebekleri', { minimum: 0, maximum: 130 }),
  slider('agriSkalasi1', 'Ağrı Skalası', { minimum: 0, maximum: 130 }),
  slider('kanama', 'Kanama', { minimum: 0, maximum: 130 }),
  number('postopGun', 'Postop/Gün', { strict: true, emptiesToZero: true }),
  text('gazGaitaCikisi', 'Gaz/Gaita Çıkışı'),
  text('diger', 'Diğer(Katater vb.)'),
  text('cvpDeger', 'Cvp Değeri'),
  pick('covidDurumu', 'Covid Durumu', codeLists.covidDurumu, { dropdown: true }),
  pick('alarm', 'Alarm', codeLists.alarm, { dropdown: true }),
  pick('bilincDuzeyi', 'Bilinç Durumu', codeLists.bilincDuzeyi, { dropdown: true }),
  text('aciklama1', 'Description', { heading: 'Vital Bulgular Açıklaması', height: 80 }),
  text('aciklama3', 'Description', { heading: 'NurseObservationStatement', height: 80 }),
];

/** Enters a vital finding of the open patient, or changes the one that its detail has loaded. */
export function AddVitalFinding() {
  const { item } = useParams<{ item: VitalFinding | null }>();
  const editing = Boolean(item?.id);
  const { sureId } = useOpenPatient();
  const personelID = useAppSelector(({ appState }) => appState.user.personelID);
  // Later spreads win: a record with `postopGun` 3 keeps 3, while a null or undefined record adds
  // nothing and leaves the defaults with 0.
  const start = (finding: VitalFinding | null | undefined): Inputs => ({
    ...newVitalFinding,
    postopGun: 0,
    ...finding,
  });
  const form = useFormState(() => start(item));
  const { fill, touched } = form;
  const now = useNow();
  // The `editing` guard keeps the clock from overwriting the stored date of a loaded record.
  useEffect(() => {
    if (!editing) fill({ tarih: now });
  }, [fill, editing, now]);

  const send = async () => {
    // Loaded again at sending, so that the form is put over the record as it is now and not as it
    // was when the form opened.
    const newest = item?.id ? start(await loadVitalFinding(item.id)) : undefined;
    const inputs = newest ? form.over(newest) : form.inputs;
    // `ekul` is left out of the body, and `postopGun` travels beside `hemsireGozlem`, not inside
    // it.
    const { postopGun, ekul: _, ...finding } = withSentNumbers(entries, inputs, newest ?? form.stored);
    finding.personel = { id: personelID };
    if (!editing) {
      finding.birimSevk = { id: await sureId('referralId') };
      // A date that nobody has touched is replaced at sending; one that was picked goes out as
      // picked.
      if (!touched.has('tarih')) finding.tarih = aMinuteAgo();
    }
    const body = { postopGun: postopGun ?? 0, hemsireGozlem: finding };
    return editing
      ? HttpClient.Put('nurse/update/nurseObservation', body)
      : HttpClient.Post('nurse/create/nurseObservation', body);
  };
  const submit = () => void save(send, { form, doneWhen: 200, done: closeForm });

  return <CustomForm entries={entries} form={form} keep="never" submitText={t('Save')} onSubmit={submit} />;
}
