/*
 * Fills two collections with random sample rows and serves them under request paths. The pathology
 * paths are declared as views of their collection, while listing and deleting services is answered
 * by functions of their own. The service list narrows the stored rows to one referral, runs the
 * sent query on them and only then reduces the rows to the fields a client gets.
 */
import { defineArea, envelope, type ServiceRequest } from '../engine/area';
import { type ListQuery, runQuery } from '../engine/listQuery';
import { showing, withOnly } from '../engine/unsent';
import { same } from '../engine/values';
import type { Referral, Stay } from '../hospital';

const services = [
  'Yatak ücreti',
  'Hasta başı glukoz ölçümü',
  'IV ilaç uygulama',
  'Yara pansumanı',
  'Tam kan sayımı',
  'EKG çekimi',
  'Damar yolu açılması',
  'Ağız içi, diş eti ve mukozaya yönelik bakım ve antiseptik uygulama',
];

const OF_A_SERVICE =
  'id onay makroKoduAdi istemTarihi isteyenBirim isteyenPersonel yapanBirim yapanPersonel ekul miktar onayTarihi'.split(
    ' ',
  );

/**
 * One entry is picked as a whole, so that the report type, the macroscopic text and the history
 * fit together.
 */
const specimens = [
  {
    raporTuru: { id: 1, adi: 'Biyopsi' },
    makroskopi:
      '1,2 x 0,8 x 0,4 cm ölçülerinde, gri-beyaz renkte, orta sertlikte doku örneği. Tamamı takibe alındı.',
    klinikOyku: 'İki aydır süren karın ağrısı ve kilo kaybı. Endoskopide antrumda ülsere lezyon izlenmiş.',
  },
  {
    raporTuru: { id: 2, adi: 'Sitoloji' },
    makroskopi: '30 ml sarı renkli, bulanık sıvı. Dört adet yayma hazırlandı.',
    klinikOyku: 'Sağ plevral efüzyon.',
  },
  { raporTuru: { id: 3, adi: 'Frozen' }, makroskopi: '2 cm çaplı nodüler doku.', klinikOyku: '' },
];

/** Services and pathology reports asked for during a stay. */
export const area = defineArea(({ hospital, everyStay, everyVisit, random, at, collection }) => ({
  collections: {
    patientServices: () => {
      const service = ({ klinik: { birimSevk } }: Stay) => {
        // The two draws are independent. Without the first, yapanBirim and yapanPersonel are both
        // null; without the second, onay is false and onayTarihi null.
        const performed = random.chance(0.7);
        const approved = random.chance(0.6);
        const nurse = random.pick(hospital.nursesOf(birimSevk));
        return {
          makroKoduAdi: `${random.int(520_000, 540_000)} ${random.pick(services)}`,
          isteyenBirim: birimSevk.birim.adi,
          isteyenPersonel: birimSevk.personel.adiSoyadi,
          yapanBirim: performed ? birimSevk.birim.adi : null,
          yapanPersonel: performed ? nurse.adiSoyadi : null,
          miktar: random.int(1, 3),
          onay: approved,
          onayTarihi: approved ? at(-0.1) : null,
        };
      };
      // The callback does not return tarih, so the request date can be copied from it only in this
      // second pass.
      return [...everyStay([2, 24], service), ...everyVisit([0, 7], service)].map((row) => ({
        ...row,
        istemTarihi: row.tarih,
      }));
    },

    // The status is drawn first because the approval date hangs on it: only raporDurum 2 gets a
    // date, while 0, 1 and 3 keep null.
    pathologyReports: () =>
      everyStay([0, 2], ({ klinik }) => ({
        patTalep: { hastaBirimSevk: klinik.birimSevk },
        ...random.pick(specimens),
        raporDurum: random.int(0, 3),
      })).map((row) => ({ ...row, onayTarihi: row.raporDurum === 2 ? at(-random.decimal(0.1, 0.3)) : null })),
  },
  lists: {
    'pathology/list/clinicPathologyReports': showing('pathologyReports', 'id etar onayTarihi raporTuru'),
  },
  gets: { 'pathology/get/pathologyRecord/:id': showing('pathologyReports', 'makroskopi klinikOyku') },
  answers: {
    'medical/list/patientServices/:hastaGelisId/:birimSevkId': ({
      params,
      body,
    }: ServiceRequest<ListQuery>) => {
      // The referral alone decides; hastaGelisId from the path is not read. Filtering comes before
      // the query, so count covers this referral's rows and not the whole collection.
      const own = collection<{ birimSevk: Referral }>('patientServices').rows.filter(({ birimSevk }) =>
        same(birimSevk.id, params.birimSevkId),
      );
      const { rows, count } = runQuery(own, body);
      // The fields are cut after the query, which therefore still works on whole rows.
      return envelope({ data: rows.map((row) => withOnly(row, OF_A_SERVICE)), count });
    },
    'medical/delete/patientServices': ({ body }: ServiceRequest<{ hastaHizmetList?: number[] }>) => {
      // A body without hastaHizmetList removes nothing.
      for (const id of body.hastaHizmetList ?? []) collection('patientServices').remove(id);
    },
  },
}));
