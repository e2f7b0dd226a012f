/** @jest-environment node */
import { plansFor, warningAgainst } from './data/treatmentPlans';
import { type AreaContext, defineArea } from './engine/area';
import { readAreas } from './engine/areas';
import { dateOf } from './engine/clock';
import { createService } from './engine/service';
import { reader } from './engine/values';
import type { Referral } from './hospital';

/** The hospital as its areas see it, started at a moment. */
function startedAt(moment: string) {
  let seen: AreaContext | undefined;
  const onlooker = defineArea((context) => {
    seen = context;
    return {};
  });
  const note = (text: string) => {
    throw new Error(text);
  };
  createService({ areas: readAreas(note).set('onlooker', onlooker), now: () => dateOf(moment), note });
  return seen as AreaContext;
}

test('everybody in the wards has drugs, and nobody gets what a warning forbids', () => {
  const { hospital, collection } = startedAt('05.05.2026 09:30');
  expect(hospital.stays.filter((stay) => plansFor(stay).length === 0)).toEqual([]);

  const orders = {
    eorders: '',
    exitRecords: '',
    antibiotics: '',
    plannedDoses: 'eorderPlan.eorder.',
    antibioticLines: 'eorderPlan.eorder.',
  };
  const forbidden = Object.entries(orders).flatMap(([name, path]) =>
    collection(name).rows.flatMap((row) => {
      const drug = String(reader(`${path}stok.adi`)(row));
      const warnings = hospital.stayOf(reader(`${path}birimSevk.id`)(row))?.warnings ?? [];
      return warningAgainst(drug, warnings) ? `${name}: ${drug} in spite of "${warnings}"` : [];
    }),
  );
  expect(forbidden).toEqual([]);
});

test.each(['01.01.2027 00:05', '29.02.2028 07:00', '31.12.2026 23:55'])(
  'started at %s, the first patient has a week of readings by her ward, and no dose is given later than now',
  (moment) => {
    const { hospital, collection } = startedAt(moment);
    const { birimSevk } = hospital.inpatients[0] as { birimSevk: Referral };
    const readings = collection<{ birimSevk: Referral; etar: string; ekul: { id: number } }>(
      'glucoseResults',
    ).rows.filter((row) => row.birimSevk === birimSevk);
    const hours = readings.map(({ etar }) => dateOf(etar).getTime() / 3_600_000);
    expect(Math.min(...hours.slice(1).map((hour, index) => hour - Number(hours[index])))).toBeGreaterThan(3);
    const ward = hospital.staffOf('nurse', 'dahiliye').map((nurse) => hospital.accountOf(nurse).id);
    expect(readings.filter(({ ekul }) => !ward.includes(ekul.id))).toEqual([]);

    const doses = collection<{ tarih: string; uygulamaSaati: string | null; orderGrupNo: number }>(
      'plannedDoses',
    ).rows;
    expect(
      doses.filter(({ uygulamaSaati }) => uygulamaSaati && dateOf(uygulamaSaati) > dateOf(moment)),
    ).toEqual([]);
    const todays = doses.filter(({ orderGrupNo }) => orderGrupNo <= 2);
    expect(new Set(todays.map(({ tarih }) => tarih.slice(0, 10)))).toEqual(new Set([moment.slice(0, 10)]));
  },
);
