/*
 * Turns nested form definitions into flat screens once, when the module loads, and serves them
 * with their options, computed values and filled-in records. A record holds its answers as JSON
 * text keyed by field name, and reading one looks the field up in its screen to put chosen options
 * in place of their ids. Queries are never run: their text is compared with known ones, and an
 * unknown text is refused. The starting records are made with the same option and result functions
 * that answer the requests.
 */
import { BED, DAYS, formGroups, formLists, forms, optionQueries, type Question } from '../data/dynamicForms';
import { type AreaContext, defineArea, refuse } from '../engine/area';
import { dateOf } from '../engine/clock';
import { isRow, same } from '../engine/values';
import type { Code, Referral, Unit } from '../hospital';

/**
 * Nested questions are dropped from the type because the list is flat; dinamikEkranAlan names the
 * section instead.
 */
type Field = Omit<Question, 'sorular'> & {
  id: number;
  alan: string;
  zuvikPlatform: number;
  gizliAlan: boolean;
  dinamikEkranAlan?: { id: number };
};
type Screen = { id: number; adi: string; zuvikPlatform: number; dinamikEkranAlanList: Field[] };
type Answers = Record<string, unknown>;
type FormRecord = { id: number; iliski: number; veri: string; dinamikEkran: { id: number } };

/**
 * Forms are numbered from here by their position, so reordering them changes their ids and those
 * of their fields.
 */
const FIRST_FORM = 501;
const DAY = 86_400_000;

/** The forms as the service keeps them: flat lists of fields that name the section they stand in. */
const screens = forms.map(({ adi, sorular, zuvikPlatform = 3 }, index): Screen => {
  const id = FIRST_FORM + index;
  const dinamikEkranAlanList: Field[] = [];
  // Adds a question before its children, so a section stands ahead of its fields and each number
  // is taken once. In form 501, a section with two questions gets 50101 and alan1, its questions
  // get 50102 and 50103, and both name 50101 as parent. Up to 100 fields fit before the ids meet
  // those of the next form.
  const add = ({ sorular: inside = [], ...question }: Question, parent?: Field) => {
    const number = dinamikEkranAlanList.length + 1;
    // The question is spread after the defaults, so what it states itself wins; the parent comes
    // last and can't be replaced.
    const field: Field = {
      id: id * 100 + number,
      alan: `alan${number}`,
      zuvikPlatform: 3,
      gizliAlan: false,
      ...question,
      dinamikEkranAlan: parent && { id: parent.id },
    };
    dinamikEkranAlanList.push(field);
    for (const child of inside) add(child, field);
  };
  for (const question of sorular) add(question);
  return { id, adi, zuvikPlatform, dinamikEkranAlanList };
});

/**
 * Refuses an unknown form itself, so callers can use the result without a check.
 */
const screenOf = (id: unknown) =>
  screens.find((screen) => same(screen.id, id)) ?? refuse('Form tanımı bulunamadı.', 'CORE-00011', 404);

/** What a field doesn't have comes as null. */
const asSent = ({ ornekler: _, dinamikEkranAlan, ...field }: Field) => ({
  zorunluAlan: null,
  varsayilanDegerTur: null,
  acilirKutuAlan: null,
  acilirKutuSql: null,
  enumType: null,
  dinamikListe: null,
  ...field,
  dinamikEkranAlan: dinamikEkranAlan ?? null,
});

/**
 * Entries count from 0 within a list, whereas the lists themselves count from 1 in queries and in
 * dinamikListe.
 */
const lists = Object.values(formLists).map((names) => names.map((adi, index) => ({ id: index, adi })));
/**
 * Serves as a key. The text handed out for a dynamic list comes back in sqlItems and must match to
 * the letter, so both sides build it here.
 */
const listQuery = (id: number) => `select id, adi from dinamik_liste_eleman where liste_id = ${id}`;

function optionsOf(sql: unknown, { hospital }: AreaContext): Code[] {
  // Position 0 answers to liste_id 1.
  const ofList = lists.find((_, index) => listQuery(index + 1) === sql);
  if (ofList) return ofList;
  const kind = optionQueries[sql as keyof typeof optionQueries] ?? refuse('Sorgu tanımlı değil.');
  return hospital.staffOf(kind).map(({ id, adiSoyadi: adi }) => ({ id, adi }));
}

