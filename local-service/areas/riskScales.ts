/*
 * Generates fall, nutrition and pressure-ulcer assessments for stays and answers the requests that
 * list, open, create, change or delete them. The patient's age picks the scale or decides whether
 * an assessment applies, and the answers then add up to a total that is turned into words. Fall
 * and adult nutrition scores come from the same functions for generated and for created records,
 * so both follow one rule. Pressure assessments are scored only when generated; those sent by a
 * client are stored with the total they bring. Details add readable names to the stored ids when
 * they are read.
 */
import { sizeOf } from '../data/bodies';
import { defineArea } from '../engine/area';
import { referredById, showing, withUnsent } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Referral, Stay } from '../hospital';

/**
 * The age comes from the patient behind the stay's referral. Every choice of scale and age group
 * below rests on it.
 */
const yearsOf = ({ klinik }: Stay) => klinik.birimSevk.hastaGelis.yas;
const fieldsOf = (names: string) => names.split(' ');
/**
 * Adds up the values of an object, whatever their keys. Numeric strings count as numbers; null,
 * undefined and ordinary text count as 0, so a note among the answers does not spoil the sum.
 */
const sumOf = (answers: Row) =>
  Object.values(answers).reduce<number>((sum, id) => sum + (Number(id) || 0), 0);

/** The groups are numbered from 1; each limit begins the next. */
const ageGroup = (stay: Stay, ...limits: number[]) =>
  1 + limits.filter((limit) => yearsOf(stay) >= limit).length;

/**
 * Describes one fall scale: the member of a record that holds its answers, the code list behind
 * each answer, and the limit for high risk.
 */
interface FallScale {
  part: string;
  /** Answer -> its code list. */
  items: Record<string, string>;
  /** From this sum on the risk is high. */
  high: number;
}

/**
 * The key is the olcek stored in a record. It must stay in step with the choice by age in
 * fallRisks, which also treats scale 4 apart from scale 5.
 */
const fallScales: Record<number, FallScale> = {
  4: {
    part: 'itakiIkiOlcegi',
    items: {
      yasGrubu: 'DusmeRiskYasGrubu',
      bilincDurumu: 'DusmeRiskBilincDurumu',
      dusmeHikayesi: 'DusmeRiskDusmeHikayesi',
      hastalikSayisi: 'DusmeRiskHastaliklar',
      bosaltimIhtiyaci: 'DusmeRiskBosaltimIhtiyaci',
      gormeDurumu: 'DusmeRiskGormeDurumu',
      ekipmanKullanimi: 'DusmeRiskEkipmanKullanimi',
    },
    high: 13,
  },
  5: {
    part: 'harizmiIkiOlcegi',
    items: {
      yas: 'HarizmiYasGrubu',
      son6AyDusmeHikayesi: 'HarizmiDusmeHikayesi',
      hastalikBilgisi: 'DusmeRiskHastaliklar',
      gormeRiskDurumu: 'DusmeRiskGormeDurumu',
      harizmiIlacKullanimi: 'HarizmiIlacKullanimi',
      harizmiEkipmanKullanimi: 'HarizmiEkipmanKullanimi',
      yurumeVeDenge: 'YurumeVeDenge',
      sedasyonAnestezi: 'HarizmiSedasyonAnestezi',
      mentalDurum: 'MentalDurum',
      yasamBulgulari: 'YasamBulgulari',
    },
    high: 18,
  },
};

/**
 * Sums everything in the scale's own part of the record, so further marks with numbers count as
 * well as the listed items. On scale 4 a sum of 13 is high risk and 12 is low; on scale 5 the
 * limit is 18. An unknown olcek does not throw: the limit is then 10.
 */
const fallRiskOf = (record: Row) => {
  const scale = fallScales[Number(record.olcek)];
  const toplamPuan = sumOf((record[scale?.part ?? ''] ?? {}) as Row);
  return { toplamPuan, riskDurumu: toplamPuan >= (scale?.high ?? 10) ? 'Yüksek Risk' : 'Düşük Risk' };
};

