/*
 * Checks that each name in a tab's header table has a route in that tab's stack, with the very
 * same header object and a screen that loads; a failure lists the names.
 */
import { homeHeaders } from '@/core/navigation/homeHeaders';
import { modulesHeaders } from '@/core/navigation/modulesHeaders';
import { routesOf } from '@/core/navigation/routes';
import './areas';

jest.mock('react-native-webview', () => ({}));

test.each([
  ['HomeTab', homeHeaders],
  ['ModulesTab', modulesHeaders],
] as const)('every route of %s has a screen in its own stack', (stack, headers) => {
  const without = Object.entries(headers).filter(([name, header]) => {
    const route = routesOf(stack).get(name);
    return route?.header !== header || !route.screen();
  });
  expect(without.map(([name]) => name)).toEqual([]);
});
