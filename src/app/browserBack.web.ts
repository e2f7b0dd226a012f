import type { NavigationState, PartialState } from '@react-navigation/native';
import { pressBackButton } from '@/core/device/backButton.web';
import { goBack, navigationRef } from '@/core/navigation/navigate';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** How many screens lie behind the one on view. */
const depthOf = (state: State): number =>
  state ? (state.index ?? 0) + depthOf(state.routes[state.index ?? 0]?.state) : 0;

const addEntry = () => history.pushState(null, '');

/** Escape closes what Back would close. Fields keep their keys from the page, so it is heard before them. */
const closeByKey = ({ key, isComposing }: KeyboardEvent) => {
  if (key === 'Escape' && !isComposing) pressBackButton();
};

/** The space bar presses buttons by itself, but nothing that is ticked or chosen. */
const chooseByKey = (event: KeyboardEvent) => {
  const target = event.target as HTMLElement;
  if (event.key !== ' ' || !target.matches('[role="checkbox"], [role="radio"], [role="tab"]')) return;
  event.preventDefault();
  if (!event.repeat) target.click();
};

/**
 * Lets the browser's Back button do what a phone's does. For that the page has an entry of its own for each screen:
 * otherwise the button would leave the page, and the session with it.
 */
export function followBrowserBack() {
  let depth = 0;
  const stopListening = navigationRef.addListener('state', () => {
    const before = depth;
    depth = depthOf(navigationRef.getRootState());
    if (depth > before) addEntry();
  });
  const leave = () => (pressBackButton() ? addEntry() : goBack());
  addEventListener('popstate', leave);
  addEventListener('keydown', closeByKey, true);
  addEventListener('keydown', chooseByKey);
  return () => {
    stopListening();
    removeEventListener('popstate', leave);
    removeEventListener('keydown', closeByKey, true);
    removeEventListener('keydown', chooseByKey);
  };
}
