/*
 * Keeps documents for patients and gives them out as PDF. An upload is checked against the
 * referral and its patient before it is stored with its picture; opening a file turns that picture
 * into a PDF, or draws a page of text where there is none.
 */
import { pdfBase64, picturePdf } from '../data/pdf';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { same } from '../engine/values';
import type { Referral } from '../hospital';

type Attachment = {
  id: number;
  tarih: string;
  hasta: { id: number };
  birimSevk: Referral;
  evrakTuru: number;
  /** The picture as it was sent; the starting files are drawn when somebody opens them. */
  dosya?: string;
};
type Upload = {
  birimSevkIDList: number[];
  hastaId: number;
  dosyaAdi: string;
  dosya: string;
  evrakTuru: number;
};

/**
 * Ids start at 8801 and codes at 0, so 'Epikriz' has id 8802 and code '1'. Attachments keep the
 * code in evrakTuru, not the id.
 */
const documentTypes = [
  'Onam Formu',
  'Epikriz',
  'Dış Merkez Tetkik Sonucu',
  'Sevk Belgesi',
  'Kimlik Fotokopisi',
  'Sağlık Kurulu Raporu',
  'Anestezi Öncesi Değerlendirme ve Bilgilendirilmiş Onam Belgesi',
].map((degerAdi, index) => ({ id: 8801 + index, degerKodu: String(index), degerAdi }));

/** Documents and photographs kept for a patient. */
export const area = defineArea(({ hospital, everyStay, random, at, collection }) => ({
  collections: {
    attachments: () =>
      everyStay([0, 4], ({ klinik }) => ({
        hasta: klinik.birimSevk.hastaGelis.hasta,
        evrakTuru: random.int(0, documentTypes.length - 1),
      })),
  },
  lists: {
    'medical/list/unitAttachments': {
      from: 'attachments',
      // Leaves out the picture and the patient, which the list doesn't show.
      map: ({ id, tarih, ekul, evrakTuru }) => ({ id, tarih, ekul, evrakTuru }),
    },
  },
  deletes: { 'medical/delete/digitalFile/:id': 'attachments' },
  answers: {
    'GET administration/list/patientTubeStatus/99': () => ({ alanReferansDegerList: documentTypes }),

    'GET medical/get/digitalFile/:id': ({ params }) => {
      const file = collection<Attachment>('attachments').find(params.id) ?? refuse('Dosya bulunamadı.');
      // The code is text here and a number on drawn attachments, so they are compared through
      // same.
      const type = documentTypes.find(({ degerKodu }) => same(degerKodu, file.evrakTuru));
      const { adiSoyadi } = file.birimSevk.hastaGelis.hasta.kimlik;
      // The page of text is also used when picturePdf gives nothing for the kept picture.
      return (
        (file.dosya && picturePdf(file.dosya)) ||
        pdfBase64(type?.degerAdi ?? 'Belge', [adiSoyadi, file.birimSevk.birim.adi, file.tarih])
      );
    },

    'medical/create/digitalFile': ({ body, account }: ServiceRequest<Upload>) => {
      const { birimSevkIDList, hastaId, dosya, evrakTuru } = body;
      // Only the first referral of the list is used, and an empty or absent list is refused.
      const birimSevk = hospital.referral(birimSevkIDList?.[0]) ?? refuse('Birim sevki bulunamadı.');
      const { hasta } = birimSevk.hastaGelis;
      // The patient is taken from the referral; the sent hastaId only has to agree with it.
      if (!same(hasta.id, hastaId)) return refuse('Birim sevki bu hastaya ait değil.');
      if (!dosya) return refuse('Dosya boş.');
      collection('attachments').create({ hasta, birimSevk, evrakTuru, dosya, tarih: at() }, account);
      return null;
    },
  },
}));
