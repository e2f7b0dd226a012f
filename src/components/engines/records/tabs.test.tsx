/*
 * Renders the tab views against a fake navigation and checks which pane gets built, which
 * criterion and id each scope hands to its list, and which form the button opens. The scope tests
 * write the open patient of `HomeTab` first and render afterwards under the shared store, because
 * the view takes its ids from there.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { TabsView } from '@/components/widgets/layout/TabsView';
import { navigate } from '@/core/navigation/navigate';
import { openPatientOf } from '@/core/state/openPatient';
import { store } from '@/core/state/store';
import { ScopeTabView } from './ScopeTabView';
import { scopeTabButtons } from './scopeTabButtons';

jest.mock('@/core/navigation/navigate', () => ({ navigate: jest.fn() }));
// `jest.mock` is hoisted above the imports, so the factory has to `require` the fake itself; an
// imported name wouldn't be ready yet.
jest.mock('@/core/navigation/screen', () => require('@/testing/fakeScreen').hooks);

const built: string[] = [];

function Pane({ name }: { name: string }) {
  // Runs on mount, not on a mere re-render: a pane that was thrown away and built again would push
  // its name twice.
  useEffect(() => {
    built.push(name);
  }, [name]);
  return <Text>{name}</Text>;
}

test('a pane is built when its tab is first chosen, and stays', () => {
  const onChangeTab = jest.fn();
  const tabRoutes = ['a', 'b', 'c'].map((key) => ({ key, title: `Sekme ${key}` }));
  render(
    <TabsView
      tabRoutes={tabRoutes}
      {...{ tabIndex: 2 }}
      onChangeTab={onChangeTab}
      renderScene={({ route }) => <Pane name={route.key} />}
    />,
  );
  // The view starts at index 2, so `c` is built at once and pressing it changes nothing. Then `a`
  // is built and reported as 0, and the return to `c` reports 2 without building it again.
  for (const title of ['Sekme c', 'Sekme a', 'Sekme c']) fireEvent.press(screen.getByText(title));
  expect(built).toEqual(['c', 'a']);
  expect(onChangeTab.mock.calls).toEqual([[0], [2]]);
});

// 18 and 19 stand on both sides of the `> 18` test; a missing age falls on the same side as 18.
test.each([
  ['18', 'PatientDropRiskHarizmiAdd'],
  ['19', 'PatientDropRiskItakiAdd'],
  [undefined, 'PatientDropRiskHarizmiAdd'],
])('each scope asks for its own records; at the age of %s the scale is %s', (yas, scale) => {
  // The ids 3, 5 and 7 differ, so the text drawn for a scope shows which one it took.
  openPatientOf('HomeTab').write({
    patient: { hastaGelis: { id: 3, yas, hasta: { id: 5 } } },
    clinicRecord: { klinik: { birimSevk: { id: 7 } } },
  });
  render(
    <Provider store={store}>
      <ScopeTabView
        buttons={scopeTabButtons.PatientDropRiskTabView}
        renderList={({ requestInfo: { property, value } }) => <Text>{`${property} ${value}`}</Text>}
      />
    </Provider>,
  );
  expect(screen.getByText('birimSevk.id 7')).toBeTruthy();
  fireEvent.press(screen.getByText('Bu Geliş'));
  expect(screen.getByText('birimSevk.hastaGelis.id 3')).toBeTruthy();
  fireEvent.press(screen.getByText('Tüm Gelişler'));
  expect(screen.getByText('birimSevk.hastaGelis.hasta.id 5')).toBeTruthy();
  // Nothing is awaited after the press: with `hastaGelis` in the state, the form has to open
  // within the press itself.
  fireEvent.press(screen.getByRole('button', { name: 'Yeni Risk Formu Ekle' }));
  expect(navigate).toHaveBeenLastCalledWith(scale, undefined);
});

test.each([
  ['is on its way', { running: ['clinicRecord'], failed: [] }, undefined],
  ['was refused', { running: [], failed: ['clinicRecord'] }, undefined],
  ['names no unit', { running: [], failed: [] }, 9],
])(
  'the opened unit stands in only for a clinic record that has come without one: it %s',
  (_case, state, unit) => {
    openPatientOf('HomeTab').write({ birimSevkId: 9, clinicRecord: {}, ...state });
    render(
      <Provider store={store}>
        <ScopeTabView
          orOpenedUnit
          renderList={({ requestInfo: { value } }) => <Text>{`unit ${value}`}</Text>}
        />
      </Provider>,
    );
    // `getByText` throws when nothing matches, so this line is the assertion. Without a unit the
    // text reads "unit undefined".
    screen.getByText(`unit ${unit}`);
  },
);
