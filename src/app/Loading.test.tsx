/*
 * Sends presses of Back through Loading and a real navigator together, to see which of them
 * answers. BackHandler is replaced by a plain list in which both register their listeners. The
 * steps build on one another: a press during a save must leave Detail open, and the next one,
 * after the save has ended, must lead to List and no further.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { navigationRef } from '@/core/navigation/navigate';
import { beginSave, endSave, liftOpeningCover } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { Loading } from './Loading';

/** As the phone does: the newest listener is asked first, and whoever answers true is the last. */
type Listener = Parameters<typeof BackHandler.addEventListener>[1];
const listeners: Listener[] = [];
const press = {} as Parameters<Listener>[0];
jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
});
/**
 * The reversed list is a copy, so a listener that is removed during the press doesn't make the
 * loop skip another.
 */
const pressBack = () => act(() => void listeners.toReversed().some((listener) => listener(press)));

const Stack = createNativeStackNavigator();
const Screen = () => null;
const current = () => (navigationRef.getCurrentRoute() as { name: string } | undefined)?.name;

test('Back leaves exactly one screen, and none while the application is busy', () => {
  render(
    <Provider store={store}>
      <Loading />
      <NavigationContainer
        ref={navigationRef}
        initialState={{ index: 2, routes: [{ name: 'Home' }, { name: 'List' }, { name: 'Detail' }] }}
      >
        <Stack.Navigator>
          {['Home', 'List', 'Detail'].map((name) => (
            <Stack.Screen key={name} name={name} component={Screen} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Comes first, so that the save below is the only thing that can hold Back.
  act(liftOpeningCover);
  act(() => void beginSave());
  pressBack();
  expect(current()).toBe('Detail');

  act(endSave);
  pressBack();
  expect(current()).toBe('List');
});
