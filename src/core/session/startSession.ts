import { forgetFormerOrganisation, kanGrubuApi } from '@/core/codeLists';
import type { HospitalSite } from '@/core/deployment';
import { asyncStorageSetItem, plainStorage } from '@/core/device/storage';
import { navigate } from '@/core/navigation/navigate';
import { HttpClient } from '@/core/service/client';
import {
  setCurrentOrganisation,
  setIsLoggedIn,
  setIsTwoFA,
  setSocketCookie,
  setUser,
} from '@/core/state/appState';
import { closePatients } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { type Credentials, removeCredentials, storeCredentials } from './credentials';
import { type ServerAddress, storeLoginInfo, storeSite } from './loginInfo';
import { loadParameters } from './parameters';
import { signOut } from './signOut';
import { saveToken } from './token';
import type { SignedInUser } from './user';

/** One organisation that the user may sign in to. */
export interface OrganisationRecord {
  id: number;
  adi: string;
  kisaAdi: string;
  seviye: number;
}

/** The user record of the sign-in answer. */
interface AnsweredUser extends SignedInUser {
  kullaniciOrganizasyon?: unknown;
  grupIslemYetkiTanımList?: unknown;
  Host?: string;
}

export interface LoginRequest {
  kullaniciAdi: string;
  sifre: string;
  organizasyon?: number;
  locale: 'tr-TR';
  mobile: true;
  level: number;
  varsayilanDoktorId?: number;
  server?: Partial<ServerAddress>;
}

export interface LoginResponse {
  /** Without it nobody is signed in. */
  authToken?: string;
  data?: AnsweredUser;
  webSocketAddress?: string;
  /** The number 1 asks for the second factor. */
  twoFa?: number;
  /** Where the code of the second factor is sent. */
  GSM?: string;
  hazelcastSessionId?: string;
  jSessionId?: string;
}

export interface SignIn {
  credentials: Credentials;
  rememberUser: boolean;
  organisation: OrganisationRecord | undefined;
  /** None in the development variant, which knows only a server address. */
  site: HospitalSite | undefined;
  server: Partial<ServerAddress>;
}

/** Of which organisation the device keeps the settings. The record of the last sign-in doesn't say: each window of a browser has its own. */
const OWNER = 'settingsOf';

const { dispatch } = store;

/**
 * Turns the service's sign-in answer into a running session: remembers it on the device, hands the token to the
 * service client, and opens the tabs or the second-factor step. Resolves when that has happened; a start that fails
 * leaves nothing open.
 */
export async function startSession(answer: LoginResponse, signIn: SignIn): Promise<void> {
  if (!answer.authToken) return signOut();

  const user = answer.data ?? {};
  const { hazelcastSessionId, jSessionId } = answer;
  dispatch(setSocketCookie(`hazelcast.sessionId=${hazelcastSessionId ?? ''};JSESSIONID=${jSessionId ?? ''}`));
  await asyncStorageSetItem('personelPdksKartNo', String(user.personelPdksKartNo ?? ''));
  await asyncStorageSetItem('webSocketAddress', answer.webSocketAddress ?? user.Host ?? '');
  await rememberSignIn(answer, signIn);
  await (signIn.rememberUser ? storeCredentials(signIn.credentials) : removeCredentials());

  dispatch(setCurrentOrganisation(signIn.organisation?.kisaAdi ?? ''));
  saveToken(answer.authToken);
  HttpClient.setTokenIntoClient(answer.authToken);
  HttpClient.setWebSocketDisableClient('');
  dispatch(
    setUser({
      ...user,
      organisationId: signIn.organisation?.id,
      webSocketAddress: answer.webSocketAddress,
    }),
  );

  closePatients();

  // The user has been told of a failure. What was stored before stays; without it, `getValueParam` asks again.
  void loadParameters().catch(() => undefined);
  const stockSetting = HttpClient.Get('system/get/parameterValue/STOK25');
  void kanGrubuApi();
  try {
    const { data } = await stockSetting;
    void asyncStorageSetItem('STOK25', String(data.data ?? ''));
  } catch {
    return signOut();
  }
  if (answer.twoFa === 1) {
    dispatch(setIsTwoFA(true));
    // The root stack knows the route once it has drawn itself anew.
    setTimeout(() => navigate('TwoFactorAuthScreen', { gsm: answer.GSM }));
  } else {
    dispatch(setIsLoggedIn(true));
  }
}

async function rememberSignIn({ data: user = {}, twoFa }: LoginResponse, signIn: SignIn) {
  const { credentials, rememberUser, organisation, site, server } = signIn;
  const owner = `${site?.baseUrl ?? `${server.ip}:${server.port}`} ${organisation?.id}`;
  if ((await plainStorage.get(OWNER)) !== owner) {
    await forgetFormerOrganisation();
    await plainStorage.set(OWNER, owner);
  }

  await storeLoginInfo({
    username: credentials.username,
    selectedHospital: site,
    ip: server.ip,
    port: server.port,
    rememberUser,
    country: user.ulke,
    city: user.il,
    twoFa,
    modulYetkiList: user.modulYetkiList,
    personelUzmanlikKodu: user.personelUzmanlikKodu,
    personelTuru: user.personelTuru,
    kullanici: user.kullanici,
    personelID: user.personelID,
    kullaniciOrganizasyon: user.kullaniciOrganizasyon,
    grupIslemYetkiTanımList: user.grupIslemYetkiTanımList,
    yetkiList: user.yetkiList,
    isAdmin: user.isAdmin,
    host: user.Host,
    organizasyon: organisation?.id,
  });
  await storeSite(site);
}
