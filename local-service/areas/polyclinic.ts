/*
 * Keeps one examination for each referral to a polyclinic, the emergency unit or observation, and
 * for each consultation asked by a ward. An examination begins without a record number; accepting
 * the patient marks the referral and then goes through the same change as a later update, which
 * gives the number. Deleting the record takes both back, so the patient can be accepted again.
 * Lists and single records are shaped from the stored examinations on request and so show these
 * changes. Measurements are kept in a collection of their own and tied to the referral.
 */
import { sizeOf } from '../data/bodies';
import { diagnoses } from '../data/diagnoses';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { withOnly, withUnsent } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Code, Diagnosis, Referral, Unit } from '../hospital';

type Notes = Record<
  'sikayet' | 'hikaye' | 'ozgecmis' | 'soygecmis' | 'fizikiMuayene' | 'kararTedavi',
  string
>;
/**
 * Two ids are in play: the outer one names this entry and is what a deletion sends, while tani.id
 * is the diagnosis's position in the catalogue, counted from 1.
 */
type DiagnosisEntry = { id: number; tani: Diagnosis & { id: number }; taniTipi: number };
/**
 * Found by the id of its referral in most answers; its own id is used for updating the collection.
 * The referral carries the acceptance (kabul), and poliklinik.id tells whether a record has been
 * written.
 */
type Examination = {
  id: number;
  birimSevk: Referral;
  muayeneTipi: number;
  triaj: number;
  zorHavayolu: number;
  arrival: { kabulSekli: number; acilGelisSekli: number; atnProtokol: string | null };
  /**
   * A null id means no record yet, and the whole poliklinik part is then sent as null.
   */
  poliklinik: Row & { id: number | null; boy?: number | string | null; kilo?: number | string | null };
  notes: Partial<Notes>;
  diagnoses: DiagnosisEntry[];
  gunubirlikInfo: Row;
  yatisInfo: Row;
  poliklinikAcilNakil: Row;
  /**
   * Either a full consultation or an empty record; the code tells them apart by whether birimSevk
   * is present.
   */
  konsultasyon: Consultation | Record<string, undefined>;
};
/**
 * The outer referral of the examination is that to the consulted physician; ustBirimSevk is the
 * one of the ward that asks.
 */
type Consultation = {
  acil: number;
  yerinde: number;
  istemSebebi: string;
  sonucAciklama: string;
  birimSevk: { ustBirimSevk: Referral; ekul: object };
};
/**
 * tani.id is a position in the catalogue counted from 1, and the entry has no id of its own until
 * it is stored.
 */
type SentDiagnosis = { hastaTani: { tani: { id: number }; taniTipi?: number } };
/**
 * Each part may be missing, and a missing part leaves what is held as it is.
 */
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

/**
 * Generated records are numbered from here by their index. Those written later begin 10,000
 * higher, at 1,910,001, so the two ranges stay apart for up to 10,000 generated examinations.
 */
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
/** What a branch is asked. */
const questions: Record<string, string> = {
  'İÇ HASTALIKLARI': 'Kan şekeri regülasyonu için görüşünüz rica olunur.',
  'ENFEKSİYON HASTALIKLARI': 'Ateş odağı ve antibiyotik seçimi için değerlendirmeniz rica olunur.',
  KARDİYOLOJİ: 'Yeni gelişen göğüs ağrısı, EKG ektedir.',
};

/** As a referral arrives; nobody has accepted it yet. */
const arrived = (birimSevk: Referral, muayeneTipi: number): Omit<Examination, 'id'> => ({
  birimSevk,
  muayeneTipi,
  triaj: 1,
  zorHavayolu: 0,
  arrival: { kabulSekli: 1, acilGelisSekli: 0, atnProtokol: null },
  poliklinik: {
    id: null,
    kabulTarihi: null,
    muayeneBitisTarihi: null,
    boy: null,
    kilo: null,
    musahadeyeAlindi: 0,
    musahadeGirisTarihi: null,
    musahadeCikisTarihi: null,
    musahadeBirim: null,
    musahadeDoktor: null,
    musahadeSebebi: null,
    musahadeEdenKullanici: null,
  },
  notes: {},
  diagnoses: [],
  gunubirlikInfo: { gunubirlik: 0 },
  yatisInfo: { yatis: 0 },
  poliklinikAcilNakil: {},
  konsultasyon: {},
});

/** What a ward asks of a polyclinic; the physician there finds it among the consultations. */
export const askedFor = (birimSevk: Referral, konsultasyon: Consultation) => ({
  ...arrived(birimSevk, CONSULTATION),
  konsultasyon,
});

