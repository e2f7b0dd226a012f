import { laidOver } from '@/core/records/changes';
import type { ClinicRecord, Inpatient } from '@/core/records/patient';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { NoRecord } from '@/core/service/failures';
import { servicePath } from '@/core/service/path';
import { getPatientClinicRecordByClinicId } from '@/core/service/patientRequests';
import { sortBy } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { asQuiet } from '@/core/state/quiet';

/** The meals of a diet in the order of the day, with the field that holds each one's menu. */
export const meals = [
  ['Sabah', 'sabahDiyetMenu'],
  ['Öğlen', 'ogleDiyetMenu'],
  ['Akşam', 'aksamDiyetMenu'],
  ['Ara Öğün 1', 'ara1DiyetMenu'],
  ['Ara Öğün 2', 'ara2DiyetMenu'],
  ['Ara Öğün 3', 'ara3DiyetMenu'],
] as const;
export type Meal = (typeof meals)[number][1];

/** What a companion can get: the menu, the patient's own menu of that meal, and whether it is ordered. */
export const companionMeals = [
  ['Sabah', 'sabahRefakatciDiyetMenu', 'sabahDiyetMenu', 'sabahRefakatciDiyet'],
  ['Öğlen', 'ogleRefakatciDiyetMenu', 'ogleDiyetMenu', 'ogleRefakatciDiyet'],
  ['Akşam', 'aksamRefakatciDiyetMenu', 'aksamDiyetMenu', 'aksamRefakatciDiyet'],
] as const;
type CompanionMenu = (typeof companionMeals)[number][1];
type CompanionMeal = (typeof companionMeals)[number][3];

type Menus = Partial<Record<Meal | CompanionMenu, EnumItem | null>>;

/** One of the hospital's diets, with the menus that go with it. */
type DietDefinition = Menus & { diyetOzellik?: number | string | null };

export interface Diet extends Menus {
  diyet?: EnumItem;
  diyetOzellik?: number | string | null;
  diyetAciklama: string;
  /** The companion's meals that are ordered. */
  companion: readonly CompanionMeal[];
  /** Picked just now, and not yet saved. */
  isNew: boolean;
}

/** A newly picked diet gets no snack that it doesn't come with. */
export const isWithout = (diet: Diet, meal: Meal) => diet.isNew && meal.startsWith('ara') && !diet[meal];

export interface DietLists {
  diyet: EnumItem[];
  diyetOzellik: EnumItem[];
  menu: EnumItem[];
}

const definitions = (path: string) =>
  dataOf(HttpClient.Post<EnumItem[]>(path, { page: 1, start: 0, limit: 2000, sort: sortBy('id') }));

async function dietDefinition(id: number): Promise<DietDefinition> {
  const definition = await dataOf(
    HttpClient.Get<DietDefinition | null>(servicePath`diet/diyet/getKayit/${id}`),
  );
  if (!definition) throw new NoRecord();
  return definition;
}

export type DietOfStay = Inpatient & { diyetAciklama?: string } & Partial<Record<CompanionMeal, number>>;

/** The stay's own menus and property count; what it doesn't say comes from its diet's definition. */
export const dietOf = (stay: DietOfStay, definition: DietDefinition): Diet => ({
  ...definition,
  ...Object.fromEntries(meals.map(([, meal]) => [meal, stay[meal]])),
  diyet: stay.diyet,
  diyetOzellik: stay.diyetOzellik ?? definition.diyetOzellik,
  diyetAciklama: stay.diyetAciklama ?? '',
  companion: companionMeals.flatMap(([, , , ordered]) => (stay[ordered] === 1 ? [ordered] : [])),
  isNew: false,
});

async function dietOfStay(referralId: number): Promise<{ stay: Inpatient; diet: Diet }> {
  const definitionOf = asQuiet(dietDefinition);
  const { klinik } = (await dataOf(getPatientClinicRecordByClinicId(referralId))) as ClinicRecord;
  if (!klinik) throw new Error('The referral has no clinic record');
  const stay: DietOfStay = klinik;
  const definition: DietDefinition = stay.diyet ? await definitionOf(stay.diyet.id) : {};
  return { stay, diet: dietOf(stay, definition) };
}

export async function loadDiet(referralId: number) {
  const [ofStay, diyetOzellik = [], diyet = [], menu = []] = await Promise.all([
    dietOfStay(referralId),
    dataOf(HttpClient.Get<EnumItem[]>('system/list/enumByType/DiyetOzellik')),
    definitions('system/list/diyetTanimList'),
    definitions('system/list/diyetMenuList'),
  ]);
  const lists: DietLists = { diyet, diyetOzellik, menu };
  return { ...ofStay, lists };
}

/** Another diet brings its own menus and property; the one that the stay had is the patient's own again. */
export async function withDiet(diet: Diet, diyet: EnumItem, ofStay: Diet): Promise<Diet> {
  const { diyetAciklama, companion } = diet;
  if (diyet.id === ofStay.diyet?.id) return companionsAligned({ ...ofStay, diyetAciklama, companion });
  const definition = await dietDefinition(diyet.id);
  const menus = [...meals.map(([, meal]) => meal), ...companionMeals.map(([, menu]) => menu)];
  return {
    ...diet,
    ...Object.fromEntries(menus.map((menu) => [menu, definition[menu]])),
    diyet,
    diyetOzellik: definition.diyetOzellik ?? diet.diyetOzellik,
    isNew: true,
  };
}

/** The newest diet with its user's changes. Another diet comes whole: what a colleague changed belongs to the old one. */
export function changedDiet(newest: Diet, before: Diet, wanted: Diet): Diet {
  const changed = laidOver(newest, before, wanted);
  if (!wanted.isNew) return changed;
  const { diyetAciklama, companion } = changed;
  return { ...wanted, diyetAciklama, companion };
}

/** Companions get what the patient gets. */
export const companionsAligned = (diet: Diet): Diet =>
  diet.sabahDiyetMenu
    ? { ...diet, ...Object.fromEntries(companionMeals.map(([, menu, own]) => [menu, diet[own]])) }
    : diet;

/** Stays hold the property's id; older ones its place in the list. */
export const propertyName = (list: readonly EnumItem[], { diyetOzellik }: Diet): string =>
  (
    list.find(({ id }) => String(id) === String(diyetOzellik)) ??
    list[Number.parseInt(String(diyetOzellik), 10)]
  )?.adi ?? '';

const reference = (record: EnumItem | null | undefined) => (record ? { id: record.id } : null);

const menusOf = (diet: Diet, some: readonly (typeof meals)[number][]) =>
  Object.fromEntries(some.map(([, meal]) => [meal, reference(diet[meal])]));

/** The fields of the stay that hold its diet. A companion's meal that isn't ordered is left out. */
export const dietFields = (diet: Diet) => ({
  ...menusOf(diet, meals.slice(0, 3)),
  diyet: reference(diet.diyet),
  diyetOzellik: diet.diyetOzellik ?? null,
  diyetAciklama: diet.diyetAciklama,
  ...menusOf(diet, meals.slice(3)),
  ...Object.fromEntries(diet.companion.map((meal) => [meal, 1])),
});
