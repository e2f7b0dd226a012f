import { sizeOf } from '../data/bodies';
import { diagnoses } from '../data/diagnoses';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { withUnsent } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Code, Diagnosis, Referral, Unit } from '../hospital';

type Notes = Record<
  'sikayet' | 'hikaye' | 'ozgecmis' | 'soygecmis' | 'fizikiMuayene' | 'kararTedavi',
  string
>;
type DiagnosisEntry = { id: number; tani: Diagnosis & { id: number }; taniTipi: number };
type Examination = {
  id: number;
  birimSevk: Referral;
  muayeneTipi: number;
  triaj: number;
  zorHavayolu: number;
  arrival: { kabulSekli: number; acilGelisSekli: number; atnProtokol: string | null };
  poliklinik: Row & { id: number | null; boy?: number | string; kilo?: number | string };
  notes: Partial<Notes>;
  diagnoses: DiagnosisEntry[];
  gunubirlikInfo: Row;
  yatisInfo: Row;
  poliklinikAcilNakil: Row;
  konsultasyon: { istemSebebi?: string; birimSevk?: { ustBirimSevk: Pick<Referral, 'birim'> } };
};
type SentDiagnosis = { hastaTani: { tani: { id: number }; taniTipi?: number } };
type Sent = {
  poliklinik?: Row;
  birimSevk?: { id?: number; personel?: { id: number }; birimSevkDoktorNotlar?: Row };
  hastaTaniInfoList?: SentDiagnosis[];
  silinecekHastaTaniIdList?: number[];
  poliklinikDigerBilgiDetayList?: Row[];
  gunubirlikInfo?: Row;
  yatisInfo?: Row;
  konsultasyon?: Row;
  triaj?: number;
  zorHavayolu?: number;
};

const FIRST_RECORD = 1_900_001;
const FIRST_NOTES = 1_950_001;

const CONSULTATION = 6;
const DIALYSIS = 4;
const FORENSIC_ADMISSION = 3;
/** What the list can be narrowed by, but doesn't name. */
const FILTERED_BY = [
  'hastaAdi',
  'hastaSoyadi',
  'hastaTcKimlikNo',
  'poliklinik',
  'triaj',
  'birimId',
  'personelId',
  'musahadeDurum',
];
const questions = [
  'Kan şekeri regülasyonu için görüşünüz rica olunur.',
  'Ameliyat öncesi değerlendirmeniz rica olunur.',
  'Ateş odağı ve antibiyotik seçimi için değerlendirmeniz rica olunur.',
  'Yeni gelişen göğüs ağrısı, EKG ektedir.',
];

