import { type ComponentType, useEffect, useState } from 'react';

let TabNavigator: ComponentType | undefined;

/** All that lies behind sign-in; a browser gets it as a file of its own, after the sign-in screen. */
export async function loadTabs(): Promise<void> {
  ({ TabNavigator } = await import('./TabNavigator'));
}

/** Shows the tabs at once when they are there. React's `lazy` would leave the screen empty for a third of a second. */
export function Tabs() {
  const [, setLoaded] = useState(false);

  useEffect(() => {
    if (TabNavigator) return;
    let timer: ReturnType<typeof setTimeout>;
    // A connection that is down for a moment must not leave the page without its tabs.
    const load = () =>
      loadTabs().then(
        () => setLoaded(true),
        () => {
          timer = setTimeout(load, 1000);
        },
      );
    void load();
    return () => clearTimeout(timer);
  }, []);

  return TabNavigator && <TabNavigator />;
}
