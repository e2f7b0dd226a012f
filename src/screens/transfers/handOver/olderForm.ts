/*
 * Defines the older hand-over form: its entries, how fields follow each other, who may write on
 * which page, and what is sent. `start` fills the inputs from a stored or new record, `derive`
 * adds the choices and names that the record doesn't hold as such, and `brings` adjusts fields
 * that depend on a change. On saving a stored record, `body` reads it again and lays just the
 * user's changes over it, so that giver and receiver don't undo each other's notes.
 */
import {
  check,
  date,
  type Entry,
  label,
  number,
  pick,
  search,
  text,
  value,
} from '@/components/engines/form/fields';
import { type Choice, type Inputs, idOf, isSet, isTicked } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { formatDateTime } from '@/core/records/dates';
import { type Staff, staffName } from '@/core/records/person';
import { Told } from '@/core/service/failures';
import { getPatientTransferTrace } from '@/core/service/nursingRequests';
import { recordOf } from '@/core/service/recordOf';
import { notice } from '@/core/state/dialogs';
import { t } from '@/core/texts';
import { allDevices, devicesOf, GIVING, type Side, TAKING } from './devices';
import { type PatientTransferTraceRecord, reference } from './handOver';
import { handOverStamps, type Setting, unticked, untold } from './handOverForm';

export const getOlderHandOver = getPatientTransferTrace<{
  hastaTransferTakipYeni: PatientTransferTraceRecord;
}>;

/**
 * Devices whose flag starts with `dekubutUlseri` share one caption here. Flag and days keep their
 * own names, so the values still go to separate fields.
 */
export const olderDevicesOf = (side: Side) =>
  devicesOf(side).map((device) => ({
    ...device,
    label: device.flag.startsWith('dekubutUlseri') ? 'Dekübüt Ülseri' : device.label,
  }));

/**
 * The keys are fields of the record, the values their captions. The form, `brings`, `derive` and
 * the summary all go by these keys, so an addition here reaches each of them.
 */
export const olderEquipment = {
  sedye: 'Sedye',
  tekerlekliSandalye: 'Tekerlekli Sandalye',
  transportKuvez: 'Transport Küvez',
  transferEkipmanDiger: 'Diğer',
};

/** The transfer unit that stands for another institution. */
const OUTSIDE = 5;

/**
 * Each id is the name of a flag in the record. `derive` can therefore find the chosen type by
 * looking for the ticked flag.
 */
const transferTypes: Choice[] = [
  { id: 'kurumIciSevk', adi: 'Kurum İçi Sevk' },
  { id: 'kurumDisiTransfer', adi: 'Kurum Dışı Sevk' },
];

const moment = (key: string, caption: string) =>
  date(key, caption, { mode: 'datetime', separator: '.', dayOnly: true, picker: { title: t('SelectDate') } });

const transfer: Entry[] = [
  pick('hastaTransferBirim', '', 'HastaTransferBirim', {
    cards: true,
    boxes: true,
    heading: 'Hasta Transfer Birim',
  }),
  label('Date'),
  [moment('girisTarihi', 'Giriş Tarihi'), moment('cikisTarihi', 'Çıkış Tarihi')],
  pick('sevkTipiExclude', '', transferTypes, { cards: true, boxes: true, heading: 'Sevk Tipi' }),
  value('teslimEdenExclude', 'Teslim Eden Personel'),
  moment('transferTarihi', 'Transfer Tarihi'),
  value('ayrildigiBirimExclude', 'Ayrıldığı Klinik'),
];

/**
 * The days of a device are shown only while its flag is set; `brings` puts them back to 0 when the
 * flag changes.
 */
const devicesIn = (side: Side): Entry[] =>
  olderDevicesOf(side).flatMap((device) => [
    check(device.flag, device.label),
    number(device.days, `${device.label} Kaçıncı Gün`, {
      strict: true,
      whole: true,
      counted: true,
      emptiesToZero: true,
      keyboard: 'number-pad',
      visible: isSet(device.flag),
    }),
  ]);

const giving: Entry[] = [
  label('Yapılan Uygulamalar Teslim Eden'),
  ...devicesIn(GIVING),
  pick(
    'ekipmanExclude',
    '',
    Object.entries(olderEquipment).map(([id, adi]) => ({ id, adi })),
    { cards: true, boxes: true, heading: 'Transfer Ekipmanı' },
  ),
  text('ozellikliEsya', 'Hasta ile Transfer Edilen Eşya', { oneLine: true }),
  text('aciklamaTeslimEden', 'Teslim Eden Açıklama'),
];

