import type { NavigationState, PartialState } from '@react-navigation/native';
import { pressBackButton } from '@/core/device/backButton.web';
import { goBack, navigationRef } from '@/core/navigation/navigate';

type State = NavigationState | PartialState<NavigationState> | undefined;

/** How many screens lie behind the one on view. */
const depthOf = (state: State): number =>
  state ? (state.index ?? 0) + depthOf(state.routes[state.index ?? 0]?.state) : 0;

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

/** Nobody presses the return key so soon after a letter, in milliseconds. */
const READ = 100;
let lastLetter = Number.NEGATIVE_INFINITY;

/**
 * A hand reader types its code and a return key. While no field has the focus, that key would press the button which was
 * pressed last: what had been read before would be checked again, and pass for what is in the user's hand.
 */
const dropEndOfCode = (event: KeyboardEvent) => {
  if ((event.target as HTMLElement).matches('input, textarea, [contenteditable="true"]')) return;
  if (event.key.length === 1) lastLetter = event.timeStamp;
  if (event.key !== 'Enter' || event.timeStamp - lastLetter > READ) return;
  event.preventDefault();
  event.stopImmediatePropagation();
};

/**
 * Lets the browser's Back button do what a phone's does. For that the page has an entry of its own for each screen:
 * otherwise the button would leave the page, and the session with it.
 */
export function followBrowserBack() {
  let entries = 0;
  const addEntry = () => {
    entries += 1;
    history.pushState(null, '');
  };
  const stopListening = navigationRef.addListener('state', () => {
    // A change of the tab can bring several screens at once.
    while (entries < depthOf(navigationRef.getRootState())) addEntry();
  });
  const leave = () => {
    entries = Math.max(0, entries - 1);
    if (pressBackButton()) addEntry();
    else goBack();
  };
  addEventListener('popstate', leave);
  addEventListener('keydown', closeByKey, true);
  addEventListener('keydown', dropEndOfCode, true);
  addEventListener('keydown', chooseByKey);
  return () => {
    stopListening();
    removeEventListener('popstate', leave);
    removeEventListener('keydown', closeByKey, true);
    removeEventListener('keydown', dropEndOfCode, true);
    removeEventListener('keydown', chooseByKey);
  };
}
