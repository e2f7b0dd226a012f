/*
 * Turns the seed tables into one linked hospital in memory, in a single run of `buildHospital`
 * from top to bottom. Units and their beds come first, then staff, then patients with admissions,
 * referrals and ward stays; visits, consultations and surgeries are built on top of these. The
 * steps share the id counters, the lists of free beds and one random generator, so their order
 * decides which ids and values a record gets. Records passed through `keep` can be found in
 * `byId`, and the returned methods work on those same objects, so a change to a record shows
 * wherever it is held.
 */
import { operations } from './data/operations';
import { type PatientSeed, patientSeeds, visitorSeeds } from './data/patients';
import { staffKinds, staffSeeds } from './data/staff';
import { branches, type UnitKind, type UnitSeed, unitSeeds } from './data/units';
import { type Clock, dateOf } from './engine/clock';
import { createRandom, type Random } from './engine/random';

/**
 * The hospital that all areas build their records from: units, beds, staff, patients and their stays.
 * Records carry the service's own field names and hold each other whole, as the service sends them:
 * a stay's `birimSevk` holds its `hastaGelis`, which holds its `hasta`, which holds its `kimlik`.
 */

export type Code = {
  id: number;
  adi: string;
};

/** Names in their order, numbered from 1; or names by id, where the id carries meaning. */
export type CodeLists = Record<string, readonly string[] | Record<string, string>>;

export type Person = {
  id: number;
  adi: string;
  soyadi: string;
  adiSoyadi: string;
  tcKimlikNo: string;
  cinsiyet: Code;
};

/**
 * `yas` counts whole years and is 0 for babies, whose age the seeds give as text; code that needs
 * their age has to go by `dogumTarihi`.
 */
export type PatientIdentity = Person & {
  dogumTarihi: string;
  yas: number;
  kanGrubu: Code;
  kanGrubuAdi: string;
  cepTelefonu: string;
};

export type Unit = Code & {
  turu: 1;
  grubu: number;
  uzmanlikKodu: string;
  bransGrup: Code;
  organizasyon: Code;
  durum: 1;
};

/**
 * `oda.birim` carries only the unit's id and name, so finding the full `Unit` takes a lookup by
 * that id.
 */
export type Bed = {
  id: number;
  yatakNo: string;
  medulaYatakKodu: string;
  oda: { id: number; odaNo: string; birim: Code };
};

export type Staff = {
  id: number;
  adiSoyadi: string;
  kimlik: Pick<Person, 'id' | 'adi' | 'soyadi' | 'adiSoyadi'>;
  turu: number;
  uzmanlikKodu: string;
  bransGrup: Code;
};

/** The account behind a staff member, as it stands in `ekul` and `dkul`. */
export type Account = {
  id: number;
  kimlik: Staff['kimlik'];
};

export type Patient = {
  id: number;
  kodu: number;
  kimlik: PatientIdentity;
};

/**
 * One coming to the hospital. Several referrals and ward stays can hold the same admission object,
 * for instance a day in intensive care and the ward stay after it.
 */
export type Admission = {
  id: number;
  /** The process number on the bracelet. */
  kodu: number;
  muracaatTarihi: string;
  yas: number;
  vakaTuru: Code;
  hastaTuru: Code;
  sinif: Code;
  kurum: Code;
  kayitTuru: Code;
  organizasyon: Code;
  hasta: Patient;
};

/**
 * `kabulTarihi` is null exactly when the referral is built with `kabul` 0; code that accepts one
 * later has to set both.
 */
export type Referral = {
  id: number;
  sevkTarihi: string;
  kabulTarihi: string | null;
  kabul: 0 | 1;
  takipNo: string;
  birim: Unit;
  personel: Staff;
  hastaGelis: Admission;
};

/**
 * `diyet` and `diyetOzellik` are absent, not null, when the admission's `yas` is 0. Otherwise
 * `diyetOzellik` is 0 to 3, the remainder of the admission's id by 4.
 */
export type Klinik = {
  id: number;
  yatisTarihi: string;
  /** null while the patient is in the ward. */
  cikisTarihi: string | null;
  yatak: Bed;
  klinikKabul: { id: number };
  birimSevk: Referral;
  diyet?: Code;
  diyetOzellik?: number;
};

