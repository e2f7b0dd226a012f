import { type Inputs, idsOf } from '@/components/engines/form/inputs';
import type { Staff, Unit } from '@/core/records/person';
import { getPatientTransferTraceNew } from '@/core/service/nursingRequests';
import { recordOf } from '@/core/service/recordOf';

/** The hand-over of a patient from one unit to another, with what each side has noted. */
export interface PatientTransferTraceRecord extends Inputs {
  id: number;
  etar?: string;
  girisTarihi?: string | null;
  teslimEdenPersonel?: Staff | null;
  teslimAlanPersonel?: Staff | null;
  ayrildigiBirim?: Unit | null;
  kabulEdilenBirim?: Unit | null;
}

/** How many drains there were at a time, and what they had drained. */
export interface TransferDrainEntry {
  id: number;
  tarih?: string;
  drenSayisi?: number | string | null;
  drenajMiktari?: number | string | null;
  aciklama?: string;
}

export interface PatientTransferTraceEnvelope {
  hastaTransferTakipYeni: PatientTransferTraceRecord;
  drenList?: TransferDrainEntry[] | null;
}

export const UPDATE_HAND_OVER = 'nurse/update/new/patientTransferTrace';

export const getHandOver = getPatientTransferTraceNew<PatientTransferTraceEnvelope>;

export const readHandOver = (id: number) => recordOf(getHandOver(id), 'hastaTransferTakipYeni');

/** Of people and units the service wants the id, and nothing where there is none. */
export function reference(record: unknown) {
  const [id] = idsOf(record);
  return id === undefined ? null : { id };
}

/** A record as the service takes it back. */
export const sentHandOver = ({ hemsireGozlem: _, ...record }: Inputs): Inputs => {
  const { teslimEdenPersonel, teslimAlanPersonel, ayrildigiBirim, kabulEdilenBirim } = record;
  return {
    ...record,
    teslimEdenPersonel: reference(teslimEdenPersonel),
    teslimAlanPersonel: reference(teslimAlanPersonel),
    ayrildigiBirim: reference(ayrildigiBirim),
    kabulEdilenBirim: reference(kabulEdilenBirim),
  };
};

/**
 * The body for a change of a hand-over or of its drains, which travel with it. Two nurses fill in one record: it is
 * read anew, so that neither side puts the other's notes back to what they were.
 */
export async function changedHandOver(
  id: number,
  {
    changes,
    drains,
  }: {
    changes?: (stored: PatientTransferTraceRecord) => Inputs;
    drains?: (stored: PatientTransferTraceEnvelope) => Inputs;
  },
): Promise<Inputs> {
  const whole = await readHandOver(id);
  const { hastaTransferTakipYeni: stored } = whole;
  return { ...drains?.(whole), hastaTransferTakipYeni: sentHandOver({ ...stored, ...changes?.(stored) }) };
}
