/*
 * Turns what a user picks on an imaging filter sheet into criteria for the service. A line pairs
 * `draw`, which shows the control and reports a choice through `onChange`, with `criterion`, which
 * makes a query item of the chosen value. Screens gather such lines under names; `imagingCriteria`
 * then drops picked records without a positive id, puts the lines in sending order and leaves the
 * joining to `criteriaOf`. The units and the kinds of date on offer are themselves fetched from
 * the service as pairs of id and name.
 */
import {
  criteriaOf,
  type FilterLine,
  type FilterLines,
  type FilterValues,
} from '@/components/engines/filters/filterLines';
import { searchLine } from '@/components/engines/filters/inquiryLines';
import { PickFilter } from '@/components/engines/filters/PickFilter';
import { RecordFilter } from '@/components/engines/filters/RecordFilter';
import { ChoiceRow } from '@/components/widgets/pickers/ChoiceRow';
import { NoChoices } from '@/components/widgets/pickers/NoChoices';
import { choicesOf, useCodeLists } from '@/core/codeLists';
import type { EnumItem, Unit } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import {
  asked,
  criterion,
  type FilterItem,
  listBody,
  panel,
  RIS_ENUM,
  sortBy,
  ZUVIK_ENUM,
} from '@/core/service/query';
import { dataOf, useLoad } from '@/core/service/useLoad';
import { t } from '@/core/texts';

/** The lines by which both imaging lists are narrowed. */

async function loadUnits(ofGroups: Partial<FilterItem>): Promise<EnumItem[]> {
  // `ofGroups` is spread last, so that its operator and value complete the criterion, whose own
  // value is undefined: the radiology list passes NOT IN with 27 to 30. At most 250 templates are
  // asked for.
  const templates = await dataOf(
    HttpClient.Post<{ birim?: Unit }[] | null>(
      'system/list/radiologyUnitTemplates',
      listBody(
        [
          criterion('birim.grubu', undefined, {
            index: 1,
            ...panel,
            type: `${ZUVIK_ENUM}BirimGrubu`,
            isEnum: true,
            ...ofGroups,
          }),
        ],
        sortBy('birim.id'),
        250,
      ),
    ),
  );
  // A unit without an id or with an empty name cannot be offered. An id of 0 passes here, but
  // `imagingCriteria` drops it once it is picked.
  const units = (templates ?? []).flatMap(({ birim: { id, adi } = {} }) =>
    id !== undefined && adi ? [{ id, adi }] : [],
  );
  // A unit can have several templates.
  return units.filter((unit, at) => units.findIndex(({ id }) => id === unit.id) === at);
}

/** The units that carry out examinations. */
export const useImagingUnits = (ofGroups: Pick<FilterItem, 'operator' | 'value'>) =>
  choicesOf(useLoad(() => loadUnits(ofGroups), [ofGroups]));

/** The picked criteria go before the typed ones and the period, wherever the sheet shows them. */
const PICKED = ['unit', 'state', 'accepted', 'service', 'dateCriterion'];
/**
 * The first spread fixes the order, since a key keeps its place when the second spread sets it
 * again. Radiology's unit, state, service, identityNumber, processNumber, dateCriterion become
 * unit, state, service, dateCriterion, identityNumber, processNumber. Names that a screen has no
 * line for, such as `accepted` there, are skipped.
 */
const inSendingOrder = (lines: FilterLines): FilterLines => ({
  ...Object.fromEntries(PICKED.flatMap((name) => (lines[name] ? [[name, lines[name]]] : []))),
  ...lines,
});

/** A unit, service or kind of date narrows the list only with an id above 0. */
export const imagingCriteria = (lines: FilterLines, values: FilterValues) =>
  criteriaOf(
    inSendingOrder(lines),
    Object.fromEntries(
      Object.entries(values).filter(([, value]) => typeof value !== 'object' || (value as EnumItem).id > 0),
    ),
  );

/**
 * `RecordFilter` works with a list, this line with one unit: the first of the picked records
 * counts, and an empty list hands on undefined.
 */
export const unitLine = (units: readonly EnumItem[] | undefined): FilterLine<EnumItem> => ({
  draw: ({ value, onChange }) => (
    <RecordFilter
      caption="Yapan Birim"
      header={t('SelectUnit')}
      placeholder={t('SearchUnit')}
      choices={units}
      picked={value ? [value] : []}
      onPick={([unit]) => onChange(unit as EnumItem | undefined)}
    />
  ),
  criterion: ({ id }) => asked('hastaHizmetList.yapanBirim.id', id),
});

export const serviceLine = (extras?: Partial<FilterItem>) =>
  searchLine({
    searchType: 'cons_radiology_process',
    texts: ['İşlem', 'İşlem Seç', 'İşlem'],
    // `extras` come after the type, so a caller can replace LONG as well as add to it.
    criterion: ({ id }) => asked('hastaHizmetList.makro.id', id, { type: 'LONG', ...extras }),
  });

/** A criterion on a code of the imaging system. */
export const askedCode = (property: string, name: string, id: number | string) =>
  asked(property, id, { type: `${RIS_ENUM}${name}`, isEnum: true });

const DATE_CRITERIA = 'RisOrderTarihKriter';

/** Which of an order's dates the period is about. */
export const dateCriterionLine: FilterLine<EnumItem> = {
  draw: ({ value, onChange }) => (
    <PickFilter
      caption="Tarih Kriteri"
      header="Tarih Kriteri Seç"
      value={value?.adi}
      onClear={() => onChange(undefined)}
      renderPicks={(close) => (
        <DateCriteria
          onPick={(picked) => {
            onChange(picked);
            close();
          }}
        />
      )}
    />
  ),
  criterion: ({ id }) => askedCode('risOrderTarihKriter', DATE_CRITERIA, id),
};

/**
 * A component of its own because the codes come from a hook, which the plain object
 * `dateCriterionLine` could not call.
 */
function DateCriteria({ onPick }: { onPick: (picked: EnumItem) => void }) {
  const lists = useCodeLists([{ name: DATE_CRITERIA, kind: 'radiologyEnumByType' }], {
    keep: 'never',
    overlay: true,
  });
  return (
    <>
      {lists[DATE_CRITERIA].map((entry) => (
        <ChoiceRow key={entry.id} text={entry.adi} chosen={false} onPress={() => onPick(entry)} />
      ))}
      <NoChoices choices={lists[DATE_CRITERIA]} />
    </>
  );
}
