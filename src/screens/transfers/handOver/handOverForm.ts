/*
 * Builds the three-page form in which one nurse hands a patient over and another receives them.
 * `handOverForm` compares the signed-in nurse with the stored giver to decide which notes page is
 * open, and keeps the state it began with to tell whether the receiving page was changed. While
 * the form is filled in, `brings` counts the days of a device and `derive` names the staff. On
 * saving, a new record is sent as it stands, whereas an existing one is read again and only the
 * user's changes are laid over it.
 */
import { check, date, type Entry, label, search, text, value } from '@/components/engines/form/fields';
import { type Inputs, isSet, isTicked } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { returnToList } from '@/components/engines/records/returnToList';
import { formatDateTime, today } from '@/core/records/dates';
import type { Inpatient } from '@/core/records/patient';
import { type Staff, staffName } from '@/core/records/person';
import { isSame } from '@/core/records/values';
import { dateDiff } from '@/core/scores';
import { t } from '@/core/texts';
import { allDevices, devicesOf, GIVING, type Side, TAKING } from './devices';
import {
  changedHandOver,
  type PatientTransferTraceRecord,
  reference,
  sentHandOver,
  UPDATE_HAND_OVER,
} from './handOver';

/** Who is signed in, and the open patient's stay. */
export interface Setting {
  nurse: Staff;
  klinik?: Inpatient;
}

/**
 * Keyed by the endings of the field names, so the same `Side` finds both the captions here and the
 * fields of the record.
 */
const sides = {
  [GIVING]: {
    title: 'TESLİM EDEN',
    warning: 'Teslim Alan Personel, Teslim Eden alanlarında değişiklik yapamaz!',
    note: 'Teslim Eden Açıklama',
    staff: 'Teslim Eden Personel',
    changed: ['teslimEdenDegisiklikTarihi', 'Teslim Eden Son Değişiklik'],
  },
  [TAKING]: {
    title: 'TESLİM ALAN',
    warning: 'Teslim Eden Personel, Teslim alan alanlarında değişiklik yapamaz!',
    note: 'Teslim alan Açıklama',
    staff: 'Teslim Alan Personel',
    changed: ['teslimAlanDegisiklikTarihi', 'Teslim Alan Son Değişiklik'],
  },
} as const;

/**
 * Both sides get the same entries from the device table. A page that isn't the user's own starts
 * with the warning that says why it can't be changed.
 */
const notesOf = (side: Side, isOwn: boolean): Entry[] => {
  const { warning, note, staff, changed } = sides[side];
  return [
    ...(isOwn ? [] : [{ kind: 'label', key: '', title: warning, type: 'small', warns: true } as const]),
    label('Yapılan Uygulamalar'),
    ...devicesOf(side).flatMap((device): Entry[] => {
      // The date and the days of a device show only once it is ticked.
      const visible = isSet(device.flag);
      // The giving side can't pick a date after today; the receiving side has no such limit. It is
      // worked out whenever the pages are built, not once for the module.
      const maximum = side === GIVING ? today() : undefined;
      return [
        check(device.flag, device.label),
        [
          date(device.date, 'Date', { dayOnly: true, timeOfPick: true, maximum, visible }),
          value(device.days, 'Gün', { visible }),
        ],
      ];
    }),
    text(`aciklama${side}`, note, { height: 100 }),
    value(`personel${side}Exclude`, staff),
    value(changed[0], changed[1]),
  ];
};

/**
 * The keys are field names of the record. Both the check boxes and the zeros of a new record come
 * from this list, so a new entry here reaches both.
 */
const equipment = {
  sedye: 'Sedye',
  tekerlekliSandalye: 'Tekerlekli Sandalye',
  transportKuvez: 'Transport Küvez',
  yatak: 'Yatak',
  transferEkipmanDiger: 'Diğer',
};

