import { useState } from 'react';
import type { PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { useCompared } from '@/core/records/useCompared';
import { isSame } from '@/core/records/values';
import { useLoad } from '@/core/service/useLoad';
import { usePatientIds } from '@/core/state/openPatient';
import {
  type Examined,
  examinedInDoubt,
  examinedOf,
  examinedOver,
  VKIHesapla,
  wholeNumber,
} from './examination';
import { changedExamination } from './examinationBodies';
import { byTime, getOtherFindings, getTriage, type OtherFindings } from './vitalFindings';

async function newestMeasures(
  { birimSevk }: PolyclinicRecordEnvelope,
  patientId = 0,
): Promise<OtherFindings> {
  if (birimSevk?.kabul === 1) return (await getOtherFindings(birimSevk.id ?? 0)) ?? {};
  const triages = byTime((await getTriage(patientId, birimSevk?.sevkTarihi)) ?? [], ({ tarih }) => tarih);
  const weighed = triages.find(({ kilo }) => wholeNumber(kilo));
  // What nobody has measured isn't 0.
  return { boy: wholeNumber(weighed?.boy) || null, kilo: wholeNumber(weighed?.kilo) || null };
}

/**
 * What the physician records: the service's record and the newest height and weight, under everything that has been
 * picked or typed since. An answer that arrives late never replaces an entry.
 */
export function useExamined(record: PolyclinicRecordEnvelope) {
  const { patientId } = usePatientIds();
  const { data: measured, reload: measureAgain } = useLoad(
    () => newestMeasures(record, patientId),
    [record, patientId],
    {
      ready: patientId !== undefined,
    },
  );
  const [entered, setEntered] = useState<Partial<Examined>>({});
  const start = examinedOf(record, measured);
  const examined: Examined = { ...start, ...entered };
  if ('boy' in entered || 'kilo' in entered) examined.vki = VKIHesapla(examined.boy, examined.kilo);
  // Nobody sees the reason without the referral to the emergency unit.
  if (!examined.acilSevk) examined.acilSevkSebebi = start.acilSevk ? '' : start.acilSevkSebebi;

  const { before, form } = useCompared(start, examined, record, examinedInDoubt);
  const change = (patch: Partial<Examined>) => setEntered((now) => ({ ...now, ...patch }));

  /** What was measured when the form opened counts until somebody writes another height or weight into the record. */
  const isMeasuredSince = ({ poliklinik: newest }: PolyclinicRecordEnvelope) =>
    !isSame(newest?.boy, record.poliklinik?.boy) || !isSame(newest?.kilo, record.poliklinik?.kilo);
  const startingWith = (newest: PolyclinicRecordEnvelope) =>
    examinedOf(newest, isMeasuredSince(newest) ? undefined : measured);
  /** What the form would hold had it begun with the newest record. */
  const over = (newest: PolyclinicRecordEnvelope) => examinedOver(startingWith(newest), before, examined);
  /** What a save sends, for `updatePolyclinicRecord`. */
  const changeOf = (newest: PolyclinicRecordEnvelope) =>
    changedExamination(newest, startingWith(newest), over(newest));
  /** For a record that takes this one's place: what has been entered is a change of that one, all but who examines, and when. */
  const enterInto = (newest: PolyclinicRecordEnvelope) => {
    const was: Partial<Examined> = startingWith(newest);
    const { kabulTarihi, doctor, assistant, ...now } = over(newest);
    const changed = Object.entries(now).filter(
      ([name, value]) => JSON.stringify(value) !== JSON.stringify(was[name as keyof Examined]),
    );
    setEntered(Object.fromEntries(changed));
  };
  return { examined, change, entered, over, changeOf, enterInto, measureAgain, form };
}

export interface ExaminedProps {
  examined: Examined;
  change: (patch: Partial<Examined>) => void;
  editing: boolean;
}