/** The options of a field; none where it takes something else. */
function optionsOfField(field: Field, context: AreaContext): Code[] {
  // The first source that applies wins: yes or no for an enumType, then a dynamic list, then a
  // query, and last the options written out in the field.
  const { acilirKutuAlan, acilirKutuSql, enumType, dinamikListe, tur } = field;
  if (enumType)
    return [
      { id: 1, adi: 'Evet' },
      { id: 0, adi: 'Hayır' },
    ];
  if (dinamikListe) return lists[dinamikListe.id - 1] ?? [];
  // A query gives options only for tur 2; for tur 1 the sample takes its single result instead.
  if (tur === 2 && acilirKutuSql) return optionsOf(acilirKutuSql, context);
  // The text '1|Var;2|Yok' becomes ids 1 and 2 with the names Var and Yok. Without such a text the
  // list is empty.
  return (acilirKutuAlan?.split(';') ?? []).map((option) => {
    const [id, adi = ''] = option.split('|');
    return { id: Number(id), adi };
  });
}

/** What a field takes from the patient's record, by `varsayilanDegerTur`. */
const fromRecord = ({ hastaGelis, sevkTarihi, personel, birim }: Referral) => {
  const { kimlik } = hastaGelis.hasta;
  // The position is the value of varsayilanDegerTur: 1 gives tcKimlikNo, 4 the admission's code
  // and 11 the unit's name. The undefined entries hold places and must stay, or all later ones
  // would shift.
  return [
    undefined,
    kimlik.tcKimlikNo,
    kimlik.adiSoyadi,
    undefined,
    String(hastaGelis.kodu),
    sevkTarihi,
    kimlik.dogumTarihi,
    hastaGelis.muracaatTarihi,
    kimlik.cinsiyet.adi,
    String(hastaGelis.yas),
    personel.adiSoyadi,
    birim.adi,
  ];
};

