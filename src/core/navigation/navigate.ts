import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native';
import type { PatientStack } from '@/core/state/patientState';
import { showsAnotherPatient } from '@/core/state/patientTies';
import { holdSecondPress } from '@/core/state/secondPress';
import type { ParamsOf } from './routeParams';
import { type RouteName, routesOf } from './routes';

export const navigationRef = createNavigationContainerRef();

/** Where a press leads: `navigate(...way)`. */
export type Way = readonly [route: RouteName, params?: object];

type State = NavigationState | PartialState<NavigationState> | undefined;

const focused = (state: State) => state?.routes[state.index ?? state.routes.length - 1];
const isStack = (name: string | undefined): name is PatientStack =>
  name === 'HomeTab' || name === 'ModulesTab';

const TABS = 'TabNavigator';

function tabsRoute() {
  return navigationRef.isReady()
    ? navigationRef.getRootState()?.routes.find((route) => route.name === TABS)
    : undefined;
}

/** The tab stack that the user is in, or was in last before a screen that lies above the tabs. */
function currentStack(): PatientStack {
  const tab = focused(tabsRoute()?.state)?.name;
  return isStack(tab) ? tab : 'HomeTab';
}

/**
 * Opens a route by name, from screens and from code outside them:
 * - a route that is open already is returned to: what lies above it closes, and the new parameters are laid
 *   over its old ones; but one that shows another patient stays that patient's, and a second copy opens;
 * - a route of the current tab stack opens there, also when a scanner or a viewer lies above the tabs;
 * - an unknown name does nothing.
 *
 * It acts in the tab on view. After an `await` or a timer take that of `useOwnNavigation`.
 */
export function navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void {
  if (!navigationRef.isReady()) return;
  const root = navigationRef.getRootState();
  if (!root) return;
  holdSecondPress();
  if (root.routeNames.includes(name)) {
    navigationRef.dispatch({
      ...CommonActions.navigate(name, params, { merge: true, pop: true }),
      target: root.key,
    });
    return;
  }

  const tabs = tabsRoute();
  const tabNames = (tabs?.state as NavigationState | undefined)?.routeNames ?? [];
  if (!tabs || (!tabNames.includes(name) && !routesOf(currentStack()).has(name))) {
    console.warn(`No route is called ${name}`);
    return;
  }
  if (focused(root)?.name !== TABS) {
    navigationRef.dispatch({ ...StackActions.popTo(TABS), target: root.key });
  }
  if (tabNames.includes(name)) {
    navigationRef.dispatch({ ...CommonActions.navigate(name, params), target: tabs.state?.key });
    return;
  }

  const stack = currentStack();
  const stackState = tabs.state?.routes.find((route) => route.name === stack)?.state;
  if (focused(tabs.state)?.name !== stack || !stackState?.key) {
    navigationRef.dispatch(
      CommonActions.navigate(stack, { screen: name, params, initial: false, pop: true, merge: true }),
    );
    return;
  }
  const open = stackState.routes.findLast((route) => route.name === name);
  const action =
    routesOf(stack).get(name)?.opensAnew || showsAnotherPatient(stack, open?.key)
      ? StackActions.push(name, params)
      : CommonActions.navigate(name, params, { merge: true, pop: true });
  navigationRef.dispatch({ ...action, target: stackState.key });
}

export function goBack(): void {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return;
  holdSecondPress();
  navigationRef.goBack();
}