const transport: Entry[] = [
  ...Object.entries(equipment).map(([key, caption]) => check(key, caption)),
  text('ozellikliEsya', 'Hasta ile Transfer Edilen Eşya', { height: 100 }),
  label('Diğer Bilgiler'),
  value('yatisTarihiExclude', 'Yatış Tarihi'),
  date('transferTarihi', 'Transfer Tarihi', { mode: 'datetime', separator: '.' }),
  value('ayrildigiBirimExclude', 'Ayrıldığı Klinik'),
  search('kabulEdilenBirim', 'Kabul Edilen Klinik', 'birim', 'kabulEdilenBirimExclude', {
    header: t('SelectUnit'),
    placeholder: t('SearchUnit'),
  }),
];

export const unticked = (keys: string[]) => Object.fromEntries(keys.map((key) => [key, 0]));

/**
 * Dates and days are left out, since they have no value until a device is ticked.
 */
const blankSide = (side: Side) => ({
  ...unticked(devicesOf(side).map(({ flag }) => flag)),
  [`aciklama${side}`]: '',
});

/** The moments of a new hand-over, until the user picks another. */
export const handOverStamps = {
  stamped: ['cikisTarihi', 'transferTarihi'],
  stampedBy: 'device',
} as const;

/**
 * An admission date that is missing or empty falls back to the present time. The giver is only an
 * id here, so the name shown has to come from the setting.
 */
const newHandOver = ({ nurse, klinik }: Setting): Inputs => ({
  id: null,
  girisTarihi: klinik?.yatisTarihi || formatDateTime(),
  teslimEdenPersonel: { id: nurse.id },
  teslimAlanPersonel: null,
  kurumIciSevk: 0,
  kurumDisiTransfer: 0,
  ayrildigiBirim: klinik?.birimSevk?.birim,
  kabulEdilenBirim: null,
  ...blankSide(GIVING),
  ...blankSide(TAKING),
  ...unticked(Object.keys(equipment)),
  ozellikliEsya: '',
});

/** Where a stored record doesn't tell who handed over, or when, it wasn't the user, and not now. */
export const untold = ({ klinik }: Setting): Inputs => ({
  girisTarihi: klinik?.yatisTarihi || null,
  cikisTarihi: null,
  teslimEdenPersonel: null,
  transferTarihi: null,
});

/** The day on which a device is, as of the moment its date is picked. */
const daysOf = (patch: Inputs): Inputs =>
  Object.fromEntries(
    allDevices
      .filter((device) => device.date in patch)
      .map((device) => [device.days, dateDiff(patch[device.date] as string, formatDateTime())])
      .filter(([, days]) => !Number.isNaN(days))
      .map(([key, days]) => [key, String(days)]),
  );

/** Whether the receiving page says something else than it did `before`. */
const hasOtherNotes = (inputs: Inputs, before: Inputs) => {
  // The dates of a device count only while it is ticked: a date left behind by a tick that was
  // taken out doesn't make the user the receiver.
  const differs = (key: string) => !isSame(inputs[key], before[key]);
  return (
    differs(`aciklama${TAKING}`) ||
    devicesOf(TAKING).some(({ flag, date }) => differs(flag) || (isTicked(inputs[flag]) && differs(date)))
  );
};

/** A tick that is taken out again is as it was, also where the record knew of none. */
const ticksOf = (record: Inputs): Inputs =>
  Object.fromEntries(allDevices.map(({ flag }) => [flag, Number(isTicked(record[flag]))]));

