/*
 * Builds the evening and morning forms of the pre-operative nursing record from one definition.
 * The questions of a part become the pages of a stepwise RecordForm, and a save creates or updates
 * the record that both parts share. Before a stored record is updated it is loaded again, so that
 * the check of who may change the part runs on current data.
 */
import {
  loadPreoperativeForm,
  type PreoperativeForm,
} from '@/components/clinical/safetyChecklists/preoperativeForms';
import { question, text } from '@/components/engines/form/fields';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { useParams } from '@/core/navigation/screen';
import { Told } from '@/core/service/failures';
import { loadedId } from '@/core/service/save';
import { useAppSelector } from '@/core/state/store';
import { answersTo } from './answers';
import { mayChange } from './ownPart';
import { evening, morning, type PreoperativePart } from './preoperativeQuestions';

function formOf({ pages, remark, nurse }: PreoperativePart, staffId: number | undefined): RecordFormDef {
  const questions = pages.map((page) => Object.entries(page).map(([field, words]) => question(field, words)));
  // The remark closes the last page. The pages were mapped to new arrays above, so this push
  // leaves the shared part definition as it was.
  questions.at(-1)?.push(text(remark, 'Diğer (Açıklayınız)'));
  return {
    pages: () => questions.map((entries) => ({ title: '', entries })),
    stepwise: true,
    // A question without a stored answer starts as 0 and is sent as such if left alone.
    start: (record) => answersTo(questions.flat(), record, 0),
    async newest({ id }) {
      const newest = await loadPreoperativeForm(loadedId(id));
      // The check looks at this part's nurse only: a colleague's signature under the evening part
      // doesn't bar the morning one.
      if (!mayChange(newest[nurse], staffId))
        throw new Told('Another nurse has filled in the part meanwhile');
      return { ...newest };
    },
    body: async (sent, { sureId, record }) => ({
      ...sent,
      id: record.id ?? null,
      birimSevk: { id: await sureId('referralId') },
    }),
    paths: { create: 'nurse/create/nurseSurgery', update: 'nurse/update/nurseSurgery' },
    doneWhen: 200,
    done: () => returnToList('EveningBeforeSurgeryTabView'),
  };
}

/** Without a record it starts a new one; otherwise it fills in or changes its part of that record. */
const screenOf = (part: PreoperativePart) => () => {
  // Opened without an item, the spread below gives an empty record, whose missing id goes out as
  // null.
  const { item } = useParams<{ item: PreoperativeForm }>();
  const staffId = useAppSelector(({ appState }) => appState.user.personelID);
  return <RecordForm form={formOf(part, staffId)} record={{ ...item }} />;
};

export const NewEveningBeforeSurgeryForm = screenOf(evening);
export const NewSurgeryDayMorningForm = screenOf(morning);
