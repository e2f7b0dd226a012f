/*
 * Generates nursing and clinical records for each stay and connects them to their list, get,
 * create, update and delete calls. Records start from `everyStay`, where a callback that returns
 * undefined leaves that row out; age, diagnosis or unit decides which patients have a kind of
 * record. Several kinds then need a second pass, because referral and date are on the row only
 * after `everyStay` has built it. Code lists are stored as ids and turned into entries or names
 * when a record is read. Collections with `paths` get calls from those patterns, and the sections
 * after them add the ones that need their own shape.
 */
import { sizeOf } from '../data/bodies';
import { antibioticsOf } from '../data/treatmentPlans';
import { bare, defineArea } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { referredById, showing, withOnly, withUnsent } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Referral, Stay } from '../hospital';

/**
 * Compared with the whole diagnosis code, so a longer code that merely begins with E10 doesn't
 * count. The list decides on the number and height of glucose values and on the diabetes mark of
 * pressure injuries.
 */
const DIABETES = ['E10', 'E11'];
/**
 * These are the record's own field names; each gets a value from 0 to 7 when a scale is generated,
 * so a name added here appears in each new record.
 */
const edmontonFields = [
  'agri',
  'iyiHissetme',
  'yorgunluk',
  'depresyon',
  'nefes',
  'stres',
  'agizYaralari',
  'uykuEgilimi',
  'ciltDegisikligi',
  'istah',
  'kabizlik',
  'bulanti',
];

/**
 * The pain list asks for all these totals, although a generated record fills at most one of them,
 * depending on the scale that was used.
 */
const PAIN_TOTALS =
  'davranissalToplam davranissalToplam2 flaccToplam pippToplam criesToplam vizuelToplam yuzToplam npassToplam nippsToplam';

/** A measure of the partograph, column by column from 00. */
const chart = (measure: string, ...values: (string | number)[]) =>
  Object.fromEntries(values.map((value, column) => [`${measure}0${column}`, value]));

/** For the kinds that are dated by `etar` alone. */
const undated = (row: Row) => withUnsent(referredById(row), ['tarih']);

const yearsOf = ({ klinik }: Stay) => klinik.birimSevk.hastaGelis.yas;
const unitOf = ({ klinik }: Stay) => klinik.birimSevk.birim.adi;

/**
 * The nursing records that are entered by form key: glucose, pressure injuries, wounds, falls, pain, catheters,
 * symptom and mouth scales, antibiotics and partographs.
 */