/** By scale: its items, each worth up to four points, and from which total on which words hold. */
const pressureScales: Record<number, [items: string[], bands: [from: number, risk: string][]]> = {
  1: [
    fieldsOf(
      'bradenDuygusalAlgi bradenDerininNemDurumu bradenHareket bradenAktivite bradenBeslenme bradenSurtunme',
    ),
    [
      [18, 'Risk yok haftada bir değerlendir.'],
      [0, 'Yüksek risk hergün değerlendir.'],
    ],
  ],
  2: [
    fieldsOf('nortonFizik nortonMental nortonMobilite nortonInkontinans nortonAktivite'),
    [
      [16, 'Risk yok haftada bir değerlendir.'],
      [0, 'Yüksek risk hergün değerlendir.'],
    ],
  ],
  3: [
    fieldsOf(
      'bradenDuygusalAlgi bradenDerininNemDurumu bradenHareket bradenBeslenme qBradenFizikselAktivite qBradenSurtunme qBradenDokuPerfuzyonuVeOksijenasyon',
    ),
    [
      [16, 'RİSK YOK'],
      [0, 'YÜKSEK RİSK'],
    ],
  ],
  4: [
    fieldsOf(
      'northamptonGestasyonHaftasi northamptonAgirlik northamptonYas northamptonCiltButunlugu northamptonIsiKontrolu northamptonHareketlilik northamptonBeslenmeDurumu northamptonBakimDuzeyi',
    ),
    [
      [25, 'ÇOK YÜKSEK RİSK'],
      [16, 'YÜKSEK RİSK'],
      [9, 'ORTA RİSK'],
      [0, 'DÜŞÜK RİSK'],
    ],
  ],
};

/** Beyond the ids of all other records, so that none is taken for the risk factors. */
const FACTOR_IDS = 900_000_000;

/**
 * Builds the HTML as one string, with a row for each pair. Title and items go in as they are,
 * without escaping; the callers below pass literals.
 */
const table = (title: string, rows: [string, number][]) =>
  `<h3>${title}</h3><table border="1" cellpadding="6">${rows
    .map(([item, points]) => `<tr><td>${item}</td><td>${points}</td></tr>`)
    .join('')}</table>`;

