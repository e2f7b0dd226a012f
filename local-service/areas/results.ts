import { defineArea } from '../engine/area';
import type { Stay } from '../hospital';

const examinations = [
  'Akciğer grafisi (PA)',
  'Batın ultrasonografisi',
  'Toraks BT (kontrastlı)',
  'Beyin MR',
  'Diz grafisi (iki yön)',
  'Karotis doppler',
];
const services = [
  'Yatak ücreti',
  'Hasta başı glukoz ölçümü',
  'IV ilaç uygulama',
  'Yara pansumanı',
  'Tam kan sayımı',
  'EKG çekimi',
  'Damar yolu açılması',
];

/** Results of a stay and the requests they answer: laboratory, imaging, services, pathology, consultations. */
export const area = defineArea(({ hospital, everyStay, random, at }) => {
  const request = ({ klinik }: Stay) => ({ isteyenBirimSevk: klinik.birimSevk });

  return {
    collections: {
      labAcceptances: () =>
        everyStay([1, 6], () => {
          const testAdet = random.int(3, 22);
          const done = random.chance(0.7);
          return {
            lisKabulId: random.int(100_000, 999_999),
            barkodNo: String(random.int(10_000_000, 99_999_999)),
            testAdet,
            tamamlananTestAdet: done ? testAdet : random.int(0, testAdet - 1),
            durum: done ? 'Onaylandı' : 'Çalışılıyor',
            tupDurum: done ? 5 : 3,
          };
        }).map((row) => ({ ...row, lisKabulTarihi: row.tarih })),

      radiologyRequests: () =>
        everyStay([0, 4], (stay) => {
          const risOrderId = random.int(100_000, 999_999);
          return {
            ...request(stay),
            risOrderId,
            sftOrderId: 0,
            accessionNumber: `RD${risOrderId}`,
            risEntegrasyonTipi: 1,
            risOrderKodAdi: random.pick(examinations),
            pacsGoruntu: random.chance(0.7) ? 1 : 0,
          };
        }).map((row) => ({ ...row, istemTarihi: row.tarih })),

      radiologyAcceptances: () =>
        everyStay([0, 3], (stay, index) => ({
          ...request(stay),
          risOrderId: random.int(100_000, 999_999),
          risOrderKodAdi: ['Elektrokardiyografi', 'Ekokardiyografi'][index] ?? random.pick(examinations),
          ...[
            { ekgOrderId: 1, ekgOrderKabul: true },
            { ekoOrderId: 1, ekoOrderKabul: true },
          ][index],
          pacsGoruntu: 0,
        })).map((row) => ({ ...row, istemTarihi: row.tarih })),

      patientServices: () =>
        everyStay([2, 9], (stay) => ({
          ...request(stay),
          makroKoduAdi: random.pick(services),
          adet: random.int(1, 3),
        })).map((row) => ({ ...row, istemTarihi: row.tarih })),

      pathologyReports: () =>
        everyStay(1, ({ klinik }) => {
          if (!random.chance(0.3)) return undefined;
          return {
            patTalep: { hastaBirimSevk: klinik.birimSevk },
            raporTuru: random.pick([
              { id: 1, adi: 'Biyopsi' },
              { id: 2, adi: 'Sitoloji' },
              { id: 3, adi: 'Frozen' },
            ]),
            onayTarihi: random.chance(0.6) ? at(-0.2) : null,
          };
        }),

      consultations: () =>
        everyStay([0, 3], ({ klinik }, index) => {
          const { hastaGelis, birim: own } = klinik.birimSevk;
          const birim = random.pick(hospital.unitsOf('clinic').filter((unit) => unit !== own));
          const asked = at(-random.decimal(0.3, 2, 2));
          return {
            istemSebebi: 'Değerlendirilmesi ve önerileriniz rica olunur.',
            sonucAciklama: index === 0 ? 'Öneriler dosyasına yazıldı, tedaviye devam.' : null,
            birimSevk: {
              sevkTarihi: asked,
              birim,
              personel: random.pick(hospital.staffOf('physician')),
              hastaGelis,
              poliklinik: { kabulTarihi: index < 2 ? at(-0.2) : null },
            },
          };
        }),
    },
    lists: {
      'report/list/patientInfos': 'labAcceptances',
      'radiology/get/radiologyInfoList': 'radiologyRequests',
      'radiology/get/radiologyRequestAcceptanceInfoList': 'radiologyAcceptances',
      'medical/list/patientServices/:hastaGelisId/:birimSevkId': {
        from: 'patientServices',
        where: (row, { params }) => String((row.birimSevk as { id: number }).id) === params.birimSevkId,
      },
      'pathology/list/clinicPathologyReports': 'pathologyReports',
      'patient/list/patientConsultations': 'consultations',
    },
  };
});
