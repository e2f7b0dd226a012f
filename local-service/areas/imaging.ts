/*
 * Generates two collections of imaging requests for stays and visits and answers the radiology
 * calls from them. The lists show the collections directly, while the report, viewer and document
 * answers first find one request by `risOrderId` or `accessionNumber` across both. What such a
 * request then yields depends on its own fields: its name selects the report text, and
 * `pacsGoruntu` decides whether a viewer address is given out. The viewer address leads back to an
 * answer of this same area, which returns a page instead of data.
 */
import { examinations, viewerPage } from '../data/examinations';
import { pdfBase64 } from '../data/pdf';
import { bare, defineArea, Page, refuse, type ServiceRequest } from '../engine/area';
import { showing, withUnsent } from '../engine/unsent';
import { same } from '../engine/values';
import type { Referral, Stay } from '../hospital';

/**
 * Holds just the fields that the lookups and documents read back; the generated rows carry more,
 * such as `risEntegrasyonTipi` and the order ids of heart and lung tests.
 */
type ImagingRequest = {
  risOrderId: number;
  accessionNumber: string;
  risOrderKodAdi: string;
  pacsGoruntu: number;
  birimSevk: Referral;
  istemTarihi: string;
};

const NO_IMAGE = 'Bu isteme ait Pacs görüntüsü bulunamadı';

const LISTED =
  'istemTarihi pacsGoruntu risOrderKodAdi risOrderId accessionNumber sftOrderId ekgOrderId ekoOrderId ekgOrderKabul ekoOrderKabul risEntegrasyonTipi';

/** An archive that sends its results as documents. */
const DOCUMENT_ARCHIVE = 8;

