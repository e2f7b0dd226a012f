import { createContext, useContext } from 'react';
import type { PatientPanel } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import type { Surgery } from '../surgery';

interface OpenSurgery {
  surgery: Surgery;
  /** As its user has asked for it last. */
  seen?: Surgery;
  /** Its acceptance has been taken back. */
  onCancelled?: () => void;
  reload?: () => void;
}

/** The surgery whose tabs are on view. */
export const SurgeryContext = createContext<OpenSurgery>({ surgery: {} });

export const useOpenSurgery = () => useContext(SurgeryContext);

/** By the patient's referral to the operating room; empty while nothing is recorded. */
export const loadSurgery = async (referralId: number): Promise<Surgery> =>
  (await dataOf(HttpClient.Get<Surgery | null>(servicePath`surgery/get/surgeryDetail/${referralId}`))) ?? {};

export const loadPanel = (referralId: number) =>
  dataOf(
    HttpClient.Get<PatientPanel | null>(
      servicePath`patientAssent/get/hastaGelisPanelInfoByBirimSevkId/${referralId}`,
    ),
  );

export const loadBloodGroups = () =>
  dataOf(HttpClient.Get<EnumItem[]>('system/list/enumByTypeCoreTag/KanGrubu'));
