/*
 * Makes up a fixed number of staff announcements, lists them with a read mark, serves a single one
 * with PDF attachments and takes confirmations. A confirmation adds the account's id to the
 * announcement's `okuyanlar`, and the list works out `okundu` from it for whoever asks. The rows
 * run from the oldest to the newest, and both the months in the headings and the read marks rest
 * on that order.
 */
import { pdfBase64 } from '../data/pdf';
import { defineArea } from '../engine/area';

/**
 * The row as it is stored. `okundu` is not part of it, because it differs from user to user.
 */
type Announcement = {
  id: number;
  konu: string;
  aciklama: string;
  seviye: number;
  duyuru: string;
  ekler: string[];
  /** Accounts that have confirmed it. */
  okuyanlar: number[];
};

/**
 * Heading, text and, for some, the names of attachments. The number of subjects is the length of a
 * round, so adding one shifts both the months and the read marks.
 */
const subjects: [string, string, string[]?][] = [
  ['El hijyeni eğitimi', 'Perşembe 14.00, konferans salonu', ['El hijyeni kılavuzu']],
  ['Yeni nöbet çizelgesi yayımlandı', 'Gelecek ayın çizelgesi servis panolarında'],
  ['Sistem bakımı', 'Cumartesi 02.00-04.00 arası kesinti olabilir'],
  [
    'Düşme önleme haftası',
    'Risk değerlendirmelerini güncelleyiniz',
    ['Düşme önleme planı', 'Kontrol listesi'],
  ],
  ['Kan bankası çalışma saatleri', 'Acil istemler için 5050 numaralı hat'],
  ['İlaç güvenliği bildirimi', 'Görünüşü benzer ampuller için uyarı', ['Benzer ilaçlar listesi']],
  ['Yangın tatbikatı', 'Salı günü saat 10.00'],
  ['Ziyaret saatleri değişti', 'Yoğun bakım ziyaretleri 13.00-14.00'],
  ['Grip aşısı uygulaması', 'Çalışan sağlığı birimine başvurunuz'],
];

/**
 * With nine subjects this makes five full rounds and two announcements of a sixth, the oldest.
 */
const COUNT = 47;

/** What the hospital tells its staff; each user confirms for themselves. */
export const area = defineArea(({ random, now, collection }) => ({
  collections: {
    announcements: () =>
      random.times(COUNT, (index): Omit<Announcement, 'id'> => {
        // The subjects come round every second month; all but the newest bear theirs.
        const newer = COUNT - 1 - index;
        // Rounds count back from the newest. Index 20 has 26 newer ones, which gives round 2 and
        // subject 8, and so a month four months ago.
        const round = Math.floor(newer / subjects.length);
        const [konu, aciklama, ekler = []] = subjects[newer % subjects.length] ?? ['Duyuru', ''];
        // Without a day the date falls on the first, so that going back never slips over a short
        // month. Negative months run into the year before: four months before February is October.
        const month = new Date(now().getFullYear(), now().getMonth() - 2 * round).toLocaleDateString('tr', {
          month: 'long',
          year: 'numeric',
        });
        // `seviye` goes round from 1 to 4. The month is added to the heading only; the text in
        // `duyuru` keeps the plain subject.
        return {
          konu: round === 0 ? konu : `${konu} (${month})`,
          aciklama,
          seviye: (index % 4) + 1,
          duyuru: `<div class="duyuru"><font color="#333"><p><b>${konu}</b></p><p>${aciklama}.</p>
<ul><li>Tüm servis sorumlularının bilgisine sunulur.</li><li>Sorularınız için birim sorumlunuza başvurunuz.</li></ul></font></div>`,
          ekler,
          okuyanlar: [],
        };
      }),
  },
  lists: {
    'interactive/list/announcementReadRecords': {
      // All but the newest round have been read by everybody.
      from: ({ account }) =>
        collection<Announcement>('announcements').rows.map((row, index) => ({
          ...row,
          okundu: index < COUNT - subjects.length || row.okuyanlar.includes(account.id) ? 1 : 0,
        })),
      aliases: { 'd.okundu': 'okundu' },
      // `okundu` is there for queries, which call it `d.okundu`; it is not among the fields that
      // are sent.
      map: ({ id, konu, aciklama, seviye }) => ({ id, konu, aciklama, seviye }),
    },
  },
  gets: {
    'interactive/get/announcementReadRecord/:id': {
      from: 'announcements',
      // Attachments are stored as names only. Their ids are their places counted from 1, and the
      // PDF is made anew at each reading.
      map: ({ konu, duyuru, ekler }) => ({
        interaktifDuyuru: { konu, duyuru },
        interaktifDuyuruEkList: (ekler as string[]).map((ekAdi, index) => ({
          id: index + 1,
          ekAdi: `${ekAdi}.pdf`,
          ek: pdfBase64(ekAdi, [String(konu), 'Yeşilova Şehir Hastanesi']),
        })),
      }),
    },
  },
  answers: {
    'interactive/update/readAndUnderstand': ({ body, account }) => {
      // An unknown id is passed over and answered with null as well. Confirming twice enters the
      // account twice, which makes no difference to `includes`.
      collection<Announcement>('announcements').find(body.id)?.okuyanlar.push(account.id);
      return null;
    },
  },
}));
