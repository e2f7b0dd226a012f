/*
 * Makes up admission assessments for adult stays and answers the requests that list, read, create,
 * change and delete them. The table of choices feeds two things: the code lists by which rows are
 * expanded, and the answers that `assess` draws at random. Medicines and measurements are not
 * fields of an assessment; `assessmentParts` provides their collections, gathers them when one
 * assessment is read and keeps them on update. An update replaces the answers as a whole, but
 * leaves the date and the referral alone unless they are sent.
 */
import { assessmentParts } from '../data/assessmentParts';
import { sizeOf } from '../data/bodies';
import { defineArea, refuse } from '../engine/area';
import type { Row } from '../engine/values';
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
/**
 * Puts the common prefix in front, so that `gormeList` leads to `HemsireHastaTanilamaGormeTipi`.
 * The order of `choices` counts as well: `systems` takes `gormeList` and all that follows it, so
 * an entry added at the end is filled by `some` without further ado, while one added before it
 * must be answered in `assess`.
 */
const codeLists = Object.fromEntries(
  Object.entries(choices).map(([field, name]) => [field, `HemsireHastaTanilama${name}`]),
);

/** In these, the first entry means that there is nothing to report. */
const systems = Object.keys(choices).slice(Object.keys(choices).indexOf('gormeList'));

