import type { FormSubject } from '@/components/clinical/dynamicForms/forms';
import {
  check,
  date,
  type FormItemDescriptor,
  gap,
  label,
  lookup,
  number,
  text,
  value,
} from '@/components/engines/form/fields';
import { type Choice, type Inputs, isEmpty } from '@/components/engines/form/inputs';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { dataOf } from '@/core/service/useLoad';
import { drawingList, type FormField, isCard, DynamicFieldType as Type } from './definition';
import type { Variant } from './variants';

interface FormSetting {
  /** A saved record is changed; otherwise a new one is filled in. */
  editing: boolean;
  variant: Variant;
  subject: FormSubject;
  /** With what the form opens. */
  answers: Inputs;
}

/** "1|Evet;2|Hayır" as options. */
export const inlineOptions = (list: string): Choice[] =>
  list
    .split(/[;\r\n"]/)
    .filter(Boolean)
    .map((option) => {
      const [id, adi = ''] = option.split('|');
      return { id: Number(id), adi };
    });

/**
 * The options of a field, from the place that the service names. Its query texts go back to it as they are:
 * nothing is added to them, and they are never shown.
 */
async function loadOptions(
  { tur, acilirKutuAlan, acilirKutuSql, dinamikListe }: FormField,
  subject: FormSubject,
): Promise<readonly Choice[]> {
  const ask = async (query: object) => {
    const rows = await dataOf(
      HttpClient.Post<Choice[] | undefined>('dynamicScreen/list/sqlItems', { ...query, ...subject }),
    );
    return rows?.map(({ id, adi }) => ({ id: Number(id), adi })) ?? [];
  };
  if (tur === Type.choice) {
    return acilirKutuAlan ? inlineOptions(acilirKutuAlan) : ask({ sorgu: acilirKutuSql });
  }
  if (!dinamikListe?.id) return [];
  const list = await dataOf(
    HttpClient.Get<{ dinamikListe: { listeSql: object } }>(
      servicePath`dynamicScreen/get/dynamicListItem/${dinamikListe.id}`,
    ),
  );
  return ask(list.dinamikListe.listeSql);
}

/** Only its title tells what a number counts. */
const WHOLE_UNITS = /\b(ml|cc|gr|adet)\b/i;

/** The control of a question; none for kinds that the screen doesn't know. */
function createFormType(
  question: FormField,
  { editing, variant, subject, answers }: FormSetting,
): FormItemDescriptor | undefined {
  const { alan, baslik, tur, acilirKutuSql, varsayilanDegerTur } = question;
  // What comes from the patient's record isn't typed over; what the record lacks can be.
  const isGiven = varsayilanDegerTur && !isEmpty(answers[alan]);
  const typed = (field: FormItemDescriptor) => (isGiven ? value(alan, baslik) : field);
  const moment = { separator: '.', placeholder: 'Tarih Seçiniz' } as const;
  const pick = lookup(alan, baslik, {
    load: () => loadOptions(question, subject),
    kept: question.zorunluAlan === 1,
  });
  const longText = typed(text(alan, baslik, { height: editing ? 100 : 120 }));

  if (isCard(question, editing)) return check(alan, baslik);
  switch (tur) {
    case Type.label:
      return editing ? label(baslik, 'mediumBold') : label(baslik, 'small', true);
    case Type.text: {
      const line = text(alan, baslik, { oneLine: true });
      return acilirKutuSql ? line : typed(line);
    }
    case Type.choice:
    case Type.list:
      return pick;
    case Type.date:
      return date(alan, baslik, moment);
    case Type.dateTime:
      return date(alan, baslik, { ...moment, mode: 'datetime' });
    case Type.number:
      return typed(
        number(alan, baslik, {
          whole: WHOLE_UNITS.test(baslik) || 'unknown',
        }),
      );
    case Type.longText:
      return longText;
    default:
      return !editing && variant.asksUnknown ? longText : undefined;
  }
}

const CUTS_TITLE: number[] = [Type.text, Type.choice, Type.date, Type.list, Type.dateTime];

/** The form as lines of fields. A title that its control has no room for stands above it, too. */
export const formLines = (fields: readonly FormField[], setting: FormSetting): FormItemDescriptor[][] =>
  drawingList(fields).flatMap((line): FormItemDescriptor[][] => {
    if ('heading' in line) return line.heading ? [[{ ...gap, heading: line.heading }]] : [];
    const { baslik, tur } = line.question;
    const control = createFormType(line.question, setting);
    if (!control) return [];
    const isCut = baslik.length > 35 && CUTS_TITLE.includes(tur) && control.kind !== 'check';
    return isCut ? [[label(`${baslik} :`, 'small')], [control]] : [[control]];
  });
