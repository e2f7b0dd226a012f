/*
 * Holds two forms for fluid records, one that creates a record and one that changes or deletes a
 * listed one. Both draw on the same entries, check that the amounts are whole and build the common
 * part of the request with `filledIn`, which also works out the balance. The detail additionally
 * requires that the user entered the record, and reads the record again from its list before
 * sending a change.
 */
import { CustomForm } from '@/components/engines/form/CustomForm';
import { number, pick, text, time, value } from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { useFormState } from '@/components/engines/form/useFormState';
import { nativeAlert } from '@/core/device/alert';
import { goBack } from '@/core/navigation/navigate';
import { useParams } from '@/core/navigation/screen';
import { datePart, formatDateTime, today } from '@/core/records/dates';
import { numberText, readNumber } from '@/core/records/numbers';
import { isOwnRecord } from '@/core/records/ownership';
import { userName } from '@/core/records/person';
import type { PatientRecord } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import { errorBody } from '@/core/service/envelope';
import { recordInList } from '@/core/service/listedRecord';
import { servicePath } from '@/core/service/path';
import { confirmDelete, loadedId, save } from '@/core/service/save';
import { useDay } from '@/core/state/clock';
import { notice } from '@/core/state/dialogs';
import { useOpenPatient } from '@/core/state/openPatient';
import { useAppSelector } from '@/core/state/store';
import { t } from '@/core/texts';

/** Fluid taken in and given out over a span of time, in whole millilitres. */
export interface LiquidTrace extends PatientRecord {
  siviTipi?: number | null;
  /** "HH:mm", as `bitisSaat`. */
  baslangicSaat?: string | null;
  bitisSaat?: string | null;
  siviCinsi?: string | null;
  aldigiSivi?: number | null;
  cikardigiSivi?: number | null;
  /** What was taken in less what was given out. */
  balans?: number | null;
  aciklama?: string | null;
}

const hour = (key: string, title: string) =>
  time(key, title, { picker: { title: 'Saat Seçimi', applyText: t('Select') } });
const amount = (key: string, title: string) => number(key, title, { strict: true, whole: true });

const spanAndKind = [
  pick('siviTipi', 'MeasurementUnit', 'SiviTakipTipi', { dropdown: true }),
  [hour('baslangicSaat', 'StartTime'), hour('bitisSaat', 'EndTime')],
  text('siviCinsi', 'LiquidType'),
  [amount('aldigiSivi', 'FluidIntake'), amount('cikardigiSivi', 'LiquidExtracted')],
];
const note = text('aciklama', 'Description', { height: 112 });

const newTrace = [value('gun', 'Date'), ...spanAndKind, note];
/**
 * Shows the balance from `balansi`, a text made from the record when the form opens; what is sent
 * as `balans` is worked out anew from the amounts.
 */
const enteredTrace = [
  value('gun', 'Date'),
  ...spanAndKind,
  value('balansi', 'Balance'),
  note,
  [value('ekleyen', 'AddedStaff'), value('gun', 'AddedDate')],
];

/**
 * An amount for which `readNumber` yields nothing becomes null, while 0 stays 0.
 */
const amountOf = (typed: unknown) => readNumber(typed as string | number | null | undefined) ?? null;

/** Whether the amounts can be sent: the service takes no part of a millilitre. */
function areWhole({ aldigiSivi, cikardigiSivi }: Inputs): boolean {
  // A missing amount passes as 0 here; 12.5 in either field fails.
  const whole = [aldigiSivi, cikardigiSivi].every((typed) => Number.isInteger(amountOf(typed) ?? 0));
  if (!whole) nativeAlert(t('Error'), 'Aldığı ve çıkardığı sıvıyı tam sayı olarak giriniz.');
  return whole;
}

/** What both requests send of the form. */
function filledIn(inputs: Inputs) {
  // 500 in and 200 out give a balance of 300; with either of them null the balance is null too,
  // since an unknown amount isn't the same as 0.
  const aldigiSivi = amountOf(inputs.aldigiSivi);
  const cikardigiSivi = amountOf(inputs.cikardigiSivi);
  return {
    siviTipi: inputs.siviTipi ?? null,
    baslangicSaat: inputs.baslangicSaat ?? null,
    bitisSaat: inputs.bitisSaat ?? null,
    siviCinsi: inputs.siviCinsi,
    aldigiSivi,
    cikardigiSivi,
    balans: aldigiSivi === null || cikardigiSivi === null ? null : aldigiSivi - cikardigiSivi,
    aciklama: inputs.aciklama ?? null,
  };
}

