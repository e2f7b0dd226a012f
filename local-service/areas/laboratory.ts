/*
 * Generates laboratory acceptances with their test results and answers the patient's result list
 * and the detailed report. Results live in a map beside the collection, keyed by `lisKabulId`;
 * generated acceptances fill it at once, while samples made by `newSample` get theirs the first
 * time `acceptances` runs. Both readers therefore go through `acceptances` before they use a row.
 * Each numeric result moves the patient's course for that test one step on, so results have to be
 * made in the order of time and just once per acceptance.
 */
import { type LabPanel, type LabTest, labPanels } from '../data/labTests';
import { defineArea, refuse, type ServiceRequest } from '../engine/area';
import type { Criterion } from '../engine/listQuery';
import type { Random } from '../engine/random';
import { showing } from '../engine/unsent';
import { same, sortKey } from '../engine/values';
import type { Referral } from '../hospital';

/**
 * Covers both generated acceptances and those of `newSample`; only the latter carry `tests`.
 */
type Acceptance = {
  lisKabulId: number;
  birimSevk: Referral;
  tarih: string;
  panels: LabPanel[];
  /** What was asked for of the panels; all of them unless told otherwise. */
  tests?: string[];
  tamamlananTestAdet: number;
};

/**
 * Results in words have no limits, so both are null. Numbers are stored as text with a decimal
 * comma, which means that comparisons have to happen before `written`.
 */
type Result = {
  tetkik: { id: number; adi: string };
  sonuc: string | null;
  sonucByRapor: string | null;
  minDeger: string | null;
  maxDeger: string | null;
  unite: string;
  sonucTarihi: string;
  sonucIsaret: number | null;
  lisHastaTup: { lisTup: { id: number; adi: string } };
};

/** Beyond this share of the range's width a value lies far outside it. */
const FAR = 0.5;

/**
 * Returns 0 inside the range, 1 below, 2 above, 3 far above and 4 far below. For a range of 4 to
 * 10 the margin is 3: 12 gives 2, 14 gives 3, 2 gives 1 and 0.5 gives 4. A value exactly on a
 * limit belongs to the milder level.
 */
const levelOf = (value: number, min: number, max: number) => {
  if (value > max) return value > max + FAR * (max - min) ? 3 : 2;
  if (value < min) return value < min - FAR * (max - min) ? 4 : 1;
  return 0;
};

/**
 * Matches the two far levels, 3 and 4. Results in words are marked 2 at most, so they never count
 * as panic.
 */
const isPanic = ({ sonucIsaret }: Result) => Number(sonucIsaret) > 2;

const inWork = { durum: 'Çalışılıyor', tupDurum: 'Laboratuvarda' };
const finished = { durum: 'Onaylandı', tupDurum: 'Sonuçlandı' };

const tubeOf = (panels: LabPanel[], random: Random) => ({
  lisKabulId: random.int(100_000, 999_999),
  barkodNo: String(random.int(10_000_000, 99_999_999)),
  panels,
  lisTetkikSonucGrupId: panels.map(({ id }) => id),
});

const written = (value: number, digits = 1) => value.toFixed(digits).replace('.', ',');

/** The tests that a physician has just asked for. The laboratory is through with them as soon as somebody looks. */
export const newSample = (birimSevk: Referral, tests: string[], tarih: string, random: Random) => {
  // A panel is taken whole as soon as one of its tests was asked for; `resultsOf` later leaves out
  // the others by means of `tests`.
  const panels = labPanels.filter((panel) => panel.tests.some(({ adi }) => tests.includes(adi)));
  return {
    birimSevk,
    tarih,
    lisKabulTarihi: tarih,
    istemTarihi: tarih,
    ...tubeOf(panels, random),
    tests,
    testAdet: tests.length,
  };
};