export type Diagnosis = {
  kodu: string;
  adi: string;
};

export type Stay = {
  klinik: Klinik;
  tani: Diagnosis;
  warnings: string[];
  companion?: string;
};

export type Hospital = {
  organisations: (Code & { kisaAdi: string; seviye: number })[];
  units: Unit[];
  unitsOf(...kinds: UnitKind[]): Unit[];
  unitByName(adi: string): Unit;
  diets: Code[];
  beds: Bed[];
  emptyBeds(): Bed[];
  staff: Staff[];
  /** "nurse", "physician" … of one branch when it is given. */
  staffOf(kind: keyof typeof staffKinds, brans?: keyof typeof branches): Staff[];
  /** The nurses of the unit that a patient is referred to; of a branch without any, all. */
  nursesOf(referral: Pick<Referral, 'birim'>): Staff[];
  staffByName(adiSoyadi: string): Staff;
  accountOf(staff: Staff): Account;
  userNames: Map<string, Staff>;
  patients: Patient[];
  /** Patients in the wards now. */
  inpatients: Klinik[];
  /** All stays in the wards, earlier ones included: what "this unit", "this admission" and "all admissions" show. */
  stays: Stay[];
  /** Today's referrals to polyclinics, emergency, observation, dialysis, radiology and nuclear medicine. */
  visits: (Pick<Stay, 'tani' | 'warnings'> & { birimSevk: Referral })[];
  /** In-patients of whom a ward asks a polyclinic's opinion: today's, then those answered earlier. */
  consultations: { birimSevk: Referral; ward: Stay }[];
  /** Sends a patient to a unit, now. */
  refer(hastaGelis: Admission, birim: Unit, personel?: Staff): Referral;
  /** Referrals of in-patients to the operating rooms. */
  surgeries: { birimSevk: Referral; ward: Stay }[];
  /** Any of the records above by its id. */
  byId: Map<number, object>;
  referral(id: unknown): Referral | undefined;
  /** The ward stay of a referral; polyclinic referrals have none. */
  stayOf(birimSevkId: unknown): Stay | undefined;
};

const organisations = [
  { id: 2, adi: 'Yeşilova Şehir Hastanesi', kisaAdi: 'Yeşilova ŞH', seviye: 3 },
  { id: 3, adi: 'Yeşilova Göğüs Hastalıkları Ek Binası', kisaAdi: 'Göğüs Ek Bina', seviye: 2 },
  { id: 4, adi: 'Yeşilova Fizik Tedavi Merkezi', kisaAdi: 'FTR Merkezi', seviye: 2 },
];

export const bloodGroups = [
  'A Rh (+)',
  'A Rh (-)',
  'B Rh (+)',
  'B Rh (-)',
  'AB Rh (+)',
  'AB Rh (-)',
  '0 Rh (+)',
  '0 Rh (-)',
];
const institutions = ['SGK', 'SGK Emekli', 'Yeşil Kart', 'Ücretli Hasta'];
const diets = ['Normal diyet', 'Tuzsuz diyet', 'Diyabetik diyet', 'Sulu gıda', 'Yumuşak diyet', 'Oral stop'];
/**
 * The first matching pattern wins, and a pattern may match anywhere in the diagnosis code. I63
 * passes the second row, which wants 1, 2 or 5 after the I, and gets 'Sulu gıda' from the third.
 * The names must be spelled as in `diets`, because `addStay` looks them up there by text.
 */
const dietsByDiagnosis: [RegExp, string][] = [
  [/E1[01]/, 'Diyabetik diyet'],
  [/I[125]|K74|N18/, 'Tuzsuz diyet'],
  [/C18|I63|K35/, 'Sulu gıda'],
  [/J96|K56|S06/, 'Oral stop'],
];
/** Days after which these have gone home. */
const shortStays: Record<string, number> = { K35: 2.6, K40: 2.1, O80: 2.2, O82: 2.1 };

