import { type Diagnosis, MAIN_TYPE } from '@/components/clinical/diagnoses/diagnoses';
import { inDoubt, laidOver } from '@/core/records/changes';
import { parseDate, withoutSeconds } from '@/core/records/dates';
import { readNumber } from '@/core/records/numbers';
import type { DoctorNotes, PatientPanel } from '@/core/records/patient';
import type { EnumItem, Staff } from '@/core/records/person';
import type { Examination, PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { bmiHesapla } from '@/core/scores';
import { noteOver } from './noteOver';
import type { OtherFindings } from './vitalFindings';

/** The physician's notes in the order in which they are written, with their text keys. */
export const noteTitles = {
  sikayet: 'Complaint',
  hikaye: 'Story',
  ozgecmis: 'Background',
  soygecmis: 'FamilyHistory',
  fizikiMuayene: 'PhysicalExamination',
  kararTedavi: 'DecisionTreatment',
} as const satisfies Partial<Record<keyof DoctorNotes, string>>;

export type NoteName = keyof typeof noteTitles;
export type Notes = Record<NoteName, string>;

const mapNotes = (textOf: (name: NoteName) => string) =>
  Object.fromEntries(Object.keys(noteTitles).map((name) => [name, textOf(name as NoteName)])) as Notes;

export interface ExaminationDiagnosis {
  /** Of the patient's diagnosis; a new one has none yet. */
  id?: number;
  tani: Partial<EnumItem> & { kodu?: string };
  taniTipi: number;
}

type Measure = number | string;

/** What a physician records in an examination, as the form holds it. */
export interface Examined {
  kabulTarihi: string;
  doctor?: Staff;
  assistant?: Staff;
  triaj: number | null;
  diagnoses: readonly ExaminationDiagnosis[];
  notes: Notes;
  /** What the record may hold in their place, after answers that got lost. */
  doubtedNotes?: readonly Notes[];
  /** Why the examination began late; null while the record names no reason, 0 once one is taken back. */
  lateReason: number | null;
  /** In centimetres and kilograms, as the service has them until they are typed; empty while unknown. */
  boy: Measure;
  kilo: Measure;
  vki: string | number;
  alkol: string;
  zorHavayolu: boolean;
  acilSevk: boolean;
  acilSevkSebebi: string;
}

/** Diagnoses that come with one of these need a form which only the web application has. */
const FORM_MARKS = [
  'msvs',
  'taniTuruList',
  'yuksekRiskliGebelik',
  'meslekHastaligi',
  'nutrisyonTestFormuZorunlu',
] as const;

type FoundDiagnosis = Diagnosis & Partial<Record<(typeof FORM_MARKS)[number], unknown>>;

/** The diagnoses with the picked ones behind them; nothing when one of those needs a form. */
export function withDiagnoses(
  present: readonly ExaminationDiagnosis[],
  picked: readonly FoundDiagnosis[],
): ExaminationDiagnosis[] | undefined {
  if (picked.some((row) => FORM_MARKS.some((mark) => Boolean(row[mark])))) return undefined;
  const known = new Set(present.map(({ tani }) => tani.id));
  const added = picked.filter(({ id }) => !known.has(id));
  return [
    ...present,
    ...added.map(({ id, kodu, adi }) => ({ tani: { id, kodu, adi }, taniTipi: MAIN_TYPE })),
  ];
}

export const wholeNumber = (value: unknown): number | '' => {
  const number = Number.parseInt(String(value ?? ''), 10);
  return Number.isNaN(number) ? '' : number;
};

/** What the form starts with. */
export function examinedOf(record: PolyclinicRecordEnvelope, measured: OtherFindings = {}): Examined {
  const { poliklinik = {}, birimSevk, hastaTaniInfoList, triaj, zorHavayolu } = record;
  const notes = birimSevk?.birimSevkDoktorNotlar;
  const boy = measured.boy ?? poliklinik.boy ?? '';
  const kilo = measured.kilo ?? poliklinik.kilo ?? '';
  return {
    kabulTarihi: poliklinik.kabulTarihi ?? '',
    doctor: birimSevk?.personel,
    assistant: poliklinik.asistan,
    triaj: triaj === undefined ? null : Number(triaj),
    diagnoses: (hastaTaniInfoList ?? []).map(({ hastaTani }) => ({
      id: hastaTani?.id,
      tani: { id: hastaTani?.tani?.id, kodu: hastaTani?.tani?.kodu, adi: hastaTani?.tani?.adi },
      taniTipi: hastaTani?.taniTipi || MAIN_TYPE,
    })),
    notes: mapNotes((name) => notes?.[name] ?? ''),
    lateReason: poliklinik.muayeneGecBaslamaNeden ?? null,
    boy,
    kilo,
    vki: measured.vki ?? (boy && kilo ? VKIHesapla(boy, kilo) : ''),
    alkol: poliklinik.alkol ?? '',
    zorHavayolu: zorHavayolu === 1,
    acilSevk: poliklinik.acilSevk === 1,
    acilSevkSebebi: poliklinik.acilSevkSebebi ?? '',
  };
}

/** Of one diagnosis; a changed type gives it another id, and what has just been added has none. */
function entriesOf(diagnosis: ExaminationDiagnosis, list: readonly ExaminationDiagnosis[]) {
  const same = list.filter(({ id }) => id !== undefined && id === diagnosis.id);
  return same.length > 0 ? same : list.filter(({ tani }) => tani.id === diagnosis.tani.id);
}

/** The patient's diagnoses as they are by now, with those that the physician has added, taken out or given another type. */
function diagnosesOver(
  newest: readonly ExaminationDiagnosis[],
  before: readonly ExaminationDiagnosis[],
  now: readonly ExaminationDiagnosis[],
): ExaminationDiagnosis[] {
  const kept = newest.flatMap((one) => {
    const was = entriesOf(one, before);
    const [is] = entriesOf(one, now);
    if (was.length > 0 && !is) return [];
    return [
      is && was.some(({ taniTipi }) => taniTipi !== is.taniTipi) ? { ...one, taniTipi: is.taniTipi } : one,
    ];
  });
  const added = now.filter(
    ({ id, tani }) => id === undefined && !kept.some((one) => one.tani.id === tani.id),
  );
  return [...kept, ...added];
}

/**
 * What the form would hold had it begun with the `newest` record: it was `before` when the physician began, and is `now`
 * as the physician wants it. Each note counts by itself, and one that a colleague has written, too, holds both texts.
 */
export function examinedOver(newest: Examined, before: Examined, now: Examined): Examined {
  const merged = laidOver(newest, before, now);
  const { boy, kilo } = merged;
  const known = [before.notes, ...(before.doubtedNotes ?? [])];
  const noteOf = (name: NoteName) =>
    noteOver(
      newest.notes[name],
      known.map((notes) => notes[name]),
      now.notes[name],
    );
  return {
    ...merged,
    notes: mapNotes(noteOf),
    diagnoses: diagnosesOver(newest.diagnoses, before.diagnoses, now.diagnoses),
    vki: boy === newest.boy && kilo === newest.kilo ? newest.vki : VKIHesapla(boy, kilo),
  };
}

/** What the next change is compared with once the answer to this one got lost. */
export const examinedInDoubt = (before: Examined, sent: Examined): Examined => ({
  ...inDoubt(before, sent),
  notes: before.notes,
  doubtedNotes: [...(before.doubtedNotes ?? []), sent.notes],
  diagnoses: [...before.diagnoses, ...sent.diagnoses],
});

/** Height and weight as they are typed: whole numbers, and none above the limit. */
export const typedMeasure = (text: string, most: number) =>
  Math.max(0, Math.min(most, Number.parseInt(text.replace(',', '.'), 10) || 0));

/** The body-mass index from centimetres and kilograms, as the service takes it: 0.00 until both are there. */
export function VKIHesapla(...measures: [boy: Measure, kilo: Measure]): string {
  const [boy, kilo] = measures.map(readNumber);
  if (!boy || !kilo) return '0.00';
  const index = bmiHesapla(boy, kilo);
  return index === 'NaN' ? '' : index;
}

/** Whole hours since the minute that is named; NaN when the text names none, so that every comparison is false. */
export const hoursSince = (text: string | null | undefined) =>
  Math.trunc((Date.now() - (parseDate(withoutSeconds(text ?? ''))?.getTime() ?? Number.NaN)) / 3_600_000);

/** Whole hours since the patient was taken into observation; NaN also where that has been taken back. */
export const hoursObserved = ({ musahadeyeAlindi, musahadeGirisTarihi }: Examination = {}) =>
  musahadeyeAlindi === 0 ? Number.NaN : hoursSince(musahadeGirisTarihi);

const PSYCHIATRY = ['1400', '1600'];

/** Only psychiatrists read what was written about psychiatric patients. */
export const hidesNotes = (unitSpeciality: string | undefined, ownSpeciality: string | undefined) =>
  PSYCHIATRY.includes(String(unitSpeciality)) && !PSYCHIATRY.includes(String(ownSpeciality));

/** What the physician must hear of when the examination opens. */
export function openingNotes(record: PolyclinicRecordEnvelope, patient: PatientPanel): string[] {
  const isOverdue = hoursObserved(record.poliklinik) > 6 && !record.poliklinik?.musahadeCikisTarihi?.trim();
  return [
    patient.hastaGelis?.aciklama,
    isOverdue && 'Müşahade Girişi 6 saati geçmiştir, müşahade sonlandırmayı unutmayınız!..',
  ].filter((note): note is string => Boolean(note));
}
