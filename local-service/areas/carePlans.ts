/*
 * Serves nursing care plans with randomly drawn starting data: diagnoses and components come from
 * fixed groups, plans are drawn for stays out of those diagnoses, and components and evaluations
 * are drawn for those plans. Each step reads the rows of the one before it, because they are
 * linked by id. Saving writes the head of a plan first and then hands the parts to one shared
 * helper, since every new part needs the plan's id. Applying interventions touches only the stages
 * kept on a component, which the application list reads back hour by hour.
 */
import { diagnosisGroups } from '../data/nursingDiagnoses';
import { defineArea, refuse } from '../engine/area';
import { withOnly } from '../engine/unsent';
import type { Row } from '../engine/values';
import type { Account, Code } from '../hospital';

/**
 * These three numbers are written into nandaComponents as turu and copied from there to
 * bilesenTuru, which the application list compares with INTERVENTIONS.
 */
const CAUSES = 1;
const AIMS = 2;
const INTERVENTIONS = 3;

/**
 * Picks out diagnosis names about babies, breastfeeding, parents or birth. Case counts, and
 * without a g flag repeated tests keep no position from one name to the next.
 */
const OF_BABIES = /bebek|emzirme|Ebeveyn|Doğum/;

/**
 * The id of NandaTaniBilesen.tani is what ties a component to the plans that have the same
 * diagnosis.
 */
type NandaComponent = Code & { turu: number; NandaTaniBilesen: { tani: Code } };

/** Hour of the day -> how far an intervention that is planned for it has come. */
type Stages = Record<number, number>;
/**
 * Used for a component that was kept without stages. The application list turns it into saat8: 1,
 * asama8: 1, saat14: 1, asama14: 1 and so on. The object is shared, so a change must go into a
 * copy.
 */
const newStages: Stages = { 8: 1, 14: 1, 20: 1 };

type PlanComponent = { id: number; plan: number; bilesen: Code; bilesenTuru: number; asamalar?: Stages };
type Evaluation = { id: number; plan: number };

type CarePlanBody = {
  hastaTani: Row;
  hastaTaniBilesenList?: Row[];
  hastaTaniDegerlendirmeList?: Row[];
  /**
   * Ids of evaluations, not of components.
   */
  silinecekHastaTaniDegerlendirmeIdList?: number[];
};

type StageBody = { asama: number; hastaTaniBilesenIdList: number[]; saatList: number[] };

