import { lazy, Suspense } from 'react';

/** All that lies behind sign-in; a browser gets it as a file of its own, after the sign-in screen. */
export const loadTabs = () => import('./TabNavigator');

/** What failed while the connection was down is asked for again: this page has no second chance to draw the tabs. */
const TabNavigator = lazy(async () => ({ default: (await loadTabs().catch(loadTabs)).TabNavigator }));

export const Tabs = () => (
  <Suspense>
    <TabNavigator />
  </Suspense>
);
