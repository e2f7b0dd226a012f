/*
 * Produces nurse observations, vital findings and fluid records for the stays, and reads and
 * writes them in the shape of the observation form. Generated values follow the patient's age and
 * whether the unit is intensive care, which also decides how many entries a stay gets. Both kinds
 * of observation share one collection and differ in `tur` and in some fields. The form wraps an
 * observation in `hemsireGozlem` with `postopGun` beside it, so reading splits the stored row and
 * saving joins it again. The report gathers its lines from the same collection.
 */
import { sizeOf } from '../data/bodies';
import { pdfBase64 } from '../data/pdf';
import { bare, defineArea } from '../engine/area';
import { referredById, showing } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Referral, Stay } from '../hospital';

/**
 * The two numbers are spread into `random.int` in this order.
 */
type Range = [from: number, to: number];
/**
 * The keys shared by the bands of `usual`, so that a band lacking one of the ranges does not
 * compile.
 */
type Measure = 'nabiz' | 'soluk' | 'buyuk' | 'kucuk';

/** What is usual below an age: pulse, breaths, systolic and diastolic pressure. */
const usual: ({ below: number } & Record<Measure, Range>)[] = [
  { below: 1, nabiz: [115, 160], soluk: [32, 58], buyuk: [62, 84], kucuk: [36, 54] },
  { below: 8, nabiz: [88, 130], soluk: [20, 32], buyuk: [86, 108], kucuk: [50, 68] },
  { below: 18, nabiz: [70, 108], soluk: [16, 24], buyuk: [98, 124], kucuk: [58, 78] },
  { below: 200, nabiz: [60, 104], soluk: [12, 22], buyuk: [104, 156], kucuk: [60, 95] },
];

const yearsOf = ({ klinik }: Stay) => klinik.birimSevk.hastaGelis.yas;
/**
 * Recognised by the capitalised words in the unit's name, so renaming a unit can change how many
 * entries its patients get and which values are drawn.
 */
const inIntensiveCare = ({ klinik }: Stay) => klinik.birimSevk.birim.adi.includes('YOĞUN BAKIM');

/** What the service calls the conditions of an observation. Umbilical care is 0 where it is given. */
const conditionNames = (row: Row) => {
  // A flag that is absent compares unequal and reads 'Yok', which is what the vital findings get
  // for all five names.
  const name = (present: boolean) => (present ? 'Var' : 'Yok');
  return {
    damarYoluAdi: name(row.damarYolu === 1),
    agriTakibiAdi: name(row.agriTakibi === 1),
    kanTransfuzyonuAdi: name(row.kanTransfuzyonu === 1),
    basiYarasiAdi: name(row.basiYarasi === 1),
    gobekBakimiAdi: name(row.gobekBakimi === 0),
  };
};