/** Today's referrals to the polyclinics, the emergency unit and observation, and consultations asked of them. */
export const area = defineArea(({ hospital, at, random, collection }) => {
  // Units are compared as objects further down, so a referral's birim has to be the very object
  // that unitsOf returns.
  const observationUnits = hospital.unitsOf('observation');
  const dialysis = hospital.unitsOf('dialysis');
  const triaged = ({ grubu }: Unit) => [1, 9, 23].includes(grubu);
  let nextRecord = FIRST_RECORD + 10_000;
  // One counter for generated and later added entries, so the ids by which entries are removed are
  // unique among all examinations.
  let nextDiagnosis = 1_980_001;

  const examinations = () => collection<Examination>('examinations');
  // Takes the referral's id, not the examination's, and gives undefined when there is none.
  const examinationOf = (birimSevkId: unknown) =>
    examinations().rows.find(({ birimSevk }) => same(birimSevk.id, birimSevkId));
  const found = (birimSevkId: unknown) =>
    examinationOf(birimSevkId) ?? refuse('Muayene kaydı bulunamadı.', 'CORE-00011', 404);

  const diagnosisEntry = (kodu: string, taniTipi = 2): DiagnosisEntry => {
    // findIndex gives -1 for an unknown code, which is raised to 0, so the entry then holds the
    // first diagnosis of the catalogue. A code at index 4 gets tani.id 5.
    const index = Math.max(
      0,
      diagnoses.findIndex((known) => known.kodu === kodu),
    );
    return { id: nextDiagnosis++, tani: { id: index + 1, ...(diagnoses[index] as Diagnosis) }, taniTipi };
  };

  // Flattens an examination for the list, so that filters can name patient, unit and physician by
  // simple properties.
  const listRow = ({ birimSevk, muayeneTipi, triaj, poliklinik, konsultasyon }: Examination) => {
    const { id, hastaGelis, birim, personel } = birimSevk;
    const { kimlik } = hastaGelis.hasta;
    // Queue number and appointment marks are computed from the referral's id and stay the same at
    // each listing: id 125 gives siraNo 26, randevu 1 and pelkEkRandevu 0. The start time is cut
    // out of sevkTarihi, characters 11 to 15, the hours and minutes.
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

  // Builds the full record as it is fetched and as it is returned after a change.
  const record = (examination: Examination) => {
    const { arrival, notes, diagnoses: own, triaj, zorHavayolu, poliklinik } = examination;
    const { gunubirlikInfo, yatisInfo, poliklinikAcilNakil, konsultasyon } = examination;
    const { id, hastaGelis } = examination.birimSevk;
    // Notes are sent only when a record exists. Their id is derived from the referral: 1234567
    // leaves 4567 and gives 1,954,568, the same at each request. The admission is cut down to ids
    // and the facts of arrival.
    const birimSevk = {
      ...examination.birimSevk,
      hastaGelis: { id: hastaGelis.id, hasta: { id: hastaGelis.hasta.id }, ...arrival },
      birimSevkDoktorNotlar: poliklinik.id === null ? null : { id: FIRST_NOTES + (id % 10_000), ...notes },
    };
    // Parts that hold nothing are sent as null instead of as empty records: gunubirlik 0, yatis 0,
    // a transfer without an id, an empty list of diagnoses. Of the asking ward's referral, only
    // the unit is named.
    return {
      birimSevk,
      poliklinik: poliklinik.id === null ? null : withUnsent(poliklinik, ['triaj', 'vki']),
      triaj,
      zorHavayolu,
      gunubirlikInfo: gunubirlikInfo.gunubirlik === 1 ? gunubirlikInfo : null,
      yatisInfo: yatisInfo.yatis === 1 ? yatisInfo : null,
      poliklinikAcilNakil: poliklinikAcilNakil.id ? poliklinikAcilNakil : null,
      konsultasyon: konsultasyon.birimSevk
        ? {
            ...konsultasyon,
            birimSevk: {
              ...konsultasyon.birimSevk,
              ustBirimSevk: withOnly(konsultasyon.birimSevk.ustBirimSevk, ['birim']),
            },
          }
        : null,
      hastaTaniInfoList: own.length > 0 ? own.map((hastaTani) => ({ hastaTani })) : null,
    };
  };

  // The map leads from user name to staff member, so it is searched backwards through each
  // member's account. An unknown or missing account id gives undefined.
  const userNameOf = (accountId?: number) =>
    [...hospital.userNames].find(([, staff]) => hospital.accountOf(staff).id === accountId)?.[0];
  /** An observation without an end is sent with a blank for it, and names its observer by the account alone. */
  const kept = (sent: Row = {}): Row => {
    const observer = sent.musahadeEdenKullanici as { id?: number } | undefined;
    // The replacements follow the spread so that they win over what was sent. The blank end must
    // become null because the list tests it for being empty, and a blank string would count as an
    // end: the patient would drop out of the open observations.
    return {
      ...sent,
      ...(sent.musahadeCikisTarihi === ' ' && { musahadeCikisTarihi: null }),
      ...(observer && { musahadeEdenKullanici: { ...observer, kullaniciAdi: userNameOf(observer.id) } }),
    };
  };

  /** What is sent replaces what is held; empty records say nothing. */
  const change = ({ body, account }: ServiceRequest<Sent>) => {
    const id = body.birimSevk?.id;
    // Comes first, so an unknown referral is refused before measurements or the physician are
    // written.
    const former = found(id);
    const { birimSevkDoktorNotlar, personel } = body.birimSevk ?? {};
    // The notes' id is derived when a record is sent, so the sent one is dropped and not stored
    // among the texts.
    const { id: _, ...notes } = birimSevkDoktorNotlar ?? {};
    // An empty record counts as nothing sent: {} keeps the held info, while { yatis: 0 } replaces
    // it.
    const given = (info: Row | undefined, held: Row) => (info && Object.keys(info).length > 0 ? info : held);
    // The catalogue id counts from 1 and the array from 0: tani.id 5 reads diagnoses[4], whose
    // entry gets tani.id 5 again. Without a taniTipi the entry gets 2.
    const added = (body.hastaTaniInfoList ?? []).map(({ hastaTani }) =>
      diagnosisEntry(diagnoses[hastaTani.tani.id - 1]?.kodu ?? '', hastaTani.taniTipi),
    );
    const removed = body.silinecekHastaTaniIdList ?? [];
    // Sent measurements are added as new rows, without the id they came with; earlier ones aren't
    // replaced.
    for (const { id: __, ...measured } of body.poliklinikDigerBilgiDetayList ?? [])
      collection('polyclinicMeasurements').create(measured, account);
    // Changes the physician on the referral itself, not on the examination. An id that the
    // hospital doesn't know leaves the present physician.
    if (personel)
      Object.assign(former.birimSevk, {
        personel: hospital.byId.get(personel.id) ?? former.birimSevk.personel,
      });
    // poliklinik, notes and consultation are merged field by field, with the sent values winning,
    // whereas the two info parts are replaced whole. The record number is set after the sent
    // fields, so a client can't change it. A new number is drawn only while it is null; the -1 of
    // an observation stays. Removal runs over held and added diagnoses together.
    const changed = examinations().update(
      former.id,
      {
        poliklinik: {
          ...former.poliklinik,
          ...kept(body.poliklinik),
          id: former.poliklinik.id ?? nextRecord++,
        },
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
      // Visits and consultations are brought to one shape first; ward is undefined for visits and
      // later tells the two apart. The index runs on through both, so record numbers don't repeat.
      examinations: () =>
        [
          ...hospital.visits.map((visit) => ({ ...visit, ward: undefined })),
          ...hospital.consultations.map(({ ward, birimSevk }) => ({ ward, birimSevk, tani: ward.tani })),
        ].map(({ birimSevk, tani, ward }, index) => {
          const { birim, personel, kabul, kabulTarihi } = birimSevk;
          const observed = observationUnits.includes(birim);
          // Only units that pass triaged can have ambulance arrivals, and there only at odd
          // indexes.
          const byAmbulance = triaged(birim) && index % 2 === 1;
          // Stays undefined for visits. Index 4 gives an urgent consultation that isn't on site,
          // index 5 the opposite. Where index % 4 is 3, or the branch has no question of its own,
          // the general request is used. A result is written only if the referral has been
          // accepted.
          const asked = ward && {
            acil: index % 4 === 0 ? 1 : 0,
            yerinde: index % 2,
            istemSebebi:
              (index % 4 < 3 && questions[birim.bransGrup.adi]) ||
              'Ameliyat öncesi değerlendirmeniz rica olunur.',
            sonucAciklama: kabul ? 'Hasta değerlendirildi, önerilerimiz dosyasına yazıldı.' : '',
            birimSevk: {
              ustBirimSevk: ward.klinik.birimSevk,
              ekul: { kullanici: hospital.accountOf(ward.klinik.birimSevk.personel) },
            },
          };
          // Visits to dialysis get type 4; other visits go round 1, 2, 3 by index, so index 5
          // gives 3. Consultations get 6 from askedFor.
          const examination = asked
            ? askedFor(birimSevk, asked)
            : arrived(birimSevk, dialysis.includes(birim) ? DIALYSIS : (index % 3) + 1);
          // The fields below override the blank state of an arrival. An observed patient gets
          // record id -1 even without acceptance, so a record is sent; otherwise an accepted one
          // gets FIRST_RECORD + index and the others null. Notes, a diagnosis and body size exist
          // for accepted patients only.
          return {
            ...examination,
            etar: birimSevk.sevkTarihi,
            triaj: random.int(1, 3),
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
            poliklinik: {
              ...examination.poliklinik,
              id: observed ? -1 : kabul ? FIRST_RECORD + index : null,
              kabulTarihi,
              ...(kabul && sizeOf(birimSevk.hastaGelis)),
              ...(observed && {
                musahadeyeAlindi: 1,
                musahadeGirisTarihi: at(-0.1),
                musahadeCikisTarihi: '',
                musahadeBirim: birim,
                musahadeDoktor: personel,
                musahadeSebebi: 1,
                musahadeEdenKullanici: { kullaniciAdi: 'acil' },
              }),
            },
          };
        }),
      // Only accepted visits have measurements, from none to seven, each a little earlier than the
      // one before. Values are held as text, the temperature with a decimal comma: 36.1 becomes
      // 36,1.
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
        // Rows are shaped anew on each request, so an acceptance or a change of physician shows at
        // the next listing.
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
      'patient/list/patientConsultations': {
        // Examinations that no ward has asked for are dropped through the empty array. The outer
        // id is the examination's, the one inside birimSevk the referral's.
        from: () =>
          examinations().rows.flatMap(({ id, birimSevk, poliklinik, konsultasyon }) =>
            konsultasyon.birimSevk
              ? {
                  id,
                  istemSebebi: konsultasyon.istemSebebi,
                  sonucAciklama: konsultasyon.sonucAciklama || null,
                  birimSevk: {
                    ...withOnly(birimSevk, ['id', 'sevkTarihi', 'birim', 'personel', 'hastaGelis']),
                    ustBirimSevk: konsultasyon.birimSevk.ustBirimSevk,
                    poliklinik: { kabulTarihi: poliklinik.kabulTarihi ?? null },
                  },
                }
              : [],
          ),
      },
      'clinic/get/clinicBedList': {
        // Beds are asked for on each request, so the list follows the current occupancy. The whole
        // unit stays on the row because the br.id filter reads its id.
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
        const examination = examinationOf(params.birimSevkId);
        // An unknown referral isn't refused here, unlike in the answers that go through found; the
        // result is undefined.
        return examination && record(examination);
      },
      'polyclinic/add/record': (request: ServiceRequest<Sent>) => {
        const { birimSevk } = found(request.body.birimSevk?.id);
        // Stops a second acceptance, which would overwrite the time of the first.
        if (birimSevk.kabul) return refuse('Hasta daha önce kabul edilmiş.');
        // Must happen before change, whose answer includes the referral and would otherwise still
        // show the patient as not accepted.
        Object.assign(birimSevk, { kabul: 1, kabulTarihi: request.body.poliklinik?.kabulTarihi });
        return change(request);
      },
      'polyclinic/get/checkAcceptance': () => null,
      'polyclinic/update/record': change,
      'polyclinic/delete/record/:id': ({ params, account }) => {
        // The id in the path is the number of the polyclinic record, not that of the referral.
        const examination =
          examinations().rows.find(({ poliklinik }) => same(poliklinik.id, params.id)) ??
          refuse('Muayene kaydı bulunamadı.');
        // Takes the acceptance back, so that a later add isn't refused as a second one.
        Object.assign(examination.birimSevk, { kabul: 0, kabulTarihi: null });
        // poliklinik is replaced by a bare null id, which also drops height, weight and
        // observation and makes the next acceptance draw a new number. Triage and consultation
        // aren't part of this update.
        examinations().update(
          examination.id,
          {
            poliklinik: { id: null },
            notes: {},
            diagnoses: [],
            gunubirlikInfo: { gunubirlik: 0 },
            yatisInfo: { yatis: 0 },
          },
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
        // Height is held in centimetres: 170 and 68 kg give 68 / 1.7², sent as 23.53. A null
        // height becomes 0 and a missing one NaN; both count as false, so vki is null and there is
        // no division by zero.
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
