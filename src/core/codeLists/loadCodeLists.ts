import { asyncStorageRemoveItem, plainStorage, readStoredJson } from '@/core/device/storage';
import type { EnumItem } from '@/core/records/person';
import { HttpClient } from '@/core/service/client';
import { CORE_ENUM, criterion, panel } from '@/core/service/query';
import { dataOf } from '@/core/service/useLoad';
import { isCacheFresh, renewCache } from './cacheAge';
import { sessionLists } from './sessionLists';

type Kind = 'enumByType' | 'enumByTypeCoreTag' | 'skrsEnumByType' | 'radiologyEnumByType';

/**
 * "VarYok" or "enumByTypeCoreTag/VarYok". The device keeps a list under the name that it is asked for by, so a bare
 * name of another kind than "enumByType" is given with its kind.
 */
export type CodeListRequest = string | { name: string; kind: Kind };

export type CodeLists = Record<string, EnumItem[]>;

/** The items that hold since when lists have been kept. */
const STAMPS = {
  /** Shared by nearly all forms. */
  week: 'lastdatepatient',
  /** The lists of the consultation list have a period of their own. */
  consultation: 'lastdateconsultaion',
  /** Kept once and for all. */
  ever: undefined,
  /** Kept in memory until the sign-out. */
  session: undefined,
  /** Asked for afresh each time. */
  never: undefined,
};

export type Keep = keyof typeof STAMPS;

const CORE_NAMES = ['EvetHayir', 'VarYok', 'Cinsiyet', 'KanGrubu', 'AcikKapali'];

/** For forms whose tables name their lists without a kind. */
export const withCoreKind = (name: string): CodeListRequest =>
  CORE_NAMES.includes(name) ? { name, kind: 'enumByTypeCoreTag' } : name;

export const nameOf = (request: CodeListRequest) => (typeof request === 'string' ? request : request.name);

const fetchList = (path: string) => dataOf(HttpClient.Get<EnumItem[]>(`system/list/${path}`));

const OBSERVATION_UNITS = 'musahadeBirimi';

/** Lists that are made on the device or come from elsewhere. */
const OWN_SOURCES: Record<string, () => Promise<EnumItem[]>> = {
  muayeneTipi1: async () => (await fetchList('enumByType/MuayeneTipi')).filter(({ id }) => id !== 6),
  AcilGelisSekli2: () => fetchList('enumByType/AcilGelisSekli'),
  TriajKodu2: () => fetchList('enumByType/TriajKodu'),
  MuayeneGecBaslamaNedeni2: () => fetchList('enumByType/MuayeneGecBaslamaNedeni'),
  [OBSERVATION_UNITS]: () =>
    dataOf(
      HttpClient.Post<EnumItem[]>('system/list/birim', {
        filter: [
          criterion('musahadeBirimi', 1, {
            index: 1,
            ...panel,
            type: `${CORE_ENUM}EvetHayir`,
            isEnum: true,
          }),
        ],
      }),
    ),
};

function ask(request: CodeListRequest): Promise<EnumItem[]> {
  if (typeof request !== 'string') return fetchList(`${request.kind}/${request.name}`);
  return OWN_SOURCES[request]?.() ?? fetchList(request.includes('/') ? request : `enumByType/${request}`);
}

/** What is there at once, before anything has been read. */
export const readHeld = (requests: readonly CodeListRequest[], keep: Keep): CodeLists =>
  Object.fromEntries(
    requests.map(nameOf).flatMap((name) => {
      const list = keep === 'session' ? sessionLists.get(name) : undefined;
      return list ? [[name, list]] : [];
    }),
  );

async function readStored(requests: readonly CodeListRequest[]): Promise<CodeLists> {
  const found: CodeLists = {};
  await Promise.all(
    requests.map(nameOf).map(async (name) => {
      const list = await readStoredJson<EnumItem[]>(name);
      if (Array.isArray(list) && list.length > 0) found[name] = list;
    }),
  );
  return found;
}

/**
 * Hands over the lists as they arrive: all that the device holds at once, then one after the other. Of a list that
 * can't be had, `miss` hears; the user has been told. Resolves when nothing more will come.
 */
export async function loadCodeLists(
  requests: readonly CodeListRequest[],
  keep: Keep,
  deliver: (lists: CodeLists) => void,
  miss: (request: CodeListRequest) => void = () => undefined,
): Promise<void> {
  const stamp = STAMPS[keep];
  const fresh = !stamp || (await isCacheFresh(stamp));
  const isOnDevice = keep !== 'never' && keep !== 'session';
  const stored = fresh && isOnDevice ? await readStored(requests) : readHeld(requests, keep);
  deliver(stored);

  const missing = requests.filter((request) => !stored[nameOf(request)]);
  const failed: string[] = [];
  await Promise.all(
    missing.map(async (request) => {
      const name = nameOf(request);
      try {
        const list = await ask(request);
        if (!Array.isArray(list)) throw new Error(`The service sent no list for ${name}`);
        if (isOnDevice) void plainStorage.set(name, JSON.stringify(list));
        if (keep === 'session' && list.length > 0) sessionLists.set(name, list);
        deliver({ [name]: list });
      } catch {
        failed.push(name);
        miss(request);
      }
    }),
  );

  if (stamp && !fresh) {
    // The new period begins for all lists, so those that could not be renewed must go.
    await Promise.all(failed.map(plainStorage.remove));
    if (failed.length < missing.length) await renewCache(stamp);
  }
}

/** Removes what belongs to one organisation, before somebody signs in to another one. Code lists are the same in all. */
export async function forgetFormerOrganisation(): Promise<void> {
  // The parameters decide what an admission assessment asks; the groups are those of panel requests.
  await Promise.all(
    [OBSERVATION_UNITS, 'HEMSIRELIK3', 'HEMSIRELIK7', 'KLINIK69a', 'getServiceGrupAdi'].map(
      plainStorage.remove,
    ),
  );
  await asyncStorageRemoveItem('parametreValueList');
}
