import { laidOver } from '@/core/records/changes';
import { codeName, type EnumItem, type Staff, staffName, type Unit } from '@/core/records/person';
import { type ObservationBed, type PolyclinicRecordEnvelope, stayLength } from '@/core/records/polyclinic';
import { isSame } from '@/core/records/values';
import { sentBack } from '@/core/service/nulls';
import { type DayAndTimeValue, dayAndTimeOf, momentText, NO_MOMENT, presentMoment } from './DayAndTime';

/** A patient's stay under observation, as the form holds it. */
export interface Observation {
  observed: boolean;
  entry: DayAndTimeValue;
  exit: DayAndTimeValue;
  unit?: Unit;
  doctor?: Staff;
  bed?: ObservationBed;
  reason?: number;
  explanation: string;
  longStayReason: string;
}

export function observationOf({ poliklinik = {} }: PolyclinicRecordEnvelope): Observation {
  return {
    observed: poliklinik.musahadeyeAlindi === 1,
    entry: dayAndTimeOf(poliklinik.musahadeGirisTarihi),
    exit: dayAndTimeOf(poliklinik.musahadeCikisTarihi),
    unit: poliklinik.musahadeBirim,
    doctor: poliklinik.musahadeDoktor,
    bed: poliklinik.musahadeYatak,
    reason: poliklinik.musahadeSebebi,
    explanation: poliklinik.musadeAlinmaSebeb ?? '',
    longStayReason: poliklinik.musahadeUzunKalisSebebi ?? '',
  };
}

/** The reason that is explained in words. */
const OTHER_REASON = 5;

export const isExplained = ({ reason }: Observation) => reason === OTHER_REASON;

/**
 * The newest observation with what its user has changed: it was `before`, and is `now` as the user wants it. Once something
 * has been sent, it is `compared` with that.
 */
export function observationOver(
  newest: Observation,
  before: Observation,
  now: Observation,
  compared = before,
): Observation {
  const unexplained = isExplained(before) ? '' : before.explanation;
  const merged = laidOver(newest, compared, isExplained(now) ? now : { ...now, explanation: unexplained });
  return {
    ...merged,
    // Another unit has other beds, and another observation has another end.
    ...(!isSame(before.unit, now.unit) && { bed: now.bed }),
    ...(!before.observed && now.observed && { exit: now.exit }),
  };
}

const isGoingOn = ({ entry, exit }: Observation) => Boolean(entry.day) && !exit.day;

/**
 * What "Evet" and "Hayır" change: an observation begins now, unless one is going on, be it by the record or because it has
 * been entered just now. The record's was `before`.
 */
export function taken({ id }: EnumItem, before: Observation, now: Observation): Partial<Observation> {
  if (id !== 1) return { observed: false };
  const goesOn =
    (before.observed && isGoingOn(before)) || (!isSame(before.entry, now.entry) && isGoingOn(now));
  return {
    observed: true,
    ...(!goesOn && { entry: presentMoment(), exit: NO_MOMENT }),
  };
}

const isAnother = (one: Observation, before: Observation) =>
  one.observed && (!before.observed || (!isGoingOn(before) && !isSame(one.entry, before.entry)));

/** Whether a colleague has begun an observation since the record was as `before`, and the user begins one `now`, too. */
export const isBegunTwice = (newest: Observation, before: Observation, now: Observation) =>
  isAnother(newest, before) && isAnother(now, before);

/** Empty while one of the two times is missing. */
export const lengthOf = ({ entry, exit }: Observation) => stayLength(momentText(entry), momentText(exit));

/** Nothing for a bed whose room isn't known. */
export function bedText({ odaNo, oda, yatakNo = '' }: ObservationBed = {}) {
  const room = odaNo ?? oda?.odaNo;
  return room === undefined ? '' : `Oda : ${room} - Yatak: ${yatakNo}`;
}

/** What is missing for a save, one thing at a time. */
export function missingOf(
  { reason, doctor, unit }: Observation,
  reasons: readonly EnumItem[],
): string | undefined {
  // While the list is missing, a reason that the record has still is one.
  const hasReason = reasons.length > 0 ? codeName(reasons, reason) : (reason ?? '') !== '';
  if (!hasReason) return 'Lütfen Müşahede Sebebi Giriniz!';
  if (!staffName(doctor)) return 'Lütfen Doktor Giriniz!';
  return unit?.adi ? undefined : 'Lütfen Müşahede Birim Giriniz!';
}

/** Whoever is taken under observation becomes a day case of the unit that examines. A later change keeps what was made of it. */
function dayCase({ gunubirlikInfo, birimSevk, poliklinik }: PolyclinicRecordEnvelope, observed: boolean) {
  const goesOn = poliklinik?.musahadeyeAlindi === 1 && gunubirlikInfo?.gunubirlik === 1;
  const begins = observed && !goesOn;
  const { birim, personel } = (begins ? birimSevk : gunubirlikInfo) ?? {};
  return {
    ...(begins ? { gunubirlik: 1 } : sentBack(gunubirlikInfo, 'gunubirlik')),
    birim: { id: birim?.id },
    personel: { id: personel?.id },
  };
}

interface Recording {
  /** The signed-in user's account. */
  userId?: number;
  /** The account of whoever took the patient in, where that is known. */
  observerId?: number;
  /** Consultants send no measures; they name nobody in place of a missing observer, and always a bed. */
  ofConsultation?: boolean;
}

/** What a save sends, for `updatePolyclinicRecord`. */
export function observationChange(
  record: PolyclinicRecordEnvelope,
  observation: Observation,
  { userId, observerId, ofConsultation }: Recording,
) {
  const { poliklinik } = record;
  const { bed } = observation;
  return {
    poliklinik: {
      ...(!ofConsultation && {
        muayeneBitisTarihi: poliklinik?.muayeneBitisTarihi ?? '',
        ...sentBack(poliklinik, 'boy', 'kilo'),
      }),
      musahadeyeAlindi: Number(observation.observed),
      musahadeGirisTarihi: momentText(observation.entry),
      musahadeCikisTarihi: momentText(observation.exit),
      musahadeEdenKullanici: { id: observerId ?? (ofConsultation ? undefined : userId) },
      musahadeSebebi: observation.reason,
      musadeAlinmaSebeb: observation.explanation,
      musahadeUzunKalisSebebi: observation.longStayReason,
      musahadeDoktor: { id: observation.doctor?.id },
      musahadeBirim: { id: observation.unit?.id },
      // The bed of another unit is given up with it.
      ...((bed || poliklinik?.musahadeYatak || ofConsultation) && { musahadeYatak: { id: bed?.id } }),
    },
    gunubirlikInfo: dayCase(record, observation.observed),
    poliklinikAcilNakil: { id: null, ustPoliklinikAcilNakilId: 0 },
  };
}
