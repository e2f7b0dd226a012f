import {
  type ComponentType,
  memo,
  type ReactElement,
  type ReactNode,
  startTransition,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Label } from '@/components/widgets/basics/Label';
import { type Keep, useCodeLists, withCoreKind } from '@/core/codeLists';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { FormItemTypes } from './controls';
import { type Entry, type FormItemDescriptor, shownFields, showsAny } from './fields';
import { type Choice, type ControlProps, type Inputs, isEmpty } from './inputs';
import { flawOf } from './sending';
import type { FormState } from './useFormState';

export type FormLists = Record<string, readonly Choice[]>;

const NO_CHOICES: readonly Choice[] = [];

const choicesOf = (field: FormItemDescriptor) => ('choices' in field ? field.choices : NO_CHOICES);

export interface ListLoading {
  /** Lists that are asked for at the opening, before the fields' own: for fields that only come later. */
  first?: readonly string[];
  /** Lists that no field shows, and that the device is to hold for other screens. */
  also?: readonly string[];
  /** The screen is covered until every list has arrived or failed; a number: at most until so many have arrived. */
  overlay?: boolean | number;
}

/** The code lists that the fields name, each empty until it arrives. */
export function useFormLists(
  fields: readonly FormItemDescriptor[],
  keep?: Keep,
  { first = [], also = [], overlay }: ListLoading = {},
): FormLists {
  const names = fields.map(choicesOf).filter((choices) => typeof choices === 'string');
  return useCodeLists([...new Set([...first, ...names, ...also])].map(withCoreKind), { keep, overlay });
}

interface FormFieldsProps {
  /** Those of them show that are `visible`. */
  lines: readonly Entry[];
  form: FormState;
  lists: FormLists;
  /** Each field says what it lacks before anybody has tried to send the form. */
  demanding?: boolean;
  readOnly?: boolean;
  /** No line ever comes or goes. A letter then costs the same however long the form is. */
  steady?: boolean;
}

const nothing = () => undefined;

interface Line {
  /** What it asks. */
  asked: string;
  fields: readonly FormItemDescriptor[];
}

/** Kept for as long as its entry is: a letter typed into a long form would put together hundreds of them. */
const known = new WeakMap<Entry, Line>();

function lineOf(entry: Entry): Line {
  const before = known.get(entry);
  if (before) return before;
  const fields = [entry].flat();
  const line = { asked: fields.map(({ kind, key, title }) => `${kind} ${key} ${title}`).join(), fields };
  known.set(entry, line);
  return line;
}

/**
 * Gives each line a name by what it asks, so that an open sheet or a half-typed text stays with its question when
 * other lines come or go. A form can ask the same twice.
 */
function named(lines: readonly Entry[]) {
  const counts = new Map<string, number>();
  return lines.map((entry) => {
    const { asked, fields } = lineOf(entry);
    const count = counts.get(asked) ?? 0;
    counts.set(asked, count + 1);
    return { name: count ? `${asked}\n${count}` : asked, fields };
  });
}

type FieldElement = ReactElement<FormFieldProps>;

const areEqual = <T extends object>(one: T, other: T) =>
  (Object.keys(one) as (keyof T)[]).every((key) => Object.is(one[key], other[key]));

const GROUP = 20;

/** Lines of which none has to be drawn again are passed over together. */
const Group = memo(
  ({ elements }: { elements: readonly ReactNode[] }) => elements,
  (before, now) => before.elements.length === now.elements.length && areEqual(before.elements, now.elements),
);

