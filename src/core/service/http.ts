import axios from 'axios';
import { watchTraffic } from './traffic';

/** The shared connection; only the service client and the sign-out use it directly. */
export const http = axios.create({ timeout: 30_000, headers: { 'Content-Type': 'application/json' } });
watchTraffic(http);

/** Requests that end together. */
function createStop() {
  let controller = new AbortController();
  return {
    signal: () => controller.signal,
    /** Ends them quietly; later requests go out normally. */
    cancel() {
      controller.abort();
      controller = new AbortController();
    },
  };
}

/** The requests of the service client that are still on their way, but for deletions. */
export const inFlight = createStop();

/** Only the sign-out ends these. */
export const deletions = createStop();

/** For addresses outside the chosen service: no session header, no messages to the user. */
export const plainHttp = axios.create();
watchTraffic(plainHttp);
