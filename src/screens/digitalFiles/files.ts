import { type AuditUser, uploaderName } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { criterion, listBody, sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { listPage, type Page } from '@/core/service/usePages';

export interface DigitalFileRecord {
  id: number;
  tarih?: string;
  ekul?: string | AuditUser;
  evrakTuru?: number;
}

export interface DocumentTypeItem {
  id: number;
  /** The code as text; files carry it as a number. */
  degerKodu: string;
  degerAdi: string;
}

const PAGE_SIZE = 5;

export async function getFileTypeList(): Promise<DocumentTypeItem[]> {
  const answer = await dataOf(
    HttpClient.Get<{ alanReferansDegerList?: DocumentTypeItem[] } | undefined>(
      'administration/list/patientTubeStatus/99',
    ),
  );
  return answer?.alanReferansDegerList ?? [];
}

/** The newest first. */
export async function getList(patientId: number | undefined, page: number): Promise<Page<DigitalFileRecord>> {
  const found = await listPage<DigitalFileRecord>(
    'medical/list/unitAttachments',
    listBody([criterion('hasta.id', patientId, { isEnum: false })], sortBy('id', 'DESC'), PAGE_SIZE),
    page,
  );
  // Many patients have four or five.
  return Number(found.count) <= PAGE_SIZE * page ? { ...found, next: undefined } : found;
}

/** A file comes back as a PDF document, whatever it was. */
export const getFileDetail = (id: number) =>
  dataOf(HttpClient.Get<string>(servicePath`medical/get/digitalFile/${id}`));

export const deleteFile = (id: number) => HttpClient.Post(servicePath`medical/delete/digitalFile/${id}`);

export interface Upload {
  referralId: number;
  patientId: number;
  picture: string;
  type: DocumentTypeItem;
}

export const postFile = ({ referralId, patientId, picture, type }: Upload) =>
  HttpClient.Post('medical/create/digitalFile', {
    birimSevkIDList: [referralId],
    hastaId: patientId,
    dosyaAdi: 'indir.jpg',
    dosya: picture,
    evrakTuru: Number.parseInt(type.degerKodu, 10),
  });

/** What the table shows of a file. */
export const fileRow = (
  { tarih, ekul, evrakTuru }: DigitalFileRecord,
  types: readonly DocumentTypeItem[],
) => ({
  tarih,
  ekul: uploaderName(ekul),
  evrakTuru: types.find(({ degerKodu }) => Number(degerKodu) === Number(evrakTuru))?.degerAdi,
});
