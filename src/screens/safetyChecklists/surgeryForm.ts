/*
 * Turns one stage definition into the form that fills in that part of a surgery request's single
 * checklist. The last page gets the staff and date fields, `start` fills the inputs from the
 * stored record, and `body` builds what is sent. All stages write to the same record, so an edit
 * sends the answers that differ from it, plus a few fields that go along each time.
 */
import { loadSurgeryChecklist } from '@/components/clinical/safetyChecklists/surgery';
import { date, type FormItemDescriptor, search, value } from '@/components/engines/form/fields';
import { type Inputs, idOf } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { nativeAlert } from '@/core/device/alert';
import { type Staff, staffName } from '@/core/records/person';
import type { SignedInUser } from '@/core/session/user';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { answersTo } from './answers';
import type { SurgeryStageDef } from './surgeryQuestions';

const nameInput = (key: string) => `${key}NameExclude`;

/**
 * Whoever may pick, and the nurse half in any case, gets a search field for each person of the
 * stage. Otherwise only the first person's name is shown, and only once there is one.
 */
function staffFields(
  { staff, half, searchHeight = 600 }: SurgeryStageDef,
  canPick: boolean,
): FormItemDescriptor[] {
  const people = Object.entries(staff);
  if (canPick || half === 'nurse') {
    const kind = half === 'nurse' ? 'sorumlu_personel_hemsire' : 'ameliyat_yardimci';
    return people.map(([key, title]) =>
      search(key, title, kind, nameInput(key), {
        header: t('Search'),
        placeholder: 'Personel',
        height: searchHeight,
      }),
    );
  }
  return people
    .slice(0, 1)
    .map(([key]) =>
      value(nameInput(key), 'Ekleyen Personel', { visible: (inputs) => Boolean(inputs[nameInput(key)]) }),
    );
}

/**
 * The staff type may be the number 2 or the string '2'; an administrator passes whatever the type.
 */
const isNurse = ({ personelTuru, isAdmin }: SignedInUser) => Number(personelTuru) === 2 || isAdmin;

/** What differs from the record: others may have filled in their stages meanwhile. */
const changesOf = (sent: Inputs, record: Inputs): Inputs =>
  Object.fromEntries(
    Object.entries(sent).filter(([key, held]) => idOf(held) !== idOf(asStored(record, key))),
  );

/**
 * A field that the record holds empty comes back as null, one that it lacks as undefined, which
 * JSON leaves out.
 */
const asStored = (record: Inputs, key: string) => (key in record ? (record[key] ?? null) : undefined);

interface Opening {
  requestId: number;
  canPick: boolean;
  user: SignedInUser;
  /** When the form was opened: the date of a stage that has none yet. */
  openedAt: string;
}

/** The form of one stage over the whole checklist of a surgery request. */
export function surgeryForm(
  stage: SurgeryStageDef,
  { requestId, canPick, user, openedAt }: Opening,
): RecordFormDef {
  const { half, date: day, repeats = [] } = stage;
  const staff = Object.keys(stage.staff);
  // The first key in `staff` is the one that counts as responsible, so the order in the stage
  // definition matters.
  const [responsible = ''] = staff;
  // The stage definitions are constants of their module and a form is built on each render, so the
  // entries are copied. Pushing into the originals would add the staff and date fields again each
  // time.
  const pages = stage.pages.map((questions) => ({ title: '', entries: [...questions] }));
  pages
    .at(-1)
    ?.entries.push(
      ...staffFields(stage, canPick),
      date(day, 'Kayıt Tarih', { dayOnly: half === undefined, picker: { title: t('SelectDate') } }),
    );

  return {
    pages: () => pages,
    stepwise: true,
    withoutProgress: stage.withoutProgress,
    // The staff and the date come after the answers and so win over them. An empty date falls back
    // to `openedAt` as a missing one does.
    start: (record) => ({
      ...answersTo(stage.pages.flat(), record, 0),
      ...Object.fromEntries(
        staff.flatMap((key) => [
          [key, record[key] ?? (key === responsible ? undefined : null)],
          [nameInput(key), staffName(record[key] as Staff | undefined)],
        ]),
      ),
      [day]: record[day] || openedAt,
    }),
    // The missing explanation is looked for first, so a user who fails both tests hears of that
    // one. When neither test fails the result is falsy.
    instead({ ozelEsyaVar, ozelEsyaAciklama }) {
      if (ozelEsyaVar && !ozelEsyaAciklama)
        return () => nativeAlert('Hata', 'Lütfen özel eşya açıklama alanını doldurun.');
      return (
        stage.nursesOnly &&
        !isNurse(user) &&
        (() => notice(t('Warning'), 'Bu formu yalnızca hemşireler kaydedebilir.'))
      );
    },
    only: () => loadSurgeryChecklist(requestId),
    // Later spreads win. Staff found in `changes` go along even where `changesOf` dropped them,
    // and `repeats` are taken from the record, not from the inputs. In a shared stage with nobody
    // picked, a user whose personelID is 12 is sent as { id: 12 } under the responsible key.
    body: (sent, { record, editing, changes }) => ({
      guvenliCerrahiKontrol: {
        ...(editing ? changesOf(sent, record) : sent),
        ...Object.fromEntries(Object.entries(changes).filter(([key]) => staff.includes(key))),
        ...Object.fromEntries(repeats.map((key) => [key, asStored(record, key)])),
        ...(half && { [responsible]: { id: idOf(sent[responsible]) ?? user.personelID } }),
        [day]: sent[day],
        id: record.id ?? (stage.createsWithId ? null : undefined),
        ameliyatIstek: { id: idOf(record.ameliyatIstek) ?? requestId },
      },
    }),
    paths: { create: 'surgery/create/secureSurgeryControl', update: 'surgery/update/secureSurgeryControl' },
    doneWhen: 200,
  };
}