/** Observations, vital findings and fluid balance of the ward's nurses. */
export const area = defineArea(({ hospital, everyStay, random, collection, codes }) => {
  // Turns a chance into the 0 or 1 that the flags are stored as; a probability of 0 serves for
  // groups that should not show the condition.
  const flag = (probability: number) => Number(random.chance(probability));
  const entry = (list: string) => random.pick(codes(list)).id;

  const vitalsOf = (stay: Stay) => {
    // The first band whose limit lies above the age is taken, so the bands must stay in rising
    // order. Age 0 falls in the first, age 1 already in the second, age 8 in the third. The cast
    // holds for ages under 200.
    const { nabiz, soluk, buyuk, kucuk } = usual.find(
      ({ below }) => yearsOf(stay) < below,
    ) as (typeof usual)[number];
    // Both pressures are drawn before the object is built because the mean needs them: 120 over 75
    // gives (120 + 150) / 3 = 90.
    const tansiyon = random.int(...buyuk);
    const tansiyon2 = random.int(...kucuk);
    return {
      nabiz: random.int(...nabiz),
      kilo: sizeOf(stay.klinik.birimSevk.hastaGelis).kilo,
      spo: random.int(inIntensiveCare(stay) ? 87 : 92, 99),
      ates: random.decimal(36.1, 38.3),
      tansiyon,
      tansiyon2,
      tansiyonOrtalama: Math.round((tansiyon + 2 * tansiyon2) / 3),
      solukSayi: random.int(...soluk),
      kanSekeri: random.int(72, 190),
    };
  };

  /** A nurse observation for every two vital findings; hourly ones in intensive care. */
  const observations = () =>
    everyStay(60, (stay, index) => {
      // Outside intensive care a stay gets 3 to 12 entries, depending on its id. Id 27 gives 3 + 7
      // = 10, the indexes 0 to 9, of which 0, 3, 6 and 9 become nurse observations and the other
      // six vital findings.
      if (index >= (inIntensiveCare(stay) ? 60 : 3 + (stay.klinik.id % 10))) return undefined;
      // Drawn once per entry and spread into either kind, so nurse observations carry vital values
      // too.
      const common = {
        ...vitalsOf(stay),
        personel: random.pick(hospital.nursesOf(stay.klinik.birimSevk)),
        aciklama3: random.pick([
          'Genel durumu iyi.',
          'Gece rahat uyudu.',
          'Ağrısı azaldı, mobilize edildi.',
          'Yakınlarına bilgi verildi, oral alımı desteklendi, pozisyonu iki saatte bir değiştirildi.',
        ]),
      };
      if (index % 3 === 0) {
        return {
          ...common,
          tur: 'Hemşire Gözlem',
          damarYolu: flag(0.8),
          agriTakibi: flag(0.4),
          kanTransfuzyonu: flag(0.05),
          basiYarasi: flag(yearsOf(stay) > 65 ? 0.3 : 0),
          gobekBakimi: yearsOf(stay) < 1 ? 0 : 1,
          idrarTorbasi: flag(inIntensiveCare(stay) ? 0.9 : 0.1),
          aliskanlikSigaraPaket: yearsOf(stay) > 30 ? random.int(0, 2) : 0,
          kusma: '',
          bilincDurumu: inIntensiveCare(stay) ? entry('HemsireGozlemBilincDurumu') : 1,
          kronikList:
            yearsOf(stay) > 50 ? random.some(codes('HemsireGozlemKronik'), 2).map(({ id }) => id) : [],
        };
      }
      return {
        ...common,
        tur: 'Vital Bulgular',
        postopGun: stay.tani.kodu.startsWith('K') ? random.int(0, 4) : 0,
        bilincDuzeyi: inIntensiveCare(stay) ? entry('HemsireGozlemBilincDurumu') : 1,
        covidDurumu: entry('CovidDurumu'),
        alarm: inIntensiveCare(stay) ? 1 : 3,
        gozbebekleri: random.int(2, 5),
        agriSkalasi1: random.int(0, 6),
        kanama: 0,
        aciklama1: random.pick(['', '', 'Ateş nedeniyle soğuk uygulama yapıldı.', 'Hekime bilgi verildi.']),
        gazGaitaCikisi: random.pick(['', 'Gaz çıkışı var']),
        diger: '',
        cvpDeger: inIntensiveCare(stay) ? String(random.int(4, 12)) : '',
      };
    });

  /** Taken in by kinds 0 to 2 of `SiviTakipTipi`, given out by the others. */
  const liquidTraces = () =>
    everyStay(24, (stay, index) => {
      // Ordinary stays get 0 to 7 records, and none when the id is divisible by 8.
      if (index >= (inIntensiveCare(stay) ? 24 : stay.klinik.id % 8)) return undefined;
      // The repeated values act as weights: five of the nine stand for intake, four for output.
      const siviTipi = random.pick([0, 0, 1, 1, 2, 3, 3, 3, 4]);
      const taken = siviTipi < 3;
      // Infants get small steps of 10 ml, others steps of 25 ml: a draw of 3 gives 30 ml or 75 ml.
      // The sign is added later, in `balans` alone; the intake and output amounts stay positive.
      const amount = random.int(1, yearsOf(stay) < 1 ? 6 : 40) * (yearsOf(stay) < 1 ? 10 : 25);
      return {
        siviTipi,
        siviCinsi: 'ml',
        aldigiSivi: taken ? amount : 0,
        cikardigiSivi: taken ? 0 : amount,
        balans: taken ? amount : -amount,
        aciklama: random.pick(['', '', taken ? 'İzotonik' : 'Sonda ile']),
      };
    }).map((trace) => {
      // The period is the hour that ends at the record's own hour, read from its timestamp. Adding
      // 23 before the remainder avoids a negative hour: 9 gives 08:00 to 09:00, and 0 gives 23:00
      // to 00:00.
      const hour = Number(trace.tarih.slice(11, 13));
      const text = (of: number) => `${String(of).padStart(2, '0')}:00`;
      return { ...trace, baslangicSaat: text((hour + 23) % 24), bitisSaat: text(hour) };
    });

  return {
    collections: {
      observations: {
        paths: 'nurse/{delete}/nurseObservation',
        rows: observations,
      },
      liquidTraces: {
        paths: 'medical/{create,update,delete}/liquidTraceRecord',
        rows: liquidTraces,
      },
    },
    lists: {
      'nurse/list/nurseObservations': showing('observations', 'id tur tarih ekul'),
      'medical/list/liquidTraceRecords': { from: 'liquidTraces', map: referredById },
    },
    gets: {
      'nurse/get/nurseObservation/:id': {
        from: 'observations',
        // `postopGun` is taken out of the observation because the form expects it beside
        // `hemsireGozlem`. Nurse observations are generated without it and answer 0.
        map: ({ postopGun, ...observation }) => {
          const { hastaGelis } = observation.birimSevk as Referral;
          // The allergy comes from the stay with the same arrival, matched by object identity. The
          // first warning that contains 'alerjisi' is used; with no stay or no such warning the
          // text is empty.
          const warnings = hospital.stays.find(({ klinik }) => klinik.birimSevk.hastaGelis === hastaGelis);
          return {
            hemsireGozlem: { ...observation, ...conditionNames(observation) },
            postopGun: postopGun ?? 0,
            hastaAlerjiInfo: {
              alerjiBesin: '',
              alerjiDiger: warnings?.warnings.find((text) => text.includes('alerjisi')) ?? '',
              alerjiEtkenMaddeleri: '',
              alerjiFlaster: '',
              alerjiIlac: '',
            },
          };
        },
      },
    },
    creates: {
      'nurse/create/nurseObservation': {
        into: 'observations',
        // Flattens the form back into a stored row. `postopGun` comes last, so it wins over a
        // field of that name inside the observation.
        read: ({ hemsireGozlem, postopGun }) => ({ ...(hemsireGozlem as Row), postopGun }),
      },
    },
    updates: {
      'PUT nurse/update/nurseObservation': {
        into: 'observations',
        // The same flattening as on creation, so an edited observation keeps the shape that the
        // reading side splits.
        read: ({ hemsireGozlem, postopGun }) => ({ ...(hemsireGozlem as Row), postopGun }),
      },
    },
    answers: {
      // The document alone, without the usual envelope.
      'GET nurse/get/getHemsireTakipveIzlemRaporPDF/:id': ({ params }) => {
        // The id names one observation, but the report covers its whole referral: the last 30
        // rows, in the order they are stored. An unknown id leaves the name empty instead of
        // failing on the destructuring.
        const { birimSevk } = collection<{ birimSevk: Referral }>('observations').find(params.id) ?? {};
        const lines = collection('observations')
          .rows.filter((row) => row.birimSevk === birimSevk)
          .slice(-30)
          .map(
            (row) => `${row.tarih}   Nabız ${row.nabiz}   Ateş ${row.ates}   SpO2 ${row.spo}   ${row.tur}`,
          );
        const name = birimSevk?.hastaGelis.hasta.kimlik.adiSoyadi ?? '';
        return bare(pdfBase64('Takip ve İzlem Raporu', [name, ...lines]));
      },
    },
  };
});
