/*
 * Runs the version check against made-up store pages and looks in the state for the update dialog.
 * The HTTP adapter is replaced, so no request goes out, and the dialog is cleared first because
 * the cases share one store.
 */
import { plainHttp } from '@/core/service/http';
import { setAlertDialog } from '@/core/state/appState';
import { store } from '@/core/state/store';
import { androidMarket } from './androidMarket';

jest.mock('expo-application', () => ({}));
jest.mock('@/core/deployment', () => ({ storePage: 'https://store.test/details' }));

// 3.7 against 3.10 asks because 10 is more than 7, although as text '3.10' sorts before '3.7'.
test.each([
  ['3.7', `x [[["3.10"]],1] [[["9.9"]],`, true],
  ['3.7', `[[['3.7']],`, false],
  ['3.10', `[[["3.9"]],`, false],
  ['3.7', `[[["3.7.0.1"]],`, true],
  ['3.7', 'a page without a version', false],
])('installed %s, store page %s: asks for the update: %s', async (installed, page, asks) => {
  jest.requireMock('expo-application').nativeApplicationVersion = installed;
  store.dispatch(setAlertDialog(null));
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  plainHttp.defaults.adapter = async (config) => ({
    data: page,
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  await androidMarket();
  expect(store.getState().appState.alertDialog?.isVersion ?? false).toBe(asks);
});