/** Acceptances of patients' samples, with the results of their tests. */
export const area = defineArea(({ hospital, everyStay, everyVisit, random, collection }) => {
  /** How a patient's value differs from the middle of the range, in its halves; it changes slowly. */
  const courses = new Map<string, number>();
  const nextOf = (patientId: number, test: LabTest) => {
    // A test that follows another shares its course. It adds no change of its own below, so on the
    // same sample both lie at the same place within their ranges.
    const key = `${patientId} ${test.follows ?? test.adi}`;
    // Courses count in half widths, so -1 and 1 are the limits of the range. About 70 of 100
    // courses start well inside; the rest may start far outside.
    const start = random.chance(0.3) ? random.decimal(-2.4, 2.6, 2) : random.decimal(-0.8, 0.8, 2);
    const change = random.decimal(-0.35, 0.35, 2);
    const value = (courses.get(key) ?? start) + (test.follows ? 0 : change);
    courses.set(key, value);
    return value;
  };

  const resultOf = ({ birimSevk, tarih }: Acceptance, panel: LabPanel, test: LabTest): Result => {
    const { hasta, yas } = birimSevk.hastaGelis;
    // The infant range applies only below the age of one and only where the test has one;
    // otherwise the general limits are used.
    const [min, max] = (yas < 1 && test.infant) || [test.min, test.max];
    // The test id joins panel and position: the fourth test of panel 2 is 203. Earlier results are
    // matched by this id, so moving a test within its panel changes what it is compared with.
    const fixed = {
      tetkik: { id: panel.id * 100 + panel.tests.indexOf(test), adi: test.adi },
      sonucByRapor: null,
      unite: test.birim,
      sonucTarihi: tarih,
      lisHastaTup: { lisTup: { id: panel.id, adi: panel.tup } },
    };
    if (test.words) {
      const sonuc = random.pick(test.words);
      // Any word other than Negatif is marked as above normal.
      const sonucIsaret = sonuc === 'Negatif' ? 0 : 2;
      return { ...fixed, sonuc, minDeger: null, maxDeger: null, sonucIsaret };
    }
    // With a range of 4 to 10 and a course of 1.5, the value is 7 + 1.5 × 3 = 11.5. The lower
    // bound of 30% of the minimum, here 1.2, keeps strongly negative courses from giving
    // impossible values.
    const value = Math.max(min * 0.3, (min + max) / 2 + (nextOf(hasta.id, test) * (max - min)) / 2);
    return {
      ...fixed,
      sonuc: written(value, test.digits),
      minDeger: written(min, test.digits),
      maxDeger: written(max, test.digits),
      sonucIsaret: levelOf(value, min, max),
    };
  };

  // Calling this twice for one acceptance would advance the patient's courses twice and give other
  // values, so callers keep the outcome in `results`.
  const resultsOf = (acceptance: Acceptance) =>
    acceptance.panels.flatMap((panel) =>
      panel.tests
        .filter(({ adi }) => acceptance.tests?.includes(adi) ?? true)
        .map((test) => resultOf(acceptance, panel, test)),
    );

  /** Results by acceptance, in the order of time, so that a patient's values follow from each other. */
  const results = new Map<number, Result[]>();

  const acceptances = () => {
    const { rows } = collection<Acceptance>('labAcceptances');
    for (const row of rows) {
      if (results.has(row.lisKabulId)) continue;
      const known = resultsOf(row);
      results.set(row.lisKabulId, known);
      // Changes the stored row in place, so the list shows the new state at once. The sample is
      // finished when there are as many results as tests asked for; otherwise it stays in work.
      Object.assign(row, {
        tamamlananTestAdet: known.length,
        ...(known.length === row.tests?.length ? finished : inWork),
        panikOnBildirim: known.some(isPanic),
      });
    }
    return rows;
  };

  return {
    collections: {
      labAcceptances: () => {
        const acceptance = () => {
          // Panel 1 is always included, so an acceptance is never without a panel; panel 2 joins
          // in 80% of cases and the others in 30%.
          const panels = labPanels.filter(({ id }) => id === 1 || random.chance(id === 2 ? 0.8 : 0.3));
          const testAdet = panels.reduce((sum, { tests }) => sum + tests.length, 0);
          const done = random.chance(0.75);
          return {
            ...tubeOf(panels, random),
            testAdet,
            tamamlananTestAdet: done ? testAdet : random.int(1, testAdet - 1),
            ...(done ? finished : inWork),
          };
        };
        const rows = [...everyStay([2, 9], acceptance), ...everyVisit([1, 2], acceptance)];
        // Sort keys are worked out once per row instead of in each comparison. Sorting has to
        // precede the results, because the courses advance in the order in which rows are
        // processed.
        const keys = new Map(rows.map((row) => [row, Number(sortKey(row.tarih))]));
        return rows
          .sort((a, b) => Number(keys.get(a)) - Number(keys.get(b)))
          .map((row) => {
            // All results are made and then cut to the completed number, so count and results
            // agree while the courses also advance for tests still in work.
            const known = resultsOf(row).slice(0, row.tamamlananTestAdet);
            results.set(row.lisKabulId, known);
            return {
              ...row,
              lisKabulTarihi: row.tarih,
              istemTarihi: row.tarih,
              panikOnBildirim: known.some(isPanic),
            };
          });
      },
    },
    lists: {
      'report/list/patientInfos': {
        ...showing('labAcceptances', 'lisKabulId lisKabulTarihi durum tupDurum tamamlananTestAdet testAdet'),
        from: acceptances,
        aliases: { hastaBirimSevkId: () => true, hastaGelisId: () => true },
        // A referral and its admission together stand for all admissions of the patient.
        where: (row, { body }) => {
          const { birimSevk } = row as unknown as Acceptance;
          const { json = [], filter = [] } = body as { json?: Criterion[]; filter?: Criterion[] };
          const wanted = (name: string) =>
            [...json, ...filter].find(({ property }) => property === name)?.value;
          const referral = hospital.referral(wanted('hastaBirimSevkId'));
          const admissionId = wanted('hastaGelisId');
          if (!referral) return same(birimSevk.hastaGelis.id, admissionId);
          // With both ids, all acceptances of the same patient match, compared by object identity;
          // with the referral alone, only its own. Without a known referral, the line above
          // compares the admission id.
          return admissionId
            ? birimSevk.hastaGelis.hasta === referral.hastaGelis.hasta
            : birimSevk.id === referral.id;
        },
      },
      'system/list/lisTetkikSonucGrup': { from: () => labPanels.map(({ id, adi }) => ({ id, adi })) },
    },
    answers: {
      'report/list/reportDetailByBarcodeId': ({ query }: ServiceRequest) => {
        const all = acceptances();
        const acceptance =
          all.find(({ lisKabulId }) => same(lisKabulId, query.lisAcceptanceId)) ??
          refuse('Kabul kaydı bulunamadı.', 'CORE-00011', 404);
        const patient = acceptance.birimSevk.hastaGelis.hasta;
        // Relies on the rows being in the order of time: those before this acceptance are the
        // earlier ones, and reversing puts the latest previous result first.
        const before = all
          .slice(0, all.indexOf(acceptance))
          .filter(({ birimSevk }) => birimSevk.hastaGelis.hasta === patient)
          .reverse();
        return (results.get(acceptance.lisKabulId) ?? []).map((result) => ({
          lisHastaTupTetkik: result,
          oncekiSonucList: before.flatMap(({ lisKabulId }) =>
            (results.get(lisKabulId) ?? []).filter(({ tetkik }) => tetkik.id === result.tetkik.id),
          ),
        }));
      },
    },
  };
});
