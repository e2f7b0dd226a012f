import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { CORE_ENUM } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';

/** The kinds of field that the service's forms know. */
export const DynamicFieldType = {
  text: 1,
  choice: 2,
  date: 3,
  list: 4,
  dateTime: 5,
  number: 6,
  check: 7,
  section: 10,
  label: 11,
  longText: 13,
} as const;

/** One field of a form, as the service describes it. */
export interface FormField {
  id: number;
  /** Its title. */
  baslik: string;
  /** A `DynamicFieldType`, or a kind that the application doesn't know. */
  tur: number;
  /** The key of its answer. */
  alan: string;
  /** 2 and 3 include the phone. */
  zuvikPlatform?: number;
  gizliAlan?: boolean;
  /** The field that it stands under. */
  dinamikEkranAlan?: { id: number };
  zorunluAlan?: number;
  /** Where its default answer comes from; see `defaults.ts`. */
  varsayilanDegerTur?: number;
  /** Options in the form "1|Evet;2|Hayır". */
  acilirKutuAlan?: string;
  /** A query that the service runs for the field's options or its value. */
  acilirKutuSql?: string;
  enumType?: string;
  /** A list that the service keeps. */
  dinamikListe?: { id: number };
}

const YES_NO = [`${CORE_ENUM}EvetHayir`, `${CORE_ENUM}VarYok`];

/** Whether the field is a card to tick. A yes or no with options of its own is one only in a new record. */
export const isCard = ({ tur, enumType, acilirKutuAlan, acilirKutuSql }: FormField, editing: boolean) =>
  tur === DynamicFieldType.check ||
  (tur === DynamicFieldType.choice &&
    (!(acilirKutuAlan || acilirKutuSql) || (!editing && YES_NO.includes(enumType ?? ''))));

/** The fields of a form that belong to the phone. */
export async function getPhoneFields(formId: number): Promise<FormField[]> {
  const { dinamikEkranAlanList } = await dataOf(
    HttpClient.Get<{ dinamikEkranAlanList: FormField[] }>(servicePath`dynamicScreen/get/screen/${formId}`),
  );
  return dinamikEkranAlanList
    .filter(({ zuvikPlatform, gizliAlan }) => (zuvikPlatform === 2 || zuvikPlatform === 3) && !gizliAlan)
    .map((field) => ({ ...field, baslik: field.baslik ?? '' }));
}

/** What the screen shows, top to bottom: only the fields directly in a section are asked. */
type FormLine = { heading: string } | { question: FormField };

/** "Nabız <60 veya >100" is none. */
const MARKUP = /<[a-z/!]("[^"]*"|'[^']*'|[^'">])*>/i;

/** A field with those that stand under it. */
type DynamicFieldNode = FormField & { children: DynamicFieldNode[] };

/** The fields at the top level. One that stands under a field which isn't there is left out. */
function createForm(fields: readonly FormField[]): DynamicFieldNode[] {
  const byParent = new Map<number | undefined, FormField[]>();
  for (const field of fields) {
    const parent = field.dinamikEkranAlan?.id;
    const siblings = byParent.get(parent);
    if (siblings) siblings.push(field);
    else byParent.set(parent, [field]);
  }
  const under = (parent?: number): DynamicFieldNode[] =>
    (byParent.get(parent) ?? [])
      // Under a field without an id would stand all that have no parent, itself included.
      .map((field) => ({ ...field, children: field.id === undefined ? [] : under(field.id) }));
  return under();
}

const printBaslikAndQuestions = ({ baslik, tur, children }: DynamicFieldNode): FormLine[] => [
  { heading: baslik },
  ...(tur === DynamicFieldType.section
    ? children.filter((child) => !MARKUP.test(child.baslik)).map((question) => ({ question }))
    : children.flatMap(printBaslikAndQuestions)),
];

export const drawingList = (fields: readonly FormField[]) =>
  createForm(fields).flatMap(printBaslikAndQuestions);
