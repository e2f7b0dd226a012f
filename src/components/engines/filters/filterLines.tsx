import type { ReactNode } from 'react';
import { criterion, type FilterItem, panel } from '@/core/service/query';
import { t } from '@/core/texts';
import type { DateRange } from './DateRangeFilter';
import { FilterEntry } from './FilterEntry';
import { MomentFilter } from './MomentFilter';
import { DAY_END, dayBefore, MIDNIGHT, pickInPeriod } from './period';

/** What is set in the lines of a filter, by their names; `undefined` is not set. */
export type FilterValues = Readonly<Record<string, unknown>>;

interface LineState<Value> {
  value: Value | undefined;
  onChange(value: Value | undefined): void;
  /** Sets other lines along with this one. */
  edit(change: FilterValues): void;
  /** Those of the other lines, too. */
  values: FilterValues;
}

/** One line of a filter sheet, and what it asks of the list while it is set. */
export interface FilterLine<Value = unknown> {
  draw(state: LineState<Value>): ReactNode;
  criterion(value: Value): FilterItem;
  /** Shares its row with the next such line. */
  half?: boolean;
  /** The lines that are emptied once this one is set: what is entered last counts. */
  replaces?: readonly string[];
}

/** The lines from top to bottom, which is also the order of their criteria. */
export type FilterLines = Readonly<Record<string, FilterLine>>;

const setLines = (lines: FilterLines, values: FilterValues) =>
  Object.entries(lines).flatMap(([name, line]) => (values[name] === undefined ? [] : [{ name, line }]));

export const criteriaOf = (lines: FilterLines, values: FilterValues): FilterItem[] =>
  setLines(lines, values).map(({ name, line }) => line.criterion(values[name]));

/** What changes in a filter when this is entered into one of its lines. */
export const lineChange = (lines: FilterLines, name: string, value: unknown): FilterValues => ({
  ...(value !== undefined &&
    Object.fromEntries((lines[name]?.replaces ?? []).map((other) => [other, undefined]))),
  [name]: value,
});

/** The same in the order in which they were set. */
export const criteriaAsSet = (lines: FilterLines, values: FilterValues): FilterItem[] =>
  Object.entries(values).flatMap(([name, value]) => criteriaOf(lines, { [name]: value }));

export const countOf = (lines: FilterLines, values: FilterValues): number => setLines(lines, values).length;

interface Period {
  property: string;
  /** The number of the first criterion; the second has the next one. */
  index?: number;
  /** What else the criteria carry. */
  extras?: (value: string) => Partial<FilterItem>;
  /** Text keys or finished texts. */
  captions?: readonly [start: string, end: string];
  /** Whole days are picked, not moments. */
  wholeDays?: boolean;
  /** How many days ago the first picker opens. */
  opensBefore?: number;
  /** A press on a picked moment takes it back. */
  clears?: boolean;
  /** The second picker offers nothing before the start. */
  ordered?: boolean;
}

/** The two lines `start` and `end` that narrow a list to a period. */
export function periodLines({
  property,
  index,
  extras,
  captions = ['StartDate', 'EndDate'],
  wholeDays = false,
  opensBefore = 0,
  clears = false,
  ordered = false,
}: Period): { start: FilterLine<string>; end: FilterLine<string> } {
  const line = (end: 0 | 1, time: string, daysBefore: number): FilterLine<string> => ({
    draw: ({ value, onChange, values, edit }) => (
      <MomentFilter
        caption={t(captions[end])}
        value={value}
        proposal={`${dayBefore(daysBefore)} ${time}`}
        showsProposal={!wholeDays}
        mode={wholeDays ? 'date' : 'datetime'}
        minimum={end && ordered ? (values.start as string | undefined) : undefined}
        onPick={(text) =>
          edit(
            pickInPeriod(
              ['start', 'end'],
              values as Partial<DateRange>,
              end ? 'end' : 'start',
              wholeDays ? `${text} ${time}` : text,
            ),
          )
        }
        onClear={clears ? () => onChange(undefined) : undefined}
      />
    ),
    criterion: (value) =>
      criterion(property, value, {
        ...(index !== undefined && { index: index + end }),
        type: 'date',
        ...panel,
        operator: end ? '<=' : '>=',
        ...extras?.(value),
      }),
  });
  return { start: line(0, MIDNIGHT, opensBefore), end: line(1, DAY_END, 0) };
}

interface Switch {
  caption: string;
  property: string;
  /** Asked for while switched on. */
  on: number | boolean;
  extras?: Partial<FilterItem>;
}

/** A line that a press sets and the next press takes back. */
export const switchLine = ({ caption, property, on, extras }: Switch): FilterLine<Switch['on']> => ({
  draw: ({ value, onChange }) => (
    <FilterEntry
      caption={t(caption)}
      set={value === on}
      onPress={() => onChange(value === on ? undefined : on)}
    />
  ),
  criterion: (value) => criterion(property, value, extras),
});
