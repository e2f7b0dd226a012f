import type { FormPage } from '@/components/engines/form/FormPages';
import {
  check,
  date,
  type FormItemDescriptor,
  guide,
  label,
  pick,
  text,
  value,
} from '@/components/engines/form/fields';
import { type Inputs, isEmpty, replace } from '@/components/engines/form/inputs';
import type { RecordFormDef } from '@/components/engines/form/RecordForm';
import { nativeAlert } from '@/core/device/alert';
import type { PressureUlcerRisk } from '@/core/records/rows';
import { braden, bradenQ, northampton, norton, type PressureScale, pressureRisk } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import { NorthamptonPoints, NortonPoints } from './ScalePoints';

/** The service keeps the assessment and its risk factors as two records side by side. */
export interface PressureUlcerRiskEnvelope extends Inputs {
  indikatorBasiRisk?: Partial<PressureUlcerRisk> & Inputs;
  indikatorBasiRiskFaktorleri?: Inputs | null;
}

interface Layout {
  scale: PressureScale;
  /** The place of each page's first risk factor. */
  pages: readonly number[];
  factorHeading?: string;
  /** Above and below the items. */
  intro?: FormItemDescriptor;
  rule?: FormItemDescriptor;
  /** Above and below the result. */
  note?: FormItemDescriptor;
  evaluation?: FormItemDescriptor;
  explanation: FormItemDescriptor;
  /** Said when a new assessment lacks an item; the other scales are sent as they are. */
  incomplete?: string;
}

const BRADEN = 1;
const NORTON = 2;
const BRADEN_Q = 3;
const NORTHAMPTON = 4;

const FACTORS = 'Basınç Yarası Risk Faktörleri';
const note = text('riskFaktorleriAciklama', 'Description');

const EVALUATIONS = 'IndikatorBasiRiskNorthamptonDegerlendirme';
const listsOf = ({ items }: PressureScale) => items.map(([, , codes]) => codes);

/** The code lists of all four scales, in the order in which they are asked for. */
export const scaleLists = [
  ...new Set([...[braden, norton, northampton].flatMap(listsOf), EVALUATIONS, ...listsOf(bradenQ)]),
];

export const SCALES = 'IndikatorBasiOlcekTipi';

/** With four of the lists the form can be begun; the others fill their fields as they come. */
const listLoading = { first: [SCALES, ...scaleLists].map((codes) => `enumByType/${codes}`), overlay: 4 };

type Options = Parameters<typeof pick>[3];

const coded = (key: string, caption: string, codes: string, options?: Options) =>
  pick(key, caption, `enumByType/${codes}`, { prompts: true, ...options });

/** An assessment has one scale, and some scales want every item. */
const kept = { rule: replace };

const layouts: Record<number, Layout> = {
  [BRADEN]: {
    scale: braden,
    pages: [0, 2, 12, 22],
    factorHeading: FACTORS,
    note,
    explanation: guide('Description', [
      ['YÜKSEK RİSK', 'Toplam Puan 6-17'],
      ['RİSK YOK', 'Toplam puan 18-'],
    ]),
    incomplete:
      "Lütfen 'Duygusal Algı, Derinin Nem Durumu,Hareket, Fiziksel Aktivite, Beslenme, Sürtünme' alanlarını doldurunuz.",
  },
  [NORTON]: {
    scale: norton,
    pages: [0],
    explanation: guide('Description', NortonPoints, { picture: 'nortonAciklamaImage', sheetHeight: '90%' }),
  },
  [BRADEN_Q]: {
    scale: bradenQ,
    pages: [0, 3, 12, 22],
    factorHeading: FACTORS,
    note,
    explanation: guide('Description', [
      ['YÜKSEK RİSK', 'Toplam Puan 7-15'],
      ['RİSK YOK', 'Toplam puan 16 ve üzeri'],
    ]),
    incomplete:
      "Lütfen 'Duygusal Algı, Derinin Nem Durumu,Hareket, Fiziksel Aktivite, Beslenme, Sürtünme, Doku Perfüzyonu ve Oksijenasyon' alanlarını doldurunuz.",
  },
  [NORTHAMPTON]: {
    scale: northampton,
    pages: [0, 2, 12],
    factorHeading: 'Faktörler',
    intro: label('Northampton Ölçeği yaş aralığı 0-28 gün arası olan bebeklere uygulanır', 'small'),
    rule: label(
      '-Puanlar toplanır ve aşağıdaki parametrelerin varlığında her bir puan için toplam puana 2 puan eklenir.',
      'smallBold',
    ),
    evaluation: coded('northamptonDegerlendirme', 'Değerlendirme', EVALUATIONS),
    explanation: guide('Description', NorthamptonPoints, { picture: 'northamptonAciklamaImage' }),
  },
};

const layoutOf = ({ olcekTipi }: Inputs): Layout | undefined => layouts[Number(olcekTipi)];

const head: FormItemDescriptor[] = [
  coded('olcekTipi', 'Ölçek Tipi', SCALES, kept),
  date('riskTarihi', 'Risk Tarihi', { mode: 'datetime', placeholder: 'Tarih Seç' }),
];

