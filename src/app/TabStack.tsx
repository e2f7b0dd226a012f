/*
 * Builds the stacks of screens for the home and modules tabs from the routes registered for each.
 * The routes are read once, when this module is evaluated, so they have to be registered before
 * that: a later one would appear in neither stack. Titles are worked out per screen, from the
 * parameters it was opened with.
 */
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { CustomScreenHeader } from '@/components/widgets/basics/CustomScreenHeader';
import { headerTexts } from '@/core/navigation/headers';
import { type RouteDef, routesOf } from '@/core/navigation/routes';
import { PatientStackContext } from '@/core/state/openPatient';
import type { PatientStack } from '@/core/state/patientState';
import { t } from '@/core/texts';
import { StackScreen } from './StackScreen';
import { stackOptions } from './stackOptions';

function optionsOf({ header, backTitle }: RouteDef, params: unknown): NativeStackNavigationOptions {
  const { title, subtitle } = headerTexts(header, params, t);
  // Without a subtitle no `headerTitle` is set here, so the one in `stackOptions` draws the title;
  // a screen's own options win over those of its navigator.
  return {
    title,
    headerShown: header.kind !== 'none',
    ...(subtitle && { headerTitle: () => <CustomScreenHeader title={title} subtitle={subtitle} /> }),
    headerBackTitle: backTitle && t(backTitle),
    headerBackButtonDisplayMode: backTitle ? 'default' : 'minimal',
  };
}

/** One tab's stack of screens, with the open patient that belongs to it. */
function createTabStack(stack: PatientStack, first: string) {
  const Stack = createNativeStackNavigator();
  const screens = [...routesOf(stack).values()].map((route) => (
    <Stack.Screen
      key={route.name}
      name={route.name}
      getComponent={route.screen}
      options={({ route: { params } }) => optionsOf(route, params)}
    />
  ));
  return () => (
    <PatientStackContext.Provider value={stack}>
      <Stack.Navigator
        initialRouteName={first}
        screenOptions={stackOptions}
        screenLayout={({ children }) => <StackScreen>{children}</StackScreen>}
      >
        {screens}
      </Stack.Navigator>
    </PatientStackContext.Provider>
  );
}

export const HomeStackNav = createTabStack('HomeTab', 'HomeScreen');
export const ModuleStackNav = createTabStack('ModulesTab', 'ModulesScreen');
