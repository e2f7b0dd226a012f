import { readStoredJson } from '@/core/device/storage';
import type { UnitReferral } from '@/core/records/patient';
import type { Staff, Unit } from '@/core/records/person';

/** The open polyclinic or emergency record, as the lists that open one leave it on the device. */
export interface PolyclinicRecord {
  /** A code of `TriageTypeEnum`. */
  triaj?: number | string;
  birimSevk?: Omit<UnitReferral, 'birim'> & {
    takipNo?: string;
    birim?: Unit & { grubu?: number };
    hastaGelis?: { id?: number; acilGelisSekli?: number };
  };
  poliklinik?: {
    id?: number;
    musahadeBirim?: Unit;
    musahadeGirisTarihi?: string;
    musahadeDoktor?: Staff;
  };
}

/** Some writers encode the record twice. */
export async function readPolyclinicRecord(): Promise<PolyclinicRecord | undefined> {
  const stored = await readStoredJson<PolyclinicRecord | string>('polyclinicrecord');
  if (typeof stored !== 'string') return stored ?? undefined;
  try {
    return (JSON.parse(stored) as PolyclinicRecord | null) ?? undefined;
  } catch {
    return undefined;
  }
}
