/*
 * Turns each stage of the safe-birth checklist into a form screen. A screen loads the checklist
 * named by its `item`, or starts from an empty one, and hands it to `StageForm`, which decides
 * from the stage's signer whether the form opens locked. A press on a locked form unlocks it for
 * the right user; on an open one it saves, after a check for open questions and another look at
 * the stored record.
 */
import { useState } from 'react';
import type { Checklist } from '@/components/clinical/safetyChecklists/stages';
import { value } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { isEmpty } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { nativeAlert } from '@/core/device/alert';
import { useParams } from '@/core/navigation/screen';
import { formatDateTime } from '@/core/records/dates';
import { type Staff, staffName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { isSame } from '@/core/records/values';
import { Told } from '@/core/service/failures';
import { loadedId } from '@/core/service/save';
import { useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { holdSecondPress } from '@/core/state/secondPress';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { answersTo } from './answers';
import { type BirthStageDef, birthForms } from './birthQuestions';
import { loadBirthChecklist } from './SafeBirthAccordionView';
import { WhenLoaded } from './WhenLoaded';

/** The screen of one stage: of the checklist `item`, or of a new one. */
const screenOf = (stage: BirthStageDef) => () => {
  const { item } = useParams<{ item: Partial<PatientRecord> }>();
  const id = item?.id ?? 0;
  // With id 0 there is nothing to load, so `ready` holds the request back; the hook itself still
  // has to run before the early return.
  const checklist = useLoad(() => loadBirthChecklist(id), [id], { ready: id > 0, overlay: true });
  if (id === 0) return <StageForm stage={stage} checklist={{}} />;
  return (
    <WhenLoaded loaded={checklist}>
      {(loaded) => <StageForm stage={stage} checklist={loaded} referral={item?.birimSevk} />}
    </WhenLoaded>
  );
};

interface StageFormProps {
  stage: BirthStageDef;
  checklist: Checklist;
  referral?: PatientRecord['birimSevk'];
}

/** What one user has filled in opens to be read, and only that user can change it. */
function StageForm({ stage, checklist, referral }: StageFormProps) {
  const account = useAppSelector(({ appState }) => appState.user.kullanici);
  // A signer without an id counts as nobody.
  const signerOf = (record: Checklist) => {
    const signer = record[stage.user] as Staff | null | undefined;
    return signer?.id ? signer : undefined;
  };
  const former = signerOf(checklist);
  const responsible = former ?? account;
  const [locked, setLocked] = useState(
    former !== undefined || (checklist.id !== undefined && stage.opensLocked === true),
  );
  const refuse = () => notice(t('Warning'), 'Kayıtı sadece ekleyen kullanıcı düzenleyebilir');

  const questions = stage.entries.filter(({ key }) => key);
  const unlock = () => {
    // For an unsigned stage `responsible` is the account itself, so whoever reads it may unlock
    // it.
    if (!isSame(responsible, account)) return refuse();
    // The save comes to stand in its place.
    holdSecondPress();
    setLocked(false);
  };
  const isIncomplete = (inputs: Inputs) => questions.some(({ key }) => isEmpty(inputs[key]));

  const form: RecordFormDef = {
    entries: [...stage.entries, value('sorumluPersonelExclude', 'Sorumlu Personel')],
    readOnly: locked,
    submitText: locked ? 'Değiştir' : t('Save'),
    start: (record) => ({
      ...answersTo(questions, record),
      sorumluPersonelExclude: staffName(responsible),
    }),
    instead(inputs) {
      // Has to come before the test for open questions: otherwise a locked stage with a gap would
      // only raise the alert and could never be unlocked to fill it.
      if (locked) return unlock;
      return isIncomplete(inputs) && (() => nativeAlert('UYARI', 'Lütfen tüm alanları doldurunuz.'));
    },
    async newest({ id }) {
      const newest = await loadBirthChecklist(loadedId(id));
      // Somebody may have signed the stage since the form was opened. No signer falls back to the
      // account and passes; another one is refused, and the throw keeps the save from going on.
      if (!isSame(signerOf(newest) ?? account, account)) {
        refuse();
        throw new Told('Somebody else has filled in the stage meanwhile');
      }
      return newest;
    },
    // `sureId` is asked only when the referral brings no id, since `??` skips its right side
    // otherwise.
    body: async (sent, { sureId }) => ({
      ...sent,
      id: checklist.id ?? null,
      // The service signs the stage with the user who saves it.
      [stage.user]: null,
      birimSevk: { id: referral?.id ?? (await sureId('referralId')) },
      basvuruTarihi: formatDateTime(),
    }),
    paths: { create: 'surgery/create/guvenliDogumKontrol', update: 'surgery/update/guvenliDogumKontrol' },
    doneWhen: 200,
    done: () => returnToList('SafeBirthCheckListTabView'),
  };
  return <RecordForm form={form} record={checklist} />;
}

export const AtTheTimeOfApplicationForm = screenOf(birthForms.application);
export const BeforeBirthForm = screenOf(birthForms.beforeBirth);
export const AfterBirthForm = screenOf(birthForms.afterBirth);
export const BeforeDischargeForm = screenOf(birthForms.beforeDischarge);
