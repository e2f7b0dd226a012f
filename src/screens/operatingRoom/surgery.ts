import type { SurgeryRequest } from '@/components/clinical/safetyChecklists/surgery';
import type { Inpatient, UnitReferral } from '@/core/records/patient';
import type { EnumItem, Unit } from '@/core/records/person';

type Procedure = SurgeryRequest['makro1'];

/** The record of a surgery; before its acceptance it has neither an id nor a status. */
export interface Surgery {
  id?: number;
  /** Set once the surgery is accepted. */
  ameliyatDurumu?: number | null;
  protokolNo?: string;
  tarih?: string;
  /** The patient's referral to the operating room, and the one that it follows. */
  birimSevk?: UnitReferral & { ustBirimSevk?: UnitReferral };
  istek?: SurgeryRequest & { makro2?: Procedure; makro3?: Procedure; makro4?: Procedure };
  ameliyatSekli?: EnumItem;
  anesteziSekli?: number;
  ameliyatOzeti?: string;
  anesteziNotu?: string;
  asaSkoru?: number;
  yaraTipi?: number;
  /** The dose of the prophylaxis; 0 when there was none. */
  profilaksiDozu?: number;
  /** The operating table. */
  yatak?: Inpatient['yatak'] & { oda?: { birim?: Unit } };
  // 1 stands for yes.
  guvenliCerrahiKontrol?: number;
  posperatifSolunum?: number;
  guvenliDogumKontrol?: number;
  anesteziKomplikasyonKontrol?: number;
  robotikCerrahiIslem?: number;
  cKolluSkopiKullanim?: number;
}

/** A referral to an operating room, with what is recorded of the surgery so far. */
export interface SurgeryRecordRow extends UnitReferral {
  id: number;
  ameliyat?: Surgery;
  /** There once the request has a safe-surgery checklist. */
  guvenliCerrahiKontrol?: unknown;
}

export const isAccepted = (surgery: Pick<Surgery, 'ameliyatDurumu'> | null | undefined) =>
  Boolean(surgery?.ameliyatDurumu);
