/*
 * Lists the body measurements within an assessment and enters or changes one, by handing
 * definitions to `SubRecords` and `RecordForm`. Saving and deleting both go through `changeOf`,
 * which takes the list of measurements out of the assessment and adds just the one that is
 * changed, or the id of the one to be removed. A `GrowthDef` supplies what differs between kinds
 * of assessment. The body mass index is derived from the inputs for display and computed once more
 * for the request.
 */
import { StyleSheet, View } from 'react-native';
import { date, number, value } from '@/components/engines/form/fields';
import { type Inputs, isSet } from '@/components/engines/form/inputs';
import { RecordForm, type RecordFormDef } from '@/components/engines/form/RecordForm';
import { Fact } from '@/components/widgets/basics/Fact';
import type { RouteName } from '@/core/navigation/routes';
import { useParams } from '@/core/navigation/screen';
import { numberText, readNumber } from '@/core/records/numbers';
import { type Staff, staffName } from '@/core/records/person';
import { bmiHesapla, HEIGHTS } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { sentBack } from '@/core/service/nulls';
import { t } from '@/core/texts';
import { SubRecords, type SubRecordsDef } from './SubRecords';
import { entryOf, loadToChange, loadWhole } from './whole';

interface Measurement extends Inputs {
  /**
   * Further measures aren't declared here; they are read by key, which extending `Inputs` allows.
   */
  id: number;
  olcumZamani?: string;
  boy?: number;
  kilo?: number;
  vki?: string | number;
  personel?: Staff;
}

/** A whole assessment as the service sends it. */
type Assessment = Inputs & { hastaGelisimBilgiList?: Measurement[] | null };

/** How the service keeps measurements with one kind of assessment. */
export interface GrowthDef {
  /** As in "nurse/get/nursePatientDiagnosis/7". */
  noun: string;
  /** The part of the whole that holds the answers. */
  main: string;
  /** An update takes the whole assessment: this is what it gets besides the measurement. */
  sentWith(assessment: Inputs, removing: boolean): Inputs;
  /** Measures besides height and weight: field and caption. */
  further?: Readonly<Record<string, string>>;
  form: RouteName;
}

/** The assessment is read anew for each change, so that nothing that others have entered since is undone. */
async function changeOf(
  def: GrowthDef,
  id: number | undefined,
  change: (measurements: Measurement[]) => Inputs,
  removing = false,
) {
  // The list is split off so that the old measurements don't reach `sentWith`. What `change`
  // returns is spread last and wins over a field of the same name. A list that is null or missing
  // reaches `change` as an empty one.
  const { hastaGelisimBilgiList: list, ...assessment } = await loadToChange(def.noun, def.main, id);
  return { ...def.sentWith(assessment, removing), ...change((list ?? []) as Measurement[]) };
}

const measurements = (def: GrowthDef): SubRecordsDef<Measurement> => ({
  load: async (id) => (await loadWhole<Assessment>(def.noun, id)).hastaGelisimBilgiList,
  // A deletion is an update, too. For measurement 5 the body is what `sentWith` returns for
  // `removing`, plus `{ silinecekHastaGelisimBilgiList: [5] }`.
  remove: async ({ id }, assessmentId) =>
    HttpClient.Post(
      `nurse/update/${def.noun}`,
      await changeOf(def, assessmentId, () => ({ silinecekHastaGelisimBilgiList: [id] }), true),
    ),
  owner: ({ personel }) => personel,
  refusals: { edit: 'Ekleyen personel düzenleyebilir!', remove: 'Ekleyen personel silebilir!' },
  // Just the assessment's id travels to the form, as the rest is read on saving. For a new record
  // `hastaGelisimBilgisi` is undefined, and by that `MeasurementForm` tells adding from changing.
  form: (id, hastaGelisimBilgisi) => [def.form, { item: { id }, hastaGelisimBilgisi }],
  addText: 'Yeni Kayıt',
  actionsBelow: true,
  withoutPicture: true,
  name: ({ olcumZamani }) => olcumZamani ?? '',
  // Whatever isn't named here lands in `further`, from which the measures of `def.further` are
  // shown if they are set. Their captions are shared with the form, so the leading "* " is taken
  // off for the card.
  renderRow: ({ olcumZamani, boy, kilo, vki, personel, ...further }) => (
    <>
      <Fact label="Ölçüm Zamanı:" value={olcumZamani} />
      <View style={styles.measures}>
        {Object.entries({ Boy: boy, Kilo: kilo, Vki: numberText(vki) }).map(([measure, size]) => (
          <View key={measure} style={styles.measure}>
            <Fact label={`${measure}: `} value={size} />
          </View>
        ))}
      </View>
      {Object.entries(def.further ?? {}).map(
        ([key, caption]) =>
          isSet(key)(further) && (
            <Fact key={key} label={`${caption.replace('* ', '')}:`} value={further[key] as number} />
          ),
      )}
      <Fact label="Ekleyen Kullanıcı: " value={staffName(personel) || '-'} />
    </>
  ),
});

