/*
 * Lists the medicines taken over with an assessment and enters or changes one, through definitions
 * for `SubRecords` and `RecordForm` built out of a `MedicinesDef`. The list is cut from the whole
 * assessment, whereas saving and deleting post just one medicine, or its id, to the kind's own
 * `path`. Names that vary are computed keys such as `[def.drug]`, so list, form and request stay
 * in step through the def. The form relies on its route for the assessment's id and, for a change,
 * the medicine.
 */
import { check, date, number, pick, search, text, value } from '@/components/engines/form/fields';
import { type Inputs, idOf, isEmpty } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef, type StartingRecord } from '@/components/engines/form/RecordForm';
import { Fact } from '@/components/widgets/basics/Fact';
import { nativeAlert } from '@/core/device/alert';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { type EnumItem, type Staff, staffName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { loadedId } from '@/core/service/save';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';
import { SubRecords, type SubRecordsDef } from './SubRecords';
import { entryOf, loadWhole } from './whole';

/** A medicine that the patient or a companion has handed over. */
interface ReceivedMedicine extends Inputs {
  /**
   * The drug and the flag for its late use aren't declared, as their names vary; they are read
   * through `def.drug` and `def.usedLately` and cast where needed.
   */
  id: number;
  miktar?: number;
  sonKullanmaTarihi?: string;
  /**
   * Either form is understood: 1 and true both read "Evet" on the card and start the form's tick
   * box as 1.
   */
  teslimAlindi?: number | boolean;
  teslimEden?: string;
  teslimAlanPersonel?: Staff;
  teslimTarihi?: string;
  aciklama?: string | null;
}

/** How the service keeps them with one kind of assessment. */
export interface MedicinesDef {
  /** As in "nurse/get/nursePatientDiagnosis/7". */
  noun: string;
  /** The field by which a medicine names its assessment. */
  assessment: string;
  /** The parameter of the form's route that holds the assessment's id; without it `assessment` holds `{ id }`. */
  idParam?: string;
  /** Where they are changed, and the fields of the request. */
  path: string;
  /**
   * Names the medicines both in the assessment that is read and in the request that saves one.
   */
  list: string;
  /**
   * Names the ids to be deleted in a request to the same `path`.
   */
  removed: string;
  /** The fields of a medicine that are named otherwise in each kind. */
  drug: string;
  usedLately: string;
  /** The medicine's state and the time of its handing over are asked for, too, and an open question means no. */
  isDetailed?: boolean;
  form: RouteName;
}

/**
 * An open question reads "Hayır" just as a no does: null, undefined, 0 and false aren't told
 * apart.
 */
const yesOrNo = (flag: unknown) => (flag ? 'Evet' : 'Hayır');

const receivedMedicines = (def: MedicinesDef): SubRecordsDef<ReceivedMedicine> => ({
  async load(id) {
    const whole = await loadWhole<Record<string, ReceivedMedicine[] | undefined>>(def.noun, id);
    return whole[def.list];
  },
  // The medicine's id is enough, so the assessment's id that `SubRecords` passes is left out.
  // Medicine 5 is sent as a list of one, `[5]`.
  remove: ({ id }) => HttpClient.Post(def.path, { [def.removed]: [id] }),
  owner: ({ teslimAlanPersonel }) => teslimAlanPersonel,
  refusals: { edit: 'Teslim alan personel düzenleyebilir!', remove: 'Teslim alan personel silebilir!' },
  // For assessment 7 the parameters are `{ [idParam]: 7, item }` or, without an `idParam`, `{
  // [assessment]: { id: 7 }, item }`. `ReceivedMedicineForm` reads both shapes back, so the two
  // have to change together.
  form: (id, item) => [
    def.form,
    { ...(def.idParam ? { [def.idParam]: id } : { [def.assessment]: { id } }), item },
  ],
  addText: 'Yeni İlaç Ekle',
  name: (medicine) => (medicine[def.drug] as EnumItem | undefined)?.adi ?? '',
  renderRow: (medicine) => (
    <>
      <Fact label="İlaç Adı: " value={(medicine[def.drug] as EnumItem | undefined)?.adi} />
      <Fact label="Miktar: " value={medicine.miktar} />
      <Fact label="SKT: " value={medicine.sonKullanmaTarihi} />
    </>
  ),
  renderMore: (medicine) => (
    <>
      <Fact label="Son 24 Saat Kullanımı:" value={yesOrNo(medicine[def.usedLately])} />
      <Fact label="Teslim Alındı:" value={yesOrNo(medicine.teslimAlindi)} />
      <Fact label="Teslim E. Personel:" value={medicine.teslimEden} />
      <Fact label="Teslim A. Personel:" value={staffName(medicine.teslimAlanPersonel)} />
      <Fact label="Teslim Tarihi:" value={medicine.teslimTarihi} />
      <Fact label="Açıklama:" value={medicine.aciklama} />
    </>
  ),
});

const STATES = 'HastaTanilamaTeslimAlinanIlacFizikselDurum';
/**
 * Built once when the module loads, so the title is the text that `t` gives at that moment. `as
 * const` keeps 'datetime' a literal type instead of a plain string.
 */
const moment = { mode: 'datetime', seconds: false, picker: { title: t('SelectDate') } } as const;

function medicineForm(
  { noun, assessment, path, list, drug, usedLately, isDetailed }: MedicinesDef,
  receiver: Staff,
  assessmentId: number | undefined,
  editing: boolean,
): RecordFormDef {
  // An empty answer stays null in kinds without `isDetailed`, where it can be told from a no, and
  // becomes 0 in the others. A given answer becomes a number, true thus 1.
  const answer = (held: unknown) => (isEmpty(held) && !isDetailed ? null : Number(held ?? 0));
  // The two fields under `isDetailed` have to be here and in `start` on the same condition. The
  // expiry date is required of a new medicine only, so one stored without it can still be changed.
  return {
    entries: [
      search(drug, 'E-Order Kendi İlaçları', 'kendi_ilac', 'ilacExclude', { dropdown: true }),
      number('miktar', '*Miktar', { counted: true, whole: true }),
      date('sonKullanmaTarihi', '* Son Kullanma Tarihi', { ...moment, required: !editing }),
      check(usedLately, 'Son. 24 Saat Kullanım'),
      check('teslimAlindi', 'Teslim Alındı'),
      text('teslimEden', '* Teslim Eden', { oneLine: true }),
      value('teslimAlanExclude', '* Teslim Alan Personel'),
      ...(isDetailed ? [date('teslimTarihi', 'Teslim Tarihi', moment)] : []),
      text('aciklama', 'Açıklama'),
      ...(isDetailed ? [pick('fizikselDurum', 'Fiziksel Durum', STATES)] : []),
    ],
    submitText: editing ? 'Güncelle' : t('Save'),
    keep: 'never',
    // For a new medicine `stored` is empty and the fallbacks apply. `ilacExclude` and
    // `teslimAlanExclude` hold names to be shown; the drug itself stands under `[drug]`, and the
    // receiver's id is added in `body`.
    start: (stored: Partial<ReceivedMedicine>) => ({
      [drug]: stored[drug],
      ilacExclude: (stored[drug] as EnumItem | undefined)?.adi,
      miktar: stored.miktar,
      // With the present time it would read as expired.
      sonKullanmaTarihi: stored.sonKullanmaTarihi ?? null,
      [usedLately]: answer(stored[usedLately]),
      teslimAlindi: answer(stored.teslimAlindi),
      teslimEden: stored.teslimEden ?? '',
      teslimAlanExclude: staffName(receiver),
      aciklama: stored.aciklama ?? (isDetailed ? '' : null),
      ...(isDetailed && {
        teslimTarihi: stored.teslimTarihi ?? null,
        fizikselDurum: stored.fizikselDurum ?? '',
      }),
    }),
    stamped: isDetailed ? ['teslimTarihi'] : [],
    stampedBy: 'device',
    // Gives false when all three are filled, otherwise a function that shows the alert. One empty
    // field is enough for that.
    instead: (inputs) =>
      [inputs[drug], inputs.miktar, inputs.teslimEden].some(isEmpty) &&
      (() => nativeAlert(t('Error'), ' E-Order, Miktar, Teslim Eden ve Teslim Alan P. alanları boş olamaz.')),
    // Looks the medicine up in the assessment as it is now. If it has been deleted since the list
    // was drawn, `entryOf` throws `NoRecord`.
    newest: async ({ id }) =>
      entryOf(
        (await loadWhole<Record<string, StartingRecord[] | undefined>>(noun, assessmentId))?.[list],
        id,
      ),
    // The order counts: the receiver comes after `...sent`, so it goes out as an id alone,
    // whatever the inputs hold. A new medicine has `id: null`.
    body: (sent, { record }) => ({
      [list]: [
        {
          id: record.id ?? null,
          [assessment]: { id: loadedId(assessmentId) },
          ...sent,
          teslimAlanPersonel: { id: receiver.id },
        },
      ],
    }),
    doneWhen: 'body',
    paths: { create: path, update: path },
  };
}

export const ReceivedMedicines = ({ medicines }: { medicines: MedicinesDef }) => (
  <SubRecords records={receivedMedicines(medicines)} />
);

/** A new medicine is received by whoever enters it. */
export function ReceivedMedicineForm({ medicines }: { medicines: MedicinesDef }) {
  // `item` is the medicine on this route, not the assessment as on the list's. The assessment is
  // among the remaining parameters, under a name that the def knows.
  const { item, ...params } = useParams<{ item: ReceivedMedicine } & Inputs>();
  // `idOf` serves both shapes of the route: 7 and `{ id: 7 }` come to the same id.
  const assessmentId = idOf(params[medicines.idParam ?? medicines.assessment]) as number | undefined;
  const { personelID, kullanici } = useAppSelector(({ appState }) => appState.user);
  // A change keeps the receiver on record, who is also the owner the list checks against. The user
  // stands in when none is stored, in the shape of a `Staff` so that `staffName` can read it.
  const receiver = item?.teslimAlanPersonel ?? { id: personelID, kimlik: kullanici?.kimlik };
  return (
    <RecordForm
      form={medicineForm(medicines, receiver, assessmentId, item?.id !== undefined)}
      record={{ ...item }}
    />
  );
}