/** Nursing care plans with the stages of their interventions and their evaluations. */
export const area = defineArea(({ hospital, everyStay, random, collection, at }) => {
  const plans = () => collection<{ id: number; etar: string; tani: Code }>('carePlans');
  const components = () => collection<PlanComponent>('carePlanComponents');
  const evaluations = () => collection<Evaluation>('carePlanEvaluations');

  // Filters the current rows at each call, so components created a moment ago are included.
  const componentsOf = (plan: number) => components().rows.filter((row) => row.plan === plan);

  /** What is sent without an id is new; what isn't sent stays as it is. */
  const keepParts = (plan: number, body: CarePlanBody, account: Account) => {
    // A component that comes with an id is passed over, so saving a plan doesn't alter its stages.
    // The plan id stands after the spread and wins over one sent within the part.
    for (const part of body.hastaTaniBilesenList ?? [])
      if (!part.id) components().create({ ...part, plan }, account);
    for (const part of body.hastaTaniDegerlendirmeList ?? []) {
      // Evaluations, unlike components, can be rewritten under their id.
      if (part.id) evaluations().update(part.id, part, account);
      else evaluations().create({ ...part, plan }, account);
    }
    // Removal comes last, so an evaluation that is both sent and listed here ends up removed.
    for (const id of body.silinecekHastaTaniDegerlendirmeIdList ?? []) evaluations().remove(id);
  };

  return {
    collections: {
      nandaDiagnoses: () => diagnosisGroups.flatMap(({ diagnoses }) => diagnoses.map((adi) => ({ adi }))),
      nandaComponents: () => {
        // Reads the diagnoses back from their collection, because the components need rows with
        // ids and the groups hold only names. Each diagnosis gets its own copy of its group's
        // components: 2 diagnoses with 3 causes, 2 aims and 4 interventions give 2 x 9 = 18 rows.
        const known = collection<Code>('nandaDiagnoses').rows;
        return diagnosisGroups.flatMap(({ diagnoses, causes, aims, interventions }) =>
          known
            .filter(({ adi }) => diagnoses.includes(adi))
            .flatMap((tani) =>
              [
                [CAUSES, causes] as const,
                [AIMS, aims] as const,
                [INTERVENTIONS, interventions] as const,
              ].flatMap(([turu, names]) => names.map((adi) => ({ adi, turu, NandaTaniBilesen: { tani } }))),
            ),
        );
      },
      carePlans: {
        paths: 'nurse/{list}/nurseCarePlans',
        // Diagnoses about babies are open only to patients whose age is below 1; for everybody
        // else they are filtered out before the pick.
        rows: () =>
          everyStay([1, 4], ({ klinik }) => ({
            tani: random.pick(
              collection<Code>('nandaDiagnoses').rows.filter(
                ({ adi }) => klinik.birimSevk.hastaGelis.yas < 1 || !OF_BABIES.test(adi),
              ),
            ),
            aciklama: random.pick(['', '', 'Hasta ve yakını bakım planı hakkında bilgilendirildi.']),
            personel: random.pick(hospital.nursesOf(klinik.birimSevk)),
          })),
      },
      carePlanComponents: () => {
        // Components are drawn only from those of the plan's own diagnosis, compared by id. The
        // stages are keyed by hour, so { 8: 3, 20: 1 } means stage 3 at hour 8 and stage 1 at hour
        // 20.
        const known = collection<NandaComponent>('nandaComponents').rows;
        return plans().rows.flatMap(({ id, etar, tani }) =>
          random
            .some(
              known.filter((component) => component.NandaTaniBilesen.tani.id === tani.id),
              7,
            )
            .map((bilesen) => ({
              plan: id,
              bilesen,
              bilesenTuru: bilesen.turu,
              aciklama: '',
              etar,
              asamalar: Object.fromEntries(
                random.some([0, 4, 8, 10, 12, 14, 16, 20, 22], 5).map((hour) => [hour, random.int(1, 4)]),
              ),
            })),
        );
      },
      carePlanEvaluations: () =>
        plans()
          .rows.filter(() => random.chance(0.4))
          .flatMap(({ id }) =>
            random.times(random.int(1, 3), () => ({
              plan: id,
              sonuc: random.int(1, 4),
              aciklama: random.pick([
                'Hedefe ulaşıldı, girişimler sonlandırıldı.',
                'Bakım planına devam edilecek, girişimler vardiya sonunda yeniden değerlendirilecek.',
              ]),
              tarih: at(-random.decimal(0, 1)),
            })),
          ),
    },
    lists: {
      'system/list/nandaDiagnosisRecords': 'nandaDiagnoses',
      'system/list/nandaDiagnosisComponentRecords': {
        from: 'nandaComponents',
        aliases: { 'tb.tani.id': 'NandaTaniBilesen.tani.id' },
      },
    },
    gets: {
      'nurse/get/nurseCarePlan/:id': {
        from: 'carePlans',
        // The parts lose their plan id, as they are nested in the plan. Components also lose their
        // stages, which have a request of their own.
        map: (hastaTani) => ({
          hastaTani,
          hastaTaniBilesenList: componentsOf(hastaTani.id as number).map(
            ({ plan, asamalar, bilesen, ...part }) => ({
              ...part,
              bilesen: withOnly(bilesen, ['id', 'adi']),
            }),
          ),
          hastaTaniDegerlendirmeList: evaluations()
            .rows.filter(({ plan }) => plan === hastaTani.id)
            .map(({ plan, ...part }) => part),
        }),
      },
    },
    answers: {
      'nurse/create/nurseCarePlan': ({ body, account }) => {
        const sent = body as CarePlanBody;
        // The starting parts are drawn for the starting plans alone.
        components().find(0);
        // Both find(0) calls are made for their effect and their results are dropped. If these
        // collections were first drawn after the create below, the new plan would be among the
        // rows and would get random parts besides the sent ones.
        evaluations().find(0);
        const plan = plans().create(sent.hastaTani, account);
        keepParts(plan.id, sent, account);
        return plan;
      },
      'nurse/update/nurseCarePlan': ({ body, account }) => {
        const sent = body as CarePlanBody;
        // Takes nandaTaniId out of the head, so that it isn't written onto the kept plan.
        const { nandaTaniId: _, ...head } = sent.hastaTani;
        // An unknown plan is refused here, before any of its parts are touched.
        const plan = plans().update(head.id, head, account) ?? refuse('Bakım planı bulunamadı.');
        keepParts(plan.id, sent, account);
        return plan;
      },
      'GET nurse/list/getHemsirelikGirisimleriUygulama/:id': ({ params }) =>
        componentsOf(Number(params.id))
          .filter(({ bilesenTuru }) => bilesenTuru === INTERVENTIONS)
          .map(({ id, bilesen, asamalar = newStages }) => ({
            hastaTaniBilesenId: id,
            bilesenAdi: bilesen.adi,
            ...Object.fromEntries(
              Object.entries(asamalar).flatMap(([hour, stage]) => [
                [`saat${hour}`, 1],
                [`asama${hour}`, stage],
              ]),
            ),
          })),
      // Its hours are counted from 1.
      'nurse/apply/nicTopluIslemUygulaNandaHemsireBakimPlani': ({ body, account }) => {
        const { asama, hastaTaniBilesenIdList, saatList } = body as StageBody;
        // Components are handled one by one, so an unknown id is refused after those before it
        // have been updated.
        for (const id of hastaTaniBilesenIdList) {
          const { asamalar = newStages } = components().find(id) ?? refuse('Hemşirelik girişimi bulunamadı.');
          // With asama 2 and saatList [9, 21] this gives { 8: 2, 20: 2 }. Spread over newStages it
          // makes { 8: 2, 14: 1, 20: 2 }: hours that weren't sent keep their stage, and the shared
          // default stays untouched.
          const applied = Object.fromEntries(saatList.map((hour) => [hour - 1, asama]));
          components().update(id, { asamalar: { ...asamalar, ...applied } }, account);
        }
        return null;
      },
    },
  };
});