/** Nothing while one of the measures is missing or can't be read, and for a height of 0. */
function indexOf({ boy, kilo }: Inputs): string | undefined {
  // The result is text, so one that can't be computed has to be compared with the text 'NaN', not
  // tested as a number.
  const index = bmiHesapla(readNumber(boy as string), readNumber(kilo as string));
  return index === 'NaN' ? undefined : index;
}

function measurementForm(def: GrowthDef, assessmentId: number | undefined, editing: boolean): RecordFormDef {
  const path = `nurse/update/${def.noun}`;
  // The further measures come first and so stand above height and weight in the form. `entries`
  // and `start` both go by these keys, so a measure added to the def needs no other change here.
  const measures = { ...def.further, boy: '* Boy (cm)', kilo: '* Kilo (kg)' };
  return {
    entries: [
      date('olcumZamani', '* Ölçüm Zamanı', {
        mode: 'datetime',
        seconds: false,
        picker: { title: t('SelectDate') },
      }),
      ...Object.entries(measures).map(([key, caption]) =>
        number(key, caption, { counted: true, range: key === 'boy' ? HEIGHTS : undefined }),
      ),
      value('vkiExclude', 'V.K.I (kg/m2)', {
        hint: 'Vücut Kitle İndeksi: Vücut ağırlığının boy uzunluğunun karesine bölünmesiyle (kg/m²) hesaplanır.',
      }),
    ],
    submitText: editing ? 'Güncelle' : t('Save'),
    // A new form gives each measure an empty text. A change takes the time and the measures from
    // the stored record; the index isn't among them, since `derive` fills it in.
    start: (stored) =>
      editing
        ? sentBack(stored, 'olcumZamani', ...Object.keys(measures))
        : Object.fromEntries(Object.keys(measures).map((key) => [key, ''])),
    stamped: ['olcumZamani'],
    stampedBy: 'device',
    // By the formula in the hint, 170 cm and 65 kg come to 65 / 1.7², about 22.5. While there is
    // no index the field shows 0, and `disabled` is true for the same inputs.
    derive: (inputs) => ({ vkiExclude: numberText(indexOf(inputs) ?? 0) }),
    disabled: (inputs) => indexOf(inputs) === undefined,
    body: (all, { record: { id = null }, over }) =>
      changeOf(def, assessmentId, (list) => {
        // A change starts from the entry in the list just read, not from the one the form was
        // opened with. If that has been deleted meanwhile, `entryOf` throws and no body is made.
        // The index is computed from `sent`, so it fits the height and weight that go out with it.
        const sent = editing ? over(entryOf(list, id)) : all;
        return { hastaGelisimBilgiList: [{ id, ...sent, vki: indexOf(sent) }] };
      }),
    doneWhen: 'body',
    paths: { create: path, update: path },
  };
}

export const Measurements = ({ growth }: { growth: GrowthDef }) => (
  <SubRecords records={measurements(growth)} />
);

export function MeasurementForm({ growth }: { growth: GrowthDef }) {
  const { item, hastaGelisimBilgisi: stored } = useParams<{
    item: { id?: number };
    hastaGelisimBilgisi: Measurement;
  }>();
  // For a new measurement the spread of undefined gives `{}`, a record without an id, which `body`
  // turns into `id: null`.
  return <RecordForm form={measurementForm(growth, item?.id, stored !== undefined)} record={{ ...stored }} />;
}

const styles = StyleSheet.create({
  measures: { flexDirection: 'row', columnGap: 8 },
  measure: { flex: 1 },
});
