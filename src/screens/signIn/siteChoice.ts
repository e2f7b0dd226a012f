import { centralSite, type HospitalSite, hospitalSites, type SiteProbe, siteProbes } from '@/core/deployment';
import { currentPosition, type Position } from '@/core/device/position';
import { plainHttp } from '@/core/service/http';
import { covered, liftOpeningCover } from '@/core/state/busy';

const EARTH_RADIUS = 6371;
const LONGEST_WAIT_FOR_POSITION = 60_000;

const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance in kilometres between two points in decimal degrees. */
function calculateDistance(
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
): number {
  const a =
    Math.sin(radians(latitude2 - latitude1) / 2) ** 2 +
    Math.cos(radians(latitude1)) *
      Math.cos(radians(latitude2)) *
      Math.sin(radians(longitude2 - longitude1) / 2) ** 2;
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** The name of the hospital whose service is tried first; sites within the same kilometre keep their order. */
function findHospital(latitude: number, longitude: number): string | undefined {
  if (longitude < 0) return undefined;
  const kilometres = (site: HospitalSite) =>
    Math.trunc(calculateDistance(latitude, longitude, site.latitude ?? 0, site.longitude ?? 0));
  return [...hospitalSites].sort((a, b) => kilometres(a) - kilometres(b))[0]?.name;
}

/** The site whose service answered. It may be another one than was asked. */
async function probe({ site: name, timeout }: SiteProbe, signal: AbortSignal) {
  const asked = hospitalSites.find((site) => site.name === name);
  if (!asked) return undefined;
  const { data } = await plainHttp.get(`${asked.baseUrl}system/ping`, { timeout, signal });
  liftOpeningCover();
  const address = `${data?.data?.baseUrl}/`;
  // Where several sites share a service, the asked one is meant.
  return [asked, centralSite, ...hospitalSites].find((site) => site.baseUrl === address);
}

/** Tries the sites from the given one on, and takes the central site when none answers. */
async function probeFrom(first: string | undefined, signal: AbortSignal): Promise<HospitalSite | undefined> {
  const start = siteProbes.findIndex(({ site }) => site === first);
  for (const step of siteProbes.slice(Math.max(start, 0))) {
    const ask = () => probe(step, signal).catch(() => undefined);
    const site = await (step.covers ? covered(ask, { typingGoesOn: true }) : ask());
    if (signal.aborted) return undefined;
    if (site) return site;
  }
  liftOpeningCover();
  return centralSite;
}

async function positionInTime(): Promise<Position> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('No position in time')), LONGEST_WAIT_FOR_POSITION);
  });
  return Promise.race([currentPosition(), timeout]).finally(() => clearTimeout(timer));
}

/** The nearest site that answers; nothing when the search was ended, because the user has picked one by hand. */
export async function chooseSite(signal: AbortSignal): Promise<HospitalSite | undefined> {
  const first = await positionInTime().then(
    ({ latitude, longitude }) => findHospital(latitude, longitude),
    () => undefined,
  );
  return signal.aborted ? undefined : probeFrom(first, signal);
}
