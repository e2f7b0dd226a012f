import { parseDate } from '@/core/records/dates';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';

interface Stamp {
  caption: string;
  /** The stamp that it can't lie before. */
  after?: StampName;
}

/** The moments of a surgery, in the order by which the service numbers them from 1. */
export const stamps = {
  preOpBaslangicSaati: { caption: 'Pre-Op Baş. Saati:' },
  odaGirisSaati: { caption: 'Oda Giriş Saati:' },
  odaCikisSaati: { caption: 'Oda Çıkış Saati:', after: 'odaGirisSaati' },
  anesteziBaslangicSaati: { caption: 'Aneztesi Baş. Saati:' },
  ameliyatBaslangicSaati: { caption: 'Ameliyat Baş. Saati:' },
  anesteziBitisSaati: { caption: 'Aneztesi Bitiş Saati:', after: 'anesteziBaslangicSaati' },
  ameliyatBitisSaati: { caption: 'Ameliyat Bitiş Saati:', after: 'ameliyatBaslangicSaati' },
  postOpBaslangicSaati: { caption: 'Post-Op Baş. Saati:' },
  postOpBitisSaati: { caption: 'Post-Op Bitiş. Saati:', after: 'postOpBaslangicSaati' },
  temizlikBaslangicSaati: { caption: 'Temizlik Baş. Saati:' },
  temizlikBitisSaati: { caption: 'Temizlik Bitiş. Saati:', after: 'temizlikBaslangicSaati' },
} as const satisfies Record<string, { caption: string; after?: string }>;

export type StampName = keyof typeof stamps;
export type Moments = Partial<Record<StampName, string>>;

export const stampNames = Object.keys(stamps) as StampName[];
const codeOf = (name: StampName) => stampNames.indexOf(name) + 1;

/** They stand in the answer itself, beside `success`. */
export const loadMoments = async (requestId: number): Promise<Moments> =>
  (await HttpClient.Get<never, Moments>(servicePath`/surgery/get/ameliyatSaatGiris/${requestId}`)).data;

/** Of what has been picked, the first that would end before it began. */
export const misplaced = (held: Moments, picked: Moments): Stamp | undefined => {
  const moments = { ...held, ...picked };
  const name = stampNames.find((end) => {
    const { after: start }: Stamp = stamps[end];
    const from = start && parseDate(moments[start]);
    const until = parseDate(moments[end]);
    return start && (picked[start] || picked[end]) && from && until && until < from;
  });
  return name && stamps[name];
};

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
    ameliyatIstekId: requestId,
    ameliyatSaatIslem: codeOf(name),
    ameliyatBarkod: islemNo,
    // Whatever is stamped, its moment goes under this name.
    odaGirisSaat: moment,
  });
