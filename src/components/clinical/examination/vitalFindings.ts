import { datePart, parseDate, today } from '@/core/records/dates';
import { type AuditFields, userName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, dayRange, panel } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import type { PatientState } from '@/core/state/patientState';

/** Measurements stand as they were typed, without units. */
export interface VitalSigns extends AuditFields {
  id?: number;
  tansiyonBuyuk?: string;
  tansiyonKucuk?: string;
  nabiz?: string;
  ates?: string;
  solunum?: string;
  saturasyon?: string;
  spirometri?: string;
  sikayet?: string;
}

/** One measurement of a polyclinic referral. */
export interface PolyclinicVitalMeasurement extends VitalSigns {
  olcumZamani?: string;
  birimSevk?: { id?: number };
  hastaTriajId?: number;
  alerjiDurumu?: string;
}

interface TriageRecord extends VitalSigns {
  tarih?: string;
  boy?: number | string;
  kilo?: number | string;
}

/** What else a polyclinic has recorded for a referral. */
export interface OtherFindings {
  boy?: number | string | null;
  kilo?: number | string | null;
  vki?: number | string | null;
  poliklinikDigerBilgiDetayList?: PolyclinicVitalMeasurement[] | null;
}

export const getOtherFindings = (birimSevkId: number) =>
  dataOf(
    HttpClient.Post<OtherFindings | null>(
      servicePath`polyclinic/get/digerIslemBirimSevkListesi/${birimSevkId}`,
    ),
  );

/** Today's, and from the day of the referral on where the patient has waited over midnight. */
export const getTriage = (hastaId: number, referredAt = '') => {
  const referralDay = datePart(referredAt);
  const hasWaited = Number(parseDate(referralDay)) < Number(parseDate(today()));
  const [from, to] = dayRange('tarih', hasWaited ? referralDay : today(), today(), panel);
  return dataOf(
    HttpClient.Post<TriageRecord[] | null>('patientAssent/list/patientTriageList', {
      filter: [criterion('hastaGelis.hasta.id', hastaId), { index: 2, ...from }, { index: 3, ...to }],
    }),
  );
};

const row = <Record extends VitalSigns>(record: Record, time: string | undefined) => ({
  ...record,
  displayTime: time?.replace(' ', '-'),
  user: userName(record.ekul),
});

export type VitalFinding = ReturnType<typeof row<PolyclinicVitalMeasurement | TriageRecord>>;

/** When a patient who still waits was referred. The acceptance is that of when the patient was opened. */
export const waitingSince = ({ polyclinicRow, polyclinicRecord }: PatientState) => {
  const referral = polyclinicRecord?.birimSevk;
  return Number(polyclinicRow?.kabul ?? referral?.kabul) === 1 ? undefined : (referral?.sevkTarihi ?? '');
};

/** The newest first. */
export const byTime = <Record>(
  records: readonly Record[],
  timeOf: (record: Record) => string | undefined,
) => {
  const momentOf = (record: Record) => parseDate(timeOf(record))?.getTime() ?? 0;
  return [...records].sort((one, other) => momentOf(other) - momentOf(one));
};

/** A referral's measurements, the newest first; while the patient waits, the triage stands above them. */
export async function getPoliklnikData(
  birimSevkId: number,
  hastaId: number,
  waiting: string | undefined,
): Promise<VitalFinding[]> {
  const [triage, findings] = await Promise.all([
    waiting === undefined ? [] : getTriage(hastaId, waiting).catch(() => []),
    getOtherFindings(birimSevkId),
  ]);
  return [
    ...byTime(triage ?? [], ({ tarih }) => tarih).map((record) => row(record, record.tarih)),
    ...byTime(findings?.poliklinikDigerBilgiDetayList ?? [], ({ olcumZamani }) => olcumZamani).map((record) =>
      row(record, record.olcumZamani),
    ),
  ];
}
