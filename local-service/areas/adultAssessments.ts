import { defineArea, refuse } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { type Row, same } from '../engine/values';
import type { Stay } from '../hospital';

/** Choices -> their code lists, which mostly bear the assessment's name in front. */
const choices: Record<string, string> = {
  aliskanliklarList: 'Aliskanliklar',
  bilincDurumuList: 'BilincDurumu',
  kronikHastalikList: 'Kronik',
  hemsireHastaTanilamaOdemYeriList: 'OdemYeri',
  odemDegerlendirmesiList: 'OdemDegerlendirmesi',
  hastaneyeGelisSekliList: 'HastaneyeGelisSekli',
  hastaneyeYatmaNedeniList: 'HastaneyeYatmaNedeni',
  geldigiYerList: 'GeldigiYer',
  fizikselGereksinimleriKarsilamaDurumuList: 'FizikselGereksinimleriKarsilamaDurumu',
  beslenmeSekliList: 'BeslenmeSekli',
  kullandigiProtezlerList: 'KullandigiProtezler',
  sosyalFaktorlerList: 'SosyalFaktorler',
  hastaKolBandiList: 'HastaKolBandi',
  soyGecmisiList: 'SoyGecmisi',
  agizBakimList: 'AgizBakim',
  mobilizasyonList: 'Mobilizasyon',
  aktiviteList: 'Aktivite',
  uykuList: 'Uyku',
  inkontinansList: 'Inkontinans',
  mevcutGirisimselIslemlerList: 'MevcutGirisimselIslemler',
  konusmaList: 'Konusma',
  kadinHastaliklariList: 'KadinHastaliklari',
  basBoyunBogazList: 'BasBoyunBogaz',
  cihazProtezList: 'CihazProtez',
  beslenmeGenelList: 'BeslenmeGenel',
  gormeList: 'GormeTipi',
  izolasyonSekliList: 'IzolasyonSekli',
  fizikselDurumList: 'FizikselDurum',
  beslenmeList: 'BeslenmeTipi',
  kardiyovaskulerList: 'KardiyovaskulerTipi',
  isitmeKonusmaList: 'IsitmeKonusmaTipi',
  genitoUrinerList: 'GenitoUrinerTipi',
  kasIskeletList: 'KasIskeletTipi',
  deriList: 'DeriTipi',
  norolojikList: 'NorolojiTipi',
  solunumList: 'SolunumTipi',
  emosyonelList: 'EmosyonelTipi',
  gisList: 'GisTipi',
};
const codeLists = Object.fromEntries(
  Object.entries(choices).map(([field, name]) => [field, `HemsireHastaTanilama${name}`]),
);

/** In these, the first entry means that there is nothing to report. */
const systems = Object.keys(choices).slice(Object.keys(choices).indexOf('gormeList'));

const belongsTo = (assessment: unknown) => (row: Row) => same(row.hemsireHastaTanilama, assessment);

type Parts = { ilacList?: Row[]; hastaGelisimBilgiList?: Row[] };