export const area = defineArea(({ hospital, everyStay, random, codes, code, collection, at, now }) => {
  // Gives only the id of a randomly picked entry. Whoever shows the record has to look the entry
  // up again with `code` and the same list name.
  const entry = (list: string) => random.pick(codes(list)).id;
  const nurse = (birimSevk: Referral) => random.pick(hospital.nursesOf(birimSevk));
  /** So many days after a moment; empty when that is still to come. */
  const past = (moment: string, days: number) => {
    // Days are added as milliseconds. A catheter placed two days ago gets a removal time with
    // `days` at 1, and an empty text with `days` at 4, which callers use as "not yet".
    const then = new Date(dateOf(moment).getTime() + days * 86_400_000);
    return then < now() ? momentText(then) : '';
  };

  return {
    collections: {
      // A patient with diabetes keeps all 36 rows with values from 72 to 290, any other only the
      // first two with values up to 135. The last step replaces `tarih` with `etar` and
      // `istemTarihi`, so these rows have no `tarih`.
      glucoseResults: () =>
        everyStay(36, ({ tani }, index) =>
          index < (DIABETES.includes(tani.kodu) ? 36 : 2)
            ? {
                istemAciklama: String(random.int(72, DIABETES.includes(tani.kodu) ? 290 : 135)),
                ekBilgi: random.pick(['AÇ', 'TOK']),
                aciklama: random.pick(['', '', 'Yemekten iki saat sonra', 'İnsülin öncesi']),
              }
            : undefined,
        ).map(({ tarih, ...result }) => ({ ...result, etar: tarih, istemTarihi: tarih })),

      pressureInjuries: {
        paths: ['medical/{create,update}/indikatorBasi', 'medical/{delete}/IndikatorBasi'],
        // Only patients over 65 have these records. Height and weight come from `sizeOf` for the
        // patient's admission and are stored as text. The date moves from `tarih` to `etar` and
        // `basiTarihi`, and the list shows the latter.
        rows: () =>
          everyStay([1, 3], (stay) =>
            yearsOf(stay) > 65
              ? {
                  vucutBolge: entry('IndikatorBasiVucutBolgesi'),
                  basiDerecesi: random.int(1, 3),
                  basincOlusYeri: entry('IndikatorBasiOlusYeri'),
                  renk: entry('IndikatorBasiRenk'),
                  ebatEn: random.int(1, 5),
                  ebatBoy: random.int(1, 6),
                  uzunluk: random.int(1, 6),
                  genislik: random.int(1, 5),
                  evre: random.int(1, 4),
                  pozisyonDegisikligi: random.int(0, 1),
                  hedefler: entry('IndikatorBasiHedefler'),
                  uygulamaIdList: random.some(codes('IndikatorBasiUygulama'), 2).map(({ id }) => id),
                  yaraDurumu: 'Akıntı yok',
                  cevreCildinDurumu: random.pick([
                    '',
                    'Kızarık, ısı artışı yok',
                    'Nemli, maserasyon başlamış',
                  ]),
                  saatTunel: null,
                  diyabet: Number(DIABETES.includes(stay.tani.kodu)),
                  albumin: random.int(0, 1),
                  boy: String(sizeOf(stay.klinik.birimSevk.hastaGelis).boy),
                  kilo: String(sizeOf(stay.klinik.birimSevk.hastaGelis).kilo),
                }
              : undefined,
          ).map(({ tarih, ...injury }) => ({ ...injury, etar: tarih, basiTarihi: tarih })),
      },

      woundEvaluations: {
        paths: ['medical/{create,update}/yaraDegerlendirme', 'medical/{delete}/YaraDegerlendirme'],
        // The same age limit as for pressure injuries, but a patient may have none, and the date
        // stays in `tarih`.
        rows: () =>
          everyStay([0, 3], (stay) =>
            yearsOf(stay) > 65
              ? {
                  aciklama: random.pick([
                    'Yara kenarları temiz, granülasyon dokusu var.',
                    'Hafif akıntı var, pansuman değiştirildi.',
                    'Kızarıklık azaldı.',
                  ]),
                }
              : undefined,
          ),
      },

      falls: {
        paths: 'indicator/{create,update,delete}/patientDrop',
        // At most one fall per stay, in about a quarter of them. The later risk score starts at 10
        // and the first ends at 9, so the risk is always higher after the fall. Patients up to and
        // including 18 get the value 1 for scale and group, older ones 0.
        rows: () =>
          everyStay(1, (stay, index) =>
            random.chance(0.25)
              ? {
                  dusulenBolum: 0,
                  dusulenYer: entry('HastaDusmeDusulenYerTipi'),
                  yaralanmaSiddeti: random.int(0, 1),
                  bildirenKullanici: hospital.accountOf(nurse(stay.klinik.birimSevk)),
                  hastaKaynakli: 1,
                  bakimKaynakli: 0,
                  tesisKaynakli: index,
                  dusmeRiskiSkalasi: yearsOf(stay) > 18 ? 0 : 1,
                  hastaGrubu: yearsOf(stay) > 18 ? 0 : 1,
                  ilkDusmeRiskSkoru: random.int(5, 9),
                  sonDusmeRiskSkoru: random.int(10, 16),
                  aciklama: 'Yataktan kalkarken dengesini kaybetti.',
                  dusmeOncesiAlinanOnlem: 'Yatak kenarlıkları kaldırıldı.',
                  dusmeSonrasiOnlem: 'Yakın gözleme alındı.',
                }
              : undefined,
          ).map(({ tarih, ...fall }) => ({ ...fall, etar: tarih, dusmeTarihi: tarih })),
      },

      painDiagnoses: {
        paths: 'nurse/{create,update,delete}/nursePainDiagnosis',
        expand: { hemsirelikGirisimleriList: 'HemsireAgriTanilamaHemsirelikGirisimleri' },
        rows: () =>
          everyStay([1, 6], (stay, index) => {
            // At severity 1 the condition below is false, and spreading false adds nothing, so
            // quality, frequency and the other details are missing from the record. Readers have
            // to expect that.
            const agriSiddeti = random.int(1, 5);
            const common = {
              agriSiddeti,
              ...(agriSiddeti > 1 && {
                agriNiteligi: entry('HemsireAgriTanilamaAgriNiteligi'),
                agriSikligi: entry('HemsireAgriTanilamaAgriSikligi'),
                agriArtmaDurumu: entry('HemsireAgriTanilamaAgriArtmaDurumu'),
                agriAzalmaDurumu: entry('HemsireAgriTanilamaAgriAzalmaDurumu'),
                girisimSonrasi: 'Yarım saat sonra ağrısı azaldı.',
              }),
              hemsirelikGirisimleriList: random
                .some(codes('HemsireAgriTanilamaHemsirelikGirisimleri'), 2)
                .map(({ id }) => id),
            };
            // Tested before the position, so a child under 7 gets this scale in each record. The
            // total is the sum of the two parts set here, 1 and 2.
            if (yearsOf(stay) < 7) return { ...common, flaccTarih: at(-1), yuz: 1, bacak: 2, flaccToplam: 3 };
            // The third record of a stay shows treatment without medicine and has no scale, so
            // none of the totals is filled.
            if (index === 2) return { ...common, masaj: 1, masajAck: 'Sırt, on dakika', muzikTerapi: 1 };
            // Odd positions use the face scale and even ones the visual scale: position 0 is
            // visual, 1 and 3 are faces, 4 is visual. With a single item, the total equals the
            // severity.
            return index % 2
              ? { ...common, tarihYuz: at(-1), agriSiddetiYuz: agriSiddeti, yuzToplam: agriSiddeti }
              : { ...common, tarihVizuel: at(-1), agriSiddetiVizuel: agriSiddeti, vizuelToplam: agriSiddeti };
          }),
      },

      catheters: {
        paths: ['clinic/{create}/hastaKataterYeni', 'clinic/{delete}/HastaKataterYeni'],
        expand: { kataterCinsi: 'HastaKataterYeniEnum' },
        // Built in two passes, since the removal date is counted from `tarih` and the nurse is
        // picked by `birimSevk`, and both exist only on the finished row.
        rows: () =>
          everyStay([0, 2], () => ({
            kataterCinsi: entry('HastaKataterYeniEnum'),
            kataterDiger: '',
            yeri: random.pick(['Sağ ön kol', 'Sol ön kol', 'Sağ juguler']),
            seviye: random.pick(['18', '20', '22']),
            ciltGorunumu: 'Temiz, kuru',
          })).map(({ tarih, ...catheter }) => {
            const days = random.int(1, 4);
            // Day count and removing user depend on this value, so the three agree: with a
            // catheter placed yesterday and `days` at 3, the date is still to come, the count is
            // empty as well and the user is null.
            const cikarilmaTarihi = past(tarih, days);
            return {
              ...catheter,
              etar: tarih,
              takilmaTarihi: tarih,
              cikarilmaTarihi,
              gun: cikarilmaTarihi && String(days),
              cikaranKullanici: cikarilmaTarihi ? hospital.accountOf(nurse(catheter.birimSevk)) : null,
            };
          }),
      },

      edmontonScales: {
        paths: 'medical/{create,update,delete}/EdmontonSemptom',
        // Only patients over 60 get this scale, and no more than two of them. The score fields
        // come from `edmontonFields`, so that list and the records can't drift apart.
        rows: () =>
          everyStay([0, 2], (stay) =>
            yearsOf(stay) > 60
              ? {
                  ...Object.fromEntries(edmontonFields.map((field) => [field, random.int(0, 7)])),
                  personel: nurse(stay.klinik.birimSevk),
                  notlar: '',
                }
              : undefined,
          ),
      },

      karnofskyScales: {
        paths: 'medical/{create,update,delete}/KarnofskyPrognostik',
        // The values are fixed, so each patient over 60 has the same record apart from the nurse
        // and what `everyStay` adds. Change the scores together, as nothing here works one out
        // from another.
        rows: () =>
          everyStay(1, (stay) =>
            yearsOf(stay) > 60
              ? {
                  parametre: 7,
                  oralAlim: 2,
                  odem: 1,
                  istirahatDispnesi: 2,
                  deliryum: 2,
                  personel: nurse(stay.klinik.birimSevk),
                  karnofskyPerformansSkoru: 2.5,
                  palyatifPerfomansSkoru: 2,
                  ortalamaYasamSuresi: '61',
                }
              : undefined,
          ),
      },

      mouthCare: {
        paths: 'medical/{create,update,delete}/AgizBakim',
        rows: () =>
          everyStay([1, 5], () => {
            // Five scores from 1 to 3, so the total lies between 5 and 15. The names on the next
            // line take them by position.
            const points = random.times(5, () => random.int(1, 3));
            const [dudak, agizmukozasidiseti, dil, dis, tukuruk] = points;
            const agizToplam = points.reduce((sum, point) => sum + point, 0);
            // A total of 5 gives 1, 6 to 10 give 2, and 11 to 15 give 3. Scores of 2, 2, 1, 1 and
            // 2 make 8 and therefore 2. The lowest band is reached only when all five scores are
            // 1.
            const olcekDurumu = agizToplam < 6 ? 1 : agizToplam < 11 ? 2 : 3;
            return { dudak, agizmukozasidiseti, dil, dis, tukuruk, agizToplam, olcekDurumu };
          }),
      },

      antibiotics: {
        paths: 'medical/{create,delete}/AntibiyotikTakip',
        expand: { stok: 'stocks' },
        rows: () =>
          everyStay(2, (stay, index) => {
            // Takes the first and the fifth element of a treatment plan entry. A stay with fewer
            // antibiotics than rows asked for yields the empty array, so `drug` is undefined and
            // the row is dropped, as are courses marked unapproved.
            const [drug, , , , special] = antibioticsOf(stay)[index] ?? [];
            if (!drug || special?.unapproved) return undefined;
            // The stock is found by its exact name. A drug without a stock leaves `stok`
            // undefined, which the list below allows for.
            return {
              stok: collection('stocks').rows.find(({ adi }) => adi === drug),
              aciklama: random.pick(['', '', 'Kültür sonucuna göre yeniden değerlendirilecek']),
            };
          }).map((course) => {
            // A course runs from admission to discharge, not from the date that `everyStay` gave
            // the row. The cast holds because each of these rows was made from a stay.
            const { yatisTarihi: tarih, cikisTarihi: bitisTarihi } = (
              hospital.stayOf(course.birimSevk.id) as Stay
            ).klinik;
            // The new dates have to come after the spread to replace the row's own `tarih`. While
            // the patient is still in the ward there is no end date, and then no user is named as
            // having ended the course.
            return {
              ...course,
              tarih,
              etar: tarih,
              baslangicTarihi: tarih,
              bitisTarihi,
              bitirenKullanici: bitisTarihi && { kullanici: hospital.accountOf(nurse(course.birimSevk)) },
            };
          }),
      },

      partographs: {
        paths: 'medical/{create,update}/Patograf',
        // Limited to units whose name begins with KADIN DOĞUM. `chart` turns each row of values
        // into numbered fields: the five values for `serviksAcikligi` become `serviksAcikligi00`
        // with 3 up to `serviksAcikligi04` with 9. The five measures of one column number belong
        // to the same moment, so keep the rows equally long.
        rows: () =>
          everyStay(1, (stay) =>
            unitOf(stay).startsWith('KADIN DOĞUM')
              ? {
                  ...chart('fetalKalpAtimHizi', '140', '136', '144', '138', '132'),
                  ...chart('amniyonSivisi', 1, 1, 2, 2, 2),
                  ...chart('serviksAcikligi', '3', '4', '6', '7', '9'),
                  ...chart('basSeviyesi', '-2', '-1', '-1', '0', '1'),
                  kontraksiyonSuresi0101: 2,
                  izlemYapanPersonel: nurse(stay.klinik.birimSevk),
                  baslamaSaat1: at(-1, '08:00'),
                  baslamaSaat2: at(-1, '12:00'),
                  gravide: '2',
                  parite: '1',
                }
              : undefined,
          ),
      },
    },

    lists: {
      'medical/list/glukoHizmetList/:admission/:referral': showing(
        'glucoseResults',
        'id istemTarihi istemAciklama',
      ),
      'medical/list/indikatorBasi': showing('pressureInjuries', 'id basiTarihi vucutBolge', (row) => ({
        ...row,
        vucutBolge: code('IndikatorBasiVucutBolgesi', row.vucutBolge),
      })),
      'medical/list/yaraDegerlendirme': { from: 'woundEvaluations', map: referredById },
      'indicator/list/getKayitListHastaDusme': showing('falls', 'id dusmeTarihi aciklama'),
      'nurse/list/nursePainDiagnosis': showing('painDiagnoses', `id tarih ekul agriSiddeti ${PAIN_TOTALS}`),
      'clinic/list/hastaKataterYeni': { from: 'catheters', map: referredById },
      'medical/list/EdmontonSemptom': showing('edmontonScales', 'id etar ekul'),
      'medical/list/KarnofskyPrognostik': showing('karnofskyScales', 'id etar ekul'),
      'medical/list/AgizBakim': showing('mouthCare', 'id tarih olcekDurumu agizToplam ekul'),
      'medical/list/AntibiyotikTakip': {
        from: 'antibiotics',
        // The list needs only id and name of the stock; a record without a stock passes through
        // unchanged instead of failing.
        map: (row) => undated({ ...row, stok: row.stok && withOnly(row.stok as Row, ['id', 'adi']) }),
      },
      'medical/list/Patograf': { from: 'partographs', map: undated },
    },
    gets: {
      'medical/get/IndikatorBasi/:id': { from: 'pressureInjuries', map: referredById },
      'medical/get/EdmontonSemptom/:id': { from: 'edmontonScales', map: undated },
      'medical/get/KarnofskyPrognostik/:id': { from: 'karnofskyScales', map: undated },
      'medical/get/AgizBakim/:id': { from: 'mouthCare', map: referredById },
      'medical/get/Patograf/:id': { from: 'partographs', map: undated },
      'nurse/get/nursePainDiagnosis/:id': {
        from: 'painDiagnoses',
        // Adds a readable name next to each stored id: `agriNiteligi` is looked up in
        // `HemsireAgriTanilamaAgriNiteligi` and the name goes into `agriNiteligiAdi`. At severity
        // 1 the ids are missing, so the names stay undefined.
        map: (row) => ({
          ...referredById(row),
          ...Object.fromEntries(
            ['Niteligi', 'Sikligi', 'ArtmaDurumu', 'AzalmaDurumu'].map((what) => [
              `agri${what}Adi`,
              code(`HemsireAgriTanilamaAgri${what}`, row[`agri${what}`])?.adi,
            ]),
          ),
        }),
      },
      'medical/get/glukoHizmetById/:id': {
        from: 'glucoseResults',
        // A record without a `dkul` of its own shows its `ekul` there.
        map: (row) => ({ ...referredById(row), dkul: row.dkul ?? row.ekul }),
      },
    },
    creates: {
      'medical/insert/saveLisCihazSonucBeforeHizmet': {
        into: 'glucoseResults',
        // The form sends flat fields under other names than the collection uses. The result goes
        // into `istemAciklama`, where generated values are kept too, and the referral id is
        // wrapped in an object.
        read: ({ birimSevkId, sonuc, tarih, ekBilgi, aciklama }) => ({
          birimSevk: { id: birimSevkId },
          istemTarihi: tarih,
          istemAciklama: sonuc,
          ekBilgi,
          aciklama,
        }),
      },
    },
    updates: {
      'medical/set/glukoHizmet': 'glucoseResults',
      // Whoever enters the end of a course ended it, and whoever enters a removal removed the catheter.
      'medical/update/AntibiyotikTakip': {
        into: 'antibiotics',
        // An empty end date sets the user to null, so reopening a course also removes who ended
        // it. The account is wrapped in `kullanici`, the shape that generated courses have.
        read: (body: Row, { account }) => ({
          ...body,
          bitirenKullanici: body.bitisTarihi ? { kullanici: account } : null,
        }),
      },
      'clinic/update/hastaKataterYeni': {
        into: 'catheters',
        // Follows the same rule for removals, but stores the account directly, as the generated
        // catheters do.
        read: (body: Row, { account }) => ({
          ...body,
          cikaranKullanici: body.cikarilmaTarihi ? account : null,
        }),
      },
    },
    deletes: { 'medical/delete/glukoHizmetSil/:id': 'glucoseResults' },
    answers: {
      'indicator/get/HastaDusme/:id': ({ params }) => {
        // A missing record is returned as it was found, without passing it to `referredById`.
        const fall = collection('falls').find(params.id);
        return fall && referredById(fall);
      },
      // The bare score of the admission's first fall-risk form; -1 when there is none yet.
      'GET indicator/get/getIlkDegerlendirmePuan/:admission': ({ params }) =>
        bare(Number(params.admission) % 4 ? 5 + (Number(params.admission) % 7) : -1),
    },
  };
});