/** Identity numbers that pass the usual check but lie where no real ones do. */
export const identityNumber = (serial: number) => {
  // Adding to 100,000,000 gives nine digits without padding as long as the serial is below
  // 900,000,000. Serial 1 becomes 100000001: the digits at even indexes add up to 2 and the others
  // to 0, so the tenth digit is 14 % 10 = 4, the eleventh (2 + 0 + 4) % 10 = 6, and the result is
  // 10000000146.
  const digits = [...String(100_000_000 + serial)].map(Number);
  const sum = (from: number) =>
    digits.reduce((total, digit, index) => total + (index % 2 === from ? digit : 0), 0);
  // The remainder takes the sign of its left side in JavaScript; the added 100 keeps that side
  // positive, since the four subtracted digits come to 36 at most, and leaves the last digit as it
  // was.
  const tenth = (sum(0) * 7 - sum(1) + 100) % 10;
  return `${digits.join('')}${tenth}${(sum(0) + sum(1) + tenth) % 10}`;
};

/**
 * The id is the place in the list plus one, so reordering a list renumbers its entries. An index
 * of -1 would give id 0 without a name.
 */
const code = (list: readonly string[], index: number): Code => ({
  id: index + 1,
  adi: list[index] as string,
});

/** First ids by kind, far enough apart that an id never means two things. */
const FIRST = {
  unit: 1_000_001,
  room: 1_050_001,
  bed: 1_100_001,
  staff: 1_200_001,
  account: 1_300_001,
  identity: 1_400_001,
  patient: 1_500_001,
  admission: 1_600_001,
  referral: 1_700_001,
  klinik: 1_800_001,
};

/**
 * Numbers are years, and text is days when it ends in "g" and months otherwise: 40 gives 14,670
 * days and 40 years, '3g' gives 3 days and 0 years. The extra 60 days put the birth date about two
 * months past the last birthday, so that it agrees with the stated years.
 */
const ageOf = (age: number | string) => {
  const size = Number.parseInt(String(age), 10);
  if (typeof age === 'number') return { days: size * 365.25 + 60, years: size };
  return { days: age.endsWith('g') ? size : size * 30.4, years: 0 };
};