/** Admission assessments of adults, with the medicines that they handed over and what they measured and weighed. */
export const area = defineArea(({ hospital, everyStay, random, codes, collection, now }) => {
  const assess = ({ klinik, tani, companion }: Stay) => {
    const { yas, hasta } = klinik.birimSevk.hastaGelis;
    if (yas <= 18 || random.chance(0.2)) return undefined;
    const entry = (field: string, place: number) => codes(codeLists[field] ?? '')[place]?.id;
    const some = (field: string, place = 0) => {
      const list = codes(codeLists[field] ?? '');
      return random.chance(0.7) ? [entry(field, place)] : random.some(list.slice(1), 2).map(({ id }) => id);
    };
    const isWoman = hasta.kimlik.cinsiyet.adi !== 'Erkek';
    const isFrail = yas > 70;
    return {
      kullandigiDil: 'Türkçe',
      cocukSayisi: random.int(0, 5),
      hastaYakini: companion ?? '',
      surekliKullandigiIlaclar: isFrail ? 'Metoprolol 50 mg, asetilsalisilik asit 100 mg' : '',
      diskilamaAliskanliklari: 'Günde bir kez',
      bilincDurumuList: [1],
      kronikHastalikVarMi: Number(isFrail),
      kronikHastalikList: isFrail ? [1, 2] : [],
      kronikHastalikAciklama: isFrail ? tani.adi : '',
      hastaneyeGelisSekliList: [isFrail ? 2 : 1],
      hastaneyeYatmaNedeniList: [random.int(1, 3)],
      geldigiYerList: [random.int(2, 4)],
      fizikselGereksinimleriKarsilamaDurumuList: [isFrail ? 2 : 1],
      beslenmeSekliList: [1],
      sosyalFaktorlerList: [2],
      hastaKolBandiList: [1],
      soyGecmisiList: some('soyGecmisiList'),
      gecirilenAmeliyat: Number(random.chance(0.4)),
      gecirilenAmeliyatAciklama: 'Safra kesesi ameliyatı, 2015',
      agizBakimList: isFrail ? [1, 5] : [0],
      uykuList: some('uykuList'),
      konusmaList: [1],
      kadinHastaliklariList: isWoman ? [yas > 50 ? 3 : 2] : [],
      ...Object.fromEntries(systems.map((field) => [field, some(field)])),
      ...(isFrail && { yatagaBagimlilik: random.int(1, 2), basiYarasi: 1, idrarInkontinanasi: 1 }),
    };
  };

  const assessments = () => collection<Row & { id: number; tarih: string }>('adultAssessments');
  /** What comes in later starts with nothing. */
  const start = now();
  const startingAssessments = () =>
    assessments().rows.filter(({ tarih }) => dateOf(tarih).getTime() < start.getTime());
  const medicines = () => collection('handedOverMedicines');
  const measurements = () => collection('adultMeasurements');
  const warningsOf = (assessment: Row) =>
    hospital.stays.find(({ klinik }) => klinik.birimSevk === assessment.birimSevk)?.warnings ?? [];

  return {
    codeLists: {
      HemsireHastaTanilamaBilincDurumu: { 0: 'Kapalı', 1: 'Açık', 2: 'Konfüze', 3: 'Diğer' },
      HemsireHastaTanilamaKronik: ['DM', 'HT', 'KOAH', 'Kalp Yetmezliği', 'KBY', 'Diğer'],
      HemsireHastaTanilamaOdemDegerlendirmesi: [
        'Sağ',
        'Sol',
        'Göde Yok',
        'Göde Var',
        '+1 Göde',
        '+2 Göde',
        '+3 Göde',
        '+4 Göde',
      ],
      HemsireHastaTanilamaAgizBakim: {
        0: 'Yok',
        1: 'Var',
        2: 'Aft',
        3: 'Monilya',
        4: 'Paslı Dil',
        5: 'Diş Çürüğü',
        6: 'Ağız Kokusu',
        9: 'Diğer',
      },
      HemsireHastaTanilamaBeslenmeGenel: [
        'Kendisi Besleniyor',
        'Yardıma İhtiyacı Var',
        'Beslenemiyor',
        'İyi',
        'Orta',
        'Zayıf',
        'Bulantı/Kusma',
        'Oral',
        'IV',
        'NG',
        'PEG',
      ],
      HastaTanilamaTeslimAlinanIlacFizikselDurum: ['Kapalı ambalaj', 'Açılmış ambalaj', 'Ambalajsız'],
    },
    collections: {
      adultAssessments: {
        paths: 'nurse/{list,delete}/nursePatientDiagnosis',
        expand: codeLists,
        rows: () => everyStay([1, 2], assess),
      },
      handedOverMedicines: {
        expand: { kendiIlaclari: 'broughtMedicines' },
        rows: () =>
          startingAssessments().flatMap(({ id, tarih }) =>
            random
              .some(collection('broughtMedicines').rows, random.int(0, 4))
              .map((kendiIlaclari, place) => ({
                hemsireHastaTanilama: id,
                kendiIlaclari,
                miktar: random.int(1, 30),
                sonKullanmaTarihi: momentText(new Date(now().getTime() + random.int(30, 700) * 86_400_000)),
                kullanim24saat: place % 2,
                teslimAlindi: 1,
                teslimEden: random.pick(['Hasta', 'Eşi', 'Oğlu', 'Kızı']),
                teslimAlanPersonel: random.pick(hospital.staffOf('nurse')),
                teslimTarihi: tarih,
                aciklama: random.pick(['', 'Taburculukta geri verilecek']),
                fizikselDurum: random.int(1, 3),
              })),
          ),
      },
      adultMeasurements: () =>
        startingAssessments().flatMap(({ id, tarih }) => {
          const boy = random.int(152, 188);
          const weight = random.int(50, 95);
          return random.times(random.int(0, 3), (place) => {
            const kilo = Number((weight - place * 0.4).toFixed(1));
            const since = dateOf(tarih).getTime();
            const olcumZamani = momentText(new Date(since + (place / 3) * (start.getTime() - since)));
            const vki = (kilo / (boy / 100) ** 2).toFixed(2);
            const personel = random.pick(hospital.staffOf('nurse'));
            return { hemsireHastaTanilama: id, olcumZamani, boy, kilo, vki, personel };
          });
        }),
    },
    gets: {
      'nurse/get/nursePatientDiagnosis/:id': {
        from: 'adultAssessments',
        map: (assessment) => {
          const allergy = warningsOf(assessment).find((text) => text.includes('alerjisi'));
          return {
            hemsireHastaTanilama: assessment,
            agriTanilama: { id: null, tarih: assessment.tarih, girisimSonrasi: '', agriYeri: '' },
            hastaAlerjiInfo: { alerjisiVar: Number(allergy !== undefined), alerjiDiger: allergy ?? '' },
            ilacList: medicines().rows.filter(belongsTo(assessment)),
            ilacIadeList: [],
            hastaGelisimBilgiList: measurements().rows.filter(belongsTo(assessment)),
          };
        },
      },
    },
    creates: {
      'nurse/create/nursePatientDiagnosis': {
        into: 'adultAssessments',
        read: ({ hemsireHastaTanilama }) => hemsireHastaTanilama as Row,
      },
    },
    answers: {
      // What isn't sent is empty; medicines and measurements stay unless they are named.
      'nurse/update/nursePatientDiagnosis': ({ body, user, account }) => {
        const { id, ...section } = body.hemsireHastaTanilama as Row;
        const { hastaGelisimBilgiList = [] } = body as Parts;
        const former = assessments().find(id) ?? refuse('Değiştirilecek kayıt bulunamadı.');
        const { tarih, birimSevk, ...answers } = former;
        const emptied = Object.fromEntries(Object.keys(answers).map((field) => [field, undefined]));
        const changed = assessments().update(id, { ...emptied, ...section }, account);
        for (const entry of hastaGelisimBilgiList) {
          if (entry.id) measurements().update(entry.id, entry, account);
          else measurements().create({ ...entry, hemsireHastaTanilama: id, personel: user }, account);
        }
        for (const gone of (body.silinecekHastaGelisimBilgiList ?? []) as number[])
          measurements().remove(gone);
        return changed;
      },
      'nurse/update/drugList': ({ body, account }) => {
        const { ilacList = [] } = body as Parts;
        for (const { hemsireHastaTanilama, ...entry } of ilacList) {
          const { id } = hemsireHastaTanilama as Row;
          const medicine = { ...entry, hemsireHastaTanilama: id };
          if (entry.id) medicines().update(entry.id, medicine, account);
          else medicines().create(medicine, account);
        }
        for (const gone of (body.silinecekIdList ?? []) as number[]) medicines().remove(gone);
        return null;
      },
    },
    lists: { 'system/list/eOrderOwnDrugs': 'broughtMedicines' },
  };
});
