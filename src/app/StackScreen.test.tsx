/*
 * Checks that each screen in a tab's stack keeps the patient it was entered with, and that a step
 * taken late by a screen stays in that screen's own tab. It builds a real navigator tree, two tabs
 * inside one root stack, with `StackScreen` around each screen of the tabs. The screens draw
 * nothing: while rendering they put what their hooks return into `screens` and `shown`, and the
 * tests act and look through these. The store and both records outlive a test, so the set-up
 * closes the patients and renders the tree anew.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type NavigationState, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { goBack, navigate, navigationRef } from '@/core/navigation/navigate';
import { useOwnNavigation } from '@/core/navigation/ownNavigation';
import { registerRoutes, routesOfBothStacks } from '@/core/navigation/routes';
import {
  closePatients,
  openPatientOf,
  PatientStackContext,
  useOpenPatient,
  usePatientIds,
} from '@/core/state/openPatient';
import type { PatientStack } from '@/core/state/patientState';
import { store } from '@/core/state/store';
import { fakeService } from '@/testing/fakeService';
import { StackScreen } from './StackScreen';

const [SUNA, EMINE] = [71, 2];

/** What the newest screen of each name can do, and whom it shows. */
const screens: Record<string, ReturnType<typeof useOpenPatient> & ReturnType<typeof useOwnNavigation>> = {};
const shown: Record<string, number | undefined> = {};

function PatientList() {
  // The entry stays after its screen is gone, which lets a test call the functions of a closed
  // screen.
  screens[useRoute().name] = { ...useOpenPatient(), ...useOwnNavigation() };
  return null;
}
function PatientScreen() {
  shown[useRoute().name] = usePatientIds().referralId;
  // Drawn inside the same screen, so `useRoute` gives the same name there and the hooks are
  // recorded under it as well.
  return <PatientList />;
}

const components = { DialysisList: PatientList, LabList: PatientScreen, ServiceList: PatientScreen };
registerRoutes([
  routesOfBothStacks({
    DialysisList: () => PatientList,
    LabList: () => PatientScreen,
    ServiceList: () => PatientScreen,
  }),
]);

const Root = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();
const stackOf = (tab: PatientStack) => {
  // Created once per tab, outside the component: a navigator made while drawing would be a new
  // component type each time, and its screens would start over.
  const Stack = createNativeStackNavigator();
  return () => (
    <PatientStackContext.Provider value={tab}>
      <Stack.Navigator screenLayout={({ children }) => <StackScreen>{children}</StackScreen>}>
        <Stack.Screen name={`First of ${tab}`} component={PatientList} />
        {Object.entries(components).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </PatientStackContext.Provider>
  );
};
const [Home, Modules] = [stackOf('HomeTab'), stackOf('ModulesTab')];
const TabNavigator = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="HomeTab" component={Home} />
    <Tabs.Screen name="ModulesTab" component={Modules} />
  </Tabs.Navigator>
);

const go = (name: Parameters<typeof navigate>[0]) => act(() => navigate(name));
const opens = (name: string, birimSevkId: number) =>
  act(async () => void (await screens[name]?.openPatient({ birimSevkId }, { loads: [] })));
const openReferral = () => openPatientOf('HomeTab').current().birimSevkId;
/**
 * The root stack has a single route, the tab navigator, so the state of the first route is that of
 * the tabs.
 */
const tabs = () => navigationRef.getRootState()?.routes[0]?.state as NavigationState;
/**
 * Undefined while the tab has no stack state yet, as with a tab that was not visited.
 */
const aboveFirst = (tab: number) =>
  tabs()
    .routes[tab]?.state?.routes.slice(1)
    .map(({ name }) => name);

beforeEach(async () => {
  closePatients();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator>
          <Root.Screen name="TabNavigator" component={TabNavigator} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await opens('First of HomeTab', SUNA);
  go('LabList');
});

test('a screen keeps its patient under another, can’t write into that one, and has its own again afterwards', async () => {
  const { sent } = fakeService({});
  go('DialysisList');
  await opens('DialysisList', EMINE);
  go('ServiceList');
  expect(shown).toEqual({ LabList: SUNA, ServiceList: EMINE });

  // `LabList` now lies two screens below the top, so opening a patient from it changes nothing and
  // its request for records is not sent.
  await opens('LabList', SUNA);
  await screens.LabList?.getPatientClinicRecords({ birimSevkId: SUNA });
  expect([openReferral(), sent]).toEqual([EMINE, []]);

  // The other patient's results get a screen of their own.
  go('LabList');
  expect(aboveFirst(0)).toEqual(['LabList', 'DialysisList', 'ServiceList', 'LabList']);
  act(goBack);
  act(goBack);
  // Two steps back end on `DialysisList`, which was entered with 71 although 2 was opened from it.
  // Two more end on the first screen, which was entered without a patient, hence 0.
  expect(openReferral()).toBe(SUNA);
  act(goBack);
  act(goBack);
  expect(openReferral()).toBe(0);
});

test('a late step is taken in the caller’s tab, and not at all once the caller is gone', () => {
  go('ServiceList');
  const late = screens.ServiceList;
  go('ModulesTab');
  // `LabList` already lies below `ServiceList` with the same patient, so this step takes
  // `ServiceList` off the stack instead of adding a screen. The tab on view stays the second one,
  // index 1.
  act(() => late?.navigate('LabList'));
  expect([tabs().index, aboveFirst(0), aboveFirst(1) ?? []]).toEqual([1, ['LabList'], []]);

  go('HomeTab');
  act(() => late?.navigate('DialysisList'));
  act(() => late?.goBack());
  expect(aboveFirst(0)).toEqual(['LabList']);
});
