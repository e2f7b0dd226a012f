import type { FilterItem, ListOptions } from '@/core/service/query';
import {
  getRadiologyResultsFilterObj,
  getRequestAcceptedResultsFilterObj,
} from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { isHeartRequest, radiologyRow } from './rows';

/** What the archive has, then the accepted EKG and echocardiography requests, which it never lists. */
export async function loadRadiologyResults(scope: FilterItem, options: ListOptions = {}) {
  const results = (await dataOf(getRadiologyResultsFilterObj(scope, options))) ?? [];
  const ofAccepted = { listLimit: options.listLimit };
  const accepted = (await dataOf(getRequestAcceptedResultsFilterObj(scope, ofAccepted))) ?? [];
  return [...results, ...accepted.filter(isHeartRequest)].map(radiologyRow);
}

export async function loadAcceptedRequests(scope: FilterItem, options?: ListOptions) {
  const accepted = await dataOf(getRequestAcceptedResultsFilterObj(scope, options));
  return accepted?.filter((row) => !isHeartRequest(row)).map(radiologyRow);
}
