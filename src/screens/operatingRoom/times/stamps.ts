import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { loadedId } from '@/core/service/save';
import { bodyOf } from '@/core/service/useLoad';

/** The moments of a surgery, in the order by which the service numbers them from 1. */
export const stamps = {
  preOpBaslangicSaati: 'Pre-Op Baş. Saati:',
  odaGirisSaati: 'Oda Giriş Saati:',
  odaCikisSaati: 'Oda Çıkış Saati:',
  anesteziBaslangicSaati: 'Aneztesi Baş. Saati:',
  ameliyatBaslangicSaati: 'Ameliyat Baş. Saati:',
  anesteziBitisSaati: 'Aneztesi Bitiş Saati:',
  ameliyatBitisSaati: 'Ameliyat Bitiş Saati:',
  postOpBaslangicSaati: 'Post-Op Baş. Saati:',
  postOpBitisSaati: 'Post-Op Bitiş. Saati:',
  temizlikBaslangicSaati: 'Temizlik Baş. Saati:',
  temizlikBitisSaati: 'Temizlik Bitiş. Saati:',
} as const;

/** Where the sheet spells a caption out. */
export const sheetCaptions: Readonly<Record<StampName, string>> = {
  ...stamps,
  anesteziBaslangicSaati: 'Aneztesi Başlangıç Saati:',
  ameliyatBaslangicSaati: 'Ameliyat Başlangıç Saati:',
};

export type StampName = keyof typeof stamps;
export type Moments = Partial<Record<StampName, string>>;

export const stampNames = Object.keys(stamps) as StampName[];
const codeOf = (name: StampName) => stampNames.indexOf(name) + 1;

/** They stand in the answer itself, beside `success`. */
export const loadMoments = async (requestId: number): Promise<Moments> =>
  bodyOf(
    HttpClient.Get<never, Moments & { data: unknown }>(
      servicePath`/surgery/get/ameliyatSaatGiris/${requestId}`,
    ),
  );

interface StampedSurgery {
  requestId: number;
  referralId: number | undefined;
  islemNo: string | number | undefined;
}

export const sendMoment = (
  { requestId, referralId, islemNo }: StampedSurgery,
  name: StampName,
  moment: string,
) =>
  HttpClient.Post('/surgery/set/ameliyatSaatGiris', {
    ameliyatId: referralId,
    ameliyatIstekId: loadedId(requestId),
    ameliyatSaatIslem: codeOf(name),
    ameliyatBarkod: islemNo,
    // Whatever is stamped, its moment goes under this name.
    odaGirisSaat: moment,
  });
