/** @jest-environment node */
import { plansFor, warningAgainst } from './data/treatmentPlans';
import { type AreaContext, defineArea } from './engine/area';
import { readAreas } from './engine/areas';
import { dateOf } from './engine/clock';
import { createService } from './engine/service';
import { type Row, reader } from './engine/values';
import type { Code, Klinik, Referral } from './hospital';

/**
 * Whatever the service finds doubtful fails the test. An area that breaks while the world is built
 * throws out of `createService`; during a request the promise rejects, because `run` notes the
 * error again in its catch.
 */
const note = (text: string) => {
  throw new Error(text);
};

/** The hospital as its areas see it, started at a moment; the clock can be set on. */
function startedAt(moment: string) {
  const started = { moment, context: undefined as unknown as AreaContext };
  // An area that declares nothing and only keeps the context it is given. When the service builds
  // a new world, the factory runs again and `started.context` becomes the new one.
  const onlooker = defineArea((context) => {
    started.context = context;
    return {};
  });
  const areas = readAreas(note).set('onlooker', onlooker);
  const service = createService({ areas, now: () => dateOf(started.moment), note });
  // The same object and not a copy: `now` reads `started.moment`, so a test that sets `moment`
  // moves the service's clock.
  return Object.assign(started, { service });
}

test('everybody in the wards has drugs, and nobody gets what a warning forbids', () => {
  const { hospital, collection } = startedAt('05.05.2026 09:30').context;
  expect(hospital.stays.filter((stay) => plansFor(stay).length === 0)).toEqual([]);

  // Where the drug and the referral stand in each collection: an order holds them itself, a
  // planned dose under `eorderPlan.eorder`.
  const orders = {
    eorders: '',
    exitRecords: '',
    antibiotics: '',
    plannedDoses: 'eorderPlan.eorder.',
    antibioticLines: 'eorderPlan.eorder.',
  };
  // Allowed rows give an empty list and vanish, so a failure shows just the forbidden drugs with
  // their warnings.
  const forbidden = Object.entries(orders).flatMap(([name, path]) =>
    collection(name).rows.flatMap((row) => {
      const drug = String(reader(`${path}stok.adi`)(row));
      const warnings = hospital.stayOf(reader(`${path}birimSevk.id`)(row))?.warnings ?? [];
      return warningAgainst(drug, warnings) ? `${name}: ${drug} in spite of "${warnings}"` : [];
    }),
  );
  expect(forbidden).toEqual([]);
});

// Just after a new year begins, on a leap day and just before a year ends, where reckoning with
// days goes wrong most easily.
test.each(['01.01.2027 00:05', '29.02.2028 07:00', '31.12.2026 23:55'])(
  'started at %s, the first patient has a week of readings by her ward, and no dose is given later than now',
  (moment) => {
    const { hospital, collection } = startedAt(moment).context;
    const { birimSevk } = hospital.inpatients[0] as { birimSevk: Referral };
    // Compared by identity: the rows hold the hospital's own referral object, not a copy with the
    // same id.
    const readings = collection<{ birimSevk: Referral; etar: string; ekul: { id: number } }>(
      'glucoseResults',
    ).rows.filter((row) => row.birimSevk === birimSevk);
    const hours = readings.map(({ etar }) => dateOf(etar).getTime() / 3_600_000);
    // `slice(1)` shifts the list by one, so `hours[index]` is the reading before. Hours 8, 12.5
    // and 17 give 4.5 twice. A minimum above 3 also shows that the readings stand in order of
    // time.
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
    // Equal sets mean that there are such doses and that all of them fall on the day of the start.
    expect(new Set(todays.map(({ tarih }) => tarih.slice(0, 10)))).toEqual(new Set([moment.slice(0, 10)]));
  },
);

