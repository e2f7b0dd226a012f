import { type Loaded, type LoadOptions, useLoad } from '@/core/service/useLoad';
import { useOpenPatient, usePatientState } from '@/core/state/openPatient';

const NO_ID = new Error('The record of the open patient has not brought the id');

/**
 * `useLoad` for a request that needs ids of the open patient, and is `ready` when it has them. Until then it waits while
 * the patient's record is on its way, and has failed afterwards: `retry` then asks for that record again.
 */
export function usePatientLoad<T>(
  request: () => Promise<T>,
  keys: readonly unknown[],
  ready: boolean,
  options?: Pick<LoadOptions, 'holdsPresses' | 'overlay'>,
): Loaded<T> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names the keys
  return { ...useLoad(request, keys, { ready, ...options }), ...useMissingPatient(!ready) };
}

/** What stands over the state of a load while an id of the open patient is `missing`. */
export function useMissingPatient(missing: boolean) {
  const waits = usePatientState(({ running }) => missing && running.length > 0);
  const { loadMissing } = useOpenPatient();
  return missing && { loading: waits, failure: waits ? undefined : NO_ID, retry: () => loadMissing() };
}
