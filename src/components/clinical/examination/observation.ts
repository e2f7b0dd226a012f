import { formatDateTime, withoutSeconds } from '@/core/records/dates';
import { codeName, type EnumItem, type Staff, staffName, type Unit } from '@/core/records/person';
import type { ObservationBed, PolyclinicRecordEnvelope } from '@/core/records/polyclinic';
import { type DayAndTimeValue, dayAndTimeOf, momentText } from './DayAndTime';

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

/** What "Evet" and "Hayır" change: an observation begins now. */
export const taken = ({ id }: EnumItem): Partial<Observation> =>
  id === 1 ? { observed: true, entry: dayAndTimeOf(withoutSeconds(formatDateTime())) } : { observed: false };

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
  if (!codeName(reasons, reason)) return 'Lütfen Müşahede Sebebi Giriniz!';
  if (!staffName(doctor)) return 'Lütfen Doktor Giriniz!';
  return unit?.adi ? undefined : 'Lütfen Müşahede Birim Giriniz!';
}

/** A patient under observation counts as a day case of the unit that examines. */
function dayCase({ gunubirlikInfo, birimSevk }: PolyclinicRecordEnvelope, observed: boolean) {
  const { birim, personel } = (observed ? birimSevk : gunubirlikInfo) ?? {};
  return {
    gunubirlik: observed ? 1 : gunubirlikInfo?.gunubirlik,
    birim: { id: birim?.id },
    personel: { id: personel?.id },
  };
}

/** What a save sends, for `updatePolyclinicRecord`; `userId` is who records it. */
export const observationChange = (
  record: PolyclinicRecordEnvelope,
  observation: Observation,
  userId: number | undefined,
) => ({
  poliklinik: {
    muayeneBitisTarihi: record.poliklinik?.muayeneBitisTarihi ?? '',
    boy: record.poliklinik?.boy,
    kilo: record.poliklinik?.kilo,
    musahadeyeAlindi: Number(observation.observed),
    musahadeGirisTarihi: momentText(observation.entry),
    musahadeCikisTarihi: momentText(observation.exit),
    musahadeEdenKullanici: { id: userId },
    musahadeSebebi: observation.reason,
    musadeAlinmaSebeb: observation.explanation,
    musahadeUzunKalisSebebi: observation.longStayReason,
    musahadeDoktor: { id: observation.doctor?.id },
    musahadeBirim: { id: observation.unit?.id },
    ...(observation.bed && { musahadeYatak: { id: observation.bed.id } }),
  },
  gunubirlikInfo: dayCase(record, observation.observed),
  poliklinikAcilNakil: { id: null, ustPoliklinikAcilNakilId: 0 },
});