const taking: Entry[] = [
  value('teslimAlanExclude', 'Teslim Alan Personel', { heading: 'Teslim Alan Personel' }),
  search('kabulEdilenBirim', 'Kabul Eden Klinik', 'clinic', 'kabulEdilenBirimExclude', {
    heading: 'Kabul Eden Klinik',
  }),
  label('Yapılan Uygulamalar Teslim Alan'),
  ...devicesIn(TAKING),
  text('aciklamaTeslimAlan', 'Teslim Alan Açıklama'),
];

const LONGEST = 999;

export const deviceFieldsOf = (side: Side) => devicesOf(side).flatMap(({ flag, days }) => [flag, days]);

/**
 * Besides the values of a new record, this gives `known` the names of fields to keep from a stored
 * one. A field missing from here, from `untold` and from `unknown` is lost when a stored record is
 * saved.
 */
const newRecord = ({ nurse, klinik }: Setting): Inputs => ({
  id: null,
  hastaTransferBirim: null,
  girisTarihi: klinik?.yatisTarihi || formatDateTime(),
  teslimEdenPersonel: { id: nurse.id },
  teslimAlanPersonel: null,
  kurumIciSevk: 1,
  kurumDisiTransfer: 0,
  ayrildigiBirim: klinik?.birimSevk?.birim,
  kabulEdilenBirim: null,
  birimSevk: null,
  ...unticked([...deviceFieldsOf(GIVING), ...Object.keys(olderEquipment)]),
  ozellikliEsya: '',
  aciklamaTeslimEden: '',
  ...unticked(deviceFieldsOf(TAKING)),
});

/** Unit and type of the transfer follow each other; so do a device and its days. */
function brings(patch: Inputs, before: Inputs): Inputs {
  // The cases exclude each other by returning early, so the order matters: unit, type, equipment,
  // then devices.
  const { hastaTransferBirim, sevkTipiExclude, ekipmanExclude } = patch;
  const typed = (outside: boolean) => ({
    kurumIciSevk: Number(!outside),
    kurumDisiTransfer: Number(outside),
  });
  // Unit 5 gives `kurumIciSevk` 0 and `kurumDisiTransfer` 1; unit 3 gives 1 and 0. A unit emptied
  // to null also counts as inside, since `Number(null)` is 0.
  if (hastaTransferBirim !== undefined) return typed(Number(hastaTransferBirim) === OUTSIDE);
  if (sevkTipiExclude === 'kurumDisiTransfer') return { ...typed(true), hastaTransferBirim: OUTSIDE };
  if (sevkTipiExclude) {
    // Going back to a transfer inside the hospital can't keep the outside unit: 5 becomes 0, while
    // 3 stays 3.
    const unit = before.hastaTransferBirim;
    return { ...typed(false), hastaTransferBirim: Number(unit) === OUTSIDE ? 0 : unit };
  }
  // Equipment is a single choice stored as separate flags. Choosing `sedye` sets it to 1 and the
  // others to 0.
  if (ekipmanExclude)
    return Object.fromEntries(
      Object.keys(olderEquipment).map((key) => [key, Number(key === ekipmanExclude)]),
    );
  return Object.fromEntries(
    allDevices.flatMap(({ flag, days }) => {
      // Ticking and unticking both reset the days, so a count from an earlier tick never comes
      // back.
      if (flag in patch) return [[days, 0]];
      // A count above the limit is undone: with 12 before, typing 1000 brings back 12, while 999
      // stands. Days that aren't in the patch give NaN, which is not greater, so they are left
      // alone.
      return Number(patch[days]) > LONGEST ? [[days, before[days]]] : [];
    }),
  );
}

/** Fields that tell of one thing: a change of any of them is a change of all. */
const bound = [
  ['hastaTransferBirim', 'kurumIciSevk', 'kurumDisiTransfer'],
  Object.keys(olderEquipment),
  ...allDevices.map(({ flag, days }) => [flag, days]),
];

/**
 * If only `kurumDisiTransfer` changed, the unit and both flags are still taken from `sent`. Laying
 * the one field over a newer record could otherwise leave both types ticked, or a device with the
 * days of another tick.
 */
const withBound = (changes: Inputs, sent: Inputs): Inputs => {
  const changed = bound.filter((names) => names.some((name) => name in changes)).flat();
  return { ...changes, ...Object.fromEntries(changed.map((name) => [name, sent[name]])) };
};

/** What nothing is assumed of where a stored record doesn't tell it. */
const unknown = { ayrildigiBirim: null, kurumIciSevk: 0, aciklamaTeslimAlan: '' };

/**
 * Fractions are cut and missing days become 0: "3.7" gives 3 and null gives 0.
 */
const wholeDays = (record: Inputs): Inputs =>
  Object.fromEntries(allDevices.map(({ days }) => [days, Math.trunc(Number(record[days] ?? 0))]));

