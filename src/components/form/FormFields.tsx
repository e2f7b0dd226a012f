import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Keep, useCodeLists, withCoreKind } from '@/core/codeLists';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Label } from '../Label';
import { controls } from './controls';
import { type Entry, type Field, isShown } from './fields';
import { type Choice, type ControlProps, type Inputs, isEmpty } from './inputs';
import { flawOf } from './sending';
import type { FormState } from './useFormState';

export type FormLists = Record<string, readonly Choice[]>;

const choicesOf = (field: Field) => ('choices' in field ? field.choices : []);

/** The code lists that the fields name, each empty until it arrives. */
export function useFormLists(fields: readonly Field[], keep?: Keep): FormLists {
  const names = fields.map(choicesOf).filter((choices) => typeof choices === 'string');
  return useCodeLists([...new Set(names)].map(withCoreKind), { keep });
}

interface FormFieldsProps {
  /** Those of them show that are `visible`. */
  lines: readonly Entry[];
  form: FormState;
  lists: FormLists;
  /** Each field says what it lacks before anybody has tried to send the form. */
  demanding?: boolean;
  readOnly?: boolean;
}

const nothing = () => undefined;

/**
 * Gives each line a name by what it asks, so that an open sheet or a half-typed text stays with its question when
 * other lines come or go. A form can ask the same twice.
 */
function named(lines: readonly Entry[]) {
  const counts = new Map<string, number>();
  return lines.map((entry) => {
    const fields = [entry].flat();
    const asked = fields.map(({ kind, key, title }) => `${kind} ${key} ${title}`).join();
    const count = counts.get(asked) ?? 0;
    counts.set(asked, count + 1);
    return { name: `${asked} ${count}`, fields };
  });
}

/** Draws fields over the form's record, whoever the form belongs to and whatever frame it has. */
export function FormFields({ lines, ...rest }: FormFieldsProps) {
  return named(lines).map(({ name, fields }) => <FormLine key={name} fields={fields} {...rest} />);
}

function FormLine({ fields, ...rest }: Omit<FormFieldsProps, 'lines'> & { fields: readonly Field[] }) {
  const shown = fields.filter((field) => isShown(field, rest.form.inputs));
  if (shown.length === 0) return null;
  const isRow = shown.length > 1;
  return (
    <View style={isRow && [styles.row, shown.every(({ kind }) => kind === 'check') && styles.even]}>
      {fields.map(
        (field, place) =>
          shown.includes(field) && (
            <View key={place} style={isRow && (field.kind === 'tick' ? styles.narrow : styles.cell)}>
              <FormField field={field} {...rest} />
            </View>
          ),
      )}
    </View>
  );
}

function FormField({
  field,
  form,
  lists,
  demanding,
  readOnly = false,
}: Omit<FormFieldsProps, 'lines'> & { field: Field }) {
  const { inputs, stored } = form;
  const change = readOnly ? nothing : form.change;
  // Each control takes the rows of its own kind; the table can't tell the compiler so.
  const Control = controls[field.kind] as ComponentType<ControlProps>;
  const choices = choicesOf(field);
  const flaw = demanding || !isEmpty(inputs[field.key]) ? flawOf(field, inputs, stored) : undefined;
  return (
    <>
      {field.heading && <Label text={t(field.heading)} type="normalBold" containerStyle={styles.heading} />}
      <Control
        field={field}
        title={t(field.title ?? '')}
        value={inputs[field.key]}
        stored={stored?.[field.key]}
        write={(value: unknown) => change({ [field.key]: value } as Inputs)}
        inputs={inputs}
        change={change}
        choices={typeof choices === 'string' ? (lists[choices] ?? []) : choices}
        invalid={flaw !== undefined}
        readOnly={readOnly}
      />
      {/* A slider names its flaw itself. */}
      {flaw && field.kind !== 'slider' && <Label text={flaw} type="small" style={styles.error} />}
      {!flaw && field.hint && <Label text={field.hint} type="small" style={styles.hint} />}
    </>
  );
}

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
