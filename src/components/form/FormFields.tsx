import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Keep, useCodeLists, withCoreKind } from '@/core/codeLists';
import { t } from '@/core/texts';
import { defaultTheme } from '@/core/theme';
import { Label } from '../Label';
import { controls } from './controls';
import type { Field } from './fields';
import type { Choice, ControlProps, Inputs } from './inputs';
import { flawOf, isEmpty } from './sending';
import type { FormState } from './useFormState';

export type FormLists = Record<string, readonly Choice[]>;

const choicesOf = (field: Field) => ('choices' in field ? field.choices : []);

/** The code lists that the fields name, each empty until it arrives. */
export function useFormLists(fields: readonly Field[], keep?: Keep): FormLists {
  const names = fields.map(choicesOf).filter((choices) => typeof choices === 'string');
  return useCodeLists([...new Set(names)].map(withCoreKind), { keep });
}

interface FormFieldsProps {
  lines: readonly (readonly Field[])[];
  form: FormState;
  lists: FormLists;
  /** Each field says what it lacks before anybody has tried to send the form. */
  demanding?: boolean;
  readOnly?: boolean;
}

const nothing = () => undefined;

/** Draws fields over the form's record, whoever the form belongs to and whatever frame it has. */
export function FormFields({ lines, ...rest }: FormFieldsProps) {
  return lines.map((fields, line) => (
    // A form can hold the same key twice: only its place tells a field from the others.
    <View
      key={line}
      style={fields.length > 1 && [styles.row, fields.every(({ kind }) => kind === 'check') && styles.even]}
    >
      {fields.map((field, place) => (
        <View key={place} style={fields.length > 1 && (field.kind === 'tick' ? styles.narrow : styles.cell)}>
          <FormField field={field} {...rest} />
        </View>
      ))}
    </View>
  ));
}

function FormField({
  field,
  form,
  lists,
  demanding,
  readOnly = false,
}: Omit<FormFieldsProps, 'lines'> & { field: Field }) {
  const { inputs } = form;
  const change = readOnly ? nothing : form.change;
  // Each control takes the rows of its own kind; the table can't tell the compiler so.
  const Control = controls[field.kind] as ComponentType<ControlProps>;
  const choices = choicesOf(field);
  const flaw = demanding || !isEmpty(inputs[field.key]) ? flawOf(field, inputs) : undefined;
  return (
    <>
      {field.heading && <Label text={t(field.heading)} type="normalBold" containerStyle={styles.heading} />}
      <Control
        field={field}
        title={t(field.title ?? '')}
        value={inputs[field.key]}
        write={(value: unknown) => change({ [field.key]: value } as Inputs)}
        inputs={inputs}
        change={change}
        choices={typeof choices === 'string' ? (lists[choices] ?? []) : choices}
        invalid={flaw !== undefined}
        readOnly={readOnly}
      />
      {flaw && <Label text={flaw} type="small" style={styles.error} />}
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
