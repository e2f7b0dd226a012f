import { sessionLists } from '@/core/codeLists/sessionLists';
import { forgetCookies } from '@/core/device/cookies';
import { asyncStorageRemoveItem } from '@/core/device/storage';
import { deletions, http, inFlight } from '@/core/service/http';
import { clearTraffic } from '@/core/service/traffic';
import {
  setCurrentOrganisation,
  setIsLoggedIn,
  setIsTwoFA,
  setSocketCookie,
  setUser,
} from '@/core/state/appState';
import { store } from '@/core/state/store';
import { hideToast } from '@/core/state/toasts';
import { dropQuestion } from '@/core/treatment/question';
import { forgetSignedInUser } from './loginInfo';
import { removeToken } from './token';

/** What the device keeps of a signed-in user. An application that was killed has left it there, so each start ends it. */
export function forgetStoredSession(): void {
  void removeToken();
  void asyncStorageRemoveItem('personelPdksKartNo');
  void forgetSignedInUser();
  forgetCookies();
}

/** The one way out, also of a sign-in that is broken off. Only the site and what "Beni Hatırla" keeps stay. */
export function signOut(): void {
  forgetStoredSession();
  http.defaults.headers.common['AUTH-TOKEN'] = '';
  // A late "your session has ended" would throw out whoever has signed in meanwhile.
  inFlight.cancel();
  deletions.cancel();
  dropQuestion();
  clearTraffic();
  sessionLists.clear();
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsTwoFA(false));
  store.dispatch(setUser({}));
  store.dispatch(setSocketCookie(''));
  store.dispatch(setCurrentOrganisation(''));
  hideToast();
}
