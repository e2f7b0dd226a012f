import axios from 'axios';
import { watchTraffic } from './traffic';

/** The shared connection; only the service client and the sign-out use it directly. */
export const http = axios.create({ timeout: 30_000, headers: { 'Content-Type': 'application/json' } });
watchTraffic(http);

let cancellation = new AbortController();

/** The requests of the service client that are still on their way. */
export const inFlight = {
  signal: () => cancellation.signal,
  /** Ends them quietly; later requests go out normally. */
  cancel() {
    cancellation.abort();
    cancellation = new AbortController();
  },
};

/** For addresses outside the chosen service: no session header, no messages to the user. */
export const plainHttp = axios.create();
watchTraffic(plainHttp);
