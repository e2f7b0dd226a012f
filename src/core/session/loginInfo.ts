import type { HospitalSite } from '@/core/deployment';
import { asyncStorageSetItem, readStoredJson } from '@/core/device/storage';
import type { EnumItem } from '@/core/records/person';
import type { SignedInUser } from './user';

const KEY = 'loginInfo32';

/** The server address that the service wants to hear at sign-in. */
export interface ServerAddress {
  ip: string;
  port: string;
}

/** What the device remembers of its last sign-in. The password never belongs to it. */
interface LoginInfo extends Partial<ServerAddress> {
  username?: string;
  selectedHospital?: HospitalSite;
  rememberUser?: boolean;
  country?: EnumItem;
  city?: EnumItem;
  twoFa?: number;
  modulYetkiList?: SignedInUser['modulYetkiList'];
  personelUzmanlikKodu?: string;
  personelTuru?: SignedInUser['personelTuru'];
  kullanici?: SignedInUser['kullanici'];
  personelID?: number;
  kullaniciOrganizasyon?: unknown;
  grupIslemYetkiTanımList?: unknown;
  yetkiList?: SignedInUser['yetkiList'];
  isAdmin?: boolean;
  /** Address of the service's node. */
  host?: string;
  organizasyon?: number;
}

/** An empty record on a device where nobody has signed in yet. */
export const readLoginInfo = async (): Promise<LoginInfo> =>
  (await readStoredJson<LoginInfo>(`@${KEY}`)) ?? {};

export const storeLoginInfo = (info: LoginInfo) => asyncStorageSetItem(KEY, JSON.stringify(info));

/** Leaves what the next sign-in starts from, and nothing that tells of the user. */
export async function forgetSignedInUser(): Promise<void> {
  const { selectedHospital, ip, port, rememberUser } = await readLoginInfo();
  await storeLoginInfo({ selectedHospital, ip, port, rememberUser });
}

const SITE_KEY = 'selectedHospitalStorage';

/** The site of the last sign-in on this device. */
export async function readStoredSite(): Promise<HospitalSite | undefined> {
  const stored = await readStoredJson<{ [SITE_KEY]?: HospitalSite }>(`@${SITE_KEY}`);
  return stored?.[SITE_KEY];
}

export const storeSite = (site: HospitalSite | undefined) =>
  asyncStorageSetItem(SITE_KEY, JSON.stringify({ [SITE_KEY]: site }));
