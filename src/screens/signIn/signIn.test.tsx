/*
 * Tests the sign-in screens and `useOrganisations` against a faked service: a stored site that is
 * gone, answers that come late or for another user, and the check of a texted code. Screens are
 * mounted through `open` with the store and a navigator, while the hook runs bare in `renderHook`.
 * The store is shared, so what one test leaves in it the next one finds.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { plainHttp } from '@/core/service/http';
import { storeSite } from '@/core/session/loginInfo';
import type { OrganisationRecord } from '@/core/session/startSession';
import { setLoadingStatus } from '@/core/state/appState';
import { isBusy } from '@/core/state/busy';
import { store } from '@/core/state/store';
import { fakeService, later } from '@/testing/fakeService';
import { useOrganisations } from './organisations';
import { SignInDetail } from './SignInDetail';
import { TwoFactorAuth } from './TwoFactorAuth';

// Whoever asks for the position gets a rejection, as from a user who has denied it.
jest.mock('@/core/device/position', () => ({ currentPosition: () => Promise.reject(new Error('denied')) }));

const Stack = createNativeStackNavigator();
/**
 * `params` stand in for what a previous screen would have passed on.
 */
const open = (component: ComponentType, params?: object) =>
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Screen" component={component} initialParams={params} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );

test('a stored site that no longer exists is chosen anew, and the screen is uncovered', async () => {
  plainHttp.defaults.adapter = () => Promise.reject(new Error('unreachable'));
  // Only the name decides whether a stored site is still known, and this one is in no list; its
  // address plays no part.
  await storeSite({ name: 'Kapanan Hastane', baseUrl: 'http://gone.test/api/', ip: '', port: '' });
  // Starts out covered, as otherwise the last expectation would hold without anything having
  // lifted the cover.
  store.dispatch(setLoadingStatus(true));
  open(SignInDetail);
  await screen.findByText('Quendrix');
  expect(isBusy()).toBe(false);
});

test('organisations that belong to a user name typed before are not offered', async () => {
  const organisation = (id: number, kisaAdi: string) => ({ id, kisaAdi, adi: kisaAdi, seviye: 1 });
  // Settled by hand below, so that the first question is answered last. Its path also shows the
  // name being encoded: the slash in "ayşe/1" becomes %2F and doesn't split the path.
  const slow = later<{ data: OrganisationRecord[] }>();
  fakeService({
    'administration/list/organizations/ay%C5%9Fe%2F1': slow.promise,
    'administration/list/organizations/ali': { data: [organisation(2, 'Ali’nin')] },
  });
  const onChoice = jest.fn();
  const { result } = renderHook(() => useOrganisations(onChoice));
  await act(async () => {
    // Not awaited yet, because it must still be open when "ali" is answered. By the time its list
    // arrives, `asked` holds the other question and the list is dropped, which leaves id 2 as the
    // last choice.
    const first = result.current.getOrganisations({ username: 'ayşe/1', pass: '' });
    await result.current.getOrganisations({ username: 'ali', pass: '' });
    slow.settle({ data: [organisation(1, 'Ayşe’nin')] });
    await first;
  });
  expect(onChoice.mock.lastCall[0].id).toBe(2);
});

test('a picked organisation stays when the same user asks with another password, and not for the next user', async () => {
  // "ali" and "ece" are offered the same records, so a choice wrongly carried over to "ece" would
  // show up as id 3.
  const data = [1, 2, 3].map((id) => ({ id, kisaAdi: `${id}`, adi: `${id}`, seviye: 1 }));
  fakeService({
    'administration/list/organizations/ali': { data },
    'administration/list/organizations/ece': { data },
    'administration/list/organizations/yeni': { data: [] },
  });
  const onChoice = jest.fn();
  const { result } = renderHook(() => useOrganisations(onChoice));
  const ask = (username: string, pass: string) =>
    act(() => result.current.getOrganisations({ username, pass }));
  await ask('ali', 'yanlış');
  // The third record, because the first is what the hook chooses by itself.
  act(() => result.current.choose(data[2]));
  await ask('ali', 'doğru');
  expect(onChoice.mock.lastCall[0].id).toBe(3);
  await ask('ece', 'doğru');
  // The id 3 is in this list too, but it was picked by another user, so the choice falls back to
  // the first record.
  expect(onChoice.mock.lastCall[0].id).toBe(1);
  await ask('yeni', '');
  expect(onChoice).toHaveBeenLastCalledWith(undefined);
  // A name whose field nobody has left.
  await act(async () => {
    // The choice now belongs to "yeni", so the hook has to ask for "ali" anew. His earlier pick of
    // 3 is no longer held, and the first record comes back.
    expect(await result.current.chosenBy({ username: 'ali', pass: 'doğru' })).toEqual(data[0]);
  });
});

// Only the word "true" counts, not the boolean. The row that signs in stands last, since nothing
// here sets `isLoggedIn` back for a row after it.
test.each([
  [true, false],
  ['false', false],
  ['true', true],
])('a code that the service answers with %p signs in: %s', async (success, signedIn) => {
  const send = 'interactive/update/smsSingleSend';
  const service = fakeService({
    [send]: { success: 'true' },
    'interactive/update//smsSingleSendReceive': { success },
  });
  open(TwoFactorAuth, { gsm: '0555' });
  fireEvent.changeText(await screen.findByLabelText('Kodu Giriniz'), '42');
  await act(async () => void fireEvent.press(screen.getByText('Doğrula')));
  // One request comes from the opening, with an empty text, and one from the press, with the code.
  await waitFor(() => expect(service.sent).toHaveLength(2));
  expect(service.sent.map(({ body }) => body)).toEqual([
    { topluGonderim: ['0555'], mesaj: '' },
    { topluGonderim: ['0555'], mesaj: '42' },
  ]);
  expect(store.getState().appState.isLoggedIn).toBe(signedIn);
});
