/*
 * Assembles the record of one referral from the hospital's stay and several collections, and takes
 * changes to it. One builder does the reading: it gives null for an unknown referral and a shorter
 * record where there is no stay. An update stores new diagnoses, removes the listed ones, writes
 * the diet into the shared stay object and then calls the same builder, so its answer shows the
 * state after the change. Diagnosis ids are positions in the imported list plus one, in the
 * definitions as in the drawn diagnoses.
 */
import { diagnoses } from '../data/diagnoses';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import { folded, type Row, same } from '../engine/values';
import type { Code, Klinik } from '../hospital';

type PatientDiagnosis = {
  id: number;
  birimSevk: { id: number };
  tani: Code;
  taniTipi: number;
  tarih: string;
};
/**
 * Visits and observations hang on the stay's id, while diagnoses and doctor notes hang on the
 * referral's id.
 */
type OfStay = { id: number; klinik: { id: number } };
type NewDiagnosis = { hastaTani: { tani: { id: number }; taniTipi?: number } };
type Changes = {
  klinik?: Record<string, unknown> & { id: number };
  hastaTaniInfoList?: NewDiagnosis[];
  silinecekHastaTaniIdList?: number[];
};

/**
 * The only diet fields that an update copies from the request, apart from the companion meals. The
 * spread adds sabahDiyetMenu to ara3DiyetMenu, and the ending Menu later decides that a value is
 * looked up among the menus.
 */
const DIET_FIELDS = [
  'diyet',
  'diyetOzellik',
  'diyetAciklama',
  ...['sabah', 'ogle', 'aksam', 'ara1', 'ara2', 'ara3'].map((meal) => `${meal}DiyetMenu`),
];
const named = ({ id, adi }: Row) => ({ id, adi });
const COMPANION_MEALS = ['sabahRefakatciDiyet', 'ogleRefakatciDiyet', 'aksamRefakatciDiyet'];