/** The hospital's own forms: their definitions, the options and values that they ask for, and what was filled in. */
export const area = defineArea((context) => {
  const { hospital, everyStay, everyVisit, random, collection, now } = context;

  /** What the service works out itself. */
  const resultOf = (sql: unknown, birimSevkId: unknown) => {
    const klinik = hospital.stayOf(birimSevkId)?.klinik;
    // Null where the referral has no stay or the stay has no bed number.
    if (sql === BED) return klinik?.yatak.yatakNo ?? null;
    if (sql !== DAYS) return refuse('Sorgu tanımlı değil.');
    // Counts whole days since admission, rounded down and sent as text: two and a half days give
    // '2'. Without a stay there is no value.
    return klinik && String(Math.floor((now().getTime() - dateOf(klinik.yatisTarihi).getTime()) / DAY));
  };

  // Finds a plausible answer for a field. The order matters: the patient's record comes before a
  // computed result, that before the options, and the examples are only used when none of these
  // apply.
  const sample = (field: Field, birimSevk: Referral, tarih: string): unknown => {
    if (field.varsayilanDegerTur) return fromRecord(birimSevk)[field.varsayilanDegerTur];
    if (field.tur === 1 && field.acilirKutuSql) return resultOf(field.acilirKutuSql, birimSevk.id);
    const options = optionsOfField(field, context);
    if (options.length > 0) return random.pick(options).id;
    if (field.tur === 7) return random.int(0, 1);
    // Two numbers are the ends of a range, so [36, 40] draws a number between them, while texts
    // are a list to pick from. A field without examples gets the record's date.
    const [first, last] = field.ornekler ?? [tarih];
    if (typeof first === 'number') return random.int(first, Number(last));
    return random.pick((field.ornekler as string[] | undefined) ?? [tarih]);
  };

  /** Of the units that have forms of their own. */
  const isUnit = (birim: Unit) => hospital.unitsOf('dialysis', 'nuclearMedicine').includes(birim);

  const records = () =>
    screens.flatMap(({ id, dinamikEkranAlanList }, index) => {
      // Fields with a tur of 10 or more, apart from 13, get no answer in the starting records.
      const answered = dinamikEkranAlanList.filter(({ tur }) => tur < 10 || tur === 13);
      // Screens and forms share their order, so the index finds the definition again. Forms with a
      // grup are filled in for visits to units with forms of their own, the others for stays.
      const filled = forms[index]?.grup
        ? everyVisit([1, 9], ({ klinik }) => (isUnit(klinik.birimSevk.birim) ? {} : undefined))
        : everyStay(index === 0 ? [0, 8] : [0, 2], () => (random.chance(0.4) ? {} : undefined));
      return filled.map(({ birimSevk, tarih }) => ({
        birimSevk,
        tarih,
        iliski: birimSevk.id,
        dinamikEkran: { id },
        veri: JSON.stringify(
          Object.fromEntries(answered.map((field) => [field.alan, sample(field, birimSevk, tarih)])),
        ),
      }));
    });

  /** The answers once more, with the names of what was chosen. */
  const veriObject = ({ veri, dinamikEkran }: FormRecord) => {
    const answers = JSON.parse(veri) as Answers;
    return Object.fromEntries(
      Object.entries(answers).map(([alan, answer]) => {
        // An answer is replaced by its whole option where one matches: 2 becomes { id: 2, adi:
        // 'Yok' }. Free text, numbers and answers to unknown fields stay as they were.
        const field = screenOf(dinamikEkran.id).dinamikEkranAlanList.find((known) => known.alan === alan);
        const options = field ? optionsOfField(field, context) : [];
        return [alan, options.find(({ id }) => same(id, answer)) ?? answer];
      }),
    );
  };

  // The list gives no answers; they come with the single record.
  const row = ({ id, iliski, etar, ekul }: Answers) => ({ id, iliski, etar, ekul });
  // Reads a sent record for both create and update. It passes on four fields alone and goes
  // through screenOf, so a record can't name a form that doesn't exist.
  const stored = ({ id, veri, dinamikEkran, iliski }: Answers) => {
    if (typeof veri !== 'string' || !isRow(dinamikEkran)) return refuse('Form kaydı eksik.');
    return { id, veri, dinamikEkran: { id: screenOf(dinamikEkran.id).id }, iliski };
  };

  return {
    collections: { formRecords: { rows: records, unsent: ['birimSevk', 'tarih'] } },
    lists: {
      'dynamicScreen/list/screenForms/': {
        // A form without a grup counts as part of the patient's record.
        from: () =>
          screens.map(({ id, adi, zuvikPlatform }, index) => ({
            yetkiFormTanim: { id: formGroups[forms[index]?.grup ?? 'patientRecord'] },
            dinamikEkran: { id, adi, zuvikPlatform },
          })),
        aliases: { zuvikPlatform: 'dinamikEkran.zuvikPlatform' },
        // The group is there to filter by and isn't sent.
        map: ({ dinamikEkran }) => ({ dinamikEkran }),
      },
      'dynamicScreen/list/screenDataList': { from: 'formRecords', map: row },
    },
    creates: { 'dynamicScreen/create/dynamicScreenData': { into: 'formRecords', read: stored } },
    updates: { 'dynamicScreen/update/dynamicScreenData': { into: 'formRecords', read: stored } },
    answers: {
      'GET dynamicScreen/get/screen/:id': ({ params }) => {
        const screen = screenOf(params.id);
        return { ...screen, dinamikEkranAlanList: screen.dinamikEkranAlanList.map(asSent) };
      },

      'GET dynamicScreen/get/screenData/:id/:hastaGelisId/:hastaId': ({ params }) => {
        const record = collection<FormRecord>('formRecords').find(params.id);
        // An id without a record is answered with what find gave, and no names are looked up.
        return record && { ...record, veriObject: veriObject(record) };
      },

      'dynamicScreen/delete/dynamicScreenData/:id/:hastaGelisId/:hastaId': ({ params }) => {
        // Removing a record that isn't there is refused, not passed over in silence.
        if (!collection('formRecords').remove(params.id)) refuse('Silinecek kayıt bulunamadı.');
        return null;
      },

      'dynamicScreen/list/sqlItems': ({ body }) => optionsOf(body.sorgu, context),

      'GET dynamicScreen/get/dynamicListItem/:id': ({ params }) => ({
        dinamikListe: { listeSql: { sorgu: listQuery(Number(params.id)) } },
      }),

      'dynamicScreen/get/sqlResult': ({ body }) => resultOf(body.sorgu, body.hastaBirimSevkId),

      'GET medical/list/dispatch/:birimSevkId': ({ params }) => {
        const { hastaGelis } = hospital.referral(params.birimSevkId) ?? refuse('Sevk bulunamadı.');
        // In-patient stays and visits both carry a referral, so the two are joined to cover every
        // kind.
        const referrals = [...hospital.stays.map(({ klinik }) => klinik), ...hospital.visits].map(
          ({ birimSevk }) => birimSevk,
        );
        const ofAdmission = referrals.filter((sevk) => sevk.hastaGelis.id === hastaGelis.id);
        // Compares the patient and not the admission, so referrals from the patient's other
        // admissions are included as well.
        const ofPatient = referrals.filter((sevk) => sevk.hastaGelis.hasta.id === hastaGelis.hasta.id);
        return {
          gelisSevkListId: ofAdmission.map(({ id }) => id),
          hastaSevkListId: ofPatient.map(({ id }) => id),
        };
      },
    },
  };
});
