import { http, inFlight } from '@/core/service/http';
import { clearTraffic } from '@/core/service/traffic';
import { setIsLoggedIn, setIsTwoFA } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { dropQuestion } from '@/core/treatment/question';
import { removeToken } from './token';

/** The one way out: the next sign-in overwrites what stays. */
export function signOut(): void {
  void removeToken();
  http.defaults.headers.common['AUTH-TOKEN'] = '';
  // A late "your session has ended" would throw out whoever has signed in meanwhile.
  inFlight.cancel();
  dropQuestion();
  clearTraffic();
  store.dispatch(setIsLoggedIn(false));
  store.dispatch(setIsTwoFA(false));
}
