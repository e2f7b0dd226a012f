/*
 * Runs `navigate`, `goBack` and `useFresh` against real navigators with stub screens, so the
 * expectations rest on the navigation state that results and not on dispatched actions. A small
 * route table is registered first, then two stacks are built from it and placed in tabs below a
 * root stack. Tests move with `go` and `goBack`, then compare `path` and `here`, or count the
 * calls of `readAgain`. The registration must come before the first render, since the stacks ask
 * `routesOf` for their screens while rendering.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import { AppState, type AppStateStatus, Text } from 'react-native';
import { noteChange } from '@/core/service/outdated';
import { title } from './headers';
import { goBack, navigate, navigationRef } from './navigate';
import { type RouteDef, type RouteName, registerRoutes, routesOf } from './routes';
import { useFresh } from './screen';

/**
 * Shows its own name and parameters, so one component can stand for nearly all the routes.
 */
function Screen() {
  const { name, params } = useRoute();
  return <Text>{`${name} ${JSON.stringify(params ?? {})}`}</Text>;
}

/**
 * Stands for reading a list from the service; the last two tests count its calls.
 */
const readAgain = jest.fn();
function Doses() {
  useFresh(readAgain, 'changed');
  return null;
}

/**
 * `extras` is spread last, so it can replace the defaults, as 'Doses' does with its screen.
 */
const route = (name: string, extras: Partial<RouteDef> = {}): RouteDef => ({
  name,
  // A function that returns the component, because the stacks hand it to `getComponent`.
  screen: () => Screen,
  header: title(name),
  ...extras,
});

// 'List' is in both tables, while 'Detail' and 'Form' are only under `home`. That gives the tests
// a shared name and names that the modules stack has to borrow.
registerRoutes([
  {
    home: [
      route('Home'),
      route('List'),
      route('Detail'),
      route('Form', { opensAnew: true }),
      route('Doses', { screen: () => Doses }),
    ],
    modules: [route('Modules'), route('List'), route('Shift')],
  },
]);

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
/**
 * Builds the stack component for one tab from the same route table that `navigate` consults, so
 * both agree on which names exist.
 */
const stackScreen = (tab: 'HomeTab' | 'ModulesTab', first: string) => {
  // Created outside the returned component. Created inside it, the navigator would be a new
  // component type at each render, and its screens would mount afresh and lose their state.
  const Stack = createNativeStackNavigator();
  return () => (
    <Stack.Navigator initialRouteName={first}>
      {[...routesOf(tab).values()].map((def) => (
        <Stack.Screen key={def.name} name={def.name} getComponent={def.screen} />
      ))}
    </Stack.Navigator>
  );
};
const HomeStack = stackScreen('HomeTab', 'Home');
const ModulesStack = stackScreen('ModulesTab', 'Modules');
const TabNavigator = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="HomeTab" component={HomeStack} />
    <Tabs.Screen name="ModulesTab" component={ModulesStack} />
    <Tabs.Screen name="News" component={Screen} />
  </Tabs.Navigator>
);

/**
 * The root level knows only the tabs and 'Scanner', so 'Scanner' covers the tabs when it opens.
 * The shared `navigationRef` is what lets `navigate` work from outside the components.
 */
const open = () =>
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator>
        <Root.Screen name="TabNavigator" component={TabNavigator} />
        <Root.Screen name="Scanner" component={Screen} />
      </Root.Navigator>
    </NavigationContainer>,
  );

/**
 * The cast lets tests use names that the real route table lacks, 'Nowhere' among them. `act` makes
 * React finish its updates before the next expectation.
 */
const go = (name: string, params?: Record<string, unknown>) => act(() => navigate(name as RouteName, params));
/**
 * Walks from the root state down through the focused routes and returns the text for the deepest
 * level. After opening 'List' from 'Home' the levels give 'TabNavigator', then the tab names, then
 * 'Home>List', and only the last is returned.
 */
const path = () => {
  const names: string[] = [];
  let state = navigationRef.getRootState() as
    | { index?: number; routes: { name: string; state?: unknown }[] }
    | undefined;
  while (state) {
    // A state that isn't fully set up yet may have no index; its last route then counts as the
    // focused one.
    const top = state.routes[state.index ?? state.routes.length - 1];
    names.push(
      state.routes.length > 1 && top?.name !== 'TabNavigator'
        ? state.routes.map((r) => r.name).join('>')
        : `${top?.name}`,
    );
    state = top?.state as typeof state;
  }
  return names.at(-1);
};
const here = () => navigationRef.getCurrentRoute() as { name: string; params?: object } | undefined;

// `navigate` warns about an unknown name, which one test provokes on purpose.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation(() => undefined));