/** Draws fields over the form's record, whoever the form belongs to and whatever frame it has. */
export function FormFields({
  lines,
  form,
  lists,
  demanding,
  readOnly = false,
  steady = false,
}: FormFieldsProps) {
  const { inputs, stored } = form;
  const latest = useRef(form);
  latest.current = form;
  const change = useCallback((patch: Inputs) => latest.current.change(patch), []);

  const before = useRef(new Map<string, FieldElement>()).current;
  const draw = (field: FormItemDescriptor, name = '') => {
    const choices = choicesOf(field);
    const value = inputs[field.key];
    const drawn: FieldElement = (
      <FormField
        key={name}
        field={field}
        value={value}
        stored={stored?.[field.key]}
        inputs={readsOthers(field) ? inputs : NO_INPUTS}
        change={readOnly ? nothing : change}
        choices={typeof choices === 'string' ? (lists[choices] ?? NO_CHOICES) : choices}
        flaw={demanding || !isEmpty(value) ? flawOf(field, inputs, stored) : undefined}
        readOnly={readOnly}
      />
    );
    if (!steady || !name) return drawn;
    const former = before.get(name);
    if (former && areEqual(former.props, drawn.props)) return former;
    before.set(name, drawn);
    return drawn;
  };

  const elements = named(lines).map(({ name, fields }) => {
    if (!showsAny(fields, inputs)) return null;
    // Most lines are one field, and long forms hold hundreds of them: a frame for each would cost more than the field.
    const [only] = fields;
    if (only && fields.length === 1) return draw(only, name);
    const shown = shownFields(fields, inputs);
    const isRow = shown.length > 1;
    return (
      <View
        key={name}
        style={isRow && [styles.row, shown.every(({ kind }) => kind === 'check') && styles.even]}
      >
        {fields.map(
          (field, place) =>
            shown.includes(field) && (
              <View key={place} style={isRow && (field.kind === 'tick' ? styles.narrow : styles.cell)}>
                {draw(field)}
              </View>
            ),
        )}
      </View>
    );
  });
  if (!steady) return elements;
  return Array.from({ length: Math.ceil(elements.length / GROUP) }, (_, place) => (
    <Group key={place} elements={elements.slice(place * GROUP, (place + 1) * GROUP)} />
  ));
}

const FIRST_LINES = 3;
const WHOLE = Number.POSITIVE_INFINITY;

/**
 * The fields of a page that has just opened, drawn from the top: the first lines at once, then ever more of them in
 * the background, so that the press doesn't stall. Checks read the record, and so hold for lines not yet drawn.
 */
export function PageFields({ lines, ...rest }: FormFieldsProps) {
  const [drawn, setDrawn] = useState(FIRST_LINES);
  const { inputs } = rest.form;
  // Once the page is whole, a line that an answer brings must push no other out.
  const waiting =
    drawn === WHOLE
      ? undefined
      : lines.flatMap((line, place) => (showsAny(line, inputs) ? place : []))[drawn];
  const isWhole = waiting === undefined;
  useEffect(() => {
    if (isWhole) setDrawn(WHOLE);
    else startTransition(() => setDrawn(drawn * 2 + 1));
  }, [drawn, isWhole]);
  return (
    <View aria-busy={!isWhole}>
      <FormFields lines={lines.slice(0, waiting)} {...rest} />
    </View>
  );
}

const NO_INPUTS: Inputs = {};

/** Only these are drawn again when another field changes. */
const readsOthers = (field: FormItemDescriptor) =>
  field.kind === 'pick'
    ? Boolean(field.offers ?? field.locked ?? field.explained)
    : field.kind === 'checks' ||
      field.kind === 'search' ||
      (field.kind === 'date' && field.enabled !== undefined);

interface FormFieldProps extends Omit<ControlProps, 'field' | 'title' | 'write' | 'invalid'> {
  field: FormItemDescriptor;
  flaw: string | undefined;
}

const FormField = memo(({ field, flaw, ...held }: FormFieldProps) => {
  // Each control takes the rows of its own kind; the table can't tell the compiler so.
  const Control = FormItemTypes[field.kind] as ComponentType<ControlProps>;
  return (
    <>
      {field.heading && <Label text={t(field.heading)} type="normalBold" containerStyle={styles.heading} />}
      <Control
        {...held}
        field={field}
        title={t(field.title ?? '')}
        write={(value: unknown) => held.change({ [field.key]: value })}
        invalid={flaw !== undefined}
      />
      {/* A slider names its flaw itself. */}
      {flaw && field.kind !== 'slider' && <Label text={flaw} type="small" style={styles.error} />}
      {!flaw && field.hint && <Label text={field.hint} type="small" style={styles.hint} />}
    </>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  /** Cards beside each other are of one height. */
  even: { alignItems: 'stretch' },
  cell: { flexGrow: 1, flexBasis: 52 },
  narrow: { width: 44 },
  heading: { marginTop: 16, marginBottom: 4 },
  hint: { color: defaultTheme.colors.DimGray },
  error: { color: defaultTheme.colors.FormErrorRed },
});
