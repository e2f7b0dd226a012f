/*
 * Lists the older hand-overs and lets the user add, read, change and delete them. A row of the
 * list opens the summary, which loads the record together with the names of the transfer units.
 * `readable` prepares names and dates under extra keys, and `lines` says which of them to show and
 * when. From the summary the way leads on to the detail screen, which edits through `olderForm`,
 * or to deletion by the nurse who gave the patient over.
 */
import { caption, flagged, RecordView, written } from '@/components/clinical/assessment/RecordView';
import { type Inputs, isSet, isTicked } from '@/components/engines/form/inputs';
import { RecordForm } from '@/components/engines/form/RecordForm';
import { Detail } from '@/components/engines/records/Detail';
import { OpenedRecord } from '@/components/engines/records/OpenedRecord';
import { RecordList, type RecordListDef } from '@/components/engines/records/RecordList';
import { type ScopeListProps, ScopeTabView } from '@/components/engines/records/ScopeTabView';
import { scopeTabButtons } from '@/components/engines/records/scopeTabButtons';
import { Label } from '@/components/widgets/basics/Label';
import { LoadFailure } from '@/components/widgets/lists/LoadFailure';
import { MissingNames } from '@/components/widgets/lists/MissingNames';
import { choicesOf } from '@/core/codeLists';
import { goBack, navigate } from '@/core/navigation/navigate';
import { useFresh, useParams } from '@/core/navigation/screen';
import { datePart } from '@/core/records/dates';
import { codeName, type EnumItem, staffName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { getPatientTransferUnit } from '@/core/service/nursingRequests';
import { servicePath } from '@/core/service/path';
import { confirmDelete } from '@/core/service/save';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { GIVING, type Side, TAKING } from './devices';
import type { PatientTransferTraceRecord } from './handOver';
import { NewHandOver } from './NewHandOver';
import { deviceFieldsOf, getOlderHandOver, olderDevicesOf, olderEquipment, olderForm } from './olderForm';
import { useSetting } from './useSetting';

const handOvers: RecordListDef<PatientRecord & { hastaTransferBirim?: number }> = {
  path: 'nurse/list/patientTransferTrace',
  limit: 20,
  codes: 'HastaTransferBirim',
  columns: {
    // Both columns work on the row alone, except that the unit's name comes from the code list.
    // While that list is empty the cell is undefined, so a missing name can be told from a missing
    // unit.
    Date: ({ etar }) => datePart(etar),
    // "-" stands for none, and not for a name that is still to come.
    TransferUnit: ({ hastaTransferBirim }, units) =>
      units.length > 0 ? codeName(units, hastaTransferBirim) || '-' : undefined,
  },
  onRow: ({ id }) => ['PatientTransferTraceSummary', { id }],
};

const PatientTransferTraceList = (scope: ScopeListProps) => (
  <>
    <Label text={t('ResultList')} type="normalBold" containerStyle={{ marginVertical: 8 }} />
    <RecordList {...scope} list={handOvers} />
  </>
);

export const PatientTransferTraceTabView = () => (
  <ScopeTabView
    renderList={(scope) => <PatientTransferTraceList {...scope} />}
    buttons={scopeTabButtons.PatientTransferTraceTabView}
  />
);

export const AddPatientTransferTrace = () => <NewHandOver form={olderForm} />;

export function PatientTransferTraceDetail() {
  const { id } = useParams<{ id: number }>();
  const setting = useSetting();
  // `RecordForm` is given just the id, because `olderForm` holds the stored record itself and its
  // `start` builds the inputs from it. Passing the record here too would give the fields a second
  // source.
  return (
    <OpenedRecord id={id} load={getOlderHandOver} part="hastaTransferTakipYeni">
      {({ hastaTransferTakipYeni: record }) => (
        <RecordForm form={olderForm(setting, record)} record={{ id }} />
      )}
    </OpenedRecord>
  );
}

/**
 * Makes the condition for a caption: it holds as soon as one of the keys is ticked, so a heading
 * needn't stand above an empty section.
 */
const anyOf =
  (...keys: string[]) =>
  (record: Inputs) =>
    keys.some((key) => isTicked(record[key]));

/**
 * The days are tied to the flag and not to their own value, so a ticked device can show its line
 * of days even when the count is 0.
 */
const devicesIn = (side: Side) =>
  olderDevicesOf(side).flatMap(({ label, flag, days }) => [
    flagged(label, flag),
    written(`${label} Kaçıncı Gün`, days, isSet(flag)),
  ]);

const givingNotes = [...Object.keys(olderEquipment), 'ozellikliEsya', 'aciklamaTeslimEden'];

/**
 * Several lines read one key and depend on another. `birimAdi` is the prepared name, while
 * `hastaTransferBirim` is the stored field that tells whether there is a unit at all. A key added
 * here that the record doesn't have must also be filled in `readable`.
 */
const lines = [
  written('Hasta Transfer Birim', 'birimAdi', isSet('hastaTransferBirim')),
  written('Giriş Tarihi', 'girisTarihi'),
  written('Çıkış Tarihi', 'cikisTarihi'),
  written('Teslim Eden Personel', 'teslimEden', isSet('teslimEdenPersonel')),
  written('Teslim Alan Personel', 'teslimAlan', isSet('teslimAlanPersonel')),
  written('Transfer Tarihi', 'transferTarihi'),
  written('Ayrıldığı Klinik', 'ayrildigi', isSet('ayrildigiBirim')),
  written('Kabul Eden Klinik', 'kabulEden', isSet('kabulEdilenBirim')),
  caption('Yapılan Uygulamalar Teslim Eden', anyOf(...deviceFieldsOf(GIVING), ...givingNotes)),
  ...devicesIn(GIVING),
  ...Object.keys(olderEquipment).map((key) => written('Transfer Ekipmanı', `${key}Adi`, isSet(key))),
  written('Hasta ile Transfer Edilen Eşya', 'ozellikliEsya'),
  written('Teslim Eden Açıklama', 'aciklamaTeslimEden'),
  caption('Yapılan Uygulamalar Teslim Alan', anyOf(...deviceFieldsOf(TAKING))),
  ...devicesIn(TAKING),
  written('Teslim Alan Açıklama', 'aciklamaTeslimAlan'),
];

/** The record with the names and days that its lines read. */
function readable(record: Partial<PatientTransferTraceRecord>, units?: readonly EnumItem[]): Inputs {
  // The cut dates are spread after the record, so they replace the full ones under the same keys.
  // The result is for display and must not be sent back.
  const days = ['girisTarihi', 'cikisTarihi', 'transferTarihi'];
  // Each equipment name is filled in whether or not it was used: `sedyeAdi` is there for every
  // record, and the line's condition on `sedye` decides if it shows.
  return {
    ...record,
    ...Object.fromEntries(days.map((key) => [key, datePart(record[key] as string)])),
    birimAdi: codeName(units, record.hastaTransferBirim),
    teslimEden: staffName(record.teslimEdenPersonel ?? undefined),
    teslimAlan: staffName(record.teslimAlanPersonel ?? undefined),
    ayrildigi: record.ayrildigiBirim?.adi,
    kabulEden: record.kabulEdilenBirim?.adi,
    ...Object.fromEntries(Object.entries(olderEquipment).map(([key, name]) => [`${key}Adi`, name])),
  };
}

export function PatientTransferTraceSummary() {
  const { id = 0 } = useParams<{ id: number }>();
  const { nurse } = useSetting();
  // The units load apart from the record, so the record can be read before their names arrive or
  // if they fail. `readable` takes the missing list as undefined.
  const units = useLoad(() => dataOf(getPatientTransferUnit()), []);
  const { data, failure, reload } = useLoad(() => dataOf(getOlderHandOver(id)), [id], { overlay: true });
  // Names and record are both fetched again, without either waiting for the other.
  useFresh(() => {
    void units.reload();
    void reload();
  });
  const record = data?.hastaTransferTakipYeni;

  // The check comes before the question, so nobody else is asked to confirm. It also stops a press
  // made before the record has loaded. Ids are compared as text, as in `olderForm`.
  const erase = () => {
    if (!record || String(record.teslimEdenPersonel?.id) !== String(nurse.id)) {
      notice('Hata', 'Teslim eden personel silebilir.');
      return;
    }
    // Success leaves the screen, since there is no record left to show. The id comes from the
    // loaded record, the one whose giver was just checked.
    confirmDelete(() => HttpClient.Post(servicePath`nurse/delete/patientTransferTrace/${record.id}`), {
      doneWhen: 'success',
      done: goBack,
      lost: reload,
      message: false,
    });
  };
  // Failure and record are rendered independently, so a failed reload doesn't take away a record
  // that is already on the screen.
  return (
    <Detail onEditPress={() => navigate('PatientTransferTraceDetail', { id })} onDeletePress={erase}>
      {failure !== undefined && <LoadFailure onRetry={reload} above={data} />}
      {record && <MissingNames lists={[choicesOf(units) ?? []]} />}
      {record && <RecordView lines={lines} record={readable(record, units.data)} />}
    </Detail>
  );
}
