import { assessmentParts } from '../data/assessmentParts';
import { sizeOf } from '../data/bodies';
import { bare, defineArea, refuse, type ServiceRequest } from '../engine/area';
import { momentText } from '../engine/clock';
import { referredById, withOnly } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Stay } from '../hospital';

/** Input -> code list, by the lists' common beginning: { deriTipiList: '…DeriTipi' }. */
const codeLists = (beginning: string, names: string, special: Record<string, string> = {}) =>
  Object.fromEntries([
    ...names
      .split(' ')
      .map((name) => [`${name.charAt(0).toLowerCase()}${name.slice(1)}List`, `${beginning}${name}`]),
    ...Object.entries(special).map(([field, name]) => [field, `${beginning}${name}`]),
  ]) as Record<string, string>;

const CHILD = 'HemsireCocukHastaTanilama';
const NEWBORN = 'HemsireYenidoganHastaTanilama';

const childLists = codeLists(
  CHILD,
  'HastaneyeGelisSekli HastaninKabulu GelisNedeni YasamBulgulari KanTransfuzyonu EmosyonelDurum CocuklukAsilari SosyoEkonomikDuzey GonderenBolum BilgiKaynagi Soygecmis',
  {
    hastaninTercumanGereksinimiList: 'TercumanGereksinimi',
    hastaninSosyalGuvencesiList: 'SosyalGuvencesi',
    hastaKolBandiList: 'HastaninKolBandi',
    hastaKolBandiDurumList: 'KolBandiDurum',
    hastaninSuurDurumuList: 'SuurDurumu',
    hastaYakiniList: 'HaberVerilecekHastaYakini',
    gecirilmisKronikHastalikList: 'GecirilmisKronikHastaliklar',
    kullandigiProtezlerList: 'HastaninKullandigiProtezler',
    kullandigiIlaclarList: 'KullanmaktaOlduguIlaclar',
  },
);

const newbornLists = codeLists(
  NEWBORN,
  'HastaninSikayetleri AileKonular KardiyovaskulerTipi DeriTipi Hareketlilik IzolasyonTipi AgizDil Gastrointestinal GuvenliCevreyiSaglama GeldigiYer Gorme BeslenmeSekli Asilar DuygusalPsikolojik Uriner Solunum BeslenmeTuru IletisimKonusamama BirimeGelisSekli FenilketoniriTaramasi',
);

/** The sections of a child's assessment that are filled in later, each a collection of its own. */
const sections = {
  hemsireCocukHastaAnneBebekBilgi: codeLists(
    CHILD,
    'AnneninOncekiGebelikleri BelirlenenSorunlar DogumSancisi',
    {
      dogumSonrasiFizyoSarilikList: 'DogumSonrasiFizyolojikSarilik',
    },
  ),
  hemsireCocukHastaSistemSorgulama: codeLists(
    CHILD,
    'OzellikliHasta HastaAileOksuruk KardiyovaskulerSorun FonksiyonelAktivite PeriferikVaskuler CiltGorunumuDurum CiltGorunumuBolge BeslenmeSekli Disler',
  ),
  hemsireCocukHastaTaburculukPlani: codeLists(CHILD, 'HastaninYasamSekli'),
};

type Assessment = Row & { id: number };

/** A section in which nothing but lists was sent has not been filled in. */
const isFilledIn = ({ id: _, ...answers }: Row) =>
  Object.values(answers).some((value) => !Array.isArray(value));

