import { CustomForm } from '@/components/engines/form/CustomForm';
import { check, number, pick, picks, text } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { goBack } from '@/core/navigation/navigate';
import { readNumber } from '@/core/records/numbers';
import { HttpClient } from '@/core/service/client';
import { save } from '@/core/service/save';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { newNurseObservation } from './nurseObservation';
import { aMinuteAgo } from './observation';

/** The range is a hint only: what lies outside it can be true of a patient and is sent as it was entered. */
const measure = (key: string, title: string, from: number, to: number) =>
  number(key, title, { hint: `${from} - ${to} arasında değer girilmelidir.` });

const entries = [
  [measure('nabiz', 'Pulse', 0, 200), measure('kilo', 'Kilogram', 0, 300)],
  [measure('spo', 'SPO', 0, 100), measure('ates', 'Degree', 34, 50)],
  [measure('tansiyon', 'BigTension', 0, 240), measure('tansiyon2', 'SmallTension', 0, 130)],
  measure('kanSekeri', 'BloodSugar', 0, 1000),
  text('aciklama3', 'Description', { heading: 'NurseObservationStatement', height: 80 }),
  check('agriTakibi', 'PainTracking', { heading: 'Mevcut ' }),
  [check('basiYarasi', 'PressureSore'), check('damarYolu', 'VascularAccess')],
  [check('gobekBakimi', 'BellyCare'), check('idrarTorbasi', 'UrineBag')],
  check('kanTransfuzyonu', 'BloodTransfusion'),
  measure('aliskanlikSigaraPaket', 'HabitCigarettePack', 0, 10),
  text('kusma', 'Vomiting', { oneLine: true }),
  pick('bilincDurumu', '', 'HemsireGozlemBilincDurumu', { heading: 'ConsState', cards: true }),
  picks('kronikList', '', 'HemsireGozlemKronik', { heading: 'ChronicList', cards: true }),
];

const numbers = entries.flat().filter(({ kind }) => kind === 'number');

/** Only what somebody has touched takes the place of what a new observation holds. */
function entered({ gobekBakimi, ...inputs }: Inputs): Inputs {
  for (const { key } of numbers) {
    if (key in inputs) inputs[key] = readNumber(inputs[key] as string) ?? 0;
  }
  // Alone among the conditions, this one is 0 where it is present.
  return { ...inputs, gobekBakimi: gobekBakimi ? 0 : 1 };
}

/** Enters an observation of the open patient, who lies in the unit that it is tied to. */
export function AddNurseObservation() {
  const form = useFormState(() => ({ bilincDurumu: newNurseObservation.bilincDurumu }));
  const { sureId } = useOpenPatient();
  const personelID = useAppSelector(({ appState }) => appState.user.personelID);

  const onSave = () => {
    const create = async () => {
      const hemsireGozlem = {
        ...newNurseObservation,
        ...entered(form.inputs),
        tarih: aMinuteAgo(),
        personel: { id: personelID },
        birimSevk: { id: await sureId('referralId') },
      };
      return HttpClient.Post('nurse/create/nurseObservation', { hemsireGozlem });
    };
    save(create, { doneWhen: 200, done: goBack });
  };

  return <CustomForm entries={entries} form={form} keep="never" submitText={t('Save')} onSubmit={onSave} />;
}
