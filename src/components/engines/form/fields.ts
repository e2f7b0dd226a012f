import type { SearchKind } from '@/components/widgets/pickers/searchKinds';
import type { FormItemTypes } from './controls';
import type { PickOptions } from './controls/pick';
import type { Inputs } from './inputs';

type Kind = keyof typeof FormItemTypes;

/** One field of a form: a row of a table, drawn by the control of its kind. */
export type FormItemDescriptor = {
  [K in Kind]: Parameters<(typeof FormItemTypes)[K]>[0]['field'] & { kind: K };
}[Kind];

/** A field, or several side by side. */
export type Entry = FormItemDescriptor | readonly FormItemDescriptor[];

type Options<K extends Kind> = Omit<Extract<FormItemDescriptor, { kind: K }>, 'kind' | 'key' | 'title'>;

const row =
  <K extends Kind>(kind: K) =>
  (key: string, title: string, options?: Partial<Options<K>>): FormItemDescriptor =>
    ({ kind, key, title, ...options }) as FormItemDescriptor;

// The rows of a form, written short: text('yeri', 'Yeri'), pick('renk', 'Renk', 'IndikatorBasiRenk').

export const text = row('text');
export const number = row('number');
export const slider = row('slider');
export const date = row('date');
export const time = row('time');
export const check = row('check');
export const tick = row('tick');
export const question = row('question');
export const value = row('value');
export const lookup = row('lookup');

type Choices = PickOptions['choices'];
type PickExtras = Omit<Options<'pick'>, 'choices'>;

export const pick = (
  key: string,
  title: string,
  choices: Choices,
  options?: PickExtras,
): FormItemDescriptor => ({
  kind: 'pick',
  key,
  title,
  choices,
  ...options,
});

export const picks = (key: string, title: string, choices: Choices, options?: PickExtras) =>
  pick(key, title, choices, { several: true, ...options });

/** Ticks of which each has an input of its own, in the order of the choices. */
export const checks = (
  inputs: readonly string[],
  choices: Choices,
  options?: Omit<Options<'checks'>, 'choices' | 'inputs'>,
): FormItemDescriptor => ({ kind: 'checks', key: '', choices, inputs, ...options });

/** The name of the picked record stands in the input `name`. */
export const search = (
  key: string,
  title: string,
  kind: SearchKind,
  name: string,
  options?: Omit<Options<'search'>, 'search' | 'name'>,
): FormItemDescriptor => ({ kind: 'search', key, title, search: kind, name, ...options });

export const label = (
  title: string,
  type?: Options<'label'>['type'],
  band?: boolean,
): FormItemDescriptor => ({
  kind: 'label',
  key: '',
  title,
  type,
  band,
});

export const guide = (
  title: string,
  content: Options<'guide'>['content'],
  more?: Omit<Options<'guide'>, 'content'>,
): FormItemDescriptor => ({
  kind: 'guide',
  key: '',
  title,
  content,
  ...more,
});

export const bar = (key: string, heading: string, cells: number): FormItemDescriptor => ({
  kind: 'bar',
  key,
  heading,
  cells,
});

export const faces = (key: string): FormItemDescriptor => ({ kind: 'faces', key });

export const gap: FormItemDescriptor = { kind: 'gap', key: '' };

/** The same page with picks that read "Seçiniz" while they are empty. */
export const prompting = (entries: readonly Entry[]): Entry[] =>
  entries.map((entry) => ('kind' in entry && entry.kind === 'pick' ? { ...entry, prompts: true } : entry));

const isShown = ({ visible }: FormItemDescriptor, inputs: Inputs) => visible?.(inputs) ?? true;

/** The fields that are a part of the form as it is filled in now. */
export const shownFields = (entries: readonly Entry[], inputs: Inputs): FormItemDescriptor[] =>
  entries.flat().filter((field) => isShown(field, inputs));

/** Whether the line has any of them. */
export const showsAny = (entry: Entry, inputs: Inputs): boolean =>
  'kind' in entry ? isShown(entry, inputs) : entry.some((field) => isShown(field, inputs));
