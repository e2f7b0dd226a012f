import { ALL, type FilterItem, type ListOptions } from '@/core/service/query';
import {
  getRadiologyResultsFilterObj,
  getRequestAcceptedResultsFilterObj,
} from '@/core/service/resultRequests';
import { dataOf } from '@/core/service/useLoad';
import { isHeartRequest, radiologyRow } from './rows';

/** All of them, also for a card: EKG and echocardiography requests stand among the others, and are told apart here. */
const loadAccepted = (scope: FilterItem, options?: ListOptions) =>
  dataOf(getRequestAcceptedResultsFilterObj(scope, { ...options, listLimit: ALL }));

/** What the archive has, then the accepted EKG and echocardiography requests, which it never lists. */
export async function loadRadiologyResults(scope: FilterItem, options?: ListOptions) {
  const [results, accepted] = await Promise.all([
    dataOf(getRadiologyResultsFilterObj(scope, options)),
    loadAccepted(scope),
  ]);
  return [...(results ?? []), ...(accepted ?? []).filter(isHeartRequest)].map(radiologyRow);
}

export async function loadAcceptedRequests(scope: FilterItem, options?: ListOptions) {
  const accepted = await loadAccepted(scope, options);
  return accepted?.filter((row) => !isHeartRequest(row)).map(radiologyRow);
}