const LIST = 'medical/list/liquidTraceRecords';

const tellRefusal = () => notice('Başarısız', 'Sıvı Takip Formu Kaydedilemedi', { IsSuccess: false });

/**
 * Cuts by position and so needs a ten-character day: "05.03.2024" becomes "05.03.24".
 */
const shortDay = (day: string) => day.slice(0, 6) + day.slice(8);

export function AddLiquidTrace() {
  const { sureId } = useOpenPatient();
  // The day on view is the one that is sent.
  useDay();
  const held = useFormState(() => ({
    siviTipi: null,
    baslangicSaat: '00:00',
    bitisSaat: '00:00',
    siviCinsi: 'ml',
    aciklama: '',
  }));
  // `gun` is put in on each render and not kept in the state, so it moves on with the day. It is
  // for display: `filledIn` leaves it out, and `tarih` is stamped at sending.
  const form = { ...held, inputs: { ...held.inputs, gun: shortDay(today()) } };

  const submit = () => {
    if (!areWhole(form.inputs)) return;
    const create = async () =>
      HttpClient.Post('medical/create/liquidTraceRecord', {
        id: null,
        birimSevk: { id: await sureId('referralId') },
        tarih: formatDateTime(),
        ...filledIn(form.inputs),
      });
    save(create, {
      message: false,
      done: () => {
        notice(t('Success'), 'Sıvı Takip Formu Başarıyla Kaydedildi', { IsSuccess: true });
        goBack();
      },
      tellRefusal,
      // Covers a refusal that has a code but no message; one with a message gets no notice from
      // here.
      refused(failure) {
        const { errorCode, errorMessage } = errorBody(failure);
        if (errorCode && !errorMessage) tellRefusal();
      },
    });
  };

  return <CustomForm entries={newTrace} form={form} keep="never" submitText={t('Save')} onSubmit={submit} />;
}

/** A record as it was listed, which only whoever entered it may change or delete. */
export function LiquidTraceDetail() {
  const { data: trace } = useParams<{ data: LiquidTrace }>();
  const { sureId } = useOpenPatient();
  const user = useAppSelector(({ appState }) => appState.user);
  // `gun`, `balansi` and `ekleyen` are added for display beside the fields of the record;
  // `filledIn` picks its fields by name, so they aren't sent.
  const form = useFormState(() => ({
    ...trace,
    gun: datePart(trace?.tarih),
    balansi: numberText(trace?.balans),
    ekleyen: userName(trace?.ekul),
  }));
  const { inputs } = form;

  // Tells the user about the refusal itself, so callers just stop on false.
  const mayChange = () => {
    const own = isOwnRecord(trace, user);
    if (!own) nativeAlert(t('Error'), t('OnlyAddedEdit'));
    return own;
  };

  const submit = () => {
    if (!mayChange()) return;
    // Null, undefined and an empty text count as missing, whereas an amount of 0 is accepted.
    const needed = [inputs.aldigiSivi, inputs.cikardigiSivi, inputs.siviCinsi];
    if (needed.some((held) => (held ?? '') === '')) {
      nativeAlert(t('Error'), t('FillFiledsCompletely'));
      return;
    }
    if (!areWhole(inputs)) return;
    const change = async () => {
      // The record's own referral comes first; the open patient's is looked up just when the
      // record has none.
      const referralId = trace?.birimSevk?.id ?? (await sureId('referralId'));
      // Read again at sending, so the form is put over the record as the list holds it now and not
      // as it was when the detail opened.
      const newest = await recordInList<LiquidTrace & Inputs>(LIST, loadedId(trace?.id), [
        'birimSevk.id',
        referralId,
      ]);
      // `id` and `tarih` come from the record just read, so a change keeps the record's date.
      return HttpClient.Post('medical/update/liquidTraceRecord', {
        id: newest.id,
        birimSevk: { id: referralId },
        tarih: newest.tarih,
        ...filledIn(form.over(newest)),
      });
    };
    save(change, { form, message: false, done: goBack });
  };

  const erase = () => {
    if (!mayChange()) return;
    confirmDelete(() => HttpClient.Post(servicePath`medical/delete/liquidTraceRecord/${trace?.id}`), {
      message: false,
      done: goBack,
    });
  };

  return (
    <CustomForm
      entries={enteredTrace}
      form={form}
      keep="never"
      submitText={t('Save')}
      onSubmit={submit}
      onDelete={erase}
    />
  );
}
