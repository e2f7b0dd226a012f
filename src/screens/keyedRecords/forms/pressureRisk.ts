/*
 * Describes the form for the risk of a pressure injury, which offers two scales and shows the
 * questions of the chosen one. The service's two records are merged into one flat set of inputs
 * when read and split again when saved, and both steps ask `isFactor` which side a key belongs to.
 * A key must therefore not occur in both records with different meanings. The Braden total and
 * risk are worked out twice from the same inputs, once for display and once for the body.
 */
import {
  check,
  date,
  type Entry,
  type FormItemDescriptor,
  guide,
  pick,
  text,
  value,
} from '@/components/engines/form/fields';
import type { Inputs } from '@/components/engines/form/inputs';
import { braden, pressureRisk as riskOf } from '@/core/scores';
import { HttpClient } from '@/core/service/client';
import { filterMembers } from '@/core/service/nulls';
import { servicePath } from '@/core/service/path';
import { recordOf } from '@/core/service/recordOf';
import { loadedId } from '@/core/service/save';
import type { KeyedForm } from '../keyedForm';

/**
 * The two values of olcekTipi that matter here. They decide which entries are visible and whether
 * a result is saved.
 */
const BRADEN = 1;
const NORTON = 2;

const items: FormItemDescriptor[] = braden.items.map(([field, caption, codes]) =>
  pick(field, caption, codes, { required: true }),
);
/** Obesity leads here. */
const isLeading = ([field]: readonly string[]) => Number(field === 'obezite');
/**
 * Sorting by 1 for obezite and 0 for the others brings it to the front, and since the sort is
 * stable the rest keep their order. The list is copied first because sort works in place and would
 * reorder the shared `braden.factors`. The heading goes to whichever factor ends up first.
 */
const factors: FormItemDescriptor[] = [
  ...[...braden.factors]
    .sort((one, other) => isLeading(other) - isLeading(one))
    .map(([field, caption], place) =>
      check(field, caption, { heading: place === 0 ? 'Basınç Yarası Risk Faktörleri' : undefined }),
    ),
  text('riskFaktorleriAciklama', 'Açıklama'),
];

/**
 * Covers the note riskFaktorleriAciklama too, so that text is saved with the factors and not with
 * the scale.
 */
const isFactor = (key: string) => factors.some((field) => field.key === key);

/**
 * Number makes '1' and 1 the same choice. While olcekTipi is null it counts as 0, so the questions
 * of neither scale are visible.
 */
const onScale = (scale: number, fields: FormItemDescriptor[]): Entry[] =>
  fields.map((field) => ({ ...field, visible: ({ olcekTipi }: Inputs) => Number(olcekTipi) === scale }));

const unanswered = (fields: readonly FormItemDescriptor[]): Inputs =>
  Object.fromEntries(fields.map(({ key, kind }) => [key, kind === 'text' ? '' : null]));

/** Only the Braden scale has a result here. */
function resultOf(inputs: Inputs) {
  // The Braden sum is worked out whatever the scale; with another scale it is dropped and both
  // results go out as empty text.
  const { total, risk } = riskOf(braden, inputs);
  return Number(inputs.olcekTipi) === BRADEN
    ? { toplamPuan: String(total), riskDurumu: risk }
    : { toplamPuan: '', riskDurumu: '' };
}

/** The service keeps the scale and the risk factors as two records side by side. */
export const pressureRisk: KeyedForm = {
  title: 'Basınç Yarası Risk Değerlendirme Formu',
  pageSize: 10,
  entries: [
    date('riskTarihi', 'Risk Tarihi', { mode: 'datetime' }),
    pick('olcekTipi', 'Ölçek Tipi', 'IndikatorBasiOlcekTipi'),
    ...onScale(BRADEN, [
      ...items,
      ...factors,
      value('toplamPuanExclude', 'Toplam Puan', { heading: 'Sonuç' }),
      value('riskDurumuExclude', 'Risk Durumu'),
      guide('AÇIKLAMA', [
        ['YÜKSEK RİSK', 'Toplam Puan 6-17'],
        ['RİSK YOK', 'Toplam puan 18-'],
      ]),
    ]),
    ...onScale(NORTON, [pick('nortonFizik', 'Fiziksel Durum', 'IndikatorBasiRiskNortonFizikselDurum')]),
  ],
  empty: { id: null, riskTarihi: '', olcekTipi: null, ...unanswered([...items, ...factors]) },
  ties: async (sureId) => ({
    birimSevk: { id: await sureId('referralId'), hastaGelis: { id: await sureId('admissionId') } },
  }),
  stamped: ['riskTarihi'],
  async newest({ id }) {
    const { indikatorBasiRisk, indikatorBasiRiskFaktorleri } = await recordOf(
      HttpClient.Post<Record<'indikatorBasiRisk' | 'indikatorBasiRiskFaktorleri', Inputs | null>>(
        servicePath`medical/get/indikatorBasiRisk/${loadedId(id)}`,
      ),
      'indikatorBasiRisk',
    );
    // Only factor keys are taken from the second record, so its own id can't get in. With { id: 8,
    // obezite: 1 } and a scale record { id: 3, olcekTipi: 1 } the form gets id 3, olcekTipi 1 and
    // obezite 1. A missing factor record counts as an empty one.
    return { ...filterMembers(indikatorBasiRiskFaktorleri ?? {}, isFactor), ...indikatorBasiRisk };
  },
  // A total of 0 is shown as blank.
  derive(inputs) {
    const { total, risk } = riskOf(braden, inputs);
    return { toplamPuanExclude: total || '', riskDurumuExclude: risk };
  },
  // The result is spread after the inputs, so a total that was loaded with the record gives way to
  // the one just worked out.
  body(inputs) {
    const part = (wanted: boolean) => filterMembers(inputs, (key) => isFactor(key) === wanted);
    return {
      indikatorBasiRisk: { ...part(false), ...resultOf(inputs) },
      indikatorBasiRiskFaktorleri: { id: null, ...part(true) },
    };
  },
  newWithoutId: true,
  paths: {
    create: 'medical/create/indikatorBasiRisk',
    update: 'medical/update/indikatorBasiRisk',
    remove: 'medical/delete/indikatorBasiRisk',
  },
  list: 'BasincYarasiRiskDegerlendirmeTabView',
};