test('an open route is returned to with the new parameters over its old ones', () => {
  open();
  go('List', { patient: 7 });
  go('Detail', { id: 1 });
  // 'List' is open below 'Detail', so 'Detail' closes and no second 'List' is added. The
  // parameters merge: `patient` stays 7 from the first call and `day` 2 joins it.
  go('List', { day: 2 });
  expect(path()).toBe('Home>List');
  expect(here()?.params).toEqual({ patient: 7, day: 2 });
});

test('a form opens on top of itself, and one step back leads to the first copy', () => {
  open();
  go('Form', { key: 'a' });
  // `opensAnew` makes `navigate` push. Without it the second call would return to the open form
  // and lay key 'b' over 'a'.
  go('Form', { key: 'b' });
  expect(path()).toBe('Home>Form>Form');
  act(() => goBack());
  expect(here()?.params).toEqual({ key: 'a' });
});

test('a route of the other stack opens inside the current one, which keeps its own screen for a shared name', () => {
  open();
  go('ModulesTab');
  // The current stack is the modules one, so 'Detail' opens above 'Modules' and the tab doesn't
  // change to the home stack.
  go('Detail', { id: 3 });
  expect(path()).toBe('Modules>Detail');
  go('List');
  expect(path()).toBe('Modules>Detail>List');
  act(() => goBack());
  expect(here()?.name).toBe('Detail');
});

test('a scanner above the tabs closes when it opens a screen below', () => {
  open();
  go('Scanner');
  // 'Scanner' lies in the root stack, so the root first pops to the tabs and then 'Detail' opens
  // in the home stack. The step back therefore reaches 'Home' and not the scanner.
  go('Detail', { code: '12' });
  expect(path()).toBe('Home>Detail');
  act(() => goBack());
  expect(here()?.name).toBe('Home');
});

test('from a tab without a stack the home stack opens, and an unknown name does nothing', () => {
  open();
  go('News');
  // 'News' is a tab but not one of the two stacks, so `currentStack` falls back to 'HomeTab'.
  // 'Home' stays below 'Detail', which leaves a way back.
  go('Detail', { id: 5 });
  expect(path()).toBe('Home>Detail');
  go('Nowhere');
  expect(here()?.name).toBe('Detail');
});

test('a list is read again at a return if something may have been changed since it was left', () => {
  open();
  go('Doses');
  // A change made while the list is still on view. The first 0 expected below shows that it
  // doesn't count as one made since the list was left.
  noteChange();
  // Leaves the list, makes the change while 'Detail' covers it, and returns. The result is the
  // running total of reads, not the reads of this round.
  const afterDetail = (change: () => void) => {
    go('Detail');
    change();
    act(() => goBack());
    return readAgain.mock.calls.length;
  };
  // Totals after the four rounds: no change leaves 0, a change gives 1, no change keeps 1, a
  // change gives 2. The third round shows that an earlier change isn't counted twice.
  expect([() => undefined, noteChange, () => undefined, noteChange].map(afterDetail)).toEqual([0, 1, 1, 2]);
});

test('a list is read again when the phone has woken and is connected, or at the return to it, once', async () => {
  // Clearing drops the listeners that earlier tests registered, so `wake` calls only those added
  // from here on.
  const listened = jest.mocked(AppState.addEventListener).mockClear();
  const wake = () =>
    act(async () => {
      // Waking is a passage from background to active, so both states are sent in that order.
      for (const state of ['background', 'active'] satisfies AppStateStatus[])
        for (const [, listener] of listened.mock.calls) listener(state);
    });
  const network = jest.mocked(getNetworkStateAsync);
  const reconnect = (isConnected: boolean) =>
    act(async () => {
      // The recorded calls are looked up at the moment of telling, so listeners added after `open`
      // are reached too.
      for (const [tell] of jest.mocked(addNetworkStateListener).mock.calls) tell({ isConnected });
    });
  open();
  go('Doses');
  readAgain.mockClear();
  // Only the next question about the network is answered with "not connected". The first wake
  // therefore finds the phone offline, and the list must wait for a connection.
  network.mockResolvedValueOnce({ isConnected: false });
  await wake();
  await reconnect(false);
  expect(readAgain).toHaveBeenCalledTimes(0);
  await reconnect(true);
  expect(readAgain).toHaveBeenCalledTimes(1);
  go('Detail');
  // The list is now covered by 'Detail'. Neither the wake nor the change may read it there, so the
  // count stays at 1 until the return.
  await wake();
  noteChange();
  expect(readAgain).toHaveBeenCalledTimes(1);
  // The first return reads once although there were two reasons, the wake and the change, which
  // takes the total from 1 to 2. The second return follows no new reason, so the total stays at 2.
  for (const times of [2, 2]) {
    act(() => goBack());
    expect(readAgain).toHaveBeenCalledTimes(times);
    go('Detail');
  }
});