/** Today's referrals to the polyclinics, the emergency unit and observation, and consultations asked of them. */
export const area = defineArea(({ hospital, at, random, collection }) => {
  const observationUnits = hospital.unitsOf('observation');
  const dialysis = hospital.unitsOf('dialysis');
  const triaged = ({ grubu }: Unit) => [1, 9, 23].includes(grubu);
  let nextRecord = FIRST_RECORD + 10_000;
  let nextDiagnosis = 1_980_001;

  const examinations = () => collection<Examination>('examinations');
  const found = (birimSevkId: unknown) =>
    examinations().find(birimSevkId) ?? refuse('Muayene kaydı bulunamadı.', 'CORE-00011', 404);

  const diagnosisEntry = (kodu: string, taniTipi = 2): DiagnosisEntry => {
    const index = Math.max(
      0,
      diagnoses.findIndex((known) => known.kodu === kodu),
    );
    return { id: nextDiagnosis++, tani: { id: index + 1, ...(diagnoses[index] as Diagnosis) }, taniTipi };
  };

  const listRow = ({ id, birimSevk, muayeneTipi, triaj, poliklinik, konsultasyon }: Examination) => {
    const { hastaGelis, birim, personel } = birimSevk;
    const { kimlik } = hastaGelis.hasta;
    return {
      id,
      birimSevkId: id,
      hastaGelisId: hastaGelis.id,
      hastaGelisKodu: hastaGelis.kodu,
      hastaAdiSoyadi: kimlik.adiSoyadi,
      hastaAdi: kimlik.adi,
      hastaSoyadi: kimlik.soyadi,
      hastaTcKimlikNo: kimlik.tcKimlikNo,
      hastaYasi: hastaGelis.yas,
      siraNo: (id % 50) + 1,
      kabul: birimSevk.kabul,
      poliklinik,
      poliklinikId: poliklinik.id,
      muayeneTipi,
      triaj,
      vakaTuru: hastaGelis.vakaTuru.id,
      randevu: id % 4 === 1 ? 1 : '',
      pelkEkRandevu: id % 9 === 6 ? 1 : 0,
      ...(hastaGelis.yas >= 65 && { oncelik: '65 yaş üstü' }),
      sevkTarihi: birimSevk.sevkTarihi,
      baslangicSaati: birimSevk.sevkTarihi.slice(11, 16),
      birimId: birim.id,
      birimAdi: birim.adi,
      personelId: personel.id,
      personelAdiSoyadi: personel.adiSoyadi,
      musahadeKalisSuresi: poliklinik.musahadeyeAlindi === 1 ? '2 saat 24 dakika' : '',
      musahadeDurum: poliklinik.musahadeyeAlindi === 1 ? 1 : null,
      konsultasyonIsteyenBirim: konsultasyon.birimSevk?.ustBirimSevk.birim.adi,
    };
  };

  const record = (examination: Examination) => {
    const { id, arrival, notes, diagnoses: own, triaj, zorHavayolu, poliklinik } = examination;
    const { gunubirlikInfo, yatisInfo, poliklinikAcilNakil, konsultasyon } = examination;
    const { hastaGelis } = examination.birimSevk;
    const birimSevk = {
      ...examination.birimSevk,
      hastaGelis: { id: hastaGelis.id, hasta: { id: hastaGelis.hasta.id }, ...arrival },
      birimSevkDoktorNotlar: poliklinik.id === null ? null : { id: FIRST_NOTES + (id % 10_000), ...notes },
    };
    return {
      birimSevk,
      poliklinik: poliklinik.id === null ? null : withUnsent(poliklinik, ['triaj', 'vki']),
      triaj,
      zorHavayolu,
      gunubirlikInfo: gunubirlikInfo.gunubirlik === 1 ? gunubirlikInfo : null,
      yatisInfo: yatisInfo.yatis === 1 ? yatisInfo : null,
      poliklinikAcilNakil: poliklinikAcilNakil.id ? poliklinikAcilNakil : null,
      konsultasyon: konsultasyon.istemSebebi ? konsultasyon : null,
      hastaTaniInfoList: own.length > 0 ? own.map((hastaTani) => ({ hastaTani })) : null,
    };
  };

  /** What is sent replaces what is held; empty records say nothing. */
  const change = ({ body, account }: ServiceRequest<Sent>) => {
    const id = body.birimSevk?.id;
    const former = found(id);
    const { birimSevkDoktorNotlar, personel } = body.birimSevk ?? {};
    const { id: _, ...notes } = birimSevkDoktorNotlar ?? {};
    const given = (info: Row | undefined, held: Row) => (info && Object.keys(info).length > 0 ? info : held);
    const added = (body.hastaTaniInfoList ?? []).map(({ hastaTani }) =>
      diagnosisEntry(diagnoses[hastaTani.tani.id - 1]?.kodu ?? '', hastaTani.taniTipi),
    );
    const removed = body.silinecekHastaTaniIdList ?? [];
    for (const { id: __, ...measured } of body.poliklinikDigerBilgiDetayList ?? [])
      collection('polyclinicMeasurements').create(measured, account);
    if (personel)
      Object.assign(former.birimSevk, {
        personel: hospital.byId.get(personel.id) ?? former.birimSevk.personel,
      });
    const changed = examinations().update(
      id,
      {
        poliklinik: { ...former.poliklinik, ...body.poliklinik, id: former.poliklinik.id ?? nextRecord++ },
        notes: { ...former.notes, ...notes },
        diagnoses: [...former.diagnoses, ...added].filter((entry) => !removed.includes(entry.id)),
        gunubirlikInfo: given(body.gunubirlikInfo, former.gunubirlikInfo),
        yatisInfo: given(body.yatisInfo, former.yatisInfo),
        konsultasyon: { ...former.konsultasyon, ...body.konsultasyon },
        triaj: body.triaj ?? former.triaj,
        zorHavayolu: body.zorHavayolu ?? former.zorHavayolu,
      },
      account,
    ) as Examination;
    return record(changed);
  };

  return {
    collections: {
      examinations: () =>
        [
          ...hospital.visits.map((visit) => ({ ...visit, ward: undefined })),
          ...hospital.consultations.map(({ ward, birimSevk }) => ({ ward, birimSevk, tani: ward.tani })),
        ].map(({ birimSevk, tani, ward }, index) => {
          const { birim, personel, kabul, kabulTarihi } = birimSevk;
          const observed = observationUnits.includes(birim);
          const byAmbulance = triaged(birim) && index % 2 === 1;
          return {
            id: birimSevk.id,
            birimSevk,
            muayeneTipi: ward ? CONSULTATION : dialysis.includes(birim) ? DIALYSIS : (index % 3) + 1,
            triaj: random.int(1, 3),
            zorHavayolu: 0,
            konsultasyon: ward
              ? {
                  acil: index % 4 === 0 ? 1 : 0,
                  yerinde: index % 2,
                  istemSebebi: questions[index % questions.length],
                  sonucAciklama: kabul ? 'Hasta değerlendirildi, önerilerimiz dosyasına yazıldı.' : '',
                  birimSevk: {
                    ustBirimSevk: { birim: ward.klinik.birimSevk.birim },
                    ekul: { kullanici: hospital.accountOf(ward.klinik.birimSevk.personel) },
                  },
                }
              : {},
            arrival: {
              kabulSekli: kabul && birimSevk.hastaGelis.vakaTuru.adi === 'Adli Vaka' ? FORENSIC_ADMISSION : 1,
              acilGelisSekli: byAmbulance ? 1 : 0,
              atnProtokol: byAmbulance ? `ATN-${20_000 + index}` : null,
            },
            notes: kabul
              ? {
                  sikayet: `${tani.adi} nedeniyle başvurdu.`,
                  hikaye: 'Şikayetleri birkaç gün önce başlamış.',
                  ozgecmis: 'Özellik yok.',
                  soygecmis: 'Babasında hipertansiyon.',
                  fizikiMuayene: 'Bilinç açık, koopere. Solunum sesleri doğal, batın rahat.',
                  kararTedavi: 'Tetkik sonuçlarına göre değerlendirilecek.',
                }
              : {},
            diagnoses: kabul ? [diagnosisEntry(tani.kodu)] : [],
            gunubirlikInfo: { gunubirlik: 0 },
            yatisInfo: { yatis: 0 },
            poliklinikAcilNakil: {},
            poliklinik: {
              id: observed ? -1 : kabul ? FIRST_RECORD + index : null,
              kabulTarihi,
              muayeneBitisTarihi: null,
              ...(kabul ? sizeOf(birimSevk.hastaGelis) : { boy: null, kilo: null }),
              musahadeyeAlindi: observed ? 1 : 0,
              musahadeGirisTarihi: observed ? at(-0.1) : null,
              musahadeCikisTarihi: observed ? '' : null,
              musahadeBirim: observed ? birim : null,
              musahadeDoktor: observed ? personel : null,
              musahadeSebebi: observed ? 1 : null,
              musahadeEdenKullanici: observed ? { kullaniciAdi: 'acil' } : null,
            },
          };
        }),
      polyclinicMeasurements: () =>
        hospital.visits
          .filter(({ birimSevk }) => birimSevk.kabul)
          .flatMap(({ birimSevk }) =>
            random.times(random.int(0, 7), (index) => ({
              birimSevk,
              olcumZamani: at(-0.001 * (index + 1)),
              tansiyonBuyuk: String(random.int(105, 160)),
              tansiyonKucuk: String(random.int(60, 95)),
              nabiz: String(random.int(62, 110)),
              ates: String(random.decimal(36.1, 38.4)).replace('.', ','),
              solunum: String(random.int(12, 22)),
              saturasyon: String(random.int(93, 99)),
              spirometri: '',
              sikayet: '',
            })),
          ),
    },
    lists: {
      'polyclinic/list/records': {
        from: () => examinations().rows.map(listRow),
        map: (row) => withUnsent(row, FILTERED_BY),
        aliases: {
          'pol.musahadeBirim.id': 'poliklinik.musahadeBirim.id',
          // To the service, what has not been written yet is null.
          'poliklinik.musahadeyeAlindi': ({ poliklinik }, wanted) =>
            (poliklinik as Row).musahadeyeAlindi === Number(wanted ?? 0),
          'poliklinik.musahadeCikisTarihi': ({ poliklinik }) => !(poliklinik as Row).musahadeCikisTarihi,
        },
      },
      'clinic/get/clinicBedList': {
        from: () =>
          hospital.emptyBeds().map(({ id, yatakNo, oda }) => ({
            id,
            yatakNo,
            odaNo: oda.odaNo,
            birimAdi: oda.birim.adi,
            birim: oda.birim,
          })),
        map: (row) => withUnsent(row, ['birim']),
        aliases: { 'br.id': 'birim.id', isMusahadeYatak: () => true },
      },
    },
    answers: {
      'GET polyclinic/get/record/:birimSevkId': ({ params }) => {
        const examination = examinations().find(params.birimSevkId);
        return examination && record(examination);
      },
      'polyclinic/add/record': (request: ServiceRequest<Sent>) => {
        const { birimSevk } = found(request.body.birimSevk?.id);
        if (birimSevk.kabul) return refuse('Hasta daha önce kabul edilmiş.');
        Object.assign(birimSevk, { kabul: 1, kabulTarihi: request.body.poliklinik?.kabulTarihi });
        return change(request);
      },
      'polyclinic/get/checkAcceptance': () => null,
      'polyclinic/update/record': change,
      'polyclinic/delete/record/:id': ({ params, account }) => {
        const examination =
          examinations().rows.find(({ poliklinik }) => same(poliklinik.id, params.id)) ??
          refuse('Muayene kaydı bulunamadı.');
        Object.assign(examination.birimSevk, { kabul: 0, kabulTarihi: null });
        examinations().update(
          examination.id,
          { poliklinik: { id: null }, notes: {}, diagnoses: [] },
          account,
        );
        return null;
      },
      'polyclinic/uodate/poliklinikDetay': ({ body, account }: ServiceRequest<Sent>) =>
        (body.poliklinikDigerBilgiDetayList ?? []).map(({ id: _, ...measured }) =>
          collection('polyclinicMeasurements').create(measured, account),
        ),
      'polyclinic/get/digerIslemBirimSevkListesi/:birimSevkId': ({ params }) => {
        const { boy, kilo } = found(params.birimSevkId).poliklinik;
        const height = Number(boy) / 100;
        return {
          boy,
          kilo,
          vki: height && kilo ? (Number(kilo) / height ** 2).toFixed(2) : null,
          poliklinikDigerBilgiDetayList: collection<{ birimSevk: Code }>('polyclinicMeasurements')
            .rows.filter(({ birimSevk }) => same(birimSevk.id, params.birimSevkId))
            .map((row) => ({ ...row, birimSevk: { id: row.birimSevk.id } })),
        };
      },
      'GET personnel/get/getLoginInfoPersonel': ({ user: { id, turu, kimlik }, account }) => ({
        id,
        turu,
        kimlik,
        kullanici: { id: account.id },
      }),
    },
  };
});
