import { Modules } from '@/core/codes';
import type { RequestFormGroup } from '@/core/service/resultRequests';
import type { RequestTarget } from '../useRequestTarget';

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
  groupOf: (groups: readonly RequestFormGroup[]) => RequestFormGroup | undefined;
  /** What is saved, where it isn't what was checked. */
  record?: (service: RequestedService, referral: RequestTarget['referral'], time: string) => object;
}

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
  groupOf: (groups) => groups.find(({ hizmetTuru }) => hizmetTuru === 'RADIOLOGY'),
  record: (service, referral, istemTarihi) => ({
    makroKodu: service.detayList?.kodu,
    fromToplupanel: true,
    hastaHizmet: {
      faturaEngeli: 0,
      istemAciklama: service.note,
      istemTarihi,
      birimSevk: { id: referral?.id },
      istemTuru: 1,
      isteyenBirim: { id: referral?.birim?.id },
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
  groupOf: (groups) =>
    groups.find(({ hizmetTuru, merkezLaboratuvar }) => hizmetTuru === 'LABORATORY' || merkezLaboratuvar) ??
    groups.find(({ hizmetTuru }) => hizmetTuru === 'Merkez Laboratuvar'),
};