test('what one user enters reaches the next one', async () => {
  const { service, context } = startedAt('05.05.2026 09:30');
  const { birimSevk } = context.hospital.inpatients[0] as Klinik;
  const ask = (path: string, body: object) => service.colleague(path, body) as Promise<Row[]>;
  // `where(['birimId', 5])` gives one criterion, birimId = 5; further pairs add further criteria.
  const where = (...criteria: [property: string, value: unknown][]) => ({
    filter: criteria.map(([property, value]) => ({ property, value, operator: '=' })),
  });
  const ramipril = context.collection<Code>('stocks').rows.find(({ adi }) => adi.startsWith('RAMİPRİL'));
  // Reads what a nurse sees of the drug: the order's state, its approval and the times of its
  // doses, or undefined while there is no such group.
  const bedside = async () => {
    const groups = await ask(
      'stock/list/eorderPracticesSorted',
      where(['eorderPlan.eorder.birimSevk.id', birimSevk.id]),
    );
    const own = groups.find(({ stok }) => (stok as Code | null)?.id === ramipril?.id);
    const times = (own?.childs as { tarih: string }[] | undefined)?.map(({ tarih }) => tarih);
    return own && [reader('eorderPlan.eorder.durum')(own), own.orderOnay, times];
  };
  const order = {
    ...{ id: '', turu: 1, durum: 0, doz: '2x1', stok: { id: ramipril?.id }, birimSevk: { id: birimSevk.id } },
    ...{ baslangicTarihi: '05.05.2026 09:30:00', bitisTarihi: '06.05.2026 23:59:59' },
  };
  const [entered] = await ask('stock/update/eorder', { eorderList: [order] });
  // Two doses a day from 09:30 lie twelve hours apart. The order ends on the 6th at 23:59:59, so
  // the fourth dose is the last.
  const planned = [
    '05.05.2026 09:30:00',
    '05.05.2026 21:30:00',
    '06.05.2026 09:30:00',
    '06.05.2026 21:30:00',
  ];
  expect(await bedside()).toEqual([1, 1, planned]);
  await ask('stock/update/stopTreatment/1', { 0: entered?.id });
  // Stopping moves the state from 1 to 2; approval and planned times stay as they were.
  expect(await bedside()).toEqual([2, 1, planned]);

  const polyclinic = context.hospital.unitByName('PSİKİYATRİ POLİKLİNİĞİ');
  const hastaHizmet = { birimSevk: { id: birimSevk.id }, yapanBirim: { id: polyclinic.id } };
  // From here a consultation goes round: the ward asks, the polyclinic finds the request among its
  // records and answers, and the patient's list shows question and answer in one entry.
  await ask('medical/create/patientServices', [
    { makroKodu: '520010', konsIstemSebebi: 'Uykusuzluk', hastaHizmet },
  ]);
  const [waiting] = await ask(
    'polyclinic/list/records',
    where(['muayeneTipi', 6], ['birimId', polyclinic.id]),
  );
  await ask('polyclinic/add/record', {
    poliklinik: { id: null, kabulTarihi: context.at() },
    birimSevk: { id: waiting?.birimSevkId },
    konsultasyon: { sonucAciklama: 'Gece 1 mg lorazepam' },
  });
  const answers = await ask(
    'patient/list/patientConsultations',
    where(['birimSevk.hastaGelis.id', birimSevk.hastaGelis.id]),
  );
  expect(answers.at(-1)).toMatchObject({ istemSebebi: 'Uykusuzluk', sonucAciklama: 'Gece 1 mg lorazepam' });
});

test('left running overnight, the hospital begins the new day, but not under the hands of a night shift', async () => {
  const started = startedAt('05.05.2026 23:50');
  const { service } = started;
  const today = async () => {
    const rows = (await service.colleague('polyclinic/list/records')) as { sevkTarihi: string }[];
    return rows.filter(({ sevkTarihi }) => sevkTarihi.startsWith(started.moment.slice(0, 10))).length;
  };
  const visits = await today();
  // Makes sure that the comparison at the end isn't one of nothing with nothing.
  expect(visits).toBeGreaterThan(20);
  const { id } = (await service.colleague('medical/create/AgizBakim', { dudak: 1 })) as { id: number };
  // Twenty minutes after the last request: the date is new but the pause is short, so the record
  // entered before midnight must still be there.
  started.moment = '06.05.2026 00:10';
  expect(await service.colleague(`GET medical/get/AgizBakim/${id}`)).toMatchObject({ dudak: 1 });
  // Now almost seven hours have passed since the last request, so the next one builds a new world,
  // with as many visits for the 6th as there were for the 5th.
  started.moment = '06.05.2026 07:00';
  expect(await today()).toBe(visits);
});
