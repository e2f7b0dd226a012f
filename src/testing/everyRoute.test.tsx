/**
 * Draws every route of both tab stacks as Android gets it: the whole application, signed in to the made-up hospital,
 * with an open patient. The journeys run in a browser, which has other modules and forgives other things.
 */

import { format } from 'node:util';
import { PASSWORD } from '@local/areas/session';
import { readAreas } from '@local/engine/areas';
import { createService } from '@local/engine/service';
import { CommonActions, type Route } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type AxiosAdapter, AxiosError } from 'axios';
import { App } from '@/app/App';
import { homeHeaders } from '@/core/navigation/homeHeaders';
import { modulesHeaders } from '@/core/navigation/modulesHeaders';
import { navigate, navigationRef } from '@/core/navigation/navigate';
import { http, plainHttp } from '@/core/service/http';
import { readLoginInfo } from '@/core/session/loginInfo';
import { signOut } from '@/core/session/signOut';
import { openPatientOf, type PatientIds } from '@/core/state/openPatient';
import type { PatientStack } from '@/core/state/patientState';

jest.mock('@/app/fonts', () => ({ useFacesReady: () => true }));
jest.mock('@/app/Tabs', () => ({
  loadTabs: async () => undefined,
  Tabs: require('@/app/TabNavigator').TabNavigator,
}));
jest.mock('@/core/device/shake', () => require('@/core/device/shake.web'));
jest.mock('@/core/device/position', () => ({ currentPosition: () => Promise.reject(new Error('denied')) }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

const service = createService({ areas: readAreas(console.error) });

const askHospital: AxiosAdapter = async (config) => {
  const { origin, pathname, searchParams } = new URL(http.getUri(config));
  const reply = await service.handle({
    method: (config.method ?? 'get').toUpperCase(),
    path: pathname.replace('/api/', ''),
    query: Object.fromEntries(searchParams),
    headers: { 'auth-token': config.headers['AUTH-TOKEN'] },
    body: config.data && JSON.parse(config.data),
    baseUrl: origin,
  });
  if (typeof reply === 'string') throw new AxiosError(reply, undefined, config);
  const { status, body } = reply;
  const response = { status, statusText: '', headers: {}, config, data: JSON.stringify(body) };
  if (status >= 400) throw new AxiosError('refused', undefined, config, undefined, response);
  return response;
};

/** Lets a screen load, and load what depends on that, until it asks for nothing more. */
async function settle() {
  let asked: unknown;
  do {
    asked = service.control.received.at(-1);
    await act(() => jest.advanceTimersByTimeAsync(100));
  } while (service.control.received.at(-1) !== asked);
}

type Drawn = ReturnType<typeof screen.toJSON> | string;

/** A browser shows these; a phone doesn't. */
function textsOutsideText(node: Drawn): string[] {
  if (typeof node === 'string') return [node];
  if (Array.isArray(node)) return node.flatMap(textsOutsideText);
  return !node || node.type === 'Text' ? [] : (node.children ?? []).flatMap(textsOutsideText);
}

const shownRoute = () => navigationRef.getCurrentRoute() as Route<string> | undefined;

async function signIn() {
  await settle();
  fireEvent.changeText(screen.getByLabelText('ZUVIK Kullanıcı Adı'), 'hekim');
  fireEvent.changeText(screen.getByLabelText('Şifre'), PASSWORD);
  fireEvent(screen.getByLabelText('ZUVIK Kullanıcı Adı'), 'blur');
  await settle();
  fireEvent.press(screen.getByText('İlerle'));
  await settle();
}

/** Returns what the patient's record is opened with, which is also what most other screens want. */
async function openRecord(processNumber: string) {
  act(() => navigate('SearchPatient', { searchText: processNumber }));
  await settle();
  fireEvent.press(await screen.findByText('Seç'));
  await settle();
  const opened = shownRoute();
  expect(opened?.name).toBe('PatientDetail');
  return opened?.params as PatientIds;
}

/** Leaves the route alone in its stack, so that nothing else is drawn again. */
async function show(name: string, params: object) {
  const tabs = navigationRef.getRootState()?.routes[0]?.state;
  const target = tabs?.routes[tabs.index ?? 0]?.state?.key;
  act(() => navigationRef.dispatch({ ...CommonActions.reset({ routes: [{ name, params }] }), target }));
  await settle();
  expect(shownRoute()?.name).toBe(name);
}

const stacks: [PatientStack, object][] = [
  ['HomeTab', homeHeaders],
  ['ModulesTab', modulesHeaders],
];

beforeAll(() => {
  jest.useFakeTimers();
  http.defaults.adapter = askHospital;
  plainHttp.defaults.adapter = askHospital;
});

/** What Android gives the focus to when a key comes and no field has it. */
const firstForKeys = () =>
  screen.root.findAll(({ type, props }) => typeof type === 'string' && props.focusable)[0];

test('a hand reader without a chosen field presses nothing, and a new drawing leaves the user signed in', async () => {
  const { unmount } = render(<App />);
  await signIn();
  await openRecord('24000002');
  expect(firstForKeys()?.props.onClick).toBeUndefined();

  unmount();
  render(<App />);
  await settle();
  expect(await readLoginInfo()).toMatchObject({ username: 'hekim' });
  act(signOut);
  await settle();
});

test('every route is drawn without an exception, an error in the console or a text outside Text', async () => {
  const faults: string[] = [];
  let route = 'signing in';
  const note = (fault: string) => faults.push(`${route}: ${fault.slice(0, 400)}`);
  // React also reports here what an error boundary has caught.
  jest.spyOn(console, 'error').mockImplementation((...said) => note(format(...said)));

  render(<App />);
  await signIn();
  const record = await openRecord('24000002');

  for (const [stack, headers] of stacks) {
    const { current, openPatient } = openPatientOf(stack);
    act(() => navigate(stack));
    await settle();
    for (const name of Object.keys(headers)) {
      route = `${stack} ${name}`;
      // The route before may have opened somebody else, or nobody.
      if (current().birimSevkId !== record.birimSevkId) await act(() => openPatient(record));
      await show(name, record);
      for (const text of textsOutsideText(screen.toJSON())) note(`"${text}" stands outside Text`);
    }
    // A tab out of sight stays drawn, and would be searched again with every route of the next.
    await show('HomeScreen', {});
  }
  expect(faults).toEqual([]);
}, 600_000);
