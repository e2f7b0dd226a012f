import { asyncStorageRemoveItem } from '@/core/device/storage';
import { http, inFlight } from '@/core/service/http';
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

/** The one way out, also of a sign-in that is broken off. Only the site and what "Beni Hatırla" keeps stay. */
export function signOut(): void {
  void removeToken();
  void asyncStorageRemoveItem('personelPdksKartNo');
  void forgetSignedInUser();
  http.defaults.headers.common['AUTH-TOKEN'] = '';
  // A late "your session has ended" would throw out whoever has signed in meanwhile.
  inFlight.cancel();
  dropQuestion();
  clearTraffic();
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsTwoFA(false));
  store.dispatch(setUser({}));
  store.dispatch(setSocketCookie(''));
  store.dispatch(setCurrentOrganisation(''));
  hideToast();
}