function pagesOf(inputs: Inputs): FormPage[] {
  const layout = layoutOf(inputs);
  if (!layout) return [{ entries: head }];
  const { scale, pages, factorHeading, intro, rule, evaluation, explanation, incomplete } = layout;
  const factors = scale.factors.map(([field, caption]) => check(field, caption));
  const given = (field: FormItemDescriptor | undefined) => (field ? [field] : []);
  const items = [
    ...head,
    ...given(intro),
    ...scale.items.map(([field, caption, codes]) => coded(field, caption, codes, incomplete ? kept : {})),
    ...given(rule),
    ...given(factorHeading ? label(factorHeading) : undefined),
  ];
  const result = [
    ...given(layout.note),
    value('toplamPuan', 'Toplam Puan', { heading: 'Result' }),
    value('riskDurumu', 'Risk Durumu'),
    ...given(evaluation),
    explanation,
  ];
  return pages.map((first, page) => ({
    entries: [
      ...(page === 0 ? items : []),
      ...factors.slice(first, pages[page + 1]),
      ...(page === pages.length - 1 ? result : []),
    ],
  }));
}

function derive(inputs: Inputs): Inputs {
  const layout = layoutOf(inputs);
  if (!layout) return {};
  const { total, risk } = pressureRisk(layout.scale, inputs);
  return { toplamPuan: String(total), riskDurumu: risk };
}

const scales = Object.values(layouts).map(({ scale }) => scale);
const ofAssessment = [
  'olcekTipi',
  'riskTarihi',
  'toplamPuan',
  'riskDurumu',
  'northamptonDegerlendirme',
  ...scales.flatMap(({ items }) => items.map(([field]) => field)),
];
const ofFactors = [
  'riskFaktorleriAciklama',
  ...scales.flatMap(({ factors }) => factors.map(([field]) => field)),
];

/** The inputs that the record has; with `emptied`, the others too, so that they take the place of what was typed. */
const taken = (fields: readonly string[], record: Inputs | null | undefined, emptied = false): Inputs =>
  Object.fromEntries(
    fields
      .filter((field) => emptied || record?.[field] !== undefined)
      .map((field) => [field, record?.[field]]),
  );

/** What is sent of the fields. The answers to other scales stay in the form, and in a stored record. */
function ofScale(fields: readonly string[], sent: Inputs): Inputs {
  const asked = new Set(pagesOf(sent).flatMap(({ entries }) => entries.flat().map(({ key }) => key)));
  return taken(
    fields.filter((field) => asked.has(field)),
    sent,
  );
}

/** Children under five have a Braden scale of their own. Without a known age the choice is the nurse's. */
function scaleForAge(picked: number, years: number): number {
  if (picked === BRADEN && years < 5) {
    nativeAlert('Uyarı', "5 yaşından küçükler için 'Q Braden Ölçeği' bilgilerini doldurabilirsiniz!");
    return BRADEN_Q;
  }
  if (picked === BRADEN_Q && years >= 5) {
    nativeAlert(
      'Uyarı',
      "5 yaşında veya 5 yaşından büyükler için 'Braden Ölçeği' bilgilerini doldurabilirsiniz!",
    );
    return BRADEN;
  }
  return picked;
}

export const readPressureUlcerRisk = (id: number) =>
  recordOf(
    HttpClient.Post<PressureUlcerRiskEnvelope>(servicePath`medical/get/indikatorBasiRisk/${id}`),
    'indikatorBasiRisk',
  );

const answersOf = (
  { indikatorBasiRisk, indikatorBasiRiskFaktorleri }: PressureUlcerRiskEnvelope,
  emptied?: boolean,
) => ({
  ...taken(ofAssessment, indikatorBasiRisk, emptied),
  ...taken(ofFactors, indikatorBasiRiskFaktorleri, emptied),
});

/** The form for a new assessment, or for the `opened` one of which everything else is sent back as it came. */
export function pressureUlcerForm(opened: PressureUlcerRiskEnvelope, years: number): RecordFormDef {
  const { indikatorBasiRisk: stored } = opened;
  return {
    pages: pagesOf,
    listLoading,
    start: (envelope: PressureUlcerRiskEnvelope) => ({ olcekTipi: NORTON, ...answersOf(envelope) }),
    stamped: ['riskTarihi'],
    derive,
    // The answers of all scales stay while the scale changes; back on its own scale a stored record is as it was.
    brings(patch, before) {
      if (!('olcekTipi' in patch)) return {};
      const olcekTipi = scaleForAge(Number(patch.olcekTipi), years);
      const isBack = olcekTipi === Number(stored?.olcekTipi) && olcekTipi !== Number(before.olcekTipi);
      return isBack ? answersOf(opened, true) : { olcekTipi };
    },
    instead(inputs, editing) {
      const { scale, incomplete } = layoutOf(inputs) ?? {};
      if (editing || !incomplete) return false;
      return (
        scale?.items.some(([field]) => isEmpty(inputs[field])) && (() => nativeAlert('Uyarı', incomplete))
      );
    },
    newest: ({ id }) => readPressureUlcerRisk(loadedId(id)),
    async body(sent, { sureId, record }) {
      const {
        indikatorBasiRisk: newest,
        indikatorBasiRiskFaktorleri: factors,
        id: __,
        ...rest
      } = record as PressureUlcerRiskEnvelope;
      const { birim: _, ...referral } = newest?.birimSevk ?? {};
      return {
        ...rest,
        indikatorBasiRisk: {
          ...(newest ?? { id: null, riskTarihi: '' }),
          ...ofScale(ofAssessment, sent),
          birimSevk: referral.id
            ? referral
            : { id: await sureId('referralId'), hastaGelis: { id: await sureId('admissionId') } },
        },
        indikatorBasiRiskFaktorleri: { ...(newest ? factors : { id: null }), ...ofScale(ofFactors, sent) },
      };
    },
    doneWhen: 200,
    paths: { create: 'medical/create/indikatorBasiRisk', update: 'medical/update/indikatorBasiRisk' },
  };
}
