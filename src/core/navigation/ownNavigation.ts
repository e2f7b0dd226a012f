import { NavigationContext, NavigationRouteContext, StackActions } from '@react-navigation/native';
import { useContext, useMemo } from 'react';
import { goBack, navigate } from './navigate';
import type { ParamsOf } from './routeParams';
import type { RouteName } from './routes';

/**
 * `navigate` and `goBack` for what follows an `await` or a timer. They act as ever while the calling screen is in
 * front. When the user has changed the tab, they act in the caller's own stack and leave the tab on view alone; a
 * viewer or scanner doesn't open then. When the caller has closed, or another screen lies on it, they do nothing.
 */
export function useOwnNavigation() {
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  return useMemo(() => {
    const stackUnderCaller = () => {
      const state = navigation?.getState();
      return state?.type === 'stack' && state.routes.at(-1)?.key === key ? state : undefined;
    };
    return {
      navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void {
        if (!navigation || navigation.isFocused()) {
          navigate(name, params);
          return;
        }
        const stack = stackUnderCaller();
        if (!stack?.routeNames.includes(name)) return;
        const action = stack.routes.some((route) => route.name === name)
          ? StackActions.popTo(name, params, { merge: true })
          : StackActions.push(name, params);
        navigation.dispatch({ ...action, target: stack.key });
      },
      goBack(): void {
        if (!navigation || navigation.isFocused()) {
          goBack();
          return;
        }
        const stack = stackUnderCaller();
        if (stack && stack.index > 0) navigation.dispatch({ ...StackActions.pop(), target: stack.key });
      },
    };
  }, [navigation, key]);
}