/** Imaging requests of patients: images in the archive's own viewer, reports, and results that are documents. */
export const area = defineArea(({ hospital, everyStay, everyVisit, random, collection }) => {
  // The accession number is the order id with a prefix, 123456 giving RD123456, so a lookup by
  // either field leads to the same request.
  const request = ({ klinik }: Stay, risOrderKodAdi: string) => {
    const risOrderId = random.int(100_000, 999_999);
    return {
      isteyenBirimSevk: klinik.birimSevk,
      risOrderId,
      sftOrderId: null,
      accessionNumber: `RD${risOrderId}`,
      risEntegrasyonTipi: 1,
      risOrderKodAdi,
      pacsGoruntu: random.chance(0.7) ? 1 : 0,
    };
  };
  // Runs on finished rows because `tarih` is not set by `request`; it comes with the rows from
  // `everyStay` and `everyVisit`. Request and acceptance date are both copies of it.
  const dated = <T extends { tarih: string }>(rows: T[]) =>
    rows.map((row) => ({ ...row, istemTarihi: row.tarih, lisKabulTarihi: row.tarih }));

  // Requests come before acceptances, so a lookup that could match in both collections returns the
  // one from `radiologyRequests`.
  const all = () =>
    ['radiologyRequests', 'radiologyAcceptances'].flatMap((name) => collection<ImagingRequest>(name).rows);
  // Path parameters are text while `risOrderId` is a number, hence `same` instead of a strict
  // comparison. An unknown number ends in a refusal with 404, so callers can use the row without a
  // check for null.
  const requestOf = (field: 'risOrderId' | 'accessionNumber', wanted: unknown) =>
    all().find((row) => same(row[field], wanted)) ?? refuse('İstem bulunamadı.', 'CORE-00011', 404);
  const pdfOf = ({ risOrderKodAdi, birimSevk, istemTarihi }: ImagingRequest) =>
    pdfBase64(risOrderKodAdi, [birimSevk.hastaGelis.hasta.kimlik.adiSoyadi, `İstem tarihi: ${istemTarihi}`]);
  const document = ({ params }: ServiceRequest) => pdfOf(requestOf('accessionNumber', params.number));

  return {
    collections: {
      radiologyRequests: () =>
        dated([
          ...everyStay([1, 6], (stay, index) => {
            const row = request(stay, random.pick(examinations).adi);
            // The third request of a stay comes from the document archive. Its `pacsGoruntu` is
            // set to 1 because `request` leaves it at 0 in about three cases of ten.
            if (index === 2) return { ...row, risEntegrasyonTipi: DOCUMENT_ARCHIVE, pacsGoruntu: 1 };
            return row;
          }),
          ...everyVisit([0, 2], (visit) => request(visit, random.pick(examinations).adi)),
        ]),
      radiologyAcceptances: () =>
        dated(
          everyStay([1, 4], (stay, index) => {
            // Indexed by the request's position in the stay: 0 is the electrocardiogram, 1 the
            // echocardiogram, and later positions give undefined. The entry is spread last below,
            // so that its name replaces the randomly picked examination.
            const heart = [
              { risOrderKodAdi: 'Elektrokardiyografi', ekgOrderId: 1, ekgOrderKabul: true },
              { risOrderKodAdi: 'Ekokardiyografi', ekoOrderId: 1, ekoOrderKabul: true },
            ][index];
            const row = request(stay, random.pick(examinations).adi);
            if (heart) return { ...row, pacsGoruntu: 1, ...heart };
            // The third acceptance is the lung function test, whose `sftOrderId` repeats the row's
            // own order id. From the fourth on, the picked examination stays and no image is
            // offered.
            return index === 2
              ? {
                  ...row,
                  risOrderKodAdi: 'Solunum fonksiyon testi',
                  sftOrderId: row.risOrderId,
                  pacsGoruntu: 1,
                }
              : { ...row, pacsGoruntu: 0 };
          }),
        ),
    },
    lists: {
      'radiology/get/radiologyInfoList': showing('radiologyRequests', LISTED),
      'radiology/get/radiologyRequestAcceptanceInfoList': showing('radiologyAcceptances', LISTED),
      'radiology/get/risIstekKabulHizmetInfoList': showing('radiologyAcceptances', LISTED),
      'radiology/list/radiologyReportResultsByOrderId/:risOrderId/:state': {
        from: ({ params }) => {
          const { risOrderId, risOrderKodAdi, istemTarihi, birimSevk } = requestOf(
            'risOrderId',
            params.risOrderId,
          );
          // Findings are found by the exact examination name, so a request whose name has no entry
          // in `examinations` gets an empty list, not an error. The remainder test depends on the
          // id alone, which keeps the answer stable between calls: 100004 has no report, 100005
          // can have one.
          const report = examinations.find(({ adi }) => adi === risOrderKodAdi);
          // Every fourth report is still being written.
          if (!report || risOrderId % 4 === 0) return [];
          // Without a radiologist on the staff, the report is approved by the person named in the
          // requesting referral.
          const radiologists = hospital.staffOf('physician', 'radyoloji');
          return [
            {
              risRaporTuruDefault: 0,
              onayPersonel: radiologists[0] ?? birimSevk.personel,
              onayTarihi: istemTarihi,
              istemTarihi,
              raporTextByRapor: `<font face="Arial" color="#333399"><b>${risOrderKodAdi.toLocaleUpperCase('tr')}</b></font>
                <p><u>Bulgular</u><br>${report.bulgular}</p><p><u>Sonuç</u><br><b>${report.sonuc}</b></p>`,
            },
          ];
        },
        map: (report) => withUnsent(report, ['istemTarihi']),
      },
    },
    answers: {
      'GET radiology/get/radiologyPacsAddress/:risOrderId': ({ params, baseUrl }) => {
        // Just the value 1 leads to an address; otherwise the caller gets the refusal text. The
        // address carries the order id, by which the viewer answer below finds the request again.
        const { risOrderId, pacsGoruntu } = requestOf('risOrderId', params.risOrderId);
        return pacsGoruntu === 1 ? `${baseUrl}/api/archive/viewer/${risOrderId}` : refuse(NO_IMAGE);
      },
      'GET archive/viewer/:risOrderId': ({ params }) => {
        const { risOrderKodAdi, birimSevk } = requestOf('risOrderId', params.risOrderId);
        return new Page(viewerPage(`${birimSevk.hastaGelis.hasta.kimlik.adiSoyadi} · ${risOrderKodAdi}`));
      },
      'GET radiology/get/pacsFileExt/:risOrderId/:flag': ({ params }) =>
        bare(pdfOf(requestOf('risOrderId', params.risOrderId))),
      'GET radiology/get/radiologyPacsNonDicom/:number': document,
      'GET radiology/get/radiologyPacsPdf/:number': document,
    },
    open: ['archive/viewer/:risOrderId'],
  };
});