/** The in-patient record of a referral, with its diagnoses, visit notes, monitoring notes, doctor notes and diet. */
export const area = defineArea(({ hospital, everyStay, collection, random }) => {
  // The first entry gets id 1. An unknown code makes findIndex give -1 and so the result 0, which
  // belongs to no entry.
  const definitionOf = (kodu: string) => diagnoses.findIndex((known) => known.kodu === kodu) + 1;

  // Works out menus from the diet's id by position, wrapping at 8. For diet 6 the offsets 0 to 3
  // lead to positions 6, 7, 0 and 1, and ara2 is null because 6 is even; an odd id takes offset 4
  // for it.
  const menusOf = (dietId: number) => {
    const menu = (offset: number) => collection<Code>('dietMenus').rows[(dietId + offset) % 8];
    return {
      sabahDiyetMenu: menu(0),
      ogleDiyetMenu: menu(1),
      aksamDiyetMenu: menu(2),
      ara1DiyetMenu: menu(3),
      ara2DiyetMenu: dietId % 2 ? menu(4) : null,
      ara3DiyetMenu: null,
    };
  };

  // Used for diagnoses and observations. The visits don't pass through it, so a stay without
  // visits has an empty list there and not null.
  const orNull = <Item>(list: Item[]) => (list.length > 0 ? list : null);

  const record = (birimSevkId: unknown) => {
    const birimSevk = hospital.referral(birimSevkId);
    if (!birimSevk) return null;
    const stay = hospital.stayOf(birimSevk.id);
    const own = collection<PatientDiagnosis>('patientDiagnoses').rows.filter(
      (row) => row.birimSevk.id === birimSevk.id,
    );
    const hastaTaniInfoList = orNull(own.map((hastaTani) => ({ hastaTani })));
    // Takes the first note of the referral; any later ones don't show in the record.
    const notes = collection<PatientDiagnosis>('doctorNotes').rows.find(
      (row) => row.birimSevk.id === birimSevk.id,
    );
    // A referral without a stay still gets its diagnoses, but no diet, notes or figures.
    if (!stay)
      return { klinik: { birimSevk }, hastaTaniInfoList, klinikVizitList: null, klinikIzlemList: null };
    const { klinik, tani } = stay;
    // The filter makes a new array, so the reverse calls below turn a copy round and leave the
    // collection's own order alone.
    const ofStay = (name: string) =>
      collection<OfStay>(name).rows.filter((row) => row.klinik.id === klinik.id);
    // The notes are nested inside birimSevk, so their own birimSevk is taken out. Where there are
    // no notes, the substitute holds nothing else and the result is an empty object.
    const { birimSevk: _, ...birimSevkDoktorNotlar } = notes ?? { birimSevk };
    // The stay's own fields are spread after the computed menus, so a menu written by an update
    // wins over the one worked out from the diet.
    return {
      klinik: {
        ...menusOf(klinik.diyet?.id ?? 1),
        ...klinik,
        birimSevk: { ...birimSevk, birimSevkDoktorNotlar, klinikKabul: klinik.klinikKabul },
      },
      ilkTani: tani,
      figur1: stay.warnings.some((text) => text.includes('Düşme')) ? 4 : 0,
      figur2: stay.warnings.some((text) => text.includes('izolasyon')) ? 1 : 0,
      figur3: stay.warnings.some((text) => text.includes('MRSA')) ? 3 : 0,
      figur4: 0,
      hastaTaniInfoList,
      klinikVizitList: ofStay('clinicVisits').reverse(),
      klinikIzlemList: orNull(ofStay('clinicObservations').reverse()),
    };
  };

  return {
    collections: {
      // The id must follow the same count as definitionOf, or a drawn diagnosis would point to
      // another definition.
      diagnosisDefinitions: () =>
        diagnoses.map((diagnosis, index) => ({ id: index + 1, durum: 1, ...diagnosis })),
      patientDiagnoses: () =>
        everyStay([1, 2], ({ tani }, index) => {
          // The diagnosis at index 0 repeats the one the patient stays for and gets taniTipi 2;
          // further ones are picked from a few common codes and get taniTipi 1.
          const id = definitionOf(
            index === 0 ? tani.kodu : random.pick(['D50', 'E87', 'G47', 'J06', 'K59', 'R51']),
          );
          // The id less one is the position again. For id 0 there is no such entry, and spreading
          // undefined adds nothing.
          return { tani: { id, ...diagnoses[id - 1] }, taniTipi: index === 0 ? 2 : 1 };
        }),
      clinicVisits: {
        paths: 'clinic/{create,update,delete}/clinicVisit',
        // Only the id of the stay is kept on a visit, which is enough for the record to find it.
        rows: () =>
          everyStay([0, 4], ({ klinik }) => ({
            klinik: { id: klinik.id },
            personel: klinik.birimSevk.personel,
            vizitNotu: random.pick([
              '<p>Genel durumu iyi, vital bulguları stabil. Tedaviye devam.</p>',
              '<p>Ağrısı azalmış. <b>Mobilize edildi.</b> Kontrol kan tetkikleri istendi.</p>',
              '<p>Oral alımı yeterli değil, diyetisyen görüşü istendi.</p>',
            ]),
          })),
      },
      clinicObservations: {
        paths: 'clinic/{create,delete}/clinicObservation',
        rows: () =>
          everyStay([0, 3], ({ klinik }) => ({
            klinik: { id: klinik.id },
            personel: klinik.birimSevk.personel,
            klinikIzlem: random.pick([
              'Solunum sayısı yakın takip edilecek.',
              'Kan kültürü sonucu bekleniyor.',
              'İdrar çıkışı yeterli, sıvı dengesi artı 300 ml.',
            ]),
            ventilasyonDurumu: random.int(0, 1),
            septikSok: 0,
            sepsisDurumu: random.chance(0.1) ? 1 : 0,
          })),
      },
      // Notes are tied to the referral, and the complaint is the only text that varies with the
      // patient's diagnosis.
      doctorNotes: () =>
        everyStay(1, ({ klinik, tani }) => ({
          personel: klinik.birimSevk.personel,
          sikayet: `${tani.adi} nedeniyle başvurdu.`,
          hikaye: 'Şikayetleri birkaç gün önce başlamış.',
          ozgecmis: 'Özellik yok.',
          soygecmis: 'Annesinde hipertansiyon.',
          fizikiMuayene: 'Bilinç açık, koopere. Batın rahat.',
          kararTedavi: 'Yatırılarak tedavisi planlandı.',
        })),
      // menusOf counts on these 8 rows: with fewer it would reach empty positions, and a ninth
      // would not be reached.
      dietMenus: () =>
        [
          'Kahvaltı',
          'Normal menü',
          'Tuzsuz menü',
          'Sulu gıda',
          'Yoğurt',
          'Meyve',
          'Süt',
          'Diyabetik menü',
        ].map((adi, index) => ({ id: index + 1, adi })),
    },
    lists: {
      'definition/list/favoriteDiagnosticUsages': {
        from: 'diagnosisDefinitions',
        // The typed text comes for name and code; either will do.
        aliases: {
          // Code and name are searched as one text and percent signs are dropped, so %D50% finds
          // an entry by its code even though it was sent as adi.
          adi: ({ adi, kodu }, text) => folded(`${kodu} ${adi}`).includes(folded(text).replaceAll('%', '')),
          // Accepts every row, because the filter on adi has already judged the same text against
          // the code.
          kodu: () => true,
        },
      },
      'system/list/diyetTanimList': { from: () => hospital.diets, map: named },
      'system/list/diyetMenuList': { from: 'dietMenus', map: named },
    },
    answers: {
      'GET clinic/get/clinicRecord/:birimSevkId': ({ params }) => record(params.birimSevkId),

      'clinic/update/clinicRecord': ({ body, account }: ServiceRequest<Changes>) => {
        const { klinik: sent, hastaTaniInfoList = [], silinecekHastaTaniIdList = [] } = body;
        // The cast checks nothing, so the next line tests for birimSevk before the object is
        // treated as a stay.
        const klinik = hospital.byId.get(Number(sent?.id)) as Klinik | undefined;
        if (!sent || !klinik?.birimSevk) return refuse('Klinik kaydı bulunamadı.');
        const patientDiagnoses = collection('patientDiagnoses');
        for (const { hastaTani } of hastaTaniInfoList) {
          // The definition is looked up by id, and both it and the referral stand after the
          // spread, so they replace whatever the request carried under those names.
          const tani = collection('diagnosisDefinitions').find(hastaTani.tani.id);
          patientDiagnoses.create({ ...hastaTani, tani, birimSevk: klinik.birimSevk }, account);
        }
        for (const id of silinecekHastaTaniIdList) patientDiagnoses.remove(id);
        // Without a diet in the request, menus and companion meals stay as they are too.
        if (sent.diyet) {
          // Turns a sent id into the full row; a value that matches no row is kept as it came.
          const byId = (list: Code[], value: unknown) => list.find(({ id }) => same(id, value)) ?? value;
          // Only fields present in the request are changed. One sent as null counts as present and
          // overwrites the old value.
          const changes = DIET_FIELDS.filter((field) => field in sent).map((field) => {
            const list = field === 'diyet' ? hospital.diets : collection<Code>('dietMenus').rows;
            return [
              field,
              field.endsWith('Menu') || field === 'diyet' ? byId(list, sent[field]) : sent[field],
            ];
          });
          // A companion's meal is left out when there is none.
          const meals = COMPANION_MEALS.map((field) => [field, sent[field] ?? 0]);
          // Changes the hospital's own object in place, so later reads of this stay see the new
          // diet. Companion meals are written each time, with 0 where none was sent.
          Object.assign(klinik, Object.fromEntries([...changes, ...meals]));
        }
        return record(klinik.birimSevk.id);
      },

      'GET diet/diyet/getKayit/:id': ({ params }) => {
        // A companion gets the same three main menus as the patient, while the snacks are passed
        // on for the patient alone.
        const { sabahDiyetMenu, ogleDiyetMenu, aksamDiyetMenu, ...snacks } = menusOf(Number(params.id));
        return {
          ...snacks,
          sabahDiyetMenu,
          ogleDiyetMenu,
          aksamDiyetMenu,
          sabahRefakatciDiyetMenu: sabahDiyetMenu,
          ogleRefakatciDiyetMenu: ogleDiyetMenu,
          aksamRefakatciDiyetMenu: aksamDiyetMenu,
          diyetOzellik: 1,
        };
      },
    },
  };
});