/** What a nurse finds and asks when a child or a newborn comes to the ward. */
export const area = defineArea((context) => {
  const { hospital, everyStay, random, collection, now } = context;
  const assessChild = ({ klinik, tani, companion }: Stay) => {
    const { yas, hasta } = klinik.birimSevk.hastaGelis;
    if (yas === 0 || yas > 18 || random.chance(0.2)) return undefined;
    const { soyadi } = hasta.kimlik;
    return {
      cocuklaKalacakKisiler: companion ?? 'Annesi',
      anneAdiSoyadi: `${random.pick(['ELİF', 'ZEYNEP', 'HATİCE', 'FATMA'])} ${soyadi}`,
      anneTcNo: String(random.int(10_000_000_000, 99_999_999_999)),
      babaAdiSoyadi: `${random.pick(['MEHMET', 'ALİ', 'MURAT', 'SERKAN'])} ${soyadi}`,
      babaTcNo: String(random.int(10_000_000_000, 99_999_999_999)),
      dogumSonrasiAsi: 1,
      gecirilmisAmeliyat: Number(yas > 10),
      gecirilmisAmeliyatAciklama: yas > 10 ? 'Bademcik ameliyatı' : '',
      ...(yas > 15 && { sigaraKullanimi: 1, sigaraKullanimiMiktarGun: 3, sigaraKullanimiSureYil: 1 }),
      bilgiKaynagiList: [0],
      hastaKolBandiDurumList: [1],
      hastaninSuurDurumuList: [1],
      hastaKolBandiList: [hasta.kimlik.cinsiyet.adi === 'Erkek' ? 1 : 0],
      gelisNedeniList: [0],
      gonderenBolumList: [random.int(0, 1)],
      hastaninSosyalGuvencesiList: [1],
      sosyoEkonomikDuzeyList: [random.int(0, 2)],
      hastaninTercumanGereksinimiList: [0],
      gecirilmisKronikHastalikList: yas > 5 ? [1, 17] : [0],
      gecirilmisKronikHastalikAciklama: yas > 5 ? tani.adi : '',
      cocuklukAsilariList: [1, 2, 3, 4, 5],
      kullandigiProtezlerList: yas > 10 ? [1, 2] : [0],
      yasamBulgulariList: [random.int(0, 3)],
      kanBasinci1: String(90 + yas),
      kanBasinci2: String(55 + yas),
      nabiz: String(random.int(80, 120)),
      solunum: String(random.int(18, 34)),
      vucutIsisi: `${random.int(36, 38)},${random.int(0, 9)}`,
      spo2: String(random.int(93, 99)),
      emosyonelDurumList: [random.int(0, 3)],
      soygecmisList: [0, 1, 3, 5],
      soygecmisBabaAciklama: 'Hipertansiyon',
      soygecmisBabaYas: 30 + yas,
      kullandigiIlaclarList: [yas > 5 ? 4 : 0],
      hastaneyeGelisSekliList: [yas < 4 ? 2 : 1],
      kanTransfuzyonuList: [2],
      hastaYakiniList: [1],
      hastaYakiniAdiSoyadi: companion ?? '',
      hastaYakiniTel: `05${random.int(300_000_000, 559_999_999)}`,
      hastaYakiniYakinlikDerecesi: 'Akrabası',
      hastaninKabuluList: [0, 1, 2, 3],
    };
  };

  const assessNewborn = ({ klinik, tani }: Stay) => {
    const { yas, hasta } = klinik.birimSevk.hastaGelis;
    if (yas > 0) return undefined;
    const isJaundiced = tani.adi.includes('sarılığı');
    return {
      izolasyonIhtiyaci: 0,
      gestasyonHaftasi: String(random.int(31, 40)),
      dogumSekli: random.int(0, 1),
      dogumTarihi: `${hasta.kimlik.dogumTarihi.slice(0, 10)} 0${random.int(1, 9)}:${random.int(10, 59)}:00`,
      kullandigiLisan: 'Türkçe',
      anneTc: String(random.int(10_000_000_000, 99_999_999_999)),
      ebeveynMedeniDurum: 0,
      hastaninSikayetleriList: [isJaundiced ? 2 : 1, 14],
      hastaninSikayetleriAciklama: tani.adi,
      sikayetEmmeRefleksi: 1,
      aileKonularList: [0, 1, 2, 3],
      kardiyovaskulerTipiList: [1],
      deriTipiList: [isJaundiced ? 2 : 1],
      hareketlilikList: [1],
      izolasyonTipiList: [1],
      agizDilList: [1],
      gastrointestinalList: [5],
      gastroIshalGun: 1,
      gastroIshalKacKez: random.int(2, 5),
      guvenliCevreyiSaglamaList: [1, 2],
      oksijenSistemi: 1,
      kuvozFrenleri: 0,
      geldigiYerList: [random.int(1, 3)],
      gormeList: [1],
      beslenmeSekliList: [random.int(1, 2)],
      asilarList: [3],
      asilarAciklama: 'İlk doz',
      asilarTarih: `${hasta.kimlik.dogumTarihi.slice(0, 10)} 12:00:00`,
      duygusalPsikolojikList: [1],
      urinerList: [1],
      solunumList: [random.int(1, 2)],
      iletisimKurulacakKisi: 1,
      iletisimKisiAdiSoyadi: `AYŞE ${hasta.kimlik.soyadi}`,
      iletisimKisiTelNo: `05${random.int(300_000_000, 559_999_999)}`,
      iletisimKisiYakinlik: 'Anneannesi',
      beslenmeTuruList: [1],
      dogumSonrasiOksijen: 1,
      dogumSonrasiResusitasyon: 0,
      iletisimKonusamamaList: [0],
      birimeGelisSekliList: [0],
      kanTransfuzyonu: 0,
      alerji: 0,
      fenilketoniriTaramasiList: [0],
      kVitamini: 1,
      isitmeTesti: 0,
      kabulEdenHemsire: random.pick(hospital.nursesOf(klinik.birimSevk)),
      gorusmeYapilanKisi: 'Annesi',
      gorusmeYapilanKisiYakinlik: 'Anne',
    };
  };

  const medicine = (place: number) => ({ son24SaatKullanim: place % 2 });
  const childParts = assessmentParts(context, {
    assessments: 'childAssessments',
    link: 'hemsireCocukHastaTanilama',
    drug: 'ilac',
    bringers: ['Annesi', 'Babası', 'Babaannesi'],
    medicine,
    measured: (admission) => ({ basCevresi: Math.min(56, 45 + admission.yas), ...sizeOf(admission) }),
    gain: 0.2,
  });
  const newbornParts = assessmentParts(context, {
    assessments: 'newbornAssessments',
    link: 'hemsireYenidoganHastaTanilama',
    drug: 'ilac',
    bringers: ['Annesi', 'Babası'],
    medicine,
    measured: (admission) => ({ basCevresi: random.int(32, 36), ...sizeOf(admission) }),
    gain: 0.06,
  });

  const section = (name: string, assessment: unknown) =>
    collection(name).rows.find((row) => same(row.assessment, assessment));

  /** What isn't sent stays. */
  const update = (name: string, main: Row, { account }: ServiceRequest) =>
    collection(name).update(main.id, main, account) ?? refuse('Değiştirilecek kayıt bulunamadı.');

  return {
    collections: {
      childAssessments: { expand: childLists, rows: () => everyStay([1, 2], assessChild) },
      newbornAssessments: {
        expand: newbornLists,
        unsent: ['tarih'],
        rows: () => everyStay([1, 2], assessNewborn),
      },
      ...Object.fromEntries(
        Object.entries(sections).map(([name, expand]) => [
          name,
          { expand, unsent: ['assessment'], rows: () => [] },
        ]),
      ),
      ...childParts.collections,
      ...newbornParts.collections,
    },
    lists: {
      [`nurse/list/${CHILD}`]: { from: 'childAssessments', map: referredById },
      [`nurse/list/${NEWBORN}`]: { from: 'newbornAssessments', map: referredById },
      'system/list/personelEbeHemsire': {
        from: () => hospital.staffOf('nurse'),
        map: (row) => withOnly(row, ['id', 'kimlik']),
      },
    },
    gets: {
      [`nurse/get/Kayit${CHILD}/:id`]: {
        from: 'childAssessments',
        map: (assessment) => ({
          hemsireCocukHastaTanilama: referredById(assessment),
          agriTanilama: { id: null, tarih: assessment.tarih },
          ...Object.fromEntries(Object.keys(sections).map((name) => [name, section(name, assessment)])),
          alerjiEtkenMaddeList: [],
          hastaAlerjiInfo: childParts.allergiesOf(assessment),
          ilacTeslimList: childParts.medicinesOf(assessment),
          ilacIadeList: [],
          hastaGelisimBilgiList: childParts.measurementsOf(assessment),
        }),
      },
      [`nurse/get/${NEWBORN}/:id`]: {
        from: 'newbornAssessments',
        map: (assessment) => ({
          hemsireYenidoganHastaTanilama: referredById(assessment),
          ilacTeslimList: newbornParts.medicinesOf(assessment),
          hastaGelisimBilgiList: newbornParts.measurementsOf(assessment),
        }),
      },
    },
    creates: {
      [`nurse/create/Kayit${CHILD}`]: {
        into: 'childAssessments',
        read: ({ hemsireCocukHastaTanilama }) => hemsireCocukHastaTanilama as Row,
      },
      [`nurse/create/${NEWBORN}`]: {
        into: 'newbornAssessments',
        read: ({ hemsireYenidoganHastaTanilama }) => hemsireYenidoganHastaTanilama as Row,
      },
    },
    deletes: {
      [`DELETE nurse/delete/Kayit${CHILD}/:id`]: 'childAssessments',
      [`DELETE nurse/delete/${NEWBORN}/:id`]: 'newbornAssessments',
    },
    answers: {
      [`nurse/update/Kayit${CHILD}`]: (request) => {
        const { body, account } = request;
        const main = body.hemsireCocukHastaTanilama as Assessment;
        const changed = update('childAssessments', main, request);
        for (const name of Object.keys(sections)) {
          const sent = (body[name] ?? {}) as Row;
          if (sent.id) collection(name).update(sent.id, sent, account);
          else if (isFilledIn(sent)) collection(name).create({ ...sent, assessment: main.id }, account);
        }
        const { hastaGelisimBilgiList, silinecekHastaGelisimBilgiList } = body;
        childParts.keepMeasurements(request, main.id, hastaGelisimBilgiList, silinecekHastaGelisimBilgiList);
        return changed;
      },
      [`nurse/update/${NEWBORN}`]: (request) => {
        const main = request.body.hemsireYenidoganHastaTanilama as Assessment;
        const changed = update('newbornAssessments', main, request);
        const { hastaGelisimBilgiList, silinecekHastaGelisimBilgiList } = request.body;
        newbornParts.keepMeasurements(
          request,
          main.id,
          hastaGelisimBilgiList,
          silinecekHastaGelisimBilgiList,
        );
        return changed;
      },
      [`nurse/updateIlacList/Kayit${CHILD}`]: (request) => {
        childParts.keepMedicines(
          request,
          undefined,
          request.body.ilacTeslimList,
          request.body.silinecekTeslimIdList,
        );
        return null;
      },
      [`nurse/updateIlacList/${NEWBORN}`]: (request) => {
        newbornParts.keepMedicines(
          request,
          undefined,
          request.body.ilacTeslimList,
          request.body.silinecekTeslimIdList,
        );
        return null;
      },
      [`GET nurse/get/${NEWBORN}/info/:referralId`]: ({ params }) => {
        const stay = hospital.stays.find(({ klinik }) => same(klinik.birimSevk, params.referralId));
        const { kimlik } = stay?.klinik.birimSevk.hastaGelis.hasta ?? {};
        return bare({
          asiList: [{ id: 3 }],
          dogumTarihi: kimlik ? `${kimlik.dogumTarihi.slice(0, 10)} 06:40` : momentText(now()).slice(0, 16),
          anneTc: String(20_000_000_000 + Number(params.referralId)),
        });
      },
    },
  };
});