export function buildHospital(clock: Clock, patientCount = patientSeeds.length): Hospital {
  // All draws come from this one generator. An added, removed or moved draw changes the values of
  // whatever is drawn after it.
  const random: Random = createRandom('hospital');
  // A copy, so that a second hospital in the same process starts from the same ids.
  const next = { ...FIRST };
  const byId = new Map<number, object>();
  const keep = <T extends { id: number }>(record: T) => {
    byId.set(record.id, record);
    return record;
  };
  const organizasyon: Code = { id: 2, adi: 'Yeşilova Şehir Hastanesi' };

  // Keeps the kind and the room counts of a unit at hand without putting them on the record that
  // is sent out.
  const kinds = new Map<Unit, UnitSeed>();
  const units = unitSeeds.map((seed) => {
    // `bransGrup` is the very object from `branches`, not a copy. Consultations and surgeries
    // compare it by identity, so a cloned branch would no longer match there.
    const unit: Unit = keep({
      id: next.unit++,
      adi: seed.adi,
      turu: 1,
      grubu: seed.grubu,
      uzmanlikKodu: seed.uzmanlikKodu,
      bransGrup: branches[seed.brans],
      organizasyon,
      durum: 1,
    });
    kinds.set(unit, seed);
    return unit;
  });
  // An unknown name gives the first unit instead of undefined, so a misspelled unit in a seed
  // raises no error.
  const unitByName = (adi: string) => units.find((unit) => unit.adi === adi) ?? (units[0] as Unit);

  const beds: Bed[] = [];
  // Floor 3, room 4 becomes '304' and its second bed '304-2'. The fields are evaluated in order,
  // so `medulaYatakKodu` sees the counter already raised: bed 1100001 carries YT1100002.
  const addRoom = (unit: Unit, floor: number, number: number, size: number) => {
    const odaNo = `${floor}${String(number).padStart(2, '0')}`;
    const oda = keep({ id: next.room++, odaNo, birim: { id: unit.id, adi: unit.adi } });
    for (let bed = 1; bed <= size; bed++) {
      beds.push(keep({ id: next.bed++, yatakNo: `${odaNo}-${bed}`, medulaYatakKodu: `YT${next.bed}`, oda }));
    }
  };
  // Rooms grow with the patients in whole multiples: one patient more than there are seeds already
  // doubles the rooms of each unit that has some.
  const wanted = Math.ceil(patientCount / patientSeeds.length);
  units.forEach((unit, floor) => {
    const { rooms = 0, bedsPerRoom = 2 } = kinds.get(unit) as UnitSeed;
    for (let room = 1; room <= rooms * wanted; room++) addRoom(unit, floor + 1, room, bedsPerRoom);
  });
  // Separate lists for each unit, which `takeBed` shortens as patients move in; `beds` itself
  // stays complete.
  const freeBeds = new Map(
    units.map((unit) => [unit.id, beds.filter(({ oda }) => oda.birim.id === unit.id)]),
  );

  // Shared by the identity numbers and telephone numbers of patients. Staff get no identity number
  // and leave it alone.
  let serial = 0;
  const person = (adi: string, soyadi: string, sex: 'E' | 'K'): Person => ({
    id: next.identity++,
    adi,
    soyadi,
    adiSoyadi: `${adi} ${soyadi}`,
    tcKimlikNo: identityNumber(++serial),
    cinsiyet: sex === 'E' ? { id: 1, adi: 'Erkek' } : { id: 2, adi: 'Kadın' },
  });

  const accounts = new Map<Staff, Account>();
  const userNames = new Map<string, Staff>();
  const staff = staffSeeds.map(([adi, soyadi, , kind, brans, uzmanlikKodu, userName]) => {
    const kimlik = keep({ id: next.identity++, adi, soyadi, adiSoyadi: `${adi} ${soyadi}` });
    const member: Staff = keep({
      id: next.staff++,
      adiSoyadi: kimlik.adiSoyadi,
      kimlik,
      turu: staffKinds[kind],
      uzmanlikKodu,
      bransGrup: branches[brans],
    });
    accounts.set(member, keep({ id: next.account++, kimlik }));
    userNames.set(userName ?? soyadi.toLocaleLowerCase('tr'), member);
    return member;
  });
  const staffOf: Hospital['staffOf'] = (kind, brans) =>
    staff.filter(
      (member) => member.turu === staffKinds[kind] && (!brans || member.bransGrup === branches[brans]),
    );
  const nurses = staffOf('nurse');
  // Chooses among the physicians of the unit's own branch, or among all physicians when the branch
  // has none. This costs one draw for each referral.
  const physicianFor = (unit: Unit) => {
    const own = staff.filter((member) => member.turu === 1 && member.bransGrup.id === unit.bransGrup.id);
    return random.pick(own.length > 0 ? own : staffOf('physician'));
  };

  const patients: Patient[] = [];
  const addPatient = ([adi, soyadi, sex, age]: PatientSeed): Patient => {
    const { days, years } = ageOf(age);
    const group = random.int(0, 7);
    // Blood groups are numbered from 0, unlike the other lists: `code` gives the first one id 1,
    // and the id after the spread replaces it.
    const kanGrubu = { ...code(bloodGroups, group), id: group };
    // `person` has to be spread first, because it raises `serial`, which the telephone number then
    // uses: serial 7 gives 0555 000 00 07.
    const kimlik: PatientIdentity = keep({
      ...person(adi, soyadi, sex),
      dogumTarihi: clock.day(-days),
      yas: years,
      kanGrubu,
      kanGrubuAdi: kanGrubu.adi,
      cepTelefonu: `0555 000 ${String(serial).padStart(4, '0').replace(/(..)$/, ' $1')}`,
    });
    const patient = keep({ id: next.patient++, kodu: 50_000 + patients.length, kimlik });
    patients.push(patient);
    return patient;
  };

  const addAdmission = (hasta: Patient, daysAgo: number, inpatient: boolean): Admission =>
    keep({
      id: next.admission++,
      kodu: 24_000_000 + next.admission - FIRST.admission,
      muracaatTarihi: clock.at(-daysAgo),
      yas: hasta.kimlik.yas,
      vakaTuru: { id: 1, adi: 'Normal' },
      hastaTuru: inpatient ? { id: 2, adi: 'Yatan Hasta' } : { id: 1, adi: 'Ayaktan Hasta' },
      sinif: { id: 1, adi: 'Normal' },
      kurum: code(institutions, random.int(0, institutions.length - 1)),
      kayitTuru: { id: 1, adi: 'Normal Kayıt' },
      organizasyon,
      hasta,
    });

  // Accepted unless told otherwise, 0.01 days or about 14 minutes after the sending. `takipNo`
  // reads the counter after it was raised, so it is one above the id.
  const addReferral = (hastaGelis: Admission, birim: Unit, daysAgo: number, kabul: 0 | 1 = 1): Referral =>
    keep({
      id: next.referral++,
      sevkTarihi: clock.at(-daysAgo),
      kabulTarihi: kabul ? clock.at(-daysAgo + 0.01) : null,
      kabul,
      takipNo: `T${next.referral}`,
      birim,
      personel: physicianFor(birim),
      hastaGelis,
    });

  /** Women and men lie in rooms of their own while there are any. */
  const sexes = new Map<number, number>();
  // Walks once round the free beds from a random start; of five beds with start 3 the order is 3,
  // 4, 0, 1, 2. The first bed in an unclaimed room or one of the same sex wins. If none fits, the
  // bed at the start is taken regardless and its room changes over to this sex. An empty list
  // gives undefined.
  const takeBed = (free: Bed[], { cinsiyet }: Person) => {
    const first = random.int(0, free.length - 1);
    const fits = ({ oda }: Bed) => (sexes.get(oda.id) ?? cinsiyet.id) === cinsiyet.id;
    const bed = [...free.slice(first), ...free.slice(0, first)].find(fits) ?? free[first];
    if (!bed) return undefined;
    // Changes the list held in `freeBeds`, which is what keeps the next patient out of this bed.
    free.splice(free.indexOf(bed), 1);
    sexes.set(bed.oda.id, cinsiyet.id);
    return bed;
  };

  const stays: Stay[] = [];
  // `from` and `until` count days back from now, so `from` is the larger. Without `until` the stay
  // is still running.
  const addStay = (seed: PatientSeed, hastaGelis: Admission, birim: Unit, from: number, until?: number) => {
    const free = freeBeds.get(birim.id) ?? [];
    // A finished stay only borrows the first free bed without removing it, since its patient no
    // longer lies there. With no free bed in the unit, either kind of stay falls back to the first
    // bed of the hospital.
    const yatak =
      (until === undefined ? takeBed(free, hastaGelis.hasta.kimlik) : free[0]) ?? (beds[0] as Bed);
    const birimSevk = addReferral(hastaGelis, birim, from);
    // Listed twice, the normal diet has two chances in three. The draw happens even when the
    // diagnosis decides the diet, so changing `dietsByDiagnosis` does not shift later draws.
    const usual = random.pick(['Normal diyet', 'Normal diyet', 'Yumuşak diyet']);
    const diyet = code(
      diets,
      diets.indexOf(dietsByDiagnosis.find(([codes]) => codes.test(seed[5]))?.[1] ?? usual),
    );
    const klinik: Klinik = keep({
      id: next.klinik++,
      yatisTarihi: clock.at(-from),
      cikisTarihi: until === undefined ? null : clock.at(-until),
      yatak,
      klinikKabul: { id: next.klinik + 50_000 },
      birimSevk,
      // The newborn get none from the kitchen.
      ...(hastaGelis.yas > 0 && { diyet, diyetOzellik: hastaGelis.id % 4 }),
    });
    // Patients under 16 have a companion without a draw, others in half of the cases. The
    // companion has a random first name and the patient's surname.
    const young = hastaGelis.yas < 16;
    stays.push({
      klinik,
      tani: { kodu: seed[5], adi: seed[6] },
      warnings: seed[7] ? [seed[7]] : [],
      companion: young || random.chance(0.5) ? `${random.pick(patientSeeds)[0]} ${seed[1]}` : undefined,
    });
  };

  const intensiveCare = unitByName('GENEL YOĞUN BAKIM');
  for (let index = 0; index < patientCount; index++) {
    const base = patientSeeds[index % patientSeeds.length] as PatientSeed;
    // Beyond the written ones, patients get a first name and a surname of two others.
    const other = patientSeeds[
      (index * 7 + Math.floor(index / patientSeeds.length)) % patientSeeds.length
    ] as PatientSeed;
    // Only the surname changes; sex, age, unit and diagnosis stay those of the base seed. With N
    // seeds, patient N has the first name of seed 0 and the surname of seed (7N + 1) % N = 1. Each
    // further round moves the surname on by one, so the pairs differ between rounds.
    const seed = (index < patientSeeds.length ? base : [base[0], other[1], ...base.slice(2)]) as PatientSeed;
    const hasta = addPatient(seed);
    const unit = unitByName(seed[4]);
    const { days } = ageOf(seed[3]);
    // Gives every third patient an earlier stay. The limit of 400 days keeps it after the birth,
    // as it starts at most 300 days ago. It ends at least 60 - 9 = 51 days ago, well before the
    // current one starts.
    if (days > 400 && index % 3 === 0) {
      const before = random.int(60, 300);
      addStay(seed, addAdmission(hasta, before, true), unit, before, before - random.int(2, 9));
    }
    // Small draws are lifted above two days: 0.3 becomes 2.1, while 3 and more stay as they are.
    // The cap comes after that, so a K35 drawn at 6 days ends up at 2.6, and a baby one day old at
    // 0.8.
    const drawn = random.decimal(0.3, 12, 2);
    // Only the newborn have been here for less than two days. The first two, whom everybody opens, for over a week.
    const since =
      index < 2
        ? 8 + (drawn % 1)
        : Math.min(shortStays[seed[5]] ?? days - 0.2, Math.max(drawn, 2 + drawn / 3));
    const hastaGelis = addAdmission(hasta, since, true);
    // Splits one admission in two: with `since` at 6, intensive care lasts from 6 to 5 days ago
    // and the ward from then until now.
    if (since > 3 && index > 1 && index % 4 === 1 && unit !== intensiveCare) {
      addStay(seed, hastaGelis, intensiveCare, since, since - 1);
      addStay(seed, hastaGelis, unit, since - 1);
    } else addStay(seed, hastaGelis, unit, since);
  }

  // Visits are today's, however early it is.
  const today = (clock.now().getHours() * 60 + clock.now().getMinutes()) / 1440;
  const visits: Hospital['visits'] = visitorSeeds.map((seed, index) => {
    // At one in the morning `today` is about 0.042, so the second value is at most 0.0375 and the
    // visit cannot slip into yesterday.
    const since = Math.min(random.decimal(0.01, 0.2, 3), today * random.decimal(0.1, 0.9));
    const hastaGelis = addAdmission(addPatient(seed), since, false);
    if (seed[0] === 'NAZLI') hastaGelis.vakaTuru = { id: 4, adi: 'Adli Vaka' };
    // Every fourth visitor is still waiting to be accepted.
    return {
      birimSevk: addReferral(hastaGelis, unitByName(seed[4]), since, index % 4 === 3 ? 0 : 1),
      tani: { kodu: seed[5], adi: seed[6] },
      warnings: seed[7] ? [seed[7]] : [],
    };
  });

  const present = stays.filter(({ klinik }) => klinik.cikisTarihi === null);
  const inpatients = present.map(({ klinik }) => klinik);

  const consulted = ['DAHİLİYE', 'KARDİYOLOJİ', 'ENFEKSİYON'].map((name) =>
    unitByName(`${name} POLİKLİNİĞİ`),
  );
  const consultations = present
    .filter((_, index) => index % 3 === 1)
    .map((ward, index) => {
      const { birim, hastaGelis } = ward.klinik.birimSevk;
      // A ward does not ask a polyclinic of its own branch; the index then takes turns among the
      // rest.
      const others = consulted.filter(({ bransGrup }) => bransGrup !== birim.bransGrup);
      // Nobody answers the one in five that has waited since yesterday.
      const since = index % 5 === 4 ? 1 : Math.min(0.4, today * random.decimal(0.1, 0.9));
      const accepted = index % 5 === 2 ? 1 : 0;
      return {
        ward,
        birimSevk: addReferral(hastaGelis, others[index % others.length] as Unit, since, accepted),
      };
    });

  const surgeries = stays
    .filter(({ tani }) => tani.kodu in operations)
    .map((ward, index) => {
      const { yatisTarihi, cikisTarihi, birimSevk } = ward.klinik;
      // Days since the ward admission, not the length of the stay, also for those who have left. A
      // stay that began 100 days ago therefore has its surgery 99.5 days ago, half a day after it
      // started.
      const stayed = (clock.now().getTime() - dateOf(yatisTarihi).getTime()) / 86_400_000;
      // Whoever left the hospital was operated on soon after the admission, the others today or yesterday.
      const since = cikisTarihi
        ? stayed - 0.5
        : Math.min(stayed * 0.9, index % 5 === 4 ? 1.2 : today * (0.2 + (index % 7) / 10));
      const room = birimSevk.birim.bransGrup === branches.ortopedi ? 'AMELİYATHANE 2' : 'AMELİYATHANE 1';
      return {
        ward,
        birimSevk: addReferral(birimSevk.hastaGelis, unitByName(room), since, index % 5 === 3 ? 0 : 1),
      };
    });

  // Drawn last, so that nothing else depends on them.
  for (const ward of present) {
    const { yatisTarihi, birimSevk } = ward.klinik;
    const stayed = (clock.now().getTime() - dateOf(yatisTarihi).getTime()) / 86_400_000;
    const others = consulted.filter(({ bransGrup }) => bransGrup !== birimSevk.birim.bransGrup);
    // Beyond two days the upper bound `stayed - 0.2` exceeds 1.8, which keeps the range from 1.1
    // valid and the request after the ward admission. These referrals take the default and are
    // accepted.
    for (const unit of stayed > 2 ? random.some(others, random.int(0, 2)) : [])
      consultations.push({
        ward,
        birimSevk: addReferral(birimSevk.hastaGelis, unit, random.decimal(1.1, stayed - 0.2, 2)),
      });
  }

  return {
    organisations: organisations.map((organisation) => ({ ...organisation })),
    units,
    unitsOf: (...wantedKinds) =>
      units.filter((unit) => wantedKinds.includes((kinds.get(unit) as UnitSeed).kind)),
    unitByName,
    diets: diets.map((_, index) => code(diets, index)),
    beds,
    // Looks at `cikisTarihi` again on each call, so a bed counts as empty once its patient's stay
    // has been given an end.
    emptyBeds: () => {
      const taken = new Set(
        inpatients.filter(({ cikisTarihi }) => !cikisTarihi).map(({ yatak }) => yatak.id),
      );
      return beds.filter(({ id }) => !taken.has(id));
    },
    staff,
    staffOf,
    nursesOf: ({ birim }) => {
      const own = nurses.filter(({ bransGrup }) => bransGrup.id === birim.bransGrup.id);
      return own.length > 0 ? own : nurses;
    },
    staffByName: (adiSoyadi) => staff.find((member) => member.adiSoyadi === adiSoyadi) ?? (staff[0] as Staff),
    // Accounts are found by object identity, so this needs a member out of `staff`, not a copy of
    // one.
    accountOf: (member) => accounts.get(member) as Account,
    userNames,
    patients,
    inpatients,
    stays,
    visits,
    consultations,
    // Dated now and not yet accepted. A given `personel` replaces the drawn physician on the
    // record itself, so `byId` shows it too; the referral joins none of the lists such as
    // `visits`.
    refer: (hastaGelis, birim, personel) => {
      const referral = addReferral(hastaGelis, birim, 0, 0);
      return Object.assign(referral, { personel: personel ?? referral.personel });
    },
    surgeries,
    byId,
    // Takes ids as text or number. `byId` mixes all kinds of records, so a referral is told by its
    // two fields, and the id of anything else gives undefined.
    referral: (id) => {
      const found = byId.get(Number(id));
      return found && 'hastaGelis' in found && 'sevkTarihi' in found ? (found as Referral) : undefined;
    },
    stayOf: (id) => stays.find(({ klinik }) => klinik.birimSevk.id === Number(id)),
  };
}