/** Admission assessments of adults, with the medicines that they handed over and what they measured and weighed. */
export const area = defineArea((context) => {
  const { everyStay, random, codes, collection } = context;
  // Makes the assessment of one stay, or gives undefined: for patients up to and including 18, and
  // by chance for about a fifth of the others.
  const assess = ({ klinik, tani, companion }: Stay) => {
    const { yas, hasta } = klinik.birimSevk.hastaGelis;
    if (yas <= 18 || random.chance(0.2)) return undefined;
    // The id of the code that stands at a place in the field's list. Place and id can differ, as
    // lists may have gaps in their ids.
    const entry = (field: string, place: number) => codes(codeLists[field] ?? '')[place]?.id;
    // In about seven of ten cases the answer is the one entry at `place`. Otherwise it is drawn
    // from the entries after the first, so that "nothing to report" never stands beside a finding.
    const some = (field: string, place = 0) => {
      const list = codes(codeLists[field] ?? '');
      return random.chance(0.7) ? [entry(field, place)] : random.some(list.slice(1), 2).map(({ id }) => id);
    };
    // Whatever is not 'Erkek' counts as a woman here, an unknown sex included.
    const isWoman = hasta.kimlik.cinsiyet.adi !== 'Erkek';
    // True from 71 on. Long-term medicines, chronic illness, mouth care and being bedridden all
    // hang on this one value, so that the answers within a row agree with each other.
    const isFrail = yas > 70;
    // Bare numbers in the lists are code ids: 1 in `bilincDurumuList` is 'Açık', and 1 and 5 in
    // `agizBakimList` are 'Var' and 'Diş Çürüğü'. A woman of 51 gets 3 in `kadinHastaliklariList`,
    // one of 50 gets 2, a man an empty list. For those who are not frail the last spread is of
    // `false`, which adds no fields.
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
      hastaneyeYatmaNedeniList: [random.int(0, 2)],
      geldigiYerList: [random.int(2, 4)],
      fizikselGereksinimleriKarsilamaDurumuList: [isFrail ? 1 : 0],
      beslenmeSekliList: [1],
      sosyalFaktorlerList: [1],
      hastaKolBandiList: [0],
      soyGecmisiList: some('soyGecmisiList'),
      gecirilenAmeliyat: Number(random.chance(0.4)),
      gecirilenAmeliyatAciklama: 'Safra kesesi ameliyatı, 2015',
      agizBakimList: isFrail ? [1, 5] : [0],
      uykuList: some('uykuList'),
      konusmaList: [0],
      kadinHastaliklariList: isWoman ? [yas > 50 ? 3 : 2] : [],
      ...Object.fromEntries(systems.map((field) => [field, some(field)])),
      ...(isFrail && { yatagaBagimlilik: random.int(1, 2), basiYarasi: 1, idrarInkontinanasi: 1 }),
    };
  };

  // Looked up at each call, since the collection is only declared in the object returned below.
  const assessments = () => collection<Row & { id: number; tarih: string }>('adultAssessments');
  // The names must agree with those used below: `adultAssessments` is the key of the collection,
  // and `hemsireHastaTanilama` is also the key under which requests and answers carry the
  // assessment.
  const parts = assessmentParts(context, {
    assessments: 'adultAssessments',
    link: 'hemsireHastaTanilama',
    drug: 'kendiIlaclari',
    bringers: ['Hasta', 'Eşi', 'Oğlu', 'Kızı'],
    // `kullanim24saat` alternates with the place: 0 for the even ones, 1 for the odd ones.
    medicine: (place) => ({ kullanim24saat: place % 2, fizikselDurum: random.int(0, 2) }),
    measured: sizeOf,
    gain: -0.4,
  });

  // Lists written as objects state their ids outright. Mouth care needs this because it jumps from
  // 6 to 9. Assessments store the ids, so renumbering a list changes what existing rows say.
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
    },
    collections: {
      adultAssessments: {
        paths: 'nurse/{list,delete}/nursePatientDiagnosis',
        expand: codeLists,
        rows: () => everyStay([1, 2], assess),
      },
      ...parts.collections,
    },
    gets: {
      'nurse/get/nursePatientDiagnosis/:id': {
        from: 'adultAssessments',
        // Puts together what is held in several collections. `agriTanilama` has no record behind
        // it: it borrows the assessment's date and has a null id.
        map: (assessment) => ({
          hemsireHastaTanilama: assessment,
          agriTanilama: { id: null, tarih: assessment.tarih, girisimSonrasi: '', agriYeri: '' },
          hastaAlerjiInfo: parts.allergiesOf(assessment),
          ilacList: parts.medicinesOf(assessment),
          ilacIadeList: [],
          hastaGelisimBilgiList: parts.measurementsOf(assessment),
        }),
      },
    },
    creates: {
      'nurse/create/nursePatientDiagnosis': {
        into: 'adultAssessments',
        // Only this object of the body becomes the row; what is sent beside it is not part of the
        // assessment.
        read: ({ hemsireHastaTanilama }) => hemsireHastaTanilama as Row,
      },
    },
    answers: {
      // What isn't sent is empty; medicines and measurements stay unless they are named.
      'nurse/update/nursePatientDiagnosis': (request) => {
        const { body, account } = request;
        const { id, ...section } = body.hemsireHastaTanilama as Row;
        // Looked up before anything is written, so that an unknown id is refused without a trace.
        const former = assessments().find(id) ?? refuse('Değiştirilecek kayıt bulunamadı.');
        // `tarih` and `birimSevk` are set aside here so that the emptying below does not reach
        // them.
        const { tarih, birimSevk, ...answers } = former;
        // Names each former answer with undefined, so that leaving a field out clears it. If the
        // row has `uykuList` and `konusmaList` and only `uykuList` is sent, `konusmaList` ends up
        // undefined.
        const emptied = Object.fromEntries(Object.keys(answers).map((field) => [field, undefined]));
        // What was sent is spread last and so wins over the emptied fields; the other way round,
        // each update would wipe the answers.
        const changed = assessments().update(id, { ...emptied, ...section }, account);
        // Measurements have their own collection, so they are kept in a second step, after the
        // assessment itself has been changed.
        parts.keepMeasurements(request, id, body.hastaGelisimBilgiList, body.silinecekHastaGelisimBilgiList);
        return changed;
      },
      'nurse/update/drugList': (request) => {
        // This request names no assessment, so undefined goes where the call for measurements
        // hands over an id.
        parts.keepMedicines(request, undefined, request.body.ilacList, request.body.silinecekIdList);
        return null;
      },
    },
    lists: { 'system/list/eOrderOwnDrugs': 'broughtMedicines' },
  };
});