const sentRecord = (record: Inputs): Inputs => ({
  ...record,
  ...wholeDays(record),
  teslimEdenPersonel: reference(record.teslimEdenPersonel),
  teslimAlanPersonel: reference(record.teslimAlanPersonel),
  ayrildigiBirim: reference(record.ayrildigiBirim),
  kabulEdilenBirim: reference(record.kabulEdilenBirim),
});

/**
 * The older form of a hand-over. The receiving page belongs to a stored record of a transfer inside the hospital, and
 * to the one nurse who takes the patient over.
 */
export function olderForm(setting: Setting, stored?: PatientTransferTraceRecord): RecordFormDef {
  const { nurse } = setting;
  // Ids are compared as text, so 7 and "7" are the same nurse.
  const isUser = (staff: unknown) => String(idOf(staff)) === String(nurse.id);
  const isGiver = !stored || isUser(stored.teslimEdenPersonel);
  // Open to a nurse as long as nobody has received the patient, or if it was this nurse. `body`
  // asks it again of the latest record.
  const mayReceive = ({ teslimAlanPersonel }: PatientTransferTraceRecord) =>
    !reference(teslimAlanPersonel) || isUser(teslimAlanPersonel);
  // The giver is never the taker, even while no receiver is noted.
  const isTaker = !isGiver && mayReceive(stored);
  // Keeps the named fields only, and replaces any falsy value by its default. That is why
  // `unknown` sets `kurumIciSevk` to 0: with the 1 of a new record, a stored 0 would turn into 1.
  const known = (record: Inputs) => {
    const blank = { ...newRecord(setting), ...untold(setting), ...unknown };
    return Object.fromEntries(Object.entries(blank).map(([key, value]) => [key, record[key] || value]));
  };
  return {
    stepwise: true,
    quiet: true,
    keep: 'never',
    ...handOverStamps,
    pages({ kurumDisiTransfer }) {
      const first = { title: '', entries: transfer, readOnly: !isGiver };
      const second = { ...first, entries: giving };
      // A new record or one for outside ends with the giving page, which then carries the saving.
      // Since `pages` reads the current inputs, changing the type of a stored record adds or
      // removes the receiving page at once.
      if (!stored || isTicked(kurumDisiTransfer)) return [first, { ...second, saves: isGiver }];
      return [first, second, { title: '', entries: taking, readOnly: !isTaker, saves: isGiver || isTaker }];
    },
    // The names of the clinics are copied into fields of their own for display. The ward left
    // falls back to the open patient's clinic when the record has no name for it.
    start: () => {
      const record: Inputs = stored ? { ...known(stored), id: stored.id } : newRecord(setting);
      const { ayrildigiBirim, kabulEdilenBirim } = record as Partial<PatientTransferTraceRecord>;
      return {
        ...record,
        ayrildigiBirimExclude: ayrildigiBirim?.adi ?? setting.klinik?.birimSevk?.birim?.adi,
        kabulEdilenBirimExclude: kabulEdilenBirim?.adi,
      };
    },
    // A nurse who may take the patient over sees their own name as receiver before anything is
    // saved; `body` then stores them as such.
    derive: (inputs) => ({
      sevkTipiExclude: transferTypes.find(({ id }) => isTicked(inputs[id]))?.id,
      ekipmanExclude: Object.keys(olderEquipment).find((key) => isTicked(inputs[key])),
      teslimEdenExclude: staffName(inputs.teslimEdenPersonel as Staff) || (isGiver ? staffName(nurse) : ''),
      teslimAlanExclude: staffName(isTaker ? nurse : (inputs.teslimAlanPersonel as Staff)),
    }),
    brings,
    // The referral id is asked for only if the record has no `birimSevk` yet.
    async body(sent, { sureId, changes }) {
      const saved = async (record: Inputs) => ({
        hastaTransferTakipYeni: sentRecord({
          ...record,
          birimSevk: record.birimSevk ?? { id: await sureId('referralId') },
        }),
      });
      if (!stored) return saved(sent);
      const { hastaTransferTakipYeni: latest } = await recordOf(
        getOlderHandOver(stored.id),
        'hastaTransferTakipYeni',
      );
      // Another nurse may have received the patient since the form was opened. Throwing here means
      // that no body is made, so the other nurse's entry isn't overwritten.
      if (isTaker && !mayReceive(latest)) {
        notice('Uyarı', 'Hasta başka bir personel tarafından teslim alınmış.');
        throw new Told('Somebody else has received the patient meanwhile');
      }
      // Later spreads win: the latest stored values first, then the user's changes, then the
      // receiver. `withBound` takes its values from `sent`, so untouched groups keep what the
      // other side has stored.
      return saved({
        ...known(latest),
        ...withBound(changes, sent),
        ...(isTaker && { teslimAlanPersonel: nurse }),
      });
    },
    paths: { create: 'nurse/create/patientTransferTrace', update: 'nurse/update/patientTransferTrace' },
  };
}
