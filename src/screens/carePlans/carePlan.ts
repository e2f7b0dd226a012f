import { toggled } from '@/components/widgets/pickers/picks';
import { formatDateTime } from '@/core/records/dates';
import type { AuditUser, EnumItem, Staff } from '@/core/records/person';
import type { CarePlan } from '@/core/records/rows';
import { HttpClient } from '@/core/service/client';
import type { Answer } from '@/core/service/envelope';
import { servicePath } from '@/core/service/path';
import { ALL, criterion, listBody, panel, sortBy, ZUVIK_ENUM } from '@/core/service/query';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import { dataOf } from '@/core/service/useLoad';
import { byAlphabet } from '@/core/texts';

export const INTERVENTIONS = 3;

/** No screen offers the components of this type. */
const HIDDEN_TYPE = 4;
export const isOffered = ({ id }: EnumItem) => id !== HIDDEN_TYPE;

/** A cause, an aim or an intervention that belongs to a nursing diagnosis. */
export interface NandaComponent extends EnumItem {
  turu?: number;
}

/** A component as it stands in a plan. */
export interface PlanComponent {
  /** The service gives it. */
  id?: number | null;
  bilesen?: { id: number; adi?: string };
  bilesenTuru?: number | null;
  aciklama?: string;
  etar?: string;
}

export interface Evaluation {
  id: number;
  sonuc?: number;
  aciklama?: string;
  tarih?: string;
}

export interface CarePlanRecord {
  hastaTani?: CarePlan & { aciklama?: string; personel?: Staff };
  hastaTaniBilesenList?: PlanComponent[];
  hastaTaniDegerlendirmeList?: Evaluation[];
  ekul?: AuditUser;
}

/** In Turkish alphabetical order. */
export const sortedByName = <Item extends EnumItem>(items: readonly Item[]): Item[] =>
  [...items].sort((one, other) => byAlphabet(one.adi ?? '', other.adi ?? ''));

/** Components without a type stand together, before the others. */
export const typeOf = ({ bilesenTuru }: PlanComponent) => Number(bilesenTuru ?? 0);

/** With its components in the order of their types. */
export async function getCarePlan(id: number | undefined): Promise<CarePlanRecord> {
  const plan = await recordOf(
    HttpClient.Get<CarePlanRecord | null>(servicePath`nurse/get/nurseCarePlan/${id}`),
    'hastaTani',
  );
  plan.hastaTaniBilesenList?.sort((one, other) => typeOf(one) - typeOf(other));
  return plan;
}

export async function getDiagnoses(): Promise<EnumItem[]> {
  const body = { sort: sortBy('id'), page: 1, start: 0, limit: ALL };
  return (await dataOf(HttpClient.Post<EnumItem[] | null>('system/list/nandaDiagnosisRecords', body))) ?? [];
}

/** The components of one type that belong to a diagnosis, each of them once. */
export async function getPageData(type: number, diagnosisId: number, limit = ALL): Promise<NandaComponent[]> {
  const filter = [
    criterion('tb.tani.id', diagnosisId, { ...panel, isEnum: false }),
    criterion('turu', type, { ...panel, isEnum: true, type: `${ZUVIK_ENUM}NandaBilesenTuru` }),
  ];
  const body = listBody(filter, sortBy('id'), limit);
  const rows =
    (await dataOf(
      HttpClient.Post<NandaComponent[] | null>('system/list/nandaDiagnosisComponentRecords', body),
    )) ?? [];
  return rows.filter(({ id }, at) => rows.findIndex((row) => row.id === id) === at);
}

/** Puts the component into the plan, or takes it out again together with its note. */
export const handleSymptomList = (chosen: readonly PlanComponent[], { id, turu }: NandaComponent) =>
  toggled<PlanComponent>(
    chosen,
    { bilesen: { id }, bilesenTuru: turu ?? null, aciklama: '', etar: '' },
    ({ bilesen }) => bilesen?.id,
  );

const asNew = (components: readonly PlanComponent[]) =>
  components.map((component) => ({ ...component, id: null }));

export const saveNewPatientCareForm = (
  components: readonly PlanComponent[],
  staffId: number | undefined,
  diagnosisId: number | undefined,
  referralId: number,
  description = '',
): Promise<Answer<unknown>> =>
  HttpClient.Post('nurse/create/nurseCarePlan', {
    hastaTani: {
      id: null,
      personel: { id: staffId },
      tani: { id: diagnosisId },
      tarih: formatDateTime(),
      aciklama: description,
      birimSevk: { id: referralId },
    },
    hastaTaniBilesenList: asNew(components),
  });

/**
 * Adds components to a plan; those that it has stay. Nothing takes one out again: what a colleague, or a save whose answer got
 * lost, has added meanwhile isn't added twice.
 */
export async function saveUpdatePatientCareForm(
  components: readonly PlanComponent[],
  planId: number | undefined,
  diagnosisId: number | undefined,
  referralId: number,
): Promise<Answer<unknown>> {
  const { hastaTaniBilesenList: held } = await getCarePlan(loadedId(planId));
  const isHeld = ({ bilesen }: PlanComponent) => held?.some((other) => other.bilesen?.id === bilesen?.id);
  return HttpClient.Post('nurse/update/nurseCarePlan', {
    hastaTani: {
      id: loadedId(planId),
      nandaTaniId: diagnosisId,
      tarih: formatDateTime(),
      birimSevk: { id: referralId },
    },
    hastaTaniBilesenList: asNew(components.filter((component) => !isHeld(component))),
  });
}

interface EvaluationChange {
  hastaTaniDegerlendirmeList?: object[];
  silinecekHastaTaniDegerlendirmeIdList?: number[];
}

/**
 * Adds, changes or deletes evaluations. The plan goes along as it is by now, but for its diagnosis and its nurse, which an
 * update doesn't take.
 */
export async function saveEvaluations(
  planId: number | undefined,
  change: (evaluations: readonly Evaluation[]) => EvaluationChange,
): Promise<Answer<unknown>> {
  const { hastaTani, hastaTaniDegerlendirmeList, ...plan } = await getCarePlan(loadedId(planId));
  const { tani: _diagnosis, personel: _nurse, ...kept } = hastaTani ?? {};
  return HttpClient.Post('nurse/update/nurseCarePlan', {
    ...plan,
    hastaTani: { ...kept, id: loadedId(hastaTani?.id) },
    ...change(hastaTaniDegerlendirmeList ?? []),
  });
}
