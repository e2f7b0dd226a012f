import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { useCover } from '@/core/state/busy';
import { isQuiet } from '@/core/state/quiet';
import { holdSecondPress } from '@/core/state/secondPress';
import { NoRecord, reading } from './failures';
import { changesSoFar } from './outdated';

export interface LoadOptions<T = never> {
  /** Nothing is asked while this is false: an id that the request needs isn't known yet. */
  ready?: boolean;
  /** Covers the screen while loading. Cards show their own state instead. */
  overlay?: boolean;
  /** The caller itself takes no press while `outdated` holds; the screen is covered then, unless told otherwise. */
  holdsPresses?: boolean;
  /** After a change everything stands where it stood before: the next press is meant for it, too. */
  inPlace?: boolean;
  /** Nothing is asked until `reload` is called. */
  onDemand?: boolean;
  /** With `onDemand`: what a list has told already is on view until then. */
  listed?: T;
}

export interface Loaded<T> {
  data: T | undefined;
  /**
   * Grows with each answer that somebody has asked for: ticks, opened rows and the like begin anew with it. A quiet reading
   * leaves them, so they are kept by the rows' ids.
   */
  round: number;
  loading: boolean;
  /** `data` was read before a change that has been made since, and is being read again. */
  outdated: boolean;
  /**
   * The newest request failed. `data` still holds what an earlier one of the same `keys` brought, but for what a change
   * has outdated and for a record that is gone.
   */
  failure: unknown;
  /** Loads for the keys of that moment, however long the caller has kept it. */
  reload: () => Promise<void>;
  /** Asks once more for what has failed. */
  retry: () => Promise<void>;
  /** For a change that the screen knows without asking again. */
  setData: (data: T | undefined) => void;
}

/** Whether two answers hold the same. */
function isSameAnswer(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  const [members, others] = [Object.entries(one), new Map(Object.entries(other))];
  return (
    Object.getPrototypeOf(one) === Object.getPrototypeOf(other) &&
    (Array.isArray(one) || Object.getPrototypeOf(one) === Object.prototype) &&
    members.length === others.size &&
    members.every(([name, value]) => others.has(name) && isSameAnswer(value, others.get(name)))
  );
}

/**
 * Loads when the screen opens and whenever one of `keys` changes. Only the answer of the newest request counts,
 * and what belonged to other keys (another patient, another scope) is gone before the new answer arrives. What was read
 * before a change stays on view while it is read again, but nothing can be done with it, and it goes when that fails.
 * A quiet reading shows nothing but its answer: where that says the same, or doesn't come, `data` stays the same object.
 */
export function useLoad<T>(
  request: () => Promise<T>,
  keys: readonly unknown[],
  {
    ready = true,
    overlay = false,
    holdsPresses = false,
    inPlace = false,
    onDemand = false,
    listed,
  }: LoadOptions<NoInfer<T>> = {},
): Loaded<T> {
  const identity = JSON.stringify(keys);
  const [state, setState] = useState(() => ({
    identity,
    data: listed,
    round: 0,
    loading: ready && !onDemand,
    failure: undefined as unknown,
    /** When `data` was asked for. */
    asOf: changesSoFar(),
  }));
  const newest = useRef(0);
  const cover = useCover({ typingGoesOn: true });
  const screen = useContext(NavigationContext);
  const send = useRef(request);
  send.current = request;
  const held = useRef(state);
  held.current = state;

  const load = useCallback(async () => {
    newest.current += 1;
    const turn = newest.current;
    const asOf = changesSoFar();
    // One that overtakes a reading of the user's own answers for it, and so does one that finds nothing on view.
    const { loading, data: shown, identity: shownOf } = held.current;
    const quiet = isQuiet() && !loading && shown !== undefined && shownOf === identity;
    const settle = (change: { data?: T; round?: number; failure?: unknown; asOf?: number }) => {
      if (newest.current === turn)
        setState((now) => ({ ...now, failure: undefined, ...change, loading: false }));
    };
    if (!ready) {
      settle({ data: undefined });
      cover(false);
      return;
    }
    setState((now) => ({
      ...now,
      identity,
      data: now.identity === identity ? now.data : undefined,
      failure: now.identity === identity ? now.failure : undefined,
      loading: !quiet,
    }));
    const isOutdated = () => {
      const { data, asOf: since, identity: whose } = held.current;
      return data !== undefined && whose === identity && since !== changesSoFar();
    };
    cover(overlay || (isOutdated() && !holdsPresses));
    try {
      const data = await send.current();
      const { data: before, round } = held.current;
      const isKept = quiet && isSameAnswer(data, before);
      // A screen below moves nothing under the finger.
      if ((quiet ? !isKept : isOutdated()) && !inPlace && screen?.isFocused() !== false) holdSecondPress();
      settle({ data: isKept ? before : data, round: quiet ? round : round + 1, asOf });
    } catch (failure) {
      const isUseless = (!quiet && isOutdated()) || failure instanceof NoRecord;
      settle(isUseless ? { data: undefined, failure } : { failure });
    } finally {
      if (newest.current === turn) cover(false);
    }
  }, [identity, ready, overlay, holdsPresses, inPlace, cover, screen]);

  useEffect(() => {
    if (!onDemand) load();
  }, [load, onDemand]);

  const present = useRef(load);
  present.current = load;
  const reload = useCallback(() => present.current(), []);

  useEffect(
    () => () => {
      newest.current += 1;
    },
    [],
  );

  const setData = useCallback(
    (data: T | undefined) => setState((now) => ({ ...now, data, asOf: changesSoFar() })),
    [],
  );
  // Between a change of the keys and the effect that follows it, the old rows must not be drawn either.
  const current = state.identity === identity;
  return {
    data: current ? state.data : listed,
    round: state.round,
    loading: current ? state.loading : ready && !onDemand,
    outdated: current && state.loading && state.data !== undefined && state.asOf !== changesSoFar(),
    failure: current ? state.failure : undefined,
    reload,
    retry: reload,
    setData,
  };
}

/** The body of a load's answer. `success` false without data is a failure, and never reads as "no records". */
export async function bodyOf<Body extends { data: unknown; success?: boolean }>(
  answer: Promise<{ data: Body }>,
): Promise<Body> {
  const body = (await reading(answer)).data ?? ({} as Body);
  if (body.success === false && body.data === undefined) throw new Error('The service refused the load');
  return body;
}

/** The `data` of an answer, for `useLoad(() => dataOf(HttpClient.Get(…)), […])`. */
export const dataOf = async <T>(answer: Promise<{ data: { data: T } }>): Promise<T> =>
  (await bodyOf(answer)).data;
