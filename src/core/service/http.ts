import axios from 'axios';
import { watchTraffic } from './traffic';

/** The shared connection; only the service client and the sign-out use it directly. */
export const http = axios.create({ timeout: 30_000, headers: { 'Content-Type': 'application/json' } });
watchTraffic(http);