/** Fall, nutrition and pressure-ulcer risk. */
export const area = defineArea(({ everyStay, hospital, random, code, codes, collection }) => {
  const PLANS = 'NutrisyonelTedaviPlanDurumu';

  /** A screened adult: one point for each grade, and one for an age of 70 or more. */
  const nutritionScore = (record: Row) => {
    // The order of the fields is the grade: the position of the first non-zero one, counted from
    // 1, or 0 if none is set. With only kiloKaybi2ay set, the first group gives 2.
    const grade = (...fields: string[]) => fields.findIndex((field) => Number(record[field])) + 1;
    // Only the id of the record's referral is used, and the patient is looked up in the hospital.
    // If no referral is found, the age counts as 0 and earns no point.
    const { hastaGelis } = (hospital.byId.get(Number((record.birimSevk as Row)?.id)) ??
      {}) as Partial<Referral>;
    // For example, kiloKaybi2ay gives 2, kalcaKirigi gives 1 and an age of 72 gives 1, so the
    // total is 4 and the result 'Risk var'. Risk begins at 3, since a total of 2 is not above 2.
    const gostergePuani =
      grade('kiloKaybi3ay', 'kiloKaybi2ay', 'kiloKaybi1ay') +
      grade('kalcaKirigi', 'onemliAmeliyat', 'kafaTravmasi') +
      Number((hastaGelis?.yas ?? 0) >= 70);
    return { gostergePuani, sonuc: gostergePuani > 2 ? 'Risk var' : 'Risk yok' };
  };

  /** The names of what was chosen stand beside the ids. */
  const named = (answers: Row, items: Record<string, string>) => ({
    ...answers,
    ...Object.fromEntries(
      Object.entries(items).map(([field, list]) => [`${field}Adi`, code(list, answers[field])?.adi]),
    ),
  });

  return {
    collections: {
      fallRisks: () =>
        everyStay([1, 6], (stay) => {
          // An 18-year-old still gets scale 5; scale 4 begins at 19.
          const olcek = yearsOf(stay) > 18 ? 4 : 5;
          const { part, items } = fallScales[olcek] as FallScale;
          // The age group is spread last to replace the random pick for the same field, so that it
          // agrees with the patient. At 70 the limits 65 and 80 give group 2; at 8 the limits 3, 7
          // and 13 give group 3.
          const answers = {
            ...Object.fromEntries(
              Object.entries(items).map(([field, list]) => [field, random.pick(codes(list)).id]),
            ),
            ...(olcek === 4 ? { yasGrubu: ageGroup(stay, 65, 80) } : { yas: ageGroup(stay, 3, 7, 13) }),
          };
          // The marks are stored in the same part as the answers and so enter the sum. On scale 4
          // they can add up to 2 points; the note on scale 5 adds none, being text.
          const marks =
            olcek === 4
              ? { basDonmesi: random.int(0, 1), ilacKullanim4: random.int(0, 1) }
              : { hemsireNotu: random.pick(['', 'Yatak kenarlıkları kaldırıldı, aileye bilgi verildi.']) };
          // The record has to be complete before it is scored, because fallRiskOf reads both olcek
          // and the part named by the scale.
          const record = { olcek, degerlendirmeZamani: random.int(1, 5), [part]: { ...answers, ...marks } };
          return { ...record, ...fallRiskOf(record) };
        }),

      nutritionRisks: () =>
        everyStay([0, 7], (stay) => {
          // Those under 18 are left to childNutritionRisks, which tests the same limit the other
          // way round.
          if (yearsOf(stay) < 18) return undefined;
          const { boy, kilo } = sizeOf(stay.klinik.birimSevk.hastaGelis);
          // One draw governs the whole screening. If it fails, no grade field is set and only age
          // can give a point, so the result is 'Risk yok'. If it succeeds, each group gets exactly
          // one field, and the total lies between 2 and 7.
          const isGraded = random.chance(0.6);
          const record = {
            boy,
            kilo,
            vki: (kilo / (boy / 100) ** 2).toFixed(2),
            nutrisyonelTedaviPlani: random.int(0, 3),
            kiloKaybi: Number(isGraded),
            besinDurumu: Number(isGraded && random.chance(0.5)),
            ...(isGraded && {
              [random.pick(['kiloKaybi3ay', 'kiloKaybi2ay', 'kiloKaybi1ay'])]: 1,
              [random.pick(['kalcaKirigi', 'onemliAmeliyat', 'kafaTravmasi'])]: 1,
            }),
            diyetisyenNotu: random.pick(['', 'Öğün aralarında yüksek proteinli destek önerildi.']),
          };
          // The referral is passed along for the score to find the age; this object itself does
          // not return it.
          return { ...record, ...nutritionScore({ ...record, birimSevk: stay.klinik.birimSevk }) };
        }),

      childNutritionRisks: {
        paths: 'medical/{create,update,delete}/nutritionalChild',
        rows: () =>
          everyStay([1, 3], (stay) => {
            if (yearsOf(stay) >= 18) return undefined;
            const ill = random.int(0, 1);
            const suanDurum = random.int(0, 1);
            // Illness weighs two points and the present state one, so the score runs from 0 to 3.
            // The two questions fixed at 0 below add nothing, and any score above 0 is 'Orta
            // Risk'.
            const skor = suanDurum + 2 * ill;
            return {
              ...sizeOf(stay.klinik.birimSevk.hastaGelis),
              suanDurum,
              durumStabil: 0,
              durumKotu: 0,
              hastalikBeslenme: ill,
              nutrisyonelTedaviPlani: random.int(0, 3),
              skor,
              risk: skor ? 'Orta Risk' : 'Düşük Risk',
            };
          }),
      },

      pressureRisks: () =>
        everyStay([1, 4], (stay) => {
          const years = yearsOf(stay);
          // Age decides first: under 1 year scale 4, from 1 to 4 years scale 3, and from 5 on
          // either scale 1 or 2 at random.
          const olcekTipi = years < 1 ? 4 : years < 5 ? 3 : random.int(1, 2);
          const [items, bands] = pressureScales[olcekTipi] ?? [[], []];
          // Scale 4 reads the other way round from the rest, as a higher total there means more
          // risk. Its answers may start at 0, while on the other scales 2 is the lowest drawn.
          const least = olcekTipi === 4 ? 0 : 2;
          const answers = Object.fromEntries(items.map((field) => [field, random.int(least, 3)]));
          // The sum is taken before other numbers join the answers. The first band whose limit it
          // reaches wins, so bands must run from the highest limit down to 0. A total of 17 passes
          // over 25 and stops at 16 on scale 4, giving 'YÜKSEK RİSK', but means 'RİSK YOK' on
          // scale 3.
          const total = sumOf(answers);
          return {
            olcekTipi,
            ...answers,
            toplamPuan: String(total),
            riskDurumu: bands.find(([from]) => total >= from)?.[1],
            faktorler:
              olcekTipi === 1
                ? { id: stay.klinik.id + FACTOR_IDS, yaslilik: Number(years > 65), sigara: 1 }
                : null,
          };
        }).map(({ tarih, ...risk }) => ({ ...risk, etar: tarih, riskTarihi: tarih })),
    },

    lists: {
      'indicator/list/patientDropRiskRecords': showing(
        'fallRisks',
        'id etar olcek olcekAdi riskDurumu',
        (row) => ({
          ...row,
          olcekAdi: `${code('HastaDusmeRiskOlcek', row.olcek)?.adi} Ölçeği`,
        }),
      ),
      'medical/list/nutritionalRiskRecords': showing('nutritionRisks', 'id tarih gostergePuani sonuc'),
      'medical/list/nutritionalChildRecords': { from: 'childNutritionRisks', map: referredById },
      'medical/list/indikatorBasiRisk': showing('pressureRisks', 'id riskTarihi olcekTipi toplamPuan ekul'),
    },
    gets: {
      'indicator/get/patientDropRiskDetail/:id': {
        from: 'fallRisks',
        // Names are looked up on reading, while the collection keeps the ids. The row's olcek must
        // be a key of fallScales, or taking part and items from it throws.
        map(row) {
          const { part, items } = fallScales[Number(row.olcek)] as FallScale;
          return {
            ...withUnsent(row, [
              'birimSevk',
              'tarih',
              'toplamPuan',
              'riskDurumu',
              'itakiIkiOlcegi.yasGrubuAdi',
            ]),
            degerlendirmeZamaniAdi: code('HastaDusmeRiskDegerlendirmeZamani', row.degerlendirmeZamani)?.adi,
            [part]: named((row[part] ?? {}) as Row, items),
          };
        },
      },
      'medical/get/nutritionalRiskRecord/:id': {
        from: 'nutritionRisks',
        // Only the list brings the result.
        map: (row) => ({
          ...withUnsent(row, ['sonuc', 'gostergePuani', 'birimSevk', 'tarih', 'nutrisyonelTedaviPlani']),
          nutrisyonelTedaviPlaniAdi: code(PLANS, row.nutrisyonelTedaviPlani)?.adi,
        }),
      },
      'medical/get/nutritionalChildRecord/:id': { from: 'childNutritionRisks', map: referredById },
    },
    creates: {
      'indicator/create/patientDropRisk': {
        into: 'fallRisks',
        // The score is spread after the body, so a total or risk sent by the client is replaced by
        // the computed one.
        read: (body) => ({ ...body, ...fallRiskOf(body) }),
      },
      'medical/create/nutritionalRisk': {
        into: 'nutritionRisks',
        // The body needs the id of its birimSevk for the age point; the grades are read from the
        // body itself.
        read: (body) => ({ ...body, ...nutritionScore(body) }),
      },
      'medical/create/indikatorBasiRisk': { into: 'pressureRisks', read: pressureRecord },
    },
    updates: {
      'medical/update/indikatorBasiRisk': { into: 'pressureRisks', read: pressureRecord },
    },
    deletes: { 'medical/delete/indikatorBasiRisk/:id': 'pressureRisks' },
    answers: {
      'medical/get/indikatorBasiRisk/:id': ({ params }) => {
        // Undoes what pressureRecord does on saving: the factors are stored inside the assessment
        // and are sent beside it again. An id that is not found is answered with null.
        const risk = collection('pressureRisks').find(params.id);
        if (!risk) return null;
        const { faktorler, ...indikatorBasiRisk } = risk;
        return { indikatorBasiRisk, indikatorBasiRiskFaktorleri: faktorler };
      },
      'system/list/static': ({ body }) => {
        const texts: Record<string, { content: string }> = {
          itaki2Bilgilendirme: {
            content: table('İtaki 2 Düşme Riski Ölçeği', [
              ['65 yaş ve üstü', 1],
              ['Son bir ayda düşme öyküsü', 1],
              ['Ayakta ya da yürürken fiziksel desteğe ihtiyacı var', 1],
              ['Bilinç kapalı', 5],
              ['Ayakta ya da yürürken denge bozukluğu var', 5],
            ]),
          },
          harizmi2Bilgilendirme: {
            content: table('Harizmi 2 Düşme Riski Ölçeği', [
              ['Okul öncesi dönem', 5],
              ['Son altı ayda düşme öyküsü', 5],
              ['Birden fazla hastalık', 5],
              ['Denge bozukluğu', 5],
            ]),
          },
        };
        // Accepts a single key as well as an array, since both flatten to one list; without keys
        // the answer is an empty object. A key that has no text here is still listed, with
        // undefined as its value.
        return Object.fromEntries([body.keys ?? []].flat().map((key) => [key, texts[String(key)]]));
      },
    },
  };
});

/** Clients send the assessment and its risk factors side by side. */
function pressureRecord({ indikatorBasiRisk, indikatorBasiRiskFaktorleri }: Row): Row {
  // The factors are set last and so win over a faktorler inside the assessment. The total and the
  // risk words stay as sent.
  return { ...(indikatorBasiRisk as Row), faktorler: indikatorBasiRiskFaktorleri };
}
