import { parseDate } from '@/core/records/dates';
import { criterion, type FilterItem, panel } from '@/core/service/query';

/** Criteria that the ward lists send as their filter holds them. */
export const applied = { ...panel, active: true };

export const momentCriterion = (
  property: string,
  value: string,
  operator: FilterItem['operator'] = '=',
): FilterItem =>
  criterion(property, value, {
    type: 'date',
    operator,
    date: parseDate(value)?.toISOString(),
    ...applied,
  });
