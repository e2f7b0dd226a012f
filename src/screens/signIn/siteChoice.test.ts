/*
 * Checks how a sign-in site is chosen, by replacing the position, the list of sites and the HTTP
 * adapter, so nothing leaves the test. Each test sets a position and fills `answering`, then runs
 * the search. The adapter notes each asked host in `probed`, which shows the order of the chain
 * and where it stopped.
 */
import type { InternalAxiosRequestConfig } from 'axios';
import { currentPosition } from '@/core/device/position';
import { plainHttp } from '@/core/service/http';
import { setLoadingStatus } from '@/core/state/appState';
import { isBusy } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { chooseSite } from './siteChoice';

jest.mock('@/core/device/position', () => ({ currentPosition: jest.fn() }));
// The probing order differs from the order of `hospitalSites`: starting at dunmere leaves only
// brenmoor and elskar to try, and alvarin and caldwyn are never asked.
jest.mock('@/core/deployment', () => {
  const site = (name: string, latitude?: number, longitude?: number) => ({
    name,
    baseUrl: `http://${name}/api/`,
    latitude,
    longitude,
  });
  return {
    centralSite: site('central'),
    hospitalSites: [
      site('alvarin', 40, 33),
      site('brenmoor', 41, 29),
      site('caldwyn', 38, 27),
      site('dunmere', 37, 31),
      site('elskar', 41, 40),
    ],
    siteProbes: ['alvarin', 'caldwyn', 'dunmere', 'brenmoor', 'elskar'].map((name) => ({
      site: name,
      timeout: 5000,
      covers: name === 'dunmere',
    })),
  };
});

/** Sites that answer, with the host that their answer names; every other one is out of reach. */
let answering: Record<string, string | undefined>;
let probed: string[];

plainHttp.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const host = new URL(config.url ?? '').host;
  probed.push(host);
  // `in` keeps two cases apart: a host missing from `answering` fails, while one listed with
  // `undefined` answers without an address.
  if (!(host in answering)) throw new Error('timeout');
  const baseUrl = answering[host] && `http://${answering[host]}/api`;
  return { data: { data: { baseUrl } }, status: 200, statusText: '', headers: {}, config };
};

const position = (latitude: number, longitude: number) =>
  jest.mocked(currentPosition).mockResolvedValue({ latitude, longitude });

/**
 * Loading is set before the search, so that `isBusy()` being false afterwards shows that the
 * search has lifted it.
 */
const choose = async () => {
  store.dispatch(setLoadingStatus(true));
  const site = await chooseSite(new AbortController().signal);
  return { site: site?.name, probed: probed.join(' ') };
};

beforeEach(() => {
  answering = {};
  probed = [];
});

test('the nearest site is tried first, then those behind it in the chain, and the central one stands in', async () => {
  position(37.1, 31);
  expect(await choose()).toEqual({ site: 'central', probed: 'dunmere brenmoor elskar' });
  expect(isBusy()).toBe(false);
});

test.each([
  ['west of Greenwich', () => position(37, -31)],
  ['without a position', () => jest.mocked(currentPosition).mockRejectedValue(new Error('denied'))],
])('%s the chain starts at its beginning', async (_, given) => {
  given();
  answering = { alvarin: 'alvarin' };
  expect(await choose()).toEqual({ site: 'alvarin', probed: 'alvarin' });
});

// Alvarin's answer gives the address `undefined/` and caldwyn's an unknown host, so both are
// passed over. Dunmere names elskar, which is taken without being asked itself.
test('the answer decides the site, and one that names no known site counts as none', async () => {
  position(40, 33);
  answering = { alvarin: undefined, caldwyn: 'elsewhere', dunmere: 'elskar' };
  expect(await choose()).toEqual({ site: 'elskar', probed: 'alvarin caldwyn dunmere' });
});

// The abort comes before the position has resolved. Without it the chain would pass alvarin and
// settle on caldwyn.
test('a site that the user has picked meanwhile is not replaced', async () => {
  position(40, 33);
  answering = { alvarin: 'elsewhere', caldwyn: 'caldwyn' };
  const search = new AbortController();
  const found = chooseSite(search.signal);
  search.abort();
  expect(await found).toBeUndefined();
});
