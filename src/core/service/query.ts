/** The body of a list request, shared by nearly every list of the application. */

export interface FilterItem {
  property: string;
  value?: unknown;
  type?: string;
  operator?: '=' | '!=' | '>=' | '<=' | 'IN' | 'NOT IN' | 'LIKE';
  /** One list takes the flag as a text. */
  isEnum?: boolean | 'true' | 'false';
  filterType?: string;
  index?: number;
  filterName?: string;
  active?: boolean;
  limit?: number;
  /** Some lists want a moment twice: as `value`, and here as the writer of JSON puts it. */
  date?: string;
}

export interface SortOrder {
  property: string;
  direction: 'ASC' | 'DESC';
}

export interface FilterMap {
  parameterType?: 'AND' | 'OR';
  params?: number[];
  groups?: FilterMap[];
  filter?: FilterItem[];
}

export interface ListQuery {
  filter?: FilterItem[];
  json?: FilterItem[] | Record<string, unknown>;
  sort?: SortOrder[];
  group?: SortOrder[];
  page?: number;
  start?: number;
  limit?: number;
  filterMap?: FilterMap | Record<string, unknown>;
  [context: string]: unknown;
}

/**
 * One criterion. Ids are the rule; `extras` replaces or adds members, and nothing else is added. A searched text loses
 * the blank that a phone's keyboard puts behind a word.
 */
export const criterion = (
  property: string,
  value: unknown,
  extras: Partial<FilterItem> = {},
): FilterItem => ({
  property,
  value: extras.operator === 'LIKE' && typeof value === 'string' ? value.trim() : value,
  type: 'Long',
  operator: '=',
  ...extras,
});

/** What a criterion carries besides where the service knows it from a filter's panel. */
export const panel = { filterType: 'kriterPanel' };

/** A criterion that is set there, for lists that want to hear that it is on. */
export const asked = (property: string, value: unknown, extras: Partial<FilterItem> = {}): FilterItem =>
  criterion(property, value, { ...panel, active: true, ...extras });

export const sortBy = (property: string, direction: SortOrder['direction'] = 'ASC'): SortOrder[] => [
  { property, direction },
];

/** A list body for the first page. */
export const listBody = (
  filter: FilterItem[],
  sort: SortOrder[],
  limit: number,
  beside: Record<string, unknown> = {},
): ListQuery => ({ filter, sort, page: 1, start: 0, limit, ...beside });

/** Two criteria that take in every moment from the first day to the last; texts are "DD.MM.YYYY". */
export const dayRange = (
  property: string,
  from: string,
  to: string,
  extras: Partial<FilterItem> = {},
): FilterItem[] => [
  criterion(property, `${from} 00:00:00`, { type: 'date', operator: '>=', ...extras }),
  criterion(property, `${to} 23:59:59`, { type: 'date', operator: '<=', ...extras }),
];

/** How many rows a result card shows. */
export const limit = 5;

/** The limit of lists that are asked for whole. */
export const ALL = 1_000_000;

/** A choice of a sort sheet; only its `value` goes to the service. */
export interface SortOption {
  key: string;
  label: string;
  value: SortOrder;
}

/** What a caller may change of a result list: rows, order and further criteria. */
export interface ListOptions {
  listLimit?: number;
  sort?: Partial<SortOption> & Pick<SortOption, 'value'>;
  filter?: FilterItem[];
}

export const CORE_ENUM = 'tr.com.kavrel.core.common.enums.';
export const ZUVIK_ENUM = 'tr.com.kavrel.zuvik.common.enums.';
export const RIS_ENUM = 'tr.com.kavrel.zuvik.ris.ejb.rad.enums.';
