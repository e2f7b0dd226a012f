/*
 * Supplies the medicines and measurements that belong to admission assessments, for whichever
 * assessment collection a `Kind` describes. Both collection names derive from `kind.assessments`;
 * the returned seed rows, readers and keepers share these names and find their assessment through
 * the field `link`. The assessment collection must exist under the given name, because the seed
 * rows are drawn from it.
 */
import type { AreaContext, ServiceRequest } from '../engine/area';
import { dateOf, momentText } from '../engine/clock';
import { withUnsent } from '../engine/unsent';
import { type Row, same } from '../engine/values';
import type { Admission, Referral } from '../hospital';

type Assessment = Row & { id: number; etar: string; birimSevk: Referral };

const AUDIT = ['etar', 'ekul', 'dtar', 'dkul'];

interface Kind {
  /** The collection of the assessments, and the field by which their parts name them. */
  assessments: string;
  link: string;
  /** The field that holds a medicine. */
  drug: string;
  /** Who hands medicines over. */
  bringers: readonly string[];
  /** What else is kept of a medicine. */
  medicine: (place: number) => object;
  /** How big the patient is in the beginning. */
  measured: (admission: Admission) => { boy: number; kilo: number };
  /** How the weight changes from one measurement to the next. */
  gain: number;
}

/** What admission assessments hold besides the answers: medicines that were handed over, and measurements. */
export function assessmentParts(context: AreaContext, kind: Kind) {
  const { collection, hospital, random, now } = context;
  const { assessments, link, drug, bringers, medicine, measured, gain } = kind;
  const medicines = `${assessments}Medicines`;
  const measurements = `${assessments}Measurements`;

  /** What comes in later starts with nothing. */
  const start = now().getTime();
  // `start` is fixed when `assessmentParts` is called, so an assessment entered after that gets no
  // invented parts, even if the seed rows are built later.
  const starting = () =>
    collection<Assessment>(assessments).rows.filter(({ etar }) => dateOf(etar).getTime() < start);
  // Chooses by age in years, so that an infant isn't given an adult's medicine: 0 allows vitamins
  // and formula, 5 also syrups, 40 the last pattern. The patterns are case-sensitive and match
  // anywhere in the name.
  const broughtAt = (age: number) => {
    const fitting =
      age < 1
        ? /VİTAMİN|MAMA/
        : age < 18
          ? /VİTAMİN|ŞURUP|MAGNEZYUM/
          : /VİTAMİN|LEVOTİROKSİN|LATANOPROST|MAGNEZYUM/;
    return collection('broughtMedicines').rows.filter(({ adi }) => fitting.test(String(adi)));
  };
  const ofAssessment = (name: string, assessment: unknown) =>
    collection(name).rows.filter((row) => same(row[link], assessment));

  /** New entries have no id. */
  const keeper =
    (name: string, fields: (request: ServiceRequest) => object) =>
    (request: ServiceRequest, assessment: unknown, entries: unknown = [], gone: unknown = []) => {
      // Handles null as well as missing lists, as nothing to do. In a new entry the values sent
      // override those from `fields`, and `link` is written last so that a bare id replaces
      // whatever the entry held there.
      const kept = collection(name);
      for (const entry of (entries ?? []) as Row[]) {
        // Without an assessment id, each entry must name its own as an object with an id, the form
        // in which `medicinesOf` hands it out.
        const id = assessment ?? (entry[link] as Row).id;
        if (entry.id) kept.update(entry.id, { ...entry, [link]: id }, request.account);
        else kept.create({ ...fields(request), ...entry, [link]: id }, request.account);
      }
      for (const id of (gone ?? []) as number[]) kept.remove(id);
    };

  return {
    collections: {
      [medicines]: {
        expand: { [drug]: 'broughtMedicines' },
        // Expiry lies 30 to 700 days after `start`, so nothing has expired at the outset. The
        // fields from `medicine` are spread last and can override the common ones.
        rows: () =>
          starting().flatMap(({ id, etar, birimSevk }) =>
            random.some(broughtAt(birimSevk.hastaGelis.yas), random.int(0, 4)).map((brought, place) => ({
              [link]: id,
              [drug]: brought,
              miktar: random.int(1, 30),
              sonKullanmaTarihi: momentText(new Date(start + random.int(30, 700) * 86_400_000)),
              teslimAlindi: 1,
              teslimEden: random.pick(bringers),
              teslimAlanPersonel: random.pick(hospital.nursesOf(birimSevk)),
              teslimTarihi: etar,
              aciklama: random.pick(['', 'Taburculukta geri verilecek']),
              ...medicine(place),
            })),
          ),
      },
      [measurements]: () =>
        starting().flatMap(({ id, etar, birimSevk }) => {
          const { boy, kilo, ...others } = measured(birimSevk.hastaGelis);
          const since = dateOf(etar).getTime();
          // Measurements start with the assessment and then follow at one and two thirds of the
          // time up to `start`, so none lies in the future. `place` also drives the weight: 3.1 kg
          // with a gain of 0.2 gives 3.1, 3.3 and 3.5.
          return random.times(random.int(0, 3), (place) => {
            // `toFixed` trims floating-point noise and `Number` makes it a number again, whereas
            // `vki` stays a text: 70 kg at 175 cm gives '22.86'.
            const weight = Number((kilo + place * gain).toFixed(2));
            return {
              [link]: id,
              olcumZamani: momentText(new Date(since + (place / 3) * (start - since))),
              ...others,
              boy,
              kilo: weight,
              vki: (weight / (boy / 100) ** 2).toFixed(2),
              personel: random.pick(hospital.nursesOf(birimSevk)),
            };
          });
        }),
    },
    /** `hastaAlerjiInfo`: what is known of the patient. */
    allergiesOf({ birimSevk }: Row) {
      // Compares by identity, so the row must hold the stay's own referral object. No stay or no
      // matching warning gives 0 and an empty text.
      const stay = hospital.stays.find(({ klinik }) => klinik.birimSevk === birimSevk);
      const allergy = stay?.warnings.find((text) => text.includes('alerjisi'));
      return { alerjisiVar: Number(allergy !== undefined), alerjiDiger: allergy ?? '' };
    },
    medicinesOf: (assessment: unknown) =>
      ofAssessment(medicines, assessment).map((row) =>
        withUnsent({ ...row, [link]: { id: row[link] } }, AUDIT),
      ),
    measurementsOf: (assessment: unknown) =>
      ofAssessment(measurements, assessment).map((row) => withUnsent(row, [link, ...AUDIT])),
    keepMedicines: keeper(medicines, () => ({ teslimTarihi: momentText(now()) })),
    keepMeasurements: keeper(measurements, ({ user }) => ({ personel: user })),
  };
}
