import { lazy, Suspense } from 'react';

/** All that lies behind sign-in; a browser gets it as a file of its own, after the sign-in screen. */
export const loadTabs = () => import('./TabNavigator');

const TabNavigator = lazy(async () => ({ default: (await loadTabs()).TabNavigator }));

export const Tabs = () => (
  <Suspense>
    <TabNavigator />
  </Suspense>
);