/** The handing-over nurse fills in the first page, whoever receives the patient the second, both the third. */
export function handOverForm(setting: Setting, stored?: PatientTransferTraceRecord): RecordFormDef {
  const { nurse, klinik } = setting;
  // Ids are compared as text, so 7 and '7' are the same nurse.
  const isUser = (staff: unknown) => String(reference(staff)?.id) === String(nurse.id);
  // Whoever starts a record is its giver. In a stored one everybody else is on the receiving side,
  // also where no giver is known.
  const isGiver = !stored || isUser(stored.teslimEdenPersonel);
  const start = () => {
    // Later spreads win: the defaults of a new record, then nulls for what must not be made up,
    // then what is stored. For a stored `{ id: 5 }` the giver thus goes from the user to null.
    const record: Inputs & Partial<PatientTransferTraceRecord> = {
      ...newHandOver(setting),
      ...(stored && untold(setting)),
      ...stored,
    };
    const admitted = stored?.girisTarihi || klinik?.yatisTarihi;
    // The ticks become 0 or 1 after the merge, so a flag the record lacks starts as 0, and ticking
    // and unticking it leads back to the same value.
    return {
      ...record,
      ...ticksOf(record),
      ...(admitted && { girisTarihi: admitted }),
      // Who came without a stay has the moment of the first save there.
      yatisTarihiExclude: stored && !reference(stored.ayrildigiBirim) ? undefined : admitted,
      ayrildigiBirimExclude: record.ayrildigiBirim?.adi,
      kabulEdilenBirimExclude: record.kabulEdilenBirim?.adi,
    };
  };
  // Taken once when the form is built, as the fixed state that later inputs are compared with.
  // Comparing with `stored` instead would make a missing flag look different from 0.
  const begun: Inputs = start();
  /** Whoever has changed the receiving page last has received the patient. */
  const receiverOf = (inputs: Inputs) =>
    hasOtherNotes(inputs, begun) ? nurse : (stored?.teslimAlanPersonel ?? undefined);
  return {
    stepwise: true,
    numbered: true,
    withoutProgress: true,
    quiet: true,
    ...handOverStamps,
    pages: () => [
      { title: sides[GIVING].title, entries: notesOf(GIVING, isGiver), readOnly: !isGiver },
      { title: sides[TAKING].title, entries: notesOf(TAKING, !isGiver), readOnly: isGiver },
      {
        title: 'Transfer Ekipmanı',
        entries: transport,
        // Only a unit with an id will do; an empty choice gives the message.
        refusal: ({ kabulEdilenBirim }) =>
          reference(kabulEdilenBirim) ? undefined : 'Kabul Edilen Klinik Alanı Zorunludur!',
      },
    ],
    submitText: stored && 'Güncelle',
    start,
    // The receiver is worked out from the current inputs each time, so undoing a note gives the
    // patient back to the former receiver, or to nobody.
    derive(inputs) {
      const receiver = receiverOf(inputs);
      return {
        teslimAlanPersonel: receiver,
        personelTeslimEdenExclude:
          staffName(inputs.teslimEdenPersonel as Staff) || (isGiver ? staffName(nurse) : ''),
        personelTeslimAlanExclude: staffName(isUser(receiver) ? nurse : receiver),
      };
    },
    brings: daysOf,
    // The stay's id is awaited first because both kinds of save need it; a stored record that has
    // its own `birimSevk` keeps that one.
    async body(sent, { sureId, changes }) {
      const birimSevk = { id: await sureId('referralId') };
      if (!stored) return { hastaTransferTakipYeni: sentHandOver({ ...sent, birimSevk }) };
      // The order of the spreads protects the other nurse's notes. `sent` only fills fields that
      // the latest record lacks, `latest` goes over it, and the user's `changes` come last. The
      // receiver is replaced only if a changed field ends in `TeslimAlan`: after `{ sedye: 1 }`
      // alone, the one in the latest record stays, even if entered since the form was opened.
      return changedHandOver(stored.id, {
        changes: (latest) => ({
          ...sent,
          ...latest,
          birimSevk: latest.birimSevk ?? birimSevk,
          girisTarihi: sent.girisTarihi,
          ...changes,
          ...(Object.keys(changes).some((key) => key.endsWith(TAKING)) && {
            teslimAlanPersonel: sent.teslimAlanPersonel,
          }),
        }),
      });
    },
    paths: { create: 'nurse/create/new/patientTransferTrace', update: UPDATE_HAND_OVER },
    done: handOverDone,
  };
}

/**
 * Takes no argument, so it leads back to the same list whatever the caller of `done` passes.
 */
export function handOverDone(): void {
  returnToList('PatientTransferTraceNewTabView');
}
