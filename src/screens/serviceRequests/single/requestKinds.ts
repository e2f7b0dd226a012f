/*
 * Describes the two kinds of request that the single form can make, radiology and laboratory, as
 * plain objects which that form reads. groupOf finds the group whose services are offered,
 * getServiceList loads them, and checkedService builds the line for the rule check. Radiology adds
 * a record function for what is saved; laboratory has none, so its checked lines are saved
 * themselves.
 */
import { Modules } from '@/core/codes';
import type { UnitReferral } from '@/core/records/patient';
import { getLabProcessFormGroupList, getServiceListRequest } from '@/core/service/resultRequests';
import type { DoneWhen } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';

export interface ServiceEntry {
  detayList?: {
    id?: number;
    kodu?: string;
    koduAdi?: string;
    makro?: { hizmet?: { girisAciklamaZorunlu?: number } };
  };
}

interface RequestedService extends ServiceEntry {
  note: string;
}

export interface RequestKind {
  type: 'Radiology' | 'Laboratory';
  caption: string;
  /** The form group whose services are offered. */
  groupOf: (userId: number) => Promise<number | undefined>;
  /** What is saved, where it isn't what was checked. */
  record?: (service: RequestedService, referral: UnitReferral, time: string) => object;
  doneWhen?: DoneWhen;
}

/** The user's first form group of a kind. The central laboratory's stands in for all but radiology. */
async function getMerkezLaboratuvarId(userId: number, kind: string) {
  const groups = await dataOf(getLabProcessFormGroupList(userId));
  // The first match in the service's order wins. With group 1 marked merkezLaboratuvar and group 2
  // of the type RADIOLOGY, radiology gets 2 and laboratory gets 1.
  return groups?.find(
    ({ hizmetTuru, merkezLaboratuvar }) => hizmetTuru === kind || (merkezLaboratuvar && kind !== 'RADIOLOGY'),
  )?.id;
}

export const getServiceList = async (groupId: number) =>
  (await dataOf(getServiceListRequest<ServiceEntry>(groupId))) ?? [];

/**
 * Only the number 1 counts; a missing makro or hizmet means that no note is needed.
 */
export const needsNote = ({ detayList }: ServiceEntry) =>
  detayList?.makro?.hizmet?.girisAciklamaZorunlu === 1;

export const checkedService = ({ detayList }: ServiceEntry, referralId: number, istemTarihi: string) => ({
  makroKodu: detayList?.kodu,
  hastaHizmet: { istemTuru: 1, istemTarihi, birimSevk: { id: referralId } },
  hizmetGirisYapilanModul: Modules.KLINIK,
});

export const radiology: RequestKind = {
  type: 'Radiology',
  caption: 'Radiology',
  groupOf: (userId) => getMerkezLaboratuvarId(userId, 'RADIOLOGY'),
  doneWhen: 200,
  // Repeats the fields of the checked line and adds the note, the asking unit and fixed values.
  // The unit's id is undefined when the referral has no birim.
  record: (service, referral, istemTarihi) => ({
    makroKodu: service.detayList?.kodu,
    fromToplupanel: true,
    hastaHizmet: {
      faturaEngeli: 0,
      istemAciklama: service.note,
      istemTarihi,
      birimSevk: { id: referral.id },
      istemTuru: 1,
      isteyenBirim: { id: referral.birim?.id },
      miktar: 1,
      puan: 0,
    },
    hizmetAciklamaGirisiZorunlu: needsNote(service),
    hizmetGirisYapilanModul: Modules.KLINIK,
    kesiBoyut: null,
    kesiSayi: null,
    molekulerTetkikCokluOzelDurum: false,
  }),
};

export const laboratory: RequestKind = {
  type: 'Laboratory',
  caption: 'Lab',
  // The second name is tried, with a new request for the groups, only when the first finds no
  // group.
  groupOf: async (userId) =>
    (await getMerkezLaboratuvarId(userId, 'LABORATORY')) ??
    getMerkezLaboratuvarId(userId, 'Merkez Laboratuvar'),
};
