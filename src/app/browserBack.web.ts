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

/** Each entry that the page has made knows how many of them lie below it. */
const entriesBelow = () => Number(history.state) || 0;

/**
 * Lets the browser's Back button do what a phone's does. For that the page has an entry of its own for each screen:
 * otherwise the button would leave the page, and the session with it.
 */
export function followBrowserBack() {
  let last = entriesBelow();
  const addMissing = () => {
    // The first screen needs one for its sheets. A change of the tab can bring several screens at once.
    const needed = Math.max(1, depthOf(navigationRef.getRootState()));
    while (entriesBelow() < needed) history.pushState(entriesBelow() + 1, '');
    last = entriesBelow();
  };
  const stopListening = navigationRef.addListener('state', addMissing);
  const leave = () => {
    const isForward = entriesBelow() > last;
    last = entriesBelow();
    if (isForward) return;
    // The screen stays when only a sheet has closed, and so must its entry. Browsers pass over a new one that no touch
    // of the page has brought, and over those below it: the next press would leave the page.
    if (pressBackButton()) history.forward();
    else goBack();
  };
  addEventListener('popstate', leave);
  addEventListener('click', addMissing, true);
  addEventListener('keydown', closeByKey, true);
  addEventListener('keydown', dropEndOfCode, true);
  addEventListener('keydown', chooseByKey);
  return () => {
    stopListening();
    removeEventListener('popstate', leave);
    removeEventListener('click', addMissing, true);
    removeEventListener('keydown', closeByKey, true);
    removeEventListener('keydown', dropEndOfCode, true);
    removeEventListener('keydown', chooseByKey);
  };
}
